/*
 * Wraps each scene load that it overrides in a counter and logs every change of it. The overrides
 * pass their arguments to the base class and hand the resulting routine to Boosted, which raises
 * the count, runs the load to its end and lowers the count again. A new kind of load has to go
 * through Boosted too, or it will not be counted.
 */
namespace Spare;

/// <summary>For a console whose processor can be boosted: it counts the loads that want the boost.</summary>
public sealed class DefaultSwitchSceneManager_core(LoadingSceneView_core loadingSceneView) : DefaultSceneManager_core(loadingSceneView)
{
    public int enabledBoostCount { get; private set; }

    public override Routine LoadNewGame(NewGameData newGameData, ISystemsProvider_core? systemsProvider, Action? callbackOnGameLoad,
        bool tutorialGame) =>
        Boosted(base.LoadNewGame(newGameData, systemsProvider, callbackOnGameLoad, tutorialGame));

    public override Routine LoadNextGame(ISystemsProvider_core? systemsProvider) => Boosted(base.LoadNextGame(systemsProvider));

    public override Routine LoadAutoSaveGame(ISystemsProvider_core? systemsProvider) => Boosted(base.LoadAutoSaveGame(systemsProvider));

    public override Routine LoadSavedGame(int id, ISystemsProvider_core? systemsProvider) =>
        Boosted(base.LoadSavedGame(id, systemsProvider));

    public override Routine LoadMultiplayerGame(ISystemsProvider_core? systemsProvider) =>
        Boosted(base.LoadMultiplayerGame(systemsProvider));

    public override Routine LoadGameplaySceneWithGameModel(GameModelBase_core gameModel, ISystemsProvider_core? systemsProvider) =>
        Boosted(base.LoadGameplaySceneWithGameModel(gameModel, systemsProvider));

    public override Routine LoadMainMenu(bool makeAutoSave, int windowToLoad) => Boosted(base.LoadMainMenu(makeAutoSave, windowToLoad));

    public override Routine ReloadMainMenu() => Boosted(base.ReloadMainMenu());

    public override Routine ReloadGameplayScene(GameModelBase_core? gameModel, ISystemsProvider_core? systemsProvider, bool multiplayerGame,
        bool withError) =>
        Boosted(base.ReloadGameplayScene(gameModel, systemsProvider, multiplayerGame, withError: false));

    /// <summary>
    /// As an iterator, this does nothing until the routine is first stepped, so the count rises
    /// when the load starts running and not when it is requested. Both logs show the count after
    /// the change: a single load logs 1 and then 0, while two that overlap log 1, 2, 1, 0.
    /// </summary>
    private Routine Boosted(Routine load)
    {
        DebugLogger_core.LogInfo($"enabledBoostCount: {++enabledBoostCount}");
        yield return Wait.Inner(load);
        DebugLogger_core.LogInfo($"disableBoostCPU: {--enabledBoostCount}");
    }
}
