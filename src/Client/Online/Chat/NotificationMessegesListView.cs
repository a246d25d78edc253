namespace Client;

/// <summary>One list of the chat window: room chat, global chat or news. Each showing reads it anew, and it listens while shown.</summary>
public sealed class NotificationMessegesListView : Component
{
    private const float refreshLoopPeriod = 10;

    /// <summary>Twice what the server keeps. A chat that stays open must not grow for ever.</summary>
    private const int MostMessages = 100;

    private readonly List<ChatMessageView> messagesViewList = [];
    private List<ChatMessageInfo_core> _messages = [];
    private ContentType contentType;
    private ScrollView _scroll = null!;
    private SceneObject _emptyNote = null!;
    private int _latestRequest;
    private (string User, string Room) _shownFor;

    public enum ContentType { ROOM_CHAT, GLOBAL_CHAT, NOTIFICATIONS }

    public event Action<string>? JoinToRoomFromChatNewsRequest;

    /// <summary>The button of the newest news that has one.</summary>
    public SelectableComponent? LastSelectable =>
        messagesViewList.OfType<NewsChatMessageView>().Select(row => row.SelectableComponent).LastOrDefault(focus => focus is not null);

    private ISystemsProvider_core systemsProvider => field ??= OnlineManager_core.Instance!;
    private MultiplayerNotificationsHelperSkirmora Contents => field ??= new(systemsProvider);
    private IChatSystem_core chatSystem => systemsProvider.ChatSystem;
    private IActorsSystem_core actorsSystem => systemsProvider.RoomSystem.ActorsSystem;
    private bool IsAtEnd => _scroll.Content!.Size.Y <= _scroll.Viewport!.Size.Y || _scroll.Normalized.Y < 0.01f;

    public static NotificationMessegesListView Build(SceneObject parent, ContentType content) =>
        SceneObject.New<NotificationMessegesListView>($"{content}", parent, list =>
        {
            var o = list.Stretch().Hidden().Object;
            list.contentType = content;
            list._scroll = Ui.Scroll(o, _ => { }, gap: 10).Stretch();
            list._emptyNote = content == ContentType.NOTIFICATIONS
                ? Ui.EmptyNote(o, "ic_bell", "LKey_Chat No News")
                : Ui.EmptyNote(o, "chat-bubble", "LKey_Chat No Messages");
        });

    public void ScrollToEnd()
    {
        if (IsOn)
            Start(waitForEndOfFrameAndResetScroll());
    }

    protected override void BecameActive()
    {
        if (contentType == ContentType.ROOM_CHAT)
        {
            chatSystem.OnRoomChatMessageArrived += OnMessageArrived;
            systemsProvider.RoomSystem.OnJoinedToRoom += OnJoinedToRoom;
        }
        else if (contentType == ContentType.GLOBAL_CHAT)
        {
            chatSystem.OnGlobalChatMessagesArrived += OnMessageArrived;
        }
        else
        {
            systemsProvider.NotificationsSystem.OnNewNotificationsArrived += OnNotificationsReceived;
            systemsProvider.NotificationsSystem.OnNotificationsReceived += OnNotificationsReceived;
        }

        Start(refreshWholeContent());
        Start(refreshLoopCorountime());
    }

    protected override void BecameInactive()
    {
        chatSystem.OnRoomChatMessageArrived -= OnMessageArrived;
        chatSystem.OnGlobalChatMessagesArrived -= OnMessageArrived;
        systemsProvider.RoomSystem.OnJoinedToRoom -= OnJoinedToRoom;
        systemsProvider.NotificationsSystem.OnNewNotificationsArrived -= OnNotificationsReceived;
        systemsProvider.NotificationsSystem.OnNotificationsReceived -= OnNotificationsReceived;
    }

    private void OnJoinedToRoom(string roomId) => Start(refreshWholeContent());

    private void OnNotificationsReceived(List<OnlineNotification_core> news) => ShowRows(IsAtEnd);

    /// <summary>The history may hold the message already, or come later without it: answers and pushes overtake each other.</summary>
    private void OnMessageArrived(ChatMessageInfo_core message)
    {
        _messages = [.. _messages.Union([message]).TakeLast(MostMessages)];
        ShowRows(IsAtEnd || message.IsSenderLocal);
    }

    private Routine refreshWholeContent()
    {
        var request = ++_latestRequest;
        var reader = (systemsProvider.AuthorizationSystem.UserID, systemsProvider.LobbySystem.CurrentRoomID);
        if (reader != _shownFor)
            _messages.Clear();
        _shownFor = reader;
        ShowRows(scrolls: true);
        if (contentType == ContentType.NOTIFICATIONS)
            yield break;

        _emptyNote.SetActive(false);
        var before = _messages;
        var history = contentType == ContentType.ROOM_CHAT ? chatSystem.GetRoomChatHistory() : chatSystem.GetGlobalChatHistory();
        yield return Wait.For(history);
        if (request != _latestRequest)
            yield break;
        // A request that has failed answers nothing, and leaves the rows as they are.
        if (history.Result.Count > 0)
            _messages = [.. history.Result.Union(_messages.Except(before))];
        ShowRows(scrolls: true);
    }

    private Routine refreshLoopCorountime()
    {
        while (true)
        {
            yield return Wait.RealSeconds(refreshLoopPeriod);
            foreach (var row in messagesViewList)
            {
                row.RefreshSendTimeText();
                if (row.Sent is { } message)
                    row.SetupAdditionalIcon(IsOnline(message));
            }
        }
    }

    /// <summary>New rows know their height only after they have been laid out with their width.</summary>
    private Routine waitForEndOfFrameAndResetScroll()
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
        var rows = getMessagesDefinitions().ToList();
        messagesViewList.Resize(rows.Count, createNotoficationView);
        foreach (var (view, row) in messagesViewList.Zip(rows))
            view.Setup(row);
        _emptyNote.SetActive(rows.Count == 0);
        if (scrolls)
            ScrollToEnd();
    }

    private ChatMessageView createNotoficationView()
    {
        if (contentType != ContentType.NOTIFICATIONS)
            return ChatMessageView.Build(_scroll.Content!.Object);
        var row = NewsChatMessageView.Build(_scroll.Content!.Object);
        row.OnRequestJoinRoomFromNewsButton += roomId => JoinToRoomFromChatNewsRequest?.Invoke(roomId);
        return row;
    }

    private IEnumerable<ChatRow> getMessagesDefinitions() => contentType == ContentType.NOTIFICATIONS
        ? systemsProvider.NotificationsSystem.GetAllPlayerNotifications().Select(Contents.GetChatNewsNotificationsParameters)
        : _messages.Where(message => !systemsProvider.UsersSystem.IsUserBlocked(message.UserID)).Select(getChatMessageParameters);

    private ChatRow getChatMessageParameters(ChatMessageInfo_core message)
    {
        var sender = actorsSystem.GetActorsDataList().Find(actor => actor.ActorID == message.ActorNumber);
        var hero = (sender?.ActorCustomData as SkirmoraActorCustomData)?.PlayerCharacterType ?? PlayerCharacterType.Invalid;
        return Contents.GetNotificationSetupParametersForChatMessage(
            new SkirmoraChatMessageInfo(message, hero), IsOnline(message), showHeroIcons: contentType == ContentType.ROOM_CHAT);
    }

    private bool IsOnline(ChatMessageInfo_core message) => message.IsSenderLocal || (contentType == ContentType.ROOM_CHAT
        ? actorsSystem.IsActorInRoom(actorsSystem.GetActorIdForUserID(message.UserID))
        : systemsProvider.UsersSystem.IsUserOnline(message.UserID));
}
