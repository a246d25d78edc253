/*
 * Clears the window to one color and draws a picture in its middle, or leaves the plain ground
 * when no picture file is found. The picture is loaded once, on construction, so Draw can be
 * repeated for each frame until Dispose frees the texture and the sprite batch.
 */
using Microsoft.Xna.Framework.Graphics;
using XnaColor = Microsoft.Xna.Framework.Color;
using XnaVector2 = Microsoft.Xna.Framework.Vector2;

namespace Engine.Platform;

/// <summary>What the window shows until its first scene stands: a picture in the middle of a plain ground.</summary>
internal sealed class Splash(GraphicsDevice device, WindowOptions options) : IDisposable
{
    private const float MostOfTheWidth = 0.5f;

    private readonly SpriteBatch _batch = new(device);
    private readonly Texture2D? _picture = Load(device, options.Splash);

    public void Draw()
    {
        device.Clear(new XnaColor(options.SplashGround.R, options.SplashGround.G, options.SplashGround.B));
        if (_picture is null)
            return;
        var room = new XnaVector2(device.Viewport.Width, device.Viewport.Height);
        // Load passes on the colors as the file has them, not multiplied by their opacity, so the
        // blending must do it.
        _batch.Begin(blendState: BlendState.NonPremultiplied);
        // The origin is the picture's own middle. It shrinks to half the window's width but never
        // grows: in a window of 1000 pixels, one of 800 is scaled by 0.625 and one of 400 stays as
        // it is.
        _batch.Draw(_picture, room / 2, null, XnaColor.White, 0, new XnaVector2(_picture.Width, _picture.Height) / 2,
            Math.Min(1, room.X * MostOfTheWidth / _picture.Width), SpriteEffects.None, 0);
        _batch.End();
    }

    public void Dispose()
    {
        _batch.Dispose();
        _picture?.Dispose();
    }

    private static Texture2D? Load(GraphicsDevice device, string path)
    {
        if (ContentFiles.Find(path, ".png") is not { } file)
            return null;
        var image = StbImageSharp.ImageResult.FromMemory(File.ReadAllBytes(file), StbImageSharp.ColorComponents.RedGreenBlueAlpha);
        var texture = new Texture2D(device, image.Width, image.Height);
        texture.SetData(image.Data);
        return texture;
    }
}
