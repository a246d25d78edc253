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

    private sealed record Content(SortedDictionary<string, int> Numbers, SortedDictionary<string, float> Fractions,
        SortedDictionary<string, string> Texts);

    public Dictionary<string, object> Load()
    {
        if (Read(_file, out var fault) is { } values)
            return values;
        if (fault is not null)
            DataFiles.SetAside(_file, fault);
        return Read(_copy, out _) ?? [];
    }

    public void Save(Dictionary<string, object> values)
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

        DataFiles.Write(_file, JsonSerializer.SerializeToUtf8Bytes(content, Options), _copy);
    }

    /// <summary>None when the file is missing, without a fault, or damaged, with one.</summary>
    private static Dictionary<string, object>? Read(string file, out string? fault)
    {
        fault = null;
        if (DataFiles.Read(file) is not { } bytes)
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
            fault = e.Message;
            return null;
        }
    }
}
