namespace Engine;

/// <summary>Hands events of chosen kinds to callbacks; it handles no other kind.</summary>
public class EventTrigger : Component
{
    private readonly List<(EventKind Kind, Action<object> Callback)> _entries = [];

    /// <param name="kind">The kind to listen to.</param>
    /// <param name="callback">Gets the <see cref="PointerArgs"/> or <see cref="SelectArgs"/> of the event.</param>
    public void Add(EventKind kind, Action<object> callback) => _entries.Add((kind, callback));

    internal bool Handles(EventKind kind)
    {
        foreach (var entry in _entries)
            if (entry.Kind == kind)
                return true;
        return false;
    }

    internal void Raise(EventKind kind, object args)
    {
        for (int i = 0, count = _entries.Count; i < count; i++)
            if (_entries[i].Kind == kind)
                Guard.Run(_entries[i].Callback, args, this);
    }
}
