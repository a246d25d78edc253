using static ContentBuilder.Forms;

namespace ContentBuilder;

/// <summary>Hair, hats and their ornaments. The point must be that of the head.</summary>
public static class Headwear
{
    /// <summary>A feather that bends over, with slanted barbs and a tip in another paint.</summary>
    public static void AddFeather(ref Shape s, Vector3 root, Vector3 middle, Vector3 tip, float width, int paint, int tipPaint)
    {
        if (s.IsBeyond(middle, (tip - root).Length() * 0.6f + width))
            return;
        var barbs = 0.007f * Body.Folds(s.Point.Y + 0.8f * MathF.Abs(s.Point.X - middle.X), 60);
        var vane = MathF.Min(Capsule(s.Point, root, middle, 0.35f * width, width), Capsule(s.Point, middle, tip, width, 0.2f * width));
        s.Add((vane - barbs) * 0.85f, Vector3.Distance(s.Point, tip) < (tip - root).Length() * 0.26f ? tipPaint : paint);
    }

    /// <summary>Hair combed back over the skull, with strands.</summary>
    public static void AddHair(ref Shape s, int paint, float radius = 0.42f, float front = 0.1f, float strands = 26)
    {
        var p = s.Point - Vec(0, 2.04f, -0.045f);
        if (p.Length() > radius * 1.6f && s.Distance < 0.1f)
            return;
        var comb = 0.012f * Body.Folds(MathF.Atan2(p.X, MathF.Max(0.02f, p.Y + 0.25f)), strands);
        var cap = Ellipsoid(p, default, Vec(radius * 1.02f, radius * 0.93f, radius * 0.97f)) - comb;
        // The hairline leaves the face free.
        s.Add(MathF.Max(cap, (p.Z - front - p.Y * 0.75f) * 0.8f) * 0.88f, paint, 0.015f);
    }
}
