/*
 * Carves the figure from a coiled tail, a dress, a face and eleven snakes, all added to one shape.
 * Carve works on the body first, then moves s.Point into the space of the head for the face, the
 * hair and the snakes. AddFace distorts that point for a while and must give it back before the
 * hair is added. AddTail, AddSnake and the end of Carve leave early for points far from their
 * parts, which spares work but means that nothing unrelated may follow those checks.
 */
using static ContentBuilder.Forms;

namespace ContentBuilder;

/// <summary>A pale face in a frame of snakes, a plum dress, a coiled tail, a golden bow held far out.</summary>
public static class Medusa
{
    public static readonly HeroDesign Design = new(
        "Medusa",
        [0xF6E3BC, 0x7B4A86, 0x5FB04C, 0xF2B93A, 0x2C6B40, 0x0B1620, 0xFFF4DB, 0xC9453C, 0xC9D3D6, 0x5C3620, 0x7A5230, 0xF0D2A6, 0xB02A34,
            0xB9DA62, 0xFFE45A, 0x3F7A45],
        new(new(-0.40f, 1.02f, 0.20f, Things.Nothing, new(0.5f, -1, 0.2f)), new(0.98f, 1.40f, 0.26f, Things.GoldenBow, new(0.2f, 1, 0)))
        { HeadNod = -0.14f },
        Carve)
    { IsMirroredOnBoard = true };

    /// <summary>Where the snakes end, seen from the crown. None comes before the face.</summary>
    private static readonly Vector3[] Snakes =
    [
        new(-0.62f, -0.50f, 0.10f), new(-0.86f, -0.02f, 0.02f), new(-0.70f, 0.46f, -0.08f), new(-0.26f, 0.74f, -0.10f),
        new(0.24f, 0.80f, -0.14f), new(0.68f, 0.50f, -0.08f), new(0.82f, 0.04f, 0), new(0.56f, -0.50f, 0.10f),
        new(-0.42f, 0.24f, -0.62f), new(0.42f, 0.24f, -0.62f), new(0, -0.16f, -0.72f),
    ];

    private static void Carve(ref Shape s, Stance stance)
    {
        AddTail(ref s);
        Body.AddTorso(ref s, Coat.Cloth, 0.225f, 0.17f);
        Body.AddSkirt(ref s, Coat.Cloth, 0.47f, 0.62f, 0.235f, 1.14f, 9, 0.035f, blend: 0.05f);
        Body.AddArms(ref s, stance, Coat.Skin, 0.10f, cuff: Coat.Gold);

        s.Point = stance.ToHead(s.Point);
        AddFace(ref s, stance.Pose.Mood);
        s.Add((Ellipsoid(s.Point, Vec(0, 2.13f, -0.12f), Vec(0.43f, 0.36f, 0.38f))
            - 0.012f * MathF.Sin(s.Point.X * 40) * MathF.Sin(s.Point.Y * 40)) * 0.9f, Coat.Hair, 0.02f);
        var crown = Vec(0, 2.18f, -0.10f);
        // Leaves the whole method, so the snakes have to stay its last part.
        if (s.IsBeyond(crown, 1.12f))
            return;
        // Snakes 0, 3, 6 and 9 curl one way and the others the opposite way, so that the frame
        // does not look combed.
        for (var i = 0; i < Snakes.Length; i++)
            AddSnake(ref s, crown, Snakes[i], i % 3 == 0 ? -1 : 1);
    }

    /// <summary>Eyes with dark rims, so that they can be seen from far.</summary>
    private static void AddFace(ref Shape s, Mood mood)
    {
        // Longer and narrower than the faces of girls, with full lips.
        var head = s.Point;
        // Distorting the point shapes the face inversely: X times 1.12 makes it narrower, since a
        // point at 0.33 is looked up at 0.37, and 0.95 about the centre makes it longer.
        s.Point = head with { X = head.X * 1.12f, Y = Face.Centre + (head.Y - Face.Centre) * 0.95f };
        new Face(mood)
        {
            Gentle = true,
            Grim = 0.35f,
            Ears = false,
            Nose = 0.042f,
            Eyes = Coat.Glow,
            BrowWidth = 0.024f,
            Mouth = mood != Mood.Usual,
        }.Add(ref s);
        // Taken from the distorted point, so that lips and rims fit the face just added.
        var half = s.Point with { X = MathF.Abs(s.Point.X) };
        // The full lips stand in for the mouth, which Face is told to leave out in this mood
        // alone.
        if (mood == Mood.Usual)
            s.Add(Capsule(half, Vec(0, 1.735f, 0.372f), Vec(0.105f, 1.765f, 0.338f), 0.032f, 0.012f), Coat.Lips, 0.01f);
        if (mood != Mood.Blinking)
            s.Stain(Ellipsoid(half, Vec(0.17f, Face.Centre + 0.03f, 0.34f), Vec(0.1f, 0.078f, 0.12f)), Coat.Ink, Coat.Skin);
        // Gives back the true point; hair and snakes would be squeezed without it.
        s.Point = head;
    }

