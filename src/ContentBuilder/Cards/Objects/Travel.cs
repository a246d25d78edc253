/*
 * Models ships and other things of a journey as distance fields, merged form by form into the
 * shape at the sample point. Both ships begin with the same hull, which differs only in how far
 * its ends rise, and then get masts and bent sails. Cloth is bent by shifting the depth that goes
 * into Slab, while its outline stays flat. Stains follow the solids they color, because they act
 * on the paint present at that moment.
 */
using static ContentBuilder.Forms;

namespace ContentBuilder;

public static partial class Objects
{
    /// <summary>A trader with one slanting sail.</summary>
    public static void Dhow(ref Shape s)
    {
        AddHull(ref s, 0.22f);
        s.AddCapsule(Vec(0.05f, -0.6f, 0), Vec(-0.02f, 0.72f, 0), 0.045f, 0.03f, Coat.Leather);
        s.AddCapsule(Vec(-0.85f, 0.02f, 0.06f), Vec(0.55f, 1.12f, 0.06f), 0.03f, 0.02f, Coat.Leather);
        var p = s.Point;
        // Three edges: the yard, the lee and the foot of the sail.
        var sail = MathF.Max(MathF.Max((p.Y - 0.02f - 0.79f * (p.X + 0.85f)) * 0.78f, -0.28f - p.Y + 0.18f * (p.X + 0.85f)),
            p.X - 0.62f - 0.16f * MathF.Sin(p.Y * 2.5f + 0.5f));
        // The sail bulges forward by up to 0.26, most near x = -0.06, and is almost flat at both
        // side edges.
        s.Add(Slab(sail, p.Z - 0.26f * MathF.Sin((p.X + 0.85f) * 2) - 0.05f, 0.025f) * 0.7f, Coat.White);
        var stripe = p.X * 3.2f - 0.6f * p.Y;
        // Painted where the point lies more than 0.27 from the middle of a stripe's period, which
        // is 46 percent of it. A period is about 0.31 wide in X.
        s.Stain(0.27f - MathF.Abs(stripe - MathF.Floor(stripe) - 0.5f), Coat.Cloth, Coat.White);
    }

    /// <summary>A northern ship with a dragon's head and a square sail.</summary>
    public static void Longship(ref Shape s)
    {
        AddHull(ref s, 0.55f);
        var p = s.Point;
        AddRod(ref s, [Vec(-0.95f, -0.3f, 0), Vec(-1.08f, 0.1f, 0), Vec(-1.02f, 0.32f, 0), Vec(-1.2f, 0.36f, 0)], 0.09f, 0.05f,
            Coat.Wood, 0.03f);
        AddRod(ref s, [Vec(0.95f, -0.3f, 0), Vec(1.1f, 0.1f, 0), Vec(1f, 0.32f, 0)], 0.08f, 0.03f, Coat.Wood, 0.03f);
        s.AddCapsule(Vec(0, -0.6f, 0), Vec(0, 1.1f, 0), 0.045f, 0.03f, Coat.Leather);
        s.AddCapsule(Vec(-0.66f, 0.92f, 0.06f), Vec(0.66f, 0.92f, 0.06f), 0.035f, 0.035f, Coat.Leather);
        // The sides swell with height, and the foot is an arch that hangs at 0.18 in the middle
        // and near 0.04 at the corners.
        var sail = MathF.Max(MathF.Abs(p.X) - 0.6f - 0.1f * MathF.Sin((p.Y + 0.1f) * 3),
            MathF.Max(p.Y - 0.9f, 0.02f + 0.16f * MathF.Cos(p.X * 2.4f) - p.Y));
        s.Add(Slab(sail, p.Z - 0.05f - 0.22f * MathF.Sin((p.Y + 0.1f) * 3), 0.025f) * 0.7f, Coat.White);
        s.Stain(0.25f - MathF.Abs(p.X * 2.5f - MathF.Floor(p.X * 2.5f) - 0.5f), Coat.Cloth, Coat.White);
        for (var i = 0; i < 5; i++)
        {
            // The shields follow the hull: from the middle to the ends they rise from -0.38 to
            // -0.3 and draw in from z = 0.3 to 0.18. They hang only on the side towards the eye.
            var shield = p - Vec(-0.6f + 0.3f * i, -0.38f - 0.04f * MathF.Abs(i - 2) * -1, 0.3f - 0.03f * (i - 2) * (i - 2));
            s.Add(Ellipsoid(shield, default, Vec(0.14f, 0.14f, 0.05f)), i % 2 == 0 ? Coat.Gold : Coat.SecondCloth);
            s.Add(Ball(shield, Vec(0, 0, 0.04f), 0.035f), Coat.Steel);
        }
    }

