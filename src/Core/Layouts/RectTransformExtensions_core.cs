namespace Core;

/// <summary>Single insets of a stretched rectangle.</summary>
public static class RectTransformExtensions_core
{
    public static void SetLeft(this Rectangle rect, float left) => rect.OffsetMin = rect.OffsetMin with { X = left };

    public static void SetRight(this Rectangle rect, float right) => rect.OffsetMax = rect.OffsetMax with { X = -right };

    public static void SetTop(this Rectangle rect, float top) => rect.OffsetMax = rect.OffsetMax with { Y = -top };

    public static void SetBottom(this Rectangle rect, float bottom) => rect.OffsetMin = rect.OffsetMin with { Y = bottom };
}
