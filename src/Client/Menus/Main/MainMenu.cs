namespace Client;

/// <summary>The first screen: the game's name, the ways into a game, and the bar of small buttons.</summary>
public sealed class MainMenu : MainMenuWindowTemplate_core
{
    public MainMenuButtons Buttons { get; private set; } = null!;
    public ButtonsBar Bar { get; private set; } = null!;

    public static MainMenu Build(SceneObject parent) => Ui.MenuWindow<MainMenu>(parent, "", (menu, page) =>
    {
        Ui.Picture(page, "Logo", Resources.Sprite("Menu", "logo")).Box(40, 56, 680, 188);
        menu.Buttons = MainMenuButtons.Build(page, menu);
        menu.Bar = ButtonsBar.Build(page, menu);
        Ui.Text(page, "", TextStyle.Caption with { OneLine = true }).Named("Version").At(960, 1040).Object.Add<GameVersionDisplayer>();
    });

    public static void ExitGame(bool confirmed)
    {
        if (!confirmed)
            return;
        AnalyticsHelper_core.Instance.SetCrashReportLog("Game Exit Confirmed");
        App.Quit();
    }

    /// <summary>Coming back from it, the focus is on the button that opened it.</summary>
    public void Open(MainMenuWindowTemplate_core? window)
    {
        if (window is null)
            return;
        SetLastSelectableComponent(Hub.CurrentSelectedComponent);
        mainMenuNavigator?.SwitchFromDefaultScreenToWindow(window);
    }

    public override bool SelectDefaultSelectable()
    {
        if (lastSelectableComponent?.IsActive() == false)
            lastSelectableComponent = null;
        return base.SelectDefaultSelectable();
    }

    protected override void OnEscape() => PopUpWindowWithMessage_core.ShowExitGameConfirmPopUp(ExitGame);

    protected override void Created()
    {
        base.Created();
        var prefs = GlobalPrefs_core.Instance;
        App.Sync = prefs.Force60FPS ? 1 : 2;
        // The board does not scroll at the window's edge until the player asks for it.
        prefs.MapBorderScrolling = prefs.GetMapBorderScrolling(byDefault: false);
        AnalyticsHelper_core.Instance.RefreshSettingsKeys();
    }
}
