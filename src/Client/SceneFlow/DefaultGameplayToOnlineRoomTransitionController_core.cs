namespace Client;

/// <summary>Leads from a game into another online room: leaves, joins, and asks for the scene. Every dead end leads to a menu.</summary>
public sealed class DefaultGameplayToOnlineRoomTransitionController_core(ISystemsProvider_core systemsProvider)
{
    private readonly ILobbySystem_core _lobbySystem = systemsProvider.LobbySystem;
    private readonly IRoomSystem_core _roomSystem = systemsProvider.RoomSystem;
    private string _roomToJoinId = "";
    private bool _isLeaving;

    private bool IsSignedIn => systemsProvider.AuthorizationSystem.IsConnectedAndSignedIn;
    private bool IsInRoom => IsSignedIn && _lobbySystem.IsInRoom;

    public void ProceedJoinToRoom(string roomId)
    {
        _roomSystem.OnJoinedToRoom += OnJoinedToRoom;
        _lobbySystem.OnJoinedError += OnJoinedError;
        _lobbySystem.OnRoomLeft += OnRoomLeft;
        systemsProvider.RenewSessionSystem.OnDisconnected += OnDisconnected;
        _roomToJoinId = roomId;
        // The server says whether the room exists: an invitation can be newer than the lobby's lists.
        if (_roomToJoinId == "")
            EmergencyExit();
        else if (!IsInRoom)
            Join();
        else if (_roomSystem.GetRoomLabel()?.GetRoomId() == _roomToJoinId)
            OnJoinedToRoom(_roomToJoinId);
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
        if (!_lobbySystem.LeaveRoom(_roomSystem.GetRoomLabel()?.GetRoomId()))
            EmergencyExit();
    }

    private void Join()
    {
        _isLeaving = false;
        if (!IsSignedIn)
            OnDisconnected();
        else if (!_lobbySystem.JoinToRoom(_roomToJoinId))
            EmergencyExit();
    }

    private void OnRoomLeft(string roomId)
    {
        if (_isLeaving)
            Join();
    }

    private void OnJoinedToRoom(string roomId)
    {
        if (!IsInRoom)
            EmergencyExit();
        else if (_roomSystem.IsGameStartedInRoomProps())
            End().LoadMultiplayerGame(systemsProvider);
        else
            End().LoadMainMenu(false, (int)WindowToLoad.OnlineRoomWindow);
    }

    private void OnJoinedError(string message)
    {
        EmergencyExit();
        TellInMenu(() => OnlineMessages.ShowFailure(message));
    }

    private void OnDisconnected()
    {
        EmergencyExit();
        TellInMenu(() => OnlineMessages.ShowLossOfConnection());
    }

    // Out of the old room too: the others would go on waiting for a device that shows no game.
    private void EmergencyExit()
    {
        End().LoadMainMenu(false, IsSignedIn ? (int)WindowToLoad.Lobby : SceneLoader_core.MainMenuWindow);
        _lobbySystem.LeaveRoom(_lobbySystem.CurrentRoomID);
    }

    private SceneLoader_core End()
    {
        _roomSystem.OnJoinedToRoom -= OnJoinedToRoom;
        _lobbySystem.OnJoinedError -= OnJoinedError;
        _lobbySystem.OnRoomLeft -= OnRoomLeft;
        systemsProvider.RenewSessionSystem.OnDisconnected -= OnDisconnected;
        return SceneLoader_core.Instance;
    }
}
