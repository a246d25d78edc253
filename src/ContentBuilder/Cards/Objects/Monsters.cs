/*
 * Models monsters as distance fields: a method looks at the one sample point in s.Point and merges
 * its forms into the shape, so nothing is kept from one point to the next. Order counts, since
 * cuts and stains work on what was added before them, and later forms stay untouched. Forms built
 * on the point folded by Mirrored show on both sides, those built on the plain point only once.
 * The methods don't call each other; they share the signature of a Carver, which Make and Put
 * accept.
 */
using static ContentBuilder.Forms;

namespace ContentBuilder;

public static partial class Objects
{
    /// <summary>From the front, with horns and wide jaws.</summary>
    public static void DragonHead(ref Shape s)
    {
        var p = s.Point;
        var half = Mirrored(p);
        // Subtracted from a distance, this pushes the surface out where it is positive. The relief
        // also makes the distance change too fast, so the sums below are shrunk by 0.8; that
        // leaves the surface in place, as zero stays zero.
        var scales = 0.025f * Body.Fur(p, 9, 14);
        s.Add((Ellipsoid(p, Vec(0, 0.2f, -0.1f), Vec(0.5f, 0.42f, 0.5f)) - scales) * 0.8f, Coat.Accent);
        s.Add((Capsule(p, Vec(0, 0.06f, 0.2f), Vec(0, -0.02f, 0.85f), 0.36f, 0.25f) - scales) * 0.8f, Coat.Accent, 0.08f);
        s.Add((Capsule(p, Vec(0, -0.38f, 0.1f), Vec(0, -0.62f, 0.62f), 0.3f, 0.2f) - scales) * 0.8f, Coat.Accent, 0.06f);
        // The mouth has to be cut before the teeth and tongue are added, or it would take them
        // away too.
        s.CutAway(Ellipsoid(p, Vec(0, -0.32f, 0.75f), Vec(0.27f, 0.2f, 0.7f)), 0.03f, Coat.Lips);
        s.Add(Capsule(half, Vec(0.3f, 0.5f, -0.2f), Vec(0.62f, 0.85f, -0.3f), 0.13f, 0.09f), Coat.White, 0.02f);
        s.Add(Capsule(half, Vec(0.62f, 0.85f, -0.3f), Vec(0.66f, 1.2f, -0.2f), 0.09f, 0.01f), Coat.White, 0.03f);
        s.Add(Capsule(half, Vec(0.42f, 0.05f, -0.15f), Vec(0.95f, 0.2f, -0.35f), 0.14f, 0.01f), Coat.Accent, 0.05f);
        s.Add(Capsule(half, Vec(0.42f, -0.2f, -0.15f), Vec(0.85f, -0.22f, -0.35f), 0.12f, 0.01f), Coat.Accent, 0.05f);
        s.Add(Ellipsoid(half, Vec(0.3f, 0.3f, 0.3f), Vec(0.12f, 0.08f, 0.1f)), Coat.Glow);
        s.Add(Ellipsoid(half, Vec(0.29f, 0.3f, 0.39f), Vec(0.025f, 0.075f, 0.05f)), Coat.Ink);
        s.Add(Capsule(half, Vec(0.14f, 0.34f, 0.4f), Vec(0.46f, 0.5f, 0.22f), 0.06f, 0.07f), Coat.Accent, 0.03f);
        s.Add(Ellipsoid(half, Vec(0.11f, 0.1f, 1.05f), Vec(0.05f, 0.035f, 0.05f)), Coat.Ink);
        // Teeth run back along the jaw and get shorter: the upper ones go from 0.18 long at z = 1
        // to 0.09 at z = 0.7. The lower row sits about 0.26 further back to match the shorter jaw.
        for (var i = 0; i < 4; i++)
        {
            float x = 0.07f + 0.065f * i, z = 1.0f - 0.1f * i;
            s.Add(Capsule(half, Vec(x, -0.15f, z), Vec(x, -0.33f + 0.03f * i, z), 0.045f, 0.006f), Coat.White);
            s.Add(Capsule(half, Vec(x, -0.55f, z - 0.26f), Vec(x, -0.4f, z - 0.24f), 0.04f, 0.006f), Coat.White);
        }

        AddRod(ref s, [Vec(0, -0.45f, 0.3f), Vec(0, -0.5f, 0.7f), Vec(0.04f, -0.7f, 0.95f)], 0.09f, 0.04f, Coat.Blush);
        // A zigzag with four teeth per unit of Z: 0 in the middle of a tooth and 0.5 at its ends.
        // The ridge below thus climbs from 0.6 to 0.84 and back. Its steep flanks, 1.92 up per
        // unit along, are why the result is halved.
        var crest = MathF.Abs(p.Z * 4 - MathF.Floor(p.Z * 4) - 0.5f);
        s.Add(MathF.Max(MathF.Max(MathF.Abs(p.X) - 0.035f, MathF.Abs(p.Z + 0.15f) - 0.42f),
            MathF.Max(p.Y - 0.6f - 0.24f * (1 - crest * 2), 0.3f - p.Y)) * 0.5f,
            Coat.Lips);
    }

