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

    public static InputField Field(SceneObject parent, string name, string hint, string text = "", ContentType type = ContentType.Standard) =>
        SceneObject.New<InputField>(name, parent, f =>
        {
            var o = f.Object;
            (f.TargetGraphic, f.Colors, f.ContentType) = (Hollow(o), Frames, type);
            (f.Label, f.Placeholder) = (Text(o, "Text", ""), Text(o, "Hint", hint, color: Theme.FrameGrey));
            f.Label.Rect!.Stretch(14, 0, 14, 0);
            f.Placeholder.Rect!.Stretch(14, 0, 14, 0);
            (f.CaretColor, f.SelectionColor) = (Theme.Chosen, Theme.BrightOlive.WithAlpha(0.4f));
            f.SetQuietly(text);
            o.Add<FadesOutOfUse>();
        });

    public static Dropdown Dropdown(SceneObject parent, string name, params ReadOnlySpan<string> options)
    {
        var texts = options.ToArray();
        return SceneObject.New<Dropdown>(name, parent, d =>
        {
            var o = d.Object;
            (d.TargetGraphic, d.Colors, d.Caption) = (Hollow(o), Frames, Text(o, "Text", ""));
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
                        (handle.Rect!.AnchorMin, handle.Rect.AnchorMax, handle.Rect.SizeDelta) = (new(0, 0.5f), new(0, 0.5f), new(44));
                        s.TargetGraphic = Picture(handle, "Halo", "disc", Color.White).Stretch(-7);
                        Picture(handle, "Knob", "knob", Color.White);
                    }).Rect;
                });
            });
            s.Colors = Lights;
            (s.Min, s.Max, s.Whole) = (min, max, whole);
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
                (rect.AnchorMin, rect.AnchorMax, rect.Pivot, rect.SizeDelta) = (new(0, 1), Vector2.One, new(0.5f, 1), default);
                content.Add<SizeFitter>(f => f.Height = Fit.Preferred);
                fill(content);
            }, gap: 2);
        });
        var bar = SceneObject.New<Scrollbar>("Bar", o, b =>
        {
            var rect = b.Rect!;
            (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (new(1, 0), Vector2.One, new(1, 0.5f));
            (rect.OffsetMin, rect.OffsetMax) = (new(-margin - 14, margin), new(-margin, -margin));
            Picture(b.Object, "Groove", "plate", Theme.Cream.WithAlpha(0.05f)).CatchesPointer = true;
            var handle = Picture(b.Object, "Handle", "bar-handle", Color.White);
            (b.Axis, b.HandleRect, b.TargetGraphic, b.Colors) = (Axis.Y, handle.Rect, handle, Frames);
        });
        return o.Add<ScrollView>(v =>
        {
            (v.Viewport, v.Content, v.VerticalBar) = (o.Child("Viewport")!.Rect, o.Find("Viewport/Content")!.Rect, bar);
            (v.Horizontal, v.Sensitivity) = (false, 60);
        });
    }

    private static SceneObject OpenList(SceneObject dropdown) => SceneObject.New("List Model", dropdown, list =>
    {
        list.SetActive(false);
        list.Add<LayoutElement>(e => e.Ignore = true);
        var rect = list.Rect!;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot, rect.AnchoredPosition, rect.SizeDelta) = (default, new(1, 0), new(0.5f, 1), new(0, -4), new(0, 320));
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
                i.Toggle = line.Add<Toggle>(t => (t.TargetGraphic, t.Colors, t.Checkmark) = (light, Lights, mark));
                i.Label = text;
            });
        }));
    });
}
