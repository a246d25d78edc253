namespace Orvane.AI;

/// <summary>One printed effect of a card in the simulation. It changes the state at once, or opens a phase for a choice.</summary>
public abstract class AICardEffect
{
    /// <summary>Its place in the factory, by which a phase names it.</summary>
    public int Id { get; internal set; }

    /// <summary>Whether a cancel of its side's effects stops it.</summary>
    public bool CanBeFainted { get; internal set; }
    public AICondition[] Conditions { get; internal set; } = [];

    /// <summary>A scheme is only tried when each of its effects has something to aim at.</summary>
    public virtual bool HasTarget(AIGameState state, int player) => true;

    /// <summary>An option is open while one of its effects would do something.</summary>
    public virtual bool CanHappen(AIGameState state, int player) => true;

    /// <summary>Whether a scheme is worth its card for this effect alone.</summary>
    public virtual bool IsWorthACard(AIGameState state, int player) => CanHappen(state, player);

    public bool AreConditionsMet(AIGameState state, int player)
    {
        foreach (var condition in Conditions)
        {
            if (!condition.IsMet(state, player))
                return false;
        }

        return true;
    }

    public void PerformeIfInForce(AIGameState state, int player)
    {
        var isCancelled = CanBeFainted && state.Battle.IsOn && state.SideOf(player).effectDisabled;
        if (!isCancelled && AreConditionsMet(state, player))
            Performe(state, player);
    }

    /// <param name="player">Whose card it is.</param>
    protected abstract void Performe(AIGameState state, int player);
}

/// <summary>Stands for what changes nothing in the simulation, as a look at a hand.</summary>
internal sealed class NoEffect : AICardEffect
{
    protected override void Performe(AIGameState state, int player)
    {
    }
}
