/*
 * Builds Alice as a solid described by distances from one point, s.Point, to simple forms. Design
 * holds her name, colours and pose and hands Carve on as the function that gives the form. Carve
 * works in two stages: gown, apron and arms in the space of the body, then hair, face and bow
 * after the point was moved into the space of the head.
 */
using System.Numerics;
using static Tools.ContentBuilder.Forms;

namespace Tools.ContentBuilder;

/// <summary>Blond hair with a black bow, an apron, a tall key.</summary>
public static class Alice
{
    public static readonly HeroDesign Design = new(
        "Alice",
        [0xF4D2B0, 0x4C93CE, 0xFFF4DB, 0xE2B34A, 0xEBC04E, 0x0B1620, 0xFFF4DB, 0xC93A52, 0xC9D3D6, 0x3A2A28, 0x7A5230, 0xE8A48A, 0xC8544C, 0x2F6CA4, 0xF7E07A, 0x8C6B4A],
        new(new(-0.66f, 1.56f, 0.36f, Things.Key), new(0.34f, 1.06f, 0.46f)),
        Carve);

    private static void Carve(ref Shape s, Stance stance)
    {
        Body.AddGown(ref s, Coat.Cloth, 0.72f, 0.26f, 1.36f, 10, 0.05f);
        s.AddCone(1.1f, 1.58f, 0.30f, 0.25f, Coat.Cloth, 0.06f, 0.07f);
        // Only points within 1.1 radians of the front, about 63 degrees to either side, get the
        // apron, so it doesn't run round the back.
        if (MathF.Abs(Around(s.Point)) < 1.1f)
            s.Add(Cone(s.Point - Vec(0, 0, 0.13f), 0.5f, 1.32f, 0.58f, 0.22f, 0.05f) - 0.02f, Coat.SecondCloth, 0.02f);
        s.AddRing(0, 1.26f, 0, 0.27f, 0.05f, Coat.SecondCloth, 0.01f);
        // With X mirrored, one ball makes both puffed shoulders.
        s.Add(Ball(s.Point with { X = MathF.Abs(s.Point.X) }, Vec(0.32f, 1.46f, 0), 0.16f), Coat.Cloth, 0.04f);
        Body.AddArms(ref s, stance, Coat.Skin, 0.085f);

        s.Point = stance.ToHead(s.Point);
        var half = s.Point with { X = MathF.Abs(s.Point.X) };
        var strands = 0.015f * MathF.Cos(Around(s.Point) * 14);
        s.Add(Ellipsoid(s.Point, Vec(0, 2.08f, -0.08f), Vec(0.47f, 0.42f, 0.44f)) * 0.9f - strands, Coat.Hair, 0.02f);
        s.Add(Ellipsoid(s.Point, Vec(0, 1.72f, -0.24f), Vec(0.46f, 0.52f, 0.26f)) * 0.9f - strands, Coat.Hair, 0.06f);
        // The hollow for the face must be cut before the head is added, because it reaches back to
        // z 0.22 and would take the face away too.
        s.CutAway(Ellipsoid(s.Point, Vec(0, 1.93f, 0.52f), Vec(0.30f, 0.32f, 0.3f)), 0.05f, Coat.Hair);
        // In the usual mood null leaves the brows out; another mood brings them back.
        Body.AddHead(ref s, 0.395f, stance.Pose.Mood == Mood.Usual ? null : Body.GetBrows(stance.Pose.Mood, 0), ears: false);

        // The ring is turned upright to run from ear to ear, and the maximum in the next step
        // keeps just its part above y 2.1.
        var band = Ring(TurnX(s.Point - Vec(0, 2.14f, -0.02f), MathF.PI / 2 - 0.25f), default, 0.47f, 0.05f);
        s.Add(MathF.Max(band, 2.1f - s.Point.Y), Coat.Ink);
        s.Add(Ellipsoid(TurnZ(half - Vec(0.17f, 2.66f, 0.06f), 0.4f), default, Vec(0.2f, 0.12f, 0.07f)), Coat.Ink, 0.02f);
        s.AddBall(0, 2.62f, 0.07f, 0.07f, Coat.Ink);
    }
}
