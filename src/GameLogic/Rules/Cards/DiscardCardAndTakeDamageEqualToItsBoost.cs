namespace Orvane.Logic;

/// <summary>The card to discard, which hurts its owner's hero by its boost.</summary>
public sealed class DiscardCardAndTakeDamageEqualToItsBoostEAD(int ownerId, IReadOnlyList<CardID> cardsToSelectFrom)
    : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo)
{
    public IReadOnlyList<CardID> CardsToSelectFrom { get; private set; } = cardsToSelectFrom;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        CardsToSelectFrom = f.List(nameof(CardsToSelectFrom), CardsToSelectFrom);
    }
}

public sealed class DiscardCardAndTakeDamageEqualToItsBoostPAD(int ownerId, CardID selectedCardID) : PerformedActionData_core(ownerId)
{
    public CardID SelectedCardID { get; private set; } = selectedCardID;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        SelectedCardID = f.Value(nameof(SelectedCardID), SelectedCardID);
    }
}
