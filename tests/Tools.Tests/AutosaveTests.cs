/*
 * Starts pairs of game programs that save into one folder, kills them at a chosen moment and
 * checks that a whole game can still be loaded. PlayAndKill runs one program from start to kill;
 * the test then reads the folder through SavedGamesManager.
 */
using System.Diagnostics;
using Engine;
using Orvane.Managers;

namespace Tools.Tests;

/// <summary>Games that are played and saved by a program of their own, which is killed at any moment.</summary>
[Collection(nameof(GameCommandTests))]
public sealed class AutosaveTests : ClientFixture
{
    private readonly string _folder = Directory.CreateTempSubdirectory("saves-").FullName;

    public AutosaveTests()
    {
        App.DataFolder = _folder;
    }

    [Fact]
    public void Programs_that_are_killed_while_they_save_into_one_folder_lose_no_game()
    {
        var chance = new Random(1);
        for (var i = 0; i < 5; i++)
        {
            // Both programs of a round get the same delay, and the fixed seed repeats the delays
            // in each run.
            var savingFor = chance.Next(100);
            Parallel.For(0, 2, program => PlayAndKill(seed: 2 * i + program, savingFor));
            var games = new SavedGamesManager();
            Assert.True(games.IsAnyLocalGameSaved);
            var record = games.GetLastLocalSavedGameData()!;
            var game = Assert.IsType<GameModel>(games.GetLastLocalSavedGameModel());
            Assert.Equal(game.Timeline.GetFirstExpected() is EndGameEAD, record.IsFinished);
            Assert.Empty(Directory.GetFiles(_folder, "*damaged*"));
        }
    }

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(_folder, true);
    }

    private void PlayAndKill(int seed, int savingFor)
    {
        var started = DateTime.UtcNow;
        var save = Path.Combine(_folder, "SAVE_00.gam");
        var start = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, OperatingSystem.IsWindows() ? "Tools.exe" : "Tools"),
            ["play", "Sinbad,Medusa", "Sarpedon", "--seed", $"{seed}", "--autosave", _folder])
        { RedirectStandardOutput = true };
        using var game = Process.Start(start)!;
        // Waits for a save newer than this start, since later rounds find an old one. A missing
        // file has a date far in the past, so it keeps the loop going too.
        while (File.GetLastWriteTimeUtc(save) < started && !game.HasExited && DateTime.UtcNow - started < TimeSpan.FromSeconds(60))
            Thread.Sleep(1);
        Thread.Sleep(savingFor);
        game.Kill();
        game.WaitForExit();
    }
}
