namespace Orvane.Logic;

/// <summary>Takes cards from the discard pile to the hand.</summary>
public sealed class TakeCardsFomDiscardEAD(int ownerId, IReadOnlyList<CardID> cards) : ExpectedActionData_core(ownerId)
{
    public IReadOnlyList<CardID> Cards { get; private set; } = cards;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Cards = f.List(nameof(Cards), Cards);
    }
}

public sealed class TakeCardsFomDiscardPAD(int ownerId) : PerformedActionData_core(ownerId);
