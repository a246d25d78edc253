using System.Diagnostics;
using StbImageSharp;

namespace Client.Tests;

/// <summary>Starts the real program in a real window, as a player does.</summary>
public sealed class StartTests
{
    private static readonly string Program =
        Path.Combine(AppContext.BaseDirectory, OperatingSystem.IsWindows() ? "Skirmora.exe" : "Skirmora");
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(60);

    [Fact]
    public async Task The_game_draws_its_first_screen_and_ends_well_when_it_is_closed()
    {
        Assert.True(Engine.Screen.IsThere, "This test needs a screen; ./test brings a virtual one.");
        var folder = Directory.CreateDirectory(Path.Combine(AppContext.BaseDirectory, "pictures")).FullName;
        var picture = Path.Combine(folder, "start.png");
        File.Delete(picture);

        var start = new ProcessStartInfo(Program)
        {
            ArgumentList = { "--picture", picture },
            // Not the player's own settings, and a sound device that is silent but always there.
            Environment = { ["XDG_DATA_HOME"] = folder, ["ALSOFT_DRIVERS"] = "null" },
            RedirectStandardError = true,
        };
        using var game = Process.Start(start)!;
        var complaints = game.StandardError.ReadToEndAsync();
        try
        {
            var colors = 0;
            for (var waited = Stopwatch.StartNew(); colors < 20 && waited.Elapsed < Patience && !game.HasExited;)
            {
                await Task.Delay(100);
                colors = File.Exists(picture) ? CountColors(picture) : 0;
            }

            Assert.True(colors >= 20, game.HasExited
                ? $"The game ended: {await complaints}"
                : $"The first screen did not come; its picture has {colors} colors.");
            Close(game);
            using var patience = new CancellationTokenSource(Patience);
            await game.WaitForExitAsync(patience.Token);
            Assert.Equal("", await complaints);
            Assert.Equal(0, game.ExitCode);
        }
        finally
        {
            if (!game.HasExited)
                game.Kill();
        }
    }

    [Theory]
    [InlineData(0, "usage:", "--help")]
    [InlineData(2, "usage:", "--size", "99999x99999")]
    [InlineData(1, "screen does not answer")]
    public async Task A_start_without_a_window_says_why(int exitCode, string words, params string[] args)
    {
        if (exitCode == 1 && !OperatingSystem.IsLinux())
            return; // only here a screen can be named that is not there
        await StartInVain(exitCode, words, new(Program, args));
    }

    [Theory]
    [InlineData("libX11.so.6")]
    [InlineData("libXext.so.6")]
    public async Task Without_a_library_of_the_screen_the_game_names_the_package_that_brings_it(string missing)
    {
        if (!OperatingSystem.IsLinux())
            return;
        var folder = Directory.CreateTempSubdirectory("libraries").FullName;
        await File.WriteAllTextAsync(Path.Combine(folder, missing), "");
        // It would show the system's box, but lacks the library, too.
        var zenity = Path.Combine(folder, "zenity");
        await File.WriteAllTextAsync(zenity, "#!/bin/sh\n");
        File.SetUnixFileMode(zenity, UnixFileMode.UserRead | UnixFileMode.UserExecute);
        var path = $"{folder}:{Environment.GetEnvironmentVariable("PATH")}";
        await StartInVain(1, "libgl1", new(Program) { Environment = { ["LD_LIBRARY_PATH"] = folder, ["PATH"] = path } });
        Directory.Delete(folder, recursive: true);
    }

    private static async Task StartInVain(int exitCode, string words, ProcessStartInfo start)
    {
        start.Environment["DISPLAY"] = ":4999";
        start.Environment["WAYLAND_DISPLAY"] = "";
        start.Environment["XDG_DATA_HOME"] = AppContext.BaseDirectory;
        start.RedirectStandardError = start.RedirectStandardOutput = true;
        using var game = Process.Start(start)!;
        using var patience = new CancellationTokenSource(Patience);
        await game.WaitForExitAsync(patience.Token);

        Assert.Contains(words, await game.StandardOutput.ReadToEndAsync() + await game.StandardError.ReadToEndAsync());
        Assert.Equal(exitCode, game.ExitCode);
    }

    private static int CountColors(string picture)
    {
        var pixels = ImageResult.FromMemory(File.ReadAllBytes(picture), ColorComponents.RedGreenBlueAlpha).Data;
        var colors = new HashSet<int>();
        for (var i = 0; i < pixels.Length; i += 4)
            colors.Add(BitConverter.ToInt32(pixels, i));
        return colors.Count;
    }

    private static void Close(Process game)
    {
        if (OperatingSystem.IsWindows())
            game.CloseMainWindow();
        else
            using (var signal = Process.Start("/bin/sh", ["-c", $"kill -TERM {game.Id}"]))
                signal.WaitForExit();
    }
}
