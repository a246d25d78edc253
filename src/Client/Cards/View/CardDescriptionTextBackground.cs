/*
 * Lights the area behind the text with two layers, a cream ground and a glow over it. SetState in
 * the base class calls one of the three overrides, which differ only in the layers they ask
 * SetLook to show: none by default, the ground on hover, both when active.
 */
namespace Client;

/// <summary>Lights up behind the text of an effect.</summary>
public sealed class CardDescriptionTextBackground : CardEffectGraphicsElement
{
    private AnimatedLayout _background = null!, _insideGlow = null!;

    internal static CardDescriptionTextBackground Build(SceneObject element) =>
        SceneObject.New<CardDescriptionTextBackground>("Light", element, light =>
        {
            // The negative margins let the light reach a little beyond the effect on each side.
            light.Rect!.Stretch(-6, -3, -6, -3);
            light._background = CardParts.Layer(light.Object, "Ground", "plate", Theme.Cream);
            light._insideGlow = CardParts.Layer(light.Object, "Glow", "plate", Theme.Scheme);
        });

    protected override void SetDefaultState(bool animating, Action? onFinish) => SetLook(false, false, animating, onFinish);

    protected override void SetHoverState(bool animating, Action? onFinish) => SetLook(true, false, animating, onFinish);

    protected override void SetActiveState(bool animating, Action? onFinish) => SetLook(true, true, animating, onFinish);

    private void SetLook(bool shown, bool lit, bool animating, Action? onFinish)
    {
        FadeLayout(_insideGlow, lit, animating);
        // The ground carries onFinish, so it is called once for both layers.
        FadeLayout(_background, shown, animating, onFinish);
    }
}
