using System.Diagnostics;

namespace Workbench;

/// <summary>Waits for what other processes do. Frames go on meanwhile, at about their real rate.</summary>
internal static class RealTime
{
    /// <summary>Nothing is timed by it: it only ends a run that would wait for ever.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(2);

    public static void WaitFor(Func<bool> condition, string what)
    {
        for (var waited = Stopwatch.StartNew(); !condition(); EngineHost.Step())
        {
            if (EngineLog.Faults.Count > 0)
                throw new GameFaultException(EngineLog.Faults[0]);
            if (waited.Elapsed > Patience)
                throw new GameFaultException($"Waited in vain for {what}. On the screen:\n{SceneQuery.TextsOnScreen()}");
            Thread.Sleep(10);
        }
    }
}
