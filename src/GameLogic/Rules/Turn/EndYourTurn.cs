namespace Orvane.Logic;

/// <summary>Both actions are used up.</summary>
public sealed class EndYourTurnEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class EndYourTurnPAD(int ownerId) : PerformedActionData_core(ownerId);
