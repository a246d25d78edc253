/*
 * Builds food, curiosities and small scenes from distances at s.Point, negative inside, with
 * surface detail made in two ways. Waves subtracted from a distance raise real relief such as
 * pleats, weave and bark, while Stain only recolours what is already there. Parts made twice are
 * drawn once in a mirrored or turned copy of the point, or placed through Put, which also brings
 * in models such as Bottle. Order matters: paint comes straight after the part it belongs to,
 * before others of the same coat are added.
 */
using static ContentBuilder.Forms;

namespace ContentBuilder;

public static partial class Objects
{
    public static void Mushroom(ref Shape s)
    {
        var p = s.Point;
        s.Add(Turned(p, (-1f, 0.38f), (-0.8f, 0.3f), (-0.2f, 0.2f), (0.3f, 0.24f)), Coat.White);
        var angle = Around(p);
        s.Add(Cone(p, -0.02f, 0.06f, 0.42f, 0.3f, 0.02f) * 0.9f, Coat.White, 0.03f);
        // Max keeps only what lies in both the ellipsoid and the space above y 0.14, which gives
        // the cap a flat underside.
        var cap = MathF.Max(Ellipsoid(p, Vec(0, 0.16f, 0), Vec(1.02f, 0.72f, 1.02f)), 0.14f - p.Y);
        s.Add(cap * 0.9f, Coat.Cloth);
        // Gills: the sine's absolute value has 44 humps round the cap, and the parts under 0.75
        // turn white. The limit of 0.2 takes in the underside and a low strip of the edge.
        if (p.Y < 0.2f)
            s.Stain(MathF.Abs(MathF.Sin(angle * 22)) - 0.75f, Coat.White, Coat.Cloth);
        foreach (var (x, y, z, size) in Spots)
            s.Add(Ellipsoid(p, Vec(x, y, z), new(size)), Coat.White, 0.01f);
    }

    private static readonly (float X, float Y, float Z, float Size)[] Spots =
        [(-0.45f, 0.55f, 0.55f, 0.17f), (0.3f, 0.68f, 0.55f, 0.2f), (0.78f, 0.36f, 0.5f, 0.15f), (-0.85f, 0.3f, 0.42f, 0.13f),
            (-0.05f, 0.38f, 0.92f, 0.16f),
            (-0.1f, 0.88f, 0.1f, 0.16f), (0.42f, 0.28f, 0.88f, 0.09f)];

    /// <summary>With icing and a cherry.</summary>
    public static void Cake(ref Shape s)
    {
        var p = s.Point;
        var pleats = 0.035f * Body.Folds(Around(p), 18);
        s.Add((Cone(p, -0.95f, -0.2f, 0.5f, 0.7f, 0.03f) - pleats) * 0.8f, Coat.SecondCloth);
        // One ridge that climbs in a spiral: going up by a full turn / 19 = 0.33 brings it back to
        // the same side. The angle's factor must stay a whole number, or the ridge breaks where
        // the angle wraps.
        var swirl = 0.04f * MathF.Sin(Around(p) + p.Y * 19);
        s.Add((Turned(p, (-0.25f, 0.74f), (-0.1f, 0.84f), (0.25f, 0.6f), (0.55f, 0.3f), (0.68f, 0.08f)) - swirl) * 0.85f,
            Coat.Blush, 0.03f);
        s.AddBall(0.02f, 0.74f, 0, 0.2f, Coat.Lips);
        AddRod(ref s, [Vec(0.03f, 0.9f, 0), Vec(0.1f, 1.08f, 0), Vec(0.22f, 1.16f, 0)], 0.022f, 0.022f, Coat.Accent);
        // A little flag that says what to do.
        s.AddCapsule(Vec(0.42f, 0.3f, 0.3f), Vec(0.55f, 1f, 0.3f), 0.022f, 0.022f, Coat.Wood);
        var flag = TurnZ(p - Vec(0.76f, 0.83f, 0.3f), 0.17f);
        s.Add(Box(flag, Vec(0.25f, 0.16f, 0.02f), 0.01f), Coat.White);
        // The inner Abs folds the flag's height, so one stroke at 0.05 gives two lines, at 0.05
        // and -0.05.
        s.Stain(MathF.Max(MathF.Abs(MathF.Abs(flag.Y) - 0.05f) - 0.022f, MathF.Abs(flag.X) - 0.15f), Coat.Ink, Coat.White);
    }

