/*
 * Moves fighters and fog tokens, sets doors and brings back sidekicks. Maneuvers and fog movements
 * are loops: a step changes the state, is counted in state.ManeuverHelper, and the phase is added
 * again until an end move leaves it out. ManeuverDecision settles the boost first and then asks
 * for fighters. When a fighter's way leads through doors or ends beside them, it can put a Doors
 * phase ahead of its own, and DoorsDecision limits its choices by the moves left in the same
 * helper.
 */
namespace Orvane.AI;

// Where fighters and fog go.

/// <summary>A movement of fighters: first the boost, then for each fighter a space or staying, then its end.</summary>
internal sealed class ManeuverDecision : Decision
{
    public override void AddPossiblility(AIGameState state, GameStateStruct phase, MoveList moves)
    {
        ref var maneuver = ref state.ManeuverHelper;
        // The boost counts only if there is a card to pay for it. When nobody could move even
        // then, the boost is not asked for and the end is the only move.
        if (!HasSpace(state, maneuver, canBoost: maneuver.CanUseBoost && state.Player(phase.VertexOwner).cardsInHand != 0))
        {
            moves.Add(MANEUVER_END);
            return;
        }

        // While the boost is open, nothing else is offered, since the range of the fighters
        // depends on the answer. Boost clears the flag, so the next round gets to the fighters.
        if (maneuver.CanUseBoost)
        {
            moves.Add(MANEUVER_BOOST_CARD_NOBOOST);
            foreach (var card in state.Cards.Designs(phase.VertexOwner, state.Player(phase.VertexOwner).cardsInHand))
            {
                if (card.boostValue > 0)
                    moves.Add(new AIMoveTypeSkirmora(MoveId.Maneuver, BoostMark, card.Design));
            }

            return;
        }

        // True while a fighter still has to be picked from more than may move, for example 1 out
        // of 3. One with nowhere to go is then left out, so that the pick isn't spent on him.
        // Otherwise he gets the move to stay, with which he can be counted as done.
        var isOneOfSeveral = maneuver.UnderWay < 0 && maneuver.HowManyFightersCanMove < Bits.Count(maneuver.UnMovedFighters);
        foreach (var fighter in new Bits(maneuver.NextMovers))
        {
            var destinations = Destinations(state, fighter, maneuver);
            foreach (var space in new Bits(destinations))
                moves.Add(new AIMoveTypeSkirmora(MoveId.Maneuver, space, fighter));
            if (destinations != 0 || !isOneOfSeveral)
                moves.Add(new AIMoveTypeSkirmora(MoveId.Maneuver, StayMark, fighter));
        }

        // Reached when each candidate was left out above; the phase still needs a move.
        if (moves.Count == 0)
            moves.Add(MANEUVER_END);
    }

    public override void Performe(AIGameState state, GameStateStruct phase, AIMoveTypeSkirmora move)
    {
        if (move[0] == EndMark)
            return;
        // This has to come before PassDoors. A Doors phase added later is then current first, and
        // the maneuver goes on after it.
        state.Phases.AddAsCurrent(phase);
        if (move[0] == BoostMark)
        {
            Boost(state, phase.VertexOwner, move[1]);
            return;
        }

        // The way is worked out before Place, while the fighter still stands at its start. A
        // negative entry means staying, which skips both steps but is counted as done below.
        if (move[0] >= 0 && state.ManeuverHelper.CanUseDoors && state.Board.DoorCount > 0)
            PassDoors(state, phase.VertexOwner, move[1], move[0]);
        if (move[0] >= 0)
            state.Place(move[1], move[0]);
        state.ManeuverHelper.CountAsDone(move[1]);
    }

    /// <summary>Whether one of the fighters who have not moved could move, or use a door.</summary>
    public static bool HasSpace(AIGameState state, in ManeuverHelper maneuver, bool canBoost = false)
    {
        // A fighter who is under way must still be finished, even if staying is all that is left
        // to him.
        if (maneuver.UnderWay >= 0)
            return true;
        foreach (var fighter in new Bits(maneuver.UnMovedFighters))
        {
            if (!state.Fighter(fighter).IsOnBoard)
                continue;
            // A free space next to the fighter answers the question without the costlier walk.
            var hasFreeNeighbour = maneuver is { Destination: Destination.InRange, HowFarCanMove: > 0 }
                && (state.Beside(fighter) & ~state.Occupied) != 0;
            // With a possible boost the range is taken as MostSpaces, whatever the cards are
            // worth. The with expression changes a copy, so the real helper keeps its range.
            if (hasFreeNeighbour || maneuver.CanUseDoors && state.Board.DoorsBeside(state.Fighter(fighter).currentFieldID) != 0
                || Destinations(state, fighter, canBoost ? maneuver with { HowFarCanMove = MostSpaces } : maneuver) != 0)
                return true;
        }

        return false;
    }

