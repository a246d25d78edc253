using OnlineProtocol;

namespace Core;

/// <summary>Who is signed in, and in which room, as feedback and reports tell it.</summary>
public sealed record ReporterAccount(string UserId = "", string Email = "", string RoomId = "");

/// <summary>
/// Where the web services are: at the address in a service's own content file, else on the game server. Without either an address is
/// empty, and nothing is sent.
/// </summary>
public static class WebServices
{
    /// <summary>Scheme, host and port of the game server. <see cref="ChosenServer"/> keeps it.</summary>
    public static string Server { get; set; } = "";

    /// <summary>The online layer sets it.</summary>
    public static Func<ReporterAccount> Account { get; set; } = () => new();

    public static string Version => Find("VersionURL", WebPaths.Version);
    public static string Localization => Find("LocalizationURL", WebPaths.Texts);
    public static string PacksVersion => Find("DlcVersionURL", WebPaths.PacksVersion);
    public static string Packs => Find("DlcURL", WebPaths.Packs);
    public static string Promotions => Find("PromotionsURL", WebPaths.Promotions);
    public static string Feedback => Find("FeedbackURL", WebPaths.Feedback);

    /// <summary>Takes another server and forgets everything that the old one has told.</summary>
    public static void ChangeServer(string server)
    {
        Server = server;
        GlobalPrefs_core.Instance.LastLocalizationDownloadTime = 0;
        DataFiles.Delete(LocalizationDownloader.DownloadedLocalizationFilePath());
        DataFiles.Delete(SaveDataHandler_core.GetPathForFile(DLCManager_core.CacheFile));
        DataFiles.Delete(SaveDataHandler_core.GetPathForFile(CrosspromotionManager_core.CacheFile));
        DataFiles.Delete(DownloadImageFromURL.CacheFolder);
        LanguageManager.RefreshTable();
        var services = new List<OrvaneServerConnectionManager_core>();
        Objects.FindAll(services);
        services.ForEach(service => service.ServerChanged());
    }

    /// <summary>None, and no fault, for a file that is not there.</summary>
    internal static string? ReadAsset(string path)
    {
        var content = new ContentFolder(App.ContentFolder);
        return content.Exists(path + ".txt") || content.Exists(path + ".json") ? Resources.Text(path) : null;
    }

    /// <summary>The file holds the bare address, or an object with it as "NormalURL".</summary>
    internal static string ReadAddress(string path)
    {
        var text = ReadAsset(path)?.Trim() ?? "";
        if (!text.StartsWith('{'))
            return text;
        if (WebJson.Parse<AddressFile>(text) is { } file)
            return file.NormalURL;
        EngineLog.WarnOnce($"Prawodopodbnie zly format pliku {path}. ");
        return "";
    }

    internal static void Reset()
    {
        Server = "";
        Account = () => new();
    }

    private static string Find(string asset, string path) =>
        ReadAddress($"Configuration Data/{asset}") is not "" and var own ? own : Server == "" ? "" : Server.TrimEnd('/') + path;

    private sealed record AddressFile(string NormalURL = "");
}
