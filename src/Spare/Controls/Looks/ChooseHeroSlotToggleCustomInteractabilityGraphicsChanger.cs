namespace Spare;

/// <summary>A hero's tile glows under the pointer; chosen, it also grows its ornament and lowers its marker.</summary>
public sealed class ChooseHeroSlotToggleCustomInteractabilityGraphicsChanger : CustomInteractabilityGraphicsChangerBase_core
{
    public AnimatedLayout? selectedGlowAnimatedLayout, selectedAddonAnimatedLayout, selectedMarkerAnimatedLayout;
    public Rectangle? markerSelectedTarget, markerNotSelectedTarget;
    public float selectionAnimationDuration = 0.4f;

    private CustomInteractabiltySelectionState lastCachedState;

    private Toggle? cachedToggle => field ??= Object.Get<Toggle>();

    public void Refresh() => DoStateTransition(lastCachedState, instant: false);

    public override void DoStateTransition(CustomInteractabiltySelectionState state, bool instant)
    {
        lastCachedState = state;
        if (cachedToggle is not { IsOn: var on })
            return;
        selectedGlowAnimatedLayout.FadeTo(on || state == CustomInteractabiltySelectionState.Highlighted ? 1 : 0,
            selectionAnimationDuration);
        selectedAddonAnimatedLayout.ScaleTo(on ? 1 : 0.5f, selectionAnimationDuration);
        selectedMarkerAnimatedLayout.MoveTo(on ? markerSelectedTarget : markerNotSelectedTarget, selectionAnimationDuration);
        selectedMarkerAnimatedLayout.FadeTo(on ? 1 : 0, selectionAnimationDuration);
    }

    protected override void Created()
    {
        if (cachedToggle.OrvaneNullCheck())
            cachedToggle.Changed += _ => Refresh();
    }
}
