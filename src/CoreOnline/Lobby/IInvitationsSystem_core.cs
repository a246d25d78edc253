namespace CoreOnline;

/// <summary>Asks others into the current room, and knows who has asked the player.</summary>
public interface IInvitationsSystem_core
{
    event Action<string>? OnPlayerInvited;

    bool RequestInvitePlayerToCurrentRoom(string? userId);

    void RefuseInvitation(string roomId);

    /// <summary>Empty when the list can't be read.</summary>
    Task<List<IRoomLabel_core>> GetAllRoomsWithInvitation();

    /// <summary>Goes by the last answer of <see cref="GetAllRoomsWithInvitation"/>.</summary>
    bool IsPlayerInvitedToRoom(IRoomLabel_core? label);

    /// <summary>Asks the server.</summary>
    Task<bool> IsLocalPlayerInvitedToRoom(string roomId);

    bool WasPlayerInvitedToRoom(string userId);

    bool WasPlayerDeclinedTheInvitation(string userId);
}
