using Client;
using Core;
using Engine;
using Orvane.Managers;
using Tools.Play;

namespace Tools.Commands;

/// <summary>Plays one whole game without a window.</summary>
public static class PlayCommand
{
    public static int Run(Arguments args)
    {
        var setting = new GameSetting(
            [.. args.Word(0, "The list of heroes").Split(',').Select(TypedNames.ReadHero)],
            TypedNames.ReadMap(args.Word(1, "The map")),
            args.Number("--seed", 1),
            (args.Text("--players") ?? "random").Split(','));
        if (setting.Heroes.Count is not (2 or 4))
            throw new ArgumentsException("Two heroes play against each other, or four in two teams.");

        var content = ContentFolder.Find();
        GameRun run;
        try
        {
            run = new GameTrial(args).Run(setting, new GameMaker(content), Watch());
        }
        catch (GameFaultException fault)
        {
            Console.Error.WriteLine(fault.Message);
            return ExitCode.Failed;
        }

        if (args.Has("--dump"))
            Console.WriteLine(StateText.Of(run.Game));
        Console.WriteLine($"winner {run.Result!.Value.winnerTeam}, turns {run.Game.CurrentRoundNumber}, "
            + $"steps {run.Game.Timeline.DoneActions.Count}, state {StateText.HashOf(run.Game)}");
        return ExitCode.Ok;

        Func<GameModel, Action>? Watch() =>
            args.Has("--log") ? Report : args.Text("--autosave") is { } folder ? game => Autosave(folder, game) : null;

        Action Report(GameModel game) => new GameReport(game, new GameNames(TextTable.Load(content), game), Console.Out).Tell;
    }

    /// <summary>Saves the game after each answer as the window does.</summary>
    private static Action Autosave(string folder, GameModel game)
    {
        App.DataFolder = Directory.CreateDirectory(folder).FullName;
        var games = new SavedGamesManager();
        return () =>
        {
            games.SaveLocalGameModel(game);
            SaveDataHandler_core.SaveAllBytesArrayFromBuffer();
        };
    }
}
