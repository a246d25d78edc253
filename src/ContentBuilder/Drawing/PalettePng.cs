/*
 * Writes a bitmap as a PNG whose pixels are one-byte numbers of palette entries, each with its own
 * opacity. Encode multiplies the colors by their alpha, has ChoosePalette group a sample of the
 * visible pixels, gives each pixel its entry through FindNearest, and joins the chunks. Entry 0
 * stays clear throughout, and clear pixels rely on that.
 */
using System.Buffers.Binary;
using System.IO.Compression;
using System.Text;

namespace ContentBuilder;

/// <summary>A picture with transparency as a PNG file of 256 colors, in a third of the room. Painted wood hides the steps.</summary>
public static class PalettePng
{
    private const int Colors = 256, Rounds = 8, SampleStep = 7;

    public static byte[] Encode(SKBitmap picture)
    {
        // Parts run from 0 to 255. Multiplied by alpha, faint pixels lie close together whatever
        // their color, so they take up fewer entries.
        var pixels = picture.Pixels.Select(c => new Vector4(new Vector3(c.Red, c.Green, c.Blue) * (c.Alpha / 255f), c.Alpha)).ToArray();
        var palette = ChoosePalette([.. pixels.Where((pixel, i) => pixel.W > 0 && i % SampleStep == 0)]);
        var rows = new byte[(picture.Width + 1) * picture.Height];
        // Each row starts with a filter byte, left at 0 for no filter. With a width of 4, pixel 4
        // opens the second row and goes to byte 6, after filter byte 5.
        for (var i = 0; i < pixels.Length; i++)
            rows[i + i / picture.Width + 1] = (byte)(pixels[i].W == 0 ? 0 : FindNearest(palette, pixels[i]));

        // The last three bytes stay 0: standard compression and filters, not interlaced.
        var header = new byte[13];
        BinaryPrimitives.WriteInt32BigEndian(header, picture.Width);
        BinaryPrimitives.WriteInt32BigEndian(header.AsSpan(4), picture.Height);
        header[8] = 8; // bits a pixel
        header[9] = 3; // colors by number
        // PNG wants colors without alpha in them, so it is divided out: 128 at alpha 128 becomes
        // 255. The lower limit of 1 keeps the clear entry from dividing by 0.
        return
        [
            0x89, .. "PNG\r\n\x1A\n"u8, .. Chunk("IHDR", header),
            .. Chunk("PLTE", [.. palette.SelectMany(c => new[] { c.X, c.Y, c.Z }.Select(part => ToByte(part * 255 / Math.Max(c.W, 1))))]),
            .. Chunk("tRNS", [.. palette.Select(c => ToByte(c.W))]), .. Chunk("IDAT", Pack(rows)), .. Chunk("IEND", []),
        ];
    }

    /// <summary>Starts with colors that lie far apart, then moves each to the middle of its pixels. The first one is clear.</summary>
    private static Vector4[] ChoosePalette(Vector4[] samples)
    {
        var palette = new Vector4[Colors];
        // Squared distances to the nearest entry so far, which at first is the clear one at zero.
        var distances = samples.Select(sample => sample.LengthSquared()).ToArray();
        for (var i = 1; i < Colors; i++)
        {
            // Samples are drawn with a chance in proportion to their distance. With distances 1
            // and 9 and a chance of 0.5, rest is 5, and the second is taken.
            var rest = distances.Sum() * Paints.Chance(i, 5);
            var drawn = 0;
            while (drawn < samples.Length - 1 && (rest -= distances[drawn]) > 0)
                drawn++;
            palette[i] = samples[drawn];
            for (var s = 0; s < samples.Length; s++)
                distances[s] = Math.Min(distances[s], Vector4.DistanceSquared(samples[s], palette[i]));
        }

        for (var round = 0; round < Rounds; round++)
        {
            // Group 0 is left out so that the first entry stays clear. An entry without samples
            // keeps its color.
            foreach (var group in samples.GroupBy(sample => FindNearest(palette, sample)).Where(group => group.Key > 0).ToList())
                palette[group.Key] = group.Aggregate(Vector4.Add) / group.Count();
        }

        // What is nearly opaque is so.
        return [.. palette.Select(color => color.W > 248 ? color * (255 / color.W) : color)];
    }

    private static int FindNearest(Vector4[] palette, Vector4 color)
    {
        var (nearest, least) = (0, float.MaxValue);
        for (var i = 0; i < palette.Length; i++)
        {
            if (Vector4.DistanceSquared(palette[i], color) is var distance && distance < least)
                (nearest, least) = (i, distance);
        }

        return nearest;
    }

    private static byte ToByte(float value) => (byte)Math.Clamp(MathF.Round(value), 0, 255);

    private static byte[] Pack(byte[] data)
    {
        using var packed = new MemoryStream();
        // The inner stream must be closed before the bytes are read, as it writes its last block
        // and checksum then.
        using (var zip = new ZLibStream(packed, CompressionLevel.SmallestSize))
            zip.Write(data);
        return packed.ToArray();
    }

    private static byte[] Chunk(string name, byte[] data)
    {
        byte[] chunk = [0, 0, 0, 0, .. Encoding.ASCII.GetBytes(name), .. data, 0, 0, 0, 0];
        // CRC-32 over name and data, without the length. The polynomial is applied only where the
        // lowest bit is 1.
        var check = uint.MaxValue;
        foreach (var part in chunk.AsSpan(4, data.Length + 4))
        {
            check ^= part;
            for (var bit = 0; bit < 8; bit++)
                check = check >> 1 ^ (check & 1) * 0xEDB88320;
        }

        BinaryPrimitives.WriteInt32BigEndian(chunk, data.Length);
        BinaryPrimitives.WriteUInt32BigEndian(chunk.AsSpan(^4), ~check);
        return chunk;
    }
}
