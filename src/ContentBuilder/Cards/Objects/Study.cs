/*
 * Models things from a study as distance fields, most of them by merging forms into the shape at
 * the sample point s.Point. Solids are added first, then cut and stained, and details follow that
 * should stay whole. A stain is painted where its value is negative, and the last paint given
 * limits it to surfaces of that color. Point lists and paints that don't depend on the sample are
 * static, so they are built once and not for each point.
 */
using static ContentBuilder.Forms;

namespace ContentBuilder;

public static partial class Objects
{
    public static void PocketWatch(ref Shape s)
    {
        var p = s.Point;
        // Measured from the middle of the case, which lies 0.1 below the origin to leave room for
        // the crown and ring.
        var r = MathF.Sqrt(p.X * p.X + (p.Y + 0.1f) * (p.Y + 0.1f));
        s.Add(Slab(r - 0.78f, p.Z, 0.15f, 0.07f), Coat.Gold);
        // Sinks the dial: the case reaches z = 0.15 and the cut starts at 0.1, which leaves a gold
        // rim between the radii 0.66 and 0.78.
        s.CutAway(Slab(r - 0.66f, p.Z - 0.2f, 0.1f, 0.01f), 0.02f, Coat.White);
        s.AddCone(0.66f, 0.86f, 0.08f, 0.1f, Coat.Gold);
        s.Add(Ring(TurnX(p - Vec(0, 1f, 0), MathF.PI / 2), default, 0.16f, 0.04f), Coat.Gold);
        if (p.Z > 0.05f)
        {
            // The angle counted in hours, so whole numbers are the places of the marks. The test
            // on Z keeps them off the back.
            var angle = MathF.Atan2(p.Y + 0.1f, p.X) * 12 / MathF.Tau;
            // The distance from the nearest hour times r times 0.52, about a twelfth of a full
            // turn in radians, is a length again. The marks therefore keep the same width from
            // 0.46 to 0.62.
            s.Stain(MathF.Max(MathF.Abs(r - 0.54f) - 0.08f, MathF.Abs(angle - MathF.Round(angle)) * r * 0.52f - 0.022f),
                Coat.Ink, Coat.White);
        }

        s.AddCapsule(Vec(0, -0.1f, 0.15f), Vec(-0.2f, 0.24f, 0.15f), 0.04f, 0.02f, Coat.Ink);
        s.AddCapsule(Vec(0, -0.1f, 0.16f), Vec(0.1f, 0.42f, 0.16f), 0.03f, 0.015f, Coat.Lips);
        s.AddBall(0, -0.1f, 0.15f, 0.055f, Coat.Gold);
        foreach (var link in WatchChain)
            s.Add(Ring(TurnX(p - link, MathF.PI / 2), default, 0.07f, 0.025f), Coat.Gold);
    }

    /// <summary>
    /// Nine steps give ten links. They are about 0.12 apart in X and 0.19 across, so neighbors
    /// overlap and the chain has no gaps.
    /// </summary>
    private static readonly Vector3[] WatchChain = Curve(9, t => Vec(0.12f + 1.05f * t, 1.12f + 0.1f * MathF.Sin(t * 7), -0.05f));

    /// <summary>Oval, in a frame with scrolls. The glass is in the paint of steel.</summary>
    public static void Mirror(ref Shape s)
    {
        var p = s.Point;
        // With Z set to 0 the ellipsoid becomes an oval outline that is the same at any depth, as
        // Slab expects.
        var glass = Ellipsoid(p with { Z = 0 }, default, Vec(0.62f, 0.86f, 1));
        s.Add(Slab(glass, p.Z, 0.05f, 0.01f), Coat.Steel);
        // Dividing by the radii of the oval spreads the scrolls over its long and short sides.
        // Their number, 24, has to be whole, or the frame would show a break where the angle jumps
        // from pi to -pi.
        var angle = MathF.Atan2(p.Y / 0.86f, p.X / 0.62f);
        s.Add((new Vector2(glass - 0.06f, p.Z).Length() - 0.1f - 0.025f * MathF.Cos(angle * 24)) * 0.8f, Coat.Gold);
        s.Add(Ball(Mirrored(p), Vec(0.16f, 1.04f, 0), 0.13f), Coat.Gold, 0.04f);
        s.AddBall(0, 1.14f, 0.03f, 0.13f, Coat.Lips, 0.01f);
        s.Add(Ball(Mirrored(p), Vec(0.16f, -1.02f, 0), 0.11f), Coat.Gold, 0.04f);
    }

