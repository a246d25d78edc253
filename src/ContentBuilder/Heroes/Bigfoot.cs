/*
 * Carves a shaggy giant as a signed distance, each step joining one more part to the Shape for the
 * single point being sampled. Carve gathers trunk, legs and arms, raises the fur on their joint
 * distance, and only then adds the bare feet and hands, so that these stay smooth. It then moves
 * the point into the space of the head for AddHeadOfFur and leaves it there; HeroFigures.Carve
 * puts it back. Shag and Locks supply the tufts for body and head alike.
 */
using static ContentBuilder.Forms;

namespace ContentBuilder;

/// <summary>A cone of a head, long arms, shaggy fur all over.</summary>
public static class Bigfoot
{
    /// <summary>
    /// Static fields are filled in textual order, so Crest and Fringe are still null while this
    /// runs. The lambdas may read them only because they are called later.
    /// </summary>
    public static readonly HeroDesign Design = new(
        "Bigfoot",
        [0xEFC596, 0x744424, 0x945C34, 0xE0A93A, 0x4A2A14, 0x0B1620, 0xFFF4DB, 0x4F7A3A, 0xC9D3D6, 0x5C3620, 0x7A5230, 0xD29E70, 0x6A3A2A,
            0xB07A4A, 0xF7E07A, 0x7A4A28],
        new(new(-0.92f, 0.86f, 0.34f, null, new(-0.1f, -1, 0.35f)),
            new(0.80f, 1.78f, 0.36f, null, new(0.25f, 1, 0.1f)))
        { HeadTurn = 0.12f, HeadNod = -0.2f },
        (ref Shape s, Stance stance) => Carve(ref s, stance, new(1.5f, 23), new(1.9f, 19), hasGlints: true))
    {
        // Fewer columns make broader locks: 17 instead of 23 widens each on the body by about a
        // third. The rows stay the same.
        CarveSmall = (ref Shape s, Stance stance) => Carve(ref s, stance, new(1.5f, 17), new(1.9f, 14), hasGlints: false),
    };

    /// <summary>The locks that stand up on the head, from the brow to the back.</summary>
    private static readonly (Vector3 From, Vector3 To)[] Crest =
    [
        (new(0.02f, 2.60f, 0), new(0.06f, 2.78f, -0.06f)), (new(-0.05f, 2.58f, -0.04f), new(-0.12f, 2.70f, -0.06f)),
        (new(0.04f, 2.62f, 0.06f), new(0.15f, 2.50f, 0.28f)), (new(-0.06f, 2.62f, 0.04f), new(-0.20f, 2.46f, 0.24f)),
        (new(0.10f, 2.58f, -0.04f), new(0.33f, 2.42f, 0.02f)), (new(-0.12f, 2.54f, -0.06f), new(-0.37f, 2.34f, 0)),
        (new(-0.03f, 2.60f, -0.12f), new(-0.06f, 2.56f, -0.34f)),
    ];

    /// <summary>The locks that hang over the brow, beside the cheeks and under the jaw.</summary>
    private static readonly (Vector3 From, Vector3 To)[] Fringe =
    [
        (new(-0.24f, 2.42f, 0.24f), new(-0.33f, 2.05f, 0.45f)), (new(-0.12f, 2.50f, 0.25f), new(-0.21f, 2.20f, 0.55f)),
        (new(-0.05f, 2.41f, 0.34f), new(-0.01f, 2.04f, 0.61f)), (new(0.06f, 2.52f, 0.25f), new(0.05f, 2.16f, 0.61f)),
        (new(0.16f, 2.40f, 0.31f), new(0.22f, 2.19f, 0.54f)), (new(0.24f, 2.45f, 0.20f), new(0.33f, 2.02f, 0.45f)),
        (new(-0.38f, 2.16f, 0.24f), new(-0.29f, 1.90f, 0.45f)), (new(0.39f, 2.12f, 0.24f), new(0.28f, 1.86f, 0.46f)),
        (new(-0.38f, 2.00f, 0.20f), new(-0.58f, 1.80f, 0.26f)), (new(0.38f, 2.04f, 0.20f), new(0.57f, 1.87f, 0.26f)),
        (new(-0.36f, 1.90f, 0.26f), new(-0.44f, 1.66f, 0.36f)), (new(0.36f, 1.92f, 0.26f), new(0.47f, 1.71f, 0.34f)),
        (new(-0.32f, 1.88f, 0.32f), new(-0.22f, 1.70f, 0.50f)), (new(0.31f, 1.88f, 0.32f), new(0.24f, 1.66f, 0.48f)),
        (new(-0.18f, 1.74f, 0.40f), new(-0.11f, 1.58f, 0.53f)), (new(0.16f, 1.74f, 0.40f), new(0.13f, 1.62f, 0.53f)),
        (new(-0.02f, 1.73f, 0.42f), new(0.02f, 1.54f, 0.54f)),
    ];

