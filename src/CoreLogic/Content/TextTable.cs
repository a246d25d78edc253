using System.Text;

namespace Orvane.Logic;

/// <summary>
/// Texts by key and language. A table is a CSV file: the first row names the languages, each further row holds a key and its texts.
/// Cells may stand in quotes, and cells missing at the end of a row count as empty.
/// </summary>
public sealed class TextTable
{
    private readonly Dictionary<string, string[]> _rows = [];

    /// <summary>The languages in the order of their columns, by their English names.</summary>
    public IReadOnlyList<string> Languages { get; private set; } = [];

    public IReadOnlyCollection<string> Keys => _rows.Keys;

    /// <summary>All tables of a folder as one.</summary>
    public static TextTable Load(ContentFolder content, string folder = "Texts")
    {
        var table = new TextTable();
        foreach (var file in content.GetFiles(folder, "*.csv"))
            table.Add(file, content.ReadText(file));
        return table;
    }

    /// <exception cref="ContentException">The table contradicts itself or the others.</exception>
    public void Add(string file, string csv)
    {
        var cells = ReadRows(csv);
        if (cells.Count == 0)
            throw new ContentException(file, "", "the table has no row");
        var languages = cells[0][1..];
        if (Languages.Count == 0)
            Languages = languages;
        else if (!Languages.SequenceEqual(languages))
            throw new ContentException(file, "line 1", "the languages differ from those of the other tables");
        foreach (var row in cells.Skip(1))
        {
            if (row.Length - 1 > languages.Length)
                throw new ContentException(file, row[0], "the row has more texts than there are languages");
            if (!_rows.TryAdd(row[0], row[1..]))
                throw new ContentException(file, row[0], "the key stands twice");
        }
    }

    /// <summary>Takes the texts of a newer table. What that one lacks stays as it is.</summary>
    public void Update(TextTable newer)
    {
        foreach (var key in newer.Keys)
            _rows[key] = [.. Languages.Select(language =>
                newer.FindExactly(key, language) is { Length: > 0 } text ? text : FindExactly(key, language))];
    }

    /// <summary>The text in the language or, when there is none, in the first one; none for an unknown key.</summary>
    public string? Find(string key, string? language = null)
    {
        if (!_rows.TryGetValue(key, out var texts))
            return null;
        return FindExactly(key, language) is { Length: > 0 } text ? text : texts.FirstOrDefault("");
    }

    /// <summary>Empty when the text is not written in that language.</summary>
    public string FindExactly(string key, string? language)
    {
        var texts = _rows.GetValueOrDefault(key, []);
        for (var i = 0; i < texts.Length; i++)
        {
            if (Languages[i] == language)
                return texts[i];
        }

        return "";
    }

    private static List<string[]> ReadRows(string csv)
    {
        var rows = new List<string[]>();
        var row = new List<string>();
        var cell = new StringBuilder();
        var quoted = false;
        for (var i = csv.StartsWith('\uFEFF') ? 1 : 0; i < csv.Length; i++)
        {
            var c = csv[i];
            if (c == '"' && quoted && i + 1 < csv.Length && csv[i + 1] == '"')
                cell.Append(csv[++i]);
            else if (c == '"')
                quoted = !quoted;
            else if (quoted)
                cell.Append(c);
            else if (c == ',')
                EndCell();
            else if (c == '\n')
                EndRow();
            else if (c != '\r')
                cell.Append(c);
        }

        EndRow();
        return rows;

        void EndCell()
        {
            row.Add(cell.ToString());
            cell.Clear();
        }

        void EndRow()
        {
            EndCell();
            if (row.Count > 1 || row[0].Length > 0)
                rows.Add([.. row]);
            row.Clear();
        }
    }
}
