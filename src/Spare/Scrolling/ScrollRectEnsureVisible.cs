/*
 * Turns the place of an entry into a normalized scroll position and writes it to the view.
 * GetNormalizedPosition calculates without moving anything; CenterOnItem passes its result to
 * ScrollTo, which sets the axes the view allows. The delayed variant does the same at the end of
 * the frame.
 */
namespace Spare;

/// <summary>Scrolls the view on its object until an entry stands at a chosen place.</summary>
public sealed class ScrollRectEnsureVisible : Component
{
    public Rectangle? maskTransform;
    public EnsureVisibleType visibleType = EnsureVisibleType.CENTER;
    public float offset;

    public enum EnsureVisibleType { NO_TYPE = 0, LEFT = 1, CENTER = 2, RIGHT = 3, UP = 4, DOWN = 5 }

    /// <summary>So that the owner can tell these changes from the player's.</summary>
    public bool IsModifyingScrollRectPosition { get; private set; }

    private ScrollView? MScrollRect => field ??= Object.Get<ScrollView>();

    public static Vector3 GetWidgetWorldPoint(Rectangle target) => target.WorldCentre;

    public static Vector3 GetWorldPointInWidget(Rectangle target, Vector3 worldPoint) => target.ToLocal(worldPoint);

    /// <summary>An axis on which the content fits keeps its position.</summary>
    public Vector2 GetNormalizedPosition(Rectangle target, EnsureVisibleType newVisibleType = EnsureVisibleType.NO_TYPE)
    {
        if (MScrollRect is not { Content: { } content, Rect: { } rect } view)
            return default;
        // The mask, when set, replaces the viewport as the area to align with; the view's own
        // rectangle is the last resort.
        var window = maskTransform ?? view.Viewport ?? rect;
        // How far the content must move to bring the entry to the window's centre. The offset is
        // added to the entry's world position on each axis.
        var way = (rect.ToLocal(window.WorldCentre) - rect.ToLocal(target.WorldCentre + new Vector3(offset))).AsVector2();
        // LEFT, RIGHT and DOWN put the entry's centre on that edge, whereas UP allows for its
        // height so that it fits below the top.
        way += (newVisibleType == EnsureVisibleType.NO_TYPE ? visibleType : newVisibleType) switch
        {
            EnsureVisibleType.LEFT => new Vector2(-window.Size.X / 2, 0),
            EnsureVisibleType.RIGHT => new Vector2(window.Size.X / 2, 0),
            EnsureVisibleType.UP => new Vector2(0, (window.Size.Y - target.Size.Y) / 2),
            EnsureVisibleType.DOWN => new Vector2(0, -window.Size.Y / 2),
            _ => default,
        };
        var spare = content.Size - window.Size;
        // Moving the content one way moves the normalized position the other. Content 1000 wide in
        // a 400 wide window leaves 600, so an entry 150 right of centre adds 0.25.
        var position = view.Normalized - new Vector2(spare.X > 0 ? way.X / spare.X : 0, spare.Y > 0 ? way.Y / spare.Y : 0);
        return view.Movement == ScrollMovement.Free ? position : Vector2.Clamp(position, Vector2.Zero, Vector2.One);
    }

    public void CenterOnItem(Rectangle target, EnsureVisibleType newVisibleType = EnsureVisibleType.NO_TYPE) =>
        ScrollTo(GetNormalizedPosition(target, newVisibleType));

    public void CenterOnItemWithFrameDelay(Rectangle target, EnsureVisibleType newVisibleType = EnsureVisibleType.NO_TYPE)
    {
        // Raised already here so that it covers the wait; ScrollTo lowers it.
        IsModifyingScrollRectPosition = true;
        this.AtEndOfFrame(() => CenterOnItem(target, newVisibleType));
    }

    public void SetScrollPos(float val) => ScrollTo(new Vector2(val));

    private void ScrollTo(Vector2 position)
    {
        IsModifyingScrollRectPosition = true;
        if (MScrollRect is { } view)
            view.Normalized = new Vector2(view.Horizontal ? position.X : view.Normalized.X, view.Vertical ? position.Y : view.Normalized.Y);
        IsModifyingScrollRectPosition = false;
    }
}
