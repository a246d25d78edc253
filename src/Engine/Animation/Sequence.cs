namespace Engine;

/// <summary>Tweens and calls on one line of time. Its length is its latest end.</summary>
public sealed class Sequence : Tween
{
    private sealed class Entry(double at, Tween? tween, Action? call)
    {
        public readonly double At = at;
        public readonly Tween? Tween = tween;
        public readonly Action? Call = call;
        public bool IsPast;
    }

    private readonly List<Entry> _entries = [];

    public Sequence() : base(0, null) => Ease(Engine.Ease.Linear);

    /// <summary>Adds a tween behind all that is there.</summary>
    public Sequence Append(Tween tween) => Insert(Duration, tween);

    public Sequence Insert(float at, Tween tween)
    {
        tween.Follow(this);
        return Add(new Entry(at, tween, null), at + tween.Length);
    }

    /// <summary>Runs an action once in each pass.</summary>
    public Sequence Call(float at, Action action) => Add(new Entry(at, null, action), at);

    internal override void Lose(SceneObject destroyed)
    {
        var lost = false;
        foreach (var entry in _entries)
            if (entry.Tween is { } tween && tween.IsActive)
            {
                tween.Lose(destroyed);
                lost |= !tween.IsActive;
            }
        if (lost && _entries.TrueForAll(e => e.Tween is not { IsActive: true }))
            Drop();
    }

    private protected override void Begin() { }

    private protected override void Apply(float way)
    {
        var time = way * (double)Duration;
        // Callbacks may add entries: those come next time.
        for (int i = 0, count = _entries.Count; i < count; i++)
        {
            var entry = _entries[i];
            if (entry.IsPast || time < entry.At - Clock.Tolerance)
                continue;
            entry.IsPast = entry.Tween is null || time >= entry.At + entry.Tween.Length - Clock.Tolerance;
            entry.Tween?.Seek(time - entry.At);
            Guard.Run(entry.Call, Owner);
        }
    }

    private protected override void WindBack()
    {
        for (var i = _entries.Count - 1; i >= 0; i--)
        {
            _entries[i].IsPast = false;
            _entries[i].Tween?.Rewind();
        }
    }

    internal override void Drop()
    {
        base.Drop();
        foreach (var entry in _entries)
            entry.Tween?.Kill();
    }

    private Sequence Add(Entry entry, double end)
    {
        // In the order of their times; equal times keep the order in which they were added.
        var index = _entries.Count;
        while (index > 0 && _entries[index - 1].At > entry.At)
            index--;
        _entries.Insert(index, entry);
        Duration = Math.Max(Duration, (float)end);
        return this;
    }
}
