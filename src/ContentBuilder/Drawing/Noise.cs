namespace ContentBuilder;

/// <summary>Chance that can be repeated: the same numbers give the same picture on every machine.</summary>
public static class Noise
{
    /// <summary>A number from 0 to 1 for a cell of a grid.</summary>
    public static float Cell(int x, int y, int series = 0)
    {
        var h = unchecked((uint)(x * 374761393 + y * 668265263 + series * 1274126177));
        h = (h ^ (h >> 13)) * 1274126177;
        h ^= h >> 16;
        return (h & 0xFFFFFF) / 16777215f;
    }

    /// <summary>Flowing values from 0 to 1, one hill or hollow a unit.</summary>
    public static float Smooth(float x, float y, int series = 0)
    {
        int column = (int)MathF.Floor(x), row = (int)MathF.Floor(y);
        float u = x - column, v = y - row;
        u = u * u * (3 - 2 * u);
        v = v * v * (3 - 2 * v);
        float a = Cell(column, row, series), b = Cell(column + 1, row, series);
        float c = Cell(column, row + 1, series), d = Cell(column + 1, row + 1, series);
        return a + (b - a) * u + (c - a) * v + (a - b - c + d) * u * v;
    }

    /// <summary>Several layers of <see cref="Smooth"/>, each half as large and half as strong as the one before.</summary>
    public static float Layered(float x, float y, int layers, int series = 0)
    {
        float sum = 0, strength = 0.5f, total = 0;
        for (var i = 0; i < layers; i++)
        {
            sum += strength * Smooth(x, y, series + i);
            total += strength;
            strength *= 0.5f;
            (x, y) = (x * 2.03f + 7.1f, y * 2.03f + 3.7f);
        }

        return sum / total;
    }

    /// <summary>
    /// Points strewn one a cell of a grid: the nearest one, how far it is, and how much farther the second nearest is, which is 0 on the
    /// border between two.
    /// </summary>
    public static (Vector2 Point, float Distance, float Border) Nearest(float x, float y, int series = 0)
    {
        var place = new Vector2(x, y);
        int column = (int)MathF.Floor(x), row = (int)MathF.Floor(y);
        var point = Vector2.Zero;
        float first = float.MaxValue, second = float.MaxValue;
        for (var j = row - 1; j <= row + 1; j++)
            for (var i = column - 1; i <= column + 1; i++)
            {
                var other = new Vector2(i + 0.15f + 0.7f * Cell(i, j, series), j + 0.15f + 0.7f * Cell(i, j, series + 1));
                var distance = Vector2.Distance(place, other);
                if (distance < first)
                    (point, second, first) = (other, first, distance);
                else if (distance < second)
                    second = distance;
            }

        return (point, first, second - first);
    }

    /// <summary>From 0 at the first border to 1 at the second, without a kink.</summary>
    public static float Step(float from, float to, float x)
    {
        x = Math.Clamp((x - from) / (to - from), 0, 1);
        return x * x * (3 - 2 * x);
    }
}
