namespace Client;

/// <summary>A sun with rays over a ribbon, before which a hero or a sign is presented: the heart of banners and final screens.</summary>
internal sealed class Herald : Component
{
    public const float SunSize = 520, SunHeight = 96, RibbonHeight = -184, FigureHeight = RibbonHeight + 36;

    /// <summary>Between the ends of the ribbon and its text.</summary>
    public const float RibbonRoom = 64;

    public static readonly Vector2 FigureSize = new(544, 578);

    private const float Size = 860;

    private static readonly Color SunColor = Color.Hex("FFC878");

    public Image Rays { get; private set; } = null!;
    public Image Sun { get; private set; } = null!;

    /// <summary>Rays, sun and what stands before them; the ribbon is not in it.</summary>
    public OpacityGroup Stage { get; private set; } = null!;
    public Ribbon Ribbon { get; private set; } = null!;

    /// <param name="parent">It stands in its centre.</param>
    /// <param name="text">On the ribbon.</param>
    /// <param name="style">Of that text.</param>
    /// <param name="scale">1 fills the screen.</param>
    public static Herald Build(SceneObject parent, string text, TextStyle style, float scale) =>
        SceneObject.New<Herald>("Herald", parent, herald =>
    {
        var o = herald.Pin(width: Size, height: Size).Object;
        herald.Place.LocalScale = new Vector3(scale);
        herald.Stage = HudUi.Group(o, "Stage");
        // Nothing shows below the ribbon.
        herald.Stage.Object.Add<RectMask>(mask => mask.Padding = new Vector4(-Size, Size / 2 + RibbonHeight, -Size, -Size));
        var sun = Ui.Area(herald.Stage.Object, "Sun").Pin(y: SunHeight, width: SunSize, height: SunSize);
        herald.Rays = HudUi.Rays(sun, Size, HudUi.Gold);
        herald.Rays.Object.Add<Shadow>(shadow =>
        {
            shadow.Color = Theme.Ink;
            shadow.Distance = new Vector2(2.5f / scale, -2.5f / scale);
        });
        herald.Sun = Ui.Picture(sun, "Disc", "button-round", SunColor);
        Ui.Picture(sun, "Ink Ring", "ring-large", Theme.Ink).Stretch(12);
        Ui.Picture(sun, "Ring", "ring-large", Theme.Cream).Stretch(6);
        herald.Ribbon = Ui.Ribbon(o, text, style, 680, 128).Pin(y: RibbonHeight);
        // The line of large letters is higher than the ribbon, and its tails hang into the lower edge.
        herald.Ribbon.Object.Get<LinearGroup>()!.Padding = new Padding(Left: RibbonRoom, Right: RibbonRoom, Top: -20, Bottom: -4);
    });

    /// <summary>A picture that stands on the ribbon.</summary>
    public Image AddFigure(float x = 0)
    {
        var figure = Ui.Picture(Stage.Object, "Hero", null).Pin(x: x, width: FigureSize.X, height: FigureSize.Y);
        figure.Rect!.Pivot = new Vector2(0.5f, 0);
        figure.Rect.AnchoredPosition = new Vector2(x, FigureHeight);
        return figure;
    }
}
