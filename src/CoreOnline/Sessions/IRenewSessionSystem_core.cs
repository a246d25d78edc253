namespace CoreOnline;

/// <summary>Connects again after a broken line, and goes back into the room.</summary>
public interface IRenewSessionSystem_core
{
    /// <summary>The line broke; <see cref="IsTryingToRenewSession"/> holds already.</summary>
    event SimpleOnlineEvent_core? OnDisconnected;
    event SimpleOnlineEvent_core? OnConnectionReestablished;
    event SimpleOnlineFailureEvent_core? OnConnectionReestablishFailed;

    /// <summary>The online model is the server's again.</summary>
    event SimpleOnlineEvent_core? OnRejoinedToRoom;

    /// <summary>Also raised when the player has entered the room on another device.</summary>
    event SimpleOnlineFailureEvent_core? OnRejoinedToRoomFailed;

    bool IsTryingToRenewSession { get; }

    /// <summary>
    /// Why the last way back has failed; none since the player has signed in. <see cref="Refusal.WrongSignIn"/> means that his account or
    /// his password has changed, and <see cref="Refusal.GameStarted"/> that the game goes on without him.
    /// </summary>
    Refusal Failure { get; }

    /// <summary>The game goes on without the player because his time was up.</summary>
    bool IsOutOfTime { get; }

    /// <summary>It has failed since the server has been updated, or replaced by an older one.</summary>
    bool IsVersionRefused { get; }
}
