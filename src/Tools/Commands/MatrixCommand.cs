/*
 * Turns the pairings into settings, plays one game for each in a parallel loop and sums up the
 * outcomes. A game has its own model, deciders and watchers, while the card, match and balance
 * collectors and the two counters are shared by the whole loop. A game that throws is reported and
 * counted, and the totals are printed once the loop is over.
 */
using Orvane.AI;

namespace Tools;

/// <summary>Plays games of every pair of heroes, the maps in turn, on all cores.</summary>
public static class MatrixCommand
{
    public static int Run(Arguments args)
    {
        var maker = new GameMaker(ContentFolder.Find());
        var trial = new GameTrial(args);
        var settings = Pairings.Read(args, maker).GetSettings(args.Number("--games", 1));
        var reached = new ReachedCards();
        var statistics = new MatchStatistics();
        var balance = new BalanceStatistics();
        var (failed, steps) = (0, 0L);
        GameMaker.ForEach(settings, setting =>
        {
            var game = maker.Start(setting);
            var deciders = setting.GetDeciders();
            List<TimedDecider> players = [.. deciders.Select(decider => new TimedDecider(decider))];
            try
            {
                var waste = new WastedMoves(game);
                var missed = args.Has("--missed") ? new MissedChances(game) : null;
                // Both watchers hang on one delegate, so each call runs waste.Watch first and
                // then, with --missed, missed.Watch.
                Action watch = waste.Watch;
                if (missed is not null)
                    watch += missed.Watch;
                var winner = trial.Run(game, players, watch).winnerTeam;
                missed?.Tell(setting, Console.Out);
                statistics.Add(setting, winner, players, waste, missed);
                balance.Add(game, winner);
                reached.Add(game);
                // Games end at the same time on several threads, and a plain += could lose steps.
                // A game that throws in trial.Run never gets here and counts in failed alone.
                Interlocked.Add(ref steps, game.Timeline.DoneActions.Count);
                GameModelSaveLoad.ReportFallbacks(deciders.OfType<ComputerPlayer>(), setting.Command, Console.Out);
            }
            catch (Exception fault)
            {
                // Whatever goes wrong in a game is a finding, and the other games go on.
                Interlocked.Increment(ref failed);
                Console.WriteLine(GameModelSaveLoad.Report(game, fault, setting.Command + trial.Options));
            }
        });

        if (args.Has("--unreached"))
            reached.PrintMissing(Console.Out);
        // With random players only, or when not a single game came through, just the line of
        // totals is printed.
        if (settings.Any(setting => setting.Players.Any(kind => kind != "random")) && failed < settings.Count)
        {
            statistics.Print(Console.Out);
            balance.Print(Console.Out);
        }

        Console.WriteLine($"games {settings.Count}, failed {failed}, steps {steps}"
            + (statistics.HasComputers ? $", fallbacks {statistics.Fallbacks}" : ""));
        return failed + statistics.Fallbacks == 0 ? ExitCode.Ok : ExitCode.Failed;
    }
}
