/*
 * Builds the Sherlock Holmes figure as a distance field, in which a value below zero lies inside a
 * solid. Carve works on one sample point, s.Point, and adds, cuts or stains parts there, each with
 * a Coat as its colour slot. It goes from the legs up to the cape and arms in body space, then
 * turns s.Point into head space for the face, pipe and cap. The Shape goes by ref through the
 * helpers, so a cut or stain has to follow the solids it acts on.
 */
using static ContentBuilder.Forms;

namespace ContentBuilder;

/// <summary>Two-peaked cap, checked cape, pipe and lens.</summary>
public static class SherlockHolmes
{
    public static readonly HeroDesign Design = new(
        "SherlockHolmes",
        [0xF0CBA6, 0x8A6226, 0xE2BC3C, 0xE6AE3A, 0x4A3422, 0x0B1620, 0xFFF4DB, 0x6B4F25, 0xCFE9EC, 0x4A2A1A, 0x5A3018, 0xE09C7C, 0xA8605A,
            0x3E3A38, 0xF7E07A, 0x8C6B4A],
        new(new(-0.60f, 1.44f, 0.48f, Things.Lens), new(0.50f, 1.02f, 0.34f, Things.Nothing)) { HeadNod = -0.15f },
        Carve);

    private static void Carve(ref Shape s, Stance stance)
    {
        Body.AddLegs(ref s, Coat.ThirdCloth, Coat.Leather, 0, 0.14f, 0.17f);
        Body.AddSkirt(ref s, Coat.Cloth, 0.50f, 0.42f, 0.33f, 1.2f, 7, 0.025f, 0.9f);
        Body.AddTorso(ref s, Coat.Cloth, 0.32f, 0.22f);
        AddFront(ref s);

        // The cape over the shoulders, with a check of two browns.
        var p = s.Point;
        // Folds ripple the cape by shifting its distance. The factor 0.86 leaves the zero surface
        // in place and just lowers the values, which the ripple has made steeper.
        s.Add((Cone(p, 1.06f, 1.68f, 0.60f, 0.31f, 0.08f) - 0.022f * Body.Folds(Around(p), 10)) * 0.86f, Coat.SecondCloth, 0.01f);
        StainCheck(ref s, Around(p) * 0.45f, p.Y);
        s.AddBall(0, 1.44f, 0.375f, 0.045f, Coat.Gold);
        s.AddRing(0, 1.63f, 0, 0.235f, 0.07f, Coat.Accent, 0.02f);
        Body.AddArms(ref s, stance, Coat.Cloth, 0.12f, cuff: Coat.Accent, flare: 0.02f);

        s.Point = stance.ToHead(s.Point);
        new Face(stance.Pose.Mood) { Radius = 0.375f, Grim = 0.45f, Nose = 0.058f, BrowWidth = 0.026f }.Add(ref s);
        // A long, sharp nose.
        s.AddCapsule(Vec(0, 2.02f, 0.36f), Vec(0, 1.89f, 0.46f), 0.035f, 0.05f, Coat.Skin, 0.03f);
        Headwear.AddHair(ref s, Coat.Hair, 0.405f);
        AddPipe(ref s);
        AddCap(ref s);
    }

    /// <summary>
    /// Cos(u * 40) + 0.78 is below zero for about a fifth of a wave, so stripes some 0.034 wide
    /// repeat at steps of 0.157, along u and then along v. On the cape u is the angle times 0.45,
    /// which makes 18 whole waves per turn, so the check closes without a seam.
    /// </summary>
    private static void StainCheck(ref Shape s, float u, float v)
    {
        s.Stain(MathF.Cos(u * 40) + 0.78f, Coat.Cloth, Coat.SecondCloth);
        s.Stain(MathF.Cos(v * 40) + 0.78f, Coat.Cloth, Coat.SecondCloth);
    }

    private static void AddFront(ref Shape s)
    {
        s.CutAway(Box(s.Point - Vec(0, 0.72f, 0.52f), Vec(0.014f, 0.4f, 0.2f), 0), 0.03f, Coat.Accent);
        for (var i = 0; i < 3; i++)
            s.AddBall(0.11f, 0.98f - 0.17f * i, 0.32f + 0.042f * i, 0.036f, Coat.Gold);
    }

    /// <summary>The stem runs to the side, so that it is seen from the front.</summary>
    private static void AddPipe(ref Shape s)
    {
        // Points beyond this ball skip the pipe, so a longer stem or a bigger bowl must still fit
        // within 0.32 of the centre.
        if (s.IsBeyond(Vec(0.2f, 1.72f, 0.48f), 0.32f))
            return;
        s.AddCapsule(Vec(0.05f, 1.765f, 0.36f), Vec(0.2f, 1.69f, 0.47f), 0.02f, 0.024f, Coat.Ink);
        s.AddCapsule(Vec(0.2f, 1.69f, 0.47f), Vec(0.29f, 1.63f, 0.51f), 0.026f, 0.045f, Coat.Wood, 0.02f);
        s.AddCapsule(Vec(0.3f, 1.635f, 0.515f), Vec(0.325f, 1.755f, 0.52f), 0.054f, 0.074f, Coat.Wood, 0.02f);
        s.Add(Ring(s.Point, Vec(0.329f, 1.79f, 0.52f), 0.062f, 0.018f), Coat.Gold, 0.005f);
        // Hollows the bowl, so it comes after the bowl and its gold rim.
        s.CutAway(Ball(s.Point, Vec(0.33f, 1.84f, 0.52f), 0.062f), 0.01f, Coat.Accent);
    }

    private static void AddCap(ref Shape s)
    {
        var p = s.Point;
        // Folding X onto its positive side makes one ear flap serve for both; peak folds Z as
        // well, which gives the front and back peaks from one ellipsoid.
        var half = p with { X = MathF.Abs(p.X) };
        s.Add(Ellipsoid(p, Vec(0, 2.24f, 0), Vec(0.43f, 0.29f, 0.45f)) - 0.008f * Body.Folds(Around(p), 6), Coat.SecondCloth, 0.02f);
        StainCheck(ref s, p.X * 0.6f, p.Z * 0.6f);
        // Peaks in front and behind, turned a little down.
        var peak = half with { Z = MathF.Abs(p.Z) };
        s.Add((Ellipsoid(TurnX(peak - Vec(0, 2.17f, 0.44f), 0.3f), default, Vec(0.29f, 0.04f, 0.24f)) - 0.01f) * 0.8f, Coat.Accent, 0.015f);
        // Ear flaps tied up over the top.
        s.Add(Ellipsoid(TurnZ(half - Vec(0.33f, 2.36f, 0), -0.25f), default, Vec(0.085f, 0.24f, 0.20f)), Coat.Cloth, 0.015f);
        s.Add(Ellipsoid(TurnZ(half - Vec(0.1f, 2.57f, 0), 0.35f), default, Vec(0.11f, 0.05f, 0.06f)), Coat.Accent, 0.01f);
        s.AddBall(0, 2.555f, 0, 0.05f, Coat.Accent, 0.01f);
    }
}
