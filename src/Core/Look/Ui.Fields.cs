/*
 * Builds the controls that hold a value, and the lists that scroll, as static helpers over the
 * shared `Control` builder. `Control` puts light, focus and sound on the object first and then
 * runs the build step given here, so that step can already rely on the focus component. Fields and
 * dropdowns pass through `Hollow`, which swaps the usual lights for a frame that brightens, while
 * the slider keeps the lights. Each scrolling column, the dropdown's open list included, is put
 * together in `Scrolling`. Parts built later lie in front of earlier ones, so grounds come first
 * and texts last.
 */
namespace Core;

// What holds a value: texts, choices from a list, sliders, and lists that scroll.
public static partial class Ui
{
    /// <summary>What a list leaves free for its bar.</summary>
    private const float BarRoom = 18;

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

    public static CustomInputField Field(SceneObject parent, string hint, ContentType type = ContentType.Standard) =>
        Field<CustomInputField>(parent, hint, type);

    /// <summary>
    /// The type parameter lets a caller have its own kind of input field with the same look. The
    /// hint also gives the object its name, and the text itself starts empty.
    /// </summary>
    public static T Field<T>(SceneObject parent, string hint, ContentType type = ContentType.Standard) where T : InputField, new() =>
        Control<T>(parent, NameFor(hint, "Field"), field =>
        {
            var o = field.Object;
            var style = TextStyle.Body with { MinSize = 0 };
            Hollow(field);
            field.ContentType = type;
            field.Label = Text(o, "", style).Pin(16, 16, 0, 0);
            field.Placeholder =
                Text(o, hint, TextStyle.Body with { Color = Theme.FrameGrey, OneLine = true }).Named("Hint").Pin(16, 16, 0, 0);
            field.CaretColor = Theme.Chosen;
            field.SelectionColor = Theme.BrightOlive.WithAlpha(0.4f);
            // Comes after the label is set, because the eye narrows that label to make room for
            // itself.
            if (type == ContentType.Password)
                RevealButton(field);
        });

    /// <summary>
    /// An eye at the right end of a field. A click shows the password or hides it again, and the typing goes on; a gamepad shows it while a
    /// button is held.
    /// </summary>
    public static SceneObject RevealButton(InputField field) => SceneObject.New("Show Password", field.Object, eye =>
    {
        // The eye takes 6 + 44 = 50 from the right end, so an inset of 64 keeps 14 free between it
        // and the typed text.
        field.Label!.Pin(16, 64, 0, 0);
        // The clear image is what the pointer hits, since the icon on it lets the pointer through.
        eye.Pin(right: 6, width: 44, height: 44).Add<Image>(area => area.Color = Color.Clear);
        var reveal = eye.Add<ShowsPasswordOnEnter>(r => r.passwordInputField = field);
        eye.Add<EventTrigger>(trigger =>
        {
            // Else the field would take the press as its own, and move the caret.
            trigger.Add(EventKind.PointerDown, _ => { });
            trigger.Add(EventKind.PointerClick, _ => reveal.OnTogglePasswordRequested());
        });
        // The color follows the field's content type and not the click, so it is right whichever
        // component changed the type.
        var looks = eye.Add<TwoLooks>(l => l.When = () => field.ContentType != ContentType.Password);
        looks.Add(Icon(eye, "eye-target", 28).Pin(width: 28, height: 28), Theme.Quiet, Theme.Gold);
        eye.Tooltip("LKey_Show Password");
        var glyph = GamepadButtonIcon.Build(eye, ActionType.LeftStickPressed).Pin(right: -14, bottom: -14, width: 34, height: 34);
        eye.Add<ShowPasswordOnGamepad>(held =>
        {
            held.buttonToShowPassword = ActionType.LeftStickPressed;
            held.passwordInputField = field;
            held.gamepadIconInPassword = glyph.icon;
        });
    });

    /// <summary>A field for a longer message, which is folded into lines.</summary>
    public static CustomInputField TextArea(SceneObject parent, string hint, float height, int limit)
    {
        // Sets the height anew, because `Hollow` has already given the field that of a single
        // control.
        var area = Field(parent, hint).Size(height: height);
        area.Wraps = true;
        area.Limit = limit;
        // Both texts start again from the body style, and only the color is carried over; without
        // that the hint would look like typed text.
        foreach (var label in (Label[])[area.Label!, (Label)area.Placeholder!])
            (TextStyle.Body with { Align = Align.UpperLeft, Color = label.Color }).ApplyTo(label.Pin(16, 16, 12, 12));
        return area;
    }

