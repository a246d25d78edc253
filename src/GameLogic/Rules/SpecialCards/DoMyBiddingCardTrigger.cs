/*
 * Takes back the attacker's chosen card and lets the defending player name another. Performing it
 * pools the attacker's hand with that card, filters the pool for cards his fighter can attack
 * with, and queues the return and then the new selection.
 */
namespace Orvane.Logic;

/// <summary>Do My Bidding: the attacker's card goes back and the defender chooses another one for him.</summary>
public sealed class DoMyBiddingCardTriggerEAD(int ownerId) : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo);
public sealed class DoMyBiddingCardTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    /// <summary>
    /// Without a fight or a defender the left side is null, which equals no player id, so the
    /// action is refused.
    /// </summary>
    internal ActionStatus_core isActionLegal_DoMyBiddingCardTriggerPAD(DoMyBiddingCardTriggerPAD pad) =>
        CurrentFightInfo?.Defender?.FighterID.PlayerID == pad.OwnerPlayerId ? ActionStatus_core.Ok : ActionStatus_core.Unknown;

    internal ActionStatus_core performAction_DoMyBiddingCardTriggerPAD(DoMyBiddingCardTriggerPAD pad)
    {
        // With fewer cards in the attacker's hand there is nothing to choose.
        if (CurrentFightInfo?.Attacker is not { } attacker || GetFighterOfId(attacker.FighterID) is not { } fighter
            || Players[attacker.FighterID.PlayerID] is not { cardInHand.Count: >= LogicConst.DoMyBiddingLeastCards } player
            || CardManager.GetCardWithIdOrNULL(attacker.SelectedCardID) is not { } attackCard)
            return ActionStatus_core.Ok;

        // The selected card is added to the hand, so a hand of 3 gives a pool of 4 and the same
        // card may be picked again.
        List<Card> cards = [.. CardManager.GetAllCardsFromHand(player), attackCard];
        var pickable = cards.FindAll(card => card.IsTypeOf(CardType.Attack, this) && card.FighterType.HasFlag(fighter.Type)
            && HasCasterFromCardOnBoard(player.Id, card.ID));
        // The return comes first, so that the old card is back before the choice. The selection
        // gets both the pickable cards and the whole pool.
        Timeline.AddListOfEAD(
        [
            new ReturnOpponentSelectedAttackCardEAD(pad.OwnerPlayerId),
            new SelectNewAttackCardForOpponentEAD(pad.OwnerPlayerId, pickable.ConvertAll(card => card.ID),
                cards.ConvertAll(card => card.ID)),
        ]);
        return ActionStatus_core.Ok;
    }
}
