namespace Orvane.Logic;

/// <summary>Takes certain cards from the draw and the discard pile to the hand.</summary>
public sealed class GetSpecificCardsFromDeckAndDiscardEAD(int ownerId, IReadOnlyList<CardID> cards) : ExpectedActionData_core(ownerId)
{
    public IReadOnlyList<CardID> Cards { get; private set; } = cards;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Cards = f.List(nameof(Cards), Cards);
    }
}

public sealed class GetSpecificCardsFromDeckAndDiscardPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_GetSpecificCardsFromDeckAndDiscardPAD(GetSpecificCardsFromDeckAndDiscardPAD pad)
    {
        // Those on the discard pile first; cards that lie elsewhere are passed over.
        foreach (var pile in new[] { CardHolderType.DiscardPile, CardHolderType.DrawPile })
        {
            foreach (var card in Answered<GetSpecificCardsFromDeckAndDiscardEAD>().Cards)
                MoveCardWithRAD(card, pad.OwnerPlayerId, pile, CardHolderType.Hand);
        }

        return ActionStatus_core.Ok;
    }
}
