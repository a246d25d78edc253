using StbImageWriteSharp;

namespace Workbench;

/// <summary>The last frames of the window, each as a small picture, so that motion can be searched and looked at frame by frame.</summary>
public sealed class Film
{
    private const int Gap = 4, MostColumns = 5;

    private readonly byte[][] _frames;
    private readonly int _shrink;

    /// <summary>Begins at once, and goes on until another one begins.</summary>
    /// <param name="length">How many frames it keeps.</param>
    /// <param name="shrink">Pixels of the window, across and down, that become one.</param>
    public Film(int length, int shrink)
    {
        _frames = [.. Enumerable.Range(0, length).Select(_ => Array.Empty<byte>())];
        _shrink = shrink;
        Screen.EachPicture = Take;
    }

    /// <summary>Of a small picture.</summary>
    public int Width { get; private set; }
    public int Height { get; private set; }

    /// <summary>Since it began.</summary>
    public int Frames { get; private set; }

    /// <summary>Told after each frame.</summary>
    public Action? Taken { get; set; }

    /// <summary>Four bytes a pixel, rows from the top.</summary>
    /// <param name="ago">0 for the newest.</param>
    public ReadOnlySpan<byte> this[int ago] => _frames[(Frames - 1 - ago) % _frames.Length];

    /// <summary>Saves frames side by side, the oldest first.</summary>
    /// <param name="file">A PNG file.</param>
    /// <param name="ago">Which frames.</param>
    public void Save(string file, IReadOnlyCollection<int> ago)
    {
        var columns = Math.Min(MostColumns, ago.Count);
        var (across, down) = (Width + Gap, Height + Gap);
        var (width, height) = (columns * across - Gap, (ago.Count + columns - 1) / columns * down - Gap);
        var strip = new byte[width * height * 4];
        Array.Fill(strip, byte.MaxValue);
        foreach (var (place, frame) in ago.OrderDescending().Index())
        {
            for (var y = 0; y < Height; y++)
            {
                var start = (place / columns * down + y) * width + place % columns * across;
                this[frame].Slice(y * Width * 4, Width * 4).CopyTo(strip.AsSpan(start * 4));
            }
        }

        using var picture = File.Create(file);
        new ImageWriter().WritePng(strip, width, height, ColorComponents.RedGreenBlueAlpha, picture);
    }

    /// <summary>Saves all that it has kept, or one frame in so many.</summary>
    public void Save(string file, int every) =>
        Save(file, [.. Enumerable.Range(0, Math.Min(Frames, _frames.Length)).Where(frame => frame % every == 0)]);

    private void Take(uint[] window)
    {
        (Width, Height) = (Screen.Width / _shrink, Screen.Height / _shrink);
        ref var frame = ref _frames[Frames++ % _frames.Length];
        if (frame.Length != Width * Height * 4)
            frame = new byte[Width * Height * 4];
        for (var y = 0; y < Height; y++)
            for (var x = 0; x < Width; x++)
                Shrink(window.AsSpan(y * _shrink * Screen.Width + x * _shrink), frame.AsSpan((y * Width + x) * 4, 4));
        Taken?.Invoke();
    }

    /// <param name="window">From the upper left of the pixels that become one.</param>
    /// <param name="pixel">The one.</param>
    private void Shrink(ReadOnlySpan<uint> window, Span<byte> pixel)
    {
        uint red = 0, green = 0, blue = 0;
        for (var y = 0; y < _shrink; y++)
        {
            foreach (var color in window.Slice(y * Screen.Width, _shrink))
            {
                red += color & 255;
                green += color >> 8 & 255;
                blue += color >> 16 & 255;
            }
        }

        var all = (uint)(_shrink * _shrink);
        (pixel[0], pixel[1], pixel[2], pixel[3]) = ((byte)(red / all), (byte)(green / all), (byte)(blue / all), byte.MaxValue);
    }
}
