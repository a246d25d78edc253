/*
 * Scales its rectangle evenly, by the larger of the two ratios to the canvas, so that no edge
 * stays bare. It fills in its first frame, again at the end of that frame, and whenever the canvas
 * changes its resolution or the stretched parent reports a change.
 */
namespace Core;

/// <summary>Scales a background until it covers its canvas.</summary>
public sealed class ScaleToFillParentCanvas : Component
{
    public float margin = 0.01f;

    private Canvas? parentCanvas;
    private MainCanvasManager? mainCanvasManager;
    private StretchToScreenEdge? stretchToScreenEdge;

    /// <summary>The loading screen waits for it.</summary>
    public bool InitialFillIsDone { get; private set; }

    protected override void FirstFrame()
    {
        parentCanvas = Object.GetInParents<Canvas>();
        stretchToScreenEdge = Object.GetInParents<StretchToScreenEdge>();
        mainCanvasManager = Object.GetInParents<MainCanvasManager>();
        mainCanvasManager?.OnMainCanvasReferenceResolutionChanged += Fill;
        stretchToScreenEdge?.OnStretched += Fill;
        Fill(this);
        Scheduler.Run(FillAfterLayout(), Object);
    }

    protected override void Destroyed()
    {
        mainCanvasManager?.OnMainCanvasReferenceResolutionChanged -= Fill;
        stretchToScreenEdge?.OnStretched -= Fill;
    }

    private Routine FillAfterLayout()
    {
        yield return Wait.EndOfFrame;
        // Sizes may have changed with the layout of this frame, so the first fill is repeated
        // before it counts as done.
        Fill(this);
        InitialFillIsDone = true;
    }

    private void Fill(object cause)
    {
        if (Rect is not { } rect || parentCanvas?.Rect is not { } canvas)
            return;
        // A square of 1000 on a canvas of 1664 x 936 has the ratios 1.664 and 0.936 and is scaled
        // by 1.674, margin included.
        var ratio = canvas.Size / rect.Size;
        rect.LocalScale = new Vector3(Math.Max(ratio.X, ratio.Y) + margin);
    }
}
