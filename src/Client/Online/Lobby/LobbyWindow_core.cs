using static Client.MultiplayerRoomsListPanel_core;

namespace Client;

/// <summary>The hub of online play: the player's saved games, and the rooms that he can join.</summary>
public abstract partial class LobbyWindow_core : MultiplayerWindowTemplate_core
{
    private const int MostGames = 10;

    /// <summary>Longer than the time between two readings, so that one which fails gets a second try.</summary>
    private const float SecondsForFirstLists = 25;

    public MainMenuWindowTemplate_core? roomWindow;

    protected Button createNewGameButton = null!;
    protected MultiplayerRoomsListPanel_core savedGamesPanel = null!, openGamesPanel = null!;
    protected SceneObject yourTurnAlertObject = null!, invitationAlertObject = null!, gamesLimitHint = null!;

    /// <summary>From here on the lists no longer choose the tab.</summary>
    protected bool windowWasVisited;

    private bool _hasOpenGames, _hasSavedGames;
    private RoutineHandle _readingInvitations;
    private List<IRoomLabel_core> _invitations = [];

    public enum LobbyContent { Invalid, SavedGames, OpenGamesAndInvitations }

    public LobbyContent CurrentContent { get; private set; } = LobbyContent.SavedGames;

    protected MultiplayerRoomsListPanel_core ShownPanel => CurrentContent == LobbyContent.SavedGames ? savedGamesPanel : openGamesPanel;
    protected RoomListElement_core? SelectedRoom => ShownPanel.CurrentlySelectedRoomListElement;

    private ILobbySystem_core Lobby => systemsProvider.LobbySystem;
    private IInvitationsSystem_core Invitations => systemsProvider.InvitationsSystem;
    private bool IsGamesLimitReached => Lobby.GetUserRoomsCount() >= MostGames;
    private LoadingCount FirstLists => field ??= NewWait();
    private LoadingCount Reconnecting => field ??= NewWait();

    protected abstract void onCreateNewGameButtonClicked();

    protected abstract void updateTabsCounters(int gamesCount, LobbyContent content);

    /// <summary>Marks the tab, which then sets the content.</summary>
    protected abstract void changeActiveTab(LobbyContent content);

    protected override void Created()
    {
        base.Created();
        createNewGameButton.Clicked += onCreateNewGameButtonClicked;
        foreach (var panel in (MultiplayerRoomsListPanel_core[])[savedGamesPanel, openGamesPanel])
        {
            panel.OnSlectedRoomChanged += OnSelectedRoomChanged;
            panel.OnRemoveRoomRequested += OnRemoveRoomRequested;
        }
    }

    protected override void BecameActive()
    {
        previousWindow = null;
        Lobby.OnRoomListsRecived += OnGamesListRecived;
        Lobby.OnUserRoomListReceived += OnUserGamesListRecived;
        Lobby.OnJoinedError += OnJoinedError;
        Lobby.OnRoomAbandoned += OnRoomAbandoned;
        systemsProvider.RoomSystem.OnJoinedToRoom += OnJoinedToRoom;
        WatchConnection();
        WatchRoomErrors();
        ShowKnownLists();
        base.BecameActive();
        if (!IsCurrentWindow)
            return;
        if (systemsProvider.RenewSessionSystem.IsTryingToRenewSession)
            OnUserDisconnected();
        else if (!systemsProvider.ClientStateSystem.IsConnected)
            base.OnUserDisconnected();
        else if (!_hasSavedGames)
            Start(WaitForFirstLists());
        Lobby.RefreshLobbyLoop();
    }

    protected override void BecameInactive()
    {
        EndJoin();
        _typedPassword = null;
        if (InputPopUpWindow_core.IsAnyInstanceLive)
            InputPopUpWindow_core.Instance.Close();
        base.BecameInactive();
        Lobby.OnRoomListsRecived -= OnGamesListRecived;
        Lobby.OnUserRoomListReceived -= OnUserGamesListRecived;
        Lobby.OnJoinedError -= OnJoinedError;
        Lobby.OnRoomAbandoned -= OnRoomAbandoned;
        systemsProvider.RoomSystem.OnJoinedToRoom -= OnJoinedToRoom;
    }

    protected override void OnUserDisconnected() => Reconnecting.Show(OnlineMessages.ReconnectingKey);

    protected override void OnConnectionReestablished() => Reconnecting.CloseAll();

