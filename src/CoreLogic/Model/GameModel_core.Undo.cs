namespace Orvane.Logic.ObjectCore;

// Taking steps back, newest first: the kind undoes what it did, then its result records are undone from the newest to the oldest,
// and the same expectation is open again.
public abstract partial class GameModel_core
{
    public ActionStatus_core CanActionBeUndo(TimelineElement_core? timelineElement)
    {
        if (timelineElement?.PAD is not { } pad
            || timelineElement.EAD.CanBeUndo is not (UndoStateType_core.CanBeUndo or UndoStateType_core.ItDepends))
            return ActionStatus_core.ActionCannotBeUndo;
        return CanActionBeUndo(pad);
    }

    public ActionStatus_core CanActionBeUndo(PerformedActionData_core pad)
    {
        if (isPadSpecialEmptyAction(pad))
            return ActionStatus_core.Ok;
        return ActionSystems.GetResponsibleActionSystem(pad)?.CanActionBeUndo(this, pad) ?? ActionStatus_core.UnknownError;
    }

    /// <param name="includeControllerActions">Whether steps of the game itself count as the player's.</param>
    public virtual ActionStatus_core CanUndoLastDoneAction(int playerId, bool includeControllerActions)
    {
        // Whatever is asked about, the newest step is the one that would be taken back first.
        var newest = Timeline.GetLastDoneTimelineElementFromDoneActions(playerId, includeControllerActionPlayerID: true);
        if (newest != Timeline.GetLastDoneTimelineElement() || CanActionBeUndo(newest) != ActionStatus_core.Ok)
            return ActionStatus_core.ActionCannotBeUndo;
        return CanActionBeUndo(Timeline.GetLastDoneTimelineElementFromDoneActions(playerId, includeControllerActions));
    }

    /// <summary>Takes back the newest step of the player or of the game itself. -1 stands for any player.</summary>
    public ActionStatus_core UndoAction(int playerId) => UndoAction(playerId, forceUndo: false);

    /// <summary>Takes back the last manual step and the automatic ones that followed it.</summary>
    public ActionStatus_core UndoAllLastDoneActions(int playerId) => UndoAllLastDoneActions(playerId, forceUndo: false);

    /// <summary>Whether the last manual step and the automatic ones that followed it can be taken back.</summary>
    public bool CanUndoAllLastDoneActions() => AllLastDoneTimelineElements is [_, ..] steps && CanAllBeUndone(steps);

    public static bool isPadSpecialEmptyAction(PerformedActionData_core? pad) => pad is PassingPAD_core;

    /// <param name="forceUndo">Whether the step is taken back even where its rules forbid it.</param>
    protected ActionStatus_core UndoAction(int playerId, bool forceUndo)
    {
        var step = Timeline.GetLastDoneTimelineElementFromDoneActions(playerId, includeControllerActionPlayerID: true);
        // Below a newer step of somebody else the records no longer fit the state.
        return step is null || step == Timeline.GetLastDoneTimelineElement() ? Undo(step, forceUndo) : ActionStatus_core.ActionCannotBeUndo;
    }

    protected ActionStatus_core UndoAllLastDoneActions(int playerId, bool forceUndo)
    {
        var steps = Timeline.GetAllLastDoneTimelineElements();
        if (steps.Count == 0)
            return UndoAction(playerId, forceUndo);
        return forceUndo || CanAllBeUndone(steps) ? Undo(steps, forceUndo) : ActionStatus_core.UnknownError;
    }

    // Whether a step may be taken back can depend on the newer ones being gone, so it is tried out.
    private bool CanAllBeUndone(IReadOnlyList<TimelineElement_core> steps)
    {
        if (CanActionBeUndo(steps[^1]) != ActionStatus_core.Ok)
            return false;
        var trial = GetCopy();
        trial.ActionSystems = ActionSystems;
        return trial.Undo(steps, forceUndo: false) == ActionStatus_core.Ok;
    }

    private ActionStatus_core Undo(IReadOnlyList<TimelineElement_core> steps, bool forceUndo)
    {
        var status = ActionStatus_core.Ok;
        for (var i = steps.Count - 1; i >= 0 && status == ActionStatus_core.Ok; i--)
            status = Undo(steps[i], forceUndo);
        return status;
    }

    protected ActionStatus_core Undo(TimelineElement_core? step, bool forceUndo)
    {
        // Everything that can refuse is asked before anything moves.
        if (step?.PAD is not { } pad || Timeline.CurrentAction is not null)
            return ActionStatus_core.UnknownError;
        var system = isPadSpecialEmptyAction(pad) ? null : ActionSystems.GetResponsibleActionSystem(pad);
        if (system is null && !isPadSpecialEmptyAction(pad))
            return ActionStatus_core.NoActionToUndoFotThisPlayer;
        var status = forceUndo ? ActionStatus_core.Ok : CanActionBeUndo(step);
        if (status != ActionStatus_core.Ok)
            return status;
        var results = new ResultSystem_core[step.Results.Count];
        for (var i = 0; i < results.Length; i++)
        {
            if (ActionSystems.GetResponsibleResultSystem(step.Results[i]) is not { } found)
                return ActionStatus_core.NoResponsibleSystem;
            results[i] = found;
        }

        status = Timeline.MoveActionFromDoneToCurrent(step);
        if (status != ActionStatus_core.Ok)
            return status;
        invalidateCachedExpectedActionList();
        _lastDone = null;

        var current = Timeline.CurrentAction!;
        if (system is not null)
            status = system.UndoPerformAction(this, current.PAD!);
        for (var i = results.Length - 1; i >= 0 && status == ActionStatus_core.Ok; i--)
            status = results[i].UndoResult(this, current.Results[i]);
        if (status != ActionStatus_core.Ok)
        {
            Timeline.MoveCurrentActionToDone();
            return status;
        }

        current.Results = [];
        ManageAdditionalCoreComponentsInUndo(current);
        Timeline.MoveCurrentActionToExpected();
        return ActionStatus_core.Ok;
    }

    /// <summary>Takes off what the engine put on the element when it was performed.</summary>
    private static void ManageAdditionalCoreComponentsInUndo(TimelineElement_core element)
    {
        RemoveFirst<ConcreteExpected_core>(element.EAD);
        RemoveFirst<DoneAutomaticallyTag_Core>(element);
        RemoveFirst<ConditionNotFullfilled_Core>(element.EAD);
    }

    private static void RemoveFirst<T>(Entity_core entity) where T : Component_core
    {
        if (entity.GetFirstComponentOfType<T>() is { } component)
            entity.RemoveComponent(component);
    }
}
