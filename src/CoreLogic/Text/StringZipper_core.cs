using System.IO.Compression;
using System.Text;

namespace Orvane.Logic;

/// <summary>Packs texts for the game server.</summary>
public static class StringZipper_core
{
    /// <summary>More than any game needs; packed data from outside could unpack to anything.</summary>
    private const int MostBytes = 64 << 20;

    public static byte[] Zip(string text)
    {
        using var packed = new MemoryStream();
        using (var zip = new GZipStream(packed, CompressionLevel.Optimal))
            zip.Write(Encoding.UTF8.GetBytes(text));
        return packed.ToArray();
    }

    /// <exception cref="InvalidDataException">The data is not packed, or far too large.</exception>
    public static string Unzip(byte[] packed)
    {
        using var zip = new GZipStream(new MemoryStream(packed), CompressionMode.Decompress);
        using var text = new MemoryStream();
        var buffer = new byte[1 << 16];
        while (zip.Read(buffer) is > 0 and var read)
        {
            if (text.Length + read > MostBytes)
                throw new InvalidDataException("The packed text is far too large.");
            text.Write(buffer, 0, read);
        }

        return Encoding.UTF8.GetString(text.GetBuffer(), 0, (int)text.Length);
    }
}