    /// <summary>A hand of horn and scales that reaches down from above.</summary>
    public static void Claw(ref Shape s)
    {
        var p = s.Point;
        var scales = 0.035f * Body.Fur(p, 8, 13);
        s.Add((Capsule(p, Vec(0.35f, 1.4f, -0.2f), Vec(0.05f, 0.45f, 0), 0.3f, 0.22f) - scales) * 0.8f, Coat.Accent);
        s.Add((Ellipsoid(p, Vec(0, 0.26f, 0), Vec(0.38f, 0.3f, 0.24f)) - scales) * 0.8f, Coat.Accent, 0.08f);
        for (var i = 0; i < 4; i++)
        {
            // Runs -1.5, -0.5, 0.5, 1.5, so its square is equal for fingers on opposite sides.
            // Outer knuckles hang at -0.275 and inner ones at -0.155, which arches the hand.
            var spread = i - 1.5f;
            Vector3 knuckle = Vec(0.42f * spread, -0.14f - 0.06f * spread * spread, 0.28f),
                tip = Vec(0.46f * spread, -0.5f + 0.05f * spread * spread, 0.32f);
            s.AddCapsule(Vec(0.18f * spread, 0.16f, 0.08f), knuckle, 0.13f, 0.11f, Coat.Accent, 0.05f);
            s.AddCapsule(knuckle, tip, 0.115f, 0.09f, Coat.Accent, 0.03f);
            s.AddCapsule(tip, tip + Vec(0.01f * spread, -0.26f, -0.02f), 0.085f, 0.055f, Coat.White);
            // Starts at the end point and radius of the piece before, so the talon has no step;
            // change both lines together. The minus before 0.05 bends the points back towards the
            // middle.
            s.AddCapsule(tip + Vec(0.01f * spread, -0.26f, -0.02f), tip + Vec(-0.05f * spread, -0.5f, -0.16f), 0.055f, 0.005f,
                Coat.White, 0.02f);
        }
    }

    /// <summary>A horned giant of burnt stone, with fire in its cracks and eyes.</summary>
    public static void CoalGiant(ref Shape s)
    {
        var p = s.Point;
        var half = Mirrored(p);
        s.Add((Ellipsoid(p, Vec(0, 0.16f, 0), Vec(0.56f, 0.6f, 0.5f)) - Rough(p)) * 0.7f, Coat.Fur);
        s.Add((Ellipsoid(p, Vec(0, -0.3f, 0.16f), Vec(0.5f, 0.34f, 0.46f)) - 0.8f * Rough(p)) * 0.7f, Coat.Fur, 0.06f);
        s.Add((Ellipsoid(p, Vec(0, -1.05f, -0.2f), Vec(1.25f, 0.6f, 0.5f)) - 1.3f * Rough(p)) * 0.7f, Coat.Fur, 0.06f);
        // Fire shows where the stone has cracked.
        var crack = MathF.Abs(MathF.Sin(p.X * 5 + 2.2f * MathF.Sin(p.Y * 4 + 1)) + 0.6f * MathF.Sin(p.Y * 7 + p.X * 3));
        // Paints thin veins where the wave passes near zero. The brows are added later in the same
        // Fur and so stay without cracks.
        s.Stain(crack - 0.085f, Coat.Cloth, Coat.Fur);
        s.Add(Capsule(half, Vec(0.4f, 0.5f, 0), Vec(0.82f, 0.66f, 0), 0.18f, 0.13f), Coat.White, 0.02f);
        s.Add(Capsule(half, Vec(0.82f, 0.66f, 0), Vec(0.9f, 1.18f, 0.1f), 0.13f, 0.01f), Coat.White, 0.05f);
        // The point is moved to the eye's center before it is turned; the other way round, the eye
        // would swing about the origin.
        s.Add(Ellipsoid(TurnZ(half - Vec(0.24f, 0.2f, 0.46f), -0.35f), default, Vec(0.17f, 0.1f, 0.1f)), Coat.Glow);
        s.Add(Capsule(half, Vec(0.05f, 0.22f, 0.54f), Vec(0.46f, 0.46f, 0.32f), 0.09f, 0.1f), Coat.Fur, 0.03f);
        s.CutAway(Ellipsoid(p, Vec(0, -0.36f, 0.6f), Vec(0.36f, 0.11f, 0.3f)), 0.02f, Coat.Cloth);
        s.Add(Capsule(half, Vec(0.26f, -0.48f, 0.58f), Vec(0.34f, -0.06f, 0.62f), 0.075f, 0.01f), Coat.White, 0.01f);
    }

