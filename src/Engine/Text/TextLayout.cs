namespace Engine;

/// <summary>Where the characters of a text stand, in the label's local units. Indices count the text as stored, tags included.</summary>
/// <remarks>Measures come from the font file, never from the window, so that a text breaks at the same places on every screen.</remarks>
public sealed partial class TextLayout
{
    private readonly List<TextLine> _lines = [];
    private Letter[] _letters = [];
    private int _count;
    private FontFace? _face;
    private float _leading; // from one base line to the next
    private Vector2 _start; // of the pen in an empty text

    public float UsedSize { get; private set; }

    /// <summary>The share of their natural width that the letters have.</summary>
    public float Narrowing { get; private set; } = 1;

    public int LineCount => _lines.Count;

    /// <summary>The widest line, and all lines together.</summary>
    public Vector2 Size { get; private set; }

    /// <summary>Rises with every new arrangement.</summary>
    internal int Version { get; private set; }
    internal Box Room { get; private set; }
    internal ReadOnlySpan<Letter> Letters => _letters.AsSpan(0, _count);
    internal List<TextLine> Lines => _lines;

    /// <summary>The type size along a line.</summary>
    private float SizeAcross => UsedSize * Narrowing;

    public int LineStart(int line) => _lines.Count == 0 ? 0 : _lines[Math.Clamp(line, 0, _lines.Count - 1)].Start;

    /// <summary>The line that a character stands on; the last one for the end of the text.</summary>
    public int LineOf(int character)
    {
        for (var i = 0; i < _lines.Count; i++)
        {
            if (character < _lines[i].End)
                return i;
        }

        return Math.Max(0, _lines.Count - 1);
    }

    /// <summary>From pen to pen and over the height of the line; without width for what draws nothing.</summary>
    public Box CharBox(int character)
    {
        var width = character >= 0 && character < _count && _letters[character].Kind is LetterKind.Ink or LetterKind.Gap
            ? _letters[character].Advance * SizeAcross
            : 0;
        var height = (_face?.LineHeight ?? 1) * UsedSize;
        return new Box(PenAt(character), BaseLine(LineOf(character)) + (_face?.Ascent ?? 1) * UsedSize - height, width, height);
    }

    /// <summary>The middle of the character's way along its base line.</summary>
    public Vector2 PenCentre(int character)
    {
        var box = CharBox(character);
        return new Vector2(box.X + box.Width / 2, BaseLine(LineOf(character)));
    }

    public float BaseLine(int line) => _lines.Count == 0 ? _start.Y : _lines[Math.Clamp(line, 0, _lines.Count - 1)].Base;

    /// <summary>The line that is nearest to a local point.</summary>
    public int LineAt(Vector2 local)
    {
        var line = 0;
        while (line + 1 < _lines.Count && local.Y < _lines[line].Base - (_leading - (_face?.Ascent ?? 1) * UsedSize))
            line++;
        return line;
    }

    /// <summary>True where the next line goes on at once, without a space or break that would belong to neither.</summary>
    public bool BreaksWord(int line) =>
        line + 1 < _lines.Count && _letters[_lines[line].End - 1].Kind is not (LetterKind.Gap or LetterKind.LineEnd);

    /// <summary>The place between two characters that is nearest to a local point: 0 before the first.</summary>
    public int CaretAt(Vector2 local)
    {
        var line = LineAt(local);
        if (_lines.Count == 0)
            return 0;
        var (start, end) = (_lines[line].Start, _lines[line].End);
        for (var i = start; i < end; i++)
        {
            ref var letter = ref _letters[i];
            if (letter.Kind == LetterKind.LineEnd
                || local.X < letter.Pen + letter.Advance * SizeAcross / 2 && letter.Kind != LetterKind.Hidden)
                return i;
        }

        return end;
    }

