using Engine.Platform;

namespace Engine;

/// <summary>
/// A picture in memory. It is decoded on another thread through <see cref="Prepare"/>, at the latest when it is first drawn.
/// </summary>
public sealed class Texture
{
    /// <summary>Stands for no texture at all: large plain areas are drawn much faster without one.</summary>
    internal static readonly Texture None = new(1, 1, null, null);

    private readonly byte[]? _file;
    private readonly List<Sprite> _sliced = [];
    private byte[]? _pixels;
    private bool _isGiven;

    private Texture(int width, int height, byte[]? file, byte[]? pixels)
    {
        Width = width;
        Height = height;
        _file = file;
        _pixels = pixels;
    }

    public int Width { get; }
    public int Height { get; }

    /// <summary>What the drawer has made of it.</summary>
    internal IDisposable? Drawn { get; set; }

    /// <summary>Smaller copies for pictures that are shown much smaller than they are.</summary>
    internal bool HasSmallerCopies { get; init; } = true;

    /// <summary>Repeats beyond its edges instead of stretching its last pixels.</summary>
    internal bool Repeats { get; init; }

    /// <summary>None when the bytes are no picture.</summary>
    public static Texture? FromBytes(byte[] file)
    {
        try
        {
            return PictureFile.SizeOf(file) is { } size ? new Texture(size.Width, size.Height, file, null) : null;
        }
        catch (Exception)
        {
            return null;
        }
    }

    /// <param name="width">In pixels.</param>
    /// <param name="height">In pixels.</param>
    /// <param name="pixels">Four bytes each, rows from the top, colors multiplied by their opacity.</param>
    /// <param name="repeats">Repeats beyond its edges.</param>
    public static Texture FromPixels(int width, int height, byte[] pixels, bool repeats = false) =>
        new(width, height, null, pixels) { Repeats = repeats };

    /// <summary>For glyphs and other things that are written bit by bit.</summary>
    internal static Texture Empty(int width, int height) =>
        new(width, height, null, new byte[width * height * 4]) { HasSmallerCopies = false };

    /// <summary>For what the graphics device paints itself: there are no pixels here.</summary>
    public static Texture Painted(int width, int height) => new(width, height, null, null) { HasSmallerCopies = false };

    /// <summary>Rows that were written since the drawer last looked; none when from is behind to.</summary>
    internal (int From, int To) Fresh { get; set; } = (int.MaxValue, 0);

    /// <summary>The present pixels, for the drawer.</summary>
    internal byte[]? Pixels => _pixels;

    /// <summary>Writes white of the given coverage, a byte a pixel, into a texture made by <see cref="Empty"/>.</summary>
    internal void Write(int x, int y, int width, int height, ReadOnlySpan<byte> coverage)
    {
        var pixels = System.Runtime.InteropServices.MemoryMarshal.Cast<byte, uint>(_pixels.AsSpan());
        for (var row = 0; row < height; row++)
        {
            var line = pixels.Slice((y + row) * Width + x, width);
            for (var i = 0; i < width; i++)
                line[i] = coverage[row * width + i] * 0x01010101u;
        }

        Fresh = (Math.Min(Fresh.From, y), Math.Max(Fresh.To, y + height));
    }

    /// <summary>Decodes the picture ahead of its first use. Safe on any thread.</summary>
    public void Prepare() => TakePixels(true);

    /// <summary>Frees its room on the graphics device at once.</summary>
    public void Release()
    {
        Drawn?.Dispose();
        Drawn = null;
    }

    public byte[] ToJpeg(int quality) => PictureFile.ToJpeg(TakePixels(false) ?? new byte[Width * Height * 4], Width, Height, quality);

    /// <summary>Red, green, blue and alpha of each pixel, row by row from the top.</summary>
    public byte[]? CopyPixels() => TakePixels(false)?.ToArray();

    public Sprite ToSprite() => new("", this, new Box(0, 0, Width, Height));

    /// <summary>Learns whether the middle of a stretched sprite is one plain color, as soon as the picture is decoded.</summary>
    internal void Examine(Sprite sprite) => _sliced.Add(sprite);

    /// <summary>Gives the pixels to the drawer; those of a file are forgotten here.</summary>
    internal byte[]? GivePixels()
    {
        _isGiven = true;
        var pixels = TakePixels(false);
        foreach (var sprite in _sliced)
            sprite.Middle = PlainColorIn(sprite.MiddleRegion, pixels);
        if (_file is not null)
            _pixels = null;
        return pixels;
    }

    private uint? PlainColorIn(Box region, byte[]? bytes)
    {
        var pixels = System.Runtime.InteropServices.MemoryMarshal.Cast<byte, uint>(bytes.AsSpan());
        int left = (int)region.X, top = (int)region.Y, width = (int)region.Width, height = (int)region.Height;
        if (pixels.IsEmpty || width <= 0 || height <= 0 || left < 0 || top < 0 || left + width > Width || top + height > Height)
            return null;
        var color = pixels[top * Width + left];
        for (var row = top; row < top + height; row++)
        {
            if (pixels.Slice(row * Width + left, width).ContainsAnyExcept(color))
                return null;
        }

        return color;
    }

    private byte[]? TakePixels(bool keep)
    {
        if (_pixels is { } known || _file is null)
            return _pixels;
        lock (_file)
        {
            if (_pixels is not null || keep && _isGiven)
                return _pixels; // made in the meantime, or not needed here any more
            try
            {
                known = PictureFile.Decode(_file);
            }
            catch (Exception e) // whatever a damaged file does to its decoder
            {
                EngineLog.Write(LogKind.Warning, "A picture is damaged: " + e.Message);
                known = new byte[Width * Height * 4];
            }

            if (keep)
                _pixels = known;
            return known;
        }
    }
}
