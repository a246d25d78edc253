namespace Client;

/// <summary>The boards with their packs, and which of them can be played.</summary>
public static class MapDataHelper
{
    public static IReadOnlyList<MapData> MapList => ContentCatalogue.Maps;

    public static MapData? GetMap(MapType map) => MapList.FirstOrDefault(data => data.MapType == map);

    /// <summary>Teams need a board that is large enough.</summary>
    public static List<MapType> GetAvailableMapTypes(RuleVariantTeamPlay teamPlay) =>
    [
        .. MapList.Where(data => DLCManagerSkirmora.Instance.IsDLCAvailableReleaseWise(data.DLC)
            && (teamPlay != RuleVariantTeamPlay.Enabled || data.RuleVariantTeamPlay == teamPlay)).Select(data => data.MapType),
    ];
}
