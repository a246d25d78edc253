namespace Client;

/// <summary>A speech bubble with a line for each thing it has to tell. It lets the pointer through.</summary>
public sealed class BubbleTooltipView : Component
{
    private const float HideTime = 0.4f, TailSize = 26, Corner = 30, WidestText = 300;

    private readonly List<(Label Text, Label Value)> _rows = [];
    private OpacityGroup _group = null!;
    private Rectangle _tail = null!;

    /// <summary>It is there to be read: not hidden, nor on its way out.</summary>
    public bool IsShown { get; private set; }

    /// <summary>The part of the window in which it stays, in pixels.</summary>
    public Func<Box> Room { get; set; } = () => new Box(0, 0, Screen.Width, Screen.Height);

    public static BubbleTooltipView Build(SceneObject parent, string name) => SceneObject.New<BubbleTooltipView>(name, parent, view =>
    {
        var o = view.Pin(left: 0, bottom: 0).Object;
        view._group = o.Add<OpacityGroup>(g =>
        {
            g.Alpha = 0;
            g.BlocksPointer = false;
        });
        o.Add<LinearGroup>(g =>
        {
            g.Axis = Axis.Y;
            g.Spacing = 4;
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
        Ui.Picture(o, "Outline", "plate", Theme.Ink).Stretch(-3);
        view._tail = Ui.Picture(o, "Tail", "", Theme.Ink).CentreFrom(HudUi.BottomLeft, 0, 0, TailSize).Rect!;
        view._tail.Turn(45);
        Ui.Picture(view._tail.Object, "Face", "", Theme.Cream).Stretch(3);
        Ui.Picture(o, "Ground", "plate", Theme.Cream);
        o.SetActive(false);
    });

    /// <summary>For a bubble that answers clicks.</summary>
    public void CatchPointer()
    {
        _group.BlocksPointer = true;
        Object.Child("Ground")!.Get<Image>()!.CatchesPointer = true;
    }

    public void Setup(string text) => Setup([new BubbleTooltipLine(text, "", Color.White)]);

    public void Setup(IReadOnlyList<BubbleTooltipLine> lines)
    {
        while (_rows.Count < lines.Count)
            AddRow();
        for (var i = 0; i < _rows.Count; i++)
        {
            var (text, value) = _rows[i];
            text.Object.Parent!.SetActive(i < lines.Count);
            if (i >= lines.Count)
                continue;
            text.Text = lines[i].LocalizedText;
            text.Object.Size(Math.Min(WidestText, MathF.Ceiling(text.MeasureWidth(text.Text)) + 2), flexible: 1);
            value.Text = lines[i].Value;
            value.Color = lines[i].ValueColor;
            value.Object.Parent!.SetActive(value.Text.Length > 0);
        }
    }

    public void Show(bool animated, float time)
    {
        IsShown = true;
        Object.SetActive(true);
        Fade(1, animated ? time : 0, () => { });
    }

    public void Hide(bool animated)
    {
        IsShown = false;
        Fade(0, animated && Object.ActiveInHierarchy ? HideTime : 0, () => Object.SetActive(false));
    }

    /// <summary>
    /// Puts the bubble over something that is to stay in view: above it, or beside it where its room ends, or below it.
    /// </summary>
    /// <param name="thing">In pixels of the window.</param>
    public void PlaceOver(Box thing)
    {
        var size = (Rect!.Size + new Vector2(TailSize)) * Place.WorldScale.X;
        var room = Room();
        PlaceBeside(thing, thing.Top + size.Y <= room.Top ? Pivot.Up
            : thing.Right + size.X <= room.Right ? Pivot.Right
            : thing.X - size.X >= room.X ? Pivot.Left
            : Pivot.Bottom);
    }

    /// <summary>
    /// Puts the bubble on one side of something, with its tail towards it. It slides along that side to stay in its room.
    /// </summary>
    /// <param name="thing">In pixels of the window.</param>
    /// <param name="side">Where the bubble stands.</param>
    public void PlaceBeside(Box thing, Pivot side)
    {
        var (unit, units) = (Place.WorldScale.X, Rect!.Size);
        var (size, gap) = (units * unit, TailSize * unit);
        var corner = side switch
        {
            Pivot.Up => new Vector2(thing.Centre.X - size.X / 2, thing.Top + gap),
            Pivot.Bottom => new Vector2(thing.Centre.X - size.X / 2, thing.Y - gap - size.Y),
            Pivot.Right => new Vector2(thing.Right + gap, thing.Centre.Y - size.Y / 2),
            _ => new Vector2(thing.X - gap - size.X, thing.Centre.Y - size.Y / 2),
        };
        var (room, margin) = (Room(), new Vector2(gap / 2));
        corner = Vector2.Round(Vector2.Max(room.Corner + margin, Vector2.Min(corner, room.Corner + room.Size - margin - size)));
        Place.Position = new Vector3(corner, 0);

        var clearOfCorners = Vector2.Min(new Vector2(Corner), units / 2);
        var towards = Vector2.Clamp((thing.Centre - corner) / unit, clearOfCorners, units - clearOfCorners);
        _tail.AnchoredPosition = side switch
        {
            Pivot.Up => towards with { Y = 0 },
            Pivot.Bottom => towards with { Y = units.Y },
            Pivot.Right => towards with { X = 0 },
            _ => towards with { X = units.X },
        };
    }

    private void AddRow() => Ui.Row(Object, $"Line {_rows.Count}", row =>
    {
        var text = Ui.Text(row, "", TextStyle.Bubble with { MinSize = 0 });
        var plate = Ui.Picture(row, "Value", "plate", Theme.Ink).InLine(48, 32).Object;
        _rows.Add((text, Ui.Text(plate, "", HudUi.Count with { Size = 21 }).Stretch()));
    });

    private void Fade(float alpha, float seconds, Action done)
    {
        Tweens.KillAll(_group);
        var fade = Tweens.Fade(_group, alpha, seconds).OnComplete(done);
        if (seconds <= 0)
            fade.Complete();
    }
}
