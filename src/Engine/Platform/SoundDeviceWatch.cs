namespace Engine.Platform;

/// <summary>Knows whether anything can be heard, and looks for a device as long as there is none.</summary>
internal sealed class SoundDeviceWatch(ISoundDevice device, TimeProvider clock)
{
    private static readonly TimeSpan LookInterval = TimeSpan.FromSeconds(2), LongestStandstill = TimeSpan.FromSeconds(0.3);

    private bool _isOpen, _isLost, _isMissed;
    private long? _lookedAt, _progress;
    private long _progressAt;

    /// <summary>The device; null while there is none, or while it sleeps. Then all its sources must go.</summary>
    public ISoundDevice? Look()
    {
        if (_isLost)
            Close();
        if (!_isOpen && !Open())
            return null;
        _isLost = device.IsLost;
        return _isLost || Sleeps() ? null : device;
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
        _progress = null;
        if (!_isOpen && !_isMissed)
            EngineLog.Write(LogKind.Note, "There is no sound device. The sound comes back with one.");
        _isMissed = !_isOpen;
        return _isOpen;
    }

    private bool Sleeps()
    {
        var progress = device.Progress;
        if (progress is not null && progress == _progress)
            return clock.GetElapsedTime(_progressAt) > LongestStandstill;
        _progress = progress;
        _progressAt = clock.GetTimestamp();
        return false;
    }
}
