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
        else if (texture.Fresh.From < texture.Fresh.To && texture.Pixels is { } pixels)
            Bring(drawn.Device, pixels, texture.Fresh);
        texture.Fresh = (int.MaxValue, 0);
        return drawn.Device;
    }

    public void Dispose() => Device.Dispose();

    private static Texture2D Make(Texture texture, GraphicsDevice device)
    {
        var result = new Texture2D(device, texture.Width, texture.Height, texture.HasSmallerCopies, SurfaceFormat.Color);
        if (texture.HasSmallerCopies)
        {
            using var picture = texture.GivePicture();
            var level = 0;
            for (var copy = picture; copy is not null; copy = copy.Smaller)
                Bring(result, level++, copy);
        }
        else if (texture.Pixels is { } pixels)
        {
            result.SetData(pixels);
        }

        return result;
    }

    private static void Bring(Texture2D target, byte[] pixels, (int From, int To) rows) =>
        target.SetData(0, new Microsoft.Xna.Framework.Rectangle(0, rows.From, target.Width, rows.To - rows.From), pixels,
            rows.From * target.Width * 4, (rows.To - rows.From) * target.Width * 4);

    private static void Bring(Texture2D target, int level, DecodedPicture picture)
    {
        var rowLength = picture.Width * 4;
        var rowsAtOnce = Strip.Length / rowLength;
        for (var top = 0; top < picture.Height; top += rowsAtOnce)
        {
            var rows = Math.Min(rowsAtOnce, picture.Height - top);
            picture.Bytes.Slice(top * rowLength, rows * rowLength).CopyTo(Strip);
            target.SetData(level, new Microsoft.Xna.Framework.Rectangle(0, top, picture.Width, rows), Strip, 0, rows * rowLength);
        }
    }
}