    /// <summary>Two playing cards that cross their spears.</summary>
    public static void CardGuards(ref Shape s)
    {
        Put(ref s, Guard, Vec(-0.45f, -0.12f, 0), 0.86f, 0.1f);
        Put(ref s, Guard, Vec(0.5f, -0.16f, -0.16f), 0.86f, -0.12f);
        // The spears belong to the scene, not to Guard, so that they can cross at x 0. Their
        // centres lie 0.07 apart in z and their radii add up to 0.064, so they pass without
        // touching.
        s.AddCapsule(Vec(-0.62f, -1, 0.2f), Vec(0.16f, 0.9f, 0.2f), 0.032f, 0.032f, Coat.Leather);
        s.AddCapsule(Vec(0.62f, -1, 0.13f), Vec(-0.16f, 0.9f, 0.13f), 0.032f, 0.032f, Coat.Leather);
        s.AddBlade(Vec(0.15f, 0.86f, 0.2f), Vec(0.26f, 1.14f, 0.2f), 0.1f, 0.004f, 0.04f, Coat.Steel);
        s.AddBlade(Vec(-0.15f, 0.86f, 0.13f), Vec(-0.26f, 1.14f, 0.13f), 0.1f, 0.004f, 0.04f, Coat.Steel);
    }

    private static void Guard(ref Shape s)
    {
        var p = s.Point;
        s.Add(Box(p, Vec(0.46f, 0.68f, 0.05f), 0.03f), Coat.White);
        if (p.Z > 0)
        {
            // Folds the card at its middle line, so half a heart is enough; the 0.06 sets it
            // slightly below the centre.
            Vector2 q = new(MathF.Abs(p.X), p.Y + 0.06f);
            var heart = MathF.Max((q - new Vector2(0.1f, 0.06f)).Length() - 0.13f, -1);
            // Joins the round lobe to a wedge that narrows downwards to a tip at q.Y -0.265 and
            // stops at 0.06, inside the lobes.
            heart = MathF.Min(heart, MathF.Max(q.X + (-0.24f - q.Y) * 0.8f - 0.02f, q.Y - 0.06f));
            s.Stain(heart, Coat.Cloth, Coat.White);
            s.Stain(MathF.Abs(MathF.Max(MathF.Abs(p.X) - 0.38f, MathF.Abs(p.Y) - 0.6f)) - 0.014f, Coat.Cloth, Coat.White);
        }

        s.AddBall(0, 0.84f, 0, 0.2f, Coat.Skin, 0.01f);
        s.Add(Ball(Mirrored(p), Vec(0.07f, 0.87f, 0.19f), 0.03f), Coat.Ink);
        s.AddCone(0.92f, 1.1f, 0.2f, 0.1f, Coat.Cloth);
        s.Add(Capsule(Mirrored(p), Vec(0.2f, -0.66f, 0), Vec(0.22f, -0.98f, 0.02f), 0.07f, 0.06f), Coat.Cloth);
    }

