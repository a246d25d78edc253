using Orvane.Logic;
using SkiaSharp;

namespace Tools.ContentBuilder;

/// <summary>The digits of the game inside of pictures. Words are never part of a picture, because they are translated.</summary>
public static class Lettering
{
    private static readonly Lazy<SKTypeface> DigitFace =
        new(() => SKTypeface.FromData(SKData.CreateCopy(ContentFolder.Find().ReadBytes("fonts/alfa-slab-one-latin-400.ttf"))));

    public static SKFont Digits(float size) =>
        new(DigitFace.Value, size) { Subpixel = true, Edging = SKFontEdging.Antialias, Hinting = SKFontHinting.None };

    /// <summary>White with an ink contour, centred on the point.</summary>
    public static void DrawDigits(SKCanvas canvas, string text, SKPoint centre, float size, uint colour = 0xFFFFFF)
    {
        using var font = Digits(size);
        font.MeasureText(text, out var box);
        var at = new SKPoint(centre.X - box.MidX, centre.Y - box.MidY);
        canvas.DrawText(text, at.X, at.Y, font, Paints.Line(Paints.Ink, size / 5.5f));
        canvas.DrawText(text, at.X, at.Y, font, Paints.Fill(colour));
    }
}
