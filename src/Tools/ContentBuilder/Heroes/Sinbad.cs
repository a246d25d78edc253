/*
 * Builds a hero with a blade at the first of its two points. Design hands Carve on as a delegate,
 * and Carve adds clothes and sash in body space before it moves s.Point into head space. Beard,
 * turban and feather come after that step and so turn with the head.
 */
using System.Numerics;
using static Tools.ContentBuilder.Forms;

namespace Tools.ContentBuilder;

/// <summary>White turban with a feather, a raised curved blade.</summary>
public static class Sinbad
{
    public static readonly HeroDesign Design = new(
        "Sinbad",
        [0xC88A5A, 0xF0722E, 0xF3E3C0, 0xE0A93A, 0x2B1D1A, 0x0B1620, 0xFFF4DB, 0x1F7F86, 0xC9D3D6, 0x5C3620, 0x7A5230, 0xB8704A, 0x9C4A3A, 0x1F7F86, 0xF7E07A, 0x8C6B4A],
        new(new(-0.74f, 1.92f, 0.26f, Things.Sabre), new(0.42f, 0.98f, 0.36f)),
        Carve);

    private static void Carve(ref Shape s, Stance stance)
    {
        Body.AddGown(ref s, Coat.SecondCloth, 0.62f, 0.36f, 1.2f, 11, 0.03f);
        s.AddCone(0.92f, 1.58f, 0.43f, 0.31f, Coat.Cloth, 0.03f, 0.07f);
        s.AddRing(0, 0.98f, 0, 0.40f, 0.085f, Coat.Accent, 0.02f);
        // The hanging end of the sash starts at the ring's height, 0.98, and must move with it.
        s.AddCapsule(Vec(0.2f, 0.98f, 0.36f), Vec(0.27f, 0.55f, 0.52f), 0.07f, 0.09f, Coat.Accent, 0.03f);
        s.AddBox(0, 1.3f, 0.34f, 0.10f, 0.3f, 0.07f, Coat.SecondCloth, 0.03f, 0.02f);
        Body.AddArms(ref s, stance, Coat.SecondCloth);

        s.Point = stance.ToHead(s.Point);
        Body.AddHead(ref s, 0.40f, Body.GetBrows(stance.Pose.Mood, 0.5f));
        s.AddEllipsoid(0, 1.74f, 0.17f, 0.29f, 0.2f, 0.27f, Coat.Hair, 0.03f);
        s.AddCapsule(Vec(0, 1.66f, 0.36f), Vec(0, 1.5f, 0.42f), 0.11f, 0.03f, Coat.Hair, 0.05f);
        s.AddCapsule(Vec(-0.16f, 1.84f, 0.385f), Vec(0.16f, 1.84f, 0.385f), 0.045f, 0.045f, Coat.Hair, 0.05f);

        var turban = s.Point - Vec(0, 2.26f, -0.02f);
        // The cosine winds slanted folds around the turban: they repeat every 2π / 34, about
        // 0.185, in height, and sink by 0.55 for each unit of x. They are counted from the
        // turban's own centre, so they move with it. The ripple lies outside the factor 0.9 and
        // keeps its full 0.02 in the field.
        s.Add(Ellipsoid(turban, default, Vec(0.52f, 0.30f, 0.50f)) * 0.9f - 0.02f * MathF.Cos((turban.Y + turban.X * 0.55f) * 34), Coat.White, 0.02f);
        s.AddEllipsoid(0, 2.52f, -0.02f, 0.2f, 0.13f, 0.2f, Coat.Cloth, 0.03f);
        s.AddBall(0, 2.27f, 0.50f, 0.085f, Coat.Accent);
        // Both pieces of the feather meet at one point with radius 0.075, which keeps the bend
        // closed.
        s.AddCapsule(Vec(0, 2.36f, 0.47f), Vec(0.08f, 2.86f, 0.30f), 0.05f, 0.075f, Coat.Cloth, 0.02f);
        s.AddCapsule(Vec(0.08f, 2.86f, 0.30f), Vec(0.22f, 3.0f, 0.12f), 0.075f, 0.02f, Coat.Cloth, 0.02f);
    }
}
