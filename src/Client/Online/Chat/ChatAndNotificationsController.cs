using Orvane.ControllersAndViews.Online.SecondArchitecture.V1.ChatAndNotifications;
using ButtonState = Client.ShowChatAndNotificationsButtonManager.ButtonContentState;
using State = Orvane.Online.ChatAndNotificationsWindowState;

namespace Client;

/// <summary>Ties what happens online to the chat's button, its window and the pop-up cards, in the menus and in a game.</summary>
public sealed class ChatAndNotificationsController : HubListener
{
    private const float SecondsBetweenLooks = 1;

    private ShowChatAndNotificationsButtonManager _showChatAndNotificationsButtonManager = null!;
    private PopUpNotificationsPanel_core _popUpNotificationsPanel = null!;
    private JoinFromNews _join = null!;

    /// <summary>None in the scene of the game.</summary>
    private MainMenuNavigator? _mainMenuNavigator;

    public ChatAndNotificationsWindow_core Window { get; private set; } = null!;

    private ISystemsProvider_core SystemsProvider => field ??= OnlineManager_core.Instance!;
    private MultiplayerNotificationsHelperSkirmora Contents => field ??= new(SystemsProvider);
    private IClientStateSystem_core ClientStateSystem => SystemsProvider.ClientStateSystem;
    private IRoomSystem_core RoomSystem => SystemsProvider.RoomSystem;
    private IChatSystem_core ChatSystem => SystemsProvider.ChatSystem;
    private INotificationsSystem_core NotificationsSystem => SystemsProvider.NotificationsSystem;

    /// <summary>In the menus the button belongs to lobby and room; in a game, to one that is played online.</summary>
    private bool HasPlaceForButton => _mainMenuNavigator is { } navigator
        ? navigator.currentlyOpenedWindow is { } open && (open == navigator.lobbyWindow || open == navigator.onlineRoomWindow)
        : ClientStateSystem.IsConnectedAndInRoom;

    private bool IsGameRunning => RoomSystem.GetRoomLabel()?.GetLobbyState() == RoomLobbyState.GameStarted;

    /// <param name="buttonPlace">Holds the button. In the menus it stands in the head of the page.</param>
    public static ChatAndNotificationsController Build(PopUpNotificationsPanel_core cards, MainMenuNavigator? navigator = null,
        SceneObject? buttonPlace = null) => Ui.GameCanvas("Chat", CanvasOrder.Chat, canvas => Ui.Page(canvas, page =>
    {
        var controller = page.Add<ChatAndNotificationsController>();
        controller._mainMenuNavigator = navigator;
        controller._popUpNotificationsPanel = cards;
        controller._showChatAndNotificationsButtonManager = buttonPlace is null
            ? ShowChatAndNotificationsButtonManager.Build(page, 64).At(1824, 64)
            : ShowChatAndNotificationsButtonManager.Build(buttonPlace, 56);
        controller.Window = ChatAndNotificationsWindow.Build(page);
        controller._join = page.Add<JoinFromNews>(join => join.Navigator = navigator);
    })).GetInChildren<ChatAndNotificationsController>()!;

    public void OnShowChatAndNotificationsButtonClicked() =>
        showChatWithCertainStateOpen(ClientStateSystem.IsConnectedAndInRoom ? State.ROOM_CHAT : State.GLOBAL_CHAT);

    public void showChatWithCertainStateOpen(State tab)
    {
        if (tab == State.NONE || !ClientStateSystem.IsConnected)
            return;
        Window.SwitchToState(PlatformHelper_core.Instance.CurrentPlatform.IsParentalControlEnabled() ? State.NOTIFICATIONS : tab);
        ReconsiderShowButtonState();
    }

    protected override void Created()
    {
        _showChatAndNotificationsButtonManager.OnShowChatAndNotificationsButtonClicked += OnShowChatAndNotificationsButtonClicked;
        Window.OnChatAndNotificationsWindowStateChanged += OnUnreadChanged;
        Window.JoinToRoomFromChat += EnterRoom;
        _popUpNotificationsPanel.OnPopupNotificationClicked += OnPopupNotificationClicked;
        _mainMenuNavigator?.OnTransitionBetweenWindows += ReconsiderShowButtonState;
        if (_mainMenuNavigator is not null)
            ChatSystem.OpenTab = State.HIDDEN; // a game that was left had one of its own
    }

    protected override void BecameActive()
    {
        base.BecameActive();
        ChatSystem.OnGlobalChatMessagesArrived += OnGlobalChatMessagesArrived;
        ChatSystem.OnRoomChatMessageArrived += OnRoomChatMessageArrived;
        RoomSystem.OnOtherActorJoined += OnOtherPlayerJoinedRoom;
        RoomSystem.OnOtherActorLeft += OnOtherPlayerLeftRoom;
        RoomSystem.OnOtherActorAbandoned += OnOtherPlayerAbandonedRoom;
        NotificationsSystem.OnNewNotificationsArrived += OnNewNotificationReceived;
        PlayerStatisticsAndAchievementsManager.Instance.OnAchievementUnlockedEvent += OnAchievementUnlocked;
        Start(KeepButtonUpToDate());
    }

