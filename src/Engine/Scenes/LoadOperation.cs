namespace Engine;

/// <summary>A scene on its way.</summary>
public sealed class LoadOperation : Operation
{
    private readonly int _askedIn;
    private readonly List<Task<Atlas?>> _preparing = [];

    internal LoadOperation(string name, int frame)
    {
        Name = name;
        _askedIn = frame;
    }

    public string Name { get; }

    /// <summary>From 0 to 1.</summary>
    public float Progress { get; internal set; }

    /// <summary>Never in the frame in which it was asked for.</summary>
    internal bool IsReady
    {
        get
        {
            var ready = 0;
            foreach (var task in _preparing)
                if (task.IsCompleted)
                    ready++;
            Progress = _preparing.Count == 0 ? 0.9f : 0.9f * ready / _preparing.Count;
            return ready == _preparing.Count && Time.Frame > _askedIn;
        }
    }

    /// <summary>Decodes pictures on other threads. One that fails is missing later, which is reported where it is used.</summary>
    /// <remarks>Without a window nothing is drawn, and a scene must come in the same frame in every run.</remarks>
    internal void Prepare(Func<IEnumerable<string>> preload)
    {
        try
        {
            foreach (var atlas in preload())
                if (!EngineHost.IsHeadless)
                    _preparing.Add(Task.Run(() =>
                    {
                        var prepared = Resources.Atlas(atlas);
                        TexturesInUse.Note(prepared?.Texture);
                        prepared?.Texture?.Prepare();
                        return prepared;
                    }));
        }
        catch (Exception e)
        {
            EngineHost.Report(e, $"scene {Name}");
        }
    }
}
