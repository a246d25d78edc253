/*
 * Builds Hyde from Jekyll's suit, hat and hair, so a change to those shows on both figures.
 * Thicker arms, a larger head and bared teeth are his own. The suit needs the body's point and the
 * hat the head's, hence the move between them.
 */
using System.Numerics;
using static Tools.ContentBuilder.Forms;

namespace Tools.ContentBuilder;

/// <summary>Jekyll's other self: green skin, a crushed hat, fists raised.</summary>
public static class Hyde
{
    public static readonly HeroDesign Design = new(
        "Hyde",
        [0x59A858, 0x35404A, 0x7A2F3A, 0xE0A93A, 0x2A2320, 0x0B1620, 0xFFF4DB, 0x7FD36A, 0xC9D3D6, 0x3A2A28, 0x4A3022, 0x3F8A48, 0x2F5A34, 0x55626E, 0x7FD36A, 0x2A2320],
        new(new(-0.72f, 1.6f, 0.42f), new(0.72f, 1.3f, 0.5f)) { Lean = 0.2f, Mood = Mood.Angry },
        Carve);

    private static void Carve(ref Shape s, Stance stance)
    {
        Jekyll.AddSuit(ref s);
        Body.AddArms(ref s, stance, Coat.Cloth, 0.17f);
        s.Point = stance.ToHead(s.Point);
        // The pose is Angry, which gives 1.2; the usual value is the same, so he looks just as
        // grim without it.
        Body.AddHead(ref s, 0.41f, Body.GetBrows(stance.Pose.Mood, 1.2f));
        Jekyll.AddHatAndHair(ref s);
        s.Add(Capsule(s.Point with { X = MathF.Abs(s.Point.X) }, Vec(0, 1.79f, 0.385f), Vec(0.14f, 1.81f, 0.36f), 0.04f, 0.03f), Coat.White);
    }
}
