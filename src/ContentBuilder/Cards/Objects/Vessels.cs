/*
 * Models vessels as distance fields: a method is asked about one point, s.Point, and adds shapes
 * whose value is negative inside, along with the coat they wear. Bodies of revolution go through
 * Turned, whose pairs run upwards as height and radius; bent parts go through AddRod along points
 * that static fields work out once. The steps act in order on the same Shape, so a cut or a stain
 * works on what was added before it and leaves later parts alone. Retort shifts s.Point itself and
 * has to shift it back, while the others use turned or moved copies.
 */
using static ContentBuilder.Forms;

namespace ContentBuilder;

public static partial class Objects
{
    public static void Grail(ref Shape s)
    {
        var p = s.Point;
        s.Add(Turned(p, (-0.95f, 0.5f), (-0.86f, 0.46f), (-0.72f, 0.13f), (-0.35f, 0.09f), (-0.22f, 0.17f), (-0.1f, 0.1f),
            (0.05f, 0.34f), (0.4f, 0.6f),
            (0.85f, 0.62f)), Coat.Gold);
        // Hollows the bowl before the rims are added, so the rims stay whole. The factor 0.8
        // leaves the surface where it is, since zero stays zero, and only shrinks the reported
        // distance.
        s.CutAway(Ellipsoid(p, Vec(0, 0.9f, 0), Vec(0.55f, 0.62f, 0.55f)) * 0.8f, 0.02f, Coat.Lips);
        s.AddRing(0, 0.84f, 0, 0.59f, 0.045f, Coat.Gold);
        s.AddRing(0, 0.3f, 0, 0.55f, 0.03f, Coat.Gold);
        // Folds the circle into eight sectors by turning the point back to the nearest eighth, so
        // one jewel shows up eight times. At 50 degrees, 50 / 360 * 8 = 1.11 rounds to 1, the
        // point turns back by 45 and lands 5 degrees beside the single jewel.
        var jewel = TurnY(p, -MathF.Round(Around(p) / MathF.Tau * 8) / 8 * MathF.Tau);
        s.Add(Ellipsoid(jewel, Vec(0, 0.52f, 0.6f), Vec(0.09f, 0.11f, 0.06f)), Coat.Lips);
        s.Add(Ball(jewel, Vec(0, -0.2f, 0.16f), 0.05f), Coat.SecondCloth);
    }

    /// <summary>Filled to the brim.</summary>
    public static void Goblet(ref Shape s)
    {
        var p = s.Point;
        s.Add(Turned(p, (-0.95f, 0.45f), (-0.88f, 0.4f), (-0.75f, 0.1f), (-0.25f, 0.08f), (-0.1f, 0.14f), (0.1f, 0.42f), (0.5f, 0.52f),
            (0.85f, 0.46f)), Coat.Steel);
        // The top lies at 0.82 + 0.08 = 0.9, just above the rim ring, which ends at 0.84 + 0.04 =
        // 0.88.
        s.AddEllipsoid(0, 0.82f, 0, 0.44f, 0.08f, 0.44f, Coat.Lips);
        s.AddRing(0, 0.84f, 0, 0.46f, 0.04f, Coat.Steel);
        s.AddRing(0, -0.17f, 0, 0.12f, 0.05f, Coat.Gold);
        // What ran over.
        s.AddCapsule(Vec(0.22f, 0.84f, 0.42f), Vec(0.24f, 0.3f, 0.49f), 0.06f, 0.045f, Coat.Lips, 0.02f);
        s.AddBall(0.24f, 0.26f, 0.5f, 0.075f, Coat.Lips, 0.03f);
        s.AddCapsule(Vec(0.02f, 0.84f, 0.47f), Vec(0.03f, 0.58f, 0.53f), 0.05f, 0.05f, Coat.Lips, 0.02f);
        // Hangs free: the run above ends near 0.26 - 0.075 = 0.185, and this drop starts at -0.3 +
        // 0.09 = -0.21.
        s.AddEllipsoid(0.25f, -0.3f, 0.5f, 0.05f, 0.09f, 0.05f, Coat.Lips);
    }

