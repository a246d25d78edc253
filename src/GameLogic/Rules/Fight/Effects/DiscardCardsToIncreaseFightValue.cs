/*
 * Lets a player discard hand cards one at a time, with a boost for each. An answer with a card
 * moves it to the discard pile, queues a new offer without it and adds the boost; an answer
 * without a card ends the chain. The amount per card is handed on unchanged from offer to offer.
 */
namespace Orvane.Logic;

/// <summary>One card to discard for a higher value; asked again until the player has enough.</summary>
public sealed class DiscardCardsToIncreaseFightValueEAD(int ownerId, IReadOnlyList<CardID> availableCards, int valuePerCard)
    : ExpectedActionData_core(ownerId)
{
    public IReadOnlyList<CardID> AvailableCards { get; private set; } = availableCards;
    public int ValuePerCard { get; private set; } = valuePerCard;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        AvailableCards = f.List(nameof(AvailableCards), AvailableCards);
        ValuePerCard = f.Value(nameof(ValuePerCard), ValuePerCard);
    }
}

public sealed class DiscardCardsToIncreaseFightValuePAD(int ownerId, CardID? selectedCard) : PerformedActionData_core(ownerId)
{
    /// <summary>Null ends the choice.</summary>
    public CardID? SelectedCard { get; private set; } = selectedCard;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        SelectedCard = f.Value(nameof(SelectedCard), SelectedCard);
    }
}

public sealed partial class GameModel
{
    /// <summary>
    /// Null is legal whatever is on offer, which lets the player stop even when no cards are left.
    /// </summary>
    internal ActionStatus_core isActionLegal_DiscardCardsToIncreaseFightValuePAD(DiscardCardsToIncreaseFightValuePAD pad) =>
        pad.SelectedCard is not { } card || Expected<DiscardCardsToIncreaseFightValueEAD>(pad).AvailableCards.Contains(card)
            ? ActionStatus_core.Ok
            : ActionStatus.CardNotAtList;

    internal ActionStatus_core performAction_DiscardCardsToIncreaseFightValuePAD(DiscardCardsToIncreaseFightValuePAD pad)
    {
        if (pad.SelectedCard is not { } card)
            return ActionStatus_core.Ok;
        var offer = Answered<DiscardCardsToIncreaseFightValueEAD>();
        MoveCardWithRAD(card, pad.OwnerPlayerId, CardHolderType.Hand, CardHolderType.DiscardPile);
        offer.AvailableCards.Remove(card, out var rest);
        // Asked again even if the rest is empty. With two cards at 2 each, discarding both adds
        // two boosts of 2, and the third offer can be answered only with null.
        Timeline.AddEAD(new DiscardCardsToIncreaseFightValueEAD(pad.OwnerPlayerId, rest, offer.ValuePerCard));
        // The boost is tied to the discarded card and has the fixed value of the offer, not the
        // boost of the card itself.
        return ChangeValueOf(pad.OwnerPlayerId,
            CombatValueChanger.CreateBoost(offer.ValuePerCard, CombatValueChangerSourceType.CardEffect, card));
    }
}
