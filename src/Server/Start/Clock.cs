namespace Server;

/// <summary>The time on the wall as the server stores and sends it: milliseconds since 1970, UTC.</summary>
public sealed class Clock(TimeProvider provider)
{
    public const long Second = 1000;
    public const long Minute = 60 * Second;
    public const long Hour = 60 * Minute;
    public const long Day = 24 * Hour;

    private readonly long _start = provider.GetTimestamp();

    public long Now => provider.GetUtcNow().ToUnixTimeMilliseconds();

    /// <summary>The milliseconds since the start. Nobody can set them.</summary>
    public long Steady => (long)provider.GetElapsedTime(_start).TotalMilliseconds;

    public Task Wait(long time, CancellationToken stop) => Task.Delay(TimeSpan.FromMilliseconds(time), provider, stop);
}
