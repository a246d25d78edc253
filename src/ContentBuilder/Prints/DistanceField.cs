namespace ContentBuilder;

/// <summary>How far each pixel is from the nearest one that belongs to a shape.</summary>
public static class DistanceField
{
    /// <param name="shape">True for the pixels of the shape, row by row.</param>
    /// <param name="farthest">Distances are not followed any farther than this.</param>
    public static float[] To(bool[] shape, int width, int height, int farthest)
    {
        var upright = new int[width * height];
        Parallel.For(0, width, x =>
        {
            var distance = farthest;
            for (var y = 0; y < height; y++)
                upright[y * width + x] = distance = shape[y * width + x] ? 0 : Math.Min(farthest, distance + 1);
            distance = farthest;
            for (var y = height - 1; y >= 0; y--)
            {
                distance = shape[y * width + x] ? 0 : Math.Min(farthest, distance + 1);
                upright[y * width + x] = Math.Min(upright[y * width + x], distance);
            }
        });

        var distances = new float[width * height];
        Parallel.For(0, height, y =>
        {
            var row = upright.AsSpan(y * width, width);
            for (var x = 0; x < width; x++)
            {
                var best = row[x] * row[x];
                for (var i = 1; i * i < best; i++)
                {
                    if (x >= i)
                        best = Math.Min(best, row[x - i] * row[x - i] + i * i);
                    if (x + i < width)
                        best = Math.Min(best, row[x + i] * row[x + i] + i * i);
                }

                distances[y * width + x] = MathF.Sqrt(best);
            }
        });
        return distances;
    }
}
