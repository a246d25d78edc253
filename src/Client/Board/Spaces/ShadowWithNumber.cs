namespace Client;

/// <summary>The badge on a space that tells what it costs to get there.</summary>
public sealed class ShadowWithNumber : Component
{
    private SpriteFade _numberBackground = null!;
    private SpriteNumber _spriteNumber = null!;
    private Tween? _numberSpriteCoroutine;

    public bool IsVisible { get; private set; }

    /// <summary>Only while somebody moves.</summary>
    public bool CanNumberBeVisible { get; private set; }

    internal static ShadowWithNumber Build(SceneObject space) => SceneObject.New<ShadowWithNumber>("Number", space, badge =>
    {
        var clear = Color.White.WithAlpha(0);
        badge.Hidden().Place.LocalPosition = new Vector3(0, 0.3f, -0.75f);
        badge.Place.LocalScale = new Vector3(0.85f); // the zones are read above it
        badge._numberBackground = new SpriteFade(BoardSprite.Standing(badge.Object, "Background", "badge", BoardLayers.Badge, clear));
        badge._numberBackground.Sprite.Place.LocalScale = new Vector3(1.25f);
        badge._spriteNumber = SceneObject.New<SpriteNumber>("Value", badge.Object, number =>
        {
            number.Place.LocalPosition = new Vector3(0.3f, 0, 0);
            number.Place.LocalScale = new Vector3(0.85f);
            number.AddPlaces(2, BoardLayers.BadgeDigits);
            number.Color = clear;
        });
    });

    public void SetNumber(int number) => _spriteNumber.SetNumber(number);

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
        StopTweeners();
        _numberBackground.Sprite.Object.SetActive(true);
        _numberBackground.Sprite.Color = background;
        _numberSpriteCoroutine = Fade(1);
    }

    public void Hide()
    {
        if (!Object.ActiveSelf)
            return;
        IsVisible = false;
        StopTweeners();
        _numberBackground.ToAlpha(0);
        _numberSpriteCoroutine = Fade(0).OnComplete(() => Object.SetActive(false));
    }

    private void StopTweeners()
    {
        _numberBackground.Stop();
        _numberSpriteCoroutine?.Kill();
    }

    private Tween Fade(float alpha) =>
        Tweens.To(() => _spriteNumber.Color.A, a => _spriteNumber.Color = Color.White.WithAlpha(a), alpha, SpriteFade.Duration,
            _spriteNumber);
}