    protected override void OnConnectionReestablishFailed(string error) => base.OnUserDisconnected();

    protected void setActiveContent(LobbyContent content)
    {
        CurrentContent = content;
        windowWasVisited = true;
        savedGamesPanel.Object.SetActive(content == LobbyContent.SavedGames);
        openGamesPanel.Object.SetActive(content == LobbyContent.OpenGamesAndInvitations);
        confirmButtonSetup?.Setup(content == LobbyContent.SavedGames
            ? LocalizationHelper_core.ConfirmButtonTextType.LoadGame
            : LocalizationHelper_core.ConfirmButtonTextType.Join);
        refreshEnterRoomButton();
    }

    protected void refreshEnterRoomButton() => confirmButton!.Interactable = confirmButton.CustomInteractable =
        ShownPanel.IsAnyRoomSelected && (CurrentContent == LobbyContent.SavedGames || !IsGamesLimitReached);

    /// <summary>Without a reading these are empty, which clears the rooms of the account that was signed in before.</summary>
    private void ShowKnownLists()
    {
        savedGamesPanel.DeselectAllListElements();
        openGamesPanel.DeselectAllListElements();
        _hasOpenGames = _hasSavedGames = Lobby.IsUserRoomsInitialBroadcastCompleted;
        windowWasVisited = false;
        ShowSavedGames(Lobby.GetCachedUserRoomsList());
        ShowOpenGames(Lobby.GetCachedLobbyRoomsList(), _invitations.FindAll(Invitations.IsPlayerInvitedToRoom));
        if (_hasOpenGames)
            OnGamesListRecived(Lobby.GetCachedLobbyRoomsList());
        windowWasVisited = false;
    }

    private Routine WaitForFirstLists()
    {
        FirstLists.Show();
        var end = Time.Now + SecondsForFirstLists;
        yield return Wait.Until(() =>
            _hasOpenGames && _hasSavedGames || !FirstLists.IsWaiting || Time.Now >= end && !Reconnecting.IsWaiting);
        var isInVain = FirstLists.IsWaiting && !(_hasOpenGames && _hasSavedGames);
        FirstLists.Close();
        if (isInVain)
            base.OnConnectionReestablishFailed("");
    }

    private void OnGamesListRecived(List<IRoomLabel_core> rooms)
    {
        Stop(_readingInvitations);
        _readingInvitations = Start(AddInvitations());

        Routine AddInvitations()
        {
            var invitations = Invitations.GetAllRoomsWithInvitation();
            yield return Wait.For(invitations);
            _hasOpenGames = true;
            ShowOpenGames(rooms, invitations.Result);
        }
    }

    private void OnUserGamesListRecived(List<ISavedRoom_core> games)
    {
        _hasSavedGames = true;
        ShowSavedGames(games);
    }

    private void ShowOpenGames(List<IRoomLabel_core> rooms, List<IRoomLabel_core> invitations)
    {
        _invitations = invitations;
        var open = rooms.ExceptBy(invitations.Select(room => room.GetRoomId()), room => room.GetRoomId()).ToList();
        openGamesPanel.UpdateDisplayingList(open, invitations);
        updateTabsCounters(open.Count + invitations.Count, LobbyContent.OpenGamesAndInvitations);
        invitationAlertObject.SetActive(invitations.Count > 0);
        refreshEnterRoomButton();
        RefreshSelectables();
    }

    private void ShowSavedGames(List<ISavedRoom_core> games)
    {
        var yourTurn = games.FindAll(game => game.IsActorCurrentActor());
        savedGamesPanel.UpdateDisplayingList([.. games.Except(yourTurn)], yourTurn);
        updateTabsCounters(games.Count, LobbyContent.SavedGames);
        yourTurnAlertObject.SetActive(yourTurn.Count > 0);
        if (!windowWasVisited)
            changeActiveTab(games.Count > 0 ? LobbyContent.SavedGames : LobbyContent.OpenGamesAndInvitations);
        createNewGameButton.Interactable = _hasSavedGames && !IsGamesLimitReached;
        gamesLimitHint.SetActive(IsGamesLimitReached);
        refreshEnterRoomButton();
        RefreshSelectables();
    }

    private void OnSelectedRoomChanged(RoomListElement_core? room, RoomListPanelType panelType)
    {
        windowWasVisited = true;
        refreshEnterRoomButton();
    }
}
