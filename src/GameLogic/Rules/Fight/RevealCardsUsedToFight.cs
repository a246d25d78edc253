namespace Orvane.Logic;

/// <summary>Turns over the cards of both sides and lines up what they do before and during the fight.</summary>
public sealed class RevealCardsUsedToFightEAD(int ownerId) : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.ItDepends);
public sealed class RevealCardsUsedToFightPAD(int ownerId) : PerformedActionData_core(ownerId);
