/*
 * Carves a hero's companion out of distance shapes and bundles it with its palette and hand poses
 * in Design. Carve works on the one point held by the Shape: legs, clothes and arms are added in
 * body space, then the point is moved into head space for the face, hair and helmet.
 */
using static ContentBuilder.Forms;

namespace ContentBuilder;

/// <summary>Beowulf's young companion: a round shield, a spear, a plain helmet over fair hair.</summary>
public static class Wiglaf
{
    public static readonly HeroDesign Design = new(
        "Wiglaf",
        [0xF0C09C, 0xB8562E, 0x8C6B4A, 0xE3AC42, 0xE6BE62, 0x0B1620, 0xFFF4DB, 0x3D857E, 0xC3CED2, 0x6A3F22, 0x7A4A2A, 0xE89A7C, 0xB0584A,
            0x8A969C, 0xF7E07A, 0x9C6A40],
        new(new(-0.40f, 1.10f, 0.46f, Things.RoundShield), new(0.68f, 1.26f, 0.38f, Things.Spear)),
        Carve);

    private static void Carve(ref Shape s, Stance stance)
    {
        Body.AddLegs(ref s, Coat.SecondCloth, Coat.Leather, 0.62f, 0.15f, 0.19f);
        Body.AddSkirt(ref s, Coat.Cloth, 0.44f, 0.62f, 0.31f, 1.08f, 8, 0.03f, 0.9f);
        Body.AddTorso(ref s, Coat.Cloth, 0.30f, 0.23f);
        // A gold hem from 0.645 to 0.715 in height; only Cloth is repainted, so the belt and legs
        // keep their paint.
        s.Stain(MathF.Abs(s.Point.Y - 0.68f) - 0.035f, Coat.Gold, Coat.Cloth);
        Body.AddBelt(ref s, Coat.Leather, 0.99f, 0.335f);
        // Taking the fur off makes the distance inexact, so the factor shortens it.
        s.Add((Ellipsoid(s.Point, Vec(0, 1.52f, -0.02f), Vec(0.40f, 0.13f, 0.34f)) - 0.035f * Body.Fur(s.Point, 8, 17)) * 0.8f,
            Coat.Fur, 0.02f);
        Body.AddArms(ref s, stance, Coat.Cloth, 0.125f, cuff: Coat.Leather, flare: 0.01f);

        // Parts added after this step turn with the head.
        s.Point = stance.ToHead(s.Point);
        new Face(stance.Pose.Mood) { Radius = 0.38f, Grim = 0.2f, Nose = 0.056f, BrowWidth = 0.028f }.Add(ref s);
        var half = s.Point with { X = MathF.Abs(s.Point.X) };
        var comb = 0.012f * Body.Folds(Around(s.Point), 30);
        s.Add((Ellipsoid(s.Point, Vec(0, 1.93f, -0.14f), Vec(0.42f, 0.36f, 0.32f)) - comb) * 0.88f, Coat.Hair, 0.02f);
        s.Add((Capsule(half, Vec(0.36f, 2.0f, 0.04f), Vec(0.33f, 1.62f, 0.08f), 0.085f, 0.07f) - comb) * 0.88f, Coat.Hair, 0.02f);
        // The max keeps only what lies above 2.13; the leather ring at 2.14 covers the cut edge.
        s.Add(MathF.Max(Ellipsoid(s.Point, Vec(0, 2.08f, 0), Vec(0.43f, 0.42f, 0.43f)), 2.13f - s.Point.Y), Coat.Steel, 0.01f);
        s.AddCapsule(Vec(0, 2.44f, 0), Vec(0, 2.62f, 0), 0.08f, 0.03f, Coat.Gold, 0.02f);
        s.AddRing(0, 2.14f, 0, 0.425f, 0.045f, Coat.Leather, 0.01f);
        s.AddCapsule(Vec(0, 2.14f, 0.43f), Vec(0, 1.94f, 0.45f), 0.04f, 0.03f, Coat.Steel, 0.01f);
    }
}
