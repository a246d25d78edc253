namespace Engine;

/// <summary>What a figure plays: named animations on tracks, of which later ones draw over earlier ones.</summary>
public sealed class SkeletonPlayer : Motion
{
    private readonly Component _figure;
    private readonly Dictionary<string, Timeline> _animations = [];
    private readonly List<SkeletonEntry?> _tracks = [];
    private readonly List<(int Track, SkeletonEntry Entry)> _queue = [];

    internal SkeletonPlayer(Component figure)
    {
        _figure = figure;
        Add("idle", FigureMoves.Breathe(growth => Growth = growth));
    }

    /// <summary>An entry is complete; told after the entry's own event.</summary>
    public event Action<SkeletonEntry>? Completed;

    public float TimeScale { get; set; } = 1;

    public IReadOnlyCollection<string> Names => _animations.Keys;

    public SkeletonEntry? Current(int track) => (uint)track < (uint)_tracks.Count ? _tracks[track] : null;

    public void Add(string name, Timeline timeline) => _animations[name] = timeline;

    /// <summary>Plays an animation at once, in place of what the track plays and has waiting.</summary>
    public SkeletonEntry? Set(int track, string name, bool loop)
    {
        if (Find(name) is not { } timeline)
            return null;
        Clear(track);
        return Put(track, new SkeletonEntry(name, timeline, loop, 0));
    }

    /// <summary>Plays an animation after what the track has; on an empty track as soon as the delay is over.</summary>
    public SkeletonEntry? Queue(int track, string name, bool loop, float delay)
    {
        if (Find(name) is not { } timeline)
            return null;
        var entry = new SkeletonEntry(name, timeline, loop, delay);
        if (Current(track) is null)
            return Put(track, entry);
        _queue.Add((track, entry));
        return entry;
    }

    /// <summary>Puts an animation that moves nothing on the track.</summary>
    public SkeletonEntry SetEmpty(int track, float mix)
    {
        Clear(track);
        return Put(track, new SkeletonEntry("", null, false, 0));
    }

    public void Clear(int track)
    {
        if ((uint)track < (uint)_tracks.Count)
            _tracks[track] = null;
        _queue.RemoveAll(waiting => waiting.Track == track);
    }

    public void ClearAll()
    {
        _tracks.Clear();
        _queue.Clear();
    }

    /// <summary>What the figure's own size is multiplied with at the moment.</summary>
    internal float Growth { get; private set; } = 1;

    public void ToRestPose() => Growth = 1;

    internal override void Step(float delta)
    {
        delta *= TimeScale;
        for (var track = 0; track < _tracks.Count; track++)
        {
            if (_tracks[track] is not { } entry)
                continue;
            var ended = entry.Advance(delta);
            if (entry.Delay <= 0)
                entry.Timeline?.Show(entry.Time);
            if (!ended)
                continue;
            entry.TellCompleted(_figure);
            Guard.Run(Completed, entry, _figure);
            if (Current(track) == entry)
                GoOn(track);
        }
    }

    internal override void Lose(SceneObject destroyed)
    {
        if (_figure.Object == destroyed)
            Drop();
    }

    private void GoOn(int track)
    {
        for (var i = 0; i < _queue.Count; i++)
        {
            if (_queue[i].Track != track)
                continue;
            _tracks[track] = _queue[i].Entry;
            _queue.RemoveAt(i);
            return;
        }
    }

    private SkeletonEntry Put(int track, SkeletonEntry entry)
    {
        while (_tracks.Count <= track)
            _tracks.Add(null);
        return _tracks[track] = entry;
    }

    private Timeline? Find(string name)
    {
        if (_animations.TryGetValue(name, out var timeline))
            return timeline;
        EngineLog.Write(LogKind.Warning, $"{_figure.Object.Name} has no animation \"{name}\".");
        return null;
    }
}
