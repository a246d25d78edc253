/*
 * Plays a list of game settings through SimulationCheck and reports each game in which it throws.
 * GetSettings picks the games from the pairings, and one tally is shared by all checks and printed
 * at the end. An exception doesn't stop the other games: it is counted as a difference, which
 * makes the command fail.
 */
using Orvane.AI;

namespace Tools;

/// <summary>Holds the opponent's simulation against the rules, in random games of all pairs of heroes on all boards.</summary>
public static class SimCheckCommand
{
    public static int Run(Arguments args)
    {
        var maker = new GameMaker(ContentFolder.Find());
        var pairings = Pairings.Read(args, maker);
        var games = args.Number("--games", pairings.PairCount);
        var settings = GetSettings(pairings, games);
        if (args.Has("--only"))
            settings.RemoveAll(setting => setting.Seed != args.Number("--only", 0));

        var tally = new SimulationTally();
        var differences = 0;
        GameMaker.ForEach(settings, setting =>
        {
            var game = maker.Start(setting);
            try
            {
                new SimulationCheck(game, tally).Run();
            }
            catch (Exception fault)
            {
                // Counted atomically, as the games of ForEach may run at the same time.
                Interlocked.Increment(ref differences);
                // The report repeats the given options, because --only picks a seed from the list
                // that they produce. An older --only is dropped and that of this game put in its
                // place.
                var options = args.Options.Where(option => option != "--only").Select(option => $"{option} {args.Text(option)}".Trim());
                Console.WriteLine($"{string.Join(", ", setting.Heroes.Select(TypedNames.NameOf))} on {setting.Map}, seed {setting.Seed}. "
                    + GameModelSaveLoad.Report(game, fault, string.Join(' ', ["simcheck", .. options, $"--only {setting.Seed}"])));
            }
        });

        foreach (var (reason, count) in tally.Excused)
            Console.WriteLine($"excused {count}: {reason}");
        Console.WriteLine($"titles never played: {ListOf(tally.UnreachedTitles)}");
        Console.WriteLine($"phases never reached: {ListOf(tally.UnreachedPhases)}");
        Console.WriteLine($"roots {tally.Roots}, offered moves tried {tally.Moves}");
        Console.WriteLine($"games {settings.Count}, differences {differences}");
        return differences == 0 ? ExitCode.Ok : ExitCode.Failed;
    }

    /// <summary>So many games in all, spread evenly over the pairs.</summary>
    private static List<GameSetting> GetSettings(Pairings pairings, int games)
    {
        // Rounded up, so that there are enough games to choose from: 10 games over 4 pairs ask for
        // 3 each.
        var all = pairings.GetSettings((games + pairings.PairCount - 1) / pairings.PairCount);
        // Takes evenly spaced entries: 10 out of 12 are those at 0, 1, 2, 3, 4, 6, 7, 8, 9 and 10.
        // The product is a long so that it can't overflow, and with no games nothing is divided.
        return [.. Enumerable.Range(0, Math.Max(0, games)).Select(game => all[(int)((long)game * all.Count / games)])];
    }

    private static string ListOf<T>(IEnumerable<T> names) => names.Any() ? string.Join(", ", names) : "none";
}
