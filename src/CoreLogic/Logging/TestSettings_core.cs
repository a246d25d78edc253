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
    private const string testDataPath = "Configuration Data/TestData";
    private const string nullCheckDebugDirectionKey = "nullCheckDebugDirection";
    private const string softNullCheckDebugLogsKey = "softNullCheckDebugLogs";

    private static readonly Lazy<Dictionary<string, string>?> Data = new(LoadTestData);

    /// <summary>Where the file is looked for, once. The program sets it at its start.</summary>
    public static ContentFolder? Content { get; set; }

    public static TestingDeveloper TestingDeveloper => TestingDeveloper.NoTests;

    public static NullCheckDebugDirection NullCheckDebugDirection =>
        Data.Value is { } data ? data.initObject<NullCheckDebugDirection>(nullCheckDebugDirectionKey) : default;

    public static LogSoftNullChecks LogSoftNullChecks =>
        Data.Value is { } data ? data.initObject<LogSoftNullChecks>(softNullCheckDebugLogsKey) : default;

    private static Dictionary<string, string>? LoadTestData()
    {
        if (Content is not null && Content.Exists($"{testDataPath}.txt"))
            return Extensions.FromJsonToDictionary(Content.ReadText($"{testDataPath}.txt"));
        DebugLogger_core.Print(LogLevel.Info, $"Nie znaleziono pliku {testDataPath}. Zostaną użyte domyślne wartości.");
        return null;
    }
}
