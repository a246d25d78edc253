/*
 * Supplies the list of other games from the cache file and refreshes it from the service.
 * WWWRequest downloads a list, stores it and raises the event, while GetCurrentPromotionInfo reads
 * the stored copy or returns an empty list. Both paths go through IfSound, so a list is taken
 * whole or not at all.
 */
namespace Core;

/// <summary>The list of other games: fetched once a run, and kept for the next. Without a service it is empty.</summary>
public sealed class CrosspromotionManager_core : OrvaneServerConnectionManager_core
{
    internal const string CacheFile = "promotionInfoList.json";

    private const int MostEntries = 50;

    private static CrosspromotionManager_core? _instance;

    public event Action<PromotionInfoList>? OnCrosspromotionInfoDownloaded;

    public enum CrossPromotionDataSource { NOT_SET, LOCAL, REMOTE }

    public static CrosspromotionManager_core Instance => SingleInstance.GetForWholeRun(ref _instance, "Crosspromotion Manager");

    public CrossPromotionDataSource DataSource { get; private set; }

    public static bool IsInstanceActive() => Objects.Exists(_instance);

    public PromotionInfoList GetCurrentPromotionInfo(out CrossPromotionDataSource dataSource, bool forceGetFromDefaultData = false)
    {
        var stored = forceGetFromDefaultData ? null : IfSound(WebJson.Load<PromotionInfoList>(CacheFile));
        // A stored list without entries still counts as REMOTE; LOCAL means that none was usable
        // or that the default was forced.
        DataSource = dataSource = stored is null ? CrossPromotionDataSource.LOCAL : CrossPromotionDataSource.REMOTE;
        return stored ?? new() { PromotionsList = [] };
    }

    protected internal override void ServerChanged()
    {
        StopAll();
        // Listeners get the stored list right away and are called again if the new server delivers
        // one.
        OnCrosspromotionInfoDownloaded?.Invoke(GetCurrentPromotionInfo(out _));
        AskSoon();
    }

    protected override void FirstFrame() => AskSoon();

    protected override Routine WWWRequest()
    {
        if (WebServices.Promotions == "")
            yield break;
        var request = Web.Post(WebServices.Promotions, [PlatformField, LanguageField, GameField, ("bannerType", "Portrait")]);
        yield return Wait.For(request);
        // A failed or rejected answer leaves the cache file untouched and raises no event.
        if (HasFailed(request, "WWW Promo JSON Download Error: ")
            || IfSound(WebJson.Parse<PromotionInfoList>(request.Text)) is not { } list)
            yield break;
        WebJson.Save(CacheFile, list);
        OnCrosspromotionInfoDownloaded?.Invoke(list);
    }

    protected override void OnConnectionNotAllowed(OnlineFeaturePermissionState state) => EngineLog.Write(LogKind.Warning,
        "Crosspormocja: Nie wysłano żądania do serwera. - Brak połączenia z inetrnetem lub Platforma nie pozwala.");

    /// <summary>
    /// Refuses a missing list, one with a null entry and one that is too long: 50 entries pass, 51
    /// do not. Listeners can therefore read each entry without a null check.
    /// </summary>
    private static PromotionInfoList? IfSound(PromotionInfoList? list) =>
        list is { PromotionsList.Count: <= MostEntries } && list.PromotionsList.All(entry => entry is not null) ? list : null;
}
