using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine.Platform;

/// <summary>
/// Pixels on their way to the graphics device: four bytes each, rows from the top. They lie outside the collector's heap, which would
/// keep their room long after they have arrived.
/// </summary>
internal sealed unsafe class DecodedPicture : SafeHandle
{
    /// <param name="width">In pixels.</param>
    /// <param name="height">In pixels.</param>
    /// <param name="pixels">From <see cref="Marshal.AllocHGlobal(int)"/>; they belong to the picture from now on.</param>
    public DecodedPicture(int width, int height, nint pixels) : base(0, ownsHandle: true)
    {
        Width = width;
        Height = height;
        SetHandle(pixels);
    }

    /// <summary>Room for pixels, with anything in it.</summary>
    public DecodedPicture(int width, int height) : this(width, height, Marshal.AllocHGlobal(checked(width * height * 4)))
    {
    }

    public int Width { get; }
    public int Height { get; }
    public override bool IsInvalid => handle == 0;

    public Span<uint> Pixels => IsClosed ? throw new ObjectDisposedException(nameof(DecodedPicture)) : new((void*)handle, Width * Height);
    public Span<byte> Bytes => MemoryMarshal.AsBytes(Pixels);

    /// <summary>The same picture at half the size, after <see cref="AddSmallerCopies"/>.</summary>
    public DecodedPicture? Smaller { get; private set; }

    /// <summary>Down to a single pixel.</summary>
    public void AddSmallerCopies()
    {
        for (var last = this; last.Width > 1 || last.Height > 1; last = last.Smaller)
            last.Smaller ??= last.Halve();
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void MultiplyByOpacity()
    {
        foreach (ref var pixel in Pixels)
        {
            var alpha = pixel >> 24;
            if (alpha == 255)
                continue;
            pixel = alpha == 0
                ? 0
                : ((pixel & 255) * alpha + 127) / 255 | ((pixel >> 8 & 255) * alpha + 127) / 255 << 8
                | ((pixel >> 16 & 255) * alpha + 127) / 255 << 16 | alpha << 24;
        }
    }

    protected override bool ReleaseHandle()
    {
        Smaller?.Dispose();
        Marshal.FreeHGlobal(handle);
        return true;
    }

    // Each pixel is the average of four. Colors are multiplied by their opacity, so clear pixels leave no dark rims.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private DecodedPicture Halve()
    {
        var half = new DecodedPicture(Math.Max(1, Width / 2), Math.Max(1, Height / 2));
        int right = Width > 1 ? 1 : 0, down = Height > 1 ? Width : 0;
        var source = Pixels;
        for (var y = 0; y < half.Height; y++)
        {
            var row = half.Pixels.Slice(y * half.Width, half.Width);
            for (int x = 0, at = y * 2 * Width; x < row.Length; x++, at += 2)
            {
                uint a = source[at], b = source[at + right], c = source[at + down], d = source[at + down + right];
                var even = (a & 0xFF00FF) + (b & 0xFF00FF) + (c & 0xFF00FF) + (d & 0xFF00FF) + 0x20002;
                var odd = (a >> 8 & 0xFF00FF) + (b >> 8 & 0xFF00FF) + (c >> 8 & 0xFF00FF) + (d >> 8 & 0xFF00FF) + 0x20002;
                row[x] = even >> 2 & 0xFF00FF | (odd >> 2 & 0xFF00FF) << 8;
            }
        }

        return half;
    }
}
