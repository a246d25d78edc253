/*
 * Carves the objects a figure holds, one method per object, so that a hand in a HeroDesign can
 * name the method it wants. The methods expect the Shape's point already in the hand's space, as
 * Arm.ToHand computes it. Each one that draws first asks IsBeyond, with a centre and a reach, and
 * adds nothing for points outside. When a part is moved or lengthened, that centre and reach must
 * still cover it. Blades with a handle share AddHilt, and both bows share AddBow.
 */
using static ContentBuilder.Forms;

namespace ContentBuilder;

/// <summary>What hands can hold. A thing runs upwards through the hand at the origin; x points away from the body, z to the eye.</summary>
public static class Things
{
    /// <summary>A fist.</summary>
    public static void Nothing(ref Shape s) { }

    public static void Sabre(ref Shape s)
    {
        // The reach runs from -0.30 to 1.40 in height, around a sabre that goes from the pommel at
        // about -0.24 to the point at 1.17.
        if (s.IsBeyond(Vec(0, 0.55f, 0), 0.85f))
            return;
        AddHilt(ref s, 0.17f);
        // One curve from hilt to point, widest before the point.
        const float hilt = 0.12f, length = 1.05f;
        // Share of the way from hilt (0) to point (1). The clamp lets points below or above the
        // blade measure to its nearest end.
        var along = Math.Clamp((s.Point.Y - hilt) / length, 0, 1);
        // Half the width: 0.07 at the hilt, 0.103 at 0.6 of the way, then down to 0 at the point.
        // The inner max also keeps a negative base out of Pow, which would give NaN with the
        // exponent 1.7.
        var width = (0.07f + 0.055f * along) * (1 - MathF.Pow(Math.Max(0, along - 0.6f) / 0.4f, 1.7f));
        // Sideways distance from the curved middle line x = 0.35a - 0.6a². It leans out to about
        // 0.05 near a = 0.29 and ends at -0.25, back towards the body.
        var across = MathF.Abs(s.Point.X - 0.35f * along + 0.6f * along * along);
        // Zero along the blade, because the clamp has no effect there; only past either end does
        // it measure the gap.
        var beyond = MathF.Abs(s.Point.Y - hilt - along * length);
        // Thins from 0.040 on the middle line to 0.005 at the edge. The floor of 0.004 prevents a
        // division by zero at the point, where the width is 0.
        var thickness = 0.035f * (1.15f - MathF.Min(1, across / MathF.Max(width, 0.004f)));
        float dx = across - width, dz = MathF.Abs(s.Point.Z) - thickness;
        // Distance to a flat cross-section: the length counts outside it, the min term gives the
        // negative depth inside. The factor shortens the result because width and middle line
        // change along the blade, and 0.004 rounds the edges.
        s.Add((new Vector3(MathF.Max(dx, 0), beyond, MathF.Max(dz, 0)).Length() + MathF.Min(MathF.Max(dx, dz), 0)) * 0.7f - 0.004f,
            Coat.Steel);
    }

    public static void Sword(ref Shape s)
    {
        if (s.IsBeyond(Vec(0, 0.4f, 0), 0.75f))
            return;
        AddHilt(ref s, 0.2f);
        // Both pieces meet at 0.88 with the same width of 0.068, so the edge runs on without a
        // step into the point.
        s.AddBlade(Vec(0, 0.12f, 0), Vec(0, 0.88f, 0), 0.085f, 0.068f, 0.035f, Coat.Steel);
        s.AddBlade(Vec(0, 0.88f, 0), Vec(0, 1.06f, 0), 0.068f, 0.004f, 0.03f, Coat.Steel);
    }

    /// <summary>
    /// Grip, crossbar and pommel. The guard is half the length of the crossbar, which lies at 0.12,
    /// the height where the blades of the callers begin.
    /// </summary>
    private static void AddHilt(ref Shape s, float guard)
    {
        s.AddCapsule(Vec(0, -0.15f, 0), Vec(0, 0.1f, 0), 0.042f, 0.042f, Coat.Leather);
        s.AddCapsule(Vec(-guard, 0.12f, 0), Vec(guard, 0.12f, 0), 0.043f, 0.043f, Coat.Gold);
        s.AddBall(0, -0.18f, 0, 0.062f, Coat.Gold);
    }

