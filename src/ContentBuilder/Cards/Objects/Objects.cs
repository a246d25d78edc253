using static ContentBuilder.Forms;

namespace ContentBuilder;

/// <summary>
/// Things that are the subject of a card: carved around the origin, about two units high, in the paints of <see cref="Coat"/>.
/// </summary>
public static partial class Objects
{
    private static readonly uint[] UsualPaints =
    [
        0xE4B48C, 0xC23A30, 0x3E6E9C, 0xEDB93E, 0x6B4526, 0x0B1620, 0xFFF6E2, 0x4E8C50, 0xC9D3D6, 0x5C3620, 0x9A6A3A, 0xE0A090, 0xC03A40,
        0x7A4A92, 0xFFE27A,
        0x8E8A80,
    ];

    /// <param name="paints">Colors that take the place of the usual ones.</param>
    public static Figure Make(Carver thing, params IReadOnlyList<(int Paint, uint Color)> paints)
    {
        var colors = (uint[])UsualPaints.Clone();
        foreach (var (paint, color) in paints)
            colors[paint] = color;
        return new(new(-1.3f), new(1.3f), colors, thing);
    }

    /// <summary>Adds a thing that was carved around the origin, moved, turned and scaled.</summary>
    /// <param name="roll">On the picture, against the clock.</param>
    /// <param name="turn">About the upright axis.</param>
    /// <param name="tip">Towards the eye.</param>
    private static void Put(ref Shape s, Carver thing, Vector3 at, float scale = 1, float roll = 0, float turn = 0, float tip = 0)
    {
        var point = s.Point;
        s.Point = TurnX(TurnY(TurnZ(point - at, -roll), -turn), -tip) / scale;
        s.Distance /= scale;
        thing(ref s);
        s.Distance *= scale;
        s.Point = point;
    }

    /// <summary>Turned on a lathe: the radius at some heights, from the bottom up.</summary>
    private static float Turned(Vector3 p, params ReadOnlySpan<(float Y, float Radius)> profile)
    {
        var radius = profile[0].Radius;
        for (var i = 1; i < profile.Length && p.Y > profile[i - 1].Y; i++)
            radius = profile[i - 1].Radius + (profile[i].Radius - profile[i - 1].Radius) * Noise.Step(profile[i - 1].Y, profile[i].Y, p.Y);
        var around = MathF.Sqrt(p.X * p.X + p.Z * p.Z) - radius;
        return MathF.Max(around * 0.55f, MathF.Max(profile[0].Y - p.Y, p.Y - profile[^1].Y));
    }

    /// <summary>A flat form with rounded edges.</summary>
    /// <param name="outline">Distance from its outline on the picture.</param>
    private static float Slab(float outline, float z, float half, float rounding = 0.02f)
    {
        float across = outline + rounding, deep = MathF.Abs(z) - half + rounding;
        return MathF.Min(MathF.Max(across, deep), 0) + new Vector2(MathF.Max(across, 0), MathF.Max(deep, 0)).Length() - rounding;
    }

    /// <summary>A rod through all points that grows thicker or thinner.</summary>
    private static void AddRod(ref Shape s, ReadOnlySpan<Vector3> points, float startRadius, float endRadius, int paint,
        float blend = 0.02f)
    {
        for (var i = 1; i < points.Length; i++)
        {
            float from = (i - 1f) / (points.Length - 1), to = (float)i / (points.Length - 1);
            s.AddCapsule(
                points[i - 1], points[i], startRadius + (endRadius - startRadius) * from, startRadius + (endRadius - startRadius) * to,
                paint, blend);
        }
    }

    private static Vector3[] Curve(int steps, Func<float, Vector3> at) =>
        [.. Enumerable.Range(0, steps + 1).Select(i => at((float)i / steps))];

    private static Vector3 Mirrored(Vector3 p) => p with { X = MathF.Abs(p.X) };

    /// <summary>Uneven stone.</summary>
    private static float Rough(Vector3 p) =>
        0.06f * MathF.Sin(p.X * 5 + 1) * MathF.Sin(p.Y * 6 + p.Z * 4) + 0.025f * MathF.Sin(p.X * 13 + p.Z * 9) * MathF.Sin(p.Y * 15 + 2);
}
