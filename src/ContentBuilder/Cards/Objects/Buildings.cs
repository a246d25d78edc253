/*
 * Models buildings, lamps and other scenery as distance fields. A method reads one point from the
 * Shape, works out how far it lies from each part, negative inside, and gives that distance with a
 * coat to Add; Stain then recolors a region of what was added, so it follows the Add it belongs
 * to. Min joins regions and Max keeps their overlap. Y points up and the front faces +Z. The
 * methods share only tables of places and sizes, which nothing here writes to, and cards pass them
 * to Thing.
 */
using static ContentBuilder.Forms;

namespace ContentBuilder;

public static partial class Objects
{
    /// <summary>Small, with a crooked chimney and light in the window.</summary>
    public static void Cottage(ref Shape s)
    {
        var p = s.Point;
        s.AddBox(0, -0.5f, 0, 0.62f, 0.42f, 0.5f, Coat.White, 0.02f);
        // Negative on timber: uprights around |X| = 0.57, a crossbar at Y = -0.5, and braces that
        // spread from |X| = 0.05 there to about 0.30 at the wall's top, Y = -0.08.
        var beam = MathF.Min(MathF.Abs(MathF.Abs(p.X) - 0.57f) - 0.05f, MathF.Min(MathF.Abs(p.Y + 0.5f) - 0.035f,
            MathF.Abs(MathF.Abs(p.X) - 0.05f - 0.6f * (p.Y + 0.5f)) - 0.03f));
        // Front wall only. Below the crossbar just the uprights remain, because the braces would
        // run on into the door and the window.
        if (p.Z > 0.4f)
            s.Stain(p.Y > -0.5f ? beam : MathF.Abs(MathF.Abs(p.X) - 0.57f) - 0.05f, Coat.Leather, Coat.White);
        var thatch = 0.03f * MathF.Sin(p.Y * 42 + MathF.Sin(p.X * 20));
        // The slopes meet at Y = 0.72 and reach |X| = 0.62, the wall's edge, at Y = -0.08. As 0.80
        // and 0.62 have a length of about 1, this stays close to a true distance.
        var roof = MathF.Max(MathF.Abs(p.X) * 0.80f + (p.Y - 0.72f) * 0.62f,
            MathF.Max(MathF.Abs(p.Z) - 0.66f, -0.16f - p.Y + 0.1f * MathF.Abs(p.X)));
        // The ripple makes the field steeper than a true distance, so it is scaled down, the usual
        // guard against stepping past the surface.
        s.Add((roof - thatch) * 0.8f, Coat.Cloth);
        s.AddBox(0.42f, 0.55f, -0.1f, 0.1f, 0.36f, 0.1f, Coat.Fur, 0.02f);
        s.AddBox(-0.24f, -0.62f, 0.5f, 0.15f, 0.28f, 0.04f, Coat.Wood, 0.02f);
        s.AddBall(-0.14f, -0.64f, 0.55f, 0.03f, Coat.Gold);
        s.AddBox(0.26f, -0.52f, 0.49f, 0.16f, 0.15f, 0.04f, Coat.Glow, 0.01f);
        // The bars have the same center as the pane, 0.26 and -0.52; move both together.
        s.Stain(MathF.Min(MathF.Abs(p.X - 0.26f), MathF.Abs(p.Y + 0.52f)) - 0.018f, Coat.Ink, Coat.Glow);
        foreach (var (x, y, size) in Smoke)
            s.AddBall(x, y, -0.1f, size, Coat.Steel, 0.06f);
    }

    /// <summary>
    /// The first puff reaches down to 0.89, just into the chimney, whose top is at 0.91; the others
    /// grow and drift aside.
    /// </summary>
    private static readonly (float X, float Y, float Size)[] Smoke = [(0.45f, 0.98f, 0.09f), (0.54f, 1.1f, 0.12f), (0.7f, 1.22f, 0.13f)];

