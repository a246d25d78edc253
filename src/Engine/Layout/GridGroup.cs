/*
 * Places the children in cells of one fixed size, row after row, without asking them for their own
 * wishes. Measure asks for a width first and then derives the height from the columns that fit
 * into the width it is told, so X has to be settled before Y. Arrange works one axis at a time and
 * finds its columns through ColumnsIn as Measure does, so both break the rows at the same child.
 */
namespace Engine;

/// <summary>Children of one size in rows, from the upper left.</summary>
public class GridGroup : LayoutGroup, ICopyState
{
    private Vector2 _cellSize = new(100), _spacing;
    private int _columns;

    public Vector2 CellSize { get => _cellSize; set => Write(ref _cellSize, value); }
    public Vector2 Spacing { get => _spacing; set => Write(ref _spacing, value); }

    /// <summary>0 = as many as fit.</summary>
    public int Columns { get => _columns; set => Write(ref _columns, value); }

    public override LayoutSizes Measure(Axis axis, float otherAxisSize)
    {
        var children = TakeChildren();
        var count = children.Count;
        GiveBack(children);
        if (axis == Axis.X)
        {
            var least = _columns > 0 ? _columns : 1;
            // With no fixed number the wish is a roughly square grid: 7 children give the root
            // 2.65, so 3 columns.
            var wished = _columns > 0 ? _columns : (int)MathF.Ceiling(MathF.Sqrt(count));
            return new LayoutSizes(Length(axis, least), Length(axis, wished), 0);
        }

        // Rounds up to whole rows: 7 children in 3 columns give (7 + 3 - 1) / 3 = 3.
        var rows = Length(axis, (count + ColumnsIn(otherAxisSize) - 1) / ColumnsIn(otherAxisSize));
        return new LayoutSizes(rows, rows, 0);
    }

    internal override void Arrange(Axis axis)
    {
        var children = TakeChildren();
        var columns = ColumnsIn(Rect!.Size.X);
        // Along X only filled columns count, so 2 children where 5 would fit are aligned as a
        // block of 2.
        var lines = axis == Axis.X ? Math.Min(columns, children.Count) : (children.Count + columns - 1) / columns;
        var start = PaddingBefore(axis) + (Layout.Along(Rect!.Size, axis) - Length(axis, lines)) * Share(axis);
        var (cell, step) = (Layout.Along(_cellSize, axis), Layout.Along(_cellSize + _spacing, axis));
        for (var i = 0; i < children.Count; i++)
            Put(children[i], axis, start + step * (axis == Axis.X ? i % columns : i / columns), cell, true);
        GiveBack(children);
    }

    private int ColumnsIn(float width)
    {
        if (_columns > 0)
            return _columns;
        var step = _cellSize.X + _spacing.X;
        // n cells have only n - 1 gaps, so one spacing is added before dividing: width 320, cells
        // of 100 and spacing 10 give 330 / 110 = 3. The 0.001 keeps an exact fit from being
        // rounded down to one column less.
        return step <= 0 ? 1 : Math.Max(1, (int)((width - Padding.Along(Axis.X) + _spacing.X + 0.001f) / step));
    }

    private float Length(Axis axis, int lines) => Math.Max(0, Padding.Along(axis)
        + Layout.Along(_cellSize, axis) * lines + Layout.Along(_spacing, axis) * Math.Max(0, lines - 1));

    void ICopyState.CopyTo(Component copy, CloneMap map)
    {
        var c = (GridGroup)copy;
        CopyBaseTo(c);
        c._cellSize = _cellSize;
        c._spacing = _spacing;
        c._columns = _columns;
    }
}
