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

        if (_game is not null && RoomClock.IsDue(_record.LookAt, now))
            await LookAtStalledStep(_game, now);
        if (_game is not null && RoomClock.IsDue(RoomClock.GetNextAlarm(_record), now))
            await RaiseAlarm(_record.Actors[_record.WaitingFor], now);
        await HandOver();
        await Commit(_record);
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
            TakeOut(master);
            _present.Add(master);
            PushState();
        }

        await Commit(_record with { LookAt = 0 });
    }

    private async Task RaiseAlarm(ActorInfo late, long now)
    {
        var notice = new TimeNotice([late.ActorId], _services.GameClock.Show(_record.Deadline));
        if (now < _record.Deadline - Clock.Minute)
        {
            await Commit(_record with { Warned = Warning.LastHour }, NewsFor(late.UserId, PushNotificationType.TimeRunning));
        }
        else if (now < _record.Deadline)
        {
            await Commit(_record with { Warned = Warning.LastMinute }, NewsFor(late.UserId, PushNotificationType.TimeForMoveAllmostOver));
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