    /// <summary>An open book; words run over the pages.</summary>
    public static void OpenBook(ref Shape s)
    {
        var p = s.Point;
        var half = Mirrored(p);
        // Height of the page: 0 at the spine, 0.24 near x = 0.62 and about 0.16 at the outer edge.
        // The limit of 1 keeps the sine from running on beyond the page.
        var arch = 0.24f * MathF.Sin(MathF.Min(1, half.X / 0.95f) * 2.4f);
        s.Add(Box(half - Vec(0.5f, arch * 0.3f - 0.2f, 0), Vec(0.56f, 0.05f, 0.72f), 0.02f), Coat.Cloth);
        s.Add(MathF.Max(MathF.Max(half.X - 0.98f, MathF.Abs(p.Z) - 0.66f), MathF.Max(p.Y - arch, -0.14f - p.Y)) * 0.75f, Coat.White);
        var line = p.Z * 9 - MathF.Floor(p.Z * 9);
        // Only the top skin of the pages gets print; their cut edges stay white.
        if (p.Y > arch - 0.03f)
        {
            // A line of text fills 0.4 of each ninth of Z. The sine of the line's number moves its
            // ends by up to 0.04, so the margins are ragged, and folding X gives both pages the
            // same lines.
            s.Stain(MathF.Max(MathF.Abs(line - 0.5f) - 0.2f, MathF.Max(MathF.Abs(p.Z) - 0.5f,
                MathF.Abs(half.X - 0.5f) - 0.33f - 0.04f * MathF.Sin(MathF.Floor(p.Z * 9) * 5))), Coat.Ink, Coat.White);
            // Uses the plain X, so the red initial appears on the left page only.
            s.Stain(MathF.Max(MathF.Abs(p.X + 0.66f) - 0.13f, MathF.Abs(p.Z + 0.36f) - 0.14f), Coat.Lips);
        }

        s.AddBlade(Vec(0.05f, 0.06f, 0.6f), Vec(0.12f, -0.1f, 1f), 0.06f, 0.06f, 0.02f, Coat.Lips);
    }

    /// <summary>Books in a pile, with a candle on top.</summary>
    public static void BooksWithCandle(ref Shape s)
    {
        var p = s.Point;
        for (var i = 0; i < 4; i++)
        {
            // Turns the books by 0, 0.05, -0.5 and 0.3, so that the pile looks careless. Later
            // forms use q, so pages and bands turn along with their cover.
            var q = TurnY(p - Vec(0.05f * (i % 2), -0.87f + 0.235f * i, 0), 0.3f * (i % 2) - 0.25f * (i % 3));
            var wide = 0.78f - 0.07f * i;
            s.Add(Box(q, Vec(wide, 0.11f, 0.5f), 0.03f), Pile[i]);
            // The pages stick out 0.03 beyond the cover on one side and stay hidden inside it on
            // the other, which forms the spine.
            s.Add(Box(q - Vec(0.05f, 0, 0.02f), Vec(wide - 0.02f, 0.078f, 0.5f), 0.01f), Coat.White);
            s.Stain(MathF.Abs(MathF.Abs(q.X) - wide * 0.62f) - 0.03f, Coat.Gold, Pile[i]);
        }

        s.AddCone(0, 0.06f, 0.26f, 0.22f, Coat.Gold);
        s.AddCone(0.05f, 0.56f, 0.1f, 0.09f, Coat.White, 0, 0.02f);
        s.AddCapsule(Vec(0.08f, 0.5f, 0.04f), Vec(0.1f, 0.3f, 0.05f), 0.035f, 0.04f, Coat.White, 0.02f);
        s.AddEllipsoid(0, 0.73f, 0, 0.075f, 0.15f, 0.075f, Coat.Glow);
        s.AddCapsule(Vec(0, 0.78f, 0), Vec(0.02f, 0.98f, 0), 0.05f, 0.005f, Coat.Glow, 0.04f);
    }

    /// <summary>
    /// One cover paint per book, so the list must be as long as the loop. The paints must also
    /// differ: the gold bands are held to their own book only by the color they replace.
    /// </summary>
    private static readonly int[] Pile = [Coat.Cloth, Coat.Accent, Coat.SecondCloth, Coat.ThirdCloth];

