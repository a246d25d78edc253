/*
 * Checks PNG reading against StbImageSharp, the handling of a truncated file, and the making of
 * smaller copies. NoisyPng and Chunk assemble the test files byte by byte, so the filter of each
 * row can be chosen.
 */
using System.IO.Compression;
using Engine.Platform;
using StbImageSharp;

namespace Engine.Tests;

public sealed class PictureTests : EngineTest
{
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void Our_reader_of_PNG_files_agrees_with_the_general_one_on_every_filter(byte filter)
    {
        var bytes = NoisyPng(filter);
        var file = new MemoryStream(bytes);

        // The stream isn't rewound before Decode, so Is must leave it where decoding can start.
        Assert.True(PlainPng.Is(file));
        using var picture = PlainPng.Decode(file);
        Assert.Equal(ImageResult.FromMemory(bytes, ColorComponents.RedGreenBlueAlpha).Data, picture.Bytes.ToArray());
    }

    [Fact]
    public void A_picture_that_breaks_off_is_clear_and_told_in_the_log()
    {
        ExpectFault("A picture is damaged");
        var file = NoisyPng(1);

        // The header survives the cut, but no partly read rows may show: every value is 0.
        Assert.All(Texture.FromBytes(file[..(file.Length / 2)])!.CopyPixels()!, value => Assert.Equal(0, value));
    }

    [Fact]
    public void Smaller_copies_average_the_colors_by_their_opacity_down_to_one_pixel()
    {
        using var picture = new DecodedPicture(5, 2);
        uint[] pixels = [0xFF0000C8, 0x00FFFFFF, 0x80FF0000, 0x80FF0000, 0, 0xFF0000C8, 0x00FFFFFF, 0x80FF0000, 0x80FF0000, 0];
        pixels.CopyTo(picture.Pixels);

        // Multiplying first keeps the invisible white out of the averages. Opacities FF and 00
        // average to 80, and C8 beside nothing to 64; the odd fifth column is left out.
        picture.MultiplyByOpacity();
        picture.AddSmallerCopies();

        Assert.Equal([0x80000064, 0x80800000], picture.Smaller!.Pixels.ToArray());
        Assert.Equal([0x80400032], picture.Smaller.Smaller!.Pixels.ToArray());
        Assert.Null(picture.Smaller.Smaller.Smaller);
    }

    // The data lies in two chunks; neither reader looks at their checksums.
    private static byte[] NoisyPng(byte filter)
    {
        const int width = 61, height = 40;
        var chance = new Random(filter);
        using var packed = new MemoryStream();
        // The inner using ends before ToArray, because the packed data is complete only once the
        // stream is closed.
        using (var rows = new ZLibStream(packed, CompressionLevel.Fastest))
        {
            // Each row starts with its filter number; values near 0, 127 and 255 provoke
            // wrap-around when the filter is undone.
            for (var y = 0; y < height; y++)
                rows.Write([filter, .. chance.GetItems<byte>([0, 1, 2, 127, 254, 255], width * 4)]);
        }

        var data = packed.ToArray();
        return
        [
            0x89, .. "PNG\r\n\u001A\n"u8, .. Chunk("IHDR"u8, [0, 0, 0, width, 0, 0, 0, height, 8, 6, 0, 0, 0]),
            .. Chunk("IDAT"u8, data[..100]), .. Chunk("IDAT"u8, data[100..]), .. Chunk("IEND"u8, []),
        ];
    }

    /// <summary>
    /// The length is written in two bytes, high one first, so content may have at most 65535 bytes.
    /// </summary>
    private static byte[] Chunk(ReadOnlySpan<byte> name, byte[] content) =>
        [0, 0, (byte)(content.Length >> 8), (byte)content.Length, .. name, .. content, 0, 0, 0, 0];
}
