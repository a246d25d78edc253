namespace CoreOnline;

// Getting level with the server: on entering, after a broken line, and after any disagreement. It always ends in the server's save.
internal sealed partial class GameplaySystem_core
{
    private const int MostPauses = 5;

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
        var reply = await FetchSave(() => Patiently(join));
        if (!reply.IsOk || _own.Count == 0)
            return GetLevel(reply);

        var sending = SendOwnMoves();
        Sending = sending;
        reply = await sending;
        if (reply.IsUnanswered)
            return reply;
        _own.Clear();
        return GetLevel(await FetchSave(AskForState));
    }

    public void Forget()
    {
        _own.Clear();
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
        _own.Clear();
        _line.Start(async () =>
        {
            var reply = GetLevel(await FetchSave(AskForState));
            if (reply.IsOk)
                OnErrorDuringProceedingMoves?.Invoke(reason.Text);
            else if (!reply.IsUnanswered && reply.Code != Refusal.NotInRoom)
                _line.Break(); // coming back is the second try
        });
    }

    private Reply GetLevel(Reply fetched)
    {
        if (fetched.IsOk)
            _step = _line.IsConnected ? Step.Level : Step.Away;
        return fetched;
    }

    private Task<Reply> AskForState() => Patiently(() => _line.Send(_line.RoomId, RoomOpCode.GET_ROOM_STATE));

    private async Task<Reply> Patiently(Func<Task<Reply>> call)
    {
        var reply = await call();
        for (var pauses = 0; reply.Code == Refusal.TooFast && pauses < MostPauses; pauses++)
        {
            await _line.Wait(TimeSpan.FromSeconds(1));
            reply = await call();
        }

        return reply;
    }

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
        // Who is level has all that a save could tell, and perhaps own moves beyond it.
        if (_step != Step.CatchingUp && _models.Model is not null)
            return;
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
