/*
 * Holds who is expected to act and whether the action may be skipped or undone, while conditions
 * and the automation type hang on it as components. Derived classes choose these through the
 * constructors, and the conditions are asked against a model when needed.
 */
namespace Orvane.Logic.ObjectCore;

/// <summary>Expected action (EAD): what a player, or the system, is expected to do next.</summary>
public abstract class ExpectedActionData_core(
    int ownerPlayerId,
    SkipStateType_core canBeSkipped = SkipStateType_core.CanNotBeSkipped,
    UndoStateType_core canBeUndo = UndoStateType_core.CanBeUndo,
    IsExpectedVirtual_core isVirtual = IsExpectedVirtual_core.False) : Entity_core
{
    /// <summary>
    /// Takes no defaults: a call that leaves out the automation type reaches the primary
    /// constructor, adds no component, and AutomationType then reads Invalid.
    /// </summary>
    protected ExpectedActionData_core(int ownerPlayerId, SkipStateType_core canBeSkipped, UndoStateType_core canBeUndo,
        IsExpectedVirtual_core isVirtual, AutomationType_core automationType)
        : this(ownerPlayerId, canBeSkipped, canBeUndo, isVirtual) =>
        AddComponent(new AutomationTypeComponent_core(automationType));

    /// <summary>The player who is expected to act, or <see cref="LogicConsts_core.ControllerActionPlayerID"/>.</summary>
    public int OwnerPlayerId { get; private set; } = ownerPlayerId;
    public SkipStateType_core CanBeSkipped { get; private set; } = canBeSkipped;
    public UndoStateType_core CanBeUndo { get; private set; } = canBeUndo;
    public IsExpectedVirtual_core IsVirtual { get; private set; } = isVirtual;

    public AutomationType_core AutomationType =>
        GetFirstComponentOfType<AutomationTypeComponent_core>()?.AutomationType ?? AutomationType_core.Invalid;

    /// <summary>
    /// Stops at the first condition that fails. An action without condition components counts as
    /// fulfilled.
    /// </summary>
    public bool AllConditionFullfield(GameModel_core gameModel)
    {
        foreach (var component in ComponentArray)
        {
            if (component is ConditionComponent_core condition && !condition.IsConditionFulfilled(gameModel))
                return false;
        }

        return true;
    }

    /// <summary>For an action that isn't expected yet: another player will answer it.</summary>
    public void ChangeOwner(int ownerPlayerId) => OwnerPlayerId = ownerPlayerId;

    /// <summary>
    /// Narrows the return type so that callers need no cast; the copy from the base has to be an
    /// expected action, or the cast throws.
    /// </summary>
    public override ExpectedActionData_core GetCopy() => (ExpectedActionData_core)base.GetCopy();

    /// <summary>
    /// Each property takes back what f.Value returns, so one method can both hand out and receive
    /// the state. AutomationType is missing here because it is derived from a component.
    /// </summary>
    public override void Describe(StateFields f)
    {
        base.Describe(f);
        OwnerPlayerId = f.Value(nameof(OwnerPlayerId), OwnerPlayerId);
        CanBeSkipped = f.Value(nameof(CanBeSkipped), CanBeSkipped);
        CanBeUndo = f.Value(nameof(CanBeUndo), CanBeUndo);
        IsVirtual = f.Value(nameof(IsVirtual), IsVirtual);
    }
}
