/*
 * Builds the Jackalope as a distance field around one sample point. Carve lays furry trunk,
 * haunches, feet and tail, then AddPaw joins each hand of the stance to the body. The hare's head
 * with its ears and antlers follows in head space. Haunches, feet, ears and antlers are modelled
 * on one side and doubled by making X positive.
 */
using static ContentBuilder.Forms;

namespace ContentBuilder;

/// <summary>A hare with antlers, upright and alert.</summary>
public static class Jackalope
{
    public static readonly HeroDesign Design = new(
        "Jackalope",
        [0xC8A070, 0xB88A58, 0xF6E6C8, 0xE3AC42, 0x7A5230, 0x0B1620, 0xFFF4DB, 0xE8988A, 0xC9D3D6, 0x6A4226, 0x8A6238, 0xD8A888, 0xB0584A,
            0x8A6238, 0xF7E07A, 0xB88A58],
        new(new(-0.22f, 1.14f, 0.42f), new(0.22f, 1.14f, 0.42f)),
        Carve);

    private static void Carve(ref Shape s, Stance stance)
    {
        var p = s.Point;
        var half = p with { X = MathF.Abs(p.X) };
        var fur = 0.025f * Body.Fur(p, 5, 18);
        s.Add((Ellipsoid(p, Vec(0, 0.80f, -0.08f), Vec(0.42f, 0.48f, 0.42f)) - fur) * 0.8f, Coat.Cloth, 0.06f);
        s.Add((Capsule(p, Vec(0, 1.0f, 0), Vec(0, 1.40f, 0.06f), 0.31f, 0.22f) - fur) * 0.8f, Coat.Cloth, 0.1f);
        s.Add((Ellipsoid(half, Vec(0.36f, 0.56f, 0.02f), Vec(0.20f, 0.30f, 0.31f)) - fur) * 0.8f, Coat.Cloth, 0.03f);
        // The pale belly is a stain and adds no bulk: the ellipsoid just marks where Cloth turns
        // into SecondCloth.
        s.Stain(Ellipsoid(p, Vec(0, 0.98f, 0.38f), Vec(0.2f, 0.42f, 0.22f)), Coat.SecondCloth, Coat.Cloth);
        // Max keeps the part common to the foot and the space above Body.Ground - 0.03, so the
        // sole is flat.
        s.Add(MathF.Max(Ellipsoid(half, Vec(0.33f, 0.32f, 0.30f), Vec(0.13f, 0.10f, 0.34f)), Body.Ground - 0.03f - p.Y), Coat.Cloth, 0.03f);
        // The tail takes twice the fur depth of the body, which makes it fluffier.
        s.Add((Ball(p, Vec(0, 0.52f, -0.52f), 0.17f) - 2 * fur) * 0.8f, Coat.White, 0.02f);
        AddPaw(ref s, stance.Left);
        AddPaw(ref s, stance.Right);

        s.Point = stance.ToHead(p);
        AddHeadOfHare(ref s);
    }

    /// <summary>
    /// The foreleg is drawn in body space. Then s.Point moves into the hand's space, where the held
    /// thing and the paw sit at the origin; a hand with no thing just skips the call. The body
    /// point must be put back at the end, as the next paw starts from it.
    /// </summary>
    private static void AddPaw(ref Shape s, Arm arm)
    {
        s.AddCapsule(Vec(arm.Side * 0.24f, 1.28f, 0.10f), arm.Hand.At, 0.10f, 0.075f, Coat.Cloth, 0.04f);
        var body = s.Point;
        s.Point = arm.ToHand(body);
        arm.Hand.Thing?.Invoke(ref s);
        s.AddBall(0, 0, 0, 0.095f, Coat.Cloth, 0.02f);
        s.Point = body;
    }

    private static void AddHeadOfHare(ref Shape s)
    {
        // Ears and antlers set the size of this ball: the highest antler tip is about 0.81 from
        // its centre, well inside 1.05.
        if (s.IsBeyond(Vec(0, 2.2f, 0), 1.05f))
            return;
        var p = s.Point;
        var half = p with { X = MathF.Abs(p.X) };
        s.AddEllipsoid(0, 1.78f, 0.08f, 0.32f, 0.31f, 0.34f, Coat.Cloth, 0.08f);
        s.Add(Ellipsoid(half, Vec(0.09f, 1.68f, 0.36f), Vec(0.13f, 0.11f, 0.12f)), Coat.SecondCloth, 0.02f);
        s.AddEllipsoid(0, 1.76f, 0.47f, 0.055f, 0.04f, 0.04f, Coat.Accent, 0.01f);
        s.Add(Box(half - Vec(0.028f, 1.575f, 0.43f), Vec(0.026f, 0.055f, 0.02f), 0.012f), Coat.White);
        s.Add(Ellipsoid(half, Vec(0.21f, 1.85f, 0.31f), Vec(0.055f, 0.075f, 0.05f)), Coat.Ink);
        // The glint uses p and not half, so that the shift of -0.02 goes the same way in both
        // eyes: X is 0.19 in one and -0.23 in the other, as under a single light. A point at X 0
        // counts to the positive side.
        s.Add(Ball(p, Vec((p.X < 0 ? -1 : 1) * 0.21f - 0.02f, 1.88f, 0.355f), 0.02f), Coat.White);
        // Long ears with a pink inside.
        var ear = TurnZ(half - Vec(0.24f, 2.30f, -0.08f), 0.30f);
        s.Add(Ellipsoid(ear, default, Vec(0.115f, 0.40f, 0.07f)), Coat.Cloth, 0.03f);
        // The hollow is set 0.085 forward and reaches back to Z 0.025, so it opens the front of
        // the ear and leaves the back whole.
        s.CutAway(Ellipsoid(ear, Vec(0, 0, 0.085f), Vec(0.07f, 0.32f, 0.06f)), 0.015f, Coat.Accent);
        // Antlers with three points.
        s.Add(Capsule(half, Vec(0.11f, 2.02f, 0.06f), Vec(0.26f, 2.48f, 0.16f), 0.055f, 0.045f), Coat.Leather, 0.01f);
        s.Add(Capsule(half, Vec(0.26f, 2.48f, 0.16f), Vec(0.50f, 2.82f, 0.12f), 0.045f, 0.022f), Coat.Leather, 0.01f);
        s.Add(Capsule(half, Vec(0.26f, 2.48f, 0.16f), Vec(0.16f, 2.80f, 0.20f), 0.042f, 0.022f), Coat.Leather, 0.01f);
        s.Add(Capsule(half, Vec(0.40f, 2.68f, 0.14f), Vec(0.62f, 2.62f, 0.18f), 0.038f, 0.022f), Coat.Leather, 0.01f);
    }
}
