namespace Client;

/// <summary>What the local player knows of cards that lie face down.</summary>
internal static class CardSecrets
{
    public static bool WasSeen(CardID card) =>
        GameplayHelper.Instance is { } helper && helper.GetLocalPlayerID() is >= 0 and var player
        && helper.GameModel.CardManager.WasSeenBy(card, player);
}
