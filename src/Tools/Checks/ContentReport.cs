namespace Tools;

/// <summary>One check of a part of the content.</summary>
public interface IContentCheck
{
    void Check(ContentReport report);
}

/// <summary>What the checks found: the files that they read, and a line for each fault.</summary>
public sealed class ContentReport(ContentFolder content)
{
    private readonly HashSet<string> _files = [];
    private readonly List<string> _faults = [];

    public ContentFolder Content { get; } = content;
    public int FileCount => _files.Count;
    public IReadOnlyList<string> Faults => _faults;

    /// <summary>All texts that can be read.</summary>
    public TextTable Texts => field ??= ReadTexts();

    /// <summary>The table that a text stands in.</summary>
    public string FileOfText(string key) =>
        Content.GetFiles("Texts", "*.csv").FirstOrDefault(file => Content.ReadText(file).Contains($"\n{key},"), "Texts");

    /// <summary>Counts a file that was looked at.</summary>
    public void File(string file) => _files.Add(file);

    public void Fault(string file, string entry, string fault) => _faults.Add(new ContentException(file, entry, fault).Message);

    /// <summary>Reads a file and counts it. What can't be read is a fault, and the answer nothing.</summary>
    public T? Read<T>(string file, Func<string, T> read) where T : class
    {
        File(file);
        try
        {
            return read(file);
        }
        catch (ContentException e)
        {
            _faults.Add(e.Message);
            return null;
        }
    }

    public T? ReadJson<T>(string file) where T : class => Read(file, Content.ReadJson<T>);

    private TextTable ReadTexts()
    {
        var texts = new TextTable();
        foreach (var file in Content.GetFiles("Texts", "*.csv"))
        {
            Read(file, _ =>
            {
                texts.Add(file, Content.ReadText(file));
                return texts;
            });
        }

        return texts;
    }
}
