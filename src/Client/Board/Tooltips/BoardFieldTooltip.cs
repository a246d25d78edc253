namespace Client;

/// <summary>The bubble that tells what there is to know about a space.</summary>
public sealed class BoardFieldTooltip : Component
{
    /// <summary>The bubble lies over other spaces, so it leaves once it has been read.</summary>
    private const float ReadingTime = 2;

    private BubbleTooltipView _bubbleTooltip = null!;
    private Rectangle _pointer = null!;
    private float _shownFor;

    /// <param name="over">What the bubble must not cover.</param>
    internal static BoardFieldTooltip Build(SceneObject canvas, Rectangle over)
    {
        var bubble = BubbleTooltipView.Build(canvas, "Field Tooltip");
        return bubble.Object.Add<BoardFieldTooltip>(t =>
        {
            t._bubbleTooltip = bubble;
            t._pointer = over;
        });
    }

    /// <inheritdoc cref="BubbleTooltipView.Room"/>
    public void KeepIn(Func<Box> room) => _bubbleTooltip.Room = room;

    /// <summary>A space with nothing to tell has no bubble.</summary>
    public void SetupAndShowIfNeeded(BoardFieldState state, bool animated)
    {
        _shownFor = 0;
        if (Setup(state))
            _bubbleTooltip.Show(animated, AnimationsConsts.DelayForBoardFieldTooltip);
        else
            Hide(false);
    }

    public void Hide(bool animated) => _bubbleTooltip.Hide(animated);

    protected override void AfterUpdates()
    {
        // While it fades out it stays where it was read.
        if (!_bubbleTooltip.IsShown)
            return;
        Span<Vector3> corners = stackalloc Vector3[4];
        _pointer.Corners(corners);
        _bubbleTooltip.PlaceOver(Box.Between(corners[0].X, corners[0].Y, corners[2].X, corners[2].Y));
        _shownFor += Time.Delta;
        if (_shownFor > ReadingTime)
            Hide(true);
    }

    private bool Setup(BoardFieldState state)
    {
        if (state != BoardFieldState.Fog)
            return false;
        _bubbleTooltip.Setup([new BubbleTooltipLine(HintHelper.GetLocalizedBoardFieldHint(), "", Color.Black)]);
        return true;
    }
}
