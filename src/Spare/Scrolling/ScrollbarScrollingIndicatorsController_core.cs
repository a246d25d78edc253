/*
 * Moves the scrollbar while an arrow button is held, then shows or hides the arrows from the bar's
 * size and value. The visibility step is virtual: the masked variant runs the base step first and
 * then pads its mask according to which arrows are active.
 */
namespace Spare;

/// <summary>Shows an arrow at each end of a scroll view beyond which there is more; holding an arrow scrolls.</summary>
public class ScrollbarScrollingIndicatorsController_core : Component
{
    public float scrollbarLeftIndicatorLimit = 0.05f, scrollbarRightIndicatorLimit = 0.98f, minScrollbarSizeToShowIndicators = 0.9f;
    public float scrollingSpeed = 0.5f;
    public Scrollbar? scrollbar;
    public Image? scrollbarLeftIndicator, scrollbarRightIndicator;
    public ContinuousPressButton_core? scrollbarLeftButton, scrollbarRightButton;

    protected override void EveryFrame()
    {
        if (scrollbar is null)
            return;
        // Gives 1, -1 or 0, so holding both buttons cancels out.
        var way = Held(scrollbarRightButton) - Held(scrollbarLeftButton);
        // The speed is a share of the whole range per second: at 0.5 the bar crosses from end to
        // end in two seconds.
        if (way != 0)
            scrollbar.Value = Math.Clamp(scrollbar.Value + way * Time.Delta * scrollingSpeed, 0, 1);
        AdjustScrollArrowsVisibility(scrollbar.Size, scrollbar.Value);
    }

    protected virtual void AdjustScrollArrowsVisibility(float size, float value)
    {
        // A handle that fills more than this share of the bar means there is little to scroll, and
        // both arrows are hidden.
        var scrolls = size <= minScrollbarSizeToShowIndicators;
        scrollbarLeftIndicator?.Object.SetActive(scrolls && value > scrollbarLeftIndicatorLimit);
        scrollbarRightIndicator?.Object.SetActive(scrolls && value <= scrollbarRightIndicatorLimit);
    }

    private static int Held(ContinuousPressButton_core? button) =>
        button?.PressStatus == ContinuousPressButton_core.ContinuousPressStatus.ContinuousPress ? 1 : 0;
}

/// <summary>The same, with a mask that keeps the content from under the arrows.</summary>
public sealed class ScrollbarScrollingIndicatorsWithMaskController_core : ScrollbarScrollingIndicatorsController_core
{
    private const int PaddingValueOnMaskEnabled = 40, PaddingValueToDisableMask = -300;

    public RectMask? mask;

    protected override void AdjustScrollArrowsVisibility(float size, float value)
    {
        // Must come first, because PaddingFor reads the active state that this call sets.
        base.AdjustScrollArrowsVisibility(size, value);
        mask?.Object.SetActive(true);
        // Each side is set on its own: 40 where its arrow is active, -300 where it is hidden or
        // missing. The other two paddings are kept.
        mask?.Padding = mask.Padding with { X = PaddingFor(scrollbarLeftIndicator), Z = PaddingFor(scrollbarRightIndicator) };
    }

    private static int PaddingFor(Image? arrow) =>
        arrow is { Object.ActiveInHierarchy: true } ? PaddingValueOnMaskEnabled : PaddingValueToDisableMask;
}
