using static ContentBuilder.Forms;

namespace ContentBuilder;

/// <summary>The parts that most heroes share below the head.</summary>
public static class Body
{
    /// <summary>Where a figure meets its base.</summary>
    public const float Ground = 0.26f;

    /// <summary>Cloth cut with a gouge: rounded ridges, sharp valleys; from -1 to 1.</summary>
    public static float Folds(float angle, float count, float phase = 0) => 2 * MathF.Abs(MathF.Cos(angle * count / 2 + phase)) - 1;

    /// <summary>Tufts in rows that lie over each other, from 0 at the root to 1 at the tip.</summary>
    public static float Fur(Vector3 p, float rows, float columns)
    {
        var row = p.Y * rows + 0.9f * (1 - MathF.Abs(MathF.Sin(Around(p) * columns / 2 + p.Y * rows * 0.9f)));
        var up = row - MathF.Floor(row);
        return MathF.Min(1 - up, up * 7);
    }

    /// <summary>Hanging cloth: a cone with folds that grow towards the hem.</summary>
    public static void AddSkirt(
        ref Shape s, int paint, float hem, float bottom, float waist, float top, float folds, float depth = 0.03f, float flat = 1,
        float blend = 0.03f)
    {
        var p = s.Point with { Z = s.Point.Z / flat };
        var down = Math.Clamp((top - p.Y) / (top - bottom), 0, 1);
        s.Add((Cone(p, bottom, top, hem, waist, 0.04f) - depth * down * Folds(Around(p), folds)) * 0.86f * MathF.Min(1, flat),
            paint, blend);
    }

    /// <summary>Two legs in boots or shoes, a little apart.</summary>
    /// <param name="boots">How high they reach; the ground for shoes.</param>
    public static void AddLegs(ref Shape s, int trousers, int shoes, float boots = 0.62f, float width = 0.155f, float spread = 0.2f)
    {
        if (s.IsBeyond(Vec(0, 0.6f, 0.05f), 0.62f))
            return;
        var half = s.Point with { X = MathF.Abs(s.Point.X) };
        s.Add(Capsule(half, Vec(spread * 0.8f, 0.95f, 0), Vec(spread, 0.45f, 0), width * 1.12f, width * 0.92f), trousers, 0.03f);
        if (boots > 0.4f)
        {
            s.Add(Capsule(half, Vec(spread, boots - 0.06f, 0), Vec(spread, 0.36f, 0), width * 1.06f, width * 0.85f), shoes, 0.01f);
            s.Add(Ring(half, Vec(spread, boots, 0), width * 0.98f, 0.045f), shoes, 0.01f);
        }

        var foot = half - Vec(spread + 0.03f, 0.34f, 0.1f);
        s.Add(MathF.Max(Ellipsoid(TurnY(foot, -0.25f), default, Vec(width * 0.95f, 0.125f, 0.235f)), Ground - 0.03f - s.Point.Y),
            shoes, 0.03f);
    }

    /// <summary>Chest and shoulders, flatter from front to back.</summary>
    public static void AddTorso(ref Shape s, int paint, float waist = 0.31f, float shoulders = 0.25f, float blend = 0.04f)
    {
        if (s.IsBeyond(Vec(0, 1.2f, 0), 0.65f))
            return;
        s.AddCapsule(Vec(0, 0.98f, 0), Vec(0, 1.3f, 0.01f), waist, waist + 0.02f, paint, blend);
        s.AddCapsule(Vec(-shoulders, 1.41f, 0), Vec(shoulders, 1.41f, 0), 0.155f, 0.155f, paint, 0.12f);
    }

    /// <summary>A cloak that is open in front: a shell with a lining.</summary>
    /// <param name="opening">Half of the open angle; pi leaves nothing.</param>
    public static void AddCloak(
        ref Shape s, int paint, int lining, float hem, float top, float height, float opening, float folds = 9, float depth = 0.035f,
        float bottom = Ground, float back = 0)
    {
        var p = s.Point - Vec(0, 0, -back);
        var angle = Around(p);
        var down = Math.Clamp((height - p.Y) / (height - bottom), 0, 1);
        var body = Cone(p, bottom - 0.2f, height, hem, top, 0.06f) - depth * down * Folds(angle, folds);
        var radius = MathF.Sqrt(p.X * p.X + p.Z * p.Z);
        var open = radius * MathF.Sin(opening - MathF.Min(MathF.Abs(angle), opening + MathF.PI / 2));
        var shell = MathF.Max(MathF.Abs(body) - 0.028f, MathF.Max(open, bottom - p.Y)) - 0.012f;
        s.Add(shell * 0.82f, body < 0 || open > -0.03f ? lining : paint, 0.015f);
    }

