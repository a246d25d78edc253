namespace Client;

/// <summary>Asks once more before Hyde maneuvers when that would cost his last health.</summary>
public sealed class HydeSuidiceWarningWindow : ViewController
{
    public event Action? OnConfirm;

    public static HydeSuidiceWarningWindow Build(SceneObject parent) =>
        WindowFrame.Build<HydeSuidiceWarningWindow>(parent, new(640, 280), true, (window, body) =>
        {
            WindowFrame.TitledPanel(body).Text = LanguageManager.GetLocalized("LKey_HeroName_Hyde").ToUpperInvariant();
            Ui.Picture(body, "Warning", "", Colors.GetColor(Colors.Endangered)).Place(new(0, 1), new(84, -120), new(80)).Sprite =
                Resources.Sprite(SpritesManager.UIAtlasName, "ic_warning");
            var text = FightLook.FittedText(body, "Text", 26, "Text", Theme.Cream, Align.MiddleLeft);
            text.Text = LanguageManager.GetLocalized("LKey_Hyde Warning");
            text.Rect!.Stretch(146, 100, 36, 60);
            var cancel = Ui.Button(body, "LKey_Cancel",
                clicked: () => window.RequestClosing());
            var confirm = Ui.Button(body, "LKey_Confirm", ButtonKind.Danger,
                clicked: window.Confirm);
            FightLook.Pin(cancel.Rect, FightLook.Bottom, -136, 30, 240, 52);
            FightLook.Pin(confirm.Rect, FightLook.Bottom, 136, 30, 240, 52);
            window.defaultSelectable = cancel.Object.Get<SelectableComponent>();
        });

    public override void Refresh(bool animating = true) { }

    private void Confirm()
    {
        OnConfirm?.Invoke();
        RequestClosing();
    }
}
