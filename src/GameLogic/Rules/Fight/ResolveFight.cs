/*
 * Settles the open fight by subtracting the defender's value from the attacker's, then stores the
 * winner and the damage in CurrentFightInfo. Both sides must be set and their cards revealed
 * before this runs. What follows goes onto the Timeline in reverse, because what is queued last is
 * played first: the aftermath is queued first, then the damage, then the phase change. A tutorial
 * gets the result only and queues nothing.
 */
namespace Orvane.Logic;

/// <summary>Compares the values of both sides, deals the damage and lines up what happens afterwards.</summary>
public sealed class ResolveFightEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class ResolveFightPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_ResolveFightPAD(ResolveFightPAD pad)
    {
        var fight = CurrentFightInfo!;
        var attacker = fight.Attacker!;
        var defender = fight.Defender!;
        // A shielded defender brings the attack down to 0, whatever the card and its boosts are
        // worth.
        var attack = defender.HasComponentOfType<DamageShiledTag>() ? 0 : CalculateBattlePoints(attacker).TotalValue;
        var damage = attack - CalculateBattlePoints(defender).TotalValue;
        // A tie goes to the defender: 5 against 3 deals 2 damage, while 4 against 4 gives 0 and
        // the attacker doesn't win.
        var isWonByAttacker = damage > 0;
        fight.WinnerID = (isWonByAttacker ? attacker : defender).FighterID.PlayerID;
        if (!IsTutorialMode)
            QueueWhatFollowsResolution(pad.OwnerPlayerId);
        if (!isWonByAttacker)
            return ActionStatus_core.Ok;

        fight.DealtDamage = damage;
        if (IsTutorialMode)
            return ActionStatus_core.Ok;
        var source = new DamageSource(DamageSource.DamageSourceType.ConcreteFighter, attacker.FighterID);
        Timeline.AddEAD(new DealDamageEAD(damage, defender.FighterID, source, pad.OwnerPlayerId));
        // The phase is already FightDurning when cards had effects in it, since revealing them
        // queued that change. Otherwise it is queued here, after the damage, so that it comes
        // before it.
        if (fight.CurrentPhase != TimingType.FightDurning)
            Timeline.AddEAD(new ChangeFightPhaseEAD(pad.OwnerPlayerId, TimingType.FightDurning));
        return ActionStatus_core.Ok;
    }

    internal ActionStatus_core undoPerformAction_ResolveFightPAD(ResolveFightPAD pad)
    {
        CurrentFightInfo!.WinnerID = -1;
        CurrentFightInfo.DealtDamage = 0;
        return ActionStatus_core.Ok;
    }

    /// <summary>
    /// The list is played from front to back: summary, phase change, card effects, then Robin
    /// Hood's move. It must be complete before InsertConfirmPassActionToOtherPlayerEADIfNeeded
    /// looks through it.
    /// </summary>
    private void QueueWhatFollowsResolution(int ownerId)
    {
        var list = new List<ExpectedActionData_core>
        {
            new ShowFightSummaryEAD(LogicConsts_core.ControllerActionPlayerID),
            new ChangeFightPhaseEAD(ownerId, TimingType.FightAfter),
        };
        AddEffectsOfFight(list, TimingType.FightAfter);
        AddRobinHoodSpecialAbilityActionIfNeeded(list, CurrentFightInfo!.Attacker!.FighterID);
        InsertConfirmPassActionToOtherPlayerEADIfNeeded(list);
        Timeline.AddListOfEAD(list);
    }

    /// <summary>Robin Hood's fighters may move after they attacked, whoever won.</summary>
    private void AddRobinHoodSpecialAbilityActionIfNeeded(List<ExpectedActionData_core> list, FighterID attacker)
    {
        if (Players[attacker.PlayerID].GetFirstComponentOfType<RobinHoodAbilityPlayerComponent>() is not { } ability)
            return;
        // Only the attacking fighter may move, up to the ability's MoveRange, with no boost cards
        // and no doors. The move belongs to the attacker's player, not to the owner of the
        // resolving action.
        var move = new StartMovementTriggerEAD(
            howManyCardsCanBeUsedToBoost: 0,
            typeToMove: FighterTypeToMove.CardOwnerCurrentBattleFighter,
            howManyMovePointsPerFighter: new HowManyMovePoints(HowManyMovePoints.MovePointType.Concrete, ability.MoveRange),
            availableFightersIds: [attacker],
            passThroughOccupation: false,
            howManyFightersCanMakeMove: new HowManyFighters(1),
            canUseDoors: false,
            ownerId: attacker.PlayerID);
        move.AddComponent(new SpecialAbilitySourceTag(PlayerCharacterType.RobinHoodPlayer));
        list.Add(move);
    }
}
