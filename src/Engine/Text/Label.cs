namespace Engine;

/// <summary>A text on a canvas.</summary>
public class Label : Graphic, ILayoutSource, ICopyState
{
    private static readonly TextLayout Scratch = new();

    private readonly TextLayout _layout = new();
    private readonly GlyphRun _run = new();
    private string _text = "";
    private Font _font = Font.Default;
    private FontStyle _style;
    private float _size = 14, _lineSpacing = 1, _letterSpacing, _narrowest = 1;
    private bool _rich = true, _byGeometry, _bestFit, _capitals, _wholeWords, _hangs;
    private Align _align;
    private Wrap _horizontal;
    private Cut _vertical;
    private int _fitMin = 10, _fitMax = 40;
    private bool _unread = true, _unplaced = true, _untold = true;
    private float _naturalWidth = -1, _naturalHeight = -1, _heightFor;

    public string Text { get => _text; set => WriteContent(ref _text, value ?? ""); }
    public Font Font { get => _font; set => WriteContent(ref _font, value ?? Font.Default); }
    public FontStyle Style { get => _style; set => WriteContent(ref _style, value); }

    /// <summary>Off: tags are shown as they stand.</summary>
    public bool Rich { get => _rich; set => WriteContent(ref _rich, value); }

    /// <summary>Shown in capitals; <see cref="Text"/> stays as it is.</summary>
    public bool Capitals { get => _capitals; set => WriteContent(ref _capitals, value); }

    /// <summary>For names: Chinese and Japanese, whose lines may otherwise end anywhere, break only between words.</summary>
    public bool WholeWords { get => _wholeWords; set => WriteContent(ref _wholeWords, value); }

    /// <summary>For lists: the further lines of a paragraph that begins with a picture stand behind that picture.</summary>
    public bool HangingIndent { get => _hangs; set => WriteContent(ref _hangs, value); }

    /// <summary>More room after each letter, as a share of the type size.</summary>
    public float LetterSpacing { get => _letterSpacing; set => WriteContent(ref _letterSpacing, value); }
    public float Size { get => _size; set => WriteForm(ref _size, value); }
    public float LineSpacing { get => _lineSpacing; set => WriteForm(ref _lineSpacing, value); }
    public Align Align { get => _align; set => WriteForm(ref _align, value); }
    public Wrap Horizontal { get => _horizontal; set => WriteForm(ref _horizontal, value); }

    /// <summary>Truncate leaves out lines that do not fit whole.</summary>
    public Cut Vertical { get => _vertical; set => WriteForm(ref _vertical, value); }

    /// <summary>Aligns what is drawn instead of the lines' height: for single digits and signs.</summary>
    public bool AlignByGeometry { get => _byGeometry; set => WriteForm(ref _byGeometry, value); }

    /// <summary>Takes the largest whole size between the two below at which the text fits.</summary>
    public bool BestFit { get => _bestFit; set => WriteForm(ref _bestFit, value); }
    public int BestFitMin { get => _fitMin; set => WriteForm(ref _fitMin, value); }
    public int BestFitMax { get => _fitMax; set => WriteForm(ref _fitMax, value); }

    /// <summary>A text that does not fit at its least size is set in narrower letters, down to this share of their width.</summary>
    public float Narrowest { get => _narrowest; set => WriteForm(ref _narrowest, value); }

    /// <summary>The text as it stands now; laid out at once when it is out of date.</summary>
    public TextLayout Laid
    {
        get
        {
            Refresh();
            return _layout;
        }
    }

    /// <summary>The characters have new places.</summary>
    public event Action? LaidOut;

    /// <summary>The widest line without wrapping.</summary>
    public float PreferredWidth
    {
        get
        {
            Read();
            if (_naturalWidth < 0)
                _naturalWidth = _layout.NaturalWidth(_size);
            return _naturalWidth;
        }
    }

    /// <summary>How high the text is at the present width.</summary>
    public float PreferredHeight => HeightFor(Rect?.Size.X ?? 0);

