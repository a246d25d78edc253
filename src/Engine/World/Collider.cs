namespace Engine;

/// <summary>A simple shape that rays and the pointer can hit.</summary>
public abstract class Collider : Component;

public class BoxCollider : Collider
{
    public Vector3 Centre { get; set; }
    public Vector3 Size { get; set; } = Vector3.One;
}

public class SphereCollider : Collider
{
    public Vector3 Centre { get; set; }
    public float Radius { get; set; } = 0.5f;
}

public class DiscCollider : Collider
{
    public float Radius { get; set; } = 0.5f;
    public float Height { get; set; }
}

public readonly record struct ColliderHit(Collider Collider, Vector3 Point, float Distance);
