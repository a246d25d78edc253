/*
 * Answers the client's online systems from memory, so scenes need no network. A scene fills the
 * lists and switches first; after that the client calls Post for a session, Connect, Rpc for data
 * and Join for a room. Replies are finished tasks, apart from the creation of a room when
 * NeverCreatesRooms is set. Whatever the server sends unasked goes through Push and the Received
 * event. The static helpers build users, rooms and actors, mostly using a name as the id as well.
 */
using OnlineProtocol;

namespace Workbench;

/// <summary>Stands in for a game server under the real online systems: it answers from its lists, and agrees to everything else.</summary>
public sealed class SampleServer : CoreOnline.IServerClient
{
    public const string OwnId = "own";

    public static readonly string LongestName = new('W', PlainText.LongestName), LongestRoomName = new('W', PlainText.LongestRoomName);

    /// <summary>
    /// Carries the room id, the code and the payload as text written by Wire.
    /// </summary>
    public event Action<string, RoomOpCode, string>? Received;
    public event Action? Closed;

    /// <summary>Off, the scene opens without a session.</summary>
    public bool SignsIn { get; set; } = true;
    /// <summary>
    /// When off, the mail platform is reported as Invalid, and AwaitsConfirmation has no effect.
    /// </summary>
    public bool SendsMail { get; set; } = true;

    /// <summary>The player wants mail, and has not opened the link yet.</summary>
    public bool AwaitsConfirmation { get; set; }
    /// <summary>
    /// Leaves the call that creates a match pending for good, which holds a window in its waiting
    /// state.
    /// </summary>
    public bool NeverCreatesRooms { get; set; }
    /// <summary>
    /// Its mail address is what OnlineScenes.Enter signs in with.
    /// </summary>
    public AccountInfo Account { get; set; } = new(OwnId, "rook", "Rook", "rook@example.org", "English");
    public List<UserInfo> Friends { get; } = [];
    public List<UserInfo> Blocked { get; } = [];
    public List<UserInfo> LastSeen { get; } = [];
    public List<RoomLabel> OpenRooms { get; } = [];
    public List<RoomLabel> Invitations { get; } = [];
    public List<MatchDataInUserGames> SavedGames { get; } = [];
    public List<ChatRecord> GlobalChat { get; } = [];
    public List<ChatRecord> RoomChat { get; } = [];
    public List<NewsRecord> News { get; } = [];

    /// <summary>The room that the player is in when the scene opens.</summary>
    public RoomState? Room { get; set; }

    /// <summary>The game of that room, once it has started.</summary>
    public GameModel? Game { get; set; }

    public bool IsConnected { get; private set; }

    /// <summary>
    /// Friends come first, then the last seen, then the blocked, and the first record of an id
    /// wins. Pike in both LastSeen and Blocked gives the record from LastSeen.
    /// </summary>
    private IEnumerable<UserInfo> Users => Friends.Concat(LastSeen).Concat(Blocked).DistinctBy(user => user.Id);

    /// <summary>
    /// Unix time in milliseconds, counted back from now.
    /// </summary>
    public static long MinutesAgo(int minutes) => DateTimeOffset.UtcNow.AddMinutes(-minutes).ToUnixTimeMilliseconds();

    /// <summary>
    /// The name serves as id, user name and display name, so equal names make equal ids. The last
    /// login is 50 hours ago, even for somebody online.
    /// </summary>
    public static UserInfo User(string name, bool online = false) => new(name, name, name, online, MinutesAgo(3000));

    /// <summary>Its name is also its id. The heroes sit from the first seat on; <c>Invalid</c> is a random one.</summary>
    public static RoomLabel Label(string name, int places = 2, MapType map = MapType.Invalid, RoomLobbyState state = RoomLobbyState.Open,
        TimeLimit limit = TimeLimit.TwoDays, params PlayerCharacterType[] heroes)
    {
        // Default rules, with team play off for two places and on for any other number.
        var rules = RulesDataContainer.SetupFromHashedValue(RulesDataContainer.DefaultHashedValue) with
        {
            RuleVariantTeamPlay = places == 2 ? RuleVariantTeamPlay.Disabled : RuleVariantTeamPlay.Enabled,
        };
        // The position in the list is the seat: the first hero gets seat 0. Without heroes the
        // room has no seats taken and a count of 0.
        var seats = heroes.Select((hero, seat) => SkirmoraActorCustomData.ForSeat(seat, hero, []));
        return new(name, name, state, false, places, heroes.Length, limit, Wire.Write(new SkirmoraRoomPublicCustomData
        {
            MapType = map,
            MapSelectionType = map == MapType.Invalid ? MapSelectionType.Random : MapSelectionType.NotRandom,
            HashedGameRulesData = rules.GetHashedValue(),
            CharacterAndTeamInRoomList =
                [.. seats.Select(s => new CharacterAndTeamInRoom(s.PlayerCharacterType, s.HeroSelectionType, s.TeamID))],
        }));
    }

    /// <param name="seat">-1 for somebody who has taken none.</param>
    public static ActorInfo Actor(int actorId, string userId, string name, int seat, PlayerCharacterType hero = PlayerCharacterType.Invalid,
        PlayerType type = PlayerType.Human) => new(actorId, userId, name, type, seat,
        Wire.Write(seat < 0
            ? new SkirmoraActorCustomData()
            : SkirmoraActorCustomData.ForSeat(seat, hero, [PlayerCharacterType.AlicePlayer])),
        Abandoned: false);

