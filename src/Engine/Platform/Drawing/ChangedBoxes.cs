using System.Runtime.InteropServices;

namespace Engine.Platform;

/// <summary>
/// Joins changed cells to few boxes. Each box is drawn on its own, so many small ones cost more than some pixels drawn in vain.
/// </summary>
/// <param name="areApart">Boxes that touch are joined as well, whatever it costs.</param>
internal sealed class ChangedBoxes(bool areApart = false)
{
    private const int Most = 5;

    /// <summary>Drawing one more box costs as much as this many cells.</summary>
    private const int CostOfBox = 12;

    private readonly record struct Cells(int Left, int Bottom, int Right, int Top)
    {
        public int Area => (Right - Left) * (Top - Bottom);

        public bool Touches(Cells other) =>
            Left <= other.Right && Right >= other.Left && Bottom <= other.Top && Top >= other.Bottom;

        public Cells With(Cells other) =>
            new(Math.Min(Left, other.Left), Math.Min(Bottom, other.Bottom), Math.Max(Right, other.Right), Math.Max(Top, other.Top));
    }

    private readonly List<Cells> _all = [];
    private readonly List<Box> _pixels = [];

    public void Clear() => _all.Clear();

    /// <summary>Right and top are the first cells outside.</summary>
    public void Add(int left, int bottom, int right, int top)
    {
        _all.Add(new Cells(left, bottom, right, top));
        while (JoinClosest())
        {
        }
    }

    public ReadOnlySpan<Box> InPixels(int cell, int width, int height)
    {
        _pixels.Clear();
        foreach (var (left, bottom, right, top) in _all)
            _pixels.Add(Box.Between(left * cell, bottom * cell, Math.Min(right * cell, width), Math.Min(top * cell, height)));
        return CollectionsMarshal.AsSpan(_pixels);
    }

    private bool JoinClosest()
    {
        var (first, second, least) = (0, 0, int.MaxValue);
        for (var i = 0; i < _all.Count; i++)
        {
            for (var k = i + 1; k < _all.Count; k++)
            {
                var inVain = areApart && _all[i].Touches(_all[k]) ? 0 : _all[i].With(_all[k]).Area - _all[i].Area - _all[k].Area;
                if (inVain < least)
                    (first, second, least) = (i, k, inVain);
            }
        }

        if (least > CostOfBox && _all.Count <= Most)
            return false;
        _all[first] = _all[first].With(_all[second]);
        _all.RemoveAt(second);
        return true;
    }
}
