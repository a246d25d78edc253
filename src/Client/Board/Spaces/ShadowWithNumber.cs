namespace Client;

/// <summary>The badge on a space that tells what it costs to get there.</summary>
public sealed class ShadowWithNumber : Component
{
    /// <summary>Where on the way to the eye the pointer meets the badge: above the head of every figure.</summary>
    private const float Nearer = 0.5f;

    private BoxCollider _touch = null!;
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
        badge._touch = space.Add<BoxCollider>(touch => touch.Enabled = false);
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

    // Except at high quality, badges are drawn over the heads of figures. There they take the pointer for their space.
    protected override void AfterUpdates()
    {
        _touch.Enabled = IsVisible && App.Quality != Quality.High && Objects.MainCamera is not null;
        if (!_touch.Enabled)
            return;
        // It is part of the space, and so lies flat: as long as it takes to look as high as the badge.
        var (eye, badge) = (Objects.MainCamera!.Place, _numberBackground.Sprite);
        var size = badge.Bounds.Size * badge.Place.WorldScale.AsVector2() * (1 - Nearer);
        _touch.Centre = _touch.Place.ToLocal(Vector3.Lerp(badge.Place.Position, eye.Position, Nearer));
        _touch.Size = new Vector3(size.X, 0, size.Y / MathF.Sin(eye.Angles.X * MathF.PI / 180));
    }

    protected override void BecameInactive() => _touch.Enabled = false;

    private void StopTweeners()
    {
        _numberBackground.Stop();
        _numberSpriteCoroutine?.Kill();
    }

    private Tween Fade(float alpha) =>
        Tweens.To(() => _spriteNumber.Color.A, a => _spriteNumber.Color = Color.White.WithAlpha(a), alpha, SpriteFade.Duration,
            _spriteNumber);
}
