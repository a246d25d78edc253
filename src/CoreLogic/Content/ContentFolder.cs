namespace Orvane.Logic;

/// <summary>
/// The folder with everything that is data: decks, boards, texts, pictures, sounds. Paths are relative to it, with forward slashes.
/// The rules never open a file themselves; client, tools and tests hand them this.
/// </summary>
public sealed class ContentFolder(string root)
{
    public string Root { get; } = root;

    /// <summary>The folder "content" beside the program or, for a program run from its sources, above it.</summary>
    public static ContentFolder Find()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
        {
            var content = Path.Combine(folder.FullName, "content");
            if (Directory.Exists(content))
                return new ContentFolder(content);
        }

        throw new ContentException("content", "", "the folder is missing beside the program");
    }

    public bool Exists(string path) => File.Exists(GetFullPath(path));

    public Stream Open(string path) => Read(path, File.OpenRead);

    public byte[] ReadBytes(string path) => Read(path, File.ReadAllBytes);

    public string ReadText(string path) => Read(path, File.ReadAllText);

    /// <summary>A JSON file as an object: fields in lower camel case, enumerations by the names of their members.</summary>
    public T ReadJson<T>(string path) => ContentJson.Parse<T>(path, ReadBytes(path));

    /// <summary>The files of a folder and its subfolders in the order of their names; none when there is no such folder.</summary>
    public List<string> GetFiles(string folder, string pattern = "*")
    {
        var directory = GetFullPath(folder);
        return Directory.Exists(directory)
            ? [.. Directory.EnumerateFiles(directory, pattern, SearchOption.AllDirectories)
                .Select(file => Path.GetRelativePath(Root, file).Replace('\\', '/'))
                .Order(StringComparer.Ordinal)]
            : [];
    }

    private string GetFullPath(string path) => Path.Combine(Root, path);

    private T Read<T>(string path, Func<string, T> read)
    {
        try
        {
            return read(GetFullPath(path));
        }
        catch (Exception e) when (e is FileNotFoundException or DirectoryNotFoundException)
        {
            throw new ContentException(path, "", "the file is missing");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            throw new ContentException(path, "", "the file can't be read");
        }
    }
}
