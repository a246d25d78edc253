using Engine;

namespace ContentBuilder;

public enum FileState { New, Changed, Same }

/// <summary>Where a recipe puts its files. Paths are relative to content/; a file that would stay the same is left alone.</summary>
public sealed class ContentOutput(ContentFolder content)
{
    private readonly List<(string Path, long Size, FileState State)> _files = [];
    private readonly HashSet<string> _picturesRead = [];

    /// <summary>For recipes that read the files of boards and decks.</summary>
    public ContentFolder Content { get; } = content;
    public IReadOnlyList<(string Path, long Size, FileState State)> Files => _files;
    public IReadOnlySet<string> PicturesRead => _picturesRead;

    /// <summary>A picture that another recipe has made. When it changes, what was made from it is out of date.</summary>
    public SKBitmap ReadPicture(string path)
    {
        _picturesRead.Add(path);
        return SKBitmap.Decode(Content.ReadBytes(path));
    }

    public void SavePng(string path, SKBitmap picture)
    {
        using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
        Save(path, data.ToArray());
    }

    /// <summary>For pictures without transparency.</summary>
    public void SaveJpeg(string path, SKBitmap picture, int quality) => Save(path, JpegFile.Encode(picture, quality));

    /// <summary>Returns the mesh as it was saved: its corners may stand in another order.</summary>
    public Mesh SaveMesh(string path, Mesh mesh)
    {
        // What was carved cell by cell is in good order already.
        var (smallest, file) = new[] { mesh, MeshOrder.Arrange(mesh) }.Select(order => (order, File: MeshFile.Write(order)))
            .MinBy(choice => choice.File.Length);
        Save(path, file);
        return smallest;
    }

    public void Save(string path, byte[] bytes)
    {
        var file = Path.Combine(Content.Root, path);
        var state = !File.Exists(file) ? FileState.New : File.ReadAllBytes(file).AsSpan().SequenceEqual(bytes)
            ? FileState.Same
            : FileState.Changed;
        if (state != FileState.Same)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllBytes(file, bytes);
        }

        _files.Add((path, bytes.Length, state));
    }
}
