/*
 * Builds the Jabberwock as a distance field around one sample point. Carve joins a scaly trunk and
 * neck, stains the belly, then hands a point with X made positive to the leg and wing helpers,
 * which model one side and get two. The tail and the back spines use the unmirrored s.Point
 * instead. The face is carved last, after s.Point has been turned into head space, and takes the
 * mood of the pose for its mouth.
 */
using static ContentBuilder.Forms;

namespace ContentBuilder;

/// <summary>Alice's foe: a long neck, whiskers, buck teeth, wings and claws.</summary>
public static class Jabberwock
{
    public static readonly HeroDesign Design = new(
        "TheJabberwock",
        [0x7C5AA6, 0x7C5AA6, 0xF0B44A, 0xE2B348, 0x4E3478, 0x0B1620, 0xFFF4DB, 0xD6443A, 0xC9D3D6, 0x5C3620, 0x7A5230, 0x9A74C0, 0x8E2430,
            0xE88A3C, 0xFFE45A, 0x5C3F8C],
        new(new(-0.56f, 1.18f, 0.50f, null, new(-0.2f, 0.5f, 1)), new(0.56f, 1.18f, 0.50f, null, new(0.2f, 0.5f, 1))),
        Carve);

    /// <summary>
    /// The belly stain is limited to the front by Z &gt; 0 and narrows away from Y 0.9: its half
    /// width is 0.20 there and 0.14 at Y 1.4. Across it, the cosine of Y * 44 picks SecondCloth for
    /// about 70 percent of each 0.143 step and ThirdCloth for the ribs between.
    /// </summary>
    private static void Carve(ref Shape s, Stance stance)
    {
        var p = s.Point;
        var half = p with { X = MathF.Abs(p.X) };
        // Two waves that wind round the body in opposite directions multiply into a diamond
        // pattern at most 0.010 deep. The 12 is a whole number, so the pattern meets itself after
        // a full turn.
        var scales = 0.010f * MathF.Sin(Around(p) * 12 + p.Y * 14) * MathF.Sin(Around(p) * 12 - p.Y * 14);
        s.Add((Ellipsoid(p, Vec(0, 0.95f, -0.05f), Vec(0.42f, 0.50f, 0.40f)) - scales) * 0.9f, Coat.Cloth, 0.05f);
        s.Add((Capsule(p, Vec(0, 1.25f, 0), Vec(0, 1.70f, 0.10f), 0.28f, 0.17f) - scales) * 0.9f, Coat.Cloth, 0.1f);
        // A ribbed belly.
        if (p.Z > 0)
            s.Stain(MathF.Abs(p.X) - 0.2f + 0.12f * MathF.Abs(p.Y - 0.9f),
                MathF.Cos(p.Y * 44) > -0.6f ? Coat.SecondCloth : Coat.ThirdCloth, Coat.Cloth);
        AddLegsAndTail(ref s, half);
        AddWings(ref s, half);
        Body.AddArms(ref s, stance, Coat.Cloth, 0.105f);

        s.Point = stance.ToHead(s.Point);
        AddFace(ref s, stance.Pose.Mood);
    }

    private static void AddLegsAndTail(ref Shape s, Vector3 half)
    {
        s.Add(Ellipsoid(half, Vec(0.33f, 0.68f, 0.02f), Vec(0.20f, 0.28f, 0.24f)), Coat.Cloth, 0.05f);
        s.Add(Capsule(half, Vec(0.36f, 0.5f, 0.05f), Vec(0.36f, 0.36f, 0.1f), 0.13f, 0.11f), Coat.Cloth, 0.04f);
        for (var i = -1; i <= 1; i++)
            s.Add(Capsule(half, Vec(0.36f, 0.33f, 0.1f), Vec(0.38f + 0.13f * i, 0.31f, 0.40f), 0.08f, 0.04f), Coat.SecondCloth, 0.02f);
        // The tail curls to one side, so it must not use half. Its last piece starts at 0.09 where
        // the one before ends at 0.05, which makes the tip stand out as a barb.
        s.AddCapsule(Vec(0, 0.55f, -0.35f), Vec(0.45f, 0.38f, -0.62f), 0.20f, 0.12f, Coat.Cloth, 0.06f);
        s.AddCapsule(Vec(0.45f, 0.38f, -0.62f), Vec(0.92f, 0.46f, -0.36f), 0.12f, 0.05f, Coat.Cloth, 0.04f);
        s.AddCapsule(Vec(0.92f, 0.46f, -0.36f), Vec(1.0f, 0.66f, -0.24f), 0.09f, 0.02f, Coat.Accent, 0.02f);
    }

