namespace Engine;

/// <summary>Equality of numbers that went through arithmetic.</summary>
public static class Approx
{
    private const float Squared = 9.9999994e-11f;

    public static bool Equal(Vector2 a, Vector2 b) => Vector2.DistanceSquared(a, b) < Squared;
    public static bool Equal(Vector3 a, Vector3 b) => Vector3.DistanceSquared(a, b) < Squared;
    public static bool Equal(Vector4 a, Vector4 b) => Vector4.DistanceSquared(a, b) < Squared;
    public static bool Equal(Color a, Color b) => Equal(new Vector4(a.R, a.G, a.B, a.A), new Vector4(b.R, b.G, b.B, b.A));
}
