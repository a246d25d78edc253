/*
 * Carves Alice in two poses that share one Carve and one list of paints. For a point of space,
 * Carve adds legs, dress, arms and sleeves to the Shape as seen from the body, then swaps the
 * point for the one seen from the head and adds hair, face, fringe and bow. The Shape holds just
 * one distance and one paint, so order counts: a stain or a cut works on what was added before it,
 * not on what follows.
 */
using static ContentBuilder.Forms;

namespace ContentBuilder;

/// <summary>Long blond hair with a black bow, an apron, striped stockings, a tall key.</summary>
public static class Alice
{
    public static readonly HeroDesign Design = new(
        "Alice",
        [0xF6D4B2, 0x4790D2, 0xFFF7E6, 0xE8B648, 0xF2C64C, 0x0B1620, 0xFFF7E6, 0xC93A52, 0xC9D3D6, 0x3A2A28, 0x7A5230, 0xF0A68C, 0xC8544C,
            0x2F6CB0, 0xF7E07A, 0x8C6B4A],
        new(new(-0.68f, 1.52f, 0.36f, Things.Key), new(0.50f, 1.02f, 0.34f, null, new(0.7f, 0.5f, 0.3f))),
        Carve);

    /// <summary>Grown out of her house: arms akimbo, she looks down on everybody.</summary>
    public static readonly HeroDesign Big = Design with
    {
        Name = "Alice Big",
        Pose = new(new(-0.44f, 1.06f, 0.22f, Things.Nothing, new(0.4f, 0.2f, 1)), new(0.62f, 1.62f, 0.40f, Things.Cake))
        {
            HeadNod = 0.12f,
            HeadTilt = -0.12f,
            Mood = Mood.Glad,
        },
    };

    private static void Carve(ref Shape s, Stance stance)
    {
        AddLegs(ref s);
        AddDress(ref s);
        Body.AddArms(ref s, stance, Coat.Skin, 0.085f);
        var half = s.Point with { X = MathF.Abs(s.Point.X) };
        // Taking X without its sign lets one form make both sleeves. Subtracting the folds raises
        // ridges but bends the distance; the factor 0.9 shrinks it, as Mesher skips blocks whose
        // middle seems far from the wood.
        s.Add((Ellipsoid(half, Vec(0.34f, 1.43f, 0), Vec(0.19f, 0.17f, 0.18f)) - 0.014f * Body.Folds(Around(half - Vec(0.34f, 0, 0)), 9))
            * 0.9f, Coat.Cloth, 0.015f);
        s.AddEllipsoid(0, 1.55f, 0.02f, 0.24f, 0.055f, 0.21f, Coat.White, 0.01f);

        s.Point = stance.ToHead(s.Point);
        AddHair(ref s);
        new Face(stance.Pose.Mood)
        {
            Radius = 0.385f,
            Gentle = true,
            Ears = false,
            Nose = 0.042f,
            BrowWidth = 0.018f,
            Grim = -0.7f,
            Brows = Coat.Wood
        }.Add(ref s);
        AddFringe(ref s);
        AddBow(ref s);
    }

    private static void AddLegs(ref Shape s)
    {
        Body.AddLegs(ref s, Coat.White, Coat.Ink, 0, 0.115f, 0.16f);
        // The cosine is below 0 for half of each 0.10 of height (2π / 62), which gives stripes
        // about 0.05 high. This has to run before AddDress, whose underskirt is also Coat.White
        // and would be striped too.
        if (s.Point.Y > 0.4f)
            s.Stain(MathF.Cos(s.Point.Y * 62), Coat.Cloth, Coat.White);
    }

