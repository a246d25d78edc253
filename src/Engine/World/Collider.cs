/*
 * Keeps the colliders that are switched on in one list and works out, in each shape's local space,
 * where a ray first meets it and which of its points is nearest. Hit counts in lengths of the
 * direction, which need not be normalized; the same number holds in world space if the direction
 * is transformed without normalizing it.
 */
namespace Engine;

/// <summary>A simple shape that rays and the pointer can hit. It follows the object's place, turn and scale.</summary>
public abstract class Collider : Component
{
    internal static readonly List<Collider> All = [];

    internal override void SwitchedOn() => All.Add(this);

    internal override void SwitchedOff() => All.Remove(this);

    /// <summary>In local units: how many lengths of <paramref name="direction"/> to the first hit; none for a miss.</summary>
    internal abstract float? Hit(Vector3 from, Vector3 direction);

    /// <summary>In local units: the point of the shape that is nearest to another.</summary>
    internal abstract Vector3 Nearest(Vector3 point);
}

public class BoxCollider : Collider, ICopyState
{
    public Vector3 Centre { get; set; }
    public Vector3 Size { get; set; } = Vector3.One;

    /// <summary>
    /// Narrows the stretch of the ray that lies between both faces on every axis; it misses once
    /// that is empty. For size 2 at the origin, a ray from z = -5 with step 2 enters at 2 and
    /// leaves at 3. Starting inside gives 0, because enter begins there.
    /// </summary>
    internal override float? Hit(Vector3 from, Vector3 direction)
    {
        var half = Vector3.Abs(Size) / 2;
        float enter = 0, leave = float.MaxValue;
        for (var axis = 0; axis < 3; axis++)
        {
            float at = from[axis] - Centre[axis], step = direction[axis];
            // Parallel to these faces there is nothing to divide by: the ray is between them all
            // the way or not at all.
            if (MathF.Abs(step) < 1e-12f)
            {
                if (MathF.Abs(at) > half[axis])
                    return null;
                continue;
            }

            float a = (-half[axis] - at) / step, b = (half[axis] - at) / step;
            enter = Math.Max(enter, Math.Min(a, b));
            leave = Math.Min(leave, Math.Max(a, b));
        }

        return enter <= leave ? enter : null;
    }

    internal override Vector3 Nearest(Vector3 point)
    {
        var half = Vector3.Abs(Size) / 2;
        return Vector3.Clamp(point, Centre - half, Centre + half);
    }

    /// <summary>
    /// A new property must be copied here too, or clones fall back to its default.
    /// </summary>
    void ICopyState.CopyTo(Component copy, CloneMap map)
    {
        ((BoxCollider)copy).Centre = Centre;
        ((BoxCollider)copy).Size = Size;
    }
}

public class SphereCollider : Collider, ICopyState
{
    public Vector3 Centre { get; set; }
    public float Radius { get; set; } = 0.5f;

    /// <summary>
    /// Takes the nearer root of a * t * t + 2 * b * t + c = 0. With radius 0.5, from z = -2 along
    /// +z: b = -2, c = 3.75, root = 0.25, so t = 1.5. From outside, a positive b means the ray is
    /// heading away.
    /// </summary>
    internal override float? Hit(Vector3 from, Vector3 direction)
    {
        var to = from - Centre;
        float a = direction.LengthSquared(), b = Vector3.Dot(to, direction), c = to.LengthSquared() - Radius * Radius;
        if (c <= 0)
            return 0;
        var root = b * b - a * c;
        return root < 0 || b > 0 ? null : (-b - MathF.Sqrt(root)) / a;
    }

    internal override Vector3 Nearest(Vector3 point)
    {
        var to = point - Centre;
        // The centre itself counts as inside, so Normalize gets no zero vector.
        return to.LengthSquared() <= Radius * Radius ? point : Centre + Vector3.Normalize(to) * Radius;
    }

    void ICopyState.CopyTo(Component copy, CloneMap map)
    {
        ((SphereCollider)copy).Centre = Centre;
        ((SphereCollider)copy).Radius = Radius;
    }
}

/// <summary>A flat disc, or an upright drum when it has a height.</summary>
public class DiscCollider : Collider, ICopyState
{
    public float Radius { get; set; } = 0.5f;
    public float Height { get; set; }

    /// <summary>
    /// Tries both lids, then the side, and keeps the smallest distance. Straight down from y = 5 on
    /// a height of 2, the lids give 5 and 3, so 3 wins.
    /// </summary>
    internal override float? Hit(Vector3 from, Vector3 direction)
    {
        float? first = null;
        foreach (var level in (ReadOnlySpan<float>)[0, Height])
        {
            if (MathF.Abs(direction.Y) > 1e-9f && (level - from.Y) / direction.Y is >= 0 and var t
                && Flat(from + direction * t) <= Radius * Radius)
                Take(t);
        }

        var flat = new Vector2(direction.X, direction.Z);
        if (Height != 0 && flat.LengthSquared() > 1e-12f)
        {
            var at = new Vector2(from.X, from.Z);
            float a = flat.LengthSquared(), b = Vector2.Dot(at, flat), c = at.LengthSquared() - Radius * Radius, root = b * b - a * c;
            // The nearer root is enough: a ray that reaches the far wall from outside has already
            // met the near wall or a lid.
            if (root >= 0 && (-b - MathF.Sqrt(root)) / a is >= 0 and var t && IsBetween(from.Y + direction.Y * t))
                Take(t);
        }

        return first;

        void Take(float t) => first = Math.Min(first ?? t, t);
    }

    internal override Vector3 Nearest(Vector3 point)
    {
        // Flat is a squared distance, hence the root. On the axis the scale is 1, so nothing is
        // divided by zero.
        var scale = Flat(point) <= Radius * Radius ? 1 : Radius / MathF.Sqrt(Flat(point));
        return new Vector3(point.X * scale, Math.Clamp(point.Y, Math.Min(0, Height), Math.Max(0, Height)), point.Z * scale);
    }

    /// <summary>
    /// The height may be negative; the drum then hangs below its origin.
    /// </summary>
    private bool IsBetween(float y) => y >= Math.Min(0, Height) && y <= Math.Max(0, Height);

    private static float Flat(Vector3 p) => p.X * p.X + p.Z * p.Z;

    void ICopyState.CopyTo(Component copy, CloneMap map)
    {
        ((DiscCollider)copy).Radius = Radius;
        ((DiscCollider)copy).Height = Height;
    }
}

public readonly record struct ColliderHit(Collider Collider, Vector3 Point, float Distance);
