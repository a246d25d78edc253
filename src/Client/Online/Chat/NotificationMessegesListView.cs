namespace Client;

/// <summary>One list of the chat window: room chat, global chat or news. Each showing reads it anew, and it listens while shown.</summary>
public sealed class NotificationMessegesListView : Component
{
    private const float RefreshLoopPeriod = 10;

    /// <summary>Twice what the server keeps. A chat that stays open must not grow for ever.</summary>
    private const int MostMessages = 100;

    private readonly List<ChatMessageView> _messagesViewList = [];
    private List<ChatMessageInfo_core> _messages = [];
    private ContentType _contentType;
    private ScrollView _scroll = null!;
    private SceneObject _emptyNote = null!;
    private int _latestRequest;
    private (string User, string Room) _shownFor;

    public enum ContentType { ROOM_CHAT, GLOBAL_CHAT, NOTIFICATIONS }

    public event Action<string>? JoinToRoomFromChatNewsRequest;

    /// <summary>The button of the newest news that has one.</summary>
    public SelectableComponent? LastSelectable =>
        _messagesViewList.OfType<NewsChatMessageView>().Select(row => row.SelectableComponent).LastOrDefault(focus => focus is not null);

    private ISystemsProvider_core SystemsProvider => field ??= OnlineManager_core.Instance!;
    private MultiplayerNotificationsHelperSkirmora Contents => field ??= new(SystemsProvider);
    private IChatSystem_core ChatSystem => SystemsProvider.ChatSystem;
    private IActorsSystem_core ActorsSystem => SystemsProvider.RoomSystem.ActorsSystem;
    private bool IsAtEnd => _scroll.Content!.Size.Y <= _scroll.Viewport!.Size.Y || _scroll.Normalized.Y < 0.01f;

    public static NotificationMessegesListView Build(SceneObject parent, ContentType content) =>
        SceneObject.New<NotificationMessegesListView>($"{content}", parent, list =>
        {
            var o = list.Stretch().Hidden().Object;
            list._contentType = content;
            list._scroll = Ui.Scroll(o, _ => { }, gap: 10).Stretch();
            list._emptyNote = content == ContentType.NOTIFICATIONS
                ? Ui.EmptyNote(o, "ic_bell", "LKey_Chat No News")
                : Ui.EmptyNote(o, "chat-bubble", "LKey_Chat No Messages");
        });

    public void ScrollToEnd()
    {
        if (IsOn)
            Start(WaitForEndOfFrameAndResetScroll());
    }

    protected override void BecameActive()
    {
        if (_contentType == ContentType.ROOM_CHAT)
        {
            ChatSystem.OnRoomChatMessageArrived += OnMessageArrived;
            SystemsProvider.RoomSystem.OnJoinedToRoom += OnJoinedToRoom;
        }
        else if (_contentType == ContentType.GLOBAL_CHAT)
        {
            ChatSystem.OnGlobalChatMessagesArrived += OnMessageArrived;
        }
        else
        {
            SystemsProvider.NotificationsSystem.OnNewNotificationsArrived += OnNotificationsReceived;
            SystemsProvider.NotificationsSystem.OnNotificationsReceived += OnNotificationsReceived;
        }

        SystemsProvider.RenewSessionSystem.OnRejoinedToRoom += OnRejoinedToRoom;
        Start(RefreshWholeContent());
        Start(RefreshLoopCoroutine());
    }

    protected override void BecameInactive()
    {
        ChatSystem.OnRoomChatMessageArrived -= OnMessageArrived;
        ChatSystem.OnGlobalChatMessagesArrived -= OnMessageArrived;
        SystemsProvider.RoomSystem.OnJoinedToRoom -= OnJoinedToRoom;
        SystemsProvider.NotificationsSystem.OnNewNotificationsArrived -= OnNotificationsReceived;
        SystemsProvider.NotificationsSystem.OnNotificationsReceived -= OnNotificationsReceived;
        SystemsProvider.RenewSessionSystem.OnRejoinedToRoom -= OnRejoinedToRoom;
    }

    private void OnJoinedToRoom(string roomId) => Start(RefreshWholeContent());

    /// <summary>What others have said meanwhile has not come.</summary>
    private void OnRejoinedToRoom() => Start(RefreshWholeContent());

