/*
 * Models animals as distance fields: a method takes the sample point in s.Point and merges the
 * distance and coat of one body part after another into the Shape. CutAway and Stain work on what
 * has been merged so far, so a mouth is cut before its teeth and tongue go in. WolfMaw and
 * WolfInBonnet both start from AddWolfFace, Whale sets Palm on its back, and Snake follows the
 * precomputed SnakeCurve. Snake also moves s.Point for a while and has to put it back for later
 * users of the Shape.
 */
using static ContentBuilder.Forms;

namespace ContentBuilder;

public static partial class Objects
{
    /// <summary>Seen half from the side, with open jaws.</summary>
    public static void WolfHead(ref Shape s)
    {
        var p = s.Point;
        var fur = 0.045f * Body.Fur(p, 7, 16);
        // Subtracting the fur pushes the surface out by a varying amount, which makes the value
        // steeper than a true distance. The factor 0.8 flattens it again without moving the zero
        // surface; without it, anything that steps by this distance could overshoot.
        s.Add((Ellipsoid(p, Vec(-0.1f, 0.12f, 0), Vec(0.52f, 0.5f, 0.42f)) - fur) * 0.8f, Coat.Fur);
        s.Add((Ellipsoid(p, Vec(-0.35f, -0.42f, 0), Vec(0.56f, 0.62f, 0.42f)) - fur) * 0.8f, Coat.Fur, 0.1f);
        // Muzzle above, jaw below, both towards the right.
        s.Add(Capsule(p, Vec(0.2f, 0.06f, 0), Vec(0.9f, 0.02f, 0), 0.28f, 0.15f), Coat.Fur, 0.08f);
        s.Add(Capsule(p, Vec(0.05f, -0.28f, 0), Vec(0.68f, -0.52f, 0), 0.18f, 0.1f), Coat.Fur, 0.08f);
        // The gape widens from 0.08 to 0.17 towards the snout. Nose, tongue and teeth come after
        // it, because the cut would take away whatever of them lies inside.
        s.CutAway(Capsule(p, Vec(0.25f, -0.18f, 0), Vec(1.05f, -0.28f, 0), 0.08f, 0.17f), 0.03f, Coat.Lips);
        s.AddEllipsoid(1.02f, 0.1f, 0, 0.1f, 0.08f, 0.1f, Coat.Ink);
        AddRod(ref s, [Vec(0.2f, -0.28f, 0), Vec(0.5f, -0.36f, 0), Vec(0.72f, -0.42f, 0)], 0.08f, 0.06f, Coat.Blush);
        // The head looks along +X, so its two sides mirror in Z: with the absolute Z, one part
        // placed at positive Z shows up on both sides.
        var half = p with { Z = MathF.Abs(p.Z) };
        for (var i = 0; i < 5; i++)
        {
            // Five teeth per side, from x = 0.38 to 0.86. The fourth, i = 3, is the fang: at x =
            // 0.74 it runs from y = -0.08 to -0.32, twice the length of its neighbours.
            float x = 0.38f + 0.12f * i, long1 = i == 3 ? 0.24f : 0.12f;
            s.Add(Capsule(half, Vec(x, -0.08f, 0.14f - 0.015f * i), Vec(x + 0.02f, -0.08f - long1, 0.14f - 0.015f * i), 0.045f, 0.008f),
                Coat.White);
            // The lower teeth sit 0.1 further back and point upwards. Their bases drop by 0.035
            // per step to keep to the sloping jaw, and move inwards in z as the jaw narrows.
            s.Add(Capsule(half, Vec(x - 0.1f, -0.4f - 0.035f * i, 0.11f - 0.01f * i),
                Vec(x - 0.09f, -0.27f - 0.035f * i, 0.11f - 0.01f * i), 0.04f, 0.008f),
                Coat.White);
        }

        s.Add(Capsule(half, Vec(-0.2f, 0.42f, 0.24f), Vec(-0.38f, 0.98f, 0.32f), 0.2f, 0.02f) * 0.95f, Coat.Fur, 0.05f);
        // The lining is thinner than the ear and set further out in z; on the ear's own axis it
        // would vanish inside.
        s.Add(Capsule(half, Vec(-0.12f, 0.46f, 0.33f), Vec(-0.3f, 0.86f, 0.4f), 0.09f, 0.01f) * 0.95f, Coat.Blush, 0.01f);
        s.Add(Ellipsoid(half, Vec(0.17f, 0.24f, 0.3f), Vec(0.11f, 0.075f, 0.09f)), Coat.Glow);
        // The pupil reaches z = 0.42, just past the eye's 0.39, and so stays visible.
        s.Add(Ellipsoid(half, Vec(0.2f, 0.24f, 0.37f), Vec(0.035f, 0.07f, 0.05f)), Coat.Ink);
        s.Add(Capsule(half, Vec(0.02f, 0.42f, 0.3f), Vec(0.32f, 0.29f, 0.27f), 0.07f, 0.05f), Coat.Fur, 0.03f);
    }

