/*
 * Carries the board choice through a string dictionary: toDict writes both values under the
 * private keys and the dictionary constructor reads them back, so renaming a key makes
 * dictionaries written before unreadable for that value.
 */
namespace Orvane.Logic;

/// <summary>The choice of the board in the set-up menu.</summary>
public sealed record MapSlotData(MapType MapType, MapSelectionType MapSelectionType) : IJsonCustomSerializable
{
    private const string MapTypeKey = "mapType";
    private const string MapSelectionTypeKey = "mapSelectionType";

    public MapSlotData(Dictionary<string, string> dict)
        : this(dict.initObject<MapType>(MapTypeKey), dict.initObject<MapSelectionType>(MapSelectionTypeKey))
    {
    }

    public Dictionary<string, string> toDict()
    {
        var dict = new Dictionary<string, string>();
        dict.AddObject(MapTypeKey, MapType);
        dict.AddObject(MapSelectionTypeKey, MapSelectionType);
        return dict;
    }
}
