namespace Server;

// The running game: the players' moves, the server's own, and seats that are given up.
internal sealed partial class Room
{
    /// <summary>A move is stored once, under the room's next number. Whoever sends his own again hears that all is well.</summary>
    public async Task Move(Connection caller, MoveMessage move)
    {
        var actor = GetActorOf(caller);
        Refuse.If(_game is null, Refusal.GameNotRunning);
        if (move.Number != _moves)
        {
            var isRepeated = move.Number >= 0 && _services.Store.GetMoves(Id, move.Number, 1) is [var stored]
                && stored.SenderId == caller.UserId && stored.Data.AsSpan().SequenceEqual(move.Data);
            Refuse.Unless(isRepeated, Refusal.OutOfStep);
            return;
        }

        Refuse.If(_record.State == RoomLobbyState.GameEnded, Refusal.GameNotRunning);

        // Or a player could be first with the steps that follow by themselves on another's screen, which would be built anew each time.
        // After this refusal an honest device, which may have heard too late who is there, does the player's own steps again.
        Refuse.Unless(_asked is null || _asked.Contains(actor.Seat) || FindAsked() is null, Refusal.OutOfStep);
        var ruling = Referee.Judge(_game, move.Data, new MoveSender(actor.Seat, IsMaster: _present[0] == caller));
        Refuse.Unless(ruling.Verdict == Verdict.Taken, ruling.Verdict switch
        {
            Verdict.NotYours => Refusal.NotYourMove,
            Verdict.TooLong => Refusal.GameTooLong,
            _ => Refusal.IllegalMove,
        });
        Refuse.If(ruling.Game.Timeline.DoneActions.Count != move.Steps, Refusal.OutOfStep);
        await Keep(_record, ruling, move.Data, caller);
        if (FindSeatToHandOver() is not null)
            await Settle();
    }

    public async Task Abandon(Connection caller)
    {
        var present = FindPresent(caller.UserId);
        Refuse.If(present is null && _record.FindSeatOf(caller.UserId) is null, Refusal.NoSeat);
        await Remove(caller.UserId, AbandonReason_core.Surrender);
        if (present != caller)
            present?.Push(Id, RoomOpCode.DISPLACED); // his other device would wait in the room for ever
    }

    /// <summary>Takes a user out for good: his seat, if he has one, and the room, if it is his.</summary>
    public async Task Remove(string userId, AbandonReason_core reason)
    {
        if (_record.FindSeatOf(userId) is not { } actor)
        {
            await (FindPresent(userId) is { } present ? Leave(present) : Commit(_record.AfterLeaving(userId)));
            return;
        }

        await GiveUpSeat(actor);
        Push(RoomOpCode.ACTOR_ABANDONED, new ActorAbandoned(actor.ActorId, reason));
        PushState();
        await Settle();
    }

    /// <summary>Takes him out of the room, too. After the start his actor stays, for the computer to take over.</summary>
    private async Task GiveUpSeat(ActorInfo actor, params IEnumerable<NewsItem> news)
    {
        var next = _record.IsStarted ? _record.With(actor with { Abandoned = true }) : _record.Without(actor);
        await Commit(next.AfterLeaving(actor.UserId), news);
        if (FindPresent(actor.UserId) is { } connection)
            TakeOut(connection);
    }

    /// <summary>
    /// Does what follows from a change. If that can't be stored now, the change holds and the room's next waking does it.
    /// </summary>
    private Task Settle() => _services.Replies.To(async () =>
    {
        await HandOver();
        await Commit(_record);
    });

    /// <summary>The seat of the device that has to give the next step.</summary>
    private int? FindAsked() => _game is null ? null : GetDuties(_record).AnsweredBy(_game);

    private void NoteAsked()
    {
        if (FindAsked() is { } seat)
            _asked?.Add(seat);
    }

    /// <summary>Only while the game waits for that seat is it sure that nobody holds actions back, which a new step would spoil.</summary>
    private ActorInfo? FindSeatToHandOver() =>
        _game is not null && _record.Turn.Seat >= 0 && _record.Actors[_record.Turn.Seat] is { Abandoned: true } actor ? actor : null;

    private async Task HandOver()
    {
        if (_game is null || FindSeatToHandOver() is not { } actor)
            return;
        await MoveItself(_record.With(actor with { PlayerType = PlayerType.AIMedium }), Duties.HandOver(_game, actor.Seat));
        PushState();
    }

    private async Task MoveItself(RoomRecord next, byte[] data)
    {
        if (_game is not null && Referee.Replay(_game, data) is { Verdict: Verdict.Taken } ruling)
            await Keep(next, ruling, data, sender: null);
    }

    private async Task Keep(RoomRecord next, Ruling ruling, byte[] data, Connection? sender)
    {
        var move = new MoveMessage(_moves, ruling.PlayerId, data, ruling.Game.Timeline.DoneActions.Count);
        await Commit(new RoomChange(_record, next) { Moves = [new StoredMove(sender?.UserId, data)] }, ruling.Game);
        Push(RoomOpCode.MOVE, move, _present.Where(connection => connection != sender));
        if (_record.State == RoomLobbyState.GameEnded)
            PushState();
    }
}
