namespace Orvane.Logic;

/// <summary>Looks at the top four cards of the draw pile, takes two and puts two back.</summary>
public sealed class KingArthurProphecyEAD(int ownerId) : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo);
public sealed class KingArthurProphecyPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_KingArthurProphecyPAD(KingArthurProphecyPAD pad)
    {
        AddLookAtTopCards(pad.OwnerPlayerId, LogicConst.ProphecyCardsShown, LogicConst.ProphecyCardsTaken, DeckSide.Top);
        return ActionStatus_core.Ok;
    }
}
