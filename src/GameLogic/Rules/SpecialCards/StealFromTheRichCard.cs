namespace Orvane.Logic;

/// <summary>Steal from the Rich: draws a card and works out who can be robbed.</summary>
public sealed class StealFromTheRichCardEAD(int ownerId) : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo);
public sealed class StealFromTheRichCardPAD(int ownerId) : PerformedActionData_core(ownerId);
