namespace Engine;

/// <summary>
/// Plays the clips of an object, one at a time, also while the object is inactive: so the calls at their end always come.
/// </summary>
public class ClipPlayer : Component
{
    private sealed class Pass(ClipPlayer player) : Motion
    {
        internal override void Step(float delta) => player.Step(delta);

        internal override void Lose(SceneObject destroyed)
        {
            if (player.Object == destroyed)
                Drop();
        }
    }

    private readonly Dictionary<string, Timeline> _clips = [];
    private readonly Pass _pass;
    private Timeline? _clip;
    private double _time;
    private int _nextCall;

    public ClipPlayer() => _pass = new Pass(this);

    public bool IsPlaying => _pass.IsRunning;

    /// <summary>Setting it shows that moment; the calls before it are left out.</summary>
    public float Time
    {
        get => (float)_time;
        set
        {
            if (_clip is null)
                return;
            _time = Math.Clamp(value, 0, _clip.Length);
            for (_nextCall = 0; _nextCall < _clip.CallCount && _clip.Call(_nextCall).Time < _time;)
                _nextCall++;
            _clip.Show(Time);
        }
    }

    /// <summary>The first clip is the one that plays when no name is given.</summary>
    public void Add(string name, Timeline clip)
    {
        _clips[name] = clip;
        _clip ??= clip;
    }

    /// <summary>Plays a clip from its start, or the present one again. An unknown name changes nothing.</summary>
    public void Play(string? name = null)
    {
        var clip = name is null ? _clip : _clips.GetValueOrDefault(name);
        if (clip is null && name is not null)
            EngineLog.Write(LogKind.Warning, $"{Object.Name} has no clip \"{name}\".");
        if (clip is null || !Objects.Exists(this))
            return;
        Stop();
        _clip = clip;
        _time = 0;
        _nextCall = 0;
        Tweener.Add(_pass);
    }

    /// <summary>Stands still where it is.</summary>
    public void Stop() => Tweener.Remove(_pass);

    private void Step(float delta)
    {
        var clip = _clip!;
        _time = Math.Min(_time + delta, clip.Length);
        if (_time > clip.Length - Clock.Tolerance)
            _time = clip.Length;
        clip.Show(Time);
        while (_nextCall < clip.CallCount && clip.Call(_nextCall).Time <= _time + Clock.Tolerance)
        {
            Guard.Run(clip.Call(_nextCall++).Action, this);
            // The call may have stopped the clip or begun another pass.
            if (!IsPlaying || _clip != clip)
                return;
        }
        if (_time == clip.Length)
            Stop();
    }
}
