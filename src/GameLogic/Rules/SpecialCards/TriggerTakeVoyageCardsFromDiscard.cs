/*
 * Finds the voyage cards in the target's discard pile by their component and adds a single action
 * that takes them all by id.
 */
namespace Orvane.Logic;

/// <summary>Takes all voyage cards from the discard pile to the hand.</summary>
public sealed class TriggerTakeVoyageCardsFromDiscardEAD(int effectTargetPlayerID) : EffectEAD(effectTargetPlayerID);
public sealed class TriggerTakeVoyageCardsFromDiscardPAD : EffectPAD;

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_TriggerTakeVoyageCardsFromDiscardPAD(TriggerTakeVoyageCardsFromDiscardPAD pad)
    {
        // The target is read from the effect being answered, not from the answer. If that player
        // has no such card, nothing is added.
        var player = Players[GetEffectTargetPlayerID(Answered<TriggerTakeVoyageCardsFromDiscardEAD>())];
        if (CardManager.GetDiscardedCardsWithComponent<VoyageCardTag>(player) is { Count: > 0 } cards)
            Timeline.AddEAD(new TakeCardsFomDiscardEAD(player.Id, [.. cards.Select(card => card.ID)]));
        return ActionStatus_core.Ok;
    }
}
