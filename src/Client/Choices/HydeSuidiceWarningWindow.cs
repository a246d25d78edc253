namespace Client;

/// <summary>Asks once more before Hyde maneuvers when that would cost his last health.</summary>
public sealed class HydeSuidiceWarningWindow : ViewController
{
    public event Action? OnConfirm;

    public static HydeSuidiceWarningWindow Build(SceneObject parent) => Ui.Window<HydeSuidiceWarningWindow>(parent, (window, body) =>
        Ui.Panel(body, "Panel", panel =>
        {
            Ui.TitleRibbon(panel, "LKey_HeroName_Hyde");
            Ui.Icon(panel, "ic_warning", 80, Colors.GetColor(Colors.Endangered)).At(84, 120);
            Ui.Text(panel, "LKey_Hyde Warning", TextStyle.Option).Pin(146, 36, 60, 100);
            Ui.Button(panel, "LKey_Cancel", clicked: () => window.RequestClosing(), style: TextStyle.GameButton)
                .Pin(bottom: 30, x: -136, width: 240, height: 52);
            Ui.Button(panel, "LKey_Confirm", ButtonKind.Danger, clicked: window.Confirm, style: TextStyle.GameButton)
                .Pin(bottom: 30, x: 136, width: 240, height: 52);
        }).Middle(640, 280));

    public override void Refresh(bool animating = true) { }

    private void Confirm()
    {
        OnConfirm?.Invoke();
        RequestClosing();
    }
}
