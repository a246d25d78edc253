namespace Client;

/// <summary>Two buttons over a door that a fighter passes: leave it open, or close it.</summary>
public sealed class CloseOrOpenDoorWindow : ViewController
{
    private const float ButtonSize = 80, Gap = 16;

    private CameraControllerBase_core cameraController = null!;
    private Rectangle mainWindow = null!;
    private Vector3 targetWorldPosition;

    public enum PointerHoverState { None, OpenButton, CloseButton }

    public event Action? OnOpenDoorButtonClicked, OnCloseDoorButtonClicked;
    public event Action<PointerHoverState>? OnPointerHoverStateChanged;

    public PointerHoverState CurrentPointerHoverState { get; set; }

    public static CloseOrOpenDoorWindow Build(SceneObject parent, CameraControllerBase_core camera) =>
        WindowFrame.Build<CloseOrOpenDoorWindow>(parent, default, false, (window, _) =>
        {
            window.cameraController = camera;
            var buttons = SceneObject.New("Buttons", window.Object);
            window.mainWindow = buttons.Rect!;
            window.defaultSelectable = window.AddButton(PointerHoverState.OpenButton, () => window.OnOpenDoorButtonClicked?.Invoke())
                .Object.Get<SelectableComponent>();
            window.AddButton(PointerHoverState.CloseButton, () => window.OnCloseDoorButtonClicked?.Invoke());
        });

    /// <param name="worldPoint">The point of the board over which the buttons stay.</param>
    public void Setup(Vector3 worldPoint)
    {
        targetWorldPosition = worldPoint;
        Follow();
    }

    public override void Refresh(bool animating = true) { }

    protected override void BecameActive()
    {
        base.BecameActive();
        CurrentPointerHoverState = PointerHoverState.None;
    }

    protected override void AfterUpdates() => Follow();

    private void Follow() => mainWindow.Position = cameraController.MainCamera.ToScreen(targetWorldPosition) with { Z = 0 };

    private Button AddButton(PointerHoverState which, Action clicked) => SceneObject.New<Button>($"{which}", mainWindow.Object, button =>
    {
        var o = button.Object;
        var opens = which == PointerHoverState.OpenButton;
        FightLook.Pin(o.Rect, FightLook.Middle, (opens ? -1 : 1) * (ButtonSize + Gap) / 2, 0, ButtonSize, ButtonSize);
        Ui.Picture(o, "Rim", "disc", Theme.Cream).Stretch(-3);
        Ui.Picture(o, "Face", "disc", opens ? Theme.Olive : Theme.Rust);
        o.Child("Face")!.Get<Image>()!.CatchesPointer = true;
        Ui.Icon(o, opens ? "padlock-open" : "padlock", 46);
        button.Clicked += clicked;
        button.StateShown += state =>
        {
            if (state == SelectionState.Highlighted)
                Hover(which);
            else if (state == SelectionState.Normal && CurrentPointerHoverState == which)
                Hover(PointerHoverState.None);
        };
    });

    private void Hover(PointerHoverState state)
    {
        if (state == CurrentPointerHoverState)
            return;
        CurrentPointerHoverState = state;
        OnPointerHoverStateChanged?.Invoke(state);
    }
}
