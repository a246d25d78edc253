namespace Orvane.Logic;

/// <summary>Do My Bidding: the attacker's card goes back and the defender chooses another one for him.</summary>
public sealed class DoMyBiddingCardTriggerEAD(int ownerId) : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo);
public sealed class DoMyBiddingCardTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);
