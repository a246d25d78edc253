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
