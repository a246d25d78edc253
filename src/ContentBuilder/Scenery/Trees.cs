/*
 * Carves trees and bushes as functions of one point: trunks and branches from capsules and cones,
 * crowns from balls, cones or bent leaves. Conifers, round trees and bushes have a builder each,
 * which takes the colours and, for conifers, the snow; the others are carved singly. Crowns are
 * roughened by sine waves taken from the distance, which push the surface outward where they are
 * positive. Paint numbers are places in the figure's colour list, so reordering a list recolours
 * the tree.
 */
using static ContentBuilder.Forms;

namespace ContentBuilder;

/// <summary>Trees and bushes of all lands.</summary>
public static class Trees
{
    public static readonly Figure Conifer = NewConifer(0x6B4A2C, 0x4E7F45, 0x6E9A4C, snow: false);
    public static readonly Figure SnowyConifer = NewConifer(0x5B4436, 0x3F6E63, 0xF2F6F4, snow: true);

    public static readonly Figure Cypress =
        new(Vec(-0.6f, -0.1f, -0.6f), Vec(0.6f, 2.8f, 0.6f), [0x6B4A2C, 0x55905A, 0x7DB062], static (ref Shape s) =>
    {
        s.AddCapsule(Vec(0, -0.05f, 0), Vec(0, 0.4f, 0), 0.09f, 0.08f, 0);
        var flame = Around(s.Point) * 7 + s.Point.Y * 5;
        // The colour changes with each whole wave of the flame. & 1 tells odd from even for
        // negative waves too, where % 2 would give -1.
        s.Add((Ellipsoid(s.Point, Vec(0, 1.32f, 0), Vec(0.36f, 1.12f, 0.36f)) - 0.03f * MathF.Cos(flame)) * 0.85f,
            ((int)MathF.Floor(flame / MathF.Tau) & 1) == 0 ? 1 : 2);
    });

    public static readonly Figure Olive = NewRoundTree(0x7A5636, 0x6F9A4E, 0x8FB565);
    public static readonly Figure Oak = NewRoundTree(0x5E4128, 0x3F6B34, 0x5C8A3E);
    public static readonly Figure PlaneTree = NewRoundTree(0x6B5A48, 0x5D7F58, 0x87A36A);

    /// <summary>The oldest tree of the wood: a trunk with roots, and a crown of many balls.</summary>
    public static readonly Figure GreatOak =
        new(Vec(-1.9f, -0.1f, -1.8f), Vec(1.9f, 3.3f, 1.8f), [0x6A4A2E, 0x3E6E36, 0x5F9142, 0x86AE52], static (ref Shape s) =>
    {
        var p = s.Point;
        s.Add(Cone(p, -0.05f, 1.5f, 0.42f + 0.07f * MathF.Cos(Around(p) * 6), 0.26f, 0.03f) * 0.8f, 0);
        for (var i = 0; i < 6; i++)
        {
            var (x, z) = MathF.SinCos(i * MathF.Tau / 6);
            s.AddCapsule(Vec(x * 0.25f, 0.2f, z * 0.25f), Vec(x * 0.75f, -0.04f, z * 0.75f), 0.14f, 0.05f, 0, 0.08f);
        }

        // Taken once from the point itself, not from a ball's centre, so the pattern runs on
        // across the whole crown.
        var curls = 0.03f * MathF.Sin(Around(p) * 11 + p.Y * 9) * MathF.Sin(p.Y * 11 + p.X * 7);
        for (var i = 0; i < 7; i++)
        {
            var (x, z) = MathF.SinCos(i * MathF.Tau / 7 + 0.3f);
            // Heights repeat 1.55, 1.67, 1.79. Paints 1 and 2 here, 2 and 3 in the ring above and
            // 3 on top make the crown lighter upwards.
            s.Add((Ball(p, Vec(x * 1.0f, 1.55f + 0.12f * (i % 3), z * 0.95f), 0.62f) - curls) * 0.85f, 1 + i % 2, 0.06f);
        }

        for (var i = 0; i < 4; i++)
        {
            var (x, z) = MathF.SinCos(i * MathF.Tau / 4 + 0.9f);
            s.Add((Ball(p, Vec(x * 0.5f, 2.2f, z * 0.48f), 0.58f) - curls) * 0.85f, 2 + i % 2, 0.06f);
        }

        s.Add((Ball(p, Vec(0, 2.65f, 0), 0.48f) - curls) * 0.85f, 3, 0.06f);
    });

