/*
 * Builds the Invisible Man: coat, scarf and arms in body space, then bandaged head, glasses and
 * hat in head space. Body.AddHead isn't used, as he shows neither ears nor eyes; a rippled
 * ellipsoid and a small ball for the nose take its place. For that reason the mood of the pose
 * doesn't change his face.
 */
using System.Numerics;
using static Tools.ContentBuilder.Forms;

namespace Tools.ContentBuilder;

/// <summary>Bandages, round dark glasses, hat and scarf.</summary>
public static class InvisibleMan
{
    public static readonly HeroDesign Design = new(
        "InvisibleMan",
        [0xEFE6D0, 0x6E7F8C, 0x5CADCE, 0xE0A93A, 0x3A4650, 0x0B1620, 0xFFF4DB, 0x5CADCE, 0x9FD6EA, 0x3A2A28, 0x4A3022, 0xD8CDB4, 0xB0A890, 0x4E5C68, 0x9FD6EA, 0x3A4650],
        new(new(-0.46f, 1.16f, 0.5f), new(0.72f, 1.64f, 0.34f)),
        Carve);

    private static void Carve(ref Shape s, Stance stance)
    {
        Body.AddGown(ref s, Coat.Cloth, 0.62f, 0.38f, 1.55f, 6, 0.025f);
        s.AddBox(0.06f, 0.78f, 0.52f, 0.014f, 0.5f, 0.12f, Coat.Ink, 0.01f);
        s.AddRing(0, 1.04f, 0, 0.44f, 0.05f, Coat.Hair, 0.01f);
        s.AddBall(0.05f, 1.04f, 0.46f, 0.07f, Coat.Gold);
        var half = s.Point with { X = MathF.Abs(s.Point.X) };
        // Mirrored X makes two lapels of one box, leaning against each other.
        s.Add(Box(TurnZ(half - Vec(0.2f, 1.5f, 0.30f), -0.5f), Vec(0.11f, 0.22f, 0.06f), 0.03f), Coat.Hair, 0.02f);
        s.AddRing(0, 1.62f, 0, 0.25f, 0.11f, Coat.SecondCloth, 0.03f);
        s.AddCapsule(Vec(-0.16f, 1.56f, 0.3f), Vec(-0.24f, 1.02f, 0.50f), 0.09f, 0.11f, Coat.SecondCloth, 0.04f);
        Body.AddArms(ref s, stance, Coat.Cloth, hand: Coat.Hair);

        var p = s.Point = stance.ToHead(s.Point);
        half = p with { X = MathF.Abs(p.X) };
        // The cosine repeats about every 0.157 in height, which makes the bands. The part with X
        // slants them, now one way, now the other; it needs the unmirrored point, or both halves
        // would match.
        var wraps = 0.014f * MathF.Cos((p.Y + 0.35f * p.X * MathF.Sin(p.Y * 6)) * 40);
        s.Add(Ellipsoid(p, Vec(0, 1.98f, 0), Vec(0.39f, 0.42f, 0.39f)) * 0.9f - wraps, Coat.Skin, 0.03f);
        s.AddBall(0, 1.93f, 0.40f, 0.06f, Coat.Skin, 0.05f);
        s.Add(Ring(TurnX(half - Vec(0.16f, 2.02f, 0.36f), MathF.PI / 2), default, 0.10f, 0.03f), Coat.Gold);
        s.Add(Ellipsoid(half, Vec(0.16f, 2.02f, 0.365f), Vec(0.1f, 0.1f, 0.045f)), Coat.Ink);
        s.AddCapsule(Vec(-0.05f, 2.03f, 0.4f), Vec(0.05f, 2.03f, 0.4f), 0.02f, 0.02f, Coat.Gold);

        // Brim, crown and band share this point, with its origin at y 2.25 and a slight tilt, so
        // they stay together when the hat is moved.
        var hat = TurnX(p - Vec(0, 2.25f, 0), 0.06f);
        s.Add(Cone(hat, -0.03f, 0.04f, 0.66f, 0.64f, 0.03f), Coat.Hair, 0.02f);
        s.Add(Cone(hat, 0, 0.42f, 0.43f, 0.35f, 0.08f), Coat.Hair, 0.05f);
        s.Add(Cone(hat, 0.04f, 0.14f, 0.445f, 0.43f, 0.02f), Coat.SecondCloth, 0.01f);
        // The crease must be cut after the crown is there. It reaches down to 2.62, about 0.05
        // below the crown's top.
        s.CutAway(Ellipsoid(p, Vec(0, 2.74f, 0.05f), Vec(0.08f, 0.12f, 0.4f)), 0.08f);
    }
}
