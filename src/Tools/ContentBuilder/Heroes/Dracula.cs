/*
 * Builds Dracula: Carve adds gown, shirt front, collar and arms in body space, then moves s.Point
 * to head space for face, hair and fangs. The collar belongs to the first stage, so it stays with
 * the shoulders when the head turns. AddCollar is worked out by hand from angle, radius and
 * height, as its rim and width change on the way round and up.
 */
using System.Numerics;
using static Tools.ContentBuilder.Forms;

namespace Tools.ContentBuilder;

/// <summary>High open collar, fangs, a raised claw.</summary>
public static class Dracula
{
    public static readonly HeroDesign Design = new(
        "Dracula",
        [0xE6E0D2, 0x26222C, 0xA8201E, 0xE0A93A, 0x1A171E, 0x0B1620, 0xFFF4DB, 0xA8201E, 0xC9D3D6, 0x3A2A28, 0x4A3022, 0xC8B8B0, 0xA8201E, 0x4A4452, 0xF7E07A, 0x4A4452],
        new(new(-0.52f, 1.40f, 0.52f), new(0.3f, 1.12f, 0.55f)),
        Carve);

    private static void Carve(ref Shape s, Stance stance)
    {
        Body.AddGown(ref s, Coat.Cloth, 0.70f, 0.40f, 1.55f, 9, 0.04f);
        s.Add(Cone(s.Point - Vec(0, 0, 0.16f), Body.Ground, 1.5f, 0.46f, 0.26f, 0.06f), Coat.SecondCloth, 0.02f);
        s.AddBox(0, 1.36f, 0.43f, 0.09f, 0.22f, 0.05f, Coat.White, 0.03f, 0.02f);
        s.AddBall(0, 1.36f, 0.50f, 0.06f, Coat.Gold);
        AddCollar(ref s);
        Body.AddArms(ref s, stance, Coat.Cloth);

        s.Point = stance.ToHead(s.Point);
        Body.AddHead(ref s, 0.385f, Body.GetBrows(stance.Pose.Mood, 1.1f));
        s.AddEllipsoid(0, 2.10f, -0.07f, 0.41f, 0.31f, 0.39f, Coat.Hair, 0.01f);
        s.AddCapsule(Vec(0, 2.26f, 0.20f), Vec(0, 2.10f, 0.38f), 0.12f, 0.01f, Coat.Hair, 0.03f);
        var half = s.Point with { X = MathF.Abs(s.Point.X) };
        // Mirrored X gives two fangs from one capsule, thinner at the lower end.
        s.Add(Capsule(half, Vec(0.05f, 1.79f, 0.375f), Vec(0.055f, 1.72f, 0.385f), 0.022f, 0.006f), Coat.White);
        s.Add(Capsule(half, Vec(0, 1.80f, 0.372f), Vec(0.11f, 1.81f, 0.35f), 0.014f, 0.014f), Coat.Lips);
    }

    /// <summary>An open shell, high behind the head.</summary>
    private static void AddCollar(ref Shape s)
    {
        var p = s.Point;
        // 0 in front, 1 at the sides, 2 right behind. Up to 0.22, about 39 degrees from the front,
        // the collar is open and the shape stays as it was.
        var back = 1 - MathF.Cos(Around(p));
        if (back <= 0.22f)
            return;
        // The rim rises towards the back: about 1.92 at the sides and 2.08 behind.
        var top = 1.62f + 0.46f * MathF.Pow(back / 2, 0.6f);
        // The wall leans outwards, from radius 0.36 at y 1.4 to 0.70 at y 2.1.
        float radius = MathF.Sqrt(p.X * p.X + p.Z * p.Z), wall = 0.36f + 0.34f * Math.Clamp((p.Y - 1.4f) / 0.7f, 0, 1.2f);
        var distance = MathF.Max(MathF.Abs(radius - wall) - 0.035f, MathF.Max(1.35f - p.Y, p.Y - top));
        // Points inside the wall take the lining's colour, points outside that of the cloak.
        s.Add(distance * 0.72f - 0.012f, radius < wall ? Coat.SecondCloth : Coat.Cloth, 0.01f);
    }
}