    /// <summary>A belt with a buckle.</summary>
    public static void AddBelt(ref Shape s, int paint, float y, float radius, float width = 0.05f, int buckle = Coat.Gold, float flat = 1)
    {
        var p = s.Point with { Z = s.Point.Z / flat };
        var ring = MathF.Sqrt(p.X * p.X + p.Z * p.Z) - radius;
        s.Add(Box(Vec(ring, p.Y - y, 0), Vec(0.03f, width, 1), 0.015f) * MathF.Min(1, flat), paint);
        if (buckle < 0)
            return;
        s.AddBox(0, y, radius * flat + 0.02f, width * 1.35f, width * 1.25f, 0.035f, buckle, 0.02f);
        s.AddBox(0, y, radius * flat + 0.05f, width * 0.7f, width * 0.6f, 0.02f, paint, 0.01f);
    }

    /// <summary>Both arms with their hands and what they hold.</summary>
    /// <param name="cuff">Paint of the end of the sleeve; left out, as the sleeve.</param>
    /// <param name="flare">How much wider than the wrist the sleeve ends.</param>
    public static void AddArms(ref Shape s, Stance stance, int sleeve, float radius = 0.13f, int hand = Coat.Skin, int? cuff = null,
        float flare = 0)
    {
        AddArm(ref s, stance.Left, sleeve, radius, hand, cuff ?? sleeve, flare);
        AddArm(ref s, stance.Right, sleeve, radius, hand, cuff ?? sleeve, flare);
    }

    private static void AddArm(ref Shape s, Arm arm, int sleeve, float radius, int hand, int cuff, float flare)
    {
        var at = arm.Hand.At;
        var way = Vector3.Normalize(at - arm.Elbow);
        if (!s.IsBeyond((arm.Shoulder + at) / 2, 0.62f))
        {
            // Creases at the elbow.
            var creases = 0.008f * MathF.Cos(Vector3.Dot(s.Point - arm.Elbow, way) * 55);
            s.Add(Capsule(s.Point, arm.Shoulder, arm.Elbow, radius * 1.08f, radius * 0.94f) - creases, sleeve, 0.06f);
            var end = at - way * 0.12f;
            var past = Vector3.Dot(s.Point - end, way);
            s.Add(MathF.Max(Capsule(s.Point, arm.Elbow, end, radius * 0.94f, radius * 0.78f + flare) - creases, past - 0.03f),
                sleeve, 0.05f);
            var ring = Capsule(s.Point, end - way * 0.02f, end + way * 0.02f, radius * 0.84f + flare, radius * 0.84f + flare);
            s.Add(MathF.Max(ring, MathF.Abs(past) - 0.045f) - 0.008f, cuff, 0.01f);
            s.AddCapsule(end, at, 0.07f, 0.07f, hand, 0.01f);
        }

        var body = s.Point;
        s.Point = arm.ToHand(body);
        if (arm.Hand.Thing is { } thing)
        {
            thing(ref s);
            AddFist(ref s, hand);
        }
        else
        {
            AddOpenHand(ref s, hand);
        }

        s.Point = body;
    }

    /// <summary>Closed around what runs through it from below to above.</summary>
    public static void AddFist(ref Shape s, int skin)
    {
        if (s.IsBeyond(default, 0.2f))
            return;
        s.AddEllipsoid(0, 0, 0, 0.095f, 0.11f, 0.095f, skin, 0.02f);
        for (var i = 0; i < 4; i++)
        {
            var y = 0.078f - 0.052f * i;
            s.AddCapsule(Vec(0.07f, y, 0.045f), Vec(-0.055f, y, 0.075f), 0.036f, 0.034f, skin, 0.008f);
        }

        s.AddCapsule(Vec(-0.07f, -0.02f, 0.05f), Vec(-0.03f, 0.09f, 0.085f), 0.036f, 0.03f, skin, 0.008f);
    }

    /// <summary>Four fingers and a thumb, the palm to the eye.</summary>
    public static void AddOpenHand(ref Shape s, int skin)
    {
        if (s.IsBeyond(Vec(0, 0.08f, 0), 0.3f))
            return;
        s.AddEllipsoid(0, 0, 0, 0.095f, 0.10f, 0.06f, skin, 0.03f);
        for (var i = 0; i < 4; i++)
        {
            var x = 0.072f - 0.048f * i;
            s.AddCapsule(Vec(x, 0.06f, 0), Vec(x * 1.7f, 0.19f - 0.5f * MathF.Abs(x - 0.02f), 0.02f), 0.034f, 0.028f, skin, 0.008f);
        }

        s.AddCapsule(Vec(-0.06f, -0.03f, 0.01f), Vec(-0.16f, 0.06f, 0.04f), 0.038f, 0.03f, skin, 0.02f);
    }
}
