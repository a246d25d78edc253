using System.Text;

namespace Orvane.Logic;

/// <summary>Writes what a game expects and what was done in it into the log, every record with its fields. For developers.</summary>
public sealed class GameLogHelper_core(GameModel_core game)
{
    public void LogExpected() =>
        Log("Expected:", game.Timeline.ExpectedActions.Select(element => StateText.Of(element.EAD)));

    /// <param name="howMany">The newest ones; all of them for -1.</param>
    public void LogLastDone(int howMany = -1, bool includeResults = true)
    {
        var done = game.Timeline.DoneActions;
        Log("Done actions:",
            done.Skip(howMany < 0 ? 0 : done.Count - howMany).Select(element => GetTimelineElementDescription(element, includeResults)));
    }

    public static string GetTimelineElementDescription(TimelineElement_core element, bool includeResults)
    {
        var text = new StringBuilder($"Expected: {StateText.Of(element.EAD)}");
        if (element.PAD is not null)
            text.Append($"\nPerformed: {StateText.Of(element.PAD)}");
        foreach (var result in includeResults ? element.Results : [])
            text.Append($"\n - {StateText.Of(result)}");
        return text.ToString();
    }

    private static void Log(string title, IEnumerable<string> lines) =>
        DebugLogger_core.LogInfo(string.Join('\n', lines.Prepend(title)));
}