    /// <summary>A bottle with a label tied to its neck.</summary>
    public static void Bottle(ref Shape s)
    {
        var p = s.Point;
        s.Add(Turned(p, (-0.95f, 0.44f), (-0.88f, 0.5f), (0.0f, 0.5f), (0.32f, 0.18f), (0.62f, 0.15f), (0.7f, 0.21f), (0.78f, 0.21f)),
            Coat.Accent);
        s.AddCone(0.7f, 0.98f, 0.13f, 0.16f, Coat.Wood);
        s.AddRing(0, 0.42f, 0, 0.18f, 0.035f, Coat.White);
        var label = TurnZ(p - Vec(0.06f, -0.2f, 0.53f), 0.16f);
        s.Add(Box(label, Vec(0.42f, 0.27f, 0.02f), 0.02f), Coat.White);
        var line = MathF.Min(MathF.Abs(label.Y - 0.09f) - 0.028f, MathF.Abs(label.Y + 0.07f) - 0.028f);
        // The test uses only label.X and label.Y, so it reaches through the whole depth of the
        // bottle; naming Coat.White keeps the ink off the glass. The string comes afterwards and
        // stays white.
        s.Stain(MathF.Max(line, MathF.Abs(label.X) - 0.27f), Coat.Ink, Coat.White);
        s.AddCapsule(Vec(0.1f, 0.42f, 0.18f), Vec(0.08f, 0.05f, 0.5f), 0.022f, 0.022f, Coat.White);
    }

    public static void Teapot(ref Shape s)
    {
        var p = s.Point;
        s.AddEllipsoid(0, -0.15f, 0, 0.62f, 0.52f, 0.6f, Coat.White);
        // Paints a band from y -0.25 to 0.01.
        s.Stain(MathF.Abs(p.Y + 0.12f) - 0.13f, Coat.Cloth, Coat.White);
        s.AddCone(-0.78f, -0.6f, 0.4f, 0.34f, Coat.Gold);
        s.AddEllipsoid(0, 0.33f, 0, 0.36f, 0.13f, 0.36f, Coat.White, 0.01f);
        s.AddRing(0, 0.3f, 0, 0.37f, 0.035f, Coat.Gold);
        s.AddBall(0, 0.52f, 0, 0.1f, Coat.Gold);
        AddRod(ref s, [Vec(-0.5f, -0.3f, 0), Vec(-0.8f, -0.12f, 0), Vec(-0.9f, 0.18f, 0), Vec(-1.1f, 0.36f, 0)], 0.17f, 0.07f,
            Coat.White, 0.05f);
        AddRod(ref s, TeapotHandle, 0.06f, 0.06f, Coat.Gold);
    }

    /// <summary>
    /// The sine is zero at t 0 and t 1, so both ends meet the pot at x 0.55, while the middle
    /// swings out to 0.97.
    /// </summary>
    private static readonly Vector3[] TeapotHandle = Curve(7, t => Vec(0.55f + 0.42f * MathF.Sin(t * MathF.PI), 0.22f - 0.65f * t, 0));

    public static void Cauldron(ref Shape s)
    {
        var p = s.Point;
        s.AddEllipsoid(0, -0.2f, 0, 0.82f, 0.68f, 0.8f, Coat.Fur);
        // Negative above y 0.22, so it takes the top off the body. It must come before the rim,
        // the brew and the bubbles, which reach higher and would be cut too.
        s.CutAway(p.Y * -1 + 0.22f, 0.01f);
        s.AddRing(0, 0.24f, 0, 0.68f, 0.09f, Coat.Fur);
        s.AddEllipsoid(0, 0.24f, 0, 0.62f, 0.13f, 0.62f, Coat.Accent);
        foreach (var (x, y, size) in Bubbles)
            s.AddBall(x, y, 0.2f - x * 0.3f, size, Coat.Accent, 0.02f);
        // Three feet from one, by rounding to the nearest third of a turn: at 100 degrees the
        // point turns back by 120 and is tested at -20.
        var feet = TurnY(p, -MathF.Round(Around(p) / MathF.Tau * 3) / 3 * MathF.Tau);
        s.Add(Capsule(feet, Vec(0, -0.65f, 0.5f), Vec(0, -0.98f, 0.6f), 0.11f, 0.07f), Coat.Fur, 0.03f);
        s.Add(Ring(TurnZ(Mirrored(p) - Vec(0.86f, 0.06f, 0), MathF.PI / 2), default, 0.14f, 0.035f), Coat.Steel);
    }

