/*
 * Shows one effect of a card and keeps its text, its tab and its light in the same state. Setup
 * fills the element for a card and may be called again for the next one; after that SetState
 * drives the look, and turns any state into Disabled while the effect is cancelled. Pointer events
 * are passed on with the element itself as argument. For the layout, SetTextSize comes first, then
 * FillLastLine, and GetHeight gives the resulting height.
 */
namespace Client;

/// <summary>One effect of a card: its text, the tab with its letter, and the light behind it.</summary>
public class CardDescriptionElement : Component, IPointerEnter, IPointerExit
{
    private const float ColorChangeAnimationTime = 0.6f;

    private TextWithIcon_Core _textWithIcon = null!;
    private string _text = "";
    private CardType _cardType;

    public event Action<CardDescriptionElement>? OnPointerEntered, OnPointerExited;

    public CardDescriptionArrow CardDescriptionArrow { get; private set; } = null!;
    public CardDescriptionTextBackground CardDescriptionTextBackground { get; private set; } = null!;
    public bool Cancelled { get; private set; }
    public DescriptionElementType Type { get; private set; }
    public CardID CardID { get; private set; } = CardID.Invalid;

    /// <summary>The place of the effect in the course of the fight.</summary>
    public int Order { get; private set; }

    private protected Rectangle TextRect => _textWithIcon.Rect!;

    internal static T Build<T>(SceneObject area) where T : CardDescriptionElement, new() => SceneObject.New<T>("Effect", area, element =>
    {
        element.OnCard(0, 0, area.Rect!.Size.X, 20);
        // Light, text and tab are built in this order so that the light lies behind the text.
        element.CardDescriptionTextBackground = CardDescriptionTextBackground.Build(element.Object);
        element._textWithIcon = CardParts.Text<TextWithIcon_Core>(element.Object, "Text", 23, "Text", Color.White, Align.UpperLeft);
        element._textWithIcon.CatchesPointer = true;
        element._textWithIcon.HangingIndent = true;
        element.CardDescriptionArrow = CardDescriptionArrow.Build(element.Object);
    });

    public virtual void Setup(string text, CardID card, DescriptionElementType kind, CardType cardType)
    {
        Type = kind;
        CardID = card;
        _text = text;
        _cardType = cardType;
        // The fields above must be set by now, since SetCancelled may already draw the text. The
        // cancellation has to be lifted before SetState below, which would otherwise turn Default
        // into Disabled.
        SetCancelled(false);
        // Also clears the mark of the played animation, so the tab can slide in again for the new
        // card.
        CardDescriptionArrow.Deactivate();
        SetState(CardDescriptionGraphicsState.Default, false);
    }

    public virtual void SetState(CardDescriptionGraphicsState state, bool animate)
    {
        if (Cancelled)
            state = CardDescriptionGraphicsState.Disabled;
        CardDescriptionArrow.SetState(state, animate);
        // The text changes its color at once, and can be read only when its ground does, too.
        CardDescriptionTextBackground.SetState(state, false);
        // A tint still running from SetColor would go on changing the color that is set below.
        Tweens.KillAll(_textWithIcon);
        var isLit = state is CardDescriptionGraphicsState.Hover or CardDescriptionGraphicsState.Active;
        // The header is marked with the card's type only on the dark ground; on the lit one null
        // is passed, and the text is black.
        var text = CardTypeWords.MarkHeader(_text, isLit ? null : _cardType);
        if (text != _textWithIcon.Text)
            _textWithIcon.SetText(text);
        _textWithIcon.Color = state switch
        {
            _ when isLit => Color.Black,
            CardDescriptionGraphicsState.Disabled => Color.White.WithAlpha(0.5f),
            CardDescriptionGraphicsState.Hidden => Color.White.WithAlpha(0),
            _ => Color.White,
        };
        // Icons in the text don't take part in the switch above, so each gets the color of the
        // text here.
        for (var icon = _textWithIcon.GetIconTransforms().Count - 1; icon >= 0; icon--)
            _textWithIcon.SetIconColor(icon, _textWithIcon.Color);
    }

    public void SetCancelled(bool value)
    {
        if (Cancelled == value)
            return;
        Cancelled = value;
        CardDescriptionArrow.SetCancelled(value);
        SetState(CardDescriptionGraphicsState.Disabled, true);
    }

    /// <summary>
    /// Changes the color of the text alone and leaves the state as it is; the next SetState sets
    /// the color anew.
    /// </summary>
    public void SetColor(Color color, bool animate)
    {
        if (animate)
            Tweens.Tint(_textWithIcon, color, ColorChangeAnimationTime * AnimationsController.AnimationTimeScale);
        else
            _textWithIcon.Color = color;
    }

    public void SetupOrder(int order)
    {
        Order = order;
        CardDescriptionArrow.Setup(order);
    }

    /// <summary>
    /// An element in the state Hidden is still active but has a text with alpha 0, so both are
    /// checked.
    /// </summary>
    public bool IsVissible() => Object.ActiveInHierarchy && _textWithIcon.Color.A != 0;

    public float GetTextSize() => _textWithIcon.Size;

    internal virtual void SetTextSize(float size)
    {
        _textWithIcon.Size = size;
        // Takes back the indent that FillLastLine found for the former size.
        SetIndent(0);
    }

    /// <summary>A single word on the last line gets company from the line above, where that takes no further line.</summary>
    internal void FillLastLine()
    {
        const float Notch = 5;
        var (lines, most) = (_textWithIcon.Laid.LineCount, Rect!.Size.X / 3);
        // Moves the right edge inwards in steps of 5 until a second word drops to the last line.
        // With a width of 300 the steps 5 to 95 may stay; at 100, or as soon as the text needs
        // another line, the indent goes back to 0. A text of one line is left alone.
        for (var indent = Notch; lines > 1 && EndsWithLoneWord(); indent += Notch)
        {
            SetIndent(indent);
            if (indent < most && _textWithIcon.Laid.LineCount == lines)
                continue;
            SetIndent(0);
            return;
        }
    }

    internal float GetHeight() => _textWithIcon.PreferredHeight;

    /// <summary>
    /// Moves only the right edge, so room kept free on the left stays.
    /// </summary>
    private void SetIndent(float right) => TextRect.OffsetMax = TextRect.OffsetMax with { X = -right };

    private bool EndsWithLoneWord()
    {
        var laid = _textWithIcon.Laid;
        var (text, start) = (((Label)_textWithIcon).Text, laid.LineStart(laid.LineCount - 1));
        // A last word that follows a line break doesn't count as lone, because a narrower text
        // can't bring it company from the line above.
        return !text.AsSpan(start).Trim().Contains(' ') && !text.AsSpan(0, start).TrimEnd(' ').EndsWith('\n');
    }

    void IPointerEnter.OnPointerEnter(PointerArgs args) => OnPointerEntered?.Invoke(this);

    void IPointerExit.OnPointerExit(PointerArgs args) => OnPointerExited?.Invoke(this);
}