    /// <summary>From the front, the jaws wide open.</summary>
    public static void WolfMaw(ref Shape s)
    {
        // With 0.3 the front of the lower jaw lands at y = -0.84, which leaves room for the throat
        // that is cut next.
        AddWolfFace(ref s, 0.3f);
        s.CutAway(Ellipsoid(s.Point, Vec(0, -0.44f, 0.5f), Vec(0.34f, 0.34f, 0.6f)), 0.03f, Coat.Lips);
        var half = Mirrored(s.Point);
        for (var i = 0; i < 4; i++)
        {
            // The bow grows with the square of x and bends both rows into an arc. For the fang, i
            // = 2, x is 0.22 and bow about 0.044, so its base lies at y = -0.184, z = 0.676 and
            // its tip at y = -0.484. The lower row uses the same bow upwards and 0.8 of the
            // length.
            float x = 0.05f + 0.085f * i, bow = 0.9f * x * x, length = i == 2 ? 0.3f : 0.15f;
            s.Add(Capsule(half, Vec(x, -0.14f - bow, 0.72f - bow), Vec(x, -0.14f - bow - length, 0.76f - bow), 0.052f, 0.006f), Coat.White);
            s.Add(Capsule(half, Vec(x, -0.79f + bow, 0.62f - bow), Vec(x, -0.79f + bow + length * 0.8f, 0.66f - bow), 0.05f, 0.006f),
                Coat.White);
        }

        s.AddEllipsoid(0, -0.66f, 0.55f, 0.17f, 0.1f, 0.26f, Coat.Blush, 0.02f);
    }

    /// <summary>Grandmother's cap hides everything but the ears.</summary>
    public static void WolfInBonnet(ref Shape s)
    {
        // Zero keeps the jaw shut.
        AddWolfFace(ref s, 0);
        var p = s.Point;
        var cap = p with { Y = p.Y - 0.28f, Z = p.Z + 0.16f };
        // The cap ends near z = 0.34 and y = 0.78, so the muzzle still sticks out in front and the
        // ears, which reach y = 1.08, poke through.
        s.Add((Ellipsoid(cap, default, Vec(0.62f, 0.5f, 0.5f)) - 0.02f * Body.Folds(Around(p), 14)) * 0.85f, Coat.White);
        // The frill around the face.
        var angle = MathF.Atan2(p.Y - 0.12f, p.X);
        // A torus around (0, 0.12, 0.12) with radius 0.6 and a tube of 0.1, which the cosine
        // swells and thins by 0.035. The 22 must stay a whole number, or the ruffles would break
        // where Atan2 jumps from pi to -pi.
        var ring = new Vector2(new Vector2(p.X, p.Y - 0.12f).Length() - 0.6f, p.Z - 0.12f).Length() - 0.1f - 0.035f * MathF.Cos(angle * 22);
        // The second term drops the frill below y = -0.35 and leaves it open under the chin.
        s.Add(MathF.Max(ring * 0.75f, -0.35f - p.Y), Coat.White, 0.02f);
        s.AddEllipsoid(0, 0.72f, 0.2f, 0.09f, 0.07f, 0.07f, Coat.Lips);
        s.Add(Ellipsoid(TurnZ(Mirrored(p) - Vec(0.17f, 0.74f, 0.18f), 0.35f), default, Vec(0.15f, 0.09f, 0.05f)), Coat.Lips, 0.01f);
        s.Add((Cone(p, -1.4f, -0.72f, 0.95f, 0.45f, 0.1f) - 0.04f * Body.Folds(Around(p), 12)) * 0.85f, Coat.Cloth);
    }

