/*
 * Builds the routines that lead into a game or the menu: cover the screen, load the scene, swap
 * the current game while it loads, uncover. The swap hangs on Scenes.Loaded, so LoadWithCleanup
 * must be called only once the screen is covered and the load is really to begin. Its game
 * argument decides what is current afterwards; null means none.
 */
namespace Client;

/// <summary>Changes the current game at the moment when the old scene is gone and the new one not yet built.</summary>
public class DefaultSceneManager_core(LoadingSceneView_core loadingSceneView) : PlatformSceneManager_core(loadingSceneView)
{
    public override Routine LoadNewGame(NewGameData newGameData, ISystemsProvider_core? systemsProvider, Action? callbackOnGameLoad,
        bool tutorialGame)
    {
        SetBackgroundService(systemsProvider, true);
        yield return Cover();
        yield return LoadWithCleanup(DefaultGameplaySceneName, tutorialGame ? null : CreateGame(newGameData));
        SetBackgroundService(systemsProvider, false);
        callbackOnGameLoad?.Invoke();
        GlobalPrefs_core.Instance.IncreaseStartedGamesCounter();
        AnalyticsHelper_core.Instance.LogStartGame(newGameData);
        yield return Uncover();
    }

    public override Routine LoadNextGame(ISystemsProvider_core? systemsProvider)
    {
        yield return Cover();
        // The running game is passed as its own successor: the cleanup clears the current instance
        // and then sets this one again.
        yield return LoadWithCleanup(DefaultGameplaySceneName, GameModelBase_core.Instance);
        yield return Uncover();
    }

    public override Routine LoadGameplaySceneWithGameModel(GameModelBase_core gameModel, ISystemsProvider_core? systemsProvider)
    {
        SetBackgroundService(systemsProvider, true);
        yield return Cover();
        yield return LoadWithCleanup(DefaultGameplaySceneName, gameModel);
        SetBackgroundService(systemsProvider, false);
        yield return Uncover();
        AnalyticsHelper_core.Instance.LogLoadGame(gameModel);
    }

    public override Routine LoadMainMenu(bool makeAutoSave, int windowToLoad)
    {
        yield return Cover();
        yield return LoadWithCleanup(DefaultMainMenuSceneName, null, makeAutoSave);
        // OpenMenuWindow ends with hiding the loading screen, so no Uncover follows.
        yield return Wait.Inner(OpenMenuWindow(windowToLoad));
    }

    private Wait LoadWithCleanup(string scene, GameModelBase_core? newGameModel, bool autosave = false)
    {
        Scenes.Loaded += SceneCleanup;
        return Load(scene);

        void SceneCleanup(string loaded)
        {
            EngineLog.Write(LogKind.Note, "Scene Cleanup");
            // Serves one load only; left subscribed, it would swap games again at the next scene.
            Scenes.Loaded -= SceneCleanup;
            // Leaving comes before CleanInstance because saving needs the current game. When a new
            // game takes over, the old one is dropped without this step.
            if (newGameModel is null && GameModelBase_core.Instance is not null)
                LeaveGame(autosave);
            GameModelBase_core.CleanInstance();
            newGameModel?.SetThisInstanceAsCurrent();
        }
    }
}
