using Engine.Platform;

namespace Engine;

/// <summary>
/// A picture in memory. It is decoded on another thread through <see cref="PrepareSoon"/>, at the latest when it is first drawn.
/// </summary>
public sealed class Texture
{
    /// <summary>Stands for no texture at all: large plain areas are drawn much faster without one.</summary>
    internal static readonly Texture None = new(1, 1, null, null);

    /// <summary>Where so many of its pixels lie on one of the window, the device shows its copy of half the size.</summary>
    private const float HalfIsEnough = 1.75f;

    private static int _made;

    private readonly int _number = Interlocked.Increment(ref _made);
    private readonly Func<Stream>? _open;
    private readonly List<Sprite> _sliced = [];
    private readonly byte[]? _pixels;
    private readonly Lock _decoding = new();
    private DecodedPicture? _prepared;
    private volatile bool _isAwaited;
    private int _paintings;
    private float _density = float.MaxValue;

    private Texture(int width, int height, Func<Stream>? open, byte[]? pixels)
    {
        Width = width;
        Height = height;
        _open = open;
        _pixels = pixels;
    }

    public int Width { get; }
    public int Height { get; }

    /// <summary>What the drawer has made of it.</summary>
    internal IDisposable? Drawn { get; set; }

    /// <summary>Another number for each texture, and for each picture that the graphics device paints into it.</summary>
    internal ulong Look => (ulong)_number << 32 | (uint)_paintings;

    /// <summary>Smaller copies for pictures that are shown much smaller than they are.</summary>
    internal bool HasSmallerCopies { get; init; } = true;

    /// <summary>Repeats beyond its edges instead of stretching its last pixels.</summary>
    internal bool Repeats { get; init; }

    /// <summary>Its room is looked after by <see cref="TexturesInUse"/>.</summary>
    internal bool IsContent { get; private init; }

    /// <summary>It holds many small pictures, of which the next scene probably shows some as well.</summary>
    internal bool IsShared { get; private init; }

    /// <summary>The number of the last scene that asked for it or drew it.</summary>
    internal int LastScene { get; set; }

    /// <summary>So far it was shown so small that its copy of half the size gives the same picture, in a quarter of the room.</summary>
    /// <remarks>A graphics card has room of its own, where everything stays whole.</remarks>
    internal bool MayBeHalved => _density >= HalfIsEnough && IsContent && !IsShared && !App.HasGraphicsCard;

    /// <summary>The drawer has only the copy of half its size.</summary>
    internal bool IsHalved { get; set; }

    /// <summary>Decoded, and not yet taken by the drawer.</summary>
    internal bool IsPrepared => _prepared is not null;

    /// <summary>None when the bytes are no picture.</summary>
    public static Texture? FromBytes(byte[] file) =>
        PictureFile.SizeOf(new MemoryStream(file)) is { } size
            ? new Texture(size.Width, size.Height, () => new MemoryStream(file), null)
            : null;

    /// <summary>Only the size is read now; none when the file is no picture.</summary>
    internal static Texture? FromContent(string file, bool isShared = false)
    {
        using var stream = File.OpenRead(file);
        return PictureFile.SizeOf(stream) is { } size
            ? new Texture(size.Width, size.Height, () => File.OpenRead(file), null) { IsContent = true, IsShared = isShared }
            : null;
    }

    /// <param name="width">In pixels.</param>
    /// <param name="height">In pixels.</param>
    /// <param name="pixels">Four bytes each, rows from the top, colors multiplied by their opacity.</param>
    /// <param name="repeats">Repeats beyond its edges.</param>
    public static Texture FromPixels(int width, int height, byte[] pixels, bool repeats = false) =>
        new(width, height, null, pixels) { Repeats = repeats };

    /// <summary>For glyphs and other things that are written bit by bit.</summary>
    internal static Texture Empty(int width, int height) =>
        new(width, height, null, null) { HasSmallerCopies = false, Coverage = new byte[width * height] };

    /// <summary>For what the graphics device paints itself: there are no pixels here.</summary>
    public static Texture Painted(int width, int height) => new(width, height, null, null) { HasSmallerCopies = false };

    internal void NotePainting() => _paintings++;

