/*
 * Scales the image by the larger ratio of window size to image size, once when created and again
 * in any frame where the window's size differs from the one last used.
 */
namespace Spare;

/// <summary>Scales an image until it covers a window.</summary>
public class WindowRatioAdjuster_core : Component
{
    public Rectangle? imageToAdjust, windowCanvas;

    private Vector2 _windowSize;

    public event Action? RatioAdjusted;

    protected void AdjustImage()
    {
        if (imageToAdjust is null || windowCanvas is null)
            return;
        // Remembered so that EveryFrame stays idle until the window changes; a change of the image
        // alone triggers nothing.
        _windowSize = windowCanvas.Size;
        var ratio = _windowSize / imageToAdjust.Size;
        imageToAdjust.LocalScale = new Vector3(Math.Max(ratio.X, ratio.Y));
        RatioAdjusted?.Invoke();
    }

    protected override void Created() => AdjustImage();

    protected override void EveryFrame()
    {
        if (windowCanvas?.Size != _windowSize)
            AdjustImage();
    }
}
