namespace Client;

/// <summary>Lets the shared bubble explain its object while the pointer is over it.</summary>
public sealed class GlobalBubbleTooltipTrigger : TooltipTriggerBase
{
    private Func<IReadOnlyList<BubbleTooltipLine>> _content = () => [];

    public IReadOnlyList<BubbleTooltipLine> Lines => _content();

    public static GlobalBubbleTooltipTrigger AddTo(SceneObject o, Pivot side) =>
        o.Add<GlobalBubbleTooltipTrigger>(trigger => trigger.tooltipPinnedPivot = side);

    /// <param name="text">A key, which is looked up when the bubble shows, or a ready text.</param>
    /// <param name="localized">It is a ready text.</param>
    public void Setup(string text, bool localized) =>
        _content = () => [new(localized ? text : LanguageManager.GetLocalized(text), "", Color.White)];

    public void Setup(IReadOnlyList<BubbleTooltipLine> lines) => _content = () => lines;

    public override void Show()
    {
        if (Lines is [_, ..] lines)
            GlobalBubbleTooltip.Instance?.Show(lines, Rect!, tooltipPinnedPivot);
    }

    public override void Dissmiss()
    {
        if (!OrvaneInputManager.Instance.TooltipsAlwaysVisible)
            GlobalBubbleTooltip.Instance?.Dismiss(Rect!);
    }

    protected override void BecameInactive() => GlobalBubbleTooltip.Instance?.Dismiss(Rect!);
}
