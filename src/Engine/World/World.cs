namespace Engine;

/// <summary>Questions about the colliders in the world, and its light.</summary>
public static class World
{
    public static Light Light { get; private set; } = new();

    /// <summary>The nearest collider under a point of the window, through the main camera.</summary>
    public static bool Pick(Vector2 screen, out ColliderHit hit)
    {
        if (Camera.Main is { } camera)
            return Cast(camera.ToRay(screen), out hit);
        hit = default;
        return false;
    }

    /// <param name="ray">From where, and where to.</param>
    /// <param name="hit">The nearest one.</param>
    /// <param name="layers">A bit for each layer that counts.</param>
    public static bool Cast(Ray ray, out ColliderHit hit, int layers = -1)
    {
        hit = default;
        var best = float.MaxValue;
        foreach (var collider in Collider.All)
        {
            if ((layers & 1 << collider.Object.Layer) == 0 || !Matrix4x4.Invert(collider.Place.LocalToWorld, out var back))
                continue;
            // Lengths along the ray are the same in local units, so results can be compared.
            if (collider.Hit(Vector3.Transform(ray.Origin, back), Vector3.TransformNormal(ray.Direction, back)) is not { } length
                || length >= best)
                continue;
            best = length;
            hit = new ColliderHit(collider, ray.At(length), length * ray.Direction.Length());
        }

        return hit.Collider is not null;
    }

    /// <summary>Colliders that a ball touches, nearest first; returns how many were written.</summary>
    public static int Overlap(Vector3 centre, float radius, Span<Collider> into)
    {
        Span<float> distances = stackalloc float[Math.Min(into.Length, 256)];
        var count = 0;
        foreach (var collider in Collider.All)
        {
            if (!Matrix4x4.Invert(collider.Place.LocalToWorld, out var back))
                continue;
            var distance = Vector3.Distance(centre, collider.Place.ToWorld(collider.Nearest(Vector3.Transform(centre, back))));
            if (distance > radius || count == distances.Length && distance >= distances[count - 1])
                continue;
            var at = count == distances.Length ? count - 1 : count++;
            for (; at > 0 && distances[at - 1] > distance; at--)
                (distances[at], into[at]) = (distances[at - 1], into[at - 1]);
            (distances[at], into[at]) = (distance, collider);
        }

        return count;
    }

    internal static void Reset()
    {
        Collider.All.Clear();
        Light = new Light();
        MaterialValues.Global = new MaterialValues();
    }
}
