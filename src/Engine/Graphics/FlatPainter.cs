using Engine.Platform;

namespace Engine;

/// <summary>Takes the quads of all canvases in drawing order and packs them into few batches.</summary>
/// <remarks>A quad may be drawn earlier than its turn, together with others of its texture, as long as nothing that was drawn
/// since touches its place. The screen is divided into cells; each remembers the last batch that touched it.</remarks>
public sealed partial class FlatPainter
{
    private const int Rows = 48;
    private const float LargeArea = 15000; // pixels

    private short[] _cells = [];
    private int _cell, _columns, _rows;
    private Vector2 _low, _high; // around the present run
    private Texture? _texture;
    private Blend _blend;

    /// <summary>From the local units of the graphic being painted to window pixels.</summary>
    internal FlatMatrix Place { get; set; }
    internal Graphic? Graphic { get; set; }
    internal float Factor { get; set; } = 1;

    /// <summary>Quads outside are cut off.</summary>
    internal Box Clip { get; set; }
    internal int Stencil { get; set; }
    internal StencilWork Work { get; set; }

    /// <summary>The opacity of all groups above.</summary>
    internal float Alpha { get; set; } = 1;

    /// <summary>Takes the place of all colors: for contours and shadows.</summary>
    internal Color? Single { get; set; }

    /// <summary>In window pixels.</summary>
    internal Vector2 Shift { get; set; }
    internal WipeMask? Wipe { get; set; }

    /// <summary>Whoever asks for it learns the graphic of each quad; a mask has none.</summary>
    internal List<Graphic?>? Owners { get; init; }

    /// <summary>What was painted since <see cref="Begin"/>. Complete after <see cref="EndRun"/>.</summary>
    internal QuadList Quads { get; } = new();

    internal void Begin(int width, int height)
    {
        Quads.Clear();
        _low = new Vector2(float.MaxValue);
        _high = new Vector2(float.MinValue);
        _cell = Math.Max(8, height / Rows);
        _columns = width / _cell + 1;
        _rows = height / _cell + 1;
        if (_cells.Length < _columns * _rows)
            _cells = new short[_columns * _rows];
        Array.Fill(_cells, (short)-1);
    }

    /// <summary>An area of one packed color, which is multiplied with the graphic's own.</summary>
    internal void Plain(uint color, Box local)
    {
        if (color == 0)
            return; // a hollow frame
        var mixed = Vertex.Multiply(color, Tinted(null));
        Vector2 low = Place.To(local.X, local.Y), high = Place.To(local.Right, local.Top);
        if (!Place.IsUpright)
        {
            Add(null, Blend.Alpha, mixed, low, Place.To(local.X, local.Top), high, Place.To(local.Right, local.Y), default, default,
                default, default);
            return;
        }

        if (Graphic is { IsStill: true })
            (low, high) = (Whole(low), Whole(high));
        Add(null, Blend.Alpha, mixed, low, new(low.X, high.Y), high, new(high.X, low.Y), default, default, default, default);
    }

    /// <summary>An upright part of a texture.</summary>
    /// <param name="texture">None: a plain area.</param>
    /// <param name="area">0 to 1, from the texture's upper-left corner, y down; may run backwards.</param>
    /// <param name="local">Where it goes, in the graphic's units.</param>
    /// <param name="color">Multiplied with the graphic's color and tint.</param>
    /// <param name="outer">The edges at which the picture ends, and no other part of it goes on.</param>
    public void Box(Texture? texture, Box area, Box local, Color? color = null, Edges outer = Edges.All)
    {
        var place = Place;
        if (place.IsUpright)
        {
            Vector2 low = place.To(local.X, local.Y), high = place.To(local.Right, local.Top);
            if (Graphic is { IsStill: true })
                (low, high) = (Whole(low), Whole(high));
            Add(texture, Blend.Alpha, Tinted(color), low, new(low.X, high.Y), high, new(high.X, low.Y),
                new(area.X, area.Top), new(area.X, area.Y), new(area.Right, area.Y), new(area.Right, area.Top));
            return;
        }

        Tilted(texture, area, local, Tinted(color), Work == StencilWork.Test ? outer : Edges.None);
    }

    /// <summary>Any four corners in order around the quad, each with its place in the texture.</summary>
    public void Quad(Texture? texture, Vector2 a, Vector2 b, Vector2 c, Vector2 d, Vector2 ta, Vector2 tb, Vector2 tc, Vector2 td,
        Color? color = null, bool glows = false)
    {
        var place = Place;
        Add(texture, glows ? Blend.Add : Blend.Alpha, Tinted(color), place.To(a), place.To(b), place.To(c), place.To(d), ta, tb, tc, td);
    }

