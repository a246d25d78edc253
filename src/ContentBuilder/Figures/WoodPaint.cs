using static ContentBuilder.Pixels;

namespace ContentBuilder;

/// <summary>The hand-painted look: flat paint, a dark wash in hollows, lighter paint on edges, a little grain.</summary>
public static class WoodPaint
{
    private static readonly Vector3 Wash = new(0.30f, 0.26f, 0.34f);

    /// <summary>Skin stays warm in the cool shade of the board, and no hollow of a face turns grey.</summary>
    private static readonly Vector3 SkinLight = new(1.06f, 1.0f, 0.92f), SkinWash = new(0.62f, 0.44f, 0.40f);

    private static readonly Vector3 EdgeLight = new(0.16f, 0.14f, 0.09f);

    /// <param name="ground">Where the piece stands; things near to it are darker.</param>
    public static Vector3 ColorAt(Figure figure, Vector3 p, Vector3 normal, float ground = 0.16f)
    {
        var isSkin = figure.IsSkin(figure.PaintAt(p, normal));
        var color = GetFlatPaint(figure, p, normal) * (isSkin ? SkinLight : Vector3.One);
        var grain = 0.035f * MathF.Sin(p.Y * 26 + MathF.Sin(p.X * 7 + p.Z * 5) * 1.8f) + 0.02f * MathF.Sin(p.X * 91 + p.Y * 13 + p.Z * 57);
        color *= 1 + (isSkin ? 0.3f : 1) * grain;

        const float depth = 0.035f;
        var inside = Math.Clamp((figure.DistanceAt(p - normal * depth) + depth) / depth, -1, 1);
        var edge = Math.Clamp((inside - 0.12f) * 1.5f, 0, 1);
        color = Vector3.Lerp(color, Vector3.Min(Vector3.One, color * 1.25f + EdgeLight), edge * 0.75f);

        return Vector3.Lerp(color * (isSkin ? SkinWash : Wash), color, GetOpenness(figure, p, normal, ground));
    }

    /// <summary>Where two paints meet they run into each other over a hair's breadth, so that the border is straight.</summary>
    private static Vector3 GetFlatPaint(Figure figure, Vector3 p, Vector3 normal)
    {
        const float hair = 0.005f;
        var across = Vector3.Normalize(Vector3.Cross(normal, MathF.Abs(normal.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX)) * hair;
        var along = Vector3.Cross(normal, across);
        return (PaintOf(p + across) + PaintOf(p - across) + PaintOf(p + along) + PaintOf(p - along)) / 4;

        Vector3 PaintOf(Vector3 at) => Rgb(figure.Paints[figure.PaintAt(at, normal)]);
    }

    /// <summary>1 in the open, less in hollows: how much wood is near, sampled at five distances along the normal.</summary>
    private static float GetOpenness(Figure figure, Vector3 p, Vector3 normal, float ground)
    {
        float hidden = 0, weight = 1;
        for (var i = 1; i <= 5; i++)
        {
            var reach = 0.025f * i * i + 0.02f;
            var at = p + normal * reach;
            hidden += weight * MathF.Max(0, reach - MathF.Min(figure.DistanceAt(at), at.Y - ground)) / reach;
            weight *= 0.72f;
        }

        return Math.Clamp(1 - hidden * 0.36f, 0.15f, 1);
    }
}
