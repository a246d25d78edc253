/*
 * Keeps a row of circles in step with the actions that TurnActions reads from the game. Refresh
 * decides on visibility, adds circles when they run short, shows each action, lays out the row and
 * last lets the pointer slide from the former current circle. Circles are reused and never
 * removed, so only the first _visibleCount count. Derived rows override who sees the row, which
 * circle is made and how it is laid out.
 */
namespace Client;

/// <summary>
/// The actions of the turn as a row of circles beside the confirm button: in the local player's turn, and when he answers in a fight
/// that is no lesson of the tutorial.
/// </summary>
public class ActionIndicatorsController : Component
{
    private const float Width = 296, CaptionWidth = 92, Step = 66, LastCentre = 96, Margin = 45, ScaleDPerOneAdditionalElement = 0.2f,
        SmallestScale = 0.4f;
    private const int CirclesOfFullSize = 4;

    protected readonly List<ActionIndicatorView> _actionIndicators = [];
    private Label _caption = null!;
    /// <summary>
    /// _lastIndicator is the current circle of the last refresh, or -1 if there was none.
    /// </summary>
    private int _visibleCount, _lastIndicator = -1;

    public bool IsVisible => Group.BlocksPointer;

    /// <summary>The circles that the turn needs.</summary>
    public IEnumerable<ActionIndicatorView> Indicators => _actionIndicators.Take(_visibleCount);

    /// <summary>
    /// Made on first use, so a derived row that is not created by this Build has its group too.
    /// </summary>
    protected OpacityGroup Group => field ??= Object.Add<OpacityGroup>();

    public static ActionIndicatorsController Build(SceneObject corner) => Ui.Panel(corner, "Actions", panel =>
        panel.Pin(right: 120, bottom: 12, width: Width, height: 84).Add<ActionIndicatorsController>(row =>
        {
            row._caption = Ui.Text(panel, "LKey_Actions Caption", TextStyle.GameCaption).Pin(left: 10, height: 30);
            row.Group.FadedOut();
        })).Get<ActionIndicatorsController>()!;

    /// <summary>Whoever asks, the circles are those of the player who has the turn.</summary>
    public void Refresh(int playerId)
    {
        var helper = GameplayHelper.Instance;
        var actions = helper is not null && ShouldBeVisibleNow(playerId, helper.GameModel, helper)
            ? TurnActions.Read(helper.GameModel, helper.GameModel.TurnOwnerPlayerId)
            : [];
        // Read before the fade below can switch the object on; circles that nobody has seen take
        // their state without animation.
        var wasVisible = Group.Object.ActiveSelf;
        // During a replay a visible row stays, but a hidden one is not brought up. With any
        // actions at all the helper cannot be null.
        Group.FadeActive(actions.Count > 0 && (IsVisible || !helper!.IsDuringReplay()), Theme.Move);
        if (actions.Count == 0)
        {
            // The circles keep their last look while the row fades, and the next row starts
            // without a pointer slide.
            _lastIndicator = -1;
            return;
        }

        _visibleCount = actions.Count;
        while (_actionIndicators.Count < _visibleCount)
            _actionIndicators.Add(CreateNewIndicator());
        for (var i = 0; i < _actionIndicators.Count; i++)
        {
            _actionIndicators[i].Object.SetActive(i < _visibleCount);
            if (i < _visibleCount)
                _actionIndicators[i].Show(actions[i], helper!.GameModel, wasVisible);
        }

        // The layout has to precede the pointer slide, which measures the distance between the
        // placed circles.
        RefreshScale(_visibleCount);
        // The search stops at _visibleCount, because a spare circle may still hold a current state
        // from a longer turn.
        var current = _actionIndicators.FindIndex(0, _visibleCount, circle => circle.IsCurrent);
        // No slide leads to the first circle, nor from a refresh that had no current one.
        if (current > 0 && _lastIndicator >= 0 && current != _lastIndicator)
            _actionIndicators[current].AnimatePointerShift(_actionIndicators[_lastIndicator]);
        _lastIndicator = current;
    }

    protected virtual bool ShouldBeVisibleNow(int playerId, GameModel game, GameplayHelper helper) =>
        helper.GetLocalPlayerID() is var local
        && (local == game.TurnOwnerPlayerId
            || (!game.IsTutorialMode && helper.FightHelper.IsDuringFight() && game.GetFirstExpectedOwnerId() == local));

    /// <summary>
    /// ActionBar's layout casts its circles to the kind that its own override makes here, so the
    /// two must agree.
    /// </summary>
    protected virtual ActionIndicatorView CreateNewIndicator() => ActionIndicatorView.Build<ActionIndicatorView>(Object);

    /// <summary>From three circles on the caption makes room; later the panel grows, and at last the circles shrink.</summary>
    protected virtual void RefreshScale(int count)
    {
        // Up to four circles keep full size; five get 0.8, six 0.6, and seven or more 0.4.
        var scale = Math.Clamp(1 - ScaleDPerOneAdditionalElement * (count - CirclesOfFullSize), SmallestScale, 1);
        for (var i = 0; i < count; i++)
        {
            // Counted from the right: the last circle stays 96 from the edge, and earlier ones
            // stand further left.
            _actionIndicators[i].CentreFrom(HudUi.Right, LastCentre + (count - 1 - i) * Step * scale, 0, ActionIndicatorView.Size);
            _actionIndicators[i].Place.LocalScale = new Vector3(scale);
        }

        _caption.Object.SetActive(count < 3);
        // With one or two circles the panel also widens by whatever the caption needs beyond 92.
        var least = Width + (count < 3 ? Math.Max(0, _caption.PreferredWidth - CaptionWidth) : 0);
        // Four circles need 96 + 3 * 66 + 45 = 339, which is more than 296, so the panel grows;
        // three need 273 and leave it as it is.
        this.Size(Math.Max(least, LastCentre + (count - 1) * Step * scale + Margin));
    }
}