    /// <summary>
    /// Call this before other wood is added: the gold band covers any Wood at its height, and would
    /// run over a mast or prow that was already there.
    /// </summary>
    private static void AddHull(ref Shape s, float rise)
    {
        var p = s.Point;
        // Height measured from the curved line of the ship. With a rise of 0.55 the hull stands
        // 0.275 higher at x = 1 than in the middle; planks, deck and band use this value and so
        // bend along.
        var bow = p.Y - rise * p.X * p.X * 0.5f;
        var planks = 0.012f * MathF.Abs(MathF.Sin(bow * 30));
        var hull = Ellipsoid(p with { Y = bow }, Vec(0, -0.42f, 0), Vec(1.05f, 0.42f, 0.34f)) - planks;
        // Cuts the ellipsoid off above -0.38, which leaves a deep bowl with a deck that follows
        // the curve.
        s.Add(MathF.Max(hull * 0.75f, (bow + 0.38f) * 0.75f), Coat.Wood);
        s.Stain(MathF.Abs(bow + 0.41f) - 0.035f, Coat.Gold, Coat.Wood);
    }

    public static void Anchor(ref Shape s)
    {
        var p = s.Point;
        s.AddCapsule(Vec(0, -0.85f, 0), Vec(0, 0.62f, 0), 0.1f, 0.07f, Coat.Steel);
        s.Add(Ring(TurnX(p - Vec(0, 0.82f, 0), MathF.PI / 2), default, 0.17f, 0.05f), Coat.Steel);
        s.AddCapsule(Vec(-0.42f, 0.44f, 0), Vec(0.42f, 0.44f, 0), 0.07f, 0.07f, Coat.Leather);
        var half = Mirrored(p);
        var arm = new Vector2(half.X, p.Y + 0.1f);
        // Keeps only the part of the ring below y = -0.42, which makes the two curved arms.
        s.Add(MathF.Max(new Vector2(arm.Length() - 0.78f, p.Z).Length() - 0.085f, p.Y + 0.42f), Coat.Steel, 0.04f);
        // Three edges bound a fluke: it stands on y = -0.48 and narrows to a point near x = 0.52,
        // y = -0.14.
        s.Add(Slab(MathF.Max((half.X - 0.72f) + (p.Y + 0.4f) * 0.75f, MathF.Max(0.55f - half.X - (p.Y + 0.4f) * 0.1f, -0.48f - p.Y)), p.Z,
            0.07f) * 0.8f,
            Coat.Steel, 0.02f);
        AddRod(ref s, AnchorRope, 0.05f, 0.05f, Coat.Gold);
    }

    /// <summary>
    /// A little more than one turn, from y = 0.95 down to -0.75. Z swings along with X, so the rope
    /// passes behind the shank and then comes back in front of it. Seventeen points keep the bends
    /// smooth.
    /// </summary>
    private static readonly Vector3[] AnchorRope =
        Curve(16, t => Vec(0.1f + 0.42f * MathF.Sin(t * 7.2f), 0.95f - 1.7f * t, 0.2f * MathF.Cos(t * 7.2f)));