    protected override void BecameInactive()
    {
        base.BecameInactive();
        ChatSystem.OnGlobalChatMessagesArrived -= OnGlobalChatMessagesArrived;
        ChatSystem.OnRoomChatMessageArrived -= OnRoomChatMessageArrived;
        RoomSystem.OnOtherActorJoined -= OnOtherPlayerJoinedRoom;
        RoomSystem.OnOtherActorLeft -= OnOtherPlayerLeftRoom;
        RoomSystem.OnOtherActorAbandoned -= OnOtherPlayerAbandonedRoom;
        NotificationsSystem.OnNewNotificationsArrived -= OnNewNotificationReceived;
        if (PlayerStatisticsAndAchievementsManager.IsPlayerStatisticsAndAchievementManagerInstanceActive)
            PlayerStatisticsAndAchievementsManager.Instance.OnAchievementUnlockedEvent -= OnAchievementUnlocked;
    }

    protected override void OnControllerButtonDown(ActionType buttonType)
    {
        if (buttonType == ActionType.NavigationRight && !Hub.DPadIsDirectionalInput)
            OnShowChatAndNotificationsButtonClicked();
    }

    /// <summary>Lines break and come back, and the first news arrives, without a word to this controller.</summary>
    private Routine KeepButtonUpToDate()
    {
        while (true)
        {
            OnUnreadChanged();
            yield return Wait.RealSeconds(SecondsBetweenLooks);
        }
    }

    private void ReconsiderShowButtonState()
    {
        var isShown = ClientStateSystem.IsConnected && HasPlaceForButton && !Window.IsSheetShown;
        _showChatAndNotificationsButtonManager.SwitchToState(isShown ? ButtonState.VISIBLE : ButtonState.HIDDEN);
        _showChatAndNotificationsButtonManager.SetBadgeVisibility(
            isShown && (NotificationsSystem.HasAnyUnseenNotifications() || ChatSystem.HasAnyUnseenGlobalChatMessages()
                || ChatSystem.HasAnyUnseenRoomChatMessages()));
    }

    /// <summary>What the open tab shows is seen, also what comes while it is open.</summary>
    private void OnUnreadChanged()
    {
        if (Window.CurrentState == State.NOTIFICATIONS)
            NotificationsSystem.MarkAllNotificationsAsSeen();
        else if (Window.CurrentState == State.GLOBAL_CHAT)
            ChatSystem.SetGlobalChatHistoryAsSeen();
        else if (Window.CurrentState == State.ROOM_CHAT)
            ChatSystem.SetRoomChatHistoryAsSeen();
        ReconsiderShowButtonState();
    }

    private void OnGlobalChatMessagesArrived(ChatMessageInfo_core message) => OnUnreadChanged();

    private void OnRoomChatMessageArrived(ChatMessageInfo_core message)
    {
        OnUnreadChanged();
        if (Window.CurrentState != State.ROOM_CHAT && !message.IsSenderLocal && !SystemsProvider.UsersSystem.IsUserBlocked(message.UserID))
            ShowCard(Contents.GetPopupNotificationSetupParametersForRoomChatMessage(message));
    }

    private void OnNewNotificationReceived(List<OnlineNotification_core> news)
    {
        OnUnreadChanged();
        if (Window.CurrentState == State.NOTIFICATIONS)
            return;
        foreach (var piece in news.Where(piece =>
            piece.PushNotificationType is >= PushNotificationType.Turn and <= PushNotificationType.OrvaneNews))
            ShowCard(Contents.GetPopupNotificationSetupParametersForInviteOrRoomPropmt(piece));
    }

    private void OnOtherPlayerJoinedRoom(IActorData_core actor) => Tell(actor, ActorRoomTransitionStatus.Joined);

    /// <summary>Who loses his seat in a running game leaves with it, and that is told with the reason.</summary>
    private void OnOtherPlayerLeftRoom(IActorData_core actor)
    {
        if (!IsGameRunning || !RoomSystem.ActorsSystem.HasLostSeat(actor.ActorID))
            Tell(actor, ActorRoomTransitionStatus.Left);
    }

    /// <summary>
    /// Before and after the game, who gives up his seat has just left. The game itself tells that the computer plays on, which is enough
    /// for who has deleted his account.
    /// </summary>
    private void OnOtherPlayerAbandonedRoom(IActorData_core actor, AbandonReason_core reason)
    {
        if (!IsGameRunning && !RoomSystem.ActorsSystem.IsActorInRoom(actor.ActorID))
            OnOtherPlayerLeftRoom(actor);
        else if (IsGameRunning && reason == AbandonReason_core.Surrender)
            Tell(actor, ActorRoomTransitionStatus.Surrendered);
        else if (IsGameRunning && reason == AbandonReason_core.TimeLimitExceeded)
            Tell(actor, ActorRoomTransitionStatus.OutOfTime);
    }

    private void OnPopupNotificationClicked(PopUpNotification card)
    {
        if (card.RoomToEnter != "")
            EnterRoom(card.RoomToEnter);
        else if (card.RoomToAnswer != "" && card.RoomToAnswer == SystemsProvider.LobbySystem.CurrentRoomID)
            showChatWithCertainStateOpen(State.ROOM_CHAT);
    }

    private void EnterRoom(string roomId)
    {
        _join.joinToRoom(roomId);
        Window.SwitchToState(State.HIDDEN);
    }

    private void OnAchievementUnlocked(Achievement_core achievement) =>
        ShowCard(Contents.GetPopupNotificationSetupParametersForAchievementUnlocked(achievement) with { WaitsForFight = true });

    private void Tell(IActorData_core actor, ActorRoomTransitionStatus status) =>
        ShowCard(Contents.GetPopupNotificationSetupParametersForPlayerLeftOrJoinedRoomInfo(actor, status));

    private void ShowCard(PopUpNotification card) => _popUpNotificationsPanel.RequestShowNotification(card);
}
