namespace Engine;

/// <summary>Plays sounds: one that can be steered, and any number beside it that run to their end.</summary>
public class AudioSource : Component, ICopyState
{
    private float _volume = 1;
    private bool _mute;
    private Clip? _playing;
    private int _voice;
    private double _began; // on the real clock, as if played from the clip's start
    private double _pausedAt = -1;

    public Clip? Clip { get; set; }
    public bool Loop { get; set; }

    public float Volume
    {
        get => _volume;
        set
        {
            _volume = Math.Clamp(value, 0, 1);
            Follow();
        }
    }

    public bool Mute
    {
        get => _mute;
        set
        {
            _mute = value;
            Follow();
        }
    }

    /// <summary>The clip runs; what <see cref="PlayOnce"/> started does not count.</summary>
    public bool IsPlaying => _playing is not null && _pausedAt < 0 && (Loop || Position < _playing.Length);

    /// <summary>Seconds from the start of the clip.</summary>
    public float Time
    {
        get =>
            _playing is null ? 0 : Loop && _playing.Length > 0
                ? (float)(Position % _playing.Length)
                : (float)Math.Min(Position, _playing.Length);
        set
        {
            if (_playing is not null)
                Begin(Math.Clamp(value, 0, _playing.Length));
        }
    }

    internal float Loudness => _mute ? 0 : _volume;

    // Rounding makes the frame lengths add up to slightly less than the clip's length.
    private double Position => (_pausedAt >= 0 ? _pausedAt : Engine.Time.Real) - _began + 1e-6;

    /// <summary>Plays the clip from its start, or goes on where it was paused.</summary>
    public void Play()
    {
        if (!IsOn || Clip is null)
            return;
        if (_pausedAt >= 0 && _playing == Clip)
        {
            _began += Engine.Time.Real - _pausedAt;
            _pausedAt = -1;
            EngineHost.Sound.Pause(_voice, false);
            return;
        }

        _playing = Clip;
        Begin(0);
        Sounds.Tell(Clip);
    }

    public void Stop()
    {
        EngineHost.Sound.Stop(_voice);
        _voice = 0;
        _playing = null;
        _pausedAt = -1;
    }

    public void Pause()
    {
        if (!IsPlaying)
            return;
        _pausedAt = Engine.Time.Real;
        EngineHost.Sound.Pause(_voice, true);
    }

    /// <summary>Plays a clip to its end beside everything else.</summary>
    /// <param name="speed">1 plays it as it was recorded; a higher one also raises its tone.</param>
    public void PlayOnce(Clip? clip, float volume = 1, float speed = 1)
    {
        if (IsOn && clip is not null)
            Sounds.PlayOnce(this, clip, volume, speed);
    }

    internal override void SwitchedOff()
    {
        Stop();
        Sounds.Stop(this);
    }

    void ICopyState.CopyTo(Component copy, CloneMap map)
    {
        var source = (AudioSource)copy;
        source.Clip = Clip;
        source.Loop = Loop;
        source._volume = _volume;
        source._mute = _mute;
    }

    private void Begin(float from)
    {
        EngineHost.Sound.Stop(_voice);
        _began = Engine.Time.Real - from;
        _pausedAt = -1;
        _voice = EngineHost.Sound.Start(_playing!, from, Loudness, Loop);
    }

    private void Follow()
    {
        EngineHost.Sound.SetVolume(_voice, Loudness);
        Sounds.VolumeChanged(this);
    }
}
