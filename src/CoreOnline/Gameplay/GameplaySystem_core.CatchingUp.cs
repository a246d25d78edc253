namespace CoreOnline;

// Getting level with the server: on entering, after a broken line, and after any disagreement. It always ends in the server's save.
internal sealed partial class GameplaySystem_core
{
    private Step _step;
    private TaskCompletionSource<Reply>? _nextSave;

    private enum Step
    {
        Level,

        /// <summary>The line is broken. Own moves are queued, and sent on the return.</summary>
        Away,

        /// <summary>The model is about to be replaced, so no move is taken or told.</summary>
        CatchingUp,
    }

    public async Task<Reply> Enter(Func<Task<Reply>> join)
    {
        _step = Step.CatchingUp;
        return GetLevel(await FetchSave(join));
    }

    public async Task<Reply> Return(Func<Task<Reply>> join)
    {
        _step = Step.CatchingUp;
        var reply = await FetchSave(() => _line.Patiently(join));
        if (!reply.IsOk || _own.Count == 0)
            return GetLevel(reply);

        // A sending that began before the loss may still take moves out of the queue, and end in the middle of it.
        do
            reply = await SendOwnMoves();
        while (reply.IsOk && _own.Count > 0);
        if (reply.IsUnanswered)
            return reply;
        if (!reply.IsOk)
            GiveUpOwnMoves(reply);
        return GetLevel(await FetchSave(AskForState));
    }

    public void Forget()
    {
        KeepOwnMoves();
        DropOwnMoves();
        _held.Clear();
        _models.Model = null;
        _moves = 0;
        _step = Step.Level;
        EndWaitForSave(Refusal.NotConnected);
    }

    private void NoteLoss()
    {
        if (_step == Step.Level)
            _step = Step.Away;
        EndWaitForSave(Refusal.NoAnswer);
    }

    private void CatchUp(Reply reason)
    {
        if (_step != Step.Level)
            return;
        _step = Step.CatchingUp;
        GiveUpOwnMoves(reason);
        _line.Start(async () =>
        {
            var reply = GetLevel(await FetchSave(AskForState));
            if (_line.IsLeaving)
                return;
            if (reply.IsOk)
                OnErrorDuringProceedingMoves?.Invoke(reason.Text);
            else if (!reply.IsUnanswered && reply.Code is not (Refusal.NotInRoom or Refusal.NoSuchRoom))
                _line.Break(); // coming back is the second try
        });
    }

    private Reply GetLevel(Reply fetched)
    {
        if (fetched.IsOk)
            _step = _line.IsConnected ? Step.Level : Step.Away;
        return fetched;
    }

    private Task<Reply> AskForState() => _line.Patiently(() => _line.Send(_line.RoomId, RoomOpCode.GET_ROOM_STATE));

    /// <summary>The save comes as a push, before or after the answer to the call that asks for it.</summary>
    private async Task<Reply> FetchSave(Func<Task<Reply>> ask)
    {
        var save = (_nextSave = new TaskCompletionSource<Reply>()).Task;
        var reply = await ask();
        if (!reply.IsOk)
            return reply;
        if (save.IsCompleted)
            return await save;
        var first = Task.WhenAny(save, _line.Wait(Protocol.CallTime));
        _line.Expect(first);
        if (await first == save)
            return await save;
        _line.Break();
        return _line.Refuse(Refusal.NoAnswer);
    }

    private void Take(SaveMessage? message)
    {
        if (_step != Step.CatchingUp && _models.Model is not null)
        {
            // Who is level has all that a save could tell, unless what he took for his save was left over from his last visit.
            if (message?.Moves > _moves)
                CatchUp(_line.Refuse(Refusal.OutOfStep));
            return;
        }

        _held.Clear();
        _isBetweenScenes = true;
        _moves = message?.Moves ?? 0;
        _models.Model = message is null or { Save: "" } ? null : ReadSave(message.Save);
        EndWaitForSave(message?.Save == "" || _models.Model is not null ? Refusal.None : Refusal.BadAnswer);
    }

    private GameModel_core? ReadSave(string zipped)
    {
        try
        {
            return _line.Game.ReadModel(StringZipper_core.Unzip(Convert.FromBase64String(zipped)));
        }
        catch (Exception e) when (e is FormatException or InvalidDataException)
        {
            return null;
        }
    }

    private void EndWaitForSave(Refusal outcome)
    {
        var waiting = _nextSave;
        _nextSave = null;
        waiting?.SetResult(_line.Refuse(outcome));
    }
}
