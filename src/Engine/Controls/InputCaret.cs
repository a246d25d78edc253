namespace Engine;

/// <summary>The caret and the mark behind chosen text, as objects below an input field.</summary>
internal sealed class InputCaret
{
    private const string Suffix = " Input Caret";
    private const float Width = 2;
    private const double Blink = 0.53;

    /// <summary>One for each line that the chosen text touches.</summary>
    private readonly List<Image> _marks = [];
    private Image? _bar;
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
            _marks.Clear();
            _marks.Add(Add(caret, "Selection"));
            _bar = Add(caret, "Bar");
        });
    }

    /// <summary>Shows the caret at once and begins to blink anew.</summary>
    internal void Wake() => _woken = Time.Real;

    internal void Hide()
    {
        if (_bar is not null)
            _bar.Enabled = false;
        _marks.ForEach(mark => mark.Enabled = false);
    }

    internal void Show(Label? label, int caret, int start, int end, Color color, Color selection)
    {
        if (!Objects.Exists(label) || !Objects.Exists(_bar))
            return;
        var length = label.Text.Length;
        (start, end) = (Math.Clamp(start, 0, length), Math.Clamp(end, 0, length));
        Mark(label, start, end, selection);
        _bar.Enabled = end == start && (Time.Real - _woken) % (2 * Blink) < Blink;
        _bar.Color = color;
        if (_bar.Enabled)
        {
            var at = label.Laid.CharBox(Math.Clamp(caret, 0, length));
            Span(_bar, label, at, at.X - Width / 2, at.X + Width / 2);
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

    private void Mark(Label label, int start, int end, Color color)
    {
        var (laid, used) = (label.Laid, 0);
        for (var from = start; from < end; used++)
        {
            var next = laid.LineOf(from) + 1;
            var to = next < laid.LineCount ? Math.Min(end, laid.LineStart(next)) : end;
            if (used == _marks.Count)
                _marks.Add(Add(_space!.Object, "Selection"));
            var first = laid.CharBox(from);
            _marks[used].Color = color;
            Span(_marks[used], label, first, first.X, laid.LineOf(to) < next ? laid.CharBox(to).X : laid.CharBox(to - 1).Right);
            from = to;
        }

        for (var i = 0; i < _marks.Count; i++)
            _marks[i].Enabled = i < used;
    }

    /// <summary>Lays an image over a line of the label from one pen place to another.</summary>
    private void Span(Image image, Label label, Box line, float from, float to)
    {
        var low = _space!.ToLocal(label.Place.ToWorld(new(from, line.Y, 0)));
        var high = _space.ToLocal(label.Place.ToWorld(new(to, line.Top, 0)));
        image.Rect!.AnchoredPosition = new Vector2(low.X, low.Y) - _space.Local.Corner;
        image.Rect.SizeDelta = new(high.X - low.X, high.Y - low.Y);
    }
}