    public static void Candelabra(ref Shape s)
    {
        var p = s.Point;
        s.Add(Turned(p, (-1f, 0.4f), (-0.9f, 0.34f), (-0.75f, 0.07f), (-0.4f, 0.1f), (-0.2f, 0.05f), (0.15f, 0.07f), (0.24f, 0.17f)),
            Coat.Gold);
        var half = Mirrored(p);
        // The lower half of an upright ring around x = 0.3, cut off at y = 0.1. It runs from the
        // stem at x = 0 to the cup at x = 0.6, and the fold adds the other arm.
        s.Add(MathF.Max(new Vector2(new Vector2(half.X - 0.3f, p.Y - 0.1f).Length() - 0.3f, p.Z).Length() - 0.045f, p.Y - 0.1f),
            Coat.Gold, 0.02f);
        s.Add(Turned(half - Vec(0.6f, 0, 0), (0.08f, 0.05f), (0.2f, 0.15f)), Coat.Gold);
        // The folded point stands for both outer candles, so two rounds draw three. The middle one
        // is raised by 0.04 to fit its higher cup.
        foreach (var q in (ReadOnlySpan<Vector3>)[half - Vec(0.6f, 0, 0), p - Vec(0, 0.04f, 0)])
        {
            s.Add(Cone(q, 0.18f, 0.62f, 0.075f, 0.07f, 0.02f), Coat.White);
            s.Add(Ellipsoid(q, Vec(0, 0.76f, 0), Vec(0.07f, 0.14f, 0.07f)), Coat.Glow);
            s.Add(Capsule(q, Vec(0, 0.82f, 0), Vec(0.02f, 0.98f, 0), 0.045f, 0.004f), Coat.Glow, 0.04f);
        }
    }

    /// <summary>
    /// Put divides the point by the scale of 2.3 and multiplies the distance by it again. The
    /// negative roll leans the handle with the clock.
    /// </summary>
    public static void Lens(ref Shape s) => Put(ref s, Things.Lens, Vec(-0.45f, -0.6f, 0), 2.3f, -0.7f);

    public static void Violin(ref Shape s)
    {
        var p = s.Point;
        var half = Mirrored(p);
        // Two rounds, drawn in at the waist.
        var outline = MathF.Min(new Vector2(p.X, p.Y + 0.66f).Length() - 0.42f, new Vector2(p.X, p.Y + 0.08f).Length() - 0.33f);
        // Bridges the two rounds, which would otherwise meet in a sharp notch.
        outline = MathF.Min(outline, MathF.Max(half.X - 0.24f, MathF.Abs(p.Y + 0.36f) - 0.2f));
        // Takes a round bite of radius 0.15 out of each side, so the waist narrows to 0.27 from
        // the middle.
        outline = MathF.Max(outline, 0.15f - new Vector2(half.X - 0.42f, p.Y + 0.32f).Length());
        s.Add(Slab(outline, p.Z + 0.1f * half.X * half.X, 0.13f, 0.03f) * 0.8f, Coat.Wood);
        // The sound holes follow a sine. Behind the body the stain puts wood on wood and so
        // changes nothing, which keeps the holes on the front.
        s.Stain(MathF.Max(MathF.Abs(half.X - 0.17f - 0.05f * MathF.Sin((p.Y + 0.5f) * 12)) - 0.02f, MathF.Abs(p.Y + 0.5f) - 0.16f),
            p.Z > 0 ? Coat.Ink : Coat.Wood, Coat.Wood);
        s.AddBox(0, 0.25f, 0.13f, 0.07f, 0.62f, 0.045f, Coat.Leather, 0.02f);
        s.AddBox(0, -0.86f, 0.14f, 0.08f, 0.14f, 0.04f, Coat.Leather, 0.02f);
        s.AddBall(0, 0.95f, 0.08f, 0.12f, Coat.Wood, 0.03f);
        s.Add(Capsule(half, Vec(0.04f, 0.78f, 0.1f), Vec(0.2f, 0.8f, 0.1f), 0.035f, 0.045f), Coat.Leather);
        s.AddBox(0, -0.55f, 0.2f, 0.15f, 0.03f, 0.07f, Coat.White, 0.01f);
        s.Add(Capsule(half, Vec(0.035f, -0.85f, 0.2f), Vec(0.025f, 0.85f, 0.19f), 0.01f, 0.01f), Coat.White);
        s.AddCapsule(Vec(0.9f, -0.85f, 0.2f), Vec(0.42f, 1.02f, 0.1f), 0.03f, 0.022f, Coat.Leather);
        s.AddCapsule(Vec(0.82f, -0.86f, 0.2f), Vec(0.36f, 0.98f, 0.1f), 0.012f, 0.012f, Coat.White);
    }

