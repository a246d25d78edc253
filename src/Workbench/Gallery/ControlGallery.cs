/*
 * Builds the left half of the gallery: a table of controls in each selection state, a block of
 * controls that can be used, and the race of ControlMotion beneath. AllStates gives Line one
 * factory for each kind of control, and Line calls it once for each entry of States, so the same
 * array sets the columns of the header and of every row. Values and Choices fill the live block,
 * where ShowsValue keeps a label in step with its slider.
 */
namespace Workbench;

/// <summary>Every control in every state, and things that move.</summary>
internal static class ControlGallery
{
    private static readonly SelectionState[] States = Enum.GetValues<SelectionState>();

    public static void Build() => Ui.Canvas("Controls", 10, canvas =>
        Ui.Panel(canvas, "Panel", panel =>
        {
            // Both anchors lie on the vertical middle line, so the offsets count from there: from
            // -936 to -12 makes a panel 924 wide that ends 12 left of the middle, with 24 free
            // above and below.
            var rect = panel.Rect!;
            rect.AnchorMin = new(0.5f, 0);
            rect.AnchorMax = new(0.5f, 1);
            rect.OffsetMin = new(-936, 24);
            rect.OffsetMax = new(-12, -24);
            Ui.Column(panel, "Content", content =>
            {
                content.Rect!.Stretch(28, 20, 28, 20);
                Ui.Text(content, "Title", "Controls", Theme.TitleSize, "Title");
                AllStates(content);
                Ui.Row(content, "Live", live =>
                {
                    live.Get<LinearGroup>()!.Align = Align.UpperLeft;
                    Values(live);
                    Choices(live);
                }, gap: Theme.WideGap);
                ControlMotion.Build(content);
            }, gap: 20);
        }));

    /// <summary>A table: a row for each kind of control, a column for each state.</summary>
    private static void AllStates(SceneObject parent) => Ui.Column(parent, "States", table =>
    {
        Ui.Row(table, "Names", row =>
        {
            foreach (var state in States)
                Cell(Ui.Text(row, "Name", state.ToString(), Theme.SmallSize, "Label", Theme.Quiet, Align.MiddleCentre).Object);
        });
        // The rows come from the enum, so a new ButtonKind gets its row without a change here.
        foreach (var kind in Enum.GetValues<ButtonKind>())
            Line(table, kind + " button", (row, state) => Ui.Button(row, kind.ToString(), kind).Named(state));
        Line(table, "Box", (row, state) => Ui.Toggle(row, "Box", on: true).Named(state));
        Line(table, "Field", (row, state) => Ui.Field(row, "Text").Named(state));
        Line(table, "Drop-down", (row, state) => Ui.Dropdown(row, state, "Choice"));
        Line(table, "Slider", (row, state) => Ui.Slider(row, state, 0.6f));
    });

    /// <summary>
    /// Makes one row of the table. The factory gets the state's name, to use as the object's name
    /// or its text. Disabled is reached through Interactable; the states between are only painted,
    /// by tinting the target graphic with the control's own colour for that state.
    /// </summary>
    private static void Line(SceneObject table, string name, Func<SceneObject, string, Control> make) => Ui.Row(table, name, row =>
    {
        foreach (var state in States)
        {
            var control = make(row, state.ToString());
            Cell(control.Object);
            control.Interactable = state != SelectionState.Disabled;
            if (state is SelectionState.Normal or SelectionState.Disabled)
                continue;
            // Shown as if it were in this state.
            control.Transition = Transition.None;
            control.TargetGraphic!.Tint = control.Colors.Of(state);
        }
    });

    /// <summary>
    /// Asking for no width and an equal share of the row keeps the cells under their headings,
    /// however long their texts are. The height is the control's own preferred one, or -1 where it
    /// has no layout element.
    /// </summary>
    private static void Cell(SceneObject o) => o.Size(width: 0, height: o.Get<LayoutElement>()?.PreferredHeight ?? -1, flexible: 1);

    private static void Values(SceneObject parent) => Ui.Column(parent, "Values", column =>
    {
        column.Size(width: 0, flexible: 1);
        Ui.Field(column, "Your name").Named("Name").Limit = 40;
        Ui.Dropdown(column, "Hero", "Sinbad", "Medusa", "King Arthur", "Little Red", "Dracula", "Invisible Man", "Bigfoot", "Robin Hood",
            "Sherlock Holmes", "Alice", "Beowulf", "Jekyll and Hyde");
        Ui.Field(column, "Password", type: ContentType.Password);
        Ui.Row(column, "Volume", row =>
        {
            // The label is made first because ShowsValue needs it, and each ToFirst then moves a
            // later object to the front: the row reads icon, slider, amount. The text must match
            // the slider's start value of 60, as it is rewritten only when the value changes.
            var amount = Ui.Text(row, "Amount", "60 %", align: Align.MiddleRight);
            amount.Object.Size(width: 70);
            var slider = Ui.Slider(row, "Slider", 60, 0, 100, whole: true);
            slider.Object.Size(0, 44, 1).ToFirst();
            Ui.Icon(row, "speaker", 28).Object.ToFirst();
            slider.Object.Add<ShowsValue>(s => s.Label = amount);
        });
    });

    private static void Choices(SceneObject parent)
    {
        Ui.Column(parent, "Choices", column =>
        {
            column.Size(width: 0, flexible: 0.8f);
            // Only the three difficulties share the group; Music and Hints stay independent of it
            // and of each other.
            var group = column.Add<ToggleGroup>();
            Ui.Toggle(column, "Easy", group: group);
            Ui.Toggle(column, "Medium", on: true, group);
            Ui.Toggle(column, "Hard", group: group);
            Ui.Toggle(column, "Music", on: true);
            Ui.Toggle(column, "Hints");
        }, gap: 2);
        Ui.List(parent, "List", lines =>
        {
            // Thirty lines in a height of 228 would leave less than 8 for each, so the list holds
            // more than it can show at once.
            for (var i = 1; i <= 30; i++)
                Ui.Toggle(lines, $"Saved game {i}");
        }).Object.Size(width: 0, height: 228, flexible: 1.1f);
    }

    /// <summary>Writes the value of the slider on its object into a label.</summary>
    private sealed class ShowsValue : Component
    {
        [Configured] public Label? Label { get; set; }

        protected override void Created() => Object.Get<Slider>()!.Changed += value => Label!.Text = $"{value} %";
    }
}