    /// <summary>
    /// Builds the frontal head, neck and ears, looking along +Z and mirrored in X. The jaw value
    /// opens the mouth by moving and thickening the lower jaw alone; the caller cuts the throat and
    /// adds teeth.
    /// </summary>
    private static void AddWolfFace(ref Shape s, float jaw)
    {
        var p = s.Point;
        var half = Mirrored(p);
        var fur = 0.045f * Body.Fur(p, 7, 18);
        s.Add((Ellipsoid(p, Vec(0, 0.16f, -0.1f), Vec(0.56f, 0.5f, 0.5f)) - fur) * 0.8f, Coat.Fur);
        s.Add((Capsule(half, Vec(0.3f, -0.05f, -0.1f), Vec(0.6f, -0.34f, -0.2f), 0.3f, 0.06f) - fur) * 0.8f, Coat.Fur, 0.06f);
        s.Add((Ellipsoid(p, Vec(0, -0.9f, -0.45f), Vec(0.8f, 0.6f, 0.4f)) - fur) * 0.8f, Coat.Fur, 0.06f);
        s.Add(Capsule(p, Vec(0, 0, 0.2f), Vec(0, -0.1f, 0.72f), 0.31f, 0.18f), Coat.Fur, 0.08f);
        // The front end falls 1.6 times as fast as the hinge falls, so the jaw tilts as it opens.
        // For jaw = 0.3 the hinge goes from y = -0.3 to -0.6, the front from -0.36 to -0.84, and
        // the front radius from 0.14 to 0.23.
        s.Add(Capsule(p, Vec(0, -0.3f - jaw, 0.1f), Vec(0, -0.36f - 1.6f * jaw, 0.52f), 0.26f, 0.14f + 0.3f * jaw), Coat.Fur, 0.06f);
        s.AddEllipsoid(0, 0.03f, 0.88f, 0.13f, 0.09f, 0.09f, Coat.Ink);
        s.Add(Capsule(half, Vec(0.32f, 0.48f, -0.1f), Vec(0.58f, 1.08f, -0.1f), 0.23f, 0.02f) * 0.95f, Coat.Fur, 0.04f);
        s.Add(Capsule(half, Vec(0.34f, 0.52f, 0.06f), Vec(0.55f, 0.96f, -0.02f), 0.13f, 0.01f) * 0.95f, Coat.Blush, 0.01f);
        s.Add(Ellipsoid(TurnZ(half - Vec(0.25f, 0.22f, 0.33f), -0.3f), default, Vec(0.12f, 0.075f, 0.09f)), Coat.Glow);
        s.Add(Ellipsoid(half, Vec(0.23f, 0.22f, 0.41f), Vec(0.035f, 0.065f, 0.04f)), Coat.Ink);
        s.Add(Capsule(half, Vec(0.1f, 0.27f, 0.4f), Vec(0.42f, 0.42f, 0.22f), 0.07f, 0.05f), Coat.Fur, 0.03f);
    }

