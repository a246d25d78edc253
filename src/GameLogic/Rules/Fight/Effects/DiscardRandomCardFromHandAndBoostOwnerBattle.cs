/*
 * Queues a random discard from the hand of the player that the target names, and behind it an
 * effect that takes its boost from the last card on that player's discard pile. Nothing moves
 * while the action is performed, as both steps wait on the timeline in this order. An empty hand
 * ends it with Ok and queues neither.
 */
namespace Orvane.Logic;

/// <summary>Discards a random card from somebody's hand and adds its boost.</summary>
public sealed class DiscardRandomCardFromHandAndBoostOwnerBattleEAD(Target target, int effectTargetPlayerID)
    : EffectEAD(effectTargetPlayerID, canBeUndo: UndoStateType_core.CanNotBeUndo)
{
    public Target Target { get; private set; } = target;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Target = f.Value(nameof(Target), Target);
    }
}

public sealed class DiscardRandomCardFromHandAndBoostOwnerBattlePAD : EffectPAD;

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_DiscardRandomCardFromHandAndBoostOwnerBattlePAD(
        DiscardRandomCardFromHandAndBoostOwnerBattlePAD pad)
    {
        var effect = Answered<DiscardRandomCardFromHandAndBoostOwnerBattleEAD>();
        var playerID = GetEffectTargetPlayerID(effect);
        if (GetTargetPlayer(effect.Target, playerID) is not { } target)
            return ActionStatus_core.Unknown;
        if (target.cardInHand.Count == 0)
            return ActionStatus_core.Ok;
        var boost = new BoostOwnerBattleValueByLastCardOnTargetDiscardEAD(effect.Target, playerID);
        // The discard is only queued, so the count read here is the one before it, for example 4.
        // The condition compares against that number, which ties the boost to a pile that really
        // changed.
        boost.AddComponent(new AreCardsCountChangedCondition(target.Id, CardHolderType.DiscardPile, target.Deck.CardsOnDiscard.Count));
        Timeline.AddListOfEAD([new DiscardRandomCardTriggerEAD(playerID, effect.Target, CardHolderType.Hand), boost]);
        return ActionStatus_core.Ok;
    }
}