    public static void Dagger(ref Shape s)
    {
        if (s.IsBeyond(Vec(0, 0.15f, 0), 0.5f))
            return;
        AddHilt(ref s, 0.12f);
        s.AddBlade(Vec(0, 0.12f, 0), Vec(0, 0.52f, 0), 0.06f, 0.004f, 0.03f, Coat.Steel);
    }

    /// <summary>Bulges away from the body; the string is on the near side.</summary>
    public static void Bow(ref Shape s) => AddBow(ref s, Coat.Wood, 0.048f, Coat.White, 0.015f);

    /// <summary>Strong enough to be seen from high above; a light string would break up into dashes.</summary>
    public static void GoldenBow(ref Shape s) => AddBow(ref s, Coat.Gold, 0.076f, Coat.Ink, 0.018f);

    /// <summary>
    /// Builds the curved wood from eight straight capsules and then adds the string. The thickness
    /// is that of the middle and shrinks by up to 0.018 towards the tips, so it has to stay above
    /// that.
    /// </summary>
    private static void AddBow(ref Shape s, int paint, float thick, int stringPaint, float stringThick)
    {
        if (s.IsBeyond(Vec(-0.1f, 0, 0), 0.95f))
            return;
        const float height = 0.82f;
        var last = BowPoint(-1);
        for (var i = 1; i <= 8; i++)
        {
            // Runs from -0.75 to 1 in quarters; the start at -1 is already in last, and i = 4
            // passes through the hand at the origin.
            var t = i / 4f - 1;
            var next = BowPoint(t);
            var radius = thick - 0.018f * MathF.Abs(t);
            s.AddCapsule(last, next, radius, radius, paint, 0.02f);
            last = next;
        }

        // The string at x -0.32 overlaps the tips at x -0.30, so the two are joined.
        s.AddCapsule(Vec(-0.32f, -height, 0), Vec(-0.32f, height, 0), stringThick, stringThick, stringPaint);

        // A parabola through the hand, reaching -0.33 at the tips. There 0.03 is added, which
        // flicks the ends outwards.
        static System.Numerics.Vector3 BowPoint(float t) => Vec(-0.33f * t * t + (MathF.Abs(t) > 0.9f ? 0.03f : 0), t * height, 0);
    }

    public static void Arrow(ref Shape s)
    {
        if (s.IsBeyond(Vec(0, 0, 0), 0.7f))
            return;
        s.AddCapsule(Vec(0, -0.5f, 0), Vec(0, 0.5f, 0), 0.024f, 0.024f, Coat.Wood);
        s.AddBlade(Vec(0, 0.46f, 0), Vec(0, 0.64f, 0), 0.06f, 0.004f, 0.03f, Coat.Steel);
        s.AddBlade(Vec(0, -0.58f, 0), Vec(0, -0.36f, 0), 0.07f, 0.05f, 0.02f, Coat.Accent);
    }

    public static void Axe(ref Shape s)
    {
        if (s.IsBeyond(Vec(0, 0.2f, 0), 1.2f))
            return;
        s.AddCapsule(Vec(0, -0.8f, 0), Vec(0, 0.94f, 0), 0.045f, 0.045f, Coat.Wood);
        // The width grows from 0.12 at the shaft to 0.3 at the cutting edge, which faces away from
        // the body because x is positive; the next blade is the short back.
        s.AddBlade(Vec(0.05f, 0.7f, 0), Vec(0.42f, 0.72f, 0), 0.12f, 0.3f, 0.05f, Coat.Steel);
        s.AddBlade(Vec(-0.05f, 0.7f, 0), Vec(-0.2f, 0.7f, 0), 0.1f, 0.05f, 0.05f, Coat.Steel);
    }

