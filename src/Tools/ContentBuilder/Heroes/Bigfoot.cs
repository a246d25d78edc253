/*
 * Builds Bigfoot, whose fur is a ripple taken off the distance instead of a form of its own. Carve
 * joins trunk, legs, feet and both long arms, roughens them in one step, and only then adds the
 * smooth chest. After the move to head space the same ripple is used again on skull and crest,
 * while the face stays smooth. AddLongArm stands in for the shared arms of Body and leaves s.Point
 * as it found it.
 */
using System.Numerics;
using static Tools.ContentBuilder.Forms;

namespace Tools.ContentBuilder;

/// <summary>A cone of a head, long arms, fur all over.</summary>
public static class Bigfoot
{
    public static readonly HeroDesign Design = new(
        "Bigfoot",
        [0xB58A64, 0x6A3F22, 0x7E4E2C, 0xE0A93A, 0x4A2A14, 0x0B1620, 0xFFF4DB, 0x4F7A3A, 0xC9D3D6, 0x5C3620, 0x7A5230, 0x9C7250, 0x6A3A2A, 0x5C3620, 0xF7E07A, 0x6A3F22],
        new(new(-0.84f, 0.74f, 0.36f, null, new(0, -1, 0.3f)), new(0.84f, 0.74f, 0.36f, null, new(0, -1, 0.3f))),
        Carve);

    private static void Carve(ref Shape s, Stance stance)
    {
        var p = s.Point;
        var half = p with { X = MathF.Abs(p.X) };
        var angle = Around(p);
        // The ripple is at most 0.036 deep. It is worked out once from the body's point, before
        // the head turns.
        var fur = 0.022f * MathF.Sin(angle * 17 + MathF.Sin(p.Y * 9) * 2) * MathF.Sin(p.Y * 15 + angle * 3) + 0.014f * MathF.Sin(angle * 31 + p.Y * 23);
        s.AddEllipsoid(0, 1.28f, 0, 0.62f, 0.78f, 0.48f, Coat.Cloth, 0.1f);
        s.Add(Capsule(half, Vec(0.28f, 0.8f, 0), Vec(0.32f, 0.40f, 0.06f), 0.26f, 0.2f), Coat.Cloth, 0.12f);
        s.Add(Ellipsoid(half, Vec(0.34f, 0.36f, 0.24f), Vec(0.24f, 0.12f, 0.36f)), Coat.SecondCloth, 0.05f);
        AddLongArm(ref s, stance.Left);
        AddLongArm(ref s, stance.Right);
        // This changes the whole shape so far, hands included. A part added above this step gets
        // fur, a part added below it stays smooth.
        s.Distance = (s.Distance - fur) * 0.8f;
        s.AddEllipsoid(0, 1.34f, 0.36f, 0.34f, 0.42f, 0.16f, Coat.SecondCloth, 0.08f);

        p = s.Point = stance.ToHead(s.Point);
        // The mirrored point has to be taken anew, since the old one still belongs to the body.
        half = p with { X = MathF.Abs(p.X) };
        s.Add((Ellipsoid(p, Vec(0, 2.16f, 0.08f), Vec(0.44f, 0.50f, 0.42f)) - fur) * 0.8f, Coat.Cloth, 0.14f);
        s.Add((Capsule(p, Vec(0, 2.5f, 0), Vec(0, 2.80f, -0.08f), 0.2f, 0.05f) - fur) * 0.8f, Coat.SecondCloth, 0.14f);
        s.AddEllipsoid(0, 2.08f, 0.34f, 0.30f, 0.28f, 0.2f, Coat.Skin, 0.05f);
        s.AddEllipsoid(0, 1.96f, 0.44f, 0.2f, 0.13f, 0.14f, Coat.Skin, 0.06f);
        s.Add(Ellipsoid(half, Vec(0.13f, 2.16f, 0.50f), Vec(0.045f, 0.06f, 0.04f)), Coat.Ink);
        // Inner ends sink and outer ends rise by this much: an angry 1.2 gives 0.048, so the brows
        // run from 2.222 up to 2.318.
        var grim = Body.GetBrows(stance.Pose.Mood, 0.2f) * 0.04f;
        s.Add(Capsule(half, Vec(0.03f, 2.27f - grim, 0.50f), Vec(0.24f, 2.27f + grim, 0.42f), 0.05f, 0.04f), Coat.Hair, 0.03f);
        s.AddEllipsoid(0, 2.03f, 0.58f, 0.07f, 0.04f, 0.03f, Coat.Ink);
        s.Add(Capsule(half, Vec(0, 1.90f, 0.565f), Vec(0.1f, 1.92f, 0.53f), 0.015f, 0.015f), Coat.Ink);
    }

    /// <summary>
    /// The upper arm starts at a shoulder of its own, 0.54 from the middle, and not at
    /// arm.Shoulder.
    /// </summary>
    private static void AddLongArm(ref Shape s, Arm arm)
    {
        s.AddCapsule(Vec(arm.Side * 0.54f, 1.72f, 0), arm.Elbow, 0.23f, 0.19f, Coat.Cloth, 0.12f);
        s.AddCapsule(arm.Elbow, arm.Hand.At, 0.19f, 0.15f, Coat.SecondCloth, 0.08f);
        var body = s.Point;
        s.Point = arm.ToHand(body);
        arm.Hand.Thing?.Invoke(ref s);
        s.AddBall(0, 0, 0, 0.17f, Coat.Skin, 0.06f);
        // Without this the next arm would be measured from inside this hand.
        s.Point = body;
    }
}
