namespace Client;

/// <summary>Friend and foe as the person at the screen sees them.</summary>
public static class Sides
{
    private static readonly Color Friend = Color.Hex("2F7DE1"), Foe = Color.Hex("DE2A2A");

    public static bool IsFoe(Fighter fighter) =>
        GameModel.Instance is { } game && !GameModel.ArePlayersAllies(fighter.fighterID.PlayerID, FindViewer(game));

    public static Color ColorOf(bool isFoe) => isFoe ? Foe : Friend;

    // Where people share one screen, the pieces keep the sides of the first of them.
    private static int FindViewer(GameModel game) =>
        game.GameNetworkMode == GameNetworkMode.Online && GameplayHelper.Instance?.GetLocalPlayerID() is { } local and >= 0
            ? local
            : game.Players.FirstOrDefault(player => player.PlayerType == PlayerType.Human)?.Id ?? 0;
}
