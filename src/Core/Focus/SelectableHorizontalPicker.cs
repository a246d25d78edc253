namespace Core;

/// <summary>The focus of a carousel: left and right turn it.</summary>
public class SelectableHorizontalPicker : SelectableComponentUI
{
    private HorizontalPicker HorizontalPicker => field ??= Object.Get<HorizontalPicker>()!;

    public override bool Keeps(NavigationDirection direction) => direction is NavigationDirection.LEFT or NavigationDirection.RIGHT;

    public override void OnDirectionSelected(NavigationDirection navigationDirection)
    {
        if (this == Hub.FocusBeforeDirection && Keeps(navigationDirection))
            HorizontalPicker.Turn(navigationDirection == NavigationDirection.LEFT ? -1 : 1);

        base.OnDirectionSelected(navigationDirection);
    }
}
