namespace CoreOnline;

/// <summary>Sends and receives the moves of the current room's game.</summary>
public interface IGameplaySystem_core
{
    /// <summary>With the player's in-game id, in the server's order. The move is in the online model already.</summary>
    event Action<int, MoveInfo_core>? OnOtherPlayerMadeMove;

    /// <summary>This device was out of step. The online model is the server's again, and the scene must be loaded from it.</summary>
    event SimpleOnlineFailureEvent_core? OnErrorDuringProceedingMoves;
    event Action<IReadOnlyList<int>>? OnActorsKickedOutOfARoom;

    /// <summary>With the actors' ids and the time at which theirs runs out.</summary>
    event Action<IReadOnlyList<int>, long>? OnTimeLimitWarningReceived;

    /// <summary>The player was warned, and nobody has moved since.</summary>
    bool IsInLastMinute { get; }

    IOnlineGameModelManager_core OnlineGameModelManager { get; }

    /// <summary>For the room's owner. The server builds the game; <see cref="IRoomSystem_core.OnGameHasStarted"/> follows.</summary>
    void StartGameInCurrentRoom();

    /// <summary>Leaves the server's last save with every later move in the online model.</summary>
    void LoadGameModelFromServer();

    /// <summary>Applies the move to the online model and queues it. False when this device may not make it now.</summary>
    bool SendMoveInfo(MoveInfo_core? move);

    /// <summary>Ends when each own move is answered or given up.</summary>
    Task WaitForOwnMoves();

    /// <summary>Raises the moves that arrived while nobody listened.</summary>
    void MakeAllCachedMoveInfosIfNeeded();

    /// <summary>Takes care of steps that the server doesn't have, until the player is back in that game.</summary>
    void KeepUnsentSteps(string roomId, int playerId, IEnumerable<HeldStep> steps);

    /// <summary>
    /// Gives them back, after own moves that never reached the server, or were refused because the game had moved on.
    /// </summary>
    /// <param name="isHopeless">They have been tried again and again, and the server has taken nothing since.</param>
    IReadOnlyList<HeldStep> TakeUnsentSteps(string roomId, int playerId, out bool isHopeless);

    void DebugLog();
}

/// <summary>Holds the game as the server will have it. The game on screen is a copy that may be ahead or behind.</summary>
public interface IOnlineGameModelManager_core
{
    GameModel_core? GetOnlineGameModelCopy();
    bool IsGameEndedInGameModel();
}
