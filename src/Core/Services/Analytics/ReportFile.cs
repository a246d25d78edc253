using System.Collections.Concurrent;
using System.Text;
using System.Text.Json;

namespace Core;

/// <summary>
/// Keeps reports as lines of JSON in the player's data folder. They leave the machine only when the content names an address for them
/// and the player has accepted the privacy policy.
/// </summary>
public sealed class ReportFile : IReportService
{
    public const string FileName = "reports.jsonl";
    public const int MostBytes = 1 << 20;

    private const string AddressAsset = "Configuration Data/ReportsURL";
    private const int MostWaitingLines = 200, LongestLine = 16_000;

    private readonly ConcurrentQueue<string> _waiting = new();

    public Task<bool> CheckAvailability() => Task.FromResult(true);

    public void LogEvent(string name, IReadOnlyList<KeyValuePair<string, object>> parameters) =>
        Add("event", name, parameters.ToDictionary());

    public void SetUserProperty(string name, string value) => Add("property", name, value);

    public void SetCrashKeys(IReadOnlyList<KeyValuePair<string, string>> keys) => Add("keys", "", keys.ToDictionary());

    public void LogCrashLine(string message) => Add("log", "", message);

    public void RecordException(Exception exception) => Add("exception", exception.GetType().Name, exception.ToString());

    public Task<string> GetPushToken() => Task.FromResult("");

    /// <summary>Writes what has come since the last frame, in one piece.</summary>
    public void Flush()
    {
        var lines = new StringBuilder();
        while (_waiting.TryDequeue(out var line))
            lines.Append(line).Append('\n');
        if (lines.Length == 0)
            return;
        DataFiles.Append(SaveDataHandler_core.GetPathForFile(FileName), Encoding.UTF8.GetBytes(lines.ToString()), MostBytes);
        if (GlobalPrefs_core.Instance.PrivacyPolicy && WebServices.ReadAddress(AddressAsset) is not "" and var address)
            Web.Post(address, [("game", OrvaneServerConnectionManager_core.GamePostParameterValue), ("reports", lines.ToString())]);
    }

    private void Add(string kind, string name, object value)
    {
        if (_waiting.Count >= MostWaitingLines)
            return;
        var time = DateTime.UtcNow;
        var line = JsonSerializer.Serialize(new { time, kind, name, value });
        _waiting.Enqueue(line.Length <= LongestLine ? line : JsonSerializer.Serialize(new { time, kind, name }));
        MainThread.Post(Flush);
    }
}
