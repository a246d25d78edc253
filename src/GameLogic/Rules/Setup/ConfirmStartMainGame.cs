namespace Orvane.Logic;

/// <summary>Everybody is set up; the first turn begins.</summary>
public sealed class ConfirmStartMainGameEAD(int ownerId) : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo);
public sealed class ConfirmStartMainGamePAD(int ownerId) : PerformedActionData_core(ownerId);
