using static ContentBuilder.Forms;

namespace ContentBuilder;

/// <summary>Fourteen snakes, a coiled tail, a golden bow.</summary>
public static class Medusa
{
    public static readonly HeroDesign Design = new(
        "Medusa",
        [0xA8CF86, 0x6A2F66, 0x6FB05E, 0xEDBB4C, 0x3E8549, 0x0B1620, 0xFFF4DB, 0xD9503C, 0xC9D3D6, 0x5C3620, 0x7A5230, 0x8DB870, 0xC9453C,
            0xDDE3A0, 0xFFE45A, 0x3F7A45],
        new(new(-0.36f, 1.24f, 0.44f, null, new(-0.35f, 1, 0.3f)), new(0.76f, 1.48f, 0.34f, Things.GoldenBow)),
        Carve);

    private static readonly Vector3[] Snakes =
    [
        new(-0.82f, -0.02f, 0.16f), new(-0.84f, 0.36f, 0.04f), new(-0.56f, 0.62f, 0.16f), new(-0.22f, 0.80f, 0.02f),
        new(0.16f, 0.72f, 0.22f),
        new(0.44f, 0.76f, -0.02f), new(0.76f, 0.48f, 0.12f), new(0.88f, 0.12f, 0.06f), new(0.66f, -0.30f, 0.18f),
        new(-0.62f, -0.36f, 0.12f),
        new(-0.50f, 0.34f, -0.62f), new(0.02f, 0.50f, -0.66f), new(0.54f, 0.30f, -0.60f), new(0, -0.05f, -0.74f),
    ];

    private static void Carve(ref Shape s, Stance stance)
    {
        AddTail(ref s);
        Body.AddTorso(ref s, Coat.Skin, 0.235f, 0.17f);
        // A laced bodice with a golden hem.
        var bodice = MathF.Max(Capsule(s.Point, Vec(0, 0.95f, 0), Vec(0, 1.25f, 0.02f), 0.275f, 0.27f),
            s.Point.Y - 1.42f + 0.1f * MathF.Abs(s.Point.X));
        s.Add(bodice * 0.95f, Coat.Cloth, 0.02f);
        s.Stain(MathF.Abs(s.Point.Y - 1.39f + 0.1f * MathF.Abs(s.Point.X)) - 0.035f, Coat.Gold, Coat.Cloth);
        if (s.Point.Z > 0)
            s.Stain(MathF.Abs(MathF.Abs(s.Point.X) - 0.07f * MathF.Abs(MathF.Sin(s.Point.Y * 24))) - 0.012f, Coat.Gold, Coat.Cloth);
        s.AddRing(0, 1.02f, 0, 0.285f, 0.045f, Coat.Gold, 0.01f);
        s.AddBall(0, 1.02f, 0.31f, 0.07f, Coat.Accent, 0.005f);
        Body.AddArms(ref s, stance, Coat.Skin, 0.095f, cuff: Coat.Gold, flare: 0.02f);

        s.Point = stance.ToHead(s.Point);
        new Face(stance.Pose.Mood) { Gentle = true, Grim = 1, Ears = false, Nose = 0.05f, Eyes = Coat.Glow, BrowWidth = 0.026f }.Add(ref s);
        s.Add((Ellipsoid(s.Point, Vec(0, 2.14f, -0.09f), Vec(0.42f, 0.34f, 0.39f))
            - 0.012f * MathF.Sin(s.Point.X * 40) * MathF.Sin(s.Point.Y * 40)) * 0.9f, Coat.Hair, 0.02f);
        var crown = Vec(0, 2.22f, -0.05f);
        if (s.IsBeyond(crown, 1.12f))
            return;
        for (var i = 0; i < Snakes.Length; i++)
            AddSnake(ref s, crown, Snakes[i], i % 2 == 0 ? Coat.SecondCloth : Coat.Hair, i % 2 == 0 ? 1 : -1);
    }

    private static void AddTail(ref Shape s)
    {
        if (s.IsBeyond(Vec(0, 0.6f, 0), 1.15f))
            return;
        var angle = Around(s.Point);
        for (var i = 0; i < 3; i++)
        {
            float radius = 0.50f - 0.11f * i, thick = 0.165f - 0.012f * i;
            var centre = Vec(0, 0.42f + 0.23f * i + 0.035f * MathF.Sin(angle), 0);
            // Scales in two crossing slants; a light belly on the lower side.
            var slant = MathF.Atan2(s.Point.Y - centre.Y, MathF.Sqrt(s.Point.X * s.Point.X + s.Point.Z * s.Point.Z) - radius);
            var scales = 0.012f * MathF.Sin(angle * (13 - 2 * i) + slant * 3) * MathF.Sin(angle * (13 - 2 * i) - slant * 3);
            s.Add((Ring(s.Point, centre, radius, thick) - scales) * 0.9f,
                slant < -0.15f && slant > -1.9f ? Coat.ThirdCloth : i == 1 ? Coat.Hair : Coat.SecondCloth, 0.012f);
        }

        s.AddCapsule(Vec(0.42f, 0.37f, 0.42f), Vec(0.80f, 0.38f, 0.42f), 0.14f, 0.09f, Coat.SecondCloth, 0.05f);
        s.AddCapsule(Vec(0.80f, 0.38f, 0.42f), Vec(0.95f, 0.54f, 0.34f), 0.09f, 0.055f, Coat.SecondCloth, 0.03f);
        s.AddCapsule(Vec(0.95f, 0.54f, 0.34f), Vec(0.92f, 0.74f, 0.30f), 0.055f, 0.018f, Coat.Hair, 0.03f);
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
            var next = root + way * t + side * (swing * 0.11f * MathF.Sin(t * 5.4f));
            s.AddCapsule(last, next, 0.098f - 0.011f * (j - 1), 0.098f - 0.011f * j, paint, 0.012f);
            (direction, last) = (next - last, next);
        }

        // A flat head with golden eyes and a red tongue.
        direction = Vector3.Normalize(direction + Vec(0, -0.1f, 0.3f));
        s.AddCapsule(last - direction * 0.01f, last + direction * 0.06f, 0.06f, 0.086f, paint, 0.015f);
        s.AddCapsule(last + direction * 0.06f, last + direction * 0.21f, 0.084f, 0.044f, paint, 0.015f);
        s.AddCapsule(last + direction * 0.21f, last + direction * 0.32f, 0.022f, 0.016f, Coat.Accent);
        var eyes = Vector3.Normalize(Vector3.Cross(direction, Vec(0, 1, 0.3f))) * 0.062f;
        var between = last + direction * 0.09f + Vec(0, 0.045f, 0.025f);
        s.Add(Ball(s.Point, between + eyes, 0.027f), Coat.Glow);
        s.Add(Ball(s.Point, between - eyes, 0.027f), Coat.Glow);
    }
}
