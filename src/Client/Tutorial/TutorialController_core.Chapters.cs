/*
 * Puts the steps of a chapter into the game's timeline and records each one in _tutorialTimeline
 * under its timeline id. LoadNextChapter serves ordinary play and queues a step that will load the
 * following chapter; LoadChapterAndPerformAutomaticActions feeds a chapter and runs through it at
 * once. Both turn away a chapter already in _loadedChapters, and both need _gameModel, which
 * InitializeTutorial sets.
 */
namespace Client;

// How chapters come into the timeline. Each is loaded once a game, in front of all that is expected.
public abstract partial class TutorialController_core
{
    private readonly HashSet<ScriptableTutorialChapter_core> _loadedChapters = [];

    public IReadOnlyList<ScriptableTutorialChapter_core> tutorialChapters { get; set; } = [];

    public ScriptableTutorialChapter_core? GetChapter(int arc, int chapter) =>
        tutorialChapters.FirstOrDefault(candidate => candidate.TutorialArc == arc && candidate.TutorialChapter == chapter);

    /// <summary>Makes a chapter the current one, followed by a step that loads the one after it.</summary>
    public void LoadNextChapter(int arc, int chapter)
    {
        // A repeated chapter returns before anything changes. A missing one gets past that check,
        // so its error is logged and the tutorial data is still updated.
        var found = GetChapter(arc, chapter);
        if (found is not null && !_loadedChapters.Add(found))
            return;
        if (GetChapter(arc, chapter + 1) is not null)
        {
            // Fed before the chapter itself because each feed goes to the front: chapter 2 ends up
            // ahead of the step that loads chapter 3.
            var loader = new ScriptableTutorialLoadChapter_core(arc, chapter + 1, setAsCurrentChapter: true);
            AddActionListToTutorialTimeline(
            [
                new(loader.GetEAD(), loader.GetPAD(), loader.GetExecutionType())
                {
                    viewChangesOnAutomaticAction = loader.viewChangesOnAutomaticAction,
                },
            ]);
        }

        Feed(found, arc, chapter);
        _gameModel.UpdateTutorialData((short)arc, (short)chapter);
    }

    /// <summary>Plays a whole chapter at once, for a player who starts with a later one.</summary>
    public void LoadChapterAndPerformAutomaticActions(int arc, int chapter)
    {
        var found = GetChapter(arc, chapter);
        if (found is not null && !_loadedChapters.Add(found))
            return;
        Feed(found, arc, chapter);
        // With no chapter found the comparison with null is false and nothing runs. A step that
        // fails is logged and the loop goes on.
        for (var i = 0; i < found?.TutorialElements.Count; i++)
        {
            var status = PerformAutomaticAction(forcePerform: true);
            if (status == ActionStatus_core.Ok)
                continue;
            RefreshViews();
            DebugLogger_core.LogError("Błąd podczas symulowania poprzednich rozdziałów tutoriala. "
                + $"Element: {GetElementDebugName(CurrentStepId)} Action status: {status}");
        }

        RefreshViews();
    }

    private void Feed(ScriptableTutorialChapter_core? found, int arc, int chapter)
    {
        if (found is null)
            DebugLogger_core.LogError($"Nie znaleziono rozdziału {arc}_{chapter}");
        else
            AddActionListToTutorialTimeline(found.GetPreparedTimeline());
    }

    private void AddActionListToTutorialTimeline(List<TutorialElementData_core> steps)
    {
        _gameModel.FeedTimelineWithPreparedTimeline([.. steps.Select(step => step.EAD)]);
        // The new steps now lead the expected actions in the same order, so pairing from the front
        // gives each its id, and Zip stops after the last of them.
        foreach (var (element, step) in _gameModel.Timeline.ExpectedActions.Zip(steps))
        {
            if (!_tutorialTimeline.TryAdd(element.Id, step))
                DebugLogger_core.LogError("TutorialTimeline zawiera już ten EAD!");
        }
    }
}
