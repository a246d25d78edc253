/*
 * Carves a turbaned sailor out of distance shapes and pairs him with his palette and hand poses in
 * Design. Carve adds trousers, torso, vest and arms in body space, then turns the point into head
 * space, where AddBeard and AddTurban expect it. The helpers share nothing but the Shape they get
 * by reference, and stains rely on the paint added before them.
 */
using static ContentBuilder.Forms;

namespace ContentBuilder;

/// <summary>White turban with a feather, baggy trousers, a raised curved blade.</summary>
public static class Sinbad
{
    /// <summary>
    /// The raised hand is about 0.73 from its shoulder, just within the 0.80 that Arm's two halves
    /// of 0.40 can span; a hand further out would stretch the arm.
    /// </summary>
    public static readonly HeroDesign Design = new(
        "Sinbad",
        [0xC07F50, 0xF0722E, 0xF6E7C6, 0xE6AE3A, 0x2B1D1A, 0x0B1620, 0xFFF7E4, 0x1F7F86, 0xD3DDE0, 0x6A3A22, 0x7A5230, 0xAE6440, 0x8E4032,
            0x2C5A78, 0xF7E07A, 0x8C6B4A],
        new(new(-0.74f, 1.90f, 0.26f, Things.Sabre, new(-0.12f, 1, 0)), new(0.50f, 1.02f, 0.30f)),
        Carve);

    private static void Carve(ref Shape s, Stance stance)
    {
        AddTrousers(ref s);
        Body.AddTorso(ref s, Coat.SecondCloth, 0.30f);
        AddVest(ref s);
        Body.AddArms(ref s, stance, Coat.SecondCloth, 0.135f, cuff: Coat.Gold, flare: 0.02f);

        s.Point = stance.ToHead(s.Point);
        new Face(stance.Pose.Mood) { Grim = 0.55f, BrowWidth = 0.036f, Mouth = false, Nose = 0.068f }.Add(ref s);
        AddBeard(ref s);
        AddTurban(ref s);
    }

    private static void AddTrousers(ref Shape s)
    {
        // Folding x to its absolute value carves both legs with one set of shapes.
        var half = s.Point with { X = MathF.Abs(s.Point.X) };
        var leg = half - Vec(0.21f, 0.66f, 0.02f);
        s.Add((Ellipsoid(leg, default, Vec(0.27f, 0.32f, 0.26f)) - 0.018f * Body.Folds(Around(leg), 9)) * 0.9f, Coat.SecondCloth, 0.03f);
        s.Add(Ring(half, Vec(0.22f, 0.42f, 0.03f), 0.11f, 0.045f), Coat.Gold, 0.01f);
        // Shoes with curled tips.
        s.Add(MathF.Max(Ellipsoid(half, Vec(0.24f, 0.33f, 0.13f), Vec(0.125f, 0.1f, 0.22f)), Body.Ground - 0.03f - half.Y),
            Coat.Cloth, 0.02f);
        s.Add(Capsule(half, Vec(0.27f, 0.33f, 0.32f), Vec(0.29f, 0.47f, 0.39f), 0.06f, 0.028f), Coat.Cloth, 0.04f);
    }

