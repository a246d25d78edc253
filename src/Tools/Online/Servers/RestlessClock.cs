namespace Tools;

/// <summary>A server's clock that runs faster than time, can be set, and jumps as it does on a machine that has slept.</summary>
public sealed class RestlessClock(int speed) : TimeProvider
{
    private readonly DateTimeOffset _start = System.GetUtcNow();
    private readonly long _startStamp = System.GetTimestamp();
    private long _slept;
    private long _set;

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public void Sleep(TimeSpan time) => Interlocked.Add(ref _slept, time.Ticks);

    /// <summary>Turns the hands only, as an operator does it.</summary>
    public void Set(TimeSpan ahead) => Interlocked.Exchange(ref _set, ahead.Ticks);

    /// <summary>Time in which the server is awake.</summary>
    public async Task Pass(TimeSpan time)
    {
        for (var end = GetTimestamp() + time.Ticks; GetTimestamp() < end;)
            await Task.Delay(5);
    }

    public override long GetTimestamp() => (System.GetElapsedTime(_startStamp).Ticks * speed) + Interlocked.Read(ref _slept);

    public override DateTimeOffset GetUtcNow() => _start.AddTicks(GetTimestamp() + Interlocked.Read(ref _set));

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period) =>
        System.CreateTimer(callback, state, Shorten(dueTime), Shorten(period));

    private TimeSpan Shorten(TimeSpan time) => time > TimeSpan.Zero ? time / speed : time;
}
