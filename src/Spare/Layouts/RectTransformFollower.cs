/*
 * Copies the size, the position or both from a target rectangle to its own, as the follow mode
 * says. While the component is active, a change in the dimensions of either target leads through
 * Follow to Refresh. A new mode shows with the next Refresh, which can also be called from
 * outside.
 */
namespace Spare;

/// <summary>Keeps its rectangle on the place or at the size of another one.</summary>
public sealed class RectTransformFollower : Component
{
    public RectTransformHelper? target, secondTarget;
    public FollowMode followMode;
    public float paddingX, paddingY;

    /// <summary>
    /// The target whose event was subscribed to. SetTarget may replace the target meanwhile, and
    /// the handler must be removed from the one that has it.
    /// </summary>
    private RectTransformHelper? _heard;

    public enum FollowMode { SIZE_AND_POSITION, POSITION, SIZE, WIDTH_ONLY, HEIGHT_ONLY }

    /// <summary>Its changes are followed from the next activation on.</summary>
    public void SetTarget(RectTransformHelper? followed) => target = followed;

    public void SetFollowMode(FollowMode mode) => followMode = mode;

    public void Refresh()
    {
        if (target?.Rect is not { } followed)
            return;
        var (own, size) = (Rect!, followed.SizeDelta);
        // Used for WIDTH_ONLY, where a row has to be wider than its content: 200 from the target,
        // 10 and 10 of margins, 50 from the second target and a padding of 5 make 275.
        var margins = Object.Get<LinearGroup>() is { Axis: Axis.X } row ? row.Padding.Left + row.Padding.Right : 0;
        own.SizeDelta = followMode switch
        {
            FollowMode.SIZE_AND_POSITION => size + new Vector2(paddingX, paddingY),
            FollowMode.SIZE => size,
            FollowMode.WIDTH_ONLY => own.SizeDelta with { X = size.X + margins + (secondTarget?.Rect!.SizeDelta.X ?? 0) + paddingX },
            FollowMode.HEIGHT_ONLY => own.SizeDelta with { Y = size.Y + paddingY },
            _ => own.SizeDelta,
        };
        // The pivot comes before the position, because the position is that of the pivot.
        if (followMode == FollowMode.SIZE_AND_POSITION)
            own.Pivot = followed.Pivot;
        if (followMode is FollowMode.SIZE_AND_POSITION or FollowMode.POSITION)
            own.Position = followed.Position;
    }

    protected override void BecameActive()
    {
        _heard = target;
        _heard?.OnDimensionsChanged += Follow;
        secondTarget?.OnDimensionsChanged += Follow;
        Refresh();
    }

    protected override void BecameInactive()
    {
        _heard?.OnDimensionsChanged -= Follow;
        secondTarget?.OnDimensionsChanged -= Follow;
    }

    private void Follow(Rectangle changed) => Refresh();
}
