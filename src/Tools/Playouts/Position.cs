namespace Tools.Play;

/// <summary>
/// How likely a player is to win from the start of a turn. The weights were fitted to some 6,000 such positions and the ends of their
/// games: the last points of health weigh most, and so do the last cards to draw.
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
        var worth = 0.11f * health + 0.26f * Math.Min(health, 6)
            + 0.13f * Math.Min(hand, 3) + 0.12f * Math.Min(hand, 5)
            + 0.29f * Math.Min(pile, 6) + (pile > 0 ? 1.3f : 0);
        var sidekicks = 0;
        foreach (var sidekick in player.SideKicks)
        {
            if (sidekick.IsAlive)
                worth += (sidekicks++ == 0 ? 0.4f : 0.1f) + 0.035f * sidekick.HitPointsLeft;
        }

        return worth;
    }
}
