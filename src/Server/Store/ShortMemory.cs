namespace Server;

/// <summary>Keeps an answer that everybody asks for all the time for one second.</summary>
internal sealed class ShortMemory<T>(Clock clock, Func<T> read) where T : class
{
    private readonly Lock _reading = new();
    private T? _value;
    private long _readAt;

    public T Value
    {
        get
        {
            lock (_reading)
            {
                var now = clock.Now;
                if (_value is not null && Math.Abs(now - _readAt) < Clock.Second)
                    return _value;
                _value = read();
                _readAt = now;
                return _value;
            }
        }
    }
}