    /// <param name="fur">Rows and columns of tufts on the body.</param>
    /// <param name="hair">The same on the head.</param>
    /// <param name="hasGlints">White points in the eyes.</param>
    private static void Carve(ref Shape s, Stance stance, Vector2 fur, Vector2 hair, bool hasGlints)
    {
        var p = s.Point;
        // Folding X lets one leg or foot serve both sides. The arms can't use it, as each has a
        // pose of its own.
        var half = p with { X = MathF.Abs(p.X) };
        var tufts = 0.055f * Shag(p, fur.X, fur.Y);
        s.AddEllipsoid(0, 1.30f, -0.02f, 0.56f, 0.72f, 0.43f, Coat.Cloth, 0.1f);
        s.AddEllipsoid(0, 1.55f, -0.05f, 0.62f, 0.36f, 0.42f, Coat.Cloth, 0.1f);
        s.Add(Capsule(half, Vec(0.26f, 0.82f, 0), Vec(0.32f, 0.44f, 0.04f), 0.25f, 0.2f), Coat.Cloth, 0.1f);
        AddLongArm(ref s, stance.Left);
        AddLongArm(ref s, stance.Right);
        // Must follow the furry parts and precede the bare ones, since it moves the whole surface
        // so far outwards. The factor makes up for the steep sides of the tufts, where the plain
        // difference would overstate the way to the surface.
        s.Distance = (s.Distance - tufts) * 0.72f;
        s.Stain(Ellipsoid(p, Vec(0, 1.34f, 0.42f), Vec(0.30f, 0.36f, 0.25f)), Coat.SecondCloth, Coat.Cloth);
        AddFeet(ref s, half);
        AddHand(ref s, stance.Left);
        AddHand(ref s, stance.Right);

        s.Point = stance.ToHead(s.Point);
        AddHeadOfFur(ref s, stance.Pose.Mood, hair, hasGlints);
    }

    /// <summary>Locks of uneven length that lie over each other: 0 between them, 1 at their tips.</summary>
    private static float Shag(Vector3 p, float rows, float columns) =>
        MathF.Max(Locks(p, rows, columns, 0), Locks(p, rows * 1.13f, columns, 0.5f));

    /// <summary>
    /// Cuts the surface into columns around the body and rows along Y, and gives the height of the
    /// lock at the point. Shag lays two such layers over each other, the second shifted by half a
    /// column and with slightly shorter rows, so that gaps in one are covered by the other.
    /// </summary>
    private static float Locks(Vector3 p, float rows, float columns, float shift)
    {
        // No lock hangs straight.
        var bend = 0.45f * MathF.Sin(p.Y * 4.3f + shift * 5) + 0.2f * MathF.Sin(p.Y * 9 + p.X * 5);
        // A whole number of columns keeps this fraction equal on both sides of the place where the
        // angle wraps.
        var across = Around(p) / MathF.Tau * columns + shift + bend;
        var number = MathF.Floor(across);
        var middle = across - number;
        // A parabola over the width of the lock: 0 at both edges, 0.75 at a quarter, 1 in the
        // middle.
        middle = 4 * middle * (1 - middle);
        // A repeatable scatter from 0 to below 1 for each lock, so that neighbours don't end at
        // the same height. It must depend on the lock's number alone, or the lock would tear.
        var chance = MathF.Abs(MathF.Sin(number * 12.9f + shift * 7) * 437.5f) % 1;
        // The last term makes the edges end higher than the middle, which gives a pointed tip.
        // With 1.5 rows the difference is up to 0.8 / 1.5, about 0.53.
        var row = p.Y * rows + chance * 3 - 0.8f * (1 - middle);
        var up = row - MathF.Floor(row);
        // Going up from the tip, the height climbs steeply to its peak of 6/7 at a seventh of the
        // row, then thins out slowly to the root.
        return middle * MathF.Min(1 - up, up * 6);
    }

