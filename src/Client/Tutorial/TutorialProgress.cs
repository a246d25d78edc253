/*
 * Keeps one number for each arc and chapter in Prefs, and reads a chapter that was never stored as
 * Uncomplete.
 */
namespace Client;

/// <summary>Which chapters of the tutorial the player has completed, in his preferences.</summary>
public static class TutorialProgress
{
    public static TutorialChapterProgress GetChapterProgress(int arc, int chapter) =>
        (TutorialChapterProgress)Prefs.GetInt(KeyOf(arc, chapter), (int)TutorialChapterProgress.Uncomplete);

    public static void SetChapterAsComplete(int arc, int chapter) => Store(arc, chapter, TutorialChapterProgress.Complete);

    internal static void Store(int arc, int chapter, TutorialChapterProgress progress) => Prefs.Set(KeyOf(arc, chapter), (int)progress);

    /// <summary>
    /// Reading and writing share this key, for example tutorialProgress_1_2; another form would
    /// lose sight of progress already stored.
    /// </summary>
    private static string KeyOf(int arc, int chapter) => $"tutorialProgress_{arc}_{chapter}";
}
