namespace Engine;

/// <summary>The caret and the mark behind chosen text, as objects below an input field.</summary>
internal sealed class InputCaret
{
    private const string Suffix = " Input Caret";
    private const float Width = 2;
    private const double Blink = 0.53;

    private Image? _bar, _mark;
    private Rectangle? _space;
    private double _woken;

    internal void Make(SceneObject field)
    {
        if (Objects.Exists(_space))
            return;
        // A copied field brings the caret of its model along.
        foreach (var child in field.Children)
            if (child.Name.EndsWith(Suffix))
                Objects.Destroy(child);
        SceneObject.New(field.Name + Suffix, field, caret =>
        {
            _space = caret.Rect;
            _space!.Stretch();
            _mark = Add(caret, "Selection");
            _bar = Add(caret, "Bar");
        });
    }

    /// <summary>Shows the caret at once and begins to blink anew.</summary>
    internal void Wake() => _woken = Time.Real;

    internal void Hide()
    {
        if (_bar is not null)
            _bar.Enabled = false;
        if (_mark is not null)
            _mark.Enabled = false;
    }

    internal void Show(Label? label, int caret, int start, int end, Color color, Color selection)
    {
        if (!Objects.Exists(label) || !Objects.Exists(_bar) || !Objects.Exists(_mark))
            return;
        var length = label.Text.Length;
        (start, end) = (Math.Clamp(start, 0, length), Math.Clamp(end, 0, length));
        _mark.Enabled = end > start;
        _mark.Color = selection;
        _bar.Enabled = end == start && (Time.Real - _woken) % (2 * Blink) < Blink;
        _bar.Color = color;
        if (_mark.Enabled)
            Span(_mark, label, Pen(label, start), Pen(label, end));
        if (_bar.Enabled)
        {
            var at = Pen(label, Math.Clamp(caret, 0, length));
            Span(_bar, label, at - Width / 2, at + Width / 2);
        }
    }

    private static Image Add(SceneObject caret, string name)
    {
        Image? image = null;
        SceneObject.New(name, caret, o =>
        {
            o.Rect!.AnchorMin = o.Rect.AnchorMax = o.Rect.Pivot = default;
            image = o.Add<Image>(i =>
            {
                i.CatchesPointer = false;
                i.Enabled = false;
            });
        });
        return image!;
    }

    private static float Pen(Label label, int character) => label.Laid.CharBox(character).X;

    /// <summary>Lays an image over the line of the label from one pen place to another.</summary>
    private void Span(Image image, Label label, float from, float to)
    {
        var line = label.Laid.CharBox(0);
        var low = _space!.ToLocal(label.Place.ToWorld(new(from, line.Y, 0)));
        var high = _space.ToLocal(label.Place.ToWorld(new(to, line.Top, 0)));
        image.Rect!.AnchoredPosition = new Vector2(low.X, low.Y) - _space.Local.Corner;
        image.Rect.SizeDelta = new(high.X - low.X, high.Y - low.Y);
    }
}
