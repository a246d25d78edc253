namespace Orvane.Logic;

/// <summary>Works out whom the attacker can reach.</summary>
public sealed class SelectFighterAsDefenderTriggerEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class SelectFighterAsDefenderTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);
