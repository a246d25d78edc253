using System.Globalization;

namespace Client;

/// <summary>One look at the game's files before its window opens: is everything there, and as long as it should be?</summary>
public static class ContentCheck
{
    /// <summary>Archives have it. Each line tells the size and the path of a file.</summary>
    public const string ListName = "files.txt";

    /// <summary>Texts, boards and decks may be edited, so only their names count.</summary>
    private static readonly string[] Editable = [".csv", ".json", ".txt"];

    /// <summary>Says what is wrong; none when all is well.</summary>
    public static string? FindFault(string folder)
    {
        var content = new ContentFolder(folder);
        if (!content.Exists(ListName))
            return Array.Find(NeededFiles(), file => !content.Exists(file)) is { } missing ? Missing(missing) : null;
        foreach (var line in content.ReadText(ListName).Split('\n', StringSplitOptions.RemoveEmptyEntries))
        {
            var (size, path) = (line[..line.IndexOf(' ')], line[(line.IndexOf(' ') + 1)..]);
            var file = new FileInfo(Path.Combine(folder, path));
            if (!file.Exists)
                return Missing(path);
            if (file.Length != long.Parse(size, CultureInfo.InvariantCulture) && !Editable.Contains(file.Extension))
                return $"\"{path}\" is damaged";
        }

        return null;
    }

    private static string Missing(string path) => $"\"{path}\" is missing";

    /// <summary>Without them there would only be an empty window, or no game to start.</summary>
    private static string[] NeededFiles() =>
    [
        "fonts/fonts.json", "atlases/controls.json", "Texts/General.csv",
        .. EnumsLogic.GetAllPlayerCharacterTypes().Select(DeckFilesLoader.getDeckPath),
        .. TypedNames.Maps.Select(BoardFile.GetPath),
    ];
}
