namespace Client;

/// <summary>The printed sky and the carver's table behind every window but the main menu. Both grow until they cover the screen.</summary>
public sealed class MenuGround : Component
{
    private const float SunY = 440, SkyHeight = 800, TableHeight = 280, CrossTime = 0.3f;

    private Image _night = null!, _oldSky = null!, _sky = null!, _table = null!, _below = null!;
    private Rectangle _room = null!;

    /// <summary>The navigator fades this one. It is empty: a moon must not shine through another.</summary>
    private OpacityGroup _fade = null!;
    private OpacityGroup _print = null!;
    private SceneObject? _covered;

    private (PlayerCharacterType Hero, float Brightness) _wanted = (PlayerCharacterType.Invalid, 1);
    private (PlayerCharacterType Hero, float Brightness) _shown = (PlayerCharacterType.Invalid, 1);

    /// <summary>How far the sky has come out over the one before it.</summary>
    private float _crossed = 1;

    /// <param name="parent">As large as the window.</param>
    /// <param name="navigator">It fades the ground in and out.</param>
    /// <param name="covers">Switched off while nothing of it can be seen.</param>
    public static MenuGround Build(SceneObject parent, MainMenuNavigator_core navigator, SceneObject? covers = null) =>
        SceneObject.New<MenuGround>("Ground", parent, ground =>
        {
            var o = ground.Stretch().Object;
            ground._covered = covers;
            ground._fade = Ui.Area(o, "Fade").Hidden().Add<OpacityGroup>();
            navigator.mainMenuOverlay = ground._fade.Object.Add<AnimatedLayout>();
            navigator.customMenuOverlayTargetAlpha = 1;
            ground._night = Ui.Shade(o, Theme.Night).Hidden();
            ground._print = HudUi.Group(o, "Print").Hidden();
            Ui.Page(ground._print.Object, page =>
            {
                ground._room = BeyondPage.Build(page, _ => { }).Rect!;
                ground._oldSky = BuildSky(page, "Old Sky").Hidden();
                ground._sky = BuildSky(page, "Sky");
                ground._below = Ui.Picture(page, "Below", "", Color.Hex("120C0C")).Pin(top: Page.Size.Y);
                ground._table = Ui.Picture(page, "Table", MenuLook.Picture("Table")).Pin(top: SkyHeight, height: TableHeight);
            });
        });

    /// <summary>
    /// Crosses over to another sky. Of several in one frame, as when one window follows another, only the last one counts.
    /// </summary>
    public void ShowSky(PlayerCharacterType hero, float brightness) => _wanted = (hero, brightness);

    protected override void AfterUpdates()
    {
        var beyond = (_room.SizeDelta.Y - Page.Size.Y) / 2;
        _oldSky.Place.LocalScale = _sky.Place.LocalScale = new Vector3(Math.Max(_room.SizeDelta.X / Page.Size.X, 1 + beyond / SunY));
        _table.Rect!.SizeDelta = new Vector2(_room.SizeDelta.X, TableHeight);
        _below.Rect!.SizeDelta = new Vector2(_room.SizeDelta.X, beyond);

        // First the night falls over what was there, then the print comes out of it.
        var share = _fade.Object.ActiveSelf ? _fade.Alpha : 0;
        // Under the whole print it stays, unseen, and keeps clicks from what lies below.
        _night.Color = Theme.Night.WithAlpha(share < 1 ? Math.Min(1, 2 * share) : 0);
        _night.Object.SetActive(share > 0);
        _print.Alpha = Math.Max(0, 2 * share - 1);
        _print.Object.SetActive(_print.Alpha > 0);
        _covered?.SetActive(share < 0.5f);
        CrossOver();
    }

    private static Image BuildSky(SceneObject page, string name)
    {
        var sky = Ui.Picture(page, name, MenuLook.Sky(PlayerCharacterType.Invalid)).At(960, SunY, Page.Size.X, SkyHeight);
        sky.Rect!.Pivot = new Vector2(0.5f, 1 - SunY / SkyHeight);
        return sky;
    }

    private void CrossOver()
    {
        if (_crossed >= 1)
        {
            if (_wanted == _shown)
                return;
            (_oldSky.Sprite, _oldSky.Color) = (_sky.Sprite, _sky.Color);
            _shown = _wanted;
            _sky.Sprite = MenuLook.Sky(_shown.Hero);
            _crossed = 0;
        }

        // Where nobody sees the old one, there is nothing to cross over from.
        _crossed = _print.Object.ActiveSelf ? Math.Min(1, _crossed + Time.Delta / CrossTime) : 1;
        _sky.Color = MenuLook.Grey(_shown.Brightness).WithAlpha(Ease.InOutQuad.At(_crossed));
        _oldSky.Object.SetActive(_crossed < 1);
    }
}
