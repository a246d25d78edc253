/*
 * Builds Medusa: a coiled tail in place of a gown, a trunk and arms, then head and snakes in head
 * space. The snakes grow from a crown point above the skull towards the ends listed in Snakes, and
 * AddSnake bends each into a wave of five pieces with a head and two eyes. As the form is asked
 * for point by point, two tests of distance skip snakes that are too far away to matter.
 */
using System.Numerics;
using static Tools.ContentBuilder.Forms;

namespace Tools.ContentBuilder;

/// <summary>Fourteen snakes, a coiled tail, a golden bow.</summary>
public static class Medusa
{
    public static readonly HeroDesign Design = new(
        "Medusa",
        [0x9CC07A, 0x5B2E5A, 0x6FA05A, 0xE2B34A, 0x3F7A45, 0x0B1620, 0xFFF4DB, 0xD9503C, 0xC9D3D6, 0x5C3620, 0x7A5230, 0x86AC66, 0xD9503C, 0x7B4A7A, 0xF7E07A, 0x3F7A45],
        new(new(-0.3f, 1.28f, 0.42f), new(0.74f, 1.5f, 0.38f, Things.GoldenBow)),
        Carve);

    /// <summary>
    /// Ends of the snakes, measured from the crown. The place in the list matters: even ones take
    /// the second cloth's colour and swing one way, odd ones the hair's colour and swing the other.
    /// </summary>
    private static readonly Vector3[] Snakes =
    [
        new(-0.80f, -0.02f, 0.14f), new(-0.86f, 0.36f, 0.02f), new(-0.58f, 0.64f, 0.14f), new(-0.24f, 0.82f, 0.02f), new(0.14f, 0.74f, 0.20f),
        new(0.42f, 0.78f, -0.02f), new(0.76f, 0.50f, 0.12f), new(0.88f, 0.12f, 0.04f), new(0.64f, -0.30f, 0.16f), new(-0.62f, -0.36f, 0.10f),
        new(-0.50f, 0.34f, -0.62f), new(0.02f, 0.50f, -0.66f), new(0.54f, 0.30f, -0.60f), new(0, -0.05f, -0.74f),
    ];

    private static void Carve(ref Shape s, Stance stance)
    {
        AddTail(ref s);
        s.AddCone(0.8f, 1.56f, 0.35f, 0.28f, Coat.Cloth, 0.05f, 0.08f);
        s.AddRing(0, 0.99f, 0, 0.33f, 0.05f, Coat.Gold, 0.01f);
        s.AddRing(0, 1.5f, 0, 0.26f, 0.05f, Coat.Gold, 0.02f);
        Body.AddArms(ref s, stance, Coat.Skin, 0.1f);

        s.Point = stance.ToHead(s.Point);
        Body.AddHead(ref s, 0.40f, Body.GetBrows(stance.Pose.Mood, 0.9f));
        s.AddEllipsoid(0, 1.80f, 0.372f, 0.1f, 0.028f, 0.04f, Coat.Lips);
        s.AddEllipsoid(0, 2.12f, -0.07f, 0.42f, 0.33f, 0.39f, Coat.Hair, 0.03f);
        var crown = Vec(0, 2.22f, -0.05f);
        // The farthest end is about 0.93 from the crown, so 1.12 leaves room for the snake's head
        // too.
        if (!s.IsBeyond(crown, 1.12f))
        {
            for (var i = 0; i < Snakes.Length; i++)
                AddSnake(ref s, crown, Snakes[i], i % 2 == 0 ? Coat.SecondCloth : Coat.Hair, i % 2 == 0 ? 1 : -1);
        }
    }

    private static void AddTail(ref Shape s)
    {
        for (var i = 0; i < 3; i++)
        {
            var angle = Around(s.Point);
            // 22, 18 and 14 waves: whole numbers, so the scales meet without a seam.
            var scales = 0.012f * MathF.Cos(angle * (22 - 4 * i));
            // Three rings, narrower as they rise: radius 0.52, 0.42, 0.32 at heights 0.40, 0.64,
            // 0.88. The sine tilts them a little, like a coil.
            s.Add(Ring(s.Point, Vec(0, 0.40f + 0.24f * i + 0.03f * MathF.Sin(angle), 0), 0.52f - 0.10f * i, 0.16f - 0.012f * i) - scales, i == 1 ? Coat.Hair : Coat.SecondCloth, 0.02f);
        }

        s.AddCapsule(Vec(0.45f, 0.36f, 0.42f), Vec(0.82f, 0.42f, 0.5f), 0.13f, 0.08f, Coat.SecondCloth, 0.05f);
        s.AddCapsule(Vec(0.82f, 0.42f, 0.5f), Vec(0.95f, 0.66f, 0.42f), 0.08f, 0.015f, Coat.Hair, 0.05f);
    }

    private static void AddSnake(ref Shape s, Vector3 crown, Vector3 end, int paint, float swing)
    {
        // The root lies on a flattened ball around the crown, on the side the snake grows to.
        var root = crown + Vector3.Normalize(end) * Vec(0.30f, 0.22f, 0.30f) - Vec(0, 0.04f, 0);
        var way = crown + end - root;
        if (s.IsBeyond(root + way / 2, way.Length() / 2 + 0.3f))
            return;
        // Square to the way, for the swing. A way parallel to the fixed vector would give length
        // zero and no valid direction; none in the list is.
        var side = Vector3.Normalize(Vector3.Cross(way, Vec(0.2f, 0.1f, 1)));
        Vector3 last = root, direction = way;
        for (var j = 1; j <= 5; j++)
        {
            var t = j / 5f;
            // The sine goes from 0 up, through 0 near t 0.6, and down again, an S. At the end it
            // is about -0.77, so the snake stops 0.077 beside its listed end.
            var next = root + way * t + side * (swing * 0.10f * MathF.Sin(t * 5.4f));
            // A piece starts as thick as the one before ended, from 0.098 down to 0.048.
            s.AddCapsule(last, next, 0.098f - 0.010f * (j - 1), 0.098f - 0.010f * j, paint, 0.012f);
            (direction, last) = (next - last, next);
        }

        // The head goes on along the last piece, bent a little to the front.
        direction = Vector3.Normalize(direction + Vec(0, 0, 0.25f));
        s.AddCapsule(last - direction * 0.01f, last + direction * 0.13f, 0.088f, 0.050f, paint, 0.02f);
        var eyes = Vector3.Normalize(Vector3.Cross(direction, Vec(0, 1, 0.3f))) * 0.072f;
        var between = last + direction * 0.05f + Vec(0, 0.03f, 0.02f);
        s.Add(Ball(s.Point, between + eyes, 0.026f), Coat.Gold);
        s.Add(Ball(s.Point, between - eyes, 0.026f), Coat.Gold);
    }
}
