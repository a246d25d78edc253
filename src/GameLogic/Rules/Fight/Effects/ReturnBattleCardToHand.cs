namespace Orvane.Logic;

/// <summary>Takes the card played in the fight back into the hand.</summary>
public sealed class ReturnBattleCardToHandEAD(int ownerId)
    : ExpectedActionData_core(ownerId, canBeSkipped: SkipStateType_core.CanBeSkipped);

public sealed class ReturnBattleCardToHandPAD(int ownerId) : PerformedActionData_core(ownerId);
