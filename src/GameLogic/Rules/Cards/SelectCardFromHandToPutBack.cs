namespace Orvane.Logic;

/// <summary>The card taken that goes back to the draw pile.</summary>
public sealed class SelectCardFromHandToPutBackEAD(DeckSide deckSide, int ownerId) : ExpectedActionData_core(ownerId)
{
    public DeckSide DeckSide { get; private set; } = deckSide;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        DeckSide = f.Value(nameof(DeckSide), DeckSide);
    }
}

public sealed class SelectCardFromHandToPutBackPAD(CardID card, int ownerId) : PerformedActionData_core(ownerId)
{
    /// <summary>Lies among the cards turned over.</summary>
    public CardID Card { get; private set; } = card;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Card = f.Value(nameof(Card), Card);
    }
}

public sealed partial class GameModel
{
    internal ActionStatus_core isActionLegal_SelectCardFromHandToPutBackPAD(SelectCardFromHandToPutBackPAD pad) =>
        IsIn(CardHolderType.Hand, pad.Card, pad.OwnerPlayerId);

    internal ActionStatus_core performAction_SelectCardFromHandToPutBackPAD(SelectCardFromHandToPutBackPAD pad)
    {
        PutBackOnDrawPile(pad.Card, pad.OwnerPlayerId, CardHolderType.Hand, Answered<SelectCardFromHandToPutBackEAD>().DeckSide);
        return ActionStatus_core.Ok;
    }
}
