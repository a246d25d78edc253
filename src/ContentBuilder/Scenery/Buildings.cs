/*
 * Models landmarks as distance functions: a Figure holds a list of paints and a function that
 * looks at one point, s.Point, and adds the parts of the building to the shape. A part is a value
 * that is negative inside, given with the number of its paint in the list. MathF.Max of several
 * limits keeps what lies within them all, and a negated part cuts a hole. Ripples and slopes make
 * a value change faster than true distance, so many are scaled by a factor below 1. Gable and
 * AddRoof are shared by several buildings.
 */
using static ContentBuilder.Forms;

namespace ContentBuilder;

/// <summary>Landmarks that people built. The board shows them from above, so their roofs tell most.</summary>
public static class Buildings
{
    public static readonly Figure Temple =
        new(Vec(-1.5f, -0.1f, -1.2f), Vec(1.5f, 2.4f, 1.3f), [0xF0E4C8, 0xDCCBA6, 0xC8653F, 0xE0A93A], static (ref Shape s) =>
    {
        var p = s.Point;
        for (var i = 0; i < 3; i++)
            s.AddBox(0, 0.06f + 0.12f * i, 0, 1.36f - 0.11f * i, 0.07f, 1.06f - 0.11f * i, i % 2);
        // Folding X and Z onto their positive sides lets one call stand for its mirror images: the
        // first two calls give four columns each and the last gives two.
        var corner = new Vector3(MathF.Abs(p.X), p.Y, MathF.Abs(p.Z));
        AddColumn(ref s, corner - Vec(0.36f, 0, 0.72f));
        AddColumn(ref s, corner - Vec(0.98f, 0, 0.72f));
        AddColumn(ref s, corner - Vec(0.98f, 0, 0));
        s.AddBox(0, 0.85f, 0, 0.62f, 0.52f, 0.42f, 1);
        s.AddBox(0, 1.47f, 0, 1.16f, 0.08f, 0.90f, 0);
        var tiles = 0.012f * MathF.Cos(p.Z * 30);
        s.Add(Gable(p, 0.95f, 1.54f, 2.14f, 0.5f) - 0.015f - tiles, 2);
        // This core is lower than the tiles but longer: 0.985 passes the 0.95 + 0.015 + 0.012 =
        // 0.977 that the tiles can reach, so it shows at both ends under the roof.
        s.Add(Gable(p, 0.985f, 1.58f, 2.02f, 0.5f), 0);
        s.AddBall(0, 1.74f, 0.98f, 0.09f, 3);

        static void AddColumn(ref Shape s, Vector3 p)
        {
            // 1 + cosine runs from 0 to 2, so the flutes cut into the column by up to 0.02 and do
            // not widen it.
            s.Add((Cone(p, 0.34f, 1.34f, 0.135f, 0.11f, 0.02f) + 0.010f * (1 + MathF.Cos(Around(p) * 9))) * 0.85f, 0);
            s.Add(Box(p - Vec(0, 1.36f, 0), Vec(0.16f, 0.05f, 0.16f), 0.02f), 1);
        }
    });

