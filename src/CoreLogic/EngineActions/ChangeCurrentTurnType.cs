/*
 * Changes Timeline.CurrentTurnType as an action that can be undone. The expected action carries
 * the target type, the performed one adds only its owner, and the result keeps the type that was
 * replaced. Performing writes the result and then the new type; undoing reads the result and puts
 * the old type back.
 */
namespace Orvane.Logic.ObjectCore;

/// <summary>Switches how automatic actions are searched. Put on the timeline by whoever wants the switch, and answered by itself.</summary>
public sealed class ChangeCurrentTurnTypeEAD_core(int ownerId, TurnType_core turnTypeToChangeTo) : ExpectedActionData_core(
    ownerId, SkipStateType_core.CanNotBeSkipped, UndoStateType_core.CanBeUndo, IsExpectedVirtual_core.False,
    AutomationType_core.StaticAutomatic)
{
    public TurnType_core TurnTypeToChangeTo { get; private set; } = turnTypeToChangeTo;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        TurnTypeToChangeTo = f.Value(nameof(TurnTypeToChangeTo), TurnTypeToChangeTo);
    }
}

public sealed class ChangeCurrentTurnTypePAD_core(int ownerId) : PerformedActionData_core(ownerId);

public sealed class CurrentTurnTypeChangedRAD_core(TurnType_core previousTurnType) : ResultActionData_core
{
    public TurnType_core PreviousTurnType { get; private set; } = previousTurnType;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        PreviousTurnType = f.Value(nameof(PreviousTurnType), PreviousTurnType);
    }
}

public abstract partial class GameModel_core
{
    private ActionStatus_core performAction_ChangeCurrentTurnTypePAD_core(ChangeCurrentTurnTypePAD_core pad)
    {
        // Has to come before the assignment below, which overwrites the old type: going from A to
        // B must store A.
        Timeline.AddRADToCurrentAction(new CurrentTurnTypeChangedRAD_core(Timeline.CurrentTurnType));
        // The target is read from the expected action being answered, so the cast throws if the
        // current action holds another class.
        Timeline.CurrentTurnType = ((ChangeCurrentTurnTypeEAD_core)Timeline.CurrentAction!.EAD).TurnTypeToChangeTo;
        return ActionStatus_core.Ok;
    }

    private ActionStatus_core undoResult_CurrentTurnTypeChangedRAD_core(CurrentTurnTypeChangedRAD_core rad)
    {
        Timeline.CurrentTurnType = rad.PreviousTurnType;
        return ActionStatus_core.Ok;
    }
}
