/*
 * Replaces the sprites of an image and a sprite view with grey ones built from their pixels. The
 * new sprite takes over name, region, border, pivot and scale, so only its colors differ.
 */
namespace Spare;

/// <summary>Lets a developer see a picture in grey.</summary>
public sealed class Testing_TextureToMonochromatic_Core : Component
{
    public Image? image;
    public SpriteView? spriteRenderer;

    public static Sprite? desaturateSprite(Sprite? sprite)
    {
        // Without pixels the given sprite comes back unchanged.
        if (sprite?.Texture.CopyPixels() is not { } pixels)
            return sprite;
        // Four bytes make a pixel, and the fourth is left alone. The grey value is computed before
        // Fill overwrites its sources: 255, 0, 0 becomes 76 three times.
        for (var i = 0; i < pixels.Length; i += 4)
            pixels.AsSpan(i, 3).Fill((byte)(0.299f * pixels[i] + 0.587f * pixels[i + 1] + 0.114f * pixels[i + 2]));
        return new Sprite(sprite.Name, Texture.FromPixels(sprite.Texture.Width, sprite.Texture.Height, pixels), sprite.Region)
        {
            Border = sprite.Border,
            Pivot = sprite.Pivot,
            PixelsPerUnit = sprite.PixelsPerUnit,
        };
    }

    public void desaturate()
    {
        image?.Sprite = desaturateSprite(image.Sprite);
        spriteRenderer?.Sprite = desaturateSprite(spriteRenderer.Sprite);
    }
}
