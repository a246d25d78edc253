/*
 * Models hats, masks, footwear and small props as distance fields, merging one part after another
 * into the Shape at its sample point. Larger pieces reuse smaller ones: HattersHat adds a card to
 * TopHat, NobodyThere places Fedora and Glasses, Boots places Boot twice, and PiercedCap borrows
 * Things.Arrow. Order matters throughout, since CutAway and Stain work on what is already there; a
 * Stain paints its first coat where the value is negative and the surface wears its second coat.
 */
using static ContentBuilder.Forms;

namespace ContentBuilder;

public static partial class Objects
{
    /// <summary>With a price card in its band.</summary>
    public static void HattersHat(ref Shape s)
    {
        TopHat(ref s);
        var card = TurnZ(s.Point - Vec(0.42f, 0.02f, 0.5f), 0.25f);
        s.Add(Box(TurnY(card, 0.5f), Vec(0.2f, 0.27f, 0.02f), 0.01f), Coat.White);
        // Draws an upright bar at x = -0.06 and a lozenge outline around x = 0.06. Adding 1 beyond
        // 0.13 in y makes the value positive there and cuts both off at the same height. Being
        // limited to white, the ink stays off the hat's cloth.
        s.Stain(MathF.Min(MathF.Abs(card.X + 0.06f) - 0.025f, MathF.Abs(MathF.Abs(card.X - 0.06f) + MathF.Abs(card.Y) * 0.5f - 0.05f)
            - 0.02f) + (MathF.Abs(card.Y) > 0.13f ? 1 : 0), Coat.Ink, Coat.White);
    }

    /// <summary>
    /// The brim is a flat disc in bent coordinates: its height is -0.62 + 0.16 * x * x, so it curls
    /// up at left and right. The crown is a profile of height and radius pairs turned around Y.
    /// </summary>
    public static void TopHat(ref Shape s)
    {
        var p = s.Point;
        var brim = p with { Y = p.Y + 0.62f - 0.16f * p.X * p.X };
        s.Add(Cone(brim, -0.05f, 0.05f, 0.98f, 0.96f, 0.04f) * 0.85f, Coat.Cloth);
        s.Add(Turned(p, (-0.6f, 0.6f), (-0.3f, 0.56f), (0.3f, 0.58f), (0.8f, 0.7f)), Coat.Cloth, 0.03f);
        // The band covers y from -0.53 to -0.23.
        s.Stain(MathF.Abs(p.Y + 0.38f) - 0.15f, Coat.Gold, Coat.Cloth);
        s.Stain(p.Y > 0.7f || p.Y < -0.53f ? 1 : MathF.Abs(p.Y + 0.38f) - 0.15f, Coat.Gold, Coat.Cloth);
    }

    /// <summary>A soft hat with a dent, and nobody under it.</summary>
    public static void Fedora(ref Shape s)
    {
        var p = s.Point;
        // The brim droops at the sides, by 0.12 at x = 1, and tilts upwards towards +Z.
        var brim = p with { Y = p.Y + 0.3f + 0.12f * p.X * p.X - 0.1f * p.Z };
        s.Add(Cone(brim, -0.05f, 0.04f, 1f, 0.97f, 0.04f) * 0.85f, Coat.Cloth);
        // Stretching Z by 1.1 before measuring makes the crown narrower from front to back.
        s.Add(Turned(p with { Z = p.Z * 1.1f }, (-0.3f, 0.6f), (0.1f, 0.56f), (0.4f, 0.48f), (0.56f, 0.36f)), Coat.Cloth, 0.03f);
        // The wide rounding of 0.1 turns the cut into a soft crease; without a coat argument no
        // new coat is named for it.
        s.CutAway(Ellipsoid(p, Vec(0, 0.66f, 0), Vec(0.13f, 0.22f, 0.5f)), 0.1f);
        s.Stain(MathF.Abs(p.Y + 0.12f) - 0.1f, Coat.Leather, Coat.Cloth);
    }

