namespace Client;

/// <summary>Lets the shared bubble explain its object while the pointer is over it.</summary>
public sealed class GlobalBubbleTooltipTrigger : TooltipTriggerBase
{
    private Func<string>? _text;

    /// <summary>None while it tells a plain text.</summary>
    public IReadOnlyList<BubbleTooltipLine> Lines { get; private set; } = [];

    /// <summary>None while it tells lines.</summary>
    public string? Text => _text?.Invoke();

    /// <summary>Seconds that the pointer has to rest.</summary>
    public float delay { get; set; } = GlobalBubbleTooltip.DelayBeforeShowDefaultConst;

    public static GlobalBubbleTooltipTrigger AddTo(SceneObject o, Pivot side) =>
        o.Add<GlobalBubbleTooltipTrigger>(trigger => trigger.tooltipPinnedPivot = side);

    /// <param name="text">A key, which is looked up when the bubble shows, or a ready text.</param>
    /// <param name="localized">It is a ready text.</param>
    public void Setup(string text, bool localized)
    {
        _text = () => localized ? text : LanguageManager.GetLocalized(text);
        Lines = [];
    }

    public void Setup(IReadOnlyList<BubbleTooltipLine> lines)
    {
        _text = null;
        Lines = lines;
    }

    public override void Show()
    {
        if (_text is not null)
            GlobalBubbleTooltip.Instance?.Show(_text(), Rect!, tooltipPinnedPivot, delay);
        else if (Lines.Count > 0)
            GlobalBubbleTooltip.Instance?.Show(Lines, Rect!, tooltipPinnedPivot, delay);
    }

    public override void Dissmiss()
    {
        if (!OrvaneInputManager.Instance.TooltipsAlwaysVisible)
            GlobalBubbleTooltip.Instance?.Dismiss(Rect!);
    }

    protected override void BecameInactive() => GlobalBubbleTooltip.Instance?.Dismiss(Rect!);
}
