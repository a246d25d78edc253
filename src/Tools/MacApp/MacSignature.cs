using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;

namespace Tools;

/// <summary>
/// What macOS wants behind a program: the hashes of its pages, and of what belongs to it. Nobody stands behind them with his name, which
/// Apple calls ad hoc.
/// </summary>
internal static class MacSignature
{
    private const uint Whole = 0xFADE0CC0, Hashes = 0xFADE0C02, Requirements = 0xFADE0C01, Signer = 0xFADE0B01;
    private const uint HashesKey = 0, RequirementsKey = 2, SignerKey = 0x10000;
    private const uint Version = 0x20400, AdHoc = 2, MainProgram = 1;
    private const int HeadSize = 8, FieldsSize = 80, Belongings = 3, PageBits = 12, PageSize = 1 << PageBits;

    /// <summary>How a hash is made: 32 bytes, SHA-256, no system's own program, and the size of a page.</summary>
    private const uint Kind = 32 << 24 | 2 << 16 | 0 << 8 | PageBits;

    /// <param name="program">All that lies before the signature.</param>
    /// <param name="codeSize">How much of it, from its start, may run.</param>
    /// <param name="name">Whose program it is, as in its Info.plist.</param>
    public static byte[] Make(ReadOnlySpan<byte> program, int codeSize, string name, byte[] infoPlist, byte[] codeResources)
    {
        // It demands nothing of other programs, and bears no signer's certificate. Both parts must be there, and are empty.
        var requirements = Part(Requirements, Numbers(0));
        var signer = Part(Signer, []);

        // These are counted backwards from the first page.
        byte[] belongings = [.. SHA256.HashData(codeResources), .. SHA256.HashData(requirements), .. SHA256.HashData(infoPlist)];
        var pages = HashPages(program);
        byte[] ended = [.. Encoding.UTF8.GetBytes(name), 0];
        const int NameAt = HeadSize + FieldsSize;
        var pagesAt = NameAt + ended.Length + belongings.Length;

        // The zeros stand for a team, for sizes beyond four gigabytes, and for the code's start, which is the program's.
        var fields = Numbers(Version, AdHoc, (uint)pagesAt, NameAt, Belongings, (uint)(pages.Length / SHA256.HashSizeInBytes),
            (uint)program.Length, Kind, 0, 0, 0, 0, 0, 0, 0, 0, 0, (uint)codeSize, 0, MainProgram);
        var hashes = Part(Hashes, [.. fields, .. ended, .. belongings, .. pages]);

        // A table of the parts comes first: the key of each, and where it begins.
        const int HashesAt = HeadSize + (1 + 3 * 2) * sizeof(uint);
        var requirementsAt = (uint)(HashesAt + hashes.Length);
        var signerAt = requirementsAt + (uint)requirements.Length;
        var table = Numbers(3, HashesKey, HashesAt, RequirementsKey, requirementsAt, SignerKey, signerAt);
        return Part(Whole, [.. table, .. hashes, .. requirements, .. signer]);
    }

    private static byte[] HashPages(ReadOnlySpan<byte> program)
    {
        var hashes = new List<byte>();
        for (var at = 0; at < program.Length; at += PageSize)
            hashes.AddRange(SHA256.HashData(program[at..Math.Min(at + PageSize, program.Length)]));
        return [.. hashes];
    }

    private static byte[] Part(uint kind, byte[] content) => [.. Numbers(kind, (uint)(HeadSize + content.Length)), .. content];

    /// <summary>The highest byte of each comes first.</summary>
    private static byte[] Numbers(params ReadOnlySpan<uint> numbers)
    {
        var bytes = new byte[numbers.Length * sizeof(uint)];
        for (var i = 0; i < numbers.Length; i++)
            BinaryPrimitives.WriteUInt32BigEndian(bytes.AsSpan(i * sizeof(uint)), numbers[i]);
        return bytes;
    }
}