    /// <summary>
    /// The brew's top is at 0.24 + 0.13 = 0.37. The first three bubbles break through it; the last
    /// two, from 0.63 and 0.89 upwards, float free.
    /// </summary>
    private static readonly (float X, float Y, float Size)[] Bubbles =
        [(-0.3f, 0.34f, 0.14f), (0.1f, 0.4f, 0.19f), (0.36f, 0.32f, 0.11f), (0, 0.72f, 0.09f),
        (0.24f, 0.95f, 0.06f)];

    public static void CrystalBall(ref Shape s)
    {
        var p = s.Point;
        s.AddBall(0, 0.22f, 0, 0.7f, Coat.SecondCloth);
        // A star shows inside.
        if (p.Z > 0)
        {
            // Distances from the star's centre at (-0.04, 0.26). The stains ignore depth, so
            // without the test on p.Z they would show on the back of the ball as well.
            float x = MathF.Abs(p.X + 0.04f), y = MathF.Abs(p.Y - 0.26f);
            // The sum of roots gives four points with hollow sides: along an axis it reaches 0.58
            // * 0.58 = 0.34, but on the diagonal only 0.084 in x and y.
            s.Stain(MathF.Sqrt(x) + MathF.Sqrt(y) - 0.58f, Coat.Glow, Coat.SecondCloth);
            s.Stain((Vec(p.X, p.Y, 0) - Vec(0.3f, 0.02f, 0)).Length() - 0.05f, Coat.Glow, Coat.SecondCloth);
            s.Stain((Vec(p.X, p.Y, 0) - Vec(-0.34f, 0.5f, 0)).Length() - 0.04f, Coat.Glow, Coat.SecondCloth);
        }

        s.Add(Turned(p, (-1f, 0.66f), (-0.9f, 0.6f), (-0.72f, 0.3f), (-0.55f, 0.34f), (-0.36f, 0.52f)), Coat.Gold);
        // Five claws, set in the middle of their sectors by Floor plus a half, which leaves the
        // front open before the star. At 50 degrees the sector is 0, its middle 36, and the point
        // is tested at 14.
        var claws = TurnY(p, -(MathF.Floor(Around(p) / MathF.Tau * 5) + 0.5f) / 5 * MathF.Tau);
        s.Add(Capsule(claws, Vec(0, -0.4f, 0.48f), Vec(0, 0.02f, 0.73f), 0.08f, 0.03f), Coat.Gold, 0.02f);
    }

    /// <summary>An oil lamp with a flame at its spout.</summary>
    public static void OilLamp(ref Shape s)
    {
        var p = s.Point;
        s.AddEllipsoid(-0.05f, -0.15f, 0, 0.55f, 0.3f, 0.42f, Coat.Gold);
        AddRod(ref s, [Vec(0.3f, -0.15f, 0), Vec(0.65f, -0.05f, 0), Vec(1f, 0.18f, 0)], 0.22f, 0.08f, Coat.Gold, 0.08f);
        s.Add(Turned(p - Vec(-0.05f, 0, 0), (-0.75f, 0.42f), (-0.68f, 0.36f), (-0.5f, 0.1f), (-0.36f, 0.2f)), Coat.Gold, 0.03f);
        s.Add(Turned(p - Vec(-0.05f, 0, 0), (0.08f, 0.26f), (0.2f, 0.2f), (0.34f, 0.05f), (0.42f, 0.08f), (0.5f, 0.02f)), Coat.Lips);
        AddRod(ref s, LampHandle, 0.055f, 0.04f, Coat.Gold);
        s.AddEllipsoid(1.02f, 0.4f, 0, 0.09f, 0.2f, 0.09f, Coat.Glow, 0.03f);
        s.AddCapsule(Vec(1.03f, 0.5f, 0), Vec(0.99f, 0.74f, 0), 0.06f, 0.005f, Coat.Glow, 0.04f);
    }

