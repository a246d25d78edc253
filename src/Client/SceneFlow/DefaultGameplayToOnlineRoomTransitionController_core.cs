namespace Client;

/// <summary>Leads from a game into another online room: leaves, joins, and asks for the scene. Every dead end leads to a menu.</summary>
public sealed class DefaultGameplayToOnlineRoomTransitionController_core(ISystemsProvider_core systemsProvider)
{
    private readonly ILobbySystem_core lobbySystem = systemsProvider.LobbySystem;
    private readonly IRoomSystem_core roomSystem = systemsProvider.RoomSystem;
    private string RoomToJoinId = "";
    private bool _isLeaving;

    private bool IsSignedIn => systemsProvider.AuthorizationSystem.IsConnectedAndSignedIn;
    private bool IsInRoom => IsSignedIn && lobbySystem.IsInRoom;

    public void ProceedJoinToRoom(string roomId)
    {
        roomSystem.OnJoinedToRoom += OnJoinedToRoom;
        lobbySystem.OnJoinedError += OnJoinedError;
        lobbySystem.OnRoomLeft += OnRoomLeft;
        systemsProvider.RenewSessionSystem.OnDisconnected += OnDisconnected;
        RoomToJoinId = roomId;
        // The server says whether the room exists: an invitation can be newer than the lobby's lists.
        if (RoomToJoinId == "")
            emergencyExit();
        else if (!IsInRoom)
            Join();
        else if (roomSystem.GetRoomLabel()?.GetRoomId() == RoomToJoinId)
            OnJoinedToRoom(RoomToJoinId);
        else
            Leave();
    }

    /// <summary>A pop-up goes with its scene.</summary>
    private static void TellInMenu(Action tell)
    {
        var loader = SceneLoader_core.Instance;
        Scheduler.Run(AfterLoading(), loader.Object);

        Routine AfterLoading()
        {
            yield return Wait.While(() => loader.IsSceneLoading);
            tell();
        }
    }

    private void Leave()
    {
        _isLeaving = true;
        if (!lobbySystem.LeaveRoom(roomSystem.GetRoomLabel()?.GetRoomId()))
            emergencyExit();
    }

    private void Join()
    {
        _isLeaving = false;
        if (!IsSignedIn)
            OnDisconnected();
        else if (!lobbySystem.JoinToRoom(RoomToJoinId))
            emergencyExit();
    }

    private void OnRoomLeft(string roomId)
    {
        if (_isLeaving)
            Join();
    }

    private void OnJoinedToRoom(string roomId)
    {
        if (!IsInRoom)
            emergencyExit();
        else if (roomSystem.IsGameStartedInRoomProps())
            End().LoadMultiplayerGame(systemsProvider);
        else
            End().LoadMainMenu(false, (int)WindowToLoad.OnlineRoomWindow);
    }

    private void OnJoinedError(string message)
    {
        emergencyExit();
        TellInMenu(() => OnlineMessages.ShowFailure(message));
    }

    private void OnDisconnected()
    {
        emergencyExit();
        TellInMenu(() => OnlineMessages.ShowLossOfConnection());
    }

    // Out of the old room too: the others would go on waiting for a device that shows no game.
    private void emergencyExit()
    {
        End().LoadMainMenu(false, IsSignedIn ? (int)WindowToLoad.Lobby : SceneLoader_core.MainMenuWindow);
        lobbySystem.LeaveRoom(lobbySystem.CurrentRoomID);
    }

    private SceneLoader_core End()
    {
        roomSystem.OnJoinedToRoom -= OnJoinedToRoom;
        lobbySystem.OnJoinedError -= OnJoinedError;
        lobbySystem.OnRoomLeft -= OnRoomLeft;
        systemsProvider.RenewSessionSystem.OnDisconnected -= OnDisconnected;
        return SceneLoader_core.Instance;
    }
}