    private static void AddWings(ref Shape s, Vector3 half)
    {
        // The centre has X 0, so one ball covers both wings. The farthest finger reaches about
        // 1.25 from it, which leaves little room for longer ones.
        if (s.IsBeyond(Vec(0, 1.7f, -0.4f), 1.35f))
            return;
        // Three fingers with skin between them.
        Vector3 root = Vec(0.16f, 1.35f, -0.30f), joint = Vec(0.62f, 2.02f, -0.48f);
        s.Add(Capsule(half, root, joint, 0.07f, 0.055f), Coat.Hair, 0.02f);
        ReadOnlySpan<Vector3> tips = [Vec(1.12f, 2.20f, -0.50f), Vec(1.18f, 1.62f, -0.52f), Vec(0.86f, 1.14f, -0.46f)];
        foreach (var tip in tips)
            s.Add(Capsule(half, joint, tip, 0.045f, 0.022f), Coat.Hair, 0.01f);
        // The skin is built flat: an ellipse in X and Y, from which two circles take bites between
        // neighbouring finger tips. Using half.Z in the circle centres cancels the depth, so the
        // bites go straight through.
        var web = half - Vec(0.66f, 1.62f, -0.46f);
        var outline =
            MathF.Max(Ellipsoid(web with { Z = 0 }, default, Vec(0.52f, 0.55f, 0.5f)), 0.30f - (half - Vec(1.30f, 1.88f, half.Z)).Length());
        outline = MathF.Max(outline, 0.26f - (half - Vec(1.16f, 1.30f, half.Z)).Length());
        // Cuts the outline down to a sheet 0.06 thick that leans back as it goes out. At X 1.18
        // web.X is 0.52, so the sheet lies at Z -0.46 - 0.06 = -0.52, just where the middle finger
        // ends.
        s.Add(MathF.Max(outline, MathF.Abs(web.Z + 0.12f * web.X) - 0.03f) * 0.8f, Coat.Accent, 0.01f);
    }

    private static void AddFace(ref Shape s, Mood mood)
    {
        if (s.IsBeyond(Vec(0, 2.05f, 0.2f), 0.95f))
            return;
        var p = s.Point;
        var half = p with { X = MathF.Abs(p.X) };
        s.AddEllipsoid(0, 2.02f, 0.08f, 0.29f, 0.28f, 0.33f, Coat.Cloth, 0.08f);
        s.AddEllipsoid(0, 1.90f, 0.34f, 0.21f, 0.17f, 0.26f, Coat.Cloth, 0.08f);
        // The mouth opens wider when the mood is Angry, 0.07 against 0.045. It is cut after the
        // snout and before the teeth, which would otherwise lose what lies inside the cut.
        s.CutAway(Ellipsoid(p, Vec(0, 1.815f, 0.50f), Vec(0.19f, mood == Mood.Angry ? 0.07f : 0.045f, 0.24f)), 0.01f, Coat.Lips);
        s.Add(Box(half - Vec(0.045f, 1.80f, 0.55f), Vec(0.04f, 0.06f, 0.025f), 0.015f), Coat.White);
        s.Add(Ball(half, Vec(0.075f, 1.99f, 0.57f), 0.035f), Coat.Hair, 0.01f);
        // Round eyes on top, whiskers, feelers like a moth's.
        s.Add(Ball(half, Vec(0.17f, 2.16f, 0.26f), 0.115f), Coat.Glow, 0.01f);
        // The pupil sits forward in the eyeball: its front is at Z 0.395 and that of the eye at
        // 0.375, so it shows.
        s.Add(Ball(half, Vec(0.175f, 2.17f, 0.345f), 0.05f), Coat.Ink);
        s.Add(Capsule(half, Vec(0.05f, 2.25f, 0.36f), Vec(0.28f, 2.31f, 0.24f), 0.04f, 0.03f), Coat.Hair, 0.01f);
        s.Add(Capsule(half, Vec(0.15f, 1.86f, 0.50f), Vec(0.46f, 1.72f, 0.56f), 0.032f, 0.018f), Coat.SecondCloth, 0.01f);
        s.Add(Capsule(half, Vec(0.10f, 2.26f, 0.10f), Vec(0.20f, 2.58f, 0.12f), 0.035f, 0.026f), Coat.SecondCloth, 0.01f);
        s.Add(Capsule(half, Vec(0.20f, 2.58f, 0.12f), Vec(0.36f, 2.70f, 0.20f), 0.03f, 0.05f), Coat.SecondCloth, 0.01f);
        for (var i = 0; i < 4; i++)
            s.AddCapsule(Vec(0, 2.24f - 0.16f * i, -0.16f - 0.03f * i), Vec(0, 2.40f - 0.2f * i, -0.36f - 0.03f * i), 0.06f, 0.012f,
                Coat.Accent, 0.02f);
    }
}
