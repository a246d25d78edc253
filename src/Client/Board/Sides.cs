namespace Client;

/// <summary>
/// Friend and foe as the person at the screen sees them: light and dark, the strongest contrast there is. Red and blue mean attack and
/// defense.
/// </summary>
public static class Sides
{
    public static bool IsFoe(Fighter fighter) => IsFoe(fighter.fighterID.PlayerID);

    public static bool IsFoe(int playerId) =>
        GameModel.Instance is { } game && !GameModel.ArePlayersAllies(playerId, FindViewer(game));

    public static Color ColorOf(bool isFoe) => isFoe ? Theme.Ink : Theme.Cream;

    // Where people share one screen, the pieces keep the sides of the first of them.
    private static int FindViewer(GameModel game) =>
        game.GameNetworkMode == GameNetworkMode.Online && GameplayHelper.Instance?.GetLocalPlayerID() is { } local and >= 0
            ? local
            : game.Players.FirstOrDefault(player => player.PlayerType == PlayerType.Human)?.Id ?? 0;
}
