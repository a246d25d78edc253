/*
 * Carves the Invisible Man as a distance field, one point at a time. Carve builds legs, coat, arms
 * and scarf in body space, then turns the point into head space for the bandaged head and the hat.
 * The point stays there, so anything for the body must be added earlier. Within the steps, later
 * forms cover earlier ones, and stains recolor only a paint that is already there.
 */
using static ContentBuilder.Forms;

namespace ContentBuilder;

/// <summary>Bandages, round dark glasses, a wide hat and a scarf in the wind.</summary>
public static class InvisibleMan
{
    /// <summary>
    /// The left hand is open and the right one holds the loose bandage. Paints are in the order of
    /// the Coat indexes.
    /// </summary>
    public static readonly HeroDesign Design = new(
        "InvisibleMan",
        [0xF6EEDC, 0x7C8E9C, 0x56B2DA, 0xE6AE3A, 0x3F4C58, 0x0B1620, 0xFFF7E6, 0x56B2DA, 0x9FD6EA, 0x2E3840, 0x4A3022, 0xE4D9C0, 0xC8BEA8,
            0x53626E, 0x9FD6EA, 0x3A4650],
        new(new(-0.50f, 1.02f, 0.36f, Things.Nothing), new(0.66f, 1.62f, 0.40f, Things.Bandage)) { HeadNod = -0.2f },
        Carve);

    private static void Carve(ref Shape s, Stance stance)
    {
        Body.AddLegs(ref s, Coat.Hair, Coat.Leather, 0, 0.14f, 0.17f);
        Body.AddSkirt(ref s, Coat.Cloth, 0.54f, 0.44f, 0.33f, 1.08f, 7, 0.03f, 0.9f);
        Body.AddTorso(ref s, Coat.Cloth, 0.33f, 0.26f);
        AddFront(ref s);
        Body.AddArms(ref s, stance, Coat.Cloth, 0.135f, Coat.Skin, Coat.ThirdCloth, 0.02f);
        AddScarf(ref s);

        s.Point = stance.ToHead(s.Point);
        AddBandagedHead(ref s);
        AddHat(ref s);
    }

    private static void AddFront(ref Shape s)
    {
        var p = s.Point;
        var half = p with { X = MathF.Abs(p.X) };
        // The slit of the coat is a little off the middle, like an overlap. It is cut before the
        // belt goes on, so the belt runs across it unbroken.
        s.CutAway(Box(p - Vec(0.05f, 0.72f, 0.52f), Vec(0.014f, 0.34f, 0.2f), 0), 0.03f, Coat.ThirdCloth);
        Body.AddBelt(ref s, Coat.ThirdCloth, 1.0f, 0.355f, 0.055f);
        for (var i = 0; i < 2; i++)
            s.Add(Ball(half, Vec(0.13f, 1.14f + 0.13f * i, 0.34f - 0.01f * i), 0.034f), Coat.Gold);
        // Lapels: one tilted box, mirrored by the folded X.
        s.Add(Box(TurnZ(half - Vec(0.17f, 1.42f, 0.30f), -0.5f), Vec(0.10f, 0.2f, 0.05f), 0.03f), Coat.ThirdCloth, 0.01f);
        // Shoulder straps.
        s.Add(Box(TurnZ(half - Vec(0.30f, 1.565f, 0), 0.12f), Vec(0.11f, 0.03f, 0.06f), 0.02f), Coat.ThirdCloth, 0.01f);
        s.Add(Ball(half, Vec(0.24f, 1.6f, 0), 0.03f), Coat.Gold);
    }

    private static void AddScarf(ref Shape s)
    {
        // Skips the scarf for points far from it. The ball must enclose both ends; the flying one
        // reaches to about -0.95 in X.
        if (s.IsBeyond(Vec(-0.2f, 1.4f, 0), 0.95f))
            return;
        // The sine of the angle lets the folds rise and fall around the neck instead of lying in
        // level rings.
        var wraps = 0.014f * Body.Folds(s.Point.Y + 0.15f * MathF.Sin(Around(s.Point)), 44);
        s.Add((Ring(s.Point, Vec(0, 1.59f, 0.01f), 0.235f, 0.115f) - wraps) * 0.88f, Coat.SecondCloth, 0.02f);
        s.AddCapsule(Vec(0.12f, 1.54f, 0.32f), Vec(0.17f, 1.10f, 0.42f), 0.075f, 0.095f, Coat.SecondCloth, 0.02f);
        // The other end flies behind him.
        s.AddCapsule(Vec(-0.18f, 1.58f, -0.2f), Vec(-0.52f, 1.72f, -0.34f), 0.08f, 0.10f, Coat.SecondCloth, 0.03f);
        s.AddCapsule(Vec(-0.52f, 1.72f, -0.34f), Vec(-0.86f, 1.58f, -0.36f), 0.10f, 0.085f, Coat.SecondCloth, 0.03f);
        // A stripe 0.05 wide across the hanging end. The flying end is higher up, so it gets its
        // own stripe, measured along X.
        s.Stain(MathF.Abs(s.Point.Y - 1.17f) - 0.025f, Coat.White, Coat.SecondCloth);
        s.Stain(MathF.Abs(s.Point.X + 0.80f) - 0.025f, Coat.White, Coat.SecondCloth);
    }

