/*
 * Supplies the routines by which SceneLoader_core changes scenes, and the shared steps they are
 * made of: Cover, Load, Uncover, LeaveGame. A save or an online game is first fetched under the
 * loading screen and then handed to LoadGameplaySceneWithGameModel; when there is none, the way
 * leads to the menu. Subclasses decide how a game and the menu are loaded, and their routines must
 * also take the loading screen away, since the callers here don't. The change between two rooms
 * alone ends covered on purpose.
 */
namespace Client;

/// <summary>The steps of every change of scene. Managers differ in how a game and the menu are loaded.</summary>
public abstract class PlatformSceneManager_core(LoadingSceneView_core loadingSceneView)
{
    public const string DefaultGameplaySceneName = "Gameplay", DefaultMainMenuSceneName = "Menu",
        DefaultRoomTesterSceneName = "RoomsTester";
    public const string DefaultMultiplayerToMultiplayerIntermediarySceneName = "MultiplayerIntermediary";

    protected LoadingSceneView_core LoadingSceneView { get; } = loadingSceneView;

    public bool IsLoadingScreenVisible => LoadingSceneView.IsVisible;

    public virtual bool IsGameplaySceneActive() => Scenes.IsLoaded(DefaultGameplaySceneName);

    public abstract Routine LoadNewGame(NewGameData newGameData, ISystemsProvider_core? systemsProvider, Action? callbackOnGameLoad,
        bool tutorialGame);

    public abstract Routine LoadNextGame(ISystemsProvider_core? systemsProvider);

    public abstract Routine LoadGameplaySceneWithGameModel(GameModelBase_core gameModel, ISystemsProvider_core? systemsProvider);

    public abstract Routine LoadMainMenu(bool makeAutoSave, int windowToLoad);

    public virtual Routine ReloadMainMenu() => LoadMainMenu(false, SceneLoader_core.MainMenuWindow);

    /// <summary>
    /// The read is passed as a function, so that it runs only when LoadSave has covered the screen.
    /// </summary>
    public virtual Routine LoadAutoSaveGame(ISystemsProvider_core? systemsProvider) =>
        LoadSave(SavedGamesManager_core.Instance.GetLastLocalSavedGameModel, systemsProvider);

    public virtual Routine LoadSavedGame(int id, ISystemsProvider_core? systemsProvider) =>
        LoadSave(() => SavedGamesManager_core.Instance.GetLocalSavedGameModel(id), systemsProvider);

    /// <summary>
    /// An online game is fetched from its server again, whatever model is given. A local one
    /// without a model falls back on the latest save.
    /// </summary>
    public virtual Routine ReloadGameplayScene(GameModelBase_core? gameModel, ISystemsProvider_core? systemsProvider, bool multiplayerGame,
        bool withError) =>
        multiplayerGame ? LoadMultiplayerGame(systemsProvider)
        : gameModel is null ? LoadAutoSaveGame(systemsProvider)
        : LoadGameplaySceneWithGameModel(gameModel, systemsProvider);

    public virtual Routine LoadMultiplayerGame(ISystemsProvider_core? systemsProvider)
    {
        yield return Wait.EndOfFrame;
        yield return Cover();
        var online = systemsProvider?.RoomSystem.GameplaySystem;
        online?.LoadGameModelFromServer();
        // Null at any point, from missing systems to a missing copy, leads to the menu below.
        if (online?.OnlineGameModelManager.GetOnlineGameModelCopy() is { } game)
        {
            SavedGamesManager_core.Instance.SaveMultiGameModel(game);
            // This covers the screen a second time, which costs no second fade: the opacity is
            // already 1, so FadeTo only waits for the end of the frame. It also uncovers, so
            // nothing is left to do here.
            yield return Wait.Inner(LoadGameplaySceneWithGameModel(game, systemsProvider));
            yield break;
        }

        // Asked after the failed fetch, because the connection may have gone meanwhile: still
        // connected leads to the lobby, otherwise to the main menu.
        var isConnected = systemsProvider is { ClientStateSystem.IsConnected: true };
        yield return Wait.Inner(LoadMainMenu(false, isConnected ? (int)WindowToLoad.Lobby : SceneLoader_core.MainMenuWindow));
        // Shown only when the menu stands, because a pop-up goes with its scene.
        PopUpWindowWithMessage_core.ShowCloudNotConnectToServerPopUp();
    }

