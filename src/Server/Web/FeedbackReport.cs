namespace Server;

/// <summary>Prints the forms that players have sent. What is too long for that, such as a saved game, goes into files.</summary>
public static class FeedbackReport
{
    /// <summary>The player's own words, which are always printed.</summary>
    private const string Message = "desc";
    private const int LongestPrinted = 1000;

    public static void Print(ServerSettings settings, TextWriter output)
    {
        RemoveFiles(settings);
        var rows = Store.ReadFeedback(settings);
        foreach (var row in rows)
        {
            output.WriteLine($"No. {row.Id}, {DateTimeOffset.FromUnixTimeMilliseconds(row.Time):yyyy-MM-dd HH:mm} UTC");
            foreach (var (name, value) in Wire.Read<Dictionary<string, string>>(row.Form) ?? [])
            {
                // Control characters from a stranger must not reach a terminal.
                var shown = name != Message && value.Length > LongestPrinted
                    ? $"in {WriteFile(settings, row.Id, name, value)}"
                    : string.Join("\n    ", value.Split('\n').Select(PlainText.Of));
                if (value is not ("" or "-"))
                    output.WriteLine($"  {PlainText.Of(name)}: {shown}");
            }
        }

        output.WriteLine($"forms {rows.Count}");
    }

    /// <summary>They are written anew by each report, and hold nothing longer than the letters themselves are kept.</summary>
    public static void RemoveFiles(ServerSettings settings)
    {
        if (Directory.Exists(FolderOf(settings)))
            Directory.Delete(FolderOf(settings), recursive: true);
    }

    private static string WriteFile(ServerSettings settings, long id, string name, string value)
    {
        const int LongestName = 20;
        var folder = Directory.CreateDirectory(FolderOf(settings)).FullName;

        // A stranger chose the name, too.
        var file = Path.Combine(folder, $"{id}-{string.Concat(name.Where(char.IsAsciiLetter).Take(LongestName))}.txt");
        File.WriteAllText(file, value);
        return file;
    }

    private static string FolderOf(ServerSettings settings) => Path.Combine(settings.Data, "feedback");
}
