namespace Orvane.Logic;

/// <summary>One more card whose boost counts for the fight.</summary>
public sealed class SelectCardAsFightExtraBoostEAD(IReadOnlyList<CardID> cardsToSelect, int ownerId)
    : ExpectedActionData_core(ownerId, canBeSkipped: SkipStateType_core.CanBeSkipped)
{
    public IReadOnlyList<CardID> CardsToSelect { get; private set; } = cardsToSelect;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        CardsToSelect = f.List(nameof(CardsToSelect), CardsToSelect);
    }
}

public sealed class SelectCardAsFightExtraBoostPAD(CardID cardID, int ownerId) : PerformedActionData_core(ownerId)
{
    public CardID CardID { get; private set; } = cardID;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        CardID = f.Value(nameof(CardID), CardID);
    }
}
