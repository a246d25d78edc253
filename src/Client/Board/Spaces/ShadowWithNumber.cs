namespace Client;

/// <summary>The badge on a space that tells what it costs to get there.</summary>
public sealed class ShadowWithNumber : Component
{
    private SpriteFade numberBackground = null!;
    private SpriteNumber spriteNumber = null!;
    private Tween? numberSpriteCoroutine;

    public bool IsVisible { get; private set; }

    /// <summary>Only while somebody moves.</summary>
    public bool CanNumberBeVisible { get; private set; }

    internal static ShadowWithNumber Build(SceneObject space)
    {
        ShadowWithNumber badge = null!;
        SceneObject.New("Number", space, o =>
        {
            o.Place.LocalPosition = new Vector3(0, 0.3f, -0.75f);
            o.Place.LocalScale = new Vector3(0.85f); // the zones are read above it
            badge = o.Add<ShadowWithNumber>();
            badge.numberBackground =
                new SpriteFade(BoardSprite.Standing(o, "Background", "badge", BoardLayers.Badge, Color.White.WithAlpha(0)));
            badge.numberBackground.Sprite.Place.LocalScale = new Vector3(1.25f);
            SceneObject.New("Value", o, value =>
            {
                value.Place.LocalPosition = new Vector3(0.3f, 0, 0);
                value.Place.LocalScale = new Vector3(0.85f);
                badge.spriteNumber = value.Add<SpriteNumber>();
                badge.spriteNumber.AddPlaces(2, BoardLayers.BadgeDigits);
                badge.spriteNumber.Color = Color.White.WithAlpha(0);
            });
            o.SetActive(false);
        });
        return badge;
    }

    public void SetNumber(int number) => spriteNumber.SetNumber(number);

    public void SetCanMoveNumberBeVisible(bool value)
    {
        CanNumberBeVisible = value;
        if (!value)
            Hide();
    }

    public void Show(Color background)
    {
        if (!CanNumberBeVisible)
            return;
        IsVisible = true;
        Object.SetActive(true);
        stopTweeners();
        numberBackground.Sprite.Object.SetActive(true);
        numberBackground.Sprite.Color = background;
        numberSpriteCoroutine = Fade(1);
    }

    public void Hide()
    {
        if (!Object.ActiveSelf)
            return;
        IsVisible = false;
        stopTweeners();
        numberBackground.ToAlpha(0);
        numberSpriteCoroutine = Fade(0).OnComplete(() => Object.SetActive(false));
    }

    private void stopTweeners()
    {
        numberBackground.Stop();
        numberSpriteCoroutine?.Kill();
    }

    private Tween Fade(float alpha) =>
        Tweens.To(() => spriteNumber.Color.A, a => spriteNumber.Color = Color.White.WithAlpha(a), alpha, SpriteFade.Duration, spriteNumber);
}
