/*
 * Answers what users ask about one another, and stores friends and blocks. Names and last logins
 * may come from _recent, a shared reading of the store, but Show asks Connections anew whether a
 * user is online. TellFriends pushes that same state to followers, so it has to run after
 * Connections has added or removed the connection.
 */
namespace Server;

/// <summary>What users know of each other: names, who is online, friends and the blocked.</summary>
internal sealed class People(Store store, Clock clock, Connections connections, Limits limits)
{
    private const int MostIds = 200;

    // Every client asks for this list, and then for the users in it, every twenty seconds.
    private readonly ShortMemory<Recent> _recent = new(clock, () => new Recent(store.GetLastOnline()));

    public LastOnlineList GetLastOnline() => _recent.Value.List;

    public UserList GetUsers(IReadOnlyList<string> ids)
    {
        Refuse.If(ids.Count > MostIds, Refusal.BadRequest);
        // A single id goes straight to the store. For several, the shared copy is tried first and
        // the store fills the gaps.
        var known = ids.Count > 1 ? _recent.Value.ById : [];
        // Duplicates count once and unknown ids drop out as nulls: a, a, b with b unknown gives
        // one entry.
        var users = ids.Distinct().Select(id => known.GetValueOrDefault(id) ?? store.FindUser(id));
        return new UserList([.. users.OfType<User>().Select(Show)]);
    }

    public UserInfo Find(UserSearch search)
    {
        // An email, if given, decides alone; the name is then ignored.
        var user = search.UserEmail != ""
            ? store.FindUserByLogin(search.UserEmail.Trim())
            : store.FindUserByName(PlainText.Of(search.UserDisplayname));
        return Show(user ?? throw new RefusedException(Refusal.NoSuchUser));
    }

    public Relations GetRelations(string userId)
    {
        var related = store.GetRelated(userId);
        return new Relations([.. related[RelationKind.Friend].Select(Show)], [.. related[RelationKind.Blocked].Select(Show)]);
    }

    public Task SetRelation(string userId, RelationRequest request)
    {
        // An enum can hold a number that none of its members has, so Kind is checked before it is
        // stored.
        Refuse.If(!Enum.IsDefined(request.Kind) || request.UserId == userId, Refusal.BadRequest);
        Refuse.If(store.FindUser(request.UserId) is null, Refusal.NoSuchUser);
        return store.SetRelation(userId, request.UserId, request.Kind, limits.RelationsOfUser);
    }

    /// <summary>Those who list him as a friend hear that he has come or gone.</summary>
    public void TellFriends(string userId)
    {
        var presence = Wire.Write(new Presence(userId, connections.IsOnline(userId)));
        foreach (var connection in store.GetFollowers(userId).SelectMany(connections.Of))
            connection.Push("", RoomOpCode.PRESENCE, presence);
    }

    private UserInfo Show(User user) => new(user.Id, user.UserName, user.DisplayName, connections.IsOnline(user.Id), user.LastLogin);

    private sealed class Recent(List<User> users)
    {
        public LastOnlineList List { get; } = new([.. users.Select(user => new LastOnline(user.Id, user.LastLogin))]);
        public Dictionary<string, User> ById { get; } = users.ToDictionary(user => user.Id);
    }
}
