namespace Client;

/// <summary>
/// The actions of the turn as a row of circles beside the confirm button: in the local player's turn, and when he answers in a fight
/// that is no lesson of the tutorial.
/// </summary>
public class ActionIndicatorsController : Component
{
    private const float Width = 296, CaptionWidth = 92, Step = 66, LastCentre = 96, Margin = 45, scaleDPerOneAdditionalElement = 0.2f,
        SmallestScale = 0.4f;
    private const int elementsThresholdForSmallScreens = 3, elementsThresholdForRegularScreens = 4;

    protected readonly List<ActionIndicatorView> actionIndicators = [];
    private Label _caption = null!;
    private int visibleCount, lastIndicator = -1;

    public bool IsVisible => Group.BlocksPointer;

    /// <summary>The circles that the turn needs.</summary>
    public IEnumerable<ActionIndicatorView> Indicators => actionIndicators.Take(visibleCount);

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
        var actions = helper is not null && shouldBeVisibleNow(playerId, helper.GameModel, helper)
            ? TurnActions.Read(helper.GameModel, helper.GameModel.TurnOwnerPlayerId)
            : [];
        Group.FadeActive(actions.Count > 0 && (IsVisible || !helper!.IsDuringReplay()), Theme.Move);
        if (actions.Count == 0)
        {
            lastIndicator = -1;
            return;
        }

        visibleCount = actions.Count;
        while (actionIndicators.Count < visibleCount)
            actionIndicators.Add(createNewIndicator());
        for (var i = 0; i < actionIndicators.Count; i++)
        {
            actionIndicators[i].Object.SetActive(i < visibleCount);
            if (i < visibleCount)
                actionIndicators[i].Show(actions[i], helper!.GameModel);
        }

        refreshScale(visibleCount);
        var current = actionIndicators.FindIndex(0, visibleCount, circle => circle.IsCurrent);
        if (current > 0 && lastIndicator >= 0 && current != lastIndicator)
            actionIndicators[current].AnimatePointerShift(actionIndicators[lastIndicator]);
        lastIndicator = current;
    }

    protected virtual bool shouldBeVisibleNow(int playerId, GameModel game, GameplayHelper helper) =>
        helper.GetLocalPlayerID() is var local
        && (local == game.TurnOwnerPlayerId
            || (!game.IsTutorialMode && helper.FightHelper.IsDuringFight() && game.GetFirstExpectedOwnerId() == local));

    protected virtual ActionIndicatorView createNewIndicator() => ActionIndicatorView.Build<ActionIndicatorView>(Object);

    /// <summary>From three circles on the caption makes room; later the panel grows, and at last the circles shrink.</summary>
    protected virtual void refreshScale(int count)
    {
        var threshold = HudUi.IsSmall(Object.GetInParents<Canvas>(inactive: true)!.Rect!)
            ? elementsThresholdForSmallScreens
            : elementsThresholdForRegularScreens;
        var scale = Math.Clamp(1 - scaleDPerOneAdditionalElement * (count - threshold), SmallestScale, 1);
        for (var i = 0; i < count; i++)
        {
            actionIndicators[i].CentreFrom(HudUi.Right, LastCentre + (count - 1 - i) * Step * scale, 0, ActionIndicatorView.Size);
            actionIndicators[i].Place.LocalScale = new Vector3(scale);
        }

        _caption.Object.SetActive(count < 3);
        var least = Width + (count < 3 ? Math.Max(0, _caption.PreferredWidth - CaptionWidth) : 0);
        this.Size(Math.Max(least, LastCentre + (count - 1) * Step * scale + Margin));
    }
}
