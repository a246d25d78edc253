/*
 * Decodes PNG files whose header names eight bits a channel, four channels and no interlacing. Is
 * compares the start of the file with that layout and rewinds; Decode reads the same start again
 * for the size, so it expects a file that has passed Is. PngData then joins the packed chunks, a
 * ZLibStream inflates them row by row, and Unfilter rebuilds each row from its differences and the
 * finished row above. The stream must be able to seek.
 */
using System.Buffers.Binary;
using System.IO.Compression;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Engine.Platform;

/// <summary>
/// Reads the kind of PNG file that atlases are: four bytes a pixel, not interlaced. The game waits for these at its start, and this is
/// several times quicker than the general decoder.
/// </summary>
internal static class PlainPng
{
    /// <summary>
    /// The signature takes 8 bytes and the first chunk's length and kind another 8, so the width
    /// begins at 16.
    /// </summary>
    private const int WidthAt = 16, HeightAt = 20, KindAt = 24;

    /// <summary>
    /// The values are the numbers that the file puts before each row, so the order must stay, and
    /// Unfilter needs Paeth to be the last.
    /// </summary>
    private enum Filter : byte { None, Left, Above, Average, Paeth }

    private static ReadOnlySpan<byte> Signature => [137, 80, 78, 71, 13, 10, 26, 10];
    private static ReadOnlySpan<byte> Kind => [8, 6, 0, 0, 0];

    /// <summary>Leaves the file at its start.</summary>
    public static bool Is(Stream file)
    {
        var start = ReadStart(file);
        file.Position = 0;
        return start.AsSpan().StartsWith(Signature) && start.AsSpan(KindAt).StartsWith(Kind);
    }

    public static DecodedPicture Decode(Stream file)
    {
        var start = ReadStart(file);
        var width = BinaryPrimitives.ReadInt32BigEndian(start.AsSpan(WidthAt));
        var picture = new DecodedPicture(width, BinaryPrimitives.ReadInt32BigEndian(start.AsSpan(HeightAt)));
        file.Position = Signature.Length;
        using var rows = new ZLibStream(new PngData(file), CompressionMode.Decompress);
        var line = new byte[1 + width * 4];
        // The first row has nothing above it, which counts as zeros.
        Span<uint> above = new uint[width];
        for (var y = 0; y < picture.Height; y++)
        {
            rows.ReadExactly(line);
            var row = picture.Pixels.Slice(y * width, width);
            Unfilter((Filter)line[0], MemoryMarshal.Cast<byte, uint>(line.AsSpan(1)), above, row);
            // The guesses need finished pixels, not differences. This is a view into the picture,
            // so nothing is copied.
            above = row;
        }

        return picture;
    }

    private static byte[] ReadStart(Stream file)
    {
        // In a file that ends before KindAt the rest stays zero, which can't match the 8 that Kind
        // begins with.
        var start = new byte[KindAt + Kind.Length];
        file.ReadAtLeast(start, start.Length, throwOnEndOfStream: false);
        return start;
    }

    // The file holds the difference of each pixel from a guess that its neighbours give.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Unfilter(Filter filter, ReadOnlySpan<uint> differences, ReadOnlySpan<uint> rowAbove, Span<uint> row)
    {
        if (filter > Filter.Paeth)
            throw new InvalidDataException("A row has an unknown filter.");
        // Sixteen bits a channel, as left + above can reach 510. Left of the first pixel counts as
        // zero.
        Vector128<short> left = default, aboveLeft = default;
        for (var x = 0; x < row.Length; x++)
        {
            var above = Spread(rowAbove[x]);
            var guess = filter switch
            {
                Filter.Paeth => Nearest(left, above, aboveLeft),
                Filter.Left => left,
                Filter.Above => above,
                Filter.Average => (left + above) >> 1,
                _ => default,
            };
            // Sums wrap at 256, as the format wants: 200 + 100 gives 44. This also keeps each
            // channel within a byte for the narrowing below.
            left = (Spread(differences[x]) + guess) & Vector128.Create((short)255);
            aboveLeft = above;
            row[x] = Vector128.Narrow(left, left).AsUInt32().ToScalar();
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector128<short> Spread(uint pixel) => Vector128.WidenLower(Vector128.CreateScalar(pixel).AsByte()).AsInt16();

    /// <summary>For each channel, the neighbour that is nearest to left + above - aboveLeft.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector128<short> Nearest(Vector128<short> left, Vector128<short> above, Vector128<short> aboveLeft)
    {
        // The distance from left + above - aboveLeft to left is just |above - aboveLeft|. With
        // left 10, above 20 and aboveLeft 12 the three distances are 8, 2 and 6, so above is
        // taken.
        var toLeft = Vector128.Abs(above - aboveLeft);
        var toAbove = Vector128.Abs(left - aboveLeft);
        var toAboveLeft = Vector128.Abs(left + above - aboveLeft - aboveLeft);
        var other = Vector128.ConditionalSelect(Vector128.GreaterThan(toAbove, toAboveLeft), aboveLeft, above);
        // Only a greater distance gives way, so ties go to left, then above, in the order that the
        // format demands.
        return Vector128.ConditionalSelect(Vector128.GreaterThan(toLeft, Vector128.Min(toAbove, toAboveLeft)), other, left);
    }
}
