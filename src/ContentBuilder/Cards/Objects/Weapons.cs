/*
 * Builds weapons, shields and scenes with them, by adding distances at s.Point or by placing whole
 * models through Put with a position, a size and optional turns. Scenes nest:
 * CrossedSwordsOnShield puts CrossedSwords and KnightShield, and CrossedSwords in turn puts
 * Things.Sword twice. Small differences in z decide which part passes in front. Surfaces are
 * painted with Stain where a value is negative, so later paint covers earlier paint, and parts
 * that must keep their own coat are added after it.
 */
using static ContentBuilder.Forms;

namespace ContentBuilder;

public static partial class Objects
{
    public static void SwordInStone(ref Shape s)
    {
        var p = s.Point;
        // Subtracting Rough moves the surface in and out. That makes the value a poorer distance,
        // and the factor 0.7 holds it on the small side without moving the surface.
        s.Add((Ellipsoid(p, Vec(0, -0.9f, 0), Vec(0.95f, 0.72f, 0.75f)) - Rough(p)) * 0.7f, Coat.Fur);
        // Split along flat faces; moss has settled on the upper ones.
        foreach (var (x, y, z, distance) in StoneFaces)
            s.CutAway(distance - (x * p.X + y * (p.Y + 0.9f) + z * p.Z), 0.01f);
        // Moss lies where y is above -0.35, a border that the two sines shift by up to 0.32 either
        // way. The sword is put in afterwards and gets none.
        s.Stain(0.05f - p.Y - 0.4f + 0.22f * MathF.Sin(p.X * 9 + p.Z * 4) + 0.1f * MathF.Sin(p.X * 23), Coat.Accent, Coat.Fur);
        // Nearly half a turn points the blade down into the stone; the 0.06 short of it makes the
        // sword lean.
        Put(ref s, Things.Sword, Vec(0, 0.62f, 0), 1.25f, MathF.PI - 0.06f);
    }

    /// <summary>
    /// X, Y and Z give the direction a face looks in, and Distance how far it lies from the stone's
    /// centre at y -0.9. Keep the directions near length 1, or the face moves. For the last one, a
    /// point 0.7 in front of the centre gives 0.6 - 0.99 * 0.7 = -0.09 and is cut off.
    /// </summary>
    private static readonly (float X, float Y, float Z, float Distance)[] StoneFaces =
        [(-0.62f, 0.55f, 0.56f, 0.62f), (0.5f, 0.35f, 0.79f, 0.64f), (0.85f, 0.48f, 0.2f, 0.72f), (-0.93f, 0.1f, 0.35f, 0.76f),
            (-0.1f, 0.97f, 0.2f, 0.56f),
            (0, 0.1f, 0.99f, 0.6f)];

    public static void CrossedSwords(ref Shape s)
    {
        Put(ref s, Things.Sword, Vec(-0.55f, -0.55f, 0.08f), 1.4f, -0.72f);
        Put(ref s, Things.Sword, Vec(0.55f, -0.55f, -0.08f), 1.4f, 0.72f);
    }

    public static void CrossedAxes(ref Shape s)
    {
        Put(ref s, Things.Axe, Vec(-0.05f, -0.05f, 0.16f), 1.05f, -0.62f);
        Put(ref s, MirroredAxe, Vec(0.05f, -0.05f, 0.02f), 1.05f, 0.62f);

        // A roll alone keeps the axe's handedness; flipping x turns it into its mirror image, so
        // the two blades face opposite ways.
        static void MirroredAxe(ref Shape s)
        {
            s.Point.X = -s.Point.X;
            Things.Axe(ref s);
        }
    }

    /// <summary>Pointed below, with a cross.</summary>
    public static void KnightShield(ref Shape s)
    {
        var p = s.Point;
        // Below y 0.1 the side follows a circle of radius 1.47 round a centre 0.75 beyond the
        // middle line; both sides meet in a point at about y -1.16. Above 0.1 the Min gives 0 and
        // the circle becomes |x| - 0.72, so it joins the straight side without a step.
        var outline = MathF.Max(MathF.Abs(p.X) - 0.72f,
            MathF.Max(p.Y - 0.85f, (new Vector2(MathF.Abs(p.X) + 0.75f, MathF.Min(0, p.Y - 0.1f)).Length() - 1.47f)));
        // Bends the plate backwards towards its sides, by 0.22 * 0.72 * 0.72 = 0.11 at the edge.
        var bent = p.Z + 0.22f * p.X * p.X;
        s.Add(Slab(outline, bent, 0.07f, 0.03f) * 0.85f, Coat.Cloth);
        if (p.Z > -0.3f)
        {
            s.Stain(MathF.Min(MathF.Abs(p.X) - 0.11f, MathF.Abs(p.Y - 0.25f) - 0.11f), Coat.White);
            // Border of width 0.085 along the outline. It comes after the cross and so covers the
            // ends of its arms.
            s.Stain(-0.085f - outline, Coat.Gold);
        }

        s.AddBall(0, 0.25f, 0.1f, 0.13f, Coat.Gold);
    }

