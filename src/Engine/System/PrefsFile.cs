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
        Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    private readonly string _file = Path.Combine(folder, "preferences.json");
    private readonly string _copy = Path.Combine(folder, "preferences.old.json");
    private readonly string _damaged = Path.Combine(folder, "preferences.damaged.json");
    private readonly string _next = Path.Combine(folder, "preferences.new.json");
    private Task _writing = Task.CompletedTask;

    private sealed record Content(SortedDictionary<string, int> Numbers, SortedDictionary<string, float> Fractions, SortedDictionary<string, string> Texts);

    public Dictionary<string, object> Load()
    {
        if (Read(_file, out var fault) is { } values)
            return values;
        if (fault is not null)
        {
            EngineLog.Write(LogKind.Warning, $"The preferences are damaged and were set aside as {Path.GetFileName(_damaged)}: {fault}");
            TryMove(_file, _damaged);
        }

        return Read(_copy, out _) ?? [];
    }

    /// <summary>Writes on another thread, one state after the other, to a new file that then takes the old one's place.</summary>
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

        _writing = _writing.ContinueWith(_ => Write(content), TaskScheduler.Default);
    }

    public void Wait() => _writing.Wait();

    private void Write(Content content)
    {
        try
        {
            Directory.CreateDirectory(folder);
            File.WriteAllBytes(_next, JsonSerializer.SerializeToUtf8Bytes(content, Options));
            if (File.Exists(_file))
                File.Replace(_next, _file, _copy);
            else
                File.Move(_next, _file);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            EngineLog.Write(LogKind.Error, $"The preferences can't be saved: {e.Message}");
        }
    }

    /// <summary>None when the file is missing, without a fault, or damaged, with one.</summary>
    private static Dictionary<string, object>? Read(string file, out string? fault)
    {
        fault = null;
        try
        {
            if (!File.Exists(file))
                return null;
            var content = JsonSerializer.Deserialize<Content>(File.ReadAllBytes(file), Options) ?? throw new JsonException("it is empty");
            var values = new Dictionary<string, object>();
            foreach (var (key, number) in content.Numbers ?? [])
                values[key] = number;
            foreach (var (key, fraction) in content.Fractions ?? [])
                values[key] = fraction;
            foreach (var (key, text) in content.Texts ?? [])
                values[key] = text;
            return values;
        }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException)
        {
            fault = e.Message;
            return null;
        }
    }

    private static void TryMove(string from, string to)
    {
        try { File.Move(from, to, true); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { EngineLog.Write(LogKind.Warning, e.Message); }
    }
}
