using System.Buffers.Binary;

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

    /// <summary>A sound of which no more is there than its length.</summary>
    public TestContent AddSound(string path, float seconds)
    {
        var page = new byte[58];
        "OggS"u8.CopyTo(page);
        BinaryPrimitives.WriteInt64LittleEndian(page.AsSpan(6), (long)(seconds * Rate));
        "vorbis"u8.CopyTo(page.AsSpan(29));
        page[39] = 1; // channel
        BinaryPrimitives.WriteInt32LittleEndian(page.AsSpan(40), Rate);
        var file = Path.Combine(_folder.FullName, $"{path}.ogg");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, page);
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