    public static void Microscope(ref Shape s)
    {
        var p = s.Point;
        s.AddBox(0, -0.92f, 0, 0.58f, 0.08f, 0.4f, Coat.Leather, 0.04f);
        AddRod(ref s, [Vec(0.3f, -0.85f, 0), Vec(0.5f, -0.4f, 0), Vec(0.42f, 0.05f, 0), Vec(0.1f, 0.25f, 0)], 0.11f, 0.09f,
            Coat.Gold, 0.03f);
        s.AddBox(-0.1f, -0.42f, 0, 0.4f, 0.04f, 0.28f, Coat.Leather, 0.02f);
        s.AddBox(-0.16f, -0.36f, 0, 0.17f, 0.02f, 0.08f, Coat.Accent, 0.01f);
        // The tube's own upright space. The leather band is measured in it as well, so it stays
        // square to the leaning tube.
        var tube = TurnZ(p - Vec(0.02f, 0.25f, 0), -0.24f);
        s.Add(Turned(tube, (-0.6f, 0.06f), (-0.42f, 0.09f), (-0.4f, 0.15f), (0.5f, 0.15f), (0.52f, 0.19f), (0.68f, 0.17f)), Coat.Gold);
        s.Stain(MathF.Abs(tube.Y - 0.05f) - 0.2f, Coat.Leather, Coat.Gold);
        s.AddBall(0.5f, 0.02f, 0.16f, 0.1f, Coat.Leather);
        s.Add(Ellipsoid(TurnX(p - Vec(-0.16f, -0.68f, 0.06f), 0.5f), default, Vec(0.14f, 0.03f, 0.14f)), Coat.Steel);
    }

    /// <summary>A letter with a broken seal.</summary>
    public static void Letter(ref Shape s)
    {
        var p = s.Point;
        s.AddBox(0, -0.1f, 0, 0.95f, 0.62f, 0.035f, Coat.White, 0.01f);
        // Height above or below the edge of the flap, a V from the upper corners down to y = -0.18
        // in the middle, just where the seal covers its tip.
        var fold = MathF.Abs(p.Y - 0.5f + 0.72f * (0.95f - MathF.Abs(p.X)));
        if (p.Z > 0)
        {
            s.Stain(MathF.Max(fold - 0.016f, -0.72f - p.Y), Coat.Ink, Coat.White);
            // The lower folds rise from the bottom corners and end at y = -0.2, where x is about
            // 0.4, before they reach the seal.
            s.Stain(MathF.Max(MathF.Abs(MathF.Abs(p.X) - 0.95f - (p.Y + 0.72f) * -1.05f) - 0.014f, p.Y + 0.2f), Coat.Ink, Coat.White);
        }

        var angle = MathF.Atan2(p.Y + 0.16f, p.X);
        var r = new Vector2(p.X, p.Y + 0.16f).Length();
        // Seven waves make the rim of the wax uneven. A whole number lets them close around the
        // circle.
        s.Add(Slab(r - 0.23f - 0.025f * MathF.Sin(angle * 7), p.Z - 0.05f, 0.05f, 0.02f) * 0.85f, Coat.Lips);
        s.Stain(MathF.Abs(r - 0.13f) - 0.018f, Coat.Ink, Coat.Lips);
    }

