namespace Engine.Platform;

/// <summary>One sound on its way to the device, a few pieces ahead of what is heard. Without a device only its place moves on.</summary>
internal sealed class Voice(int id, Clip clip, float from, bool loop, float speed, TimeProvider clock)
{
    private const int PiecesAhead = 3;
    private const float PieceLength = 0.25f;

    private readonly long _startedAt = clock.GetTimestamp();
    private TimeSpan _paused;
    private long _pausedAt;
    private SoundFile? _file;
    private ISoundSource? _source;
    private short[] _piece = [];

    /// <summary>What comes later than this belongs to nothing that the player still sees.</summary>
    public static TimeSpan Moment { get; } = TimeSpan.FromSeconds(0.3);

    public int Id => id;
    public Clip Clip => clip;
    public float Volume { get; set; }
    public bool IsStopped { get; set; }

    public bool IsPaused
    {
        get;
        set
        {
            if (value == field)
                return;
            if (value)
                _pausedAt = clock.GetTimestamp();
            else
                _paused += clock.GetElapsedTime(_pausedAt);
            field = value;
        }
    }

    /// <summary>How long it would have been heard by now.</summary>
    private TimeSpan Age => (IsPaused ? clock.GetElapsedTime(_startedAt, _pausedAt) : clock.GetElapsedTime(_startedAt)) - _paused;

    /// <summary>False when everything has been heard, or would have been.</summary>
    /// <param name="device">Null while nobody can hear it.</param>
    /// <param name="recordings">Where short sounds lie ready.</param>
    public bool Follow(ISoundDevice? device, ShortSounds recordings)
    {
        if (IsStopped)
            return false;
        if (_source is null || device is null)
        {
            Silence();
            var place = GetPlace();
            if (place is null || device is null)
                return place is not null;
            if (!Begin(device, recordings, place.Value))
                return false;
        }

        _source!.Volume = Volume;
        _source.IsPaused = IsPaused;
        return Feed(_source);
    }

    public void Silence()
    {
        _source?.Dispose();
        _file?.Dispose();
        _source = null;
        _file = null;
    }

    /// <summary>Where to begin now. Null when it is too late for that.</summary>
    private float? GetPlace()
    {
        var age = Age;
        if (age < Moment)
            return from;
        var place = from + (float)age.TotalSeconds * speed;
        if (loop && clip.Length > 0)
            return place % clip.Length;
        return ShortSounds.IsShort(clip) || place >= clip.Length ? null : place;
    }

    private bool Begin(ISoundDevice device, ShortSounds recordings, float place)
    {
        _file = ShortSounds.IsShort(clip) ? recordings.Open(clip) : new MusicStream(clip.File);
        _file.Seek(place);
        _source = device.NewSource(_file.Rate, speed);
        // The device plays a single channel more softly than two, so every sound gets two.
        _piece = new short[(int)(_file.Rate * PieceLength) * 2];
        return _source is not null;
    }

    private bool Feed(ISoundSource source)
    {
        while (source.Waiting < PiecesAhead)
        {
            if (Read(_piece) is > 0 and var count)
                source.Add(_piece.AsSpan(0, count));
            else if (!_file!.IsOver)
                break;
            else if (loop && _file.Length > 0)
                _file.Seek(0);
            else
                return source.Waiting > 0;
        }

        return true;
    }

    /// <summary>Both channels side by side.</summary>
    private int Read(Span<short> piece)
    {
        if (_file!.Channels == 2)
            return _file.Read(piece);
        // Read into the second half and spread from there, the reader is never overtaken.
        var half = piece[(piece.Length / 2)..];
        var count = _file.Read(half);
        for (var i = 0; i < count; i++)
            piece[2 * i] = piece[2 * i + 1] = half[i];
        return 2 * count;
    }
}
