namespace Core;

// What holds a value: texts, choices from a list, sliders, and lists that scroll.
public static partial class Ui
{
    /// <summary>The frame around a hollow brightens with use.</summary>
    private static readonly ColorBlock Frames = new()
    {
        Normal = Theme.FrameGrey,
        Highlighted = Theme.Quiet,
        Pressed = Theme.Cream,
        Selected = Theme.Cream,
        Disabled = Theme.FrameGrey,
        FadeDuration = Theme.QuickFade,
    };

    public static InputField Field(SceneObject parent, string name, string hint, string text = "",
        ContentType type = ContentType.Standard) =>
        SceneObject.New<InputField>(name, parent, f =>
        {
            var o = f.Object;
            f.TargetGraphic = Hollow(o);
            f.Colors = Frames;
            f.ContentType = type;
            f.Label = Text(o, "Text", "");
            f.Placeholder = Text(o, "Hint", hint, color: Theme.FrameGrey);
            f.Label.Rect!.Stretch(14, 0, 14, 0);
            f.Placeholder.Rect!.Stretch(14, 0, 14, 0);
            f.CaretColor = Theme.Chosen;
            f.SelectionColor = Theme.BrightOlive.WithAlpha(0.4f);
            f.SetQuietly(text);
            o.Add<FadesOutOfUse>();
        });

    public static Dropdown Dropdown(SceneObject parent, string name, params ReadOnlySpan<string> options)
    {
        var texts = options.ToArray();
        return SceneObject.New<Dropdown>(name, parent, d =>
        {
            var o = d.Object;
            d.TargetGraphic = Hollow(o);
            d.Colors = Frames;
            d.Caption = Text(o, "Text", "");
            d.Caption.Rect!.Stretch(14, 0, 44, 0);
            Picture(o, "Arrow", "arrow", Theme.Cream).Place(new(1, 0.5f), new(-24, 0), new(20));
            d.Model = OpenList(o);
            d.AddOptions(texts);
            o.Add<FadesOutOfUse>();
        });
    }

    public static Slider Slider(SceneObject parent, string name, float value = 0, float min = 0, float max = 1, bool whole = false) =>
        SceneObject.New<Slider>(name, parent, s =>
        {
            var o = s.Object;
            o.Size(height: 44);
            o.Add<Image>(i => i.Color = Color.Clear);
            SceneObject.New("Track", o, track =>
            {
                track.Rect!.Stretch(20, 15, 20, 15);
                Picture(track, "Rail", "rail", Color.White);
                SceneObject.New("Range", track, range =>
                {
                    range.Rect!.Stretch(3, 3, 3, 3);
                    var fill = Picture(range, "Fill", "rail-fill", Theme.Rust);
                    fill.Kind = ImageKind.Tiled;
                    s.FillRect = fill.Rect;
                    s.HandleRect = SceneObject.New("Handle", range, handle =>
                    {
                        handle.Rect!.AnchorMin = new(0, 0.5f);
                        handle.Rect.AnchorMax = new(0, 0.5f);
                        handle.Rect.SizeDelta = new(44);
                        s.TargetGraphic = Picture(handle, "Halo", "disc", Color.White).Stretch(-7);
                        Picture(handle, "Knob", "knob", Color.White);
                    }).Rect;
                });
            });
            s.Colors = Lights;
            s.Min = min;
            s.Max = max;
            s.Whole = whole;
            s.SetQuietly(value);
            o.Add<FadesOutOfUse>();
        });

    /// <summary>A list that scrolls, with a bar. The lines stand below each other in the given column.</summary>
    public static ScrollView List(SceneObject parent, string name, Action<SceneObject> fill)
    {
        ScrollView view = null!;
        SceneObject.New(name, parent, o =>
        {
            Picture(o, "Ground", "field", Color.White).CatchesPointer = true;
            Picture(o, "Frame", "frame", Theme.FrameGrey);
            view = Scrolling(o, margin: 6, fill);
        });
        return view;
    }

    private static Image Hollow(SceneObject o)
    {
        o.Size(height: Theme.ControlHeight);
        Picture(o, "Ground", "field", Color.White).CatchesPointer = true;
        return Picture(o, "Frame", "frame", Color.White);
    }

    private static ScrollView Scrolling(SceneObject o, float margin, Action<SceneObject> fill)
    {
        SceneObject.New("Viewport", o, viewport =>
        {
            viewport.Rect!.Stretch(margin, margin, margin + 18, margin);
            viewport.Add<RectMask>();
            Column(viewport, "Content", content =>
            {
                var rect = content.Rect!;
                rect.AnchorMin = new(0, 1);
                rect.AnchorMax = Vector2.One;
                rect.Pivot = new(0.5f, 1);
                rect.SizeDelta = default;
                content.Add<SizeFitter>(f => f.Height = Fit.Preferred);
                fill(content);
            }, gap: 2);
        });
        var bar = SceneObject.New<Scrollbar>("Bar", o, b =>
        {
            var rect = b.Rect!;
            rect.AnchorMin = new(1, 0);
            rect.AnchorMax = Vector2.One;
            rect.Pivot = new(1, 0.5f);
            rect.OffsetMin = new(-margin - 14, margin);
            rect.OffsetMax = new(-margin, -margin);
            Picture(b.Object, "Groove", "plate", Theme.Cream.WithAlpha(0.05f)).CatchesPointer = true;
            var handle = Picture(b.Object, "Handle", "bar-handle", Color.White);
            b.Axis = Axis.Y;
            b.HandleRect = handle.Rect;
            b.TargetGraphic = handle;
            b.Colors = Frames;
        });
        return o.Add<ScrollView>(v =>
        {
            v.Viewport = o.Child("Viewport")!.Rect;
            v.Content = o.Find("Viewport/Content")!.Rect;
            v.VerticalBar = bar;
            v.Horizontal = false;
            v.Sensitivity = 60;
        });
    }

    private static SceneObject OpenList(SceneObject dropdown) => SceneObject.New("List Model", dropdown, list =>
    {
        list.SetActive(false);
        list.Add<LayoutElement>(e => e.Ignore = true);
        var rect = list.Rect!;
        rect.AnchorMin = default;
        rect.AnchorMax = new(1, 0);
        rect.Pivot = new(0.5f, 1);
        rect.AnchoredPosition = new(0, -4);
        rect.SizeDelta = new(0, 320);
        // What lies below must not shine through the texts.
        Picture(list, "Back", "button-face", Theme.Night).Stretch(2);
        Picture(list, "Ground", "panel", Color.White).Stretch(-Theme.ShadowMargin).CatchesPointer = true;
        Scrolling(list, margin: 8, content => SceneObject.New("Line", content, line =>
        {
            line.Size(height: 40);
            var light = Light(line, "plate");
            var mark = Picture(line, "Mark", "icon-check-mark", Theme.BrightOlive).Place(new(0, 0.5f), new(18, 0), new(20));
            var text = Text(line, "Text", "");
            text.Rect!.Stretch(36, 0, 6, 0);
            line.Add<DropdownItem>(i =>
            {
                i.Toggle = line.Add<Toggle>(t =>
                {
                    t.TargetGraphic = light;
                    t.Colors = Lights;
                    t.Checkmark = mark;
                });
                i.Label = text;
            });
        }));
    });
}
