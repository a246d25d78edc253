using System.Buffers.Binary;

namespace Engine.Platform;

/// <summary>What the first and the last page of an OGG file tell, read without a decoder: the menus list many pieces.</summary>
internal readonly record struct OggFormat(int Rate, int Channels, float Length)
{
    private const int SizeOfFirstPage = 58, LargestPage = 65_307;

    /// <exception cref="InvalidDataException">The file is damaged or of another kind.</exception>
    public static OggFormat Read(string file)
    {
        using var stream = File.OpenRead(file);
        var first = new byte[SizeOfFirstPage];
        if (stream.ReadAtLeast(first, first.Length, throwOnEndOfStream: false) < first.Length
            || !first.AsSpan().StartsWith("OggS"u8) || !first.AsSpan(29).StartsWith("vorbis"u8))
            throw new InvalidDataException("it is no OGG file with music");
        int channels = first[39], rate = BinaryPrimitives.ReadInt32LittleEndian(first.AsSpan(40));

        stream.Position = Math.Max(0, stream.Length - LargestPage);
        var rest = new byte[stream.Length - stream.Position];
        stream.ReadExactly(rest);
        var last = rest.AsSpan().LastIndexOf("OggS"u8);
        if (channels is not (1 or 2) || rate <= 0 || last < 0 || last + 14 > rest.Length)
            throw new InvalidDataException("it has no sound that can be played");
        return new OggFormat(rate, channels, BinaryPrimitives.ReadInt64LittleEndian(rest.AsSpan(last + 6)) / (float)rate);
    }
}
