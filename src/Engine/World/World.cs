namespace Engine;

/// <summary>Questions about the colliders in the world.</summary>
public static class World
{
    /// <summary>The nearest collider under a point of the window, through the main camera.</summary>
    public static bool Pick(Vector2 screen, out ColliderHit hit)
    {
        hit = default;
        return false;
    }

    public static bool Cast(Ray ray, out ColliderHit hit, int layers = -1)
    {
        hit = default;
        return false;
    }

    /// <summary>Nearest first; returns how many.</summary>
    public static int Overlap(Vector3 centre, float radius, Span<Collider> into) => 0;
}
