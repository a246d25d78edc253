namespace Engine.Platform;

/// <summary>
/// Finds the parts of a picture that differ from the last one. Everything that is painted is noted in its order, with its place and a
/// fingerprint of its look; where the same things lie over each other as before, the same pixels would come out.
/// </summary>
/// <param name="areApart">Between two parts that differ lies always a whole cell.</param>
internal sealed class ChangeMap(bool areApart = false)
{
    /// <summary>The side of a cell, in pixels. Smaller ones fit changes more closely, larger ones are noted sooner.</summary>
    public const int Cell = 32;

    /// <summary>How far the device may round a corner to either side, in pixels.</summary>
    public const float Rounding = 0.25f;

    private readonly ChangedBoxes _boxes = new(areApart);
    private ulong[] _cells = [], _lastCells = [];
    private int _columns, _rows, _width, _height;
    private bool _isForgotten = true;

    /// <summary>The next picture is new everywhere.</summary>
    public void Forget() => _isForgotten = true;

    /// <param name="width">Of the picture, in pixels.</param>
    /// <param name="height">Of the picture, in pixels.</param>
    /// <param name="ground">What decides how everything looks: another one changes the whole picture.</param>
    public void Begin(int width, int height, ulong ground)
    {
        Resize(width, height);
        _cells.AsSpan().Fill(ground);
    }

    /// <summary>What is noted from now on lies over all that was noted in the other map.</summary>
    public void Begin(ChangeMap below)
    {
        Resize(below._width, below._height);
        below._cells.CopyTo(_cells.AsSpan());
    }

    /// <param name="place">In window pixels, y up.</param>
    /// <param name="look">The fingerprint of all that decides its pixels.</param>
    public void Note(in Box place, ulong look)
    {
        if (place.Right < -Rounding || place.Top < -Rounding || place.X > _width + Rounding || place.Y > _height + Rounding)
            return;
        int left = ToCell(place.X - Rounding, _columns), right = ToCell(place.Right + Rounding, _columns),
            bottom = ToCell(place.Y - Rounding, _rows), top = ToCell(place.Top + Rounding, _rows);
        for (var y = bottom; y <= top; y++)
        {
            foreach (ref var cell in _cells.AsSpan(y * _columns + left, right - left + 1))
                cell = Fingerprint.Mix(cell, look);
        }
    }

    /// <summary>Few boxes that hold every pixel that may differ from the last picture. They are good until the next call.</summary>
    public ReadOnlySpan<Box> FindChanges()
    {
        _boxes.Clear();
        for (var y = 0; y < _rows; y++)
        {
            for (var x = 0; x < _columns; x++)
            {
                var start = x;
                while (x < _columns && (_isForgotten || _cells[y * _columns + x] != _lastCells[y * _columns + x]))
                    x++;
                if (x > start)
                    _boxes.Add(start, y, x, y + 1);
            }
        }

        _isForgotten = false;
        (_cells, _lastCells) = (_lastCells, _cells);
        return _boxes.InPixels(Cell, _width, _height);
    }

    private void Resize(int width, int height)
    {
        if (width == _width && height == _height)
            return;
        (_width, _height) = (width, height);
        (_columns, _rows) = ((width + Cell - 1) / Cell, (height + Cell - 1) / Cell);
        _cells = new ulong[_columns * _rows];
        _lastCells = new ulong[_cells.Length];
        _isForgotten = true;
    }

    private static int ToCell(float pixel, int count) => Math.Clamp((int)(pixel / Cell), 0, count - 1);
}
