namespace CoreOnline;

/// <summary>Keeps the online model equal to the server's game: own moves go out one at a time, those of others come in by number.</summary>
internal sealed partial class GameplaySystem_core : IGameplaySystem_core
{
    private const int MostFailures = 3;

    private readonly ServerLine _line;
    private readonly OnlineGameModelManager_core _models;

    /// <summary>Own moves that are in the online model, and that the server has not answered yet.</summary>
    private readonly Queue<MoveMessage> _own = [];

    /// <summary>Moves of others that nobody has been told yet, each with the model after it.</summary>
    private readonly Queue<(MoveInfo_core Move, GameModel_core After)> _held = [];
    private Action<int, MoveInfo_core>? _listeners;

    /// <summary>By game and player. They outlast the session.</summary>
    private readonly Dictionary<(string RoomId, int PlayerId), List<HeldStep>> _unsent = [];

    /// <summary>Whose moves are in the queue.</summary>
    private (string RoomId, int PlayerId) _sender;
    private TaskCompletionSource? _allSent;

    /// <summary>The count of steps before the first own move that is not answered.</summary>
    private int _answeredSteps;

    /// <summary>Own moves that came to nothing since the server has last taken one.</summary>
    private int _failures;

    /// <summary>The count of moves so far, the own and the held ones with them.</summary>
    private int _moves;

    /// <summary>The last warning, and the count of moves at that time. It outlasts a scene, and a visit to the lobby.</summary>
    private (string RoomId, int Moves, IReadOnlyList<int> Actors) _warning = ("", 0, []);

    /// <summary>A scene is being loaded from the online model. Whoever still listens belongs to the old one.</summary>
    private bool _isBetweenScenes;

    public GameplaySystem_core(ServerLine line)
    {
        _line = line;
        _models = new OnlineGameModelManager_core(line.Game);
        line.Lost += NoteLoss;
    }

    public event Action<int, MoveInfo_core>? OnOtherPlayerMadeMove
    {
        add
        {
            _listeners += value;
            _isBetweenScenes = false;
        }
        remove => _listeners -= value;
    }

    public event SimpleOnlineFailureEvent_core? OnErrorDuringProceedingMoves;
    public event Action<IReadOnlyList<int>>? OnActorsKickedOutOfARoom;
    public event Action<IReadOnlyList<int>, long>? OnTimeLimitWarningReceived;

    public bool IsInLastMinute => (_warning.RoomId, _warning.Moves) == (_line.RoomId, _moves)
        && _line.LocalActor is { } actor && _warning.Actors.Contains(actor.ActorId);

    public IOnlineGameModelManager_core OnlineGameModelManager => _models;

    private GameModel_core? Newest => _held.Count > 0 ? _held.Last().After : _models.Model;

    public void StartGameInCurrentRoom()
    {
        if (_line.IsOwner)
            _line.Tell(RoomOpCode.START_GAME);
        else
            DebugLogger_core.LogError("Nie mozna wystartowac gry. Obecny gracz nie jest room ownerem.");
    }

    public void LoadGameModelFromServer()
    {
        _models.Model = Newest;
        _held.Clear();
        _isBetweenScenes = true;
    }

    public void KeepUnsentSteps(string roomId, int playerId, IEnumerable<HeldStep> steps) =>
        _unsent[(roomId, playerId)] = [.. _unsent.GetValueOrDefault((roomId, playerId), []), .. steps];

    public IReadOnlyList<HeldStep> TakeUnsentSteps(string roomId, int playerId, out bool isHopeless)
    {
        isHopeless = _failures > MostFailures;

        // This device's model still has what the server has refused. The server's is on its way, and another scene follows it.
        if (_step == Step.CatchingUp)
            return [];
        return _unsent.Remove((roomId, playerId), out var steps) ? steps : [];
    }

    public bool SendMoveInfo(MoveInfo_core? move)
    {
        var isQueued = TryQueue(move);
        if (!isQueued)
            _failures++;
        return isQueued;
    }

    /// <summary>It outlasts a line that breaks and is mended.</summary>
    public Task WaitForOwnMoves() =>
        _own.Count == 0 ? Task.CompletedTask : (_allSent ??= new(TaskCreationOptions.RunContinuationsAsynchronously)).Task;

    public void MakeAllCachedMoveInfosIfNeeded()
    {
        _isBetweenScenes = false;
        TellHeldMoves();
    }

