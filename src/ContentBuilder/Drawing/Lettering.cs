namespace ContentBuilder;

/// <summary>
/// Digits inside of pictures, and the name of the game. Other words are never part of a picture, because they are translated.
/// </summary>
public static class Lettering
{
    private static readonly Lazy<SKTypeface> DigitFace = Load("alfa-slab-one-latin-400.ttf");
    private static readonly Lazy<SKTypeface> TitleFace = Load("almendra-latin-700.ttf");

    public static SKFont Digits(float size) => New(DigitFace, size);

    public static SKFont Title(float size) => New(TitleFace, size);

    /// <summary>White with an ink contour, centred on the point.</summary>
    public static void DrawDigits(SKCanvas canvas, string text, SKPoint centre, float size, uint color = 0xFFFFFF)
    {
        using var font = Digits(size);
        font.MeasureText(text, out var box);
        var at = new SKPoint(centre.X - box.MidX, centre.Y - box.MidY);
        canvas.DrawText(text, at.X, at.Y, font, Paints.Line(Paints.Ink, size / 5.5f));
        canvas.DrawText(text, at.X, at.Y, font, Paints.Fill(color));
    }

    private static Lazy<SKTypeface> Load(string file) =>
        new(() => SKTypeface.FromData(SKData.CreateCopy(ContentFolder.Find().ReadBytes($"fonts/{file}"))));

    private static SKFont New(Lazy<SKTypeface> face, float size) =>
        new(face.Value, size) { Subpixel = true, Edging = SKFontEdging.Antialias, Hinting = SKFontHinting.None };
}