    public static readonly Figure Palm =
        new(Vec(-1.2f, -0.1f, -1.2f), Vec(1.2f, 2.4f, 1.2f), [0x9A7040, 0x4F8A4A, 0x79AC50, 0x7A4A24], static (ref Shape s) =>
    {
        var p = s.Point;
        var rings = 0.015f * MathF.Cos(p.Y * 40);
        s.Add((Capsule(p, Vec(-0.1f, -0.05f, 0), Vec(0.1f, 1.6f, 0), 0.14f, 0.09f) - rings) * 0.8f, 0);
        for (var i = 0; i < 8; i++)
        {
            // Brings the point into the leaf's own axes, so that one leaf, carved along Z from the
            // top of the trunk, serves for all eight.
            var q = TurnY(p - Vec(0.1f, 1.65f, 0), i * MathF.Tau / 8);
            // A leaf hangs over: high near the trunk, low at its end.
            var along = Math.Clamp(q.Z, 0, 1.05f);
            // Rises first, then falls: 0 at the trunk, about 0.18 at 0.5, about -0.26 at the tip.
            var bend = 0.28f * MathF.Sin(along * 2.6f) - 0.34f * along * along;
            // Pow gives NaN for a negative base with such a power, which the clamp above rules
            // out. The power also moves the widest place towards the trunk, to about 0.39 along a
            // leaf of 1.05.
            var width = 0.24f * MathF.Sin(MathF.PI * MathF.Pow(along / 1.05f, 0.7f)) + 0.02f;
            // The distance to a thin bent sheet, less 0.075 to give it thickness. X counts only
            // beyond the width and Z only beyond the ends, and the 0.45 lets both halves slope
            // down from the midrib.
            var d = new Vector3(MathF.Max(MathF.Abs(q.X) - width, 0), q.Y - bend - 0.12f + MathF.Abs(q.X) * 0.45f, q.Z - along).Length()
                - 0.075f;
            s.Add(d * 0.7f, MathF.Abs(q.X) < 0.05f ? 2 : 1 + i % 2);
        }

        s.AddBall(0.2f, 1.55f, 0.12f, 0.11f, 3);
        s.AddBall(0.02f, 1.53f, 0.15f, 0.1f, 3);
    });

    /// <summary>Bare, bent by the wind.</summary>
    public static readonly Figure BareTree =
        new(Vec(-1.1f, -0.1f, -0.8f), Vec(1.2f, 2.3f, 0.8f), [0x5A4A44, 0x7A6658], static (ref Shape s) =>
    {
        s.AddCapsule(Vec(-0.1f, -0.05f, 0), Vec(0.05f, 0.8f, 0), 0.17f, 0.12f, 0, 0.05f);
        // Branches begin where their parent ends, so a fork such as (0.45, 1.4, 0.1) stands in
        // several lines that have to move together. The last branch grows from partway along this
        // one.
        s.AddCapsule(Vec(0.05f, 0.8f, 0), Vec(0.45f, 1.4f, 0.1f), 0.12f, 0.07f, 0, 0.05f);
        s.AddCapsule(Vec(0.45f, 1.4f, 0.1f), Vec(1.0f, 1.7f, 0), 0.07f, 0.04f, 1, 0.04f);
        s.AddCapsule(Vec(0.45f, 1.4f, 0.1f), Vec(0.5f, 2.1f, 0.3f), 0.07f, 0.035f, 0, 0.04f);
        s.AddCapsule(Vec(0.05f, 0.8f, 0), Vec(-0.45f, 1.5f, 0.15f), 0.1f, 0.06f, 0, 0.05f);
        s.AddCapsule(Vec(-0.45f, 1.5f, 0.15f), Vec(-0.9f, 1.7f, -0.1f), 0.06f, 0.035f, 1, 0.04f);
        s.AddCapsule(Vec(-0.45f, 1.5f, 0.15f), Vec(-0.35f, 2.1f, 0), 0.06f, 0.035f, 0, 0.04f);
        s.AddCapsule(Vec(0.2f, 1.05f, 0), Vec(0.35f, 1.3f, -0.55f), 0.08f, 0.04f, 1, 0.04f);
    });

    public static readonly Figure Gorse = NewBush(0x6E7D3E, 0x8E9A4A, 0xF0C63A);
    public static readonly Figure Heather = NewBush(0x5E6B48, 0x75805A, 0xB07AC0);
    public static readonly Figure RoseBush = NewBush(0x3F7A48, 0x5E9A56, 0xD43A4A);
    public static readonly Figure WhiteRoseBush = NewBush(0x3F7A48, 0x5E9A56, 0xFFF4E8);

    public static readonly Figure Cactus =
        new(Vec(-0.8f, -0.1f, -0.5f), Vec(0.8f, 1.9f, 0.5f), [0x4F8A58, 0x6BA862, 0xE0637A], static (ref Shape s) =>
    {
        var ribs = 0.018f * MathF.Cos(Around(s.Point) * 9);
        s.Add((Capsule(s.Point, Vec(0, -0.05f, 0), Vec(0, 1.45f, 0), 0.22f, 0.19f) - ribs) * 0.85f, 0);
        s.AddCapsule(Vec(0.1f, 0.7f, 0), Vec(0.5f, 0.75f, 0), 0.12f, 0.12f, 1, 0.04f);
        s.AddCapsule(Vec(0.5f, 0.75f, 0), Vec(0.52f, 1.15f, 0), 0.12f, 0.11f, 1, 0.04f);
        s.AddCapsule(Vec(-0.1f, 0.5f, 0.05f), Vec(-0.46f, 0.55f, 0.1f), 0.11f, 0.11f, 1, 0.04f);
        s.AddCapsule(Vec(-0.46f, 0.55f, 0.1f), Vec(-0.48f, 0.85f, 0.1f), 0.11f, 0.1f, 1, 0.04f);
        s.AddBall(0, 1.66f, 0.02f, 0.1f, 2, 0.02f);
        s.AddBall(0.52f, 1.27f, 0, 0.07f, 2, 0.02f);
    });

