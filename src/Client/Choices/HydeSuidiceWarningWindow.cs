namespace Client;

/// <summary>Asks once more before the player does what would cost his own hero the last health, and says why it would.</summary>
public sealed class HydeSuidiceWarningWindow : ViewController
{
    private Label _hero = null!, _reason = null!;

    public event Action? OnConfirm;

    public static HydeSuidiceWarningWindow Build(SceneObject parent) => Ui.Window<HydeSuidiceWarningWindow>(parent, (window, body) =>
        Ui.Panel(body, "Panel", panel =>
        {
            window._hero = Ui.TitleRibbon(panel, "LKey_HeroName_Hyde").Label;
            Ui.Icon(panel, "ic_warning", 80, Colors.GetColor(Colors.Endangered)).At(84, 120);
            window._reason = Ui.Text(panel, "LKey_Hyde Warning", TextStyle.Option).Pin(146, 36, 60, 100);
            window.defaultSelectable = Ui.Button(panel, "LKey_Cancel", clicked: () => window.Close(), style: TextStyle.GameButton)
                .Pin(bottom: 30, x: -136, width: 240, height: 52).Focus();
            Ui.Button(panel, "LKey_Confirm", ButtonKind.Danger, clicked: window.Confirm, style: TextStyle.GameButton)
                .Pin(bottom: 30, x: 136, width: 240, height: 52);
        }).Middle(640, 280));

    public override void Refresh(bool animating = true) { }

    /// <summary>Lies over whatever is open, which stays as it is. Both texts are keys.</summary>
    public void Ask(string hero, string reason)
    {
        _hero.Say(hero);
        _reason.Say(reason);
        Open();
    }

    protected override void OnControllerButtonDown(ActionType buttonType)
    {
        if (buttonType == ActionType.Back)
            Close();
    }

    private void Confirm()
    {
        Close();
        OnConfirm?.Invoke();
    }
}
