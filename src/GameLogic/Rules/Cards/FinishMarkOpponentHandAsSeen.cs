namespace Orvane.Logic;

/// <summary>The player has looked long enough.</summary>
public sealed class FinishMarkOpponentHandAsSeenEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class FinishMarkOpponentHandAsSeenPAD(int ownerId) : PerformedActionData_core(ownerId);