    private static Figure NewConifer(uint trunk, uint needles, uint top, bool snow) =>
        new(Vec(-0.9f, -0.1f, -0.9f), Vec(0.9f, 2.6f, 0.9f), [trunk, needles, top], (ref Shape s) =>
        {
            s.AddCapsule(Vec(0, -0.05f, 0), Vec(0, 0.6f, 0), 0.12f, 0.09f, 0, 0.02f);
            var angle = Around(s.Point);
            for (var i = 0; i < 3; i++)
            {
                // Tiers start at 0.42, 0.92 and 1.42 and end at 1.27, 1.72 and 2.17, so each one
                // covers the tip of the one below.
                float bottom = 0.42f + 0.5f * i, radius = 0.66f - 0.15f * i;
                // With snow, each tier is white above a wavy line about 0.22 over its lower edge;
                // without, only the middle tier gets the lighter green.
                var paint = snow ? s.Point.Y > bottom + 0.22f + 0.08f * MathF.Cos(angle * 5 + i * 2) ? 2 : 1 : i == 1 ? 2 : 1;
                s.Add((Cone(s.Point, bottom, bottom + 0.85f - 0.05f * i, radius, 0.05f, 0.04f) - 0.03f * MathF.Cos(angle * (8 - i) + i))
                    * 0.85f, paint, 0.03f);
            }
        });

    private static Figure NewRoundTree(uint trunk, uint leaves, uint lightLeaves) =>
        new(Vec(-0.95f, -0.1f, -0.95f), Vec(0.95f, 1.9f, 0.95f), [trunk, leaves, lightLeaves], (ref Shape s) =>
        {
            s.AddCapsule(Vec(0, -0.05f, 0), Vec(0.06f, 0.55f, 0), 0.13f, 0.09f, 0, 0.03f);
            var p = s.Point;
            var curls = 0.022f * MathF.Sin(Around(p) * 9 + p.Y * 11) * MathF.Sin(p.Y * 14 + p.X * 9);
            AddCrown(ref s, 0, 1.05f, 0, 0.50f, 1);
            AddCrown(ref s, 0.42f, 0.86f, 0.12f, 0.36f, 1);
            AddCrown(ref s, -0.40f, 0.90f, 0.14f, 0.37f, 2);
            AddCrown(ref s, 0.05f, 0.84f, 0.42f, 0.34f, 2);
            AddCrown(ref s, -0.05f, 0.88f, -0.40f, 0.36f, 1);
            AddCrown(ref s, 0.08f, 1.42f, 0.02f, 0.33f, 2);

            // Takes the shape as a parameter because a local function can't capture the ref
            // parameter s; curls it can capture.
            void AddCrown(ref Shape t, float x, float y, float z, float radius, int paint) =>
                t.Add((Ball(t.Point, Vec(x, y, z), radius) - curls) * 0.85f, paint, 0.05f);
        });

    /// <summary>Low and round, dotted with flowers.</summary>
    private static Figure NewBush(uint leaves, uint lightLeaves, uint flowers) =>
        new(Vec(-0.85f, -0.1f, -0.75f), Vec(0.85f, 0.95f, 0.75f), [leaves, lightLeaves, flowers], (ref Shape s) =>
        {
            var p = s.Point;
            var curls = 0.02f * MathF.Sin(p.X * 19 + p.Y * 5) * MathF.Sin(p.Z * 17 + p.Y * 9);
            s.Add((Ball(p, Vec(0, 0.3f, 0), 0.5f) - curls) * 0.85f, 0, 0.04f);
            s.Add((Ball(p, Vec(0.38f, 0.2f, 0.15f), 0.34f) - curls) * 0.85f, 1, 0.04f);
            s.Add((Ball(p, Vec(-0.38f, 0.22f, 0.12f), 0.36f) - curls) * 0.85f, 1, 0.04f);
            for (var i = 0; i < 11; i++)
            {
                // Spread evenly over the upper half by the golden angle.
                float height = 0.25f + 0.7f * i / 11, around = i * 2.39996f;
                var (x, z) = MathF.SinCos(around);
                // Height runs from 0.25 to about 0.89; above 1 the root would be NaN. The result
                // is how wide a unit ball is at that height, which the next line scales to the
                // bush.
                var wide = MathF.Sqrt(1 - height * height);
                s.AddBall(x * wide * 0.62f, 0.28f + height * 0.5f, z * wide * 0.5f, 0.085f, 2, 0.015f);
            }
        });
}
