/*
 * Builds a thin, rough-edged disc of terrain for a named hero and sets small carved props on it.
 * Carve picks six paints, a relief function and a prop carver by name, and New joins them into one
 * Figure. For a given point, New first adds the disc, its top raised by the relief, and then runs
 * the props over the same Shape, so props can blend with the ground or repaint it. The relief
 * functions depend only on X and Z and return a height that also decides the ground's paint.
 */
using static ContentBuilder.Forms;

namespace ContentBuilder;

/// <summary>The ground under each hero: a thin round of the land he comes from, with one small thing that tells his story.</summary>
public static class HeroGrounds
{
    /// <summary>
    /// Indexes into the six paints given to New, so the order of those arrays matters: three shades
    /// of ground, then three colors for the props.
    /// </summary>
    private const int Earth = 0, Dark = 1, Light = 2, First = 3, Second = 4, Third = 5;
    /// <summary>
    /// Without relief the disc is 0.06 thick. Props start below Top, so that no gap shows where the
    /// relief dips.
    /// </summary>
    private const float Radius = 0.83f, Bottom = 0.24f, Top = 0.30f;

    /// <summary>How high the ground is above the top of the base.</summary>
    private delegate float Relief(Vector3 p);

    /// <summary>
    /// Names must match exactly, and an unknown one throws. HeroPieces.BuildGround passes the
    /// design's Name, so a renamed hero needs the same change here.
    /// </summary>
    public static Figure Carve(string hero) => hero switch
    {
        "Sinbad" => New([0xE8C888, 0xC89A5A, 0xF8E4B4, 0xF0BC45, 0xE8786A, 0xFFF4DB], Ripples, static (ref Shape s) =>
        {
            // Coins and a starfish.
            for (var i = 0; i < 5; i++)
                s.Add(Cone(s.Point - Vec(-0.52f + 0.07f * (i % 3), 0, 0.46f + 0.08f * (i / 3)), 0.28f, 0.34f + 0.03f * (i % 2), 0.06f,
                    0.06f, 0.015f), First);
            var p = s.Point - Vec(0.56f, 0.31f, 0.46f);
            // The cosine has five peaks around the center, and taking it from the distance pushes
            // the outline out into five arms. The factor 0.7 makes up for the steeper field and
            // leaves the surface, where the value is zero, in place.
            s.Add((Cone(p, -0.03f, 0.05f, 0.1f, 0.05f, 0.02f) - 0.045f * MathF.Cos(Around(p) * 5)) * 0.7f, Second);
        }),
        "Alice" or "Alice Big" => New([0xFFF0D4, 0xC23A4A, 0xFFFFFF, 0xD6333A, 0xFFF4DB, 0xE8D8B0], Tiles, static (ref Shape s) =>
        {
            // The product of sines changes sign every π/12.5, about 0.25, which gives a
            // chessboard. Tiles uses the same spacing, so its joints lie on the color borders;
            // they are Dark already, and only Earth is repainted.
            s.Stain(-MathF.Sin(s.Point.X * 12.5f) * MathF.Sin(s.Point.Z * 12.5f), Dark, Earth);
            AddMushroom(ref s, 0.58f, 0.40f, 1.1f);
            AddMushroom(ref s, 0.44f, 0.56f, 0.7f);
        }),
        "Medusa" => New([0xCFC8B2, 0xA8A290, 0xE2DCC8, 0xA8A498, 0x8E8A7E, 0xC8C4B4], WornSlabs, static (ref Shape s) =>
        {
            // The hand of one who looked at her, behind the coils.
            s.AddCapsule(Vec(-0.56f, 0.26f, -0.46f), Vec(-0.55f, 0.44f, -0.46f), 0.055f, 0.05f, First);
            s.AddEllipsoid(-0.55f, 0.5f, -0.46f, 0.065f, 0.07f, 0.045f, First, 0.02f);
            // Fingers start 0.027 apart and end 0.045 apart, so the hand spreads. Odd ones end
            // 0.02 lower.
            for (var i = 0; i < 4; i++)
                s.AddCapsule(Vec(-0.59f + 0.027f * i, 0.54f, -0.46f), Vec(-0.62f + 0.045f * i, 0.64f - 0.02f * (i % 2), -0.44f), 0.02f,
                    0.015f, First);
        }),
        "KingArthur" => New([0x9A9284, 0x6E675C, 0xC0B8A8, 0x5E8A3E, 0x7FA24C, 0xD8D0C0], Slabs, static (ref Shape s) =>
        {
            AddTuft(ref s, -0.58f, 0.42f, First);
            AddTuft(ref s, 0.62f, 0.30f, Second);
            AddTuft(ref s, 0.2f, -0.68f, First);
        }),
        "Beowulf" => New([0x6E7468, 0x4A5048, 0x9AA090, 0xE8E0C8, 0x1A1E22, 0xCFC6A8], Rocks, static (ref Shape s) =>
        {
            // A skull that never was a man's.
            s.AddEllipsoid(0.55f, 0.38f, 0.40f, 0.11f, 0.09f, 0.12f, First);
            // The muzzle is blended into the skull over 0.03, so that the two read as one bone.
            s.AddEllipsoid(0.55f, 0.34f, 0.52f, 0.07f, 0.055f, 0.09f, First, 0.03f);
            // Folding X about the skull's middle at 0.55 makes one eye socket and one horn serve
            // both sides. Y and Z stay in ground coordinates.
            var half = s.Point with { X = MathF.Abs(s.Point.X - 0.55f) };
            s.CutAway(Ball(half, Vec(0.055f, 0.41f, 0.49f), 0.035f), 0.01f, Second);
            s.Add(Capsule(half, Vec(0.08f, 0.44f, 0.36f), Vec(0.16f, 0.52f, 0.30f), 0.03f, 0.01f), Third);
        }),
        "LittleRed" => New([0x5E7A3A, 0x3E5A2C, 0x8AA450, 0xC8282E, 0xFFF4DB, 0xE8D8B0], Grass, static (ref Shape s) =>
        {
            AddMushroom(ref s, -0.56f, 0.44f, 1);
            AddMushroom(ref s, -0.66f, 0.28f, 0.65f);
        }),
        "Bigfoot" => New([0xEEF4F6, 0xC4D6E0, 0xFFFFFF, 0x8A5A34, 0xD8A868, 0x4E7F45], Snow, static (ref Shape s) =>
        {
            // A tree that he leaned on.
            s.Add(Cone(s.Point - Vec(0.08f, 0, -0.6f), 0.24f, 0.46f, 0.14f, 0.11f, 0.02f)
                - 0.008f * MathF.Cos(Around(s.Point - Vec(0.08f, 0, -0.6f)) * 9), First);
            // A pale dome for the broken wood: it rises to 0.545, above the trunk's end at 0.46.
            s.AddCapsule(Vec(0.08f, 0.455f, -0.6f), Vec(0.08f, 0.46f, -0.6f), 0.085f, 0.085f, Second);
        }),
        "RobinHood" => New([0x6A8A3C, 0x48682C, 0x98AE54, 0x8A5A34, 0xD8A868, 0xC87A2E], Grass, static (ref Shape s) =>
        {
            s.AddCapsule(Vec(-0.66f, 0.36f, 0.16f), Vec(-0.40f, 0.36f, 0.58f), 0.085f, 0.08f, First);
            // The sawn face is a narrower, short piece that sticks out of the log's end in the
            // lighter paint.
            s.AddCapsule(Vec(-0.405f, 0.36f, 0.575f), Vec(-0.38f, 0.36f, 0.61f), 0.06f, 0.058f, Second);
            for (var i = 0; i < 6; i++)
                s.AddEllipsoid(0.62f - 0.13f * i, 0.32f, 0.34f + 0.13f * (i % 3), 0.05f, 0.018f, 0.035f, Third);
        }),
        "SherlockHolmes" or "Jekyll" or "Hyde" or "JekyllHyde" =>
            New([0x7A7470, 0x4E4A4A, 0xA8A29A, 0x7FE36A, 0xC8F08A, 0x4A4442], Cobbles, (ref Shape s) =>
        {
            // This carver reads hero and so can't be static like the others. Holmes shares the
            // cobbles and paints but gets no puddle.
            if (hero == "SherlockHolmes")
                return;
            // What ran out of the flask.
            var p = s.Point - Vec(0.42f, 0.30f, 0.50f);
            // Four lobes break up the oval of the puddle, and the last term cuts it off 0.04 below
            // its center.
            s.Add(MathF.Max(Ellipsoid(p, default, Vec(0.2f, 0.035f, 0.13f)) - 0.02f * MathF.Cos(Around(p) * 4), -0.04f - p.Y), First);
            s.AddBall(0.3f, 0.335f, 0.6f, 0.028f, Second);
        }),
        "Dracula" => New([0x4E4450, 0x322A38, 0x6E6272, 0x9A98A4, 0x6E6C7A, 0x5A7A4A], Soil, static (ref Shape s) =>
        {
            // His own, perhaps.
            var stone = s.Point - Vec(-0.46f, 0.26f, 0.55f);
            // The point is turned instead of the stone, so all parts below share one tilt and can
            // be placed upright.
            stone = TurnY(TurnZ(stone, -0.12f), 0.25f);
            s.Add(Box(stone - Vec(0, 0.10f, 0), Vec(0.11f, 0.12f, 0.04f), 0.02f), First);
            // A capsule of radius 0.105 lying along Z, cut to 0.035 either side, leaves a flat
            // disc: the rounded head of the stone.
            s.Add(MathF.Max(Capsule(stone, Vec(0, 0.21f, -0.01f), Vec(0, 0.21f, 0.01f), 0.105f, 0.105f), MathF.Abs(stone.Z) - 0.035f),
                First, 0.01f);
            var upright = Box(stone - Vec(0, 0.2f, 0.045f), Vec(0.014f, 0.065f, 0.02f), 0);
            // The smaller of two distances is their union, so upright and crossbar are cut as one
            // cross into the front face.
            s.CutAway(MathF.Min(upright, Box(stone - Vec(0, 0.215f, 0.045f), Vec(0.045f, 0.014f, 0.02f), 0)), 0.005f, Second);
        }),
        // Only his steps are seen.
        "InvisibleMan" => New([0xEEF4F6, 0xC4D6E0, 0xFFFFFF, 0x9AB4C4, 0x9AB4C4, 0x9AB4C4], Snow, static (ref Shape s) =>
        {
            // Four prints follow an arc of radius 0.61, at angles 0.75, 1.25, 1.75 and 2.25, from
            // the front round to the back. Even and odd ones are shifted apart in X as left and
            // right feet.
            for (var i = 0; i < 4; i++)
            {
                var (sine, cosine) = MathF.SinCos(0.75f + 0.5f * i);
                // The extra quarter turn points the foot along the arc instead of out from the
                // center.
                var step = TurnY(s.Point - Vec(0.61f * sine + (i % 2 == 0 ? 0.05f : -0.03f), 0.33f, 0.61f * cosine),
                    -(0.75f + 0.5f * i) - MathF.PI / 2);
                var sole = Ellipsoid(step, Vec(0, 0, 0.03f), Vec(0.05f, 0.06f, 0.075f));
                // Sole and heel are joined first and then pressed into the snow with one soft rim.
                s.CutAway(MathF.Min(sole, Ellipsoid(step, Vec(0, 0, -0.07f), Vec(0.036f, 0.055f, 0.04f))), 0.015f, First);
            }
        }),
        _ => throw new ArgumentException($"There is no ground for \"{hero}\".", nameof(hero)),
    };

