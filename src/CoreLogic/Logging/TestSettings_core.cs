namespace Orvane.Logic;

/// <summary>A developer who tests, by number; 0 for none.</summary>
public enum TestingDeveloper { NoTests = 0, First = 1, Last = 18 }

/// <summary>What happens with the report of a failed null check.</summary>
public enum NullCheckDebugDirection { NONE, LOG, LOGWARNING, LOGERROR }

public enum LogSoftNullChecks { DONTLOG, LOG }

/// <summary>
/// Developer switches. All are off, except that an optional file in the content folder may tell what failed null checks do:
/// <c>{"nullCheckDebugDirection":[LOGWARNING],"softNullCheckDebugLogs":[LOG]}</c>
/// </summary>
public class TestSettings_core
{
    private const string TestDataPath = "Configuration Data/TestData";
    private const string NullCheckDebugDirectionKey = "nullCheckDebugDirection";
    private const string SoftNullCheckDebugLogsKey = "softNullCheckDebugLogs";

    private static readonly Lazy<Dictionary<string, string>?> Data = new(LoadTestData);

    /// <summary>Where the file is looked for, once. The program sets it at its start.</summary>
    public static ContentFolder? Content { get; set; }

    public static TestingDeveloper TestingDeveloper => TestingDeveloper.NoTests;

    public static NullCheckDebugDirection NullCheckDebugDirection =>
        Data.Value is { } data ? data.initObject<NullCheckDebugDirection>(NullCheckDebugDirectionKey) : default;

    public static LogSoftNullChecks LogSoftNullChecks =>
        Data.Value is { } data ? data.initObject<LogSoftNullChecks>(SoftNullCheckDebugLogsKey) : default;

    private static Dictionary<string, string>? LoadTestData()
    {
        if (Content is not null && Content.Exists($"{TestDataPath}.txt"))
            return Extensions.FromJsonToDictionary(Content.ReadText($"{TestDataPath}.txt"));
        DebugLogger_core.Print(LogLevel.Info, $"Nie znaleziono pliku {TestDataPath}. Zostaną użyte domyślne wartości.");
        return null;
    }
}
