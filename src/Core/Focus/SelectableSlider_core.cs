namespace Core;

/// <summary>The focus of a slider: left and right move it.</summary>
public class SelectableSlider_core : SelectableComponentUI
{
    private const float IncrementationStep = 0.02f;

    public override bool Keeps(NavigationDirection direction) => direction is NavigationDirection.LEFT or NavigationDirection.RIGHT;

    public override void OnDirectionSelected(NavigationDirection navigationDirection)
    {
        if (Selected && this == Hub.FocusBeforeDirection && Keeps(navigationDirection) && Object.Get<Slider>() is { } slider
            && slider.IsInteractable())
        {
            var step = (slider.Max - slider.Min) * IncrementationStep;
            slider.Value += (slider.Whole ? Math.Max(1, step) : step) * (navigationDirection == NavigationDirection.LEFT ? -1 : 1);
        }

        base.OnDirectionSelected(navigationDirection);
    }
}
