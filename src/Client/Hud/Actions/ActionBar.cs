namespace Client;

/// <summary>The actions of another player as small circles in his panel, while he has the turn.</summary>
public sealed class ActionBar : ActionIndicatorsController
{
    private const float indicatorSize = 30, virtualSpacingSize = 15, virtualSpacingSizeTight = 5, indictorShowTime = 0.4f, SlideWay = 70;

    private Vector2 _start;
    private float _slid;

    /// <param name="panel">The bar stands in its lower line.</param>
    /// <param name="innerCorner">The lower corner from which the circles are counted.</param>
    public static ActionBar Build(SceneObject panel, Vector2 innerCorner) => SceneObject.New<ActionBar>("Actions", panel, bar =>
    {
        bar._start = innerCorner;
        bar.PinTo(innerCorner, 29, 23, 0);
        bar.Group.FadedOut();
    });

    protected override bool shouldBeVisibleNow(int playerId, GameModel game, GameplayHelper helper) =>
        playerId == game.TurnOwnerPlayerId && game.IsGameSet();

    protected override void refreshScale(int count)
    {
        var step = Math.Min(indicatorSize + (count < 5 ? virtualSpacingSize : virtualSpacingSizeTight), 180f / Math.Max(1, count - 1));
        // They are read from left to right on both sides of the screen.
        var first = _start.X == 0 ? 0 : -(count - 1) * step;
        for (var i = 0; i < count; i++)
        {
            actionIndicators[i].Pin(x: first + i * step, width: ActionIndicatorView.Size, height: ActionIndicatorView.Size);
            actionIndicators[i].Place.LocalScale = new Vector3(indicatorSize / ActionIndicatorView.Size);
        }
    }

    protected override void BecameActive()
    {
        _slid = SlideWay;
        Tweens.KillAll(this);
        Tweens.To(() => _slid, way => this.PinTo(_start, 29 + (_slid = way), 23, 0), 0, indictorShowTime, this).Ease(Ease.OutCubic);
    }
}
