using System.Globalization;

namespace Core;

/// <summary>Fetches the published table of texts, at most every half hour. It is used when its version is above the built-in one.</summary>
public sealed class LocalizationDownloader : OrvaneServerConnectionManager_core
{
    internal const string LocalizationVersionKey = "LKey_LocalizationVersion", FileName = "Localization.csv";

    /// <summary>The version stands near the top, so that a table can be judged without reading it.</summary>
    private const int MaxRow = 50;

    private const long MillisecondsBetweenDownloads = 30 * 60 * 1000;
    private const int MostBytes = 8 << 20;

    private static LocalizationDownloader? _instance;

    public static LocalizationDownloader Instance => SingleInstance.GetForWholeRun(ref _instance, "LocalizationDownloader");

    /// <summary>A table has come that no text has been taken from yet.</summary>
    public bool NewLocalizationFileDownloaded { get => field && !LocalizationTable.IsLoaded; private set; }

    public bool Downloading => InConnection;

    public static string GetLocalizationFileUrl() => WebServices.Localization;

    public static string DownloadedLocalizationFilePath() => SaveDataHandler_core.GetPathForFile(FileName);

    /// <summary>0 for a table that names none.</summary>
    public static int GetLocalizationVersion(string table)
    {
        foreach (var line in table.Split('\n').Take(MaxRow))
        {
            if (line.Split(',') is [LocalizationVersionKey, var cell, ..])
                return int.TryParse(cell, NumberStyles.Integer, CultureInfo.InvariantCulture, out var version) ? version : 0;
        }

        return 0;
    }

    public void DownloadLocalizationFile()
    {
        var prefs = GlobalPrefs_core.Instance;
        var now = GlobalConsts_core.NowTimeInMilliseconds;
        if (Downloading || GetLocalizationFileUrl() == "" || now - prefs.LastLocalizationDownloadTime < MillisecondsBetweenDownloads)
            return;
        prefs.LastLocalizationDownloadTime = now;
        Start(SendRequestToServer(true));
        AnalyticsHelper_core.Instance.UpdateProperties();
    }

    protected internal override void ServerChanged()
    {
        StopAll();
        DownloadLocalizationFile();
    }

    protected override void BecameActive() => DownloadLocalizationFile();

    protected override Routine WWWRequest()
    {
        var request = Web.Get(GetLocalizationFileUrl(), MostBytes);
        yield return Wait.For(request);
        if (HasFailed(request, "WWW Localization Download Error: "))
            yield break;
        var check = Task.Run(() => IsTable(request.Text));
        yield return Wait.For(check);
        if (!check.Result)
            yield break;
        SaveDataHandler_core.SaveStringToFile(request.Text, DownloadedLocalizationFilePath());
        DebugLogger_core.LogInfo("Plik lokalizacyjny zapisany");
        NewLocalizationFileDownloaded = true;
        LanguageManager.RefreshTable();
    }

    protected override void OnConnectionNotAllowed(OnlineFeaturePermissionState state) => EngineLog.Write(LogKind.Warning,
        "Localization Downloader: Nie wysłano żądania do serwera. - Brak połączenia z inetrnetem lub Platforma nie pozwala.");

    /// <summary>An error page must not take the place of a good table.</summary>
    private static bool IsTable(string text)
    {
        try
        {
            new TextTable().Add(FileName, text);
            return GetLocalizationVersion(text) > 0;
        }
        catch (ContentException)
        {
            return false;
        }
    }
}
