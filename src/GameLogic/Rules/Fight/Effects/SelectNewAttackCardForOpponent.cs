namespace Orvane.Logic;

/// <summary>The card with which the opponent has to attack instead.</summary>
public sealed class SelectNewAttackCardForOpponentEAD(int ownerId, IReadOnlyList<CardID> cards, IReadOnlyList<CardID> opponentCardsOnHand)
    : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo)
{
    public IReadOnlyList<CardID> Cards { get; private set; } = cards;
    public IReadOnlyList<CardID> OpponentCardsOnHand { get; private set; } = opponentCardsOnHand;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Cards = f.List(nameof(Cards), Cards);
        OpponentCardsOnHand = f.List(nameof(OpponentCardsOnHand), OpponentCardsOnHand);
    }
}

public sealed class SelectNewAttackCardForOpponentPAD(int ownerId, CardID selectedCardID) : PerformedActionData_core(ownerId)
{
    public CardID SelectedCardID { get; private set; } = selectedCardID;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        SelectedCardID = f.Value(nameof(SelectedCardID), SelectedCardID);
    }
}