    /// <summary>Ends under the loading screen: the way to the other room asks for the next scene.</summary>
    public virtual Routine LoadIntermediarySceneWithParams(bool makeAutoSave, string roomId, ISystemsProvider_core systemsProvider)
    {
        yield return Cover();
        // Saves if asked and forgets the opened id, but the game stays the current one until the
        // next gameplay or menu load clears it.
        LeaveGame(makeAutoSave);
        yield return Load(DefaultMultiplayerToMultiplayerIntermediarySceneName);
        // No reference is kept: the controller lives on through the events it subscribes to, until
        // it has asked for the next scene.
        new DefaultGameplayToOnlineRoomTransitionController_core(systemsProvider).ProceedJoinToRoom(roomId);
    }

    public virtual Routine LoadRoomTesterScene(bool errorOccurred, string errInfo)
    {
        yield return Cover();
        yield return Load(DefaultRoomTesterSceneName);
        yield return Uncover();
    }

    protected static void SetBackgroundService(ISystemsProvider_core? systemsProvider, bool backgroundServiceOn)
    {
        // Without systems or a connection there is no service to switch, so local games pass
        // through unchanged.
        if (systemsProvider?.ClientStateSystem is { IsConnected: true } state)
            state.SetBackgroundService(backgroundServiceOn);
    }

    protected static void LeaveGame(bool makeAutoSave)
    {
        // Without a wish to save, nothing is written and nothing counts as lost.
        var isLost = makeAutoSave && !GameDataManager_core.MakeAutoSaveSync();
        // An online game is safe on its server.
        if (isLost && GameModelBase_core.Instance is { GameNetworkMode: GameNetworkMode.Local })
            Scheduler.Run(TellOfFailedSave());
        // SceneLoader_core picks the save to reload by this id, so it must not outlive the game it
        // belongs to.
        SavedGamesManager_core.Instance.ResetCurrentOpenedId();
    }

    protected static GameModel CreateGame(NewGameData newGameData) => new(newGameData, new StandardDeckLoader(ContentFolder.Find()));

    protected Wait Cover() => Wait.Inner(LoadingSceneView.ShowLoadingScreen());

    protected Wait Uncover() => Wait.Inner(LoadingSceneView.HideLoadingScreen());

    protected Wait Load(string scene) => Wait.Inner(LoadingSceneView.FillLoadingPercentage(Scenes.LoadAsync(scene)));

    /// <summary>A menu that has opened a window by itself, as at the first start, keeps it.</summary>
    protected Routine OpenMenuWindow(int windowToLoad)
    {
        // Not an iterator: the windows are switched during the call, still under the loading
        // screen, and only the hiding is left for the caller to step through.
        var navigator = Objects.First<MainMenuNavigator_core>();
        if (windowToLoad > (int)WindowToLoad.MainMenu)
            navigator?.SwitchToWindow(windowToLoad);
        // Covers both a request for no special window and a switch that opened none.
        if (navigator is { currentlyOpenedWindow: null })
            navigator.SwitchToMainMenu();
        return LoadingSceneView.HideLoadingScreen();
    }

    private static Routine TellOfFailedSave()
    {
        // Told at once, the message would vanish with the scene that is being left.
        yield return Wait.While(() => SceneLoader_core.Instance.IsSceneLoading);
        PopUpWindowWithMessage_core.Tell("LKey_Last Save Failed");
    }

    private static void SendLogWhenLoadingFailed()
    {
        if (TestSettings_core.TestingDeveloper == TestingDeveloper.NoTests)
        {
            // Sends nothing when the scene has no sender of logs.
            Objects.First<ILogsSender_core>()
                ?.SendLogToServer("[Log wysłany automatycznie po nieudanym wczytaniu pliku]", FeedbackType.AutoLog, sendLastSave: true);
        }
    }

    /// <summary>
    /// Common way of loading a local save: a game that can be read goes on to the gameplay scene,
    /// null is logged and leads back to the main menu.
    /// </summary>
    private Routine LoadSave(Func<GameModelBase_core?> read, ISystemsProvider_core? systemsProvider)
    {
        yield return Cover();
        if (read() is { } game)
        {
            yield return Wait.Inner(LoadGameplaySceneWithGameModel(game, systemsProvider));
            yield break;
        }

        DebugLogger_core.LogInfo("campaignModel is null");
        SendLogWhenLoadingFailed();
        yield return Wait.Inner(ReloadMainMenu());
    }
}
