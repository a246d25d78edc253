using NetVips;

namespace ContentBuilder;

/// <summary>
/// Pictures without transparency as JPEG files. The encoder weighs for each spot what its details cost against how much they are seen: the
/// same picture in an eighth less room than with a plain one.
/// </summary>
public static class JpegFile
{
    /// <summary>The table that loses what eyes miss least in small pictures and large ones alike.</summary>
    private const int QuantTable = 3;

    public static byte[] Encode(SKBitmap picture, int quality)
    {
        using var plain = new SKBitmap(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        using (var canvas = new SKCanvas(plain))
            canvas.DrawBitmap(picture, 0, 0);
        using var pixels = Image.NewFromMemory(plain.Bytes, plain.Width, plain.Height, 4, Enums.BandFormat.Uchar);
        using var colors = pixels.ExtractBand(0, 3).Copy(interpretation: Enums.Interpretation.Srgb);
        return colors.JpegsaveBuffer(quality, optimizeCoding: true, trellisQuant: true, quantTable: QuantTable,
            subsampleMode: Enums.ForeignSubsample.On, keep: Enums.ForeignKeep.None);
    }
}
