namespace Engine;

/// <summary>Shows the chosen one of several options, and all of them in a list while it is open.</summary>
/// <remarks>
/// The list is a copy of <see cref="Model"/>, an inactive object below the control with the children Viewport/Content and, in
/// the content, one model line with a <see cref="DropdownItem"/>.
/// </remarks>
public class Dropdown : Control, IPointerClick, ISubmit, ICancel
{
    private const string ListName = "Dropdown List", SurroundingsName = "Dropdown Surroundings";

    /// <summary>An open list lies this far above the canvas of its control, its surroundings one below.</summary>
    private const int OrderAbove = 200;

    /// <summary>Pixels that a list keeps from the edge of the window.</summary>
    private const float Border = 8;

    /// <summary>A list opens downwards, where it is expected, as long as this much of it fits.</summary>
    private const float LeastShare = 0.7f;

    [Configured] private List<DropdownOption> _options = [];
    [Configured] private int _value;
    private SceneObject? _list, _surroundings;

    public event Action<int>? Changed;

    /// <summary>The inactive object that open lists are copied from.</summary>
    [Configured] public SceneObject? Model { get; set; }

    [Configured] public Label? Caption { get; set; }
    [Configured] public Image? CaptionImage { get; set; }

    public IReadOnlyList<DropdownOption> Options => _options;

    public int Value
    {
        get => _value;
        set => Set(value, quietly: false);
    }

    public bool IsOpen => Objects.Exists(_list);

    public void ClearOptions()
    {
        _options.Clear();
        _value = 0;
        Refresh();
    }

    public void AddOptions(params ReadOnlySpan<string> texts)
    {
        foreach (var text in texts)
            _options.Add(new DropdownOption(text));
        Refresh();
    }

    public void SetQuietly(int value) => Set(value, quietly: true);

    /// <summary>Shows the chosen option again.</summary>
    public void Refresh()
    {
        var chosen = _value < _options.Count ? _options[_value] : new DropdownOption("");
        if (Objects.Exists(Caption))
            Caption.Text = chosen.Text;
        if (!Objects.Exists(CaptionImage))
            return;
        CaptionImage.Sprite = chosen.Sprite;
        CaptionImage.Enabled = chosen.Sprite is not null;
    }

    public virtual void Open()
    {
        if (IsOpen || !IsOn || !IsInteractable() || !Objects.Exists(Model) || Model.Find("Viewport/Content") is null)
            return;
        var order = (Object.GetInParents<Canvas>()?.Order ?? 0) + OrderAbove;
        _surroundings = SceneObject.New(SurroundingsName, Object, o =>
        {
            // Large enough for any window, wherever the control stands.
            o.Rect!.SetSize(new Vector2(20000));
            o.Add<Canvas>(c =>
            {
                c.OwnOrder = true;
                c.Order = order - 1;
            });
            o.Add<Image>(i => i.Color = Color.Clear);
            o.Add<EventTrigger>(t =>
            {
                t.Add(EventKind.PointerDown, _ => Close());
                t.Add(EventKind.PointerClick, _ => { }); // or it would be one on the control, and open the list again
            });
        });
        _list = Objects.Clone(Model, Object, list =>
        {
            list.Name = ListName;
            list.SetActive(true);
            list.Add<Canvas>(c =>
            {
                c.OwnOrder = true;
                c.Order = order;
            });
            Fill(list.Find("Viewport/Content")!);
        });
        Arrange(_list);
    }

    public virtual void Close()
    {
        var (list, surroundings) = (_list, _surroundings);
        _list = _surroundings = null;
        Objects.Destroy(list);
        Objects.Destroy(surroundings);
    }

    public virtual void OnPointerClick(PointerArgs e)
    {
        if (IsClick(e))
            Open();
    }

    public virtual void OnSubmit(SelectArgs e) => Open();

    public virtual void OnCancel(SelectArgs e) => Close();

    internal override void SwitchedOn()
    {
        base.SwitchedOn();
        // A copy of an open drop-down is closed.
        foreach (var child in Object.Children)
            if (child.Name is ListName or SurroundingsName)
                Objects.Destroy(child);
        Refresh();
    }

    internal override void SwitchedOff()
    {
        base.SwitchedOff();
        Close();
    }

    private void Set(int value, bool quietly)
    {
        value = Math.Clamp(value, 0, Math.Max(0, _options.Count - 1));
        if (value == _value)
            return;
        _value = value;
        Refresh();
        if (!quietly)
            Guard.Run(Changed, value, this);
    }

    private void Choose(int index)
    {
        Close();
        Value = index;
    }

    /// <summary>Puts a line for each option in place of the model line.</summary>
    private void Fill(SceneObject content)
    {
        if (content.GetInChildren<DropdownItem>(inactive: true)?.Object is not { } model)
            return;
        for (var i = 0; i < _options.Count; i++)
        {
            var index = i;
            var option = _options[i];
            Objects.Clone(model, content, line =>
            {
                line.Name = $"Item {index}: {option.Text}";
                line.SetActive(true);
                var item = line.Get<DropdownItem>()!;
                if (item.Label is { } label)
                    label.Text = option.Text;
                if (item.Image is { } image)
                    (image.Sprite, image.Enabled) = (option.Sprite, option.Sprite is not null);
                if (item.Toggle is not { } toggle)
                    return;
                toggle.SetQuietly(index == _value);
                // Also a click on the chosen one changes its toggle, and closes the list.
                toggle.Changed += _ => Choose(index);
            });
        }
        Objects.Destroy(model);
    }

    /// <summary>Makes the list as high as its lines need, keeps it inside the window, and shows the chosen line.</summary>
    private void Arrange(SceneObject list)
    {
        if (list.Rect is not { } rect || list.Find("Viewport/Content")?.Rect is not { } content
            || list.Find("Viewport")?.Rect is not { } viewport)
            return;
        Layout.Now(rect);
        var spare = viewport.Size.Y - content.Size.Y;
        if (spare > 0)
            rect.SetSize(Axis.Y, rect.Size.Y - spare);

        Span<Vector3> own = stackalloc Vector3[4], open = stackalloc Vector3[4];
        Rect!.Corners(own);
        rect.Corners(open);
        // Window pixels: what the list needs below the control, and what there is on either side.
        float needed = own[0].Y - open[0].Y + Border, below = own[0].Y, above = Screen.Height - own[1].Y;
        var isUpwards = below < needed * LeastShare && above > below;
        if (isUpwards)
        {
            // Mirrored about the control's middle.
            rect.AnchorMin = rect.AnchorMin with { Y = 1 - rect.AnchorMin.Y };
            rect.AnchorMax = rect.AnchorMax with { Y = 1 - rect.AnchorMax.Y };
            rect.Pivot = rect.Pivot with { Y = 1 - rect.Pivot.Y };
            rect.AnchoredPosition = rect.AnchoredPosition with { Y = -rect.AnchoredPosition.Y };
        }
        var missing = needed - (isUpwards ? above : below);
        if (missing > 0)
            rect.SetSize(Axis.Y, rect.Size.Y * Math.Max(0, 1 - missing / (open[1].Y - open[0].Y)));
        if (_options.Count > 1 && list.GetInChildren<ScrollView>() is { } view)
            view.Normalized = new(0, 1 - _value / (_options.Count - 1f));
    }
}
