using static ContentBuilder.Pixels;

namespace ContentBuilder;

/// <summary>
/// Walls between spaces, printed as if they stood: a walkway on top, the side towards the player below it, a shadow behind.
/// </summary>
public sealed class WallPrinter(IReadOnlyList<PlanLine> walls)
{
    private const float HalfWidth = 0.27f;
    private const float Height = 0.5f;

    private static readonly Vector3 Stone = Rgb(0xEBC48C), Side = Rgb(0xB57745), Joint = Rgb(0x6E3F2A), InkColor = Rgb(Paints.Ink);

    public Vector3 Print(Vector3 ground, in Spot spot)
    {
        if (walls.Count == 0)
            return ground;
        // The top lies as high above the ground as the side is tall on the picture.
        var top = DistanceTo(spot.Place + new Vector2(0, Height));
        if (top < HalfWidth + 0.035f)
            return PrintTop(top, spot);
        for (var down = 0f; down < Height; down += 0.08f)
        {
            if (DistanceTo(spot.Place + new Vector2(0, down)) < HalfWidth)
                return PrintSide(spot);
        }

        var shadow = MathF.Min(DistanceTo(spot.Place + new Vector2(-0.25f, 0.3f)), DistanceTo(spot.Place + new Vector2(-0.5f, 0.55f)));
        return Vector3.Lerp(ground * new Vector3(0.55f, 0.5f, 0.62f), ground, Noise.Step(HalfWidth - 0.08f, HalfWidth + 0.12f, shadow));
    }

    private static Vector3 PrintTop(float distance, in Spot spot)
    {
        if (distance > HalfWidth - 0.03f)
            return InkColor;
        // Merlons stand along both edges.
        var isMerlon = distance > HalfWidth - 0.12f && Land.Cuts(spot.Y * 2.6f + spot.X * 0.4f, 0.55f) > 0;
        var color = Stone * (isMerlon ? 1.08f : 0.86f) * (0.94f + 0.12f * Noise.Layered(spot.X * 5, spot.Y * 5, 2, 121));
        return distance > HalfWidth - 0.135f && distance < HalfWidth - 0.11f ? Joint : color;
    }

    private static Vector3 PrintSide(in Spot spot)
    {
        var row = MathF.Floor(spot.Y * 7);
        var joint = MathF.Max(Land.Cuts(spot.Y * 7, 0.2f), Land.Cuts(spot.X * 3.2f + row * 0.5f, 0.12f));
        return Vector3.Lerp(Side * (0.9f + 0.2f * Noise.Cell((int)MathF.Floor(spot.X * 3.2f + row * 0.5f), (int)row, 123)), Joint,
            joint * 0.7f);
    }

    private float DistanceTo(Vector2 place)
    {
        var distance = 99f;
        foreach (var wall in walls)
            distance = MathF.Min(distance, wall.DistanceTo(place));
        return distance;
    }
}