    /// <summary>A doctor's bag.</summary>
    public static void DoctorBag(ref Shape s)
    {
        var p = s.Point;
        // Zero above y = 0.3 and then growing downwards, to about 0.19 at the bottom, so the bag
        // sags outwards. The box distance is shrunk by 0.85 below because its size now changes
        // with height.
        var bulge = MathF.Max(0, 0.3f - p.Y) * 0.16f;
        s.Add(Box(p - Vec(0, -0.35f, 0), Vec(0.8f + bulge, 0.52f, 0.3f + bulge), 0.14f) * 0.85f, Coat.Leather);
        s.AddBox(0, 0.18f, 0, 0.74f, 0.06f, 0.14f, Coat.Gold, 0.03f);
        s.AddBox(0, 0.16f, 0.16f, 0.1f, 0.09f, 0.03f, Coat.Gold, 0.02f);
        s.Add(MathF.Max(Ring(TurnX(p - Vec(0, 0.24f, 0), MathF.PI / 2), default, 0.32f, 0.06f), 0.2f - p.Y), Coat.Leather);
        s.Add(Box(Mirrored(p) - Vec(0.52f, -0.3f, 0.36f), Vec(0.06f, 0.46f, 0.06f), 0.02f), Coat.Wood);
        s.AddBox(0, -0.35f, 0.42f, 0.26f, 0.13f, 0.04f, Coat.Gold, 0.03f);
    }

    /// <summary>Packed in a hurry: a bandage hangs out.</summary>
    public static void Suitcase(ref Shape s)
    {
        var p = s.Point;
        s.AddBox(0, -0.2f, 0, 0.95f, 0.6f, 0.26f, Coat.Wood, 0.08f);
        s.Stain(MathF.Abs(MathF.Abs(p.X) - 0.56f) - 0.07f, Coat.Leather, Coat.Wood);
        // The larger of the two is negative only where the point is near an end and near the top
        // or bottom, which picks the four corners.
        s.Stain(MathF.Max(0.78f - MathF.Abs(p.X), 0.42f - MathF.Abs(p.Y + 0.2f)), Coat.Leather, Coat.Wood);
        s.Stain(MathF.Abs(p.Y - 0.1f) - 0.014f, Coat.Ink);
        s.Add(MathF.Max(Ring(TurnX(p - Vec(0, 0.42f, 0), MathF.PI / 2), default, 0.24f, 0.055f), 0.38f - p.Y), Coat.Leather);
        s.Add(Box(Mirrored(p) - Vec(0.56f, 0.08f, 0.27f), Vec(0.06f, 0.09f, 0.03f), 0.01f), Coat.Gold);
        var label = TurnZ(p - Vec(-0.2f, -0.36f, 0.26f), -0.2f);
        s.Add(Box(label, Vec(0.2f, 0.15f, 0.02f), 0.01f), Coat.Cloth);
        s.Stain(new Vector2(label.X, label.Y).Length() - 0.08f, Coat.White, Coat.Cloth);
        // Starts just inside the front, comes out over it and ends at y = -0.98, below the case.
        // Equal radii keep the bandage from tapering.
        AddRod(ref s, [Vec(0.2f, 0.12f, 0.24f), Vec(0.26f, -0.14f, 0.32f), Vec(0.16f, -0.42f, 0.3f), Vec(0.3f, -0.72f, 0.34f),
            Vec(0.2f, -0.98f, 0.4f)], 0.075f,
            0.075f, Coat.White, 0.01f);
    }

    /// <summary>A carved piece with a crown.</summary>
    public static void ChessQueen(ref Shape s)
    {
        var p = s.Point;
        s.Add(Turned(p, (-1f, 0.52f), (-0.85f, 0.5f), (-0.78f, 0.38f), (-0.68f, 0.42f), (-0.55f, 0.24f), (0.1f, 0.16f), (0.18f, 0.3f),
            (0.26f, 0.3f),
            (0.3f, 0.18f), (0.42f, 0.2f), (0.76f, 0.36f)), Coat.White);
        // Folds the circle into eight sectors, so a single ball cuts the notches all around the
        // rim.
        var crown = TurnY(p, -MathF.Round(Around(p) / MathF.Tau * 8) / 8 * MathF.Tau);
        s.CutAway(Ball(TurnY(crown, MathF.PI / 8), Vec(0, 0.8f, 0.36f), 0.075f), 0.01f);
        s.AddEllipsoid(0, 0.76f, 0, 0.24f, 0.13f, 0.24f, Coat.White, 0.02f);
        s.AddBall(0, 0.93f, 0, 0.09f, Coat.White);
        s.Stain(MathF.Abs(p.Y - 0.22f) - 0.03f, Coat.Gold, Coat.White);
    }

