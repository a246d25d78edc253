namespace Client;

/// <summary>The printed sky and the carver's table behind every window but the main menu. Both grow until they cover the screen.</summary>
public sealed class MenuGround : Component
{
    private const float SunY = 440, SkyHeight = 800, TableHeight = 280;

    private Image _sky = null!, _table = null!, _below = null!;
    private Rectangle _room = null!;
    private OpacityGroup _group = null!;
    private SceneObject? _covered;

    /// <param name="parent">As large as the window.</param>
    /// <param name="navigator">It fades the ground in and out.</param>
    /// <param name="covers">Switched off while nothing of it can be seen.</param>
    public static MenuGround Build(SceneObject parent, MainMenuNavigator_core navigator, SceneObject? covers = null) =>
        SceneObject.New<MenuGround>("Ground", parent, ground =>
        {
            var o = ground.Stretch().Hidden().Object;
            ground._covered = covers;
            ground._group = o.Add<OpacityGroup>();
            navigator.mainMenuOverlay = o.Add<AnimatedLayout>();
            navigator.customMenuOverlayTargetAlpha = 1;
            Ui.Shade(o, Color.Clear);
            Ui.Page(o, page =>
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
        _covered?.SetActive(_group.Alpha < 1);
    }

    protected override void BecameInactive()
    {
        if (Objects.Exists(_covered))
            _covered.SetActive(true);
    }
}
