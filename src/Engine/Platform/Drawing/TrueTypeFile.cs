/*
 * Answers questions about a font file through StbTrueType and paints its glyphs. Measures come
 * back as fractions of the type size, because the constructor works out the factor for a size of 1
 * and the other methods multiply by it; only Paint works in pixels. Glyph turns a character into
 * the index that the other methods take.
 */
using StbTrueTypeSharp;

namespace Engine.Platform;

/// <summary>A font file in the TrueType or OpenType format.</summary>
internal sealed unsafe class TrueTypeFile : IFontSource
{
    private readonly StbTrueType.stbtt_fontinfo _font;
    private readonly float _unit; // one step of the file's grid as a fraction of the type size
    /// <summary>
    /// Filled by Kerning on first use of a pair; pairs without kerning are kept too, as 0.
    /// </summary>
    private readonly Dictionary<(int, int), float> _kerning = [];

    public float Ascent { get; }
    public float LineHeight { get; }

    public TrueTypeFile(byte[] file)
    {
        _font = StbTrueType.CreateFont(file, 0) ?? throw new InvalidDataException("This is no TrueType font.");
        _unit = StbTrueType.stbtt_ScaleForMappingEmToPixels(_font, 1);
        int ascent, descent, gap;
        StbTrueType.stbtt_GetFontVMetrics(_font, &ascent, &descent, &gap);
        Ascent = ascent * _unit;
        // The descent lies below the baseline and is negative, so subtracting it adds: 800 -
        // (-200) + 100 makes 1100 steps.
        LineHeight = (ascent - descent + gap) * _unit;
    }

    public int Glyph(int character) => StbTrueType.stbtt_FindGlyphIndex(_font, character);

    public float Advance(int glyph)
    {
        int advance, bearing;
        StbTrueType.stbtt_GetGlyphHMetrics(_font, glyph, &advance, &bearing);
        return advance * _unit;
    }

    public float Kerning(int left, int right)
    {
        if (!_kerning.TryGetValue((left, right), out var kerning))
            _kerning[(left, right)] = kerning = StbTrueType.stbtt_GetGlyphKernAdvance(_font, left, right) * _unit;
        return kerning;
    }

    public Box Ink(int glyph)
    {
        int left, bottom, right, top;
        // The library returns 0 for a glyph without an outline, such as a space.
        return StbTrueType.stbtt_GetGlyphBox(_font, glyph, &left, &bottom, &right, &top) == 0
            ? default
            : Box.Between(left * _unit, bottom * _unit, right * _unit, top * _unit);
    }

    public GlyphArea Paint(int glyph, float size, float shift, ref byte[] pixels)
    {
        var scale = size * _unit;
        int left, top, right, bottom;
        StbTrueType.stbtt_GetGlyphBitmapBoxSubpixel(_font, glyph, scale, scale, shift, 0, &left, &top, &right, &bottom);
        int width = right - left, height = bottom - top;
        if (width <= 0 || height <= 0)
            return default;
        // Twice the need, so that slightly larger glyphs don't each bring a new array. The
        // caller's array is replaced through the reference and its old contents are gone.
        if (pixels.Length < width * height)
            pixels = new byte[width * height * 2];
        // The array is reused and may still hold an earlier glyph.
        Array.Clear(pixels, 0, width * height);
        fixed (byte* target = pixels)
            StbTrueType.stbtt_MakeGlyphBitmapSubpixel(_font, target, width, height, width, scale, scale, shift, 0, glyph);
        // The library counts rows downwards from the baseline, so a top of -12 becomes 12 above
        // it.
        return new GlyphArea(left, -top, width, height);
    }
}
