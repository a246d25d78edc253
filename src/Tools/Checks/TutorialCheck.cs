using Workbench;

namespace Tools;

/// <summary>The chapters of the tutorial can be played with the decks and the board as they are.</summary>
public sealed class TutorialCheck : IContentCheck
{
    public void Check(ContentReport report)
    {
        try
        {
            TutorialRehearsal.Play(report.Content);
        }
        catch (GameFaultException fault)
        {
            report.Fault("Texts/Tutorial.csv", "chapters", fault.Message);
        }
        catch (ContentException) when (report.Faults.Count > 0)
        {
            // A deck or board that can't be read has been reported already.
        }
    }
}