    public static void Lens(ref Shape s)
    {
        if (s.IsBeyond(Vec(0, 0.2f, 0), 0.55f))
            return;
        s.AddCapsule(Vec(0, -0.14f, 0), Vec(0, 0.18f, 0), 0.045f, 0.04f, Coat.Wood);
        var glass = Vec(0, 0.4f, 0);
        s.Add(Ring(TurnX(s.Point - glass, MathF.PI / 2), default, 0.22f, 0.042f), Coat.Gold);
        // At 0.2 the glass reaches into the ring, whose inner edge is at 0.178, so no gap shows
        // between them.
        s.Add(Ellipsoid(s.Point, glass, Vec(0.2f, 0.2f, 0.035f)), Coat.Steel);
    }

    public static void Flask(ref Shape s)
    {
        if (s.IsBeyond(Vec(0, 0.2f, 0), 0.45f))
            return;
        s.AddCone(0.02f, 0.4f, 0.06f, 0.055f, Coat.Steel, 0, 0.02f);
        // Covers heights 0.085 to 0.455, so of the steel only the foot below and the neck above
        // remain visible.
        s.AddBall(0, 0.27f, 0, 0.185f, Coat.Glow, 0.02f);
        s.AddRing(0, 0.52f, 0, 0.045f, 0.028f, Coat.Steel);
        s.AddCapsule(Vec(0, 0.4f, 0), Vec(0, 0.52f, 0), 0.055f, 0.045f, Coat.Steel);
    }

    /// <summary>Stands on the ground when the hand is at a height of 1.1.</summary>
    public static void Cane(ref Shape s)
    {
        if (s.IsBeyond(Vec(0, -0.35f, 0), 0.65f))
            return;
        // With the hand at 1.1 the lower end of the axis is at 0.26 and the rounded tip at about
        // 0.22.
        s.AddCapsule(Vec(0, -0.84f, 0), Vec(0, 0.12f, 0), 0.036f, 0.036f, Coat.Wood);
        s.AddBall(0, 0.17f, 0, 0.078f, Coat.Gold);
    }

    public static void Key(ref Shape s)
    {
        if (s.IsBeyond(Vec(0, 0.3f, 0), 0.85f))
            return;
        s.AddCapsule(Vec(0, -0.3f, 0), Vec(0, 0.6f, 0), 0.042f, 0.042f, Coat.Gold);
        // Stood upright by a quarter turn. Its middle line dips to 0.61, where the shank ends at
        // 0.6.
        s.Add(Ring(TurnX(s.Point - Vec(0, 0.76f, 0), MathF.PI / 2), default, 0.15f, 0.045f), Coat.Gold, 0.02f);
        s.Add(Ring(TurnX(s.Point - Vec(0, 0.97f, 0), MathF.PI / 2), default, 0.07f, 0.035f), Coat.Gold, 0.02f);
        s.AddBox(0.1f, -0.2f, 0, 0.1f, 0.04f, 0.035f, Coat.Gold, 0.01f);
        s.AddBox(0.08f, -0.07f, 0, 0.08f, 0.035f, 0.035f, Coat.Gold, 0.01f);
    }

    /// <summary>Hangs below the hand.</summary>
    public static void Basket(ref Shape s)
    {
        if (s.IsBeyond(Vec(0, -0.25f, 0), 0.45f))
            return;
        var p = s.Point - Vec(0, -0.32f, 0);
        // The product of a wave around the basket and one up its side gives a chequered pattern of
        // bumps and hollows.
        var weave = 0.012f * MathF.Sin(Around(p) * 14) * MathF.Sin(p.Y * 60);
        s.Add((Cone(p, -0.14f, 0.1f, 0.19f, 0.25f, 0.05f) - weave) * 0.9f, Coat.Wood);
        s.AddRing(0, -0.22f, 0, 0.235f, 0.042f, Coat.Leather);
        s.AddEllipsoid(0, -0.2f, 0, 0.2f, 0.09f, 0.2f, Coat.White);
        // The max cuts off the lower half of the upright ring. The arch that remains peaks at
        // -0.22 + 0.22 = 0, right in the hand.
        s.Add(MathF.Max(Ring(TurnX(s.Point - Vec(0, -0.22f, 0), MathF.PI / 2), default, 0.22f, 0.032f), -0.22f - s.Point.Y), Coat.Leather);
    }

