/*
 * Returns a card the player picks from his revealed pile to his draw pile. The card has to lie in
 * the revealed pile, and the side comes from the expected action. PutBackOnDrawPile does the work,
 * here and for cards from the hand.
 */
namespace Orvane.Logic;

/// <summary>The card turned over that goes back next.</summary>
public sealed class SelectCardFromRevealToPutBackEAD(int ownerId, DeckSide deckSide) : ExpectedActionData_core(ownerId)
{
    public DeckSide DeckSide { get; private set; } = deckSide;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        DeckSide = f.Value(nameof(DeckSide), DeckSide);
    }
}

public sealed class SelectCardFromRevealToPutBackPAD(CardID card, int ownerId) : PerformedActionData_core(ownerId)
{
    public CardID Card { get; private set; } = card;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Card = f.Value(nameof(Card), Card);
    }
}

public sealed partial class GameModel
{
    internal ActionStatus_core isActionLegal_SelectCardFromRevealToPutBackPAD(SelectCardFromRevealToPutBackPAD pad) =>
        IsIn(CardHolderType.ReviledPile, pad.Card, pad.OwnerPlayerId);

    internal ActionStatus_core performAction_SelectCardFromRevealToPutBackPAD(SelectCardFromRevealToPutBackPAD pad)
    {
        PutBackOnDrawPile(pad.Card, pad.OwnerPlayerId, CardHolderType.ReviledPile, Answered<SelectCardFromRevealToPutBackEAD>().DeckSide);
        return ActionStatus_core.Ok;
    }

    /// <summary>
    /// The list of the draw pile ends with the card moved last. A side other than Bottom leaves the
    /// card where the move put it.
    /// </summary>
    private void PutBackOnDrawPile(CardID card, int playerID, CardHolderType from, DeckSide side)
    {
        // After a failed move the last entry is not this card, and the step below would drop
        // another one, so it stops here.
        if (!MoveCardWithRAD(card, playerID, from, CardHolderType.DrawPile) || side != DeckSide.Bottom)
            return;
        var deck = Players[playerID].Deck;
        // Takes the card from the end of the list and puts it in front: the move makes [a, b] into
        // [a, b, c], and this makes it [c, a, b].
        deck.CardsOnDrawPile = [card, .. deck.CardsOnDrawPile.Take(deck.CardsOnDrawPile.Count - 1)];
    }
}
