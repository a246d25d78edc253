namespace Core;

// Pictures, and the grounds that things stand on.
public static partial class Ui
{
    /// <summary>A part of the look, stretched over its parent. It lets the pointer through.</summary>
    public static Image Picture(SceneObject parent, string name, string sprite, Color color) =>
        Picture(parent, name, sprite == "" ? null : Theme.Sprite(sprite), color);

    public static Image Picture(SceneObject parent, string name, Sprite? sprite, Color? color = null) =>
        SceneObject.New<Image>(name, parent, image =>
        {
            image.Rect!.Stretch();
            image.Object.Add<LayoutElement>(element => element.Ignore = true);
            image.Sprite = sprite;
            image.Color = color ?? Color.White;
            image.CatchesPointer = false;
            image.Kind = sprite is null || sprite.Border == default ? ImageKind.Plain : ImageKind.Sliced;
        });

    /// <summary>A picture that fills its rectangle without being distorted.</summary>
    public static Image Cover(SceneObject parent, string name, Sprite? sprite)
    {
        var image = Picture(parent, name, sprite);
        image.Covers = true;
        return image;
    }

    /// <summary>Gives a picture a size and a place in its row or column.</summary>
    public static Image InLine(this Image image, float width, float height)
    {
        image.Place(new Vector2(0.5f), default, default).Size(width, height);
        ElementOf(image.Object).Ignore = false;
        return image;
    }

    /// <summary>One of the controls' icons ("gears"), or of the game's ("ic_warning").</summary>
    public static Image Icon(SceneObject parent, string icon, float size, Color? color = null)
    {
        var image = Picture(parent, "Icon", icon.StartsWith("ic_") ? icon : "icon-" + icon, color ?? Theme.Cream).InLine(size, size);
        image.KeepAspect = true;
        return image;
    }

    /// <summary>A night panel of the game screen; what is built in it stands in a column.</summary>
    public static SceneObject Panel(SceneObject parent, Action<SceneObject> build, float padding = Theme.WideGap, float gap = Theme.Gap) =>
        Panel(parent, "Panel", panel => build(Arrange(panel, Axis.Y, gap, new Padding(padding))));

    /// <summary>A night panel whose content is placed by hand.</summary>
    public static SceneObject Panel(SceneObject parent, string name, Action<SceneObject> build) => SceneObject.New(name, parent, o =>
    {
        Picture(o, "Back", "button-face", Theme.Night).Stretch(2).CatchesPointer = true;
        Picture(o, "Panel", "panel", Color.White).Stretch(-Theme.ShadowMargin);
        build(o);
    });

    /// <summary>The framed sheet of the menus; what is built in it stands in a column.</summary>
    public static SceneObject Sheet(SceneObject parent, Action<SceneObject> build, float padding = 36, float gap = Theme.Gap,
        bool paper = false) =>
        Column(parent, "Sheet", sheet =>
        {
            Picture(sheet, "Ground", paper ? "paper" : "sheet", Color.White).Stretch(-Theme.ShadowMargin).CatchesPointer = true;
            build(sheet);
        }, gap, padding);

    /// <summary>A cream plate with an ink edge, behind everything that is built after it.</summary>
    public static Image Plate(SceneObject parent, Color? color = null)
    {
        Picture(parent, "Edge", "plate", Theme.Ink).Stretch(-2);
        return Picture(parent, "Plate", "plate", color ?? Theme.Cream);
    }

    /// <summary>Darkens all of its parent and keeps the pointer from what lies below.</summary>
    public static Image Shade(SceneObject parent, Color color)
    {
        var shade = Picture(parent, "Shade", "", color);
        shade.CatchesPointer = true;
        return shade;
    }

    /// <summary>Rust, and as wide as its text needs.</summary>
    public static Ribbon Ribbon(SceneObject parent, string text, TextStyle? style = null, float minWidth = 440, float height = 72) =>
        Core.Ribbon.Build(parent, text, style ?? TextStyle.Banner, minWidth, height);

    /// <summary>The title of a window of the game screen, over the upper edge of its panel.</summary>
    public static Ribbon TitleRibbon(SceneObject panel, string text) => Ribbon(panel, text, TextStyle.WindowTitle, 360, 60).Pin(top: -26);

    public static Portrait Portrait(SceneObject parent, float size) => Core.Portrait.Build(parent, size);
}
