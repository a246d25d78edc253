namespace Client;

/// <summary>The skins that the players of the current game have chosen for their heroes.</summary>
internal static class PlayedSkins
{
    public static SkinType Of(Fighter hero) =>
        hero.GetFirstComponentOfType<Skin_core>() is { } chosen ? EnumsLogic.ToSkinType(chosen.SkinType) : SkinType.Basic;

    /// <summary>The usual skin outside of a game.</summary>
    public static SkinType Of(PlayerCharacterType hero) =>
        GameModel.Instance?.Players.FirstOrDefault(player => player.PlayerCharacterType == hero) is { Heroes: [var played, ..] }
            ? Of(played)
            : SkinType.Basic;

    /// <summary>Special skins are another coat of paint, and have portraits of their own. Plain wood has none.</summary>
    public static bool IsPainted(SkinType skin) => skin is SkinType.EarlyAccessSpecial or SkinType.Eighties;
}
