/*
 * Declares the expected and performed actions for two tutorial steps, as pure data: the expected
 * side holds what the step is about, the performed side just who answered.
 */
namespace Orvane.Logic.ObjectCore;

/// <summary>A step of a tutorial that changes nothing.</summary>
public sealed class TutorialDummyEAD_core(int ownerId, UndoStateType_core canBeUndo)
    : ExpectedActionData_core(ownerId, SkipStateType_core.CanNotBeSkipped, canBeUndo);

public sealed class TutorialDummyPAD_core(int ownerId) : PerformedActionData_core(ownerId);

/// <summary>The step that leads to the next chapter of a tutorial.</summary>
public sealed class TutorialLoadChapterEAD_core(int ownerId, short arc, short chapter, bool setAsCurrentChapter)
    : ExpectedActionData_core(ownerId)
{
    /// <summary>
    /// The setters exist for Describe, which assigns whatever f.Value returns.
    /// </summary>
    public short Arc { get; private set; } = arc;
    public short Chapter { get; private set; } = chapter;
    public bool SetAsCurrentChapter { get; private set; } = setAsCurrentChapter;

    /// <summary>
    /// A field added to this class has to be listed here too, or it is left out of the described
    /// state.
    /// </summary>
    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Arc = f.Value(nameof(Arc), Arc);
        Chapter = f.Value(nameof(Chapter), Chapter);
        SetAsCurrentChapter = f.Value(nameof(SetAsCurrentChapter), SetAsCurrentChapter);
    }
}

public sealed class TutorialLoadChapterPAD_core(int ownerId) : PerformedActionData_core(ownerId);
