using static ContentBuilder.Paints;
using static ContentBuilder.Pixels;

namespace ContentBuilder;

/// <summary>
/// Prints the land of a board and what lies around it: washes of color for the zones, a carved pattern in each, banks, walls.
/// </summary>
public sealed class GroundPrinter
{
    private static readonly Vector3 InkColor = Rgb(Ink);

    private readonly MapPlan _plan;
    private readonly Land _land;
    private readonly Coast _coast;
    private readonly float _pixelsPerUnit;
    private readonly Vector3[] _tints;
    private readonly WallPrinter _walls;

    /// <summary>Walls with their gates closed: a zone doesn't reach through them.</summary>
    private readonly PlanLine[] _barriers;

    public GroundPrinter(MapPlan plan, Land land, Coast coast, float pixelsPerUnit)
    {
        _plan = plan;
        _land = land;
        _coast = coast;
        _pixelsPerUnit = pixelsPerUnit;
        _tints = [.. plan.Zones.Select(zone => Rgb(Convert.ToUInt32(zone.Color, 16)))];
        _walls = new WallPrinter(plan.Walls);
        _barriers = [.. plan.Walls.Select(wall => wall.Extend(1.3f))];
    }

    public SKBitmap Print(int width, int height)
    {
        var picture = NewPicture(width, height);
        picture.Paint((x, y) =>
        {
            var place = new Vector2(x + 0.5f, y + 0.5f) / _pixelsPerUnit - new Vector2(MapPlan.Width, MapPlan.Height) / 2;
            var spot = new Spot(_coast, place);
            return Press(spot.Distance > 0 ? PrintAround(spot) : _walls.Print(PrintLand(spot), spot), place, x, y);
        });
        return picture;
    }

    private Vector3 PrintAround(in Spot spot)
    {
        var color = _land.ColorAround(spot);
        var up = _land.BankHeight > 0 ? spot.DistanceAt(0, -_land.BankHeight) : 1;
        if (up < 0)
        {
            // The land ends above: its bank, cut with upright lines that grow denser towards the foot.
            var depth = Math.Clamp(-up / _land.BankHeight, 0, 1);
            var cuts = Land.Cuts(spot.X * 7 + spot.Wobble * 3 + 0.6f * MathF.Sin(spot.Y * 9), 0.3f + 0.4f * depth);
            color = Vector3.Lerp(_land.Bank.Top, _land.Bank.Foot, Noise.Step(-0.1f, 0.55f, spot.Distance));
            color = Vector3.Lerp(color, _land.Bank.Foot * 0.3f, cuts * 0.7f);
        }
        else
        {
            if (spot.DistanceAt(-0.35f, 0.85f) < 0 || spot.DistanceAt(-0.25f, 0.5f) < 0)
                color *= 0.66f;
            if (_land.BankHeight > 0 && spot.DistanceAt(0, -_land.BankHeight - 0.04f) < 0)
                color = InkColor;
        }

        return Vector3.Lerp(color, InkColor, 1 - Noise.Step(0.035f, 0.06f, spot.Distance));
    }

