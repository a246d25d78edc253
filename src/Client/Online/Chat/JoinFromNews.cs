namespace Client;

/// <summary>Leads into the room that a piece of news names: from the menus, out of another room, or out of a game.</summary>
public sealed class JoinFromNews : Component
{
    private const int MostGames = 10;

    private readonly LoadingCount _loading = new();
    private string targetedRoomToJoin = "";

    /// <summary>None in the scene of the game.</summary>
    public MainMenuNavigator? Navigator { get; set; }

    private ISystemsProvider_core systemsProvider => field ??= OnlineManager_core.Instance!;
    private ILobbySystem_core lobbySystem => systemsProvider.LobbySystem;
    private bool IsJoining => targetedRoomToJoin != "" && lobbySystem.JoinRoomTriggerType == JoinRoomTriggerType.Chat;

    public void joinToRoom(string roomId)
    {
        if (roomId != lobbySystem.CurrentRoomID && !_loading.IsWaiting)
            Start(Join(roomId));
    }

    protected override void BecameActive()
    {
        systemsProvider.RoomSystem.OnJoinedToRoom += OnJoinedToRoom;
        lobbySystem.OnRoomLeft += OnRoomLeft;
        lobbySystem.OnJoinedError += OnJoinedError;
    }

    protected override void BecameInactive()
    {
        systemsProvider.RoomSystem.OnJoinedToRoom -= OnJoinedToRoom;
        lobbySystem.OnRoomLeft -= OnRoomLeft;
        lobbySystem.OnJoinedError -= OnJoinedError;
        End();
    }

    private static void Refuse(Refusal reason) => OnlineMessages.ShowFailure(LanguageManager.GetLocalized(Reply.KeyOf(reason)));

    /// <summary>What can be known to fail is told before the player's room or game is left for it.</summary>
    private Routine Join(string roomId)
    {
        var isOwn = lobbySystem.IsRoomWithIdUserRoom(roomId, out _);
        var exists = isOwn || lobbySystem.DoesRoomWithIdExistAndIsOpenGame(roomId, out _);
        if (!exists)
        {
            // An invitation can be newer than the last reading of the lobby.
            var isInvited = systemsProvider.InvitationsSystem.IsLocalPlayerInvitedToRoom(roomId);
            _loading.Show();
            yield return Wait.For(isInvited);
            _loading.Close();
            exists = isInvited.Result;
        }

        if (!exists)
        {
            Refuse(Refusal.NoSuchRoom);
        }
        else if (!isOwn && lobbySystem.GetUserRoomsCount() >= MostGames)
        {
            Refuse(Refusal.TooManyGames);
        }
        else if (Navigator is null)
        {
            var game = GameplayHelper.Instance!.Controller!;
            game.AskBeforeLeaving(() =>
                SceneLoader_core.Instance.LoadMultiplayerIntermediaryScene(game.TryCompleteGame(), roomId, systemsProvider));
        }
        else
        {
            targetedRoomToJoin = roomId;
            lobbySystem.JoinRoomTriggerType = JoinRoomTriggerType.Chat;
            _loading.Show();
            if (!lobbySystem.LeaveRoom(lobbySystem.CurrentRoomID))
                lobbySystem.JoinToRoom(roomId);
        }
    }

    private void OnRoomLeft(string roomId)
    {
        if (IsJoining)
            lobbySystem.JoinToRoom(targetedRoomToJoin);
    }

    private void OnJoinedToRoom(string roomId)
    {
        if (!IsJoining || Navigator is not { } navigator)
            return;
        DebugLogger_core.LogInfo("OnJoinedToRoom - ChatController going in");
        End();
        if (systemsProvider.RoomSystem.IsGameStartedInRoomProps())
            SceneLoader_core.Instance.LoadMultiplayerGame(systemsProvider);
        else if (navigator.currentlyOpenedWindow == navigator.onlineRoomWindow)
            navigator.RefreshCurrentlyOpenWindow(navigator.onlineRoomWindow);
        else
            navigator.SwitchFromWindowToWindow(navigator.lobbyWindow, navigator.onlineRoomWindow);
    }

    private void OnJoinedError(string error)
    {
        if (!IsJoining || Navigator is not { } navigator)
            return;
        End();
        // A line that is gone is told by the window, which also knows where to go then.
        if (!systemsProvider.ClientStateSystem.IsConnected && navigator.currentlyOpenedWindow is IOnlineWindow)
            return;
        OnlineMessages.ShowFailure(error);
        if (navigator.currentlyOpenedWindow is { } window && window != navigator.lobbyWindow && window != navigator.mainMenu)
            navigator.BackFromWindowToWindow(window, navigator.lobbyWindow);
    }

    private void End()
    {
        if (IsJoining)
            lobbySystem.JoinRoomTriggerType = JoinRoomTriggerType.Invalid;
        targetedRoomToJoin = "";
        _loading.CloseAll();
    }
}