    public static void Compass(ref Shape s)
    {
        var p = s.Point;
        var r = MathF.Sqrt(p.X * p.X + p.Y * p.Y);
        s.Add(Slab(r - 0.9f, p.Z, 0.16f, 0.06f), Coat.Gold);
        s.CutAway(Slab(r - 0.77f, p.Z - 0.2f, 0.1f, 0.01f), 0.02f, Coat.White);
        s.Add(Ring(TurnX(p - Vec(0, 1.02f, 0), MathF.PI / 2), default, 0.11f, 0.04f), Coat.Gold);
        if (p.Z > 0.05f)
        {
            var angle = MathF.Atan2(p.Y, p.X);
            // A share of the step between marks, not a length, so the 32 marks grow wider towards
            // the rim.
            var tick = MathF.Abs(angle * 32 / MathF.Tau - MathF.Round(angle * 32 / MathF.Tau));
            s.Stain(MathF.Max(MathF.Abs(r - 0.7f) - 0.05f, tick - 0.16f), Coat.Ink, Coat.White);
            float x = MathF.Abs(p.X), y = MathF.Abs(p.Y);
            // Sums of roots give a star with hollow sides: it reaches 0.55 along the axes but only
            // 0.14 in X and Y on the diagonals.
            s.Stain(MathF.Sqrt(x) + MathF.Sqrt(y) - 0.74f, Coat.SecondCloth, Coat.White);
        }

        var needle = TurnZ(p, 0.6f);
        // A slim diamond, 0.6 long to each side and 0.17 wide. The factor 3.6 makes the value
        // climb nearly four times too fast, which the 0.25 evens out.
        s.Add(Slab(MathF.Abs(needle.X) * 3.6f + MathF.Abs(needle.Y) - 0.6f, p.Z - 0.16f, 0.025f, 0.01f) * 0.25f,
            needle.Y > 0 ? Coat.Lips : Coat.Ink);
        s.AddBall(0, 0, 0.18f, 0.07f, Coat.Gold);
    }

    /// <summary>Open and full of gold.</summary>
    public static void TreasureChest(ref Shape s)
    {
        var p = s.Point;
        s.AddBox(0, -0.55f, 0, 0.85f, 0.36f, 0.5f, Coat.Wood, 0.03f);
        // Moves to the hinge at the upper back edge, turns there and only then shifts to the
        // middle of the lid. In another order the lid would come off its hinge.
        var lid = TurnX(p - Vec(0, -0.2f, -0.5f), -0.5f) - Vec(0, 0.44f, 0.05f);
        var shell =
            MathF.Max(MathF.Abs(new Vector2(lid.Y, lid.Z * 1.1f).Length() - 0.45f) - 0.05f, MathF.Max(MathF.Abs(lid.X) - 0.86f, lid.Z));
        s.Add(shell * 0.85f, Coat.Wood);
        // Gives just 1 or -1, a yes or no for the steel bands within 0.07 of x = 0.55 on both
        // sides.
        s.Stain(0.07f - MathF.Abs(MathF.Abs(p.X) - 0.55f) < 0 ? 1 : -1, Coat.Steel, Coat.Wood);
        s.Stain(MathF.Abs(p.Y + 0.24f) - 0.045f, Coat.Steel, Coat.Wood);
        s.AddEllipsoid(0, -0.22f, 0, 0.74f, 0.28f, 0.4f, Coat.Gold);
        foreach (var (x, y, z, tip) in Coins)
        {
            var coin = TurnZ(TurnX(p - Vec(x, y, z), tip), tip * 0.7f);
            s.Add(Cone(coin, -0.025f, 0.025f, 0.13f, 0.13f, 0.01f), Coat.Gold);
        }

        s.AddBall(-0.25f, 0.08f, 0.2f, 0.12f, Coat.Lips);
        s.AddBall(0.42f, 0.02f, 0.22f, 0.1f, Coat.Accent);
        s.AddBox(0, -0.32f, 0.52f, 0.13f, 0.15f, 0.04f, Coat.Gold, 0.02f);
        s.AddCapsule(Vec(0, -0.28f, 0.5f), Vec(0, -0.36f, 0.58f), 0.03f, 0.03f, Coat.Ink);
        // The goblet is carved at full size around the origin; Put shrinks it to 0.28 and restores
        // the point afterwards.
        Put(ref s, Goblet, Vec(0.12f, 0.2f, 0), 0.28f, -0.3f);
    }

