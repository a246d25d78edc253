namespace CoreOnline;

/// <summary>
/// The online systems, one of each for the whole run. They are called on the main thread and raise their events there.
/// A request answers whether it was started; how it ended is told by one event.
/// </summary>
public interface ISystemsProvider_core
{
    IAuthorizationSystem_core AuthorizationSystem { get; }
    IClientStateSystem_core ClientStateSystem { get; }
    IAccountManagementSystem_core AccountManagementSystem { get; }
    IRenewSessionSystem_core RenewSessionSystem { get; }
    ILobbySystem_core LobbySystem { get; }
    IRoomSystem_core RoomSystem { get; }
    IInvitationsSystem_core InvitationsSystem { get; }
    IUsersSystem_core UsersSystem { get; }
    IChatSystem_core ChatSystem { get; }
    INotificationsSystem_core NotificationsSystem { get; }
    IProfanitySystem_core ProfanitySystem { get; }

    /// <summary>
    /// Tries a line that the player has pasted. The refusal tells which it is: no address, no answer, wrong key, other version.
    /// </summary>
    Task<Reply> CheckAddress(string line);
}

/// <summary>Something has happened online.</summary>
public delegate void SimpleOnlineEvent_core();

/// <summary>A request has failed; the text is for the player's eyes.</summary>
public delegate void SimpleOnlineFailureEvent_core(string error);

/// <summary>The player is in a room, and its state and game have arrived.</summary>
public delegate void OnRoomJoinedEvent_core(string roomId);
