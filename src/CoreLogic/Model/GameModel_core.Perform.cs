namespace Orvane.Logic.ObjectCore;

// How an answer is checked and performed, and what follows by itself.
public abstract partial class GameModel_core
{
    private static readonly DoneAutomaticallyTag_Core DoneAutomatically = new();
    private static readonly ConditionNotFullfilled_Core ConditionNotFullfilled = new();

    /// <param name="expected">The choice that the action answers.</param>
    public ActionStatus_core IsActionExpected(PerformedActionData_core pad, out ExpectedActionData_core? expected)
    {
        expected = null;
        return ActionSystems.GetResponsibleActionSystem(pad) is { } system
            ? IsActionExpected(system, pad, out expected)
            : ActionStatus_core.ActionNotExpected;
    }

    public ActionStatus_core IsActionLegal(PerformedActionData_core? pad)
    {
        if (pad is null)
            return ActionStatus_core.NullValue;
        if (pad is PassingPAD_core)
            return CheckPassing(pad);
        return ActionSystems.GetResponsibleActionSystem(pad) is { } system ? CheckLegal(system, pad) : ActionStatus_core.ActionNotExpected;
    }

    /// <summary>Remembers on the menu that stands first on the timeline which of its choices is being answered.</summary>
    public void AddConcreteComponentIfVirtual(PerformedActionData_core pad, ExpectedActionData_core concreteExpected)
    {
        if (Timeline.getExpectedAction(pad.OwnerPlayerId) is not { IsVirtual: IsExpectedVirtual_core.True } menu)
            return;
        if (menu.GetFirstComponentOfType<ConcreteExpected_core>() is { } note)
            note.Expected = concreteExpected;
        else
            menu.AddComponent(new ConcreteExpected_core(concreteExpected));
    }

    public ActionStatus_core IsCurrentActionSkippable(int playerID) => Timeline.getExpectedAction(playerID) switch
    {
        null => ActionStatus_core.NoCurrentActionOnTimeline,
        { CanBeSkipped: SkipStateType_core.CanBeSkipped } => ActionStatus_core.Ok,
        _ => ActionStatus_core.ActionCannotBeSkipped,
    };

    /// <summary>Ok when all conditions of what the player is expected to do hold.</summary>
    public ActionStatus_core IsCurrentActionConditionNotFullfilled(int playerID) => Timeline.getExpectedAction(playerID) switch
    {
        null => ActionStatus_core.NoCurrentActionOnTimeline,
        var expected => expected.AllConditionFullfield(this) ? ActionStatus_core.Ok : ActionStatus_core.ActionCannotBeSkipped,
    };

    public ActionStatus_core areCurrentExpectedsCancelled(int playerID) => AllCarry<CancelledTag_Core>(playerID);

    public ActionStatus_core areCurrentExpectedsConditionNotFullfilled(int playerID) => AllCarry<ConditionNotFullfilled_Core>(playerID);

    /// <summary>Performs one action and passes what can't be answered after it.</summary>
    /// <returns>The answer of the check, or else of the action's own rules. An action whose rules fail is done all the same.</returns>
    public ActionStatus_core PerformAction(PerformedActionData_core? pad, PerformType_Core performType)
    {
        if (pad is null)
            return ActionStatus_core.NullValue;
        ActionSystem_core? system = null;
        ActionStatus_core status;
        if (pad is PassingPAD_core)
        {
            status = CheckPassing(pad);
        }
        else
        {
            system = ActionSystems.GetResponsibleActionSystem(pad);
            status = system is null ? ActionStatus_core.ActionNotExpected : CheckLegal(system, pad);
        }

        if (status != ActionStatus_core.Ok)
            return status;
        if (!Timeline.MoveExpectedActionToCurrent(pad))
            return ActionStatus_core.NoCurrentActionOnTimeline;

        if (system is not null)
            status = system.PerformAction(this, pad);
        invalidateCachedExpectedActionList();
        if (performType == PerformType_Core.Automatically)
            Timeline.CurrentAction!.AddComponent(DoneAutomatically);
        Timeline.MoveCurrentActionToDone();
        PerformAutomaticAction();
        _lastDone = null;
        return status;
    }

    /// <summary>Performs one action and then every automatic one that the kinds declare.</summary>
    public ActionStatus_core PerformAction(PerformedActionData_core? pad)
    {
        var status = PerformAction(pad, PerformType_Core.Manually);
        var acted = status == ActionStatus_core.Ok;
        while (acted)
            status = PerformNextAutomatic(out acted);
        return status;
    }

