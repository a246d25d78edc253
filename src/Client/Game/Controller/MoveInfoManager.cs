namespace Client;

/// <summary>
/// The moves that were not made at this screen and wait to be played, first come first served.
/// In an online game also the batch: the actions of this screen that the server does not know yet.
/// </summary>
/// <param name="localPlayerId">Whose name a batch bears, whoever owns its actions.</param>
/// <param name="server">None in a local game.</param>
public sealed class MoveInfoManager(int localPlayerId = -1, IGameplaySystem_core? server = null)
{
    private readonly Queue<MoveInfo_core> _movesToProceed = new();

    /// <summary>Each has its place among the done steps: the rules put steps of their own between them.</summary>
    private readonly List<HeldStep> _movesToSend = [];

    private bool _isConfirming;

    /// <summary>A move could not be sent: the game on the screen is not the server's any more.</summary>
    public event Action? OnErrorOccured;

    public IReadOnlyList<HeldStep> HeldSteps => _movesToSend;

    /// <summary>The others have seen at least one of the waiting moves by now.</summary>
    public bool IsBehind => _movesToProceed.Count > 1;

    public bool AnyMovesToDoLeft() => _movesToProceed.Count > 0;

    public MoveInfoType_core PeekFirstMoveInfoType() =>
        _movesToProceed.TryPeek(out var move) ? move.MoveInfoType : MoveInfoType_core.Invalid;

    public MoveInfo_core? GetNextMoveToDo() => _movesToProceed.TryDequeue(out var move) ? move : null;

    public void AddMoveToQueue(MoveInfo_core moveInfo) => _movesToProceed.Enqueue(moveInfo);

    public bool HasLocalPlayerAnyMoveToSent() => _movesToSend.Count > 0;

    public MoveInfo_core GetMoveInfoToSend() =>
        new() { PlayerID = localPlayerId, Actions = _movesToSend.ConvertAll(held => held.Answer) };

    public void ClearPADsToSend() => _movesToSend.Clear();

    /// <summary>Whether the done step at this place is known to this screen alone, so that it may still be taken back.</summary>
    public bool IsHeldBack(int step) => server is null || (_movesToSend is [var first, ..] && first.Place <= step);

    /// <summary>After an undo: what is taken back is never sent.</summary>
    public void RemoveUndonePADs(int doneSteps) => _movesToSend.RemoveAll(held => held.Place >= doneSteps);

    /// <summary>The player has pressed a button for what he has chosen. So has he for all that follows, until he is asked again.</summary>
    public void Confirm()
    {
        for (var i = 0; i < _movesToSend.Count; i++)
            _movesToSend[i] = _movesToSend[i] with { IsConfirmed = true };
        _isConfirming = true;
    }

    public void AskAgain() => _isConfirming = false;

    /// <param name="step">The action's place among the done steps.</param>
    /// <param name="holdsBack">It may still be taken back, and nobody waits for it.</param>
    public void SendMoveIfNeeded(PerformedActionData_core pad, int step, PerformType_Core how, bool holdsBack)
    {
        _movesToSend.Add(new HeldStep(pad, step, how, _isConfirming));
        if (!holdsBack)
            SendCachedLocalPlayerMoveInfoIfNeeded();
    }

    /// <returns>False when the batch was refused. It stays here then.</returns>
    public bool SendCachedLocalPlayerMoveInfoIfNeeded()
    {
        if (_movesToSend.Count == 0)
            return true;
        if (!Send(GetMoveInfoToSend()))
            return false;
        ClearPADsToSend();
        return true;
    }

    /// <summary>For who leaves. What he hasn't confirmed is dropped: he will be asked again.</summary>
    public void SendConfirmed()
    {
        var confirmed = _movesToSend.FindLastIndex(held => held.IsConfirmed) + 1;
        _movesToSend.RemoveRange(confirmed, _movesToSend.Count - confirmed);
        if (_movesToSend.Count > 0 && !AnyMovesToDoLeft())
            server?.SendMoveInfo(GetMoveInfoToSend());
        ClearPADsToSend();
    }

    /// <summary>A computed move goes out whole, before it is played.</summary>
    /// <returns>False when it was refused.</returns>
    public bool SendAIMoves(MoveInfo_core moveInfo) =>
        server is null || moveInfo.Actions.Count == 0 || (SendCachedLocalPlayerMoveInfoIfNeeded() && Send(moveInfo));

    /// <summary>For a move that follows those that still wait to be played here.</summary>
    /// <returns>False when another device was first.</returns>
    public bool SendAhead(MoveInfo_core move)
    {
        if (server?.SendMoveInfo(move) != true)
            return false;
        AddMoveToQueue(move);
        return true;
    }

    // A move that waits to be played has answered the same question already.
    private bool Send(MoveInfo_core move)
    {
        DebugLogger_core.Log($"Starting sending moves... {string.Join(", ", move.Actions.Select(pad => pad.GetType().Name))}",
            DebugLogType.OnlineLogic);
        if (!AnyMovesToDoLeft() && server?.SendMoveInfo(move) == true)
            return true;
        DebugLogger_core.LogInfo("Błąd podczas wysyłania ruchów.");
        OnErrorOccured?.Invoke();
        return false;
    }
}