    /// <summary>Wood with an iron boss, painted in four fields.</summary>
    public static void RoundShield(ref Shape s)
    {
        var p = s.Point;
        var r = MathF.Sqrt(p.X * p.X + p.Y * p.Y);
        s.Add(Slab(r - 0.95f, p.Z + 0.14f * r * r, 0.06f) * 0.85f, Coat.Cloth);
        // The product is negative where x and y differ in sign, which gives two opposite quarters.
        s.Stain(p.X * p.Y, Coat.White, Coat.Cloth);
        s.Stain(0.86f - r, Coat.Steel);
        s.Stain(MathF.Abs(r - 0.5f) - 0.02f, Coat.Leather);
        s.AddBall(0, 0, 0.02f, 0.24f, Coat.Steel);
        // Finds the nearest of ten nails and adds just that one, since the farther ones can't be
        // closer to this point. At 50 degrees, 1.39 rounds to 1, so the nail is at 36.
        var angle = MathF.Round(MathF.Atan2(p.Y, p.X) / MathF.Tau * 10) / 10 * MathF.Tau;
        s.AddBall(0.9f * MathF.Cos(angle), 0.9f * MathF.Sin(angle), -0.06f, 0.045f, Coat.Gold);
    }

    public static void CrossedAxesOnShield(ref Shape s)
    {
        Put(ref s, CrossedAxes, Vec(0, -0.05f, -0.28f), 1.05f);
        Put(ref s, RoundShield, Vec(0, -0.12f, 0.1f), 0.5f);
    }

    public static void CrossedSwordsOnShield(ref Shape s)
    {
        Put(ref s, CrossedSwords, Vec(0, 0.02f, -0.25f), 1.2f);
        Put(ref s, KnightShield, Vec(0, 0.02f, 0.1f), 0.54f);
    }

    /// <summary>A fist with a sleeve; what it holds stands upright in it.</summary>
    public static void Fist(ref Shape s)
    {
        var p = s.Point;
        s.AddEllipsoid(0, 0, 0, 0.17f, 0.19f, 0.13f, Coat.Skin);
        for (var i = 0; i < 4; i++)
            s.AddCapsule(Vec(-0.15f, 0.13f - i * 0.085f, 0.05f), Vec(0.08f, 0.13f - i * 0.085f, 0.15f), 0.05f, 0.046f, Coat.Skin, 0.006f);
        s.AddCapsule(Vec(0.15f, 0.02f, 0.06f), Vec(-0.02f, 0.17f, 0.17f), 0.055f, 0.042f, Coat.Skin, 0.01f);
        s.AddCapsule(Vec(0.03f, -0.15f, 0), Vec(0.1f, -0.55f, -0.05f), 0.115f, 0.14f, Coat.Skin, 0.04f);
        // Measures the angle round the sleeve's upper end rather than round the fist, so the folds
        // run along the sleeve.
        var folds = 0.03f * Body.Folds(Around(p - Vec(0.1f, 0, -0.05f)), 7);
        s.Add((Capsule(p, Vec(0.1f, -0.5f, -0.05f), Vec(0.22f, -1.5f, -0.1f), 0.2f, 0.34f) - folds) * 0.85f, Coat.White);
        s.Add(Ring(p, Vec(0.09f, -0.36f, -0.04f), 0.18f, 0.04f), Coat.Gold, 0.01f);
    }

    /// <summary>An arm that rises and holds up a sword.</summary>
    public static void ArmWithSword(ref Shape s)
    {
        // Fist and sword share x and y so that the grip runs through the hand; move them together.
        Put(ref s, Fist, Vec(0, -0.22f, 0), 0.85f);
        Put(ref s, Things.Sword, Vec(0, -0.22f, 0.05f), 1.12f);
    }

