namespace Orvane.Logic;

/// <summary>How urgent a line of the log is.</summary>
public enum LogLevel { Info, Warning, Error }

/// <summary>
/// The program's logger. Rules, computer opponent and client log through it, from any thread. It prints to the console unless
/// the program gives it another place.
/// </summary>
public static class DebugLogger_core
{
    private const int LogsLimit = 30;
    private const string DebugFormat = "Null found at File: {0}, Method {1}, Line number: {2} Target type of null object was: {3}";

    private static readonly Lock Gate = new();
    private static readonly Dictionary<int, List<string>> Logs = [];

    /// <summary>Where lines go.</summary>
    public static Action<LogLevel, string> Print { get; set; } = PrintToConsole;

    /// <summary>Told of every error, printed or not: analytics listens. Comes from any thread.</summary>
    public static event Action<string>? ErrorReported;

    public static bool DebugModeOn { get; set; } = true;
    public static SaveLogsMode_core SavingLogsMode { get; set; } = SaveLogsMode_core.DISABLED;

    /// <summary>Whether only the kinds of <see cref="LogTypeMask"/> are printed.</summary>
    public static bool ShouldUseLogTypeMask { get; set; }
    public static DebugLogType LogTypeMask { get; set; } = DebugLogType.Untyped | DebugLogType.View | DebugLogType.Controller
        | DebugLogType.Animation | DebugLogType.Model | DebugLogType.OnlineLogic;
    public static bool ShouldLogType { get; set; }
    public static bool ShouldColorLogs { get; set; }

    /// <param name="testingDeveloper">Lines of one developer are kept for the viewer and never printed.</param>
    public static void Log(object log, DebugLogType debugLogType, TestingDeveloper testingDeveloper = TestingDeveloper.NoTests)
    {
        SaveLogIfNeeded(log, testingDeveloper);
        if (testingDeveloper != TestingDeveloper.NoTests || !DebugModeOn || !ShouldTypeBeLogged(debugLogType))
            return;
        var text = log.ToString() ?? "";
        if (ShouldLogType)
            text = $"[{debugLogType.ToString().ToUpperInvariant()}] {text}";
        if (ShouldColorLogs && ColorOf(debugLogType) is { } color)
            text = $"<color={color}>{text}</color>";
        Print(LogLevel.Info, text);
    }

    public static void LogInfo(object log) => Log(log, DebugLogType.Untyped);

    public static void LogWarning(string log)
    {
        SaveLogIfNeeded(log, TestingDeveloper.NoTests);
        if (DebugModeOn)
            Print(LogLevel.Warning, log);
    }

    public static void LogError(string log)
    {
        if (RoomTesterState_core.IsAutomaticTestModeOn)
            RoomTesterState_core.Instance!.AddMessage(log);
        SaveLogIfNeeded(log, TestingDeveloper.NoTests);
        ErrorReported?.Invoke(log);
        if (DebugModeOn)
            Print(LogLevel.Error, log);
    }

    /// <summary>Tells where a value of that type was missing, in the way that the developer's switches ask for.</summary>
    public static void LogNullCheck(Type type, string callingFilePath, string callingMemberName, int lineNumber)
    {
        var text = NullCheckText(type, callingFilePath, callingMemberName, lineNumber);
        switch (TestSettings_core.NullCheckDebugDirection)
        {
            case NullCheckDebugDirection.LOG:
                LogInfo(text);
                break;
            case NullCheckDebugDirection.LOGWARNING:
                LogWarning(text);
                break;
            case NullCheckDebugDirection.LOGERROR:
                LogError(text);
                break;
        }
    }

    public static void LogSoftNullCheck(Type type, string callingFilePath, string callingMemberName, int lineNumber)
    {
        if (TestSettings_core.LogSoftNullChecks == LogSoftNullChecks.LOG)
            LogError($"SOFT NULL CHECK: {NullCheckText(type, callingFilePath, callingMemberName, lineNumber)}");
    }

    public static bool shouldSaveLogs() => SavingLogsMode is SaveLogsMode_core.ALL or SaveLogsMode_core.WITH_LIMIT;

    public static bool ShouldTypeBeLogged(DebugLogType debugLogType) => !ShouldUseLogTypeMask || (LogTypeMask & debugLogType) != 0;

    /// <summary>The lines kept for one developer, oldest first; every line kept for ids that no developer has.</summary>
    public static IReadOnlyList<string> GetLogs(int developer)
    {
        lock (Gate)
            return [.. Logs.GetValueOrDefault(IsDeveloper(developer) ? developer : 0) ?? []];
    }

    /// <summary>Forgets listeners and kept lines, and prints to the console again.</summary>
    public static void Reset()
    {
        Print = PrintToConsole;
        ErrorReported = null;
        lock (Gate)
            Logs.Clear();
    }

    private static void SaveLogIfNeeded(object log, TestingDeveloper developer)
    {
        if (!shouldSaveLogs())
            return;
        var text = log.ToString() ?? "";
        lock (Gate)
        {
            SaveTo(0, text);
            if (IsDeveloper((int)developer))
                SaveTo((int)developer, text);
        }
    }

    private static void SaveTo(int developer, string text)
    {
        if (!Logs.TryGetValue(developer, out var logs))
            Logs[developer] = logs = [];
        logs.Add(text);
        if (SavingLogsMode == SaveLogsMode_core.WITH_LIMIT && logs.Count > LogsLimit)
            logs.RemoveAt(0);
    }

    private static string NullCheckText(Type type, string file, string member, int line) =>
        string.Format(null, DebugFormat, file, member, line == 0 ? "" : line, type.FullName);

    private static bool IsDeveloper(int id) => id is > 0 and <= (int)TestingDeveloper.Last;

    private static string? ColorOf(DebugLogType type) => type switch
    {
        DebugLogType.Invalid or DebugLogType.Untyped => "#acacac",
        DebugLogType.View => "red",
        DebugLogType.Controller => "orange",
        DebugLogType.Animation => "green",
        DebugLogType.OnlineLogic => "#a8aaff",
        DebugLogType.Model or DebugLogType.AI or DebugLogType.UI => "blue",
        _ => null,
    };

    private static void PrintToConsole(LogLevel level, string text) =>
        (level == LogLevel.Info ? Console.Out : Console.Error).WriteLine(text);
}
