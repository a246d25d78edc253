namespace Tools;

/// <summary>Measures by the processor's time of this process, so that other programs on the machine disturb it little.</summary>
internal static class Rates
{
    /// <summary>The first round of each measurement warms the code up and isn't told.</summary>
    private const int Rounds = 3;
    private static readonly TimeSpan Round = TimeSpan.FromSeconds(2);

    /// <param name="work">Does a while's work and answers how much it was.</param>
    public static void Tell(string what, Func<long> work)
    {
        var best = 0.0;
        for (var round = 0; round < Rounds; round++)
        {
            var start = Now();
            long done = 0;
            while (Now() - start < Round)
                done += work();
            var rate = done / (Now() - start).TotalSeconds;
            best = round == 0 ? 0 : Math.Max(best, rate);
        }

        Console.WriteLine($"{what}: {best:N0} /s");
    }

    public static TimeSpan Now() => Environment.CpuUsage.TotalTime;
}
