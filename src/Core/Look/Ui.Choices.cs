namespace Core;

// Boxes to tick, options, tabs, and the rows of a form.
public static partial class Ui
{
    /// <summary>A box with a text beside it: square for a choice of its own, round for one of a group.</summary>
    public static CustomInteractabilityToggle_core Toggle(SceneObject parent, string text, bool on = false, ToggleGroup? group = null,
        Action<bool>? changed = null) =>
        Switch(parent, NameFor(text, "Toggle"), on, group, changed, toggle =>
        {
            var o = Arrange(toggle.Object, Axis.X, 14, new Padding(6), Align.MiddleLeft);
            ElementOf(o).MinHeight = 48;
            toggle.TargetGraphic = Light(o, "plate");
            toggle.Checkmark = TickBox(o, round: group is not null, 34);
            Text(o, text, TextStyle.Body);
        });

    /// <summary>A row of a window that asks: dark with an empty ring, cream with a tick when chosen. Its text may hold pictures.</summary>
    public static CustomInteractabilityToggle_core Option(SceneObject parent, string text, ToggleGroup? group = null, float height = 88,
        Action<bool>? changed = null) =>
        Choice(parent, NameFor(text, "Option"), group, (option, looks) =>
        {
            var ring = Math.Min(40, height * 0.6f);
            Arrange(option.Size(height: height).MinWidth(240), Axis.X, ring / 2, Sides(height * 0.27f), Align.MiddleLeft);
            var disc = Picture(option, "Disc", "disc-large", Theme.Ink).InLine(ring, ring).Object;
            looks.Add(Picture(disc, "Ring", "ring", Theme.Quiet), Theme.Quiet, Theme.Quiet.WithAlpha(0));
            looks.Add(Icon(disc, "check-mark", ring * 0.62f, Theme.BrightOlive));
            looks.Add(IconText(option, text, TextStyle.Option), Theme.Cream, Theme.Ink);
        }, changed);

    /// <summary>A plate that is marked like an option, with any content; the builder adds what changes color with it.</summary>
    public static CustomInteractabilityToggle_core Choice(SceneObject parent, string name, ToggleGroup? group,
        Action<SceneObject, TwoLooks> build, Action<bool>? changed = null) =>
        Switch(parent, name, false, group, changed, toggle =>
        {
            var o = toggle.Object;
            var looks = o.Add<TwoLooks>(l => l.When = () => toggle.IsOn);
            looks.Add(Picture(o, "Glow", "glow", Theme.Scheme.WithAlpha(0.6f)).Stretch(-Theme.ShadowMargin - 3));
            looks.Add(Plate(o), Theme.OptionGround, Theme.Cream);
            looks.Add(Picture(o, "Frame", "frame", Color.White), Theme.FrameGrey, Theme.FrameGrey.WithAlpha(0));
            toggle.TargetGraphic = Light(o, "plate");
            build(o, looks);
        });

    /// <summary>A toggle with a look of its own. All of its rectangle can be clicked.</summary>
    public static CustomInteractabilityToggle_core Switch(SceneObject parent, string name, bool on, ToggleGroup? group,
        Action<bool>? changed, Action<CustomInteractabilityToggle_core> build) =>
        Control<CustomInteractabilityToggle_core>(parent, name, toggle =>
        {
            toggle.Object.Add<PressFeel>(feel => feel.Depth = 0.015f);
            toggle.Group = group;
            build(toggle);
            toggle.SetQuietly(on);
            toggle.Changed += changed;
        });

    /// <summary>A dark bar whose open tab is a paper plate; the first one is open. The shoulder buttons leaf through it.</summary>
    public static TabsListView Tabs(SceneObject parent, IReadOnlyList<string> texts, Action<int>? changed = null, float width = 244,
        float height = 60, TextStyle? style = null) =>
        SceneObject.New<TabsListView>("Tabs", parent, tabs =>
        {
            var bar = Arrange(tabs.Object, Axis.X, gap: 0, new Padding(4));
            bar.Size(height: height, flexible: 0).Add<TabKeys>();
            Plate(bar, Theme.RowGround);
            Picture(bar, "Frame", "frame", Theme.FrameGrey);
            tabs.tabs.AddRange(texts.Select(text => Tab(bar, text, width, height - 8, style ?? TextStyle.Button)));
            tabs.ClickOnTab(0);
            tabs.OnTabChaged += changed;
            GamepadButtonIcon.Build(bar, ActionType.PrevTab).Pin(left: -52);
            GamepadButtonIcon.Build(bar, ActionType.NextTab).Pin(right: -52);
        });

    /// <summary>A row of a form: gold icon, text, and at its right end the control that is built. The focus takes all of it.</summary>
    public static T FormRow<T>(SceneObject parent, string icon, string text, Func<SceneObject, T> control) where T : Control
    {
        var row = Row(parent, NameFor(text, "Row"), o =>
        {
            FormRowLook(o, icon, text);
            control(o).Object.Get<FocusCorners>()?.Around = o.Rect;
        });
        return row.GetInChildren<T>(inactive: true)!;
    }

    /// <summary>A row of a form with a box at its right end; a click anywhere on it counts.</summary>
    public static CustomInteractabilityToggle_core FormToggle(SceneObject parent, string icon, string text, bool on = false,
        Action<bool>? changed = null) =>
        Switch(parent, NameFor(text, "Toggle"), on, null, changed, toggle =>
        {
            var o = Arrange(toggle.Object, Axis.X);
            FormRowLook(o, icon, text);
            toggle.TargetGraphic = Light(o, "plate");
            toggle.Checkmark = TickBox(o, round: false, 40);
        });

    private static void FormRowLook(SceneObject row, string icon, string text)
    {
        var group = row.Size(height: 88).Get<LinearGroup>()!;
        group.Padding = Sides(24);
        group.Spacing = 20;
        Picture(row, "Ground", "plate", Theme.RowGround);
        Icon(row, icon, 36, Theme.Gold);
        Text(row, text, TextStyle.Body).Size(height: 80).Flexible();
    }

    private static Image TickBox(SceneObject row, bool round, float size)
    {
        var box = Picture(row, "Box", round ? "disc" : "box", round ? Theme.Ink : Color.White).InLine(size, size).Object;
        if (round)
            Picture(box, "Frame", "ring", Theme.Quiet);
        return Picture(box, "Mark", round ? "disc" : "icon-check-mark", Theme.BrightOlive).Stretch(round ? 9 : 4);
    }

    private static TabElement Tab(SceneObject bar, string text, float width, float height, TextStyle style)
    {
        var button = Pressable(bar, NameFor(text, "Tab"), null, b =>
        {
            var o = Arrange(b.Size(width, height).Object, Axis.X, padding: Sides(12));
            var tab = o.Add<TabElement>();
            tab.button = b;
            tab.layoutElement = ElementOf(o);
            var looks = o.Add<TwoLooks>(l => l.When = () => !tab.Folded);
            looks.Add(Picture(o, "Plate", "plate", Theme.Paper));
            b.TargetGraphic = Light(o, "plate");
            looks.Add(Text(o, text, style with { Outline = 0 }), Theme.Cream, Theme.Ink);
        });
        return button.Object.Get<TabElement>()!;
    }
}
