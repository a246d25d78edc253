/*
 * Carves Jekyll, and also the piece that is half Jekyll and half Hyde. Both designs share one
 * Carve, whose flag turns on the changes for positive X. Suit and arms are made in body space;
 * then the point moves into head space for face, sideburns and hat, and stays there. AddSuit is
 * public because Hyde wears the same suit under his own arms and head.
 */
using static ContentBuilder.Forms;

namespace ContentBuilder;

/// <summary>Top hat, tail coat, a cane and a flask; the gentleman.</summary>
public static class Jekyll
{
    /// <summary>
    /// Paints are in the order of the Coat indexes. Both inherits them, and there the second
    /// cloth's color is also Hyde's skin.
    /// </summary>
    public static readonly HeroDesign Design = new(
        "Jekyll",
        [0xEFCBA8, 0x3B4856, 0x59A858, 0xE6AE3A, 0x3A2A22, 0x0B1620, 0xFFF4DB, 0x8E3A48, 0xD6E4E2, 0x2A2320, 0x5A3820, 0xE09C7C, 0xA8605A,
            0x8A949C, 0x7FE36A, 0x26303A],
        new(new(-0.58f, 1.1f, 0.46f, Things.Cane), new(0.64f, 1.50f, 0.42f, Things.Flask)) { HeadNod = -0.2f },
        (ref Shape s, Stance stance) => Carve(ref s, stance, changed: false));

    /// <summary>The piece for both of them: the right half of the picture is Hyde.</summary>
    public static readonly HeroDesign Both = Design with
    {
        Name = "JekyllHyde",
        Carve = (ref Shape s, Stance stance) => Carve(ref s, stance, changed: true)
    };

    private static void Carve(ref Shape s, Stance stance, bool changed)
    {
        AddSuit(ref s);
        Body.AddArms(ref s, stance, Coat.Cloth, 0.125f, cuff: Coat.White, flare: 0.01f);
        // Recolors bare skin where X is positive, so just the hand on that side. The head needs
        // its own stains later, after the point has moved.
        if (changed)
            s.Stain(-s.Point.X, Coat.SecondCloth, Coat.Skin);

        s.Point = stance.ToHead(s.Point);
        // Decided for the point at hand, so the two halves of one face get different brows and
        // moods.
        var hyde = changed && s.Point.X > 0;
        new Face(stance.Pose.Mood)
        {
            Radius = 0.38f,
            Grim = hyde ? 1.3f : -0.4f,
            Nose = 0.06f,
            BrowWidth = hyde ? 0.045f : 0.026f
        }.Add(ref s);
        AddSideburns(ref s);
        AddHat(ref s);
        if (!changed)
            return;
        // Comes after the face, because a stain changes only paint already laid down. Skin and
        // blush are separate paints and need one stain each.
        s.Stain(-s.Point.X, Coat.SecondCloth, Coat.Skin);
        s.Stain(-s.Point.X, Coat.SecondCloth, Coat.Blush);
        // A single fang, on Hyde's side only.
        s.AddCapsule(Vec(0.07f, 1.73f, 0.37f), Vec(0.075f, 1.82f, 0.385f), 0.025f, 0.01f, Coat.White);
    }

    public static void AddSuit(ref Shape s)
    {
        // The coat is cut away in front and has long tails.
        Body.AddCloak(ref s, Coat.Cloth, Coat.Fur, 0.47f, 0.335f, 1.56f, 0.30f, 6, 0.025f, 0.42f);
        // Opens the coat in front. The legs are added afterwards, or this cut would take them too.
        s.CutAway(Ellipsoid(s.Point, Vec(0, 0.45f, 0.45f), Vec(0.62f, 0.52f, 0.48f)), 0.02f, Coat.Fur);
        Body.AddLegs(ref s, Coat.ThirdCloth, Coat.Leather, 0, 0.14f, 0.17f);
        // Measures the angle around the leg's own axis at 0.17. Paint changes where the cosine is
        // below 0.55, which leaves ten narrow stripes of the trousers' color on a leg.
        s.Stain(MathF.Cos(Around(s.Point with { X = MathF.Abs(s.Point.X) - 0.17f }) * 10) - 0.55f, Coat.Fur, Coat.ThirdCloth);
        Body.AddTorso(ref s, Coat.Accent, 0.30f, 0.22f);
        s.AddBox(0, 1.44f, 0.27f, 0.085f, 0.13f, 0.05f, Coat.White, 0.03f, 0.02f);
        for (var i = 0; i < 3; i++)
            s.AddBall(0, 1.27f - 0.11f * i, 0.315f, 0.028f, Coat.Gold);
        var p = s.Point;
        var half = p with { X = MathF.Abs(p.X) };
        s.Add(Box(TurnZ(half - Vec(0.15f, 1.36f, 0.325f), -0.32f), Vec(0.075f, 0.2f, 0.035f), 0.02f), Coat.Fur, 0.01f);
        // A capsule from side to side gives the coat its shoulders over the waistcoat.
        s.Add(Capsule(p, Vec(-0.23f, 1.43f, -0.01f), Vec(0.23f, 1.43f, -0.01f), 0.17f, 0.17f), Coat.Cloth, 0.04f);
        // Cravat.
        s.AddEllipsoid(0, 1.57f, 0.20f, 0.17f, 0.07f, 0.13f, Coat.White, 0.01f);
        s.Add(Ellipsoid(TurnZ(half - Vec(0.075f, 1.52f, 0.34f), 0.3f), default, Vec(0.085f, 0.05f, 0.04f)), Coat.Accent);
        s.AddBall(0, 1.525f, 0.36f, 0.038f, Coat.Gold);
    }

    private static void AddSideburns(ref Shape s)
    {
        Headwear.AddHair(ref s, Coat.Hair, 0.41f);
        var half = s.Point with { X = MathF.Abs(s.Point.X) };
        var curls = 0.012f * MathF.Sin(s.Point.Y * 48);
        // The curls ripple with height and are taken from the distance, so they stand out from the
        // whiskers.
        s.Add((Capsule(half, Vec(0.37f, 2.0f, 0.06f), Vec(0.30f, 1.76f, 0.17f), 0.06f, 0.075f) - curls) * 0.9f, Coat.Hair, 0.015f);
    }

    private static void AddHat(ref Shape s)
    {
        var p = s.Point;
        // Lifts the brim at the sides by about 0.05 at its rim, and not at all in the middle.
        var brim = p with { Y = p.Y - 0.16f * p.X * p.X };
        s.Add((Cone(brim, 2.185f, 2.255f, 0.575f, 0.575f, 0.03f)) * 0.9f, Coat.Cloth, 0.01f);
        s.AddCone(2.2f, 2.84f, 0.355f, 0.415f, Coat.Cloth, 0.02f, 0.035f);
        // The band is about 0.02 wider than the crown at this height, so that it shows.
        s.AddCone(2.24f, 2.37f, 0.378f, 0.386f, Coat.SecondCloth, 0.005f, 0.015f);
    }
}
