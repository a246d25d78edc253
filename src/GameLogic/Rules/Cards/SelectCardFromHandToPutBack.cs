/*
 * Returns a card the player picks from his hand to his draw pile. The expected action holds the
 * side of the pile and the condition that there is a card to pick; the performed action names the
 * card. The card is checked against the hand, then PutBackOnDrawPile moves it, with the side taken
 * from the expected action and not from the answer.
 */
namespace Orvane.Logic;

/// <summary>The card of the hand that goes back to the draw pile. Nobody has to answer with an empty hand.</summary>
public sealed class SelectCardFromHandToPutBackEAD : ExpectedActionData_core
{
    public SelectCardFromHandToPutBackEAD(DeckSide deckSide, int ownerId)
        : base(ownerId)
    {
        DeckSide = deckSide;
        AddComponent(new HoldsCards(ownerId));
    }

    public DeckSide DeckSide { get; private set; }

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        DeckSide = f.Value(nameof(DeckSide), DeckSide);
    }
}

public sealed class SelectCardFromHandToPutBackPAD(CardID card, int ownerId) : PerformedActionData_core(ownerId)
{
    public CardID Card { get; private set; } = card;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Card = f.Value(nameof(Card), Card);
    }
}

/// <summary>The player has a card in his hand.</summary>
public sealed class HoldsCards(int conditionOwner) : OwnerCondition(conditionOwner)
{
    /// <summary>
    /// An unknown player gives null, and null &gt; 0 is false, so he fails the condition just like
    /// a player with an empty hand.
    /// </summary>
    protected override bool IsConditionFulfilled(GameModel game) => game.GetPlayerWithId(ConditionOwner)?.cardInHand.Count > 0;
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
