namespace Orvane.Logic;

/// <summary>A pause in which the result of the fight is shown.</summary>
public sealed class ShowFightSummaryEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class ShowFightSummaryPAD(int ownerId) : PerformedActionData_core(ownerId);
