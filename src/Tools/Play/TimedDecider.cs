using System.Diagnostics;
using Orvane.AI;
using Orvane.Logic.ObjectCore;

namespace Tools;

/// <summary>Notes how long a computer player takes for each answer that it has to search for.</summary>
/// <param name="now">The clock to go by; without one, the time that passes.</param>
public sealed class TimedDecider(IDecider decider, Func<TimeSpan>? now = null) : IDecider
{
    public ComputerPlayer? Computer => decider as ComputerPlayer;
    public List<TimeSpan> Times { get; } = [];

    public static string Describe(string kind, IEnumerable<TimeSpan> times)
    {
        var seconds = times.Select(time => time.TotalSeconds).Order().ToList();
        return $"{kind} searched for {seconds.Count} answers: half within {seconds[seconds.Count / 2]:0.000} s, "
            + $"99 of 100 within {seconds[seconds.Count * 99 / 100]:0.000} s, all within {seconds[^1]:0.000} s";
    }

    public PerformedActionData_core? Decide(GameModel game, IReadOnlyList<ExpectedActionData_core> expected)
    {
        var (start, searches) = (Now(), Computer?.Searches);
        var answer = decider.Decide(game, expected);
        if (Computer?.Searches > searches)
            Times.Add(Now() - start);
        return answer;
    }

    private TimeSpan Now() => now?.Invoke() ?? Stopwatch.GetElapsedTime(0);
}
