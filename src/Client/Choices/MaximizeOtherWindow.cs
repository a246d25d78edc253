namespace Client;

/// <summary>The bar that stands in for a window which was put aside, and brings it back.</summary>
public sealed class MaximizeOtherWindow : ViewController
{
    private const float TextMargin = 104;

    private ViewControllersManager? _views;
    private Button maximizeButton = null!;
    private Label text = null!;

    public event Action? OnMazimizeButtonClicked;

    private static bool IsDuringFight => GameModel.Instance?.CurrentFightInfo is not null;

    public static MaximizeOtherWindow Build(SceneObject parent, ViewControllersManager? views) =>
        WindowFrame.Build<MaximizeOtherWindow>(parent, default, false, (window, _) =>
        {
            window._views = views;
            window.maximizeButton = SceneObject.New<Button>("Bar", window.Object, button =>
            {
                var o = button.Object;
                FightLook.Pin(o.Rect, FightLook.Bottom, 0, AskingWindow.ButtonBottom, AskingWindow.ButtonWidth, Theme.ControlHeight);
                Ui.Picture(o, "Edge", "plate", Theme.Ink).Stretch(-2.5f);
                Ui.Picture(o, "Plate", "plate", Theme.Cream);
                o.Child("Plate")!.Get<Image>()!.CatchesPointer = true;
                Ui.Picture(o, "Arrow", "arrow", Theme.Rust).Place(new(0, 0.5f), new(32, 0), new(24)).Mirror = Mirror.Y;
                window.text = Ui.Text(o, "Text", "", Theme.TextSize, "Capitals", Theme.Ink, Align.MiddleCentre);
                window.text.Rect!.Stretch(44, 0, 20, 0);
                button.Clicked += () => window.OnMazimizeButtonClicked?.Invoke();
            });
        });

    public void SetLocalizedMessage(string message)
    {
        text.Text = message.ToUpperInvariant();
        maximizeButton.Rect!.SetSize(Axis.X, Math.Max(AskingWindow.ButtonWidth, text.MeasureWidth(text.Text) + TextMargin));
    }

    public override void Open(bool animating = true)
    {
        base.Open(animating);
        if (!IsDuringFight)
            return;
        _views?.HeroesPanelController.Show(true);
        _views?.HeroesPanelController.ShrinkOnSmallScreenInFight();
    }

    public override void Close(bool animating = true)
    {
        var wasOpen = State == ViewState.OPENED;
        base.Close(animating);
        if (wasOpen && IsDuringFight)
            _views?.HeroesPanelController.Hide(true);
    }

    public override void Refresh(bool animating = true) { }

    protected override void onControllerButtonDown(ActionType buttonType)
    {
        if (buttonType != ActionType.RightStickPressed || State != ViewState.OPENED || IsChangingState || WindowFrame.IsPopUpVisible)
            return;
        maximizeButton.Submit();
        _views?.GamepadSelectableController.ResetSelection(false, true);
    }
}
