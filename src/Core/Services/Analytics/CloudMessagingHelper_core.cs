namespace Core;

/// <summary>The service behind all reports: whether it is available, which is asked once a run, and its token for notifications.</summary>
public static class CloudMessagingHelper_core
{
    private static readonly Lock Gate = new();
    private static Task<bool>? _check;

    public static IReportService Service { get; set; } = new ReportFile();

    public static string MobileToken { get; private set; } = "";

    /// <summary>Everybody waits for the same check. One that fails counts as "not available".</summary>
    public static Task<bool> CheckDependencies()
    {
        lock (Gate)
            return _check ??= Check();
    }

    public static async Task<string> GetMobileTokenAsync()
    {
        if (MobileToken != "")
            return MobileToken;
        if (!await CheckDependencies())
        {
            EngineLog.Write(LogKind.Error, "The dependencies of the push service could not be resolved.");
            return MobileToken;
        }

        DebugLogger_core.LogInfo("GetMobileTokenAsync.");
        MobileToken = await Service.GetPushToken();
        DebugLogger_core.LogInfo("The push token was received.");
        return MobileToken;
    }

    internal static void Reset()
    {
        Service = new ReportFile();
        MobileToken = "";
        _check = null;
    }

    private static async Task<bool> Check()
    {
        DebugLogger_core.LogInfo("CheckDependencies.");
        try
        {
            var isAvailable = await Service.CheckAvailability();
            DebugLogger_core.LogInfo($"CheckDependencies: {(isAvailable ? "Available" : "Unavailable")}");
            return isAvailable;
        }
        catch (Exception)
        {
            return false;
        }
    }
}