    /// <summary>Hat, dark glasses and scarf, and nothing between them.</summary>
    public static void NobodyThere(ref Shape s)
    {
        Put(ref s, Fedora, Vec(0, 0.62f, 0), 0.72f);
        Put(ref s, Glasses, Vec(0, 0.12f, 0.32f), 0.5f);
        var p = s.Point;
        var folds = 0.03f * Body.Folds(Around(p), 9);
        s.Add((Ring(p, Vec(0, -0.42f, 0), 0.36f, 0.13f) - folds) * 0.8f, Coat.White);
        s.Add((Cone(p, -1.4f, -0.5f, 1f, 0.4f, 0.1f) - folds) * 0.8f, Coat.Cloth, 0.02f);
        // Hollows out collar and scarf and must follow them. The glasses sit at z = 0.32, just
        // outside the radius of 0.3, and so survive.
        s.CutAway(Capsule(p, Vec(0, -0.42f, 0), Vec(0, 0.2f, 0), 0.28f, 0.3f), 0.03f, Coat.Ink);
        // A wedge on the front that widens upwards: half as wide as 0.2 at y = -1 and as 0.4 at y
        // = -0.6. Points with z of zero or less get a positive value and stay unpainted.
        s.Stain(MathF.Max(MathF.Abs(p.X) - 0.1f - 0.25f * (p.Y + 1), p.Z > 0 ? -1 : 1), Coat.Leather, Coat.Cloth);
    }

    /// <summary>Round and dark.</summary>
    public static void Glasses(ref Shape s)
    {
        var half = Mirrored(s.Point);
        // A ring lies flat around the Y axis, so a quarter turn makes it face the viewer.
        var lens = TurnX(half - Vec(0.5f, 0, 0), MathF.PI / 2);
        s.Add(Ellipsoid(half, Vec(0.5f, 0, 0), Vec(0.36f, 0.36f, 0.06f)), Coat.Leather);
        s.Add(Ring(lens, default, 0.38f, 0.06f), Coat.Gold);
        s.Add(Ring(TurnX(s.Point - Vec(0, -0.02f, 0), MathF.PI / 2), default, 0.13f, 0.04f), Coat.Gold, 0.02f);
        s.Add(Capsule(half, Vec(0.88f, 0.05f, 0), Vec(0.98f, 0.02f, -0.9f), 0.045f, 0.035f), Coat.Gold);
    }

    /// <summary>A mask on a stick: one half laughs, one weeps.</summary>
    public static void Mask(ref Shape s)
    {
        var p = s.Point;
        var face = Ellipsoid(p, Vec(0, 0.15f, -0.25f), Vec(0.68f, 0.88f, 0.55f));
        // Keeps the front of the ellipsoid, from z = -0.05 on, so the mask has a flat back.
        s.Add(MathF.Max(face, -p.Z - 0.05f), Coat.White);
        s.Stain(p.X < 0 ? -1 : 1, Coat.Cloth, Coat.White);
        s.AddCapsule(Vec(0, 0.26f, 0.26f), Vec(0, -0.02f, 0.38f), 0.07f, 0.11f, Coat.White, 0.06f);
        // The nose arrives in white after the face was divided, so its left half is painted again.
        s.Stain(MathF.Max(p.X, MathF.Abs(p.Y - 0.1f) - 0.3f), Coat.Cloth, Coat.White);
        var half = Mirrored(p);
        s.CutAway(Ellipsoid(TurnZ(half - Vec(0.28f, 0.3f, 0.3f), -0.3f), default, Vec(0.17f, 0.09f, 0.3f)), 0.02f, Coat.Ink);
        // The product of x and its absolute value keeps the sign, so one curve smiles and weeps:
        // the mouth's right corner at x = 0.36 lies at y = -0.22, the left one at -0.46.
        var mouth = p.Y + 0.34f - 0.55f * p.X * MathF.Abs(p.X) * 1.7f;
        // The added term grows behind z = 0.05 and holds the cut to the front of the mask.
        s.CutAway(MathF.Max(MathF.Abs(mouth) - 0.065f, MathF.Abs(p.X) - 0.36f) + MathF.Max(0, 0.05f - p.Z), 0.02f, Coat.Ink);
        s.Add(Capsule(half, Vec(0.12f, 0.52f, 0.26f), Vec(0.44f, 0.52f, 0.12f), 0.045f, 0.03f), Coat.Gold);
        s.AddCapsule(Vec(0.5f, -0.1f, -0.02f), Vec(0.78f, -1.25f, -0.02f), 0.05f, 0.045f, Coat.Gold);
        s.AddRing(0.62f, -0.6f, -0.02f, 0.06f, 0.03f, Coat.Lips);
    }

