/*
 * Turns pointer events into calls of Show and Dissmiss, which subclasses fill in. Entering shows
 * the tooltip unless the left button is held; leaving, or a click on the button found in the first
 * frame, dismisses it. GetPositionParameters tells a subclass where to put the panel.
 */
namespace Core;

/// <summary>The side of its trigger at which a tooltip stands.</summary>
public enum Pivot { Up = 0, Right = 1, Bottom = 2, Left = 3 }

/// <summary>Shows a tooltip while the pointer rests on its object.</summary>
public abstract class TooltipTriggerBase : Component, IPointerEnter, IPointerExit, IPointerDown, IPointerUp
{
    [Configured] public Pivot tooltipPinnedPivot;

    protected bool _pointerDown;

    public virtual void OnPointerEnter(PointerArgs e)
    {
        if (!_pointerDown)
            Show();
    }

    public virtual void OnPointerExit(PointerArgs e) => Dissmiss();

    public virtual void OnPointerDown(PointerArgs e) => _pointerDown |= e.Button == MouseButton.Left;

    /// <summary>
    /// Releasing another button leaves the flag as it was.
    /// </summary>
    public virtual void OnPointerUp(PointerArgs e) => _pointerDown &= e.Button != MouseButton.Left;

    public abstract void Show();

    public abstract void Dissmiss();

    protected virtual void OnButtonClicked() => Dissmiss();

    protected override void FirstFrame() => Object.GetInChildren<Button>()?.Clicked += OnButtonClicked;

    protected void GetPositionParameters(out Vector3 targetPosition, out Vector2 tooltipPivot, Pivot? pivot = null)
    {
        // Without a rectangle the direction is zero, which makes the pivot (0.5, 0.5).
        var way = Rect is null ? default : (pivot ?? tooltipPinnedPivot) switch
        {
            Pivot.Up => Vector2.UnitY,
            Pivot.Right => Vector2.UnitX,
            Pivot.Bottom => -Vector2.UnitY,
            _ => -Vector2.UnitX,
        };
        var box = Rect?.WorldBox() ?? default;
        targetPosition = new Vector3(box.Centre + way * box.Size / 2, 0);
        // The pivot lies opposite to the direction, so the panel grows away from the trigger: Up
        // gives the middle of the top edge and the pivot (0.5, 0).
        tooltipPivot = (Vector2.One - way) / 2;
    }
}
