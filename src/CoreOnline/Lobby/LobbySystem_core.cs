/*
 * Keeps the lists of open and own rooms up to date by polling, and runs joining, leaving and
 * abandoning as a queue of steps. The public methods for these return at once, and their outcome
 * comes later as an event. Each step first waits for the player's own moves to be done, then works
 * through the room system and the line. Creating a room stands outside the queue. The lists are
 * null until first read and again after the session ends.
 */
namespace CoreOnline;

/// <summary>Reads the two lists of rooms, and does the player's comings and goings one after the other.</summary>
internal sealed class LobbySystem_core : ILobbySystem_core
{
    private static readonly TimeSpan ReadEvery = TimeSpan.FromSeconds(12);

    private readonly ServerLine _line;
    private readonly RoomSystem_core _room;
    private readonly Action _refresh;
    private List<IRoomLabel_core>? _open;
    private List<ISavedRoom_core>? _own;
    /// <summary>
    /// The tail of the queue: ends when the step queued last has ended, whether it succeeded or
    /// threw.
    /// </summary>
    private Task _lastStep = Task.CompletedTask;

    public LobbySystem_core(ServerLine line, RoomSystem_core room)
    {
        _line = line;
        _room = room;

        // The own rooms first: they are left out of the open ones.
        _refresh = line.Poll(ReadEvery, ReadOwnRooms) + line.Poll(ReadEvery, ReadOpenRooms);
        line.Ended += () =>
        {
            _open = null;
            _own = null;
        };
    }

    public event Action<List<IRoomLabel_core>>? OnRoomListsRecived;
    public event Action<List<ISavedRoom_core>>? OnUserRoomListReceived;
    public event SimpleOnlineFailureEvent_core? OnJoinedError;
    public event SimpleOnlineFailureEvent_core? OnRoomCreationFailed;
    public event Action<string>? OnRoomCreated;
    public event Action<string>? OnRoomLeft;
    public event Action<string>? OnRoomAbandoned;

    public string CurrentRoomID => _line.RoomId;
    public bool IsInRoom => _line.RoomId != "";
    public Refusal JoinRefusal { get; private set; }
    public JoinRoomTriggerType JoinRoomTriggerType { get; set; }
    public bool IsUserRoomsInitialBroadcastCompleted => _own is not null;

    /// <summary>
    /// Does nothing while disconnected, and skips a list whose last reading still runs.
    /// </summary>
    public void RefreshLobbyLoop() => _refresh();

    /// <summary>
    /// Own rooms are filtered out at each call and not when the list is stored, so a newer list of
    /// own rooms takes effect at once.
    /// </summary>
    public List<IRoomLabel_core> GetCachedLobbyRoomsList() => _open?.FindAll(room => !IsRoomWithIdUserRoom(room.GetRoomId(), out _)) ?? [];

    public List<ISavedRoom_core> GetCachedUserRoomsList() => [.. _own ?? []];

    public int GetUserRoomsCount() => _own?.Count ?? 0;

    public bool IsRoomWithIdUserRoom(string? roomId, [NotNullWhen(true)] out IRoomLabel_core? label) =>
        (label = _own?.Find(room => room.GetRoomId() == roomId)) is not null;

    /// <summary>
    /// Searches the unfiltered list, so unlike GetCachedLobbyRoomsList it can also find a room of
    /// the player's own.
    /// </summary>
    public bool DoesRoomWithIdExistAndIsOpenGame(string? roomId, [NotNullWhen(true)] out IRoomLabel_core? label) =>
        (label = _open?.Find(room => room.GetRoomId() == roomId)) is not null;

    public async Task<string> FindWhyClosed(string roomId)
    {
        // Whoever is outside learns by this only whether there is such a room.
        var reply = await _line.Send(roomId, RoomOpCode.GET_ROOM_STATE);
        // NotInRoom means that the room exists, so the room system is asked to explain with
        // GameStarted as the starting point. Other answers bring their own text.
        if (reply.Code == Refusal.NotInRoom)
            reply = await _room.Explain(_line.Refuse(Refusal.GameStarted), roomId);
        return reply.Text;
    }

    public bool HasGameBeenRestarted(string? roomId) => false;

    public void SetRoomID(string roomId) => _line.RoomId = roomId;

    /// <summary>
    /// True means only that the step is queued; just an empty id gives false.
    /// </summary>
    public bool JoinToRoom(string? roomId, string? password = null) => !string.IsNullOrEmpty(roomId) && InTurn(async () =>
    {
        await _room.WaitForOwnMoves();
        if (await _room.Enter(roomId, password) is not { IsOk: false } refusal)
            return;
        // Set before the event, so that its listeners can read the reason.
        JoinRefusal = refusal.Code;
        OnJoinedError?.Invoke(refusal.Text);
    });

