/*
 * Carves a caped vampire from the shared parts in Body and Face, and adds a collar, hair and fangs
 * of its own. Carve works in body space down to the arms, then moves the point to the head for
 * Face and AddHairAndFangs. The collar comes before that move, so it stays with the shoulders when
 * the head turns.
 */
using static ContentBuilder.Forms;

namespace ContentBuilder;

/// <summary>High open collar, a cloak with points like a bat's wing, fangs, a raised claw.</summary>
public static class Dracula
{
    public static readonly HeroDesign Design = new(
        "Dracula",
        [0xEDEAE0, 0x2B2733, 0xB8201E, 0xE6AE3A, 0x1E1A24, 0x0B1620, 0xFFF4DB, 0xC8241F, 0xC9D3D6, 0x3A2A28, 0x4A3022, 0xCFC4C4, 0xA8201E,
            0x6A1420, 0xF7B53A, 0x5A5466],
        new(new(-0.62f, 1.56f, 0.46f, null, new(-0.15f, 1, 0.1f)), new(0.48f, 1.08f, 0.44f, null, new(0.5f, 0.7f, 0.4f))),
        Carve);

    private static void Carve(ref Shape s, Stance stance)
    {
        // Boots of height 0 skip the shafts and leave low shoes.
        Body.AddLegs(ref s, Coat.Cloth, Coat.Hair, 0, 0.14f, 0.17f);
        Body.AddTorso(ref s, Coat.ThirdCloth, 0.29f, 0.22f);
        s.AddBox(0, 1.28f, 0.30f, 0.10f, 0.26f, 0.05f, Coat.White, 0.03f, 0.02f);
        var half = s.Point with { X = MathF.Abs(s.Point.X) };
        s.Add(Ellipsoid(TurnZ(half - Vec(0.1f, 1.53f, 0.32f), 0.25f), default, Vec(0.11f, 0.06f, 0.05f)), Coat.White);
        s.AddBall(0, 1.38f, 0.37f, 0.075f, Coat.Gold);
        s.AddBall(0, 1.38f, 0.42f, 0.045f, Coat.Accent);

        // The hem hangs in points.
        var p = s.Point;
        // Sampling lower lifts the cloak by up to 0.16 between the points, which fall every 40
        // degrees. The 4.5 is half of the 9 folds passed below, so each point lies on the ridge of
        // a fold.
        s.Point = p with { Y = p.Y - 0.16f * MathF.Abs(MathF.Sin(Around(p) * 4.5f)) };
        Body.AddCloak(ref s, Coat.Cloth, Coat.SecondCloth, 0.80f, 0.36f, 1.56f, 0.55f, 9, 0.055f, 0.30f);
        s.Point = p;
        AddCollar(ref s);
        Body.AddArms(ref s, stance, Coat.Cloth, 0.125f, cuff: Coat.White, flare: 0.015f);

        s.Point = stance.ToHead(s.Point);
        // Eyes in a paint other than Ink get slits, and the usual brows are almost as steep as
        // angry ones, 1.15 against 1.2.
        new Face(stance.Pose.Mood) { Radius = 0.375f, Grim = 1.15f, Nose = 0.05f, BrowWidth = 0.03f, Eyes = Coat.Accent }.Add(ref s);
        AddHairAndFangs(ref s);
    }

    /// <summary>An open shell, high behind the head.</summary>
    private static void AddCollar(ref Shape s)
    {
        var p = s.Point;
        // 0 in front, 1 at the side and 2 behind; up to 0.2 leaves about 37 degrees open on either
        // side of the front.
        var back = 1 - MathF.Cos(Around(p));
        if (back <= 0.2f || s.IsBeyond(Vec(0, 1.8f, -0.1f), 0.95f))
            return;
        // Rises from the opening to about 2.02 at the side and 2.22 behind.
        var top = 1.60f + 0.62f * MathF.Pow(back / 2, 0.55f) + 0.10f * MathF.Abs(MathF.Sin(Around(p) * 2));
        float radius = MathF.Sqrt(p.X * p.X + p.Z * p.Z), wall = 0.34f + 0.38f * Math.Clamp((p.Y - 1.4f) / 0.8f, 0, 1.2f);
        var distance = MathF.Max(MathF.Abs(radius - wall) - 0.032f, MathF.Max(1.35f - p.Y, p.Y - top));
        s.Add(distance * 0.72f - 0.012f, radius < wall ? Coat.SecondCloth : Coat.Cloth, 0.01f);
    }

    private static void AddHairAndFangs(ref Shape s)
    {
        // Combed back from a point on the brow.
        var p = s.Point - Vec(0, 2.08f, -0.07f);
        var half = s.Point with { X = MathF.Abs(s.Point.X) };
        var comb = 0.01f * Body.Folds(MathF.Atan2(p.X, p.Y + 0.3f), 30);
        var cap = Ellipsoid(p, default, Vec(0.405f, 0.34f, 0.39f)) - comb;
        // Hair stays where this is negative. The middle term pushes the peak 0.30 forward at the
        // centre and fades out at a seventh to either side.
        var hairline = p.Z - 0.02f - p.Y * 0.9f - 0.30f * MathF.Max(0, 1 - MathF.Abs(p.X) * 7) + 0.12f * MathF.Abs(p.X);
        s.Add(MathF.Max(cap, hairline * 0.6f) * 0.88f, Coat.Hair, 0.01f);
        s.Add(Capsule(half, Vec(0.055f, 1.765f, 0.375f), Vec(0.06f, 1.675f, 0.385f), 0.026f, 0.008f), Coat.White);
        // Sits on the ears that Face places at its Radius of 0.375, so the two must change
        // together.
        s.Add(Capsule(half, Vec(0.38f, 2.03f, -0.02f), Vec(0.43f, 2.14f, -0.05f), 0.045f, 0.012f), Coat.Skin, 0.03f);
    }
}
