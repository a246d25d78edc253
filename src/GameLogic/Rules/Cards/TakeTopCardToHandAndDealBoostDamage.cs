namespace Orvane.Logic;

/// <summary>Takes the top card of the draw pile to the hand and deals its boost as damage.</summary>
public sealed class TakeTopCardToHandAndDealBoostDamageEAD(int ownerId)
    : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.ItDepends);

public sealed class TakeTopCardToHandAndDealBoostDamagePAD(int ownerId) : PerformedActionData_core(ownerId);
