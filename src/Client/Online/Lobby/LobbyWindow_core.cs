using static Client.MultiplayerRoomsListPanel_core;

namespace Client;

/// <summary>The hub of online play: the player's saved games, and the rooms that he can join.</summary>
public abstract partial class LobbyWindow_core : MultiplayerWindowTemplate_core
{
    private const int MostGames = 10;

    /// <summary>Longer than the time between two readings, so that one which fails gets a second try.</summary>
    private const float SecondsForFirstLists = 25;

    public MainMenuWindowTemplate_core? roomWindow;

    protected Button _createNewGameButton = null!;
    protected MultiplayerRoomsListPanel_core _savedGamesPanel = null!, _openGamesPanel = null!;
    protected SceneObject _yourTurnAlertObject = null!, _invitationAlertObject = null!, _gamesLimitHint = null!;

    /// <summary>From here on the lists no longer choose the tab.</summary>
    protected bool _windowWasVisited;

    private bool _hasOpenGames, _hasSavedGames;
    private RoutineHandle _readingInvitations;
    private List<IRoomLabel_core> _invitations = [];

    public enum LobbyContent { Invalid, SavedGames, OpenGamesAndInvitations }

    public LobbyContent CurrentContent { get; private set; } = LobbyContent.SavedGames;

    protected MultiplayerRoomsListPanel_core ShownPanel => CurrentContent == LobbyContent.SavedGames ? _savedGamesPanel : _openGamesPanel;
    protected RoomListElement_core? SelectedRoom => ShownPanel.CurrentlySelectedRoomListElement;

    private ILobbySystem_core Lobby => SystemsProvider.LobbySystem;
    private IInvitationsSystem_core Invitations => SystemsProvider.InvitationsSystem;
    private bool IsGamesLimitReached => Lobby.GetUserRoomsCount() >= MostGames;
    private LoadingCount FirstLists => field ??= NewWait();
    private LoadingCount Reconnecting => field ??= NewWait();

    protected abstract void OnCreateNewGameButtonClicked();

    protected abstract void UpdateTabsCounters(int gamesCount, LobbyContent content);

    /// <summary>Marks the tab, which then sets the content.</summary>
    protected abstract void ChangeActiveTab(LobbyContent content);

    protected override void Created()
    {
        base.Created();
        _createNewGameButton.Clicked += OnCreateNewGameButtonClicked;
        foreach (var panel in (MultiplayerRoomsListPanel_core[])[_savedGamesPanel, _openGamesPanel])
        {
            panel.OnSlectedRoomChanged += OnSelectedRoomChanged;
            panel.OnRemoveRoomRequested += OnRemoveRoomRequested;
        }
    }

    protected override void BecameActive()
    {
        _previousWindow = null;
        Lobby.OnRoomListsRecived += OnGamesListReceived;
        Lobby.OnUserRoomListReceived += OnUserGamesListReceived;
        Lobby.OnJoinedError += OnJoinedError;
        Lobby.OnRoomAbandoned += OnRoomAbandoned;
        SystemsProvider.RoomSystem.OnJoinedToRoom += OnJoinedToRoom;
        WatchConnection();
        WatchRoomErrors();
        ShowKnownLists();
        base.BecameActive();
        if (!IsCurrentWindow)
            return;
        var isConnected = SystemsProvider.ClientStateSystem.IsConnected;
        if (!isConnected && SystemsProvider.RenewSessionSystem.IsTryingToRenewSession)
            OnUserDisconnected();
        else if (!isConnected)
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
        Lobby.OnRoomListsRecived -= OnGamesListReceived;
        Lobby.OnUserRoomListReceived -= OnUserGamesListReceived;
        Lobby.OnJoinedError -= OnJoinedError;
        Lobby.OnRoomAbandoned -= OnRoomAbandoned;
        SystemsProvider.RoomSystem.OnJoinedToRoom -= OnJoinedToRoom;
    }

    protected override void OnUserDisconnected() => Reconnecting.Show(OnlineMessages.ReconnectingKey);

    protected override void OnConnectionReestablished() => Reconnecting.CloseAll();

    protected override void OnConnectionReestablishFailed(string error)
    {
        if (SystemsProvider.RenewSessionSystem.IsVersionRefused)
            base.OnConnectionReestablishFailed(error);
        else
            base.OnUserDisconnected();
    }

