/*
 * Plans a way through doors as a queue of steps and plays it one step per refresh.
 * StartMoveThroughDoors fills the queue; RefreshMoveThroughDoorState takes off and performs the
 * step at its head, but leaves a question there until ClosePassedDoors removes it. As long as
 * steps remain, MovementState ignores clicks on spaces. RefreshDoorsState follows each refresh,
 * closes the window when no question is open and marks the doors that can be clicked.
 */
using HoverState = Client.CloseOrOpenDoorWindow.PointerHoverState;

namespace Client;

// A move through doors is made step by step: up to a closed door, open it, through it, and the question whether to close it behind.
public sealed partial class MovementState
{
    private readonly Queue<DoorStep> _doorSteps = new();
    /// <summary>
    /// The number of questions at the start of the way, fixed so that the hint can count against
    /// it.
    /// </summary>
    private int _doorQuestions;
    /// <summary>
    /// Only the first step is performed as manual, the rest as automatic, so the whole way counts
    /// as one choice of the player.
    /// </summary>
    private bool _isFirstDoorStep;

    private enum DoorStepType { Move, OpenDoor, OpenOrCloseDoor }

    private CloseOrOpenDoorWindow DoorWindow => Window<CloseOrOpenDoorWindow>();
    private int DoorQuestionsLeft => _doorSteps.Count(step => step.Type == DoorStepType.OpenOrCloseDoor);

    /// <summary>The line of the door that the player is asked about.</summary>
    private int? DoorQuestion => _doorSteps.TryPeek(out var step) && step.Type == DoorStepType.OpenOrCloseDoor ? step.Id : null;

    /// <summary>
    /// The hint over the board shows the door question during such a move and is not to be
    /// overwritten.
    /// </summary>
    public override bool ShouldUpperHintBeRefreshedNow() => _doorSteps.Count == 0;

    public override ViewController? WhichViewControllerShouldBeActiveNow() =>
        DoorQuestion is not null && !IsBusy ? DoorWindow : base.WhichViewControllerShouldBeActiveNow();

    private void ListenToDoors()
    {
        Listen<Action<DoorView>>(handler => Board.OnDoorViewClicked += handler, handler => Board.OnDoorViewClicked -= handler,
            OnDoorViewClicked);
        Listen<Action>(handler => DoorWindow.OnCloseDoorButtonClicked += handler, handler => DoorWindow.OnCloseDoorButtonClicked -= handler,
            () => ClosePassedDoors(true));
        Listen<Action>(handler => DoorWindow.OnOpenDoorButtonClicked += handler, handler => DoorWindow.OnOpenDoorButtonClicked -= handler,
            () => ClosePassedDoors(false));
        Listen<Action<HoverState>>(handler => DoorWindow.OnPointerHoverStateChanged += handler,
            handler => DoorWindow.OnPointerHoverStateChanged -= handler, PreviewZones);
    }

    /// <summary>
    /// A fighter on 3 goes to 7 through a closed door between 4 and 5: move to 4, open, move to 5,
    /// ask, move to 7. If 5 is occupied, the steps are move to 4, open, move to 7. An open door
    /// needs no stop before it, only the one behind.
    /// </summary>
    private void StartMoveThroughDoors(int target, IReadOnlyList<BreadthFirstSearch.Stop> doors)
    {
        var position = MovingFighter!.PlacesOnBoard[0];
        foreach (var door in doors)
        {
            if (door.LineState == DoorState.Closed)
            {
                MoveTo(door.FieldIdToStop);
                _doorSteps.Enqueue(new DoorStep(DoorStepType.OpenDoor, door.LineIdWithDoor));
            }

            // Who can't stop right behind a door can't close it.
            var behind = GameModel.Board.Lines[door.LineIdWithDoor].OtherEnd(door.FieldIdToStop);
            if (GameModel.Board.Fields[behind].IsOccupied)
                continue;
            MoveTo(behind);
            _doorSteps.Enqueue(new DoorStep(DoorStepType.OpenOrCloseDoor, door.LineIdWithDoor));
        }

        MoveTo(target);
        _doorQuestions = DoorQuestionsLeft;
        _isFirstDoorStep = true;
        DecideNextState();

        // Skips a move to the space where the way already stands, for instance when the target
        // lies right behind the last door; position follows the planned way, not the fighter on
        // the board.
        void MoveTo(int space)
        {
            if (space != position)
                _doorSteps.Enqueue(new DoorStep(DoorStepType.Move, position = space));
        }
    }

