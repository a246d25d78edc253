/*
 * Picks the fighter that a recovery is meant for and queues the recovery with a capped amount.
 * FindFighterToRecover and AddRecovery are also used by the other recovery triggers, so a change
 * to either reaches beyond this action. The health itself is changed later, when the queued
 * RecoverHealthEAD is answered.
 */
namespace Orvane.Logic;

/// <summary>Works out who recovers health.</summary>
public sealed class RecoverHealthTriggerEAD(int ownerId, int howMuch, HealthRecoveryTarget target) : ExpectedActionData_core(ownerId)
{
    public int HowMuch { get; private set; } = howMuch;
    public HealthRecoveryTarget Target { get; private set; } = target;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        HowMuch = f.Value(nameof(HowMuch), HowMuch);
        Target = f.Value(nameof(Target), Target);
    }
}

public sealed class RecoverHealthTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    /// <summary>
    /// FindFighterToRecover would give null for Invalid and the action would pass without effect,
    /// so that value is refused here.
    /// </summary>
    internal ActionStatus_core isActionLegal_RecoverHealthTriggerPAD(RecoverHealthTriggerPAD pad) =>
        Expected<RecoverHealthTriggerEAD>(pad).Target == HealthRecoveryTarget.Invalid ? ActionStatus_core.Unknown : ActionStatus_core.Ok;

    internal ActionStatus_core performAction_RecoverHealthTriggerPAD(RecoverHealthTriggerPAD pad)
    {
        var trigger = Answered<RecoverHealthTriggerEAD>();
        // Finding nobody is no error: the action ends with Ok and queues nothing.
        if (FindFighterToRecover(trigger.Target, pad.OwnerPlayerId) is { } fighter)
            AddRecovery(fighter, trigger.HowMuch);
        return ActionStatus_core.Ok;
    }

    /// <summary>Nobody recovers more than he lacks.</summary>
    private void AddRecovery(Fighter fighter, int mostHealth)
    {
        // With 12 of 14 health and at most 5 to gain, this gives 2. At full health it gives 0 and
        // no expectation is added.
        var howMuch = Math.Min(mostHealth, fighter.MaxHitPoints - fighter.HitPointsLeft);
        if (howMuch > 0)
            Timeline.AddEAD(new RecoverHealthEAD(fighter.fighterID.PlayerID, howMuch, fighter.fighterID));
    }

    /// <summary>
    /// Gives null when no living fighter fits. Heroes and sidekicks are taken in list order, so the
    /// first living one wins, and playerID must be a valid index into Players for those two
    /// targets.
    /// </summary>
    private Fighter? FindFighterToRecover(HealthRecoveryTarget target, int playerID) => target switch
    {
        // Who fell in the fight stays down.
        HealthRecoveryTarget.YourCombatFighter => GetFighterInFight(playerID) is { IsAlive: true } fighter ? fighter : null,
        HealthRecoveryTarget.YourFirstAliveHero => Players[playerID].Heroes.FirstOrDefault(hero => hero.IsAlive),
        HealthRecoveryTarget.YourFirstAliveSidekick => Players[playerID].SideKicks.FirstOrDefault(sidekick => sidekick.IsAlive),
        _ => null,
    };
}
