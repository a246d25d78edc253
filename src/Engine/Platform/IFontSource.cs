namespace Engine.Platform;

/// <summary>The shapes and measures of one font file. Measures are fractions of the type size, y up from the base line.</summary>
public interface IFontSource
{
    float Ascent { get; }
    float LineHeight { get; }

    /// <summary>The number of the glyph that draws a character; 0 when the file has none.</summary>
    int Glyph(int character);
    float Advance(int glyph);

    /// <summary>What the gap between two neighbours changes by.</summary>
    float Kerning(int left, int right);

    /// <summary>The box that the glyph fills with ink; empty for spaces.</summary>
    Box Ink(int glyph);

    /// <summary>Paints a glyph, one byte of coverage a pixel, rows from the top, into a buffer that grows when needed.</summary>
    /// <param name="glyph">The glyph's number.</param>
    /// <param name="size">Type size in pixels.</param>
    /// <param name="shift">How far right of a whole pixel the pen stands, 0 to 1.</param>
    /// <param name="pixels">Receives the picture.</param>
    GlyphArea Paint(int glyph, float size, float shift, ref byte[] pixels);
}

/// <summary>Where a painted glyph lies from the pen: left edge, top edge above the base line, size; whole pixels.</summary>
public readonly record struct GlyphArea(int Left, int Top, int Width, int Height);

/// <summary>Stands in where a font file is missing: every character takes room, none is drawn.</summary>
internal sealed class NoFontSource : IFontSource
{
    public static readonly NoFontSource Only = new();

    public float Ascent => 0.8f;
    public float LineHeight => 1;
    public int Glyph(int character) => 0;
    public float Advance(int glyph) => 0.5f;
    public float Kerning(int left, int right) => 0;
    public Box Ink(int glyph) => default;
    public GlyphArea Paint(int glyph, float size, float shift, ref byte[] pixels) => default;
}
