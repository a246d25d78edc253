/*
 * Turns printed movement into requests that a player answers in the simulation, or changes
 * positions and remaining actions directly. `MoveFighters` and `MoveFog` each build a
 * `ManeuverHelper` through `Describe`, which holds who may move, how many of them, how far and to
 * what kind of space, and pass it to `AskToMove`. The movers are bit masks of fighter ids or token
 * numbers, while places on the board are masks of spaces; the two must not be mixed.
 * `Turn.movesLeft` counts actions, not steps.
 */
namespace Orvane.AI;

// Effects that let fighters or fog move, or give an action.

internal sealed class MoveFighters(StartMovementTriggerEAD printed) : AICardEffect
{
    /// <summary>
    /// 127 serves as "no limit": whatever allows more than that is cut to it, and a limit of 2
    /// stays 2.
    /// </summary>
    public static int CountOf(HowManyFighters howMany) => howMany.AllowsMoreThan(sbyte.MaxValue) ? sbyte.MaxValue : howMany.Value;

    /// <summary>
    /// A type without its own arm means walking within `points.value`. The two types that allow any
    /// space also let enemies be passed, whatever `passesEnemies` says, because the way there
    /// doesn't matter.
    /// </summary>
    public static ManeuverHelper Describe(ulong fighters, int howMany, HowManyMovePoints points, bool passesEnemies) =>
        new(fighters, howMany, points.value)
        {
            Destination = points.type switch
            {
                HowManyMovePoints.MovePointType.AnySpace => Destination.Anywhere,
                HowManyMovePoints.MovePointType.AnySpaceInFightersZone => Destination.InOwnZone,
                HowManyMovePoints.MovePointType.AnyAdjacentToHero => Destination.BesideHero,
                HowManyMovePoints.MovePointType.AnyAdjacentToFightOpponent => Destination.BesideOpponent,
                _ => Destination.InRange,
            },
            CanMoveThroughEnemy = passesEnemies
                || points.type is HowManyMovePoints.MovePointType.AnySpace or HowManyMovePoints.MovePointType.AnySpaceInFightersZone,
        };

    /// <summary>
    /// Builds the movement just as `Performe` does, so the answer is about the same fighters and
    /// destinations.
    /// </summary>
    public override bool CanHappen(AIGameState state, int player) => ManeuverDecision.HasSpace(state, MovementOf(state, player));

    protected override void Performe(AIGameState state, int player)
    {
        // A player who is out decides nothing, even if the card would let him move the fighters of
        // others.
        if (!state.IsDefeated(player))
            state.AskToMove(player, MovementOf(state, player));
    }

    /// <summary>
    /// Worked out from the state on each call, because the effect object is reused while fighters
    /// fall and return.
    /// </summary>
    private ManeuverHelper MovementOf(AIGameState state, int player) => Describe(
        Movers(state, player), CountOf(printed.HowManyFightersCanMakeMove), printed.HowManyMovePointsPerFighter,
        printed.PassThroughOccupation);

    /// <summary>
    /// Gives an empty mask for a fighter off the board, so callers can join results with `|` and
    /// need no further test.
    /// </summary>
    private static ulong IfStanding(AIGameState state, int fighter) => state.Fighter(fighter).IsOnBoard ? Bits.Of(fighter) : 0;

    /// <summary>A sidekick with a single point of health that was hit has left the fight, also when it is back on the board.</summary>
    private static ulong InCombat(AIGameState state)
    {
        ref var battle = ref state.Battle;
        // The damage has to decide, since `IfStanding` would let a returned sidekick through. With
        // a `maxHP` above 1, the board alone tells whether the defender can move.
        var hasFallen = battle.DealtDamage > 0 && state.Fighter(battle.Defender.Fighter).maxHP == 1;
        return IfStanding(state, battle.Attacker.Fighter) | (hasFallen ? 0 : IfStanding(state, battle.Defender.Fighter));
    }

    /// <summary>
    /// Covers all players, so enemies can be moved as well.
    /// </summary>
    private static ulong Everybody(AIGameState state)
    {
        ulong fighters = 0;
        for (var player = 0; player < state.PlayerCount; player++)
            fighters |= state.Standing(player);
        return fighters;
    }

    /// <summary>
    /// An unlisted type gives an empty mask, which leaves nobody to move.
    /// </summary>
    private ulong Movers(AIGameState state, int player) => printed.TypeToMove switch
    {
        FighterTypeToMove.AnyInCombat => InCombat(state),
        FighterTypeToMove.CardOwnerCurrentBattleFighter => IfStanding(state, state.SideOf(player).Fighter),
        FighterTypeToMove.YourFighter => state.Standing(player),
        FighterTypeToMove.YourSidekick => state.StandingSidekicks(player),
        FighterTypeToMove.YourHero => IfStanding(state, HeroOf(player)),
        FighterTypeToMove.AnyFighter => Everybody(state),
        _ => 0,
    };
}

