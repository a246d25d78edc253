/*
 * Keeps the catalogue of content packs up to date and works out which packs can be played.
 * WWWRequest asks for the catalogue's date, downloads the catalogue only when that date is later
 * than the accepted one, then stores it in the cache file and raises the event. GetCurrentDLCInfo
 * reads from storage, not from the running request, and falls back to the list of the subclass.
 * Subclasses supply that list and the release state for packs the service leaves open.
 */
namespace Core;

/// <summary>Which content packs are released: as the service last said, else as the list in the content folder says.</summary>
public abstract class DLCManager_core : OrvaneServerConnectionManager_core
{
    internal const string CacheFile = "dlcInfoList.json";

    /// <summary>Stands in for the service's answer on a machine that has never had one.</summary>
    private const string ShippedList = "Configuration Data/dlc";

    /// <summary>
    /// The date of the catalogue last stored, and the newest date the service has named. Both live
    /// in memory only and start at the lowest date, so a later date brings a download in each new
    /// run.
    /// </summary>
    private DateTime _accepted, _announced;

    public event Action<List<DLCData_core>>? OnDLCInfoDownloaded;

    /// <summary>LOCAL is the list that is built into the game.</summary>
    public enum DLCDataSource_core { NOT_SET, LOCAL, REMOTE }

    public DLCDataSource_core DataSource { get; private set; }

    /// <summary>
    /// A base game or released pack passes at once; a beta pack also needs the player's beta
    /// preference. Null gives false.
    /// </summary>
    public static bool IsDLCAvailableToPlay(DLCData_core? dlcData) =>
        dlcData is { Category: PurchaseContentType_core.BaseGame } or { ReleaseStatus: DLCReleaseStatus_core.Released }
        || IsDLCInBetaMode(dlcData) && GlobalPrefs_core.Instance.BetaModeEnabled;

    public static bool IsDLCInBetaMode(DLCData_core? dlcData) => dlcData?.ReleaseStatus == DLCReleaseStatus_core.InBeta;

    public void RefreshDLCList() => Start(SendRequestToServer(false));

    /// <summary>The packs, each with a release state.</summary>
    public List<DLCData_core> GetCurrentDLCInfo(out DLCDataSource_core dataSource, bool forceGetFromDefaultData = false)
    {
        var stored = forceGetFromDefaultData ? [] : LoadDLCInfo();
        // REMOTE covers whatever LoadDLCInfo finds, the shipped file included; LOCAL means that
        // the subclass's list is used.
        DataSource = dataSource = stored.Count > 0 ? DLCDataSource_core.REMOTE : DLCDataSource_core.LOCAL;
        // The with expression makes a copy, so the pack in the source list keeps its open state.
        return (stored.Count > 0 ? stored : GetDefaultDLCInfo()).ConvertAll(pack => pack.ReleaseStatus == DLCReleaseStatus_core.Invalid
            ? pack with { ReleaseStatus = GetStaticDLCReleaseState(pack.Name) }
            : pack);
    }

    protected internal override void ServerChanged()
    {
        StopAll();
        // Without the reset, a new server whose catalogue is older than the accepted one would
        // count as having no news.
        _accepted = _announced = default;
        AskSoon();
    }

    protected abstract List<DLCData_core> GetDefaultDLCInfo();

    protected abstract DLCReleaseStatus_core GetStaticDLCReleaseState(int name);

    protected override void FirstFrame() => AskSoon();

    /// <summary>First the date of the newest catalogue, then, when that is news, the catalogue.</summary>
    protected override Routine WWWRequest()
    {
        if (WebServices.PacksVersion == "" || WebServices.Packs == "")
            yield break;
        var date = Web.Post(WebServices.PacksVersion, [PlatformField]);
        yield return Wait.For(date);
        if (!HasFailed(date, "WWW DLC Version JSON Download Error: "))
            Announce(date.Text);
        // When the date request fails, the dates from before are compared. A catalogue that was
        // announced but not stored is therefore tried again.
        if (_announced <= _accepted)
            yield break;

        var request = Web.Post(WebServices.Packs, [SecretClientField, PlatformField, LanguageField, GameField, ClientVersionField]);
        yield return Wait.For(request);
        // A failed, unreadable or wrongly marked answer leaves _accepted as it was, so the next
        // request downloads again.
        if (HasFailed(request, "WWW DLC JSON Download Error: ") || WebJson.Parse<DLCDataList_core>(request.Text) is not { } list
            || list.secretServer != GetSecretServerParameterName())
            yield break;
        _accepted = _announced;
        WebJson.Save(CacheFile, list with { secretServer = "" });
        OnDLCInfoDownloaded?.Invoke(list.GetPacks());
    }

    protected override void OnConnectionNotAllowed(OnlineFeaturePermissionState state) =>
        EngineLog.Write(LogKind.Error, "DLC download failed.");

    /// <summary>
    /// A cached catalogue without packs counts as none, and the shipped list is read instead; if
    /// that cannot be parsed either, the result is empty.
    /// </summary>
    private static List<DLCData_core> LoadDLCInfo() => WebJson.Load<DLCDataList_core>(CacheFile)?.GetPacks() is { Count: > 0 } cached
        ? cached
        : WebJson.Parse<DLCDataList_core>(WebServices.ReadAsset(ShippedList))?.GetPacks() ?? [];

    private void Announce(string date)
    {
        try
        {
            _announced = PlatformUniversalParsers_Core.ServerDateStringToDateTime(date.Trim());
        }
        catch (FormatException)
        {
            // no news
        }
    }
}
