using static Client.MultiplayerRoomsListPanel_core;

namespace Client;

// Entering a room, giving a game up, and declining an invitation.
// A row may go with any reading, so whatever waits for an answer keeps the room's id.
public abstract partial class LobbyWindow_core
{
    /// <summary>Offered again after a join that has failed.</summary>
    private (string RoomId, string Text)? _typedPassword;

    private string _roomToJoin = "";

    private LoadingCount Joining => field ??= NewWait();
    private LoadingCount Abandoning => field ??= NewWait();

    public override void OnConfirmButtonClicked() => OnEnterToRoomRequested();

    protected void OnRemoveRoomRequested(RoomListElement_core room, RoomListPanelType panelType)
    {
        var roomId = room.RoomID;
        if (panelType != RoomListPanelType.SavedGamesPanel)
        {
            Start(TryRejectInvitation(roomId));
            return;
        }

        if (room.RoomLabel.GetLobbyState() == RoomLobbyState.GameStarted)
            PopUpWindowWithMessage_core.ShowAreYouSureWantToExitLiveGamePopup(OnAnswered);
        else
            PopUpWindowWithMessage_core.ShowLeaveRoomPopUp(OnAnswered);

        // The room is not entered for this, so one that the server can't load can be given up, too.
        void OnAnswered(bool confirmed)
        {
            if (!confirmed || !IsCurrentWindow)
                return;
            Abandoning.Show();
            Lobby.AbandonRoom(roomId);
        }
    }

    protected override void OnErrorOccurred(string localizationKey)
    {
        Abandoning.CloseAll();
        base.OnErrorOccurred(localizationKey);
    }

    private void OnEnterToRoomRequested()
    {
        if (SelectedRoom is not { RoomLabel: var room, RoomID: var roomId })
            return;
        if (CurrentContent == LobbyContent.SavedGames || !room.IsPasswordProtected() || Invitations.IsPlayerInvitedToRoom(room))
            JoinToRoom(roomId, null);
        else
            AskForPassword(roomId);
    }

    private void AskForPassword(string roomId)
    {
        InputPopUpWindow_core.Instance.Show(ContentType.Password, LanguageManager.GetLocalized("LKey_Password"), OnPasswordPopUpClosed,
            defaultValue: _typedPassword?.RoomId == roomId ? _typedPassword.Value.Text : "",
            title: LanguageManager.GetLocalized("LKey_EnterPasswordToJoin"));

        void OnPasswordPopUpClosed(bool confirmed, string password)
        {
            if (!confirmed)
                return;
            _typedPassword = (roomId, password);
            JoinToRoom(roomId, password);
        }
    }

    private void JoinToRoom(string roomId, string? password)
    {
        if (!IsOn || Joining.IsWaiting)
            return;
        Lobby.JoinRoomTriggerType = JoinRoomTriggerType.Lobby;
        Joining.Show();
        _roomToJoin = roomId;
        if (Lobby.JoinToRoom(roomId, password))
            return;
        EndJoin();
        ShowInternetConnectionProblemPopUp();
    }

    private void OnJoinedToRoom(string roomId)
    {
        if (Lobby.JoinRoomTriggerType != JoinRoomTriggerType.Lobby)
            return;
        DebugLogger_core.LogInfo("OnJoinedToRoom");
        EndJoin();

        // The room itself is asked: its game may have started since the lists were read.
        if (SystemsProvider.RoomSystem.IsGameStartedInRoomProps() && !Lobby.HasGameBeenRestarted(roomId))
            SceneLoader_core.Instance.LoadMultiplayerGame(SystemsProvider);
        else
            SwitchToWindow(roomWindow);
    }

    private void OnJoinedError(string message)
    {
        if (Lobby.JoinRoomTriggerType != JoinRoomTriggerType.Lobby)
            return;
        EndJoin();
        ShowOperationFailedPopUpWithServerErrorMessage(message, closed: AskAgain);
        Lobby.RefreshLobbyLoop();

        // Who types the password again at once must not do so into the chat.
        void AskAgain()
        {
            if (Lobby.JoinRefusal == Refusal.WrongRoomPassword && IsCurrentWindow)
                AskForPassword(_roomToJoin);
        }
    }

    private void OnRoomAbandoned(string roomId)
    {
        Abandoning.CloseAll();
        ShowSavedGames(Lobby.GetCachedUserRoomsList());
        Lobby.RefreshLobbyLoop();
    }

    private void EndJoin()
    {
        Joining.CloseAll();
        if (Lobby.JoinRoomTriggerType == JoinRoomTriggerType.Lobby)
            Lobby.JoinRoomTriggerType = JoinRoomTriggerType.Invalid;
    }

    private Routine TryRejectInvitation(string roomId)
    {
        var isInvited = Invitations.IsLocalPlayerInvitedToRoom(roomId);
        yield return Wait.For(isInvited);
        if (isInvited.Result)
            Invitations.RefuseInvitation(roomId);
        else
            PopUpWindowWithMessage_core.ShowUnkownErrorPopUp();
        Lobby.RefreshLobbyLoop();
    }
}
