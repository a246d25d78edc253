/*
 * Makes new rooms and lists those that exist. Create and the operator's import both take a checked
 * record from NewRoom, which stores nothing, add to it and hand it to Open, which has RoomClock
 * plan it and then saves it. Listings for a user go through the private List, which drops rooms
 * that have nothing to show him.
 */
namespace Server;

/// <summary>Opens rooms and lists them.</summary>
internal sealed class Lobby(
    Store store, Clock clock, GameClock gameClock, Limits limits, Allowances allowances, Passwords passwords, People people)
{
    /// <summary>
    /// Keeps the finished reply, so those who get the same one cause no further query.
    /// </summary>
    private readonly ShortMemory<Reply> _open =
        new(clock, () => Reply.With(new LobbyMatches([.. store.GetOpenRooms().Select(room => room.GetLabel())])));

    public Reply GetOpenRooms() => _open.Value;

    public Reply List(string userId, StorageRequest request)
    {
        // Comes before the check of the user id, as this list is the same for everybody.
        if (request.Collection == Collections.LastOnline)
            return Reply.With(new StorageList<LastOnlineList>([new(Collections.LastOnline, people.GetLastOnline())]));
        // An empty id stands for the caller.
        Refuse.Unless(request.UserId == "" || request.UserId == userId, Refusal.NotAllowed);
        return request.Collection switch
        {
            Collections.UserGames => ListGamesOf(userId, request.Limit),
            Collections.Invitations =>
                List(store.GetRoomsWithInvitation(userId).Take(request.Limit), room => room.GetLabel()),
            _ => throw new RefusedException(Refusal.BadRequest),
        };
    }

    public Reply ListGamesOf(string userId, int limit) => List(store.GetRoomsOfUser(userId).Take(limit), room => room.GetEntryOf(userId));

    /// <returns>The room's id.</returns>
    public async Task<string> Create(string userId, CreateMatchRequest request)
    {
        var name = request.Name == "" ? store.GetUser(userId).DisplayName : request.Name;
        // A length of 0 or above LongestPassword is refused, but only for a protected room;
        // otherwise the password is ignored.
        Refuse.If(request.PasswordProtected && request.Password.Length is 0 or > PlainText.LongestPassword, Refusal.BadRoomPassword);
        // The cast accepts any number; NewRoom refuses those that aren't a TimeLimit.
        var room = NewRoom(name, request.MaxPlayers, (TimeLimit)request.TimeLimit, request.CustomData) with { OwnerId = userId };

        // Hashing is dear, so whoever has too many rooms already is told first.
        allowances.Take(Rate.Rooms, userId);
        // With a limit of 10, the tenth room is still opened and the eleventh refused.
        Refuse.If(store.GetRoomsHeldBy(userId).Count >= limits.GamesOfUser, Refusal.TooManyGames);
        if (request.PasswordProtected)
            room = room with { PasswordHash = await passwords.Hash(request.Password) };
        return await Open(new RoomChange(null, room) { Newcomer = userId }, game: null);
    }

    /// <summary>A room without anybody in it. Its rules follow from its places.</summary>
    public RoomRecord NewRoom(string name, int places, TimeLimit timeLimit, string customData)
    {
        var data = Refuse.UnlessRead<SkirmoraRoomPublicCustomData>(customData);
        Refuse.Unless(places is 2 or 4 && Enum.IsDefined(timeLimit) && Enum.IsDefined(data.MapSelectionType), Refusal.BadRequest);
        // An Invalid map counts as random whatever the selection type says, and the two are stored
        // to match: Invalid with Random, or a map with NotRandom.
        var isRandom = data.MapSelectionType == MapSelectionType.Random || data.MapType == MapType.Invalid;
        Refuse.Unless(isRandom || RoomGames.GetMapsFor(places).Contains(data.MapType), Refusal.BadRequest);
        // Four places mean team play, two mean none, whatever the client's data says.
        var rules = new RulesDataContainer(places == 4 ? RuleVariantTeamPlay.Enabled : RuleVariantTeamPlay.Disabled);
        return new RoomRecord
        {
            Id = Guid.NewGuid().ToString(),
            Name = Refuse.UnlessPlain(name, PlainText.LongestRoomName, Refusal.BadRoomName),
            Places = places,
            TimeLimit = timeLimit,
            Created = clock.Now,
            Expiry = gameClock.Now + RoomClock.Life,
            CustomData = Wire.Write(new SkirmoraRoomPublicCustomData
            {
                MapType = isRandom ? MapType.Invalid : data.MapType,
                MapSelectionType = isRandom ? MapSelectionType.Random : MapSelectionType.NotRandom,
                HashedGameRulesData = rules.GetHashedValue(),
            }),
        };
    }

    public async Task<string> Open(RoomChange change, GameModel? game)
    {
        var room = RoomClock.Plan(change.After, game, new Duties([]), emptySince: 0, hasMoved: false, gameClock.Now);
        // What is stored is the planned room, not change.After as it came in.
        await store.Save(change with { After = room }, limits);
        return room.Id;
    }

    private static Reply List<T>(IEnumerable<RoomRecord> records, Func<RoomRecord, T?> show) where T : class
    {
        // A seat may be given up between the two queries that read a room.
        var entries = records.Select(room => new StorageObject<T?>(room.Id, show(room))).Where(entry => entry.Value is not null);
        // Limits were applied before this filter, so a list can come out shorter: 20 rooms with
        // one seat given up give 19.
        return Reply.With(new StorageList<T?>([.. entries]));
    }
}
