using HoverState = Client.CloseOrOpenDoorWindow.PointerHoverState;

namespace Client;

// A move through doors is made step by step: up to a closed door, open it, through it, and the question whether to close it behind.
public sealed partial class MovementState
{
    private readonly Queue<DoorStep> _doorSteps = new();
    private int _doorQuestions;
    private bool _isFirstDoorStep;

    private enum DoorStepType { Move, OpenDoor, OpenOrCloseDoor }

    private CloseOrOpenDoorWindow DoorWindow => Window<CloseOrOpenDoorWindow>();
    private int DoorQuestionsLeft => _doorSteps.Count(step => step.Type == DoorStepType.OpenOrCloseDoor);

    /// <summary>The line of the door that the player is asked about.</summary>
    private int? DoorQuestion => _doorSteps.TryPeek(out var step) && step.Type == DoorStepType.OpenOrCloseDoor ? step.Id : null;

    public override bool ShouldUpperHintBeRefreshedNow() => _doorSteps.Count == 0;

    public override ViewController? WhichViewControllerShouldBeActiveNow() =>
        DoorQuestion is not null && !IsBusy ? DoorWindow : base.WhichViewControllerShouldBeActiveNow();

    private void ListenToDoors()
    {
        Listen<Action<DoorView>>(handler => Board.OnDoorViewClicked += handler, handler => Board.OnDoorViewClicked -= handler,
            onDoorViewClicked);
        Listen<Action>(handler => DoorWindow.OnCloseDoorButtonClicked += handler, handler => DoorWindow.OnCloseDoorButtonClicked -= handler,
            () => closePassedDoors(true));
        Listen<Action>(handler => DoorWindow.OnOpenDoorButtonClicked += handler, handler => DoorWindow.OnOpenDoorButtonClicked -= handler,
            () => closePassedDoors(false));
        Listen<Action<HoverState>>(handler => DoorWindow.OnPointerHoverStateChanged += handler,
            handler => DoorWindow.OnPointerHoverStateChanged -= handler, PreviewZones);
    }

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
            var behind = gameModel.Board.Lines[door.LineIdWithDoor].OtherEnd(door.FieldIdToStop);
            if (gameModel.Board.Fields[behind].IsOccupied)
                continue;
            MoveTo(behind);
            _doorSteps.Enqueue(new DoorStep(DoorStepType.OpenOrCloseDoor, door.LineIdWithDoor));
        }

        MoveTo(target);
        _doorQuestions = DoorQuestionsLeft;
        _isFirstDoorStep = true;
        decideNextState();

        void MoveTo(int space)
        {
            if (space != position)
                _doorSteps.Enqueue(new DoorStep(DoorStepType.Move, position = space));
        }
    }

    private void refreshMoveThroughDoorState()
    {
        UnmarkHand();
        boostableStateComponent?.RefreshCardsToBoost(null);
        Board.SetSpacesAsSelected([.. _doorSteps.Where(step => step.Type == DoorStepType.Move).TakeLast(1).Select(step => step.Id)]);
        if (DoorQuestion is { } line)
        {
            AskAboutDoor(line);
            return;
        }

        var next = _doorSteps.Dequeue();
        PerformedActionData_core pad = next.Type == DoorStepType.Move
            ? new MoveFighterPAD(next.Id, currentPlayerId)
            : new ChangeDoorStatePAD(currentPlayerId, next.Id);
        if (!performAction(pad, _isFirstDoorStep ? PerformType_Core.Manually : PerformType_Core.Automatically))
            _doorSteps.Clear();
        _isFirstDoorStep = false;
        DecideAfter(MoveFigures());
    }

    private void AskAboutDoor(int line)
    {
        var anchor = Board.DoorsController!.GetDoorVieWithLineId(line)!.UIWindowAnchor;
        DoorWindow.Setup(anchor);
        Show(DoorWindow);
        viewControllersManager.CameraController.LookAt(anchor, PerspectiveCameraController.DefaultLookAtHeight, true);
        parent.setupUpperTooltip(
            LocalizationHelper_core.GetLocalizedStringWithFormatParams("LKey_Choose Door State",
                _doorQuestions - DoorQuestionsLeft + 1, _doorQuestions),
            0, -1);
        Gamepad.SelectWindow();
    }

    private void closePassedDoors(bool close)
    {
        if (!TakesInput || DoorQuestion is not { } line)
            return;
        if (close)
            performAction(new ChangeDoorStatePAD(currentPlayerId, line), PerformType_Core.Automatically);
        _doorSteps.Dequeue();
        Gamepad.FocusAtMap(false, true, true);
        decideNextState();
    }

    /// <summary>Shows the zones as they will be when the button under the pointer is pressed.</summary>
    private void PreviewZones(HoverState hovered)
    {
        Board.RefreshSpaceControllers();
        if (hovered != HoverState.CloseButton || DoorQuestion is not { } line)
            return;
        var door = gameModel.Board.Doors.FirstOrDefault(door => door.BoardLinesWithDoor.Any(withDoor => withDoor.Id == line));
        foreach (var space in door?.FieldsThatTerrainTypeChanges ?? [])
            Board.GetSpaceControllerWithId(space.Id)?.SetTerrainType(space.defaultType, space.TerrainTypeWhenDoorClosed);
    }

    private void refreshDoorsState()
    {
        if (DoorWindow.State != ViewState.CLOSED && (DoorQuestion is null || IsBusy))
        {
            DoorWindow.Close();
            viewControllersManager.AnimationsController.MoveCameraToAllFighters(null);
            if (IsPartOfFight)
                Show(Bar);
        }

        MarkDoors(_doorSteps.Count == 0 && !IsBusy && Expects<ChangeDoorStateEAD>(out var doors)
            ? [.. doors.LineIdsWithDoors.SelectMany(line => gameModel.Board.Lines[line].LinesIdsWithConnectedDoors.Append(line))]
            : []);
    }

    private void MarkDoors(List<int> lines)
    {
        Board.RefreshDoorControllers();
        foreach (var door in Board.DoorsController?.Doors ?? [])
            door.SetIsAvailable(door.BoardLine is { } line && lines.Contains(line.Id));
    }

    // A second click takes the first one back, and with it the point that opening has cost.
    private void onDoorViewClicked(DoorView door)
    {
        if (!TakesInput || !door.IsAvailable || door.BoardLine is not { } line)
            return;
        if (gameModel.Timeline.GetLastPerformedAction() is ChangeDoorStatePAD)
            parent.UndoMoveInGameModel(currentPlayerId);
        else
            performAction(new ChangeDoorStatePAD(currentPlayerId, line.Id));
        decideNextState();
    }

    /// <param name="Type">What is done.</param>
    /// <param name="Id">The space to move to, or the line with the door.</param>
    private readonly record struct DoorStep(DoorStepType Type, int Id);
}
