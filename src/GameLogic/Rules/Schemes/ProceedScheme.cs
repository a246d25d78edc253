namespace Orvane.Logic;

/// <summary>Lines up what the scheme does.</summary>
public sealed class ProceedSchemeEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class ProceedSchemePAD(int ownerId) : PerformedActionData_core(ownerId);
