namespace Orvane.AI;

// Effects that heal fighters or bring them back.

internal abstract class HealingEffect(HealthRecoveryTarget target) : AICardEffect
{
    protected abstract int HealthFor(AIGameState state, int fighter);

    protected sealed override void Performe(AIGameState state, int player)
    {
        var fighter = target switch
        {
            HealthRecoveryTarget.YourCombatFighter => state.SideOf(player).Fighter,
            HealthRecoveryTarget.YourFirstAliveHero => HeroOf(player),
            _ => state.StandingSidekicks(player) is not 0 and var sidekicks ? Bits.First(sidekicks) : InvalidID,
        };
        if (fighter >= 0)
            state.Heal(fighter, HealthFor(state, fighter));
    }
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
    protected override void Performe(AIGameState state, int player)
    {
        if (state.FallenSidekick(player) is >= 0 and var sidekick && (state.ZoneOf(HeroOf(player)) & ~state.Occupied) != 0)
            state.Phases.AddAsCurrent(GameState.WingedFrenzy, player, sidekick);
    }
}
