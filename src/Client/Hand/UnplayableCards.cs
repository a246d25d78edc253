namespace Client;

/// <summary>Finds the words for why the rules don't offer a card.</summary>
public static class UnplayableCards
{
    public static string GetReason(GameModel game, CardID id) => "";
}
