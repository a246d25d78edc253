namespace Orvane.Logic;

/// <summary>Vanish: the Invisible Man leaves the board.</summary>
public sealed class VanishTriggerEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class VanishTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);
