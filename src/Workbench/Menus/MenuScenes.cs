/*
 * Registers scenes that build the menus and go straight to one window, with made-up choices,
 * statistics or promotions where the window needs them. At serves windows that the menu scene
 * already holds, and Added builds one under the navigator first. Both post the switch to the main
 * thread after MenuScene.Build has returned. Whatever the menus should find on being built, such
 * as preferences or a stored file, has to be set before that call, which is what At's "before" is
 * for. Asking, SetUp and Seat make the parameters, and the skin carousel stands on a canvas
 * without the menus.
 */
using static Orvane.Logic.Enums.PlayerCharacterType;

namespace Workbench;

/// <summary>The scene of the menus, opened at each of its windows.</summary>
public static class MenuScenes
{
    /// <summary>
    /// Three filled seats and an empty one, so team windows show both kinds. The same seats go into
    /// the preferences and, through SetUp, into the map and summary windows.
    /// </summary>
    private static readonly PlayerSlotData[] Teams =
    [
        Seat(KingArthurPlayer, PlayerType.Human), Seat(MedusaPlayer, PlayerType.AIHard), Seat(SherlockHolmesPlayer, PlayerType.AIMedium),
        PlayerSlotData.Empty(PlayerType.AIEasy),
    ];

    public static void Register()
    {
        Scenes.Register("menu", () => MenuScene.Build());
        Scenes.Register("menu-update", () =>
        {
            // The version data must be processed before the menus are built, so that they start
            // with the update already required.
            GameVersionManager.Instance.processVersionData(new(OnlineMultiplayerState: OnlineMultiplayerState.UpdateRequired));
            MenuScene.Build();
        });
        At<LocalGameWindow>("menu-local-game");
        At<LocalGameWindow>("menu-local-teams", before: () =>
        {
            GlobalPrefs_core.Instance.SetPrefferedGameModeData(RuleVariantTeamPlay.Enabled);
            GlobalPrefs_core.Instance.SetPreferredPlayersSlotsData(Teams);
        });
        At<ChooseHeroWindow>("menu-hero-choice", Asking(SinbadPlayer));
        // Asking lists LittleRed as already chosen in each case, so asking for her shows a hero
        // who is taken, while Sinbad above is free.
        At<ChooseHeroWindow>("menu-hero-taken", Asking(LittleRedPlayer));
        At<ChooseHeroWindow>("menu-hero-random", Asking(Invalid));
        Scenes.Register("menu-skin-carousel", BuildSkinCarousel);
        Added("menu-hero-grid", ChooseHeroGridWindow.Build,
            Asking(JekyllHydePlayer, AlreadyChoosenHeroesSelectionRestrictions.ChoosingForbidden));
        Added("menu-hero-description", HeroDescriptionWindow.Build, new HeroToShow(SherlockHolmesPlayer));
        Added("menu-pack-boards", BuildPackBoards, new HeroToShow(SinbadPlayer));
        At<ChooseMapWindow>("menu-map-choice", SetUp(RuleVariantTeamPlay.Disabled, MapType.Invalid));
        At<ChooseMapWindow>("menu-map-choice-teams", SetUp(RuleVariantTeamPlay.Enabled, MapType.Invalid));
        At<LocalGameSummaryWindow>("menu-summary", SetUp(RuleVariantTeamPlay.Disabled, MapType.Sarpedon));
        At<LocalGameSummaryWindow>("menu-summary-teams", SetUp(RuleVariantTeamPlay.Enabled, MapType.BaskervilleManor));
        At<SettingsWindow>("menu-settings");
        At<ResolutionSettingsWindow>("menu-resolution");
        At<SelectLanguageWindow>("menu-language");
        At<FeedbackWindow>("menu-feedback");
        At<CreditsWindow>("menu-credits");
        At<PromotionWindow>("menu-promotion", before: StorePromotions);
        At<ExpansionsWindow>("menu-collection");
        At<HeroOverviewWindow>("menu-heroes", new HeroToShow(JekyllHydePlayer));
        At<HeroDecklistWindow>("menu-deck", new HeroToShow(KingArthurPlayer));
        At<StatisticsAndAchievementsWindow>("menu-record-empty");
        At<StatisticsAndAchievementsWindow>("menu-record", before: PlayManyGames);
        // Posted, unlike in "menu-record": the statistics then rise once the menus stand. The post
        // is made before the one that switches the window, so it is queued ahead of it.
        At<StatisticsAndAchievementsWindow>("menu-achievements", before: () => MainThread.Post(PlayManyGames), tab: 1);
        At<ExpansionsWindow>("menu-boards", tab: 1);
        At<RulebookWindow>("menu-rulebook", new RuleToShow("LKey_Battlefield Category"));
        At<RulebookWindow>("menu-rulebook-controls", new RuleToShow("LKey_Controls"));
        At<RulebookWindow>("menu-rulebook-screen", new RuleToShow("LKey_Screen Elements Category"));
        At<RulebookWindow>("menu-rulebook-hero", new RuleToShow("LKey_HeroName_JekyllHyde"));
        At<RulebookWindow>("menu-rulebook-cards", new RuleToShow("LKey_Card Anatomy Paragraph"));
        At<RulebookWindow>("menu-rulebook-boards", new RuleToShow("LKey_Maps"));
        At<RulebookWindow>("menu-rulebook-stats", new RuleToShow("LKey_Fighter Stats Category"));
        At<RulebookWindow>("menu-rulebook-combat", new RuleToShow("LKey_Combat"));
        At<RulebookWindow>("menu-rulebook-doors", new RuleToShow("LKey_Doors Category"));
        Scenes.Register("menu-tutorial", () =>
        {
            // Progress is stored before the menus are built, so the tutorial window can show a
            // chapter as complete.
            TutorialProgress.SetChapterAsComplete(TutorialChapters.Arc, 1);
            var navigator = MenuScene.Build();
            MainThread.Post(() => navigator.SwitchFromDefaultScreenToWindow(navigator.tutorialWindow!));
        });
        Scenes.Register("menu-report", () =>
        {
            // The report window needs the log sender that sits on the navigator's object, so the
            // menus are built first even though another window is shown.
            var sender = MenuScene.Build().Object.Get<LogsSender_core>();
            MainThread.Post(() => ReportWindow_core.Build().OpenWindow(sender, "Somebody With A Long Name", "7"));
        });
        Scenes.Register("menu-strength", () =>
        {
            MenuScene.Build();
            MainThread.Post(() => PopupWithAITypeSelection.Instance.Show(null));
        });
    }

