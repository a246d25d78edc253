namespace Client;

/// <summary>The plate with the hint: cream when the player is asked, night while somebody else acts. It unrolls from the left.</summary>
internal sealed class HintPlate : Component
{
    /// <summary>Where there is room for it. The strip of a fight is as wide.</summary>
    public const float Width = 736;

    private const float Least = 300, Height = 56, TopMargin = 14, Tail = 36, Inset = 18, SignRoom = 56;

    /// <summary>What an open panel in the upper right corner takes of the line, with the gap beside it.</summary>
    private const float OpenPanel = 424;

    private const float ShowMainMessageTextTime = 1, HideMainMessageTime = 0.4f, HideMainMessageTextTime = 0.4f;
    private const float HighlightAnimationTime = 0.8f, HighlightAnimationDelay = 7, SweepWidth = 90;
    private const int LargeType = 26, SmallType = 21;

    private static readonly Color NightTail = Color.Hex("4A4E5E");

    private Rectangle _frame = null!;
    private OpacityGroup _frameGroup = null!, _content = null!;
    private TextWithIcon_Core _mainMessageText = null!;
    private Image _ground = null!, _line = null!, _leftTail = null!, _rightTail = null!, _sweep = null!;
    private WipeMask _rolledUp = null!;
    private Tween? _motion;
    private UpperMenuPanel _menu = null!;
    private Rectangle _face = null!, _row = null!;
    private (float Screen, float Menu) _arrangedFor;
    private float _unrolled, _sinceSweep, _tail = Tail;

    /// <summary>It shows its text, or is on its way to.</summary>
    public bool IsOpen { get; private set; }
    public bool IsWaiting => IsOpen && _ground.Color == Theme.Night;
    public string Text => IsOpen ? _mainMessageText.Text : "";

    private float Unrolled
    {
        get => _unrolled;
        set
        {
            _unrolled = value;
            _frame.AnchorMax = new Vector2(float.Lerp(3 * Tail / Rect!.Size.X, 1, value), 1);
            _frameGroup.Alpha = Math.Min(1, value * 4);
            _frame.Object.SetActive(value > 0);
            _content.Object.SetActive(IsOpen || value > 0);
            _rolledUp.Enabled = value < 1;
            _rolledUp.Edge = (_frame.AnchorMax.X - 0.5f) * Rect.Size.X - _tail - Inset;
        }
    }

    /// <param name="parent">As large as the screen.</param>
    /// <param name="menu">Stands in the same line.</param>
    /// <param name="buildSigns">Adds what stands before the text to its row.</param>
    public static HintPlate Build(SceneObject parent, UpperMenuPanel menu, Action<SceneObject> buildSigns) =>
        SceneObject.New<HintPlate>("Hint", parent, plate =>
        {
            plate._menu = menu;
            plate.Pin(top: TopMargin, width: Width, height: Height);
            plate._frameGroup = HudUi.Group(plate.Object, "Frame");
            var frame = plate._frameGroup.Object;
            plate._frame = frame.Rect!;
            plate._leftTail = Ui.Picture(frame, "Left Tail", "ribbon-tail", Color.White).CentreFrom(HudUi.TopLeft, 28, 36, 58);
            plate._rightTail = Ui.Picture(frame, "Right Tail", "ribbon-tail", Color.White).CentreFrom(HudUi.TopRight, 28, 36, 58);
            plate._leftTail.Mirror = Mirror.X;
            var face = Ui.Area(frame, "Face");
            plate._face = face.Rect!;
            Ui.Picture(face, "Edge", "plate", Theme.Ink).Stretch(-2);
            plate._ground = Ui.Picture(face, "Ground", "plate", Color.White);
            plate._line = Ui.Picture(face, "Line", "frame", Color.White).Stretch(4);
            var lane = Ui.Area(face, "Sweep");
            lane.Rect!.Stretch(6, 6, 6, 6);
            lane.Add<RectMask>();
            plate._sweep = CardParts.Part(lane, "Light", "glow", HudUi.Gold.WithAlpha(0.6f))
                .CentreFrom(HudUi.Left, 0, 0, 2 * SweepWidth, 400);
            plate._content = Ui.Row(plate.Object, "Content", row =>
            {
                plate._row = row.Rect!;
                buildSigns(row);
                plate._mainMessageText = Ui.IconText(row, "", TextStyle.Hint with { MinSize = 0 });
                plate._mainMessageText.LineSpacing = 0.9f;
            }, align: Align.MiddleCentre).Add<OpacityGroup>();
            plate._rolledUp = plate._content.Object.Add<WipeMask>(mask => mask.Softness = Inset);
            plate.Close(false);
        });

