/*
 * Models a crown, a helmet and a table as distance fields, evaluated at the single point in
 * s.Point. Things that repeat around the upright axis are drawn once: the point's angle is rounded
 * to a sector and the point is turned back by it, so one form serves the full circle. Solids come
 * first, then the stains that color them, then the small parts that must keep their own paint.
 */
using static ContentBuilder.Forms;

namespace ContentBuilder;

public static partial class Objects
{
    public static void Crown(ref Shape s)
    {
        var p = s.Point;
        var angle = Around(p);
        var r = MathF.Sqrt(p.X * p.X + p.Z * p.Z);
        // The absolute cosine of three times the angle peaks six times a turn, so the rim swings
        // between 0.1 and 0.6.
        var top = 0.1f + 0.5f * MathF.Pow(MathF.Abs(MathF.Cos(angle * 3)), 1.8f);
        var wall = MathF.Abs(r - (0.78f + 0.13f * p.Y)) - 0.05f;
        s.Add(MathF.Max(wall, MathF.Max(-0.5f - p.Y, p.Y - top)) * 0.6f - 0.012f, Coat.Gold);
        s.AddRing(0, -0.45f, 0, 0.74f, 0.08f, Coat.Gold, 0.02f);
        s.AddEllipsoid(0, -0.42f, 0, 0.72f, 0.32f, 0.72f, Coat.Lips);
        // Turns the point back to the nearest sixth: 70 degrees goes to sector 1 and leaves 10.
        // These sectors are centered on the peaks of the rim, so the pearls sit on the points.
        var sixth = TurnY(p, -MathF.Round(angle / MathF.Tau * 6) / 6 * MathF.Tau);
        s.Add(Ball(sixth, Vec(0, 0.68f, 0.87f), 0.1f), Coat.White);
        s.Add(Ellipsoid(sixth, Vec(0, -0.08f, 0.82f), Vec(0.1f, 0.14f, 0.07f)), Coat.SecondCloth);
        // Floor plus a half centers the sectors on the dips instead: 70 degrees now belongs to 90
        // and leaves -20.
        var between = TurnY(p, -(MathF.Floor(angle / MathF.Tau * 6) + 0.5f) / 6 * MathF.Tau);
        s.Add(Ball(between, Vec(0, -0.14f, 0.81f), 0.07f), Coat.Lips);
    }

    /// <summary>A closed helmet with a plume.</summary>
    public static void KnightHelm(ref Shape s)
    {
        var p = s.Point;
        s.Add(Turned(p, (-0.8f, 0.5f), (-0.7f, 0.46f), (-0.55f, 0.44f), (0.1f, 0.56f), (0.35f, 0.5f), (0.56f, 0.2f), (0.62f, 0.02f)),
            Coat.Steel);
        var visor = Ellipsoid(p, Vec(0, -0.05f, 0.28f), Vec(0.5f, 0.4f, 0.5f));
        s.Add(visor, Coat.Steel, 0.03f);
        s.CutAway(Box(Mirrored(p) - Vec(0.24f, 0.08f, 0.75f), Vec(0.19f, 0.035f, 0.4f), 0.01f), 0.01f, Coat.Ink);
        if (p.Z > 0.3f)
        {
            // Offset from the center of a grid cell, a ninth of a unit wide. Dividing by 9 brings
            // it back to real units, so 0.026 is a true radius.
            float x = MathF.Abs(p.X),
                hole = new Vector2(x * 9 - MathF.Floor(x * 9) - 0.5f, p.Y * 9 - MathF.Floor(p.Y * 9) - 0.5f).Length() / 9;
            if (x is > 0.06f and < 0.36f && p.Y is > -0.33f and < -0.11f)
                s.Stain(hole - 0.026f, Coat.Ink, Coat.Steel);
        }

        s.Stain(MathF.Abs(p.X) - 0.035f, Coat.Gold, Coat.Steel);
        s.Add(Ball(Mirrored(p), Vec(0.55f, 0.1f, 0.06f), 0.09f), Coat.Gold);
        s.AddRing(0, -0.76f, 0, 0.5f, 0.06f, Coat.Gold);
        for (var i = 0; i < 7; i++)
        {
            // Reaches 1 at the last ball. The sine peaks near t = 0.6, so the plume swells from
            // 0.1 to about 0.23 and then thins to 0.17.
            var t = i / 6f;
            var feathers = 0.03f * MathF.Sin(p.X * 30 + p.Y * 40);
            s.Add((Ball(p, Vec(0.1f + 0.05f * i, 0.68f + 0.34f * MathF.Sin(t * 2.6f), -0.1f - 0.5f * t), 0.1f + 0.13f * MathF.Sin(t * 2.6f))
                - feathers) * 0.8f,
                Coat.Cloth, 0.04f);
        }
    }

    /// <summary>Seen from above, with a place for every knight.</summary>
    public static void RoundTable(ref Shape s)
    {
        var p = s.Point;
        var r = MathF.Sqrt(p.X * p.X + p.Z * p.Z);
        var angle = Around(p);
        s.AddCone(-0.16f, 0, 1.08f, 1.08f, Coat.Wood);
        s.AddRing(0, -0.08f, 0, 1.08f, 0.07f, Coat.Leather);
        s.AddCone(-0.9f, -0.1f, 0.5f, 0.3f, Coat.Leather);
        if (p.Y > -0.05f)
        {
            // Rounds to the nearest twelfth: 40 degrees is field 1, 50 degrees field 2. The count
            // must stay even, or two equal colors would meet where the circle closes.
            var field = (int)MathF.Floor(angle / MathF.Tau * 12 + 0.5f);
            if (r < 0.98f)
                s.Stain(0.36f - r, field % 2 == 0 ? Coat.White : Coat.Accent, Coat.Wood);
            s.Stain(MathF.Abs(r - 0.36f) - 0.025f, Coat.Gold);
            s.Stain(r - 0.2f - 0.07f * MathF.Cos(angle * 5), Coat.Lips);
        }

        var sixth = TurnY(p, -MathF.Round(angle / MathF.Tau * 6) / 6 * MathF.Tau);
        s.Add(Capsule(sixth, Vec(0, 0.03f, 0.28f), Vec(0, 0.03f, 0.84f), 0.035f, 0.035f), Coat.Steel);
        s.Add(Capsule(sixth, Vec(-0.1f, 0.04f, 0.78f), Vec(0.1f, 0.04f, 0.78f), 0.03f, 0.03f), Coat.Gold);
        // The shift comes after the turn, so it leads outwards in each sector. Goblets thus stand
        // on the odd fields and swords on the even ones.
        var between = TurnY(p, -(MathF.Floor(angle / MathF.Tau * 6) + 0.5f) / 6 * MathF.Tau) - Vec(0, 0, 0.8f);
        s.Add(Turned(between, (0, 0.08f), (0.06f, 0.03f), (0.12f, 0.04f), (0.18f, 0.1f), (0.3f, 0.1f)), Coat.Gold);
    }
}