    /// <summary>Everybody is present.</summary>
    public static RoomState RoomOf(RoomLabel label, string ownerId, params ActorInfo[] actors) =>
        new(label, ownerId, ownerId, actors, [.. actors.Select(actor => actor.UserId).Where(id => id != "")], []);

    /// <summary>
    /// Writes the payload as text, as a real connection would carry it. Nothing happens when nobody
    /// listens.
    /// </summary>
    public void Push(string roomId, RoomOpCode code, object payload) => Received?.Invoke(roomId, code, Wire.Write(payload));

    /// <summary>
    /// Gives the same session for any path, payload or token; only the user name follows Account.
    /// </summary>
    public Task<Reply> Post(string path, object? payload, string? token = null, string? operatorKey = null) =>
        Answer(new Session("sample", OwnId, Account.UserName));

    public Task<Reply> Connect(string token)
    {
        IsConnected = true;
        return Task.FromResult(Reply.Done);
    }

    /// <summary>
    /// The task of a new, unused completion source does not finish, so the caller goes on waiting.
    /// Other calls are answered at once.
    /// </summary>
    public Task<Reply> Rpc(string name, object? payload = null) =>
        name == Procedures.CreateMatch && NeverCreatesRooms ? new TaskCompletionSource<Reply>().Task : AnswerRpc(name, payload);

    /// <summary>
    /// Knows a single room and does not look at the password, so a locked room opens with any.
    /// </summary>
    public Task<Reply> Join(string roomId, string? password = null)
    {
        // Also true when Room is null, so joining any room by id is then refused.
        if (Room?.Label.MatchId != roomId)
            return Task.FromResult(new Reply(Refusal.NoSuchRoom));
        // The state goes out before the save, and both are raised before the reply is returned.
        Push(roomId, RoomOpCode.ROOM_STATE, Room);
        // The saved bytes become base 64 text, are zipped and become base 64 again. A room without
        // a game sends an empty text.
        var save = Game is null ? "" : Convert.ToBase64String(StringZipper_core.Zip(Convert.ToBase64String(Game.Save())));
        Push(roomId, RoomOpCode.SAVE, new SaveMessage(0, save));
        return Task.FromResult(Reply.Done);
    }

    /// <summary>
    /// Agrees without changing Room, so the same room can be joined again.
    /// </summary>
    public Task<Reply> Leave(string roomId) => Task.FromResult(Reply.Done);

    /// <summary>
    /// Accepts the message and drops it: nothing is echoed through Received or added to RoomChat.
    /// </summary>
    public Task<Reply> Send(string roomId, RoomOpCode code, object? payload = null) => Task.FromResult(Reply.Done);

    /// <summary>
    /// Simulates a lost connection. IsConnected is already off when Closed is raised; Disconnect
    /// alone raises no event.
    /// </summary>
    public void Break()
    {
        Disconnect();
        Closed?.Invoke();
    }

    public void Disconnect() => IsConnected = false;

    public void Dispose() => Disconnect();

    /// <summary>
    /// A null answer becomes a bare Done, which is how unknown calls are agreed to.
    /// </summary>
    private static Task<Reply> Answer(object? answer) => Task.FromResult(answer is null ? Reply.Done : Reply.With(answer));

    private static StorageList<T> Stored<T>(IEnumerable<T> values) => new([.. values.Select(value => new StorageObject<T>("", value))]);

    /// <summary>
    /// A name that is not listed, or a payload of another type where one is required, falls through
    /// to null and so to Done. GetUsers keeps the order of the ids and skips unknown ones. GetChat
    /// returns the room's chat for anything but a request for the global channel.
    /// </summary>
    private Task<Reply> AnswerRpc(string name, object? payload) => Answer(name switch
    {
        Procedures.GetAccount => Account,
        Procedures.GetLobbyMatches => new LobbyMatches(OpenRooms),
        Procedures.ListStorage when payload is StorageRequest request => Storage(request.Collection),
        Procedures.GetRelations => new Relations(Friends, Blocked),
        Procedures.GetUsers when payload is IdList list => new UserList([.. list.Ids.SelectMany(id => Users.Where(user => user.Id == id))]),
        Procedures.GetChat => new ChatHistory(payload is ChatRequest { Channel: Protocol.GlobalChat } ? GlobalChat : RoomChat),
        Procedures.GetNotifications => new NewsList(News),
        Procedures.GetNotificationPlatforms => new NotificationPlatforms(new()
        {
            [(int)NotificationPlatformType.InGameNotifications] = NotificationPlatformState.Configured,
            [(int)NotificationPlatformType.Email] = !SendsMail ? NotificationPlatformState.Invalid
                : !AwaitsConfirmation ? NotificationPlatformState.Configured
                : NotificationPlatformState.Configured | NotificationPlatformState.GameNotificationsOn
                    | NotificationPlatformState.AwaitsConfirmation,
        }),
        _ => null,
    });

    /// <summary>
    /// Saved games and invitations become one stored object each. Any other collection gets a
    /// single object that holds the whole list of last seen users.
    /// </summary>
    private object Storage(string collection) => collection switch
    {
        Collections.UserGames => Stored(SavedGames),
        Collections.Invitations => Stored(Invitations),
        _ => Stored([new LastOnlineList([.. LastSeen.Select(user => new LastOnline(user.Id, user.LastLogin))])]),
    };
}
