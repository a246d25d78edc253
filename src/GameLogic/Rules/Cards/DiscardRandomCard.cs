/*
 * Picks one card at random from a player's hand or draw pile and moves it to his discard pile. His
 * team is first marked as having seen it, and after the move an opponent may forget another copy
 * that he had seen in the hand. The helpers write these changes to the timeline as they make them.
 */
namespace Orvane.Logic;

/// <summary>Discards a random card.</summary>
public sealed class DiscardRandomCardEAD(int effectTargetPlayerID, CardHolderType from)
    : EffectEAD(effectTargetPlayerID, canBeUndo: UndoStateType_core.CanNotBeUndo)
{
    public CardHolderType From { get; private set; } = from;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        From = f.Value(nameof(From), From);
    }
}

public sealed class DiscardRandomCardPAD : EffectPAD;

public sealed partial class GameModel
{
    internal ActionStatus_core isActionLegal_DiscardRandomCardPAD(DiscardRandomCardPAD pad) =>
        Expected<DiscardRandomCardEAD>(pad).From is CardHolderType.Hand or CardHolderType.DrawPile
            ? ActionStatus_core.Ok
            : ActionStatus_core.Unknown;

    internal ActionStatus_core performAction_DiscardRandomCardPAD(DiscardRandomCardPAD pad)
    {
        var expected = Answered<DiscardRandomCardEAD>();
        var player = Players[GetEffectTargetPlayerID(expected)];
        var cards = player.GetStack(expected.From);
        // An empty pile is no error: there is nothing to pick, and even index 0 would be out of
        // range.
        if (cards.Count == 0)
            return ActionStatus_core.Ok;

        var card = cards[Randomizer.RandomValueInRange(0, cards.Count, seedModifier: 0)];
        MarkAsSeenByTeamAndAddRADToCurrentAction(card, player.Id);
        MoveCardWithRAD(card, player.Id, expected.From, CardHolderType.DiscardPile);
        // This goes through the hand even when the card came from the draw pile.
        CheckPlayedCardHasSeenCounterpartAndReturnPlayersWhoSeenIt(player.Id, card);
        return ActionStatus_core.Ok;
    }
}
