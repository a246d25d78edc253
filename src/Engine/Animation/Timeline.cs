namespace Engine;

/// <summary>A fixed piece of animation: values that follow curves, and calls at given times.</summary>
public sealed class Timeline(float length)
{
    private readonly List<(Action<float> Write, Curve Curve)> _tracks = [];
    private readonly List<(float Time, Action Action)> _calls = [];

    public float Length { get; } = length;

    public Timeline Track(Action<float> write, Curve curve)
    {
        _tracks.Add((write, curve));
        return this;
    }

    /// <summary>Calls come in the order of their times, equal ones in the order in which they were added.</summary>
    public Timeline At(float seconds, Action action)
    {
        var index = _calls.Count;
        while (index > 0 && _calls[index - 1].Time > seconds)
            index--;
        _calls.Insert(index, (seconds, action));
        return this;
    }

    internal int CallCount => _calls.Count;

    internal (float Time, Action Action) Call(int index) => _calls[index];

    internal void Show(float time)
    {
        foreach (var (write, curve) in _tracks)
            write(curve.At(time));
    }
}
