/*
 * Spends the card chosen to boost a movement. The card comes from the answered offer; it goes from
 * the hand to the revealed pile, joins CardsUsedToBoost and adds its boost, after which a
 * ContinueMovementEAD brings the menu back. When the movement is finished,
 * performAction_FinishCurrentMovementPAD discards the cards listed in CardsUsedToBoost.
 */
namespace Orvane.Logic;

/// <summary>Shows the chosen boost card to everybody and adds its points to the movement.</summary>
public sealed class ConfirmCardToBoostManeuverEAD(int ownerId, CardID boostCard) : ExpectedActionData_core(ownerId)
{
    public CardID BoostCard { get; private set; } = boostCard;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        BoostCard = f.Value(nameof(BoostCard), BoostCard);
    }
}

public sealed class ConfirmCardToBoostManeuverPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_ConfirmCardToBoostManeuverPAD(ConfirmCardToBoostManeuverPAD pad)
    {
        var card = Answered<ConfirmCardToBoostManeuverEAD>().BoostCard;
        MoveCardToRevealStackWithRAD(card, pad.OwnerPlayerId);
        CurrentMovementData!.CardsUsedToBoost = CurrentMovementData.CardsUsedToBoost.Add(card);
        BoostMovement(GetManeuverBoost(card));
        Timeline.AddEAD(new ContinueMovementEAD(pad.OwnerPlayerId));
        return ActionStatus_core.Ok;
    }

    /// <summary>
    /// CardsUsedToBoost and the boost get no result record in the perform step, so they are taken
    /// back here by hand.
    /// </summary>
    internal ActionStatus_core undoPerformAction_ConfirmCardToBoostManeuverPAD(ConfirmCardToBoostManeuverPAD pad)
    {
        var card = Answered<ConfirmCardToBoostManeuverEAD>().BoostCard;
        CurrentMovementData!.CardsUsedToBoost = [.. CurrentMovementData.CardsUsedToBoost.Where(used => used != card)];
        BoostMovement(-GetManeuverBoost(card));
        return ActionStatus_core.Ok;
    }

    /// <summary>Counts for the fighter that moves now and for every one that starts later.</summary>
    private void BoostMovement(int boost)
    {
        CurrentMovementData!.CurrentBoostValue += boost;
        // With no fighter chosen, the total is enough: HasSpaceLeft adds CurrentBoostValue to the
        // points of those still to move. For a chosen fighter, a boost of 3 turns MovesLeft 1 into
        // 4, and -3 undoes it.
        if (CurrentMovementData.CurrentFighterData is not { } move)
            return;
        move.Boost += boost;
        move.MovesLeft += boost;
    }

    /// <summary>
    /// The ID must belong to a known card. A printed boost of 2 gives 3 when the card has a
    /// VoyageCardTag.
    /// </summary>
    public int GetManeuverBoost(CardID id)
    {
        var card = CardManager.GetCardWithIdOrNULL(id)!;
        return card.PrintedBoostValue + (card.HasComponentOfType<VoyageCardTag>() ? 1 : 0);
    }

    /// <summary>Turns a card of the player's hand over, for everybody to see. No card is no change.</summary>
    private void MoveCardToRevealStackWithRAD(CardID card, int playerId)
    {
        if (card == CardID.Invalid)
            return;
        var seenBy = MarkAsSeenByEveryone(card);
        MoveCardWithRAD(card, playerId, CardHolderType.Hand, CardHolderType.ReviledPile);
        Timeline.AddRADToCurrentAction(new MarkAsSeenRAD(card, seenBy));
        CheckPlayedCardHasSeenCounterpartAndReturnPlayersWhoSeenIt(playerId, card);
    }
}
