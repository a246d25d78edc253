using System.Text.RegularExpressions;

namespace Server;

/// <summary>Prints the forms that players have sent. What is too long for that, such as a saved game, goes into files.</summary>
public static partial class FeedbackReport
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
            foreach (var (index, (name, value)) in (Wire.Read<Dictionary<string, string>>(row.Form) ?? []).Index())
            {
                // Control characters from a stranger must not reach a terminal.
                var shown = name != Message && value.Length > LongestPrinted
                    ? $"in {WriteFile(settings, $"{row.Id}-{name}.txt", $"{row.Id}-part{index}.txt", value)}"
                    : string.Join("\n    ", value.Split('\n').Select(PlainText.Of));
                if (value is not ("" or "-"))
                    output.WriteLine($"  {PlainText.Of(name)}: {shown}");
            }
        }

        output.WriteLine($"forms {rows.Count}");
    }

    /// <summary>
    /// They are written anew by each report, and hold nothing longer than the letters themselves are kept. What the operator has put beside
    /// them stays.
    /// </summary>
    public static void RemoveFiles(ServerSettings settings)
    {
        var folder = FolderOf(settings);
        if (!Directory.Exists(folder))
            return;
        foreach (var file in Directory.GetFiles(folder).Where(file => OwnFile().IsMatch(Path.GetFileName(file))))
            File.Delete(file);
        if (!Directory.EnumerateFileSystemEntries(folder).Any())
            Directory.Delete(folder);
    }

    /// <summary>Of the parts that may be long in a game's letter, and of those that a stranger has named as he liked.</summary>
    [GeneratedRegex(@"^\d+-(log|consoleLogs|additionalInfo|part\d+)\.txt$")]
    private static partial Regex OwnFile();

    private static string WriteFile(ServerSettings settings, string name, string plainName, string value)
    {
        var folder = Directory.CreateDirectory(FolderOf(settings)).FullName;
        var file = Path.Combine(folder, OwnFile().IsMatch(name) ? name : plainName);
        File.WriteAllText(file, value);
        return file;
    }

    private static string FolderOf(ServerSettings settings) => Path.Combine(settings.Data, "feedback");
}
