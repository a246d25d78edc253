namespace Orvane.Logic;

/// <summary>Attacks with a card from the hand.</summary>
public sealed class StartFightWithCardEAD(IReadOnlyList<CardID> cards, int ownerId) : ExpectedActionData_core(ownerId)
{
    public IReadOnlyList<CardID> Cards { get; private set; } = cards;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Cards = f.List(nameof(Cards), Cards);
    }
}

public sealed class StartFightWithCardPAD(CardID cardID, int ownerId) : PerformedActionData_core(ownerId)
{
    public CardID CardID { get; private set; } = cardID;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        CardID = f.Value(nameof(CardID), CardID);
    }
}
