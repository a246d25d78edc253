/*
 * Offers two entries: Load puts one server under many connections for a time, and Faults works
 * through a table of named runs, one after another. Both wait for the asynchronous runs on the
 * calling thread and turn the outcome into an exit code.
 */
using Server;

namespace Tools;

/// <summary>The runs against a server of their own, which listens on this machine only.</summary>
public static class OnlineCommands
{
    public static int Load(Arguments arguments)
    {
        // Fewer than two connections are raised to two, so "--connections 1" runs with 2.
        var run = new LoadRun(
            Math.Max(2, arguments.Number("--connections", 2000)), TimeSpan.FromSeconds(arguments.Number("--seconds", 60)),
            hasPauses: !arguments.Has("--no-pauses"));
        return run.Run(Console.Out).GetAwaiter().GetResult() ? ExitCode.Ok : ExitCode.Failed;
    }

    public static int Faults(Arguments arguments)
    {
        // The values are functions, so filling the table starts nothing. Its keys are at once the
        // words the user may type and the list in the error message.
        var all = new Dictionary<string, Func<Task<string>>>
        {
            ["kills"] = () => KillRun.Run(gameCount: 100, arguments.Number("--kills", 50)),
            ["cuts"] = () => new CutRun(arguments.Number("--games", 600), Console.Out).Run(),
            ["forgeries"] = () => new ForgeryRun(arguments.Number("--messages", 100_000)).Run(),
            ["swallowing"] = StrainRuns.Swallow,
            ["silent-line"] = ManeuverRuns.FreezeLine,
            ["short-break"] = ManeuverRuns.CutLine,
            ["closed-window"] = ManeuverRuns.CloseWindow,
            ["full-disk"] = StrainRuns.FillDisk,
            ["sleep"] = ClockRuns.Sleep,
            ["set-clock"] = ClockRuns.SetClock,
            ["full-disk-for-long"] = ClockRuns.FillDisk,
            ["many-addresses"] = AttackRuns.ManyAddresses,
            ["mail-to-strangers"] = AttackRuns.MailToStrangers,
            ["deaf-reader"] = StrainRuns.NeverRead,
            ["sign-ins"] = () => StrainRuns.FloodSignIns(count: 500, new ServerSettings().PasswordRounds),
        };
        // The words are checked before the first run, so a mistyped last name doesn't surface
        // after a long wait.
        if (arguments.Words.Except(all.Keys).FirstOrDefault() is { } unknown)
            throw new ArgumentsException($"There is no run {unknown}. There are: {string.Join(", ", all.Keys)}.");

        var names = arguments.Words.Count > 0 ? arguments.Words : [.. all.Keys];
        var failed = 0;
        foreach (var name in names)
        {
            try
            {
                // GetResult throws the run's own exception, not an AggregateException around it,
                // and so the filter below can tell the types apart. Other types leave the loop and
                // end the remaining runs.
                Console.WriteLine($"{name}: {all[name]().GetAwaiter().GetResult()}");
            }
            catch (Exception e) when (e is RunFailedException or TimeoutException)
            {
                failed++;
                Console.WriteLine($"{name} FAILED: {e.Message}");
            }
        }

        Console.WriteLine($"runs {names.Count}, failed {failed}");
        return failed == 0 ? ExitCode.Ok : ExitCode.Failed;
    }
}
