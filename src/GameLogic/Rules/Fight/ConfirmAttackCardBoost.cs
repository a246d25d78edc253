namespace Orvane.Logic;

/// <summary>The player is content with the boost card.</summary>
public sealed class ConfirmAttackCardBoostEAD(int ownerId) : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo);
public sealed class ConfirmAttackCardBoostPAD(int ownerId) : PerformedActionData_core(ownerId);