    private float PenAt(int character)
    {
        if (_lines.Count == 0)
            return _start.X;
        if (character >= 0 && character < _count && character < _lines[^1].End)
            return _letters[character].Pen;
        if (_count > 0 && _lines[^1].End == _count && _letters[_count - 1] is { Kind: not LetterKind.LineEnd } last)
            return last.Pen + (last.Kind == LetterKind.Hidden ? 0 : last.Advance * SizeAcross);
        return _lines[^1].Left + _lines[^1].Width;
    }

    /// <summary>Breaks the characters into lines and places them.</summary>
    internal void Arrange(in TextFormat format)
    {
        Version++;
        Room = format.Room;
        UsedSize = format.Size;
        Narrowing = 1;
        if (format.FitMin > 0)
            UsedSize = BestFit(format);
        if (_face is null || _count == 0 || UsedSize <= 0)
        {
            UsedSize = Math.Max(0, UsedSize);
            _lines.Clear();
            Size = default;
            _start = _face is null ? format.Room.Centre : StartOfNothing(format);
            return;
        }

        Narrowing = FindNarrowing(format);
        Break(_lines, SizeAcross, WrapWidth(format));
        _leading = _face.LineHeight * UsedSize * format.LineSpacing;
        if (format.Vertical == Cut.Truncate)
        {
            while (_lines.Count > 0 && HeightAt(_lines.Count, UsedSize, format.LineSpacing) > format.Room.Height + Tolerance)
                _lines.RemoveAt(_lines.Count - 1);
        }

        Size = new Vector2(Widest(_lines), _lines.Count == 0 ? 0 : HeightAt(_lines.Count, UsedSize, format.LineSpacing));
        Place(format);
    }

    private Vector2 StartOfNothing(in TextFormat format)
    {
        _lines.Clear();
        _lines.Add(default);
        _leading = 0;
        Place(format);
        var start = new Vector2(_lines[0].Left, _lines[0].Base);
        _lines.Clear();
        return start;
    }

    private void Place(in TextFormat format)
    {
        var room = format.Room;
        int column = (int)format.Align % 3, row = (int)format.Align / 3;
        var height = HeightAt(_lines.Count, UsedSize, format.LineSpacing);
        var top = room.Top - (room.Height - height) * row / 2;
        for (var n = 0; n < _lines.Count; n++)
        {
            var line = _lines[n];
            line.Left = room.X + (room.Width - line.Width) * column / 2;
            line.Base = top - _face!.Ascent * UsedSize - n * _leading;
            var pen = line.Left + line.Indent;
            for (var i = line.Start; i < line.End; i++)
            {
                _letters[i].Pen = pen;
                if (_letters[i].Kind is LetterKind.Ink or LetterKind.Gap)
                    pen += _letters[i].Advance * SizeAcross;
            }

            _lines[n] = line;
        }

        if (format.ByGeometry && InkBox() is { IsEmpty: false } ink)
            Move(new Vector2(column - 1, 1 - row) * (room.Size - ink.Size) / 2 + room.Centre - ink.Centre);
    }

    /// <summary>Around everything that is drawn.</summary>
    internal Box InkBox()
    {
        Vector2 low = new(float.MaxValue), high = new(float.MinValue), scale = new(SizeAcross, UsedSize);
        foreach (var line in _lines)
        {
            for (var i = line.Start; i < line.End; i++)
            {
                if (_letters[i].Glyph is not { Ink.IsEmpty: false } glyph)
                    continue;
                var origin = new Vector2(_letters[i].Pen, line.Base);
                low = Vector2.Min(low, origin + glyph.Ink.Corner * scale);
                high = Vector2.Max(high, origin + new Vector2(glyph.Ink.Right, glyph.Ink.Top) * scale);
            }
        }

        return low.X > high.X ? default : Box.Between(low.X, low.Y, high.X, high.Y);
    }

    private void Move(Vector2 by)
    {
        for (var n = 0; n < _lines.Count; n++)
        {
            var line = _lines[n];
            for (var i = line.Start; i < line.End; i++)
                _letters[i].Pen += by.X;
            (line.Left, line.Base) = (line.Left + by.X, line.Base + by.Y);
            _lines[n] = line;
        }
    }
}
