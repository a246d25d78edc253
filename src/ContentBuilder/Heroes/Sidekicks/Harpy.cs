/*
 * Builds the Harpy as a distance field around one sample point, from the downy body and talons to
 * the wings, tail and head. The mirrored parts are measured from a copy of the point with X made
 * positive, while the wings are carved one by one because each follows its own arm of the stance.
 * The head comes last, since s.Point is turned into head space for it and is not turned back.
 */
using static ContentBuilder.Forms;

namespace ContentBuilder;

/// <summary>Half woman, half bird: wings for arms, wild hair, talons.</summary>
public static class Harpy
{
    public static readonly HeroDesign Design = new(
        "Harpy",
        [0xF2D4AE, 0xB0744C, 0xF0BC54, 0xE2B34A, 0x3A6E58, 0x0B1620, 0xFFF4DB, 0xD9503C, 0xC9D3D6, 0x5C3620, 0x7A5230, 0xD89870, 0xA83C34,
            0x7DB274, 0xFFE45A, 0xD09A62],
        new(new(-0.85f, 1.9f, 0), new(0.85f, 1.9f, 0)) { Mood = Mood.Angry },
        Carve);

    private static void Carve(ref Shape s, Stance stance)
    {
        var p = s.Point;
        var half = p with { X = MathF.Abs(p.X) };
        // One down pattern is shared by the belly and the breast, so the plumage runs on from one
        // to the other.
        var down = 0.03f * Body.Fur(p, 5.5f, 16);
        s.Add((Ellipsoid(p, Vec(0, 0.92f, -0.02f), Vec(0.33f, 0.38f, 0.31f)) - down) * 0.78f, Coat.Fur, 0.04f);
        Body.AddTorso(ref s, Coat.Skin, 0.22f, 0.16f, 0.06f);
        s.Add((Capsule(p, Vec(0, 1.18f, 0.01f), Vec(0, 1.28f, 0.02f), 0.255f, 0.245f) - down) * 0.8f, Coat.ThirdCloth, 0.02f);
        AddTalons(ref s, half);
        AddWing(ref s, stance.Left);
        AddWing(ref s, stance.Right);
        s.Point = p;
        // Tail feathers.
        for (var i = -1; i <= 1; i++)
            s.AddCapsule(Vec(0.06f * i, 0.72f, -0.26f), Vec(0.26f * i, 0.50f, -0.66f), 0.09f, 0.07f,
                i == 0 ? Coat.Cloth : Coat.ThirdCloth, 0.02f);

        s.Point = stance.ToHead(p);
        new Face(stance.Pose.Mood)
        {
            Gentle = true,
            Radius = 0.37f,
            Ears = false,
            Nose = 0.05f,
            Eyes = Coat.Glow,
            BrowWidth = 0.026f
        }.Add(ref s);
        AddHair(ref s);
    }

    /// <summary>
    /// Expects the point with X already made positive, so one leg gives two. The toes end at X
    /// 0.08, 0.20 and 0.32, and i * i pulls the outer two back from Z 0.30 to 0.27.
    /// </summary>
    private static void AddTalons(ref Shape s, Vector3 half)
    {
        s.Add(Capsule(half, Vec(0.17f, 0.72f, 0), Vec(0.2f, 0.44f, 0.02f), 0.13f, 0.065f), Coat.Fur, 0.03f);
        s.Add(Capsule(half, Vec(0.2f, 0.46f, 0.02f), Vec(0.2f, 0.33f, 0.04f), 0.06f, 0.06f), Coat.SecondCloth);
        for (var i = -1; i <= 1; i++)
            s.Add(Capsule(half, Vec(0.2f, 0.32f, 0.04f), Vec(0.2f + 0.12f * i, 0.30f, 0.30f - 0.03f * i * i), 0.06f, 0.03f),
                Coat.SecondCloth, 0.01f);
    }

    /// <summary>From the shoulder to the hand, with long feathers below.</summary>
    private static void AddWing(ref Shape s, Arm arm)
    {
        Vector3 shoulder = arm.Shoulder + Vec(-arm.Side * 0.06f, 0, -0.06f), tip = arm.Hand.At;
        // The ball sits midway between shoulder and hand, so it follows the pose. Feathers that
        // reach more than 1.05 from that middle would be cut off.
        if (s.IsBeyond((shoulder + tip) / 2, 1.05f))
            return;
        var wrist = Vector3.Lerp(shoulder, tip, 0.62f) + Vec(0, 0.12f, 0);
        s.AddCapsule(shoulder, wrist, 0.105f, 0.09f, Coat.Fur, 0.04f);
        s.AddCapsule(wrist, tip, 0.09f, 0.05f, Coat.Fur, 0.03f);
        for (var i = 0; i < 8; i++)
        {
            // t runs from 0 at the shoulder to 1 at the hand. The first four roots lie on the
            // upper bone and the last four on the lower: i = 3 gives t = 0.43, which is 0.86 of
            // the way to the wrist.
            var t = i / 7f;
            var root = t < 0.5f ? Vector3.Lerp(shoulder, wrist, t * 2) : Vector3.Lerp(wrist, tip, t * 2 - 1);
            // The drop is 0.42 at the shoulder, about 0.51 near t = 0.3 and just 0.08 at the hand,
            // where the sideways part has grown from 0.05 to 0.45. So the feathers turn from
            // hanging to spread.
            var hang = Vec(arm.Side * (0.05f + 0.40f * t * t), -0.42f - 0.16f * MathF.Sin(t * 3.1f) + 0.35f * t * t, -0.06f);
            s.AddCapsule(root, root + hang, 0.055f, 0.075f, i % 2 == 0 ? Coat.Cloth : Coat.ThirdCloth, 0.012f);
        }
    }

    private static void AddHair(ref Shape s)
    {
        Headwear.AddHair(ref s, Coat.Hair, 0.40f);
        var half = s.Point with { X = MathF.Abs(s.Point.X) };
        // Blown up and back.
        for (var i = 0; i < 4; i++)
        {
            // The angle is measured from straight up: 0.35, 0.77, 1.19 and 1.61, so the last tuft
            // points almost level. Each tuft is two capsules that meet with the same radius,
            // 0.085, and the mirrored point doubles the four to eight.
            var angle = 0.35f + 0.42f * i;
            Vector3 root = Vec(0.30f * MathF.Sin(angle), 2.05f + 0.30f * MathF.Cos(angle), -0.08f),
                way = Vec(MathF.Sin(angle + 0.2f), MathF.Cos(angle + 0.2f), -0.25f);
            s.Add(Capsule(half, root, root + way * 0.22f, 0.12f, 0.085f), Coat.Hair, 0.03f);
            s.Add(Capsule(half, root + way * 0.22f, root + way * 0.42f + Vec(0.05f, 0.06f, 0), 0.085f, 0.015f), Coat.Hair, 0.03f);
        }
    }
}