    /// <summary>Coiled, the head raised, the tongue out.</summary>
    public static void Snake(ref Shape s)
    {
        // Kept to find out below whether the body is the nearest surface at this point.
        var before = s.Distance;
        AddRod(ref s, SnakeCurve, 0.17f, 0.19f, Coat.Accent, 0.01f);
        if (s.Distance < before)
        {
            // Diagonal bands that repeat whenever x + y grows by 0.2. The stain value is negative
            // where the fraction is under 0.18 or over 0.82, so about a third of the body takes
            // the second colour.
            var along = s.Point.X * 5 + s.Point.Y * 5;
            s.Stain(0.32f - MathF.Abs(along - MathF.Floor(along) - 0.5f), Coat.Glow, Coat.Accent);
        }

        // The head hangs on the last point of the curve and follows it when the curve is changed.
        var head = s.Point - SnakeCurve[^1] - Vec(0.08f, 0.02f, 0.05f);
        s.Add(Ellipsoid(TurnZ(head, 0.25f), default, Vec(0.36f, 0.18f, 0.25f)), Coat.Accent, 0.06f);
        var half = head with { Z = MathF.Abs(head.Z) };
        s.Add(Ball(half, Vec(0.1f, 0.1f, 0.17f), 0.065f), Coat.Glow);
        s.Add(Ellipsoid(half, Vec(0.13f, 0.1f, 0.22f), Vec(0.02f, 0.055f, 0.03f)), Coat.Ink);
        // AddCapsule measures from s.Point, so the tongue can be given in head coordinates while
        // the point is moved.
        s.Point = head;
        s.AddCapsule(Vec(0.3f, -0.1f, 0), Vec(0.55f, -0.16f, 0), 0.03f, 0.022f, Coat.Lips);
        s.AddCapsule(Vec(0.55f, -0.16f, 0), Vec(0.68f, -0.1f, 0.05f), 0.022f, 0.008f, Coat.Lips);
        s.AddCapsule(Vec(0.55f, -0.16f, 0), Vec(0.68f, -0.26f, 0.05f), 0.022f, 0.008f, Coat.Lips);
        // Undoes the shift with the same offset as above; the two must be changed together, or
        // whatever is added next is displaced.
        s.Point = head + SnakeCurve[^1] + Vec(0.08f, 0.02f, 0.05f);
    }

    /// <summary>
    /// Centre line of the body for t from 0 to 1, built once when the class is initialised. Below
    /// 0.7 the angle runs to 12.6, just over two turns, while the ring rises and shrinks slightly.
    /// </summary>
    private static readonly Vector3[] SnakeCurve = Curve(34, static t =>
    {
        // Two rings on the ground, then up.
        if (t < 0.7f)
            return Vec(0.68f * MathF.Cos(t * 18), -0.82f + 0.42f * t, 0.5f * MathF.Sin(t * 18)) * (1 - 0.15f * t);
        var up = (t - 0.7f) / 0.3f;
        // Repeats the end of the coil in rounded form: -0.53 stands near -0.82 + 0.42 * 0.7 =
        // -0.526, and 0.9 near 1 - 0.15 * 0.7 = 0.895. If the coil changes, these numbers must
        // follow, or the body gets a kink.
        var last = Vec(0.68f * MathF.Cos(12.6f), -0.53f, 0.5f * MathF.Sin(12.6f)) * 0.9f;
        // The sine is zero at both ends, so the neck swings out to the left halfway up and still
        // arrives at its target.
        return Vector3.Lerp(last, Vec(0.12f, 0.62f, 0.1f), up) + Vec(-0.5f * MathF.Sin(up * MathF.PI), 0, 0.1f * up);
    });

    /// <summary>Sits and looks to the right.</summary>
    public static void Raven(ref Shape s)
    {
        var p = s.Point;
        var feathers = 0.03f * Body.Fur(p, 6, 12);
        // The trunk alone is measured in the tilted frame; head, beak, tail and legs use the
        // upright point.
        var body = TurnZ(p, 0.5f);
        s.Add((Ellipsoid(body, Vec(0, -0.05f, 0), Vec(0.36f, 0.62f, 0.34f)) - feathers) * 0.8f, Coat.Hair);
        s.AddBall(0.36f, 0.62f, 0, 0.27f, Coat.Hair, 0.1f);
        s.AddCapsule(Vec(0.55f, 0.64f, 0), Vec(0.98f, 0.52f, 0), 0.12f, 0.02f, Coat.Steel, 0.02f);
        s.Add(Ball(p with { Z = MathF.Abs(p.Z) }, Vec(0.46f, 0.7f, 0.21f), 0.055f), Coat.Glow);
        // Z is folded before the shift and the turn, so both wings get the same slant.
        s.Add((Ellipsoid(TurnZ(p with { Z = MathF.Abs(p.Z) } - Vec(-0.1f, -0.12f, 0.28f), 0.62f), default, Vec(0.22f, 0.6f, 0.1f))
            - feathers) * 0.8f,
            Coat.Hair, 0.01f);
        s.AddBlade(Vec(-0.3f, -0.45f, 0), Vec(-0.78f, -1.05f, 0), 0.16f, 0.2f, 0.06f, Coat.Hair, 0.04f);
        s.Add(Capsule(p with { Z = MathF.Abs(p.Z) }, Vec(0.05f, -0.55f, 0.1f), Vec(0.12f, -0.95f, 0.1f), 0.035f, 0.03f), Coat.Steel);
        s.Add(Capsule(p with { Z = MathF.Abs(p.Z) }, Vec(0, -0.97f, 0.1f), Vec(0.3f, -0.97f, 0.12f), 0.03f, 0.03f), Coat.Steel);
    }

