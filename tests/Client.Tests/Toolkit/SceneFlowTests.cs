/*
 * Loads scenes back and forth through the real loader and checks that games, memory, the input
 * lock and the loading screen come out right. The constructor registers light scenes under the
 * names "Menu" and "Gameplay", opens the menu and then starts counting loads. Most tests start a
 * load, step frames until the screen is free and look at the current scene and game model. One of
 * them replaces the gameplay scene by the full one, and another exchanges the loader's scene
 * manager.
 */
namespace Client.Tests;

public sealed class SceneFlowTests : ToolkitTest
{
    private int _loads;

    public SceneFlowTests()
    {
        Scenes.Register("Menu", MenuPartsScene.Build);
        Scenes.Register("Gameplay", WindowsScene.Build);
        Open("Menu");
        // Subscribed after the menu is open, so that first load is not counted.
        Scenes.Loaded += _ => _loads++;
    }

    private static SceneLoader_core Loader => SceneLoader_core.Instance;

    [Fact]
    public void Fifty_times_there_and_back_while_everything_is_pressed_piles_nothing_up()
    {
        var chance = new Random(1);
        var left = new List<WeakReference>();
        var settled = 0L;
        for (var round = 0; round < 50; round++)
        {
            // The first 20 rounds may fill caches; growth is measured from here on, over the
            // remaining 30.
            if (round == 20)
                settled = GC.GetTotalMemory(forceFullCollection: true);
            Loader.LoadNewGame(TestSettings.GetTestGameData());
            PressUntilLoaded(chance);
            Assert.True(Loader.IsInGameplayScene && GameModel.Instance is not null);
            Remember(left);
            Loader.LoadMainMenu(makeAutoSave: false);
            PressUntilLoaded(chance);
            Assert.Null(GameModel.Instance);
            Remember(left);
        }

        // Memory may shrink by any amount but grow by no more than a million bytes.
        Assert.InRange(GC.GetTotalMemory(forceFullCollection: true) - settled, long.MinValue, 1_000_000);
        // Fifty rounds with two loads each make 100; a press that started a load of its own would
        // raise the number.
        Assert.Equal(100, _loads);
        // The last entry is the focus area of the menu that is open now. It must be the sole
        // survivor: the other scenes' objects have to be collectable, and a reference made from a
        // null game counts as dead.
        Assert.Same(left[^1], Assert.Single(left, thing => thing.IsAlive));
    }

    [Fact]
    public void A_game_is_saved_on_leaving_and_goes_on_from_there()
    {
        Scenes.Register("Gameplay", GameplayScene.Build);
        Load(() => Loader.LoadNewGame(TestSettings.GetTestGameData()));
        var game = GameModel.Instance!;
        Load(() => Loader.LoadMainMenu(makeAutoSave: true, (int)WindowToLoad.Settings));
        Assert.Equal("Options", Objects.First<MainMenuNavigator>()!.currentlyOpenedWindow!.Object.Name);
        Assert.Equal(-1, SavedGamesManager_core.Instance.CurrentOpenedGameId);
        Load(() => Loader.LoadAutosavedGame());
        // A different instance with the same name and map shows that the game was read back from
        // the save and not just kept in memory.
        Assert.NotSame(game, GameModel.Instance);
        Assert.Equal((game.GameName, game.MapType), (GameModel.Instance!.GameName, GameModel.Instance.MapType));
    }

    [Fact]
    public void Whatever_can_be_clicked_after_the_loading_screen_does_what_it_says()
    {
        Loader.LoadMainMenu(makeAutoSave: false);
        // Waiting for the lock first matters: a wait for the free screen alone could end before
        // the load has locked anything.
        Until(() => OrvaneInputManager.Instance.IsLocked);
        Until(() => !OrvaneInputManager.Instance.IsLocked);

        // Starts in the very frame in which input is freed, with no settling, so a request that
        // comes this early must not be swallowed.
        Loader.LoadNewGame(TestSettings.GetTestGameData());
        Until(() => Loader.IsInGameplayScene);
    }

