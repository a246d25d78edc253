namespace Engine.Platform;

/// <summary>Knows whether anything can be heard, and looks for a device as long as there is none.</summary>
internal sealed class SoundDeviceWatch(ISoundDevice device, TimeProvider clock)
{
    private static readonly TimeSpan LookInterval = TimeSpan.FromSeconds(2), LongestStandstill = TimeSpan.FromSeconds(0.3);

    private bool _isOpen, _isLost, _isMissed, _sleeps;
    private long? _lookedAt;
    private long _playedAt;
    private TimeSpan? _played;
    private TimeSpan _awakeFrom;

    /// <summary>The device; null while there is none, or while it sleeps. Then all its sources must go.</summary>
    public ISoundDevice? Look()
    {
        if (_isLost)
            Close();
        if (!_isOpen && !Open())
            return null;
        NoteSleep();
        // Some sound services, when started anew, leave a device asleep for good.
        _isLost = device.IsLost || (_sleeps && clock.GetElapsedTime(_playedAt) > LookInterval);
        return _isLost || _sleeps ? null : device;
    }

    public void Close()
    {
        if (_isOpen)
            device.Close();
        _isOpen = _isLost = false;
        _lookedAt = null; // another one may be there already
    }

    private bool Open()
    {
        if (_lookedAt is { } last && clock.GetElapsedTime(last) < LookInterval)
            return false;
        _isOpen = device.Open();
        _lookedAt = clock.GetTimestamp();
        _played = null;
        _awakeFrom = LongestStandstill;
        if (!_isOpen && !_isMissed)
            EngineLog.Write(LogKind.Note, "There is no sound device. The sound comes back with one.");
        _isMissed = !_isOpen;
        return _isOpen;
    }

    /// <summary>A device that sleeps still takes a little sound into store, so it counts as awake when it has taken more.</summary>
    private void NoteSleep()
    {
        var played = device.Played;
        if (played != _played || played is null)
        {
            _played = played;
            _playedAt = clock.GetTimestamp();
            _sleeps &= played < _awakeFrom;
        }
        else if (clock.GetElapsedTime(_playedAt) > LongestStandstill)
        {
            _sleeps = true;
            _awakeFrom = played.Value + LongestStandstill;
        }
    }
}
