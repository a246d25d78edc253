using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;

namespace Tools;

/// <summary>
/// Reads a program's signature and compares it with what it covers. It shares nothing with <see cref="MacSignature"/>, or both could be
/// wrong in the same way.
/// </summary>
internal static class MacSignatureCheck
{
    private const int Page = 4096, Hash = 32;

    /// <returns>A line for each fault.</returns>
    public static IEnumerable<string> FindFaults(byte[] program, string name, byte[] infoPlist, byte[] codeResources)
    {
        var start = FindSignature(program);
        var parts = Enumerable.Range(0, Read(start + 8)).ToDictionary(i => Read(start + 12 + 8 * i), i => start + Read(start + 16 + 8 * i));
        var hashes = parts[0];
        var pages = hashes + Read(hashes + 16);
        var named = program.AsSpan(hashes + Read(hashes + 20));
        if (Encoding.UTF8.GetString(named[..named.IndexOf((byte)0)]) != name)
            yield return $"The program is not signed as {name}.";
        if (start + Read(start + 4) != program.Length || Read(hashes + 32) != start || Read(hashes + 28) != (start + Page - 1) / Page)
            yield return "The signature does not cover the whole program.";

        var requirements = program.AsSpan(parts[2], Read(parts[2] + 4)).ToArray();
        if (!Fits(-1, infoPlist) || !Fits(-2, requirements) || !Fits(-3, codeResources))
            yield return "The signature does not fit Info.plist, the list of resources or its own requirements.";

        for (var page = 0; page * Page < start; page++)
        {
            if (!Fits(page, program.AsSpan(page * Page, Math.Min(Page, start - page * Page))))
                yield return $"Page {page} of the program has changed.";
        }

        int Read(int at) => BinaryPrimitives.ReadInt32BigEndian(program.AsSpan(at));

        bool Fits(int place, ReadOnlySpan<byte> bytes) => program.AsSpan(pages + place * Hash, Hash).SequenceEqual(SHA256.HashData(bytes));
    }

    /// <summary>The one of the program's commands that tells where it begins.</summary>
    private static int FindSignature(byte[] program)
    {
        var at = 32;
        while (BitConverter.ToInt32(program, at) != 0x1D)
            at += BitConverter.ToInt32(program, at + 4);
        return BitConverter.ToInt32(program, at + 8);
    }
}