    public void DebugLog()
    {
        var actors = _line.Room?.Actors ?? [];
        string[] lines =
        [
            "in game ids: ", .. actors.Select(actor => $"actor id: {actor.ActorId}, in game id: {actor.Seat}"), "",
            "playersOrder", .. actors.Where(actor => actor.Seat >= 0).Select(actor => $"order: {actor.Seat}, actor id: {actor.ActorId}"),
        ];
        DebugLogger_core.LogInfo(string.Join('\n', lines));
    }

    /// <param name="roomId">May be a room that is still being entered.</param>
    public void Receive(string roomId, RoomOpCode code, string json)
    {
        switch (code)
        {
            case RoomOpCode.MOVE:
                Take(Wire.Read<MoveMessage>(json));
                break;
            case RoomOpCode.SAVE:
                Take(Wire.Read<SaveMessage>(json));
                break;
            case RoomOpCode.TIME_WARNING when Wire.Read<TimeNotice>(json) is { } notice:
                // Who comes back is told again, and may know it.
                var isKnown = IsInLastMinute;
                _warning = (roomId, _moves, notice.ActorIds);
                if (!isKnown)
                    OnTimeLimitWarningReceived?.Invoke(notice.ActorIds, notice.Timestamp);
                break;
            case RoomOpCode.KICKED when Wire.Read<TimeNotice>(json) is { } notice:
                OnActorsKickedOutOfARoom?.Invoke(notice.ActorIds);
                break;
        }
    }

    private bool TryQueue(MoveInfo_core? move)
    {
        if (move is null || _models.Model is not { } model || _held.Count > 0 || _step == Step.CatchingUp
            || _line.LocalActor is not { Abandoned: false } actor)
            return false;
        var data = _line.Game.WriteMove(move);
        if (_line.Game.Judge(model, data, actor.Seat, _line.IsMaster) is not { } after)
            return false;

        if (_own.Count == 0)
            _answeredSteps = model.Timeline.DoneActions.Count;
        _sender = (_line.RoomId, actor.Seat);
        _models.Model = after;
        _own.Enqueue(new MoveMessage(_moves++, move.PlayerID, data, after.Timeline.DoneActions.Count));
        if (_step == Step.Level && _own.Count == 1)
            _line.Start(SendOrCatchUp);
        return true;
    }

    private void Take(MoveMessage? message)
    {
        if (message?.Number == _moves && Newest is { } model && _line.Game.Replay(model, message.Data) is { } after
            && after.Timeline.DoneActions.Count == message.Steps && _line.Game.ReadMove(message.Data) is { } move)
        {
            _moves++;
            _held.Enqueue((move, after));
            TellHeldMoves();
        }
        else
        {
            CatchUp(_line.Refuse(Refusal.OutOfStep));
        }
    }

    private void TellHeldMoves()
    {
        while (_listeners is not null && !_isBetweenScenes && _step != Step.CatchingUp && _held.TryDequeue(out var held))
        {
            _models.Model = held.After;
            _listeners(held.Move.PlayerID, held.Move);
        }
    }

    private async Task SendOrCatchUp()
    {
        if (await SendOwnMoves() is { IsOk: false, IsUnanswered: false } refusal)
            CatchUp(refusal);
    }

    /// <summary>A move stays in the queue until it is answered; the server takes it only once, however often it is sent.</summary>
    private async Task<Reply> SendOwnMoves()
    {
        var roomId = _line.RoomId;
        while (_own.TryPeek(out var move))
        {
            var reply = await _line.Patiently(() => _line.Send(roomId, RoomOpCode.MOVE, move));
            if (!_own.TryPeek(out var first) || !ReferenceEquals(first, move))
                return Reply.Done; // the queue was dropped meanwhile
            if (!reply.IsOk)
                return reply;
            _answeredSteps = _own.Dequeue().Steps;
            _failures = 0;
        }

        DropOwnMoves();
        return Reply.Done;
    }

    /// <summary>After a refusal. Where only the game has moved on, the player's steps may still fit it.</summary>
    private void GiveUpOwnMoves(Reply reason)
    {
        _failures++;
        if (reason.Code == Refusal.OutOfStep)
            KeepOwnMoves();
        DropOwnMoves();
    }

    private void KeepOwnMoves()
    {
        if (_own.Count > 0)
            KeepUnsentSteps(_sender.RoomId, _sender.PlayerId, _own.Where(move => move.PlayerId == _sender.PlayerId)
                .SelectMany(move => _line.Game.ReadMove(move.Data)?.Actions ?? [])
                .Select(answer => new HeldStep(answer, _answeredSteps, PerformType_Core.Manually, IsConfirmed: true)));
    }

    private void DropOwnMoves()
    {
        _own.Clear();
        _allSent?.SetResult();
        _allSent = null;
    }
}
