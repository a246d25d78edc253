namespace Client;

/// <summary>
/// Brings the board back into view when the player is asked after a close look at something. It does so once after each move that
/// the game has made with the camera, so the player's own way of looking stays.
/// </summary>
public sealed class BoardOverview : Component
{
    private ViewControllersManager _views = null!;
    private int _seenFramings;
    private bool _hasLeftStartingZone;

    public static BoardOverview Build(ViewControllersManager views) =>
        SceneObject.New<BoardOverview>("Board Overview", null, overview => overview._views = views);

    protected override void EveryFrame()
    {
        var camera = _views.CameraController;
        if (camera.Framings == _seenFramings || camera.IsAnimating || _views.FightPhaseWindowController.State == ViewState.OPENED
            || GameplayHelper.Instance?.Controller is not { gameModel: { IsTutorialMode: false } game } controller)
            return;
        // The stage of a fight is needed again as soon as the deck or the question before it closes.
        if (game.CurrentFightInfo is not null
            && _views.CurrentActiveViewController is { State: ViewState.OPENED } and not MaximizeOtherWindow)
            return;
        // The buttons of a door move with the board.
        if (_views.GetControllerOfType<CloseOrOpenDoorWindow>()?.State == ViewState.OPENED)
            return;
        // While the pieces are placed, the camera shows the starting zone. It leaves it even when another player begins.
        if (!game.IsGameSet() || (_hasLeftStartingZone && !controller.IsWaitingForPlayer))
            return;
        camera.ShowWholeBoard();
        _seenFramings = camera.Framings;
        _hasLeftStartingZone = true;
    }
}