    /// <summary>Performs the first action of the list that is automatic now.</summary>
    public ActionStatus_core makeAutomaticActions(IReadOnlyList<ExpectedActionData_core> expected, out bool anyAutomaticActionDone)
    {
        anyAutomaticActionDone = false;
        var status = ActionStatus_core.Ok;
        foreach (var ead in expected)
        {
            var system = ActionSystems.GetResponsibleActionSystem(ead);
            if (system is null)
            {
                status = ActionStatus_core.NoResponsibleSystem;
                DebugLogger_core.LogError(status.ToString());
                continue;
            }

            if (system.IsActionAutomaticNow(this, ead) != Boolean_core.True)
                continue;
            if (system.GetAutomaticAction(this, ead) is not { } pad)
            {
                DebugLogger_core.LogError(ActionStatus_core.NoAutomaticAction.ToString());
                return ActionStatus_core.NoAutomaticAction;
            }

            status = PerformAction(pad, PerformType_Core.Automatically);
            anyAutomaticActionDone = status == ActionStatus_core.Ok;
            return status;
        }

        return status;
    }

    /// <summary>
    /// Passes the first expected list when all in it is cancelled or without its conditions. Performing the pass comes here again,
    /// so a whole run of such lists is passed at once.
    /// </summary>
    protected virtual ActionStatus_core PerformAutomaticAction()
    {
        var choices = Choices(Timeline.GetFirstExpected());
        if (choices.Count == 0)
            return ActionStatus_core.Ok;
        foreach (var choice in choices)
        {
            if (!choice.HasComponentOfType<CancelledTag_Core>() && !choice.HasComponentOfType<ConditionNotFullfilled_Core>()
                && !choice.HasComponentOfType<AlwaysLegalTag_core>())
                return ActionStatus_core.Ok;
        }

        var owner = choices[0].OwnerPlayerId;
        return PerformAction(
            choices[0].HasComponentOfType<CancelledTag_Core>() ? new CancelPAD_Core(owner) : new ConditionNotFullfilledPAD_Core(owner),
            PerformType_Core.Automatically);
    }

    private ActionStatus_core IsActionExpected(ActionSystem_core system, PerformedActionData_core pad,
        out ExpectedActionData_core? expected)
    {
        foreach (var choice in Choices(Timeline.getExpectedAction(pad.OwnerPlayerId)))
        {
            if (choice.GetType() != system.ExpectedActionType)
                continue;
            expected = choice;
            return ActionStatus_core.Ok;
        }

        expected = null;
        return ActionStatus_core.ActionNotExpected;
    }

    private ActionStatus_core CheckLegal(ActionSystem_core system, PerformedActionData_core pad)
    {
        var status = IsActionExpected(system, pad, out var expected);
        if (SafetyLevel >= GameModelSafetyLevel_core.DisableLegalChecks)
        {
            // Unchecked or not, the rules read which choice of a menu is answered.
            if (expected is not null)
                AddConcreteComponentIfVirtual(pad, expected);
            return ActionStatus_core.Ok;
        }

        if (status != ActionStatus_core.Ok)
            return status;
        if (expected!.HasComponentOfType<CancelledTag_Core>())
            return ActionStatus_core.ActionCancelled;
        if (!expected.AllConditionFullfield(this))
            return ActionStatus_core.NotAllConditionWereFullfilled;
        AddConcreteComponentIfVirtual(pad, expected);
        return system.IsActionLegal(this, pad);
    }

    /// <summary>A choice has to be a member of its enumeration, and not the first one, which stands for none.</summary>
    protected static ActionStatus_core CheckChoice<T>(T choice) where T : struct, Enum =>
        Enum.IsDefined(choice) && !choice.Equals(default(T)) ? ActionStatus_core.Ok : ActionStatus_core.InvalidEnumValue;

    private ActionStatus_core CheckPassing(PerformedActionData_core pad) => pad switch
    {
        SkipPAD_Core => IsCurrentActionSkippable(pad.OwnerPlayerId),
        CancelPAD_Core => areCurrentExpectedsCancelled(pad.OwnerPlayerId),
        _ => areCurrentExpectedsConditionNotFullfilled(pad.OwnerPlayerId),
    };

    private ActionStatus_core AllCarry<T>(int playerID) where T : Component_core
    {
        foreach (var choice in Choices(Timeline.getExpectedAction(playerID)))
        {
            if (!choice.HasComponentOfType<T>())
                return ActionStatus_core.ActionNotExpected;
        }

        return ActionStatus_core.Ok;
    }

    private ActionStatus_core PerformNextAutomatic(out bool acted)
    {
        if (Timeline.CurrentTurnType != TurnType_core.Parallel)
            return makeAutomaticActions(generateExpectedActionsListForFirstAction(), out acted);

        // In a parallel turn the game itself comes first, then each player.
        var status = makeAutomaticActions(GenerateExpectedActionsList(LogicConsts_core.ControllerActionPlayerID), out acted);
        for (var i = 0; i < Players.Count && !acted && status == ActionStatus_core.Ok; i++)
            status = makeAutomaticActions(GenerateExpectedActionsList(Players[i].Id), out acted);
        return status;
    }
}
