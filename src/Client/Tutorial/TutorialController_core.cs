namespace Client;

/// <summary>Feeds the steps of chapters into the timeline of a game, performs those that need no player, and follows undos.</summary>
public abstract partial class TutorialController_core : Component
{
    private readonly Dictionary<int, TutorialElementData_core> _tutorialTimeline = [];
    private GameModel_core _gameModel = null!;

    /// <summary>The last step that stopped for the player, by its id in the timeline.</summary>
    private int _lastManualAutomaticAction = -1;

    /// <summary>The back button, which in a tutorial takes nothing back by itself.</summary>
    public event Action? OnDefaultUndoClickAction;

    public bool IsTutorialEnabled => _gameModel.IsTutorialMode;

    /// <summary>The step that is expected now.</summary>
    public TutorialElementData_core? CurrentStep => _tutorialTimeline.GetValueOrDefault(CurrentStepId);

    /// <summary>Its id in the timeline; -1 when nothing is expected.</summary>
    public int CurrentStepId => _gameModel.Timeline.GetFirstExpectedTimelineElement()?.Id ?? -1;

    public void InitializeTutorial(GameModel_core model)
    {
        _gameModel = model;
        LoadNextChapter(model.TutorialData!.Arc, model.TutorialData.Chapter);
    }

    public TutorialElementData_core? GetTutorialData(int actionId)
    {
        if (!_tutorialTimeline.TryGetValue(actionId, out var step))
            DebugLogger_core.LogError("TutorialTimeline nie zawiera tego EAD!");
        return step;
    }

    public string GetElementDebugName(int id) => _tutorialTimeline.GetValueOrDefault(id)?.elementName ?? "";

    /// <summary>Performs the first step, unless it waits for the player.</summary>
    /// <param name="forcePerform">Performs it in any case, and without animation.</param>
    /// <returns>Unknown when nothing was performed.</returns>
    public virtual ActionStatus_core PerformAutomaticAction(bool forcePerform)
    {
        var type = forcePerform ? TutorialElementExecutionType.Automatic : CurrentStep?.executionType;
        if (type is TutorialElementExecutionType.WaitForClick or TutorialElementExecutionType.HalfAutomatic)
            _lastManualAutomaticAction = CurrentStepId;
        var status = type switch
        {
            TutorialElementExecutionType.Automatic => Perform(PerformType_Core.Automatically, !forcePerform, "Tutorial automatic action"),
            TutorialElementExecutionType.HalfAutomatic => Perform(PerformType_Core.Manually, true, "Tutorial automatic action"),
            _ => ActionStatus_core.Unknown,
        };
        RefreshTutorialCrashlyticsKeys();
        return status;
    }

    /// <summary>Performs the first step, whoever it waits for.</summary>
    public virtual ActionStatus_core PerformNextAction(PerformType_Core performType)
    {
        var status = Perform(performType, true, "Tutorial action");
        RefreshTutorialCrashlyticsKeys();
        return status;
    }

    /// <summary>Is told of every step that was taken back, newest first.</summary>
    /// <param name="lastDoneAction">The step as it was while it was done.</param>
    public virtual void OnTutorialUndo(TimelineElement_core lastDoneAction)
    {
        if (_tutorialTimeline.TryGetValue(lastDoneAction.Id, out var step))
            step.viewChangesOnAutomaticUndo?.Invoke(this, false);
        else
            DebugLogger_core.LogError($"Nie znaleziono akcji o ID: {lastDoneAction.Id} EAD: {lastDoneAction.EAD.GetType().Name}");

        if (step?.executionType == TutorialElementExecutionType.HalfAutomatic && lastDoneAction.WasDoneManually)
        {
            // Such a step opens what the player is asked next. Going back from that very question must lead further.
            if (_lastManualAutomaticAction == lastDoneAction.Id)
                UndoInGameplay();
            else
                PerformAutomaticAction(false);
        }

        RefreshTutorialCrashlyticsKeys();
    }

    public virtual void OnDefaultUndoClick() => OnDefaultUndoClickAction?.Invoke();

    /// <summary>Goes back to where the player last read or did something.</summary>
    public abstract void UndoInGameplay();

    protected abstract ActionStatus_core PerformAutomaticActionOnGameplayController(PerformedActionData_core pad,
        PerformType_Core performType);

    protected abstract void RefreshViews();

    private ActionStatus_core Perform(PerformType_Core performType, bool animated, string what)
    {
        var id = CurrentStepId;
        if (GetTutorialData(id) is not { } step)
            return ActionStatus_core.Unknown;
        step.viewChangesOnAutomaticAction?.Invoke(this, animated);
        // A chapter has been put in front of the step that loaded it, which is all that step is for.
        if (CurrentStepId != id)
            return ActionStatus_core.Ok;

        // A copy, since what an answer earns is noted on it, and the step may be performed again.
        var status = step.PAD?.GetCopy() is { } pad
            ? PerformAutomaticActionOnGameplayController(pad, performType)
            : ActionStatus_core.NullValue;
        var line = $"{what} - Name: {step.elementName} PAD: {step.PAD?.GetType().FullName}";
        if (status == ActionStatus_core.Ok)
            DebugLogger_core.LogInfo($"{line}: Success");
        else
            DebugLogger_core.LogError($"{line}: Error Code: {status}");
        return status;
    }

    private void RefreshTutorialCrashlyticsKeys() => AnalyticsHelper_core.Instance.SetCrashReportKeys(new()
    {
        ["Tutorial Data"] = CurrentStep is { } step && _gameModel.TutorialData is { } data
            ? $"Arc: {data.Arc} Chapter: {data.Chapter} Element: {step.stepInChapter} ({step.elementName})"
            : "Complete",
    });
}
