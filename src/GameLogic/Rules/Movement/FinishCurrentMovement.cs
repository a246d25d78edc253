namespace Orvane.Logic;

/// <summary>Ends a movement, of fighters or of fog tokens.</summary>
public sealed class FinishCurrentMovementEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class FinishCurrentMovementPAD(int ownerId) : PerformedActionData_core(ownerId);
