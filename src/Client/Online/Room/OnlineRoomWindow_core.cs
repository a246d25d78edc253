namespace Client;

/// <summary>The room before its game: follows the room's state, starts the game, and leads back to the lobby.</summary>
public abstract class OnlineRoomWindow_core : MultiplayerWindowTemplate_core
{
    private bool _isLoadingGame;

    protected IRoomSystem_core Room => SystemsProvider.RoomSystem;
    protected IActorsSystem_core Actors => Room.ActorsSystem;
    protected bool HasFreePlace => Room.GetNumberOfPlayersInRoom() < Room.GetMaxNumberOfPlayersInRoom();

    private ILobbySystem_core Lobby => SystemsProvider.LobbySystem;
    private IRenewSessionSystem_core Renewal => SystemsProvider.RenewSessionSystem;

    public override void OnConfirmButtonClicked()
    {
        if (!Actors.IsLocalPlayerRoomOwner() || !Room.CanGameBeStarted())
        {
            DebugLogger_core.LogInfo("Game not started! Did everyone get ready? Are you the owner of the room?");
            return;
        }

        Room.GameplaySystem.StartGameInCurrentRoom();
        ShowLoadingPopUpWindow();
    }

    /// <summary>A seat is kept for the player's return, except in a live game.</summary>
    public override void OnBackButtonClicked()
    {
        if (Room.IsLiveGame() && Actors.IsLocalPlayerReadyToPlay())
            OnAbandonRoomRequested();
        else
            ShowLoadingOrInternetConnectionProblemPopUp(Lobby.LeaveRoom(Lobby.CurrentRoomID));
    }

    protected abstract void RefreshWindowDetails(IRoomLabel_core label);

    protected string GetGameStatusKey() =>
        Room.CanGameBeStarted() && Actors.IsLocalPlayerRoomOwner() ? "LKey_StartGameWhenYouAreReady"
        : Room.CanGameBeStarted() || Room.IsGameStartedInRoomProps() ? "LKey_NotStartedGameKey"
        : "";

    protected void OnDeleteAIPlayeOrLeaveRoomrButtonClicked(UserInRoomSlot_core seat)
    {
        if (seat.ActorData is not { } actor)
            return;
        if (actor.PlayerType.IsAI())
            Actors.DeleteAIPlayer(actor.ActorID);
        else if (Actors.IsPlayerWithIDLocal(actor.ActorID))
            OnAbandonRoomRequested();
    }

    /// <summary>A computer player is named after its strength.</summary>
    protected void OnAITypeChanged(UserInRoomSlot_core seat, PlayerType type)
    {
        if (seat.ActorData is { } actor && !Room.IsGameStartedInRoomProps())
            Actors.ModifyAIPlayerInRoom(actor.ActorID, LocalizationHelper.GetLocalizedPlayerType(type), type, null,
                changeName: true, changeType: true, changeData: false);
    }

    /// <summary>The game also starts for a player who is reading the rules meanwhile.</summary>
    protected override void Created()
    {
        base.Created();
        Room.OnGameHasStarted += OnGameStarted;
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        Room.OnGameHasStarted -= OnGameStarted;

        // The rulebook leads on to the tutorial. Who plays that must not hold a guest's place, or be counted on when the game starts.
        if (OnlineManager_core.Instance is not null && Room.GetRoomLabel()?.GetLobbyState() < RoomLobbyState.GameStarted)
            Lobby.LeaveRoom(Lobby.CurrentRoomID);
    }

    protected override void BecameActive()
    {
        Refresh();
        base.BecameActive();
        _previousWindow = mainMenuNavigator?.lobbyWindow;
        WatchConnection();
        WatchRoomErrors();
        Actors.OnActorsInRoomDataChanged += Refresh;
        Lobby.OnRoomLeft += OnRoomLeft;
        Renewal.OnRejoinedToRoom += OnRejoinedToRoom;
        Renewal.OnRejoinedToRoomFailed += OnRoomLost;
        if (IsCurrentWindow)
            CatchUp();
    }

    protected override void BecameInactive()
    {
        base.BecameInactive();
        Actors.OnActorsInRoomDataChanged -= Refresh;
        Lobby.OnRoomLeft -= OnRoomLeft;
        Renewal.OnRejoinedToRoom -= OnRejoinedToRoom;
        Renewal.OnRejoinedToRoomFailed -= OnRoomLost;
    }

    /// <summary>While the line is being mended, its outcome is the one thing that the player is told.</summary>
    protected override void OnErrorOccurred(string localizationKey)
    {
        if (!Renewal.IsTryingToRenewSession)
            base.OnErrorOccurred(localizationKey);
    }

    protected override void OnUserDisconnected()
    {
        if (Renewal.IsTryingToRenewSession)
            ShowLoadingPopUpWindow(OnlineMessages.ReconnectingKey);
        else
            OnConnectionReestablishFailed("");
    }

    /// <summary>The wait ends only when the player is back in the room.</summary>
    protected override void OnConnectionReestablished()
    {
        if (!Lobby.IsInRoom)
            CatchUp();
    }

    /// <summary>Who is sent to the main menu must not keep a place in the room.</summary>
    protected override void BackToMainMenu()
    {
        base.BackToMainMenu();
        Lobby.LeaveRoom(Lobby.CurrentRoomID);
    }

    private void Refresh()
    {
        if (SystemsProvider.ClientStateSystem.IsConnected && Room.GetRoomLabel() is { } label)
            RefreshWindowDetails(label);
    }

    /// <summary>Line or room may have gone while the player was choosing a hero or reading the rules.</summary>
    private void CatchUp()
    {
        if (!SystemsProvider.ClientStateSystem.IsConnected || Renewal.IsTryingToRenewSession)
            OnUserDisconnected();
        else if (!Lobby.IsInRoom)
            OnRoomLost(LanguageManager.GetLocalized(Reply.KeyOf(Refusal.NotInRoom)));
        else if (Room.IsGameStartedInRoomProps())
            OnGameStarted();
    }

    private void OnGameStarted()
    {
        if (!_isLoadingGame)
            SceneLoader_core.Instance.LoadMultiplayerGame(SystemsProvider);
        _isLoadingGame = true;
    }

    private void OnRejoinedToRoom()
    {
        CloseAllWaits();
        Refresh();
    }

    private void OnRoomLost(string message)
    {
        CloseAllWaits();
        ShowOperationFailedPopUpWithServerErrorMessage(message);
        BackToPreviousWindow();
    }

    /// <summary>Who goes to another room from the news is led there by them.</summary>
    private void OnRoomLeft(string roomId)
    {
        if (!IsCurrentWindow || Lobby.JoinRoomTriggerType == JoinRoomTriggerType.Chat)
            return;
        CloseAllWaits();
        BackToPreviousWindow();
    }

    private void OnAbandonRoomRequested() =>
        PopUpWindowWithMessage_core.ShowLeaveRoomPopUp(OnCloseAbandonConfirmationPopupWindow);

    private void OnCloseAbandonConfirmationPopupWindow(bool confirmed)
    {
        var roomId = Lobby.CurrentRoomID;
        // The question may have outlived the room.
        if (confirmed && IsCurrentWindow)
            ShowLoadingOrInternetConnectionProblemPopUp(Actors.IsLocalPlayerReadyToPlay()
                ? Lobby.AbandonRoom(roomId)
                : Lobby.LeaveRoom(roomId));
    }
}
