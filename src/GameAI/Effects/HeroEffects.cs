namespace Orvane.AI;

// Effects on what a hero keeps count of.

internal sealed class ChangeAliceSize : AICardEffect
{
    protected override void Performe(AIGameState state, int player)
    {
        if (state.Hero(player).IsOnBoard)
            state.Player(player).SpecialActionData ^= 1;
    }
}

internal sealed class ChangePersonality : AICardEffect
{
    protected override void Performe(AIGameState state, int player) => state.Player(player).SpecialActionData ^= 1;
}

/// <summary>A negative amount is spent.</summary>
internal sealed class GainRage(int amount) : AICardEffect
{
    /// <summary>A price brings nothing.</summary>
    public override bool CanHappen(AIGameState state, int player) => amount > 0;

    protected override void Performe(AIGameState state, int player) => state.ChangeRage(player, amount);
}
