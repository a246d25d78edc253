using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine;

/// <summary>The file behind the preferences, and its last good copy.</summary>
internal sealed class PrefsFile(string folder)
{
    private static readonly JsonSerializerOptions Options = new()
    {
        WriteIndented = true,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    private readonly string _file = Path.Combine(folder, "preferences.json");
    private readonly string _copy = Path.Combine(folder, "preferences.old.json");

    /// <summary>What is being written, or could not be. Only the writing thread sees it.</summary>
    private readonly List<Action<Dictionary<string, object>>> _unwritten = [];

    private Task<bool>? _saving;

    /// <summary>The last changes are not on the disk. The next ones bring them along.</summary>
    public bool HasFailed => _saving is { IsCompleted: true } and not { IsCompletedSuccessfully: true, Result: true };

    /// <summary>Where the file lies that was there at the start and could not be read.</summary>
    public string? Unread { get; set; }

    private sealed record Content(SortedDictionary<string, int> Numbers, SortedDictionary<string, float> Fractions,
        SortedDictionary<string, string> Texts);

    public Dictionary<string, object> Load()
    {
        DataFiles.Wait();
        if (Read(_file, out var finding) is { } values)
            return values;
        if (finding != FileFinding.Missing)
            Unread = finding == FileFinding.Damaged ? DataFiles.GetAside(_file) : _file;
        return Read(_copy, out _) ?? [];
    }

    /// <summary>Makes changes on what is stored: other running programs may have stored theirs in the meantime.</summary>
    /// <param name="changes">In their order.</param>
    /// <param name="known">What is stored instead when the file has gone.</param>
    public void Save(IReadOnlyList<Action<Dictionary<string, object>>> changes, Dictionary<string, object> known)
    {
        var before = _saving;
        _saving = DataFiles.Change(_file, () =>
        {
            if (before is null or { Result: true })
                _unwritten.Clear();
            _unwritten.AddRange(changes);
            if (Read(_file, out var finding) is not { } values)
                return finding == FileFinding.Locked ? throw new IOException("Another program holds it.") : Write(known);
            foreach (var change in _unwritten)
                change(values);
            return Write(values);
        }, _copy);
    }

    private static byte[] Write(Dictionary<string, object> values)
    {
        var content = new Content([], [], []);
        foreach (var (key, value) in values)
        {
            if (value is int number)
                content.Numbers[key] = number;
            else if (value is float fraction)
                content.Fractions[key] = fraction;
            else
                content.Texts[key] = (string)value;
        }

        return JsonSerializer.SerializeToUtf8Bytes(content, Options);
    }

    /// <summary>None for a file that can't be read. A damaged one is set aside.</summary>
    private static Dictionary<string, object>? Read(string file, out FileFinding finding)
    {
        if (DataFiles.ReadNow(file, out finding) is not { } bytes)
            return null;
        try
        {
            var content = JsonSerializer.Deserialize<Content>(bytes, Options) ?? throw new JsonException("it is empty");
            var values = new Dictionary<string, object>();
            foreach (var (key, number) in content.Numbers ?? [])
                values[key] = number;
            foreach (var (key, fraction) in content.Fractions ?? [])
                values[key] = fraction;
            foreach (var (key, text) in content.Texts ?? [])
                values[key] = text ?? throw new JsonException($"\"{key}\" has no text");
            return values;
        }
        catch (JsonException e)
        {
            finding = FileFinding.Damaged;
            DataFiles.SetAside(file, e.Message);
            return null;
        }
    }
}
