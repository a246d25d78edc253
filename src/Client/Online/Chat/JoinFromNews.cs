namespace Client;

/// <summary>Leads into the room that a piece of news names: from the menus, out of another room, or out of a game.</summary>
public sealed class JoinFromNews : Component
{
    private const int MostGames = 10;

    private readonly LoadingCount _loading = new();
    private string _targetedRoomToJoin = "";

    /// <summary>None in the scene of the game.</summary>
    public MainMenuNavigator? Navigator { get; set; }

    private ISystemsProvider_core SystemsProvider => field ??= OnlineManager_core.Instance!;
    private ILobbySystem_core LobbySystem => SystemsProvider.LobbySystem;
    private bool IsJoining => _targetedRoomToJoin != "" && LobbySystem.JoinRoomTriggerType == JoinRoomTriggerType.Chat;

    public void joinToRoom(string roomId)
    {
        if (roomId != LobbySystem.CurrentRoomID && !_loading.IsWaiting)
            Start(Join(roomId));
    }

    protected override void BecameActive()
    {
        SystemsProvider.RoomSystem.OnJoinedToRoom += OnJoinedToRoom;
        LobbySystem.OnRoomLeft += OnRoomLeft;
        LobbySystem.OnJoinedError += OnJoinedError;
    }

    protected override void BecameInactive()
    {
        SystemsProvider.RoomSystem.OnJoinedToRoom -= OnJoinedToRoom;
        LobbySystem.OnRoomLeft -= OnRoomLeft;
        LobbySystem.OnJoinedError -= OnJoinedError;
        End();
    }

    /// <summary>What can be known to fail is told before the player's room or game is left for it.</summary>
    private Routine Join(string roomId)
    {
        var isOwn = LobbySystem.IsRoomWithIdUserRoom(roomId, out _);
        var exists = isOwn || LobbySystem.DoesRoomWithIdExistAndIsOpenGame(roomId, out _);
        if (!exists)
        {
            // An invitation can be newer than the last reading of the lobby.
            var isInvited = SystemsProvider.InvitationsSystem.IsLocalPlayerInvitedToRoom(roomId);
            _loading.Show();
            yield return Wait.For(isInvited);
            _loading.Close();
            exists = isInvited.Result;
        }

        if (!exists)
        {
            var reason = LobbySystem.FindWhyClosed(roomId);
            _loading.Show();
            yield return Wait.For(reason);
            _loading.Close();
            OnlineMessages.ShowFailure(reason.Result);
        }
        else if (!isOwn && LobbySystem.GetUserRoomsCount() >= MostGames)
        {
            OnlineMessages.ShowFailure(LanguageManager.GetLocalized(Reply.KeyOf(Refusal.TooManyGames)));
        }
        else if (Navigator is null)
        {
            var game = GameplayHelper.Instance!.Controller!;
            game.AskBeforeLeaving(() =>
                SceneLoader_core.Instance.LoadMultiplayerIntermediaryScene(game.TryCompleteGame(), roomId, SystemsProvider));
        }
        else
        {
            _targetedRoomToJoin = roomId;
            LobbySystem.JoinRoomTriggerType = JoinRoomTriggerType.Chat;
            _loading.Show();
            if (!LobbySystem.LeaveRoom(LobbySystem.CurrentRoomID))
                LobbySystem.JoinToRoom(roomId);
        }
    }

    private void OnRoomLeft(string roomId)
    {
        if (IsJoining)
            LobbySystem.JoinToRoom(_targetedRoomToJoin);
    }

    private void OnJoinedToRoom(string roomId)
    {
        if (!IsJoining || Navigator is not { } navigator)
            return;
        DebugLogger_core.LogInfo("OnJoinedToRoom - ChatController going in");
        End();
        if (SystemsProvider.RoomSystem.IsGameStartedInRoomProps())
            SceneLoader_core.Instance.LoadMultiplayerGame(SystemsProvider);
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
        if (!SystemsProvider.ClientStateSystem.IsConnected && navigator.currentlyOpenedWindow is IOnlineWindow)
            return;
        OnlineMessages.ShowFailure(error);
        if (navigator.currentlyOpenedWindow is { } window && window != navigator.lobbyWindow && window != navigator.mainMenu)
            navigator.BackFromWindowToWindow(window, navigator.lobbyWindow);
    }

    private void End()
    {
        if (IsJoining)
            LobbySystem.JoinRoomTriggerType = JoinRoomTriggerType.Invalid;
        _targetedRoomToJoin = "";
        _loading.CloseAll();
    }
}