    /// <summary>
    /// The order is fixed: "before", then the menus, then the posted switch, then the click on a
    /// tab. A window of type T must be among the navigator's children, or the switch gets null.
    /// </summary>
    private static void At<T>(string scene, WindowParameters? parameters = null, Action? before = null, int tab = 0)
        where T : MainMenuWindowTemplate_core =>
        Scenes.Register(scene, () =>
        {
            before?.Invoke();
            var navigator = MenuScene.Build();
            // Windows not yet opened are inactive, so the search has to include inactive objects.
            var window = navigator.Object.GetInChildren<T>(inactive: true)!;
            MainThread.Post(() => navigator.SwitchFromDefaultScreenToWindow(window, parameters));
            // Tab 0 gets no click. For others the click waits 0.4, so that the posted switch comes
            // first; a window without a TabsListView is left alone.
            if (tab > 0)
                Scheduler.CallLater(0.4f, () => window.Object.GetInChildren<TabsListView>()?.ClickOnTab(tab));
        });

    /// <summary>A window that the scene of the menus does not hold.</summary>
    private static void Added(string scene, Func<SceneObject, MainMenuWindowTemplate_core> build, WindowParameters parameters) =>
        Scenes.Register(scene, () =>
        {
            var navigator = MenuScene.Build();
            // The next line gives a HeroDescriptionWindow the menus' own deck window, since one
            // built here has no link to it. For other windows the cast yields null and the
            // assignment is skipped.
            var window = build(navigator.Object);
            (window as HeroDescriptionWindow)?.heroDecklistWindow = navigator.Object.GetInChildren<HeroDecklistWindow>(inactive: true);
            MainThread.Post(() => navigator.SwitchFromDefaultScreenToWindow(window, parameters));
        });

