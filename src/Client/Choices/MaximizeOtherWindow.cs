/*
 * A pressable bar that raises an event and knows nothing of the window it stands for; its listener
 * has to bring that window back. Opening it turns the gamepad to the board and, during a fight,
 * shows the heroes panel, which closing hides again. A press of the right stick takes the same
 * path as a click.
 */
namespace Client;

/// <summary>The bar that stands in for a window which was put aside, and brings it back.</summary>
public sealed class MaximizeOtherWindow : ViewController
{
    private ViewControllersManager? _views;
    private Button _maximizeButton = null!;
    private Label _text = null!;

    public event Action? OnMazimizeButtonClicked;

    public override bool ComesBack => true;

    /// <summary>
    /// False as well when there is no game.
    /// </summary>
    private static bool IsDuringFight => GameModel.Instance?.CurrentFightInfo is not null;

    public static MaximizeOtherWindow Build(SceneObject parent, ViewControllersManager? views) =>
        Ui.Window<MaximizeOtherWindow>(parent, (window, body) =>
        {
            window._views = views;
            window.defaultSelectable = null; // the bar is for looking at the board
            window._maximizeButton = Ui.Pressable(body, "Bar", () => window.OnMazimizeButtonClicked?.Invoke(), bar =>
            {
                var o = Ui.Arrange(bar.Object, Axis.X, padding: new Padding(24, 28, 0, 0));
                bar.TargetGraphic = Ui.Picture(Ui.Plate(o).Object, "Light", "plate", Theme.Rust);
                Ui.Picture(o, "Arrow", "arrow", Theme.Rust).InLine(24, 24).Mirror = Mirror.Y;
                window._text = Ui.Text(o, "", TextStyle.GameButton.OnPaper);
            }).Pin(bottom: Ui.ViewBoardBottom, height: 48).MinWidth(240).Glyph(ActionType.RightStickPressed);
        }, shade: 0);

    public void SetLocalizedMessage(string message) => _text.Say(message);

    public override void Open(bool animating = true)
    {
        base.Open(animating);
        GameplayHelper.Instance?.Views?.GamepadSelectableController.LookAtBoard();
        if (!IsDuringFight)
            return;
        _views?.HeroesPanelController.Show(true);
    }

    public override void Close(bool animating = true)
    {
        // Read before the base call, which may change the state. Without it, closing a bar that
        // was not open would hide a heroes panel that the bar had not shown.
        var wasOpen = State == ViewState.OPENED;
        base.Close(animating);
        if (wasOpen && IsDuringFight)
            _views?.HeroesPanelController.Hide(true);
    }

    public override void Refresh(bool animating = true) { }

    protected override void OnControllerButtonDown(ActionType buttonType)
    {
        // Ignored while the bar is still coming or going, so that one press cannot interrupt the
        // change of state.
        if (buttonType == ActionType.RightStickPressed && State == ViewState.OPENED && !IsChangingState)
            _maximizeButton.Submit();
    }
}
