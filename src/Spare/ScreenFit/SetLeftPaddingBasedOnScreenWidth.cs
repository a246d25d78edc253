/*
 * Recomputes the left offset from the canvas's reference width when it becomes active and on each
 * change of that resolution while active.
 */
namespace Spare;

/// <summary>Moves the left edge of its rectangle as if its left anchor stood further right.</summary>
public sealed class SetLeftPaddingBasedOnScreenWidth : Component
{
    /// <summary>Shares of the canvas's width.</summary>
    public float currentMinXAnchorValue, targetMinXAnchorValue;
    public float minAnchorShift, afterAdaptionShift;

    private MainCanvasManager? _mainCanvasManager;

    public event Action? afterAdaptAction;

    public void AdaptLeftShift(MainCanvasManager? canvas)
    {
        // Nothing moves, and no event is raised, when the real anchor already stands at or beyond
        // the target.
        if (canvas is null || targetMinXAnchorValue <= Rect!.AnchorMin.X)
            return;
        // Anchors 0 and 0.1 on a 1920 wide canvas give 192, to which both shifts are added.
        var shift = minAnchorShift + (targetMinXAnchorValue - currentMinXAnchorValue) * canvas.ReferenceResolution.X;
        Rect.OffsetMin = Rect.OffsetMin with { X = shift + afterAdaptionShift };
        afterAdaptAction?.Invoke();
    }

    protected override void BecameActive()
    {
        _mainCanvasManager = Object.GetInParents<MainCanvasManager>();
        _mainCanvasManager?.OnMainCanvasReferenceResolutionChanged += AdaptLeftShift;
        AdaptLeftShift(_mainCanvasManager);
    }

    protected override void BecameInactive() => _mainCanvasManager?.OnMainCanvasReferenceResolutionChanged -= AdaptLeftShift;
}
