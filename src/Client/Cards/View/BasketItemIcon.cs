namespace Client;

/// <summary>A thing in Little Red's basket. While she holds it, a glow turns behind it and rays flash up.</summary>
internal sealed class BasketItemIcon : Component
{
    private const float spinningTime = 15, rayFadeOffTime = 0.5f, HighlightFade = 0.4f, RayTurn = 137;

    private Image icon = null!, _glow = null!, _rays = null!;
    private float _light;

    public bool IsLit { get; set; }

    public Sprite? Sprite { set => icon.Sprite = value; }

    public static BasketItemIcon Build(SceneObject parent) => SceneObject.New<BasketItemIcon>("Basket", parent, basket =>
    {
        basket.OnCard(0, 0, 28, 28);
        basket._glow = CardParts.Part(basket.Object, "Glow", "glow", Theme.Chosen.WithAlpha(0)).Stretch(-12);
        basket._rays = CardParts.Part(basket.Object, "Rays", "ray", Theme.Scheme.WithAlpha(0)).Stretch(-14);
        basket.icon = Ui.Picture(basket.Object, "Icon", "", Color.White);
        basket.icon.KeepAspect = true;
    });

    protected override void EveryFrame()
    {
        if (!IsLit && _light == 0)
            return;
        _light = Math.Clamp(_light + (IsLit ? Time.Delta : -Time.Delta) / HighlightFade, 0, 1);
        var flashes = (float)Time.Now / (2 * rayFadeOffTime);
        _glow.Color = Theme.Chosen.WithAlpha(_light);
        // Cream on yellow can't be read.
        icon.Color = Color.Lerp(Color.White, Theme.Ink, _light);
        _glow.Place.LocalAngles = new Vector3(0, 0, -360 * (float)Time.Now / spinningTime);
        _rays.Color = Theme.Scheme.WithAlpha(_light * MathF.Abs(MathF.Sin(flashes * MathF.PI)));
        _rays.Place.LocalAngles = new Vector3(0, 0, MathF.Floor(flashes) * RayTurn);
    }
}
