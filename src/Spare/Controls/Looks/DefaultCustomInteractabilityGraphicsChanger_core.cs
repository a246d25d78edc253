namespace Spare;

/// <summary>Tints a control's graphics with its state's color, and with the disabled one while it is out of use.</summary>
public class DefaultCustomInteractabilityGraphicsChanger_core : CustomInteractabilityGraphicsChangerBase_core
{
    public Control? selectable;

    /// <summary>Empty: all below the control.</summary>
    public IReadOnlyList<Graphic> graphics = [];

    public override void DoStateTransition(CustomInteractabiltySelectionState state, bool instant) =>
        ColorTween(CustomInteractableComponent.CustomInteractable ? state : CustomInteractabiltySelectionState.Disabled, instant);

    protected void ColorTween(CustomInteractabiltySelectionState state, bool instant)
    {
        if ((selectable ??= Object.Get<Control>()) is not { Colors: var colors })
            return;
        if (graphics.Count == 0)
            graphics = Object.AllGraphics();
        graphics.CrossFade(colors.ForContent((SelectionState)state), instant ? 0 : colors.FadeDuration);
    }
}

/// <summary>Tints by state alone, and lays an overlay over a control that is out of use.</summary>
public sealed class SimpleOverlayCustomInteractabilityGraphics_core : DefaultCustomInteractabilityGraphicsChanger_core
{
    public AnimatedLayout? overlay;

    public override void DoStateTransition(CustomInteractabiltySelectionState state, bool instant) => ColorTween(state, instant);

    public override void RefreshCustomInteractabilityGraphics(bool customInteractable) =>
        AnimationHelper_core.FadeAnimatedLayoutGroup(overlay, Theme.QuickFade, visible: !customInteractable);
}
