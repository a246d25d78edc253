namespace Orvane.Logic;

/// <summary>All heroes and boards of the game in the order in which lists show them, with the content packs that bring them.</summary>
public static class ContentCatalogue
{
    public static IReadOnlyList<HeroData> Heroes { get; } =
    [
        new(PlayerCharacterType.AlicePlayer, SkirmoraDLC.BaseGame),
        new(PlayerCharacterType.KingArthurPlayer, SkirmoraDLC.BaseGame),
        new(PlayerCharacterType.SinbadPlayer, SkirmoraDLC.BaseGame),
        new(PlayerCharacterType.MedusaPlayer, SkirmoraDLC.BaseGame),
        new(PlayerCharacterType.LittleRedPlayer, SkirmoraDLC.LittleRed),
        new(PlayerCharacterType.BeowulfPlayer, SkirmoraDLC.Beowulf),
        new(PlayerCharacterType.BigfootPlayer, SkirmoraDLC.Bigfoot),
        new(PlayerCharacterType.RobinHoodPlayer, SkirmoraDLC.RobinHood),
        new(PlayerCharacterType.SherlockHolmesPlayer, SkirmoraDLC.SherlockHolmes),
        new(PlayerCharacterType.DraculaPlayer, SkirmoraDLC.Dracula),
        new(PlayerCharacterType.JekyllHydePlayer, SkirmoraDLC.JekyllHyde),
        new(PlayerCharacterType.InvisibleManPlayer, SkirmoraDLC.InvisibleMan),
    ];

    public static IReadOnlyList<MapData> Maps { get; } =
    [
        new(MapType.Sarpedon, SkirmoraDLC.BaseGame, RuleVariantTeamPlay.Enabled),
        new(MapType.Marmoreal, SkirmoraDLC.BaseGame, RuleVariantTeamPlay.Enabled),
        new(MapType.Zovevu, SkirmoraDLC.Zovevu, RuleVariantTeamPlay.Disabled),
        new(MapType.Sherwood, SkirmoraDLC.SherwoodForest, RuleVariantTeamPlay.Disabled),
        new(MapType.Yukon, SkirmoraDLC.Yukon, RuleVariantTeamPlay.Disabled),
        new(MapType.Soho, SkirmoraDLC.Soho, RuleVariantTeamPlay.Enabled),
        new(MapType.BaskervilleManor, SkirmoraDLC.BaskervilleManor, RuleVariantTeamPlay.Enabled),
    ];
}
