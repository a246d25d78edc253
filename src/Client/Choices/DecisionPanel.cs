/*
 * Builds a hidden panel with a title, a list of options and a note. A subclass fills it through
 * Show and translates Options.SelectedIndex into its own kind of answer, while changes in the list
 * are passed on as OnToggleValuesChanged.
 */
namespace Client;

/// <summary>A small panel with a question and its answers. A state switches its object on and off, and reads what was chosen.</summary>
public abstract class DecisionPanel : Component
{
    private const float Width = 440, Padding = 22, LineHeight = 40;

    private Label _title = null!, _note = null!;

    public event Action? OnToggleValuesChanged;

    protected OptionList Options { get; private set; } = null!;

    public void SelectFirstToggle() => Options.FocusFirst();

    protected static T Build<T>(SceneObject parent, string name) where T : DecisionPanel, new() => SceneObject.New<T>(name, parent, view =>
    {
        view.Pin(bottom: 0, width: Width).Hidden().Object.Add<FocusArea>();
        Ui.Panel(view.Object, "Panel", panel =>
        {
            view._title = Ui.Text(panel, "", TextStyle.PanelName with { Color = Theme.Gold }).Pin(Padding, Padding, 14, height: LineHeight);
            view.Options = OptionList.Build(panel, Width - 2 * Padding, 56, 10).Pin(top: Padding + LineHeight);
            view._note = Ui.Text(panel, "", TextStyle.Bubble.Centred with { Color = Colors.GetColor(Colors.Endangered) })
                .Pin(Padding, Padding, bottom: 12, height: LineHeight);
        }).Stretch();
        view.Options.Changed += () => view.OnToggleValuesChanged?.Invoke();
    });

    /// <summary>All texts may be keys.</summary>
    protected void Show(string title, IReadOnlyList<string> answers, bool asSquares = false, string note = "")
    {
        _title.Say(title);
        _note.Say(note);
        Options.Setup(answers, asSquares);
        // Comes after Options.Setup, because that call gives the list its height. Two rows of 56
        // with a gap of 10 make 122, so the panel is 44 + 40 + 122 = 206 high, or 246 with a note.
        this.Size(height: 2 * Padding + LineHeight + Options.Rect!.SizeDelta.Y + (note.Length > 0 ? LineHeight : 0));
    }
}
