namespace Orvane.Logic;

/// <summary>One card to discard for a higher value; asked again until the player has enough.</summary>
public sealed class DiscardCardsToIncreaseFightValueEAD(int ownerId, IReadOnlyList<CardID> availableCards, int valuePerCard)
    : ExpectedActionData_core(ownerId)
{
    public IReadOnlyList<CardID> AvailableCards { get; private set; } = availableCards;
    public int ValuePerCard { get; private set; } = valuePerCard;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        AvailableCards = f.List(nameof(AvailableCards), AvailableCards);
        ValuePerCard = f.Value(nameof(ValuePerCard), ValuePerCard);
    }
}

public sealed class DiscardCardsToIncreaseFightValuePAD(int ownerId, CardID? selectedCard) : PerformedActionData_core(ownerId)
{
    /// <summary>Null ends the choice.</summary>
    public CardID? SelectedCard { get; private set; } = selectedCard;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        SelectedCard = f.Value(nameof(SelectedCard), SelectedCard);
    }
}
