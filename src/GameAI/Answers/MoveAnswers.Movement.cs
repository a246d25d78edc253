/*
 * Translates planned moves of fighters and fog tokens into the answers that the game expects.
 * Maneuver and MoveFog choose by the mark or target in move[0]; moves that need no answer yet are
 * kept back. MoveToken and MoveFighter are lazy and read the game again between answers, so each
 * answer must be performed before the next is drawn.
 */
namespace Orvane.AI;

// The simulation takes a fighter straight to its space; the game wants it chosen, walked from door to door, and finished.
public sealed partial class MoveAnswers
{
    /// <summary>
    /// Null and empty differ: AILogicAnswerer drops the line when For gives null for an unforced
    /// move, but passes on to the next move after an empty sequence.
    /// </summary>
    private IEnumerable<PerformedActionData_core>? Maneuver(AIMoveTypeSkirmora move, AIMoveTypeSkirmora next)
    {
        var underWay = game.CurrentMovementData?.CurrentFighterData?.fighterID;
        switch (move[0])
        {
            case StartMark:
                return null;
            case EndMark:
                return FinishMovement();
            case BoostMark when !boostsLate && move != MANEUVER_BOOST_CARD_NOBOOST:
                TurnToSubject();
                return [new SelectCardToBoostManeuverPAD(InHand(move[1]), Owner)];
            case StayMark when underWay == FighterOf(move[1]):
                TurnToSubject();
                return [new FinishCurrentFighterMovePAD(Owner)];
            // With late boosts the card waits here until MoveFighter meets a step that is refused
            // without it.
            case BoostMark or StayMark:
                KeepBack(move);
                return [];
            default:
                TurnToSubject();
                return MoveFighter(move[1], move[0], next.Id == MoveId.Door ? next[0] : null);
        }
    }

    private IEnumerable<PerformedActionData_core>? MoveFog(AIMoveTypeSkirmora move)
    {
        if (move[0] == EndMark)
            return FinishMovement();
        TurnToSubject();
        // A negative target means that the token stays. If one is already under way it must still
        // be finished, so only an unstarted one is kept back.
        if (move[0] >= 0 || game.CurrentFogMovementData?.CurrentFogData is not null)
            return MoveToken(move[1], move[0]);
        KeepBack(move);
        return [];
    }

    /// <summary>
    /// When the last who could move has moved, the game has finished by itself, and what it asks now is another movement.
    /// </summary>
    private IEnumerable<PerformedActionData_core>? FinishMovement() =>
        Subject == _subjectOfUnspoken ? [new FinishCurrentMovementPAD(Owner)] : null;

    private IEnumerable<PerformedActionData_core> MoveToken(int token, int target)
    {
        if (game.CurrentFogMovementData is { CurrentFogData: null } movement)
            yield return new SelectFogToMovePAD(movement.StillAvailableFogs.FirstOrDefault(fog => fog.FogId == token, Fog.Invalid), Owner);
        if (target >= 0)
            yield return new MoveFogPAD(target, Owner);
        yield return new FinishCurrentFogMovementPAD(Owner);
    }

    /// <param name="doorsKey">How the doors are to stand afterwards; without it only those in the way are opened.</param>
    private IEnumerable<PerformedActionData_core> MoveFighter(int fighter, int target, int? doorsKey)
    {
        if (game.CurrentMovementData?.CurrentFighterData is null)
            yield return new SelectFighterToStartMovePAD(FighterOf(fighter), Owner);
        // Read only after the fighter has been chosen.
        var usesDoors = factory.Board.DoorCount > 0 && game.CurrentMovementData is { CanUseDoors: true };
        foreach (var step in usesDoors ? WalkThroughDoors(fighter, target, doorsKey) : [new MoveFighterPAD(target, Owner)])
        {
            // The card is spent only if this step is illegal as things stand; otherwise it stays
            // kept back for a later step.
            var boost = _unspoken.FindIndex(move => move[0] == BoostMark && move != MANEUVER_BOOST_CARD_NOBOOST);
            if (boost >= 0 && game.IsActionLegal(step) != ActionStatus_core.Ok)
            {
                var card = InHand(_unspoken[boost][1]);
                // Removed before the yield, so that the same boost is not offered again at the
                // next step.
                _unspoken.RemoveAt(boost);
                yield return new SelectCardToBoostManeuverPAD(card, Owner);
            }

            yield return step;
        }

        yield return new FinishCurrentFighterMovePAD(Owner);
    }

    private List<PerformedActionData_core> WalkThroughDoors(int fighter, int target, int? doorsKey)
    {
        var state = factory.GenerateAIGameState(game);
        var walk = new Walk(state, fighter, state.ManeuverHelper.CanMoveThroughEnemy, opensDoors: true);
        // Without a way there, a plain move is still offered, and the legality check decides on
        // it.
        if (!Bits.Has(walk.Reach(MostSpaces), target))
            return [new MoveFighterPAD(target, Owner)];

        var crossings = new DoorCrossing[Walk.MostCrossings];
        var steps = new List<PerformedActionData_core>();
        // The steps are only planned here, not performed, so place and closed track what the game
        // would look like after them.
        var (place, closed) = ((int)state.Fighter(fighter).currentFieldID, (ulong)state.DoorsKey);
        // Crossings are stored from the target backwards, hence the count down; lower indices are
        // doors still to come.
        for (var left = walk.FindDoorsOnTheWay(target, crossings, out _); left-- > 0;)
        {
            var (door, before, behind) = crossings[left];
            if (Bits.Has(closed, door))
                TurnDoor(door, from: before);
            // A door that is needed again must stay open, and one beside the target is set at the
            // end.
            var comesAgain = crossings.Take(left).Any(later => later.Door == door)
                || Bits.Has((ulong)state.Board.DoorsBeside(target), door);
            // Closing means stopping on the space behind the door, which must be free.
            if (Bits.Has((ulong)(doorsKey ?? 0), door) && !comesAgain && state.FighterOn(behind) == InvalidID)
                TurnDoor(door, from: behind);
        }

        GoTo(target);
        // Turns the doors that still differ from the key: closed 0b011 and key 0b110 differ in
        // 0b101. Without a key the whole difference is null and becomes 0, so none is turned.
        foreach (var door in new Bits((closed ^ (ulong?)doorsKey ?? 0) & (ulong)state.Board.DoorsBeside(target)))
            TurnDoor(door, from: target);
        return steps;

        void GoTo(int space)
        {
            if (place != space)
                steps.Add(new MoveFighterPAD(place = space, Owner));
        }

        void TurnDoor(int door, int from)
        {
            GoTo(from);
            // Flipped at once, so a door opened on the first crossing is not turned again on the
            // second.
            closed ^= Bits.Of(door);
            steps.Add(new ChangeDoorStatePAD(Owner,
                game.Board.Fields[from].AdjacentLlinesIds.First(line => state.Board.DoorOfLine(line) == door)));
        }
    }
}
