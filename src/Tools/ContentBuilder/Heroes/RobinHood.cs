/*
 * Builds one hero from a name, a palette, two placed points, the second with the bow, and Carve,
 * which Design passes on as a delegate. Carve adds solids to the shape it gets by reference, gown
 * and quiver first. Then it replaces s.Point with the head's view of that point, so whatever is
 * added later follows the head.
 */
using System.Numerics;
using static Tools.ContentBuilder.Forms;

namespace Tools.ContentBuilder;

/// <summary>Feathered hat, bow and quiver.</summary>
public static class RobinHood
{
    public static readonly HeroDesign Design = new(
        "RobinHood",
        [0xE2B48C, 0x2E8436, 0x7A5230, 0xE0A93A, 0x6B3B1E, 0x0B1620, 0xFFF4DB, 0xC93A2C, 0xC9D3D6, 0x5C3620, 0x8A5A30, 0xD08A6C, 0xB0584A, 0x245F2C, 0xF7E07A, 0x8C6B4A],
        new(new(-0.32f, 1.14f, 0.44f), new(0.78f, 1.46f, 0.36f, Things.Bow)),
        Carve);

    private static void Carve(ref Shape s, Stance stance)
    {
        Body.AddGown(ref s, Coat.SecondCloth, 0.56f, 0.34f, 1.0f, 8, 0.02f);
        s.AddCone(0.62f, 1.58f, 0.52f, 0.30f, Coat.Cloth, 0.02f, 0.06f);
        s.AddRing(0, 1.02f, 0, 0.40f, 0.05f, Coat.Leather, 0.01f);
        s.AddBall(0, 1.02f, 0.42f, 0.07f, Coat.Gold);
        s.AddEllipsoid(0, 1.56f, 0, 0.42f, 0.13f, 0.37f, Coat.Cloth, 0.05f);
        s.AddCapsule(Vec(-0.18f, 1.1f, -0.42f), Vec(-0.42f, 1.72f, -0.36f), 0.13f, 0.15f, Coat.Leather);
        // Three arrows, each set 0.07 further along x than the last; their tips are 0.08 apart, so
        // they fan out slightly. Only the middle one, i = 1, takes the accent colour.
        for (var i = 0; i < 3; i++)
            s.AddCapsule(Vec(-0.42f + 0.07f * i, 1.7f, -0.38f + 0.04f * i), Vec(-0.55f + 0.08f * i, 2.12f, -0.38f + 0.05f * i), 0.03f, 0.06f, i == 1 ? Coat.Accent : Coat.White);
        Body.AddArms(ref s, stance, Coat.Cloth);

        s.Point = stance.ToHead(s.Point);
        Body.AddHead(ref s, 0.39f, Body.GetBrows(stance.Pose.Mood, 0.3f));
        s.AddEllipsoid(0, 1.72f, 0.24f, 0.15f, 0.11f, 0.17f, Coat.Hair, 0.05f);
        s.AddEllipsoid(0, 2.04f, -0.1f, 0.42f, 0.34f, 0.38f, Coat.Hair, 0.03f);
        // Brim, crown and band are measured from this tilted point, so they lean as one and their
        // centres are offsets from the hat's middle.
        var hat = TurnX(s.Point - Vec(0, 2.22f, 0.02f), -0.10f);
        s.Add(Ellipsoid(hat, Vec(0, 0, 0.1f), Vec(0.48f, 0.09f, 0.62f)), Coat.Cloth, 0.03f);
        s.Add(Ellipsoid(hat, Vec(0, 0.15f, -0.06f), Vec(0.37f, 0.26f, 0.42f)), Coat.Cloth, 0.05f);
        s.Add(Ring(hat, Vec(0, 0.06f, -0.03f), 0.38f, 0.035f), Coat.SecondCloth, 0.01f);
        // The feather is placed in head space without the tilt. Its two halves share an end and
        // the radius 0.085 there; change both together.
        s.AddCapsule(Vec(0.33f, 2.32f, 0.05f), Vec(0.50f, 2.72f, -0.22f), 0.04f, 0.085f, Coat.Accent, 0.02f);
        s.AddCapsule(Vec(0.50f, 2.72f, -0.22f), Vec(0.52f, 2.94f, -0.5f), 0.085f, 0.015f, Coat.Accent, 0.02f);
    }
}
