using StbImageSharp;
using StbImageWriteSharp;

namespace Engine.Platform;

/// <summary>Reads and writes picture files: PNG, JPEG and a few more.</summary>
internal static class PictureFile
{
    /// <summary>Width and height without decoding the picture; none when it is no picture.</summary>
    public static (int Width, int Height)? SizeOf(Stream file)
    {
        try
        {
            return ImageInfo.FromStream(file) is { } info ? (info.Width, info.Height) : null;
        }
        catch (Exception) // whatever a damaged file does to its decoder
        {
            return null;
        }
    }

    /// <summary>Four bytes a pixel, rows from the top, colors multiplied by their opacity.</summary>
    public static DecodedPicture Decode(Stream file)
    {
        var picture = PlainPng.Is(file) ? PlainPng.Decode(file) : DecodeAnyKind(file);
        picture.MultiplyByOpacity();
        return picture;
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

    private static unsafe DecodedPicture DecodeAnyKind(Stream file)
    {
        int width, height, channels;
        var pixels = StbImage.stbi__load_and_postprocess_8bit(new StbImage.stbi__context(file), &width, &height, &channels, 4);
        return pixels is null
            ? throw new InvalidDataException(StbImage.stbi__g_failure_reason)
            : new DecodedPicture(width, height, (nint)pixels);
    }
}
