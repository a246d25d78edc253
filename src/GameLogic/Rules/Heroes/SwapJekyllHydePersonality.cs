namespace Orvane.Logic;

/// <summary>Turns Jekyll into Hyde and Hyde into Jekyll.</summary>
public sealed class SwapJekyllHydePersonalityEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class SwapJekyllHydePersonalityPAD(int ownerId) : PerformedActionData_core(ownerId);