    /// <summary>
    /// The angle ends at 3.4, a little past half a turn, so the last point falls back to x -0.4 and
    /// sinks into the lamp.
    /// </summary>
    private static readonly Vector3[] LampHandle = Curve(8, t => Vec(-0.5f - 0.38f * MathF.Sin(t * 3.4f), -0.2f + 0.55f * t, 0));

    public static void DrinkingHorn(ref Shape s)
    {
        AddRod(ref s, HornCurve, 0.4f, 0.04f, Coat.Gold, 0.01f);
        // Runs from outside the mouth to the first point of the curve, so the hollow opens
        // outwards and the rest of the horn stays solid.
        s.CutAway(Capsule(s.Point, Vec(-0.75f, 0.9f, 0), HornCurve[0], 0.36f, 0.3f), 0.02f, Coat.Leather);
        foreach (var i in (ReadOnlySpan<int>)[0, 4, 8])
        {
            var way = Vector3.Normalize(HornCurve[i + 1] - HornCurve[i]);
            // Turns the horn's direction onto the local y axis, round which Ring lies. Where the
            // horn runs straight up, Atan2 gives a quarter turn and nothing is turned.
            var p = TurnZ(s.Point - HornCurve[i], MathF.PI / 2 - MathF.Atan2(way.Y, way.X));
            // The horn narrows from 0.4 to 0.04 in 12 steps, 0.03 a step, so the bands at 0.41,
            // 0.29 and 0.17 stay about 0.01 wider than it.
            s.Add(Ring(p, default, 0.41f - 0.03f * i, 0.05f), i == 0 ? Coat.White : Coat.Lips);
        }

        s.AddBall(HornCurve[^1].X, HornCurve[^1].Y, 0, 0.09f, Coat.White);
    }

    private static readonly Vector3[] HornCurve =
        Curve(12, t => Vec(-0.62f + 0.5f * t + 1.1f * t * t - 0.1f * t * t * t, 0.62f - 1.9f * t + 1.75f * t * t, 0));

    public static void HuntingHorn(ref Shape s)
    {
        AddRod(ref s, HuntingCurve, 0.36f, 0.06f, Coat.White, 0.01f);
        s.CutAway(Ball(s.Point, HuntingCurve[0] + Vec(-0.18f, 0.1f, 0), 0.3f), 0.02f, Coat.Leather);
        foreach (var i in (ReadOnlySpan<int>)[1, 6, 11])
        {
            // The last band reads index 12, so the curve needs at least 13 points; a shorter curve
            // needs smaller indices here.
            var way = Vector3.Normalize(HuntingCurve[i + 1] - HuntingCurve[i]);
            var p = TurnZ(s.Point - HuntingCurve[i], MathF.PI / 2 - MathF.Atan2(way.Y, way.X));
            s.Add(Cone(p, -0.07f, 0.07f, 0.38f - 0.026f * i, 0.38f - 0.026f * i, 0.02f), Coat.Gold);
        }

        AddRod(ref s, HornStrap, 0.035f, 0.035f, Coat.Lips);
    }

    private static readonly Vector3[] HuntingCurve = Curve(12, t => Vec(-0.85f + 1.8f * t, 0.12f - 0.72f * MathF.Sin(t * 2.6f + 0.1f), 0));
    private static readonly Vector3[] HornStrap =
        Curve(10, t => Vec(-0.55f + 1.4f * t, -0.1f + 0.95f * MathF.Sin(t * MathF.PI) - 0.1f * t, 0.1f));

