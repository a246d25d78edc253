/*
 * Carves Hyde as a distance field, evaluated for one point at a time. Carve puts Jekyll's suit on
 * first, adds a hump and two oversized arms in body space, then moves the point into head space
 * for face, jaw, hair and hat. It doesn't move the point back, so body parts must come before that
 * step. AddGreatArm changes the point too, but restores it for the next arm and the head.
 */
using static ContentBuilder.Forms;

namespace ContentBuilder;

/// <summary>Jekyll's other self: hunched, green, with huge fists, torn sleeves and a crushed hat.</summary>
public static class Hyde
{
    /// <summary>
    /// Paints are in the order of the Coat indexes, which HeroSkins also uses to replace them.
    /// </summary>
    public static readonly HeroDesign Design = new(
        "Hyde",
        [0x66B45C, 0x3B4856, 0x8E3A48, 0xE6AE3A, 0x241C1A, 0x0B1620, 0xFFF4DB, 0x8E3A48, 0xC9D3D6, 0x2A2320, 0x5A3820, 0x4C9850, 0x2F5A34,
            0x8A949C, 0xF2F25A, 0x26303A],
        new(new(-0.86f, 1.42f, 0.40f, Things.Nothing), new(0.74f, 0.98f, 0.50f, null, new(0.3f, 0.6f, 0.6f)))
        {
            Lean = 0.12f,
            HeadNod = -0.5f
        },
        Carve);

    private static void Carve(ref Shape s, Stance stance)
    {
        Jekyll.AddSuit(ref s);
        // The hump, set behind the middle and blended into the coat.
        s.AddEllipsoid(0, 1.48f, -0.14f, 0.52f, 0.30f, 0.36f, Coat.Cloth, 0.06f);
        AddGreatArm(ref s, stance.Left);
        AddGreatArm(ref s, stance.Right);

        // The head sits low between the shoulders.
        s.Point = stance.ToHead(s.Point - Vec(0, -0.06f, 0.12f));
        new Face(stance.Pose.Mood)
        {
            // The face's own mouth is left out because AddJaw carves a larger one.
            Radius = 0.41f,
            Grim = 1.35f,
            Nose = 0.085f,
            BrowWidth = 0.052f,
            Mouth = false,
            Eyes = Coat.Glow
        }.Add(ref s);
        AddJaw(ref s);
        AddHairAndHat(ref s);
    }

    private static void AddGreatArm(ref Shape s, Arm arm)
    {
        // Sleeves end in rags above the elbow.
        var rags = 0.05f * MathF.Abs(MathF.Sin((s.Point.X + s.Point.Z) * 30));
        s.AddCapsule(arm.Shoulder + Vec(arm.Side * 0.1f, 0.04f, 0), arm.Elbow, 0.21f, 0.16f, Coat.Skin, 0.05f);
        s.AddCapsule(arm.Elbow, arm.Hand.At, 0.175f, 0.13f, Coat.Skin, 0.05f);
        var sleeve =
            Capsule(s.Point, arm.Shoulder + Vec(arm.Side * 0.06f, 0.04f, 0), Vector3.Lerp(arm.Shoulder, arm.Elbow, 0.6f), 0.235f, 0.215f);
        // Measures along the upper arm: the sleeve ends 0.10 before the elbow, and up to 0.05
        // earlier where the rags are deepest.
        var end = Vector3.Dot(s.Point - arm.Elbow, Vector3.Normalize(arm.Elbow - arm.Shoulder)) + 0.10f + rags;
        s.Add(MathF.Max(sleeve, end) * 0.85f, Coat.Cloth, 0.01f);
        s.AddCapsule(Vector3.Lerp(arm.Elbow, arm.Hand.At, 0.72f), Vector3.Lerp(arm.Elbow, arm.Hand.At, 0.78f), 0.155f, 0.155f,
            Coat.White, 0.01f);

        var body = s.Point;
        // Shrinking the point makes an ordinary hand come out 1.55 times as large. The distance
        // must be multiplied by 1.55 again before it joins the body.
        s.Point = arm.ToHand(body) / 1.55f;
        if (!s.IsBeyond(default, 0.9f))
        {
            // The hand gets a Shape of its own, so that its distances in shrunken space don't mix
            // with those of the body.
            var hand = new Shape(s.Point);
            if (arm.Hand.Thing is { } thing)
            {
                // Things keep their own size in the greater hand.
                s.Point = arm.ToHand(body);
                thing(ref s);
                Body.AddFist(ref hand, Coat.Skin);
            }
            else
            {
                Body.AddOpenHand(ref hand, Coat.Skin);
            }

            s.Add(hand.Distance * 1.55f, hand.Paint, 0.03f);
        }

        // The second arm and the head are placed from the body's point.
        s.Point = body;
    }

    private static void AddJaw(ref Shape s)
    {
        var half = s.Point with { X = MathF.Abs(s.Point.X) };
        s.AddEllipsoid(0, 1.74f, 0.16f, 0.31f, 0.17f, 0.29f, Coat.Skin, 0.05f);
        // The mouth is cut before the teeth are added, or they would be cut away with it.
        s.CutAway(Ellipsoid(s.Point, Vec(0, 1.765f, 0.44f), Vec(0.19f, 0.058f, 0.09f)), 0.015f, Coat.Ink);
        // Teeth stand at 0.03, 0.09 and 0.15 from the middle, mirrored, and step back by 0.02 to
        // follow the curve of the jaw.
        for (var i = 0; i < 3; i++)
        {
            s.Add(Capsule(half, Vec(0.03f + 0.06f * i, 1.71f, 0.425f - 0.02f * i), Vec(0.03f + 0.06f * i, 1.765f, 0.43f - 0.02f * i),
                0.026f, 0.014f), Coat.White);
            s.Add(Capsule(half, Vec(0.03f + 0.06f * i, 1.82f, 0.425f - 0.02f * i), Vec(0.03f + 0.06f * i, 1.78f, 0.43f - 0.02f * i), 0.026f,
                0.014f), Coat.White);
        }
    }

    private static void AddHairAndHat(ref Shape s)
    {
        Headwear.AddHair(ref s, Coat.Hair, 0.45f);
        var half = s.Point with { X = MathF.Abs(s.Point.X) };
        // Hair stands out in wild locks.
        for (var i = 0; i < 3; i++)
            s.Add(Capsule(half, Vec(0.36f, 2.08f - 0.12f * i, 0), Vec(0.60f - 0.03f * i, 2.0f - 0.16f * i, 0.06f), 0.11f, 0.02f),
                Coat.Hair, 0.04f);
        var hat = TurnZ(s.Point - Vec(0.05f, 2.28f, -0.03f), 0.22f);
        s.Add(Cone(hat, -0.03f, 0.04f, 0.53f, 0.53f, 0.03f) * 0.9f, Coat.Cloth, 0.01f);
        // Dented like a bellows.
        var dents = 0.035f * MathF.Abs(MathF.Sin(hat.Y * 15 + hat.X * 2));
        // The shift grows with the square of the height, to about 0.05 at the top, and bends the
        // crown sideways. Adding the dents to the distance presses the surface in by up to 0.035.
        s.Add((Cone(hat with { X = hat.X + 0.25f * hat.Y * hat.Y }, 0, 0.44f, 0.35f, 0.37f, 0.05f) + dents) * 0.78f, Coat.Cloth, 0.02f);
        s.Add(Cone(hat, 0.03f, 0.13f, 0.375f, 0.37f, 0.015f) * 0.9f, Coat.Accent, 0.005f);
    }
}
