namespace Workbench.Tests;

/// <summary>The window on its screen.</summary>
public sealed class RealScreenTests : RealWindowTest
{
    [RealWindowFact]
    public void It_starts_as_large_as_the_desktop_wants_everything() => Play("menu-parts", () =>
    {
        (string Told, float Scale)[] cases =
        [
            ("Xft.dpi:\t192", 2), ("*color: red\nXft.dpi: 144\n", 1.5f), ("Xft.dpi: 120", 1.25f), ("Xft.dpi: 96", 1),
            ("Xft.dpi: 0", 1), ("Xft.dpi: -192", 1), ("Xft.dpi: many", 1), ("Xft.dpi: 1e9", 1), ("Xft.dpi: NaN", 1), ("", 1),
        ];
        foreach (var (told, scale) in cases)
        {
            Device.Tell(told);
            EngineHost.StartWindow(new WindowOptions { Width = 800, Height = 500, GrowsWithScreen = true });
            Assert.Equal((told, scale, (int)(800 * scale), (int)(500 * scale)), (told, Screen.Scale, Screen.Width, Screen.Height));
        }
    });
}