    /// <summary>A root with a face.</summary>
    public static void Mandrake(ref Shape s)
    {
        var p = s.Point;
        var half = Mirrored(p);
        // Rings up the body, about 0.18 apart, made wavy by the inner sine over X.
        var bark = 0.025f * MathF.Sin(p.Y * 34 + 3 * MathF.Sin(p.X * 6));
        s.Add((Ellipsoid(p, Vec(0, 0.12f, 0), Vec(0.38f, 0.44f, 0.36f)) - bark) * 0.75f, Coat.Wood);
        s.Add((Ellipsoid(p, Vec(0, -0.4f, 0), Vec(0.3f, 0.36f, 0.28f)) - bark) * 0.75f, Coat.Wood, 0.1f);
        s.Add((Capsule(half, Vec(0.12f, -0.6f, 0), Vec(0.42f, -1.15f, 0.05f), 0.15f, 0.02f) - bark) * 0.75f, Coat.Wood, 0.08f);
        s.Add((Capsule(half, Vec(0.25f, -0.25f, 0), Vec(0.72f, -0.42f, 0.1f), 0.12f, 0.05f) - bark) * 0.75f, Coat.Wood, 0.08f);
        s.Add((Capsule(half, Vec(0.72f, -0.42f, 0.1f), Vec(0.88f, -0.12f, 0.15f), 0.05f, 0.01f) - bark) * 0.75f, Coat.Wood, 0.03f);
        s.CutAway(Ellipsoid(half, Vec(0.15f, 0.16f, 0.36f), Vec(0.09f, 0.07f, 0.14f)), 0.03f, Coat.Ink);
        s.CutAway(Ellipsoid(p, Vec(0, -0.1f, 0.36f), Vec(0.12f, 0.11f, 0.14f)), 0.03f, Coat.Ink);
        for (var i = 0; i < 5; i++)
        {
            // Angles from -1.25 to 1.25 in steps of 0.625. The same angle places a leaf on the arc
            // and tilts it. Odd leaves stand 0.08 forward, so neighbors don't share a plane.
            var (sin, cos) = MathF.SinCos(1.25f * (i - 2) * 0.5f);
            var leaf = TurnZ(p - Vec(0.32f * sin, 0.5f + 0.3f * cos, 0.08f * (i % 2)), 1.25f * (i - 2) * 0.5f);
            s.Add(Ellipsoid(leaf, default, Vec(0.13f, 0.36f, 0.05f)), Coat.Accent);
        }
    }

    /// <summary>Nothing but eyes and a row of teeth.</summary>
    public static void Grin(ref Shape s)
    {
        var p = s.Point;
        var half = Mirrored(p);
        // Zero along a parabola that lifts the corners: y is -0.42 in the middle and about 0.08 at
        // x = 0.9.
        var bow = p.Y + 0.42f - 0.62f * p.X * p.X;
        // The height shrinks to the sides. Past x = 0.93 the root's argument would turn negative
        // and give NaN, hence the floor of 0.001.
        var mouth = MathF.Max(MathF.Abs(bow) - 0.25f * MathF.Sqrt(MathF.Max(0.001f, 1 - p.X * p.X * 1.15f)), MathF.Abs(p.X) - 0.92f);
        s.Add(Slab(mouth * 0.7f, p.Z + 0.25f * p.X * p.X, 0.1f, 0.05f) * 0.8f, Coat.White);
        // Keeps the lines on the front of the bent slab and 0.05 inside its rim. One line parts
        // the rows, the others stand at each seventh of a unit.
        if (mouth < -0.05f && p.Z > 0 - 0.25f * p.X * p.X)
            s.Stain(MathF.Min(MathF.Abs(bow) - 0.018f, MathF.Abs(p.X * 7 - MathF.Round(p.X * 7)) / 7 - 0.012f), Coat.Ink, Coat.White);
        s.Add(Ellipsoid(TurnZ(half - Vec(0.42f, 0.42f, 0), 0.25f), default, Vec(0.3f, 0.2f, 0.1f)), Coat.Glow);
        s.Add(Ellipsoid(half, Vec(0.4f, 0.42f, 0.09f), Vec(0.055f, 0.17f, 0.05f)), Coat.Ink);
    }

    /// <summary>A pair of eyes that look out of the dark.</summary>
    public static void Eyes(ref Shape s)
    {
        var half = Mirrored(s.Point);
        // The turn happens in the folded half, so the two eyes slant in opposite ways.
        s.Add(Ellipsoid(TurnZ(half - Vec(0.5f, 0, 0), -0.3f), default, Vec(0.4f, 0.24f, 0.12f)), Coat.Glow);
        s.Add(Ellipsoid(half, Vec(0.46f, -0.01f, 0.1f), Vec(0.08f, 0.2f, 0.06f)), Coat.Ink);
    }
}
