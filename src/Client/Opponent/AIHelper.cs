using System.Diagnostics;
using Orvane.AI;

namespace Client;

/// <summary>Runs the computer opponent on a worker thread, and asks for help when it fails again and again.</summary>
public sealed class AIHelper : AIHelper_core
{
    private const int FailedAttemptsToUndoGameModel = 3;
    private const int FailedAttemptsToReloadGame = 6;

    private int _failedAttempts;
    private Action? _cancel;

    /// <summary>Raised in place of the result when the third computation in a row has failed.</summary>
    public event Action? OnUndoGameModelToLegalAIStateRequested;

    /// <summary>Raised in place of the result when the sixth computation in a row has failed.</summary>
    public event Action? OnReloadGameplaySceneRequested;

    /// <summary>
    /// The frame after a request waits for the search and delivers it, so the number of frames doesn't depend on the machine.
    /// On by itself without a window.
    /// </summary>
    public bool WaitsForSearch { get; set; } = EngineHost.IsHeadless;

    /// <summary>Drops the computation that runs; no event follows it.</summary>
    public void CancelCalculation()
    {
        _cancel?.Invoke();
        _cancel = null;
        StopAll();
        AiThreadRunning = false;
    }

    /// <param name="game">It may be further on than the one on the screen.</param>
    public void RequestMoveInfoForPlayer(int playerId, GameModel game)
    {
        if (!IsOn || AiThreadRunning)
            return;
        var strength = game.GetPlayerType(playerId);
        var request = new AIAlghoritmerFasada(game) { Searched = search => LogSearch(strength, search) };
        Start(CalculateAIMove(playerId, request, game.GetExpected(playerId)?.GetType().Name));
    }

    protected override void BecameInactive() => CancelCalculation();

    protected override void ProceedRequestMoveInfoForPlayer(int playerId)
    {
        if (GameModel.Instance is { } game)
            RequestMoveInfoForPlayer(playerId, game);
    }

    private static void LogSearch(PlayerType strength, AIAlghoritmerSkirmora search) =>
        DebugLogger_core.Log($"!!!!!!|{strength} {search.Weights.Name}|{search.MainAIID}<<{search}!!!!!!", DebugLogType.AI);

    private static MoveInfo_core? GetMove(int playerId, AIAlghoritmerFasada request, string? question, CancellationToken cancel)
    {
        try
        {
            var computed = request.ComputeMove(playerId, cancel);
            if (computed.Fault is { } fault)
                DebugLogger_core.LogWarning($"AI ERROR \n MESSAGE: {fault.Message}\n StackTrace: {fault.StackTrace}\n ToString: {fault}");
            if (computed.Fallback >= Fallback.LastResort)
                DebugLogger_core.LogInfo(question is null ? "LAST RESORT. " : $"LAST RESORT. Expected: {question}");
            return computed.Move;
        }
        catch (OperationCanceledException)
        {
            return null;
        }
        catch (Exception fault)
        {
            DebugLogger_core.LogError(fault.ToString());
            return null;
        }
    }

    private Routine CalculateAIMove(int playerId, AIAlghoritmerFasada request, string? question)
    {
        using var cancellation = new CancellationTokenSource();
        var cancel = cancellation.Token;
        var stopWatch = Stopwatch.StartNew();
        _cancel = cancellation.Cancel;
        AiThreadRunning = true;
        var work = Task.Factory.StartNew(
            () => GetMove(playerId, request, question, cancel),
            CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default);
        try
        {
            do
                yield return Wait.NextFrame;
            while (!WaitsForSearch && !work.IsCompleted);
            work.Wait(CancellationToken.None);
        }
        finally
        {
            cancellation.Cancel();
            _cancel = null;
            AiThreadRunning = false;
        }

        DebugLogger_core.Log($"Symulacja trwała {stopWatch.Elapsed.TotalSeconds}", DebugLogType.AI);
        Deliver(playerId, work.Result);
    }

    private void Deliver(int playerId, MoveInfo_core? move)
    {
        _failedAttempts = move is { Actions.Count: > 0 } ? 0 : _failedAttempts + 1;
        if (_failedAttempts > 0)
        {
            DebugLogger_core.LogWarning(
                $"AI nie potrafiło sensownie odpowiedzieć na ruch. Zwiększanie licznika nieudanych prób na {_failedAttempts}");
        }

        if (_failedAttempts >= FailedAttemptsToReloadGame)
        {
            DebugLogger_core.LogWarning($"AI nie potrafi odpowiedzieć na ruch {_failedAttempts} raz z rzędu. Request przeładowania gry.");
            _failedAttempts = 0;
            OnReloadGameplaySceneRequested?.Invoke();
        }
        else if (_failedAttempts == FailedAttemptsToUndoGameModel)
        {
            DebugLogger_core.LogWarning($"AI nie potrafi odpowiedzieć na ruch {_failedAttempts} raz z rzędu. Request cofnięcia stanu gry.");
            OnUndoGameModelToLegalAIStateRequested?.Invoke();
        }
        else
        {
            RaiseCalculationReady(playerId, move);
        }
    }
}