    public static readonly Figure Ship =
        new(Vec(-1.6f, -0.12f, -0.9f), Vec(1.7f, 2.5f, 0.9f), [0x8A5A32, 0xF3E4C2, 0xD2583A, 0xE0A93A, 0x4A2E1C], static (ref Shape s) =>
    {
        var p = s.Point;
        // t is -1 and 1 at the ends of the hull, where the rail has climbed from 0.34 to 0.34 +
        // 0.42 + 0.12 = 0.88.
        float t = p.X / 1.25f, rail = 0.34f + 0.42f * t * t * t * t + 0.12f * t * t;
        // Points beyond the hull are tested too, and Max keeps the root from a negative number
        // there.
        var width = 0.42f * MathF.Sqrt(MathF.Max(0, 1 - t * t * 0.94f));
        var hull = MathF.Max(
            MathF.Abs(p.Z) - width * Math.Clamp(0.55f + p.Y * 1.1f, 0, 1.1f),
            MathF.Max(p.Y - rail, MathF.Max(-0.06f - p.Y, MathF.Abs(p.X) - 1.25f)));
        // Planks are 1/9 high and alternate in paint: Y = 0.1 gives 8, which is even, so paint 0;
        // Y = 0.2 gives 9, so paint 4.
        s.Add(hull * 0.6f - 0.02f, ((int)MathF.Floor(p.Y * 9 + 8) & 1) == 0 ? 0 : 4);
        s.AddCapsule(Vec(1.22f, 0.75f, 0), Vec(1.34f, 1.22f, 0), 0.09f, 0.06f, 0, 0.05f);
        s.AddCapsule(Vec(1.34f, 1.22f, 0), Vec(1.5f, 1.26f, 0), 0.085f, 0.04f, 3, 0.03f);
        s.AddCapsule(Vec(-1.22f, 0.75f, 0), Vec(-1.42f, 1.1f, 0), 0.08f, 0.03f, 0, 0.05f);
        s.AddCapsule(Vec(0, 0.1f, 0), Vec(0, 2.2f, 0), 0.05f, 0.04f, 4);
        var q = TurnY(p - Vec(0.06f, 1.32f, 0), -0.55f);
        // The sail bellies by 0.30 at half height and by about 0.065 at its upper and lower edges,
        // where q.Y is 0.56 either way.
        var bulge = 0.30f * (1 - MathF.Min(1, q.Y * q.Y / 0.40f));
        var sail = MathF.Max(MathF.Abs(q.Z - bulge) - 0.028f, MathF.Max(MathF.Abs(q.X) - 0.74f - 0.06f * q.Y, MathF.Abs(q.Y) - 0.56f));
        s.Add(sail * 0.7f - 0.01f, ((int)MathF.Floor(q.X * 3.4f + 20) & 1) == 0 ? 1 : 2);
        s.AddCapsule(Vec(0, 2.2f, 0), Vec(-0.36f, 2.3f, 0), 0.07f, 0.01f, 2);
    });

    /// <summary>White towers with blue and rose roofs around a court of marble.</summary>
    public static readonly Figure Palace = new(Vec(-2.0f, -0.1f, -1.8f), Vec(2.0f, 3.6f, 1.9f),
        [0xF7EFE2, 0xE3D3BE, 0x4F7FB0, 0xD77F9C, 0xE5B44A, 0x5B4A56], static (ref Shape s) =>
    {
        var p = s.Point;
        s.AddBox(0, 0.1f, 0, 1.75f, 0.14f, 1.5f, 1, 0.06f);
        s.AddBox(0, 0.55f, 0, 1.3f, 0.5f, 1.05f, 0, 0.03f);
        // Battlements around the roof of the hall.
        var tooth = MathF.Max(MathF.Cos(p.X * 17), MathF.Cos(p.Z * 17)) > 0 ? 0.12f : 0;
        // The inner box is taken out of the outer one, which leaves a parapet 0.16 thick.
        s.Add(MathF.Max(Box(p - Vec(0, 1.05f, 0), Vec(1.36f, 0.1f + tooth, 1.11f), 0.02f),
            -Box(p - Vec(0, 1.15f, 0), Vec(1.2f, 0.3f, 0.95f), 0.02f)) * 0.7f, 1);
        s.AddBox(0, 0.42f, 1.08f, 0.24f, 0.36f, 0.06f, 5, 0.05f);
        s.AddBox(0, 0.95f, -0.1f, 0.62f, 0.75f, 0.5f, 0, 0.03f);
        AddTower(ref s, Vec(0, 1.4f, -0.1f), 0.42f, 1.0f, 1.05f, 3);
        foreach (var (x, z, height) in ((float, float, float)[])[(-1.3f, 1.0f, 1.35f), (1.3f, 1.0f, 1.35f), (-1.3f, -1.0f, 1.65f),
            (1.3f, -1.0f, 1.65f)])
            AddTower(ref s, Vec(x, 0, z), 0.34f, height, 0.8f, 2);

        static void AddTower(ref Shape s, Vector3 foot, float radius, float height, float roof, int paint)
        {
            var q = s.Point - foot;
            s.Add(Cone(q, 0, height, radius, radius * 0.92f, 0.02f), 0);
            s.Add(Cone(q, height - 0.16f, height, radius * 1.16f, radius * 1.2f, 0.02f), 1);
            s.Add((Cone(q, height, height + roof, radius * 1.12f, 0.03f, 0.02f) - 0.012f * MathF.Cos(Around(q) * 10)) * 0.85f, paint);
            s.Add(Ball(q, Vec(0, height + roof, 0), 0.07f), 4);
            // The wall narrows to 0.92 of radius at the top, so at 0.62 of the height it is at
            // about 0.95, and the window sits in its surface.
            s.Add(Box(q - Vec(0, height * 0.62f, radius * 0.95f), Vec(0.07f, 0.14f, 0.05f), 0.02f), 5);
        }
    });

