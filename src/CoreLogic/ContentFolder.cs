namespace Orvane.Logic;

/// <summary>
/// The game's data files, named by their path under content/ with slashes. The folder stands beside the program or further up.
/// </summary>
public static class ContentFolder
{
    private const string Name = "content";

    private static readonly Lazy<string?> Found = new(Find);

    /// <summary>Tests and tools may point elsewhere.</summary>
    public static string? Override { get; set; }

    /// <exception cref="DirectoryNotFoundException">There is no content folder: the game was not installed whole.</exception>
    public static string Root => Override ?? Found.Value
        ?? throw new DirectoryNotFoundException($"The folder \"{Name}\" is missing beside {AppContext.BaseDirectory}.");

    public static string PathOf(string file) => Path.Combine(Root, file.Replace('/', Path.DirectorySeparatorChar));

    public static bool Has(string file) => HasFolder && File.Exists(PathOf(file));

    public static string ReadText(string file) => File.ReadAllText(PathOf(file));

    public static byte[] ReadBytes(string file) => File.ReadAllBytes(PathOf(file));

    public static string? FindText(string file) => Has(file) ? ReadText(file) : null;

    /// <summary>Files in a folder and below it, in the order of their names; none when there is no such folder.</summary>
    public static IReadOnlyList<string> List(string folder, string pattern = "*")
    {
        if (!HasFolder || !Directory.Exists(PathOf(folder)))
            return [];
        var files = Directory.GetFiles(PathOf(folder), pattern, SearchOption.AllDirectories)
            .Select(file => Path.GetRelativePath(Root, file).Replace(Path.DirectorySeparatorChar, '/'))
            .ToArray();
        Array.Sort(files, StringComparer.Ordinal);
        return files;
    }

    private static bool HasFolder => (Override ?? Found.Value) is not null;

    private static string? Find()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
        {
            var content = Path.Combine(folder.FullName, Name);
            if (Directory.Exists(content))
                return content;
        }

        return null;
    }
}