    /// <param name="pixels">How many of its own now lie on one of the window; 0 where that changes all the time.</param>
    internal void NoteDensity(float pixels) => _density = Math.Min(_density, pixels);

    /// <summary>Rows that were written since the drawer last looked; none when from is behind to.</summary>
    internal (int From, int To) Fresh { get; set; } = (int.MaxValue, 0);

    /// <summary>A byte a pixel, from clear to white, of a texture made by <see cref="Empty"/>.</summary>
    internal byte[]? Coverage { get; private init; }

    /// <summary>Writes into <see cref="Coverage"/>.</summary>
    /// <remarks>Only where nothing was before: what is on the screen is not drawn again for it.</remarks>
    internal void Write(int x, int y, int width, int height, ReadOnlySpan<byte> coverage)
    {
        for (var row = 0; row < height; row++)
            coverage.Slice(row * width, width).CopyTo(Coverage.AsSpan((y + row) * Width + x));
        Fresh = (Math.Min(Fresh.From, y), Math.Max(Fresh.To, y + height));
    }

    /// <summary>Decodes the picture on another thread, ahead of its first use.</summary>
    internal void PrepareSoon()
    {
        if (_isAwaited)
            return;
        _isAwaited = true;
        Task.Run(Prepare);
    }

    /// <summary>Returns when what <see cref="PrepareSoon"/> has begun is done. Safe on any thread.</summary>
    internal void Prepare()
    {
        lock (_decoding)
        {
            if (_isAwaited)
                _prepared ??= DecodeForDrawing();
        }
    }

    /// <summary>Frees its room at once, on the graphics device and here.</summary>
    public void Release()
    {
        TakePrepared()?.Dispose();
        Drawn?.Dispose();
        Drawn = null;
        IsHalved = false;
        _density = float.MaxValue;
    }

    public byte[] ToJpeg(int quality) => PictureFile.ToJpeg(CopyPixels() ?? new byte[Width * Height * 4], Width, Height, quality);

    /// <summary>Red, green, blue and alpha of each pixel, row by row from the top.</summary>
    public byte[]? CopyPixels()
    {
        if (_open is null)
            return _pixels?.ToArray();
        using var picture = Decode();
        return picture.Bytes.ToArray();
    }

    public Sprite ToSprite() => new("", this, new Box(0, 0, Width, Height));

    /// <summary>Learns whether the middle of a stretched sprite is one plain color, as soon as the picture is decoded.</summary>
    internal void Examine(Sprite sprite) => _sliced.Add(sprite);

    /// <summary>The pixels with their smaller copies, for the drawer, who disposes of them.</summary>
    internal DecodedPicture GivePicture()
    {
        var picture = TakePrepared() ?? DecodeForDrawing();
        foreach (var sprite in _sliced)
            sprite.Middle = PlainColorIn(sprite.MiddleRegion, picture.Pixels);
        return picture;
    }

    private uint? PlainColorIn(Box region, ReadOnlySpan<uint> pixels)
    {
        int left = (int)region.X, top = (int)region.Y, width = (int)region.Width, height = (int)region.Height;
        if (width <= 0 || height <= 0 || left < 0 || top < 0 || left + width > Width || top + height > Height)
            return null;
        var color = pixels[top * Width + left];
        for (var row = top; row < top + height; row++)
        {
            if (pixels.Slice(row * Width + left, width).ContainsAnyExcept(color))
                return null;
        }

        return color;
    }

    private DecodedPicture? TakePrepared()
    {
        _isAwaited = false;
        lock (_decoding)
            return Interlocked.Exchange(ref _prepared, null);
    }

    private DecodedPicture DecodeForDrawing()
    {
        var picture = Decode();
        picture.AddSmallerCopies();
        return picture;
    }

    private DecodedPicture Decode()
    {
        try
        {
            if (_open is not null)
            {
                using var file = _open();
                return PictureFile.Decode(file);
            }
        }
        catch (Exception e) // whatever a damaged file does to its decoder
        {
            EngineLog.Write(LogKind.Warning, "A picture is damaged: " + e.Message);
        }

        var picture = new DecodedPicture(Width, Height);
        picture.Bytes.Clear();
        _pixels.AsSpan().CopyTo(picture.Bytes);
        return picture;
    }
}