    public static readonly Figure Tower =
        new(Vec(-0.9f, -0.1f, -0.9f), Vec(0.9f, 2.2f, 0.9f), [0xE2B479, 0xC58A50, 0x3E8F86, 0x5A3A26], static (ref Shape s) =>
    {
        s.AddCone(0, 1.15f, 0.62f, 0.52f, 0);
        // The wall below is built higher where the cosine is positive, which makes the
        // battlements.
        var tooth = MathF.Cos(Around(s.Point) * 8) > 0 ? 0.13f : 0;
        s.Add(Cone(s.Point, 1.08f, 1.32f + tooth, 0.6f, 0.62f, 0.02f) * 0.8f, 1);
        s.AddEllipsoid(0, 1.36f, 0, 0.44f, 0.46f, 0.44f, 2);
        s.AddBall(0, 1.88f, 0, 0.08f, 0);
        s.AddBox(0, 0.62f, 0.56f, 0.09f, 0.17f, 0.06f, 3, 0.04f);
    });

    /// <summary>A tent between the trees, and a fire before it.</summary>
    public static readonly Figure Camp = new(Vec(-1.7f, -0.1f, -1.2f), Vec(1.7f, 1.7f, 1.5f),
        [0xC9A66B, 0x8E5A34, 0x3E2A1C, 0xF0882E, 0xF8D24A, 0x8E8A80], static (ref Shape s) =>
    {
        var p = s.Point - Vec(-0.35f, 0, -0.15f);
        // The ridge is at 1.3 and the cloth meets the ground 1.3 / 1.25 = 1.04 to each side. 0.62
        // is about 1 / sqrt(1 + 1.25 * 1.25), which turns height over the slope into distance from
        // it.
        var cloth = MathF.Max(MathF.Abs(p.Z) - 0.85f, MathF.Max(-p.Y, (p.Y - 1.3f + MathF.Abs(p.X) * 1.25f) * 0.62f));
        s.Add(cloth - 0.02f, MathF.Abs(p.Z - 0.1f) < 0.12f ? 1 : 0);
        // The entrance is a thin triangle that reaches z = 0.89, just past the cloth at 0.87, so
        // it is not buried.
        s.Add(MathF.Max(MathF.Abs(p.Z - 0.86f) - 0.03f, MathF.Max(-p.Y, (p.Y - 0.95f + MathF.Abs(p.X) * 2.6f) * 0.36f)), 2);
        s.AddCapsule(Vec(-0.35f, 1.25f, -1.1f), Vec(-0.35f, 1.25f, 0.8f), 0.05f, 0.05f, 1);
        for (var i = 0; i < 7; i++)
        {
            // SinCos returns the sine first, so the first stone lies in front of the fire, towards
            // positive z.
            var (x, z) = MathF.SinCos(i * MathF.Tau / 7);
            s.AddBall(1.05f + x * 0.36f, 0.06f, 0.75f + z * 0.36f, 0.12f, 5);
        }

        s.AddCapsule(Vec(0.8f, 0.1f, 0.65f), Vec(1.3f, 0.14f, 0.85f), 0.07f, 0.06f, 2);
        s.AddCapsule(Vec(0.95f, 0.14f, 1.0f), Vec(1.15f, 0.12f, 0.5f), 0.07f, 0.06f, 2);
        s.AddEllipsoid(1.05f, 0.32f, 0.75f, 0.17f, 0.34f, 0.17f, 3, 0.03f);
        s.AddEllipsoid(1.06f, 0.28f, 0.86f, 0.09f, 0.24f, 0.1f, 4);
    });

