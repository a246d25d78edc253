/*
 * Builds Beowulf from a design (colours, pose with the axe) and a Carve function that adds his
 * parts to the shape at one point. Gown, belt, fur and arms come first, in body space. Then
 * s.Point is replaced by its place in head space, and face, beard and helmet are measured from
 * there, so they follow the head when the stance turns it.
 */
using System.Numerics;
using static Tools.ContentBuilder.Forms;

namespace Tools.ContentBuilder;

/// <summary>Crested helmet, red beard, fur and a long axe.</summary>
public static class Beowulf
{
    public static readonly HeroDesign Design = new(
        "Beowulf",
        [0xE0AE86, 0x3F7A74, 0x8C6B4A, 0xD9A441, 0xA8552A, 0x0B1620, 0xFFF4DB, 0x22514C, 0xB9C4C8, 0x5C3620, 0x7A4A2A, 0xD08A6C, 0xB0584A, 0x22514C, 0xF7E07A, 0x9A6438],
        new(new(-0.76f, 1.42f, 0.44f, Things.Axe), new(0.44f, 1.04f, 0.5f)),
        Carve);

    private static void Carve(ref Shape s, Stance stance)
    {
        Body.AddGown(ref s, Coat.Cloth, 0.68f, 0.42f, 1.5f, 7, 0.03f);
        s.Add(Cone(s.Point - Vec(0, 0, 0.12f), Body.Ground, 1.4f, 0.52f, 0.34f, 0.06f), Coat.SecondCloth, 0.02f);
        s.AddRing(0, 0.96f, 0.08f, 0.44f, 0.06f, Coat.Leather, 0.01f);
        s.AddBall(0, 0.96f, 0.54f, 0.1f, Coat.Gold);
        var angle = Around(s.Point);
        // Two waves of different pitch run against each other, so the tufts don't line up;
        // together they move the surface by 0.05 at most.
        var fur = 0.03f * MathF.Cos(angle * 13 + s.Point.Y * 20) + 0.02f * MathF.Cos(angle * 23 - s.Point.Y * 31);
        // The waves make the value change faster than a true distance does, which the factor 0.8
        // tones down.
        s.Add((Ellipsoid(s.Point, Vec(0, 1.52f, -0.02f), Vec(0.58f, 0.2f, 0.48f)) - fur) * 0.8f, Coat.Fur, 0.03f);
        Body.AddArms(ref s, stance, Coat.SecondCloth, 0.15f);

        s.Point = stance.ToHead(s.Point);
        Body.AddHead(ref s, 0.40f, Body.GetBrows(stance.Pose.Mood, 0.6f));
        s.AddEllipsoid(0, 1.74f, 0.2f, 0.33f, 0.26f, 0.27f, Coat.Hair, 0.04f);
        s.AddCapsule(Vec(0, 1.62f, 0.34f), Vec(0, 1.22f, 0.46f), 0.17f, 0.05f, Coat.Hair, 0.06f);
        s.AddCapsule(Vec(0, 1.3f, 0.45f), Vec(0, 1.26f, 0.46f), 0.08f, 0.08f, Coat.Gold);
        // The maximum of two distances keeps what lies in both: the part of the ellipsoid above y
        // 2.09, which leaves the face free.
        s.Add(MathF.Max(Ellipsoid(s.Point, Vec(0, 2.06f, 0), Vec(0.47f, 0.50f, 0.47f)), 2.09f - s.Point.Y), Coat.Steel, 0.01f);
        s.AddRing(0, 2.11f, 0, 0.455f, 0.045f, Coat.Gold, 0.01f);
        // A quarter turn about Z stands the ring upright from brow to neck, and the cut at 2.1
        // leaves the crest.
        s.Add(MathF.Max(Ring(TurnZ(s.Point - Vec(0, 2.08f, 0), MathF.PI / 2), default, 0.49f, 0.04f), 2.1f - s.Point.Y), Coat.Gold, 0.01f);
        s.AddCapsule(Vec(0, 2.1f, 0.46f), Vec(0, 1.9f, 0.46f), 0.04f, 0.03f, Coat.Gold);
        s.AddCapsule(Vec(0, 2.54f, 0), Vec(0, 2.72f, 0), 0.07f, 0.02f, Coat.Gold);
    }
}
