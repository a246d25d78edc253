/*
 * Draws the lettered tab beside an effect as a stack of layers, and repaints them when the state
 * of the effect changes. SetState in the base class picks one of the three look overrides, which
 * all end in SetLook, where the layers are recolored and faded. Activate and Deactivate switch the
 * whole tab on and off. The look of an option is painted over the current state and isn't recorded
 * in CurrentState.
 */
namespace Client;

/// <summary>The tab beside an effect with the letter that tells when it comes in a fight.</summary>
public sealed class CardDescriptionArrow : CardEffectGraphicsElement
{
    private const float ShowAnimationDuration = 0.6f, Offset = 140;

    private static readonly Color Option = Color.Hex("53FB51");

    private AnimatedLayout _mainLayout = null!, _background = null!, _stroke = null!, _glow = null!, _overlay = null!, _letter = null!,
        _animationGlow = null!;
    private Label _text = null!;

    /// <summary>
    /// Set when the slide begins and cleared by Deactivate, so that repeated calls of Activate
    /// don't play it again on a tab that is already there.
    /// </summary>
    public bool showAnimationPlayed { get; set; }

    internal static CardDescriptionArrow Build(SceneObject element) => SceneObject.New<CardDescriptionArrow>("Arrow", element, arrow =>
    {
        arrow.OnCard(-42, -3, 34, 30);
        var tab = SceneObject.New("Tab", arrow.Object, o => o.Rect!.Stretch());
        arrow._mainLayout = tab.Add<AnimatedLayout>();
        arrow._background = CardParts.Layer(tab, "Ground", "tab", Color.Black);
        arrow._stroke = CardParts.Layer(tab, "Stroke", "tab-stroke", Theme.Cream);
        arrow._glow = CardParts.Layer(tab, "Glow", "tab-stroke", Color.White);
        arrow._overlay = CardParts.Layer(tab, "Overlay", "tab", Theme.Chosen);
        arrow._animationGlow = CardParts.Layer(tab, "Flash", "tab", Color.White);
        arrow._text = CardParts.Text(tab, "Letter", Theme.SmallSize, "Capitals", align: Align.MiddleCentre);
        arrow._text.Rect!.Stretch(0, 0, 8, 0);
        arrow._letter = arrow._text.Object.Add<AnimatedLayout>();
        arrow.Object.SetActive(false);
    });

    /// <param name="order">0 is A.</param>
    public void Setup(int order) => _text.Text = OrderToLetter(order);

    public void Activate()
    {
        Object.SetActive(true);
        if (!showAnimationPlayed)
            StartShowAnimation();
    }

    public void Deactivate()
    {
        Object.SetActive(false);
        showAnimationPlayed = false;
    }

    /// <summary>Slides in from the left.</summary>
    public void StartShowAnimation(Action? onFinish = null)
    {
        showAnimationPlayed = true;
        Object.SetActive(true);
        // Gives the tab its plain look before it moves; when the state is Default already,
        // SetState repaints nothing.
        SetState(CardDescriptionGraphicsState.Default, false);
        // The start is set directly and the end inside Animate, so the tab runs from 140 units to
        // the left and transparent to its own place and opaque.
        _mainLayout.Position = new Vector2(-Offset, 0);
        _mainLayout.GroupAlpha = 0;
        _mainLayout.Animate(ShowAnimationDuration * Ts, () =>
        {
            _mainLayout.Position = default;
            _mainLayout.GroupAlpha = 1;
        }, onFinish);
        PlayAnimationGlow(_animationGlow);
    }

    /// <summary>
    /// Calls SetDefaultState directly, so CurrentState still holds the state to which SetAsDefault
    /// returns. The default look has to come first, because SetLook would paint over the colors of
    /// the option.
    /// </summary>
    public void SetAsOption(bool animate)
    {
        SetDefaultState(animate, null);
        SetLayoutColor(_background, Option, animate);
        SetLayoutColor(_letter, Color.Black, animate);
    }

    /// <summary>Ends the look of an option: the tab shows its state again.</summary>
    public void SetAsDefault()
    {
        var state = CurrentState;
        // SetState paints nothing when the state stays the same. The step through Invalid, which
        // has no look of its own, makes the second call a change and so forces the repaint.
        SetState(CardDescriptionGraphicsState.Invalid, false);
        SetState(state, false);
    }

    protected override void OnEffectCancelled() => Deactivate();

    protected override void SetDefaultState(bool animating, Action? onFinish) =>
        SetLook(Color.Black, Theme.Cream, Theme.Cream, lit: false, hovered: false, animating, onFinish);

    protected override void SetHoverState(bool animating, Action? onFinish) =>
        SetLook(Theme.Cream, null, Color.Black, lit: false, hovered: true, animating, onFinish);

    protected override void SetActiveState(bool animating, Action? onFinish) =>
        SetLook(null, null, Color.Black, lit: true, hovered: false, animating, onFinish);

    /// <summary>
    /// A null ground or edge fades that layer out and leaves its color as it was.
    /// </summary>
    private void SetLook(Color? ground, Color? edge, Color sign, bool lit, bool hovered, bool animating, Action? onFinish)
    {
        // The new color takes over the present alpha of the layer, so that visibility is left to
        // FadeLayout and a fade goes on from where the layer stands.
        if (edge is { } edgeColor)
            _stroke.Color = edgeColor.WithAlpha(_stroke.Alpha);
        if (ground is { } groundColor)
            _background.Color = groundColor.WithAlpha(_background.Alpha);
        FadeLayout(_stroke, edge is not null, animating);
        FadeLayout(_glow, hovered, animating);
        FadeLayout(_overlay, lit, animating);
        SetLayoutColor(_letter, sign, animating);
        // Five layers change, but only this fade carries onFinish, so it is called once.
        FadeLayout(_background, ground is not null, animating, onFinish);
    }
}
