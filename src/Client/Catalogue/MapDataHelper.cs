namespace Client;

/// <summary>The boards with their packs, and which of them can be played.</summary>
public static class MapDataHelper
{
    public static IReadOnlyList<MapData> MapList => ContentCatalogue.Maps;

    public static MapData? GetMap(MapType map) => MapList.FirstOrDefault(data => data.MapType == map);

    public static SkirmoraDLC GetDLCForMapType(MapType map) => GetMap(map)?.DLC ?? SkirmoraDLC.Invalid;

    public static List<MapData> GetMapDataListForDLC(SkirmoraDLC pack) => [.. MapList.Where(data => data.DLC == pack)];

    public static List<MapType> GetMapTypeListForDLC(SkirmoraDLC pack) => GetMapDataListForDLC(pack).ConvertAll(data => data.MapType);

    /// <summary>Teams need a board that is large enough.</summary>
    public static List<MapType> GetAvailableMapTypes(RuleVariantTeamPlay teamPlay) =>
    [
        .. MapList.Where(data => DLCManagerSkirmora.Instance.IsDLCAvailableReleaseWise(data.DLC)
            && (teamPlay != RuleVariantTeamPlay.Enabled || data.RuleVariantTeamPlay == teamPlay)).Select(data => data.MapType),
    ];
}
