/*
 * Builds Merlin as a distance field around one sample point. The robe is carved and sprinkled with
 * stars in body space; then s.Point is turned into head space, and face, beard and hat are added
 * there. AddStars serves both robe and hat: the caller flattens the surface into u and v and names
 * the coat that the stars are laid over.
 */
using static ContentBuilder.Forms;

namespace ContentBuilder;

/// <summary>A pointed hat with stars, a beard down to the belt, a staff with a crystal.</summary>
public static class Merlin
{
    public static readonly HeroDesign Design = new(
        "Merlin",
        [0xEBC0A0, 0x3A4FA0, 0x2A3878, 0xF0C04A, 0xE9ECEE, 0x0B1620, 0xFFF4DB, 0x8A4FA8, 0xC9D3D6, 0x5C3620, 0x8A5E34, 0xD88E78, 0xA8605A,
            0x8A4FA8, 0x7FE8F0, 0xE9ECEE],
        new(new(-0.42f, 1.22f, 0.44f, null, new(-0.4f, 1, 0.3f)), new(0.68f, 1.26f, 0.40f, Things.CrystalStaff)) { HeadNod = -0.1f },
        Carve);

    private static void Carve(ref Shape s, Stance stance)
    {
        Body.AddSkirt(ref s, Coat.Cloth, 0.60f, Body.Ground, 0.31f, 1.3f, 9, 0.045f);
        Body.AddTorso(ref s, Coat.Cloth, 0.30f, 0.22f);
        // The angle times 0.42 makes about 11 cells of 0.24 in a full turn, so the rows of stars
        // close almost exactly.
        AddStars(ref s, Around(s.Point) * 0.42f, s.Point.Y, Coat.Cloth);
        s.Stain(s.Point.Y - 0.38f, Coat.Gold, Coat.Cloth);
        Body.AddBelt(ref s, Coat.Accent, 0.98f, 0.375f, 0.045f);
        Body.AddArms(ref s, stance, Coat.Cloth, 0.115f, cuff: Coat.Gold, flare: 0.085f);

        s.Point = stance.ToHead(s.Point);
        new Face(stance.Pose.Mood) { Radius = 0.37f, Grim = -0.1f, Nose = 0.072f, BrowWidth = 0.05f, Mouth = false }.Add(ref s);
        AddBeard(ref s);
        AddHat(ref s);
    }

    /// <summary>
    /// Space is split into square cells with one star in the middle of each, and odd rows are
    /// shifted by half a cell. A tip reaches 0.31 squared, about 0.096, from the middle; the cell
    /// ends at 0.12, so the stars never touch. Along the diagonal the edge is just 0.024 out on
    /// each axis, which gives the thin points. Raising 0.31 above about 0.346 would clip the tips.
    /// </summary>
    private static void AddStars(ref Shape s, float u, float v, int over)
    {
        const float cell = 0.24f;
        float row = MathF.Floor(v / cell), x = u / cell + 0.5f * (row % 2);
        var (dx, dy) = ((x - MathF.Floor(x) - 0.5f) * cell, (v / cell - row - 0.5f) * cell);
        // Four points: the sum of the roots is constant along the edge.
        s.Stain(MathF.Sqrt(MathF.Abs(dx)) + MathF.Sqrt(MathF.Abs(dy)) - 0.31f, Coat.Gold, over);
    }

    private static void AddBeard(ref Shape s)
    {
        var half = s.Point with { X = MathF.Abs(s.Point.X) };
        // The sine sways the strands sideways with height. One comb serves the whole beard, and
        // the moustache takes 0.4 of it because it is much thinner.
        var comb = 0.016f * Body.Folds(s.Point.X + 0.06f * MathF.Sin(s.Point.Y * 9), 48);
        s.Add((Capsule(half, Vec(0.34f, 2.10f, -0.06f), Vec(0.34f, 1.60f, 0), 0.10f, 0.10f) - comb) * 0.88f, Coat.Hair, 0.03f);
        s.Add((Ellipsoid(s.Point, Vec(0, 1.74f, 0.16f), Vec(0.31f, 0.22f, 0.28f)) - comb) * 0.88f, Coat.Hair, 0.02f);
        // The long part tapers from 0.20 to 0.04 and ends at Y 1.02, just above the belt at 0.98.
        s.Add((Capsule(s.Point, Vec(0, 1.62f, 0.32f), Vec(0, 1.02f, 0.47f), 0.20f, 0.04f) - comb) * 0.86f, Coat.Hair, 0.05f);
        s.Add((Capsule(half, Vec(0.03f, 1.85f, 0.41f), Vec(0.22f, 1.68f, 0.39f), 0.06f, 0.025f) - comb * 0.4f) * 0.9f, Coat.Hair, 0.008f);
    }

    private static void AddHat(ref Shape s)
    {
        var p = s.Point;
        // Bends the point and not the brim: the sine of twice the angle gives two rises and two
        // dips per turn. The squared radius keeps the middle level and lets the edge at 0.6 move
        // by about 0.043.
        var brim = p with { Y = p.Y - 0.12f * MathF.Sin(Around(p) * 2) * (p.X * p.X + p.Z * p.Z) };
        s.Add(Cone(brim, 2.17f, 2.24f, 0.60f, 0.58f, 0.03f) * 0.88f, Coat.Cloth, 0.01f);
        s.AddCapsule(Vec(0, 2.28f, 0), Vec(0.02f, 2.72f, -0.08f), 0.365f, 0.17f, Coat.Cloth, 0.03f);
        s.AddCapsule(Vec(0.02f, 2.72f, -0.08f), Vec(0.14f, 3.06f, -0.20f), 0.17f, 0.05f, Coat.Cloth, 0.05f);
        AddStars(ref s, Around(p) * 0.30f + 0.1f, p.Y + 0.02f, Coat.Cloth);
        s.AddRing(0, 2.27f, 0, 0.375f, 0.045f, Coat.Gold, 0.01f);
    }
}
