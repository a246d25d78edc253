namespace Engine;

/// <summary>A named part of a texture.</summary>
/// <param name="name">The name that the picture had before it was packed.</param>
/// <param name="texture">The picture that holds it.</param>
/// <param name="region">In pixels, from the texture's upper-left corner.</param>
public sealed class Sprite(string name, Texture texture, Box region)
{
    public string Name { get; } = name;
    public Texture Texture { get; } = texture;
    public Box Region { get; } = region;

    /// <summary>Left, bottom, right, top, in pixels: what keeps its size when the sprite is stretched.</summary>
    public Vector4 Border { get; init; }
    public Vector2 Pivot { get; init; } = new(0.5f);
    public float PixelsPerUnit { get; init; } = 100;

    /// <summary>Stays loaded as long as one of its sprites is in use, or the next one would load the picture once more.</summary>
    internal Atlas? Atlas { get; init; }

    /// <summary>In pixels.</summary>
    public Vector2 Size => Region.Size;

    /// <summary>Canvas units for one pixel.</summary>
    internal float Unit => PixelsPerUnit > 0 ? 100 / PixelsPerUnit : 1;

    /// <summary>The place in the texture, 0 to 1, y down.</summary>
    internal Box Area =>
        new(Region.X / Texture.Width, Region.Y / Texture.Height, Region.Width / Texture.Width, Region.Height / Texture.Height);

    /// <summary>What lies between the borders.</summary>
    internal Box MiddleRegion =>
        new(Region.X + Border.X, Region.Y + Border.W, Region.Width - Border.X - Border.Z, Region.Height - Border.Y - Border.W);

    /// <summary>The one color between the borders, opacity multiplied in; none when there is a picture.</summary>
    internal uint? Middle { get; set; }
}
