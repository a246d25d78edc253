namespace Engine;

/// <summary>
/// Buttons for developers, above everything. They are asked for anew in each frame; what is not asked for is gone.
/// </summary>
/// <remarks>
/// Places are pixels, counted from the window's upper left corner down; inside a scroll area from the upper left of its content.
/// </remarks>
public static class Overlay
{
    private const int Order = 10000;
    private const float TextSize = 16;
    private const float WheelStep = 60;

    private static readonly Color Ground = new(0.25f, 0.25f, 0.25f, 0.95f);

    private static readonly List<Area> Areas = [];
    private static int _usedAreas;
    private static Area? _area;
    private static Vector2 _pressedAt = new(float.NaN);

    /// <summary>True in the frame in which it is clicked.</summary>
    public static bool Button(Box place, string text)
    {
        var area = Current();
        area.Show(place, text);
        return Input.Up(MouseButton.Left) && area.Contains(place, Input.Mouse) && area.Contains(place, _pressedAt);
    }

    /// <summary>Shows a part of a larger content; gives the offset for the next frame, moved by the wheel.</summary>
    /// <param name="place">Where the part is shown.</param>
    /// <param name="offset">How far the content is scrolled, right and down.</param>
    /// <param name="content">The size of the whole content.</param>
    /// <param name="draw">Asks for what stands in it.</param>
    public static Vector2 Scroll(Box place, Vector2 offset, Vector2 content, Action draw)
    {
        var outer = Current();
        if (outer.Contains(place, Input.Mouse))
            offset -= new Vector2(-Input.Wheel.X, Input.Wheel.Y) * WheelStep;
        offset = Vector2.Clamp(offset, Vector2.Zero, Vector2.Max(Vector2.Zero, content - place.Size));
        _area = NextArea(outer.ToScreen(place), offset);
        try { draw(); }
        finally { _area = outer; }
        return offset;
    }

    /// <summary>Hides what was not asked for in this frame.</summary>
    internal static void EndFrame()
    {
        if (Input.Down(MouseButton.Left))
            _pressedAt = Input.Mouse;
        for (var i = 0; i < Areas.Count; i++)
            Areas[i].EndFrame(i < _usedAreas);
        _usedAreas = 0;
        _area = null;
    }

    internal static void Reset()
    {
        Areas.Clear();
        _usedAreas = 0;
        _area = null;
    }

    private static Area Current() => _area ??= NextArea(new Box(0, 0, Screen.Width, Screen.Height), Vector2.Zero);

    private static Area NextArea(Box place, Vector2 offset)
    {
        if (_usedAreas == Areas.Count)
            Areas.Add(new Area(Areas.Count));
        var area = Areas[_usedAreas++];
        area.Begin(place, offset);
        return area;
    }

    /// <summary>The window, or a scroll area in it, with the entries that were asked for there.</summary>
    private sealed class Area
    {
        private readonly SceneObject _object;
        private readonly List<(SceneObject Object, Label Label)> _entries = [];
        private Box _place;
        private Vector2 _offset;
        private int _used;

        public Area(int number)
        {
            _object = SceneObject.New($"Overlay {number}", null, canvas =>
            {
                canvas.Add<Canvas>(c => c.Order = Order + number);
                SceneObject.New("Area", canvas, o => o.Add<RectMask>());
            });
            Objects.KeepAcrossScenes(_object);
        }

        public void Begin(Box place, Vector2 offset)
        {
            _place = place;
            _offset = offset;
            _used = 0;
            _object.SetActive(true);
            Put(_object.Children[0].Rect!, place);
        }

        /// <summary>From the area's content to the window, both counted down.</summary>
        public Box ToScreen(Box place) => place with { X = place.X + _place.X - _offset.X, Y = place.Y + _place.Y - _offset.Y };

        public bool Contains(Box place, Vector2 mouse)
        {
            var down = new Vector2(mouse.X, Screen.Height - mouse.Y);
            return _place.Contains(down) && ToScreen(place).Contains(down);
        }

        public void Show(Box place, string text)
        {
            if (_used == _entries.Count)
                _entries.Add(Make(_object.Children[0]));
            var (o, label) = _entries[_used++];
            o.SetActive(true);
            Put(o.Rect!, place with { X = place.X - _offset.X, Y = place.Y - _offset.Y });
            label.Text = text;
        }

        public void EndFrame(bool isShown)
        {
            _object.SetActive(isShown);
            for (var i = _used; i < _entries.Count; i++)
                _entries[i].Object.SetActive(false);
        }

        private static (SceneObject, Label) Make(SceneObject parent)
        {
            Label label = null!;
            var entry = SceneObject.New("Entry", parent, o =>
            {
                o.Add<Image>(i => i.Color = Ground);
                SceneObject.New("Text", o, t =>
                {
                    t.Rect!.Stretch(4, 4, 4, 4);
                    label = t.Add<Label>(l =>
                    {
                        l.Font = Resources.Font("Text");
                        l.Size = TextSize;
                        l.Align = Align.MiddleCentre;
                        l.Rich = false;
                        l.CatchesPointer = false;
                    });
                });
            });
            return (entry, label);
        }

        /// <summary>Counted from the parent's upper left corner.</summary>
        private static void Put(Rectangle rect, Box place)
        {
            rect.AnchorMin = rect.AnchorMax = rect.Pivot = new Vector2(0, 1);
            rect.AnchoredPosition = new Vector2(place.X, -place.Y);
            rect.SizeDelta = place.Size;
        }
    }
}