    /// <summary>A horse's head on a turned foot.</summary>
    public static void ChessKnight(ref Shape s)
    {
        var p = s.Point;
        s.Add(Turned(p, (-1f, 0.56f), (-0.86f, 0.54f), (-0.78f, 0.4f), (-0.68f, 0.45f), (-0.58f, 0.38f), (-0.5f, 0.3f)), Coat.White);
        AddRod(ref s, [Vec(-0.06f, -0.6f, 0), Vec(-0.16f, -0.1f, 0), Vec(-0.08f, 0.35f, 0), Vec(0.1f, 0.58f, 0)], 0.36f, 0.24f,
            Coat.White, 0.05f);
        s.AddCapsule(Vec(0.12f, 0.56f, 0), Vec(0.62f, 0.12f, 0), 0.24f, 0.14f, Coat.White, 0.06f);
        s.AddEllipsoid(0.28f, 0.3f, 0, 0.2f, 0.22f, 0.2f, Coat.White, 0.05f);
        // The head looks along X, so its two sides are mirrored in Z and not with Mirrored.
        var half = p with { Z = MathF.Abs(p.Z) };
        s.Add(Capsule(half, Vec(0.02f, 0.72f, 0.11f), Vec(0.06f, 1f, 0.13f), 0.09f, 0.015f), Coat.White, 0.02f);
        s.Add(Ellipsoid(half, Vec(0.27f, 0.5f, 0.19f), Vec(0.06f, 0.05f, 0.04f)), Coat.Ink);
        s.Add(Ellipsoid(half, Vec(0.68f, 0.13f, 0.09f), Vec(0.035f, 0.045f, 0.04f)), Coat.Ink);
        // The mouth is a slanting line. Adding 1 behind x = 0.45 makes the value positive there,
        // so the line ends before the cheek.
        s.Stain(MathF.Abs(p.Y + 0.06f - 0.25f * (p.X - 0.5f)) - 0.014f + (p.X < 0.45f ? 1 : 0), Coat.Ink, Coat.White);
        // The mane lies in locks along the neck.
        var mane = new Vector2(p.X + 0.02f, p.Y + 0.02f);
        // Up to 0.05 of extra thickness in 18 ridges per turn. The mane itself is a ring around
        // the neck, of which the limits below leave only the part at the back.
        var locks = 0.05f * MathF.Abs(MathF.Sin(MathF.Atan2(mane.Y, mane.X) * 9));
        s.Add(MathF.Max(new Vector2(mane.Length() - 0.5f, p.Z * 0.9f).Length() - 0.13f - locks,
            MathF.Max(p.X - 0.1f + 0.2f * p.Y, -0.42f - p.Y)) * 0.75f,
            Coat.Gold, 0.02f);
    }

    public static void Harp(ref Shape s)
    {
        AddRod(ref s, HarpFrame, 0.13f, 0.09f, Coat.Wood, 0.03f);
        s.AddCapsule(Vec(-0.5f, -0.95f, 0), Vec(0.72f, 0.2f, 0), 0.17f, 0.1f, Coat.Wood, 0.03f);
        for (var i = 0; i < 7; i++)
        {
            // Runs from about 0.11 to 0.92, which keeps the outer strings clear of the corners of
            // the frame.
            var t = (i + 0.8f) / 7.4f;
            s.AddCapsule(Vec(-0.5f + 1.15f * t, -0.95f + 1.08f * t, 0.05f),
                Vec(-0.46f + 1.05f * t, 0.94f - 0.52f * t + 0.14f * MathF.Sin(t * 6), 0.05f),
                0.014f, 0.014f, Coat.White);
        }

        s.AddBall(-0.55f, 1f, 0, 0.16f, Coat.Gold, 0.03f);
        s.AddBall(0.76f, 0.3f, 0, 0.13f, Coat.Gold, 0.03f);
    }

    /// <summary>
    /// From the foot up the pillar and then along the neck. The order matters, as AddRod joins
    /// neighbors and thins the wood from first to last. The two ends lie by those of the sound box,
    /// so the frame closes.
    /// </summary>
    private static readonly Vector3[] HarpFrame =
        [Vec(-0.5f, -0.95f, 0), Vec(-0.72f, -0.4f, 0), Vec(-0.74f, 0.3f, 0), Vec(-0.55f, 0.95f, 0), Vec(-0.15f, 0.82f, 0),
            Vec(0.2f, 0.52f, 0),
            Vec(0.5f, 0.48f, 0), Vec(0.76f, 0.3f, 0)];
}
