namespace Orvane.Logic;

/// <summary>A hero of the catalogue and the content pack that brings it.</summary>
public sealed record HeroData(PlayerCharacterType HeroType, SkirmoraDLC SkirmoraDLC);

/// <summary>A board of the catalogue, its content pack, and whether four players can play on it.</summary>
public sealed record MapData(MapType MapType, SkirmoraDLC DLC, RuleVariantTeamPlay RuleVariantTeamPlay);