    public static void ArmWithDagger(ref Shape s)
    {
        Put(ref s, Fist, Vec(0, -0.1f, 0), 1.15f);
        Put(ref s, Things.Dagger, Vec(0, -0.1f, 0.06f), 1.7f);
    }

    public static void BowAndArrow(ref Shape s)
    {
        Put(ref s, Things.Bow, Vec(0.2f, 0, 0), 1.2f);
        Put(ref s, Things.Arrow, Vec(0.1f, 0, 0.05f), 1.45f, -MathF.PI / 2);
    }

    public static void Arrow(ref Shape s) => Put(ref s, Things.Arrow, default, 1.6f);

    /// <summary>Rings of straw, and one arrow that splits another.</summary>
    public static void Target(ref Shape s)
    {
        var p = s.Point;
        var r = MathF.Sqrt(p.X * p.X + p.Y * p.Y);
        s.Add(Slab(r - 0.95f, p.Z + 0.3f, 0.16f, 0.05f), Coat.Wood);
        // The front face lies at -0.3 + 0.16 = -0.14, so the test paints the front and leaves the
        // back as wood.
        if (p.Z > -0.2f)
        {
            // Discs go from large to small, and what shows is the last one that holds the point: r
            // 0.5 turns white, then Cloth. In the reverse order the large white disc would cover
            // them all.
            s.Stain(r - 0.86f, Coat.White);
            s.Stain(r - 0.64f, Coat.Cloth);
            s.Stain(r - 0.42f, Coat.White);
            s.Stain(r - 0.2f, Coat.Cloth);
        }

        Put(ref s, Things.Arrow, Vec(0.24f, 0.16f, 0.35f), 1.25f, roll: 0.9f, tip: -1.05f);
        Put(ref s, Things.Arrow, Vec(-0.16f, 0.1f, 0.3f), 1.1f, roll: -0.5f, tip: -1.15f);
    }

    /// <summary>A blade that an arrow strikes.</summary>
    public static void StruckSword(ref Shape s)
    {
        Put(ref s, Things.Sword, Vec(-0.1f, -0.6f, 0), 1.5f, -0.3f);
        Put(ref s, Things.Arrow, Vec(-0.12f, 0.3f, 0.1f), 1.4f, -1.9f);
    }

    public static void Revolver(ref Shape s)
    {
        var p = s.Point;
        s.AddCapsule(Vec(-0.05f, 0.3f, 0), Vec(0.98f, 0.3f, 0), 0.085f, 0.075f, Coat.Steel);
        s.AddBox(0.5f, 0.2f, 0, 0.42f, 0.05f, 0.05f, Coat.Steel, 0.03f, 0.02f);
        s.AddBox(0.93f, 0.41f, 0, 0.03f, 0.05f, 0.02f, Coat.Steel, 0.01f);
        s.CutAway(Capsule(p, Vec(0.95f, 0.3f, 0), Vec(1.2f, 0.3f, 0), 0.045f, 0.045f), 0.01f, Coat.Ink);
        var drum = TurnZ(p - Vec(-0.12f, 0.2f, 0), MathF.PI / 2);
        // Adding to the distance draws the surface in, so this cuts six grooves into the drum. At
        // angle 0 the radius falls from 0.21 to 0.18; at 30 degrees the cosine is -1, Max gives 0
        // and the wall stays.
        s.Add((Cone(drum, -0.19f, 0.19f, 0.21f, 0.21f, 0.03f) + 0.03f * MathF.Max(0, MathF.Cos(Around(drum) * 6))) * 0.8f,
            Coat.Steel, 0.01f);
        s.AddBox(-0.1f, 0.2f, 0, 0.34f, 0.2f, 0.07f, Coat.Steel, 0.04f, 0.01f);
        s.AddCapsule(Vec(-0.4f, 0.14f, 0), Vec(-0.72f, -0.52f, 0), 0.13f, 0.17f, Coat.Wood, 0.03f);
        s.AddCapsule(Vec(-0.46f, 0.34f, 0), Vec(-0.58f, 0.5f, 0), 0.05f, 0.04f, Coat.Steel, 0.02f);
        // Ring lies flat round the y axis; the quarter turn stands it up in the plane of the gun.
        s.Add(Ring(TurnX(p - Vec(-0.08f, -0.12f, 0), MathF.PI / 2), default, 0.17f, 0.028f), Coat.Gold);
        s.AddCapsule(Vec(-0.08f, 0.02f, 0), Vec(-0.04f, -0.16f, 0), 0.03f, 0.022f, Coat.Steel);
    }