    private static ulong Destinations(AIGameState state, int fighter, in ManeuverHelper maneuver)
    {
        if (!state.Fighter(fighter).IsOnBoard)
            return 0;
        // Only InRange limits the walk by the maneuver's range. For the other kinds the fighter
        // may go as far as a way exists, and the mask below does the limiting.
        var reach = new Walk(state, fighter, maneuver.CanMoveThroughEnemy, maneuver.CanUseDoors)
            .Reach(maneuver.Destination == Destination.InRange ? maneuver.Range : MostSpaces);
        // For a fighter under way, the zone is that of the space where he started; taken from
        // where he stands now, it could shift with each step. Occupied spaces drop out, his own
        // among them, which is why staying is a separate move.
        return reach & ~state.Occupied & maneuver.Destination switch
        {
            Destination.InOwnZone => maneuver.UnderWay < 0 ? state.ZoneOf(fighter) : state.Board.Zone(state.DoorsKey, maneuver.StartSpace),
            Destination.BesideHero => state.Beside(HeroOf(PlayerOfFighter(fighter))),
            Destination.BesideOpponent => state.Beside(state.SideAgainst(PlayerOfFighter(fighter)).Fighter),
            _ => ulong.MaxValue,
        };
    }

    private static void Boost(AIGameState state, int player, int design)
    {
        ref var maneuver = ref state.ManeuverHelper;
        // Cleared before the test for declining, or a player without a boost would be asked again
        // and again.
        maneuver.CanUseBoost = false;
        if (design == InvalidID)
            return;
        var card = state.Cards[state.Discard(design)];
        // Both the full range and the moves left grow: a boost of 3 turns 2 and 2 into 5 and 5.
        maneuver.HowFarCanMove += (sbyte)card.ManeuverBoost;
        maneuver.MovesLeft += (sbyte)card.ManeuverBoost;
        // Once set, the mark stays, whatever card is used for a later boost.
        state.Player(player).BoostedWithGoodCard |= card.IsBadToBoostWith;
    }

    /// <summary>Opens the doors on the way, and lets the player set those beside which the fighter can stop.</summary>
    private static void PassDoors(AIGameState state, int player, int fighter, int target)
    {
        ref var maneuver = ref state.ManeuverHelper;
        Span<DoorCrossing> crossings = stackalloc DoorCrossing[Walk.MostCrossings];
        var count = new Walk(state, fighter, maneuver.CanMoveThroughEnemy, opensDoors: true)
            .FindDoorsOnTheWay(target, crossings, out var cost);
        // Doors beside the target can be set from there even if the way did not cross them.
        var toManage = state.Board.DoorsBeside(target);
        var passed = 0;
        foreach (var crossing in crossings[..count])
        {
            // A door that is crossed twice can only be closed after the last time.
            if ((passed & 1 << crossing.Door) == 0 && !Bits.Has(state.Occupied, crossing.Behind))
                toManage |= 1 << crossing.Door;
            passed |= 1 << crossing.Door;
        }

        // A set bit is a closed door, so this opens the crossed ones: key 101 with door 0 passed
        // becomes 100.
        state.DoorsKey &= (byte)~passed;
        maneuver.MovesLeft = (sbyte)(maneuver.Range - cost);
        // Without the moves to open a door, the closed ones are taken out. The open ones remain,
        // because closing costs nothing.
        if (maneuver.MovesLeft < LogicConst.CostOfOpeningADoor)
            toManage &= ~state.DoorsKey;
        if (toManage != 0)
            state.Phases.AddAsCurrent(GameState.Doors, player, toManage);
    }
}

/// <summary>How the doors stand after a fighter's move. The phase names those that it can set.</summary>
internal sealed class DoorsDecision : Decision
{
    public override void AddPossiblility(AIGameState state, GameStateStruct phase, MoveList moves)
    {
        // Each number is one way for all doors to stand, so three doors give the keys 0 to 7.
        for (var key = 0; key < 1 << state.Board.DoorCount; key++)
        {
            // Only doors that are closed now and open in the new key cost moves: from 011 to 001
            // one door is paid for, from 001 to 011 none.
            var cost = Bits.Count((ulong)(state.DoorsKey & ~key)) * LogicConst.CostOfOpeningADoor;
            // The exclusive or marks the doors that change, and all of them must be among those
            // that the phase names. Leaving the doors as they are changes nothing and costs 0.
            if (((key ^ state.DoorsKey) & ~phase.Argument) == 0 && cost <= state.ManeuverHelper.MovesLeft)
                moves.Add(new AIMoveTypeSkirmora(MoveId.Door, key));
        }
    }

