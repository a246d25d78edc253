namespace Client;

/// <summary>
/// Which player stands in which of the four places of a line-up. The two on a side are a team; a duel takes the inner places.
/// </summary>
public static class Seating
{
    public const int Places = 4;

    /// <summary>The place of each player, in the order of the players.</summary>
    public static IReadOnlyList<int> PlacesOf(RuleVariantTeamPlay mode) => mode == RuleVariantTeamPlay.Enabled ? [0, 3, 1, 2] : [1, 2];

    public static bool IsOnTheRight(int place) => place >= Places / 2;
}
