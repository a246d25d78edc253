/*
 * Takes hit points from one fighter and queues what follows from it. The handler lowers
 * HitPointsLeft, then adds a defeat if the fighter is no longer alive, or rage if he lives on and
 * was hurt. AddToReceive keeps the fight's totals in step. Undo reads the same expected action, so
 * it gives back the amount that was taken.
 */
namespace Orvane.Logic;

/// <summary>Takes health from a fighter.</summary>
public sealed class DealDamageEAD(int damage, FighterID fighterID, DamageSource damageSource, int effectTargetPlayerID)
    : EffectEAD(effectTargetPlayerID)
{
    /// <summary>
    /// A negative amount becomes 0, as it would otherwise add health when subtracted.
    /// </summary>
    public int Damage { get; private set; } = Math.Max(0, damage);

    /// <summary>Who is hurt.</summary>
    public FighterID FighterID { get; private set; } = fighterID;

    public DamageSource DamageSource { get; private set; } = damageSource;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Damage = f.Value(nameof(Damage), Damage);
        FighterID = f.Value(nameof(FighterID), FighterID);
        DamageSource = f.Value(nameof(DamageSource), DamageSource);
    }
}

public sealed class DealDamagePAD : EffectPAD;

public sealed partial class GameModel
{
    /// <summary>
    /// The handler relies on this check when it takes the fighter as not null.
    /// </summary>
    internal ActionStatus_core isActionLegal_DealDamagePAD(DealDamagePAD pad) =>
        GetFighterOfId(Expected<DealDamageEAD>(pad).FighterID) is null ? ActionStatus.WrongFighter : ActionStatus_core.Ok;

    internal ActionStatus_core performAction_DealDamagePAD(DealDamagePAD pad)
    {
        var damage = Answered<DealDamageEAD>();
        var fighter = GetFighterOfId(damage.FighterID)!;
        fighter.HitPointsLeft -= damage.Damage;
        // A fighter who falls gains no rage, and neither does one hit for 0. The rage goes to the
        // player of the fighter hurt, not to the one who caused the damage.
        if (!fighter.IsAlive)
            Timeline.AddEAD(new DefeatFighterEAD(damage.FighterID, damage.DamageSource, GetEffectTargetPlayerID(damage)));
        else if (damage.Damage > 0 && fighter.HasComponentOfType<RageComponent>())
            Timeline.AddEAD(new IncreaseRageEAD(howMany: 1, damage.FighterID.PlayerID));
        AddToReceive(damage.FighterID, damage.Damage);
        return ActionStatus_core.Ok;
    }

    /// <summary>
    /// Runs the two sums backwards: after a hit of 3, HitPointsLeft rises by 3 and the side's
    /// DamageReceived falls by 3.
    /// </summary>
    internal ActionStatus_core undoPerformAction_DealDamagePAD(DealDamagePAD pad)
    {
        var damage = Answered<DealDamageEAD>();
        GetFighterOfId(damage.FighterID)!.HitPointsLeft += damage.Damage;
        AddToReceive(damage.FighterID, -damage.Damage);
        return ActionStatus_core.Ok;
    }

    /// <summary>The fight counts what each side has received.</summary>
    private void AddToReceive(FighterID fighterID, int damage)
    {
        // The sides are told apart by fighter and not by player, so damage outside a fight, or to
        // someone who isn't fighting, changes no total.
        if (CurrentFightInfo?.Attacker is { } attacker && attacker.FighterID == fighterID)
            attacker.DamageReceived += damage;
        else if (CurrentFightInfo?.Defender is { } defender && defender.FighterID == fighterID)
            defender.DamageReceived += damage;
    }
}