    public static readonly Figure Cabin =
        new(Vec(-1.6f, -0.1f, -1.3f), Vec(1.6f, 2.2f, 1.4f), [0x7A4E2E, 0x5A3720, 0xF4F8F7, 0xF3B84A, 0x8A8F94], static (ref Shape s) =>
    {
        var p = s.Point;
        // Round logs, one above the other.
        var logs = 0.045f * MathF.Abs(MathF.Sin(p.Y * 15.7f));
        // The sine is zero at every pi / 15.7 = 0.2 of height, so a log is 0.2 thick with a notch
        // on either side.
        s.Add((Box(p - Vec(0, 0.45f, 0), Vec(1.05f, 0.55f, 0.75f), 0.02f) - logs) * 0.8f, 0);
        s.Add(Gable(p, 0.78f, 0.9f, 1.62f, 0.62f), 1);
        var roof = MathF.Max(MathF.Abs(p.Z) - 0.98f, MathF.Abs(p.Y - 1.72f + MathF.Abs(p.X) * 0.62f) * 0.85f - 0.075f);
        s.Add(MathF.Max(roof, MathF.Abs(p.X) - 1.32f) - 0.03f, 2, 0.02f);
        s.AddBox(0.55f, 1.6f, -0.3f, 0.17f, 0.42f, 0.17f, 4, 0.03f);
        s.AddEllipsoid(0.55f, 2.03f, -0.3f, 0.2f, 0.08f, 0.2f, 2);
        s.AddBox(-0.3f, 0.38f, 0.78f, 0.17f, 0.38f, 0.05f, 1);
        s.AddBox(0.42f, 0.55f, 0.79f, 0.17f, 0.15f, 0.05f, 3);
    });

    /// <summary>A dark house with many gables; one window is lit.</summary>
    public static readonly Figure Manor = new(Vec(-2.3f, -0.1f, -1.4f), Vec(2.6f, 3.3f, 1.6f),
        [0xC2B29E, 0x9A8A80, 0x5D6482, 0xF8CE5A, 0x33282B, 0x7C8A4E], static (ref Shape s) =>
    {
        var p = s.Point;
        s.AddBox(0, 0.6f, -0.2f, 1.95f, 0.62f, 0.62f, 0);
        // AddRoof lays its ridge along z; the quarter turn puts this one along the length of the
        // house.
        AddRoof(ref s, TurnY(p - Vec(0, 0, -0.2f), MathF.PI / 2), 2.02f, 0.72f, 1.2f, 0.75f, 2);
        foreach (var (x, wide, top) in ((float, float, float)[])[(-1.5f, 0.5f, 1.3f), (1.5f, 0.5f, 1.3f), (0, 0.56f, 1.45f)])
        {
            s.AddBox(x, top / 2, 0.3f, wide, top / 2, 0.72f, 0);
            // The gable rises by wide * 1.05 at a slope of 1.05, so it meets the top of the wall
            // right at the wall's edge. The roof added next has the same slope and is 0.08 wider,
            // which puts its ridge 0.084 higher. Change these slopes together.
            s.Add(Gable(p - Vec(x, 0, 0.3f), 0.72f, top - 0.05f, top + wide * 1.05f, 1.05f), 1);
            AddRoof(ref s, p - Vec(x, 0, 0.3f), 0.78f, wide + 0.08f, top, 1.05f, 2);
            // Of the three wings, the one at -1.5 gets the lit paint 3; the window of the tower
            // below has it too.
            s.AddBox(x, 0.82f, 1.03f, 0.13f, 0.2f, 0.03f, x < -1 ? 3 : 4);
        }

        s.AddBox(0, 0.28f, 1.04f, 0.17f, 0.3f, 0.04f, 4, 0.03f);
        // A tower with a pointed roof at the corner.
        var tower = p - Vec(2.0f, 0, -0.35f);
        s.Add(Cone(tower, 0, 2.0f, 0.42f, 0.4f, 0.02f), 1);
        s.Add((Cone(tower, 2.0f, 3.1f, 0.52f, 0.03f, 0.02f) - 0.012f * MathF.Cos(Around(tower) * 10)) * 0.85f, 2);
        s.Add(Box(tower - Vec(0, 1.5f, 0.4f), Vec(0.08f, 0.16f, 0.05f), 0.02f), 3);
        foreach (var x in (float[])[-0.78f, 0.78f])
            s.AddBox(x, 1.85f, -0.25f, 0.15f, 0.5f, 0.13f, 1);
        s.AddEllipsoid(-1.95f, 0.12f, 0.95f, 0.3f, 0.26f, 0.24f, 5);
        s.AddEllipsoid(0.75f, 0.1f, 1.1f, 0.34f, 0.24f, 0.2f, 5);
    });