    public bool LeaveRoom(string? roomId) => !string.IsNullOrEmpty(roomId) && roomId == _line.RoomId && InTurn(() => Leave(roomId));

    public bool AbandonRoom(string? roomId, bool leavesAnyway = false) => !string.IsNullOrEmpty(roomId) && InTurn(async () =>
    {
        await _room.WaitForOwnMoves();
        var reply = await _line.Patiently(() => _line.Send(roomId, RoomOpCode.ABANDON_GAME));
        // NoSeat and NoSuchRoom count as success, since there is no seat left to give up.
        if (reply.Code is not (Refusal.None or Refusal.NoSeat or Refusal.NoSuchRoom))
        {
            _line.Report(reply);
            if (leavesAnyway)
                await Leave(roomId);
            return;
        }

        // Read after the answer, as the room may have changed during the wait, and kept so that
        // Forget and the listeners can't alter the choice further down.
        var wasCurrent = roomId == _line.RoomId;
        if (wasCurrent)
            _room.Forget();
        // Takes the room out now, where the next reading could be twelve seconds away.
        _own?.RemoveAll(room => room.GetRoomId() == roomId);
        OnRoomAbandoned?.Invoke(roomId);
        if (wasCurrent)
            OnRoomLeft?.Invoke(roomId);
    });

    public bool RequestCreateRoom(RoomCreationData? data, RoomPublicCustomData_Core? customData)
    {
        if (data is null || !_line.IsConnected)
            return false;
        // Needs both the flag and a password. The flag with an empty password makes an open room,
        // and a password without the flag is not sent.
        var isProtected = data.PasswordProtected && data.Password != "";
        var request = new CreateMatchRequest(
            _line.Clean(data.DisplayName), isProtected, isProtected ? data.Password : "", (int)data.TimeLimit,
            customData is null ? "" : Wire.Write(customData), _line.Game.GetPlaces(customData));
        _line.Start(async () =>
        {
            var reply = await _line.Rpc(Procedures.CreateMatch, request);
            if (reply.IsOk)
                OnRoomCreated?.Invoke(reply.Json);
            else
                OnRoomCreationFailed?.Invoke(reply.Text);
        });
        return true;
    }

    private async Task Leave(string roomId)
    {
        // Set before the first await, so that it already holds while the moves are waited for.
        _line.IsLeaving = roomId == _line.RoomId;
        await _room.WaitForOwnMoves();
        await _room.TellLeaving(roomId);
        // Compared again, because the current room may have changed during the awaits.
        if (roomId == _line.RoomId)
            _room.Forget();
        OnRoomLeft?.Invoke(roomId);
    }

    /// <summary>
    /// Chains steps by their completion: with a join running, a leave gets the join's task as its
    /// predecessor and becomes the new tail itself. With nothing running, the step begins within
    /// this call. The tail is replaced without a lock, so calls belong on the main thread.
    /// </summary>
    private bool InTurn(Func<Task> step)
    {
        var before = _lastStep;
        var done = new TaskCompletionSource();
        _lastStep = done.Task;
        _line.Start(async () =>
        {
            await before;
            try
            {
                await step();
            }
            finally
            {
                // In a finally, so a step that throws doesn't block those behind it; the exception
                // still goes on to the line's Start.
                done.SetResult();
            }
        });
        return true;
    }

    private async Task ReadOpenRooms()
    {
        // A failed reading keeps the old list and raises no event.
        if ((await _line.Rpc(Procedures.GetLobbyMatches)).Read<LobbyMatches>() is not { } lobby)
            return;
        _open = [.. lobby.Matches.Select(_line.ToLabel)];
        OnRoomListsRecived?.Invoke(GetCachedLobbyRoomsList());
    }

    private async Task ReadOwnRooms()
    {
        var reply = await _line.Rpc(Procedures.ListStorage, new StorageRequest(Collections.UserGames, _line.UserId));
        if (reply.Read<StorageList<MatchDataInUserGames>>() is not { } games)
            return;
        // Entries without a readable value are dropped. The list is stored before the event, so
        // listeners already find it in the cache.
        _own = [.. games.Objects.Select(game => game.Value).OfType<MatchDataInUserGames>().Select(ToSavedRoom)];
        OnUserRoomListReceived?.Invoke(GetCachedUserRoomsList());
    }

    /// <summary>
    /// Room and actor names come from other players, so they are cleaned here, before any window
    /// gets them.
    /// </summary>
    private SavedRoom_core ToSavedRoom(MatchDataInUserGames game) => new(
        game with
        {
            Label = game.Label with { Name = _line.Clean(game.Label.Name) },
            CurrentActors = [.. game.CurrentActors.Select(actor => actor with { ActorName = _line.Clean(actor.ActorName) })],
        },
        _line.Game.ReadRoomData(game.Label.CustomData));
}
