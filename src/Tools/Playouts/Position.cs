namespace Tools;

/// <summary>
/// How likely a player is to win from the start of a turn. The weights were fitted to 180,000 such positions and the ends of their
/// games. The last points of health weigh most, and so do the last cards to draw. A lone sidekick counts as much as four together.
/// </summary>
/// <remarks>
/// Whoever fits them anew should give each hero a weight of his own and then drop it. Otherwise sidekicks seem worth little, because
/// heroes who have many are weaker alone.
/// </remarks>
public static class Position
{
    public static float ChanceToWin(GameModel game, int player)
    {
        var lead = 0f;
        foreach (var other in game.Players)
            lead += GameModel.ArePlayersAllies(other.Id, player) ? WorthOf(other) : -WorthOf(other);
        return 1 / (1 + MathF.Exp(-lead));
    }

    private static float WorthOf(Player player)
    {
        var (health, hand, pile) = (player.Heroes[0].HitPointsLeft, player.cardInHand.Count, player.Deck.CardsOnDrawPile.Count);
        var sidekicksAlive = player.SideKicks.Count(sidekick => sidekick.IsAlive);
        return 0.13f * health + 0.17f * Math.Min(health, 10)
            + 0.21f * hand + 0.44f * Math.Min(hand, 3)
            + 0.13f * pile + 0.14f * Math.Min(pile, 10) + 0.37f * Math.Min(pile, 3)
            + (sidekicksAlive == 0 ? 0 : 0.58f * sidekicksAlive / player.SideKicks.Count);
    }
}
