namespace Tools.Play;

/// <summary>
/// How likely a player is to win from the start of a turn. The weights were fitted to some 55,000 such positions and the ends of
/// their games: the last points of health weigh most, and so do the last cards to draw.
/// </summary>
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
        return 0.07f * health + 0.21f * Math.Min(health, 10)
            + 0.16f * hand + 0.28f * Math.Min(hand, 3)
            + 0.07f * pile + 0.16f * Math.Min(pile, 10) + 0.51f * Math.Min(pile, 3)
            + 0.09f * player.SideKicks.Count(sidekick => sidekick.IsAlive);
    }
}
