namespace Orvane.Logic;

/// <summary>All heroes and boards of the game in the order in which lists show them, with the content packs that bring them.</summary>
public static class ContentCatalogue
{
    public static IReadOnlyList<HeroData> Heroes { get; } = [.. HeroTable.All.Select(hero => new HeroData(hero.Hero, hero.Pack))];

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
