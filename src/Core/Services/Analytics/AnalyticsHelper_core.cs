/*
 * Turns happenings in the game into named events with typed parameters and hands them to the
 * service held by CloudMessagingHelper_core. The Log methods build an event and go through
 * LogEvent, and the properties through SetAnalyticsProperty; both end in Send, which waits for the
 * availability check and swallows failures. First use of Instance subscribes to the engine log,
 * low memory and quitting, so log entries written before that are not collected.
 */
namespace Core;

/// <summary>Who is told of an event. Only the analytics service exists.</summary>
[Flags]
public enum AnalitycsProvider { None = 0, EngineAnalytics = 1, ServiceAnalytics = 2 }

/// <summary>The one way to report usage and crashes. A report never blocks and never fails; it may come from any thread.</summary>
public sealed partial class AnalyticsHelper_core
{
    /// <summary>
    /// The engine's flag alone sends nothing, since LogEvent looks only for ServiceAnalytics.
    /// </summary>
    public const AnalitycsProvider AllProviders = AnalitycsProvider.EngineAnalytics | AnalitycsProvider.ServiceAnalytics;

    private const string OnlineGameParameterName = "Online_Game";

    private static readonly Lock Making = new();
    private static AnalyticsHelper_core? _instance;

    private AnalyticsHelper_core()
    {
        EngineLog.Written += HandleLog;
        DebugLogger_core.ErrorReported += ReportLoggedError;
        App.LowMemory += LowMemoryLog;
        // Reports normally wait for a flush on the main thread, so the last ones are written here.
        // With a service other than ReportFile the cast gives null and nothing happens.
        App.Quitting += () => (CloudMessagingHelper_core.Service as ReportFile)?.Flush();
    }

    public static AnalyticsHelper_core Instance
    {
        get
        {
            // Two threads asking at once would otherwise each make an instance, and both would
            // follow the log.
            lock (Making)
            {
                if (_instance is null)
                {
                    // Assigned before the keys are refreshed: the lock lets the same thread in
                    // again, so a use of Instance during the refresh finds this object instead of
                    // making another.
                    _instance = new AnalyticsHelper_core();
                    _instance.RefreshSettingsKeys();
                }

                return _instance;
            }
        }
    }

    public void LogAppOpen() => LogEvent("app_open");

    public void LowMemoryLog() => LogEvent("Low_Memory");

    public void LogStartGame(NewGameData_core? gameData)
    {
        if (gameData is null)
            return;
        LogEvent("Start_Game", new()
        {
            [OnlineGameParameterName] = gameData.GameNetworkMode.ToString(),
            ["Players_Count"] = gameData.PlayersData.Count,
            ["Humans_Count"] = gameData.GetPlayerTypeCount(PlayerType.Human),
            ["AIEasy_Count"] = gameData.GetPlayerTypeCount(PlayerType.AIEasy),
            ["AIMedium_Count"] = gameData.GetPlayerTypeCount(PlayerType.AIMedium),
            ["AIHard_Count"] = gameData.GetPlayerTypeCount(PlayerType.AIHard),
        });
    }

    public void LogLoadGame(GameModelBase_core? gameModel)
    {
        if (gameModel is not null)
            LogEvent("Load_Game", new() { [OnlineGameParameterName] = gameModel.GameNetworkMode.ToString() });
    }

    public void LogMainMenuWindowEnter(string windowName, Dictionary<string, object?>? parameters = null)
    {
        // An empty name is ignored. "Main Menu" is logged as "Enter_Main_Menu".
        if (windowName != "")
            LogEvent(GetLegalAnalyticsName("Enter_", windowName), parameters);
    }

    public void LogGameplayErrorMessage(string errorKey, string? stackTrace = null)
    {
        if (errorKey == "")
            return;
        // ErrorShort is the text up to the first line break: "Bad move\r\nat turn 3" gives "Bad
        // move".
        var parameters = new Dictionary<string, object?> { ["ErrorShort"] = errorKey.Split('\r', '\n')[0], ["ErrorType"] = errorKey };
        // A null trace must stay out. GetAnalyticsParametersFromDict would write an error to the
        // engine log for it, and HandleLog would report that error through this method again.
        if (!string.IsNullOrEmpty(stackTrace))
            parameters["StackTrace"] = stackTrace;
        LogEvent("GameplayErrorMessage", parameters);
    }

