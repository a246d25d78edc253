namespace Client;

/// <summary>A small panel with a question and its answers. A state switches its object on and off, and reads what was chosen.</summary>
public abstract class DecisionPanel : Component
{
    public const float Width = 440;

    private const float Padding = 22, TitleHeight = 40;

    private Label _title = null!, _note = null!;

    public event Action? OnToggleValuesChanged;

    protected OptionList Options { get; private set; } = null!;

    public void SelectFirstToggle() => Options.FocusFirst();

    protected static T Build<T>(SceneObject parent, string name) where T : DecisionPanel, new() => SceneObject.New<T>(name, parent, view =>
    {
        var o = view.Object;
        FightLook.Pin(o.Rect, FightLook.Bottom, 0, 0, Width, 0);
        Ui.Picture(o, "Ground", "plate", Theme.Night).CatchesPointer = true;
        Ui.Picture(o, "Panel", "panel", Color.White).Stretch(-Theme.ShadowMargin);
        view._title = FightLook.FittedText(o, "Title", Theme.HeadSize, "Capitals", Theme.Scheme);
        FightLook.Pin(view._title.Rect, FightLook.Top, 0, -14, Width - 2 * Padding, TitleHeight);
        view.Options = OptionList.Build(o, Padding + TitleHeight, Width - 2 * Padding, 56, 10);
        view.Options.Changed += () => view.OnToggleValuesChanged?.Invoke();
        view._note = FightLook.FittedText(o, "Note", Theme.TextSize, "Text", Colors.GetColor(Colors.Endangered));
        FightLook.Pin(view._note.Rect, FightLook.Bottom, 0, 12, Width - 2 * Padding, TitleHeight);
        o.SetActive(false);
    });

    protected void Show(string title, IReadOnlyList<string> answers, bool asSquares = false, string note = "")
    {
        _title.Text = title.ToUpperInvariant();
        _note.Text = note;
        Options.Setup(answers, asSquares);
        Rect!.SetSize(Axis.Y, 2 * Padding + TitleHeight + Options.Rect!.Size.Y + (note.Length > 0 ? TitleHeight : 0));
    }
}
