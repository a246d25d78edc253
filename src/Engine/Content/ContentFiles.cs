namespace Engine;

/// <summary>The content folder: beside the program or upwards from it. Nothing outside it is ever opened.</summary>
internal static class ContentFiles
{
    private static string? _root;

    public static string Root
    {
        get => _root ??= Find();
        set => _root = value == "" ? null : value;
    }

    /// <summary>
    /// The file of a path that the game asks for, with the first extension that there is; none for paths that lead elsewhere.
    /// </summary>
    public static string? Find(string path, params ReadOnlySpan<string> extensions)
    {
        if (!IsPlain(path))
            return null;
        foreach (var extension in extensions)
        {
            var file = Path.Combine(Root, path + extension);
            if (File.Exists(file))
                return file;
        }

        return null;
    }

    // Some paths come out of texts, so only names below the folder pass.
    private static bool IsPlain(string path)
    {
        if (path.Length == 0 || path[0] == '/')
            return false;
        foreach (var c in path)
            if (!char.IsLetterOrDigit(c) && !" _-./&'".Contains(c))
                return false;
        foreach (var part in path.AsSpan().Split('/'))
            if (path.AsSpan(part) is "" or "." or "..")
                return false;
        return true;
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
