using static ContentBuilder.Forms;

namespace ContentBuilder;

/// <summary>A pale face in a frame of fourteen snakes, a plum dress, a coiled tail, a golden bow held far out.</summary>
public static class Medusa
{
    public static readonly HeroDesign Design = new(
        "Medusa",
        [0xF6E3BC, 0x7B4A86, 0x4C9A4E, 0xF2B93A, 0x2C6B40, 0x0B1620, 0xFFF4DB, 0xC9453C, 0xC9D3D6, 0x5C3620, 0x7A5230, 0xEDC49A, 0xC03A34,
            0xC6D68A, 0xFFE45A, 0x3F7A45],
        new(new(-0.40f, 1.02f, 0.20f, Things.Nothing, new(0.5f, -1, 0.2f)), new(0.98f, 1.40f, 0.26f, Things.GoldenBow, new(0.2f, 1, 0)))
        { HeadNod = -0.14f },
        Carve)
    { IsMirroredOnBoard = true };

    /// <summary>Where the snakes end, seen from the crown. None comes before the face.</summary>
    private static readonly Vector3[] Snakes =
    [
        new(-0.56f, -0.56f, 0.08f), new(-0.80f, -0.16f, -0.02f), new(-0.70f, 0.26f, -0.04f), new(-0.62f, 0.56f, -0.20f),
        new(-0.22f, 0.66f, -0.12f),
        new(0.12f, 0.80f, -0.24f), new(0.46f, 0.56f, -0.08f), new(0.74f, 0.36f, -0.16f), new(0.64f, 0.02f, -0.10f),
        new(0.50f, -0.56f, 0.06f),
        new(-0.46f, 0.16f, -0.62f), new(0, 0.36f, -0.66f), new(0.46f, 0.16f, -0.62f), new(0, -0.20f, -0.72f),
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
        if (s.IsBeyond(crown, 1.12f))
            return;
        for (var i = 0; i < Snakes.Length; i++)
            AddSnake(ref s, crown, Snakes[i], i % 2 == 0 ? Coat.SecondCloth : Coat.Hair, i % 3 == 0 ? -1 : 1);
    }

    /// <summary>Eyes with dark rims, so that they can be seen from far.</summary>
    private static void AddFace(ref Shape s, Mood mood)
    {
        new Face(mood) { Gentle = true, Grim = 0.5f, Ears = false, Nose = 0.05f, Eyes = Coat.Glow, BrowWidth = 0.024f }.Add(ref s);
        if (mood == Mood.Blinking)
            return;
        var half = s.Point with { X = MathF.Abs(s.Point.X) };
        s.Stain(Ellipsoid(half, Vec(0.165f, Face.Centre + 0.03f, 0.34f), Vec(0.088f, 0.088f, 0.12f)), Coat.Ink, Coat.Skin);
    }

    private static void AddTail(ref Shape s)
    {
        if (s.IsBeyond(Vec(0, 0.6f, 0), 1.15f))
            return;
        var angle = Around(s.Point);
        for (var i = 0; i < 2; i++)
        {
            float radius = 0.52f - 0.13f * i, thick = 0.165f - 0.012f * i;
            var centre = Vec(0, 0.42f + 0.23f * i + 0.035f * MathF.Sin(angle), 0);
            // Scales in two crossing slants; a light belly on the lower side.
            var slant = MathF.Atan2(s.Point.Y - centre.Y, MathF.Sqrt(s.Point.X * s.Point.X + s.Point.Z * s.Point.Z) - radius);
            var scales = 0.012f * MathF.Sin(angle * (13 - 2 * i) + slant * 3) * MathF.Sin(angle * (13 - 2 * i) - slant * 3);
            s.Add((Ring(s.Point, centre, radius, thick) - scales) * 0.9f,
                slant < -0.15f && slant > -1.9f ? Coat.ThirdCloth : i == 1 ? Coat.Hair : Coat.SecondCloth, 0.012f);
        }

        s.AddCapsule(Vec(-0.42f, 0.37f, 0.42f), Vec(-0.80f, 0.38f, 0.42f), 0.14f, 0.09f, Coat.SecondCloth, 0.05f);
        s.AddCapsule(Vec(-0.80f, 0.38f, 0.42f), Vec(-0.95f, 0.54f, 0.34f), 0.09f, 0.055f, Coat.SecondCloth, 0.03f);
        s.AddCapsule(Vec(-0.95f, 0.54f, 0.34f), Vec(-0.92f, 0.74f, 0.30f), 0.055f, 0.018f, Coat.Hair, 0.03f);
    }

    private static void AddSnake(ref Shape s, Vector3 crown, Vector3 end, int paint, float swing)
    {
        var root = crown + Vector3.Normalize(end) * Vec(0.30f, 0.22f, 0.30f) - Vec(0, 0.04f, 0);
        var way = crown + end - root;
        if (s.IsBeyond(root + way / 2, way.Length() / 2 + 0.3f))
            return;
        var side = Vector3.Normalize(Vector3.Cross(way, Vec(0.2f, 0.1f, 1)));
        Vector3 last = root, direction = way;
        for (var j = 1; j <= 5; j++)
        {
            var t = j / 5f;
            var next = root + way * t + side * (swing * 0.12f * MathF.Sin(t * 5.4f));
            s.AddCapsule(last, next, 0.112f - 0.011f * (j - 1), 0.112f - 0.011f * j, paint, 0.012f);
            (direction, last) = (next - last, next);
        }

        // A flat head with golden eyes and a red tongue.
        direction = Vector3.Normalize(direction + Vec(0, -0.1f, 0.3f));
        s.AddCapsule(last - direction * 0.01f, last + direction * 0.06f, 0.066f, 0.092f, paint, 0.015f);
        s.AddCapsule(last + direction * 0.06f, last + direction * 0.19f, 0.090f, 0.05f, paint, 0.015f);
        s.AddCapsule(last + direction * 0.19f, last + direction * 0.28f, 0.020f, 0.014f, Coat.Accent);
        var eyes = Vector3.Normalize(Vector3.Cross(direction, Vec(0, 1, 0.3f))) * 0.066f;
        var between = last + direction * 0.09f + Vec(0, 0.045f, 0.025f);
        s.Add(Ball(s.Point, between + eyes, 0.027f), Coat.Glow);
        s.Add(Ball(s.Point, between - eyes, 0.027f), Coat.Glow);
    }
}
