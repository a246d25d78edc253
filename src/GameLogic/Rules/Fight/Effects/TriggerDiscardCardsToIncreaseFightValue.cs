namespace Orvane.Logic;

/// <summary>Lets the player discard cards to raise the value of his side.</summary>
public sealed class TriggerDiscardCardsToIncreaseFightValueEAD(int ownerId, int valuePerCard) : ExpectedActionData_core(ownerId)
{
    public int ValuePerCard { get; private set; } = valuePerCard;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        ValuePerCard = f.Value(nameof(ValuePerCard), ValuePerCard);
    }
}

public sealed class TriggerDiscardCardsToIncreaseFightValuePAD(int ownerId) : PerformedActionData_core(ownerId);