    private void RefreshMoveThroughDoorState()
    {
        UnmarkHand();
        _boostableStateComponent?.RefreshCardsToBoost(null);
        // Only the last move left in the queue is marked, which is where the way ends.
        Board.SetSpacesAsSelected([.. _doorSteps.Where(step => step.Type == DoorStepType.Move).TakeLast(1).Select(step => step.Id)]);
        if (DoorQuestion is { } line)
        {
            AskAboutDoor(line);
            return;
        }

        // RefreshState comes here only with steps in the queue, and a question has returned above,
        // so a move or an opening is at the head.
        var next = _doorSteps.Dequeue();
        PerformedActionData_core pad = next.Type == DoorStepType.Move
            ? new MoveFighterPAD(next.Id, CurrentPlayerId)
            : new ChangeDoorStatePAD(CurrentPlayerId, next.Id);
        // The later steps were planned from where this one should have led, so a refused step
        // drops them all.
        if (!PerformAction(pad, _isFirstDoorStep ? PerformType_Core.Manually : PerformType_Core.Automatically))
            _doorSteps.Clear();
        _isFirstDoorStep = false;
        DecideAfter(MoveFigures());
    }

    private void AskAboutDoor(int line)
    {
        var anchor = Board.DoorsController!.GetDoorVieWithLineId(line)!.UIWindowAnchor;
        DoorWindow.Setup(anchor);
        Show(DoorWindow);
        ViewControllersManager.CameraController.LookAt(anchor, PerspectiveCameraController.DefaultLookAtHeight, true);
        // The open question is still counted as left: with 3 in all and 2 left, 3 - 2 + 1 shows
        // the second of 3.
        Parent.setupUpperTooltip(
            LocalizationHelper_core.GetLocalizedStringWithFormatParams("LKey_Choose Door State",
                _doorQuestions - DoorQuestionsLeft + 1, _doorQuestions),
            0, -1);
        Gamepad.SelectWindow();
    }

    private void ClosePassedDoors(bool close)
    {
        if (!TakesInput || DoorQuestion is not { } line)
            return;
        if (close)
            PerformAction(new ChangeDoorStatePAD(CurrentPlayerId, line), PerformType_Core.Automatically);
        // The question is removed whichever button was pressed; leaving the door open performs no
        // action, since it is open already.
        _doorSteps.Dequeue();
        Gamepad.FocusAtMap(false, true, true);
        DecideNextState();
    }

    /// <summary>Shows the zones as they will be when the button under the pointer is pressed.</summary>
    private void PreviewZones(HoverState hovered)
    {
        // Takes back the previous preview first, so leaving the button restores the zones.
        Board.RefreshSpaceControllers();
        if (hovered != HoverState.CloseButton || DoorQuestion is not { } line)
            return;
        // A door may span several lines, so it is found by any of them.
        var door = GameModel.Board.Doors.FirstOrDefault(door => door.BoardLinesWithDoor.Any(withDoor => withDoor.Id == line));
        foreach (var space in door?.FieldsThatTerrainTypeChanges ?? [])
            Board.GetSpaceControllerWithId(space.Id)?.SetTerrainType(space.defaultType, space.TerrainTypeWhenDoorClosed);
    }

    private void RefreshDoorsState()
    {
        // Also closes the window while the state is busy, and then turns the camera back to the
        // fighters.
        if (DoorWindow.State != ViewState.CLOSED && (DoorQuestion is null || IsBusy))
        {
            DoorWindow.Close();
            ViewControllersManager.AnimationsController.MoveCameraToAllFighters(null);
            if (IsPartOfFight)
                Show(Bar);
        }

        // Doors can be clicked only outside a move through doors. The lines connected with an
        // offered one are added, so that each part of a wide door reacts.
        MarkDoors(_doorSteps.Count == 0 && !IsBusy && Expects<ChangeDoorStateEAD>(out var doors)
            ? [.. doors.LineIdsWithDoors.SelectMany(line => GameModel.Board.Lines[line].LinesIdsWithConnectedDoors.Append(line))]
            : []);
    }

    /// <summary>
    /// An empty list makes all doors unavailable, which is how the marks are removed.
    /// </summary>
    private void MarkDoors(List<int> lines)
    {
        Board.RefreshDoorControllers();
        foreach (var door in Board.DoorsController?.Doors ?? [])
            door.SetIsAvailable(door.BoardLine is { } line && lines.Contains(line.Id));
    }

    // A second click takes the first one back, and with it the point that opening has cost.
    private void OnDoorViewClicked(DoorView door)
    {
        // The door must have been marked by the last refresh; otherwise the click does nothing.
        if (!TakesInput || !door.IsAvailable || door.BoardLine is not { } line)
            return;
        if (GameModel.Timeline.GetLastPerformedAction() is ChangeDoorStatePAD)
            Parent.UndoMoveInGameModel(CurrentPlayerId);
        else
            PerformAction(new ChangeDoorStatePAD(CurrentPlayerId, line.Id));
        DecideNextState();
    }

    /// <param name="Type">What is done.</param>
    /// <param name="Id">The space to move to, or the line with the door.</param>
    private readonly record struct DoorStep(DoorStepType Type, int Id);
}