    public static void Amphora(ref Shape s)
    {
        var p = s.Point;
        s.Add(Turned(p, (-1f, 0.24f), (-0.92f, 0.2f), (-0.8f, 0.16f), (0.05f, 0.6f), (0.42f, 0.34f), (0.58f, 0.17f), (0.82f, 0.2f),
            (0.92f, 0.29f)), Coat.Wood);
        var angle = Around(p);
        s.Stain(MathF.Abs(p.Y + 0.05f) - 0.2f, Coat.Ink, Coat.Wood);
        // A meander on the dark band.
        float x = angle * 3.2f - MathF.Floor(angle * 3.2f), y = (p.Y + 0.2f) / 0.3f;
        // Here x runs from 0 to 1 within one of about 20 repeats, and y from 0 to 1 between
        // heights -0.2 and 0.1. The band spans -0.25 to 0.15, so this test leaves a dark margin of
        // 0.05 on both sides. The band must be painted first, because the pattern goes on Ink
        // only.
        if (y is > 0 and < 1)
            s.Stain(MathF.Min(MathF.Abs(y - 0.85f) - 0.1f,
                MathF.Max(MathF.Min(MathF.Abs(x - 0.2f) - 0.1f, MathF.Max(MathF.Abs(y - 0.35f) - 0.1f, x - 0.7f)),
                y - 0.9f)), Coat.Wood, Coat.Ink);
        s.Stain(MathF.Abs(p.Y - 0.36f) - 0.03f, Coat.Ink, Coat.Wood);
        var half = Mirrored(p);
        foreach (var (from, to) in ((Vector3, Vector3)[])[(Vec(0.17f, 0.78f, 0), Vec(0.5f, 0.76f, 0)),
            (Vec(0.5f, 0.76f, 0), Vec(0.52f, 0.3f, 0))])
            s.Add(Capsule(half, from, to, 0.055f, 0.055f), Coat.Ink, 0.03f);
    }

    /// <summary>A glass with a bent neck over a burner, and the flask that it drips into.</summary>
    public static void Retort(ref Shape s)
    {
        s.AddBall(-0.35f, 0.3f, 0, 0.4f, Coat.Accent);
        // Negative above y 0.38, so the glass looks empty there and the liquid stays below with a
        // level top.
        s.Stain(-(s.Point.Y - 0.38f), Coat.Steel, Coat.Accent);
        AddRod(ref s, [Vec(-0.35f, 0.6f, 0), Vec(-0.2f, 0.85f, 0), Vec(0.1f, 0.78f, 0), Vec(0.55f, 0.2f, 0)], 0.17f, 0.055f,
            Coat.Steel, 0.06f);
        s.AddRing(-0.35f, -0.02f, 0, 0.3f, 0.035f, Coat.Gold);
        s.AddCapsule(Vec(-0.6f, 0, 0.1f), Vec(-0.75f, -0.95f, 0.2f), 0.035f, 0.035f, Coat.Gold);
        s.AddCapsule(Vec(-0.1f, 0, 0.1f), Vec(0.02f, -0.95f, 0.2f), 0.035f, 0.035f, Coat.Gold);
        s.AddCone(-0.95f, -0.66f, 0.22f, 0.12f, Coat.Lips);
        // Moves the origin under the bulb at x -0.35, so the burner and its flame can be placed
        // round x 0.
        s.Point.X += 0.35f;
        s.AddCone(-0.95f, -0.62f, 0.2f, 0.12f, Coat.Lips);
        s.AddEllipsoid(0, -0.42f, 0, 0.09f, 0.22f, 0.09f, Coat.Glow);
        // Together with the shift before, this puts the origin at x 0.65, below the end of the
        // neck.
        s.Point.X -= 1f;
        s.Add(Turned(s.Point, (-0.95f, 0.34f), (-0.88f, 0.38f), (-0.3f, 0.1f), (0f, 0.09f), (0.06f, 0.14f)), Coat.Steel);
        s.Stain(s.Point.Y + 0.55f, Coat.Accent, Coat.Steel);
        // Brings the point back: 0.35 - 1 + 0.65 = 0. Change one shift and the others must follow,
        // or whatever is drawn next on this Shape is displaced.
        s.Point.X += 0.65f;
    }
}
