namespace Spare;

/// <summary>Moves the left edge of its rectangle as if its left anchor stood further right.</summary>
public sealed class SetLeftPaddingBasedOnScreenWidth : Component
{
    /// <summary>Shares of the canvas's width.</summary>
    public float currentMinXAnchorValue, targetMinXAnchorValue;
    public float minAnchorShift, afterAdaptionShift;

    private MainCanvasManager? mainCanvasManager;

    public event Action? afterAdaptAction;

    public void AdaptLeftShift(MainCanvasManager? canvas)
    {
        if (canvas is null || targetMinXAnchorValue <= Rect!.AnchorMin.X)
            return;
        var shift = minAnchorShift + (targetMinXAnchorValue - currentMinXAnchorValue) * canvas.ReferenceResolution.X;
        Rect.OffsetMin = Rect.OffsetMin with { X = shift + afterAdaptionShift };
        afterAdaptAction?.Invoke();
    }

    protected override void BecameActive()
    {
        mainCanvasManager = Object.GetInParents<MainCanvasManager>();
        mainCanvasManager?.OnMainCanvasReferenceResolutionChanged += AdaptLeftShift;
        AdaptLeftShift(mainCanvasManager);
    }

    protected override void BecameInactive() => mainCanvasManager?.OnMainCanvasReferenceResolutionChanged -= AdaptLeftShift;
}
