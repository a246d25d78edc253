namespace Client;

/// <summary>The one bubble that panels and buttons share. It shows when the pointer has rested on its trigger for a while.</summary>
public sealed class GlobalBubbleTooltip : Component
{
    public const float DelayBeforeShowDefaultConst = 0.9f;
    private const float FadeTime = 0.4f;

    private static GlobalBubbleTooltip? _instance;

    private BubbleTooltipView _bubbleTooltipView = null!;
    private Rectangle? _trigger;

    /// <summary>What it has explained while tooltips stay, when no trigger sends it away.</summary>
    private Rectangle? _stayedAt;
    private Pivot _side;

    /// <summary>None outside the game screen.</summary>
    public static GlobalBubbleTooltip? Instance => SingleInstance.Find(_instance);

    public static GlobalBubbleTooltip Build(SceneObject canvas) => _instance = SceneObject.New<GlobalBubbleTooltip>("Tooltip", canvas,
        tooltip => tooltip._bubbleTooltipView = BubbleTooltipView.Build(tooltip.Object, "Bubble"));

    public static Color TooltipBoostTypeToColor(HintHelper.TooltipBoostType type) => type switch
    {
        HintHelper.TooltipBoostType.Add or HintHelper.TooltipBoostType.ChangeMore => Colors.GetColor("9CE22D"),
        HintHelper.TooltipBoostType.ChangeLess or HintHelper.TooltipBoostType.Decrease => Colors.GetColor("D72A2E"),
        _ => Color.White,
    };

    public static string ValueIntToValueString(int value, HintHelper.TooltipBoostType type) => type switch
    {
        HintHelper.TooltipBoostType.Add => $"+{value}",
        HintHelper.TooltipBoostType.Decrease => $"-{value}",
        HintHelper.TooltipBoostType.Invalid => "",
        _ => $"{value}",
    };

    /// <summary>A line whose number has the sign and the color of its kind.</summary>
    public static BubbleTooltipLine Line(string text, int value, HintHelper.TooltipBoostType type) =>
        new(text, ValueIntToValueString(value, type), TooltipBoostTypeToColor(type));

    public void Show(string text, Rectangle trigger, Pivot side, float delay = DelayBeforeShowDefaultConst) =>
        Show([new BubbleTooltipLine(text, "", Color.White)], trigger, side, delay);

    /// <summary>A negative delay stands for the usual one.</summary>
    public void Show(IReadOnlyList<BubbleTooltipLine> lines, Rectangle trigger, Pivot side, float delay = DelayBeforeShowDefaultConst)
    {
        StopAll();
        _bubbleTooltipView.Hide(false);
        _bubbleTooltipView.Setup(lines);
        _trigger = trigger;
        _side = side;
        Start(ShowAfter(OrvaneInputManager.Instance.TooltipsAlwaysVisible ? 0 : delay < 0 ? DelayBeforeShowDefaultConst : delay));
    }

    /// <summary>Only the trigger that the bubble stands at can send it away.</summary>
    public void Dismiss(Rectangle trigger)
    {
        if (trigger != _trigger)
            return;
        _trigger = null;
        StopAll();
        _bubbleTooltipView.Hide(true);
    }

    protected override void EveryFrame()
    {
        var stays = OrvaneInputManager.Instance.TooltipsAlwaysVisible;
        if (!stays && _stayedAt is { } left)
            Dismiss(left);
        _stayedAt = stays ? _trigger : null;
    }

    protected override void AfterUpdates()
    {
        if (_bubbleTooltipView.IsShown && Objects.Exists(_trigger))
            _bubbleTooltipView.PlaceBeside(_trigger.WorldBox(), _side);
    }

    protected override void Destroyed() => SingleInstance.Release(ref _instance, this);

    private Routine ShowAfter(float delay)
    {
        yield return Wait.Seconds(delay);
        _bubbleTooltipView.Show(true, FadeTime);
    }
}