    private static void AddFeet(ref Shape s, Vector3 half)
    {
        // The second term cuts the sole flat at 0.23, just below the ground. The ellipsoid alone
        // would reach down to 0.19.
        s.Add(MathF.Max(Ellipsoid(half, Vec(0.36f, 0.33f, 0.22f), Vec(0.21f, 0.14f, 0.36f)), Body.Ground - 0.03f - half.Y),
            Coat.Skin, 0.03f);
        // The square draws the outer toes back in a curve: Z is 0.59 for the first and 0.482 for
        // the last.
        for (var i = 0; i < 4; i++)
            s.Add(Ball(half, Vec(0.22f + 0.088f * i, 0.33f, 0.59f - 0.012f * i * i), 0.062f), Coat.Skin, 0.015f);
    }

    private static void AddLongArm(ref Shape s, Arm arm)
    {
        // Starts from a fixed, wide shoulder instead of that of the pose, and pushes the elbow
        // outwards, to clear the broad trunk.
        s.AddCapsule(Vec(arm.Side * 0.50f, 1.66f, 0), arm.Elbow + Vec(arm.Side * 0.08f, 0, 0), 0.23f, 0.18f, Coat.Cloth, 0.1f);
        // The fur ends before the hand, which is bare.
        var wrist = Vector3.Lerp(arm.Elbow, arm.Hand.At, 0.66f);
        // Starts with the radius at which the upper arm ends, so that the elbow has no step.
        s.AddCapsule(arm.Elbow + Vec(arm.Side * 0.08f, 0, 0), wrist, 0.18f, 0.13f, Coat.Cloth, 0.08f);
    }

    private static void AddHand(ref Shape s, Arm arm)
    {
        // Bare skin starts at 0.6 of the forearm and the fur ends at 0.66, so the overlap hides
        // the seam.
        s.AddCapsule(Vector3.Lerp(arm.Elbow, arm.Hand.At, 0.6f), arm.Hand.At, 0.12f, 0.10f, Coat.Skin, 0.02f);
        var body = s.Point;
        s.Point = arm.ToHand(body);
        if (arm.Hand.Thing is { } thing)
        {
            thing(ref s);
            s.AddEllipsoid(0, 0, 0, 0.15f, 0.15f, 0.13f, Coat.Skin, 0.03f);
        }
        else if (!s.IsBeyond(Vec(0, 0.1f, 0), 0.4f))
        {
            // The bounds test guards only the empty hand, as a held thing may reach much further.
            s.AddEllipsoid(0, 0, 0, 0.14f, 0.15f, 0.10f, Coat.Skin, 0.04f);
            for (var i = 0; i < 4; i++)
            {
                // Runs from 0.11 to -0.106. The tips spread by 1.6, and the finger nearest to 0.02
                // is the longest.
                var x = 0.11f - 0.072f * i;
                s.AddCapsule(Vec(x, 0.09f, 0), Vec(x * 1.6f, 0.27f - 0.5f * MathF.Abs(x - 0.02f), 0.05f), 0.052f, 0.042f,
                    Coat.Skin, 0.012f);
            }

            s.AddCapsule(Vec(-0.09f, -0.04f, 0.01f), Vec(-0.23f, 0.08f, 0.06f), 0.056f, 0.044f, Coat.Skin, 0.02f);
        }

        // The other hand and the head are placed from body space, so each path must come through
        // here.
        s.Point = body;
    }

