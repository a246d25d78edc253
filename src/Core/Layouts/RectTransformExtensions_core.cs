namespace Core;

/// <summary>The left inset of a stretched rectangle.</summary>
public static class RectTransformExtensions_core
{
    public static void SetLeft(this Rectangle rect, float left) => rect.OffsetMin = rect.OffsetMin with { X = left };
}
