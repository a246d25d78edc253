using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Graphics;

namespace Engine.Platform;

/// <summary>A texture on the graphics device, with smaller copies of itself where they are wanted.</summary>
internal sealed class DrawnTexture(Texture2D device) : IDisposable
{
    /// <summary>The library takes pixels only from arrays, so they pass through this one, some rows at a time.</summary>
    private static readonly byte[] Strip = new byte[2 << 20];

    public Texture2D Device { get; } = device;

    /// <summary>Brings a texture onto the device, or what was written into it since the last frame.</summary>
    public static Texture2D Of(Texture texture, GraphicsDevice device)
    {
        TexturesInUse.Note(texture);
        if (texture.Drawn is not DrawnTexture drawn)
            texture.Drawn = drawn = new DrawnTexture(Make(texture, device));
        else if (texture.Fresh.From < texture.Fresh.To && texture.Coverage is { } coverage)
            Bring(drawn.Device, coverage, texture.Fresh);
        texture.Fresh = (int.MaxValue, 0);
        return drawn.Device;
    }

    /// <summary>For meshes, which may be seen from near at any time, or are painted only once.</summary>
    public static Texture2D WholeOf(Texture texture, GraphicsDevice device)
    {
        if (texture.IsHalved)
            texture.Release();
        texture.NoteDensity(0);
        return Of(texture, device);
    }

    /// <summary>Brings a texture anew, with as much of it as is shown by now.</summary>
    public static void Renew(Texture texture, GraphicsDevice device)
    {
        texture.Drawn?.Dispose();
        texture.Drawn = new DrawnTexture(Make(texture, device));
        texture.NotePainting();
    }

    public void Dispose() => Device.Dispose();

    private static Texture2D Make(Texture texture, GraphicsDevice device)
    {
        if (texture.HasSmallerCopies)
            return MakeWithCopies(texture, device);
        var result = new Texture2D(device, texture.Width, texture.Height);
        if (texture.Coverage is { } coverage)
            Bring(result, coverage, (0, texture.Height));
        return result;
    }

    private static Texture2D MakeWithCopies(Texture texture, GraphicsDevice device)
    {
        using var picture = texture.GivePicture();
        texture.IsHalved = texture.MayBeHalved && picture.Smaller is not null;
        var finest = texture.IsHalved ? picture.Smaller! : picture;
        var result = new Texture2D(device, finest.Width, finest.Height, true, SurfaceFormat.Color);
        var level = 0;
        for (var copy = finest; copy is not null; copy = copy.Smaller)
            Bring(result, level++, copy);
        return result;
    }

    private static void Bring(Texture2D target, byte[] coverage, (int From, int To) rows)
    {
        var pixels = MemoryMarshal.Cast<byte, uint>(Strip.AsSpan());
        var rowsAtOnce = pixels.Length / target.Width;
        for (var top = rows.From; top < rows.To; top += rowsAtOnce)
        {
            var count = Math.Min(rowsAtOnce, rows.To - top);
            for (var i = 0; i < count * target.Width; i++)
                pixels[i] = coverage[top * target.Width + i] * 0x01010101u;
            BringStrip(target, 0, top, target.Width, count);
        }
    }

    private static void Bring(Texture2D target, int level, DecodedPicture picture)
    {
        var rowLength = picture.Width * 4;
        var rowsAtOnce = Strip.Length / rowLength;
        for (var top = 0; top < picture.Height; top += rowsAtOnce)
        {
            var count = Math.Min(rowsAtOnce, picture.Height - top);
            picture.Bytes.Slice(top * rowLength, count * rowLength).CopyTo(Strip);
            BringStrip(target, level, top, picture.Width, count);
        }
    }

    private static void BringStrip(Texture2D target, int level, int top, int width, int rows) =>
        target.SetData(level, new Microsoft.Xna.Framework.Rectangle(0, top, width, rows), Strip, 0, rows * width * 4);
}
