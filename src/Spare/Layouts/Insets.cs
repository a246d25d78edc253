namespace Spare;

/// <summary>The other single insets of a stretched rectangle, beside <see cref="RectTransformExtensions_core.SetLeft"/>.</summary>
public static class Insets
{
    public static void SetRight(this Rectangle rect, float right) => rect.OffsetMax = rect.OffsetMax with { X = -right };

    public static void SetTop(this Rectangle rect, float top) => rect.OffsetMax = rect.OffsetMax with { Y = -top };

    public static void SetBottom(this Rectangle rect, float bottom) => rect.OffsetMin = rect.OffsetMin with { Y = bottom };
}
