namespace Orvane.Logic;

/// <summary>How the log looks, from an optional content file.</summary>
public sealed record DebugLoggerSettingsSO(bool ShouldUseLogTypeMask, DebugLogType LogTypes, bool ShouldLogTag, bool ShouldColorLogs)
{
    private const string File = "Configuration Data/LoggerSettings.json";

    /// <summary>Without the file the log stays as it is.</summary>
    public static void Load(ContentFolder content)
    {
        if (!content.Exists(File))
            return;
        var settings = content.ReadJson<DebugLoggerSettingsSO>(File);
        DebugLogger_core.ShouldUseLogTypeMask = settings.ShouldUseLogTypeMask;
        DebugLogger_core.LogTypeMask = settings.LogTypes;
        DebugLogger_core.ShouldLogType = settings.ShouldLogTag;
        DebugLogger_core.ShouldColorLogs = settings.ShouldColorLogs;
    }
}