    public void LogOpenCrosspromotionLink(string gameName)
    {
        if (gameName != "")
            LogEvent("Open_Crosspromotion_Link", new() { ["Game_Name"] = gameName });
    }

    /// <summary>
    /// The parameters are converted only when the report is handed over, which may be after this
    /// returns, so the caller must leave the dictionary unchanged.
    /// </summary>
    public void LogEvent(string eventName, Dictionary<string, object?>? parameters = null, AnalitycsProvider provider = AllProviders)
    {
        if (provider.HasFlag(AnalitycsProvider.ServiceAnalytics))
            Send(service => service.LogEvent(eventName, GetAnalyticsParametersFromDict(parameters)));
    }

    public void SetAnalyticsProperty(string parameterName, string value)
    {
        // An empty value is not sent, so it can't replace one that was set earlier.
        if (value != "")
            Send(service => service.SetUserProperty(parameterName, value));
    }

    public void UpdateColorblind() => SetAnalyticsProperty("Colorblind", GlobalPrefs_core.Instance.ColorblindModeOn.ToString());

    public void UpdateCurrentPlatform() => SetAnalyticsProperty("Used_Platfrom", PlatformVerifier.PlatformName);

    public void UpdateCurrentLanguage() => SetAnalyticsProperty("Language_Platfrom", LocalizationTable.CurrentLanguage);

    public void UpdateProperties()
    {
        UpdateColorblind();
        UpdateCurrentPlatform();
        UpdateCurrentLanguage();
    }

    /// <summary>"Online Lobby-Window (2)" becomes the prefix and "Online_Lobby_Window_2".</summary>
    public static string GetLegalAnalyticsName(string? namePrefix, string? mainEventName) => namePrefix is null || mainEventName is null
        ? ""
        : namePrefix
            + string.Concat(mainEventName.Replace(' ', '_').Replace('-', '_').Where(c => char.IsAsciiLetterOrDigit(c) || c == '_'));

    /// <summary>Texts, longs and doubles, in their order.</summary>
    public static List<KeyValuePair<string, object>> GetAnalyticsParametersFromDict(Dictionary<string, object?>? dictWithParameters)
    {
        var typed = new List<KeyValuePair<string, object>>();
        foreach (var (name, value) in dictWithParameters ?? [])
        {
            // A bad entry costs only itself: it is logged and dropped, and the rest go on. An int
            // 3 becomes the long 3 and a float 0.5 the double 0.5, while a bool is dropped with a
            // warning, so a service meets just the three types that IReportService promises.
            if (name == "" || value is null)
                EngineLog.Write(LogKind.Error, "Invalid parameters in dictionary.");
            else if (value is string or long or double or int or float)
                typed.Add(new(name, value switch { int whole => (long)whole, float single => (double)single, _ => value }));
            else
                EngineLog.Write(LogKind.Warning, "Invalid parameter type in dictionary.");
        }

        return typed;
    }

    internal static void Reset()
    {
        // Without this the dropped instance would go on collecting log lines and reporting errors
        // beside the next one.
        if (_instance is not null)
            EngineLog.Written -= _instance.HandleLog;
        _instance = null;
        // Also puts back a new ReportFile and forgets the availability check, so the next report
        // asks again.
        CloudMessagingHelper_core.Reset();
    }

    [SuppressMessage("Performance", "CA1822", Justification = "Whoever reports has made the instance, which follows the log.")]
    private async void Send(Action<IReportService> report)
    {
        // Nobody can await an async void method, and an exception leaving it could end the
        // program, so everything is caught here. Once the check has completed, the report runs
        // directly on the caller's thread; before that, it runs when the check is done.
        try
        {
            // While the service is unavailable, reports are dropped, not stored for later.
            if (await CloudMessagingHelper_core.CheckDependencies())
                report(CloudMessagingHelper_core.Service);
        }
        catch (Exception)
        {
            // Telling of it would be one more report.
        }
    }
}
