namespace Orvane.AI;

// Schemes that are aimed at one opponent.

/// <summary>Lets the player name an opponent, unless there is only one.</summary>
internal abstract class OpponentEffect : AICardEffect
{
    /// <summary>An Invisible Man who has vanished can't be found, and who is out doesn't count.</summary>
    public ulong Opponents(AIGameState state, int player)
    {
        ulong opponents = 0;
        for (var opponent = TeamOf(player) ^ 1; opponent < state.PlayerCount; opponent += 2)
        {
            if (!state.Player(opponent).HasVanished && !state.IsDefeated(opponent) && CanName(state, opponent))
                opponents |= Bits.Of(opponent);
        }

        return opponents;
    }

    public override bool HasTarget(AIGameState state, int player) => Opponents(state, player) != 0;

    public abstract void Against(AIGameState state, int player, int opponent);

    protected virtual bool CanName(AIGameState state, int opponent) => true;

    protected override void Performe(AIGameState state, int player)
    {
        var opponents = Opponents(state, player);
        // Who has just fallen to his own draw is asked nothing more.
        if (Bits.Count(opponents) > 1 && !state.IsDefeated(player))
            state.Phases.AddAsCurrent(GameState.SelectOpponent, player, Id);
        else if (opponents != 0)
            Against(state, player, Bits.First(opponents));
    }
}

internal sealed class VigorAndCourage : OpponentEffect
{
    public override void Against(AIGameState state, int player, int opponent) => state.ChangeRage(player, state.DiscardAtRandom(opponent));
}

/// <param name="drawsFirst">False where the game has drawn that card already.</param>
internal sealed class StealFromTheRich(bool drawsFirst) : OpponentEffect
{
    public override bool HasTarget(AIGameState state, int player) => true;

    public override void Against(AIGameState state, int player, int opponent) =>
        state.Phases.AddAsCurrent(GameState.StealFromTheRich, opponent, player);

    protected override void Performe(AIGameState state, int player)
    {
        // Nobody can be robbed, so nobody can prevent the second card.
        if (drawsFirst)
            state.DrawCard(player, Opponents(state, player) == 0 ? 2 : 1);
        base.Performe(state, player);
    }
}

internal sealed class EliminateTheImpossibleCardEffect : OpponentEffect
{
    public override void Against(AIGameState state, int player, int opponent) => state.AskToDiscard(player, opponent, 1);
}

internal sealed class ConfirmSuspitionCardEffect : OpponentEffect
{
    public override void Against(AIGameState state, int player, int opponent)
    {
        if (state.Player(opponent).cardsInHand != 0 && NameValueDecision.Values(state, opponent) != 0)
            state.Phases.AddAsCurrent(GameState.NameValue, player, opponent);
    }
}

internal sealed class MasterOfDisguiseEffect : OpponentEffect
{
    public override void Against(AIGameState state, int player, int opponent)
    {
        state.Swap(HeroOf(player), HeroOf(opponent));
        state.DealDamage(HeroOf(opponent), LogicConst.MasterOfDisguiseDamage);
    }

    protected override bool CanName(AIGameState state, int opponent) => state.Hero(opponent).IsOnBoard;
}
