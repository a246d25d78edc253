namespace Engine;

/// <summary>A tween of any value that can be read and written.</summary>
internal sealed class PropertyTween<T>(Func<T> get, Action<T> set, T end, float time, object? target) : Tween(time, target)
{
    private T _start = end, _end = end;

    private protected override void Begin() => _start = get();

    private protected override void Apply(float way) => set(Blend<T>.Between(_start, _end, way));

    // Rotations are aimed at by angles and take the shortest way.
    private protected override void Aim(object end) =>
        _end = (T)(typeof(T) == typeof(Quaternion) && end is Vector3 angles ? Rotations.FromAngles(angles) : end);
}
