namespace Client;

/// <summary>The actions of another player as small circles in his panel, while he has the turn.</summary>
public sealed class ActionBar : ActionIndicatorsController
{
    private const float IndicatorSize = 30, VirtualSpacingSize = 15, VirtualSpacingSizeTight = 5;
    private const float FirstIndicatorShowTime = 0.2f, IndicatorShowTime = 0.4f;

    private Vector2 _start;
    private int _needed, _shown;
    private bool _isSliding;

    /// <param name="panel">The bar stands in its lower line.</param>
    /// <param name="innerCorner">The lower corner from which the circles are counted.</param>
    public static ActionBar Build(SceneObject panel, Vector2 innerCorner) => SceneObject.New<ActionBar>("Actions", panel, bar =>
    {
        bar._start = innerCorner;
        bar.PinTo(innerCorner, 29, 23, 0);
        bar.Group.FadedOut();
    });

    public void ShowNextIndicator(int index, Action? afterAnimationAction)
    {
        if (_actionIndicators.ElementAtOrDefault(index) is ActionIndicatorOnBarView circle)
            circle.AnimateShowOnBar(index == 0 ? FirstIndicatorShowTime : IndicatorShowTime, afterAnimationAction);
        else
            afterAnimationAction?.Invoke();
    }

    protected override ActionIndicatorView CreateNewIndicator() => ActionIndicatorView.Build<ActionIndicatorOnBarView>(Object);

    protected override bool ShouldBeVisibleNow(int playerId, GameModel game, GameplayHelper helper) =>
        playerId == game.TurnOwnerPlayerId && game.IsGameSet();

    protected override void RefreshScale(int count)
    {
        var step = Math.Min(IndicatorSize + (count < 5 ? VirtualSpacingSize : VirtualSpacingSizeTight), 180f / Math.Max(1, count - 1));
        // They are read from left to right on both sides of the screen.
        var first = _start.X == 0 ? 0 : -(count - 1) * step;
        for (var i = 0; i < count; i++)
        {
            _actionIndicators[i].Pin(x: first + i * step, width: ActionIndicatorView.Size, height: ActionIndicatorView.Size);
            _actionIndicators[i].Place.LocalScale = new Vector3(IndicatorSize / ActionIndicatorView.Size);
        }

        _needed = count;
        _shown = Math.Min(_shown, count);
        foreach (var waiting in _actionIndicators.Skip(_shown).Cast<ActionIndicatorOnBarView>())
            waiting.Withdraw();
        SlideInWaiting();
    }

    protected override void BecameInactive() => _needed = _shown = 0;

    /// <summary>One after the other: all of them when the turn begins, and later each action that a card grants.</summary>
    private void SlideInWaiting()
    {
        if (_isSliding || _shown >= _needed)
            return;
        _isSliding = true;
        ShowNextIndicator(_shown++, () =>
        {
            _isSliding = false;
            SlideInWaiting();
        });
    }
}