    public static SelectableDropdown Dropdown(SceneObject parent, string name, params string[] options) =>
        Control<SelectableDropdown>(parent, name, dropdown =>
        {
            var o = dropdown.Object;
            Hollow(dropdown);
            // The arrow takes 14 + 22 = 36 at the right, so the inset of 44 leaves 8 between it
            // and the caption.
            dropdown.Caption = Text(o, "", TextStyle.Body with { OneLine = true }).Pin(16, 44, 0, 0);
            Picture(o, "Arrow", "arrow", Theme.Gold).Pin(right: 14, width: 22, height: 22);
            dropdown.Model = OpenList(dropdown);
            dropdown.AddOptions(options);
        });

    public static CustomInteractabilitySlider_core Slider(SceneObject parent, string name, float value = 0, float min = 0, float max = 1,
        bool whole = false) =>
        Control<CustomInteractabilitySlider_core, SelectableSlider_core>(parent, name, s =>
        {
            var o = s.Object;
            o.Size(300, 44);
            SceneObject.New("Track", o, track =>
            {
                // With the 3 of the range below, the handle's path starts 20 + 3 = 23 from the
                // edge. Centered there, a handle of 44 reaches to 23 - 22 = 1 and stays inside the
                // control.
                track.Rect!.Stretch(20, 15, 20, 15);
                Picture(track, "Rail", "rail", Color.White);
                SceneObject.New("Range", track, range =>
                {
                    range.Rect!.Stretch(3, 3, 3, 3);
                    var fill = Picture(range, "Fill", "rail-fill", Theme.Rust);
                    // Replaces the kind that `Picture` chose, so the pattern repeats as the fill
                    // grows and is not stretched.
                    fill.Kind = ImageKind.Tiled;
                    s.FillRect = fill.Rect;
                    s.HandleRect = SceneObject.New("Handle", range, handle =>
                    {
                        handle.Rect!.AnchorMin = new(0, 0.5f);
                        handle.Rect.AnchorMax = new(0, 0.5f);
                        handle.Rect.SizeDelta = new(44);
                        // The halo takes the control's lights, which are clear in the normal
                        // state, so it shows only in use. It is built before the knob to lie
                        // behind it.
                        s.TargetGraphic = Picture(handle, "Halo", "disc", Color.White).Stretch(-7);
                        Picture(handle, "Knob", "knob", Color.White);
                    }).Rect;
                });
            });
            // Bounds and whole steps are set before the value, which would otherwise be measured
            // against the bounds the slider started with.
            s.Min = min;
            s.Max = max;
            s.Whole = whole;
            s.SetQuietly(value);
        });

    /// <summary>A column that scrolls, with a bar, in a hollow of its own.</summary>
    public static ScrollView List(SceneObject parent, string name, Action<SceneObject> fill) => SceneObject.New(name, parent, o =>
    {
        Picture(o, "Ground", "field", Color.White);
        Picture(o, "Frame", "frame", Theme.FrameGrey);
        Scrolling(o, margin: 6, gap: 2, fill);
    }).Get<ScrollView>()!;

    /// <summary>A column that scrolls, with a bar. It takes the room that is left, and follows the focus.</summary>
    public static ScrollView Scroll(SceneObject parent, Action<SceneObject> fill, float gap = Theme.Gap) =>
        SceneObject.New("Scroll", parent, o => Scrolling(o.Flexible(), margin: 0, gap, fill)).Get<ScrollView>()!;

    /// <summary>
    /// Call it inside the build step of `Control`: it replaces the colors set there, and it must
    /// come before any text, which its ground would cover.
    /// </summary>
    private static void Hollow(Control control)
    {
        var o = control.Size(300, Theme.ControlHeight).Object;
        ElementOf(o).MinWidth = 120;
        Picture(o, "Ground", "field", Color.White);
        control.TargetGraphic = Picture(o, "Frame", "frame", Color.White);
        control.Colors = Frames;
    }