    private Vector3 PrintLand(in Spot spot)
    {
        var (zone, border) = FindZone(spot);
        var inland = -spot.Distance;
        var tint = _tints[zone];

        // Thin paint pools at the border of a zone and along the coast.
        var pool = _land.Wash
            + 0.30f * (1 - Noise.Step(0, 0.55f, border))
            + 0.14f * (1 - Noise.Step(0, 0.8f, inland))
            + 0.24f * (Noise.Layered(spot.X * 0.7f, spot.Y * 0.7f, 5, 51) - 0.5f);
        var color = Vector3.Lerp(_land.Paper, Vector3.Lerp(tint, _land.Paper * tint, 0.45f), Math.Clamp(pool, 0, 0.85f));

        // The pattern comes and goes, as if the knife had been lifted.
        const float cellsPerUnit = 2.6f;
        var patch = Noise.Step(0.42f, 0.56f, Noise.Layered(spot.X * 0.9f, spot.Y * 0.9f, 2, 61));
        var bent = (spot.Place + new Vector2(spot.Wobble, -spot.Wobble) * 0.18f) * cellsPerUnit;
        var cut = ZonePatterns.InkAt(_plan.Zones[zone].Pattern, bent, _pixelsPerUnit / cellsPerUnit);
        color = Vector3.Lerp(color, tint * 0.42f + InkColor * 0.1f, cut * patch * 0.5f);

        if (border < 0.1f)
            color = Vector3.Lerp(color, InkColor,
                (1 - Noise.Step(0.035f, 0.055f, border)) * Land.Cuts(spot.X * 1.9f + spot.Y * 2.3f, 0.62f) * 0.8f);

        // Light from the upper left: a lit rim there, cuts along the opposite coast.
        float lit = spot.DistanceAt(-0.45f, -0.45f), dark = spot.DistanceAt(0.40f, 0.40f);
        if (lit > 0)
            color = Vector3.Lerp(color, Rgb(0xFFF6DE), 0.5f * Noise.Step(0, 0.5f, lit));
        if (dark > 0)
            color = Vector3.Lerp(color, InkColor,
                Land.Cuts((spot.X - spot.Y) * 4.6f + spot.Wobble, 0.10f + 0.42f * Noise.Step(0, 0.6f, dark)) * 0.62f);
        return Vector3.Lerp(color, InkColor, 1 - Noise.Step(0.05f, 0.075f, inland));
    }

    /// <summary>The zone of the nearest space, after the land has been bent a little, and how far it is to the next zone.</summary>
    private (int Zone, float Border) FindZone(in Spot spot)
    {
        var bent = spot.Place + new Vector2(
            Noise.Layered(spot.X * 0.8f, spot.Y * 0.8f, 3, 41) - 0.5f, Noise.Layered(spot.X * 0.8f, spot.Y * 0.8f, 3, 43) - 0.5f) * 1.5f;
        Span<float> distances = stackalloc float[_tints.Length];
        distances.Fill(99);
        foreach (var space in _plan.Spaces)
        {
            var distance = Vector2.Distance(bent, space.Place) + (space.Zones.Length > 1 ? 0.25f : 0);
            if (_barriers.Length > 0 && distance < 8 && IsBehindWall(spot.Place, space.Place))
                distance += 8;
            for (var i = 0; i < space.Zones.Length; i++)
                distances[space.Zones[i]] = MathF.Min(distances[space.Zones[i]], distance + 0.35f * i);
        }

        int nearest = 0;
        for (var zone = 1; zone < distances.Length; zone++)
        {
            if (distances[zone] < distances[nearest])
                nearest = zone;
        }

        var second = 99f;
        for (var zone = 0; zone < distances.Length; zone++)
        {
            if (zone != nearest)
                second = MathF.Min(second, distances[zone]);
        }

        return (nearest, second - distances[nearest]);
    }

    private bool IsBehindWall(Vector2 a, Vector2 b)
    {
        foreach (var barrier in _barriers)
        {
            if (barrier.Crosses(a, b))
                return true;
        }

        return false;
    }

    /// <summary>What the press leaves: fibres and tooth of the paper, worn ink, uneven pressure.</summary>
    private Vector3 Press(Vector3 color, Vector2 place, int x, int y)
    {
        var fibre = Noise.Layered(place.X * 1.4f, place.Y * 5.7f, 3, 21) - 0.5f;
        color *= 1 + fibre * 0.10f + (Noise.Cell(x, y, 9) - 0.5f) * 0.04f;
        if (Noise.Layered(place.X * 37, place.Y * 37, 2, 91) > 0.82f)
            color = Vector3.Lerp(color, _land.Paper, 0.10f + 0.22f * color.X);
        return color * (0.95f + 0.10f * Noise.Layered(place.X * 0.25f, place.Y * 0.25f, 3, 95));
    }
}