    /// <summary>Huge, with a broad blade and runes that glow.</summary>
    public static void RuneSword(ref Shape s)
    {
        var p = s.Point;
        s.AddCapsule(Vec(0, 0.62f, 0), Vec(0, 0.98f, 0), 0.06f, 0.06f, Coat.Leather);
        s.AddBox(0, 0.6f, 0, 0.36f, 0.07f, 0.09f, Coat.Gold, 0.04f);
        s.AddEllipsoid(0, 1.05f, 0, 0.14f, 0.1f, 0.1f, Coat.Gold);
        // The blade points down. Its half width is 0.17 + 0.02 * y, its top is at 0.55, and the
        // slanted sides close at y -1.08.
        var edge = MathF.Max(MathF.Abs(p.X) - 0.17f - 0.02f * p.Y, MathF.Max(p.Y - 0.55f, (MathF.Abs(p.X) * 0.9f - p.Y - 1.08f) * 0.7f));
        // Half the thickness falls from 0.09 in the middle to about 0.02 at |x| 0.17, which gives
        // a sharp edge.
        s.Add(MathF.Max(edge, MathF.Abs(p.Z) - 0.075f * (1.2f - MathF.Abs(p.X) / 0.18f)) * 0.7f, Coat.Steel);
        var row = p.Y * 5.5f - MathF.Floor(p.Y * 5.5f) - 0.5f;
        // Cells are 1 / 5.5 = 0.18 high, and row runs from -0.5 to 0.5 within one. At y -0.3 the
        // product is -1.65, so kind is -2 and row is -0.15. Even cells slant one way and the
        // others the opposite way; a negative odd kind gives -1, which still counts as not even.
        var kind = (int)MathF.Floor(p.Y * 5.5f);
        var rune =
            MathF.Min(MathF.Abs(p.X + 0.03f) - 0.012f, MathF.Abs(row * 0.18f - (kind % 2 == 0 ? 0.8f : -0.8f) * (p.X + 0.03f)) - 0.014f);
        // Stopping at 0.4 of a cell leaves a gap between neighbouring runes; the other limits keep
        // the strokes off the edges, the point and the guard.
        if (MathF.Abs(row) < 0.4f && MathF.Abs(p.X) < 0.075f && p.Y is > -0.75f and < 0.45f)
            s.Stain(rune, Coat.Glow, Coat.Steel);
    }

    public static void AxeInStump(ref Shape s)
    {
        var p = s.Point;
        // Fine ridges, broader ones, and three roots that swell only below y -0.3, by up to 0.08 *
        // 0.7 = 0.056 at y -1.
        var bark = 0.025f * MathF.Sin(Around(p) * 23 + 2 * MathF.Sin(p.Y * 7)) + 0.02f * MathF.Sin(Around(p) * 9)
            + 0.08f * MathF.Cos(Around(p) * 3 + 1) * MathF.Max(0, -p.Y - 0.3f);
        // Fades the bark out towards the axis, so the sawn top stays flat.
        bark *= Noise.Step(0.4f, 0.6f, new Vector2(p.X, p.Z).Length());
        s.Add((Cone(p, -1.05f, -0.35f, 0.78f, 0.6f, 0.04f) - bark) * 0.75f, Coat.Leather);
        if (p.Y > -0.42f)
        {
            var r = MathF.Sqrt(p.X * p.X + p.Z * p.Z);
            s.Stain(r - 0.54f, Coat.White, Coat.Leather);
            // Rings lie 1 / 7 = 0.14 apart and are 0.024 wide. At r 0.29, 2.03 is 0.03 from a
            // whole number, and 0.03 / 7 - 0.012 is negative, so the point is on a ring. They go
            // on White, so the pale disc must come first.
            s.Stain(MathF.Abs(r * 7 - MathF.Round(r * 7)) / 7 - 0.012f, Coat.Wood, Coat.White);
        }

        Put(ref s, Things.Axe, Vec(0.32f, 0.3f, 0.1f), 1.15f, 2.2f);
    }
}
