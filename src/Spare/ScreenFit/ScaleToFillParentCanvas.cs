/*
 * Scales its rectangle uniformly by the larger of the two ratios between canvas and rectangle. It
 * fills on the first frame, again at the end of that frame, and then whenever the canvas's
 * reference resolution changes or the stretching parent reports that it is done.
 */
namespace Spare;

/// <summary>Scales a background until it covers its canvas.</summary>
public sealed class ScaleToFillParentCanvas : Component
{
    public float margin = 0.01f;

    private Canvas? _parentCanvas;
    private MainCanvasManager? _mainCanvasManager;
    private StretchToScreenEdge? _stretchToScreenEdge;

    /// <summary>The loading screen waits for it.</summary>
    public bool InitialFillIsDone { get; private set; }

    protected override void FirstFrame()
    {
        _parentCanvas = Object.GetInParents<Canvas>();
        _stretchToScreenEdge = Object.GetInParents<StretchToScreenEdge>();
        _mainCanvasManager = Object.GetInParents<MainCanvasManager>();
        // The managers are kept in fields so that Destroyed unsubscribes from the same objects.
        _mainCanvasManager?.OnMainCanvasReferenceResolutionChanged += Fill;
        _stretchToScreenEdge?.OnStretched += Fill;
        Fill(this);
        Scheduler.Run(FillAfterLayout(), Object);
    }

    protected override void Destroyed()
    {
        _mainCanvasManager?.OnMainCanvasReferenceResolutionChanged -= Fill;
        _stretchToScreenEdge?.OnStretched -= Fill;
    }

    private Routine FillAfterLayout()
    {
        yield return Wait.EndOfFrame;
        Fill(this);
        InitialFillIsDone = true;
    }

    /// <summary>
    /// The parameter is an unused object so that one method can serve both events, whose arguments
    /// differ in type.
    /// </summary>
    private void Fill(object cause)
    {
        if (Rect is not { } rect || _parentCanvas?.Rect is not { } canvas)
            return;
        // A 1920 by 1080 canvas over a 960 by 1080 rectangle gives 2 and 1, so the scale is 2 plus
        // margin.
        var ratio = canvas.Size / rect.Size;
        rect.LocalScale = new Vector3(Math.Max(ratio.X, ratio.Y) + margin);
    }
}
