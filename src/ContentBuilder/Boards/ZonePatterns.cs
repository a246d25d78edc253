namespace ContentBuilder;

/// <summary>The carved pattern of a zone. It tells zones apart without color, on the land and on the discs of its spaces.</summary>
public static class ZonePatterns
{
    /// <param name="place">In cells of the pattern.</param>
    /// <param name="pixelsPerCell">For smooth edges.</param>
    /// <returns>How much ink lies there, from 0 to 1.</returns>
    public static float InkAt(ZonePattern pattern, Vector2 place, float pixelsPerCell, float lineWidth = 0.14f) =>
        Math.Clamp(0.5f - (GetDistance(pattern, place) - lineWidth / 2) * pixelsPerCell, 0, 1);

    /// <summary>From the place to the middle of the nearest cut, in cells.</summary>
    private static float GetDistance(ZonePattern pattern, Vector2 place)
    {
        float x = place.X, y = place.Y;
        switch (pattern)
        {
            case ZonePattern.Slants:
                return MathF.Abs(Mid(x + y)) * 0.7071f;
            case ZonePattern.Waves:
                return MathF.Abs(Mid(y + 0.22f * MathF.Sin(x * MathF.PI))) * 0.82f;
            case ZonePattern.Planks:
                {
                    var row = MathF.Floor(y * 0.8f);
                    return MathF.Min(MathF.Abs(Mid(y * 0.8f + 0.5f)), MathF.Abs(Mid((x + row * 1.7f) * 0.25f)) * 4);
                }

            case ZonePattern.Bricks:
                {
                    var row = MathF.Floor(y);
                    return MathF.Min(MathF.Abs(Mid(y + 0.5f)), MathF.Abs(Mid((x + row) * 0.5f)) * 2);
                }
        }

        // Single marks, each in a cell of its own; every other row is shifted by half a cell.
        var line = MathF.Floor(y);
        var shifted = x + ((int)line & 1) * 0.5f;
        float u = Mid(shifted), v = Mid(y);
        return pattern switch
        {
            ZonePattern.Dots => MathF.Max(0, new Vector2(u, v).Length() - 0.08f),
            ZonePattern.Crosses =>
                MathF.Max(MathF.Min(MathF.Abs(u - v), MathF.Abs(u + v)) * 0.7071f, MathF.Max(MathF.Abs(u), MathF.Abs(v)) - 0.24f),
            ZonePattern.Scallops => v > 0.25f ? 0.5f : MathF.Abs(new Vector2(u, v - 0.25f).Length() - 0.42f),
            ZonePattern.Grass => MathF.Max(MathF.Abs(MathF.Abs(u) - (0.10f - v * 0.3f)) * 0.9f, MathF.Abs(v) - 0.28f),
            _ => MathF.Max(GetStar(u, v), new Vector2(u, v).Length() - 0.3f),
        };
    }

    /// <summary>Three lines through the middle: a flake of snow.</summary>
    private static float GetStar(float x, float y) =>
        MathF.Min(MathF.Abs(x), MathF.Min(MathF.Abs(x * 0.5f - y * 0.866f), MathF.Abs(x * 0.5f + y * 0.866f)));

    /// <summary>The distance to the middle of the cell, from -0.5 to 0.5.</summary>
    private static float Mid(float x) => x - MathF.Floor(x) - 0.5f;
}
