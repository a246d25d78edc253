/*
 * Draws a set of layers on top of what the base button does. The enter, exit and up handlers run
 * the base first, because it updates _hover, and then let Draw pick the layers from _hover and
 * Interactable. DoTransition and Refresh only put on the disabled look; the normal look comes back
 * through Draw or RefreshButtonState.
 */
namespace Spare;

/// <summary>The styled button with the seven layers of a glossy one.</summary>
public class ButtonWithCustomInteractability : ButtonWithCustomInteractability_core
{
    public ButtonLayers layers = new();
    public bool changeSizeOnHover = true;

    public void RefreshButtonState()
    {
        if (Interactable)
            layers.DrawNormal(overlay: false);
    }

    public override void OnPointerEnter(PointerArgs e)
    {
        base.OnPointerEnter(e);
        Draw();
    }

    public override void OnPointerExit(PointerArgs e)
    {
        base.OnPointerExit(e);
        Draw();
    }

    public override void OnPointerDown(PointerArgs e)
    {
        base.OnPointerDown(e);
        layers.DrawPressed(overlay: false);
    }

    public override void OnPointerUp(PointerArgs e)
    {
        base.OnPointerUp(e);
        Draw();
    }

    /// <summary>
    /// Growth needs both flags: with changeSizeOnHover false, expandOnHover ends up false whatever
    /// it was.
    /// </summary>
    protected override void Created() => expandOnHover &= changeSizeOnHover;

    protected override void DoTransition(SelectionState state, bool instant)
    {
        base.DoTransition(state, instant);
        if (!Interactable)
            layers.DrawDisabled();
    }

    protected override void Refresh()
    {
        base.Refresh();
        if (!Interactable)
            layers.DrawDisabled();
    }

    /// <summary>
    /// Hover is tested first, so a hovered button out of use gets the highlighted layers with
    /// overlay and no glow, not the disabled ones.
    /// </summary>
    private void Draw()
    {
        if (_hover)
            layers.DrawHighlighted(glow: Interactable, overlay: !Interactable);
        else if (Interactable)
            layers.DrawNormal(overlay: false);
        else
            layers.DrawDisabled();
    }
}

/// <summary>A glossy button that serves as a tab.</summary>
public sealed class NavigationTabFromButtonWithCustomInteractability : ButtonWithCustomInteractability
{
    public bool isSelected;
}
