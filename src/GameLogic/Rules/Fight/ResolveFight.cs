namespace Orvane.Logic;

/// <summary>Compares the values of both sides, deals the damage and lines up what happens afterwards.</summary>
public sealed class ResolveFightEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class ResolveFightPAD(int ownerId) : PerformedActionData_core(ownerId);
