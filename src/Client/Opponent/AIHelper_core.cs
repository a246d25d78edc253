namespace Client;

/// <summary>Tells that the move of a computer player is computed.</summary>
/// <param name="move">Null or without actions when the computation failed: ask again.</param>
public delegate void MoveReady(object sender, int playerId, MoveInfo_core? move);

/// <summary>Computes the moves of computer players, one at a time, while the screen goes on.</summary>
public abstract class AIHelper_core : Component
{
    /// <summary>Raised on the main thread, in a later frame than the request.</summary>
    public event MoveReady? OnAIPlayerTurnCalculationReady;

    /// <summary>True from a request until just before the event that answers it.</summary>
    public bool AiThreadRunning { get; protected set; }

    /// <summary>Ignored while a computation runs.</summary>
    public void RequestMoveInfoForPlayer(int playerId)
    {
        if (!AiThreadRunning)
            ProceedRequestMoveInfoForPlayer(playerId);
    }

    protected abstract void ProceedRequestMoveInfoForPlayer(int playerId);

    protected void RaiseCalculationReady(int playerId, MoveInfo_core? move) => OnAIPlayerTurnCalculationReady?.Invoke(this, playerId, move);
}
