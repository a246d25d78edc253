namespace Client;

/// <summary>The round buttons along the foot of the main menu, with their shortcuts on the gamepad.</summary>
public sealed class ButtonsBar : HubListener
{
    public MainMenuWindowTemplate_core? statisticsAndAchievementsWindow;

    private readonly List<(CustomInteractabilityButton_core Button, Func<MainMenuWindowTemplate_core?> Window, ActionType Shortcut)> _ways =
        [];
    private MainMenu _menu = null!;

    private MainMenuNavigator_core Navigator => _menu.mainMenuNavigator!;

    public static ButtonsBar Build(SceneObject page, MainMenu menu) => SceneObject.New<ButtonsBar>("Bar", page, bar =>
    {
        bar._menu = menu;
        Ui.Row(bar.Stretch().Object, "Windows", row =>
        {
            bar.Way(row, "gears", "LKey_PauseSettings", () => bar.Navigator.settingsWindow, ActionType.Settings);
            bar.Way(row, "open-book", "LKey_PauseRulebook", () => bar.Navigator.helpWindow, ActionType.Help);
            bar.Way(row, "trophy", "LKey_Statistics and achievements", () => bar.statisticsAndAchievementsWindow);
            bar.Way(row, "envelope", "LKey_Feedback", () => bar.Navigator.feedbackWindow, ActionType.SpecialAction02)
                .Tooltip(FeedbackWindow.Tooltip);
            bar.Way(row, "feather", "LKey_Credits", () => bar.Navigator.creditsWindow, ActionType.NavigationLeft);
            MainMenuSeeOurOtherGames.Build(row,
                bar.Way(row, "ic_buy", "LKey_Other Games", () => bar.Navigator.promotionWindow, ActionType.NavigationDown).Object);
        }, gap: 16).Box(64, 988, height: 64);
        Ui.Row(bar.Object, "Links", row => LinkButtons.Build(row, 52), gap: 12).Pin(right: 310, top: 994);
    });

    protected override void Created() => _ways.ForEach(way => way.Button.CustomInteractable = way.Window() is not null);

    protected override void OnControllerButtonDown(ActionType buttonType) =>
        _ways.Find(way => way.Shortcut == buttonType && way.Button.Object.ActiveSelf).Button.Submit();

    private CustomInteractabilityButton_core Way(SceneObject row, string icon, string tooltip, Func<MainMenuWindowTemplate_core?> window,
        ActionType shortcut = ActionType.INVALID)
    {
        var button = Ui.RoundButton(row, icon, tooltip, clicked: () => _menu.Open(window()));
        _ways.Add((button, window, shortcut));
        return shortcut == ActionType.INVALID ? button : button.Glyph(shortcut);
    }
}
