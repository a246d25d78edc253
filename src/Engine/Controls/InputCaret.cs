namespace Engine;

/// <summary>The caret and the mark behind chosen text, as objects below an input field.</summary>
internal sealed class InputCaret
{
    private const string Suffix = " Input Caret";
    private const float Width = 2;
    private const double Blink = 0.53;

    /// <summary>One for each line that the chosen text touches, or a composed one.</summary>
    private readonly List<Image> _marks = [], _underlines = [];
    private Image? _bar;
    private Rectangle? _space;
    private double _woken;

    /// <summary>Where the caret was shown last, on the screen.</summary>
    internal Box? Place { get; private set; }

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
            _underlines.Clear();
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
        _underlines.ForEach(line => line.Enabled = false);
        Place = null;
    }

    /// <param name="label">What bears the text.</param>
    /// <param name="caret">The character that comes after it.</param>
    /// <param name="behindLine">It stands behind the character before it, whose line ends there.</param>
    /// <param name="start">The first chosen character.</param>
    /// <param name="end">The one behind the last.</param>
    /// <param name="color">Of the caret.</param>
    /// <param name="selection">Behind the chosen text.</param>
    internal void Show(Label? label, int caret, bool behindLine, int start, int end, Color color, Color selection)
    {
        if (!Objects.Exists(label) || !Objects.Exists(_bar))
            return;
        var length = label.Text.Length;
        (start, end) = (Math.Clamp(start, 0, length), Math.Clamp(end, 0, length));
        Mark(_marks, label, start, end, selection, isLine: false);
        _bar.Enabled = end == start && (Time.Real - _woken) % (2 * Blink) < Blink;
        _bar.Color = color;
        var at = label.Laid.CharBox(Math.Clamp(behindLine ? caret - 1 : caret, 0, length));
        Place = OnScreen(label, at with { X = (behindLine ? at.Right : at.X) - Width / 2, Width = Width });
        if (_bar.Enabled)
            Span(_bar, Place.Value);
    }

    /// <summary>Marks text that an input method has not finished.</summary>
    internal void Underline(Label? label, int start, int end, Color color)
    {
        if (Objects.Exists(label) && Objects.Exists(_space))
            Mark(_underlines, label, Math.Max(start, 0), Math.Min(end, label.Text.Length), color, isLine: true);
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

    /// <param name="marks">As many as there are lines; more are made.</param>
    /// <param name="label">What bears the text.</param>
    /// <param name="start">The first character.</param>
    /// <param name="end">The one behind the last.</param>
    /// <param name="color">Of the marks.</param>
    /// <param name="isLine">Below the text, not behind it.</param>
    private void Mark(List<Image> marks, Label label, int start, int end, Color color, bool isLine)
    {
        var (laid, used) = (label.Laid, 0);
        for (var from = start; from < end; used++)
        {
            var next = laid.LineOf(from) + 1;
            var to = next < laid.LineCount ? Math.Min(end, laid.LineStart(next)) : end;
            if (used == marks.Count)
                marks.Add(Add(_space!.Object, isLine ? "Underline" : "Selection"));
            var first = laid.CharBox(from);
            marks[used].Color = color;
            var right = laid.LineOf(to) < next ? laid.CharBox(to).X : laid.CharBox(to - 1).Right;
            var place = OnScreen(label, first with { Width = right - first.X });
            // Whole pixels, or one line would look thinner than the next.
            Span(marks[used], isLine ? place with { Y = MathF.Round(place.Y), Height = MathF.Ceiling(place.Height / 20) } : place);
            from = to;
        }

        for (var i = 0; i < marks.Count; i++)
            marks[i].Enabled = i < used;
    }

    private static Box OnScreen(Label label, Box part)
    {
        var low = label.Place.ToWorld(new(part.X, part.Y, 0));
        var high = label.Place.ToWorld(new(part.Right, part.Top, 0));
        return Box.Between(low.X, low.Y, high.X, high.Y);
    }

    private void Span(Image image, Box place)
    {
        var low = _space!.ToLocal(new(place.X, place.Y, 0));
        var high = _space.ToLocal(new(place.Right, place.Top, 0));
        image.Rect!.AnchoredPosition = new Vector2(low.X, low.Y) - _space.Local.Corner;
        image.Rect.SizeDelta = new(high.X - low.X, high.Y - low.Y);
    }
}
