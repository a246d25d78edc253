/*
 * Moves the top HowMany cards of the acting player's draw pile to his revealed pile. The expected
 * action carries the count and rules out undo, while the performed action brings just the player.
 * The handler therefore reads the count back from the expected action it answers.
 */
namespace Orvane.Logic;

/// <summary>Turns over cards from the top of the draw pile.</summary>
public sealed class PlaceCardFromDrawPileOnRevealedEAD(int howMany, int ownerId)
    : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo)
{
    public int HowMany { get; private set; } = howMany;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        HowMany = f.Value(nameof(HowMany), HowMany);
    }
}

public sealed class PlaceCardFromDrawPileOnRevealedPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_PlaceCardFromDrawPileOnRevealedPAD(PlaceCardFromDrawPileOnRevealedPAD pad)
    {
        var cards = Players[pad.OwnerPlayerId].Deck.getCardsFromDrawpileTop(Answered<PlaceCardFromDrawPileOnRevealedEAD>().HowMany);
        foreach (var card in cards)
            MoveCardWithRAD(card, pad.OwnerPlayerId, CardHolderType.DrawPile, CardHolderType.ReviledPile);
        // The same list serves the moves and the marking, so it is fetched once, before the draw
        // pile changes.
        MarkAsSeenByTeamAndAddRADToCurrentAction(cards, pad.OwnerPlayerId);
        return ActionStatus_core.Ok;
    }
}
