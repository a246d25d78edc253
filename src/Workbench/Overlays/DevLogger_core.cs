/*
 * Builds its own canvas at the highest order, with a button that opens the log panel and a panel
 * that holds a closing button, a row of developer buttons and a scrolling list. Button clicks go
 * to SwitchToState or Select, and both end in ShowLines, which copies the logger's lines into
 * label rows. While the panel is open, EveryFrame calls ShowLines again, so new lines appear
 * without a click. CreateDevLogger must have built the button, title and list before a state is
 * set.
 */
namespace Workbench;

/// <summary>Shows the lines that the logger keeps, over whatever scene is open: all of them, or those of one developer.</summary>
public sealed class DevLogger_core : Component
{
    public enum DevLoggerViewState { Hidden = 0, SingleButton = 1, DisplayingLogs = 2 }

    // In hundredths of an inch.
    private const float StandardButtonWidth_c = 90, StandardButtonHeight_c = 40, StandardLabelHeight_c = 66, StandardPadding_c = 15,
        SmallPadding_c = 5, ScrollAreaWidth_c = 400;

    private static readonly TextStyle Words = TextStyle.Body with { Size = 16, MinSize = 10 };
    private static readonly Color Ground = new(0.1f, 0.1f, 0.1f, 0.95f);

    private DevLoggerViewState _devLoggerViewState;
    private TestingDeveloper _selectedDeveloper;
    private SceneObject _showButton = null!, _logs = null!;
    private Label _title = null!;
    private ScrollView _list = null!;
    private IReadOnlyList<string> _shown = [];

    /// <summary>From now on the logger keeps every line.</summary>
    public static DevLogger_core CreateDevLogger()
    {
        DebugLogger_core.SavingLogsMode = SaveLogsMode_core.ALL;
        return SceneObject.New<DevLogger_core>("Log Viewer", null, viewer =>
        {
            viewer.Object.Add<Canvas>(canvas => canvas.Order = short.MaxValue);
            viewer._showButton = viewer.AddMainButton(viewer.Object, "Show Logs", DevLoggerViewState.DisplayingLogs);
            viewer._logs = Ui.Area(viewer.Object, "Logs", viewer.BuildLogs);
            // Comes last because SwitchToState uses both the button and the panel made above.
            viewer.SwitchToState(DevLoggerViewState.SingleButton);
        });
    }

    public void SwitchToState(DevLoggerViewState state)
    {
        _devLoggerViewState = state;
        _showButton.SetActive(state == DevLoggerViewState.SingleButton);
        _logs.SetActive(state == DevLoggerViewState.DisplayingLogs);
        // Nothing is refreshed while the panel is hidden, so opening it selects the same developer
        // again to catch up.
        if (state == DevLoggerViewState.DisplayingLogs)
            Select(_selectedDeveloper);
    }

    protected override void EveryFrame()
    {
        if (_devLoggerViewState == DevLoggerViewState.DisplayingLogs)
            ShowLines();
    }

    protected override void RectangleChanged() => FollowScreen();

    protected override void FirstFrame() => FollowScreen();

    /// <summary>
    /// Makes one canvas unit a hundredth of an inch: 1920 pixels at 96 dots an inch give 1920 * 100
    /// / 96 = 2000 units. Where the density is unknown, a unit is one pixel.
    /// </summary>
    private void FollowScreen() => Object.Get<Canvas>()!.ReferenceResolution =
        new Vector2(Screen.Width, Screen.Height) * (Screen.Dpi > 0 ? 100 / Screen.Dpi : 1);

    private static SceneObject AddButton(SceneObject parent, string text, Action clicked) => Ui.Pressable(parent, text, clicked, button =>
    {
        Ui.Picture(button.Object, "Ground", "", Theme.RowGround).CatchesPointer = true;
        Ui.Text(button.Object, text, Words.Centred).Stretch();
    }).Object;

    private SceneObject AddMainButton(SceneObject parent, string text, DevLoggerViewState next) => AddButton(parent, text, () =>
    {
        SwitchToState(next);
        EngineLog.Write(LogKind.Note, "You clicked the button!");
    }).Pin(right: StandardPadding_c, top: 2 * StandardPadding_c, width: StandardButtonWidth_c, height: StandardButtonHeight_c);

    private void BuildLogs(SceneObject logs)
    {
        // The main button spans 30 to 70 from the top, so one more padding puts this row at 3 * 15
        // + 40 = 85.
        const float developersTop = 3 * StandardPadding_c + StandardButtonHeight_c;
        AddMainButton(logs, "Hide Logs", DevLoggerViewState.SingleButton);
        Ui.Area(logs, "Developers", row =>
        {
            // Buttons stand 90 + 5 units apart, so the third begins at 190.
            foreach (var (index, developer) in Enum.GetValues<TestingDeveloper>().Index())
                AddButton(row, $"{developer}", () => Select(developer))
                    .Box(index * (StandardButtonWidth_c + SmallPadding_c), 0, StandardButtonWidth_c, StandardButtonHeight_c);
        }).Pin(right: StandardPadding_c, top: developersTop, width: ScrollAreaWidth_c, height: StandardButtonHeight_c);
        Ui.Column(logs, "Box", box =>
        {
            Ui.Picture(box, "Ground", "", Ground).Stretch();
            _title = Ui.Text(box, "", Words.Centred);
            _list = Ui.Scroll(box, _ => { }, SmallPadding_c);
        }, SmallPadding_c, SmallPadding_c).Pin(right: StandardPadding_c, top: developersTop + StandardButtonHeight_c + StandardPadding_c,
            bottom: 2 * StandardPadding_c, width: ScrollAreaWidth_c);
    }

    private void Select(TestingDeveloper developer)
    {
        _selectedDeveloper = developer;
        _title.Text = $"Selected Developer: {developer}";
        ShowLines();
        // Waits for the end of the frame, so the scroll position is set after ShowLines has
        // changed the rows.
        this.AtEndOfFrame(() => _list.Normalized = Vector2.Zero);
    }

    private void ShowLines()
    {
        var lines = DebugLogger_core.GetLogs((int)_selectedDeveloper);
        // Runs each frame while the panel is open, so an unchanged list leaves the labels
        // untouched.
        if (lines.SequenceEqual(_shown))
            return;
        _shown = lines;
        var rows = _list.Content!.Object;
        // Rows are added but never removed. If eight lines were shown and the next developer has
        // three, rows 3 to 7 are emptied and switched off, ready for reuse.
        while (rows.Children.Count < lines.Count)
            Ui.Text(rows, "", Words).Size(height: StandardLabelHeight_c);
        foreach (var (index, row) in rows.Children.Index())
        {
            row.SetActive(index < lines.Count);
            row.Get<Label>()!.SayAsItIs(lines.ElementAtOrDefault(index) ?? "");
        }
    }
}
