/*
 * Paints a sprite, or a plain area, as boxes and quads of a FlatPainter and tells the layout what
 * size it asks for. Paint chooses the part of the texture and the place for it, fits one of them
 * if proportions count, and passes them to the method for slices, tiles or a partial fill, or
 * paints a single box. Places have y up but texture areas y down, so a picture's lower edge is its
 * area's Top. Mirroring runs the texture area backwards and leaves the rectangle where it is.
 */
namespace Engine;

public enum ImageKind { Plain, Sliced, Filled, Tiled }

public enum FillKind { Horizontal, Vertical, Round }

/// <summary>A picture on a canvas; without a sprite a plain rectangle of its color.</summary>
public class Image : Graphic, ILayoutSource, ICopyState
{
    private const int MostTiles = 4096;

    private Sprite? _sprite;

    public Sprite? Sprite
    {
        get => _sprite;
        set
        {
            if (_sprite == value)
                return;
            // Only another size asks for a new layout; changing to or from no sprite counts as
            // one.
            var sameSize = _sprite?.Size == value?.Size;
            _sprite = value;
            if (!sameSize && IsOn)
                Layout.MarkDirty(Rect);
        }
    }

    public ImageKind Kind { get; set; }

    /// <summary>The part that is seen, 0 to 1, for <see cref="ImageKind.Filled"/>.</summary>
    public float Fill { get; set; } = 1;

    /// <summary>From the left, from the bottom, or clockwise from the top.</summary>
    public FillKind FillKind { get; set; }

    /// <summary>The sprite keeps its proportions inside the rectangle.</summary>
    public bool KeepAspect { get; set; }

    /// <summary>The sprite keeps its proportions and fills the rectangle; what is left over is cut off, around the pivot.</summary>
    public bool Covers { get; set; }

    int ILayoutSource.LayoutPriority => 0;

    /// <summary>Takes the sprite's size in canvas units.</summary>
    public void TakeNaturalSize()
    {
        if (_sprite is { } sprite)
            Rect!.SetSize(sprite.Size * sprite.Unit);
    }

    LayoutSizes ILayoutSource.Measure(Axis axis, float otherAxisSize)
    {
        if (_sprite is not { } sprite)
            return new LayoutSizes(0, 0, -1);
        // A sliced picture asks just for its borders, as its middle can shrink to nothing: borders
        // of 6 and 6 at unit 1 ask for 12, however wide the sprite.
        var size = Kind == ImageKind.Sliced
            ? new Vector2(sprite.Border.X + sprite.Border.Z, sprite.Border.Y + sprite.Border.W)
            : sprite.Size;
        return new LayoutSizes(0, Layout.Along(size, axis) * sprite.Unit, -1);
    }

    protected internal override void Paint(FlatPainter painter)
    {
        var box = Rect!.Local;
        if (box.IsEmpty)
            return;
        var area = new Box(0, 0, 1, 1);
        if (_sprite is { } sprite)
        {
            area = sprite.Area;
            // Cuts the texture area to the rectangle's proportions. A square sprite in 200 x 100
            // gives the shares 2 and 1, scaled by 0.5 to the full width and half the height. The
            // pivot's y is turned over because the area runs down. Slices and tiles read the
            // sprite itself and ignore this.
            if (Covers)
                area = Fit(area, box.Size / sprite.Size * area.Size, Rect.Pivot with { Y = 1 - Rect.Pivot.Y });
            else if (KeepAspect && Kind is not (ImageKind.Sliced or ImageKind.Tiled))
                box = Fit(box, sprite.Size, Rect.Pivot);
        }

        // A sliced image without borders and a tiled one without a sprite end as a single box.
        if (Kind == ImageKind.Sliced && _sprite is { Border: var border } && border != default)
            PaintSlices(painter, _sprite, box);
        else if (Kind == ImageKind.Tiled && _sprite is not null)
            PaintTiles(painter, _sprite, box);
        else if (Kind == ImageKind.Filled)
            PaintPart(painter, area, box);
        else
            painter.Box(_sprite?.Texture, Mirrored(area), box);
    }

