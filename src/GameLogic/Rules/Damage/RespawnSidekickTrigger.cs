namespace Orvane.Logic;

/// <summary>Works out which defeated sidekick can return, and where.</summary>
public sealed class RespawnSidekickTriggerEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class RespawnSidekickTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);
