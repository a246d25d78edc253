/*
 * Turns the letters of a text layout into glyph pictures from the shared sheets and draws them
 * through a painter. Paint keeps the chosen pictures between frames and calls Choose again only
 * when the layout, scale, sheets or place within the pixel differ. An upright text at rest is then
 * drawn on the pixel grid by PaintWhole, any other through its placement by PaintAnywhere.
 */
namespace Engine;

/// <summary>The glyph pictures of a laid-out text, chosen for the size and the place at which the window shows it.</summary>
internal sealed class GlyphRun
{
    private readonly record struct Item(GlyphPicture Picture, Vector2 Pen, Color? Color, float Slant);

    private const float LargeType = 40; // pixels: from here on nobody sees a gap that is half a pixel off

    private readonly List<Item> _items = [];
    private TextLayout? _layout;
    private int _version, _generation;
    /// <summary>
    /// _scale is the one the pictures were chosen for, _seenScale that of the last painted frame;
    /// they differ while a text grows or shrinks.
    /// </summary>
    private float _scale, _seenScale;
    private Vector2 _rest; // the origin's place within its pixel
    private bool _snapped;

    public void Paint(FlatPainter painter, TextLayout layout, bool isStill)
    {
        var place = painter.Place;
        // The root of the determinant: turning leaves it alone, Abs lets mirrored texts pass, and
        // a stretch of 2 by 0.5 gives 1.
        var scale = MathF.Sqrt(MathF.Abs(place.XX * place.YY - place.XY * place.YX));
        if (scale * layout.UsedSize < 0.5f)
            return;
        // While the size changes from frame to frame, glyphs made for the usual size are stretched.
        var wanted = scale == _seenScale || scale == _scale ? scale : painter.Factor;
        // Must follow the choice above, which compares with the frame before. A new scale thus
        // gets its own glyphs once it repeats.
        _seenScale = scale;
        var snap = isStill && place.IsUpright && wanted == scale;
        var origin = new Vector2(MathF.Floor(place.X), MathF.Floor(place.Y));
        var rest = snap ? new Vector2(place.X, place.Y) - origin : default;
        // A move by whole pixels, as from 10.25 to 13.25, leaves the rest at 0.25 and the list
        // valid. A new generation means that the sheets held here were disposed.
        if (_layout != layout || _version != layout.Version || _generation != GlyphSheets.Generation || _scale != wanted || _rest != rest
            || _snapped != snap)
        {
            _layout = layout;
            _version = layout.Version;
            _generation = GlyphSheets.Generation;
            _scale = wanted;
            _rest = rest;
            _snapped = snap;
            Choose(layout);
        }

        if (snap)
            PaintWhole(painter, origin);
        else
            PaintAnywhere(painter);
    }

    private void Choose(TextLayout layout)
    {
        _items.Clear();
        // Steps of an eighth let close sizes share pictures: 18.62 becomes 18.625.
        var size = MathF.Min(GlyphSheets.Largest, MathF.Round(layout.UsedSize * _scale * 8) / 8);
        if (_snapped && size == GlyphSheets.Largest)
            _snapped = false;
        foreach (var line in layout.Lines)
        {
            var height = line.Base * _scale + _rest.Y;
            if (_snapped)
                height = MathF.Floor(height + 0.5f);
            for (var i = line.Start; i < line.End; i++)
            {
                ref readonly var letter = ref layout.Letters[i];
                if (letter.Glyph is not { Ink.IsEmpty: false } glyph || letter.Face is not { } face)
                    continue;
                Color? color = letter.HasColor ? letter.Color : null;
                Add(glyph, letter.Pen * _scale + _rest.X, height, size, color, face.Slant);
                // The second copy that makes type bold sits a thirtieth of the size to the right,
                // one pixel at size 30.
                if (face.Twice)
                    Add(glyph, letter.Pen * _scale + _rest.X + size / 30, height, size, color, face.Slant);
            }
        }
    }

    private void Add(Glyph glyph, float pen, float height, float size, Color? color, bool slant)
    {
        var step = 0;
        if (_snapped)
        {
            // Below LargeType the pen goes to the nearest quarter: 10.3 gives 41 quarters, so pen
            // 10 and step 1. 10.9 gives pen 11, step 0. Floor keeps the step from 0 to 3 for
            // negative pens, too: -0.3 becomes pen -1, step 3.
            var fineness = size < LargeType ? GlyphSheets.Steps : 1;
            var steps = MathF.Floor(pen * fineness + 0.5f);
            pen = MathF.Floor(steps / fineness);
            step = (int)(steps - pen * fineness);
        }

        var picture = GlyphSheets.Find(glyph.File, glyph.Index, size, step);
        if (picture.Sheet is null)
            return;
        var (box, share) = (picture.Place, _layout!.Narrowing);
        _items.Add(new Item(picture with { Place = new Box(box.X * share, box.Y, box.Width * share, box.Height) },
            new Vector2(pen, height), color, slant ? 0.2f : 0));
    }

    private void PaintWhole(FlatPainter painter, Vector2 origin)
    {
        var plain = painter.Tinted(null);
        foreach (ref readonly var item in System.Runtime.InteropServices.CollectionsMarshal.AsSpan(_items))
        {
            var color = item.Color is { } own ? painter.Colored(own) : plain;
            var box = item.Picture.Place;
            // The pens already contain the origin's fraction, so only its whole part is added.
            var at = origin + item.Pen;
            if (item.Slant == 0)
                painter.Pixels(item.Picture.Sheet!, item.Picture.Area, new Box(at.X + box.X, at.Y + box.Y, box.Width, box.Height), color);
            else
                painter.Slanted(item.Picture.Sheet!, item.Picture.Area, at, box, item.Slant, color);
        }
    }

    // Turned, mirrored or on the move: through the placement, a little softer.
    private void PaintAnywhere(FlatPainter painter)
    {
        // Layout units per picture pixel. Where the size was capped, the picture is enlarged: size
        // 100 at scale 8 wants 800 pixels but has 400, so a unit of 1/8 becomes 1/4.
        var unit = 1 / _scale;
        if (_layout!.UsedSize * _scale > GlyphSheets.Largest)
            unit *= _layout.UsedSize * _scale / GlyphSheets.Largest;
        foreach (ref readonly var item in System.Runtime.InteropServices.CollectionsMarshal.AsSpan(_items))
        {
            var (area, box) = (item.Picture.Area, item.Picture.Place);
            var pen = item.Pen / _scale;
            float left = pen.X + box.X * unit, right = pen.X + box.Right * unit, bottom = pen.Y + box.Y * unit,
                top = pen.Y + box.Top * unit;
            // The shift grows with the height above the baseline; parts below it lean left.
            float low = item.Slant * box.Y * unit, high = item.Slant * box.Top * unit;
            painter.Glyph(item.Picture.Sheet!, area, new(left + low, bottom), new(left + high, top), new(right + high, top),
                new(right + low, bottom), item.Color);
        }
    }
}