    public override void Performe(AIGameState state, GameStateStruct phase, AIMoveTypeSkirmora move) => state.DoorsKey = (byte)move[0];
}

/// <summary>A movement of fog tokens, which may lie under fighters but never on each other.</summary>
internal sealed class MoveFogDecision : Decision
{
    public override void AddPossiblility(AIGameState state, GameStateStruct phase, MoveList moves)
    {
        ref var maneuver = ref state.ManeuverHelper;
        var owner = state.Cards.FogPlayer;
        foreach (var token in new Bits(maneuver.NextMovers))
        {
            var reach = maneuver.Destination switch
            {
                Destination.Anywhere => state.Board.AllSpaces,
                Destination.AnyFreeSpace => state.Board.AllSpaces & ~state.Occupied,
                _ => new Walk(state, state.Fog(owner, token)).Reach(maneuver.Range),
            };
            // The token's own space is excluded too, as it holds fog, so staying is added
            // separately.
            foreach (var space in new Bits(reach & ~state.FogOf(owner)))
                moves.Add(new AIMoveTypeSkirmora(MoveId.MoveFog, space, token));
            moves.Add(new AIMoveTypeSkirmora(MoveId.MoveFog, StayMark, token));
        }

        // Each token has at least the move to stay, so the list is empty only when no token is
        // left to move.
        if (moves.Count == 0)
            moves.Add(new AIMoveTypeSkirmora(MoveId.MoveFog, EndMark));
    }

    public override void Performe(AIGameState state, GameStateStruct phase, AIMoveTypeSkirmora move)
    {
        if (move[0] == EndMark)
            return;
        // A reference to the stored space, so the assignment below moves the token itself. A token
        // that stays leaves LastMovedFog as it was.
        ref var space = ref state.Fog(state.Cards.FogPlayer, move[1]);
        if (move[0] >= 0)
            state.LastMovedFog = space = (sbyte)move[0];
        state.ManeuverHelper.CountAsDone(move[1]);
        state.Phases.AddAsCurrent(phase);
    }
}

/// <summary>Where the sidekick that the phase names returns.</summary>
internal sealed class RespawnDecision : Decision
{
    public override void AddPossiblility(AIGameState state, GameStateStruct phase, MoveList moves) =>
        moves.AddEach(MoveId.WingedFrenzy, state.ZoneOf(HeroOf(phase.VertexOwner)) & ~state.Occupied);

    public override void Performe(AIGameState state, GameStateStruct phase, AIMoveTypeSkirmora move)
    {
        // The sidekick returns with full health, whatever it had before.
        state.Place(phase.Argument, move[0]);
        state.Fighter(phase.Argument).hp = state.Fighter(phase.Argument).maxHP;
    }
}

internal sealed class HotForTheBattleDecision() : YesOrNoDecision(MoveId.HotForTheBattle)
{
    public override void Performe(AIGameState state, GameStateStruct phase, AIMoveTypeSkirmora move)
    {
        // Hero and attacking fighter change places; declining leaves the board as it is.
        if (!move.Declines)
            state.Swap(HeroOf(phase.VertexOwner), state.Battle.Attacker.Fighter);
    }
}

/// <summary>The enemy who is lured; his move and the sisters' bite follow.</summary>
internal sealed class RaveningSeductionDecision : Decision
{
    public override void AddPossiblility(AIGameState state, GameStateStruct phase, MoveList moves)
    {
        var enemies = state.EnemiesOf(phase.VertexOwner);
        // Without enemies to lure, any fighter on the board can be chosen.
        foreach (var space in new Bits(enemies != 0 ? enemies : state.Occupied))
            moves.Add(new AIMoveTypeSkirmora(MoveId.RaveningSeduction, state.FighterOn(space)));
    }

    public override void Performe(AIGameState state, GameStateStruct phase, AIMoveTypeSkirmora move)
    {
        // Added before the movement is asked for, so that the damage comes after it. The argument
        // keeps the lured fighter for that later phase.
        state.Phases.AddAsCurrent(GameState.SeductionDamage, phase.VertexOwner, move[0]);
        state.AskToMove(
            phase.VertexOwner, new ManeuverHelper(Bits.Of(move[0]), 1, LogicConst.RaveningSeductionMoveRange) { CanUseDoors = true });
    }
}
