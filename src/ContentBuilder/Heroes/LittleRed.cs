/*
 * Carves the figure by adding solids to one shape, and Design carries Carve together with the
 * colors and the places of the hands. Carve goes from the legs outwards through skirt, apron and
 * bodice to cloak and arms. Then it replaces s.Point by the same point seen from the head, so that
 * hood, face and hair follow the pose. AddHood, Face and AddHair all rely on that change, and the
 * hood has to be hollowed before the face and hair are put into it.
 */
using static ContentBuilder.Forms;

namespace ContentBuilder;

/// <summary>Pointed hood, cloak and a basket.</summary>
public static class LittleRed
{
    public static readonly HeroDesign Design = new(
        "LittleRed",
        [0xF6CFAC, 0xCB1F26, 0xFBEFD6, 0xE0A93A, 0x6A3A1E, 0x0B1620, 0xFFF7E6, 0x3E5A7A, 0xC9D3D6, 0x5C3620, 0xC98F3F, 0xF0A084, 0xB8342C,
            0x8E1420, 0xF7E07A, 0x8C6B4A],
        new(new(-0.42f, 1.16f, 0.44f, null, new(-0.5f, 1, 0.2f)), new(0.58f, 1.10f, 0.46f, Things.Basket)),
        Carve);

    private static void Carve(ref Shape s, Stance stance)
    {
        Body.AddLegs(ref s, Coat.White, Coat.Leather, 0.52f, 0.115f, 0.16f);
        Body.AddSkirt(ref s, Coat.Accent, 0.54f, 0.56f, 0.24f, 1.15f, 11, 0.045f);
        Body.AddTorso(ref s, Coat.White, 0.25f, 0.18f);
        var angle = Around(s.Point);
        // Repeats the 11 folds and the depth 0.045 of the skirt, so that the apron lies in the
        // same waves. The clamp lets them fade towards the waist: none at Y = 1.15, half at 0.85,
        // full from 0.55 down.
        var apron = Cone(s.Point, 0.64f, 1.12f, 0.53f, 0.26f, 0.04f)
            - 0.045f * Math.Clamp((1.15f - s.Point.Y) / 0.6f, 0, 1) * Body.Folds(angle, 11);
        // The larger of two values keeps only what lies in both: the cone and a front sector of
        // 0.7 to each side. The 0.4 turns the angle into a rough length, comparable with the
        // distance.
        s.Add(MathF.Max(apron - 0.03f, (MathF.Abs(angle) - 0.7f) * 0.4f) * 0.8f, Coat.SecondCloth);
        // A dark laced bodice.
        s.Add(MathF.Max(Capsule(s.Point, Vec(0, 1.08f, 0), Vec(0, 1.25f, 0), 0.275f, 0.27f), s.Point.Y - 1.34f), Coat.Leather, 0.01f);
        // Laces at the front only. The folded X and the sine give two mirrored zigzags that cross
        // at X = 0 each time the sine is zero, about every 0.11 in height.
        if (s.Point.Z > 0)
            s.Stain(MathF.Abs(MathF.Abs(s.Point.X) - 0.06f * MathF.Abs(MathF.Sin(s.Point.Y * 28))) - 0.013f, Coat.White, Coat.Leather);

        Body.AddCloak(ref s, Coat.Cloth, Coat.ThirdCloth, 0.70f, 0.30f, 1.58f, 0.72f, 9, 0.05f, 0.42f);
        s.AddEllipsoid(0, 1.5f, 0, 0.36f, 0.14f, 0.31f, Coat.Cloth, 0.05f);
        Body.AddArms(ref s, stance, Coat.White, 0.105f, cuff: Coat.Cloth, flare: 0.02f);
        var half = s.Point with { X = MathF.Abs(s.Point.X) };
        s.Add(Ellipsoid(TurnZ(half - Vec(0.09f, 1.52f, 0.34f), 0.3f), default, Vec(0.1f, 0.06f, 0.045f)), Coat.Gold);
        s.AddBall(0, 1.53f, 0.36f, 0.05f, Coat.Gold);

        // From here on everything is measured in the space of the head; a part of the body added
        // below would turn with it.
        s.Point = stance.ToHead(s.Point);
        AddHood(ref s);
        new Face(stance.Pose.Mood)
        {
            Radius = 0.37f,
            Gentle = true,
            Ears = false,
            Nose = 0.042f,
            BrowWidth = 0.02f,
            Grim = -0.6f
        }.Add(ref s);
        AddHair(ref s);
    }

    private static void AddHood(ref Shape s)
    {
        var p = s.Point;
        var creases = 0.012f * Body.Folds(p.Y * 0.8f + p.Z * 1.1f, 22);
        s.Add((Ellipsoid(p, Vec(0, 2.0f, -0.07f), Vec(0.52f, 0.55f, 0.49f)) - creases) * 0.9f, Coat.Cloth, 0.05f);
        s.Add((Capsule(p, Vec(0, 2.38f, -0.1f), Vec(0, 2.84f, -0.26f), 0.25f, 0.07f) - creases) * 0.9f, Coat.Cloth, 0.14f);
        s.AddCapsule(Vec(0, 2.84f, -0.26f), Vec(0.03f, 2.92f, -0.42f), 0.075f, 0.03f, Coat.Cloth, 0.05f);
        // Hollows the hood for the face. Done after the last solid of the hood and before face and
        // hair, which would otherwise be cut as well.
        s.CutAway(Ellipsoid(p, Vec(0, 1.95f, 0.42f), Vec(0.37f, 0.44f, 0.42f)), 0.04f, Coat.ThirdCloth);
    }

    private static void AddHair(ref Shape s)
    {
        var half = s.Point with { X = MathF.Abs(s.Point.X) };
        var strands = 0.01f * Body.Folds(half.X - half.Y * 0.5f, 60);
        s.Add((Capsule(half, Vec(0.05f, 2.28f, 0.20f), Vec(0.31f, 2.05f, 0.19f), 0.09f, 0.07f) - strands) * 0.88f, Coat.Hair, 0.015f);
        // Braids with ribbons lie on the shoulders.
        var braid = 0.016f * MathF.Abs(MathF.Sin(s.Point.Y * 34));
        // Both pieces of the braid share the point at Y = 1.66 and the radius 0.075 there; change
        // them together or a step appears.
        s.Add((Capsule(half, Vec(0.32f, 2.05f, 0.18f), Vec(0.29f, 1.66f, 0.33f), 0.075f, 0.075f) - braid) * 0.88f, Coat.Hair, 0.015f);
        s.Add((Capsule(half, Vec(0.29f, 1.66f, 0.33f), Vec(0.25f, 1.38f, 0.39f), 0.075f, 0.05f) - braid) * 0.88f, Coat.Hair, 0.015f);
        s.Add(Ball(half, Vec(0.255f, 1.42f, 0.39f), 0.068f), Coat.Gold);
    }
}