    /// <summary>A pointed cap with a feather, pierced by an arrow.</summary>
    public static void PiercedCap(ref Shape s)
    {
        var p = s.Point;
        // The brim rises for negative x alone, up to about y = -0.01 at x = -0.9, and stays level
        // towards the pointed front.
        var brim = p with { Y = p.Y + 0.3f - 0.32f * MathF.Max(0, -p.X) };
        s.Add(Ellipsoid(brim, default, Vec(0.95f, 0.1f, 0.6f)) * 0.85f, Coat.Accent);
        s.AddEllipsoid(-0.08f, 0, 0, 0.6f, 0.42f, 0.46f, Coat.Accent, 0.05f);
        s.AddCapsule(Vec(-0.2f, 0.2f, 0), Vec(0.95f, -0.1f, 0), 0.3f, 0.06f, Coat.Accent, 0.06f);
        var feather = TurnZ(p - Vec(-0.42f, 0.55f, 0.35f), 0.55f);
        // The sine raises fine ridges; the absolute X bends them into chevrons on both sides of
        // the shaft.
        s.Add((Ellipsoid(feather, default, Vec(0.14f, 0.62f, 0.04f)) - 0.012f * MathF.Sin(feather.Y * 50 + MathF.Abs(feather.X) * 30))
            * 0.8f, Coat.Lips);
        Put(ref s, Things.Arrow, Vec(0.1f, 0.08f, 0.05f), 1.7f, -1.35f);
    }

    /// <summary>A pair that walks by itself.</summary>
    public static void Boots(ref Shape s)
    {
        Put(ref s, Boot, Vec(-0.42f, -0.02f, 0.1f), 0.82f, 0.22f);
        Put(ref s, Boot, Vec(0.42f, -0.1f, -0.2f), 0.82f, -0.12f);
    }

    private static void Boot(ref Shape s)
    {
        var p = s.Point;
        s.AddCapsule(Vec(0, -0.5f, 0), Vec(0, 0.6f, 0), 0.24f, 0.3f, Coat.Leather);
        s.CutAway(Capsule(p, Vec(0, 0.72f, 0), Vec(0, 1.2f, 0), 0.25f, 0.4f), 0.02f, Coat.Ink);
        s.AddEllipsoid(0.32f, -0.72f, 0, 0.52f, 0.24f, 0.25f, Coat.Leather, 0.12f);
        // Removes everything below y = -0.9 to flatten the foot. Sole and heel reach lower and
        // must therefore come later.
        s.CutAway(p.Y + 0.9f, 0.02f);
        s.AddBox(0.24f, -0.93f, 0, 0.58f, 0.05f, 0.24f, Coat.Wood, 0.03f);
        s.AddBox(-0.14f, -1f, 0, 0.16f, 0.09f, 0.2f, Coat.Wood, 0.02f);
        for (var i = 0; i < 4; i++)
            s.AddCapsule(Vec(0.2f - 0.03f * i, -0.42f + 0.2f * i, 0.14f), Vec(0.26f - 0.03f * i, -0.4f + 0.2f * i, -0.12f), 0.03f,
                0.03f, Coat.Gold);
    }

