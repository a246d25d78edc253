namespace Client;

/// <summary>Lights up behind the text of an effect.</summary>
public sealed class CardDescriptionTextBackground : CardEffectGraphicsElement
{
    private AnimatedLayout background = null!, insideGlow = null!;

    internal static CardDescriptionTextBackground Build(SceneObject element) =>
        SceneObject.New<CardDescriptionTextBackground>("Light", element, light =>
        {
            light.Rect!.Stretch(-6, -3, -6, -3);
            light.background = CardParts.Layer(light.Object, "Ground", "plate", Theme.Cream);
            light.insideGlow = CardParts.Layer(light.Object, "Glow", "plate", Theme.Scheme);
        });

    protected override void setDefaultState(bool animating, Action? onFinish) => setLook(false, false, animating, onFinish);

    protected override void setHoverState(bool animating, Action? onFinish) => setLook(true, false, animating, onFinish);

    protected override void setActiveState(bool animating, Action? onFinish) => setLook(true, true, animating, onFinish);

    private void setLook(bool shown, bool lit, bool animating, Action? onFinish)
    {
        fadeLayout(insideGlow, lit, animating);
        fadeLayout(background, shown, animating, onFinish);
    }
}
