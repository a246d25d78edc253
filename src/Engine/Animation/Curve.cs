namespace Engine;

/// <summary>A value over time, given by keys. Before the first and after the last key it stands still.</summary>
public sealed class Curve
{
    private readonly (float Time, float Value)[] _keys;
    private readonly bool _smooth;

    public Curve(params ReadOnlySpan<(float Time, float Value)> keys) : this(false, keys)
    {
    }

    private Curve(bool smooth, ReadOnlySpan<(float Time, float Value)> keys)
    {
        _smooth = smooth;
        _keys = keys.ToArray();
        Array.Sort(_keys, (a, b) => a.Time.CompareTo(b.Time));
    }

    /// <summary>A curve that leaves and reaches each key gently.</summary>
    public static Curve Smooth(params ReadOnlySpan<(float Time, float Value)> keys) => new(true, keys);

    public float At(float time)
    {
        if (_keys.Length == 0)
            return 0;
        if (time <= _keys[0].Time)
            return _keys[0].Value;
        for (var i = 1; i < _keys.Length; i++)
        {
            var (end, to) = _keys[i];
            if (time >= end)
                continue;
            var (start, from) = _keys[i - 1];
            var share = (time - start) / (end - start);
            return from + (to - from) * (_smooth ? share * share * (3 - 2 * share) : share);
        }
        return _keys[^1].Value;
    }
}
