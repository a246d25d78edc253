namespace Client;

/// <summary>
/// Tells in the first games how the board is moved, since nothing on the screen shows it. It waits for the player's first turn, when no
/// card flies and neither banner nor window lies over the board, and leaves when he has tried it or looks at something else.
/// </summary>
public sealed class ControlsNote : Component
{
    private const float Rest = 0.5f;

    private ViewControllersManager _views = null!;
    private float _restedFor;
    private bool _isTold, _hasMovedBoard;

    private bool IsBannerUp => _views.YourTurnWindow.Object.ActiveSelf;

    public static void Build(ViewControllersManager views) => SceneObject.New<ControlsNote>("Controls Note", null, note =>
    {
        note._views = views;
        views.CameraController.OnCameraDragged += _ => note._hasMovedBoard = true;
    });

    protected override void EveryFrame()
    {
        _hasMovedBoard |= Input.Wheel.Y != 0 && !CameraControllerBase_core.IsPointerOverGUI();
        if (_isTold || GameplayHelper.Instance?.Controller is not { } controller)
            return;
        var rests = controller is { IsWaitingForPlayer: true, gameModel.CurrentFightInfo: null } && controller.gameModel.IsGameSet()
            && !IsBannerUp && !_views.PlayerCardsPanel.IsAnimating && !GameplayHelper.ShouldBeCameraMoveLocked(_views)
            && !_views.GamepadSelectableController.IsCovered;
        _restedFor = rests ? _restedFor + Time.Delta : 0;
        if (_restedFor < Rest)
            return;
        _isTold = true;
        if (!_hasMovedBoard && OrvaneInputManager.Instance.CurrentControllType != ControllType.CONTROLLER
            && GlobalPrefsExtensions.TakeControlsNote())
            Tell(controller);
    }

    private void Tell(GameplayController controller) => _views.NotificationsPanel.RequestShowNotification(new()
    {
        Title = LanguageManager.GetLocalized("LKey_Controls"),
        Message = LanguageManager.GetLocalized("LKey_Controls Note"),
        RuleToShow = "LKey_Controls",
        YieldsToFighters = true,
        IsDone = () => _hasMovedBoard || IsBannerUp || _views.GamepadSelectableController.IsCovered
            || controller.gameModel.CurrentFightInfo is not null,
    });
}