    /// <summary>Iron, with a crest and rims around the eyes.</summary>
    public static void NorthernHelm(ref Shape s)
    {
        var p = s.Point;
        var half = Mirrored(p);
        s.AddEllipsoid(0, 0.2f, 0, 0.66f, 0.68f, 0.68f, Coat.Steel);
        // Opens the dome below y = -0.02. The face plate is added afterwards, or it would be cut
        // away with it.
        s.CutAway(p.Y + 0.02f, 0.01f);
        s.AddRing(0, 0.02f, 0, 0.66f, 0.07f, Coat.Gold);
        s.Add(Ellipsoid(p, Vec(0, -0.25f, 0.1f), Vec(0.56f, 0.62f, 0.56f)), Coat.Steel, 0.01f);
        s.CutAway(Ellipsoid(half, Vec(0.25f, -0.12f, 0.6f), Vec(0.18f, 0.11f, 0.3f)), 0.02f, Coat.Ink);
        s.Add(Capsule(half, Vec(0.05f, 0.02f, 0.68f), Vec(0.46f, 0.06f, 0.48f), 0.075f, 0.05f), Coat.Gold);
        s.AddCapsule(Vec(0, 0, 0.7f), Vec(0, -0.36f, 0.72f), 0.06f, 0.1f, Coat.Gold, 0.02f);
        s.Add(Capsule(half, Vec(0.02f, -0.46f, 0.68f), Vec(0.3f, -0.52f, 0.54f), 0.07f, 0.03f), Coat.Gold);
        s.CutAway(Ellipsoid(p, Vec(0, -0.62f, 0.6f), Vec(0.22f, 0.05f, 0.2f)), 0.01f, Coat.Ink);
        // A ring standing in the plane x = 0, whose tube reaches 0.81 from the centre, past the
        // dome's 0.68. Below y = 0.1 the added 0.3 exceeds the tube's 0.09, so the crest has no
        // surface there.
        s.Add(new Vector2(new Vector2(p.Y - 0.2f, p.Z).Length() - 0.72f, p.X).Length() - 0.09f + (p.Y < 0.1f ? 0.3f : 0), Coat.Gold, 0.02f);
        s.Add(Capsule(half, Vec(0.5f, -0.1f, 0.1f), Vec(0.46f, -0.85f, 0.2f), 0.16f, 0.08f), Coat.Steel, 0.04f);
    }

    /// <summary>A pouch with coins that roll out.</summary>
    public static void Purse(ref Shape s)
    {
        var p = s.Point;
        // The clamp fades the folds in: none up to y = -0.6, about 0.79 of their depth at the tie
        // at y = 0.28, full from 0.51.
        var folds = 0.04f * Body.Folds(Around(p), 9) * Math.Clamp((p.Y + 0.6f) * 0.9f, 0, 1);
        s.Add((Turned(p, (-0.9f, 0.4f), (-0.75f, 0.66f), (-0.3f, 0.7f), (0.22f, 0.26f), (0.34f, 0.24f), (0.66f, 0.46f)) - folds) * 0.85f,
            Coat.Leather);
        s.CutAway(Ellipsoid(p, Vec(0, 0.72f, 0), Vec(0.34f, 0.3f, 0.34f)), 0.02f, Coat.Ink);
        s.AddRing(0, 0.28f, 0, 0.26f, 0.055f, Coat.Gold);
        s.AddCapsule(Vec(0.15f, 0.26f, 0.22f), Vec(0.34f, -0.18f, 0.62f), 0.035f, 0.03f, Coat.Gold);
        s.AddBall(0.35f, -0.24f, 0.64f, 0.07f, Coat.Gold);
        foreach (var (x, y, z, tip) in PurseCoins)
        {
            var coin = TurnZ(TurnX(p - Vec(x, y, z), tip), 0.3f * x);
            s.Add(Cone(coin, -0.035f, 0.035f, 0.19f, 0.19f, 0.015f), Coat.Gold);
            s.Stain(MathF.Abs(new Vector2(coin.X, coin.Z).Length() - 0.13f) - 0.015f, Coat.Wood, Coat.Gold);
        }
    }