    public void Open(string text, bool isAsked, bool animated)
    {
        _ground.Color = isAsked ? Theme.Cream : Theme.Night;
        _line.Color = isAsked ? Theme.Quiet : Theme.FrameGrey;
        _leftTail.Color = isAsked ? Theme.Rust : NightTail;
        _rightTail.Color = _leftTail.Color;
        _mainMessageText.Color = isAsked ? Theme.Ink : Theme.Cream;
        if (text != Text)
        {
            _mainMessageText.SetText(text);
            _sinceSweep = 0;
            Arrange();
        }

        if (IsOpen && animated)
            return;
        IsOpen = true;
        _content.Object.SetActive(true);
        Move(animated, Unroll(1), Tweens.Fade(_content, 1, ShowMainMessageTextTime).Ease(Ease.OutQuart));
    }

    public void Close(bool animated)
    {
        if (!IsOpen && animated)
            return;
        IsOpen = false;
        Move(animated, Unroll(0), Tweens.Fade(_content, 0, HideMainMessageTextTime * _content.Alpha).Ease(Ease.InQuad));
    }

    /// <summary>Where there is room between the upper corners: an offset from the middle, and a width.</summary>
    /// <param name="screen">Its width.</param>
    /// <param name="left">What the upper menu takes.</param>
    internal static (float Offset, float Width) FindRoom(float screen, float left)
    {
        var width = Math.Clamp(screen - left - OpenPanel, Least, Width);
        var centre = Math.Max(left + width / 2, Math.Min(screen / 2, screen - OpenPanel - width / 2));
        return (MathF.Round(centre - screen / 2), width);
    }

    protected override void EveryFrame()
    {
        if ((Object.Parent!.Rect!.Size.X, _menu.RowEnd) != _arrangedFor)
            Arrange();

        _sinceSweep = IsOpen ? (_sinceSweep + Time.Delta) % (HighlightAnimationDelay + HighlightAnimationTime) : 0;
        var way = (_sinceSweep - HighlightAnimationDelay) / HighlightAnimationTime;
        _sweep.Enabled = way > 0;
        if (way > 0)
            _sweep.Rect!.AnchoredPosition = new Vector2(float.Lerp(-SweepWidth, _frame.Size.X + SweepWidth, Ease.InOutCubic.At(way)), 0);
    }

    private Tween Unroll(float end) =>
        Tweens.To(() => Unrolled, value => Unrolled = value, end, HideMainMessageTime * Math.Abs(end - Unrolled), this);

    // Both at once, so that the plate never stands empty.
    private void Move(bool animated, Tween roll, Tween fade)
    {
        _motion?.Kill();
        _motion = new Sequence().Append(roll).Insert(0, fade);
        if (!animated)
            _motion.Complete();
    }

    /// <summary>
    /// The plate shifts, then shrinks, then loses its tails, to stay clear of what stands in the upper corners. A long text makes it
    /// higher.
    /// </summary>
    private void Arrange()
    {
        _arrangedFor = (Object.Parent!.Rect!.Size.X, _menu.RowEnd);
        var (screen, left) = _arrangedFor;
        var (offset, width) = FindRoom(screen, left);
        _tail = width < Width / 2 ? 0 : Tail;
        _leftTail.Enabled = _rightTail.Enabled = _tail > 0;
        _face.Stretch(_tail, 0, _tail, 0);
        _row.Stretch(_tail + Inset, 0, _tail + Inset, 0);
        var room = width - 2 * (_tail + Inset) - SignRoom;
        var text = _mainMessageText.Text;
        _mainMessageText.Size = LargeType;
        if (text.Contains('\n') || _mainMessageText.MeasureWidth(text) > room)
            _mainMessageText.Size = SmallType;
        this.Pin(x: offset, top: TopMargin, width: width,
            height: Math.Max(Height, _mainMessageText.MeasureHeight(text, room) + 14));
    }
}
