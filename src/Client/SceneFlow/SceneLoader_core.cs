/*
 * Takes the requests for scene changes and runs them one after another, as a component kept across
 * scenes. The public methods get a routine from the platform manager and pass it to RunGuarded,
 * which drops it while another guarded change is under way, or to Run, which always queues it. Run
 * chains each change to the latest one, notes whether it came through, and takes the loading
 * screen away if a failure left it standing. The manager is created at its first use and needs the
 * loading view by then.
 */
namespace Client;

/// <summary>
/// Every change of scene starts here. What a player can ask for twice is refused during another such change; all else waits its turn.
/// </summary>
public class SceneLoader_core : Component
{
    public const string prefabPath = "Prefabs/Scene Loader Canvas";

    /// <summary>As a window to load: the main menu itself.</summary>
    public const int MainMenuWindow = -1;

    private static SceneLoader_core? _singletonInstance;

    /// <summary>
    /// Must be set before platformSpecificSceneManager is first read, since the manager takes it
    /// over in its constructor.
    /// </summary>
    protected LoadingSceneView_core _loadingSceneView = null!;

    /// <summary>
    /// The end of the queue: the next change waits for this one and takes its place.
    /// </summary>
    private RoutineHandle _latestLoad;

    public static SceneLoader_core Instance => SingleInstance.Get(ref _singletonInstance, prefabPath)!;

    /// <summary>Until the loading screen of a guarded change has faded out.</summary>
    public bool IsSceneLoading { get; private set; }
    public bool IsLoadingScreenVisible => platformSpecificSceneManager.IsLoadingScreenVisible;
    public bool IsInGameplayScene => platformSpecificSceneManager.IsGameplaySceneActive();

    [field: MaybeNull]
    public PlatformSceneManager_core platformSpecificSceneManager
    {
        get => field ??= InitPlatformSpecificSceneManager();
        set;
    }

    public void LoadNewGame(NewGameData newGameData, ISystemsProvider_core? systemsProvider = null, Action? callbackOnGameLoad = null) =>
        RunGuarded(platformSpecificSceneManager.LoadNewGame(newGameData, systemsProvider, callbackOnGameLoad, tutorialGame: false));

    public void LoadNextGame(ISystemsProvider_core? systemsProvider = null) =>
        RunGuarded(platformSpecificSceneManager.LoadNextGame(systemsProvider));

    public void LoadAutosavedGame(ISystemsProvider_core? systemsProvider = null) =>
        RunGuarded(platformSpecificSceneManager.LoadAutoSaveGame(systemsProvider));

    public void LoadSavedGame(int id, ISystemsProvider_core? systemsProvider = null) =>
        RunGuarded(platformSpecificSceneManager.LoadSavedGame(id, systemsProvider));

    public void LoadMainMenu(bool makeAutoSave, int windowToLoad = MainMenuWindow) =>
        RunGuarded(platformSpecificSceneManager.LoadMainMenu(makeAutoSave, windowToLoad));

    public void ReloadMainMenu() => RunGuarded(platformSpecificSceneManager.ReloadMainMenu());

    public void ReloadGameplayScene(bool multiplayerGame, bool hardReload, ISystemsProvider_core? systemProvider = null)
    {
        DebugLogger_core.LogInfo("Reload gameplay scene");
        // A game that was never saved is its own best copy: the latest save would be another game.
        var saves = SavedGamesManager_core.Instance;
        // With the opened id -1 the current game is reloaded as it is; with id 3, save 3 is read
        // again. A tutorial counts as unsaved whatever the id. If the save can't be read, the null
        // game makes the manager take the latest save.
        var isUnsaved = saves.CurrentOpenedGameId < 0 || GameModelBase_core.Instance is GameModel { WasGameSetupAsTutorial: true };
        var game = multiplayerGame ? null
            : isUnsaved ? GameModelBase_core.Instance
            : saves.GetLocalSavedGameModel(saves.CurrentOpenedGameId);
        Run(platformSpecificSceneManager.ReloadGameplayScene(game, systemProvider, multiplayerGame, hardReload));
    }

    public void ReloadGameplayScene(GameModelBase_core? gameModel, ISystemsProvider_core? systemsProvider = null)
    {
        DebugLogger_core.LogInfo("Reload gameplay scene");
        // A null game matches nothing, so the call then ends with the log line.
        if (gameModel is { GameNetworkMode: var mode })
            Run(platformSpecificSceneManager.ReloadGameplayScene(gameModel, systemsProvider, mode == GameNetworkMode.Online,
                withError: true));
    }

