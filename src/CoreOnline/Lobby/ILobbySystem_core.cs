namespace CoreOnline;

/// <summary>Which window has started the join that is running.</summary>
public enum JoinRoomTriggerType { Invalid, Lobby, Chat }

/// <summary>Lists the rooms, makes them, and leads into and out of them.</summary>
public interface ILobbySystem_core
{
    /// <summary>The open rooms without the player's own, after each reading.</summary>
    event Action<List<IRoomLabel_core>>? OnRoomListsRecived;

    /// <summary>The rooms in which the player has a seat, after each reading.</summary>
    event Action<List<ISavedRoom_core>>? OnUserRoomListReceived;

    /// <summary><see cref="JoinRefusal"/> has the reason.</summary>
    event SimpleOnlineFailureEvent_core? OnJoinedError;
    event SimpleOnlineFailureEvent_core? OnRoomCreationFailed;
    event Action<string>? OnRoomCreated;
    event Action<string>? OnRoomLeft;

    /// <summary><see cref="OnRoomLeft"/> follows when it was the current room.</summary>
    event Action<string>? OnRoomAbandoned;

    /// <summary>Empty outside a room.</summary>
    string CurrentRoomID { get; }
    bool IsInRoom { get; }

    /// <summary>Why the last room that refused the player did so.</summary>
    Refusal JoinRefusal { get; }

    /// <summary>Kept for the windows; the system never changes it.</summary>
    JoinRoomTriggerType JoinRoomTriggerType { get; set; }
    bool IsUserRoomsInitialBroadcastCompleted { get; }

    /// <summary>Reads both lists now. They are also read every twelve seconds.</summary>
    void RefreshLobbyLoop();

    List<IRoomLabel_core> GetCachedLobbyRoomsList();

    List<ISavedRoom_core> GetCachedUserRoomsList();

    int GetUserRoomsCount();

    bool IsRoomWithIdUserRoom(string? roomId, [NotNullWhen(true)] out IRoomLabel_core? label);

    bool DoesRoomWithIdExistAndIsOpenGame(string? roomId, [NotNullWhen(true)] out IRoomLabel_core? label);

    /// <summary>Why there is no way into a room that is in neither list, in words for the player.</summary>
    Task<string> FindWhyClosed(string roomId);

    bool HasGameBeenRestarted(string? roomId);

    /// <summary>Ends in the room system's <see cref="IRoomSystem_core.OnJoinedToRoom"/>, or in <see cref="OnJoinedError"/>.</summary>
    bool JoinToRoom(string? roomId, string? password = null);

    /// <summary>The seat stays the player's. False for any room but the current one.</summary>
    bool LeaveRoom(string? roomId);

    /// <summary>Gives the seat up for good. A refusal comes as the room system's <see cref="IRoomSystem_core.OnErrorOccured"/>.</summary>
    /// <param name="leavesAnyway">The player is on his way out of the room, and leaves it also when he has to keep the seat.</param>
    bool AbandonRoom(string? roomId, bool leavesAnyway = false);

    bool RequestCreateRoom(RoomCreationData? data, RoomPublicCustomData_Core? customData);

    /// <summary>For testers that enter a room by their own calls.</summary>
    void SetRoomID(string roomId);
}
