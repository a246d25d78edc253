using Orvane.Logic.ObjectCore;

namespace Core;

/// <summary>Saves the game that the program is showing. The files are written on another thread.</summary>
public static class GameDataManager_core
{
    /// <returns>False, once it is known, when the game could not be written.</returns>
    public static Task<bool> MakeAutoSave() => GameModelBase_core.Instance switch
    {
        // A tutorial is never continued, and must not take the place of the game that the player has saved.
        GameModel_core { WasGameSetupAsTutorial: true } => Task.FromResult(true),
        { GameNetworkMode: GameNetworkMode.Online } game => SavedGamesManager_core.Instance.SaveMultiGameModel(game),
        { GameNetworkMode: GameNetworkMode.Local } game => SavedGamesManager_core.Instance.SaveLocalGameModel(game),
        _ => Task.FromResult(true),
    };
}
