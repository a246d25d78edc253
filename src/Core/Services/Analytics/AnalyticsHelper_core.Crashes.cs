/*
 * Gathers what a feedback upload tells about the run and passes crash data on to the report
 * service. HandleLog, which the constructor subscribes to the engine log, sorts entries into two
 * bounded queues and also reports errors as events. GetLogsForFeedback and GetInfoForFeedback turn
 * the queues and the keys into text for LogsSender_core. Log lines may come from any thread, so
 * the queues are touched only under _gate.
 */
using System.Globalization;

namespace Core;

// What a crash report or a player's feedback tells about the run: keys, and the last lines of the log.
public sealed partial class AnalyticsHelper_core
{
    /// <summary>
    /// Counts of entries, each with its stack trace, not of characters.
    /// </summary>
    public const int FeedbackLogBufferSize = 40, FeedbackErrorLogBufferSize = 200;

    private static readonly string NewLine = Environment.NewLine;

    private readonly Lock _gate = new();
    private readonly Queue<string> _lines = new(), _errors = new();
    private readonly OrderedDictionary<string, string> _keys = [];

    public void SetCrashReportKeys(Dictionary<string, string> keys)
    {
        // Send may run the report after this method has returned, so it gets a copy that later
        // changes to the caller's dictionary can't reach. A key that is set again keeps its place
        // and takes the new value.
        var pairs = keys.ToList();
        foreach (var (key, value) in pairs)
            _keys[key] = value;
        Send(service => service.SetCrashKeys(pairs));
    }

    public void SetCrashReportLog(string message) => Send(service => service.LogCrashLine(message));

    /// <summary>
    /// Both calls share one Send, so the stack trace line reaches the service before its exception.
    /// </summary>
    public void ReportException(Exception exception) => Send(service =>
    {
        service.LogCrashLine($"Reported exception! Stack Trace: \n{exception.StackTrace}");
        service.RecordException(exception);
    });

    /// <summary>
    /// The values are a snapshot, taken when the instance is made. After a setting changes, the
    /// keys stay as they were until this is called again.
    /// </summary>
    public void RefreshSettingsKeys()
    {
        var prefs = GlobalPrefs_core.Instance;
        SetCrashReportKeys(new()
        {
            ["Language"] = prefs.Language.ToString(),
            ["Beta"] = prefs.BetaModeEnabled.ToString(),
            ["Colorblind Mode"] = prefs.ColorblindModeOn.ToString(),
            ["Map Border Scrolling"] = prefs.MapBorderScrolling.ToString(),
            ["Push Notifications Allowed"] = prefs.PushNotificationsAllowed.ToString(),
            ["Skip Opponents Animations"] = prefs.SkipOppnentsAnimations.ToString(),
            ["Force 60FPS"] = prefs.Force60FPS.ToString(),
            ["Enable 3D"] = prefs.Enable3DView.ToString(),
            ["Screen Resolution"] = $"{Screen.Width}:{Screen.Height}",
            ["Screen True Resolution"] = $"{Screen.NativeSize.X}:{Screen.NativeSize.Y}",
            ["Screen DPI"] = Screen.Dpi.ToString(CultureInfo.InvariantCulture),
            ["Windowed Mode"] = Screen.Mode.ToString(),
        });
    }

    public string GetInfoForFeedback() => $"Keys: {NewLine}" + string.Concat(_keys.Select(key => $"{key.Key}: {key.Value}{NewLine}"));

    public string GetLogsForFeedback()
    {
        lock (_gate)
            return $"Errors: {NewLine}{NewestFirst(_errors)}{NewLine}Other Logs: {NewLine}{NewestFirst(_lines)}";

        // Queues run from oldest to newest, so they are reversed to put the latest entry on top.
        static string NewestFirst(Queue<string> lines) => string.Concat(lines.Reverse().Select(line => line + NewLine));
    }

    /// <summary>
    /// The event brings only a text, so the trace is that of the present call.
    /// </summary>
    private void ReportLoggedError(string error) => LogGameplayErrorMessage(error, Environment.StackTrace);

    private void HandleLog(LogKind kind, string text, string? trace)
    {
        // Errors are reported at once and also kept in a queue of their own, where a flood of
        // ordinary lines can't push them out.
        if (kind == LogKind.Error)
        {
            LogGameplayErrorMessage(text, trace);
            Keep(_errors, FeedbackErrorLogBufferSize, text, trace);
        }
        else
        {
            Keep(_lines, FeedbackLogBufferSize, $"{(kind == LogKind.Warning ? "Warning" : "Log")}: {text}", trace);
        }
    }

    private void Keep(Queue<string> lines, int most, string text, string? trace)
    {
        lock (_gate)
        {
            lines.Enqueue($"{DateTime.Now} {text}{NewLine}Stacktrace: {trace}");
            // Each call adds one entry and removes at most one, so the limit holds: with 40, the
            // 41st entry drops the first.
            if (lines.Count > most)
                lines.Dequeue();
        }
    }
}
