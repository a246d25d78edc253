/*
 * Carves King Arthur as a distance field, one point at a time. Carve works from the inside out:
 * leg armour, tunic with its painted arms, belt, cloak, fur collar and arms. Then it moves the
 * point into head space for face, beard and crown, and doesn't move it back. The order also
 * protects colors, since the stains on the tunic are made before the cloak brings in the same
 * cloth paint.
 */
using static ContentBuilder.Forms;

namespace ContentBuilder;

/// <summary>Crown, fur collar and cloak, both hands on the sword whose point is on the ground.</summary>
public static class KingArthur
{
    /// <summary>
    /// The hands are one above the other near the middle, at 1.14 and 1.27, so both close on one
    /// hilt. Only the upper one holds the sword, which is pointed straight down.
    /// </summary>
    public static readonly HeroDesign Design = new(
        "KingArthur",
        [0xE4B48C, 0xCB2F2C, 0x98A6AE, 0xEDB93E, 0x83502A, 0x0B1620, 0xFFF6E2, 0x2F4C86, 0xDDE4E6, 0x5C3620, 0x7A5230, 0xD88868, 0xB0584A,
            0x7E1E26, 0xF7E07A, 0xFFF4DB],
        new(new(-0.07f, 1.14f, 0.60f, Things.Nothing), new(0.03f, 1.27f, 0.60f, Things.Sword, new(0, -1, 0))),
        Carve);

    private static void Carve(ref Shape s, Stance stance)
    {
        AddArmour(ref s);
        // The tunic ends above the knees and carries the arms of the house.
        Body.AddSkirt(ref s, Coat.Cloth, 0.46f, 0.55f, 0.32f, 1.12f, 8, 0.035f, 0.86f);
        Body.AddTorso(ref s, Coat.Cloth, 0.32f, 0.26f);
        // The arms are painted on the front only.
        if (s.Point.Z > 0)
        {
            // The gold hem comes first. The panel below recolors only cloth, so it stops at the
            // hem.
            s.Stain(s.Point.Y - 0.64f, Coat.Gold, Coat.Cloth);
            // The panel is 0.14 wide on either side of the middle and narrows above 0.9, to 0.11
            // at a height of 1.4.
            s.Stain(MathF.Abs(s.Point.X) - 0.14f + 0.06f * MathF.Max(0, s.Point.Y - 0.9f), Coat.Accent, Coat.Cloth);
        }

        Body.AddBelt(ref s, Coat.Leather, 1.02f, 0.355f, 0.05f, Coat.Gold, 0.95f);
        Body.AddCloak(ref s, Coat.ThirdCloth, Coat.Cloth, 0.70f, 0.34f, 1.55f, 1.15f, 9, 0.045f);
        AddFurCollar(ref s);
        Body.AddArms(ref s, stance, Coat.SecondCloth, 0.14f, Coat.Leather, Coat.Steel, 0.035f);

        s.Point = stance.ToHead(s.Point);
        // The mouth is left out here; AddHairAndBeard puts lips on top of the beard, where they
        // stay visible.
        new Face(stance.Pose.Mood) { Grim = 0.3f, BrowWidth = 0.034f, Mouth = false }.Add(ref s);
        AddHairAndBeard(ref s);
        AddCrown(ref s);
    }

    private static void AddArmour(ref Shape s)
    {
        Body.AddLegs(ref s, Coat.SecondCloth, Coat.Steel, 0.66f, 0.16f, 0.2f);
        var half = s.Point with { X = MathF.Abs(s.Point.X) };
        // Knee guards, one form mirrored to both legs.
        s.Add(Ellipsoid(half, Vec(0.2f, 0.68f, 0.13f), Vec(0.1f, 0.1f, 0.07f)), Coat.Gold, 0.01f);
    }

    private static void AddFurCollar(ref Shape s)
    {
        var p = s.Point;
        var angle = Around(p);
        s.Add((Ellipsoid(p, Vec(0, 1.5f, -0.01f), Vec(0.46f, 0.15f, 0.38f)) - 0.035f * Body.Fur(p, 9, 22)) * 0.8f, Coat.Fur, 0.02f);
        // Ermine: small dark tails.
        var tails = MathF.Abs(MathF.Sin(angle * 5.5f)) - 0.93f;
        // The sine passes 0.93 at eleven places around the collar. Limiting the height to 0.05
        // around its middle turns those stripes into short tails.
        if (MathF.Abs(p.Y - 1.5f) < 0.05f)
            s.Stain(-tails, Coat.Ink, Coat.Fur);
    }

    private static void AddHairAndBeard(ref Shape s)
    {
        Headwear.AddHair(ref s, Coat.Hair, 0.43f);
        var half = s.Point with { X = MathF.Abs(s.Point.X) };
        // Mixing some Z into X lets the strands run on around the sides of the head. Hair and
        // beard share this comb.
        var comb = 0.012f * Body.Folds(s.Point.X + 0.3f * s.Point.Z, 55);
        s.Add((Capsule(half, Vec(0.35f, 2.05f, -0.08f), Vec(0.36f, 1.70f, -0.02f), 0.1f, 0.11f) - comb) * 0.9f, Coat.Hair, 0.03f);
        s.Add((Ellipsoid(s.Point, Vec(0, 1.74f, 0.14f), Vec(0.32f, 0.21f, 0.30f)) - comb) * 0.9f, Coat.Hair, 0.02f);
        s.Add((Ellipsoid(s.Point, Vec(0, 1.62f, 0.28f), Vec(0.17f, 0.17f, 0.15f)) - comb) * 0.9f, Coat.Hair, 0.05f);
        s.Add(Capsule(half, Vec(0.02f, 1.855f, 0.41f), Vec(0.17f, 1.80f, 0.37f), 0.05f, 0.03f), Coat.Hair, 0.008f);
        s.AddEllipsoid(0, 1.785f, 0.435f, 0.06f, 0.022f, 0.03f, Coat.Lips);
    }

    private static void AddCrown(ref Shape s)
    {
        var p = s.Point;
        var angle = Around(p);
        // The cosine peaks six times around, so the rim swings between 2.39 and 2.59. The power
        // narrows the peaks into points.
        var top = 2.39f + 0.20f * MathF.Pow(MathF.Abs(MathF.Cos(angle * 3)), 2.2f);
        var radius = MathF.Sqrt(p.X * p.X + p.Z * p.Z);
        // The wall follows a circle that widens with height, from 0.415 at 2.2 to about 0.47 at
        // the tips.
        var wall = MathF.Abs(radius - (0.415f + 0.14f * (p.Y - 2.2f))) - 0.032f;
        s.Add(MathF.Max(wall, MathF.Max(2.18f - p.Y, p.Y - top)) * 0.72f - 0.008f, Coat.Gold);
        s.AddRing(0, 2.21f, 0, 0.425f, 0.042f, Coat.Gold, 0.01f);
        s.AddEllipsoid(0, 2.2f, 0, 0.38f, 0.15f, 0.38f, Coat.ThirdCloth);
        // Six points with pearls, jewels between them; one sixth is carved and repeated.
        var sixth = MathF.Tau / 6;
        // Turns the point back by the nearest multiple of a sixth. That is where the rim peaks, so
        // the pearl at 2.62 sits on a point and the jewel at 2.34 right below it.
        var turned = TurnY(p, -MathF.Round(angle / sixth) * sixth);
        s.Add(Ball(turned, Vec(0, 2.62f, 0.475f), 0.045f), Coat.White);
        s.Add(Ellipsoid(turned, Vec(0, 2.34f, 0.455f), Vec(0.045f, 0.055f, 0.03f)), Coat.Accent);
    }
}
