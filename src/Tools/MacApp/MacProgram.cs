using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;

namespace Tools;

/// <summary>
/// A program for macOS as .NET makes it. It begins with a list of commands, which tell among others where its parts lie, and ends with its
/// signature.
/// </summary>
internal sealed class MacProgram(byte[] bytes)
{
    private const uint Mark = 0xFEEDFACF, AppleChip = 0x0100000C;
    private const uint PartCommand = 0x19, IdCommand = 0x1B, SignatureCommand = 0x1D;
    private const int HeaderSize = 32, IdSize = 16;

    // Where the numbers lie in the header, and in a command.
    private const int Chip = 4, CommandCount = 16;
    private const int CommandSize = 4, Id = 8, SignatureStart = 8, SignatureSize = 12;
    private const int PartName = 8, PartSizeInMemory = 32, PartStart = 40, PartSize = 48;

    /// <summary>
    /// Gives it an identity of its own, in place of the one that all programs with .NET's starter share. macOS ties to it what the player
    /// has allowed, so it is the same in every version.
    /// </summary>
    public void SetId(string name)
    {
        var id = SHA256.HashData(Encoding.UTF8.GetBytes(name)).AsSpan(0, IdSize);
        id[6] = (byte)(id[6] & 0x0F | 0x80); // two marks by which such numbers tell how they were made
        id[8] = (byte)(id[8] & 0x3F | 0x80);
        id.CopyTo(bytes.AsSpan(Find(IdCommand) + Id));
    }

    /// <returns>The same program with a new signature.</returns>
    public byte[] Sign(string name, byte[] infoPlist, byte[] codeResources)
    {
        var signatureCommand = Find(SignatureCommand);
        var end = (int)Read(signatureCommand + SignatureStart);
        var codeSize = (int)Read(Find(PartCommand, "__TEXT") + PartSize);

        // The signature covers the commands, and they tell its size. So the first one only serves to measure it.
        var size = (uint)Make().Length;
        Write(signatureCommand + SignatureSize, size);
        var last = Find(PartCommand, "__LINKEDIT");
        var lastSize = (uint)end + size - Read(last + PartStart);
        var page = Read(Chip) == AppleChip ? 0x4000u : 0x1000u;
        Write(last + PartSize, lastSize);
        Write(last + PartSizeInMemory, (lastSize + page - 1) / page * page);
        return [.. bytes.AsSpan(0, end), .. Make()];

        byte[] Make() => MacSignature.Make(bytes.AsSpan(0, end), codeSize, name, infoPlist, codeResources);
    }

    /// <returns>Where the command begins.</returns>
    private int Find(uint kind, string part = "")
    {
        if (bytes.Length < HeaderSize || Read(0) != Mark)
            throw new InvalidDataException("This is no program for macOS.");
        var at = HeaderSize;
        for (var i = Read(CommandCount); i > 0; i--)
        {
            if (Read(at) == kind && bytes.AsSpan(at + PartName).StartsWith(Encoding.ASCII.GetBytes(part)))
                return at;
            at += (int)Read(at + CommandSize);
        }

        throw new InvalidDataException($"The program lacks the command {kind:X} {part}");
    }

    private uint Read(int at) => BinaryPrimitives.ReadUInt32LittleEndian(bytes.AsSpan(at));

    private void Write(int at, uint value) => BinaryPrimitives.WriteUInt32LittleEndian(bytes.AsSpan(at), value);
}