    /// <summary>Domes and a gate.</summary>
    public static void Palace(ref Shape s)
    {
        var p = s.Point;
        // Folds left onto right, so each tower below is described once and appears on both sides.
        var half = Mirrored(p);
        s.AddBox(0, -0.55f, 0, 0.85f, 0.36f, 0.4f, Coat.White, 0.02f);
        s.AddCone(-0.22f, 0.05f, 0.4f, 0.4f, Coat.White);
        s.Add(Turned(p, (0.02f, 0.36f), (0.18f, 0.48f), (0.4f, 0.42f), (0.72f, 0.08f), (0.9f, 0.02f)), Coat.SecondCloth);
        s.AddCapsule(Vec(0, 0.85f, 0), Vec(0, 1.12f, 0), 0.025f, 0.015f, Coat.Gold);
        s.AddBall(0, 0.94f, 0, 0.05f, Coat.Gold);
        s.Add(Turned(half - Vec(0.55f, 0, 0.1f), (-0.2f, 0.17f), (-0.08f, 0.23f), (0.05f, 0.2f), (0.26f, 0.03f), (0.34f, 0.01f)),
            Coat.SecondCloth);
        s.Add(Cone(half - Vec(0.98f, 0, 0.1f), -0.95f, 0.34f, 0.12f, 0.09f, 0.02f), Coat.White);
        // Starts at 0.32, a little below the tower's top at 0.34, so that no gap opens.
        s.Add(Turned(half - Vec(0.98f, 0, 0.1f), (0.32f, 0.13f), (0.42f, 0.15f), (0.65f, 0.03f), (0.75f, 0.01f)), Coat.Gold);
        s.Add(Ring(half, Vec(0.98f, 0.1f, 0.1f), 0.12f, 0.035f), Coat.Gold);
        s.AddBox(0, -0.18f, 0, 0.88f, 0.045f, 0.43f, Coat.Gold, 0.02f);
        // The arch is 0.2 high in the middle, up to Y = -0.22. The inner Max keeps the root from a
        // negative number, and so from NaN, where |X| exceeds 0.2.
        var gate = MathF.Max(MathF.Abs(p.X) - 0.19f, p.Y + 0.42f - 0.2f * MathF.Sqrt(MathF.Max(0, 1 - MathF.Abs(p.X) / 0.2f)));
        if (p.Z > 0.2f)
        {
            // The gate widened by 0.05, which leaves a gold rim around the ink.
            s.Stain(gate - 0.05f, Coat.Gold, Coat.White);
            s.Stain(gate, Coat.Ink);
            var window = half.X - 0.53f;
            // Taking the absolute value twice gives four windows from one: centers at 0.42 and
            // 0.64 on each side.
            s.Stain(MathF.Max(MathF.Abs(MathF.Abs(window) - 0.11f) - 0.05f,
                MathF.Max(p.Y + 0.4f - 0.1f * (1 - MathF.Abs(window)), -0.66f - p.Y)), Coat.Ink,
                Coat.White);
        }
    }

    /// <summary>On a rock, with pointed towers.</summary>
    public static void DarkCastle(ref Shape s)
    {
        var p = s.Point;
        s.Add((Cone(p, -1.2f, -0.3f, 0.85f, 0.5f, 0.05f) - 1.3f * Rough(p)) * 0.6f, Coat.Fur);
        foreach (var (x, z, top, radius) in Towers)
        {
            var q = p - Vec(x, 0, z);
            // Begins at -0.5, below the rock's top at -0.3, so the tower stands in the rock.
            s.Add(Cone(q, -0.5f, top, radius, radius * 0.9f, 0.01f), Coat.Steel);
            // The roof's height follows the radius: for the tallest tower 0.56 + 0.17 * 3.4 gives
            // a tip at about 1.14.
            s.Add(Cone(q, top - 0.02f, top + radius * 3.4f, radius * 1.35f, 0.01f, 0.005f) * 0.9f, Coat.Cloth);
            s.Stain(MathF.Max(MathF.Abs(q.X + 0.02f) - radius * 0.26f, MathF.Abs(p.Y - top + 0.2f) - 0.07f),
                q.Z > 0 ? Coat.Glow : Coat.Ink, Coat.Steel);
        }

        s.AddBox(0, -0.22f, 0.05f, 0.44f, 0.2f, 0.2f, Coat.Steel, 0.01f);
        // Behind Z = 0.1 steel is stained with steel, which changes nothing, so the gate shows
        // only in front.
        s.Stain(MathF.Max(MathF.Abs(p.X) - 0.09f, MathF.Abs(p.Y + 0.3f) - 0.14f), p.Z > 0.1f ? Coat.Ink : Coat.Steel, Coat.Steel);
    }

