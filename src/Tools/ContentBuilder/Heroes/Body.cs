using System.Numerics;
using static Tools.ContentBuilder.Forms;

namespace Tools.ContentBuilder;

/// <summary>The parts that most heroes share.</summary>
public static class Body
{
    /// <summary>Where a figure meets its base.</summary>
    public const float Ground = 0.26f;

    /// <summary>A gown from the ground up, with folds that grow towards the hem.</summary>
    public static void AddGown(ref Shape s, int paint, float hem = 0.6f, float top = 0.3f, float height = 1.56f, float folds = 9, float depth = 0.022f)
    {
        var down = Math.Clamp((height - s.Point.Y) / (height - Ground), 0, 1);
        var distance = Cone(s.Point, Ground, height, hem, top, 0.07f) - depth * down * MathF.Cos(Around(s.Point) * folds);
        s.Add(distance * 0.92f, paint, 0.05f);
    }

    /// <summary>Skull, nose, ears and eyes; the point must be that of the head.</summary>
    /// <param name="brows">How angry they are: 0 level, 1 grim; null for none.</param>
    public static void AddHead(ref Shape s, float radius, float? brows = 0, int skin = Coat.Skin, int browPaint = Coat.Hair, bool ears = true)
    {
        const float y = 1.97f;
        s.AddEllipsoid(0, y, 0, radius, radius * 1.04f, radius * 0.97f, skin, 0.05f);
        s.AddBall(0, y - 0.05f, radius * 0.99f, 0.062f, skin, 0.06f);
        var half = s.Point with { X = MathF.Abs(s.Point.X) };
        if (ears)
            s.Add(Ellipsoid(half, Vec(radius * 0.98f, y - 0.02f, 0.02f), Vec(0.05f, 0.09f, 0.06f)), skin, 0.03f);
        s.Add(Ellipsoid(half, Vec(0.155f, y + 0.03f, radius * 0.90f), Vec(0.042f, 0.062f, 0.04f)), Coat.Ink);
        if (brows is { } grim)
        {
            Vector3 inner = Vec(0.08f, y + 0.12f - grim * 0.04f, radius * 0.95f), outer = Vec(0.24f, y + 0.13f + grim * 0.05f, radius * 0.80f);
            s.Add(Capsule(half, inner, outer, 0.028f, 0.018f), browPaint);
        }
    }

    /// <summary>Brows show the mood of the pose, unless it is the usual one.</summary>
    public static float GetBrows(Mood mood, float usual) => mood switch
    {
        Mood.Angry => 1.2f,
        Mood.Glad => -0.3f,
        Mood.Afraid => -1.2f,
        _ => usual,
    };

    /// <summary>Both arms with their hands and what they hold.</summary>
    public static void AddArms(ref Shape s, Stance stance, int sleeve, float radius = 0.13f, int hand = Coat.Skin)
    {
        AddArm(ref s, stance.Left, sleeve, radius, hand);
        AddArm(ref s, stance.Right, sleeve, radius, hand);
    }

    public static void AddArm(ref Shape s, Arm arm, int sleeve, float radius = 0.13f, int hand = Coat.Skin)
    {
        var at = arm.Hand.At;
        s.AddCapsule(arm.Shoulder, arm.Elbow, radius, radius * 0.95f, sleeve, 0.06f);
        var wrist = Vector3.Lerp(at, arm.Elbow, 0.16f);
        s.AddCapsule(arm.Elbow, wrist, radius * 0.95f, radius * 0.78f, sleeve, 0.05f);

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
    private static void AddFist(ref Shape s, int skin)
    {
        if (s.IsBeyond(default, 0.2f))
            return;
        s.AddEllipsoid(0, 0, 0, 0.095f, 0.11f, 0.095f, skin, 0.02f);
        for (var i = 0; i < 4; i++)
        {
            var y = 0.078f - 0.052f * i;
            s.AddCapsule(Vec(0.07f, y, 0.045f), Vec(-0.055f, y, 0.075f), 0.036f, 0.034f, skin, 0.012f);
        }

        s.AddCapsule(Vec(-0.07f, -0.02f, 0.05f), Vec(-0.03f, 0.09f, 0.085f), 0.036f, 0.03f, skin, 0.01f);
    }

    /// <summary>Four fingers and a thumb, the palm to the eye.</summary>
    private static void AddOpenHand(ref Shape s, int skin)
    {
        if (s.IsBeyond(Vec(0, 0.08f, 0), 0.3f))
            return;
        s.AddEllipsoid(0, 0, 0, 0.095f, 0.10f, 0.06f, skin, 0.03f);
        for (var i = 0; i < 4; i++)
        {
            var x = 0.072f - 0.048f * i;
            s.AddCapsule(Vec(x, 0.06f, 0), Vec(x * 1.7f, 0.19f - 0.5f * MathF.Abs(x - 0.02f), 0.02f), 0.034f, 0.028f, skin, 0.012f);
        }

        s.AddCapsule(Vec(-0.06f, -0.03f, 0.01f), Vec(-0.16f, 0.06f, 0.04f), 0.038f, 0.03f, skin, 0.02f);
    }
}
