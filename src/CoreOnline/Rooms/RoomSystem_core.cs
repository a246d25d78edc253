using System.Text.Json;

namespace CoreOnline;

/// <summary>Follows the room through the server's pushes, and finds its events by comparing each state with the one before.</summary>
internal sealed class RoomSystem_core : IRoomSystem_core
{
    private readonly ServerLine _line;
    private readonly ActorsSystem_core _actors;
    private readonly GameplaySystem_core _gameplay;

    /// <summary>The room that is being entered: its pushes may come before the answer.</summary>
    private string? _entering;
    private string? _password;
    private bool _knowsOfStart;

    /// <summary>The server has given a seat, and the state that shows it is still on its way.</summary>
    private bool _isSeatDue;

    public RoomSystem_core(ServerLine line)
    {
        _line = line;
        _actors = line.Game.CreateActorsSystem(line);
        _gameplay = new GameplaySystem_core(line);
        line.Pushed += Receive;
        line.Ended += Forget;
        line.Refused += refusal => OnErrorOccured?.Invoke(Reply.KeyOf(refusal.Code));
    }

    public event OnRoomJoinedEvent_core? OnJoinedToRoom;
    public event SimpleOnlineEvent_core? OnJoinedGame;
    public event SimpleOnlineEvent_core? OnGameHasStarted;
    public event Action<IActorData_core>? OnOtherActorJoined;
    public event Action<IActorData_core>? OnOtherActorLeft;
    public event Action<IActorData_core, AbandonReason_core>? OnOtherActorAbandoned;
    public event Action<string>? OnMasterClientChanged;
    public event Action<string>? OnErrorOccured;

    /// <summary>The server has put this client out of the room.</summary>
    public event Action<Refusal>? Displaced;

    /// <summary>When a running game was last found closed: the player had lost his seat there because his time was up.</summary>
    public bool WasOutOfTime { get; private set; }

    public IActorsSystem_core ActorsSystem => _actors;
    public IGameplaySystem_core GameplaySystem => _gameplay;

    public IRoomLabel_core? GetRoomLabel() => _line.Room is { } room ? _line.ToLabel(room.Label) : null;

    public int GetNumberOfPlayersInRoom() => _line.Room?.Actors.Count(actor => actor.Seat >= 0) ?? -1;

    public int GetMaxNumberOfPlayersInRoom() => _line.Room?.Label.MaxPlayers ?? -1;

    public int GetNumberOfAIPlayersInRoom() => _line.Room?.Actors.Count(actor => actor.PlayerType.IsAI()) ?? -1;

    public bool CanGameBeStarted() =>
        _line.IsConnectedAndInRoom && _line.Room is { Label.IsStarted: false } room && GetNumberOfPlayersInRoom() == room.Label.MaxPlayers
        && _actors.AreAllPlayersReadyToPlay();

    public bool IsGameStartedInRoomProps() => _line.IsConnectedAndInRoom && _line.Room is { Label.IsStarted: true };

    public bool IsLiveGame() => GetTimeLimitInRoom() == LiveGame.Limit;

    public bool IsLocalPlayerMasterClient() => _line.IsConnected && _line.IsMaster;

    public TimeLimit GetTimeLimitInRoom() => _line.Room?.Label.TimeLimit ?? TimeLimit.NoLimit;

    public bool JoinGame(string? actorName, ActorCustomData_Core? customData)
    {
        if (string.IsNullOrEmpty(actorName) || _line.Room is not { } room || !_line.Game.IsSeated(customData, room.Label.MaxPlayers))
            return false;
        _line.Tell(RoomOpCode.JOIN_GAME, new JoinGameOpData(actorName, ToJson(customData)), () =>
        {
            _isSeatDue = true;
            TellSeat();
        });
        return true;
    }

    public static JsonElement? ToJson(ActorCustomData_Core? data) =>
        data is null ? null : JsonSerializer.SerializeToElement(data, data.GetType(), Wire.Options);

    public Task WaitForOwnMoves() => _gameplay.WaitForOwnMoves();

    /// <summary>Without an answer the player is out all the same: the server sees the line go.</summary>
    public Task TellLeaving(string roomId) => _line.Patiently(() => _line.Ask(client => client.Leave(roomId)));

    /// <summary>After a way in that has failed half way. The server must not count on this device, as its master client least.</summary>
    public void GiveUp(string roomId)
    {
        Forget();
        _line.Start(() => _line.Ask(client => client.Leave(roomId)));
    }

