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

    /// <summary>Returns when the game is on the disk; false when it could not be written.</summary>
    public static bool MakeAutoSaveSync()
    {
        var saved = MakeAutoSave();
        SaveDataHandler_core.SaveAllBytesArrayFromBuffer();
        return saved.Result;
    }

    /// <summary>A place for a copy beside the slots, such as BACKLOG_AUTOSAVE_FS_MULTI.gam.</summary>
    public static string GetPathForAutoSaveFile(bool backlog, bool formatted, bool online) => SaveDataHandler_core.GetPathForFile(
        $"{(backlog ? "BACKLOG_" : "")}AUTOSAVE{(formatted ? "_FS" : "")}{(online ? "_MULTI" : "")}.gam");
}