    /// <summary>
    /// The corners must enclose the disc and its props. The tallest now, Medusa's stone hand, ends
    /// near 0.66, below the limit of 0.78.
    /// </summary>
    private static Figure New(uint[] paints, Relief relief, Carver things) =>
        new(Vec(-0.95f, 0.18f, -0.95f), Vec(0.95f, 0.78f, 0.95f), paints, (ref Shape s) =>
        {
            var p = s.Point;
            var height = relief(p);
            // Worn away towards the edge.
            var radius = MathF.Sqrt(p.X * p.X + p.Z * p.Z);
            var edge = Radius - 0.02f * Noise.Smooth(Around(p) * 3 + 10, 0.5f, 3);
            // The rounding starts 0.06 inside the edge and lowers the top by half of that
            // distance, so by 0.03 at the edge itself.
            var round = MathF.Max(0, radius - edge + 0.06f);
            // The largest of the three distances keeps only what is inside the edge, below the
            // relief and above Bottom. Paint follows height: Ripples runs from 0 to 0.024 and so
            // shows all three shades.
            s.Add(MathF.Max(MathF.Max(radius - edge, p.Y - Top - height + round * 0.5f), Bottom - p.Y) * 0.7f,
                height < 0.004f ? Dark : height > 0.02f ? Light : Earth);
            // Props come last, because stains such as Alice's need the ground's paint to be there
            // already.
            things(ref s);
        });

