namespace Orvane.Logic;

/// <summary>A player of a local game of four is out and learns that his partner plays on.</summary>
public sealed class ConfirmSurrenderOrSpectateEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class ConfirmSurrenderOrSpectatePAD(int ownerId) : PerformedActionData_core(ownerId);
