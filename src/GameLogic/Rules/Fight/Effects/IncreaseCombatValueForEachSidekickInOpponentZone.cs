namespace Orvane.Logic;

/// <summary>Raises the value by one for each own sidekick in the opponent's zone.</summary>
public sealed class IncreaseCombatValueForEachSidekickInOpponentZoneEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class IncreaseCombatValueForEachSidekickInOpponentZonePAD(int ownerId) : PerformedActionData_core(ownerId);