    [Theory]
    [InlineData("save")]
    [InlineData("online")]
    public void A_game_that_is_not_there_ends_in_the_menu_with_the_screen_free(string source)
    {
        Load(source == "save" ? () => Loader.LoadAutosavedGame() : () =>
            Loader.ReloadGameplayScene(multiplayerGame: true, hardReload: true));
        // Both cases end in the menu, but just the online one explains itself with a pop-up.
        Assert.Equal(("Menu", source == "online"), (Scenes.Current, PopUpWindow.IsAnyPopupInstanceVisible()));
    }

    [Fact]
    public void A_load_that_throws_frees_the_screen_and_the_next_one_works()
    {
        ExpectFault("broken load");
        Loader.LoadNewGame(TestSettings.GetTestGameData(), callbackOnGameLoad: () => throw new InvalidOperationException("broken load"));
        // A fixed number of frames is stepped here, and the state is then checked outright, so a
        // screen that stays blocked shows up in the next assertion.
        EngineHost.Step(240);
        Assert.Equal((false, false, false), (Loader.IsSceneLoading, Loader.IsLoadingScreenVisible, OrvaneInputManager.Instance.IsLocked));
        Load(() => Loader.LoadMainMenu(makeAutoSave: false));
        Assert.Equal("Menu", Scenes.Current);
    }

    [Fact]
    public void The_other_managers_load_a_game_too()
    {
        var view = Loader.Object.GetInChildren<LoadingSceneView_core>()!;
        var (before, after, console) = (new Work(), new Work(), new DefaultSwitchSceneManager_core(view));
        Loader.platformSpecificSceneManager = new SceneManagerMultipleTasks(view, [before], [after]);
        Load(() => Loader.LoadNewGame(TestSettings.GetTestGameData()));
        // The two actions noted different scenes, so the first ran before the switch and the
        // second after it.
        Assert.Equal(("Menu", "Gameplay"), (before.Scene, after.Scene));

        var game = GameModel.Instance;
        Loader.platformSpecificSceneManager = console;
        Loader.ReloadGameplayScene(multiplayerGame: false, hardReload: false);
        // The count has to be seen at 2 before it is awaited at 0, or a reload that never raised
        // it would pass as well.
        Until(() => console.enabledBoostCount == 2);
        Until(() => console.enabledBoostCount == 0);
        // A reload that is not hard keeps the running game.
        Assert.Same(game, GameModel.Instance);
    }

    private static void Load(Action start)
    {
        start();
        // These frames let the loading screen appear; without them the wait below could find it
        // still hidden and return before the load has begun.
        EngineHost.Step(2);
        Until(() => !Loader.IsLoadingScreenVisible);
        EngineHost.Step(2);
    }

    /// <summary>
    /// Weak references watch the objects without keeping them alive, which the check for leftovers
    /// depends on.
    /// </summary>
    private static void Remember(List<WeakReference> left) =>
        left.AddRange(new WeakReference(GameModel.Instance), new WeakReference(Objects.First<FocusArea>()));

    private static void PressUntilLoaded(Random chance)
    {
        while (Loader.IsSceneLoading)
        {
            // Asks for yet another load while one is running; it has to be ignored, as the count
            // of loads confirms.
            Loader.ReloadMainMenu();
            ScriptedInput.MoveTo(new Vector2(chance.Next(1920), chance.Next(1080)));
            ScriptedInput.Click();
            ScriptedInput.Key(chance.GetItems([Key.Escape, Key.Return, Key.Space, Key.Down], 1)[0]);
            ScriptedInput.Pad(chance.GetItems(Enum.GetValues<PadButton>(), 1)[0]);
            ScriptedInput.Pad(PadButton.A);
        }
    }

    private sealed class Work : ILoadingAction
    {
        public string Scene { get; private set; } = "";

        public Task Action()
        {
            Scene = Scenes.Current;
            return Task.CompletedTask;
        }
    }
}
