using System.Numerics;
using static ContentBuilder.Forms;

namespace ContentBuilder;

/// <summary>The Invisible Man's fog: a small bank of cloud, carved like everything on the table.</summary>
public static class Fog
{
    private static readonly (Vector3 Centre, float Radius)[] Puffs =
    [
        (Vec(-0.62f, 0.20f, 0.02f), 0.25f), (Vec(-0.30f, 0.34f, -0.20f), 0.32f), (Vec(0.12f, 0.46f, -0.08f), 0.40f),
        (Vec(0.52f, 0.26f, -0.16f), 0.28f),
        (Vec(-0.24f, 0.18f, 0.22f), 0.27f), (Vec(0.26f, 0.16f, 0.30f), 0.25f), (Vec(0.70f, 0.14f, 0.12f), 0.20f),
        (Vec(-0.92f, 0.12f, 0.10f), 0.15f), (Vec(0.98f, 0.11f, 0.00f), 0.13f),
    ];

    public static readonly Figure Bank = new(Vec(-1.2f, -0.15f, -0.7f), Vec(1.2f, 1, 0.7f), [0xF5F7F2, 0x9FB9C6], static (ref Shape s) =>
    {
        var p = s.Point;
        foreach (var (centre, radius) in Puffs)
        {
            // Seen from above, a gouge winds around each puff.
            var to = p - centre;
            var away = new Vector2(to.X, to.Z).Length() / radius;
            var cut = MathF.Max(0, MathF.Cos(MathF.Atan2(to.Z, to.X) + away * 9) - 0.55f) * Math.Clamp(away * 2.5f, 0, 1);
            s.Add((Ball(p, centre, radius) + cut * 0.06f) * 0.7f, cut > 0.12f ? 1 : 0, 0.05f);
        }
    });
}