    private static void AddTail(ref Shape s)
    {
        if (s.IsBeyond(Vec(0, 0.6f, 0), 1.15f))
            return;
        var angle = Around(s.Point);
        for (var i = 0; i < 2; i++)
        {
            // The lower coil has radius 0.52 and thickness 0.165, the upper 0.39 and 0.153. Their
            // centres are about 0.26 apart, less than both thicknesses together, so the coils sink
            // into each other without a gap.
            float radius = 0.52f - 0.13f * i, thick = 0.165f - 0.012f * i;
            var centre = Vec(0, 0.42f + 0.23f * i + 0.035f * MathF.Sin(angle), 0);
            // Scales in two crossing slants; a light belly on the lower side.
            var slant = MathF.Atan2(s.Point.Y - centre.Y, MathF.Sqrt(s.Point.X * s.Point.X + s.Point.Z * s.Point.Z) - radius);
            // Two sines of opposite slant multiply into diamonds. The factors 13 and 11 are whole
            // numbers, so the pattern meets itself after a full turn; a fraction would leave a
            // seam.
            var scales = 0.012f * MathF.Sin(angle * (13 - 2 * i) + slant * 3) * MathF.Sin(angle * (13 - 2 * i) - slant * 3);
            // A slant of 0 points outwards and about -1.57 straight down, so the belly runs from
            // just below the outer edge to a little past the underside.
            s.Add((Ring(s.Point, centre, radius, thick) - scales) * 0.9f,
                slant < -0.15f && slant > -1.9f ? Coat.ThirdCloth : i == 1 ? Coat.Hair : Coat.SecondCloth, 0.012f);
        }

        // Its tip is on the side of the bow, where no health plate covers it.
        s.AddCapsule(Vec(0.30f, 0.38f, 0.50f), Vec(0.72f, 0.38f, 0.56f), 0.16f, 0.125f, Coat.SecondCloth, 0.05f);
        // Each piece begins at the end of the last one with the same radius, 0.125 and then 0.095,
        // which keeps the tip smooth.
        s.AddCapsule(Vec(0.72f, 0.38f, 0.56f), Vec(0.96f, 0.52f, 0.46f), 0.125f, 0.095f, Coat.SecondCloth, 0.03f);
        s.AddCapsule(Vec(0.96f, 0.52f, 0.46f), Vec(0.92f, 0.80f, 0.44f), 0.095f, 0.03f, Coat.ThirdCloth, 0.03f);
    }

    private static void AddSnake(ref Shape s, Vector3 crown, Vector3 end, float swing)
    {
        // Puts the root on a small ellipsoid inside the hair, in the direction of the end, so that
        // no gap shows where the snake comes out.
        var root = crown + Vector3.Normalize(end) * Vec(0.30f, 0.22f, 0.30f) - Vec(0, 0.04f, 0);
        var way = crown + end - root;
        if (s.IsBeyond(root + way / 2, way.Length() / 2 + 0.3f))
            return;
        var side = Vector3.Normalize(Vector3.Cross(way, Vec(0.2f, 0.1f, 1)));
        Vector3 last = root, direction = way;
        for (var j = 1; j <= 5; j++)
        {
            var t = j / 5f;
            // The sine bends the body into an S: the offset is about 0.13 at t = 0.2, nearly 0 at
            // 0.6 and -0.14 at 0.8, times swing. At t = 1 it is still -0.12, so the snake stops a
            // little beside the given end.
            var next = root + way * t + side * (swing * 0.15f * MathF.Sin(t * 5.4f));
            s.AddCapsule(last, next, 0.112f - 0.011f * (j - 1), 0.112f - 0.011f * j, Coat.SecondCloth, 0.012f);
            (direction, last) = (next - last, next);
        }

        // A blunt wedge of a head with golden eyes, large enough to be seen from high above.
        direction = Vector3.Normalize(Vector3.Normalize(direction) + Vec(0, -0.25f, 0.25f));
        s.AddCapsule(last - direction * 0.02f, last + direction * 0.08f, 0.085f, 0.132f, Coat.SecondCloth, 0.015f);
        s.AddCapsule(last + direction * 0.08f, last + direction * 0.27f, 0.130f, 0.068f, Coat.SecondCloth, 0.015f);
        // Starts at 0.31, within the rounded end of the wedge at 0.27 + 0.068, so that it does not
        // float in front.
        s.AddCapsule(last + direction * 0.31f, last + direction * 0.43f, 0.032f, 0.024f, Coat.Accent);
        // The cross product is at right angles to the direction of the head, which puts one eye on
        // either side however the snake lies.
        var eyes = Vector3.Normalize(Vector3.Cross(direction, Vec(0, 0.6f, 0.8f))) * 0.068f;
        var between = last + direction * 0.13f + Vec(0, 0.055f, 0.07f);
        s.Add(Ball(s.Point, between + eyes, 0.056f), Coat.Glow);
        s.Add(Ball(s.Point, between - eyes, 0.056f), Coat.Glow);
    }
}
