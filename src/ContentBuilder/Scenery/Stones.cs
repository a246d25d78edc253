/*
 * Describes stone scenery as functions over space: each figure gets one point in a Shape and adds
 * distances, negative inside the stone, with the number of a colour from its list. The two corners
 * in front bound the figure, so parts that are moved or enlarged have to stay between them. Order
 * counts, since a cut or a change of paint works on what was added before it. Waves in a distance
 * dent or swell the surface.
 */
using static ContentBuilder.Forms;

namespace ContentBuilder;

/// <summary>Rocks, ruins and what people have made of stone.</summary>
public static class Stones
{
    public static readonly Figure Rock = NewRock(0x9A9486, 0x7F8F5A, snow: false);
    public static readonly Figure Sandstone = NewRock(0xCB8A55, 0xE0AE74, snow: false);
    public static readonly Figure SnowyRock = NewRock(0x7F8C98, 0xF4F7F6, snow: true);

    /// <summary>A column that broke, and the piece that fell.</summary>
    public static readonly Figure Column =
        new(Vec(-1.3f, -0.1f, -0.7f), Vec(1.3f, 1.4f, 0.9f), [0xE9DDC2, 0xD8C9A8], static (ref Shape s) =>
    {
        s.AddBox(-0.6f, 0.08f, 0, 0.42f, 0.1f, 0.42f, 1, 0.03f);
        var standing = s.Point - Vec(-0.6f, 0, 0);
        // The shaft could reach 1.62, but this wavy surface ends it between about 0.54 and 0.96:
        // the greater of two distances keeps only what lies inside both.
        var breakAt = 0.75f + 0.18f * MathF.Sin(standing.X * 6 + 1) + 0.1f * standing.Z;
        s.Add(MathF.Max((Cone(standing, 0.15f, 1.62f, 0.29f, 0.25f, 0.02f) + Flutes(standing)) * 0.85f, (standing.Y - breakAt) * 0.8f), 0);
        var fallen = TurnZ(TurnY(s.Point - Vec(0.55f, 0.25f, 0.25f), 0.5f), MathF.PI / 2);
        s.Add((Cone(fallen, -0.55f, 0.5f, 0.27f, 0.25f, 0.03f) + Flutes(fallen)) * 0.85f, 0);

        // Runs from 0 to 0.036, so it only cuts inward. Twelve is a whole number, which lets the
        // grooves close after a full turn.
        static float Flutes(Vector3 p) => 0.018f * (1 + MathF.Cos(Around(p) * 12));
    });

    public static readonly Figure Jar =
        new(Vec(-0.6f, -0.1f, -0.6f), Vec(0.6f, 1.4f, 0.6f), [0xC56A3C, 0x3E7F86, 0x7A3A22], static (ref Shape s) =>
    {
        var band = s.Point.Y is > 0.52f and < 0.68f ? 1 : 0;
        s.AddEllipsoid(0, 0.5f, 0, 0.42f, 0.52f, 0.42f, band);
        s.AddCone(0.9f, 1.22f, 0.16f, 0.24f, 0, 0.06f);
        s.CutAway(Cone(s.Point, 1.05f, 1.5f, 0.13f, 0.19f, 0.02f), 0.02f, 2);
    });

    /// <summary>Stones that somebody set up in a ring, long ago.</summary>
    public static readonly Figure StoneCircle =
        new(Vec(-1.75f, -0.1f, -1.6f), Vec(1.75f, 1.7f, 1.6f), [0x8E8A80, 0x6F7A55], static (ref Shape s) =>
    {
        for (var i = 0; i < 7; i++)
        {
            var (x, z) = MathF.SinCos(i * MathF.Tau / 7 + 0.45f);
            var q = TurnY(s.Point - Vec(x * 1.3f, 0, z * 1.15f), -i * MathF.Tau / 7 - 0.45f);
            // i * 3 % 4 runs 0, 3, 2, 1, 0, 3, 2, so half heights vary from 0.55 to 0.77. The
            // centre is set 0.1 lower than that, which sinks each foot into the ground.
            var height = 0.55f + 0.22f * (i * 3 % 4) / 3;
            q = TurnZ(q - Vec(0, height - 0.1f, 0), 0.12f * (i % 3 - 1));
            var stone = Box(q, Vec(0.27f - 0.05f * q.Y, height, 0.17f), 0.07f) - 0.015f * MathF.Sin(q.Y * 9 + i) * MathF.Sin(q.X * 11);
            s.Add(stone * 0.85f, q.Y > height - 0.16f + 0.05f * MathF.Sin(q.X * 15) ? 1 : 0);
        }

        s.AddBox(0.05f, 0.08f, 0.05f, 0.45f, 0.12f, 0.3f, 0, 0.06f);
    });

