/*
 * Keeps two lists, relations and last online users, each filled by its own poll, and a table of
 * who is online that their answers, searches and presence pushes write to. Note puts records into
 * that table, and Show then builds what callers get from a record, the table and the relations, so
 * Note has to come before Show. Requests return at once; their outcome comes through the events.
 * When the line ends, lists and table are emptied together.
 */
namespace CoreOnline;

/// <summary>Keeps the lists of other players, and reads them anew every twenty seconds.</summary>
internal sealed class UsersSystem_core : IUsersSystem_core
{
    private static readonly TimeSpan ReadEvery = TimeSpan.FromSeconds(20);

    private readonly ServerLine _line;
    private readonly Action _refreshLastOnline;
    /// <summary>
    /// Holds the latest word on each user by id, whichever answer or push it came from, and
    /// outranks the Online value in the kept records, which a push leaves as it was.
    /// </summary>
    private readonly Dictionary<string, bool> _isOnline = [];
    private Relations _relations = new([], []);
    private IReadOnlyList<UserInfo>? _lastOnline;
    /// <summary>
    /// Number of the newest search; answers to those with a lower number are dropped.
    /// </summary>
    private int _latestSearch;

    public UsersSystem_core(ServerLine line)
    {
        _line = line;
        line.Poll(ReadEvery, ReadRelations);
        _refreshLastOnline = line.Poll(ReadEvery, ReadLastOnline);
        line.Pushed += Receive;
        line.Ended += () =>
        {
            _relations = new([], []);
            // Null rather than empty, so that IsInitialBroadcastCompleted is false again until the
            // next full reading.
            _lastOnline = null;
            _isOnline.Clear();
        };
    }

    public event Action<List<IOnlineUser_core>>? OnFriendsListReceived;
    public event Action<List<IOnlineUser_core>>? OnLastOnlineUsersListReceived;
    public event Action<IOnlineUser_core>? OnOnlineUserInfoReceived;
    public event Action<IOnlineUser_core>? OnOnlineUserFoundByNameOrEmail;
    public event SimpleOnlineEvent_core? OnOnlineUserNotFound;
    public event SimpleOnlineFailureEvent_core? OnRequestFailed;
    public event SimpleOnlineEvent_core? OnFriendAdded;
    public event SimpleOnlineEvent_core? OnFriendDeleted;

    public bool IsInitialBroadcastCompleted => _lastOnline is not null;

    public bool RequestRefreshFriendList() => Start(ReadRelations);

    public bool RequestRefreshLastOnlineUsers()
    {
        _refreshLastOnline();
        return true;
    }

    public List<IOnlineUser_core> GetCachedFriendList() => [.. _relations.Friends.Select(Show)];

    public List<IOnlineUser_core> GetCachedLastOnlineUsers() => [.. (_lastOnline ?? []).Select(Show)];

    public bool RequestInfoAboutUserOfId(string? userId) => !string.IsNullOrEmpty(userId) && Start(async () =>
    {
        var reply = await _line.Rpc(Procedures.GetUsers, new IdList([userId]));
        // Exactly one user has to come back. A good reply with none or several is turned into the
        // text for an unknown user, as its own text would tell of no failure.
        if (reply.Read<UserList>() is { Users: [var user] })
            OnOnlineUserInfoReceived?.Invoke(Show(Note([user])[0]));
        else
            OnRequestFailed?.Invoke((reply.IsOk ? _line.Refuse(Refusal.NoSuchUser) : reply).Text);
    });

    public bool RequestInfoAboutUserOfNameOrEmail(Dictionary<string, string>? search) =>
        search is { Count: > 0 } && _line.IsConnected && Start(async () =>
        {
            var number = ++_latestSearch;
            var reply = await _line.Rpc(Procedures.GetUserByNameOrEmail, search);
            // If a second search starts before the first is answered, the first finds 1 here
            // against 2 and ends without any event, even if it failed.
            if (number != _latestSearch)
                return;
            if (reply.Read<UserInfo>() is { } user)
                OnOnlineUserFoundByNameOrEmail?.Invoke(Show(Note([user])[0]));
            else if (reply.Code is Refusal.None or Refusal.NoSuchUser)
                OnOnlineUserNotFound?.Invoke();
            else
                OnRequestFailed?.Invoke(reply.Text);
        });

    public bool AddFriend(string? userId) => Relate(userId, RelationKind.Friend, () => OnFriendAdded?.Invoke());

    public bool DeleteFriend(string? userId) => Relate(userId, RelationKind.None, () => OnFriendDeleted?.Invoke());

    /// <summary>
    /// False, with nothing sent, for the player himself and for someone already blocked. Success
    /// has no event of its own; it shows in the list that Relate reads afterwards.
    /// </summary>
    public bool BlockUser(string? userId) =>
        _line.IsConnected && userId != _line.UserId && !IsUserBlocked(userId) && Relate(userId, RelationKind.Blocked);

