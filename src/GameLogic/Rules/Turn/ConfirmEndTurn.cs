namespace Orvane.Logic;

/// <summary>The end of a turn, confirmed by its player; more than seven cards in hand are discarded first.</summary>
public sealed class ConfirmEndTurnEAD(int ownerId) : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo);
public sealed class ConfirmEndTurnPAD(int ownerId) : PerformedActionData_core(ownerId);