    /// <summary>
    /// The three houses share one shape and differ in the paints of wall, roof and trim.
    /// </summary>
    public static readonly Figure TownHouse = NewHouse(0xB65B45, 0x47505F, 0xF0E2C6);
    public static readonly Figure PlasterHouse = NewHouse(0xE4D2AC, 0x8C4A3A, 0x6B4A34);
    public static readonly Figure GreyHouse = NewHouse(0x8E97A2, 0x3C4B57, 0xF0E2C6);

    /// <summary>The tall clock that everybody meets at.</summary>
    public static readonly Figure ClockTower = new(Vec(-0.9f, -0.1f, -0.9f), Vec(0.9f, 3.6f, 0.9f),
        [0xD9B98A, 0xB08A5C, 0x3E5A66, 0xFFF6DC, 0xE0A93A, 0x2A2430], static (ref Shape s) =>
    {
        var p = s.Point;
        s.AddBox(0, 0.15f, 0, 0.72f, 0.17f, 0.72f, 1, 0.03f);
        s.AddBox(0, 1.0f, 0, 0.5f, 0.95f, 0.5f, 0, 0.02f);
        s.AddBox(0, 2.1f, 0, 0.62f, 0.52f, 0.62f, 1, 0.03f);
        // Swaps X and Z where needed so that the side of the point faces z; one formula then puts
        // a dial on all four sides.
        Vector3 side = MathF.Abs(p.X) > MathF.Abs(p.Z) ? new(p.Z, p.Y, MathF.Abs(p.X)) : new(p.X, p.Y, MathF.Abs(p.Z));
        var face = new Vector2(side.X, side.Y - 2.1f).Length();
        // Paint 5 marks the rim beyond 0.39 and two hands, one straight up and one 0.25 long
        // towards positive side.X. The rest of the dial takes 3.
        s.Add(MathF.Max(face - 0.46f, MathF.Abs(side.Z - 0.63f) - 0.04f), face > 0.39f || (MathF.Abs(side.X) < 0.05f && side.Y > 2.1f)
            || (MathF.Abs(side.Y - 2.1f) < 0.05f && side.X is > 0 and < 0.25f) ? 5 : 3);
        // A pyramid with its tip at 3.35. At its foot, 2.62, it is (3.35 - 2.62) * 0.78 = 0.57 to
        // each side, and it rests on the head of the tower, which ends at 2.1 + 0.52 = 2.62.
        var roof = MathF.Max(MathF.Abs(p.X), MathF.Abs(p.Z)) - (3.35f - p.Y) * 0.78f;
        s.Add(MathF.Max(roof * 0.78f, 2.62f - p.Y) - 0.01f, 2);
        s.AddBall(0, 3.36f, 0, 0.08f, 4);
    });