    /// <summary>
    /// The largest box of the picture's proportions inside the given one; the pivot shares out the
    /// rest. 50 x 50 in 200 x 100 becomes 100 x 100, moved right by 50 at pivot 0.5.
    /// </summary>
    private static Box Fit(Box box, Vector2 picture, Vector2 pivot)
    {
        if (picture.X <= 0 || picture.Y <= 0)
            return box;
        var scale = Math.Min(box.Width / picture.X, box.Height / picture.Y);
        var size = picture * scale;
        return new Box(box.X + (box.Width - size.X) * pivot.X, box.Y + (box.Height - size.Y) * pivot.Y, size.X, size.Y);
    }

    private Box Mirrored(Box area)
    {
        // Starts at the far edge with a negative width: 0.2 to 0.5 becomes X 0.5, Width -0.3, so
        // Right is 0.2.
        if (Mirror.FlipsX)
            area = new Box(area.Right, area.Y, -area.Width, area.Height);
        if (Mirror.FlipsY)
            area = new Box(area.X, area.Top, area.Width, -area.Height);
        return area;
    }

    private void PaintSlices(FlatPainter painter, Sprite sprite, Box box)
    {
        var (border, texture) = (sprite.Border, sprite.Texture);
        bool flipX = Mirror.FlipsX, flipY = Mirror.FlipsY;
        // Borders that do not fit shrink together.
        var unit = sprite.Unit * Math.Min(1, Math.Min(
            box.Width / Math.Max(0.001f, (border.X + border.Z) * sprite.Unit),
            box.Height / Math.Max(0.001f, (border.Y + border.W) * sprite.Unit)));
        // The widths change sides together with the reversed texture lines below, so each border
        // keeps its own width.
        var (left, right) = flipX ? (border.Z, border.X) : (border.X, border.Z);
        var (bottom, top) = flipY ? (border.W, border.Y) : (border.Y, border.W);
        Span<float> x = [box.X, box.X + left * unit, box.Right - right * unit, box.Right];
        Span<float> y = [box.Y, box.Y + bottom * unit, box.Top - top * unit, box.Top];
        var region = sprite.Region;
        Span<float> u = [region.X, region.X + border.X, region.Right - border.Z, region.Right];
        Span<float> v = [region.Top, region.Top - border.Y, region.Y + border.W, region.Y]; // from the bottom up
        if (flipX)
            u.Reverse();
        if (flipY)
            v.Reverse();
        for (var row = 0; row < 3; row++)
        {
            for (var column = 0; column < 3; column++)
            {
                var part = Box.Between(x[column], y[row], x[column + 1], y[row + 1]);
                // Skips what has no extent. Two borders of 10 in a width of 10 shrink to 5 each
                // and leave no middle column.
                if (part.Width <= 0.001f || part.Height <= 0.001f)
                    continue;
                // A middle of one color needs no texture; Plain paints nothing if that color is 0.
                if (row == 1 && column == 1 && sprite.Middle is { } plain)
                {
                    painter.Plain(plain, part);
                    continue;
                }

                painter.Box(texture, Box.Between(u[column] / texture.Width, v[row + 1] / texture.Height, u[column + 1] / texture.Width,
                    v[row] / texture.Height), part, outer: OuterEdges(part, box));
            }
        }
    }

    /// <summary>
    /// Only outer edges may fade when the image is tilted; a seam between slices would show. Right
    /// and top are sums, hence the tolerance for rounding.
    /// </summary>
    private static Edges OuterEdges(Box part, Box whole) =>
        (part.X <= whole.X ? Edges.Left : 0) | (part.Top >= whole.Top - 0.001f ? Edges.Top : 0)
        | (part.Right >= whole.Right - 0.001f ? Edges.Right : 0) | (part.Y <= whole.Y ? Edges.Bottom : 0);

