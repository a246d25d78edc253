namespace Orvane.AI;

// Who is hurt.

/// <summary>One of the fighters in the damage helper, or nobody.</summary>
/// <param name="drawsCard">Dracula draws when he has bitten.</param>
internal sealed class DamageDecision(bool drawsCard) : Decision
{
    public override void AddPossiblility(AIGameState state, GameStateStruct phase, MoveList moves)
    {
        foreach (var space in new Bits(state.DamageHelper.Spaces))
            moves.Add(new AIMoveTypeSkirmora(MoveId.SelectToDealDamage, state.FighterOn(space)));
        if (!CanHurtForFree(state, phase.VertexOwner))
            moves.Add(new AIMoveTypeSkirmora(MoveId.SelectToDealDamage, InvalidID));
    }

    public override void Performe(AIGameState state, GameStateStruct phase, AIMoveTypeSkirmora move)
    {
        if (move.Declines)
            return;
        state.DealDamage(move[0], state.DamageHelper.Damage);
        if (drawsCard)
            state.DrawCard(phase.VertexOwner);
    }

    /// <summary>Nobody spares an enemy, unless that would only enrage him.</summary>
    private static bool CanHurtForFree(AIGameState state, int player)
    {
        foreach (var space in new Bits(state.DamageHelper.Spaces & state.EnemiesOf(player)))
        {
            var enemy = state.FighterOn(space);
            if (!IsHero(enemy) || state.Player(PlayerOfFighter(enemy)).Character != FighterCharacterType.Beowulf)
                return true;
        }

        return false;
    }
}

/// <summary>A space in the sidekick's zone and one beside it. The phase names the first one when that is already chosen.</summary>
internal sealed class RestlessSpiritsDecision : Decision
{
    /// <summary>The enemies in the zone; one between closed doors is no start, because a second space has to follow.</summary>
    public static ulong FirstSpaces(AIGameState state, int player) => WithNeighbours(state, state.GetEnemyInZone(HeroOf(player) + 1));

    public override void AddPossiblility(AIGameState state, GameStateStruct phase, MoveList moves)
    {
        int player = phase.VertexOwner;
        var firsts = phase.Argument >= 0 ? Bits.Of(phase.Argument) : FirstSpaces(state, player);
        if (firsts == 0)
            firsts = WithNeighbours(state, state.ZoneOf(HeroOf(player) + 1));
        foreach (var first in new Bits(firsts))
        {
            var beside = state.Board.Neighbours(state.DoorsKey, first);
            var enemies = beside & state.EnemiesOf(player);
            var pairedBefore = firsts & (Bits.Of(first) - 1);
            foreach (var second in new Bits(enemies != 0 ? enemies & ~pairedBefore : Bits.Of(Bits.First(beside))))
                moves.Add(new AIMoveTypeSkirmora(MoveId.RestlessSpirits, first, second));
        }
    }

    public override void Performe(AIGameState state, GameStateStruct phase, AIMoveTypeSkirmora move)
    {
        var struck = (Bits.Of(move[0]) | Bits.Of(move[1])) & state.EnemiesOf(phase.VertexOwner);
        state.DealDamageOn(struck, LogicConst.RestlessSpiritsDamage);
        if ((struck & ~state.Occupied) != 0)
            state.DrawCard(phase.VertexOwner);
    }

    private static ulong WithNeighbours(AIGameState state, ulong spaces)
    {
        foreach (var space in new Bits(spaces))
        {
            if (state.Board.Neighbours(state.DoorsKey, space) == 0)
                spaces &= ~Bits.Of(space);
        }

        return spaces;
    }
}