    private static readonly (float X, float Z, float Top, float Radius)[] Towers =
        [(-0.42f, 0.1f, 0.16f, 0.14f), (0.44f, 0.1f, 0.3f, 0.13f),
        (-0.12f, -0.12f, 0.56f, 0.17f), (0.2f, -0.05f, 0.1f, 0.1f)];

    /// <summary>A gas lamp on an iron post.</summary>
    public static void StreetLamp(ref Shape s)
    {
        var p = s.Point;
        s.Add(Turned(p, (-1.25f, 0.2f), (-1.12f, 0.18f), (-1f, 0.07f), (0.2f, 0.05f), (0.26f, 0.09f), (0.32f, 0.05f)), Coat.Leather);
        s.AddCapsule(Vec(-0.26f, 0.12f, 0), Vec(0.26f, 0.12f, 0), 0.03f, 0.03f, Coat.Leather);
        var lamp = p - Vec(0, 0.62f, 0);
        // Turns the point back by the nearest quarter, so one flat pane serves for four. At 100
        // degrees the quarter is 1 and 10 degrees remain.
        var pane = TurnY(lamp, -MathF.Round(Around(lamp) / MathF.Tau * 4) / 4 * MathF.Tau);
        // Widens upwards, from 0.16 at the bottom to 0.28 at the top.
        var wall = MathF.Max(pane.Z - 0.22f - 0.22f * lamp.Y, MathF.Abs(lamp.Y) - 0.27f);
        s.Add(wall * 0.9f, Coat.Glow);
        s.Stain(0.17f + 0.2f * lamp.Y - MathF.Abs(pane.X), Coat.Leather, Coat.Glow);
        s.Stain(0.235f - MathF.Abs(lamp.Y), Coat.Leather, Coat.Glow);
        // A pyramid that closes at about 1.17, under the ball. The slope of 1.3 makes the field
        // 1.64 times too steep, which 0.6 makes up for.
        s.Add(MathF.Max(pane.Z - 0.36f + 1.3f * (lamp.Y - 0.27f), 0.27f - lamp.Y) * 0.6f, Coat.Leather);
        s.AddBall(0, 1.18f, 0, 0.06f, Coat.Leather);
    }

    /// <summary>A lantern with a ring to carry it.</summary>
    public static void Lantern(ref Shape s)
    {
        var p = s.Point;
        s.AddCone(-0.95f, -0.78f, 0.5f, 0.46f, Coat.Leather);
        s.AddCone(-0.76f, 0.3f, 0.38f, 0.38f, Coat.Glow);
        // The same fold in sixths, which makes six bars out of one.
        var bar = TurnY(p, -MathF.Round(Around(p) / MathF.Tau * 6) / 6 * MathF.Tau);
        s.Add(Capsule(bar, Vec(0, -0.8f, 0.4f), Vec(0, 0.34f, 0.4f), 0.035f, 0.035f), Coat.Leather);
        s.AddRing(0, -0.22f, 0, 0.4f, 0.025f, Coat.Leather);
        s.Add(Turned(p, (0.28f, 0.52f), (0.38f, 0.46f), (0.66f, 0.14f), (0.74f, 0.12f)), Coat.Leather);
        s.Add(Ring(TurnX(p - Vec(0, 0.95f, 0), MathF.PI / 2), default, 0.2f, 0.035f), Coat.Gold);
    }

    /// <summary>Three boards that point different ways.</summary>
    public static void Signpost(ref Shape s)
    {
        var p = s.Point;
        s.Add((Capsule(p, Vec(0, -1.3f, 0), Vec(0.03f, 0.95f, 0), 0.1f, 0.08f) - 0.01f * MathF.Sin(p.X * 60)) * 0.9f, Coat.Leather);
        foreach (var (y, side, tilt) in Boards)
        {
            var q = TurnZ(p - Vec(0.3f * side, y, 0.12f), tilt);
            // Flips the board for the other direction. The tilt is applied before, so its sign
            // turns a left and a right board the same way.
            q.X *= side;
            // The tip lies at X = 0.68, and the point begins at about 0.47, where the height has
            // grown to the full 0.15.
            var board = MathF.Max(MathF.Max(-0.52f - q.X, (q.X - 0.68f) * 0.7f + MathF.Abs(q.Y)), MathF.Abs(q.Y) - 0.15f);
            s.Add(Slab(board, q.Z, 0.05f) * 0.9f, Coat.Wood);
            s.Stain(MathF.Max(MathF.Abs(q.Y - 0.03f * MathF.Sin(q.X * 30)) - 0.025f, MathF.Abs(q.X) - 0.32f), Coat.Ink, Coat.Wood);
        }
    }

