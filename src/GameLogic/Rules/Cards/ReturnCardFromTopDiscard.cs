namespace Orvane.Logic;

/// <summary>Takes the top card of the discard pile back into the hand, if there is one.</summary>
public sealed class ReturnCardFromTopDiscardEAD(int ownerId)
    : ExpectedActionData_core(ownerId, canBeSkipped: SkipStateType_core.CanBeSkipped);

public sealed class ReturnCardFromTopDiscardPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_ReturnCardFromTopDiscardPAD(ReturnCardFromTopDiscardPAD pad)
    {
        if (Players[pad.OwnerPlayerId].Deck.CardsOnDiscard is [.., var card])
            MoveCardFromHolderToHolderWithRad(card, CardHolderType.DiscardPile, CardHolderType.Hand);
        return ActionStatus_core.Ok;
    }
}
