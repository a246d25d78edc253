namespace Core;

/// <summary>Shows an arrow on each side of a carousel on which there is more.</summary>
public sealed class ScrollbarScrollingIndicatorsControllerForHorizontalPicker_core : Component
{
    public HorizontalPicker? horizontalPicker;
    public Image? scrollbarLeftIndicator, scrollbarRightIndicator;

    protected override void EveryFrame()
    {
        if (horizontalPicker is not { } picker)
            return;
        scrollbarLeftIndicator?.Object.SetActive(picker.ElementsCount > 1 && (picker.GoesRound || picker.CurrentElementID > 0));
        scrollbarRightIndicator?.Object.SetActive(
            picker.ElementsCount > 1 && (picker.GoesRound || picker.CurrentElementID < picker.ElementsCount - 1));
    }
}
