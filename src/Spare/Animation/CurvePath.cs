namespace Spare;

/// <summary>A smooth line through given points, walked by its length.</summary>
public sealed class CurvePath
{
    private readonly Vector3[] _points;
    private readonly float[] _reached;

    /// <param name="points">The line passes through all of them.</param>
    /// <param name="steps">Straight pieces between two points.</param>
    public CurvePath(IReadOnlyList<Vector3> points, int steps = 10)
    {
        steps = Math.Max(1, steps);
        _points = new Vector3[points.Count < 2 ? points.Count : (points.Count - 1) * steps + 1];
        _reached = new float[_points.Length];
        for (var i = 0; i < _points.Length; i++)
        {
            _points[i] = i % steps == 0 ? points[i / steps] : Between(points, i / steps, i % steps / (float)steps);
            if (i > 0)
                _reached[i] = _reached[i - 1] + Vector3.Distance(_points[i - 1], _points[i]);
        }
    }

    public float Length => _reached.Length == 0 ? 0 : _reached[^1];

    /// <summary>The point at a share of the length, 0 to 1.</summary>
    public Vector3 PointAt(float fraction)
    {
        if (_points.Length == 0)
            return default;
        var way = Math.Clamp(fraction, 0, 1) * Length;
        var next = Array.BinarySearch(_reached, way);
        if (next >= 0)
            return _points[next];
        next = Math.Min(~next, _points.Length - 1);
        var (from, to) = (_reached[next - 1], _reached[next]);
        return Vector3.Lerp(_points[next - 1], _points[next], (way - from) / (to - from));
    }

    /// <summary>Catmull-Rom; the line begins and ends as if its last step went on.</summary>
    private static Vector3 Between(IReadOnlyList<Vector3> points, int segment, float t)
    {
        Vector3 b = points[segment], c = points[segment + 1];
        var a = segment > 0 ? points[segment - 1] : 2 * b - c;
        var d = segment + 2 < points.Count ? points[segment + 2] : 2 * c - b;
        return 0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);
    }
}
