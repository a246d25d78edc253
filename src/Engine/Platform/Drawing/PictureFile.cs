using StbImageSharp;
using StbImageWriteSharp;

namespace Engine.Platform;

/// <summary>Reads and writes picture files: PNG, JPEG and a few more.</summary>
internal static class PictureFile
{
    /// <summary>Width and height without decoding the picture; none when it is no picture.</summary>
    public static (int Width, int Height)? SizeOf(byte[] file)
    {
        using var stream = new MemoryStream(file);
        return ImageInfo.FromStream(stream) is { } info ? (info.Width, info.Height) : null;
    }

    /// <summary>Four bytes a pixel, rows from the top, colors multiplied by their opacity.</summary>
    public static byte[] Decode(byte[] file)
    {
        var pixels = ImageResult.FromMemory(file, StbImageSharp.ColorComponents.RedGreenBlueAlpha).Data;
        for (var i = 0; i < pixels.Length; i += 4)
        {
            int alpha = pixels[i + 3];
            if (alpha == 255)
                continue;
            pixels[i] = (byte)((pixels[i] * alpha + 127) / 255);
            pixels[i + 1] = (byte)((pixels[i + 1] * alpha + 127) / 255);
            pixels[i + 2] = (byte)((pixels[i + 2] * alpha + 127) / 255);
        }

        return pixels;
    }

    public static byte[] ToJpeg(byte[] pixels, int width, int height, int quality)
    {
        using var stream = new MemoryStream();
        new ImageWriter()
            .WriteJpg(pixels, width, height, StbImageWriteSharp.ColorComponents.RedGreenBlueAlpha, stream, Math.Clamp(quality, 1, 100));
        return stream.ToArray();
    }

    public static void SavePng(byte[] pixels, int width, int height, string file)
    {
        using var stream = File.Create(file);
        new ImageWriter().WritePng(pixels, width, height, StbImageWriteSharp.ColorComponents.RedGreenBlueAlpha, stream);
    }
}
