/*
 * Computes signed distances: below 0 inside a form, 0 on its surface, above 0 outside. Nothing is
 * stored, so calls can come in any order. A form is turned by turning the point before it is
 * measured, which turns the form itself the other way. Angles are in radians.
 */
namespace ContentBuilder;

/// <summary>Distances from a point to simple forms, and turns of the point about an axis.</summary>
public static class Forms
{
    public static Vector3 Vec(float x, float y, float z) => new(x, y, z);

    public static float Ball(Vector3 p, Vector3 centre, float radius) => (p - centre).Length() - radius;

    /// <summary>Not exact, but close enough near the surface.</summary>
    public static float Ellipsoid(Vector3 p, Vector3 centre, Vector3 radii)
    {
        var q = p - centre;
        // k0 is 1 on the surface, and k1 turns the share into a length. With a radius of 2 along
        // X, a point at 4 has k0 = 2 and k1 = 1, which gives 2. At the centre k1 is 0, so the
        // smallest radius is used instead.
        float k0 = (q / radii).Length(), k1 = (q / (radii * radii)).Length();
        return k1 < 1e-5f ? -MathF.Min(radii.X, MathF.Min(radii.Y, radii.Z)) : k0 * (k0 - 1) / k1;
    }

    public static float Capsule(Vector3 p, Vector3 from, Vector3 to, float startRadius, float endRadius)
    {
        Vector3 pa = p - from, ba = to - from;
        // The share of the way to the nearest point of the axis, which also blends the radii. The
        // ends must differ, as their squared distance is the divisor.
        var along = Math.Clamp(Vector3.Dot(pa, ba) / Vector3.Dot(ba, ba), 0, 1);
        return (pa - ba * along).Length() - (startRadius + (endRadius - startRadius) * along);
    }

    /// <summary>Upright, with flat ends and rounded edges.</summary>
    public static float Cone(Vector3 p, float bottom, float top, float bottomRadius, float topRadius, float rounding)
    {
        // The core is made smaller by the rounding, which the last line adds again, so the outer
        // size stays as asked: from 0 to 2 with 0.1, half is 0.9 and ends at 1.
        var half = (top - bottom) / 2 - rounding;
        bottomRadius -= rounding;
        topRadius -= rounding;
        // The form is round, so distance from the axis and height above the middle are enough.
        var q = new Vector2(MathF.Sqrt(p.X * p.X + p.Z * p.Z), p.Y - (bottom + top) / 2);
        Vector2 k1 = new(topRadius, half), k2 = new(topRadius - bottomRadius, 2 * half);
        var toEnds = new Vector2(q.X - MathF.Min(q.X, q.Y < 0 ? bottomRadius : topRadius), MathF.Abs(q.Y) - half);
        var toSide = q - k1 + k2 * Math.Clamp(Vector2.Dot(k1 - q, k2) / Vector2.Dot(k2, k2), 0, 1);
        // Inside only if the point is within both the slanted side and the flat ends.
        var sign = toSide.X < 0 && toEnds.Y < 0 ? -1 : 1;
        return sign * MathF.Sqrt(MathF.Min(Vector2.Dot(toEnds, toEnds), Vector2.Dot(toSide, toSide))) - rounding;
    }

    /// <summary>Lies flat.</summary>
    public static float Ring(Vector3 p, Vector3 centre, float radius, float thickness)
    {
        var q = p - centre;
        // The thickness is the radius of the tube: with radius 1 and thickness 0.1, a point 1.3
        // from the axis is 0.2 away.
        var outwards = MathF.Sqrt(q.X * q.X + q.Z * q.Z) - radius;
        return MathF.Sqrt(outwards * outwards + q.Y * q.Y) - thickness;
    }

    /// <summary>Around the origin; the size is that of one half.</summary>
    public static float Box(Vector3 p, Vector3 size, float rounding)
    {
        // Folds all eight corners into one. Below, the first term counts outside and the second
        // inside.
        var d = Vector3.Abs(p) - (size - new Vector3(rounding));
        return Vector3.Max(d, Vector3.Zero).Length() + MathF.Min(MathF.Max(d.X, MathF.Max(d.Y, d.Z)), 0) - rounding;
    }

    /// <summary>Flat, thickest in the middle.</summary>
    public static float Blade(Vector3 p, Vector3 from, Vector3 to, float startWidth, float endWidth, float thickness)
    {
        var length = (to - from).Length();
        var direction = (to - from) / length;
        var along = Math.Clamp(Vector3.Dot(p - from, direction) / length, 0, 1);
        var q = p - from - direction * (along * length);
        // The width lies across Z, so the direction must not run along Z, where the cross product
        // is zero.
        var side = Vector3.Normalize(Vector3.Cross(direction, Vector3.UnitZ));
        var width = startWidth + (endWidth - startWidth) * along;
        var across = MathF.Abs(Vector3.Dot(q, side));
        // Falls from 1.15 of the thickness in the middle to 0.15 at the edge. A width near 0 would
        // be a useless divisor, so a fixed share replaces it.
        var thick = width > 1e-4f ? thickness * (1.15f - MathF.Min(1, across / width)) : thickness * 0.2f;
        float dx = across - width, dz = MathF.Abs(Vector3.Dot(q, Vector3.Cross(side, direction))) - thick;
        var distance =
            new Vector3(MathF.Max(dx, 0), Vector3.Dot(q, direction), MathF.Max(dz, 0)).Length() + MathF.Min(MathF.Max(dx, dz), 0);
        // The subtraction moves the surface out by 0.005, as 0.8 times that is 0.004.
        return distance * 0.8f - 0.004f;
    }

    /// <summary>Angle about the upright axis.</summary>
    public static float Around(Vector3 p) => MathF.Atan2(p.X, p.Z);

    /// <summary>
    /// A quarter turn takes Y to Z.
    /// </summary>
    public static Vector3 TurnX(Vector3 p, float angle)
    {
        var (s, c) = MathF.SinCos(angle);
        return new(p.X, c * p.Y - s * p.Z, s * p.Y + c * p.Z);
    }

    /// <summary>
    /// A quarter turn takes Z to X, so the angle is added to that of Around.
    /// </summary>
    public static Vector3 TurnY(Vector3 p, float angle)
    {
        var (s, c) = MathF.SinCos(angle);
        return new(c * p.X + s * p.Z, p.Y, -s * p.X + c * p.Z);
    }

    /// <summary>
    /// A quarter turn takes X to Y.
    /// </summary>
    public static Vector3 TurnZ(Vector3 p, float angle)
    {
        var (s, c) = MathF.SinCos(angle);
        return new(c * p.X - s * p.Y, s * p.X + c * p.Y, p.Z);
    }
}
