/*
 * Does what has fallen due when the room is woken: deletes it, frees seats, gets a stalled game
 * going or warns and removes a late player. Wake goes through these in a fixed order, and each
 * step reads the record that the one before has committed. Its last commit has RoomClock plan the
 * next waking.
 */
namespace Server;

// What happens when a time of the room has come.
internal sealed partial class Room
{
    public async Task Wake()
    {
        var now = Now;
        if (RoomClock.IsDue(_record.Expiry, now) || (RoomClock.IsDue(_record.EmptyUntil, now) && !IsVisited))
        {
            await Delete();
            return;
        }

        if (!_record.IsStarted && RoomClock.IsDue(_record.LookAt, now))
            await FreeSeats(now);
        if (_game is not null && RoomClock.IsDue(_record.LookAt, now))
            await LookAtStalledStep(_game, now);
        // A step given just above has already set a new turn, so its player isn't blamed for the
        // old deadline. A deadline exists only for a real seat, which keeps the index valid.
        if (_game is not null && RoomClock.IsDue(RoomClock.GetNextAlarm(_record), now))
            await RaiseAlarm(_record.Actors[_record.Turn.Seat], now);
        await HandOver();
        await Commit(_record);
    }

    /// <summary>The host's own seat stays, since the room waits for him. Who had been invited is so again, and finds back.</summary>
    private async Task FreeSeats(long now)
    {
        var next = _record;
        foreach (var person in _record.Joined.Where(IsLongGone))
        {
            next = next.Without(person);
            if (next.GetInvitationOf(person.UserId) == InvitationState.Accepted)
                next = next.With(new Invitation(person.UserId, InvitationState.Sent));
        }

        // With 0 the time is planned anew: if somebody else has been away for only 2 minutes, the
        // next look comes in 5.
        await Commit(next with { LookAt = 0 });
        PushState();

        // Who hasn't been seen since the room was loaded counts as having left at 0, so he is long
        // gone.
        bool IsLongGone(ActorInfo person) =>
            FindPresent(person.UserId) is null && now - _leftAt.GetValueOrDefault(person.UserId) >= RoomClock.SeatLife;
    }

    private async Task LookAtStalledStep(GameModel game, long now)
    {
        var duties = GetDuties(_record);
        if (duties.GetOrphanedSteps(game) is { } steps)
        {
            await MoveItself(_record, steps);
        }
        else if (duties.WaitsFor(game) is null && _present is [var master, _, ..] && now - _owedSince >= RoomClock.MastersTime)
        {
            // The master goes to the end, [A, B, C] becoming [B, C, A], and TakeOut restarts
            // _owedSince, so B gets his full time.
            TakeOut(master);
            _present.Add(master);
            PushState();
        }

        await Commit(_record with { LookAt = 0 });
    }

    private TimeNotice GetTimeNotice(ActorInfo late) => new([late.ActorId], _services.GameClock.Show(_record.Turn.Deadline));

    private RoomRecord WithWarning(Warning warning) => _record with { Turn = _record.Turn with { Warned = warning } };

    private async Task RaiseAlarm(ActorInfo late, long now)
    {
        var notice = GetTimeNotice(late);
        // The time left decides, not the last warning: a room woken 30 seconds before the deadline
        // goes straight to the last minute.
        if (now < _record.Turn.Deadline - Clock.Minute)
        {
            await Commit(WithWarning(Warning.LastHour), NewsFor(late.UserId, PushNotificationType.TimeRunning));
        }
        else if (now < _record.Turn.Deadline)
        {
            // Who is here is warned on his screen.
            await Commit(WithWarning(Warning.LastMinute), NewsForAbsent([late], PushNotificationType.TimeForMoveAllmostOver));
            Push(RoomOpCode.TIME_WARNING, notice);
        }
        else
        {
            // He hears first that he is not the master client, which would ignore its own removal.
            List<Connection> witnesses = [.. _present];
            await GiveUpSeat(late, NewsFor(late.UserId, PushNotificationType.TimeOver));
            PushState(witnesses);
            Push(RoomOpCode.KICKED, notice, witnesses);
            Push(RoomOpCode.ACTOR_ABANDONED, new ActorAbandoned(late.ActorId, AbandonReason_core.TimeLimitExceeded));
        }
    }
}
