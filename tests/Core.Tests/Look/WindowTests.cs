/*
 * Checks that a window needs no second frame to settle its layout and colours. It is built while
 * inactive, opened, and described as text by Seen after one frame, after two and after thirty-two;
 * the three descriptions must be equal.
 */
namespace Core.Tests;

public sealed class WindowTests : CoreTest
{
    [Fact]
    public void A_window_is_complete_in_the_frame_in_which_it_opens()
    {
        var window = Ui.Canvas("Window", 0, canvas =>
        {
            // Keeps the window closed while it is built, so that its first layout falls into the
            // frame of its opening.
            canvas.SetActive(false);
            Ui.Panel(canvas, "Panel", panel =>
            {
                panel.Rect!.SizeDelta = new(600, 500);
                Ui.Column(panel, "Content", column =>
                {
                    column.Rect!.Stretch(10, 10, 10, 10);
                    Ui.Text(column, "Title",
                        "A text that is so long that it needs two lines at least in such a narrow window, or even three of them");
                    Ui.List(column, "Lines", lines =>
                    {
                        // Thirty toggles are far more than a height of 250 can show, so the list
                        // has to settle its scrolled content in the same frame too.
                        for (var i = 0; i < 30; i++)
                            Ui.Toggle(lines, $"Saved game {i}");
                    }).Object.Size(height: 250);
                    Ui.Row(column, "Controls", row =>
                    {
                        Ui.Button(row, "OK").Object.Size(150, 48);
                        Ui.Slider(row, "Volume", 0.3f).Object.Size(0, 44, 1);
                        Ui.Dropdown(row, "Hero", "Sinbad", "Medusa").Object.Size(120, 48);
                    });
                    Ui.Field(column, "Your name").Text = "Ann";
                });
            });
        });
        // Puts the pointer into the corner, so that no control changes its tint by being pointed
        // at.
        ScriptedInput.MoveTo(Vector2.Zero);
        EngineHost.Step();
        window.SetActive(true);
        EngineHost.Step();
        var first = Seen(window);
        EngineHost.Step();
        Assert.Equal(first, Seen(window));
        EngineHost.Step(30);
        Assert.Equal(first, Seen(window));
    }

    /// <summary>
    /// Describes an object and, depth first, its active children, one line each. An inactive child
    /// is left out with all that is below it. Objects without a graphic leave the colours empty,
    /// but each one needs a Rect.
    /// </summary>
    private static string Seen(SceneObject o)
    {
        var graphic = o.Get<Graphic>();
        return $"{o.Name} {o.Rect!.Size} at {o.Place.Position} {graphic?.Color} {graphic?.Tint}\n"
            + string.Concat(o.Children.Where(child => child.ActiveSelf).Select(Seen));
    }
}
