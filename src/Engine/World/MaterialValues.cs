namespace Engine;

/// <summary>
/// Values that the game sets by name. The engine acts on _PerInstanceColor and _DissolveAmount and keeps the rest to be read.
/// </summary>
public sealed class MaterialValues
{
    private readonly Dictionary<string, object> _values = [];

    /// <summary>Those that hold for every material.</summary>
    public static MaterialValues Global { get; internal set; } = new();

    internal MeshView? View { get; set; }

    public void Set(string name, float value)
    {
        if (name == "_DissolveAmount" && View is { } view)
            view.Dissolve = value;
        _values[name] = value;
    }

    public void Set(string name, Color value)
    {
        if (name == "_PerInstanceColor" && View is { } view)
            view.Tint = value;
        _values[name] = value;
    }

    public void Set(string name, Vector4 value) => _values[name] = value;

    public void Set(string name, Texture value) => _values[name] = value;

    public T? Get<T>(string name) => _values.TryGetValue(name, out var value) && value is T known ? known : default;

    internal void CopyTo(MaterialValues copy)
    {
        foreach (var (name, value) in _values)
            copy._values[name] = value;
    }
}
