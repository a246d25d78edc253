namespace Orvane.Logic;

/// <summary>Works out which fighters can carry out the scheme.</summary>
public sealed class SelectFighterForSchemeTriggerEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class SelectFighterForSchemeTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);
