namespace Engine.Platform;

/// <summary>What the player hears with. One thread makes all calls, and each may take long while the sound service starts.</summary>
internal interface ISoundDevice
{
    /// <summary>An open device is gone, or the system has come to prefer another one.</summary>
    bool IsLost { get; }

    /// <summary>How much sound it has taken since it was opened; null when it doesn't tell. While it sleeps this stands still.</summary>
    TimeSpan? Played { get; }

    /// <summary>Takes the device that the system prefers. False when there is none.</summary>
    bool Open();

    /// <summary>All its sources must have been disposed of.</summary>
    void Close();

    /// <summary>Null when so many are there already that nobody misses it.</summary>
    ISoundSource? NewSource(int rate, float speed);
}

/// <summary>Takes one sound piece by piece, each with both channels side by side.</summary>
internal interface ISoundSource : IDisposable
{
    float Volume { set; }
    bool IsPaused { set; }

    /// <summary>Pieces that were not heard to their end yet.</summary>
    int Waiting { get; }

    void Add(ReadOnlySpan<short> piece);
}
