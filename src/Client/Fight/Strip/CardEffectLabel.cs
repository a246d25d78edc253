/*
 * Shows one effect's letter on a small tab whose colors follow the effect's state. Setup gives it
 * an order, Show and Hide fade the whole tab, and the state methods overridden here all end in
 * SetLook, which colors ground, stroke and letter together. Pointer events are passed on with the
 * label itself, so a listener can read its Order.
 */
namespace Client;

/// <summary>The letter of one card effect, under the phase of the fight in which it happens.</summary>
public sealed class CardEffectLabel : CardEffectGraphicsElement, IPointerEnter, IPointerExit
{
    /// <summary>The order of a spare label, and of an effect that takes no part in the fight.</summary>
    public const int NoOrder = -1;
    public const float Width = 34, Height = 30;

    private AnimatedLayout _mainLayout = null!, _background = null!, _stroke = null!, _letterLayout = null!, _lowerGlow = null!,
        _animationGlow = null!;
    private Label _letter = null!;

    public event Action? OnLowerGlowShowed;
    public event Action<CardEffectLabel>? OnPointerEntered, OnPointerExited;

    public int Order { get; private set; } = NoOrder;

    public static CardEffectLabel Build(SceneObject parent) => SceneObject.New<CardEffectLabel>("Effect", parent, view =>
    {
        var o = view.Object;
        view._mainLayout = o.Add<AnimatedLayout>();
        view._lowerGlow = FightLook.Part(o, "Glow", "ember", Theme.Chosen.WithAlpha(0)).Stretch(-26).Object.Add<AnimatedLayout>();
        var ground = CardParts.Part(o, "Ground", "tab", Color.Black);
        // The ground takes the pointer, so that entering and leaving the tab is noticed.
        ground.CatchesPointer = true;
        view._background = ground.Object.Add<AnimatedLayout>();
        view._stroke = CardParts.Part(o, "Stroke", "tab-stroke", Theme.Cream).Object.Add<AnimatedLayout>();
        view._animationGlow = CardParts.Part(o, "Flash", "tab", Color.White.WithAlpha(0)).Object.Add<AnimatedLayout>();
        view._letter = Ui.Text(o, "Letter", "", FightTooltipElementController.TextSize, "Capitals", align: Align.MiddleCentre);
        view._letter.Rect!.Stretch(0, 0, 8, 0);
        view._letterLayout = view._letter.Object.Add<AnimatedLayout>();
    });

    /// <param name="order">0 is A.</param>
    public void Setup(int order)
    {
        Order = order;
        _letter.Text = order == NoOrder ? "" : OrderToLetter(order);
    }

    public void Show(bool animating)
    {
        // Spare and cancelled labels stay as they are, so a caller may call Show on a whole list.
        if (Order != NoOrder && !Cancelled)
            Fade(1, animating);
    }

    public void Hide(bool animating)
    {
        Fade(0, animating);
        // The state becomes Invalid, which marks the label as hidden, while the direct call below
        // gives it the default look without setting another state.
        SetState(CardDescriptionGraphicsState.Invalid, false);
        SetDefaultState(animating, null);
    }

    public void PlayGlowAnimation() => PlayAnimationGlow(_animationGlow);

    void IPointerEnter.OnPointerEnter(PointerArgs args) => OnPointerEntered?.Invoke(this);

    void IPointerExit.OnPointerExit(PointerArgs args) => OnPointerExited?.Invoke(this);

    protected override void OnEffectCancelled() => Hide(true);

    protected override void SetDefaultState(bool animating, Action? onFinish) => SetLook(Color.Black, false, animating, onFinish);

    protected override void SetHoverState(bool animating, Action? onFinish) => SetLook(Theme.Cream, false, animating, onFinish);

    protected override void SetActiveState(bool animating, Action? onFinish)
    {
        SetLook(Theme.Chosen, true, animating, onFinish);
        // Raised as soon as the change starts, without waiting for the animation.
        OnLowerGlowShowed?.Invoke();
    }

    private void SetLook(Color ground, bool glows, bool animating, Action? onFinish)
    {
        // The ink contrasts with the ground: cream on black, and black on the lighter hover and
        // active colors.
        var ink = ground == Color.Black ? Theme.Cream : Color.Black;
        FadeLayout(_lowerGlow, glows, animating);
        SetLayoutColor(_stroke, ink, animating);
        SetLayoutColor(_letterLayout, ink, animating);
        // Only the background gets onFinish, so one change of look does not report its end several
        // times.
        SetLayoutColor(_background, ground, animating, onFinish);
    }

    private void Fade(float alpha, bool animating)
    {
        // Switched at once even when the fade is animated, so a label that is fading out no longer
        // blocks the pointer.
        _mainLayout.Group!.BlocksPointer = alpha > 0;
        if (animating)
            _mainLayout.Animate(FadeDuration * Ts, () => _mainLayout.GroupAlpha = alpha);
        else
            _mainLayout.GroupAlpha = alpha;
    }
}