    private static void AddVest(ref Shape s)
    {
        // Long at the back and the sides, open in front.
        Body.AddCloak(ref s, Coat.Cloth, Coat.Accent, 0.50f, 0.33f, 1.56f, 0.42f, 8, 0.03f, 0.52f);
        // Mirrored as well: one gold strip at x 0.175 gives an edge on either side of the opening.
        s.Add(Box(s.Point with { X = MathF.Abs(s.Point.X) } - Vec(0.175f, 1.22f, 0.33f), Vec(0.035f, 0.32f, 0.03f), 0.02f),
            Coat.Gold, 0.02f);
        // The sine shifts the height that the folds are counted from, so the creases of the sash
        // wave up and down around the waist instead of lying level.
        s.Add((Ring(s.Point, Vec(0, 0.99f, 0), 0.35f, 0.105f) - 0.012f * Body.Folds(s.Point.Y + 0.12f * MathF.Sin(Around(s.Point) * 2), 42))
            * 0.9f, Coat.Accent, 0.015f);
        s.AddBall(0.2f, 0.99f, 0.41f, 0.085f, Coat.Accent, 0.02f);
        s.AddCapsule(Vec(0.2f, 0.95f, 0.43f), Vec(0.29f, 0.56f, 0.47f), 0.055f, 0.085f, Coat.Accent, 0.02f);
        s.AddCapsule(Vec(0.18f, 0.95f, 0.43f), Vec(0.12f, 0.66f, 0.46f), 0.05f, 0.075f, Coat.Accent, 0.02f);
        // Fringes from 0.535 to 0.605 in height, over the lower tips of the two sash ends. It
        // follows them because it only repaints Accent.
        s.Stain(Box(s.Point - Vec(0.2f, 0.57f, 0.45f), Vec(0.3f, 0.035f, 0.2f), 0), Coat.Gold, Coat.Accent);
    }

    private static void AddBeard(ref Shape s)
    {
        var curls = 0.01f * Body.Folds(s.Point.X * 14 + s.Point.Y * 5, 6);
        s.Add((Ellipsoid(s.Point, Vec(0, 1.75f, 0.16f), Vec(0.30f, 0.17f, 0.27f)) - curls) * 0.9f, Coat.Hair, 0.02f);
        s.Add(Capsule(s.Point, Vec(0, 1.68f, 0.36f), Vec(0, 1.46f, 0.45f), 0.12f, 0.025f) - curls, Coat.Hair, 0.05f);
        var half = s.Point with { X = MathF.Abs(s.Point.X) };
        // The moustache is two capsules a side that meet at (0.17, 1.83, 0.37); move that point in
        // both or the tip comes loose.
        s.Add(Capsule(half, Vec(0.02f, 1.845f, 0.41f), Vec(0.17f, 1.83f, 0.37f), 0.045f, 0.035f), Coat.Hair, 0.01f);
        s.Add(Capsule(half, Vec(0.17f, 1.83f, 0.37f), Vec(0.24f, 1.89f, 0.33f), 0.033f, 0.012f), Coat.Hair, 0.01f);
        // Uses the unmirrored point, so there is one earring only.
        s.AddRing(0.41f, 1.85f, 0.01f, 0.035f, 0.018f, Coat.Gold);
    }

    private static void AddTurban(ref Shape s)
    {
        var p = s.Point - Vec(0, 2.27f, -0.02f);
        // Bands rise from the brow to both sides and cross under the jewel.
        var bands = Body.Folds(p.Y - 0.42f * MathF.Abs(p.X) - 0.25f * p.Z, 26);
        // The surface comes forward to z 0.48 (0.50 less the shift of 0.02), which is why the
        // jewel sits at 0.485.
        s.Add((Ellipsoid(p, default, Vec(0.52f, 0.31f, 0.50f)) - 0.02f * bands) * 0.86f, Coat.White, 0.015f);
        s.Add((Ellipsoid(p, Vec(0, 0.25f, 0), Vec(0.24f, 0.15f, 0.24f)) - 0.01f * Body.Folds(Around(p), 10)) * 0.9f, Coat.Cloth, 0.015f);
        s.AddBall(0, 2.27f, 0.485f, 0.085f, Coat.Accent);
        // A ring lies flat by itself; the quarter turn about x stands it up to face forward around
        // the jewel.
        s.Add(Ring(TurnX(s.Point - Vec(0, 2.27f, 0.485f), MathF.PI / 2), default, 0.09f, 0.026f), Coat.Gold);
        Headwear.AddFeather(ref s, Vec(0, 2.36f, 0.47f), Vec(0.1f, 2.80f, 0.36f), Vec(0.3f, 3.05f, 0.06f), 0.085f, Coat.Cloth, Coat.White);
    }
}
