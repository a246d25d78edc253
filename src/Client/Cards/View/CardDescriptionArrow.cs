namespace Client;

/// <summary>The tab beside an effect with the letter that tells when it comes in a fight.</summary>
public sealed class CardDescriptionArrow : CardEffectGraphicsElement
{
    private const float ShowTime = 0.6f, offset = 140;

    private static readonly Color Option = Color.Hex("53FB51");

    private AnimatedLayout mainLayout = null!, background = null!, stroke = null!, glow = null!, overlay = null!, letter = null!,
        animationGlow = null!;
    private Label text = null!;

    public bool showAnimationPlayed { get; set; }

    public static float showAnimationDuration => ShowTime;

    internal void Build(AnimatedLayout main, AnimatedLayout ground, AnimatedLayout edge, AnimatedLayout light, AnimatedLayout lit,
        AnimatedLayout flash, Label sign)
    {
        (mainLayout, background, stroke, glow, overlay, animationGlow, text) = (main, ground, edge, light, lit, flash, sign);
        letter = sign.Object.Add<AnimatedLayout>();
    }

    /// <param name="order">0 is A.</param>
    public void Setup(int order) => text.Text = orderToLetter(order);

    public void Activate()
    {
        Object.SetActive(true);
        mainLayout.Position = default;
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
        mainLayout.Animate(ShowTime * ts, () =>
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

/// <summary>Lights up behind the text of an effect.</summary>
public sealed class CardDescriptionTextBackground : CardEffectGraphicsElement
{
    private AnimatedLayout background = null!, insideGlow = null!, stroke = null!;

    internal void Build(AnimatedLayout ground, AnimatedLayout light, AnimatedLayout edge) =>
        (background, insideGlow, stroke) = (ground, light, edge);

    protected override void setDefaultState(bool animating, Action? onFinish) => setLook(false, false, animating, onFinish);

    protected override void setHoverState(bool animating, Action? onFinish) => setLook(true, false, animating, onFinish);

    protected override void setActiveState(bool animating, Action? onFinish) => setLook(true, true, animating, onFinish);

    private void setLook(bool shown, bool lit, bool animating, Action? onFinish)
    {
        fadeLayout(insideGlow, lit, animating);
        fadeLayout(stroke, lit, animating);
        fadeLayout(background, shown, animating, onFinish);
    }
}
