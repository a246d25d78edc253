namespace Server;

/// <summary>
/// One room and its game. Each of its operations checks on a copy, commits, changes the memory and then pushes, so a commit that
/// fails has changed nothing. <see cref="Rooms"/> lets one of them run at a time.
/// </summary>
internal sealed partial class Room
{
    /// <summary>They hold no place, but each of them hears of every change.</summary>
    private const int MostGuests = 10;

    private readonly RoomServices _services;

    /// <summary>The first one is the master client.</summary>
    private readonly List<Connection> _present = [];

    /// <summary>Those who are present without a seat. They are not stored.</summary>
    private readonly List<ActorInfo> _guests = [];

    /// <summary>When the users left who were here since the room was loaded.</summary>
    private readonly Dictionary<string, long> _leftAt = [];
    private RoomRecord _record;
    private GameModel? _game;
    private int _moves;
    private int _lastActorId;

    /// <summary>
    /// The seats whose devices had to give the next step at some time since the last one: what they send may have been on its way while
    /// somebody came or went. None after a restart, when nobody knows.
    /// </summary>
    private HashSet<int>? _asked;

    /// <summary>Since when the master client has owed the next step, if it is his.</summary>
    private long _owedSince;

    private Room(RoomRecord record, RoomServices services)
    {
        _record = record;
        _services = services;
        _lastActorId = record.Actors.Select(actor => actor.ActorId).DefaultIfEmpty().Max();
    }

    public string Id => _record.Id;
    public bool IsVisited => _present.Count > 0;
    public bool IsDeleted { get; private set; }

    private long Now => _services.GameClock.Now;
    private long? EmptySince => IsVisited ? null : _leftAt.Values.DefaultIfEmpty().Max();
    private IEnumerable<ActorInfo> Everybody => _record.Actors.Concat(_guests);

    public static Room? Load(string id, RoomServices services)
    {
        if (services.Store.FindRoom(id) is not { } record)
            return null;
        var room = new Room(record, services);
        if (record.IsStarted && services.Store.FindGame(id) is { } stored)
        {
            room._game = stored.Replay();
            room._moves = stored.Moves.Count;
        }

        if (record.IsStarted && room._game is null)
            services.Log.RoomDamaged(id);
        return room;
    }

    public async Task Enter(Connection caller, string password)
    {
        _services.Allowances.Take(Rate.Saves, caller.UserId);
        var actor = FindActorOf(caller.UserId);
        if (actor is null)
            await DemandFreePlace(caller, password);
        Refuse.If(_record.IsStarted && _game is null, Refusal.RoomDamaged);

        // Its line may have broken while it waited here, and then nobody would see it out.
        Refuse.If(caller.IsClosed, Refusal.NotSignedIn);
        if (actor is null)
        {
            var name = _services.Store.GetUser(caller.UserId).DisplayName;
            _guests.Add(new(++_lastActorId, caller.UserId, name, PlayerType.Human, -1, Wire.Write(new SkirmoraActorCustomData()), false));
        }

        if (!_present.Contains(caller))
        {
            if (FindPresent(caller.UserId) is { } older)
            {
                TakeOut(older);
                older.Push(Id, RoomOpCode.DISPLACED);
            }

            _present.Add(caller);
            if (_present.Count == 1)
                _owedSince = Now;
        }

        await _services.Replies.To(() => _services.Store.MarkNewsOfRoomAsSeen(caller.UserId, Id));
        PushState();
        PushSave([caller]);
        await Settle();
        PushLastMinute(caller);
    }

    public async Task Leave(Connection caller)
    {
        if (!_present.Contains(caller))
            return;
        TakeOut(caller);
        _guests.RemoveAll(guest => guest.UserId == caller.UserId);
        await _services.Replies.To(() => Commit(_record.AfterLeaving(caller.UserId)));
        PushState();
    }

    public Task SendState(Connection caller)
    {
        GetActorOf(caller);
        _services.Allowances.Take(Rate.Saves, caller.UserId);
        PushState([caller]);
        PushSave([caller]);
        PushLastMinute(caller);
        return Task.CompletedTask;
    }

    /// <summary>Refuses a caller who is not in the room on this very connection.</summary>
    public ActorInfo GetActorOf(Connection caller) =>
        (_present.Contains(caller) ? FindActorOf(caller.UserId) : null) ?? throw new RefusedException(Refusal.NotInRoom);

    public void Push(RoomOpCode code, object? payload, IEnumerable<Connection>? to = null)
    {
        var json = payload is null ? "" : Wire.Write(payload);
        foreach (var connection in to ?? _present)
            connection.Push(Id, code, json);
    }

