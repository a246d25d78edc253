namespace Orvane.Logic;

/// <summary>Step Lightly: damage that counts more from the fog.</summary>
public sealed class StepLightlyDealDamageEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class StepLightlyDealDamagePAD(int ownerId) : PerformedActionData_core(ownerId);