    /// <summary>A strip of cloth that hangs out of the hand and flutters.</summary>
    public static void Bandage(ref Shape s)
    {
        if (s.IsBeyond(Vec(0.1f, -0.1f, 0), 0.75f))
            return;
        var last = Vec(0, 0.12f, 0);
        for (var i = 1; i <= 6; i++)
        {
            // Each step falls by 0.11, from 0.12 down to -0.54, while the sines sway it sideways
            // and in depth. Starting each piece at the end of the last keeps the strip unbroken.
            var next = Vec(0.06f * i - 0.04f * MathF.Sin(i * 1.6f), 0.12f - 0.11f * i, 0.04f * MathF.Sin(i * 1.9f));
            s.AddBlade(last, next, 0.055f, 0.055f, 0.04f, Coat.Skin, 0.02f);
            last = next;
        }
    }

    /// <summary>Stands on the ground when the hand is at a height of 1.1 to 1.3.</summary>
    public static void Staff(ref Shape s)
    {
        if (s.IsBeyond(Vec(0, 0, 0), 1.05f))
            return;
        // The sine makes shallow knots about 0.37 apart along the wood.
        s.Add(Capsule(s.Point, Vec(0, -0.95f, 0), Vec(0, 0.92f, 0), 0.042f, 0.05f) - 0.006f * MathF.Sin(s.Point.Y * 17), Coat.Wood);
    }

    public static void CrystalStaff(ref Shape s)
    {
        if (s.IsBeyond(Vec(0, 0.2f, 0), 1.35f))
            return;
        // Staff does its own reach check, but its early return leaves only Staff; the roots and
        // the stone, which rises to 1.27, are still added.
        Staff(ref s);
        // Roots hold the stone.
        for (var i = 0; i < 3; i++)
        {
            // Three roots a third of a turn apart. Each goes out to 0.13 and back in to 0.08, and
            // so closes around the stone.
            var (x, z) = MathF.SinCos(i * MathF.Tau / 3 + 0.5f);
            s.AddCapsule(Vec(0, 0.88f, 0), Vec(x * 0.13f, 1.05f, z * 0.13f), 0.045f, 0.038f, Coat.Wood, 0.02f);
            s.AddCapsule(Vec(x * 0.13f, 1.05f, z * 0.13f), Vec(x * 0.08f, 1.22f, z * 0.08f), 0.038f, 0.02f, Coat.Wood, 0.02f);
        }

        s.AddEllipsoid(0, 1.12f, 0, 0.095f, 0.15f, 0.095f, Coat.Glow);
    }

    public static void Spear(ref Shape s)
    {
        if (s.IsBeyond(Vec(0, 0.2f, 0), 1.25f))
            return;
        // In a hand at height 1.26 the shaft starts at 0.31, near the feet; a longer shaft needs a
        // higher hand or a wider reach.
        s.AddCapsule(Vec(0, -0.95f, 0), Vec(0, 0.95f, 0), 0.036f, 0.036f, Coat.Wood);
        s.AddBlade(Vec(0, 0.92f, 0), Vec(0, 1.02f, 0), 0.04f, 0.1f, 0.04f, Coat.Steel);
        s.AddBlade(Vec(0, 1.02f, 0), Vec(0, 1.32f, 0), 0.1f, 0.005f, 0.04f, Coat.Steel);
    }

    /// <summary>Covers the hand.</summary>
    public static void RoundShield(ref Shape s)
    {
        if (s.IsBeyond(Vec(0, 0, 0.1f), 0.5f))
            return;
        // Turned so that the shield's axis is y, which Cone and Ring are built around; its centre
        // is 0.16 in front of the hand.
        var p = TurnX(s.Point - Vec(0, 0, 0.16f), MathF.PI / 2);
        var radius = MathF.Sqrt(p.X * p.X + p.Z * p.Z);
        // Shifting y by half the squared radius bends the flat disc into a bowl: at radius 0.4 the
        // rim is 0.08 off the centre.
        var bowl = p with { Y = p.Y + 0.5f * radius * radius };
        s.Add(Cone(bowl, -0.035f, 0.035f, 0.41f, 0.41f, 0.03f) * 0.8f, Coat.Accent);
        // Four fields, two of them light.
        s.Stain(p.X * p.Z, Coat.White, Coat.Accent);
        // Rim and boss follow the stain, so the light fields cannot reach them, and the rim uses
        // the same bent space to stay on the edge of the bowl.
        s.Add(Ring(bowl, default, 0.40f, 0.045f) * 0.9f, Coat.Leather);
        s.AddBall(0, 0, 0.17f, 0.12f, Coat.Steel);
    }

