namespace Orvane.Logic.ObjectCore;

/// <summary>
/// One kind of action as the engine sees it: its records and its rules. It has no state and belongs to no game, so all games
/// share it.
/// </summary>
public abstract class ActionSystem_core(Type expectedActionType, Type? performedActionType)
{
    public Type ExpectedActionType => expectedActionType;

    /// <summary>None for a menu that is never answered itself.</summary>
    public Type? PerformedActionType => performedActionType;

    /// <summary>Whether the kind may add choices to a list of expected actions.</summary>
    public abstract bool UpdatesLists { get; }

    /// <summary>Appends the choices that the present state offers; true when there were any.</summary>
    public abstract bool UpdateExpectedActionsList(GameModel_core model, List<ExpectedActionData_core> expected);

    public abstract ActionStatus_core IsActionLegal(GameModel_core model, PerformedActionData_core pad);

    public abstract ActionStatus_core PerformAction(GameModel_core model, PerformedActionData_core pad);

    /// <summary>Undoes what no result record holds.</summary>
    public abstract ActionStatus_core UndoPerformAction(GameModel_core model, PerformedActionData_core pad);

    public abstract ActionStatus_core CanActionBeUndo(GameModel_core model, PerformedActionData_core pad);

    protected abstract PerformedActionData_core? AutomaticAction(GameModel_core model, ExpectedActionData_core ead);

    public Boolean_core IsActionAutomaticNow(GameModel_core model, ExpectedActionData_core ead)
    {
        switch (ead.AutomationType)
        {
            case AutomationType_core.StaticAutomatic:
                return Boolean_core.True;
            case AutomationType_core.Never:
                return Boolean_core.False;
            case AutomationType_core.DynamicAutomatic when WasReferenceSkipped(model, ead):
                return Boolean_core.True;
            case AutomationType_core.DynamicAutomatic:
                DebugLogger_core.LogError(
                    "Akcja ma wpisane DynamicAutomatic jako AutomationType - ta metoda powinna być przeciążona i uzupełniona");
                return Boolean_core.Invalid;
            default:
                DebugLogger_core.LogError($"Akcja ma wpisane Invalid jako AutomationType. EAD: {ead.GetType().FullName}");
                return Boolean_core.Invalid;
        }
    }

    public PerformedActionData_core? GetAutomaticAction(GameModel_core model, ExpectedActionData_core ead) =>
        AutomaticAction(model, ead) ?? (WasReferenceSkipped(model, ead) ? new SkipPAD_Core(ead.OwnerPlayerId) : null);

    /// <summary>Whether the earlier element that this one depends on, perhaps over others, was skipped.</summary>
    private static bool WasReferenceSkipped(GameModel_core model, ExpectedActionData_core ead)
    {
        TimelineElement_core? referenced = null;
        for (var links = 0; ead.GetFirstComponentOfType<ReferencedTimelineElementID_core>() is { } reference; links++)
        {
            // A chain that is longer than the history goes round in a circle.
            if (links == model.Timeline.DoneActions.Count)
                return false;
            referenced = model.Timeline.GetDoneTimelineListElementWithId(reference.ReferencedTimelineElementId);
            if (referenced is null)
                return false;
            ead = referenced.EAD;
        }

        return referenced?.PAD is SkipPAD_Core;
    }
}

/// <summary>A menu: it stands on the timeline and makes other kinds add choices, but has no answer of its own.</summary>
public class ActionSystem<TModel, TExpected> : ActionSystem_core
    where TModel : GameModel_core
    where TExpected : ExpectedActionData_core
{
    public ActionSystem()
        : base(typeof(TExpected), null)
    {
    }

    private protected ActionSystem(Type performedActionType)
        : base(typeof(TExpected), performedActionType)
    {
    }

    /// <summary>Adds the kind's choices to a list; true when it added any. Without it the kind adds none.</summary>
    public Func<TModel, List<ExpectedActionData_core>, bool>? Update { get; init; }

    public sealed override bool UpdatesLists => Update is not null;

    public sealed override bool UpdateExpectedActionsList(GameModel_core model, List<ExpectedActionData_core> expected) =>
        Update is not null && Update((TModel)model, expected);

    public override ActionStatus_core IsActionLegal(GameModel_core model, PerformedActionData_core pad) =>
        ActionStatus_core.ActionNotExpected;

    public override ActionStatus_core PerformAction(GameModel_core model, PerformedActionData_core pad) =>
        ActionStatus_core.ActionNotExpected;

    public override ActionStatus_core UndoPerformAction(GameModel_core model, PerformedActionData_core pad) =>
        ActionStatus_core.ActionCannotBeUndo;

    public override ActionStatus_core CanActionBeUndo(GameModel_core model, PerformedActionData_core pad) =>
        ActionStatus_core.ActionCannotBeUndo;

    protected override PerformedActionData_core? AutomaticAction(GameModel_core model, ExpectedActionData_core ead) => null;
}

/// <summary>A kind with an answer. Every rule that is left out says yes or does nothing.</summary>
public sealed class ActionSystem<TModel, TExpected, TPerformed>() : ActionSystem<TModel, TExpected>(typeof(TPerformed))
    where TModel : GameModel_core
    where TExpected : ExpectedActionData_core
    where TPerformed : PerformedActionData_core
{
    public Func<TModel, TPerformed, ActionStatus_core>? Legal { get; init; }
    public Func<TModel, TPerformed, ActionStatus_core>? Perform { get; init; }
    public Func<TModel, TPerformed, ActionStatus_core>? Undo { get; init; }
    public Func<TModel, TPerformed, ActionStatus_core>? CanUndo { get; init; }

    /// <summary>The answer that the game gives by itself.</summary>
    public Func<TModel, TExpected, PerformedActionData_core>? Automatic { get; init; }

    public override ActionStatus_core IsActionLegal(GameModel_core model, PerformedActionData_core pad) => Ask(Legal, model, pad);

    public override ActionStatus_core PerformAction(GameModel_core model, PerformedActionData_core pad) => Ask(Perform, model, pad);

    public override ActionStatus_core UndoPerformAction(GameModel_core model, PerformedActionData_core pad) => Ask(Undo, model, pad);

    public override ActionStatus_core CanActionBeUndo(GameModel_core model, PerformedActionData_core pad) => Ask(CanUndo, model, pad);

    protected override PerformedActionData_core? AutomaticAction(GameModel_core model, ExpectedActionData_core ead) =>
        Automatic?.Invoke((TModel)model, (TExpected)ead);

    private static ActionStatus_core Ask(Func<TModel, TPerformed, ActionStatus_core>? rule, GameModel_core model,
        PerformedActionData_core pad) =>
        rule is null ? ActionStatus_core.Ok : rule((TModel)model, (TPerformed)pad);
}
