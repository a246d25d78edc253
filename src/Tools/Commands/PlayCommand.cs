/*
 * Plays one game to its end, or with --until to a given step, starting from a setting or from a
 * saved game. The setting is read after the save is loaded, because a save supplies heroes, map
 * and seed itself. The same deciders play and are asked for their fallbacks afterwards. Results go
 * to standard output, faults and fallbacks to the error stream.
 */
using Client;
using Core;
using Engine;
using Orvane.AI;
using Orvane.Managers;

namespace Tools;

/// <summary>Plays one whole game without a window.</summary>
public static class PlayCommand
{
    public static int Run(Arguments args)
    {
        var content = ContentFolder.Find();
        var saved = args.Text("--from") is { } file ? GameModelSaveLoad.LoadGameModel(file, args.Number("--back", 0)) : null;
        var setting = ReadSetting(args, saved);
        var game = saved ?? new GameMaker(content).Start(setting);
        var deciders = setting.GetDeciders();
        var trial = new GameTrial(args);
        try
        {
            // This way out comes before the dump, the fallbacks and the winner's line, so those
            // options have no effect together with --until.
            if (args.Has("--until"))
                return PlayUntil(args.Number("--until", 0), new GameRun(game, deciders, Watch()), setting);
            var result = trial.Run(game, deciders, Watch());
            var fallbacks = deciders.OfType<ComputerPlayer>().SelectMany(computer => computer.Fallbacks).ToList();
            // A fallback without steps is shown at step 0.
            foreach (var move in fallbacks)
                Console.Error.WriteLine($"{move.Fallback} answered at step {(move.Steps is [var first, ..] ? first : 0)}: {move.Fault}");
            GameModelSaveLoad.ReportFallbacks(deciders.OfType<ComputerPlayer>(), setting.Command, Console.Error);
            if (args.Has("--dump"))
                Console.WriteLine(StateText.Of(game));
            Console.WriteLine($"winner {result.winnerTeam}, turns {game.CurrentRoundNumber}, "
                + $"steps {game.Timeline.DoneActions.Count}, state {StateText.HashOf(game)}");
            // A game that was finished still counts as failed if a computer player had to fall
            // back.
            return fallbacks.Count == 0 ? ExitCode.Ok : ExitCode.Failed;
        }
        catch (GameFaultException fault)
        {
            // The report carries the setting's command plus the trial's options. Exceptions of
            // other types are not caught here.
            Console.Error.WriteLine(GameModelSaveLoad.Report(game, fault, setting.Command + trial.Options));
            return ExitCode.Failed;
        }

        // One watcher at most: --log wins over --autosave, and without either there is none. The
        // autosave folder is made when this is called, before the first step.
        Action? Watch() => args.Has("--log") ? new GameReport(game, new GameNames(TextTable.Load(content), game), Console.Out).Tell
            : args.Text("--autosave") is { } folder ? Autosave(folder, game)
            : null;
    }

    /// <param name="saved">Knows its heroes, its map and its seed itself.</param>
    private static GameSetting ReadSetting(Arguments args, GameModel? saved)
    {
        // The players come from the arguments even for a saved game, so it can be played on by
        // other deciders.
        var players = (args.Text("--players") ?? "random").Split(',');
        if (saved is not null)
            return new GameSetting([.. saved.Players.Select(player => player.PlayerCharacterType)], saved.MapType,
                saved.Randomizer.TimeSeed, players);
        List<PlayerCharacterType> heroes = [.. args.Word(0, "The list of heroes").Split(',').Select(TypedNames.ReadHero)];
        // The map is read only once the number of heroes is right, so three heroes and a wrong map
        // give the message about the heroes.
        return heroes.Count is 2 or 4
            ? new GameSetting(heroes, TypedNames.ReadMap(args.Word(1, "The map")), args.Number("--seed", 1), players)
            : throw new ArgumentsException("Two heroes play against each other, or four in two teams.");
    }

    /// <summary>Stops at a step and saves the game there, to be thought about or played on.</summary>
    private static int PlayUntil(int step, GameRun run, GameSetting setting)
    {
        // The count is compared between steps, and a game that ends earlier stops the loop too. A
        // loaded game already at or past the step is saved without a move.
        while (run.Result is null && run.Game.Timeline.DoneActions.Count < step)
            run.Step();
        Console.WriteLine(
            $"steps {run.Game.Timeline.DoneActions.Count}, the game is in {GameModelSaveLoad.SaveGameModel(run.Game, setting.Command)}");
        return ExitCode.Ok;
    }

    /// <summary>Saves the game after each answer as the window does.</summary>
    private static Action Autosave(string folder, GameModel game)
    {
        try
        {
            // CreateDirectory also takes a folder that exists, and FullName makes the path
            // absolute. App.DataFolder is static, so the setting holds for the whole process.
            App.DataFolder = Directory.CreateDirectory(folder).FullName;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            throw new ArgumentsException($"The folder {folder} can't be made: {e.Message}");
        }

        var games = new SavedGamesManager();
        return () =>
        {
            games.SaveLocalGameModel(game);
            SaveDataHandler_core.SaveAllBytesArrayFromBuffer();
        };
    }
}
