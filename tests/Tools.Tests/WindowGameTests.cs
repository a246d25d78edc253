using SkiaSharp;

namespace Tools.Tests;

/// <summary>The real game in a window. Its pictures stay beside the tests, for people to look at.</summary>
public sealed class WindowGameTests
{
    [Fact]
    public void A_game_is_clicked_from_the_main_menu_through_its_fights_and_is_drawn()
    {
        Assert.True(Engine.Screen.IsThere, "This test needs a screen; ./test brings a virtual one.");
        var folder = Path.Combine(AppContext.BaseDirectory, "pictures");
        if (Directory.Exists(folder))
            Directory.Delete(folder, recursive: true);

        // A machine without loudspeakers would be told so, and that fails a clicked game.
        Environment.SetEnvironmentVariable("ALSOFT_DRIVERS", "null");
        var device = OperatingSystem.IsLinux() ? "system" : "mouse";
        var lines =
            ThisProgram.Run(["click-play", "--heroes", "Sinbad", "--against", "Medusa", "--device", device, "--out", folder]).ToList();

        Assert.True(lines is [.., var last] && last.StartsWith("games 1, failed 0"), string.Join('\n', lines));
        using var fight = SKBitmap.Decode(Directory.GetFiles(folder, "*FightState*.png")[0]);
        Assert.Equal((1280, 720), (fight.Width, fight.Height));
        Assert.True(fight.Pixels.Distinct().Count() > 10_000, "The picture of the fight is nearly empty.");
    }
}
