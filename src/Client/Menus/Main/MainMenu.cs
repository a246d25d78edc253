namespace Client;

/// <summary>The first screen: the game's name, the ways into a game, and the bar of small buttons.</summary>
public sealed class MainMenu : MainMenuWindowTemplate_core
{
    private const float ShowSeconds = 0.4f;

    public MainMenuButtons Buttons { get; private set; } = null!;
    public ButtonsBar Bar { get; private set; } = null!;

    /// <summary>The head of a group that has folded stands in for what had the focus in it.</summary>
    public override SelectableComponent? DefaultSelectableComponent =>
        LastSelectableComponent?.Object.GetInParents<FoldableMenu>()?.button?.Focus() ?? base.DefaultSelectableComponent;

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

    public void Open(MainMenuWindowTemplate_core? window)
    {
        if (window is not null)
            mainMenuNavigator?.SwitchFromDefaultScreenToWindow(window);
    }

    /// <summary>Fades the menu in by itself, without a change of windows.</summary>
    public void Show()
    {
        var group = WindowCanvasGroup!;
        Object.SetActive(true);
        group.Interactable = group.BlocksPointer = true;
        Tweens.KillAll(group);
        Tweens.Fade(group, 1, ShowSeconds).Ease(Ease.Linear);
    }

    public void AskToExit() => ClosingQuestion.Ask(ExitGame);

    protected override void OnEscape() => AskToExit();

    protected override void Created()
    {
        base.Created();
        Calm.WaitsForPlayer = static () => true;
        App.Sync = GlobalPrefs_core.Instance.Force60FPS ? 1 : 2;
        SettingsWindow.RefreshDefaultSettings();
        AnalyticsHelper_core.Instance.RefreshSettingsKeys();
    }
}
