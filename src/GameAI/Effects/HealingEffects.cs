/*
 * Heals one fighter of the card's player, or opens the phase that brings a fallen sidekick back.
 * `HealingEffect` picks the fighter and does the healing, while its subclasses only work out the
 * amount. Checks and healing share `Find`, so the fighter judged is the fighter healed.
 */
namespace Orvane.AI;

// Effects that heal fighters or bring them back.

internal abstract class HealingEffect(HealthRecoveryTarget target) : AICardEffect
{
    public sealed override bool CanHappen(AIGameState state, int player) =>
        Find(state, player) is >= 0 and var fighter && state.Fighter(fighter) is { IsAlive: true } healed && healed.hp < healed.maxHP;

    /// <summary>
    /// `CanHappen` goes first, as it rules out `InvalidID` before the amount is worked out. The
    /// amount can still be 0, for instance when `HealForEnemiesBeside` finds no enemy.
    /// </summary>
    public sealed override bool IsWorthACard(AIGameState state, int player) =>
        CanHappen(state, player) && HealthFor(state, Find(state, player)) > 0;

    protected abstract int HealthFor(AIGameState state, int fighter);

    protected sealed override void Performe(AIGameState state, int player)
    {
        if (Find(state, player) is >= 0 and var fighter)
            state.Heal(fighter, HealthFor(state, fighter));
    }

    /// <summary>
    /// Any target without its own arm means the first standing sidekick, or `InvalidID` when none
    /// stands.
    /// </summary>
    private int Find(AIGameState state, int player) => target switch
    {
        HealthRecoveryTarget.YourCombatFighter => state.SideOf(player).Fighter,
        HealthRecoveryTarget.YourFirstAliveHero => HeroOf(player),
        _ => state.StandingSidekicks(player) is not 0 and var sidekicks ? Bits.First(sidekicks) : InvalidID,
    };
}

internal sealed class RecoverHealth(HealthRecoveryTarget target, int health) : HealingEffect(target)
{
    protected override int HealthFor(AIGameState state, int fighter) => health;
}

internal sealed class HealUpTo(HealthRecoveryTarget target, int health) : HealingEffect(target)
{
    protected override int HealthFor(AIGameState state, int fighter) => health - state.Fighter(fighter).hp;
}

internal sealed class HealForEnemiesBeside(HealthRecoveryTarget target) : HealingEffect(target)
{
    protected override int HealthFor(AIGameState state, int fighter) =>
        Bits.Count(state.Beside(fighter) & state.EnemiesOf(PlayerOfFighter(fighter)));
}

/// <summary>A fallen sidekick returns in its hero's zone.</summary>
internal sealed class RespawnSidekick : AICardEffect
{
    public override bool IsWorthACard(AIGameState state, int player) => state.FallenSidekick(player) >= 0;

    protected override void Performe(AIGameState state, int player)
    {
        // The hero's zone needs a free space; in a full one the sidekick stays out and no phase
        // opens.
        if (state.FallenSidekick(player) is >= 0 and var sidekick && (state.ZoneOf(HeroOf(player)) & ~state.Occupied) != 0)
            state.Phases.AddAsCurrent(GameState.WingedFrenzy, player, sidekick);
    }
}
