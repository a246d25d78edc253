namespace Client;

/// <summary>The actions of another player as small circles in his panel, while he has the turn.</summary>
public sealed class ActionBar : ActionIndicatorsController
{
    private const float indicatorSize = 30, virtualSpacingSize = 15, virtualSpacingSizeTight = 5;
    private const float firstIndictorShowTime = 0.2f, indictorShowTime = 0.4f;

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
        if (actionIndicators.ElementAtOrDefault(index) is ActionIndicatorOnBarView circle)
            circle.AnimateShowOnBar(index == 0 ? firstIndictorShowTime : indictorShowTime, afterAnimationAction);
        else
            afterAnimationAction?.Invoke();
    }

    protected override ActionIndicatorView createNewIndicator() => ActionIndicatorView.Build<ActionIndicatorOnBarView>(Object);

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

        _needed = count;
        _shown = Math.Min(_shown, count);
        foreach (var waiting in actionIndicators.Skip(_shown).Cast<ActionIndicatorOnBarView>())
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
