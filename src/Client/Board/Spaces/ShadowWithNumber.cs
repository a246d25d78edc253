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

    internal static ShadowWithNumber Build(SceneObject space) => SceneObject.New<ShadowWithNumber>("Number", space, badge =>
    {
        var clear = Color.White.WithAlpha(0);
        badge.Hidden().Place.LocalPosition = new Vector3(0, 0.3f, -0.75f);
        badge.Place.LocalScale = new Vector3(0.85f); // the zones are read above it
        badge.numberBackground = new SpriteFade(BoardSprite.Standing(badge.Object, "Background", "badge", BoardLayers.Badge, clear));
        badge.numberBackground.Sprite.Place.LocalScale = new Vector3(1.25f);
        badge.spriteNumber = SceneObject.New<SpriteNumber>("Value", badge.Object, number =>
        {
            number.Place.LocalPosition = new Vector3(0.3f, 0, 0);
            number.Place.LocalScale = new Vector3(0.85f);
            number.AddPlaces(2, BoardLayers.BadgeDigits);
            number.Color = clear;
        });
    });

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