    private static void AddBandagedHead(ref Shape s)
    {
        var p = s.Point;
        var half = p with { X = MathF.Abs(p.X) };
        // Two layers of wraps that cross.
        var slant = MathF.Sin(Around(p) * 1.5f + 0.6f) * 0.16f;
        // The second layer slants the other way and is lowered by 0.25, so it shows only where it
        // stands above the first.
        var wraps = MathF.Max(Body.Folds(p.Y + slant, 30), Body.Folds(p.Y * 0.8f - slant, 30, 0.9f) - 0.25f);
        // Head and jaw share the same wraps, so the bandage runs on across the blend between them.
        s.Add((Ellipsoid(p, Vec(0, 1.97f, 0), Vec(0.385f, 0.42f, 0.38f)) - 0.014f * wraps) * 0.88f, Coat.Skin, 0.02f);
        s.Add((Ellipsoid(p, Vec(0, 1.80f, 0.07f), Vec(0.30f, 0.25f, 0.30f)) - 0.012f * wraps) * 0.88f, Coat.Skin, 0.05f);
        s.AddBall(0, 1.92f, 0.40f, 0.062f, Coat.Skin, 0.05f);

        var glass = half - Vec(0.165f, 2.02f, 0.375f);
        // The ring is turned a quarter about X to face forward as the rim of a lens.
        s.Add(Ring(TurnX(glass, MathF.PI / 2), default, 0.115f, 0.032f), Coat.Gold);
        s.Add(Ellipsoid(glass, default, Vec(0.115f, 0.115f, 0.045f)), Coat.Ink);
        // The glint uses the unfolded point and picks the side by sign. Both glints so sit 0.04
        // towards negative X, at 0.125 and -0.205, as from one light; folding would mirror them.
        s.Add(Ball(p, Vec((p.X < 0 ? -1 : 1) * 0.165f - 0.04f, 2.06f, 0.41f), 0.024f), Coat.Steel);
        s.AddCapsule(Vec(-0.05f, 2.03f, 0.41f), Vec(0.05f, 2.03f, 0.41f), 0.022f, 0.022f, Coat.Gold);
        s.Add(Capsule(half, Vec(0.28f, 2.03f, 0.34f), Vec(0.40f, 2.03f, 0.02f), 0.02f, 0.02f), Coat.Gold);
    }

    private static void AddHat(ref Shape s)
    {
        var hat = TurnX(s.Point - Vec(0, 2.26f, 0), 0.05f);
        // Bending the point bends the brim: it rises by about 0.05 at the sides, where X is 0.6,
        // and dips by 0.06 in front.
        var brim = hat with { Y = hat.Y + 0.10f * hat.Z - 0.14f * hat.X * hat.X };
        s.Add(Cone(brim, -0.035f, 0.035f, 0.62f, 0.60f, 0.03f) * 0.88f, Coat.Hair, 0.02f);
        s.Add(Cone(hat, 0, 0.42f, 0.415f, 0.34f, 0.08f), Coat.Hair, 0.04f);
        s.Add(Cone(hat, 0.04f, 0.15f, 0.43f, 0.415f, 0.015f), Coat.SecondCloth, 0.005f);
        // A long crease along the top of the crown, then a pinch on both sides in front. They come
        // after the band and crown, which they must cut.
        s.CutAway(Ellipsoid(hat, Vec(0, 0.48f, 0.03f), Vec(0.075f, 0.12f, 0.36f)), 0.08f);
        s.CutAway(Ellipsoid(hat with { X = MathF.Abs(hat.X) }, Vec(0.38f, 0.36f, 0.24f), Vec(0.1f, 0.14f, 0.14f)), 0.07f);
    }
}
