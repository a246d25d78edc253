/*
 * Sets up a scripted fight from the ids in the answer. Performing it creates the fight data and
 * fills in the attacker with his card and the defender without one. The defender's card comes from
 * the separate defence step, so the reveal step belongs after both.
 */
namespace Orvane.Logic;

/// <summary>A scripted attack. Its card stays in the hand until the cards are revealed.</summary>
public sealed class TutorialStartFightEAD(int ownerId) : ExpectedActionData_core(ownerId);

public sealed class TutorialStartFightPAD(
    int ownerId, int attackerId, int attackerFighterIndex, CardID attackerCardId, int defenderId, int defenderFighterIndex)
    : PerformedActionData_core(ownerId)
{
    public int attackerId { get; private set; } = attackerId;
    public int attackerFighterIndex { get; private set; } = attackerFighterIndex;
    public CardID attackerCardId { get; private set; } = attackerCardId;
    public int defenderId { get; private set; } = defenderId;
    public int defenderFighterIndex { get; private set; } = defenderFighterIndex;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        attackerId = f.Value(nameof(attackerId), attackerId);
        attackerFighterIndex = f.Value(nameof(attackerFighterIndex), attackerFighterIndex);
        attackerCardId = f.Value(nameof(attackerCardId), attackerCardId);
        defenderId = f.Value(nameof(defenderId), defenderId);
        defenderFighterIndex = f.Value(nameof(defenderFighterIndex), defenderFighterIndex);
    }
}

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_TutorialStartFightPAD(TutorialStartFightPAD pad)
    {
        // The new fight has to be in place before the two sides are set, or they would be set
        // without it.
        CurrentFightInfo = new FightData(pad.attackerId);
        // A FighterID is put together from the player id and the index of the fighter: attackerId
        // 1 with attackerFighterIndex 0 gives FighterID(1, 0).
        SetAttackerForFight(pad.OwnerPlayerId, new FighterID(pad.attackerId, pad.attackerFighterIndex), pad.attackerCardId);
        SetDefenderForFight(pad.defenderId, new FighterID(pad.defenderId, pad.defenderFighterIndex));
        return ActionStatus_core.Ok;
    }

    internal ActionStatus_core undoPerformAction_TutorialStartFightPAD(TutorialStartFightPAD pad)
    {
        // Dropping the fight data drops both sides and their selected cards with it.
        CurrentFightInfo = null;
        return ActionStatus_core.Ok;
    }
}
