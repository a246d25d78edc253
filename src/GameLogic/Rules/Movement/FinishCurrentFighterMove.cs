namespace Orvane.Logic;

/// <summary>Ends the move of the chosen fighter, so that another one may move.</summary>
public sealed class FinishCurrentFighterMoveEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class FinishCurrentFighterMovePAD(int ownerId) : PerformedActionData_core(ownerId);