    protected void SetActiveContent(LobbyContent content)
    {
        CurrentContent = content;
        _windowWasVisited = true;
        _savedGamesPanel.Object.SetActive(content == LobbyContent.SavedGames);
        _openGamesPanel.Object.SetActive(content == LobbyContent.OpenGamesAndInvitations);
        confirmButtonSetup?.Setup(content == LobbyContent.SavedGames
            ? LocalizationHelper_core.ConfirmButtonTextType.LoadGame
            : LocalizationHelper_core.ConfirmButtonTextType.Join);
        RefreshEnterRoomButton();
    }

    protected void RefreshEnterRoomButton() => confirmButton!.Interactable = confirmButton.CustomInteractable =
        ShownPanel.IsAnyRoomSelected && (CurrentContent == LobbyContent.SavedGames || !IsGamesLimitReached);

    /// <summary>Without a reading these are empty, which clears the rooms of the account that was signed in before.</summary>
    private void ShowKnownLists()
    {
        _savedGamesPanel.DeselectAllListElements();
        _openGamesPanel.DeselectAllListElements();
        _hasOpenGames = _hasSavedGames = Lobby.IsUserRoomsInitialBroadcastCompleted;
        _windowWasVisited = false;
        ShowSavedGames(Lobby.GetCachedUserRoomsList());
        ShowOpenGames(Lobby.GetCachedLobbyRoomsList(), _invitations.FindAll(Invitations.IsPlayerInvitedToRoom));
        if (_hasOpenGames)
            OnGamesListReceived(Lobby.GetCachedLobbyRoomsList());
        _windowWasVisited = false;
    }

    /// <summary>Their time begins anew when a broken line is back.</summary>
    private Routine WaitForFirstLists()
    {
        FirstLists.Show();
        var end = Time.Now + SecondsForFirstLists;
        yield return Wait.Until(() =>
        {
            if (!SystemsProvider.ClientStateSystem.IsConnected)
                end = Time.Now + SecondsForFirstLists;
            return _hasOpenGames && _hasSavedGames || !FirstLists.IsWaiting || Time.Now >= end;
        });
        var isInVain = FirstLists.IsWaiting && !(_hasOpenGames && _hasSavedGames);
        FirstLists.Close();
        if (isInVain)
            base.OnConnectionReestablishFailed("");
    }

    private void OnGamesListReceived(List<IRoomLabel_core> rooms)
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

    private void OnUserGamesListReceived(List<ISavedRoom_core> games)
    {
        _hasSavedGames = true;
        ShowSavedGames(games);
    }

    private void ShowOpenGames(List<IRoomLabel_core> rooms, List<IRoomLabel_core> invitations)
    {
        _invitations = invitations;
        var open = rooms.ExceptBy(invitations.Select(room => room.GetRoomId()), room => room.GetRoomId()).ToList();
        _openGamesPanel.UpdateDisplayingList(open, invitations);
        UpdateTabsCounters(open.Count + invitations.Count, LobbyContent.OpenGamesAndInvitations);
        _invitationAlertObject.SetActive(invitations.Count > 0);
        RefreshEnterRoomButton();
    }

    private void ShowSavedGames(List<ISavedRoom_core> games)
    {
        var yourTurn = games.FindAll(game => game.IsActorCurrentActor());
        _savedGamesPanel.UpdateDisplayingList([.. games.Except(yourTurn)], yourTurn);
        UpdateTabsCounters(games.Count, LobbyContent.SavedGames);
        _yourTurnAlertObject.SetActive(yourTurn.Count > 0);
        if (!_windowWasVisited)
            ChangeActiveTab(games.Count > 0 ? LobbyContent.SavedGames : LobbyContent.OpenGamesAndInvitations);
        _createNewGameButton.Interactable = _hasSavedGames && !IsGamesLimitReached;
        _gamesLimitHint.SetActive(IsGamesLimitReached);
        RefreshEnterRoomButton();
    }

    private void OnSelectedRoomChanged(RoomListElement_core? room, RoomListPanelType panelType)
    {
        _windowWasVisited = true;
        RefreshEnterRoomButton();
    }
}