    /// <summary>
    /// The inner sine bends the ridges, so that they don't run dead straight along X.
    /// </summary>
    private static float Ripples(Vector3 p) => 0.012f + 0.012f * MathF.Sin(p.Z * 38 + 1.6f * MathF.Sin(p.X * 7));

    /// <summary>
    /// A tile's face is at 0.014 and gets Earth; a joint falls to -0.006 and gets Dark.
    /// </summary>
    private static float Tiles(Vector3 p) => 0.014f - 0.02f * Joint(p.X * 12.5f / MathF.PI) - 0.02f * Joint(p.Z * 12.5f / MathF.PI);

    private static float Slabs(Vector3 p)
    {
        var row = MathF.Floor(p.Z * 3.4f);
        // Rows are shifted by 0.43 of a stone against each other. The cell number uses the same
        // shifted X as the joint, so the small steps in height between stones are hidden in the
        // joints.
        return 0.018f - 0.03f * Joint(p.Z * 3.4f) - 0.03f * Joint(p.X * 2.6f + row * 0.43f)
            + 0.008f * Noise.Cell((int)row, (int)MathF.Floor(p.X * 2.6f + row * 0.43f));
    }

    /// <summary>Joints so faint that they don't look like a row of teeth below a figure.</summary>
    private static float WornSlabs(Vector3 p) => 0.012f + 0.25f * Slabs(p);