    public bool UnblockUser(string? userId) => _line.IsConnected && IsUserBlocked(userId) && Relate(userId, RelationKind.None);

    public bool IsUserBlocked(string? userId) => _relations.Blocked.Any(user => user.Id == userId);

    /// <summary>
    /// Presence in the current room counts too, so a user whom the table doesn't know, or has as
    /// offline, is still online while he sits in the same room.
    /// </summary>
    public bool IsUserOnline(string? userId) =>
        userId is not null && (_isOnline.GetValueOrDefault(userId) || _line.Room?.Present.Contains(userId) == true);

    private bool Start(Func<Task> request)
    {
        _line.Start(request);
        return true;
    }

    /// <summary>
    /// True means that the request was started, not that it was granted.
    /// </summary>
    private bool Relate(string? userId, RelationKind kind, Action? done = null) => !string.IsNullOrEmpty(userId) && Start(async () =>
    {
        var reply = await _line.Rpc(Procedures.SetRelation, new RelationRequest(userId, kind));
        if (reply.IsOk)
            done?.Invoke();
        else
            OnRequestFailed?.Invoke(reply.Text);
        // Read after a refusal as well, so that the lists match the server's. As this follows the
        // done event, a handler of OnFriendAdded may still find the old friend list;
        // OnFriendsListReceived brings the new one.
        await ReadRelations();
    });

    private async Task ReadRelations()
    {
        // An answer that can't be read leaves the old lists in place and raises nothing.
        if ((await _line.Rpc(Procedures.GetRelations)).Read<Relations>() is not { } relations)
            return;
        _relations = relations;
        Note(relations.Friends);
        OnFriendsListReceived?.Invoke(GetCachedFriendList());
    }

    private async Task ReadLastOnline()
    {
        // Two steps: the stored list is used for its user ids alone, and GetUsers then fetches the
        // records. If either fails, the list before stays.
        var reply = await _line.Rpc(Procedures.ListStorage, new StorageRequest(Collections.LastOnline, Collections.GlobalDataUserID));
        if (reply.Read<StorageList<LastOnlineList>>() is not { Objects: [{ Value: { } list }] }
            || await GetUsers([.. list.Users.Select(user => user.UserId)]) is not { } users)
            return;
        _lastOnline = users;
        OnLastOnlineUsersListReceived?.Invoke(GetCachedLastOnlineUsers());
    }

    private async Task<IReadOnlyList<UserInfo>?> GetUsers(string[] ids) =>
        (await _line.Rpc(Procedures.GetUsers, new IdList(ids))).Read<UserList>() is { } list ? Note(list.Users) : null;

    /// <summary>
    /// Hands back the same list, so that callers can note and use an answer in one expression.
    /// </summary>
    private IReadOnlyList<UserInfo> Note(IReadOnlyList<UserInfo> users)
    {
        foreach (var user in users)
            _isOnline[user.Id] = user.Online;
        return users;
    }

    private void Receive(string roomId, RoomOpCode code, string json)
    {
        if (code != RoomOpCode.PRESENCE || Wire.Read<Presence>(json) is not { } presence)
            return;
        // No record is changed and no list is read; the lists show the new value because Show asks
        // the table.
        _isOnline[presence.UserId] = presence.Online;
        OnLastOnlineUsersListReceived?.Invoke(GetCachedLastOnlineUsers());
    }

    /// <summary>
    /// The result is a snapshot: online and friend are settled now, and later changes show only in
    /// objects made afterwards. A user without a display name goes by his user name.
    /// </summary>
    private IOnlineUser_core Show(UserInfo user) => new OnlineUser(
        user, _line.Clean(user.UserName), _line.Clean(user.DisplayName == "" ? user.UserName : user.DisplayName), IsUserOnline(user.Id),
        _relations.Friends.Any(friend => friend.Id == user.Id));

    private sealed class OnlineUser(UserInfo user, string userName, string name, bool isOnline, bool isFriend) : IOnlineUser_core
    {
        /// <summary>
        /// FromUnixTimeMilliseconds throws for times beyond this, so GetLastLogin answers null for
        /// them, as it does for 0 and below.
        /// </summary>
        private static readonly long LastTime = DateTimeOffset.MaxValue.ToUnixTimeMilliseconds();

        /// <summary>
        /// SetDisplayName changes this object alone; the next list is built from the records and
        /// has the old name again.
        /// </summary>
        private string _name = name;

        public string GetUserID() => user.Id;
        public string GetUserName() => userName;
        public string GetDisplayName() => _name;
        public void SetDisplayName(string name) => _name = name;
        public bool GetIsOnline() => isOnline;
        public bool GetIsFriendOfLocal() => isFriend;

        public DateTime? GetLastLogin() =>
            user.LastLogin > 0 && user.LastLogin < LastTime ? DateTimeOffset.FromUnixTimeMilliseconds(user.LastLogin).UtcDateTime : null;
    }
}
