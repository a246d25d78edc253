namespace Orvane.Logic;

/// <summary>The player is content with the new place.</summary>
public sealed class ConfirmNewPositionEAD(int ownerId) : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo);
public sealed class ConfirmNewPositionPAD(int ownerId) : PerformedActionData_core(ownerId);
