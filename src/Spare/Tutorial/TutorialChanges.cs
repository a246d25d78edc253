namespace Spare;

/// <summary>Adds to what a dialog says, and takes a chapter back.</summary>
public static class TutorialChanges
{
    extension(TutorialCharacterDialog dialog)
    {
        public void AddText(string text) => dialog.SetText($"{dialog.Text} {text}");
    }

    extension(TutorialProgress)
    {
        public static void SetChapterAsUncomplete(int arc, int chapter) =>
            TutorialProgress.Store(arc, chapter, TutorialChapterProgress.Uncomplete);
    }
}
