/*
 * Builds Jekyll and lends his clothes to Hyde. Carve adds suit and arms in body space, moves
 * s.Point to head space, then adds face, hair and hat. AddSuit and AddHatAndHair don't move the
 * point themselves, so the caller must have it in the right space before each call.
 */
using System.Numerics;
using static Tools.ContentBuilder.Forms;

namespace Tools.ContentBuilder;

/// <summary>Top hat, white shirt front, a cane; the gentleman.</summary>
public static class Jekyll
{
    public static readonly HeroDesign Design = new(
        "Jekyll",
        [0xE8C6A4, 0x35404A, 0x59A858, 0xE0A93A, 0x2A2320, 0x0B1620, 0xFFF4DB, 0x59A858, 0xC9D3D6, 0x3A2A28, 0x4A3022, 0xD8987A, 0xB0685A, 0x55626E, 0x7FD36A, 0x8C6B4A],
        new(new(-0.56f, 1.1f, 0.48f, Things.Cane), new(0.62f, 1.5f, 0.42f, Things.Flask)),
        Carve);

    private static void Carve(ref Shape s, Stance stance)
    {
        AddSuit(ref s);
        Body.AddArms(ref s, stance, Coat.Cloth);
        s.Point = stance.ToHead(s.Point);
        Body.AddHead(ref s, 0.395f, Body.GetBrows(stance.Pose.Mood, 0.1f));
        AddHatAndHair(ref s);
    }

    /// <summary>
    /// Expects the body's point, so call it before the move to the head.
    /// </summary>
    public static void AddSuit(ref Shape s)
    {
        Body.AddGown(ref s, Coat.Cloth, 0.62f, 0.37f, 1.56f, 7, 0.03f);
        s.AddBox(0, 1.2f, 0.38f, 0.11f, 0.36f, 0.08f, Coat.White, 0.03f, 0.02f);
        s.AddEllipsoid(0, 1.54f, 0, 0.44f, 0.13f, 0.38f, Coat.Cloth, 0.05f);
        s.AddEllipsoid(0, 1.52f, 0.36f, 0.14f, 0.07f, 0.07f, Coat.SecondCloth);
    }

    /// <summary>
    /// Expects the head's point. Its heights suit the skull of Body.AddHead, whose middle is at y
    /// 1.97.
    /// </summary>
    public static void AddHatAndHair(ref Shape s)
    {
        s.AddEllipsoid(0, 2.06f, -0.1f, 0.43f, 0.33f, 0.38f, Coat.Hair, 0.03f);
        // One ellipsoid on the mirrored point gives both sideburns.
        s.Add(Ellipsoid(s.Point with { X = MathF.Abs(s.Point.X) }, Vec(0.37f, 1.86f, 0.1f), Vec(0.08f, 0.2f, 0.12f)), Coat.Hair, 0.03f);
        s.AddCone(2.2f, 2.27f, 0.62f, 0.60f, Coat.Cloth, 0.01f, 0.03f);
        s.AddCone(2.24f, 2.82f, 0.37f, 0.42f, Coat.Cloth, 0.02f, 0.04f);
        // The crown widens upwards and is about 0.373 to 0.384 wide behind the band, so the band
        // stands out by some 0.02.
        s.AddCone(2.28f, 2.40f, 0.395f, 0.40f, Coat.SecondCloth, 0.01f, 0.02f);
    }
}
