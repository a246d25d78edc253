namespace Orvane.Logic;

/// <summary>The end of one action.</summary>
public sealed class EndActionEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class EndActionPAD(int ownerId) : PerformedActionData_core(ownerId);
