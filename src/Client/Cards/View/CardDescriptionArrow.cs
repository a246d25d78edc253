namespace Client;

/// <summary>The tab beside an effect with the letter that tells when it comes in a fight.</summary>
public sealed class CardDescriptionArrow : CardEffectGraphicsElement
{
    private const float showAnimationDuration = 0.6f, offset = 140;

    private static readonly Color Option = Color.Hex("53FB51");

    private AnimatedLayout mainLayout = null!, background = null!, stroke = null!, glow = null!, overlay = null!, letter = null!,
        animationGlow = null!;
    private Label text = null!;

    public bool showAnimationPlayed { get; set; }

    internal static CardDescriptionArrow Build(SceneObject element) => SceneObject.New<CardDescriptionArrow>("Arrow", element, arrow =>
    {
        arrow.OnCard(-42, -3, 34, 30);
        var tab = SceneObject.New("Tab", arrow.Object, o => o.Rect!.Stretch());
        arrow.mainLayout = tab.Add<AnimatedLayout>();
        arrow.background = CardParts.Layer(tab, "Ground", "tab", Color.Black);
        arrow.stroke = CardParts.Layer(tab, "Stroke", "tab-stroke", Theme.Cream);
        arrow.glow = CardParts.Layer(tab, "Glow", "tab-stroke", Color.White);
        arrow.overlay = CardParts.Layer(tab, "Overlay", "tab", Theme.Chosen);
        arrow.animationGlow = CardParts.Layer(tab, "Flash", "tab", Color.White);
        arrow.text = CardParts.Text(tab, "Letter", Theme.SmallSize, "Capitals", align: Align.MiddleCentre);
        arrow.text.Rect!.Stretch(0, 0, 8, 0);
        arrow.letter = arrow.text.Object.Add<AnimatedLayout>();
        arrow.Object.SetActive(false);
    });

    /// <param name="order">0 is A.</param>
    public void Setup(int order) => text.Text = orderToLetter(order);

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
        SetState(CardDescriptionGraphicsState.Default, false);
        mainLayout.Position = new Vector2(-offset, 0);
        mainLayout.GroupAlpha = 0;
        mainLayout.Animate(showAnimationDuration * ts, () =>
        {
            mainLayout.Position = default;
            mainLayout.GroupAlpha = 1;
        }, onFinish);
        playAnimationGlow(animationGlow);
    }

    public void SetAsOption(bool animate)
    {
        setDefaultState(animate, null);
        setLayoutColor(background, Option, animate);
        setLayoutColor(letter, Color.Black, animate);
    }

    /// <summary>Ends the look of an option: the tab shows its state again.</summary>
    public void SetAsDefault()
    {
        var state = CurrentState;
        SetState(CardDescriptionGraphicsState.Invalid, false);
        SetState(state, false);
    }

    protected override void onEffectCancelled() => Deactivate();

    protected override void setDefaultState(bool animating, Action? onFinish) =>
        setLook(Color.Black, Theme.Cream, Theme.Cream, lit: false, hovered: false, animating, onFinish);

    protected override void setHoverState(bool animating, Action? onFinish) =>
        setLook(Theme.Cream, null, Color.Black, lit: false, hovered: true, animating, onFinish);

    protected override void setActiveState(bool animating, Action? onFinish) =>
        setLook(null, null, Color.Black, lit: true, hovered: false, animating, onFinish);

    private void setLook(Color? ground, Color? edge, Color sign, bool lit, bool hovered, bool animating, Action? onFinish)
    {
        if (edge is { } edgeColor)
            stroke.Color = edgeColor.WithAlpha(stroke.Alpha);
        if (ground is { } groundColor)
            background.Color = groundColor.WithAlpha(background.Alpha);
        fadeLayout(stroke, edge is not null, animating);
        fadeLayout(glow, hovered, animating);
        fadeLayout(overlay, lit, animating);
        setLayoutColor(letter, sign, animating);
        fadeLayout(background, ground is not null, animating, onFinish);
    }
}
