using Engine;
using Workbench;

namespace Tools;

/// <summary>
/// Looks in every frame of the window for what was there for a moment only: a part of the picture that has changed at once, and changes
/// back at once. It also finds cuts, where most of the picture changes in one frame while it rests before and after.
/// </summary>
internal sealed class FlashSearch
{
    private const int Shrink = 4, CellSize = 4, LongestFlash = 100, Sudden = 24, Alike = 8, StripFrames = 15;
    private const float LeastFill = 0.5f, LeastPart = 0.3f;

    /// <summary>How much of the window must flash.</summary>
    private const float LeastShare = 0.002f;

    private readonly Film _film = new(LongestFlash + 8, Shrink);
    private readonly string _folder;
    private readonly int _leastCells;
    private readonly Func<string> _describe;
    private Cell[] _cells = [];

    /// <summary>For each cell that is as it was before a sudden change, the frame of that change.</summary>
    private int[] _since = [];
    private int _columns, _changedBefore, _changedLast, _found;

    /// <param name="folder">For a film strip of each finding.</param>
    /// <param name="describe">Names the moment.</param>
    public FlashSearch(string folder, Func<string> describe)
    {
        _folder = Directory.CreateDirectory(folder).FullName;
        _describe = describe;
        _leastCells = (int)(LeastShare * Screen.Width * Screen.Height / (Shrink * CellSize * Shrink * CellSize));
        _film.Taken = Search;
    }

    private void Search()
    {
        var now = _film.Frames;
        _columns = _film.Width / CellSize;
        var count = _columns * (_film.Height / CellSize);
        if (_cells.Length != count)
            (_cells, _since) = (new Cell[count], new int[count]);
        var changed = 0;
        for (var i = 0; i < count; i++)
        {
            ref var cell = ref _cells[i];
            var color = Measure(i);
            _since[i] = 0;
            if (Differ(color, cell.Color) > Sudden)
            {
                changed++;
                if (now - cell.ChangedAt <= LongestFlash && Differ(color, cell.Before) < Alike)
                    _since[i] = cell.ChangedAt;
                (cell.Before, cell.ChangedAt) = (cell.Color, now);
            }

            cell.Color = color;
        }

        for (var i = 0; i < count; i++)
        {
            if (_since[i] is > 0 and var since && TakePatch(i) is var patch && patch.Cells >= _leastCells
                && patch.Cells > LeastFill * patch.Place.Width * patch.Place.Height && patch.Cells > LeastPart * changed)
                Tell("flash", now - since, patch.Cells, patch.Place);
        }

        // A cut is known one frame later, when all rests again.
        if (_changedLast > count / 6 && _changedBefore + changed < _changedLast / 5)
            Tell("cut", 1, _changedLast, new Box(0, 0, _columns, count / _columns));
        (_changedBefore, _changedLast) = (_changedLast, changed);
    }

    /// <summary>Cells side by side that have changed together and back together. A thing that moves leaves only small patches.</summary>
    private (int Cells, Box Place) TakePatch(int first)
    {
        var since = _since[first];
        var (cells, left, right, top, bottom) = (0, _columns, 0, first / _columns, 0);
        Stack<int> open = new([first]);
        _since[first] = 0;
        while (open.TryPop(out var cell))
        {
            cells++;
            var (x, y) = (cell % _columns, cell / _columns);
            (left, right, top, bottom) = (Math.Min(left, x), Math.Max(right, x), Math.Min(top, y), Math.Max(bottom, y));
            Visit(cell - 1, x > 0);
            Visit(cell + 1, x < _columns - 1);
            Visit(cell - _columns, y > 0);
            Visit(cell + _columns, cell + _columns < _since.Length);
        }

        return (cells, new Box(left, top, right - left + 1, bottom - top + 1));

        void Visit(int cell, bool exists)
        {
            if (!exists || _since[cell] != since)
                return;
            _since[cell] = 0;
            open.Push(cell);
        }
    }

    private static int Differ((int R, int G, int B) a, (int R, int G, int B) b) =>
        Math.Max(Math.Abs(a.R - b.R), Math.Max(Math.Abs(a.G - b.G), Math.Abs(a.B - b.B)));

    private (int R, int G, int B) Measure(int cell)
    {
        int red = 0, green = 0, blue = 0;
        var picture = _film[0];
        var corner = cell / _columns * CellSize * _film.Width + cell % _columns * CellSize;
        for (var y = 0; y < CellSize; y++)
        {
            for (var x = 0; x < CellSize; x++)
            {
                var pixel = picture[((corner + y * _film.Width + x) * 4)..];
                red += pixel[0];
                green += pixel[1];
                blue += pixel[2];
            }
        }

        return (red / (CellSize * CellSize), green / (CellSize * CellSize), blue / (CellSize * CellSize));
    }

    private void Tell(string kind, int frames, int cells, Box box)
    {
        const int Unit = Shrink * CellSize;
        _found++;
        Console.WriteLine($"{_found}: {kind} of {frames} frames at {Time.Now:0.00} s, {cells} cells, "
            + $"{box.X * Unit:0},{box.Y * Unit:0} {box.Width * Unit:0}x{box.Height * Unit:0}, {_describe()}");
        var (all, every) = (frames + 6, (frames + 6 + StripFrames - 1) / StripFrames);
        var ago = Enumerable.Range(0, all).Where(frame => frame < 3 || frame >= all - 5 || frame % every == 0);
        _film.Save(Path.Combine(_folder, $"{_found:000} {kind}.png"), [.. ago.Where(frame => frame < _film.Frames)]);
    }

    private record struct Cell((int R, int G, int B) Color, (int R, int G, int B) Before, int ChangedAt);
}