    /// <summary>Hairy, with pads and claws.</summary>
    public static void Paw(ref Shape s)
    {
        var p = s.Point;
        var fur = 0.05f * Body.Fur(p, 6, 14);
        s.Add((Capsule(p, Vec(0.1f, -1.4f, -0.1f), Vec(0, -0.3f, 0), 0.42f, 0.36f) - fur) * 0.8f, Coat.Fur);
        s.Add((Ellipsoid(p, Vec(0, -0.02f, 0), Vec(0.56f, 0.44f, 0.28f)) - fur) * 0.8f, Coat.Fur, 0.1f);
        s.AddEllipsoid(0, -0.12f, 0.24f, 0.3f, 0.22f, 0.14f, Coat.Blush, 0.03f);
        for (var i = 0; i < 4; i++)
        {
            // Runs from -1.5 to 1.5. The outer toes land at x = -0.465 and 0.465 with y = 0.26,
            // the inner ones at -0.155 and 0.155 with y = 0.42, which gives the arched row.
            var spread = i - 1.5f;
            Vector3 toe = Vec(0.31f * spread, 0.44f - 0.08f * spread * spread, 0.05f);
            s.Add((Ellipsoid(p, toe, Vec(0.17f, 0.25f, 0.2f)) - 0.5f * fur) * 0.85f, Coat.Fur, 0.04f);
            s.AddEllipsoid(toe.X, toe.Y - 0.03f, 0.22f, 0.09f, 0.12f, 0.07f, Coat.Blush, 0.02f);
            // The tip moves sideways three times as far as the root, so the claws fan out.
            s.AddCapsule(toe + Vec(0.03f * spread, 0.18f, 0.06f), toe + Vec(0.09f * spread, 0.5f, 0.22f), 0.075f, 0.006f, Coat.White);
        }
    }

