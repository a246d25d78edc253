namespace Client;

/// <summary>One effect of a card: its text, the tab with its letter, and the light behind it.</summary>
public class CardDescriptionElement : Component, IPointerEnter, IPointerExit
{
    private const float colorChangeAnimatonTime = 0.6f;

    private TextWithIcon_Core textWithIcon = null!;
    private AnimatedLayout textWithIconLayout = null!;
    private Rectangle contentPosition = null!;
    private float _optionsOffset;

    public event Action<CardDescriptionElement>? OnPointerEntered, OnPointerExited;

    public CardDescriptionArrow CardDescriptionArrow { get; private set; } = null!;
    public CardDescriptionTextBackground CardDescriptionTextBackground { get; private set; } = null!;
    public bool Cancelled { get; private set; }
    public DescriptionElementType Type { get; private set; }
    public CardID CardID { get; private set; } = new(-1, -1, -1);

    /// <summary>The place of the effect in the course of the fight.</summary>
    public int Order { get; private set; }

    internal void Build(TextWithIcon_Core text, Rectangle content, CardDescriptionArrow arrow, CardDescriptionTextBackground background,
        float offsetForOptions)
    {
        textWithIcon = text;
        contentPosition = content;
        CardDescriptionArrow = arrow;
        CardDescriptionTextBackground = background;
        textWithIconLayout = text.Object.Add<AnimatedLayout>();
        _optionsOffset = offsetForOptions;
    }

    public virtual void Setup(string text, CardID card, DescriptionElementType kind)
    {
        SetContentPositionAsDefault();
        Type = kind;
        CardID = card;
        textWithIcon.SetText(text);
    }

    public virtual void SetState(CardDescriptionGraphicsState state, bool animate)
    {
        if (Cancelled)
            state = CardDescriptionGraphicsState.Disabled;
        CardDescriptionArrow.SetState(state, animate);
        CardDescriptionTextBackground.SetState(state, animate);
        textWithIconLayout.Cancel();
        textWithIcon.Color = state switch
        {
            CardDescriptionGraphicsState.Hover or CardDescriptionGraphicsState.Active => Color.Black,
            CardDescriptionGraphicsState.Disabled => Color.White.WithAlpha(0.5f),
            CardDescriptionGraphicsState.Hidden => Color.White.WithAlpha(0),
            _ => Color.White,
        };
    }

    public void SetCancelled(bool value)
    {
        if (Cancelled == value)
            return;
        Cancelled = value;
        CardDescriptionArrow.SetCancelled(value);
        SetState(CardDescriptionGraphicsState.Disabled, true);
    }

    public void SetColor(Color color, bool animate)
    {
        if (animate)
            textWithIconLayout.Animate(colorChangeAnimatonTime * AnimationsController.AnimationTimeScale,
                () => textWithIconLayout.Color = color);
        else
            textWithIcon.Color = color;
    }

    public void SetupOrder(int order)
    {
        Order = order;
        CardDescriptionArrow.Setup(order);
    }

    /// <summary>Makes room for the options that the card shows.</summary>
    public void SetContentPositionAsOption()
    {
        contentPosition.AnchoredPosition = new Vector2(_optionsOffset, 0);
        CardDescriptionArrow.SetAsOption(false);
    }

    public void SetContentPositionAsDefault() => contentPosition.AnchoredPosition = default;

    public bool IsVissible() => Object.ActiveInHierarchy && textWithIcon.Color.A != 0;

    public float GetTextSize() => textWithIcon.Size;

    internal virtual void SetTextSize(float size) => textWithIcon.Size = size;

    internal float GetHeight() => textWithIcon.PreferredHeight;

    void IPointerEnter.OnPointerEnter(PointerArgs args) => OnPointerEntered?.Invoke(this);

    void IPointerExit.OnPointerExit(PointerArgs args) => OnPointerExited?.Invoke(this);
}
