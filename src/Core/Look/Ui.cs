namespace Core;

/// <summary>The words in which windows are built: each adds one thing below its parent and gives it back.</summary>
public static partial class Ui
{
    /// <summary>A canvas whose units are pixels of a window 1080 high.</summary>
    public static SceneObject Canvas(string name, int order, Action<SceneObject> build) => SceneObject.New(name, null, o =>
    {
        o.Add<Canvas>(c =>
        {
            c.Order = order;
            c.ReferenceResolution = new Vector2(1920, 1080);
            c.Match = 1;
        });
        build(o);
    });

    /// <summary>Things one below the other, as wide as the column.</summary>
    public static SceneObject Column(SceneObject parent, string name, Action<SceneObject> build, float gap = Theme.Gap,
        float padding = 0) =>
        Group(parent, name, Axis.Y, gap, padding, Align.UpperCentre, build);

    /// <summary>Things side by side. What has a flexible width shares the rest.</summary>
    public static SceneObject Row(SceneObject parent, string name, Action<SceneObject> build, float gap = Theme.Gap,
        Align align = Align.MiddleLeft) =>
        Group(parent, name, Axis.X, gap, 0, align, build);

    public static SceneObject Panel(SceneObject parent, string name, Action<SceneObject> build) => SceneObject.New(name, parent, o =>
    {
        Picture(o, "Panel", "panel", Color.White).Stretch(-Theme.ShadowMargin);
        build(o);
    });

    public static Label Text(SceneObject parent, string name, string text, float size = Theme.TextSize, string font = "Text",
        Color? color = null, Align align = Align.MiddleLeft) =>
        SceneObject.New<Label>(name, parent, l =>
        {
            l.Font = Resources.Font(font);
            l.Size = size;
            l.Text = text;
            l.Align = align;
            l.Color = color ?? Theme.Cream;
            l.CatchesPointer = false;
        });

    /// <summary>A part of the look, stretched over its parent. It lets the pointer through.</summary>
    public static Image Picture(SceneObject parent, string name, string sprite, Color color) => SceneObject.New<Image>(name, parent, i =>
    {
        i.Rect!.Stretch();
        i.Object.Add<LayoutElement>(e => e.Ignore = true);
        i.Sprite = Theme.Sprite(sprite);
        i.Color = color;
        i.CatchesPointer = false;
        i.Kind = i.Sprite?.Border == default ? ImageKind.Plain : ImageKind.Sliced;
    });

    public static Image Icon(SceneObject parent, string icon, float size, Color? color = null)
    {
        var image = Picture(parent, "Icon", "icon-" + icon, color ?? Theme.Cream);
        image.Object.Get<LayoutElement>()!.Ignore = false;
        image.Place(new(0.5f), default, new(size));
        image.Object.Size(size, size);
        return image;
    }

    /// <summary>Fills the parent but for a margin; a negative one reaches beyond it.</summary>
    public static Image Stretch(this Image image, float margin)
    {
        image.Rect!.Stretch(margin, margin, margin, margin);
        return image;
    }

    /// <summary>Puts a picture at a point of its parent, 0 to 1 from the lower-left corner.</summary>
    public static Image Place(this Image image, Vector2 anchor, Vector2 offset, Vector2 size)
    {
        var rect = image.Rect!;
        rect.AnchorMin = anchor;
        rect.AnchorMax = anchor;
        rect.AnchoredPosition = offset;
        rect.SizeDelta = size;
        return image;
    }

    /// <summary>The size that a column or row gives to an object; below 0 it is left to the content.</summary>
    public static SceneObject Size(this SceneObject o, float width = -1, float height = -1, float flexible = -1)
    {
        var element = o.Get<LayoutElement>() ?? o.Add<LayoutElement>();
        element.MinWidth = width;
        element.PreferredWidth = width;
        element.FlexibleWidth = flexible;
        element.MinHeight = height;
        element.PreferredHeight = height;
        return o;
    }

    private static SceneObject Group(SceneObject parent, string name, Axis axis, float gap, float padding, Align align,
        Action<SceneObject> build) =>
        SceneObject.New(name, parent, o =>
        {
            o.Add<LinearGroup>(g =>
            {
                g.Axis = axis;
                g.Spacing = gap;
                g.Align = align;
                g.Padding = new Padding(padding, padding, padding, padding);
                g.ControlWidth = true;
                g.ControlHeight = true;
                g.ExpandWidth = axis == Axis.Y;
            });
            build(o);
        });
}
