/*
 * Replaces the kept list with each answer that Read gets, so the getters ask the server for
 * nothing and show the last answer. Read compares the new list with the one before to choose the
 * events to raise. A null list means that nothing has been read since the line ended, and makes
 * the next reading count as the first.
 */
namespace CoreOnline;

/// <summary>Keeps the player's news, and tells which of them are new.</summary>
internal sealed class NotificationsSystem_core : INotificationsSystem_core
{
    private readonly ServerLine _line;
    private readonly Action _readNow;
    private List<NewsRecord>? _news;

    /// <summary>That of the news that are kept.</summary>
    private string _language = "";

    public NotificationsSystem_core(ServerLine line, IRoomSystem_core room)
    {
        _line = line;
        _readNow = line.Poll(TimeSpan.FromSeconds(20), Read);
        room.OnJoinedToRoom += _ => _readNow(); // the news of that room is done with
        line.Ended += () => _news = null;
    }

    public event Action<List<OnlineNotification_core>>? OnNotificationsReceived;
    public event Action<List<OnlineNotification_core>>? OnNewNotificationsArrived;

    public List<OnlineNotification_core> GetAllPlayerNotifications() => _news?.ConvertAll(Show) ?? [];

    public bool HasAnyUnseenNotifications() => _news?.Exists(news => !news.Seen) == true;

    public void MarkAllNotificationsAsSeen() => _line.Start(async () =>
    {
        string[] ids = [.. _news?.Where(news => !news.Seen).Select(news => news.Id) ?? []];
        // The list may be replaced or dropped during the wait, so the marks go by id into whatever
        // list is there afterwards.
        if (ids.Length > 0 && (await _line.Rpc(Procedures.MarkNotificationsAsSeen, new IdList(ids))).IsOk)
            _news = _news?.ConvertAll(news => ids.Contains(news.Id) ? news with { Seen = true } : news);
    });

    public void FollowLanguage() => _readNow();

    private async Task Read()
    {
        var language = _line.Prefs.Language;
        var isOtherLanguage = _news is not null && language != _language;
        // A failure here or in the next request leaves _language as it was, so the next reading
        // sends the new language again.
        if (isOtherLanguage && !(await _line.Rpc(Procedures.SetUserLanguage, new LanguageRequest(language))).IsOk)
            return;
        if ((await _line.Rpc(Procedures.GetNotifications)).Read<NewsList>() is not { } list)
            return;
        var before = _news;
        _news = [.. list.Notifications];
        _language = language;
        if (before is null || isOtherLanguage)
            OnNotificationsReceived?.Invoke(GetAllPlayerNotifications());
        if (before is null)
            return;
        // With a and b kept, an answer of b, c (seen) and d (unseen) tells of d alone.
        var fresh = _news.ExceptBy(before.Select(news => news.Id), news => news.Id).Where(news => !news.Seen).Select(Show).ToList();
        if (fresh.Count > 0)
            OnNewNotificationsArrived?.Invoke(fresh);
    }

    private OnlineNotification_core Show(NewsRecord news) =>
        new(_line.Clean(news.Subject), _line.Clean(news.Message), news.Time, news.Type, new() { ["matchId"] = news.MatchId });
}
