namespace Orvane.Logic;

/// <summary>Ends the move of the chosen fog token, so that another one may move.</summary>
public sealed class FinishCurrentFogMovementEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class FinishCurrentFogMovementPAD(int ownerId) : PerformedActionData_core(ownerId);