    private ActorInfo? FindActorOf(string userId) => _record.FindSeatOf(userId) ?? _guests.Find(guest => guest.UserId == userId);

    private Connection? FindPresent(string userId) => _present.Find(connection => connection.UserId == userId);

    private async Task DemandFreePlace(Connection caller, string password)
    {
        Refuse.If(_record.IsStarted, Refusal.GameStarted);
        if (_record.OwnerId == caller.UserId || _record.GetInvitationOf(caller.UserId) == InvitationState.Sent)
            return;
        Refuse.If(_record.Actors.Count >= _record.Places || _guests.Count >= MostGuests, Refusal.RoomFull);
        if (_record.PasswordHash is null)
            return;
        Refuse.If(password == "", Refusal.WrongRoomPassword);
        _services.Allowances.Take(Rate.Rooms, caller.UserId);
        Refuse.Unless(
            await _services.Passwords.Fits(password, _record.PasswordHash, Id, caller.Network),
            Refusal.WrongRoomPassword);
    }

    private void TakeOut(Connection connection)
    {
        if (_present[0] == connection)
            _owedSince = Now;
        _present.Remove(connection);
        _leftAt[connection.UserId] = Now;
    }

    private void PushState(IEnumerable<Connection>? to = null)
    {
        var present = _present.ConvertAll(connection => connection.UserId);
        var state = new RoomState(
            _record.GetLabel(), _record.OwnerId, present.FirstOrDefault(""), [.. Everybody], present, _record.Invitations);
        Push(RoomOpCode.ROOM_STATE, state, to);
    }

    private void PushSave(IEnumerable<Connection> to)
    {
        var save = _game is null ? "" : Convert.ToBase64String(StringZipper_core.Zip(Convert.ToBase64String(_game.Save())));
        Push(RoomOpCode.SAVE, new SaveMessage(_moves, save), to);
    }

    /// <summary>For a player who was away when it began.</summary>
    private void PushLastMinute(Connection caller)
    {
        if (_record.Turn.Warned == Warning.LastMinute && FindActorOf(caller.UserId) is { } actor && _record.Turn.IsOf(actor))
            Push(RoomOpCode.TIME_WARNING, GetTimeNotice(actor), [caller]);
    }

    private Duties GetDuties(RoomRecord record) =>
        new([.. _present.Select(connection => record.FindSeatOf(connection.UserId)?.Seat).OfType<int>()]);

    private NewsItem NewsFor(string userId, PushNotificationType type, string sender = "") =>
        new() { UserId = userId, Type = type, RoomId = Id, RoomName = _record.Name, Sender = sender, Time = _services.Clock.Now };

    private IEnumerable<NewsItem> NewsForAbsent(IEnumerable<ActorInfo> persons, PushNotificationType type) =>
        persons.Where(person => FindPresent(person.UserId) is null).Select(person => NewsFor(person.UserId, type));

    private Task Commit(RoomRecord next, params IEnumerable<NewsItem> news) =>
        Commit(new RoomChange(_record, next) { News = [.. news] }, _game);

    /// <summary>Plans the room's times anew, stores the change with the news that it causes, and only then takes it over.</summary>
    private async Task Commit(RoomChange change, GameModel? game)
    {
        var hasMoved = change.Moves.Count > 0;
        var next = RoomClock.Plan(change.After, game, GetDuties(change.After), EmptySince, hasMoved, Now);
        if (next == _record && !hasMoved && change.News.Count == 0)
        {
            NoteAsked();
            return;
        }

        var news = change.News;
        if (next.State == RoomLobbyState.GameEnded && _record.State != next.State)
            news = [.. news, .. NewsForAbsent(next.Persons, PushNotificationType.EndGame)];
        else if (next.Turn.Seat != _record.Turn.Seat && (hasMoved || next.Turn.Seat != _record.Interrupted.Seat))
            news = [.. news, .. NewsForAbsent(next.Awaited, PushNotificationType.Turn)];
        change = change with { After = next, FirstMove = _moves, News = next.IsCopy ? [] : news };
        await _services.Store.Save(change, _services.Limits);

        _record = next;
        _game = game;
        _moves += change.Moves.Count;
        if (hasMoved || change.Start is not null)
            (_owedSince, _asked) = (Now, []);
        NoteAsked();
        foreach (var item in change.News)
            _ = _services.Replies.To(() => Task.Run(() => _services.News.MailIfWanted(item)));
    }
}
