namespace Orvane.Logic;

/// <summary>The start of a player's turn, where the abilities of his heroes begin to count.</summary>
public sealed class StartYourTurnEAD(int ownerId, UndoStateType_core canBeUndo) : ExpectedActionData_core(ownerId, canBeUndo: canBeUndo);
public sealed class StartYourTurnPAD(int ownerId) : PerformedActionData_core(ownerId);