    private void PaintTiles(FlatPainter painter, Sprite sprite, Box box)
    {
        var (tile, area) = (sprite.Size * sprite.Unit, sprite.Area);
        // A tile without size would never move the loops on, and too many would flood the painter:
        // 1000 x 1000 in tiles of 10 x 10 makes 10000, so one stretched box is painted instead.
        if (tile.X <= 0 || tile.Y <= 0 || box.Width / tile.X * (box.Height / tile.Y) > MostTiles)
        {
            painter.Box(sprite.Texture, Mirrored(area), box);
            return;
        }

        for (var y = box.Y; y < box.Top - 0.001f; y += tile.Y)
        {
            for (var x = box.X; x < box.Right - 0.001f; x += tile.X)
            {
                // The last ones show only a part: from their left and their bottom.
                float width = Math.Min(tile.X, box.Right - x), height = Math.Min(tile.Y, box.Top - y);
                // Cuts the picture by the same share as the tile: at a width of 100 and tiles of
                // 40, the third is 20 wide and shows half.
                float wide = area.Width * width / tile.X, high = area.Height * height / tile.Y;
                painter.Box(sprite.Texture, Mirrored(new Box(area.X, area.Top - high, wide, high)), new Box(x, y, width, height),
                    outer: Edges.None);
            }
        }
    }

    private void PaintPart(FlatPainter painter, Box area, Box box)
    {
        var fill = Math.Clamp(Fill, 0, 1);
        var whole = Mirrored(area);
        switch (FillKind)
        {
            case FillKind.Horizontal:
                // Place and picture shrink by one share, so the picture is uncovered, not
                // squeezed.
                painter.Box(_sprite?.Texture, whole with { Width = whole.Width * fill }, box with { Width = box.Width * fill });
                break;
            case FillKind.Vertical:
                // The lower part of the picture lies at the area's end: a fill of 0.25 on 0 to 1
                // starts at 0.75.
                painter.Box(_sprite?.Texture, new Box(whole.X, whole.Top - whole.Height * fill, whole.Width, whole.Height * fill),
                    box with { Height = box.Height * fill });
                break;
            default:
                PaintRound(painter, whole, box, fill);
                break;
        }
    }

    // Clockwise from the top in eighths: within each the outer edge is straight.
    private void PaintRound(FlatPainter painter, Box area, Box box, float fill)
    {
        // A fill of 0.3 is 2.4 eighths: two whole ones and a third that ends at 2.4. At 0 nothing
        // is painted.
        for (var eighth = 0; eighth < 8 && fill * 8 > eighth; eighth++)
        {
            var (from, to) = (OnEdge(eighth), OnEdge(Math.Min(fill * 8, eighth + 1)));
            var centre = new Vector2(0.5f);
            // The last corner is given twice, which makes the quad a triangle.
            painter.Quad(_sprite?.Texture, Local(centre), Local(from), Local(to), Local(to), Picture(centre), Picture(from),
                Picture(to), Picture(to));
        }

        Vector2 Local(Vector2 share) => new(box.X + share.X * box.Width, box.Y + share.Y * box.Height);
        Vector2 Picture(Vector2 share) => new(area.X + share.X * area.Width, area.Top - share.Y * area.Height);
    }

    private static Vector2 OnEdge(float eighths)
    {
        // Dividing by the larger part pushes the point from the circle out to the square: 0 gives
        // the top middle (0.5, 1), 1 the upper right corner (1, 1).
        var (sine, cosine) = MathF.SinCos(eighths * MathF.PI / 4);
        return new Vector2(0.5f) + new Vector2(sine, cosine) / (2 * Math.Max(MathF.Abs(sine), MathF.Abs(cosine)));
    }

    void ICopyState.CopyTo(Component copy, CloneMap map)
    {
        var c = (Image)copy;
        CopyBaseTo(c);
        // Sets the field, not the property, so copying marks no layout dirty.
        c._sprite = _sprite;
        c.Kind = Kind;
        c.Fill = Fill;
        c.FillKind = FillKind;
        c.KeepAspect = KeepAspect;
        c.Covers = Covers;
    }
}
