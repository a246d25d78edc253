/*
 * Shows three windows under one manager, with buttons that ask for them by index. The manager's
 * own list is shared with the bar and with each window, and it is filled last. The buttons
 * therefore look a window up at the click, never while they are built.
 */
namespace Workbench;

/// <summary>Three windows that displace one another. The game "needs" the first, so that one is only ever put aside.</summary>
public static class WindowsScene
{
    public static void Build() => Ui.GameCanvas("Windows", CanvasOrder.Windows, canvas =>
    {
        Ui.Shade(canvas, Color.Hex("3A5A48"));
        var manager = canvas.Add<ViewControllersManager_core>();
        var windows = manager.viewControllers;
        var bar = Ui.Row(canvas, row => AddOpeners(row, windows)).Named("Bar").Pin(bottom: 40);
        canvas.Add<FocusHome>(home => home.First = bar.Add<FocusArea>());
        // The windows are added in the order of Names, which keeps each index in step with its
        // button: 0 is Question, 1 Cards, 2 Hero.
        windows.AddRange(Names.Select(name => Sample.Build(canvas, name, windows)));
        manager.GetViewControllerThatShouldBeActiveNow += () => windows[0];
        // Opens the first window after the canvas is complete.
        MainThread.Post(() => windows[0].RequestOpening());
    });

    private static string[] Names => ["Question", "Cards", "Hero"];

    private static void AddOpeners(SceneObject row, List<ViewController> windows)
    {
        // Index and name are new in each round, so every click handler keeps its own.
        foreach (var (index, name) in Names.Index())
            Ui.Button(row, name, clicked: () => windows[index].RequestOpening(), style: TextStyle.GameButton).Named($"Open {name}");
    }

    private sealed class Sample : ViewController
    {
        public static Sample Build(SceneObject parent, string name, List<ViewController> windows) =>
            Ui.Window<Sample>(parent, (window, body) =>
        {
            Ui.Panel(body, panel =>
            {
                Ui.TitleRibbon(panel, name);
                Ui.Text(panel, "Open another window, or put this one aside.", TextStyle.Hint).MinHeight(100);
                Ui.Row(panel, row => AddOpeners(row, windows));
            }, padding: 40).Middle();
            Ui.ViewBoardButton(body, window);
        }).Named(name);

        /// <summary>
        /// The content is fixed once built, so there is nothing to refresh.
        /// </summary>
        public override void Refresh(bool animating = true) { }
    }
}