    /// <summary>Ends when the room's state and save are there.</summary>
    public async Task<Reply> Enter(string roomId, string? password)
    {
        Forget();
        _entering = roomId;
        var reply = await _gameplay.Enter(() => Join(roomId, password));
        if (!reply.IsOk || _line.Room is not { } room)
        {
            GiveUp(roomId);
            return reply.IsOk ? _line.Refuse(Refusal.Displaced) : reply;
        }

        _entering = null;
        _password = password;
        _knowsOfStart = room.Label.IsStarted;
        _line.RoomId = roomId;
        OnJoinedToRoom?.Invoke(roomId);
        return reply;
    }

    public Task<Reply> Rejoin()
    {
        var roomId = _line.RoomId;
        return _gameplay.Return(() => Join(roomId, _password));
    }

    /// <summary>Once for a game; also for one that has started while the line was broken.</summary>
    public void TellStart()
    {
        if (_knowsOfStart || !IsGameStartedInRoomProps())
            return;
        _knowsOfStart = true;
        OnGameHasStarted?.Invoke();
    }

    /// <summary>
    /// A running game is closed to all who have no seat. Who has lost his because his time was up is told so, in the words of the room's
    /// news.
    /// </summary>
    public async Task<Reply> Explain(Reply refusal, string roomId)
    {
        if (refusal.Code != Refusal.GameStarted)
            return refusal;
        var list = (await _line.Rpc(Procedures.GetNotifications)).Read<NewsList>();
        var news = list?.Notifications.LastOrDefault(news => news.MatchId == roomId && news.Type == PushNotificationType.TimeOver);
        WasOutOfTime = news is not null;
        return news is null ? refusal : refusal with { Text = _line.Clean(news.Message) };
    }

    public void Forget()
    {
        _entering = null;
        _password = null;
        _isSeatDue = false;
        _line.IsLeaving = false;
        _line.RoomId = "";
        _line.Room = null;
        _gameplay.Forget();
    }

    private async Task<Reply> Join(string roomId, string? password) =>
        await Explain(await _line.Ask(client => client.Join(roomId, password)), roomId);

    private void Receive(string roomId, RoomOpCode code, string json)
    {
        if (roomId == "" || roomId != (_entering ?? _line.RoomId))
            return;
        switch (code)
        {
            case RoomOpCode.ROOM_STATE when Wire.Read<RoomState>(json) is { } state:
                var before = _line.Room;
                _line.Room = state;
                if (before is not null && _entering is null)
                    TellChanges(before, state);
                TellSeat();
                break;
            case RoomOpCode.GAME_STARTED:
                TellStart();
                break;
            case RoomOpCode.ACTOR_ABANDONED when Wire.Read<ActorAbandoned>(json) is { } gone && _actors.Find(gone.ActorId) is { } actor:
                OnOtherActorAbandoned?.Invoke(_actors.ToData(actor), gone.Reason);
                break;
            case RoomOpCode.DISPLACED when _entering is null:
                // Games start without those who have taken no seat.
                var reason = IsGameStartedInRoomProps() && _line.LocalActor is null ? Refusal.GameStarted : Refusal.Displaced;
                Forget();
                Displaced?.Invoke(reason);
                break;
            case RoomOpCode.DISPLACED:
                _line.Room = null; // if it is about his last visit, the state of this one follows
                break;
            default:
                _gameplay.Receive(roomId, code, json);
                break;
        }
    }

    private void TellSeat()
    {
        if (!_isSeatDue || _line.LocalActor is not { Seat: >= 0 })
            return;
        _isSeatDue = false;
        OnJoinedGame?.Invoke();
    }

    private void TellChanges(RoomState before, RoomState now)
    {
        if (now.MasterId != before.MasterId)
            OnMasterClientChanged?.Invoke(now.MasterId);
        foreach (var actor in GetPresentOnlyIn(now, before))
            OnOtherActorJoined?.Invoke(actor);
        foreach (var actor in GetPresentOnlyIn(before, now))
            OnOtherActorLeft?.Invoke(actor);
        _actors.TellChange();
    }

    private IEnumerable<IActorData_core> GetPresentOnlyIn(RoomState one, RoomState other) => one.Actors
        .Where(actor => actor.UserId != _line.UserId && one.Present.Contains(actor.UserId) && !other.Present.Contains(actor.UserId))
        .Select(_actors.ToData);
}
