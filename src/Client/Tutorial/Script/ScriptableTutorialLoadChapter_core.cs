namespace Client;

/// <summary>Goes on with another chapter, or catches up on an earlier one that this game has not seen.</summary>
public sealed class ScriptableTutorialLoadChapter_core(int arc, int chapter, bool setAsCurrentChapter = false)
    : ScriptableTutorialElement_core
{
    public override ExpectedActionData_core GetEAD() =>
        new TutorialLoadChapterEAD_core(TheGame, (short)arc, (short)chapter, setAsCurrentChapter);

    public override PerformedActionData_core GetPAD() => new TutorialLoadChapterPAD_core(TheGame);

    public override void viewChangesOnAutomaticAction(TutorialController_core controller, bool isAnimated)
    {
        if (setAsCurrentChapter)
            controller.LoadNextChapter(arc, chapter);
        else
            controller.LoadChapterAndPerformAutomaticActions(arc, chapter);
    }
}
