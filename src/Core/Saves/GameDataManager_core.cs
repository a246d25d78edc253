namespace Core;

/// <summary>Saves the game that the program is showing. The files are written on another thread.</summary>
public static class GameDataManager_core
{
    public static void MakeAutoSave()
    {
        if (GameModelBase_core.Instance is not { } game)
            return;
        if (game.GameNetworkMode == GameNetworkMode.Online)
            SavedGamesManager_core.Instance.SaveMultiGameModel(game);
        else if (game.GameNetworkMode == GameNetworkMode.Local)
            SavedGamesManager_core.Instance.SaveLocalGameModel(game);
    }
}
