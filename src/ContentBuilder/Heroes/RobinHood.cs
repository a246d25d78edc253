/*
 * Builds the figure from simple solids, added one after the other to a Shape that holds the point
 * in question. Design ties the palette and the usual pose to Carve, which adds legs, tunic, quiver
 * and arms in the space of the body, then moves the point into that of the head and adds face,
 * hair, beard and hat. Later parts read the same point, so a helper that bends it works on a copy
 * or puts it back.
 */
using static ContentBuilder.Forms;

namespace ContentBuilder;

/// <summary>A pointed hat with a long feather, bow and quiver.</summary>
public static class RobinHood
{
    public static readonly HeroDesign Design = new(
        "RobinHood",
        [0xE8B68E, 0x2F9139, 0x8A5F38, 0xE6AE3A, 0x8A4A20, 0x0B1620, 0xFFF4DB, 0xD63A2A, 0xC9D3D6, 0x6A3F22, 0x9A6432, 0xDC9070, 0xA8524A,
            0x1F6A2E, 0xF7E07A, 0xD8C48E],
        new(new(-0.50f, 1.04f, 0.34f, Things.Arrow, new(-0.55f, 1, 0.25f)), new(0.78f, 1.42f, 0.34f, Things.Bow)) { HeadNod = -0.18f },
        Carve);

    private static void Carve(ref Shape s, Stance stance)
    {
        Body.AddLegs(ref s, Coat.Fur, Coat.Leather, 0.66f, 0.15f, 0.19f);
        AddTunic(ref s);
        AddQuiver(ref s);
        Body.AddArms(ref s, stance, Coat.Cloth, 0.125f, cuff: Coat.Leather, flare: 0.012f);

        // What follows is measured in the space of the head and moves with it; parts of the body
        // must come before, since the point is not set back.
        s.Point = stance.ToHead(s.Point);
        new Face(stance.Pose.Mood) { Grim = 0.1f, Nose = 0.06f, BrowWidth = 0.028f }.Add(ref s);
        Headwear.AddHair(ref s, Coat.Hair, 0.425f);
        AddGoatee(ref s);
        AddHat(ref s);
    }

    private static void AddTunic(ref Shape s)
    {
        // The hem is cut into leaves.
        var leaves = 0.075f * MathF.Abs(MathF.Sin(Around(s.Point) * 5));
        var p = s.Point;
        // A lower point sees a lower part of the skirt, so the hem rises by up to 0.075, in ten
        // arches, as the sine is taken of five times the angle. The point is put back before the
        // torso, which must stay straight.
        s.Point = p with { Y = p.Y - leaves };
        Body.AddSkirt(ref s, Coat.Cloth, 0.47f, 0.58f, 0.31f, 1.1f, 10, 0.03f, 0.9f);
        s.Point = p;
        Body.AddTorso(ref s, Coat.Cloth, 0.30f, 0.23f);
        Body.AddBelt(ref s, Coat.Leather, 1.0f, 0.335f, 0.05f);
        s.AddBox(0.24f, 0.90f, 0.30f, 0.085f, 0.09f, 0.06f, Coat.Leather, 0.03f);
        s.AddCapsule(Vec(-0.3f, 1.5f, 0.22f), Vec(0.26f, 1.06f, 0.33f), 0.035f, 0.035f, Coat.Leather, 0.01f);
        // A cowl in dark green with the same leaves.
        var cowl = Ellipsoid(p with { Y = p.Y - 0.6f * leaves }, Vec(0, 1.52f, 0), Vec(0.42f, 0.17f, 0.36f));
        s.Add((cowl - 0.012f * Body.Folds(Around(p), 12)) * 0.88f, Coat.ThirdCloth, 0.015f);
    }

    private static void AddQuiver(ref Shape s)
    {
        // Skips the work for points far from the quiver. The ball must hold all its parts: the
        // lower end reaches 0.57 + 0.12 = 0.69 from the centre, so a longer quiver needs a larger
        // radius.
        if (s.IsBeyond(Vec(-0.35f, 1.6f, -0.4f), 0.75f))
            return;
        s.AddCapsule(Vec(-0.12f, 1.08f, -0.40f), Vec(-0.40f, 1.74f, -0.36f), 0.12f, 0.145f, Coat.Leather, 0.01f);
        s.AddCapsule(Vec(-0.37f, 1.68f, -0.36f), Vec(-0.40f, 1.75f, -0.36f), 0.16f, 0.165f, Coat.Gold, 0.01f);
        for (var i = 0; i < 4; i++)
        {
            var foot = Vec(-0.46f + 0.06f * i, 1.74f, -0.40f + 0.07f * (i % 2));
            var tip = foot + Vec(-0.14f + 0.03f * i, 0.36f + 0.05f * (i % 2), -0.02f);
            s.AddCapsule(foot, tip, 0.022f, 0.022f, Coat.Wood);
            s.AddCapsule(Vector3.Lerp(foot, tip, 0.55f), tip, 0.05f, 0.06f, i % 2 == 0 ? Coat.Accent : Coat.White, 0.01f);
        }
    }

    private static void AddGoatee(ref Shape s)
    {
        // With x folded to its absolute value, one capsule makes both halves of the moustache.
        var half = s.Point with { X = MathF.Abs(s.Point.X) };
        s.Add(Capsule(half, Vec(0.015f, 1.82f, 0.40f), Vec(0.13f, 1.80f, 0.37f), 0.03f, 0.014f), Coat.Hair, 0.008f);
        s.AddCapsule(Vec(0, 1.67f, 0.35f), Vec(0, 1.55f, 0.41f), 0.09f, 0.025f, Coat.Hair, 0.03f);
    }

    private static void AddHat(ref Shape s)
    {
        var hat = TurnX(s.Point - Vec(0, 2.24f, 0), -0.12f);
        // The brim is turned up behind and runs into a point in front.
        var brim = hat with { Y = hat.Y - 0.32f * MathF.Max(0, -hat.Z - 0.05f) - 0.12f * MathF.Abs(hat.X) };
        // The larger of two distances keeps what both solids share: a capsule narrowing from 0.49
        // to 0.14 towards the front, cut to a slab 0.07 thick. Taking off 0.012 swells it a little
        // and rounds the rim.
        s.Add(MathF.Max(Capsule(brim, Vec(0, 0, -0.08f), Vec(0, 0, 0.38f), 0.49f, 0.14f), MathF.Abs(brim.Y) - 0.035f) * 0.82f - 0.012f,
            Coat.ThirdCloth, 0.02f);
        var crown = 0.012f * Body.Folds(hat.Z + hat.Y, 16);
        s.Add((Ellipsoid(hat, Vec(0, 0.12f, -0.04f), Vec(0.37f, 0.29f, 0.42f)) - crown) * 0.9f, Coat.Cloth, 0.03f);
        s.Add(Ring(hat, Vec(0, 0.055f, -0.03f), 0.385f, 0.04f), Coat.Leather, 0.01f);
        // Given in the space of the head, not of the hat, so the feather must be moved as well if
        // the hat is.
        Headwear.AddFeather(ref s, Vec(0.36f, 2.30f, 0.08f), Vec(0.56f, 2.72f, -0.14f), Vec(0.62f, 2.98f, -0.52f), 0.08f,
            Coat.Accent, Coat.White);
    }
}