    public static void Gun(ref Shape s)
    {
        if (s.IsBeyond(Vec(0, 0.2f, 0), 1.0f))
            return;
        s.AddCapsule(Vec(0, -0.12f, 0), Vec(0, 1.08f, 0), 0.042f, 0.038f, Coat.Steel);
        s.AddCapsule(Vec(0, 1.04f, 0), Vec(0, 1.12f, 0), 0.055f, 0.07f, Coat.Gold);
        s.AddCapsule(Vec(-0.03f, -0.18f, 0), Vec(-0.03f, 0.62f, 0), 0.055f, 0.05f, Coat.Wood, 0.01f);
        s.AddCapsule(Vec(-0.03f, -0.18f, 0), Vec(-0.14f, -0.58f, 0), 0.065f, 0.115f, Coat.Wood, 0.03f);
        s.AddBox(0.04f, -0.1f, 0, 0.05f, 0.06f, 0.05f, Coat.Gold, 0.02f);
    }

    /// <summary>The barrel points away from the body.</summary>
    public static void Revolver(ref Shape s)
    {
        if (s.IsBeyond(Vec(0, 0.2f, 0), 0.5f))
            return;
        s.AddCapsule(Vec(0, -0.12f, 0), Vec(0, 0.12f, 0), 0.055f, 0.05f, Coat.Wood);
        s.AddCapsule(Vec(0.02f, 0.17f, 0), Vec(0.16f, 0.18f, 0), 0.075f, 0.075f, Coat.Steel, 0.01f);
        s.AddCapsule(Vec(0.16f, 0.2f, 0), Vec(0.52f, 0.21f, 0), 0.042f, 0.042f, Coat.Steel);
        s.AddBox(0.5f, 0.26f, 0, 0.025f, 0.03f, 0.025f, Coat.Steel, 0.01f);
        s.AddCapsule(Vec(-0.04f, 0.2f, 0), Vec(-0.1f, 0.28f, 0), 0.035f, 0.025f, Coat.Steel, 0.01f);
    }

    /// <summary>Hangs below the hand.</summary>
    public static void DoctorsBag(ref Shape s)
    {
        if (s.IsBeyond(Vec(0, -0.25f, 0), 0.45f))
            return;
        s.AddBox(0, -0.32f, 0, 0.26f, 0.16f, 0.12f, Coat.Leather, 0.08f);
        s.AddCapsule(Vec(-0.2f, -0.17f, 0), Vec(0.2f, -0.17f, 0), 0.045f, 0.045f, Coat.Gold, 0.01f);
        // Half a ring, cut at the top of the bag; it peaks at -0.01, in the hand.
        s.Add(MathF.Max(Ring(TurnX(s.Point - Vec(0, -0.15f, 0), MathF.PI / 2), default, 0.14f, 0.032f), -0.15f - s.Point.Y), Coat.Leather);
    }

    /// <summary>A small iced cake with a cherry, on the hand.</summary>
    public static void Cake(ref Shape s)
    {
        if (s.IsBeyond(Vec(0, 0.25f, 0), 0.4f))
            return;
        s.AddCone(0.08f, 0.14f, 0.2f, 0.23f, Coat.Gold, 0, 0.02f);
        s.AddCone(0.13f, 0.32f, 0.17f, 0.17f, Coat.Wood, 0, 0.03f);
        // Eight drips around the cake: the lower edge of the icing moves between 0.22 and 0.27, as
        // the cut two lines down shows.
        var drops = 0.05f * MathF.Abs(MathF.Sin(Around(s.Point) * 4));
        s.Add(MathF.Max(Cone(s.Point, 0.1f, 0.37f, 0.19f, 0.18f, 0.05f), 0.22f + drops - s.Point.Y) * 0.85f, Coat.White);
        s.AddBall(0, 0.40f, 0, 0.055f, Coat.Accent);
    }
}
