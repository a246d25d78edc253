namespace Orvane.Logic;

/// <summary>A card from the hand whose boost lets fighters move farther.</summary>
public sealed class SelectCardToBoostManeuverEAD(IReadOnlyList<CardID> cardsToSelect, int ownerId) : ExpectedActionData_core(ownerId)
{
    public IReadOnlyList<CardID> CardsToSelect { get; private set; } = cardsToSelect;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        CardsToSelect = f.List(nameof(CardsToSelect), CardsToSelect);
    }
}

public sealed class SelectCardToBoostManeuverPAD(CardID boostCard, int ownerId) : PerformedActionData_core(ownerId)
{
    public CardID BoostCard { get; private set; } = boostCard;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        BoostCard = f.Value(nameof(BoostCard), BoostCard);
    }
}
