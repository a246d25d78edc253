namespace Client;

/// <summary>Answers of which one may be chosen: rows one below the other, or small squares side by side.</summary>
public sealed class OptionList : Component
{
    private readonly List<Toggle> _options = [];
    private List<string> _texts = [];
    private ToggleGroup _group = null!;
    private float _rowHeight, _gap;

    public event Action? Changed;

    /// <summary>-1 while none is chosen.</summary>
    public int SelectedIndex => _options.FindIndex(option => option.IsOn);

    public Toggle this[int index] => _options[index];

    /// <summary>It is as high as its rows.</summary>
    public static OptionList Build(SceneObject parent, float width, float rowHeight, float gap) =>
        SceneObject.New<OptionList>("Options", parent, list =>
        {
            list.Size(width, rowHeight);
            list._group = list.Object.Add<ToggleGroup>();
            list._rowHeight = rowHeight;
            list._gap = gap;
        });

    /// <summary>Shows answers, none of them chosen. The same answers again keep their choice while they are on the screen.</summary>
    public void Setup(IReadOnlyList<string> texts, bool asSquares = false)
    {
        if (Object.ActiveInHierarchy && _texts.SequenceEqual(texts))
            return;
        _options.ForEach(option => Objects.Destroy(option.Hidden().Object));
        _options.Clear();
        _texts = [.. texts];
        var step = _rowHeight + _gap;
        var width = Rect!.SizeDelta.X;
        var columns = asSquares ? Math.Clamp((int)((width + _gap) / step), 1, texts.Count) : 1;
        for (var i = 0; i < texts.Count; i++)
        {
            var option = asSquares ? BuildSquare(texts[i]) : Ui.Option(Object, texts[i], _group, _rowHeight);
            option.Named($"Option {i}")
                .Pin(top: i / columns * step, x: (i % columns - (columns - 1) / 2f) * step, width: asSquares ? _rowHeight : width,
                height: _rowHeight);
            option.Changed += _ => Changed?.Invoke();
            _options.Add(option);
        }

        this.Size(height: (texts.Count + columns - 1) / columns * step - _gap);
    }

    /// <summary>An index without a row changes nothing.</summary>
    public void Select(int index) => _options.ElementAtOrDefault(index)?.IsOn = true;

    public void SetAllOff() => _options.ForEach(option => option.IsOn = false);

    public void FocusFirst() => _options.Find(option => option.Interactable)?.Focus().Enter(NavigationDirection.DOWN);

    // A question that comes again must not be answered already.
    protected override void BecameInactive() => _texts = [];

    private CustomInteractabilityToggle_core BuildSquare(string text) => Ui.Choice(Object, text, _group, (square, looks) =>
        looks.Add(Ui.Text(square, text, TextStyle.Digits with { Size = 26 }).Stretch(), Theme.Cream, Theme.Ink));
}
