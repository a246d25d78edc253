using Engine.Platform;

namespace Engine;

/// <summary>Cuts a flat convex shape to an upright box. Texture places and colors follow.</summary>
internal static class QuadCutter
{
    /// <summary>Each edge of the box can add one corner to the four.</summary>
    public const int Most = 8;

    /// <returns>The number of corners that are left; below 3 = nothing.</returns>
    public static int Cut(ReadOnlySpan<Vertex> shape, Box box, Span<Vertex> result)
    {
        Span<Vertex> other = stackalloc Vertex[Most];
        shape.CopyTo(other);
        var count = Keep(other[..shape.Length], result, 1, 0, box.X);
        count = Keep(result[..count], other, -1, 0, -box.Right);
        count = Keep(other[..count], result, 0, 1, box.Y);
        count = Keep(result[..count], other, 0, -1, -box.Top);
        other[..count].CopyTo(result);
        return count;
    }

    // Keeps the side where x * nx + y * ny >= limit.
    private static int Keep(ReadOnlySpan<Vertex> shape, Span<Vertex> into, float nx, float ny, float limit)
    {
        var count = 0;
        for (var i = 0; i < shape.Length; i++)
        {
            ref readonly var here = ref shape[i];
            ref readonly var next = ref shape[(i + 1) % shape.Length];
            float a = here.Position.X * nx + here.Position.Y * ny - limit, b = next.Position.X * nx + next.Position.Y * ny - limit;
            if (a >= 0)
                into[count++] = here;
            if (a >= 0 != b >= 0 && count < into.Length)
                into[count++] = Vertex.Between(here, next, a / (a - b));
        }

        return count;
    }
}
