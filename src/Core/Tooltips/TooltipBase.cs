/*
 * Drives a tooltip through its states. Show places the panel and starts the wait, EveryFrame
 * counts it down and fades the panel in, and Dismiss fades it out until the state is None again.
 * Between these calls the panel moves along with the object it explains. The screen limits are
 * applied once per Show, at the end of that frame.
 */
namespace Core;

/// <summary>A panel that fades in after a while beside something, follows it, and stays within the screen.</summary>
public abstract class TooltipBase : Component
{
    private const float FadeSeconds = 0.4f;

    public OpacityGroup? tooltipCanvasGroup;

    /// <summary>Pixels that it keeps from the edge of the safe area.</summary>
    public int screenOffset = 5;

    private Vector3 _prevPosition;

    /// <summary>What it has explained while tooltips stay, when no trigger sends it away.</summary>
    private Rectangle? _stayedAt;
    private float _timeCounterToShow;

    public enum TooltipState { None = 0, Waiting = 1, FadeingIn = 2, FullVisible = 3, Dismissing = 4 }

    public abstract float DelayBeforeShowDefaultConst { get; }
    public TooltipState state { get; protected set; }
    public Rectangle? ParentObjectTransform { get; private set; }

    /// <summary>A negative delay stands for the usual one.</summary>
    public void Show(Vector2 position, Vector2 transformPivot, Rectangle? parentObjectTransform, float delay = -1)
    {
        Rect!.Pivot = transformPivot;
        Place.Position = new Vector3(position, 0);
        ParentObjectTransform = parentObjectTransform;
        // The starting point for UpdatePosition, which adds only what the parent has moved since.
        _prevPosition = parentObjectTransform?.Position ?? default;
        // Another Show during the wait starts the countdown afresh. A panel that is fading in or
        // fully visible just moves to its new place.
        if (state is TooltipState.None or TooltipState.Waiting)
        {
            _timeCounterToShow = OrvaneInputManager.Instance.TooltipsAlwaysVisible ? 0 : delay < 0 ? DelayBeforeShowDefaultConst : delay;
            state = TooltipState.Waiting;
        }
        else if (state == TooltipState.Dismissing)
        {
            // The fade turns round at its present opacity: from 0.5 it takes another 0.2 seconds.
            state = TooltipState.FadeingIn;
        }

        this.AtEndOfFrame(KeepInBounds);
    }

    /// <summary>
    /// A tooltip that still waits has nothing to fade out, so it goes straight to None.
    /// </summary>
    public virtual void Dismiss() =>
        state = state is TooltipState.None or TooltipState.Waiting ? TooltipState.None : TooltipState.Dismissing;

    protected override void EveryFrame()
    {
        GoWhenTooltipsNoLongerStay();
        UpdatePosition();
        UpdateState();
    }

    /// <summary>
    /// Remembers the parent seen while tooltips stay. Once they no longer do, a tooltip still at
    /// that parent is dismissed a single time, because _stayedAt is then cleared. One that has
    /// meanwhile been shown for another parent is left alone.
    /// </summary>
    private void GoWhenTooltipsNoLongerStay()
    {
        var stays = OrvaneInputManager.IsInputManagerInstanceActive && OrvaneInputManager.Instance.TooltipsAlwaysVisible;
        if (!stays && _stayedAt is not null && _stayedAt == ParentObjectTransform)
            Dismiss();
        _stayedAt = stays ? ParentObjectTransform : null;
    }

    protected virtual void UpdatePosition()
    {
        if (ParentObjectTransform is not { } parent)
            return;
        // What has gone tells nobody that the pointer has left it.
        if (!parent.Object.ActiveInHierarchy)
        {
            ParentObjectTransform = null;
            Dismiss();
            return;
        }

        Place.Position += (parent.Position - _prevPosition) with { Z = 0 };
        _prevPosition = parent.Position;
    }

    protected virtual void UpdateState()
    {
        if (tooltipCanvasGroup is not { } group)
            return;
        // The countdown sits behind the state check, so time runs only while waiting. A delay of 0
        // starts the fade at the next update.
        if (state == TooltipState.Waiting && (_timeCounterToShow -= Time.Delta) <= 0)
        {
            state = TooltipState.FadeingIn;
        }
        else if (state is TooltipState.FadeingIn or TooltipState.Dismissing)
        {
            var comes = state == TooltipState.FadeingIn;
            // A frame of 0.1 seconds moves the opacity by 0.25. The clamp makes it end at exactly
            // 0 or 1, which the comparison below relies on.
            group.Alpha = Math.Clamp(group.Alpha + (comes ? 1 : -1) * Time.Delta / FadeSeconds, 0, 1);
            if (group.Alpha != (comes ? 1 : 0))
                return;
            state = comes ? TooltipState.FullVisible : TooltipState.None;
            group.BlocksPointer = comes;
        }
    }

    protected virtual void KeepInBounds()
    {
        var safeArea = Object.GetInParents<SafeAreaHelper>()?.Rect;
        // Without a safe area the canvas is the limit, and then no margin is kept.
        if (state == TooltipState.None || (safeArea ?? Object.GetInParents<Canvas>()?.Rect) is not { } bounds)
            return;
        Layout.Now();
        var (room, panel, inset) = (bounds.WorldBox(), Rect!.WorldBox(), safeArea is null ? 0 : screenOffset);
        Place.Position += new Vector3(Shift(panel.X - room.X - inset, room.Right - inset - panel.Right),
            Shift(panel.Y - room.Y - inset, room.Top - inset - panel.Top), 0);

        // Takes the free space on both sides, negative where the panel sticks out. With a room
        // from 0 to 1000 and an inset of 5, a panel starting at 2 gives -3 and moves by 3; one
        // ending at 1010 gives -15 and moves by -15. If it is too large for both, the left or
        // lower edge wins.
        static float Shift(float before, float after) => before < 0 ? -before : Math.Min(0, after);
    }
}
