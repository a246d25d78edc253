/*
 * Builds Little Red: gown, apron and arms in body space, then hood, face and hair in head space.
 * The hood is a solid form that is hollowed out in front, and the head is set into the hollow.
 * Hood, cut, head and hair therefore have to keep this order.
 */
using System.Numerics;
using static Tools.ContentBuilder.Forms;

namespace Tools.ContentBuilder;

/// <summary>Pointed hood and a basket.</summary>
public static class LittleRed
{
    public static readonly HeroDesign Design = new(
        "LittleRed",
        [0xF0C8A4, 0xC11F26, 0xF3E3C0, 0xC98F3F, 0x5C3620, 0x0B1620, 0xFFF4DB, 0x3A2A38, 0xC9D3D6, 0x5C3620, 0xC98F3F, 0xE09A80, 0xB8443C, 0x7A4A5A, 0xF7E07A, 0x8C6B4A],
        new(new(-0.2f, 1.12f, 0.52f), new(0.54f, 1.06f, 0.54f, Things.Basket)),
        Carve);

    private static void Carve(ref Shape s, Stance stance)
    {
        Body.AddGown(ref s, Coat.Cloth, 0.66f, 0.34f, 1.6f, 7, 0.035f);
        s.AddBox(0, 0.72f, 0.52f, 0.2f, 0.5f, 0.16f, Coat.SecondCloth, 0.06f, 0.03f);
        s.AddBall(0, 1.56f, 0.34f, 0.075f, Coat.Gold);
        Body.AddArms(ref s, stance, Coat.Cloth);

        s.Point = stance.ToHead(s.Point);
        s.AddEllipsoid(0, 2.02f, -0.06f, 0.54f, 0.55f, 0.50f, Coat.Cloth, 0.05f);
        s.AddCapsule(Vec(0, 2.42f, -0.1f), Vec(0, 2.86f, -0.30f), 0.24f, 0.05f, Coat.Cloth, 0.12f);
        // Reaches back to z 0.04, deep into where the head will be; after AddHead it would take
        // the face away.
        s.CutAway(Ellipsoid(s.Point, Vec(0, 1.98f, 0.42f), Vec(0.36f, 0.42f, 0.38f)), 0.05f, Coat.Cloth);
        // No brows in the usual mood; other moods show them.
        Body.AddHead(ref s, 0.375f, stance.Pose.Mood == Mood.Usual ? null : Body.GetBrows(stance.Pose.Mood, 0), ears: false);
        s.AddEllipsoid(0, 2.22f, 0.17f, 0.30f, 0.13f, 0.22f, Coat.Hair, 0.03f);
        // The two braids are written out one by one, with X as the only difference.
        s.AddCapsule(Vec(0.3f, 2.05f, 0.24f), Vec(0.28f, 1.62f, 0.36f), 0.07f, 0.05f, Coat.Hair, 0.03f);
        s.AddCapsule(Vec(-0.3f, 2.05f, 0.24f), Vec(-0.28f, 1.62f, 0.36f), 0.07f, 0.05f, Coat.Hair, 0.03f);
    }
}
