namespace Client;

/// <summary>The player puts a piece on one of the offered spaces, and then confirms it or takes it back.</summary>
public abstract class PlacementState : GameplayControllerState
{
    private IReadOnlyList<int> _spacesInView = [];

    /// <summary>None when only the confirmation is left.</summary>
    protected abstract IReadOnlyList<int>? OfferedSpaces { get; }

    public override ViewController? WhichViewControllerShouldBeActiveNow() => IsDuringFight ? Bar : null;

    protected abstract PerformedActionData_core PlaceOn(int space);

    /// <summary>A piece that moves on the board may still travel when the next question comes.</summary>
    protected virtual void Place(PerformedActionData_core pad) => Answer(pad);

    /// <summary>For a continued game that begins with this question: the banner has this form only once.</summary>
    protected void AnnounceOwnTurn()
    {
        if (!IsDuringFight && GameModel.TurnOwnerPlayerId == LocalPlayerId)
            ViewControllersManager.YourTurnWindow.OpenInStartPosition(LocalPlayerId);
    }

    protected override void OnEnter()
    {
        ShowBoardInFight();
        ListenToSpaces(OnSpaceSelected);
    }

    protected override void RefreshState()
    {
        ResetBoard();
        if (OfferedSpaces is not { } offered)
            return;
        Board.SetSpacesAsAvailableToSelect(offered);
        // Between two pieces for the same spaces, the board stays where the pointer has found it.
        if (!IsNewQuestion || offered.All(_spacesInView.Contains))
            return;
        _spacesInView = offered;
        ScrollAndZoomMap(offered);
    }

    private void OnSpaceSelected(int space)
    {
        if (OfferedSpaces?.Contains(space) == true)
            Place(PlaceOn(space));
    }
}