    /// <summary>
    /// Places and tilts of the coins. The steep ones sit higher so that their rims, not their
    /// centres, come near the ground: -0.72 - 0.19 * sin(1.1) is about -0.89.
    /// </summary>
    private static readonly (float X, float Y, float Z, float Tip)[] PurseCoins =
        [(-0.75f, -0.84f, 0.5f, 0.2f), (-0.95f, -0.68f, 0.2f, 1.2f), (0.7f, -0.85f, 0.5f, 0.15f), (0.98f, -0.72f, 0.25f, 1.1f),
            (0.4f, -0.86f, 0.85f, 0.1f),
            (-0.35f, -0.86f, 0.85f, 0.1f)];

    /// <summary>A flower with one drop.</summary>
    public static void Rose(ref Shape s)
    {
        var p = s.Point;
        // Cups inside each other, each with a rim of waving petals.
        var flower = TurnX(p - Vec(0, 0.42f, 0.06f), -0.62f);
        for (var cup = 0; cup < 5; cup++)
        {
            var size = 0.52f - 0.1f * cup;
            var angle = Around(flower) + cup * 1.3f;
            // The sine makes three petals per round and closes without a seam, and the 1.3 per cup
            // staggers the petals. The rim climbs faster than the cups do: the innermost ends near
            // 0.32, below its rim of 0.44, and stays a closed bud.
            var rim = 0.1f + 0.085f * cup + 0.07f * MathF.Abs(MathF.Sin(angle * 1.5f)) * size * 2;
            // The absolute value turns the solid ellipsoid into a wall 0.056 thick.
            var shell = MathF.Abs(Ellipsoid(flower, Vec(0, 0.06f + 0.03f * cup, 0), Vec(size, size * 0.92f, size))) - 0.028f;
            s.Add(MathF.Max(shell, flower.Y - rim) * 0.75f, Coat.Lips);
        }

        s.AddEllipsoid(0, 0.1f, 0.08f, 0.22f, 0.16f, 0.22f, Coat.Accent);
        AddRod(ref s, [Vec(0, 0.1f, 0.05f), Vec(0.07f, -0.4f, 0), Vec(-0.04f, -1.15f, 0)], 0.05f, 0.045f, Coat.Accent);
        s.Add(Ellipsoid(TurnZ(p - Vec(0.34f, -0.36f, 0.03f), 0.9f), default, Vec(0.14f, 0.3f, 0.04f)), Coat.Accent);
        s.Add(Ellipsoid(TurnZ(p - Vec(-0.3f, -0.62f, 0.03f), -0.9f), default, Vec(0.13f, 0.28f, 0.04f)), Coat.Accent);
        s.AddCapsule(Vec(0.04f, -0.2f, 0.03f), Vec(-0.1f, -0.12f, 0.05f), 0.035f, 0.004f, Coat.Accent);
        s.AddCapsule(Vec(0.04f, -0.75f, 0.03f), Vec(0.18f, -0.68f, 0.05f), 0.035f, 0.004f, Coat.Accent);
    }

    /// <summary>
    /// Builds both halves in one loop, with side flipping the turn, the depth and the handle's
    /// offset. The shift of 0.05 in Z lets the blades cross one in front of the other.
    /// </summary>
    public static void Scissors(ref Shape s)
    {
        foreach (var side in (ReadOnlySpan<float>)[1, -1])
        {
            var q = TurnZ(s.Point, 0.3f * side);
            q.Z -= 0.05f * side;
            // Full width up to y = 0.1, then tapering almost to nothing at the tip, y = 1.08.
            var blade = MathF.Max(MathF.Abs(q.X) - 0.11f * MathF.Min(1, 1.1f - q.Y), MathF.Max(q.Y - 1.08f, -0.12f - q.Y));
            s.Add(Slab(blade * 0.9f, q.Z, 0.04f, 0.01f), Coat.Steel);
            s.Add(Capsule(q, Vec(0, 0, 0), Vec(-0.05f * side, -0.42f, 0), 0.075f, 0.06f), Coat.Steel, 0.02f);
            s.Add(Ring(TurnX(q - Vec(-0.08f * side, -0.7f, 0), MathF.PI / 2), default, 0.24f, 0.075f), Coat.Lips, 0.02f);
        }

        s.AddBall(0, 0, 0.1f, 0.07f, Coat.Gold);
    }
}
