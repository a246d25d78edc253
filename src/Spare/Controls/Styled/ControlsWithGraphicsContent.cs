/*
 * Makes a button or a toggle tint a whole list of graphics on each state change, after the base
 * has done its own transition. The list is gathered on first use and then reused.
 */
namespace Spare;

/// <summary>A button whose states tint everything in it.</summary>
public class ButtonWithGraphicsContent : Button
{
    protected List<Graphic> Graphics => field ??= Object.AllGraphics();

    /// <summary>
    /// An assigned TargetGraphic is kept; otherwise the first enabled graphic serves.
    /// </summary>
    protected override void Created() => TargetGraphic ??= Graphics.Find(graphic => graphic.Enabled);

    protected override void DoTransition(SelectionState state, bool instant)
    {
        base.DoTransition(state, instant);
        this.TintContent(Graphics, state, instant);
    }
}

/// <summary>A toggle whose states tint everything in it but its mark.</summary>
public class ToggleWithGraphicsContent : Toggle
{
    public List<Graphic> exludedGraphics = [];

    /// <summary>
    /// Fill exludedGraphics before the first transition: the filtered list is cached, so later
    /// additions have no effect.
    /// </summary>
    protected List<Graphic> Graphics =>
        field ??= Object.AllGraphics().FindAll(graphic => graphic != Checkmark && !exludedGraphics.Contains(graphic));

    protected override void DoTransition(SelectionState state, bool instant)
    {
        base.DoTransition(state, instant);
        if (state != SelectionState.Disabled)
            this.TintContent(Graphics, state, instant);
    }
}
