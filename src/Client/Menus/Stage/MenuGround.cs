namespace Client;

/// <summary>The printed sky and the carver's table behind every window but the main menu. Both grow until they cover the screen.</summary>
public sealed class MenuGround : Component
{
    private const float SunY = 440, SkyHeight = 800, TableHeight = 280;

    private Image _night = null!, _sky = null!, _table = null!, _below = null!;
    private Rectangle _room = null!;

    /// <summary>The navigator fades this one. It is empty: a moon must not shine through another.</summary>
    private OpacityGroup _fade = null!;
    private OpacityGroup _print = null!;
    private SceneObject? _covered;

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
                ground._sky = Ui.Picture(page, "Sky", MenuLook.Sky(PlayerCharacterType.Invalid)).At(960, SunY, Page.Size.X, SkyHeight);
                ground._sky.Rect!.Pivot = new Vector2(0.5f, 1 - SunY / SkyHeight);
                ground._below = Ui.Picture(page, "Below", "", Color.Hex("120C0C")).Pin(top: Page.Size.Y);
                ground._table = Ui.Picture(page, "Table", MenuLook.Picture("Table")).Pin(top: SkyHeight, height: TableHeight);
            });
        });

    public void ShowSky(PlayerCharacterType hero, float brightness)
    {
        _sky.Sprite = MenuLook.Sky(hero);
        _sky.Color = MenuLook.Grey(brightness);
    }

    protected override void AfterUpdates()
    {
        var beyond = (_room.SizeDelta.Y - Page.Size.Y) / 2;
        _sky.Place.LocalScale = new Vector3(Math.Max(_room.SizeDelta.X / Page.Size.X, 1 + beyond / SunY));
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
    }
}
