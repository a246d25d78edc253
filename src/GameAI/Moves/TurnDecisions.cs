/*
 * Offers and plays the choices made at set-up and between actions. For each phase, AddPossiblility
 * fills the move list and Performe applies the chosen move to the same state. Control passes on
 * through the phases that Performe adds, the last one added being played first: the end of an
 * action leads to another action or to the end of the turn, and that to the next player's turn.
 */
namespace Orvane.AI;

// The set-up, and what is decided between the actions.

/// <summary>Where a sidekick or a fog token starts. The phase names the sidekick, or the token with its player's hero id added.</summary>
internal sealed class DispatchDecision : Decision
{
    /// <summary>
    /// Tries free spaces in the hero's zone first, then those beside the player's fighters, then
    /// the whole board. The player's own fog counts as taken.
    /// </summary>
    public override void AddPossiblility(AIGameState state, GameStateStruct phase, MoveList moves)
    {
        int player = phase.VertexOwner;
        var free = state.Board.AllSpaces & ~state.Occupied & ~state.FogOf(player);
        var spaces = state.ZoneOf(HeroOf(player)) & free;
        if (spaces == 0)
        {
            foreach (var fighter in state.FightersOf(player))
                spaces |= state.Beside(fighter) & free;
        }

        foreach (var space in new Bits(spaces != 0 ? spaces : free))
            moves.Add(new AIMoveTypeSkirmora(MoveId.Dispatch, phase.Argument, space));
    }

    public override void Performe(AIGameState state, GameStateStruct phase, AIMoveTypeSkirmora move)
    {
        int player = phase.VertexOwner;
        // For this hero the move carries a token, numbered from the hero's id: that id plus 2
        // means token 2.
        if (state.Player(player).Character == FighterCharacterType.InvisibleMan)
            state.Fog(player, move[0] - HeroOf(player)) = (sbyte)move[1];
        else
            state.Place(move[0], move[1]);
    }
}

/// <summary>Which of two forms a hero takes: Alice's size, or the doctor's personality.</summary>
internal sealed class FormDecision(MoveId id) : Decision
{
    public override void AddPossiblility(AIGameState state, GameStateStruct phase, MoveList moves) => moves.AddEach(id, 0b11);

    public override void Performe(AIGameState state, GameStateStruct phase, AIMoveTypeSkirmora move) =>
        state.Player(phase.VertexOwner).SpecialActionData = (sbyte)move[0];
}

/// <summary>A decision between doing one thing and leaving it.</summary>
internal abstract class YesOrNoDecision(MoveId id) : Decision
{
    public sealed override void AddPossiblility(AIGameState state, GameStateStruct phase, MoveList moves)
    {
        moves.Add(new AIMoveTypeSkirmora(id, InvalidID));
        moves.Add(new AIMoveTypeSkirmora(id));
    }
}

internal sealed class BigfootDecision() : YesOrNoDecision(MoveId.Bigfoot)
{
    public override void Performe(AIGameState state, GameStateStruct phase, AIMoveTypeSkirmora move)
    {
        if (!move.Declines)
            state.DrawCard(phase.VertexOwner);
    }
}

internal sealed class EndActionDecision : Decision
{
    public override void AddPossiblility(AIGameState state, GameStateStruct phase, MoveList moves) => moves.Add(END_ACTION);

    public override void Performe(AIGameState state, GameStateStruct phase, AIMoveTypeSkirmora move)
    {
        int player = phase.VertexOwner;
        state.Turn.HasActionEnded = true;
        // From 2 this leaves 1 and the same player acts again; from 1 it reaches 0 and the turn
        // ends.
        if (--state.Turn.movesLeft > 0)
        {
            state.Phases.AddAsCurrent(GameState.Action, player);
            return;
        }

        state.Phases.AddAsCurrent(GameState.EndTurn, player);
        // Added after EndTurn and therefore played before it.
        if (state.Player(player).Character == FighterCharacterType.Bigfoot
            && state.Hero(player).IsOnBoard && state.GetEnemyInZone(HeroOf(player)) == 0)
            state.Phases.AddAsCurrent(GameState.BigfootSpecial, player);
    }
}

internal sealed class EndTurnDecision : Decision
{
    public override void AddPossiblility(AIGameState state, GameStateStruct phase, MoveList moves) => moves.Add(END_TURN);

    public override void Performe(AIGameState state, GameStateStruct phase, AIMoveTypeSkirmora move)
    {
        int player = phase.VertexOwner;
        var tooMany = Bits.Count(state.Player(player).cardsInHand) - LogicConst.MaxCards;
        if (tooMany > 0 && !state.IsDefeated(player))
        {
            // The same phase goes in beneath the discard, so the end of the turn is tried again
            // with the smaller hand.
            state.Phases.AddAsCurrent(phase);
            state.AskToDiscard(player, player, tooMany);
            return;
        }

        // Wraps round and skips the defeated: of three players, 2 is followed by 0, or by 1 if 0
        // is defeated. The loop relies on someone being undefeated.
        do
            player = (player + 1) % state.PlayerCount;
        while (state.IsDefeated(player));
        state.Turn.endTurns++;
        state.Phases.AddAsCurrent(GameState.StartTurn, player);
    }
}
