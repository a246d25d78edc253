using Orvane.AI;
using Tools.Play;

namespace Tools.Commands;

/// <summary>Tunes the weights of the evaluation: for each setting a tuned player meets an easy one, and his wins are counted.</summary>
public static class SweepCommand
{
    public static int Run(Arguments args)
    {
        var sweep = ParameterSweep.Find(args.Word(0, "The sweep"));
        List<PlayerCharacterType> heroes = [.. args.Word(1, "The list of heroes").Split(',').Select(TypedNames.ReadHero)];
        if (heroes.Count != 2)
            throw new ArgumentsException("A sweep takes two heroes, the tuned one first.");
        var map = TypedNames.ReadMap(args.Word(2, "The map"));
        var maker = new GameMaker(ContentFolder.Find());
        List<GameSetting> games = [.. Enumerable.Range(args.Number("--seed", 1), Math.Max(0, args.Number("--games", 100)))
            .Select(seed => new GameSetting(heroes, map, seed, ["test", "easy"]))];

        var folder = Directory.CreateDirectory(args.Text("--out") ?? "OptimizationSaves").FullName;
        var file = Path.Combine(folder, $"{sweep.FileStem}{DateTime.Now:_yyyy-MM-dd_HH-mm-ss_fffffff} {heroes[0]} vs {heroes[1]}.log");
        var settings = sweep.Settings.Take(args.Number("--steps", sweep.Settings.Count)).ToList();
        Write(sweep.Header);
        foreach (var (label, values) in settings)
            Write($"{label},{CountWins(games, maker, values)}");
        Console.WriteLine($"settings {settings.Count}, games {settings.Count * games.Count}, results in {file}");
        return ExitCode.Ok;

        // Line by line, so that a long run that is stopped leaves what it has found.
        void Write(string line)
        {
            Console.WriteLine(line);
            File.AppendAllLines(file, [line]);
        }
    }

    private static int CountWins(List<GameSetting> games, GameMaker maker, AIStaticValues values)
    {
        var wins = 0;
        GameMaker.ForEach(games, setting =>
        {
            var run = new GameRun(maker.Start(setting), [new ComputerPlayer { Values = values }, new ComputerPlayer()]);
            if (run.PlayToEnd().winnerTeam == 0)
                Interlocked.Increment(ref wins);
        });
        return wins;
    }
}