    /// <summary>Wings spread wide.</summary>
    public static void Bat(ref Shape s)
    {
        var p = s.Point;
        var half = Mirrored(p);
        s.Add((Ellipsoid(p, Vec(0, -0.05f, 0), Vec(0.2f, 0.32f, 0.18f)) - 0.02f * Body.Fur(p, 12, 12)) * 0.8f, Coat.Fur);
        s.AddBall(0, 0.32f, 0.06f, 0.2f, Coat.Fur, 0.04f);
        s.Add(Capsule(half, Vec(0.1f, 0.42f, 0.05f), Vec(0.19f, 0.72f, 0.05f), 0.09f, 0.01f), Coat.Fur, 0.02f);
        s.Add(Ball(half, Vec(0.075f, 0.36f, 0.23f), 0.042f), Coat.Glow);
        s.Add(Capsule(half, Vec(0.045f, 0.22f, 0.23f), Vec(0.045f, 0.13f, 0.24f), 0.025f, 0.004f), Coat.White);
        // The lower edge of a wing hangs in arches between the fingers.
        var x = half.X;
        // The sine touches zero near x = 0.44 and 0.87, close to the finger tips at 0.46 and 0.88,
        // and the edge sags between them. The Min term lets the first arch grow from nothing at
        // the body and is full from x = 0.45.
        var lower = -0.1f - 0.35f * MathF.Abs(MathF.Sin(x * 7.2f)) * MathF.Min(1, 2.2f * x) + 0.38f * x;
        // Peaks at about 0.54 near x = 0.6, where the wrist sits at y = 0.52.
        var upper = 0.12f + 0.42f * MathF.Sin(x * 2.6f);
        // Negative between the two edges and inside x = 1.22. The vertical gap to a steep edge
        // exceeds the real distance, hence the 0.6.
        var membrane = MathF.Max(MathF.Max(lower - p.Y, p.Y - upper) * 0.6f, x - 1.22f);
        s.Add(Slab(membrane, p.Z - 0.14f * x + 0.04f * MathF.Sin(x * 14), 0.03f) * 0.8f, Coat.Cloth);
        s.Add(Capsule(half, Vec(0.12f, 0.14f, 0), Vec(0.6f, 0.52f, 0.1f), 0.05f, 0.04f), Coat.Fur);
        s.Add(Capsule(half, Vec(0.6f, 0.52f, 0.1f), Vec(1.2f, 0.2f, 0.18f), 0.04f, 0.015f), Coat.Fur);
        s.Add(Capsule(half, Vec(0.6f, 0.52f, 0.1f), Vec(0.88f, -0.02f, 0.15f), 0.035f, 0.012f), Coat.Fur);
        s.Add(Capsule(half, Vec(0.6f, 0.52f, 0.1f), Vec(0.46f, -0.1f, 0.1f), 0.035f, 0.012f), Coat.Fur);
    }

    /// <summary>
    /// Built from the front and mirrored in X, with a broad shoulder mass below the skull and a
    /// bare leather face set into the hair.
    /// </summary>
    public static void ApeHead(ref Shape s)
    {
        var p = s.Point;
        var half = Mirrored(p);
        var fur = 0.05f * Body.Fur(p, 7, 18);
        s.Add((Ellipsoid(p, Vec(0, 0.2f, -0.1f), Vec(0.62f, 0.66f, 0.55f)) - fur) * 0.8f, Coat.Hair);
        s.Add((Ellipsoid(p, Vec(0, -0.75f, -0.25f), Vec(1.1f, 0.55f, 0.5f)) - fur) * 0.8f, Coat.Hair, 0.08f);
        s.Add(Ellipsoid(half, Vec(0.2f, 0.15f, 0.3f), Vec(0.26f, 0.28f, 0.2f)), Coat.Leather, 0.05f);
        s.AddEllipsoid(0, -0.25f, 0.32f, 0.44f, 0.32f, 0.32f, Coat.Leather, 0.05f);
        s.Add(Capsule(half, Vec(0, 0.34f, 0.5f), Vec(0.38f, 0.38f, 0.32f), 0.1f, 0.09f), Coat.Leather, 0.04f);
        s.Add(Ellipsoid(half, Vec(0.19f, 0.2f, 0.5f), Vec(0.08f, 0.06f, 0.06f)), Coat.Glow);
        s.Add(Ball(half, Vec(0.18f, 0.2f, 0.56f), 0.028f), Coat.Ink);
        s.Add(Ellipsoid(half, Vec(0.08f, -0.02f, 0.6f), Vec(0.05f, 0.035f, 0.05f)), Coat.Ink);
        s.CutAway(Ellipsoid(p, Vec(0, -0.33f, 0.66f), Vec(0.3f, 0.15f, 0.22f)), 0.02f, Coat.Lips);
        for (var i = 0; i < 3; i++)
        {
            // The opening spans y = -0.48 to -0.18, so the rows start at its upper and lower rims.
            // The third upper tooth is the fang: it ends at -0.38 in a point of 0.008, while the
            // others end bluntly at -0.28.
            s.Add(Capsule(half, Vec(0.05f + 0.09f * i, -0.2f, 0.6f - 0.02f * i),
                Vec(0.05f + 0.09f * i, i == 2 ? -0.38f : -0.28f, 0.62f - 0.02f * i), 0.042f,
                i == 2 ? 0.008f : 0.035f), Coat.White);
            s.Add(Capsule(half, Vec(0.05f + 0.09f * i, -0.47f, 0.58f - 0.02f * i), Vec(0.05f + 0.09f * i, -0.4f, 0.6f - 0.02f * i), 0.04f,
                0.03f), Coat.White);
        }

        s.Add(Ellipsoid(half, Vec(0.64f, 0.16f, -0.05f), Vec(0.1f, 0.17f, 0.1f)), Coat.Leather);
    }

