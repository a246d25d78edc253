/*
 * Turns 0xRRGGBB numbers into Skia colors and paints, and adds outlines and repeatable chance for
 * drawing and palettes. ToRgb converts the theme colors once, when the type is first used; Fill,
 * Line and Shade then pass such numbers through ToSkia, which adds the opacity. These three create
 * a new paint at each call, and the caller has to dispose of it.
 */
using Core;

namespace ContentBuilder;

/// <summary>The colors of the carved look, and short forms for pens and brushes.</summary>
public static class Paints
{
    public static readonly uint Ink = ToRgb(Theme.Ink), Night = ToRgb(Theme.Night), Cream = ToRgb(Theme.Cream), Paper = ToRgb(Theme.Paper);
    public static readonly uint FrameGrey = ToRgb(Theme.FrameGrey), Rust = ToRgb(Theme.Rust), Olive = ToRgb(Theme.Olive),
        Chosen = ToRgb(Theme.Chosen);
    public const uint QuietButton = 0x656674, MenuButton = 0x2A3C48;

    /// <summary>
    /// An RGB number has 0 in its top byte, which Skia would read as clear, so the opacity is
    /// always set here. The product is cut, not rounded: 0.5 gives 127.
    /// </summary>
    public static SKColor ToSkia(uint rgb, float alpha = 1) => new SKColor(rgb).WithAlpha((byte)(Math.Clamp(alpha, 0, 1) * 255));

    public static SKPaint Fill(uint rgb, float alpha = 1) => new() { Color = ToSkia(rgb, alpha), IsAntialias = true };

    public static SKPaint Line(uint rgb, float width, float alpha = 1) => new()
    {
        Color = ToSkia(rgb, alpha),
        IsAntialias = true,
        IsStroke = true,
        StrokeWidth = width,
        StrokeJoin = SKStrokeJoin.Round,
        StrokeCap = SKStrokeCap.Round,
    };

    /// <summary>
    /// Changes the given paint and hands the same one back, so that calls can be chained.
    /// </summary>
    public static SKPaint Blurred(this SKPaint paint, float radius)
    {
        paint.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, radius);
        return paint;
    }

    /// <summary>Light from above: a bright upper part, a dark lower one.</summary>
    public static SKPaint Shade(float top, float bottom, float light, float dark) => new()
    {
        IsAntialias = true,
        Shader = SKShader.CreateLinearGradient(
            new(0, top), new(0, bottom), [ToSkia(0xFFFFFF, light), ToSkia(0xFFFFFF, 0), ToSkia(Ink, dark)], [0, 0.45f, 1],
            SKShaderTileMode.Clamp),
    };

    /// <summary>A board with its corners cut off.</summary>
    public static SKPath Plate(SKRect r, float cut)
    {
        var path = new SKPath();
        // Clockwise from the upper left. A cut above half of the shorter side would make the edges
        // cross.
        path.AddPoly([
            new(r.Left + cut, r.Top), new(r.Right - cut, r.Top), new(r.Right, r.Top + cut), new(r.Right, r.Bottom - cut),
            new(r.Right - cut, r.Bottom), new(r.Left + cut, r.Bottom), new(r.Left, r.Bottom - cut), new(r.Left, r.Top + cut),
        ]);
        return path;
    }

    /// <summary>
    /// A negative value makes the rectangle larger.
    /// </summary>
    public static SKRect Inset(this SKRect r, float by) => new(r.Left + by, r.Top + by, r.Right - by, r.Bottom - by);

    /// <summary>A number from 0 to 1 that is the same on every machine.</summary>
    public static float Chance(int index, int series)
    {
        // The products are meant to wrap around, hence unchecked. The low 24 bits are divided by
        // their largest value, so both 0 and 1 can occur.
        var h = unchecked((uint)(index * 374761393 + series * 1274126177));
        h = (h ^ (h >> 13)) * 1274126177;
        return ((h ^ (h >> 16)) & 0xFFFFFF) / 16777215f;
    }

    /// <summary>
    /// Expects parts from 0 to 1; a larger one would spill into the bits of its neighbour.
    /// </summary>
    private static uint ToRgb(Engine.Color color) =>
        (uint)MathF.Round(color.R * 255) << 16 | (uint)MathF.Round(color.G * 255) << 8 | (uint)MathF.Round(color.B * 255);
}
