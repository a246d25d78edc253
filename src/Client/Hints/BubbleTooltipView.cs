namespace Client;

/// <summary>A speech bubble with a line for each thing it has to tell. It lets the pointer through.</summary>
public sealed class BubbleTooltipView : Component
{
    private const float HideTime = 0.4f, TailSize = 26, Corner = 30;

    private readonly List<(Label Text, Label Value)> _rows = [];
    private AnimatedLayout motion = null!;
    private SceneObject container = null!;
    private Rectangle _tail = null!;

    /// <summary>It is there to be read: not hidden, nor on its way out.</summary>
    public bool IsShown { get; private set; }

    public static BubbleTooltipView Build(SceneObject parent, string name)
    {
        BubbleTooltipView view = null!;
        SceneObject.New(name, parent, o =>
        {
            view = o.Add<BubbleTooltipView>();
            view.motion = o.Add<AnimatedLayout>();
            o.Add<OpacityGroup>(g =>
            {
                g.Alpha = 0;
                g.BlocksPointer = false;
            });
            o.Add<LinearGroup>(g =>
            {
                g.Axis = Axis.Y;
                g.ControlWidth = true;
                g.ControlHeight = true;
                g.ExpandWidth = true;
                g.Padding = new Padding(24, 24, 14, 14);
            });
            o.Add<SizeFitter>(f =>
            {
                f.Width = Fit.Preferred;
                f.Height = Fit.Preferred;
            });
            o.Rect!.AnchorMin = default;
            o.Rect.AnchorMax = default;
            o.Rect.Pivot = default;
            Ui.Picture(o, "Outline", "plate", Theme.Ink).Stretch(-3);
            view._tail = Ui.Picture(o, "Tail", "", Theme.Ink).Rect!;
            Ui.Picture(view._tail.Object, "Face", "", Theme.Cream).Stretch(3);
            Ui.Picture(o, "Ground", "plate", Theme.Cream);
            view.container = o;
        });
        view.Object.SetActive(false);
        return view;
    }

    public void Setup(IReadOnlyList<BubbleTooltipLine> lines)
    {
        while (_rows.Count < lines.Count)
            _rows.Add(AddRow());
        for (var i = 0; i < _rows.Count; i++)
        {
            var (text, value) = _rows[i];
            text.Object.Parent!.SetActive(i < lines.Count);
            if (i >= lines.Count)
                continue;
            text.Text = lines[i].LocalizedText;
            value.Text = lines[i].Value;
            value.Color = lines[i].ValueColor;
            value.Object.SetActive(value.Text.Length > 0);
        }
    }

    public void Show(bool animated, float time)
    {
        IsShown = true;
        Object.SetActive(true);
        Fade(1, animated ? time : 0, null);
    }

    public void Hide(bool animated)
    {
        IsShown = false;
        Fade(0, animated && Object.ActiveInHierarchy ? HideTime : 0, () => Object.SetActive(false));
    }

    /// <summary>Puts the bubble over something that is to stay in view: above it, or beside it where the window ends.</summary>
    /// <param name="thing">In pixels of the window.</param>
    public void PlaceOver(Box thing)
    {
        var unit = Place.WorldScale.X;
        var (size, gap) = (Rect!.Size * unit, TailSize * unit);
        var isAbove = thing.Top + gap + size.Y <= Screen.Height;
        var x = isAbove ? thing.Centre.X - size.X / 2 : thing.Right + gap + size.X <= Screen.Width
            ? thing.Right + gap
            : thing.X - gap - size.X;
        var y = isAbove ? thing.Top + gap : Screen.Height - gap - size.Y;
        x = Math.Clamp(x, gap, Math.Max(gap, Screen.Width - gap - size.X));
        Place.Position = new Vector3(MathF.Round(x), MathF.Round(Math.Max(gap, y)), 0);
        _tail.Object.SetActive(isAbove);
        _tail.AnchoredPosition = new Vector2(Math.Clamp((thing.Centre.X - x) / unit, Corner, Math.Max(Corner, Rect.Size.X - Corner)), 0);
    }

    protected override void Created()
    {
        _tail.AnchorMin = default;
        _tail.AnchorMax = default;
        _tail.SizeDelta = new Vector2(TailSize);
        _tail.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.PI / 4);
    }

    private (Label Text, Label Value) AddRow()
    {
        Label text = null!, value = null!;
        Ui.Row(container, $"Line {_rows.Count}", row =>
        {
            text = Ui.Text(row, "Text", "", color: Theme.Ink);
            value = Ui.Text(row, "Value", "", font: "Digits", align: Align.MiddleRight);
        });
        return (text, value);
    }

    private void Fade(float alpha, float seconds, Action? done)
    {
        motion.Cancel();
        if (seconds > 0)
        {
            motion.Animate(seconds, () => motion.GroupAlpha = alpha, done);
            return;
        }

        motion.GroupAlpha = alpha;
        done?.Invoke();
    }
}
