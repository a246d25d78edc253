namespace Client;

/// <summary>
/// Widens the disc of a space while a piece stands on it, so that its zones, which decide ranged attacks, can still be read.
/// </summary>
internal sealed class ZoneCollar : Component
{
    /// <summary>Where two zones meet on a printed disc.</summary>
    private const float SplitAngle = -38;

    private IReadOnlyList<ZoneRecord> _zones = [];
    private SpriteView _first = null!, _second = null!;
    private TerrainType _shown;

    public static ZoneCollar Build(SceneObject space, IReadOnlyList<ZoneRecord> zones) =>
        SceneObject.New<ZoneCollar>("Zone Collar", space, collar =>
        {
            collar._zones = zones;
            collar._first = Half(collar.Object, SplitAngle + 180);
            collar._second = Half(collar.Object, SplitAngle);
            BoardSprite.Lying(collar.Object, "Rim", "zone_collar_rim", BoardLayers.SpaceFill);
            collar.Object.SetActive(false);
        });

    public void SetZones(TerrainType terrain)
    {
        if (terrain == _shown)
            return;
        _shown = terrain;
        var zones = MapPlan.FindZones(_zones, terrain);
        Paint(_first, _zones[zones[0]]);
        Paint(_second, _zones[zones[^1]]);
    }

    private static SpriteView Half(SceneObject collar, float angle)
    {
        var half = BoardSprite.Lying(collar, "Half", "", BoardLayers.SpaceShadow);
        half.Place.LocalAngles = new Vector3(90, angle, 0);
        return half;
    }

    private static void Paint(SpriteView half, ZoneRecord zone)
    {
        half.Sprite = Resources.Sprite("Board", $"zone_collar_{zone.Pattern}");
        half.Color = Color.Hex(zone.Color);
    }
}
