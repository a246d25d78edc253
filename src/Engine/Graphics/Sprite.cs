namespace Engine;

/// <summary>A named part of a texture.</summary>
public class Sprite(string name, Texture texture, Box region)
{
    public string Name { get; } = name;
    public Texture Texture { get; } = texture;
    public Box Region { get; } = region;

    /// <summary>Left, bottom, right, top, in pixels.</summary>
    public Vector4 Border { get; init; }
    public Vector2 Pivot { get; init; } = new(0.5f);
    public float PixelsPerUnit { get; init; } = 100;

    /// <summary>In pixels.</summary>
    public Vector2 Size => Region.Size;
}

/// <summary>A picture in memory.</summary>
public class Texture(int width, int height)
{
    public int Width { get; } = width;
    public int Height { get; } = height;

    public static Texture? FromBytes(byte[] file) => null;
    public byte[] ToJpeg(int quality) => [];
    public Sprite ToSprite() => new("", this, new Box(0, 0, Width, Height));
}

/// <summary>Pictures that were packed together, by name.</summary>
public class Atlas(string name)
{
    public string Name { get; } = name;
    public IReadOnlyList<string> Names => [];
    public Sprite? Get(string name) => null;
}