    private static void BuildSkinCarousel() => Ui.GameCanvas("Skins", 0, canvas =>
    {
        Ui.Shade(canvas, Theme.Night);
        Ui.Page(canvas, page =>
        {
            var skins = SmallSizeSkinSelectionWindow.Build(page);
            // The window's own event is led back to its selection, because no menu stands around
            // it to answer a change of skin. Options are set up before one of them is selected.
            skins.OnSelectedSkinChanged += skins.SetSlotSelected;
            skins.SetupOptionsForHero(SinbadPlayer);
            skins.SetSlotSelected(SkinType.Basic);
        });
    });

    private static HeroDescriptionWindow BuildPackBoards(SceneObject parent)
    {
        var window = HeroDescriptionWindow.Build(parent);
        // Index pairs each map with its position, so the slots are placed at 440 and 440 + 156 =
        // 596. The window must contain an object named "Page".
        foreach (var (index, map) in new[] { MapType.BaskervilleManor, MapType.Zovevu }.Index())
            DLCMapDescriptionSlot.Build(window.Object.Find("Page")!).Box(64, 440 + index * 156).SetupMapSlot(MapDataHelper.GetMap(map)!);
        return window;
    }

    private static void PlayManyGames()
    {
        var statistics = PlayerStatisticsAndAchievementsManager.Instance.StatisticsController;
        // Covers the ids from 0 up to and including the one for battles at Soho. Every fifth gets
        // a large number and the rest small ones: 5 gives 1205, 6 gives 6, 7 gives 0. Values are
        // increased, not set, so a second call adds to them.
        for (var id = 0; id <= StatsHelper.GetBattlesAtMapStatIDByMapType(MapType.Soho); id++)
            statistics.IncreaseStatValue(statistics.GetStatKeyName(id), id % 5 == 0 ? 1200 + id : id % 7);
    }

    /// <summary>
    /// Has to run before the menus are built, as "menu-promotion" does. The second entry leaves out
    /// price, description, address and icon, so the window is also seen with values missing.
    /// </summary>
    private static void StorePromotions() => SaveDataHandler_core.SaveStringToFile("""
        { "PromotionsList": [
          { "GameTitle": "A Game of the Server's Operator", "Price": "4.99", "CrossPromoType": 1, "PromoURL": "https://example.org/",
            "GameDescription": "Whoever runs a server may name other games here, each with a picture, a price and a page.",
            "MainImageURL": "game_picture", "IconURL": "game_icon" },
          { "GameTitle": "Another One", "CrossPromoType": 3, "MainImageURL": "game_picture" } ] }
        """, SaveDataHandler_core.GetPathForFile("promotionInfoList.json"));

    private static PlayerSlotData Seat(PlayerCharacterType hero, PlayerType type) =>
        new(hero, HeroSelectionType.NotRandom, type, SkinType.Basic);

    /// <summary>
    /// Defaults describe the usual request: taken heroes may still be chosen. The grid scene passes
    /// ChoosingForbidden to show the other rule.
    /// </summary>
    private static HeroChoice Asking(PlayerCharacterType hero,
        AlreadyChoosenHeroesSelectionRestrictions taken = AlreadyChoosenHeroesSelectionRestrictions.ChoosingAllowed) =>
            new(Requester: null)
            {
                InitialySelectedHero = Seat(hero, PlayerType.Human),
                AlreadyChoosenHeroes = [LittleRedPlayer],
                AlreadyChoosenRestrictions = taken,
                SelectionRestrictions = HeroSelectionRestrictions.RandomSelectionAllowed,
            };

    /// <summary>
    /// The spread makes a new list for each call, so a window that replaces a slot in it does not
    /// change Teams. MapType.Invalid stands for no map chosen yet.
    /// </summary>
    private static GameToSetUp SetUp(RuleVariantTeamPlay mode, MapType map) => new(new NewGameViewData
    {
        RuleVariantTeamPlay = mode,
        PlayerSlotDatas = [.. Teams],
        MapSlotData = new(map, MapSelectionType.NotRandom),
    });
}
