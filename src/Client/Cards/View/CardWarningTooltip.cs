namespace Client;

/// <summary>A bubble beside a card that warns of what its choice would do. A press lets it go.</summary>
public sealed class CardWarningTooltip : Component, IPointerDown
{
    private const float ShowTime = 0.5f, HideTime = 0.2f, Distance = 10;

    private TextWithIcon_Core textWithIcon = null!;
    private AnimatedLayout _layout = null!;

    public string HeldLocalizedMessage { get; private set; } = "";
    public OpacityGroup TooltipGroup => _layout.Group!;

    public static CardWarningTooltip Build(SceneObject parent) => CardTemplate.AddWarning(parent, 0);

    internal void Build(TextWithIcon_Core text, AnimatedLayout group)
    {
        textWithIcon = text;
        _layout = group;
    }

    public void SetMessage(string localizedText)
    {
        if (localizedText.Length == 0)
            return;
        HeldLocalizedMessage = localizedText;
        textWithIcon.SetText(localizedText);
    }

    public void SetMessageAndUpdatePosition(string localizedText, CardView? card)
    {
        SetMessage(localizedText);
        if (card?.Rect is not { } rect)
            return;
        var scale = rect.LocalScale;
        Place.LocalPosition = new Vector3(Distance + rect.Size.X * scale.X, rect.Size.Y * scale.Y - MathF.Abs(rect.LocalPosition.Y), 0);
    }

    public void ShowWarningTooltip(Action? onFinish = null)
    {
        _layout.Cancel();
        _layout.Animate(ShowTime, () => _layout.GroupAlpha = 1, onFinish);
    }

    public void HideWarningTooltip(Action? onFinish = null)
    {
        HeldLocalizedMessage = "";
        _layout.Cancel();
        _layout.Animate(HideTime, () => _layout.GroupAlpha = 0, onFinish);
    }

    void IPointerDown.OnPointerDown(PointerArgs args) => HideWarningTooltip();
}

/// <summary>The warnings that stand beside one card.</summary>
public sealed class CardTooltipsController : Component
{
    private IReadOnlyList<CardWarningTooltip> cardWarningTooltips = [];

    internal void Build(params IReadOnlyList<CardWarningTooltip> tooltips) => cardWarningTooltips = tooltips;

    public int GetCountOfWarningTooltips() => cardWarningTooltips.Count;

    public CardWarningTooltip? GetCardWarningTooltip(int index) =>
        index >= 0 && index < cardWarningTooltips.Count ? cardWarningTooltips[index] : null;

    /// <returns>False when the tooltip shows this message already.</returns>
    public static bool SetMessageAndShowTooltip(CardWarningTooltip tooltip, string text)
    {
        if (tooltip.Object.ActiveInHierarchy && tooltip.HeldLocalizedMessage == text)
            return false;
        tooltip.SetMessage(text);
        tooltip.Object.SetActive(true);
        tooltip.ShowWarningTooltip();
        return true;
    }

    public static bool HideAndClearTooltip(CardWarningTooltip? tooltip)
    {
        if (tooltip is null)
            return false;
        if (tooltip.TooltipGroup.Alpha <= 0)
            tooltip.Object.SetActive(false);
        else
        {
            tooltip.Object.SetActive(true);
            tooltip.HideWarningTooltip(() => tooltip.Object.SetActive(false));
        }

        return true;
    }
}
