/*
 * Moves a list of cards settled beforehand from the player's discard pile to his hand. The answer
 * names no cards, so the check and the handler both read them from the expected action. Each card
 * moved is then shown to everyone.
 */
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

public sealed partial class GameModel
{
    /// <summary>
    /// An empty list is refused, so the handler has at least one card to move.
    /// </summary>
    internal ActionStatus_core isActionLegal_TakeCardsFomDiscardPAD(TakeCardsFomDiscardPAD pad) =>
        Expected<TakeCardsFomDiscardEAD>(pad).Cards.Count > 0 ? ActionStatus_core.Ok : ActionStatus.NULLInput;

    internal ActionStatus_core performAction_TakeCardsFomDiscardPAD(TakeCardsFomDiscardPAD pad)
    {
        foreach (var card in Answered<TakeCardsFomDiscardEAD>().Cards)
        {
            // The first card that can't be moved ends the loop, and those after it are neither
            // moved nor shown.
            if (!MoveCardWithRAD(card, pad.OwnerPlayerId, CardHolderType.DiscardPile, CardHolderType.Hand))
                return ActionStatus.NoCardInPile;
            MarkAsSeenByEveryoneAndAddRADToCurrentAction(card);
        }

        return ActionStatus_core.Ok;
    }
}
