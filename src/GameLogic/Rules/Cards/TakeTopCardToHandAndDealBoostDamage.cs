/*
 * Shows everyone the top card of the player's draw pile, moves it to his hand and queues damage
 * equal to its boost. The damage is not dealt here: DealDamageTriggerEAD finds the fighters beside
 * the player's hero and has one chosen. Whether the action can be undone is left to CanUndoDrawBy.
 */
namespace Orvane.Logic;

/// <summary>Takes the top card of the draw pile to the hand and deals its boost as damage.</summary>
public sealed class TakeTopCardToHandAndDealBoostDamageEAD(int ownerId)
    : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.ItDepends);

public sealed class TakeTopCardToHandAndDealBoostDamagePAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_TakeTopCardToHandAndDealBoostDamagePAD(TakeTopCardToHandAndDealBoostDamagePAD pad)
    {
        // An empty draw pile is no error: nothing moves and no damage is queued.
        if (!Players[pad.OwnerPlayerId].Deck.GetCardFromDrawPileTop(out var card))
            return ActionStatus_core.Ok;
        MarkAsSeenByEveryoneAndAddRADToCurrentAction(card);
        MoveCardWithRAD(card, pad.OwnerPlayerId, CardHolderType.DrawPile, CardHolderType.Hand);
        Timeline.AddEAD(new DealDamageTriggerEAD(new Damage(GetBoostOf(card)), new Target(Target.TargetType.AdjacentToOwnerHero, -1),
            pad.OwnerPlayerId));
        return ActionStatus_core.Ok;
    }

    internal ActionStatus_core canActionBeUndo_TakeTopCardToHandAndDealBoostDamagePAD(TakeTopCardToHandAndDealBoostDamagePAD pad) =>
        CanUndoDrawBy(pad.OwnerPlayerId);
}