    private static readonly (float Y, float Side, float Tilt)[] Boards = [(0.66f, 1, -0.1f), (0.25f, -1, -0.12f), (-0.14f, 1, 0.14f)];

    /// <summary>A door that stands ajar, with light behind it.</summary>
    public static void Door(ref Shape s)
    {
        var p = s.Point;
        var frame = MathF.Max(MathF.Abs(p.X) - 0.66f, MathF.Abs(p.Y + 0.05f) - 1.02f);
        // The negated region cuts out the opening. It has no lower bound, so the frame has no
        // sill.
        s.Add(Slab(MathF.Max(frame, -MathF.Max(MathF.Abs(p.X) - 0.5f, p.Y - 0.82f)), p.Z, 0.1f), Coat.Leather);
        s.AddBox(0, -0.1f, -0.1f, 0.52f, 0.95f, 0.03f, Coat.Glow, 0.01f);
        // Moves the hinge to the origin, turns, and only then shifts by half the width. In another
        // order the leaf would turn around its middle and leave the frame.
        var leaf = TurnY(p - Vec(-0.5f, 0, 0.02f), 0.95f) - Vec(0.48f, -0.12f, 0);
        s.Add(Box(leaf, Vec(0.48f, 0.92f, 0.05f), 0.01f), Coat.Cloth);
        var panel = MathF.Max(MathF.Abs(leaf.X) - 0.34f, MathF.Abs(MathF.Abs(leaf.Y) - 0.44f) - 0.34f);
        s.Stain(MathF.Abs(panel) - 0.025f, Coat.Ink, Coat.Cloth);
        s.Add(Ball(leaf, Vec(0.38f, -0.02f, 0.1f), 0.06f), Coat.Gold);
    }

    public static void Campfire(ref Shape s)
    {
        var p = s.Point;
        // Folds the circle into seven sectors, so one stone becomes a ring of seven.
        var fifth = TurnY(p, -MathF.Round(Around(p) / MathF.Tau * 7) / 7 * MathF.Tau);
        s.Add((Ellipsoid(fifth, Vec(0, -0.85f, 0.85f), Vec(0.28f, 0.2f, 0.2f)) - 0.5f * Rough(p)) * 0.8f, Coat.Fur);
        foreach (var turn in (ReadOnlySpan<float>)[0.4f, 1.5f, 2.6f])
        {
            var q = TurnY(p, turn);
            s.Add(Capsule(q, Vec(-0.7f, -0.85f, 0), Vec(0.55f, -0.5f, 0), 0.11f, 0.1f), Coat.Leather);
        }

        foreach (var (x, z, height, radius) in Flames)
        {
            // The shift depends on height and on the flame's place, so the flames bend, each in
            // its own phase.
            var sway = 0.09f * MathF.Sin(p.Y * 6 + x * 9);
            var q = p - Vec(x + sway, 0, z);
            s.Add(Turned(q, (-0.7f, radius * 0.7f), (-0.4f, radius), (height - 0.3f, radius * 0.4f), (height, 0.005f)), Coat.Cloth, 0.05f);
            // The bright core is moved 0.14 forward to break through the front: at the widest
            // flame 0.26 + 0.14 exceeds 0.36.
            s.Add(Turned(q - Vec(0, 0, 0.14f), (-0.68f, radius * 0.4f), (-0.42f, radius * 0.72f), (height - 0.62f, radius * 0.3f),
                (height - 0.35f, 0.005f)),
                Coat.Glow);
        }
    }

    /// <summary>
    /// Keep heights above 0.2, or the core's profile, which goes from -0.42 to Height - 0.62, no
    /// longer rises.
    /// </summary>
    private static readonly (float X, float Z, float Height, float Radius)[] Flames = [(0, 0, 1f, 0.36f), (-0.32f, 0.08f, 0.5f, 0.24f),
        (0.34f, 0.06f, 0.62f, 0.25f)];
}
