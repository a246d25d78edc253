namespace Orvane.Logic;

/// <summary>Plays a scheme card from the hand.</summary>
public sealed class StartSchemeWithCardEAD(IReadOnlyList<CardID> cardsToPlay, int ownerId) : ExpectedActionData_core(ownerId)
{
    public IReadOnlyList<CardID> CardsToPlay { get; private set; } = cardsToPlay;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        CardsToPlay = f.List(nameof(CardsToPlay), CardsToPlay);
    }
}

public sealed class StartSchemeWithCardPAD(CardID schemeCard, int ownerId) : PerformedActionData_core(ownerId)
{
    public CardID SchemeCard { get; private set; } = schemeCard;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        SchemeCard = f.Value(nameof(SchemeCard), SchemeCard);
    }
}
