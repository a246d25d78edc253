using OnlineProtocol;

namespace Tools;

/// <summary>
/// The real time, by which no call is given up: a busy machine may need longer for an answer than a player waits. For all runs that
/// don't test just that.
/// </summary>
public sealed class PatientClock : TimeProvider
{
    public static TimeProvider Instance { get; } = new PatientClock();

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period) =>
        base.CreateTimer(callback, state, dueTime == Protocol.CallTime ? Demand.Patience : dueTime, period);
}
