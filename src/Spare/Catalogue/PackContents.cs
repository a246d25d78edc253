/*
 * Answers by filtering the full hero and map lists on each call, so every result is a new list in
 * catalogue order, and empty when nothing belongs to the pack. The type lists are built from the
 * data lists, so both keep the same order.
 */
namespace Spare;

/// <summary>Which pack a board comes from, and which heroes and boards a pack holds.</summary>
public static class PackContents
{
    extension(HeroDataHelper)
    {
        public static List<HeroData> GetHeroesDataForSkirmoraDLC(SkirmoraDLC pack) =>
            [.. HeroDataHelper.HeroesList.Where(data => data.SkirmoraDLC == pack)];

        public static List<PlayerCharacterType> GetHeroesForSkirmoraDLC(SkirmoraDLC pack) =>
            HeroDataHelper.GetHeroesDataForSkirmoraDLC(pack).ConvertAll(data => data.HeroType);
    }

    extension(MapDataHelper)
    {
        // An unknown map gives Invalid, just as null data would.
        public static SkirmoraDLC GetDLCForMapType(MapType map) => MapDataHelper.GetMap(map)?.DLC ?? SkirmoraDLC.Invalid;

        public static List<MapData> GetMapDataListForDLC(SkirmoraDLC pack) => [.. MapDataHelper.MapList.Where(data => data.DLC == pack)];

        public static List<MapType> GetMapTypeListForDLC(SkirmoraDLC pack) =>
            MapDataHelper.GetMapDataListForDLC(pack).ConvertAll(data => data.MapType);
    }
}
