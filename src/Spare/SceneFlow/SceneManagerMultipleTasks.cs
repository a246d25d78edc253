/*
 * Loads the game scene with lists of extra actions run on either side of it. The ways into a game
 * shown here differ only in the model they hand to LoadGame, which fixes the order: model, cover,
 * first actions, scene, second actions, uncover, log. The way back to the menu has its own
 * sequence and runs none of these actions.
 */
namespace Spare;

/// <summary>Work that the loading of a game waits for.</summary>
public interface ILoadingAction
{
    Task Action();
}

/// <summary>
/// Runs tasks before and after the game's scene is loaded. It makes a game current before the load, and never forgets one.
/// </summary>
public sealed class SceneManagerMultipleTasks(LoadingSceneView_core loadingSceneView,
    IReadOnlyList<ILoadingAction> beforeGameplaySceneLoading,
    IReadOnlyList<ILoadingAction> afterGameplaySceneLoading) : PlatformSceneManager_core(loadingSceneView)
{
    /// <summary>
    /// A tutorial passes null, so LoadGame leaves the current model as it is and logs the load
    /// without a game.
    /// </summary>
    public override Routine LoadNewGame(NewGameData newGameData, ISystemsProvider_core? systemsProvider, Action? callbackOnGameLoad,
        bool tutorialGame) =>
        LoadGame(tutorialGame ? null : CreateGame(newGameData));

    public override Routine LoadNextGame(ISystemsProvider_core? systemsProvider) => LoadGame(GameModelBase_core.Instance);

    public override Routine LoadGameplaySceneWithGameModel(GameModelBase_core gameModel, ISystemsProvider_core? systemsProvider) =>
        LoadGame(gameModel);

    public override Routine LoadMainMenu(bool makeAutoSave, int windowToLoad)
    {
        yield return Cover();
        LeaveGame(makeAutoSave);
        yield return Load(DefaultMainMenuSceneName);
        yield return Wait.Inner(OpenMenuWindow(windowToLoad));
    }

    private static Routine RunAll(IReadOnlyList<ILoadingAction> actions)
    {
        // Select is lazy, so an action is not started until the loop has moved on from the one
        // before it.
        foreach (var task in actions.Select(action => action.Action()))
            while (task.Status == TaskStatus.Running)
                yield return Wait.NextFrame;
    }

    private Routine LoadGame(GameModelBase_core? game)
    {
        // Comes before everything else, so the actions and the new scene find this model as the
        // current one.
        game?.SetThisInstanceAsCurrent();
        yield return Cover();
        yield return Wait.Inner(RunAll(beforeGameplaySceneLoading));
        yield return Load(DefaultGameplaySceneName);
        yield return Wait.Inner(RunAll(afterGameplaySceneLoading));
        yield return Uncover();
        AnalyticsHelper_core.Instance.LogLoadGame(game);
    }
}