    public void LoadMultiplayerGame(ISystemsProvider_core? systemsProvider)
    {
        // Outside a room there is no game to fetch, so the request is dropped without a message.
        if (systemsProvider is { ClientStateSystem.IsConnectedAndInRoom: true })
            Run(platformSpecificSceneManager.LoadMultiplayerGame(systemsProvider));
    }

    public void LoadMultiplayerIntermediaryScene(bool makeAutoSave, string roomId, ISystemsProvider_core? systemsProvider)
    {
        // Unguarded, and it has to be: the controller at its end may ask for the main menu, and
        // LoadMainMenu would be refused if this change had set IsSceneLoading. The new request
        // queues behind this one, and endsCovered keeps the screen up between them.
        if (systemsProvider is { ClientStateSystem.IsConnected: true })
            Run(platformSpecificSceneManager.LoadIntermediarySceneWithParams(makeAutoSave, roomId, systemsProvider), endsCovered: true);
    }

    public void LoadRoomTesterScene(bool errorOccurred, string errDescription) =>
        Run(platformSpecificSceneManager.LoadRoomTesterScene(errorOccurred, errDescription));

    protected virtual PlatformSceneManager_core InitPlatformSpecificSceneManager() => new DefaultSceneManager_core(_loadingSceneView);

    protected virtual void BeforeNewSceneStartedLoading() => SaveDataHandler_core.SaveAllBytesArrayFromBuffer();

    protected override void Created()
    {
        // A second instance stops here, so that it is neither kept across scenes nor logged as
        // another start.
        if (!SingleInstance.Claim(ref _singletonInstance, this))
            return;
        Objects.KeepAcrossScenes(Object);
        AnalyticsHelper_core.Instance.LogAppOpen();
        AnalyticsHelper_core.Instance.UpdateCurrentPlatform();
    }

    private void RunGuarded(Routine load)
    {
        // The refused routine is an iterator that was never stepped, so nothing of it has
        // happened.
        if (IsSceneLoading)
            return;
        IsSceneLoading = true;
        Run(load, () => IsSceneLoading = false);
    }

    private void Run(Routine load, Action? ended = null, bool endsCovered = false)
    {
        var isThrough = false;
        // Done at the request, not when the change gets its turn in the queue.
        BeforeNewSceneStartedLoading();
        // The argument is read before the assignment, so After gets the former handle. If A runs
        // and B and C are requested, B waits for A and C for B, including any recovery.
        _latestLoad = Scheduler.Run(After(_latestLoad), Object);

        Routine After(RoutineHandle earlier)
        {
            yield return Wait.For(earlier);
            // Scheduled on its own, so that an exception ends Steps but After still goes on to
            // recover.
            yield return Wait.For(Scheduler.Run(Steps(), Object));
            // A screen still covered means that something failed, unless the change is meant to
            // end so and came through. A room change that breaks off halfway has isThrough false
            // and is recovered too.
            if (IsLoadingScreenVisible && !(endsCovered && isThrough))
                yield return Wait.Inner(RecoverFromFailedLoad());
            // After success Steps has made this call already; after a failure the guard opens only
            // here, when the recovery is over.
            if (!isThrough)
                ended?.Invoke();
        }

        // Step by step, because a routine goes on after an inner one that failed.
        Routine Steps()
        {
            // Disposes of the routine even when a step throws, so its own cleanup runs.
            using (load)
            {
                while (load.MoveNext())
                    yield return load.Current;
            }

            isThrough = true;
            ended?.Invoke(); // in the frame in which the player can click again
        }
    }

    /// <summary>Gives the player back the scene that is there, or the menu in place of the empty scene between two rooms.</summary>
    private Routine RecoverFromFailedLoad()
    {
        if (Scenes.IsLoaded(PlatformSceneManager_core.DefaultMultiplayerToMultiplayerIntermediarySceneName))
            yield return Wait.Inner(platformSpecificSceneManager.ReloadMainMenu());
        // Reloading the menu normally hides the screen by itself; this helps when it was not
        // needed or failed as well.
        if (IsLoadingScreenVisible)
            yield return Wait.Inner(_loadingSceneView.HideLoadingScreen());
    }
}
