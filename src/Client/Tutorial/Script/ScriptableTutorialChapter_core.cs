/*
 * Holds the fixed steps of one chapter and turns them into the records that a game works with. The
 * steps are shared between games, while GetPreparedTimeline makes a new list with new records at
 * each call, so a game can change its list without touching the chapter.
 */
namespace Client;

/// <summary>A chapter of the tutorial: its steps, in the order in which they are played.</summary>
public sealed class ScriptableTutorialChapter_core(
    int tutorialArc, int tutorialChapter, IReadOnlyList<ScriptableTutorialElement_core> tutorialElements)
{
    public int TutorialArc => tutorialArc;
    public int TutorialChapter => tutorialChapter;
    public IReadOnlyList<ScriptableTutorialElement_core> TutorialElements => tutorialElements;

    /// <summary>New records for one game.</summary>
    public List<TutorialElementData_core> GetPreparedTimeline()
    {
        DebugLogger_core.LogInfo(
            $"Tutorial Chapter {tutorialArc}_{tutorialChapter} Timeline prepared! Elements count: {tutorialElements.Count}");
        return [.. tutorialElements.Select(Prepare)];
    }

    /// <summary>
    /// The record takes the step's methods as delegates, bound to the shared step. The index counts
    /// from zero, so the third step gets 2.
    /// </summary>
    private static TutorialElementData_core Prepare(ScriptableTutorialElement_core step, int index) =>
        new(step.GetEAD(), step.GetPAD(), step.GetExecutionType())
        {
            viewChangesOnAutomaticAction = step.viewChangesOnAutomaticAction,
            viewChangesOnAutomaticUndo = step.viewChangesOnAutomaticUndo,
            postActionAnimation = step.postActionAnimation,
            elementName = step.Name,
            stepInChapter = index,
        };
}
