/*
 * Marks a game as a tutorial by mode, arc and chapter, and can be copied and described like other
 * state.
 */
namespace Orvane.Logic;

public enum TutorialMode { Invalid, Enabled, Disabled }

/// <summary>Which chapter of the tutorial a game is.</summary>
public class TutorialData_core : IDescribed
{
    public TutorialMode TutorialMode { get; set; }
    public short Arc { get; set; }
    public short Chapter { get; set; }

    /// <summary>
    /// The fields here are plain values, so the shallow clone shares nothing that can change.
    /// </summary>
    public virtual TutorialData_core GetCopy() => (TutorialData_core)MemberwiseClone();

    public virtual void Describe(StateFields f)
    {
        TutorialMode = f.Value(nameof(TutorialMode), TutorialMode);
        Arc = f.Value(nameof(Arc), Arc);
        Chapter = f.Value(nameof(Chapter), Chapter);
    }
}
