namespace Client;

/// <summary>A thing in Little Red's basket. While she holds it, it lies on a yellow disc around which rays flash up.</summary>
internal sealed class BasketItemIcon : Component
{
    private const float RayFadeOffTime = 0.5f, HighlightFade = 0.4f, RayTurn = 137, LitScale = 0.84f;

    private Image _icon = null!, _disc = null!, _rays = null!;
    private float _light;

    public bool IsLit { get; set; }

    public Sprite? Sprite { set => _icon.Sprite = value; }

    public static BasketItemIcon Build(SceneObject parent) => SceneObject.New<BasketItemIcon>("Basket", parent, basket =>
    {
        basket.OnCard(0, 0, 28, 28);
        basket._rays = CardParts.Part(basket.Object, "Rays", "ray", Theme.Scheme.WithAlpha(0)).Stretch(-14);
        // Its edge is sharp: on the small cards of a hand a glow would be no more than a smudge.
        basket._disc = Ui.Picture(basket.Object, "Disc", "disc", Theme.Chosen.WithAlpha(0)).Stretch(-2);
        basket._icon = Ui.Picture(basket.Object, "Icon", "", Color.White);
        basket._icon.KeepAspect = true;
    });

    protected override void EveryFrame()
    {
        if (!IsLit && _light == 0)
            return;
        _light = Math.Clamp(_light + (IsLit ? Time.Delta : -Time.Delta) / HighlightFade, 0, 1);
        var flashes = (float)Time.Now / (2 * RayFadeOffTime);
        _disc.Color = Theme.Chosen.WithAlpha(_light);
        // Cream on yellow can't be read.
        _icon.Color = Color.Lerp(Color.White, Theme.Ink, _light);
        _icon.Place.LocalScale = new Vector3(float.Lerp(1, LitScale, _light));
        _rays.Color = Theme.Scheme.WithAlpha(_light * MathF.Abs(MathF.Sin(flashes * MathF.PI)));
        _rays.Place.LocalAngles = new Vector3(0, 0, MathF.Floor(flashes) * RayTurn);
    }
}