    private static void AddHeadOfFur(ref Shape s, Mood mood, Vector2 hair, bool hasGlints)
    {
        if (s.IsBeyond(Vec(0, 2.2f, 0), 0.85f))
            return;
        var p = s.Point;
        var half = p with { X = MathF.Abs(p.X) };
        var tufts = 0.045f * Shag(p, hair.X, hair.Y);
        // A shape of its own keeps the tufts of the head off the shoulders that are already in s.
        var head = new Shape(p);
        head.AddEllipsoid(0, 2.12f, 0.06f, 0.42f, 0.46f, 0.40f, Coat.Cloth);
        head.AddCapsule(Vec(0, 2.34f, 0), Vec(0, 2.56f, -0.06f), 0.28f, 0.13f, Coat.Cloth, 0.15f);
        head.AddEllipsoid(0, 1.94f, 0.02f, 0.49f, 0.27f, 0.34f, Coat.Cloth, 0.1f);
        s.Add((head.Distance - tufts) * 0.74f, Coat.Cloth, 0.06f);
        foreach (var (from, to) in Crest)
            s.AddCapsule(from, to, 0.09f, 0.025f, Coat.Cloth, 0.04f);

        s.AddEllipsoid(0, 2.03f, 0.36f, 0.33f, 0.23f, 0.16f, Coat.Skin, 0.02f);
        // A broad muzzle and a strong jaw.
        s.AddEllipsoid(0, 1.90f, 0.42f, 0.30f, 0.19f, 0.17f, Coat.Skin, 0.05f);
        s.AddEllipsoid(0, 1.78f, 0.42f, 0.21f, 0.09f, 0.13f, Coat.Skin, 0.05f);
        if (mood == Mood.Blinking)
        {
            s.Add(Capsule(half, Vec(0.08f, 2.115f, 0.52f), Vec(0.17f, 2.115f, 0.495f), 0.018f, 0.016f), Coat.Ink);
        }
        else
        {
            s.Add(Ellipsoid(half, Vec(0.14f, 2.075f, 0.508f), Vec(0.06f, 0.054f, 0.06f)), Coat.Ink);
            // Uses the unfolded point, so both glints shift the same way, to 0.124 and -0.156. The
            // folded one would mirror them.
            if (hasGlints)
                s.Add(Ball(p, Vec((p.X < 0 ? -1 : 1) * 0.14f - 0.016f, 2.094f, 0.559f), 0.014f), Coat.White);
        }

        // Lowers the inner end of the brow and lifts the outer by the same amount. Angry gives
        // 2.165 and 2.25, a slant towards the nose; Afraid gives 2.275 and 2.14.
        var grim = mood switch { Mood.Angry => 0.05f, Mood.Afraid => -0.06f, Mood.Glad => -0.02f, _ => 0.02f };
        s.Add(Capsule(half, Vec(0, 2.215f - grim, 0.485f), Vec(0.30f, 2.20f + grim, 0.385f), 0.06f, 0.05f), Coat.Cloth, 0.12f);
        foreach (var (from, to) in Fringe)
            s.AddCapsule(from, to, 0.08f, 0.022f, Coat.Cloth, 0.03f);
        s.Add(Ellipsoid(half, Vec(0.045f, 1.985f, 0.575f), Vec(0.065f, 0.04f, 0.04f)), Coat.Hair, 0.01f);
        if (mood == Mood.Angry)
        {
            s.CutAway(Ellipsoid(p, Vec(0, 1.87f, 0.56f), Vec(0.13f, 0.06f, 0.08f)), 0.01f, Coat.Ink);
            // The teeth come after the cut, which would otherwise remove them. They narrow upwards
            // from the lower jaw.
            s.Add(Capsule(half, Vec(0.07f, 1.82f, 0.53f), Vec(0.07f, 1.90f, 0.55f), 0.024f, 0.01f), Coat.White);
        }
        else
        {
            // The middle of the mouth lies at 1.865, so Glad lifts the corners to 1.895 and Afraid
            // drops them to 1.82.
            var corner = mood switch { Mood.Glad => 0.04f, Mood.Afraid => -0.035f, _ => 0.005f };
            s.Add(Capsule(half, Vec(0, 1.865f, 0.590f), Vec(0.18f, 1.855f + corner, 0.535f), 0.022f, 0.018f), Coat.Ink);
        }
    }
}
