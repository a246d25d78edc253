namespace Client;

/// <summary>Tells crash reports and feedback which game is being played.</summary>
public static class AnalyticsHelperExtensions
{
    /// <param name="game">It has just been started or loaded.</param>
    /// <param name="timeLimit">The name of the room's time limit, for an online game.</param>
    public static void SetStartOrLoadGameKeys(GameModel game, string timeLimit = "")
    {
        var keys = new Dictionary<string, string>
        {
            ["Map Name"] = game.MapType.ToString(),
            ["Online_Game"] = game.GameNetworkMode.ToString(),
            ["Players_Count"] = $"{game.Players.Count}",
        };
        foreach (var (index, player) in game.Players.Cast<Player>().Index())
            keys[$"Player {index} Type"] = $"{player.PlayerType} {player.PlayerCharacterType}";
        keys["Time Limit"] = game.GameNetworkMode == GameNetworkMode.Online ? timeLimit : "";
        keys["Tutorial Data"] = game.IsTutorialMode ? "Tutorial Start" : "Disabled";
        AnalyticsHelper_core.Instance.SetCrashReportKeys(keys);
        AnalyticsHelper_core.Instance.RefreshSettingsKeys();
    }
}
