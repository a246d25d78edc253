namespace Engine.Platform;

/// <summary>
/// A piece of music that another thread opens and decodes, a few seconds ahead of what is heard. The frames only copy samples, and no
/// piece ever lies in memory as a whole.
/// </summary>
internal sealed class MusicStream : SoundFile
{
    private const float SecondsAhead = 3;

    // Also guards everything below it.
    private readonly short[] _ahead;
    private readonly string _file;
    private int _first, _count;
    private float? _wantedPlace;
    private bool _isDecoded, _isDisposed;
    private Exception? _fault;

    public MusicStream(string file)
    {
        _file = file;
        var format = OggFormat.Read(file);
        (Rate, Channels, Length) = (format.Rate, format.Channels, format.Length);
        _ahead = new short[(int)(SecondsAhead * Rate) * Channels];
        new Thread(Decode) { Name = "Music", IsBackground = true, Priority = ThreadPriority.BelowNormal }.Start();
    }

    public override bool IsOver
    {
        get
        {
            lock (_ahead)
                return _isDecoded && _count == 0;
        }
    }

    public override void Seek(float seconds)
    {
        lock (_ahead)
        {
            (_wantedPlace, _count, _isDecoded) = (seconds, 0, false);
            Monitor.Pulse(_ahead);
        }
    }

    /// <summary>Nothing while the decoder is behind: the frame must not wait for it.</summary>
    public override int Read(Span<short> into)
    {
        lock (_ahead)
        {
            if (_fault is not null)
                throw new InvalidDataException(_fault.Message, _fault);
            if (_count < into.Length && !_isDecoded)
                return 0;
            var count = Math.Min(into.Length, _count);
            var beforeEnd = Math.Min(count, _ahead.Length - _first);
            _ahead.AsSpan(_first, beforeEnd).CopyTo(into);
            _ahead.AsSpan(0, count - beforeEnd).CopyTo(into[beforeEnd..]);
            _first = (_first + count) % _ahead.Length;
            _count -= count;
            Monitor.Pulse(_ahead);
            return count;
        }
    }

    public override void Dispose()
    {
        lock (_ahead)
        {
            _isDisposed = true;
            Monitor.Pulse(_ahead);
        }
    }

    private void Decode()
    {
        try
        {
            using var source = Open(_file);
            var samples = new short[_ahead.Length / 8];
            while (WaitForRoom(samples.Length, out var place))
            {
                if (place is { } seconds)
                    source.Seek(seconds);
                Add(samples.AsSpan(0, source.Read(samples)));
            }
        }
        catch (Exception e) // whatever a damaged file does to its decoder
        {
            lock (_ahead)
                _fault = e;
        }
    }

    /// <summary>False when nobody listens any more.</summary>
    private bool WaitForRoom(int count, out float? place)
    {
        lock (_ahead)
        {
            while (!_isDisposed && _wantedPlace is null && (_isDecoded || _ahead.Length - _count < count))
                Monitor.Wait(_ahead);
            (place, _wantedPlace) = (_wantedPlace, null);
            return !_isDisposed;
        }
    }

    private void Add(ReadOnlySpan<short> samples)
    {
        lock (_ahead)
        {
            if (_wantedPlace is not null) // these are from the old one
                return;
            var end = (_first + _count) % _ahead.Length;
            var beforeEnd = Math.Min(samples.Length, _ahead.Length - end);
            samples[..beforeEnd].CopyTo(_ahead.AsSpan(end));
            samples[beforeEnd..].CopyTo(_ahead);
            _count += samples.Length;
            _isDecoded = samples.IsEmpty;
        }
    }
}
