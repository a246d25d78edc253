namespace Core;

/// <summary>The focus of a carousel: the stick turns it. The arrow keys are read by the carousel itself.</summary>
public class SelectableHorizontalPicker : SelectableComponentUI
{
    private HorizontalPicker horizontalPicker => field ??= Object.Get<HorizontalPicker>()!;

    public override bool Keeps(NavigationDirection direction) => direction is NavigationDirection.LEFT or NavigationDirection.RIGHT;

    public override void OnDirectionSelected(NavigationDirection navigationDirection)
    {
        if (this == Hub.FocusBeforeDirection && Keeps(navigationDirection) && Hub.CurrentControllType == ControllType.CONTROLLER)
            horizontalPicker.Turn(navigationDirection == NavigationDirection.LEFT ? -1 : 1);

        base.OnDirectionSelected(navigationDirection);
    }
}
