namespace CoreOnline;

/// <summary>Somebody in a room: a person with or without a seat, or a computer player.</summary>
public interface IActorData_core
{
    int ActorID { get; }
    string ActorName { get; }
    PlayerType PlayerType { get; }

    /// <summary>The player's id in the rules; -1 without a seat.</summary>
    int InGameID { get; }
    ActorCustomData_Core? ActorCustomData { get; }
}

/// <summary>Who is in the current room. Ids that don't exist are answered as -1.</summary>
public interface IActorsSystem_core
{
    /// <summary>The server has sent the room's state anew: somebody has come, gone or changed his seat.</summary>
    event SimpleOnlineEvent_core? OnActorsInRoomDataChanged;

    List<IActorData_core> GetActorsDataList();
    IActorData_core? GetLocalPlayerActorData();
    int GetLocalPlayerInGameId();
    int GetActorIdForInGameId(int inGameId);
    int GetActorIdForUserID(string? userId);

    bool IsLocalPlayerRoomOwner();
    bool IsRoomOwner(int actorId);
    bool IsPlayerWithIDLocal(int actorId);

    /// <summary>The actor's user is there now.</summary>
    bool IsActorInRoom(int actorId);

    /// <summary>The game goes on without the actor's user.</summary>
    bool HasLostSeat(int actorId);

    bool IsPlayerReady(int actorId);
    bool IsLocalPlayerReadyToPlay();

    /// <summary>Like the next two, for the room's owner only.</summary>
    bool AddAIPlayerToRoom(PlayerType playerType, string? name, ActorCustomData_Core? customData);

    bool ModifyAIPlayerInRoom(
        int actorId, string? name, PlayerType playerType, ActorCustomData_Core? customData, bool changeName, bool changeType,
        bool changeData);

    bool DeleteAIPlayer(int actorId);
}
