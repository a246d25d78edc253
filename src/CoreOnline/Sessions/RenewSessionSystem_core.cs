/*
 * Brings the player back after a lost connection. The Lost event of the line starts Renew, which
 * waits and calls TryOnce until one try settles the matter or the tries run out; TryOnce
 * reconnects through the authorization and then rejoins the room. IsTryingToRenewSession spans
 * both stages, so a line that breaks during the rejoin is left to the loop already running.
 */
namespace CoreOnline;

/// <summary>Tries three times to get back to where the player was. A server that restarts is the same as a line that breaks.</summary>
internal sealed class RenewSessionSystem_core : IRenewSessionSystem_core
{
    /// <summary>
    /// Each is multiplied by a random factor from 0.75 to 1.25, so the waits last 0.75 to 1.25,
    /// 3.75 to 6.25 and 11.25 to 18.75 seconds.
    /// </summary>
    private static readonly int[] SecondsBeforeTries = [1, 5, 15];

    private readonly ServerLine _line;
    private readonly AuthorizationSystem_core _authorization;
    private readonly RoomSystem_core _room;

    public RenewSessionSystem_core(ServerLine line, AuthorizationSystem_core authorization, RoomSystem_core room)
    {
        _line = line;
        _authorization = authorization;
        _room = room;
        line.Lost += () => line.Start(Renew);
        line.Ended += () => IsTryingToRenewSession = false;
        line.Connected += () => Failure = Refusal.None;
        room.Displaced += reason => FailToRejoin(line.Refuse(reason));
    }

    public event SimpleOnlineEvent_core? OnDisconnected;
    public event SimpleOnlineEvent_core? OnConnectionReestablished;
    public event SimpleOnlineFailureEvent_core? OnConnectionReestablishFailed;
    public event SimpleOnlineEvent_core? OnRejoinedToRoom;
    public event SimpleOnlineFailureEvent_core? OnRejoinedToRoomFailed;

    public bool IsTryingToRenewSession { get; private set; }
    public Refusal Failure { get; private set; }
    public bool IsOutOfTime => Failure == Refusal.GameStarted && _room.WasOutOfTime;
    public bool IsVersionRefused => Failure is Refusal.UpdateRequired or Refusal.OldServer;

    private async Task Renew()
    {
        if (IsTryingToRenewSession)
        {
            // It was back, and has broken again on the way into the room.
            OnDisconnected?.Invoke();
            return;
        }

        // Compared after each await: when it has changed, this run returns without ending the line
        // or reporting a failure.
        var epoch = _line.Epoch;
        IsTryingToRenewSession = true;
        Failure = Refusal.None;
        OnDisconnected?.Invoke();

        var reply = Reply.Done;
        foreach (var seconds in SecondsBeforeTries)
        {
            // After a restart the clients should not all come back in the same moment.
            await _line.Wait(TimeSpan.FromSeconds(seconds * (0.75 + (Random.Shared.NextDouble() / 2))));
            if (_line.Epoch != epoch)
                return;
            reply = await TryOnce();
            if (_line.Epoch != epoch || reply.IsOk)
                return;
            // With these answers the remaining waits are skipped; other refusals use up the tries.
            if (reply.Code is Refusal.WrongSignIn or Refusal.UpdateRequired or Refusal.OldServer or Refusal.WrongKey)
                break;
        }

        _line.End();
        // Set before the event, so that its handlers can already read why the way back failed.
        Failure = reply.Code;
        OnConnectionReestablishFailed?.Invoke(reply.Text);
    }

    /// <summary>Answers a refusal only where another try may help.</summary>
    private async Task<Reply> TryOnce()
    {
        // The line still stands when an earlier try connected but got no answer from the room;
        // then only the rejoin is repeated.
        var reply = _line.IsConnected ? Reply.Done : await _authorization.Reconnect();
        if (!reply.IsOk)
            return reply;
        var roomId = _line.RoomId;
        // Without a room the work is done here; with one the flag stays on until the rejoin is
        // settled.
        IsTryingToRenewSession = roomId != "";
        OnConnectionReestablished?.Invoke();
        if (roomId == "")
            return reply;

        reply = await _room.Rejoin();
        // The room may have changed during the await, and then the reply no longer concerns the
        // present one.
        var isStillThere = _line.RoomId == roomId;
        // Leaves the flag on and answers a refusal, so that Renew goes on to its next try.
        if (!_line.IsConnected || (reply.IsUnanswered && isStillThere))
            return _line.Refuse(Refusal.NoAnswer);
        IsTryingToRenewSession = false;
        if (isStillThere && !reply.IsOk)
        {
            // The room's refusal is final, but the connection stands. TryOnce therefore still
            // answers Done, and Renew does not end the session.
            _room.GiveUp(roomId);
            FailToRejoin(reply);
        }
        else if (isStillThere && !_line.IsLeaving)
        {
            OnRejoinedToRoom?.Invoke();
            _room.TellStart();
        }

        return Reply.Done;
    }

    private void FailToRejoin(Reply reply)
    {
        Failure = reply.Code;
        OnRejoinedToRoomFailed?.Invoke(reply.Text);
    }
}
