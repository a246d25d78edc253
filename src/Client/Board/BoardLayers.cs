namespace Client;

/// <summary>What lies over what on the board, lowest first.</summary>
internal static class BoardLayers
{
    public const int Table = 0, Ground = 1, Terrain = 2, SpaceShadow = 3, SpaceFill = 4, PieceShadow = 5, SpaceStroke = 6, SpaceBorder = 7,
        Standing = 20, Badge = 30, BadgeDigits = 31;
}
