using System.Text;

namespace Core.Tests;

/// <summary>A content folder of a test's own. The engine forgets it with the next reset.</summary>
internal sealed class TestContent : IDisposable
{
    private const int Rate = 8000;

    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("content-");

    public TestContent() => App.ContentFolder = _folder.FullName;

    public TestContent Add(string path, string text)
    {
        var file = Path.Combine(_folder.FullName, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
        return this;
    }

    /// <summary>A soft tone.</summary>
    public TestContent AddSound(string path, float seconds)
    {
        var samples = (int)(seconds * Rate);
        var file = Path.Combine(_folder.FullName, $"{path}.wav");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        using var writer = new BinaryWriter(File.Create(file), Encoding.ASCII);
        writer.Write("RIFF"u8);
        writer.Write(36 + samples);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)1);
        writer.Write(Rate);
        writer.Write(Rate);
        writer.Write((short)1);
        writer.Write((short)8);
        writer.Write("data"u8);
        writer.Write(samples);
        for (var i = 0; i < samples; i++)
            writer.Write((byte)(128 + 20 * MathF.Sin(i * 0.35f)));
        return this;
    }

    public void Dispose() => _folder.Delete(true);
}

/// <summary>A test with content of its own, which it adds in its constructor.</summary>
public abstract class ContentTest : CoreTest
{
    protected ContentTest() => Content = new TestContent(); // once the engine has started

    internal TestContent Content { get; }

    public override void Dispose()
    {
        base.Dispose();
        Content.Dispose();
    }
}
