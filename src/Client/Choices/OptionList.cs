namespace Client;

/// <summary>
/// Answers of which one may be chosen, one below the other or as small squares side by side. Rows are kept and used again.
/// </summary>
public sealed class OptionList : Component
{
    private readonly List<ChoiceToggle> _rows = [];
    private ToggleGroup _group = null!;
    private float _rowHeight, _gap;

    public event Action? Changed;

    public int Count { get; private set; }

    /// <summary>-1 while none is chosen.</summary>
    public int SelectedIndex => _rows.FindIndex(row => row.IsChosen);

    public ChoiceToggle this[int index] => _rows[index];

    /// <summary>It hangs from the upper edge of its parent, and is as high as its rows.</summary>
    public static OptionList Build(SceneObject parent, float top, float width, float rowHeight, float gap) =>
        SceneObject.New<OptionList>("Options", parent, list =>
        {
            FightLook.Pin(list.Rect, FightLook.Top, 0, -top, width, rowHeight);
            list._group = list.Object.Add<ToggleGroup>();
            list._rowHeight = rowHeight;
            list._gap = gap;
        });

    /// <summary>New answers, none of them chosen.</summary>
    public void Setup(IReadOnlyList<string> texts, bool asSquares = false)
    {
        SetAllOff();
        Count = texts.Count;
        while (_rows.Count < Count)
        {
            _rows.Add(ChoiceToggle.BuildRow(Object, _group));
            _rows[^1].Toggle.Changed += _ => Changed?.Invoke();
        }

        var step = _rowHeight + _gap;
        var columns = asSquares ? Math.Clamp((int)((Rect!.Size.X + _gap) / step), 1, Math.Max(1, Count)) : 1;
        for (var i = 0; i < _rows.Count; i++)
        {
            _rows[i].Object.SetActive(i < Count);
            if (i >= Count)
                continue;
            _rows[i].Toggle.Interactable = true;
            _rows[i].SetText(texts[i]);
            _rows[i].SetSquare(asSquares);
            FightLook.Pin(_rows[i].Rect, FightLook.Top, (i % columns - (columns - 1) / 2f) * step, -(i / columns) * step,
                asSquares ? _rowHeight : Rect!.Size.X, _rowHeight);
        }

        Rect!.SetSize(Axis.Y, (Count + columns - 1) / columns * step - _gap);
    }

    /// <summary>An index without a row changes nothing.</summary>
    public void Select(int index)
    {
        if (index >= 0 && index < Count)
            _rows[index].Toggle.IsOn = true;
    }

    public void SetAllOff() => _rows.ForEach(row => row.Toggle.IsOn = false);

    public void FocusFirst() => _rows.Find(row => row.Object.ActiveSelf && row.Toggle.Interactable)?.Focus();
}
