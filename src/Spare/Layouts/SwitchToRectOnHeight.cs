namespace Spare;

/// <summary>Gives its rectangle the values of one model, or those of a second one while the first is too high.</summary>
public sealed class SwitchToRectOnHeight : Component
{
    public RectTransformHelper? defaultRT, maxHeightRT;
    public float maxHeight = 743;

    private Rectangle? _currentRT;

    protected override void BecameActive()
    {
        if (defaultRT is null)
            return;
        defaultRT.OnDimensionsChanged += Follow;
        Follow(defaultRT.RectTransform);
    }

    protected override void BecameInactive() => defaultRT?.OnDimensionsChanged -= Follow;

    private void Follow(Rectangle usual)
    {
        var source = usual.Size.Y > maxHeight ? maxHeightRT?.RectTransform : usual;
        if (source == _currentRT)
            return;
        _currentRT = source;
        Rect!.CopyRectTransformValues(source);
    }
}