    /// <summary>A coffin that opens: a white hand comes out.</summary>
    public static void Coffin(ref Shape s)
    {
        var p = s.Point;
        // The half width is 0.48 at y 0.42 and shrinks both ways, to 0.19 at the head and 0.26 at
        // the foot. Both slopes give zero change at 0.42, so they meet there. The hollow and the
        // lid use the same outline and follow if it changes.
        var outline = CoffinOutline(p);
        s.Add(Slab(outline, p.Z + 0.15f, 0.2f), Coat.Wood);
        // Adding 0.08 to the outline leaves walls of that width. The cut begins at z -0.15 and the
        // box at -0.35, so a floor of 0.2 remains while the front is open.
        s.CutAway(Slab(outline + 0.08f, p.Z - 0.05f, 0.2f), 0.01f, Coat.Lips);
        // Moves the hinge to the origin, turns there, then moves the lid's own centre back beside
        // it. Changing 0.62 opens or closes the lid and the hinge stays in place.
        var lid = TurnY(p - Vec(0.5f, 0, 0.08f), 0.62f) + Vec(0.56f, 0, 0);
        s.Add(Slab(CoffinOutline(lid), lid.Z - 0.06f, 0.05f), Coat.Leather);
        s.Stain(MathF.Max(MathF.Min(MathF.Abs(lid.X) - 0.05f, MathF.Abs(lid.Y - 0.42f) - 0.05f),
            MathF.Max(MathF.Abs(lid.X) - 0.25f, MathF.Abs(lid.Y - 0.15f) - 0.62f)), Coat.Gold, Coat.Leather);
        foreach (var finger in (ReadOnlySpan<float>)[0, 0.12f, 0.24f, 0.36f])
            s.AddCapsule(Vec(-0.5f, 0.26f - finger, 0.2f), Vec(-0.22f, 0.24f - finger, 0.32f), 0.05f, 0.045f, Coat.White);
    }

    /// <summary>Widest at the shoulders.</summary>
    private static float CoffinOutline(Vector3 p) =>
        MathF.Max((MathF.Abs(p.X) - 0.48f - (p.Y > 0.42f ? -0.42f : 0.14f) * (p.Y - 0.42f)) * 0.9f, MathF.Abs(p.Y) - 1.12f);

    /// <summary>A photograph of something that moved.</summary>
    public static void Photograph(ref Shape s)
    {
        s.AddBox(0, 0, 0, 0.86f, 1f, 0.03f, Coat.White, 0.02f);
        // Sits 0.14 above the middle, which leaves a border of 0.14 at the top and sides and 0.42
        // below. Its face is at 0.045, in front of the paper's 0.03, so it isn't hidden.
        s.AddBox(0, 0.14f, 0.025f, 0.72f, 0.72f, 0.02f, Coat.SecondCloth, 0.01f);
    }

    public static void Binoculars(ref Shape s)
    {
        // Both tubes come from this fold, and the bridge needs only its half from x 0 outwards.
        var half = Mirrored(s.Point);
        var tube = TurnX(half - Vec(0.44f, 0, 0), -1.2f);
        s.Add(Turned(tube, (-0.7f, 0.24f), (-0.45f, 0.22f), (-0.2f, 0.28f), (0.3f, 0.4f), (0.7f, 0.42f)), Coat.Leather);
        s.Add(Ring(tube, Vec(0, 0.7f, 0), 0.39f, 0.05f), Coat.Gold);
        s.Add(Ring(tube, Vec(0, -0.22f, 0), 0.28f, 0.04f), Coat.Gold);
        s.Add(Ellipsoid(tube, Vec(0, 0.7f, 0), Vec(0.36f, 0.05f, 0.36f)), Coat.Steel);
        s.Add(Capsule(half, Vec(0, 0.05f, 0), Vec(0.3f, 0.05f, 0), 0.1f, 0.1f), Coat.Gold);
    }