    private void OnNotificationsReceived(List<OnlineNotification_core> news) => ShowRows(IsAtEnd);

    /// <summary>The history may hold the message already, or come later without it: answers and pushes overtake each other.</summary>
    private void OnMessageArrived(ChatMessageInfo_core message)
    {
        _messages = [.. _messages.Union([message]).TakeLast(MostMessages)];
        ShowRows(IsAtEnd || message.IsSenderLocal);
    }

    private Routine RefreshWholeContent()
    {
        var request = ++_latestRequest;
        var reader = (SystemsProvider.AuthorizationSystem.UserID, SystemsProvider.LobbySystem.CurrentRoomID);
        if (reader != _shownFor)
            _messages.Clear();
        _shownFor = reader;
        ShowRows(scrolls: true);
        if (_contentType == ContentType.NOTIFICATIONS)
            yield break;

        _emptyNote.SetActive(false);
        var before = _messages;
        var history = _contentType == ContentType.ROOM_CHAT ? ChatSystem.GetRoomChatHistory() : ChatSystem.GetGlobalChatHistory();
        yield return Wait.For(history);
        if (request != _latestRequest)
            yield break;
        // A request that has failed answers nothing, and leaves the rows as they are.
        if (history.Result.Count > 0)
            _messages = [.. history.Result.Union(_messages.Except(before))];
        ShowRows(scrolls: true);
    }

    private Routine RefreshLoopCoroutine()
    {
        while (true)
        {
            yield return Wait.RealSeconds(RefreshLoopPeriod);
            foreach (var row in _messagesViewList)
            {
                row.RefreshSendTimeText();
                if (row.Sent is { } message)
                    row.SetupAdditionalIcon(IsOnline(message));
            }
        }
    }

    /// <summary>New rows know their height only after they have been laid out with their width.</summary>
    private Routine WaitForEndOfFrameAndResetScroll()
    {
        for (var frame = 0; frame < 2; frame++)
        {
            yield return Wait.EndOfFrame;
            _scroll.Stop();
            _scroll.Normalized = Vector2.Zero;
        }
    }

    private void ShowRows(bool scrolls)
    {
        var rows = GetMessagesDefinitions().ToList();
        _messagesViewList.Follow(rows, (view, row) => view.Shows(row), CreateNotificationView);
        foreach (var (view, row) in _messagesViewList.Zip(rows))
            view.Setup(row);
        _emptyNote.SetActive(rows.Count == 0);
        if (scrolls)
            ScrollToEnd();
    }

    private ChatMessageView CreateNotificationView()
    {
        if (_contentType != ContentType.NOTIFICATIONS)
            return ChatMessageView.Build(_scroll.Content!.Object);
        var row = NewsChatMessageView.Build(_scroll.Content!.Object);
        row.OnRequestJoinRoomFromNewsButton += roomId => JoinToRoomFromChatNewsRequest?.Invoke(roomId);
        return row;
    }

    private IEnumerable<ChatRow> GetMessagesDefinitions() => _contentType == ContentType.NOTIFICATIONS
        ? SystemsProvider.NotificationsSystem.GetAllPlayerNotifications().Select(Contents.GetChatNewsNotificationsParameters)
        : _messages.Where(message => !SystemsProvider.UsersSystem.IsUserBlocked(message.UserID)).Select(GetChatMessageParameters);

    private ChatRow GetChatMessageParameters(ChatMessageInfo_core message)
    {
        var sender = ActorsSystem.GetActorsDataList().Find(actor => actor.ActorID == message.ActorNumber);
        var hero = (sender?.ActorCustomData as SkirmoraActorCustomData)?.PlayerCharacterType ?? PlayerCharacterType.Invalid;
        return Contents.GetNotificationSetupParametersForChatMessage(
            new SkirmoraChatMessageInfo(message, hero), IsOnline(message), showHeroIcons: _contentType == ContentType.ROOM_CHAT);
    }

    private bool IsOnline(ChatMessageInfo_core message) => message.IsSenderLocal || (_contentType == ContentType.ROOM_CHAT
        ? ActorsSystem.IsActorInRoom(ActorsSystem.GetActorIdForUserID(message.UserID))
        : SystemsProvider.UsersSystem.IsUserOnline(message.UserID));
}
