/*
 * Builds the Outlaw as a distance field around one sample point, dressed from the legs up to the
 * shoulder cape in body space. In head space the order carries the design: a solid hood is made,
 * its front is cut open, the face is set into the hole and the scarf is laid over the lower face.
 */
using static ContentBuilder.Forms;

namespace ContentBuilder;

/// <summary>One of Robin's band: a hood, a scarf over the face, a staff.</summary>
public static class Outlaw
{
    public static readonly HeroDesign Design = new(
        "Outlaw",
        [0xDCA880, 0x8A6A3E, 0x4E7A3C, 0xE3AC42, 0x5A3A20, 0x0B1620, 0xFFF4DB, 0x2F7A38, 0xAEB9BE, 0x5C3620, 0x9A6A3A, 0xC88868, 0xA0524A,
            0x6A5236, 0xF7E07A, 0x8A6242],
        new(new(-0.66f, 1.24f, 0.40f, Things.Staff), new(0.40f, 1.14f, 0.46f, Things.Dagger, new(0.55f, 1, 0.2f))),
        Carve);

    private static void Carve(ref Shape s, Stance stance)
    {
        Body.AddLegs(ref s, Coat.ThirdCloth, Coat.Leather, 0.60f, 0.15f, 0.19f);
        Body.AddSkirt(ref s, Coat.Cloth, 0.44f, 0.62f, 0.31f, 1.08f, 8, 0.03f, 0.9f);
        Body.AddTorso(ref s, Coat.Cloth, 0.30f, 0.23f);
        Body.AddBelt(ref s, Coat.Leather, 0.99f, 0.335f);
        Body.AddArms(ref s, stance, Coat.Cloth, 0.125f, cuff: Coat.Leather);
        // The shoulder cape follows the arms, so it lies over the tops of the sleeves.
        s.Add((Ellipsoid(s.Point, Vec(0, 1.51f, 0), Vec(0.45f, 0.17f, 0.37f)) - 0.02f * Body.Folds(Around(s.Point), 9)) * 0.88f,
            Coat.SecondCloth, 0.02f);

        s.Point = stance.ToHead(s.Point);
        // Mixing height and depth in the argument makes the creases run aslant over the hood.
        var creases = 0.012f * Body.Folds(s.Point.Y * 0.8f + s.Point.Z, 20);
        s.Add((Ellipsoid(s.Point, Vec(0, 1.99f, -0.05f), Vec(0.48f, 0.50f, 0.47f)) - creases) * 0.9f, Coat.SecondCloth, 0.05f);
        s.AddCapsule(Vec(0, 2.36f, -0.12f), Vec(0, 2.52f, -0.34f), 0.18f, 0.05f, Coat.SecondCloth, 0.08f);
        // The opening reaches back to Z 0.06 and lines the hood with Accent. It must come before
        // the face, which the cut would otherwise carve away.
        s.CutAway(Ellipsoid(s.Point, Vec(0, 1.96f, 0.42f), Vec(0.34f, 0.38f, 0.36f)), 0.04f, Coat.Accent);
        // Ears and mouth are left out because hood and scarf cover their places.
        new Face(stance.Pose.Mood) { Radius = 0.37f, Grim = 0.6f, Nose = 0.05f, BrowWidth = 0.03f, Ears = false, Mouth = false }.Add(ref s);
        // The scarf hides nose and mouth.
        var folds = 0.012f * Body.Folds(s.Point.Y + 0.2f * MathF.Abs(s.Point.X), 40);
        s.Add((Ellipsoid(s.Point, Vec(0, 1.78f, 0.08f), Vec(0.36f, 0.20f, 0.355f)) - folds) * 0.9f, Coat.Accent, 0.01f);
    }
}
