namespace Orvane.Logic;

/// <summary>The cards to discard.</summary>
public sealed class SelectCardToDiscardEAD(
    IReadOnlyList<CardID> cardList, int howManyCardToDiscard, CardHolderType from, int ownerId, bool maySkip)
    : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.ItDepends)
{
    public IReadOnlyList<CardID> CardList { get; private set; } = cardList;
    public int HowManyCardToDiscard { get; private set; } = howManyCardToDiscard;
    public CardHolderType From { get; private set; } = from;

    /// <summary>Any number of cards will do, none included.</summary>
    public bool MaySkip { get; private set; } = maySkip;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        CardList = f.List(nameof(CardList), CardList);
        HowManyCardToDiscard = f.Value(nameof(HowManyCardToDiscard), HowManyCardToDiscard);
        From = f.Value(nameof(From), From);
        MaySkip = f.Value(nameof(MaySkip), MaySkip);
    }
}

public sealed class SelectCardToDiscardPAD(IReadOnlyList<CardID> cardsToDiscard, int ownerId) : PerformedActionData_core(ownerId)
{
    /// <summary>In the order in which they go to the pile.</summary>
    public IReadOnlyList<CardID> CardsToDiscard { get; private set; } = cardsToDiscard;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        CardsToDiscard = f.List(nameof(CardsToDiscard), CardsToDiscard);
    }
}
