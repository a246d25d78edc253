namespace Engine;

/// <summary>
/// Settings by key that outlive the program. Reading one of another kind gives the default. Several running programs may share them:
/// what another one stores is seen at the next start, and never overwritten by what this one has not changed.
/// </summary>
public static class Prefs
{
    private const double Quiet = 1;

    private static readonly List<Action<Dictionary<string, object>>> Unsaved = [];

    private static Dictionary<string, object> _values = [];
    private static PrefsFile? _file;
    private static double _changedAt = -1;

    public static int GetInt(string key, int byDefault = 0) => _values.TryGetValue(key, out var v) && v is int value ? value : byDefault;
    public static float GetFloat(string key, float byDefault = 0) =>
        _values.TryGetValue(key, out var v) && v is float value ? value : byDefault;
    public static string GetText(string key, string byDefault = "") =>
        _values.TryGetValue(key, out var v) && v is string value ? value : byDefault;

    public static void Set(string key, int value) => Store(key, value);
    public static void Set(string key, float value) => Store(key, value);
    public static void Set(string key, string value) => Store(key, value);

    public static bool Has(string key) => _values.ContainsKey(key);

    public static void Delete(string key)
    {
        if (Has(key))
            Change(values => values.Remove(key));
    }

    public static void DeleteAll() => Change(values => values.Clear());

    /// <summary>
    /// For a value that is made from the one before, such as a counter. The change is made at once, and again on what other programs
    /// have stored until it is written.
    /// </summary>
    public static void Change(Action<Dictionary<string, object>> change)
    {
        change(_values);
        Unsaved.Add(change);
        _changedAt = Time.Real;
    }

    /// <summary>Begins to write now instead of after a quiet second, also what could not be written before.</summary>
    public static void Flush()
    {
        if (_changedAt < 0 && _file?.HasFailed != true)
            return;
        _changedAt = -1;
        _file?.Save([.. Unsaved], new(_values));
        Unsaved.Clear();
    }

    /// <summary>Returns when everything is written; false when it can't be.</summary>
    public static bool TrySave()
    {
        Flush();
        DataFiles.Wait();
        return _file?.HasFailed != true;
    }

    /// <summary>Tells once of a file that could not be read at the start, so that older settings hold, or none.</summary>
    public static string? TakeUnreadFile()
    {
        var file = _file?.Unread;
        _file?.Unread = null;
        return file;
    }

    /// <summary>Reads what is stored in a folder and keeps it up to date from now on. Without this everything stays in memory.</summary>
    internal static void Open(string folder)
    {
        _file = new PrefsFile(folder);
        _values = _file.Load();
        Unsaved.Clear();
        _changedAt = -1;
    }

    internal static void FlushWhenQuiet()
    {
        if (_changedAt >= 0 && Time.Real - _changedAt >= Quiet)
            Flush();
    }

    /// <summary>Waits until everything is written.</summary>
    internal static void Close()
    {
        Flush();
        DataFiles.Wait();
        _file = null;
        _values = [];
        Unsaved.Clear();
        _changedAt = -1;
    }

    private static void Store(string key, object value)
    {
        if (_values.TryGetValue(key, out var old) && old.Equals(value))
            return;
        Change(values => values[key] = value);
    }
}