    public static readonly Figure Lamp = new(Vec(-0.4f, -0.1f, -0.4f), Vec(0.4f, 2.0f, 0.4f), [0x2E3A44, 0xFFE08A], static (ref Shape s) =>
    {
        s.AddCone(0, 0.2f, 0.22f, 0.14f, 0);
        s.AddCapsule(Vec(0, 0, 0), Vec(0, 1.35f, 0), 0.075f, 0.065f, 0, 0.03f);
        s.AddCone(1.35f, 1.7f, 0.13f, 0.22f, 1, 0, 0.02f);
        s.AddCone(1.68f, 1.86f, 0.26f, 0.06f, 0, 0, 0.02f);
    });

    /// <summary>A house of a row: gable to the side, chimney, windows in two rows.</summary>
    private static Figure NewHouse(uint wall, uint roof, uint trim) =>
        new(Vec(-1.1f, -0.1f, -0.95f), Vec(1.1f, 2.5f, 1.0f), [wall, roof, trim, 0xF8CE62, 0x2E2A30], (ref Shape s) =>
        {
            var p = s.Point;
            s.AddBox(0, 0.65f, 0, 0.86f, 0.67f, 0.68f, 0);
            s.Add(Gable(TurnY(p, MathF.PI / 2), 0.86f, 1.28f, 1.86f, 0.85f), 0);
            AddRoof(ref s, TurnY(p, MathF.PI / 2), 0.94f, 0.76f, 1.3f, 0.82f, 1);
            s.AddBox(0, 1.27f, 0, 0.9f, 0.04f, 0.72f, 2);
            s.AddBox(0.55f, 1.85f, -0.25f, 0.15f, 0.4f, 0.13f, 2);
            for (var i = -1; i <= 1; i++)
            {
                s.AddBox(i * 0.52f, 0.98f, 0.69f, 0.12f, 0.15f, 0.03f, i == 0 ? 3 : 4);
                // In the lower row i = 0 is the door, from the ground up to 0.3 + 0.3 = 0.6. Paint
                // 3 lights the middle window above and the right one here.
                s.AddBox(i * 0.52f, i == 0 ? 0.3f : 0.42f, 0.69f, 0.12f, i == 0 ? 0.3f : 0.16f, 0.03f, i == 1 ? 3 : 4);
            }
        });

    /// <summary>A solid triangle under a roof whose ridge runs along z.</summary>
    private static float Gable(Vector3 p, float depth, float bottom, float top, float slope) =>
        MathF.Max(MathF.Abs(p.Z) - depth, MathF.Max(bottom - p.Y, (p.Y - top + MathF.Abs(p.X) * slope) / MathF.Sqrt(1 + slope * slope)));

    /// <summary>Two sloping boards with rows of tiles; the ridge runs along z.</summary>
    private static void AddRoof(ref Shape s, Vector3 p, float depth, float width, float bottom, float slope, int paint)
    {
        // Finds the ridge from the eaves, so that the board is at bottom where |X| equals width.
        // NewHouse gets 1.3 + 0.76 * 0.82 = 1.92.
        var top = bottom + width * slope;
        var tiles = 0.012f * MathF.Cos(p.X * 42);
        // The absolute value is the height above or below the slope; the root turns it into
        // distance square to the board, and 0.05 is half the thickness.
        var board = MathF.Abs(p.Y - top + MathF.Abs(p.X) * slope) / MathF.Sqrt(1 + slope * slope) - 0.05f;
        s.Add(MathF.Max(MathF.Max(board, MathF.Abs(p.Z) - depth), MathF.Abs(p.X) - width - 0.05f) * 0.85f - 0.015f - tiles, paint);
    }
}
