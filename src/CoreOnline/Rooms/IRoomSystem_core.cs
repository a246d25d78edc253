namespace CoreOnline;

/// <summary>The room that the player is in.</summary>
public interface IRoomSystem_core
{
    event OnRoomJoinedEvent_core? OnJoinedToRoom;

    /// <summary>The server has given the seat that <see cref="JoinGame"/> asked for, and the actors show it.</summary>
    event SimpleOnlineEvent_core? OnJoinedGame;

    /// <summary>The online model is there, with its board.</summary>
    event SimpleOnlineEvent_core? OnGameHasStarted;

    event Action<IActorData_core>? OnOtherActorJoined;
    event Action<IActorData_core>? OnOtherActorLeft;
    event Action<IActorData_core, AbandonReason_core>? OnOtherActorAbandoned;

    /// <summary>Another user leads the room; told with his id.</summary>
    event Action<string>? OnMasterClientChanged;

    /// <summary>A message to the room was refused; with the key of the reason's text.</summary>
    event Action<string>? OnErrorOccured;

    IActorsSystem_core ActorsSystem { get; }
    IGameplaySystem_core GameplaySystem { get; }

    IRoomLabel_core? GetRoomLabel();

    /// <summary>Like the other counts, -1 outside a room.</summary>
    int GetNumberOfPlayersInRoom();
    int GetMaxNumberOfPlayersInRoom();
    int GetNumberOfAIPlayersInRoom();

    bool CanGameBeStarted();
    bool IsGameStartedInRoomProps();
    bool IsLiveGame();
    bool IsLocalPlayerMasterClient();
    TimeLimit GetTimeLimitInRoom();

    /// <summary>Asks for a seat. False, with nothing sent, for data that names no seat, team and hero.</summary>
    bool JoinGame(string? actorName, ActorCustomData_Core? customData);
}
