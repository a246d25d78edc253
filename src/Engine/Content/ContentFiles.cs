namespace Engine;

/// <summary>Finds the content folder: beside the program or upwards from it.</summary>
internal static class ContentFiles
{
    private static string? _root;

    public static string Root
    {
        get => _root ??= Find();
        set => _root = value;
    }

    private static string Find()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder is not null; folder = folder.Parent)
        {
            var content = Path.Combine(folder.FullName, "content");
            if (Directory.Exists(Path.Combine(content, "fonts")))
                return content;
        }

        return Path.Combine(AppContext.BaseDirectory, "content");
    }
}