    /// <summary>Full, with bread, a bottle and flowers.</summary>
    public static void FullBasket(ref Shape s)
    {
        var p = s.Point;
        // The product of the two waves changes sign with angle and with height, so raised and
        // sunken patches alternate like wickerwork.
        var weave = 0.03f * MathF.Sin(Around(p) * 14) * MathF.Sin(p.Y * 24);
        s.Add((Cone(p, -0.92f, -0.1f, 0.62f, 0.85f, 0.08f) - weave) * 0.8f, Coat.Wood);
        s.AddRing(0, -0.12f, 0, 0.83f, 0.1f, Coat.Leather);
        s.AddEllipsoid(0, -0.08f, 0, 0.74f, 0.16f, 0.74f, Coat.White);
        // Min is negative as soon as one sine is, so white is left only where both are positive,
        // about a quarter of the cloth. The bottle comes later and keeps its plain label.
        s.Stain(MathF.Min(MathF.Sin(p.X * 22), MathF.Sin(p.Z * 22)), Coat.Cloth, Coat.White);
        // Stands the ring up and keeps only what is above y -0.1, so the hoop doesn't run through
        // the basket.
        s.Add(MathF.Max(Ring(TurnX(p - Vec(0, -0.1f, -0.05f), MathF.PI / 2), default, 0.84f, 0.07f), -0.1f - p.Y), Coat.Leather);
        Put(ref s, Bottle, Vec(-0.3f, 0.2f, 0), 0.48f, 0.22f);
        s.Add(Capsule(p, Vec(0.1f, 0.02f, 0.25f), Vec(0.56f, 0.42f, 0.05f), 0.2f, 0.15f)
            - 0.02f * MathF.Max(0, MathF.Sin(p.X * 20 + p.Y * 16)), Coat.Gold);
        s.AddBall(-0.02f, 0.1f, 0.5f, 0.19f, Coat.Lips);
        s.AddBall(-0.45f, 0.06f, 0.42f, 0.17f, Coat.Lips);
    }

    /// <summary>Two crossed canes over a top hat.</summary>
    public static void CrossedCanes(ref Shape s)
    {
        Put(ref s, Things.Cane, Vec(0.62f, 0.62f, 0.2f), 1.6f, -0.75f);
        Put(ref s, Things.Cane, Vec(-0.62f, 0.62f, 0.08f), 1.6f, 0.75f);
        Put(ref s, TopHat, Vec(0, -0.12f, 0.3f), 0.55f, tip: 0.2f);
    }

    /// <summary>A flask that is nearly empty; one drop falls.</summary>
    public static void LastDrop(ref Shape s)
    {
        var p = s.Point;
        var flask = TurnZ(p - Vec(-0.16f, 0.42f, 0), 2.1f);
        s.Add(Turned(flask, (-0.62f, 0.3f), (-0.5f, 0.5f), (-0.1f, 0.42f), (0.25f, 0.13f), (0.62f, 0.12f), (0.7f, 0.17f)), Coat.Steel);
        // What is left lies level on the lower side.
        s.Stain(p.Y - 0.36f, Coat.Accent, Coat.Steel);
        s.AddEllipsoid(0.5f, -0.24f, 0.02f, 0.13f, 0.15f, 0.13f, Coat.Accent);
        // Thins to 0.004 at the top and blends into the ball below, which makes a drop with a
        // tail.
        s.AddCapsule(Vec(0.5f, -0.16f, 0.02f), Vec(0.5f, 0.04f, 0.02f), 0.08f, 0.004f, Coat.Accent, 0.05f);
        s.Add(Ellipsoid(p, Vec(0.5f, -0.98f, 0), Vec(0.44f, 0.05f, 0.26f)), Coat.Accent);
        s.AddRing(0.5f, -0.96f, 0, 0.2f, 0.025f, Coat.Accent);
    }

    /// <summary>Lies across, with a stump of a branch.</summary>
    public static void Log(ref Shape s)
    {
        var p = s.Point;
        // The log lies along x, so the angle is taken from y and z. The 19 ridges close up where
        // the angle wraps, and the sine of x makes them wander along the trunk.
        var bark = 0.014f * MathF.Sin(MathF.Atan2(p.Y, p.Z) * 19 + 2 * MathF.Sin(p.X * 5));
        s.Add((MathF.Max(new Vector2(p.Y, p.Z).Length() - 0.22f, MathF.Abs(p.X) - 1.22f) - bark) * 0.85f, Coat.Leather);
        // Paints the outer 0.03 at both ends as cut wood. The branch is added after it and keeps
        // its bark.
        s.Stain(1.19f - MathF.Abs(p.X), Coat.White, Coat.Leather);
        s.AddCapsule(Vec(0.6f, 0.1f, 0.05f), Vec(0.78f, 0.36f, 0.05f), 0.08f, 0.06f, Coat.Leather, 0.03f);
    }
}
