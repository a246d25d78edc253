namespace Workbench.Testers;

/// <summary>The plain page that the testers share: a title over one sheet.</summary>
internal static class TesterPage
{
    private const int LongestMessage = 4000;

    public static void Build<T>(string title, Action<T, SceneObject> fill) where T : Component, new() =>
        Ui.GameCanvas(title, CanvasOrder.Menus, area =>
        {
            Ui.Shade(area, Theme.Night);
            Ui.Page(area, page => page.Add<T>(tester =>
            {
                Ui.Text(page, title, TextStyle.Title).Box(64, 28, height: 72);
                Ui.Sheet(page, sheet => fill(tester, sheet), gap: Theme.WideGap).Box(64, 128, 1792, 888);
            }));
            area.Add<FocusHome>(home => home.First = area.GetInChildren<FocusArea>(inactive: true));
        });

    /// <summary>Takes the rest of the sheet, and shows what servers say as it is.</summary>
    public static Label MessageBox(SceneObject sheet)
    {
        var box = Ui.Scroll(sheet, lines => Ui.Text(lines, "", TextStyle.Fact with { Align = Align.UpperLeft }).Named("Message"))
            .Object.GetInChildren<Label>(inactive: true)!;
        box.Rich = false;
        return box;
    }

    /// <summary>A room's whole state is more than a label should lay out.</summary>
    public static string Shorten(string message) => message.Length > LongestMessage ? message[..LongestMessage] + "..." : message;
}
