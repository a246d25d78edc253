using Orvane.Logic;
using Orvane.Logic.Enums;
using Tools.Play;

namespace Tools.Commands;

/// <summary>Plays one whole game without a window.</summary>
public static class PlayCommand
{
    public static int Run(Arguments args)
    {
        var setting = new GameSetting(
            [.. args.Word(0, "The list of heroes").Split(',').Select(HeroNames.Parse)],
            MapNames.Parse(args.Word(1, "The map")),
            args.Number("--seed", 1),
            (args.Text("--players") ?? "random").Split(','));
        if (setting.Heroes.Count is not (2 or 4))
            throw new ArgumentsException("Two heroes play against each other, or four in two teams.");

        var content = ContentFolder.Find();
        GameRun run;
        try
        {
            run = new GameTrial(args).Run(setting, new GameMaker(content), args.Has("--log") ? Report : null);
        }
        catch (GameFaultException fault)
        {
            Console.Error.WriteLine(fault.Message);
            return CommandTable.Failed;
        }

        if (args.Has("--dump"))
            Console.WriteLine(StateText.Of(run.Game));
        Console.WriteLine($"winner {run.Result!.Value.winnerTeam}, turns {run.Game.CurrentRoundNumber}, "
            + $"steps {run.Game.Timeline.DoneActions.Count}, state {StateText.HashOf(run.Game)}");
        return CommandTable.Ok;

        Action Report(GameModel game) => new GameReport(game, new GameNames(TextTable.Load(content), game), Console.Out).Tell;
    }
}