    private static void AddDress(ref Shape s)
    {
        Body.AddSkirt(ref s, Coat.White, 0.60f, 0.50f, 0.24f, 1.0f, 15, 0.05f);
        Body.AddSkirt(ref s, Coat.Cloth, 0.67f, 0.57f, 0.22f, 1.22f, 12, 0.055f);
        Body.AddTorso(ref s, Coat.Cloth, 0.235f, 0.17f);

        // The apron lies on the front half of the skirt, with a frill along its edge.
        var p = s.Point;
        var angle = Around(p);
        // The folds fade out towards the waist: their depth is 0 at height 1.2, 0.025 at 0.9 and
        // 0.045 at the hem, 0.66.
        var apron = Cone(p, 0.66f, 1.2f, 0.66f, 0.25f, 0.04f) - 0.05f * Math.Clamp((1.2f - p.Y) / 0.6f, 0, 1) * Body.Folds(angle, 12);
        var edge = MathF.Abs(angle) - 0.85f;
        // The larger of two distances keeps only what lies in both forms, here the widened cone
        // and the wedge around the front. The 0.45 turns the angle roughly into a length at that
        // radius.
        s.Add(MathF.Max(apron - 0.03f, edge * 0.45f) * 0.8f, Coat.SecondCloth);
        s.AddBox(0, 1.32f, 0.235f, 0.13f, 0.14f, 0.03f, Coat.SecondCloth, 0.02f, 0.015f);
        s.AddRing(0, 1.17f, 0, 0.245f, 0.042f, Coat.ThirdCloth, 0.008f);
        // Two pockets with a heart-red hem.
        var pocket = p with { X = MathF.Abs(p.X) } - Vec(0.19f, 0.88f, 0.47f);
        s.Add(Box(TurnX(pocket, 0.65f), Vec(0.07f, 0.07f, 0.035f), 0.02f), Coat.SecondCloth, 0.008f);
        s.Stain(Box(pocket - Vec(0, 0.065f, -0.02f), Vec(0.09f, 0.022f, 0.1f), 0), Coat.Accent, Coat.SecondCloth);
    }

    private static void AddHair(ref Shape s)
    {
        var p = s.Point;
        var strands = 0.016f * Body.Folds(Around(p), 22, 0.15f * MathF.Sin(p.Y * 7));
        s.Add((Ellipsoid(p, Vec(0, 2.07f, -0.07f), Vec(0.46f, 0.42f, 0.43f)) - strands) * 0.86f, Coat.Hair, 0.02f);
        s.Add((Ellipsoid(p, Vec(0, 1.66f, -0.24f), Vec(0.47f, 0.56f, 0.23f)) - strands) * 0.86f, Coat.Hair, 0.08f);
        s.Add((Capsule(p with { X = MathF.Abs(p.X) }, Vec(0.37f, 1.95f, 0.02f), Vec(0.36f, 1.42f, 0.14f), 0.12f, 0.05f) - strands) * 0.86f,
            Coat.Hair, 0.04f);
        // Opens the hair for the face. It must come before the face and the fringe, or they would
        // be hollowed out as well.
        s.CutAway(Ellipsoid(p, Vec(0, 1.93f, 0.52f), Vec(0.33f, 0.34f, 0.34f)), 0.04f, Coat.Hair);
    }

    /// <summary>Parted in the middle.</summary>
    private static void AddFringe(ref Shape s)
    {
        var half = s.Point with { X = MathF.Abs(s.Point.X) };
        var strands = 0.01f * Body.Folds(half.X - half.Y * 0.5f, 60);
        s.Add((Capsule(half, Vec(0.04f, 2.31f, 0.25f), Vec(0.33f, 2.08f, 0.22f), 0.1f, 0.08f) - strands) * 0.88f, Coat.Hair, 0.02f);
    }

    private static void AddBow(ref Shape s)
    {
        // Saves work far from the bow: a point 1.2 from the centre is 0.65 from the ball, so the
        // bow is skipped once other wood is nearer than 0.5. If the bow grows or moves, the ball
        // must follow, or pieces of it may go missing.
        if (s.IsBeyond(Vec(0, 2.5f, 0), 0.55f))
            return;
        var half = s.Point with { X = MathF.Abs(s.Point.X) };
        var band = Ring(TurnX(s.Point - Vec(0, 2.10f, -0.02f), MathF.PI / 2 - 0.2f), default, 0.462f, 0.045f);
        // Below 2.1 the second value is positive, which leaves only the upper arch of the ring.
        s.Add(MathF.Max(band, 2.1f - s.Point.Y), Coat.Ink);
        var wing = TurnZ(half - Vec(0.21f, 2.64f, 0.05f), 0.45f);
        s.Add((Ellipsoid(wing, default, Vec(0.23f, 0.15f, 0.085f)) - 0.012f * Body.Folds(wing.Y, 60)) * 0.85f, Coat.Ink, 0.015f);
        s.AddEllipsoid(0, 2.59f, 0.07f, 0.08f, 0.09f, 0.08f, Coat.Ink, 0.01f);
    }
}