/// <summary>
/// Left open for `Lurking`, which falls back on this movement.
/// </summary>
internal class MoveFog(StartFogMovementTriggerEAD printed) : AICardEffect
{
    public static ManeuverHelper Describe(ulong tokens, int howMany, HowManyFogMovePoints points) => new(tokens, howMany, points.value)
    {
        Destination = points.type switch
        {
            HowManyFogMovePoints.MovePointType.AnySpace => Destination.Anywhere,
            HowManyFogMovePoints.MovePointType.AnyUnoccupiedSpace => Destination.AnyFreeSpace,
            _ => Destination.InRange,
        },
    };

    /// <summary>The evaluation gives nothing for fog, so a scheme that only moves some is a wasted card.</summary>
    public override bool IsWorthACard(AIGameState state, int player) => false;

    protected override void Performe(AIGameState state, int player)
    {
        // Settles who decides about the movement, not whose fog it is: the tokens always belong to
        // `FogPlayer`.
        var mover = printed.Target.Type switch
        {
            Target.TargetType.BattleOpponent => state.SideAgainst(player).Player,
            Target.TargetType.SchemeOpponent => SchemeOpponent(state, player),
            _ => player,
        };
        // Both are needed: someone to decide, and an owner of the fog who is still in the game.
        if (state.IsDefeated(mover) || state.IsDefeated(state.Cards.FogPlayer))
            return;
        ulong tokens = 0;
        for (var token = 0; token < LogicConst.FogTokenCount; token++)
        {
            // Only `NotLastMoved` leaves a token out. `LastMovedFog` is compared with what `Fog`
            // returns for the token, not with the token's number.
            if (printed.FogType != FogTypeToMove.NotLastMoved || state.Fog(state.Cards.FogPlayer, token) != state.LastMovedFog)
                tokens |= Bits.Of(token);
        }

        // Cleared only now, because the loop above still had to compare it.
        state.LastMovedFog = InvalidID;
        state.AskToMove(mover, Describe(tokens, MoveFighters.CountOf(printed.HowManyFogs), printed.HowManyMovePoints), GameState.MoveFog);
    }

    /// <summary>When he is out, his partner decides.</summary>
    private static int SchemeOpponent(AIGameState state, int player) =>
        state.Cards.Decks[player].SchemeOpponent is var first && state.IsDefeated(first) ? first ^ 2 : first;
}

/// <summary>The Invisible Man goes to free fog; only where there is none does fog move.</summary>
internal sealed class Lurking(StartFogMovementTriggerEAD otherwise) : MoveFog(otherwise)
{
    protected override void Performe(AIGameState state, int player)
    {
        // With several free spaces the first is taken, and the player isn't asked. If there is
        // free fog but the hero is off the board, nothing happens, and the fog doesn't move
        // either.
        var free = state.FogOf(player) & ~state.Occupied;
        if (free == 0)
            base.Performe(state, player);
        else if (state.Hero(player).IsOnBoard)
            state.Place(HeroOf(player), Bits.First(free));
    }
}

/// <summary>The turn ends, and the hero leaves the board until his next one.</summary>
internal sealed class Vanish : AICardEffect
{
    protected override void Performe(AIGameState state, int player)
    {
        // The end of this action takes the last one.
        state.Turn.movesLeft = 1;
        // `InvalidID` as the space takes the hero off the board; the flag below records that he
        // left by vanishing.
        state.Place(HeroOf(player), InvalidID);
        state.Player(player).HasVanished = true;
        state.Heal(HeroOf(player), LogicConst.VanishRecoverHealth);
    }
}

/// <summary>The hero may change places with the attacker.</summary>
internal sealed class SwapPositionWithHero : AICardEffect
{
    protected override void Performe(AIGameState state, int player)
    {
        // Both have to be alive for a swap; if either fell in the fight, no phase opens.
        if (state.Hero(player).IsAlive && state.Fighter(state.Battle.Attacker.Fighter).IsAlive)
            state.Phases.AddAsCurrent(GameState.HotForTheBattle, player);
    }
}

internal sealed class RaveningSeductionEffect : AICardEffect
{
    /// <summary>
    /// `Performe` opens the phase without looking, so this check is what keeps it from starting
    /// with nobody to choose.
    /// </summary>
    public override bool HasTarget(AIGameState state, int player) => state.EnemiesOf(player) != 0;

    protected override void Performe(AIGameState state, int player) => state.Phases.AddAsCurrent(GameState.RaveningSeduction, player);
}

internal sealed class GainAction(int howMany) : AICardEffect
{
    /// <summary>
    /// Adds to the actions left. The cast narrows the number to an `sbyte`, so amounts have to stay
    /// within its range.
    /// </summary>
    protected override void Performe(AIGameState state, int player) => state.Turn.movesLeft += (sbyte)howMany;
}
