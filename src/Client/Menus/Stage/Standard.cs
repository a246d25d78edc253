namespace Client;

/// <summary>A hero's figure before his banner. Without a hero it shows the die and the shadows of some who may come.</summary>
public sealed class Standard : Component
{
    /// <summary>The height on the page at which a standard ends and its plaque begins.</summary>
    public const float PlaqueTop = 896;

    /// <summary>What the sun takes of the width of its halo.</summary>
    private const float SunShare = 0.5625f;

    public static readonly Measures Large = new(Width: 296, Top: 160, Cloth: 600, Figure: 0.7f, Foot: 838, NameSize: 44, Plaque: 296);
    public static readonly Measures Small = new(Width: 176, Top: 280, Cloth: 480, Figure: 0.48f, Foot: 846, NameSize: 28, Plaque: 196);

    private Image _cloth = null!, _pattern = null!, _shadows = null!, _die = null!;

    public MenuFigure Figure { get; private set; } = null!;
    public Label Name { get; private set; } = null!;

    /// <summary>Fills its parent, which <see cref="Measures.Put"/> has placed.</summary>
    public static Standard Build(SceneObject parent, Measures size, bool mirrored) =>
        SceneObject.New<Standard>("Standard", parent, standard =>
    {
        var o = standard.Stretch().Object;
        var (middle, foot, halo) = (size.Width / 2, size.Foot - size.Top, size.Width * 0.98f);
        var haloY = foot - 490 * size.Figure;
        standard._cloth = Banner(o, size);
        standard._pattern = Ui.Picture(standard._cloth.Object, "Pattern", "", Theme.Ink.WithAlpha(0.5f))
            .Pin(18, 18, top: 8, height: size.Cloth - 100);
        standard._pattern.Kind = ImageKind.Tiled;
        Ui.Picture(o, "Halo", "halo", MenuLook.HaloColor).At(middle, haloY, halo, halo);
        standard._shadows = Ui.Picture(o, "Shadows", MenuLook.Part("shadows")).At(middle, haloY, halo * SunShare, halo * SunShare);
        standard._die = Ui.Picture(o, "Die", MenuLook.Part("die")).At(middle, haloY + 0.37f * halo, halo * 0.34f, halo * 0.34f);
        standard.Name = Ui.Text(o, "", TextStyle.Banner with { Size = size.NameSize, OneLine = false, Align = Align.UpperCentre })
            .Named("Name").Pin(left: 12, right: 12, top: size.NameSize * 0.9f, height: size.NameSize * 2.7f);
        standard.Name.WholeWords = true;
        standard.Figure = MenuFigure.Build(o, middle, foot, size.Figure, mirrored);
    });

    /// <summary>A standard that is only looked at.</summary>
    public static Standard Build(SceneObject page, float x, Measures size, bool mirrored) =>
        Build(size.Put(Ui.Area(page, "Place"), x), size, mirrored);

    /// <summary>The bare banner on its rod; gives back the cloth.</summary>
    public static Image Banner(SceneObject parent, Measures size)
    {
        var cloth = Ui.Picture(parent, "Cloth", MenuLook.Part("banner")).Pin(left: -10, right: -10, top: 0, height: size.Cloth);
        Ui.Picture(parent, "Trim", MenuLook.Part("banner-trim")).Pin(left: -10, right: -10, top: 0, height: size.Cloth);
        var overhang = size.Width * 0.068f;
        Ui.Picture(parent, "Rod", MenuLook.Part("rod")).Pin(left: -overhang, right: -overhang, top: -16, height: 32);
        return cloth;
    }

    public void Show(PlayerCharacterType hero, SkinType skin = SkinType.Basic)
    {
        var isRandom = hero == PlayerCharacterType.Invalid;
        _cloth.Color = MenuLook.ColorOf(hero);
        _pattern.Enabled = !isRandom;
        _pattern.Sprite = isRandom ? null : SpritesManager.GetHeroCombatIntroPatternSprite(hero);
        _die.Enabled = isRandom;
        _shadows.Enabled = isRandom;
        Name.Say(MenuLook.NameKey(hero));
        Figure.Show(hero, skin);
    }

    /// <summary>One of the two sizes of a standard, in units of the page.</summary>
    public sealed record Measures(float Width, float Top, float Cloth, float Figure, float Foot, float NameSize, float Plaque)
    {
        public T Put<T>(T thing, float x) where T : IOnObject => thing.Box(x - Width / 2, Top, Width, PlaqueTop - Top - 4);

        public T PutPlaque<T>(T thing, float x) where T : IOnObject => thing.Box(x - Plaque / 2, PlaqueTop, Plaque, Theme.ControlHeight);
    }
}
