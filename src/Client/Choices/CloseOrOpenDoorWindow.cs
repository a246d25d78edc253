/*
 * Keeps a pair of round buttons over a point of the board and reports clicks and hovering through
 * events. Setup takes the world point, and Follow projects it onto the screen again after the
 * updates, so that the pair stays in place when the camera moves. A click only raises its event;
 * closing the window is up to the listener.
 */
namespace Client;

/// <summary>Two buttons over a door that a fighter passes: leave it open, or close it.</summary>
public sealed class CloseOrOpenDoorWindow : ViewController
{
    private const float ButtonSize = 80, Gap = 16;

    private CameraControllerBase_core _cameraController = null!;
    private Rectangle _mainWindow = null!;
    private Vector3 _targetWorldPosition;

    public enum PointerHoverState { None, OpenButton, CloseButton }

    public event Action? OnOpenDoorButtonClicked, OnCloseDoorButtonClicked;
    public event Action<PointerHoverState>? OnPointerHoverStateChanged;

    public PointerHoverState CurrentPointerHoverState { get; set; }

    public static CloseOrOpenDoorWindow Build(SceneObject parent, CameraControllerBase_core camera) =>
        Ui.Window<CloseOrOpenDoorWindow>(parent, (window, body) =>
        {
            window._cameraController = camera;
            window._mainWindow = SceneObject.New("Buttons", body).Rect!;
            window.AddButton(PointerHoverState.OpenButton, () => window.OnOpenDoorButtonClicked?.Invoke());
            window.AddButton(PointerHoverState.CloseButton, () => window.OnCloseDoorButtonClicked?.Invoke());
        }, shade: 0);

    /// <param name="worldPoint">The point of the board over which the buttons stay.</param>
    public void Setup(Vector3 worldPoint)
    {
        _targetWorldPosition = worldPoint;
        Follow();
    }

    public override void Refresh(bool animating = true) { }

    protected override void BecameActive()
    {
        base.BecameActive();
        // Clears what an earlier opening left behind, without raising the event.
        CurrentPointerHoverState = PointerHoverState.None;
    }

    protected override void AfterUpdates() => Follow();

    /// <summary>
    /// Only the screen x and y of the point move the buttons; its depth is dropped.
    /// </summary>
    private void Follow() => _mainWindow.Position = _cameraController.MainCamera.ToScreen(_targetWorldPosition) with { Z = 0 };

    private void AddButton(PointerHoverState which, Action clicked)
    {
        var opens = which == PointerHoverState.OpenButton;
        // With a size of 80 and a gap of 16 the centres lie at -48 (open) and 48 (close).
        var button =
            Ui.RoundButton(_mainWindow.Object, opens ? "padlock-open" : "padlock", opens ? "LKey_Leave Door Open" : "LKey_Close Door",
            ButtonSize, clicked).Pin(x: (opens ? -1 : 1) * (ButtonSize + Gap) / 2);
        var face = button.Object.Child("Face")!.Get<Image>()!.Stretch();
        face.Sprite = Theme.Sprite("button-round");
        face.Color = opens ? Theme.Olive : Theme.Rust;
        button.StateShown += state =>
        {
            if (state == SelectionState.Highlighted)
                Hover(which);
            else if (state == SelectionState.Normal && CurrentPointerHoverState == which)
                Hover(PointerHoverState.None);
        };
    }

    private void Hover(PointerHoverState state)
    {
        if (state == CurrentPointerHoverState)
            return;
        CurrentPointerHoverState = state;
        OnPointerHoverStateChanged?.Invoke(state);
    }
}