    private static ScrollView Scrolling(SceneObject o, float margin, float gap, Action<SceneObject> fill, float barRoom = BarRoom)
    {
        o.Add<Image>(area => area.Color = Color.Clear);
        SceneObject.New("Viewport", o, viewport =>
        {
            // The bar is 14 wide and stands `margin` from the right edge. With a margin of 6 it
            // covers 6 to 20, and the content ends at 6 + 18 = 24, which leaves 4 between them.
            viewport.Rect!.Stretch(margin, margin, margin + barRoom, margin);
            viewport.Add<RectMask>();
            Column(viewport, "Content", content =>
            {
                var rect = content.Rect!;
                // Anchored and pivoted at the top edge, the column is as wide as the viewport and
                // grows downward with its content, so its top stays in place.
                rect.AnchorMin = new(0, 1);
                rect.AnchorMax = Vector2.One;
                rect.Pivot = new(0.5f, 1);
                rect.SizeDelta = default;
                content.Add<SizeFitter>(f => f.Height = Fit.Preferred);
                fill(content);
            }, gap);
        });
        var bar = SceneObject.New<Scrollbar>("Bar", o, b =>
        {
            var rect = b.Rect!;
            rect.AnchorMin = new(1, 0);
            rect.AnchorMax = Vector2.One;
            rect.Pivot = new(1, 0.5f);
            rect.OffsetMin = new(-margin - 14, margin);
            rect.OffsetMax = new(-margin, -margin);
            // Pictures let the pointer through, the handle too, so the groove is what catches it
            // for the whole bar.
            Picture(b.Object, "Groove", "plate", Theme.Cream.WithAlpha(0.05f)).CatchesPointer = true;
            var handle = Picture(b.Object, "Handle", "bar-handle", Color.White);
            b.Axis = Axis.Y;
            b.HandleRect = handle.Rect;
            b.TargetGraphic = handle;
            b.Colors = Frames;
            b.Object.Add<HidesWhileAllFits>();
        });
        o.Add<SelectableScroll>();
        return o.Add<ScrollView>(v =>
        {
            // Found by the names given above; renaming either object there breaks this.
            v.Viewport = o.Child("Viewport")!.Rect;
            v.Content = o.Find("Viewport/Content")!.Rect;
            v.VerticalBar = bar;
            v.Horizontal = false;
            v.Sensitivity = 60;
        });
    }

    private static SceneObject OpenList(Dropdown dropdown) => SceneObject.New("List Model", dropdown.Object, list =>
    {
        list.SetActive(false);
        list.Add<LayoutElement>(e => e.Ignore = true);
        var rect = list.Rect!;
        rect.AnchorMin = default;
        rect.AnchorMax = new(1, 0);
        rect.Pivot = new(0.5f, 1);
        rect.AnchoredPosition = new(0, -4);
        // Inside the margins 312 is left. Six lines of 48 with gaps of 2 take 298 and seven take
        // 348, so scrolling starts with the seventh.
        rect.SizeDelta = new(0, 320);
        // What lies below must not shine through the texts.
        Picture(list, "Back", "button-face", Theme.Night).Stretch(2);
        Picture(list, "Ground", "panel", Color.White).Stretch(-Theme.ShadowMargin).CatchesPointer = true;
        // One line with an empty label is built as the model, however many options there are.
        Scrolling(list, margin: 4, gap: 2, content => SceneObject.New<DropdownItem>("Line", content, item =>
        {
            var line = item.Size(height: 48).Object;
            line.Add<Image>(area => area.Color = Color.Clear);
            item.Toggle = line.Add<Toggle>(toggle =>
            {
                toggle.TargetGraphic = Light(line, "plate");
                toggle.Colors = Lights;
                toggle.Checkmark = Icon(line, "check-mark", 22, Theme.BrightOlive).Pin(left: 8);
            });
            // The lines run on under the bar, so the label keeps the room free instead. On the
            // left the tick ends at 8 + 22 = 30, 10 before the text.
            item.Label = Text(line, "", TextStyle.Body with { OneLine = true }).Pin(40, 6 + BarRoom, 0, 0);
            line.Add<SelectableDropdownListElement>(focus =>
            {
                // Needs the dropdown's focus component to exist already, which holds because
                // `Control` adds it before the build step runs.
                focus.parentDropDown = dropdown.Focus();
                focus.selectableComponentGraphics = line.Add<FocusCorners>();
            });
        }), barRoom: 0); // a click at the end of a line means the line
    });
}
