/*
 * Shows one hero picture standing on its foot and animates it frame by frame. Show swaps the
 * sprite and, if another figure was already up, sets the landing progress back to 0. EveryFrame
 * runs that progress up to 1, turns it into a drop and then a squash, and adds the breath.
 */
namespace Client;

/// <summary>A large piece on the table. It is placed by its foot, and lands with a small squash when it is exchanged.</summary>
public sealed class MenuFigure : Component
{
    private const float Drop = 24, FallShare = 0.5f, Squash = 0.035f;

    /// <summary>
    /// The pivot lies 120 of 920 above the lower edge, so scaling leaves the foot in place.
    /// </summary>
    private static readonly Vector2 PictureSize = new(720, 920), Foot = new(0.5f, 120 / 920f);

    private (PlayerCharacterType Hero, SkinType Skin)? _shown;
    private float _landed = 1;

    public Image Picture { get; private set; } = null!;

    /// <summary>Where in its breath it begins, 0 to 1; none for a figure that stands still.</summary>
    public float? Breath { get; set; }

    public static MenuFigure Build(SceneObject parent, float x, float y, float scale, bool mirrored = false) =>
        SceneObject.New<MenuFigure>("Figure", parent, figure =>
        {
            figure.At(x, y, 0, 0);
            figure.Picture = Ui.Picture(figure.Object, "Picture", null).Pin(width: PictureSize.X * scale, height: PictureSize.Y * scale);
            figure.Picture.Rect!.Pivot = Foot;
            figure.Picture.Mirror = mirrored ? Mirror.X : Mirror.None;
        });

    public void Show(PlayerCharacterType hero, SkinType skin = SkinType.Basic)
    {
        if (_shown == (hero, skin))
            return;
        // The first figure appears without a landing, as does one exchanged while this is off.
        if (_shown is not null && IsOn)
            _landed = 0;
        _shown = (hero, skin);
        Picture.Sprite = MenuLook.Figure(hero, skin);
    }

    protected override void EveryFrame()
    {
        if (_landed >= 1 && Breath is null)
            return;
        _landed = Math.Min(1, _landed + Time.Delta / Theme.Move);
        // At _landed 0.25 fallen is 0.5 and the picture hangs 24 * 0.75 = 18 too high; at 0.75 the
        // squash peaks at 0.035.
        var fallen = Math.Min(1, _landed / FallShare);
        var squash = Squash * MathF.Sin(MathF.PI * Math.Max(0, _landed - FallShare) / (1 - FallShare));
        var breath = Breath is { } start ? 0.005f * (1 + (float)Math.Sin(Math.Tau * (Time.Now / 3 + start))) : 0;
        Picture.Rect!.AnchoredPosition = new Vector2(0, Drop * (1 - fallen * fallen));
        Picture.Place.LocalScale = new Vector3(1 + squash, 1 - squash + breath, 1);
    }
}
