namespace Orvane.AI;

/// <summary>One option of a card, and the rage that it costs.</summary>
/// <param name="MayBeDeclined">The card says "you may".</param>
internal sealed record CardOption(AICardEffect[] Effects, int Cost, bool MayBeDeclined);

/// <summary>Lets the player choose among the options of a card. A choice is a mask of options.</summary>
internal sealed class SelectOptions(CardOption[] options, int least, int most) : AICardEffect
{
    public int Least => least;

    public override bool HasTarget(AIGameState state, int player) => ChoicesFor(state, player) != 0;

    /// <summary>A bit for each choice that the player can make now.</summary>
    public ulong ChoicesFor(AIGameState state, int player)
    {
        var open = 0;
        for (var option = 0; option < options.Length; option++)
        {
            if (IsOpen(options[option].Effects, state, player))
                open |= 1 << option;
        }

        ulong choices = 0;
        for (var choice = open; choice > 0; choice = (choice - 1) & open)
        {
            var count = Bits.Count((ulong)choice);
            if (count >= least && count <= most && CostOf(choice) <= state.RageOf(player))
                choices |= Bits.Of(choice);
        }

        return choices;
    }

    public void Take(AIGameState state, int player, int choice)
    {
        for (var option = options.Length - 1; option >= 0; option--)
        {
            if (Bits.Has((ulong)choice, option))
                state.Phases.AddEffects(options[option].Effects, player);
        }
    }

    protected override void Performe(AIGameState state, int player)
    {
        var choices = state.IsDefeated(player) ? 0 : ChoicesFor(state, player);
        if (LeaveNoChoice(choices))
            Take(state, player, Bits.First(choices));
        else if (choices != 0)
            state.Phases.AddAsCurrent(GameState.Options, player, Id);
    }

    private bool LeaveNoChoice(ulong choices) => least == 1 && Bits.Count(choices) == 1
        && options[Bits.First((ulong)Bits.First(choices))] is { Cost: 0, MayBeDeclined: false };

    private bool IsOpen(AICardEffect[] effects, AIGameState state, int player)
    {
        if (!effects[0].AreConditionsMet(state, player))
            return false;
        // Whoever must take several may take one that brings nothing.
        var isOpen = least > 1;
        for (var i = 0; i < effects.Length && !isOpen; i++)
            isOpen = effects[i].CanHappen(state, player);
        return isOpen;
    }

    private int CostOf(int choice)
    {
        var cost = 0;
        foreach (var option in new Bits((ulong)choice))
            cost += options[option].Cost;
        return cost;
    }
}
