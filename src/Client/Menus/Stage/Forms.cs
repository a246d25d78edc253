namespace Client;

/// <summary>The two sheets that forms stand on, and the hero who stands beside them.</summary>
public static class Forms
{
    private static readonly Standard.Measures HostSize = Standard.Large with { Figure = 0.84f, Foot = 864 };

    /// <summary>Two columns that fill the body of the page up to the host.</summary>
    public static void Wide(SceneObject page, Action<SceneObject> left, Action<SceneObject> right, float height = 808)
    {
        var sheet = Ui.Area(page, "Form").At(724, 532, 1320, height);
        Ui.Picture(sheet, "Ground", "sheet", Color.White).Stretch(-Theme.ShadowMargin);
        Ui.Column(sheet, "Left", left).Box(40, 24, 604);
        Ui.Column(sheet, "Right", right).Box(676, 24, 604);
    }

    /// <summary>One column in the middle, as high as its rows.</summary>
    public static SceneObject Narrow(SceneObject page, Action<SceneObject> rows) => Ui.Sheet(page, rows).At(960, 532, 720);

    public static void Host(SceneObject page, PlayerCharacterType hero)
    {
        var standard = Standard.Build(page, 1640, HostSize, mirrored: true);
        standard.Show(hero);
        standard.Name.Hidden();
    }

    /// <summary>A control with its label above it.</summary>
    public static T Labelled<T>(SceneObject column, string label, Func<SceneObject, T> control)
    {
        Ui.Text(column, label, TextStyle.Body with { Font = "Label", Color = Theme.Gold, Align = Align.LowerLeft }).Size(height: 44);
        return control(column);
    }

    /// <summary>A row whose button shows a value and leads to where it is changed.</summary>
    public static CustomInteractabilityButton_core ValueRow(SceneObject column, string icon, string text, Action clicked) =>
        Ui.FormRow(column, icon, text, row =>
        {
            var button = Ui.Button(row, "", clicked: clicked, style: TextStyle.Body with { Font = "Label", OneLine = true }).Size(256, 52);
            button.Caption().Pin(left: 22, right: 40, top: 0, bottom: 0);
            Ui.Icon(button.Object, "next", 18, Theme.Gold).Pin(right: 16);
            return button;
        });
}
