namespace Core;

/// <summary>Where a rectangle lies on the screen.</summary>
public static class RectangleBounds
{
    /// <summary>The upright box around its corners, in pixels of the window.</summary>
    public static Box WorldBox(this Rectangle rect)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.Corners(corners);
        var min = Vector3.Min(Vector3.Min(corners[0], corners[1]), Vector3.Min(corners[2], corners[3]));
        var max = Vector3.Max(Vector3.Max(corners[0], corners[1]), Vector3.Max(corners[2], corners[3]));
        return new Box(min.X, min.Y, max.X - min.X, max.Y - min.Y);
    }
}