    /// <summary>A box in window pixels, for glyphs that were made for just these.</summary>
    internal void Pixels(Texture texture, Box area, Box pixels, uint color) =>
        Add(texture, Blend.Alpha, color, new(pixels.X, pixels.Y), new(pixels.X, pixels.Top), new(pixels.Right, pixels.Top),
            new(pixels.Right, pixels.Y),
            new(area.X, area.Top), new(area.X, area.Y), new(area.Right, area.Y), new(area.Right, area.Top));

    /// <summary>As <see cref="Pixels"/>, leaning to the right above the base line.</summary>
    internal void Slanted(Texture texture, Box area, Vector2 pen, Box box, float slant, uint color)
    {
        float low = pen.X + slant * box.Y, high = pen.X + slant * box.Top, bottom = pen.Y + box.Y, top = pen.Y + box.Top;
        Add(texture, Blend.Alpha, color, new(low + box.X, bottom), new(high + box.X, top), new(high + box.Right, top),
            new(low + box.Right, bottom),
            new(area.X, area.Top), new(area.X, area.Y), new(area.Right, area.Y), new(area.Right, area.Top));
    }

    /// <summary>A glyph by its corners in local units.</summary>
    internal void Glyph(Texture texture, Box area, Vector2 a, Vector2 b, Vector2 c, Vector2 d, Color? color)
    {
        var place = Place;
        Add(texture, Blend.Alpha, color is { } own ? Colored(own) : Tinted(null), place.To(a), place.To(b), place.To(c), place.To(d),
            new(area.X, area.Top), new(area.X, area.Y), new(area.Right, area.Y), new(area.Right, area.Top));
    }

    /// <summary>For a part of a text that a tag gives another color: it replaces the label's own, but not tint and opacity.</summary>
    internal uint Colored(Color own)
    {
        var color = Graphic is { } graphic ? own * graphic.Tint * new Color(1, 1, 1, graphic.Color.A) : own;
        if (Single is { } single)
            color = single * new Color(1, 1, 1, color.A);
        return Vertex.Pack(color, Alpha);
    }

    /// <summary>The color as it is drawn, opacity multiplied in.</summary>
    internal uint Tinted(Color? own)
    {
        var color = Graphic is { } graphic ? graphic.Color * graphic.Tint : Color.White;
        if (own is { } more)
            color *= more;
        if (Single is { } single)
            color = single * new Color(1, 1, 1, color.A);
        return Vertex.Pack(color, Alpha);
    }