    /// <summary>With trees on its back, as sailors take it for an island.</summary>
    public static void Whale(ref Shape s)
    {
        var p = s.Point;
        s.AddEllipsoid(0, -0.15f, 0, 1.0f, 0.48f, 0.5f, Coat.SecondCloth);
        s.AddCapsule(Vec(0.7f, -0.1f, 0), Vec(1.12f, 0.3f, 0), 0.26f, 0.08f, Coat.SecondCloth, 0.15f);
        var tail = p - Vec(1.14f, 0.42f, 0);
        s.Add(Ellipsoid(TurnZ(tail with { Z = MathF.Abs(tail.Z) } - Vec(0, 0.05f, 0.16f), 0.5f), default, Vec(0.17f, 0.06f, 0.24f)),
            Coat.SecondCloth, 0.05f);
        // A pale belly with grooves.
        var mouth = p.Y + 0.3f - 0.16f * (p.X + 0.4f) * (p.X + 0.4f);
        // The border is a parabola, lowest at x = -0.4 with y = -0.3. The top 0.025 below it
        // becomes the dark mouth line, and the sine draws the grooves further down. The limit on x
        // keeps the tail plain.
        if (p.X < 0.6f)
            s.Stain(mouth, MathF.Sin(p.Y * 55) > 0.6f || mouth > -0.025f ? Coat.Ink : Coat.White, Coat.SecondCloth);
        s.Add(Ellipsoid(p with { Z = MathF.Abs(p.Z) }, Vec(-0.55f, -0.08f, 0.42f), Vec(0.06f, 0.05f, 0.05f)), Coat.White);
        s.Add(Ball(p with { Z = MathF.Abs(p.Z) }, Vec(-0.56f, -0.08f, 0.46f), 0.03f), Coat.Ink);
        s.Add((Ellipsoid(p, Vec(-0.02f, 0.26f, 0), Vec(0.6f, 0.13f, 0.36f)) - 0.3f * Rough(p)) * 0.8f, Coat.Accent, 0.03f);
        // The palms' feet lie below the top of the island, so the trunks grow out of it without a
        // gap.
        Put(ref s, Palm, Vec(-0.08f, 0.3f, 0), 0.42f, 0.12f);
        Put(ref s, Palm, Vec(0.24f, 0.28f, 0.1f), 0.3f, -0.25f);
    }

    /// <summary>Stands on the origin.</summary>
    public static void Palm(ref Shape s)
    {
        AddRod(ref s, [Vec(0, 0, 0), Vec(0.06f, 0.5f, 0), Vec(0.02f, 1f, 0), Vec(-0.08f, 1.4f, 0)], 0.12f, 0.07f, Coat.Wood);
        var p = s.Point - Vec(-0.08f, 1.42f, 0);
        var angle = Around(p);
        for (var i = 0; i < 2; i++)
        {
            // Turns the point into the frame of one of four leaves per round, so a single
            // ellipsoid serves them all. The first round has its leaves at 45, 135, 225 and 315
            // degrees, the second in the gaps: an angle of 100 degrees picks the leaf at 135, then
            // the one at 90.
            var leaf = TurnY(p, -(MathF.Floor(angle / MathF.Tau * 4 + 0.5f * i) + 0.5f - 0.5f * i) / 4 * MathF.Tau);
            s.Add(Ellipsoid(TurnX(leaf - Vec(0, 0.08f, 0.36f), 0.35f + 0.4f * i), default, Vec(0.13f, 0.05f, 0.42f)) * 0.85f,
                Coat.Accent, 0.02f);
        }

        s.AddBall(0, 1.3f, 0.08f, 0.09f, Coat.Leather);
    }
}
