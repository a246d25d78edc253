/*
 * Picks the interpolation function for a type once, when Between is first needed, and keeps it for
 * later calls.
 */
namespace Engine;

/// <summary>The way from one value to another, for each type that can be animated.</summary>
internal static class Blend<T>
{
    internal static readonly Func<T, T, float, T> Between = (Func<T, T, float, T>)Find();

    private static Delegate Find()
    {
        // The end value is returned as it is because rounding could miss it: from 100000000 to 1
        // the sum gives 0.
        if (typeof(T) == typeof(float))
            return (float a, float b, float t) => t == 1 ? b : a + (b - a) * t;
        if (typeof(T) == typeof(Vector2))
            return (Vector2 a, Vector2 b, float t) => t == 1 ? b : a + (b - a) * t;
        if (typeof(T) == typeof(Vector3))
            return (Vector3 a, Vector3 b, float t) => t == 1 ? b : a + (b - a) * t;
        if (typeof(T) == typeof(Quaternion))
            return (Quaternion a, Quaternion b, float t) => t == 1 ? b : Quaternion.Slerp(a, b, t);
        if (typeof(T) == typeof(Color))
            return (Color a, Color b, float t) => t == 1 ? b : Color.Lerp(a, b, t);
        // Thrown while the static field is set up, so callers see it wrapped in a
        // TypeInitializationException.
        throw new NotSupportedException($"{typeof(T).Name} cannot be animated.");
    }
}