    private void Add(Texture? texture, Blend blend, uint color, Vector2 a, Vector2 b, Vector2 c, Vector2 d, Vector2 ta, Vector2 tb,
        Vector2 tc, Vector2 td, bool fades = false)
    {
        var far = fades ? 0 : color; // at the last two corners
        if (color == 0 && Work == StencilWork.Test)
            return;
        if (texture is null)
        {
            // Small areas share a batch with the glyphs; for large ones no texture is read.
            var isLarge = !fades && Work == StencilWork.Test && MathF.Abs((c.X - a.X) * (c.Y - a.Y)) > LargeArea;
            texture = isLarge ? Texture.None : GlyphSheets.First;
            ta = tb = tc = td = GlyphSheets.White;
            if (isLarge && color >= 0xFF000000 && blend == Blend.Alpha)
                blend = Blend.None;
        }

        if (Shift != default)
            (a, b, c, d) = (a + Shift, b + Shift, c + Shift, d + Shift);
        var low = Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d));
        var high = Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d));
        var clip = Clip;
        if (high.X <= clip.X || high.Y <= clip.Y || low.X >= clip.Right || low.Y >= clip.Top || low.X >= high.X || low.Y >= high.Y)
            return;
        if (texture.MayBeHalved && !fades)
            texture.NoteDensity(Density(new Vector2(texture.Width, texture.Height), b - a, tb - ta, c - b, tc - tb));
        Turn(texture, blend);
        if (Wipe is null && low.X >= clip.X && low.Y >= clip.Y && high.X <= clip.Right && high.Y <= clip.Top)
        {
            var corners = Quads.Add(Engine.Box.Between(low.X, low.Y, high.X, high.Y));
            corners[0] = new Vertex(a, color, ta);
            corners[1] = new Vertex(b, color, tb);
            corners[2] = new Vertex(c, far, tc);
            corners[3] = new Vertex(d, far, td);
        }
        else
        {
            Span<Vertex> quad = [new(a, color, ta), new(b, color, tb), new(c, far, tc), new(d, far, td)];
            (low, high) = (Vector2.Max(low, clip.Corner), Vector2.Min(high, new Vector2(clip.Right, clip.Top)));
            if (Wipe is null)
                Cut(quad, clip);
            else
                CutWiped(quad, clip, Wipe);
        }

        _low = Vector2.Min(_low, low);
        _high = Vector2.Max(_high, high);
        while (Owners?.Count < Quads.Count)
            Owners.Add(Work == StencilWork.Test ? Graphic : null);
    }

    /// <summary>Pixels of a texture on one of the window, along that side of a quad where there are more.</summary>
    private static float Density(Vector2 texture, Vector2 side, Vector2 partOfSide, Vector2 next, Vector2 partOfNext) =>
        Math.Max((partOfSide * texture).Length() / side.Length(), (partOfNext * texture).Length() / next.Length());

    private static Vector2 Whole(Vector2 p) => new(MathF.Floor(p.X + 0.5f), MathF.Floor(p.Y + 0.5f));

    private void Cut(ReadOnlySpan<Vertex> quad, Box clip, float fadeFrom = 0, float fadeTo = 0)
    {
        Span<Vertex> shape = stackalloc Vertex[QuadCutter.Most];
        shape = shape[..QuadCutter.Cut(quad, clip, shape)];
        if (shape.Length < 3)
            return;
        Vector2 low = new(float.MaxValue), high = new(float.MinValue);
        foreach (ref var corner in shape)
        {
            var place = new Vector2(corner.Position.X, corner.Position.Y);
            (low, high) = (Vector2.Min(low, place), Vector2.Max(high, place));
            if (fadeTo > fadeFrom)
                corner.Fade((fadeTo - place.X) / (fadeTo - fadeFrom));
        }

        for (var i = 1; i + 1 < shape.Length; i += 2) // a fan of quads; the last may be a triangle
        {
            var corners = Quads.Add(Engine.Box.Between(low.X, low.Y, high.X, high.Y));
            corners[0] = shape[0];
            corners[1] = shape[i];
            corners[2] = shape[i + 1];
            corners[3] = shape[Math.Min(i + 2, shape.Length - 1)];
        }
    }

    // Full up to the edge, then fading; each part is a quad of its own.
    private void CutWiped(ReadOnlySpan<Vertex> quad, Box clip, WipeMask wipe)
    {
        var place = new FlatMatrix(wipe.Place.LocalToWorld);
        float edge = place.To(wipe.Edge, 0).X, end = place.To(wipe.Edge + Math.Max(0, wipe.Softness), 0).X;
        Cut(quad, Engine.Box.Between(clip.X, clip.Y, Math.Clamp(edge, clip.X, clip.Right), clip.Top));
        if (end > edge && edge < clip.Right && end > clip.X)
            Cut(quad, Engine.Box.Between(Math.Max(edge, clip.X), clip.Y, Math.Min(end, clip.Right), clip.Top), edge, end);
    }

    // Quads of one texture that follow each other are one run.
    private void Turn(Texture texture, Blend blend)
    {
        if (texture == _texture && blend == _blend)
            return;
        EndRun();
        _texture = texture;
        _blend = blend;
    }

    /// <summary>Must be called whenever the graphic, the stencil or its work changes.</summary>
    internal void EndRun()
    {
        if (Quads.Pending > 0)
        {
            int left = Column(_low.X), right = Column(_high.X), bottom = Row(_low.Y), top = Row(_high.Y);
            var least = -1;
            for (var y = bottom; y <= top; y++)
            {
                for (var x = left; x <= right; x++)
                    least = Math.Max(least, _cells[y * _columns + x]);
            }

            var batch = FindBatch(Math.Max(0, least));
            for (var y = bottom; y <= top; y++)
                _cells.AsSpan(y * _columns + left, right - left + 1).Fill((short)batch);
            Quads.EndRun(batch);
        }

        _texture = null;
        _low = new Vector2(float.MaxValue);
        _high = new Vector2(float.MinValue);
    }

    private int FindBatch(int from)
    {
        for (var i = from; i < Quads.Batches.Count; i++)
        {
            var batch = Quads.Batches[i];
            if (batch.Texture == _texture && batch.Blend == _blend && batch.Stencil == Stencil && batch.Work == Work)
                return i;
        }

        Quads.Batches.Add(new FlatBatch { Texture = _texture!, Blend = _blend, Stencil = Stencil, Work = Work });
        return Quads.Batches.Count - 1;
    }

    private int Column(float x) => Math.Clamp((int)(x / _cell), 0, _columns - 1);

    private int Row(float y) => Math.Clamp((int)(y / _cell), 0, _rows - 1);
}
