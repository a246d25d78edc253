namespace Orvane.Logic;

/// <summary>Takes the top card of the discard pile back into the hand.</summary>
public sealed class ReturnCardFromTopDiscardEAD(int ownerId)
    : ExpectedActionData_core(ownerId, canBeSkipped: SkipStateType_core.CanBeSkipped);

public sealed class ReturnCardFromTopDiscardPAD(int ownerId) : PerformedActionData_core(ownerId);
