namespace Client;

/// <summary>The letter of one card effect, under the phase of the fight in which it happens.</summary>
public sealed class CardEffectLabel : CardEffectGraphicsElement, IPointerEnter, IPointerExit
{
    /// <summary>The order of a spare label, and of an effect that takes no part in the fight.</summary>
    public const int NoOrder = -1;
    public const float Width = 34, Height = 30;

    private AnimatedLayout mainLayout = null!, background = null!, stroke = null!, letterLayout = null!, lowerGlow = null!,
        animationGlow = null!;
    private Label letter = null!;

    public event Action? OnLowerGlowShowed;
    public event Action<CardEffectLabel>? OnPointerEntered, OnPointerExited;

    public int Order { get; private set; } = NoOrder;

    public static CardEffectLabel Build(SceneObject parent) => SceneObject.New<CardEffectLabel>("Effect", parent, view =>
    {
        var o = view.Object;
        view.mainLayout = o.Add<AnimatedLayout>();
        view.lowerGlow = FightLook.Part(o, "Glow", "ember", Theme.Chosen.WithAlpha(0)).Stretch(-26).Object.Add<AnimatedLayout>();
        var ground = CardParts.Part(o, "Ground", "tab", Color.Black);
        ground.CatchesPointer = true;
        view.background = ground.Object.Add<AnimatedLayout>();
        view.stroke = CardParts.Part(o, "Stroke", "tab-stroke", Theme.Cream).Object.Add<AnimatedLayout>();
        view.animationGlow = CardParts.Part(o, "Flash", "tab", Color.White.WithAlpha(0)).Object.Add<AnimatedLayout>();
        view.letter = Ui.Text(o, "Letter", "", Theme.SmallSize, "Capitals", align: Align.MiddleCentre);
        view.letter.Rect!.Stretch(0, 0, 8, 0);
        view.letterLayout = view.letter.Object.Add<AnimatedLayout>();
    });

    /// <param name="order">0 is A.</param>
    public void Setup(int order)
    {
        Order = order;
        letter.Text = order == NoOrder ? "" : orderToLetter(order);
    }

    public void Show(bool animating)
    {
        if (Order != NoOrder && !Cancelled)
            Fade(1, animating);
    }

    public void Hide(bool animating)
    {
        Fade(0, animating);
        SetState(CardDescriptionGraphicsState.Invalid, false);
        setDefaultState(animating, null);
    }

    public void PlayGlowAnimation() => playAnimationGlow(animationGlow);

    void IPointerEnter.OnPointerEnter(PointerArgs args) => OnPointerEntered?.Invoke(this);

    void IPointerExit.OnPointerExit(PointerArgs args) => OnPointerExited?.Invoke(this);

    protected override void onEffectCancelled() => Hide(true);

    protected override void setDefaultState(bool animating, Action? onFinish) => SetLook(Color.Black, false, animating, onFinish);

    protected override void setHoverState(bool animating, Action? onFinish) => SetLook(Theme.Cream, false, animating, onFinish);

    protected override void setActiveState(bool animating, Action? onFinish)
    {
        SetLook(Theme.Chosen, true, animating, onFinish);
        OnLowerGlowShowed?.Invoke();
    }

    private void SetLook(Color ground, bool glows, bool animating, Action? onFinish)
    {
        var ink = ground == Color.Black ? Theme.Cream : Color.Black;
        fadeLayout(lowerGlow, glows, animating);
        setLayoutColor(stroke, ink, animating);
        setLayoutColor(letterLayout, ink, animating);
        setLayoutColor(background, ground, animating, onFinish);
    }

    private void Fade(float alpha, bool animating)
    {
        mainLayout.Group!.BlocksPointer = alpha > 0;
        if (animating)
            mainLayout.Animate(FadeDuration * ts, () => mainLayout.GroupAlpha = alpha);
        else
            mainLayout.GroupAlpha = alpha;
    }
}
