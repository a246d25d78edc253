namespace Orvane.Logic;

/// <summary>Puts the scheme card away.</summary>
public sealed class FinishSchemeEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class FinishSchemePAD(int ownerId) : PerformedActionData_core(ownerId);