    internal bool WaitsForLayout { get; set; }

    int ILayoutSource.LayoutPriority => 0;

    public float MeasureWidth(string text)
    {
        Scratch.Read(text, _font, _style, _rich, _capitals, _letterSpacing, _wholeWords, _hangs);
        return Scratch.NaturalWidth(_size);
    }

    public float MeasureHeight(string text, float width)
    {
        Scratch.Read(text, _font, _style, _rich, _capitals, _letterSpacing, _wholeWords, _hangs);
        return text == "" ? 0 : Scratch.HeightFor(_size, width, _lineSpacing);
    }

    // One unit of slack, or rounding would wrap the last word of a label that got just its preferred width.
    LayoutSizes ILayoutSource.Measure(Axis axis, float otherAxisSize) =>
        new(0, axis == Axis.X ? MathF.Ceiling(PreferredWidth) : HeightFor(otherAxisSize), -1);

    protected internal override void Paint(FlatPainter painter)
    {
        Refresh();
        if (_layout.UsedSize > 0 && _text != "")
            _run.Paint(painter, _layout, IsStill);
    }

    /// <summary>Sets the letters; called in the layout pass.</summary>
    internal void LayOut()
    {
        Refresh();
        if (!_untold)
            return;
        _untold = false;
        Guard.Run(LaidOut, this);
    }

    internal override void SwitchedOn()
    {
        base.SwitchedOn();
        _unplaced = true;
        Layout.TextChanged(this);
    }

    internal override void Resized()
    {
        _unplaced = true;
        Layout.TextChanged(this);
    }

    private float HeightFor(float width)
    {
        if (_text == "")
            return 0;
        Read();
        if (_naturalHeight < 0 || _heightFor != width)
        {
            _naturalHeight = _layout.HeightFor(_size, _horizontal == Wrap.Wrap ? width : float.PositiveInfinity, _lineSpacing);
            _heightFor = width;
        }
        return _naturalHeight;
    }

    private void Read()
    {
        if (!_unread)
            return;
        _unread = false;
        _layout.Read(_text, _font, _style, _rich, _capitals, _letterSpacing, _wholeWords, _hangs);
    }

    private void Refresh()
    {
        Read();
        var room = Rect?.Local ?? default;
        if (!_unplaced && room == _layout.Room)
            return;
        _unplaced = false;
        _untold = true;
        _layout.Arrange(new TextFormat
        {
            Size = _size,
            LineSpacing = _lineSpacing,
            Align = _align,
            Horizontal = _horizontal,
            Vertical = _vertical,
            ByGeometry = _byGeometry,
            FitMin = _bestFit ? Math.Max(1, _fitMin) : 0,
            FitMax = _fitMax,
            Narrowest = _narrowest,
            Room = room,
        });
    }

    private void WriteContent<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        _unread = true;
        Changed();
    }

    private void WriteForm<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Changed();
    }

    private void Changed()
    {
        _unplaced = true;
        _naturalWidth = _naturalHeight = -1;
        if (Object is null || !IsOn)
            return;
        Layout.TextChanged(this);
        Layout.MarkDirty(Rect);
    }

    void ICopyState.CopyTo(Component copy, CloneMap map)
    {
        var c = (Label)copy;
        CopyBaseTo(c);
        c._text = _text;
        c._font = _font;
        c._style = _style;
        c._rich = _rich;
        c._capitals = _capitals;
        c._wholeWords = _wholeWords;
        c._hangs = _hangs;
        c._letterSpacing = _letterSpacing;
        c._size = _size;
        c._lineSpacing = _lineSpacing;
        c._align = _align;
        c._horizontal = _horizontal;
        c._vertical = _vertical;
        c._byGeometry = _byGeometry;
        c._bestFit = _bestFit;
        c._fitMin = _fitMin;
        c._fitMax = _fitMax;
        c._narrowest = _narrowest;
    }
}
