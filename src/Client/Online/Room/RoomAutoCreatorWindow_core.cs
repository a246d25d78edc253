namespace Client;

/// <summary>A room that its owner has described, and the hero with whom he takes the first seat.</summary>
public sealed record RoomToCreate(RoomCreationData Data, RoomPublicCustomData_Core? CustomData = null, PlayerSlotData? OwnerSeat = null)
    : WindowParameters;

/// <summary>
/// Creates a room each time it is opened, enters it and takes a seat. It ends in the room's window, or with a message where it came from.
/// </summary>
public abstract class RoomAutoCreatorWindow_core : MultiplayerWindowTemplate_core
{
    public MainMenuWindowTemplate_core? roomWindow;

    private ILobbySystem_core Lobby => SystemsProvider.LobbySystem;
    private IRenewSessionSystem_core Renewal => SystemsProvider.RenewSessionSystem;

    /// <returns>Whether the request was sent.</returns>
    protected abstract bool BookGameSpecificPlayerUniqueIdentifierForLocalPlayer();

    protected override void BecameActive()
    {
        base.BecameActive();
        // The version gate may have sent the player away.
        if (!IsCurrentWindow)
            return;
        Lobby.OnRoomCreated += OnRoomCreated;
        Lobby.OnRoomCreationFailed += OnRefused;
        Lobby.OnJoinedError += OnRefused;
        Renewal.OnConnectionReestablishFailed += OnConnectionReestablishFailed;
        Renewal.OnRejoinedToRoomFailed += OnRefused;
        SystemsProvider.RoomSystem.OnJoinedToRoom += OnJoinedToRoom;
        SystemsProvider.RoomSystem.OnJoinedGame += OnJoinedGame;
        WatchRoomErrors();
        if (GetParameters<RoomToCreate>() is { } room && Lobby.RequestCreateRoom(room.Data, room.CustomData))
            ShowLoadingPopUpWindow();
        else
            OnNotSent();
    }

    protected override void BecameInactive()
    {
        base.BecameInactive();
        Lobby.OnRoomCreated -= OnRoomCreated;
        Lobby.OnRoomCreationFailed -= OnRefused;
        Lobby.OnJoinedError -= OnRefused;
        Renewal.OnConnectionReestablishFailed -= OnConnectionReestablishFailed;
        Renewal.OnRejoinedToRoomFailed -= OnRefused;
        SystemsProvider.RoomSystem.OnJoinedToRoom -= OnJoinedToRoom;
        SystemsProvider.RoomSystem.OnJoinedGame -= OnJoinedGame;
    }

    protected override void OnErrorOccurred(string localizationKey) => OnRefused(LanguageManager.GetLocalized(localizationKey));

    private void OnRoomCreated(string roomId)
    {
        if (!Lobby.JoinToRoom(roomId, GetParameters<RoomToCreate>() is { Data: { PasswordProtected: true } data } ? data.Password : null))
            OnNotSent();
    }

    private void OnJoinedToRoom(string roomId)
    {
        if (!BookGameSpecificPlayerUniqueIdentifierForLocalPlayer())
            OnNotSent();
    }

    private void OnJoinedGame()
    {
        CloseLoadingPopUpWindow();
        SwitchToWindow(roomWindow);
    }

    private void OnRefused(string message)
    {
        GiveUp();
        ShowOperationFailedPopUpWithServerErrorMessage(message);
    }

    private void OnNotSent()
    {
        GiveUp();
        ShowInternetConnectionProblemPopUp();
    }

    /// <summary>The server clears away a room in which nobody is left.</summary>
    private void GiveUp()
    {
        CloseLoadingPopUpWindow();
        Lobby.LeaveRoom(Lobby.CurrentRoomID);
        BackToPreviousWindow();
    }
}
