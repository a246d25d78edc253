/*
 * Builds a hero whose Design joins palette, points and lens with the Carve delegate. Carve works
 * in two spaces: coat, cape and arms are placed by the body's point, then s.Point is turned into
 * head space for face, pipe and cap. A solid moved across that assignment changes what it follows
 * when the pose changes.
 */
using System.Numerics;
using static Tools.ContentBuilder.Forms;

namespace Tools.ContentBuilder;

/// <summary>Two-peaked cap, cape, pipe and lens.</summary>
public static class SherlockHolmes
{
    public static readonly HeroDesign Design = new(
        "SherlockHolmes",
        [0xEBC7A2, 0x8A6A34, 0xCFAC2D, 0xE0A93A, 0x4A3422, 0x0B1620, 0xFFF4DB, 0x6B4F25, 0xC9E3E6, 0x5C3620, 0x4A2A1A, 0xD8987A, 0xB0685A, 0x6B4F25, 0xF7E07A, 0x8C6B4A],
        new(new(-0.58f, 1.46f, 0.5f, Things.Lens), new(0.22f, 1.24f, 0.56f)),
        Carve);

    private static void Carve(ref Shape s, Stance stance)
    {
        Body.AddGown(ref s, Coat.Cloth, 0.60f, 0.36f, 1.5f, 6, 0.02f);
        // The cosine pushes the cape out and in by 0.012, in ten folds around. The factor of the
        // angle must stay whole, or the folds would not meet where the angle wraps. Scaling by 0.9
        // makes the field less steep but leaves its zero level in place.
        s.Add((Cone(s.Point, 1.06f, 1.62f, 0.60f, 0.28f, 0.06f) - 0.012f * MathF.Cos(Around(s.Point) * 10)) * 0.9f, Coat.SecondCloth, 0.02f);
        s.AddRing(0, 1.6f, 0, 0.25f, 0.07f, Coat.Accent, 0.02f);
        s.AddBox(0, 0.75f, 0.5f, 0.012f, 0.5f, 0.12f, Coat.Ink, 0.01f);
        s.AddBall(0.1f, 0.95f, 0.50f, 0.035f, Coat.Gold);
        s.AddBall(0.1f, 0.72f, 0.54f, 0.035f, Coat.Gold);
        Body.AddArms(ref s, stance, Coat.Cloth);

        s.Point = stance.ToHead(s.Point);
        Body.AddHead(ref s, 0.385f, Body.GetBrows(stance.Pose.Mood, 0.6f));
        s.AddCapsule(Vec(0.08f, 1.8f, 0.40f), Vec(0.22f, 1.72f, 0.60f), 0.03f, 0.03f, Coat.Wood);
        s.AddCapsule(Vec(0.22f, 1.70f, 0.60f), Vec(0.23f, 1.83f, 0.62f), 0.07f, 0.085f, Coat.Wood);
        s.AddEllipsoid(0, 2.05f, -0.1f, 0.41f, 0.32f, 0.36f, Coat.Hair, 0.02f);
        s.AddEllipsoid(0, 2.24f, 0, 0.44f, 0.30f, 0.46f, Coat.SecondCloth, 0.03f);
        s.AddEllipsoid(0, 2.20f, 0.42f, 0.27f, 0.05f, 0.24f, Coat.Cloth, 0.03f);
        s.AddEllipsoid(0, 2.18f, -0.44f, 0.25f, 0.05f, 0.22f, Coat.Cloth, 0.03f);
        // Taking the absolute x mirrors one flap to both sides: a point at x = -0.36 is measured
        // as if at 0.36. The changed point is a copy, so s.Point stays as it was for the solids
        // below.
        s.Add(Ellipsoid(s.Point with { X = MathF.Abs(s.Point.X) }, Vec(0.36f, 2.30f, 0), Vec(0.10f, 0.25f, 0.2f)), Coat.Cloth, 0.03f);
        s.AddEllipsoid(0, 2.54f, 0, 0.13f, 0.06f, 0.06f, Coat.Accent, 0.02f);
        s.AddRing(0, 2.2f, 0, 0.435f, 0.03f, Coat.Accent, 0.01f);
    }
}
