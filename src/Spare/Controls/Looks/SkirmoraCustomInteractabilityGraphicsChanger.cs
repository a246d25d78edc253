/*
 * Maps control states to the looks of ButtonLayers, with pointer events filling in where the state
 * alone doesn't give the look. The toggle variant puts the selected look before any state while
 * its toggle is on. The last class draws that look with its own layers and freezes a linked
 * changer for as long as the toggle is on.
 */
using State = Core.CustomInteractabiltySelectionState;

namespace Spare;

/// <summary>Draws a control's states with the seven layers of a glossy button.</summary>
public class SkirmoraCustomInteractabilityGraphicsChanger : CustomInteractabilityGraphicsChangerBase_core, IPointerEnter, IPointerExit,
    IPointerUp
{
    public ButtonLayers layers = new();

    /// <summary>Off freezes the present look.</summary>
    public bool allowDynamicGraphicsChange = true;

    private bool _disabled;

    protected bool IsInUse => CustomInteractableComponent.CustomInteractable;

    public override void DoStateTransition(State state, bool instant)
    {
        // Recorded before the freeze check, so the pointer handlers know the latest state even
        // while the look is frozen.
        _disabled = state == State.Disabled;
        if (!allowDynamicGraphicsChange)
            return;
        switch (state)
        {
            case State.Highlighted: DrawHighlighted(); break;
            case State.Pressed: layers.DrawPressed(!IsInUse); break;
            case State.Disabled: layers.DrawDisabled(); break;
            // Without visible gamepad icons a selected control falls through to the normal look.
            case State.Selected when OrvaneInputManager.Instance.ShouldGamepadIconsBeVisible: layers.DrawSelected(!IsInUse); break;
            default: layers.DrawNormal(!IsInUse); break;
        }
    }

    public void RefreshStateAndFlagBasedOnSelectionState(bool isSelected, State selectionState = State.Normal)
    {
        // The freeze must be lifted before the redraw, or DoStateTransition would return without
        // drawing.
        allowDynamicGraphicsChange = !isSelected;
        if (!isSelected)
            DoStateTransition(selectionState, instant: true);
    }

    public void OnPointerEnter(PointerArgs e)
    {
        // Covers a control whose state is Disabled while its custom flag says it is in use: it
        // glows under the pointer, but keeps the overlay because _disabled is set.
        if (IsInUse && _disabled)
            DrawHighlighted();
    }

    public void OnPointerExit(PointerArgs e)
    {
        if (IsInUse && _disabled)
            layers.DrawDisabled();
    }

    public void OnPointerUp(PointerArgs e)
    {
        // Highlights only when the release happens over this object; the selected control is told
        // to deselect in either case.
        if (e.Hovered.Contains(Object))
            DrawHighlighted();
        EventSystem.Selected?.Get<Control>()?.OnDeselect(new SelectArgs());
    }

    private void DrawHighlighted() => layers.DrawHighlighted(glow: IsInUse, overlay: _disabled);
}

/// <summary>The same for a toggle, which keeps the selected look while it is on.</summary>
public sealed class SkirmoraToggleCustomInteractabilityGraphicsChanger : SkirmoraCustomInteractabilityGraphicsChanger
{
    /// <summary>
    /// Stands for the state until the first transition, should the toggle change before that.
    /// </summary>
    private State _lastCachedState = State.Disabled;

    private Toggle? Toggle => field ??= Object.Get<Toggle>();

    public override void DoStateTransition(State state, bool instant)
    {
        _lastCachedState = state;
        // While the toggle is on, the base isn't called, so _disabled keeps its earlier value.
        if (Toggle is { IsOn: true })
            layers.DrawSelected(!IsInUse);
        else if (Toggle is not null)
            base.DoStateTransition(Toggle.Interactable ? state : State.Disabled, instant: false);
    }

    protected override void Created()
    {
        if (Toggle.OrvaneNullCheck())
            Toggle.Changed += _ => DoStateTransition(_lastCachedState, instant: true);
    }
}

/// <summary>Draws the selected look of a toggle that is on, and keeps its other changer from drawing over it.</summary>
public sealed class SkirmoraToggleIsOnGraphicsChanger : ToggleIsOnGraphicsChangerBase_core
{
    public ButtonLayers layers = new() { hoverAnimationDuration = 0.2f };
    public SkirmoraCustomInteractabilityGraphicsChanger? skirmoraCustomInteractabilityGraphicsChanger;

    public override void ChangeGraphics(bool isOn)
    {
        if (isOn)
            layers.DrawSelected(overlay: false, glossMoves: true);
        // When the toggle goes off, nothing is drawn here; this call unfreezes the other changer,
        // which then draws its normal state.
        skirmoraCustomInteractabilityGraphicsChanger?.RefreshStateAndFlagBasedOnSelectionState(isOn);
    }
}