    /// <summary>A well with a basin of eight sides.</summary>
    public static readonly Figure Fountain =
        new(Vec(-1.4f, -0.1f, -1.4f), Vec(1.4f, 1.9f, 1.4f), [0xE7C08A, 0xC98A52, 0x3E93A0, 0xDDF2EC], static (ref Shape s) =>
    {
        var p = s.Point;
        var rim = Octagon(p, 1.22f);
        s.Add(MathF.Max(rim, MathF.Abs(p.Y - 0.2f) - 0.26f) * 0.9f - 0.02f, 0);
        s.CutAway(MathF.Max(Octagon(p, 0.98f), 0.12f - p.Y), 0.02f, 1);
        var ripples = 0.012f * MathF.Cos(MathF.Sqrt(p.X * p.X + p.Z * p.Z) * 26);
        // Added after the cut, which would otherwise remove it. The water is 0.02 wider than the
        // hollow and so leaves no gap at the wall. Crests above half the wave's height, a third of
        // each ring, get paint 3.
        s.Add(MathF.Max(Octagon(p, 1.0f), p.Y - 0.3f - ripples) * 0.8f, ripples > 0.006f ? 3 : 2);
        s.AddCone(0.1f, 1.0f, 0.2f, 0.12f, 0);
        s.AddEllipsoid(0, 1.08f, 0, 0.52f, 0.13f, 0.52f, 1, 0.03f);
        s.AddEllipsoid(0, 1.17f, 0, 0.4f, 0.07f, 0.4f, 2);
        s.AddBall(0, 1.4f, 0, 0.17f, 0, 0.06f);

        static float Octagon(Vector3 p, float radius)
        {
            float x = MathF.Abs(p.X), z = MathF.Abs(p.Z);
            // The greater of a square and a square turned by 45 degrees. The radius reaches to the
            // flat sides; the corners stand farther out, at 1.32 for the rim of 1.22.
            return MathF.Max(MathF.Max(x, z), (x + z) * 0.7071f) - radius;
        }
    });

    /// <summary>A mountain with snow on its upper half.</summary>
    public static readonly Figure Peak =
        new(Vec(-2.4f, -0.1f, -1.9f), Vec(2.4f, 3.1f, 1.9f), [0x6E7C8C, 0xF6F9F8, 0x51606F], static (ref Shape s) =>
    {
        AddMountain(ref s, Vec(-0.25f, 0, -0.1f), 1.6f, 2.8f, 0);
        AddMountain(ref s, Vec(1.15f, 0, 0.3f), 1.1f, 1.7f, 2);
        AddMountain(ref s, Vec(-1.35f, 0, 0.45f), 0.95f, 1.35f, 4);

        static void AddMountain(ref Shape s, Vector3 foot, float radius, float height, int turn)
        {
            var q = s.Point - foot;
            // A full turn must bring each wave below back to its start. 2.5 does so only under
            // Abs, which repeats every half wave and gives five ridges.
            var angle = Around(q) + turn;
            // Ridges run down from the top.
            var ridges = 0.20f * MathF.Abs(MathF.Sin(angle * 2.5f)) + 0.08f * MathF.Abs(MathF.Sin(angle * 6 + q.Y * 3));
            var wide = MathF.Sqrt(q.X * q.X + q.Z * q.Z);
            var slope = radius / height;
            var d = (wide - (height - q.Y) * slope * (1 - ridges)) / MathF.Sqrt(1 + slope * slope);
            // Lies between 0.18 and 0.54 of the height: for the main peak, 0.5 to 1.5 of 2.8.
            var snowline = height * (0.36f + 0.12f * MathF.Sin(angle * 5) + 0.06f * MathF.Sin(angle * 13));
            s.Add(MathF.Max(d * 0.6f, -0.1f - q.Y), q.Y > snowline ? 1 : MathF.Sin(angle * 5) > 0.2f ? 2 : 0, 0.05f);
        }
    });

    private static Figure NewRock(uint stone, uint top, bool snow) =>
        new(Vec(-1f, -0.1f, -0.8f), Vec(1f, 1.2f, 0.8f), [stone, top], (ref Shape s) =>
        {
            AddBoulder(ref s, Vec(-0.2f, 0.22f, 0), Vec(0.5f, 0.55f, 0.45f), 0.5f, 0.25f);
            AddBoulder(ref s, Vec(0.45f, 0.1f, 0.15f), Vec(0.35f, 0.35f, 0.3f), 1.2f, -0.3f);
            // Comes after the boulders, which set paint 0. Snow begins at about 0.5 in the middle
            // and lower towards the sides, near 0.26 where X is 0.8.
            if (snow && s.Point.Y > 0.5f - 0.3f * MathF.Abs(s.Point.X) + 0.06f * MathF.Sin(s.Point.X * 12))
                s.Paint = 1;
        });

    private static void AddBoulder(ref Shape s, Vector3 centre, Vector3 size, float turn, float lean)
    {
        // Box and cuts share these turned axes, so the cuts move with the boulder. Their depth
        // goes by size.X alone: 0.46, 0.44 and 0.475 from the centre of the larger one.
        var q = TurnZ(TurnY(s.Point - centre, turn), lean);
        var d = Box(q, size, 0.05f);
        // Three flat cuts, as if the stone had split.
        d = MathF.Max(d, Vector3.Dot(q, Vector3.Normalize(Vec(1, 1, 0.6f))) - size.X * 0.92f);
        d = MathF.Max(d, Vector3.Dot(q, Vector3.Normalize(Vec(-1, 0.9f, 0.8f))) - size.X * 0.88f);
        d = MathF.Max(d, Vector3.Dot(q, Vector3.Normalize(Vec(0.2f, 1, -1))) - size.X * 0.95f);
        s.Add(d, 0, 0.03f);
    }
}