    private static float Cobbles(Vector3 p)
    {
        var row = MathF.Floor(p.Z * 6.5f);
        float x = p.X * 5.5f + row * 0.5f, z = p.Z * 6.5f;
        // Both sines are zero on whole numbers, which makes one dome for each stone. The
        // half-stone shift between rows jumps just where the Z sine is zero, so it leaves no step.
        var stone = MathF.Abs(MathF.Sin(x * MathF.PI) * MathF.Sin(z * MathF.PI));
        // The root gives broad tops and steep sides: 0.030 in the middle of a stone, -0.004 in the
        // gaps.
        return 0.034f * MathF.Sqrt(stone) - 0.004f;
    }

    /// <summary>
    /// Where the noise crosses 0.45 the height folds back at zero, which gives sharp dark creases
    /// between the rocks.
    /// </summary>
    private static float Rocks(Vector3 p) => 0.055f * MathF.Abs(Noise.Layered(p.X * 5 + 9, p.Z * 5 + 9, 2, 4) - 0.45f) * 2;

    /// <summary>
    /// The absolute value is needed before the power, since a negative base with exponent 1.5 gives
    /// NaN. The exponent thins the blades.
    /// </summary>
    private static float Grass(Vector3 p) =>
        0.05f * MathF.Pow(MathF.Abs(MathF.Sin(p.X * 23 + 2 * MathF.Sin(p.Z * 9)) * MathF.Sin(p.Z * 25 + p.X * 6)), 1.5f);

    private static float Snow(Vector3 p) => 0.012f + 0.04f * Noise.Smooth(p.X * 3.5f + 5, p.Z * 3.5f + 5, 8);

    private static float Soil(Vector3 p) => 0.04f * Noise.Layered(p.X * 9 + 5, p.Z * 9 + 5, 2, 6);

    /// <summary>1 on a joint between two stones, 0 a little away from it.</summary>
    private static float Joint(float at) => MathF.Max(0, 1 - MathF.Abs(at - MathF.Round(at)) * 14);

    /// <summary>
    /// Size scales the stalk's height and widths and the cap, but the foot stays at 0.27, sunk in
    /// the ground. The hero's First paint is the cap, Second the stalk and spots.
    /// </summary>
    private static void AddMushroom(ref Shape s, float x, float z, float size)
    {
        s.AddCapsule(Vec(x, 0.27f, z), Vec(x, 0.27f + 0.14f * size, z), 0.036f * size, 0.03f * size, Second);
        var cap = s.Point - Vec(x, 0.27f + 0.14f * size, z);
        // Cutting away all below the cap's center leaves a dome with a flat underside.
        s.Add(MathF.Max(Ellipsoid(cap, default, Vec(0.1f, 0.085f, 0.1f) * size), -cap.Y), First);
        // Spots appear where the product of sines exceeds 0.45. Dividing by size keeps the same
        // rows of spots on small and large caps.
        s.Stain(0.45f - MathF.Sin(Around(cap) * 3 + 1) * MathF.Sin(cap.Y / size * 55), Second, First);
    }

    private static void AddTuft(ref Shape s, float x, float z, int paint)
    {
        for (var i = 0; i < 5; i++)
        {
            // Lean runs from -0.09 to 0.09. The middle blade reaches 0.46, the outer ones only
            // 0.37, with their tips 0.144 to the side.
            var lean = (i - 2) * 0.045f;
            s.AddCapsule(Vec(x + lean * 0.5f, 0.28f, z), Vec(x + lean * 1.6f, 0.46f - MathF.Abs(lean), z + 0.03f * (i % 2)), 0.026f,
                0.01f, paint);
        }
    }
}
