namespace ContentBuilder;

/// <summary>Pictures that are computed point by point. Colors are vectors with parts from 0 to 1.</summary>
public static class Pixels
{
    public static SKBitmap NewPicture(int width, int height) => new(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);

    public static Vector3 Rgb(uint color) => new((color >> 16 & 255) / 255f, (color >> 8 & 255) / 255f, (color & 255) / 255f);

    public static uint ToRgb(Vector3 color)
    {
        var c = Vector3.Clamp(color, Vector3.Zero, Vector3.One) * 255 + new Vector3(0.5f);
        return (uint)c.X << 16 | (uint)c.Y << 8 | (uint)c.Z;
    }

    /// <summary>Computes every pixel of an opaque picture, on all processors.</summary>
    public static void Paint(this SKBitmap picture, Func<int, int, Vector3> colorAt) =>
        picture.Paint((x, y, _) => new Vector4(colorAt(x, y), 1));

    /// <summary>
    /// The same with transparency; the color has to be multiplied by it already. The last argument is what the picture holds.
    /// </summary>
    public static unsafe void Paint(this SKBitmap picture, Func<int, int, Vector4, Vector4> colorAt)
    {
        var first = (byte*)picture.GetPixels();
        var width = picture.Width;
        var row = picture.RowBytes;
        Parallel.For(0, picture.Height, y =>
        {
            for (var x = 0; x < width; x++)
            {
                var p = first + (long)y * row + x * 4;
                var color = colorAt(x, y, new Vector4(p[0], p[1], p[2], p[3]) / 255);
                color = Vector4.Clamp(color, Vector4.Zero, Vector4.One) * 255 + new Vector4(0.5f);
                (p[0], p[1], p[2], p[3]) = ((byte)color.X, (byte)color.Y, (byte)color.Z, (byte)color.W);
            }
        });
    }

    /// <summary>A smaller or larger copy with smooth edges.</summary>
    public static SKBitmap Scaled(this SKBitmap picture, int width, int height) =>
        picture.Resize(new SKImageInfo(width, height, picture.ColorType, picture.AlphaType),
            new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
}
