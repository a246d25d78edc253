/*
 * Puts the whole menu on one canvas. Build makes the navigator first, then the windows, and hands
 * every window to whoever opens it, so that later clicks need no search. The MenuScene component
 * is added last and keeps the navigator for its first frame, which starts services, tells of an
 * unread settings file and opens the main menu. Register binds all this to the scene's name.
 */
namespace Client;

/// <summary>The scene of the menus: the title picture, the ground before it, every window, and the ways between them.</summary>
public sealed class MenuScene : Component
{
    public const string Name = PlatformSceneManager_core.DefaultMainMenuSceneName;

    private MainMenuNavigator _navigator = null!;

    /// <summary>A player sits in front of the window, who can be asked for its size and his language.</summary>
    public static bool AsksAtFirstStart { get; set; }

    public static void Register() => Scenes.Register(Name, () => Build());

    public static MainMenuNavigator Build() => Ui.GameCanvas("Menus", CanvasOrder.Menus, area =>
    {
        var navigator = area.Add<MainMenuNavigator>();
        navigator.menuContext = MenuContext.MainMenu;
        MenuGround.Build(area, navigator, covers: TitleBackground.Build(area));

        var mainMenu = MainMenu.Build(area);
        navigator.mainMenu = mainMenu;
        var localGame = LocalGameWindow.Build(area);
        mainMenu.Buttons.localGameWindow = localGame;
        var chooseHero = ChooseHeroWindow.Build(area);
        localGame.chooseHeroWindow = chooseHero;
        var chooseMap = ChooseMapWindow.Build(area);
        localGame.chooseMapWindow = chooseMap;
        chooseMap.localGameSummaryWindow = LocalGameSummaryWindow.Build(area);

        var collection = ExpansionsWindow.Build(area);
        mainMenu.Buttons.expansionsWindow = collection;
        var overview = HeroOverviewWindow.Build(area);
        collection.heroOverviewWindow = overview;
        // Hero overview and hero choice share one decklist window, so both must have been built by
        // now.
        overview.heroDecklistWindow = chooseHero.heroDecklistWindow = HeroDecklistWindow.Build(area);
        mainMenu.Bar.statisticsAndAchievementsWindow = StatisticsAndAchievementsWindow.Build(area);
        navigator.creditsWindow = CreditsWindow.Build(area);
        navigator.promotionWindow = PromotionWindow.Build(area);
        navigator.tutorialWindow = TutorialMenuWindow.Build(area);
        CommonWindows.Build(area, navigator);
        OnlineWindows.Build(area, navigator);

        // Without a player to ask, both callbacks stay unset. They read the navigator's window
        // fields when they are called, not here.
        area.Add<LanguageSettingsDetector_core>(detector =>
        {
            if (!AsksAtFirstStart)
                return;
            detector.ShowResolutionSettings = () => navigator.SwitchFromDefaultScreenToWindow(navigator.resolutionSettingsWindow);
            detector.ShowSelectLanguage = () => navigator.SwitchFromDefaultScreenToWindow(navigator.selectLanguageWindow);
        });
        area.Add<LogsSender_core>();
        SceneMusic.Play(SceneMusic.Menu);
        area.Add<MenuScene>(scene => scene._navigator = navigator);
    }).GetInChildren<MainMenuNavigator>()!;

    protected override void FirstFrame()
    {
        // They ask their services as soon as they exist.
        _ = SceneLoader_core.Instance;
        _ = DLCManagerSkirmora.Instance;
        LocalizationDownloader.Instance.DownloadLocalizationFile();
        if (Prefs.TakeUnreadFile() is { } file)
            PopUpWindowWithMessage_core.Tell("LKey_Settings Unread", file);
        // Something else may have opened a window before this frame, such as the choice of
        // language; the main menu must not replace it.
        if (_navigator.currentlyOpenedWindow is null)
            _navigator.SwitchToMainMenu();
    }
}
