/*
 * Builds King Arthur: robe, fur collar and arms in body space, then face, beard, hair and crown in
 * head space. The crown is a thin wall worked out from radius, height and angle, since its upper
 * edge goes up and down. It comes after the hair and sits around it.
 */
using System.Numerics;
using static Tools.ContentBuilder.Forms;

namespace Tools.ContentBuilder;

/// <summary>Crown, fur collar, the sword point down.</summary>
public static class KingArthur
{
    /// <summary>
    /// Both hands are close together before the body, and the direction (0, -1, 0) points the sword
    /// down.
    /// </summary>
    public static readonly HeroDesign Design = new(
        "KingArthur",
        [0xE2B48C, 0xC8302E, 0x8E9AA3, 0xE6B23F, 0x7A4A26, 0x0B1620, 0xFFF4DB, 0x2F4C7A, 0xD3DBDE, 0x5C3620, 0x7A5230, 0xD08A6C, 0xB0584A, 0x2F4C7A, 0xF7E07A, 0xFFF4DB],
        new(new(-0.09f, 1.2f, 0.60f), new(0.0f, 1.30f, 0.62f, Things.Sword, new(0, -1, 0))),
        Carve);

    private static void Carve(ref Shape s, Stance stance)
    {
        Body.AddGown(ref s, Coat.Cloth, 0.66f, 0.36f, 1.55f, 8, 0.03f);
        s.Add(Cone(s.Point - Vec(0, 0, 0.1f), Body.Ground, 1.5f, 0.52f, 0.30f, 0.07f), Coat.SecondCloth, 0.02f);
        s.AddBox(0, 0.85f, 0.5f, 0.2f, 0.42f, 0.1f, Coat.Accent, 0.05f, 0.04f);
        s.AddRing(0, 1.06f, 0.08f, 0.40f, 0.05f, Coat.Leather, 0.01f);
        s.AddEllipsoid(0, 1.5f, 0, 0.46f, 0.15f, 0.40f, Coat.White, 0.04f);
        Body.AddArms(ref s, stance, Coat.SecondCloth);

        s.Point = stance.ToHead(s.Point);
        Body.AddHead(ref s, 0.40f, Body.GetBrows(stance.Pose.Mood, 0.3f));
        s.AddEllipsoid(0, 1.8f, 0.12f, 0.33f, 0.25f, 0.31f, Coat.Hair, 0.04f);
        s.AddCapsule(Vec(-0.13f, 1.86f, 0.40f), Vec(0.13f, 1.86f, 0.40f), 0.045f, 0.045f, Coat.Hair, 0.05f);
        s.AddEllipsoid(0, 2.06f, -0.09f, 0.43f, 0.36f, 0.40f, Coat.Hair, 0.03f);

        var p = s.Point;
        // The cosine without its sign peaks every 72 degrees, which makes five points, one of them
        // in front. The edge runs between 2.42 and 2.57, and the power widens the gaps.
        var top = 2.42f + 0.15f * MathF.Pow(MathF.Abs(MathF.Cos(Around(p) * 2.5f)), 1.5f);
        // Distance from a wall that is 0.40 from the axis at y 2.2 and leans slightly outwards.
        var wall = MathF.Abs(MathF.Sqrt(p.X * p.X + p.Z * p.Z) - (0.40f + 0.06f * (p.Y - 2.2f))) - 0.035f;
        // The maximum keeps the wall between y 2.2 and the edge.
        s.Add(MathF.Max(wall, MathF.Max(2.2f - p.Y, p.Y - top)) * 0.8f - 0.008f, Coat.Gold);
        s.AddRing(0, 2.24f, 0, 0.41f, 0.035f, Coat.Gold, 0.01f);
        s.AddBall(0, 2.32f, 0.43f, 0.05f, Coat.Accent);
    }
}
