using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Graphics;

namespace Engine.Platform;

/// <summary>A texture on the graphics device, with smaller copies of itself where they are wanted.</summary>
internal sealed class DrawnTexture(Texture2D device) : IDisposable
{
    public Texture2D Device { get; } = device;

    /// <summary>Brings a texture onto the device, or what was written into it since the last frame.</summary>
    public static Texture2D Of(Texture texture, GraphicsDevice device)
    {
        if (texture.Drawn is not DrawnTexture drawn)
            texture.Drawn = drawn = new DrawnTexture(Make(texture, device));
        else if (texture.Fresh.From < texture.Fresh.To && texture.Pixels is { } pixels)
            Bring(drawn.Device, pixels, texture.Fresh);
        texture.Fresh = (int.MaxValue, 0);
        return drawn.Device;
    }

    public void Dispose() => Device.Dispose();

    private static Texture2D Make(Texture texture, GraphicsDevice device)
    {
        var result = new Texture2D(device, texture.Width, texture.Height, texture.HasSmallerCopies, SurfaceFormat.Color);
        var pixels = texture.HasSmallerCopies ? texture.GivePixels() : texture.Pixels;
        if (pixels is null)
            return result;
        result.SetData(0, null, pixels, 0, texture.Width * texture.Height * 4);
        int width = texture.Width, height = texture.Height;
        for (var level = 1; level < result.LevelCount; level++)
        {
            (pixels, width, height) = Halve(pixels, width, height);
            result.SetData(level, null, pixels, 0, width * height * 4);
        }

        return result;
    }

    private static void Bring(Texture2D target, byte[] pixels, (int From, int To) rows) =>
        target.SetData(0, new Microsoft.Xna.Framework.Rectangle(0, rows.From, target.Width, rows.To - rows.From), pixels,
            rows.From * target.Width * 4, (rows.To - rows.From) * target.Width * 4);

    // Each pixel is the average of four. Colors are multiplied by their opacity, so clear pixels leave no dark rims.
    private static (byte[] Pixels, int Width, int Height) Halve(byte[] from, int width, int height)
    {
        int wide = Math.Max(1, width / 2), high = Math.Max(1, height / 2), right = width > 1 ? 1 : 0, down = height > 1 ? width : 0;
        var to = new byte[wide * high * 4];
        Parallel.For(0, high, y =>
        {
            var source = MemoryMarshal.Cast<byte, uint>(from.AsSpan());
            var row = MemoryMarshal.Cast<byte, uint>(to.AsSpan()).Slice(y * wide, wide);
            for (var x = 0; x < wide; x++)
            {
                var at = y * 2 * width + x * 2;
                uint a = source[at], b = source[at + right], c = source[at + down], d = source[at + down + right];
                var even = (a & 0xFF00FF) + (b & 0xFF00FF) + (c & 0xFF00FF) + (d & 0xFF00FF) + 0x20002;
                var odd = (a >> 8 & 0xFF00FF) + (b >> 8 & 0xFF00FF) + (c >> 8 & 0xFF00FF) + (d >> 8 & 0xFF00FF) + 0x20002;
                row[x] = even >> 2 & 0xFF00FF | (odd >> 2 & 0xFF00FF) << 8;
            }
        });
        return (to, wide, high);
    }
}
