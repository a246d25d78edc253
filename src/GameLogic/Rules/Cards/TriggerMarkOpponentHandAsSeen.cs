namespace Orvane.Logic;

/// <summary>Shows the player the hand of his opponent in the fight.</summary>
public sealed class TriggerMarkOpponentHandAsSeenEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class TriggerMarkOpponentHandAsSeenPAD(int ownerId) : PerformedActionData_core(ownerId);
