namespace Orvane.Logic;

/// <summary>Ends the turn at once; the actions left are lost.</summary>
public sealed class EndYourTurnEarlyEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class EndYourTurnEarlyPAD(int ownerId) : PerformedActionData_core(ownerId);
