/*
 * Plays the same list of games once for each setting of a parameter sweep and writes the wins of
 * the first hero, who plays with the values of that setting. Run reads the sweep, heroes and map,
 * and CountWins plays the games of one setting. Each line goes both to the console and to a log
 * file named after the sweep, the time and the heroes.
 */
using Orvane.AI;

namespace Tools;

/// <summary>Tunes the weights of the evaluation: for each setting a tuned player meets an easy one, and his wins are counted.</summary>
public static class SweepCommand
{
    public static int Run(Arguments args)
    {
        // Negative numbers for the start, the steps or the games count as 0.
        var fromStep = Math.Max(0, args.Number("--from", 0));
        var sweep = ParameterSweep.Find(args.Word(0, "The sweep"), fromStep, Math.Max(0, args.Number("--steps", 20)));
        List<PlayerCharacterType> heroes = [.. args.Word(1, "The list of heroes").Split(',').Select(TypedNames.ReadHero)];
        if (heroes.Count != 2)
            throw new ArgumentsException("A sweep takes two heroes, the tuned one first.");
        var map = TypedNames.ReadMap(args.Word(2, "The map"));
        var maker = new GameMaker(ContentFolder.Find());
        var seed = args.Number("--seed", 1);
        List<GameSetting> games = [.. Enumerable.Range(seed, Math.Max(0, args.Number("--games", 100)))
            .Select(number => new GameSetting(heroes, map, GameSetting.SeedOf(number), ["test", "easy"]))];

        var folder = Directory.CreateDirectory(args.Text("--out") ?? "OptimizationSaves").FullName;
        var file = Path.Combine(folder, $"{sweep.FileStem}{DateTime.Now:_yyyy-MM-dd_HH-mm-ss_fffffff} {heroes[0]} vs {heroes[1]}.log");
        var settings = sweep.Settings;
        Write(sweep.Header);
        foreach (var (index, (label, values)) in settings.Index())
        {
            // Narrows the sweep to this one setting for a repeat: with --from 5, the setting at
            // index 2 gets --from 7 --steps 1.
            var command = $"sweep {string.Join(' ', args.Words)} --from {fromStep + index} --steps 1 --games 1";
            Write($"{label},{CountWins(games, maker, values, command, seed)}");
        }

        Console.WriteLine($"settings {settings.Count}, games {settings.Count * games.Count}, results in {file}");
        return ExitCode.Ok;

        // Line by line, so that a long run that is stopped leaves what it has found.
        void Write(string line)
        {
            Console.WriteLine(line);
            File.AppendAllLines(file, [line]);
        }
    }

    private static int CountWins(List<GameSetting> games, GameMaker maker, AIStaticValues values, string command, int seed)
    {
        var wins = 0;
        GameMaker.ForEach(games, setting =>
        {
            // The weights belong to the hero, whoever plays him.
            var weights = setting.Heroes[0] == setting.Heroes[1] ? values.OptimizationValues : null;
            // When both heroes are the same, the easy player gets the tuned weights too, and the
            // two differ only in their other values. Otherwise his weights are null.
            var easy = AIStaticValues.For(PlayerType.AIEasy) with { OptimizationValues = weights };
            ComputerPlayer[] players = [new() { Values = values }, new() { Values = easy }];
            // Team 0 is the tuned player, who sits first. The count is atomic, as games may end at
            // the same time.
            if (new GameRun(maker.Start(setting), players).PlayToEnd().winnerTeam == 0)
                Interlocked.Increment(ref wins);
            // Game numbers start at the seed, so the seed plus the place in the list, with --games
            // 1, leads to this very game: with seed 1, the third game has seed 3.
            GameModelSaveLoad.ReportFallbacks(players, $"{command} --seed {seed + games.IndexOf(setting)}", Console.Error);
        });
        return wins;
    }
}
