/*
 * Builds the Huntsman as a distance field around one sample point: clothes, strap, belt and fur
 * collar first, then the arms. After that s.Point moves into head space, where Carve sets the
 * face, hair and moustache and AddCap finishes with the fur cap and its ringed tail.
 */
using static ContentBuilder.Forms;

namespace ContentBuilder;

/// <summary>Little Red's helper: a fur cap with a tail, a great moustache, a long gun.</summary>
public static class Huntsman
{
    public static readonly HeroDesign Design = new(
        "Huntsman",
        [0xDCA47C, 0x4A6B3A, 0x8A6A42, 0xE3AC42, 0x6E6A64, 0x0B1620, 0xFFF4DB, 0xB8432E, 0xAEB9BE, 0x5C3620, 0x7A4A2A, 0xC88060, 0xA0524A,
            0x6A4A2C, 0xF7E07A, 0x8A6242],
        new(new(-0.40f, 1.30f, 0.46f, Things.Gun, new(-0.75f, 1, 0.1f)), new(0.48f, 1.02f, 0.36f, Things.Nothing)),
        Carve);

    private static void Carve(ref Shape s, Stance stance)
    {
        Body.AddLegs(ref s, Coat.SecondCloth, Coat.Leather, 0.70f, 0.165f, 0.2f);
        Body.AddSkirt(ref s, Coat.Cloth, 0.47f, 0.60f, 0.34f, 1.08f, 8, 0.03f, 0.9f);
        Body.AddTorso(ref s, Coat.Cloth, 0.34f, 0.26f);
        // A thin box cut down the front parts the coat, with Leather as the coat of the cut. The
        // strap and belt are added afterwards, so they run across the gap unbroken.
        s.CutAway(Box(s.Point - Vec(0, 0.9f, 0.45f), Vec(0.013f, 0.5f, 0.2f), 0), 0.03f, Coat.Leather);
        s.AddCapsule(Vec(0.3f, 1.5f, 0.20f), Vec(-0.28f, 1.05f, 0.34f), 0.04f, 0.04f, Coat.Leather, 0.01f);
        Body.AddBelt(ref s, Coat.Leather, 0.99f, 0.37f);
        s.Add((Ellipsoid(s.Point, Vec(0, 1.52f, -0.02f), Vec(0.45f, 0.14f, 0.37f)) - 0.04f * Body.Fur(s.Point, 8, 18)) * 0.8f,
            Coat.Fur, 0.02f);
        Body.AddArms(ref s, stance, Coat.Cloth, 0.135f, cuff: Coat.Fur, flare: 0.03f);

        s.Point = stance.ToHead(s.Point);
        // The face is built without a mouth, as the moustache below takes its place.
        new Face(stance.Pose.Mood) { Grim = 0.35f, Nose = 0.08f, BrowWidth = 0.04f, Mouth = false }.Add(ref s);
        Headwear.AddHair(ref s, Coat.Hair, 0.42f);
        var half = s.Point with { X = MathF.Abs(s.Point.X) };
        // Half of the moustache, mirrored by the positive X. The next capsule starts at this one's
        // end with the same radius, 0.045, and turns the tip up from Y 1.76 to 1.86.
        s.Add(Capsule(half, Vec(0.03f, 1.84f, 0.42f), Vec(0.24f, 1.76f, 0.36f), 0.068f, 0.045f) - 0.008f * Body.Folds(half.X, 60),
            Coat.Hair, 0.01f);
        s.Add(Capsule(half, Vec(0.24f, 1.76f, 0.36f), Vec(0.33f, 1.86f, 0.30f), 0.045f, 0.014f), Coat.Hair, 0.01f);
        AddCap(ref s);
    }

    private static void AddCap(ref Shape s)
    {
        var fur = 0.035f * Body.Fur(s.Point, 6, 20);
        s.Add((Cone(s.Point, 2.10f, 2.54f, 0.43f, 0.39f, 0.12f) - fur) * 0.78f, Coat.Fur, 0.01f);
        s.AddCapsule(Vec(0.34f, 2.18f, -0.24f), Vec(0.46f, 1.70f, -0.26f), 0.10f, 0.085f, Coat.Fur, 0.03f);
        s.AddCapsule(Vec(0.46f, 1.70f, -0.26f), Vec(0.47f, 1.48f, -0.22f), 0.085f, 0.02f, Coat.Fur, 0.03f);
        // The cosine is below -0.2 for about 44 percent of a wave, which gives a ring at steps of
        // 0.157 in height. The coat is Ink just in the corner where the tail hangs; elsewhere Fur
        // is laid on Fur and nothing changes, so the cap keeps its plain colour. Move these limits
        // along with the tail.
        s.Stain(MathF.Cos(s.Point.Y * 40) + 0.2f,
            s.Point.X > 0.32f && s.Point.Y < 2.05f && s.Point.Z < -0.1f ? Coat.Ink : Coat.Fur, Coat.Fur);
    }
}
