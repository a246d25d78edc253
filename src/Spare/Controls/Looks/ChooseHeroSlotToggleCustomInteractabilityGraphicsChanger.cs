/*
 * Redraws a hero's tile from two inputs: the control's state and whether its toggle is on. A
 * change of either leads to DoStateTransition, which keeps the state so that Refresh can repeat it
 * when only the toggle has changed.
 */
namespace Spare;

/// <summary>A hero's tile glows under the pointer; chosen, it also grows its ornament and lowers its marker.</summary>
public sealed class ChooseHeroSlotToggleCustomInteractabilityGraphicsChanger : CustomInteractabilityGraphicsChangerBase_core
{
    public AnimatedLayout? selectedGlowAnimatedLayout, selectedAddonAnimatedLayout, selectedMarkerAnimatedLayout;
    public Rectangle? markerSelectedTarget, markerNotSelectedTarget;
    public float selectionAnimationDuration = 0.4f;

    private CustomInteractabiltySelectionState _lastCachedState;

    private Toggle? CachedToggle => field ??= Object.Get<Toggle>();

    public void Refresh() => DoStateTransition(_lastCachedState, instant: false);

    public override void DoStateTransition(CustomInteractabiltySelectionState state, bool instant)
    {
        // Kept even when there is no toggle and nothing is drawn.
        _lastCachedState = state;
        if (CachedToggle is not { IsOn: var on })
            return;
        // Being on outweighs the state: an unchosen tile under the pointer has glow 1, ornament
        // scale 0.5 and marker alpha 0, while a chosen one has 1, 1 and 1 in any state.
        selectedGlowAnimatedLayout.FadeTo(on || state == CustomInteractabiltySelectionState.Highlighted ? 1 : 0,
            selectionAnimationDuration);
        selectedAddonAnimatedLayout.ScaleTo(on ? 1 : 0.5f, selectionAnimationDuration);
        selectedMarkerAnimatedLayout.MoveTo(on ? markerSelectedTarget : markerNotSelectedTarget, selectionAnimationDuration);
        selectedMarkerAnimatedLayout.FadeTo(on ? 1 : 0, selectionAnimationDuration);
    }

    protected override void Created()
    {
        if (CachedToggle.OrvaneNullCheck())
            CachedToggle.Changed += _ => Refresh();
    }
}
