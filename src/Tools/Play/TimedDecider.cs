using System.Diagnostics;
using Orvane.AI;
using Orvane.Logic.ObjectCore;

namespace Tools.Play;

/// <summary>Notes how long a computer player takes for each answer that it has to search for.</summary>
public sealed class TimedDecider(IDecider decider) : IDecider
{
    public ComputerPlayer? Computer => decider as ComputerPlayer;
    public List<TimeSpan> Times { get; } = [];

    public PerformedActionData_core? Decide(GameModel game, IReadOnlyList<ExpectedActionData_core> expected)
    {
        var (start, searches) = (Stopwatch.GetTimestamp(), Computer?.Searches);
        var answer = decider.Decide(game, expected);
        if (Computer?.Searches > searches)
            Times.Add(Stopwatch.GetElapsedTime(start));
        return answer;
    }
}
