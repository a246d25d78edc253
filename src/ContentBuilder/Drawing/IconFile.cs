using System.Buffers.Binary;
using System.Text;

namespace ContentBuilder;

/// <summary>Puts one picture in many sizes into a file, as Windows and macOS want it. The pictures inside are PNG files.</summary>
public static class IconFile
{
    private const int WindowsHead = 6, WindowsEntry = 16;

    /// <summary>
    /// What macOS calls the sizes. Some are the same in pixels, for screens of ordinary and of double density. The smallest two of ordinary
    /// density are missing: as PNG files it doesn't show them properly inside an app, and without them it scales the others.
    /// </summary>
    private static readonly (string Name, int Size)[] MacOSKinds =
    [
        ("ic11", 32), ("ic12", 64), ("ic07", 128), ("ic13", 256), ("ic08", 256), ("ic14", 512), ("ic09", 512), ("ic10", 1024),
    ];

    /// <param name="sizes">In pixels, 256 at most.</param>
    /// <param name="encode">Makes the PNG file of a size.</param>
    public static byte[] ForWindows(IReadOnlyList<int> sizes, Func<int, byte[]> encode)
    {
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write((short)0);
        writer.Write((short)1); // an icon, no cursor
        writer.Write((short)sizes.Count);
        var pictures = sizes.Select(encode).ToList();
        var start = WindowsHead + WindowsEntry * sizes.Count;
        foreach (var (size, picture) in sizes.Zip(pictures))
        {
            writer.Write((byte)size); // 0 stands for 256
            writer.Write((byte)size);
            writer.Write((short)0); // no palette
            writer.Write((short)1);
            writer.Write((short)32);
            writer.Write(picture.Length);
            writer.Write(start);
            start += picture.Length;
        }

        foreach (var picture in pictures)
            writer.Write(picture);
        return file.ToArray();
    }

    /// <param name="encode">Makes the PNG file of a size.</param>
    public static byte[] ForMacOS(Func<int, byte[]> encode)
    {
        var parts = MacOSKinds.Select(kind => MakePart(kind.Name, encode(kind.Size))).ToList();
        return MakePart("icns", [.. parts.SelectMany(part => part)]);
    }

    private static byte[] MakePart(string name, byte[] content)
    {
        var part = new byte[8 + content.Length];
        Encoding.ASCII.GetBytes(name, part);
        BinaryPrimitives.WriteInt32BigEndian(part.AsSpan(4), part.Length);
        content.CopyTo(part, 8);
        return part;
    }
}
