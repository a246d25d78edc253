/*
 * Raises one side's combat value by the boost of the last card in a player's discard pile. Two
 * players are involved: the effect's own player gets the boost, while Target, seen from that
 * player, says whose pile is read. The card isn't moved by this.
 */
namespace Orvane.Logic;

/// <summary>Adds the boost of the top card of somebody's discard pile.</summary>
public sealed class BoostOwnerBattleValueByLastCardOnTargetDiscardEAD(Target target, int effectTargetPlayerID)
    : EffectEAD(effectTargetPlayerID, canBeUndo: UndoStateType_core.CanNotBeUndo)
{
    public Target Target { get; private set; } = target;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Target = f.Value(nameof(Target), Target);
    }
}

public sealed class BoostOwnerBattleValueByLastCardOnTargetDiscardPAD : EffectPAD;

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_BoostOwnerBattleValueByLastCardOnTargetDiscardPAD(
        BoostOwnerBattleValueByLastCardOnTargetDiscardPAD pad)
    {
        var boost = Answered<BoostOwnerBattleValueByLastCardOnTargetDiscardEAD>();
        var playerID = GetEffectTargetPlayerID(boost);
        if (GetTargetPlayer(boost.Target, playerID) is not { } target || GetFightSideOf(playerID) is not { } side)
            return ActionStatus_core.Unknown;
        // The last list entry is the top of the pile. An empty pile gives no boost and still
        // counts as success.
        if (target.Deck.CardsOnDiscard is not [.., var card])
            return ActionStatus_core.Ok;
        // The changer carries the card because undoResult_BoostBattleByCardRAD removes it by that
        // card.
        AddChanger(side, CombatValueChanger.CreateBoost(GetBoostOf(card), CombatValueChangerSourceType.CardEffect, card));
        Timeline.AddRADToCurrentAction(new BoostBattleByCardRAD(side == CurrentFightInfo!.Defender, card));
        return ActionStatus_core.Ok;
    }
}
