/*
 * Carves Beowulf from the boots up, one point of space at a time. Carve layers legs, mail, tunic,
 * belt, cloak, fur and arms in the body's space, then replaces the point with the one seen from
 * the head for face, beard and helmet. Nothing turns the point back, so body parts belong before
 * that step. Steps that read or stain the current paint rely on what has been added so far.
 */
using static ContentBuilder.Forms;

namespace ContentBuilder;

/// <summary>Crested helmet with eye guards, braided red beard, fur and a long axe.</summary>
public static class Beowulf
{
    public static readonly HeroDesign Design = new(
        "Beowulf",
        [0xE6B08A, 0x3D857E, 0x8C6B4A, 0xE3AC42, 0xC25C28, 0x0B1620, 0xFFF4DB, 0x22514C, 0xC3CED2, 0x6A3F22, 0x7A4A2A, 0xDA8A68, 0xA04C40,
            0x8A969C, 0xF7E07A, 0x9C6A40],
        new(new(-0.78f, 1.34f, 0.42f, Things.Axe), new(0.56f, 1.02f, 0.36f, Things.Nothing)),
        Carve);

    private static void Carve(ref Shape s, Stance stance)
    {
        Body.AddLegs(ref s, Coat.SecondCloth, Coat.Leather, 0.68f, 0.185f, 0.23f);
        var half = s.Point with { X = MathF.Abs(s.Point.X) };
        s.Add((Ring(half, Vec(0.23f, 0.69f, 0), 0.17f, 0.07f) - 0.03f * Body.Fur(half - Vec(0.23f, 0, 0), 9, 12)) * 0.8f, Coat.Fur);
        // Mail under the tunic.
        Body.AddSkirt(ref s, Coat.ThirdCloth, 0.50f, 0.56f, 0.38f, 1.05f, 6, 0.01f);
        // Bumps the mail by up to 0.01 either way, 24 waves around and one per 0.105 of height. It
        // changes the distance directly, so it must run while the mail is the latest form and only
        // where the mail gave the paint.
        if (s.Paint == Coat.ThirdCloth)
            s.Distance -= 0.010f * MathF.Sin(Around(s.Point) * 24) * MathF.Sin(s.Point.Y * 60);
        Body.AddSkirt(ref s, Coat.Cloth, 0.50f, 0.70f, 0.36f, 1.15f, 8, 0.03f);
        Body.AddTorso(ref s, Coat.Cloth, 0.37f, 0.30f);
        // A gold band from 0.725 to 0.795 in height, limited to Coat.Cloth so that legs and mail
        // at that height keep their paint.
        s.Stain(MathF.Abs(s.Point.Y - 0.76f) - 0.035f, Coat.Gold, Coat.Cloth);
        Body.AddBelt(ref s, Coat.Leather, 1.0f, 0.405f, 0.06f);
        Body.AddCloak(ref s, Coat.Accent, Coat.Leather, 0.70f, 0.40f, 1.5f, 1.7f, 8, 0.045f, 0.34f);
        // Fur 0.05 deep bends the distance more than the beard's comb of 0.014 does, hence the
        // stronger factor, 0.78 against 0.88.
        s.Add((Ellipsoid(s.Point, Vec(0, 1.5f, -0.03f), Vec(0.56f, 0.2f, 0.44f)) - 0.05f * Body.Fur(s.Point, 7, 18)) * 0.78f,
            Coat.Fur, 0.02f);
        Body.AddArms(ref s, stance, Coat.Skin, 0.155f, cuff: Coat.Leather, flare: 0.02f);

        s.Point = stance.ToHead(s.Point);
        new Face(stance.Pose.Mood) { Radius = 0.40f, Grim = 0.7f, Nose = 0.078f, Mouth = false, BrowWidth = 0.04f }.Add(ref s);
        AddBeard(ref s);
        AddHelmet(ref s);
    }

    private static void AddBeard(ref Shape s)
    {
        var half = s.Point with { X = MathF.Abs(s.Point.X) };
        var comb = 0.014f * Body.Folds(s.Point.X + 0.3f * s.Point.Z, 50);
        s.Add((Ellipsoid(s.Point, Vec(0, 1.74f, 0.15f), Vec(0.37f, 0.26f, 0.31f)) - comb) * 0.88f, Coat.Hair, 0.03f);
        s.Add((Capsule(s.Point, Vec(0, 1.62f, 0.34f), Vec(0, 1.36f, 0.44f), 0.18f, 0.10f) - comb) * 0.88f, Coat.Hair, 0.05f);
        // Two braids, each with a ring.
        var braid = 0.018f * MathF.Abs(MathF.Sin(s.Point.Y * 36));
        // The sine without its sign only swells the braid and repeats every 0.087 of height (π /
        // 36), so a braid 0.44 tall gets about five knots.
        s.Add((Capsule(half, Vec(0.17f, 1.64f, 0.34f), Vec(0.20f, 1.20f, 0.44f), 0.09f, 0.055f) - braid) * 0.88f, Coat.Hair, 0.015f);
        s.Add(Ball(half, Vec(0.20f, 1.21f, 0.44f), 0.066f), Coat.Gold);
        s.Add(Capsule(half, Vec(0.03f, 1.85f, 0.43f), Vec(0.24f, 1.74f, 0.37f), 0.062f, 0.028f) - comb * 0.5f, Coat.Hair, 0.008f);
    }

    private static void AddHelmet(ref Shape s)
    {
        var p = s.Point;
        var half = p with { X = MathF.Abs(p.X) };
        // Keeps the part of the egg above 2.12: at height 2.0 the second value is 0.12, which
        // counts as outside. The gold ring at 2.13 runs along the cut.
        s.Add(MathF.Max(Ellipsoid(p, Vec(0, 2.07f, 0), Vec(0.46f, 0.48f, 0.46f)), 2.12f - p.Y), Coat.Steel, 0.01f);
        s.AddRing(0, 2.13f, 0, 0.455f, 0.05f, Coat.Gold, 0.01f);
        // A boar's crest from front to back, bands to the sides.
        var crest = MathF.Max(Ring(TurnZ(p - Vec(0, 2.09f, 0), MathF.PI / 2), default, 0.50f, 0.058f), 2.12f - p.Y);
        // The angle is measured around the crest's own centre, at height 2.09, so the notches
        // follow its curve: 22 in a full turn, about half of them on the arch that is left.
        s.Add(crest - 0.012f * MathF.Cos(MathF.Atan2(p.Z, p.Y - 2.09f) * 22), Coat.Gold, 0.01f);
        s.Add(MathF.Max(Ring(TurnX(p - Vec(0, 2.09f, 0), MathF.PI / 2), default, 0.465f, 0.035f), 2.12f - p.Y), Coat.Gold, 0.01f);
        // Guards around the eyes and over the nose, plates over the cheeks.
        s.AddCapsule(Vec(0, 2.14f, 0.46f), Vec(0, 1.90f, 0.48f), 0.045f, 0.035f, Coat.Gold, 0.01f);
        s.Add(Ring(TurnX(half - Vec(0.165f, 2.02f, 0.36f), MathF.PI / 2 - 0.1f), default, 0.105f, 0.03f), Coat.Gold, 0.01f);
        s.Add(Box(TurnY(half - Vec(0.40f, 1.93f, 0.10f), 0.12f), Vec(0.035f, 0.2f, 0.13f), 0.03f), Coat.Steel, 0.01f);
    }
}