    /// <summary>
    /// Place and tilt of single coins. Four lie on the heap, and the three at y = -0.9 have fallen
    /// to the ground in front of the chest.
    /// </summary>
    private static readonly (float X, float Y, float Z, float Tip)[] Coins =
        [(-0.52f, -0.02f, 0.25f, 0.9f), (-0.05f, 0.06f, 0.3f, 0.6f), (0.25f, 0, 0.34f, 1.1f), (0.6f, -0.1f, 0.3f, 0.4f),
            (-0.72f, -0.9f, 0.72f, 0.2f),
            (0.78f, -0.9f, 0.66f, 0.25f), (0.5f, -0.9f, 0.8f, 0.1f)];

    /// <summary>Flies, with fringes that flutter.</summary>
    public static void Carpet(ref Shape s)
    {
        var p = s.Point;
        // Taken off the height in the cloth and in the fringes, so both ride on the same wave.
        var wave = 0.12f * MathF.Sin(p.X * 4.5f + 0.4f);
        var outline = MathF.Max(MathF.Abs(p.X) - 1.05f, MathF.Abs(p.Z) - 0.62f);
        s.Add(Slab(outline, p.Y - wave, 0.04f) * 0.8f, Coat.Cloth);
        // The outline is negative inside, so adding 0.12 moves the gold line that far in from the
        // edge.
        s.Stain(MathF.Abs(outline + 0.12f) - 0.035f, Coat.Gold, Coat.Cloth);
        s.Stain(MathF.Abs(p.X) * 0.6f + MathF.Abs(p.Z) - 0.34f, Coat.SecondCloth, Coat.Cloth);
        s.Stain(MathF.Abs(MathF.Abs(p.X) * 0.6f + MathF.Abs(p.Z) - 0.34f) - 0.03f, Coat.Gold);
        // Distance from the nearest ninth of Z, in ninths; it is divided by 9 below to give
        // threads of a true radius of 0.025.
        var fringe = p.Z * 9 - MathF.Round(p.Z * 9);
        if (MathF.Abs(p.X) > 1)
            s.Add(MathF.Max(new Vector2(fringe / 9, p.Y - wave).Length() - 0.025f, MathF.Max(MathF.Abs(p.X) - 1.22f, MathF.Abs(p.Z) - 0.6f))
                * 0.8f, Coat.Gold);
    }

    public static void Spyglass(ref Shape s)
    {
        // The glass is built upright in this turned space. Its sections overlap by 0.05, and the
        // rings below cover the joints.
        var q = TurnZ(s.Point, -0.9f);
        s.Add(Turned(q, (-1f, 0.2f), (-0.9f, 0.2f), (-0.88f, 0.15f), (-0.35f, 0.15f)), Coat.Gold);
        s.Add(Turned(q, (-0.4f, 0.2f), (0.2f, 0.2f)), Coat.Leather);
        s.Add(Turned(q, (0.15f, 0.25f), (0.8f, 0.25f), (0.82f, 0.31f), (0.98f, 0.31f)), Coat.Wood);
        foreach (var (y, radius) in ((float, float)[])[(-0.38f, 0.19f), (0.18f, 0.24f), (0.8f, 0.28f), (0.98f, 0.29f)])
            s.Add(Ring(q, Vec(0, y, 0), radius, 0.045f), Coat.Gold);
        s.Add(Ellipsoid(q, Vec(0, 0.98f, 0), Vec(0.26f, 0.06f, 0.26f)), Coat.Steel);
    }

    /// <summary>One print of a large bare foot.</summary>
    public static void Footprint(ref Shape s)
    {
        s.AddEllipsoid(0, -0.62f, 0, 0.3f, 0.36f, 0.1f, Coat.Leather);
        s.AddEllipsoid(0.06f, 0.14f, 0, 0.42f, 0.42f, 0.1f, Coat.Leather, 0.02f);
        s.AddCapsule(Vec(0.08f, -0.5f, 0), Vec(0.1f, 0, 0), 0.2f, 0.26f, Coat.Leather, 0.1f);
        // From the big toe to the small one the size falls from 0.14 to 0.084, and the squared
        // term drops the row from 0.74 to 0.26 in a curve.
        for (var i = 0; i < 5; i++)
            s.AddEllipsoid(-0.34f + 0.19f * i, 0.74f - 0.045f * i * i + 0.06f * i, 0, 0.14f - 0.014f * i, 0.16f - 0.014f * i, 0.1f,
                Coat.Leather);
    }
}
