namespace Orvane.Logic;

/// <summary>A player's piles. The last card of a pile is its top.</summary>
public sealed class Deck_core(IReadOnlyList<CardID> drawPile) : IDescribed
{
    public IReadOnlyList<CardID> CardsOnDrawPile { get; set; } = drawPile;

    /// <summary>Cards that lie face up for the moment.</summary>
    public IReadOnlyList<CardID> CardsRevealed { get; set; } = [];
    public IReadOnlyList<CardID> CardsOnDiscard { get; set; } = [];

    /// <summary>Looks at the top card; false when the draw pile is empty.</summary>
    public bool GetCardFromDrawPileTop(out CardID card)
    {
        var hasCard = CardsOnDrawPile.Count > 0;
        card = hasCard ? CardsOnDrawPile[^1] : CardID.Invalid;
        return hasCard;
    }

    /// <summary>Looks at the top cards, topmost first.</summary>
    public List<CardID> getCardsFromDrawpileTop(int howMany)
    {
        var cards = new List<CardID>();
        for (var i = CardsOnDrawPile.Count - 1; i >= 0 && cards.Count < howMany; i--)
            cards.Add(CardsOnDrawPile[i]);
        return cards;
    }

    public Deck_core GetCopy() => (Deck_core)MemberwiseClone();

    public void Describe(StateFields f)
    {
        CardsOnDrawPile = f.List(nameof(CardsOnDrawPile), CardsOnDrawPile);
        CardsRevealed = f.List(nameof(CardsRevealed), CardsRevealed);
        CardsOnDiscard = f.List(nameof(CardsOnDiscard), CardsOnDiscard);
    }
}
