/*
 * Lets the fighter that is moving open or close a door next to it, as part of a movement. The
 * updater adds the offer to the movement's menu, the legality check tests the chosen line, and
 * performing flips the door, takes the cost of an opening from MovesLeft and brings the menu back
 * with a new ContinueMovementEAD. Perform and undo share ChangeDoorState, which flips the door
 * either way, so both tell from the returned state whether points are due.
 */
namespace Orvane.Logic;

/// <summary>Opens or closes a door beside the moving fighter.</summary>
public sealed class ChangeDoorStateEAD(int ownerId, IReadOnlyList<int> lineIdsWithDoors) : ExpectedActionData_core(ownerId)
{
    public IReadOnlyList<int> LineIdsWithDoors { get; private set; } = lineIdsWithDoors;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        LineIdsWithDoors = f.List(nameof(LineIdsWithDoors), LineIdsWithDoors);
    }
}

public sealed class ChangeDoorStatePAD(int ownerId, int selectedLineId) : PerformedActionData_core(ownerId)
{
    public int SelectedLineId { get; private set; } = selectedLineId;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        SelectedLineId = f.Value(nameof(SelectedLineId), SelectedLineId);
    }
}

public sealed partial class GameModel
{
    internal bool updateExpectedActionsList_ChangeDoorStateEAD(List<ExpectedActionData_core> list)
    {
        // The offer needs both the menu and a MoveFighterEAD in the list, so it can't be added
        // until the move offer is there. The check for an offer of its own type keeps it from
        // being added twice.
        if (!list.ListHasAnyEADOfType<ContinueMovementEAD>() || !list.ListHasAnyEADOfType<MoveFighterEAD>()
            || list.ListHasAnyEADOfType<ChangeDoorStateEAD>()
            || CurrentMovementData is not { CanUseDoors: true, CurrentFighterData: { } move } movement)
        {
            return false;
        }

        var lines = GetAdjecentLinesWithDoors(GetFighterOfId(move.fighterID));
        lines.RemoveAll(line => !CanPayForDoor(line, move));
        if (lines.Count == 0)
            return false;
        list.Add(new ChangeDoorStateEAD(movement.PlayerID, [.. lines.Select(line => line.Id)]));
        return true;
    }

    /// <summary>A door that goes with an offered one may be named too.</summary>
    internal ActionStatus_core isActionLegal_ChangeDoorStatePAD(ChangeDoorStatePAD pad)
    {
        var isOffered = Expected<ChangeDoorStateEAD>(pad).LineIdsWithDoors.Any(line =>
            line == pad.SelectedLineId || Board.Lines[line].LinesIdsWithConnectedDoors.Contains(pad.SelectedLineId));
        return isOffered
            && CurrentMovementData?.CurrentFighterData is { } move
            && CanPayForDoor(Board.Lines[pad.SelectedLineId], move)
                ? ActionStatus_core.Ok
                : ActionStatus_core.UnknownError;
    }

    internal ActionStatus_core performAction_ChangeDoorStatePAD(ChangeDoorStatePAD pad)
    {
        if (ChangeDoorState(pad) == DoorState.Open)
            CurrentMovementData!.CurrentFighterData!.MovesLeft -= LogicConst.CostOfOpeningADoor;
        Timeline.AddEAD(new ContinueMovementEAD(pad.OwnerPlayerId));
        return ActionStatus_core.Ok;
    }

    internal ActionStatus_core undoPerformAction_ChangeDoorStatePAD(ChangeDoorStatePAD pad)
    {
        // A door that is closed after the flip had been opened by the action, so its cost is given
        // back: with a cost of 1, MovesLeft goes from 2 to 3. A door that is open again had been
        // closed for free.
        if (ChangeDoorState(pad) == DoorState.Closed)
            CurrentMovementData!.CurrentFighterData!.MovesLeft += LogicConst.CostOfOpeningADoor;
        return ActionStatus_core.Ok;
    }

    /// <summary>The lines with a door that touch the fighter's space.</summary>
    public List<BoardLine> GetAdjecentLinesWithDoors(Fighter? fighter) =>
        fighter is null ? [] : [.. fighter.PlacesOnBoard.SelectMany(Board.GetConnectedLines).Where(line => line.DoorExists)];

    /// <summary>Opening costs a point, closing is free.</summary>
    private static bool CanPayForDoor(BoardLine line, SingleFighterMovementData move) =>
        line.DoorState != DoorState.Closed || move.MovesLeft >= LogicConst.CostOfOpeningADoor;

    /// <summary>
    /// A state other than Closed turns to Closed, so calling this twice puts an open or closed door
    /// back as it was.
    /// </summary>
    private DoorState ChangeDoorState(ChangeDoorStatePAD pad)
    {
        var line = Board.Lines[pad.SelectedLineId];
        var state = line.DoorState == DoorState.Closed ? DoorState.Open : DoorState.Closed;
        Board.SetDoorState(line, state);
        return state;
    }
}
