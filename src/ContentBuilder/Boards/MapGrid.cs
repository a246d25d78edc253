namespace ContentBuilder;

/// <summary>A value for every place of a map: computed on a grid, flowing between its points.</summary>
public sealed class MapGrid(int cellsPerUnit)
{
    private readonly int _columns = (int)(MapPlan.Width * cellsPerUnit), _rows = (int)(MapPlan.Height * cellsPerUnit);

    /// <summary>Row by row, from the far left corner.</summary>
    public float[] Cells { get; } = new float[(int)(MapPlan.Width * cellsPerUnit) * (int)(MapPlan.Height * cellsPerUnit)];

    public float At(Vector2 place)
    {
        float u = (place.X + MapPlan.Width / 2) * cellsPerUnit - 0.5f, v = (place.Y + MapPlan.Height / 2) * cellsPerUnit - 0.5f;
        int column = Math.Clamp((int)MathF.Floor(u), 0, _columns - 2), row = Math.Clamp((int)MathF.Floor(v), 0, _rows - 2),
            at = row * _columns + column;
        u = Math.Clamp(u - column, 0, 1);
        v = Math.Clamp(v - row, 0, 1);
        float a = Cells[at], b = Cells[at + 1], c = Cells[at + _columns], d = Cells[at + _columns + 1];
        return a + (b - a) * u + (c - a) * v + (a - b - c + d) * u * v;
    }

    /// <summary>Each cell takes the mean of itself and those around it.</summary>
    public void Soften()
    {
        var before = (float[])Cells.Clone();
        Parallel.For(1, _rows - 1, row =>
        {
            for (var column = 1; column < _columns - 1; column++)
            {
                float sum = 0;
                for (var y = -1; y <= 1; y++)
                    for (var x = -1; x <= 1; x++)
                        sum += before[(row + y) * _columns + column + x];
                Cells[row * _columns + column] = sum / 9;
            }
        });
    }
}
