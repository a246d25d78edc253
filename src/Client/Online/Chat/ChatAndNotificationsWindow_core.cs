using Client;
using State = Orvane.Online.ChatAndNotificationsWindowState;

namespace Orvane.ControllersAndViews.Online.SecondArchitecture.V1.ChatAndNotifications;

/// <summary>The sheet with room chat, global chat and news. It lies over any window and has the gamepad's buttons meanwhile.</summary>
public class ChatAndNotificationsWindow_core : HubListener
{
    private const float FadeSeconds = 0.4f;

    public Toggle roomHeaderTab = null!, globalHeaderTab = null!, newsHeaderTab = null!;
    public Button closeButton = null!;
    public OpacityGroup windowCanvasGroup = null!;
    public NotificationMessegesListView roomChatMassegaesView = null!, globalChatMessagesView = null!, notificationsMessagesView = null!;
    public SceneObject newsBadge = null!;
    public Label tabTitle = null!;
    public InputField inputField = null!;

    /// <summary>What was asked for last. <see cref="CurrentState"/> follows when the fade has ended.</summary>
    private State _wanted = State.HIDDEN;
    private int _askedInFrame = -1;
    private RoutineHandle _switch;

    /// <summary>The text in the field is for this room; for everybody where there is none.</summary>
    private string _room = "";

    private (string Room, string Text)? _sending;

    public event Action<string>? JoinToRoomFromChat;
    public event Action? OnChatWindowFullyOpened, OnChatAndNotificationsWindowStateChanged;

    /// <summary>From the start of fading in to the end of fading out.</summary>
    public bool IsSheetShown => windowCanvasGroup.Object.ActiveSelf;

    public State CurrentState { get; private set; } = State.HIDDEN;
    public bool IsVisible => IsVisibleState(CurrentState);

    protected override bool IsCover => IsSheetShown;
    protected override bool KeepsFocus => IsSheetShown && windowCanvasGroup.Interactable;
    protected ISystemsProvider_core SystemsProvider => field ??= OnlineManager_core.Instance!;

    private IChatSystem_core Chat => SystemsProvider.ChatSystem;
    private string CurrentRoom => SystemsProvider.LobbySystem.CurrentRoomID;
    private bool IsInRoom => SystemsProvider.ClientStateSystem.IsConnectedAndInRoom;

    public static bool IsVisibleState(State state) => state is State.ROOM_CHAT or State.GLOBAL_CHAT or State.NOTIFICATIONS;

    public static bool IsStateRequiredInputFiled(State state) => state is State.ROOM_CHAT or State.GLOBAL_CHAT;

    public void SwitchToState(State target)
    {
        var isForbidden = IsStateRequiredInputFiled(target) && PlatformHelper_core.Instance.CurrentPlatform.IsParentalControlEnabled();
        if (!isForbidden && target != _wanted)
        {
            DebugLogger_core.LogInfo($"{target} NEW CHAT STATE ");
            _wanted = Chat.OpenTab = target;
            _askedInFrame = Time.Frame;
            Stop(_switch);
            _switch = Start(SwitchToStateCoroutine(target));
        }

        SetNewTabSelected();
    }

    public override void TakeFocus()
    {
        if (_wanted == State.NOTIFICATIONS)
            (notificationsMessagesView.LastSelectable ?? newsHeaderTab.Focus()).Enter(NavigationDirection.DOWN);
        else
            inputField.Resume(); // what was typed and not sent goes on
    }

    /// <summary>
    /// Without a connection the window hides, but not while the way back into a room is sought: whoever writes there goes on afterwards.
    /// What was meant for a room must not go to everybody, so it hides with the room, too.
    /// </summary>
    public void reconsiderStatesAvailability()
    {
        roomHeaderTab.Interactable = IsInRoom;
        var hasLeftRoom = _room != "" && _room != CurrentRoom;
        if (hasLeftRoom || CurrentRoom == "" && !SystemsProvider.ClientStateSystem.IsConnected)
            SwitchToState(State.HIDDEN);
    }

    public virtual void RefreshBadges() =>
        newsBadge.SetActive(_wanted != State.NOTIFICATIONS && SystemsProvider.NotificationsSystem.HasAnyUnseenNotifications());

    protected override void Created()
    {
        closeButton.Clicked += () => SwitchToState(State.HIDDEN);
        inputField.Submitted += _ => OnInputFieldSubmitted();
        inputField.Changed += text => Chat.SetDraft(_room, text);
        roomHeaderTab.Changed += _ => SwitchToState(State.ROOM_CHAT);
        globalHeaderTab.Changed += _ => SwitchToState(State.GLOBAL_CHAT);
        newsHeaderTab.Changed += _ => SwitchToState(State.NOTIFICATIONS);
        notificationsMessagesView.JoinToRoomFromChatNewsRequest += roomId => JoinToRoomFromChat?.Invoke(roomId);
    }

    protected override void EveryFrame()
    {
        if (!IsVisibleState(_wanted))
            return;
        if (Chat.OpenTab != _wanted)
            SwitchToState(Chat.OpenTab); // the player has joined a room
        reconsiderStatesAvailability();
        RefreshBadges();
        if (Input.Down(Key.Escape) && !Hub.IsCovered(Object))
            SwitchToState(State.HIDDEN);
    }

    /// <summary>Arrows and stick lead to the tabs. Who takes the mouse writes on.</summary>
    protected override void OnControlTypeChanged(ControllType type)
    {
        if (type == ControllType.MOUSE_OR_TOUCH && IsStateRequiredInputFiled(_wanted)
            && Hub.CurrentSelectedComponent?.Object.IsWithin(Object) == true)
            TakeFocus();
    }

    protected override void OnControllerButtonDown(ActionType buttonType)
    {
        // Keys are there for writing. And the press that has opened the window must not close it.
        if (Hub.CurrentControllType != ControllType.CONTROLLER || !IsVisibleState(_wanted) || _askedInFrame == Time.Frame)
            return;
        if (buttonType is ActionType.Back or ActionType.NavigationRight or ActionType.RightStickPressed)
            SwitchToState(State.HIDDEN);
        else if (buttonType is ActionType.NextTab or ActionType.PrevTab)
            SwitchTab(buttonType == ActionType.NextTab ? 1 : -1);
    }

    /// <summary>
    /// Who sees the sheet writes there, whatever is clicked in it or beside it. So it closes when another field gets the caret, and keeps
    /// its text.
    /// </summary>
    protected override bool LetsFocusGoTo(SceneObject o, bool isBeneath)
    {
        var isField = o.Get<InputField>() is not null;
        if (isBeneath && isField)
            SwitchToState(State.HIDDEN);
        return isField || !isBeneath && !(IsStateRequiredInputFiled(_wanted) && Enum.GetValues<MouseButton>().Any(Input.Down));
    }

    /// <summary>What was typed meanwhile stays.</summary>
    protected virtual void OnMessageSent(string room, string text)
    {
        if (Chat.GetDraft(room) == text)
            Write(room, "");
    }

    private void SwitchTab(int step)
    {
        List<State> tabs = IsInRoom ? [State.ROOM_CHAT, State.GLOBAL_CHAT, State.NOTIFICATIONS] : [State.GLOBAL_CHAT, State.NOTIFICATIONS];
        SwitchToState(tabs[(tabs.IndexOf(_wanted) + step + tabs.Count) % tabs.Count]);
    }

    private void SetNewTabSelected()
    {
        if (!IsVisibleState(_wanted))
            return;
        roomHeaderTab.SetQuietly(_wanted == State.ROOM_CHAT);
        globalHeaderTab.SetQuietly(_wanted == State.GLOBAL_CHAT);
        newsHeaderTab.SetQuietly(_wanted == State.NOTIFICATIONS);
    }

    private Routine SwitchToStateCoroutine(State target)
    {
        var (sheet, isShown) = (windowCanvasGroup, IsVisibleState(target));
        if (isShown)
            ShowTab(target);
        sheet.Interactable = isShown;
        for (var alpha = isShown ? 1f : 0f; sheet.Alpha != alpha;)
        {
            yield return Wait.NextFrame;
            sheet.Alpha = Math.Clamp(sheet.Alpha + (isShown ? 1 : -1) * Time.Delta / FadeSeconds, 0, 1);
        }

        if (isShown && !IsVisible)
            OnChatWindowFullyOpened?.Invoke();
        sheet.Object.SetActive(isShown);
        CurrentState = target;
        OnChatAndNotificationsWindowStateChanged?.Invoke();
    }

    private void ShowTab(State tab)
    {
        roomChatMassegaesView.Object.SetActive(tab == State.ROOM_CHAT);
        globalChatMessagesView.Object.SetActive(tab == State.GLOBAL_CHAT);
        notificationsMessagesView.Object.SetActive(tab == State.NOTIFICATIONS);
        Address(tab);
        inputField.Object.SetActive(IsStateRequiredInputFiled(tab));
        tabTitle.Say(tab switch { State.ROOM_CHAT => "LKey_Chat Room", State.GLOBAL_CHAT => "LKey_Chat Global", _ => "LKey_Chat News" });
        windowCanvasGroup.Interactable = true;
        windowCanvasGroup.Object.SetActive(true);
        RefreshBadges();
        TakeFocus();
    }

    /// <summary>Each chat has its own text: what was written for a room never goes to everybody.</summary>
    private void Address(State tab)
    {
        if (!IsStateRequiredInputFiled(tab))
            return;
        EventSystem.Select(null); // what is still being composed belongs to the chat before
        _room = tab == State.GLOBAL_CHAT ? "" : CurrentRoom;
        inputField.Text = Chat.GetDraft(_room);
    }

    private void Write(string room, string text)
    {
        Chat.SetDraft(room, text);
        if (room == _room)
            inputField.Text = text;
    }

    private void OnInputFieldSubmitted()
    {
        if (!IsStateRequiredInputFiled(_wanted))
            return;
        if (!string.IsNullOrWhiteSpace(inputField.Text) && (_room, inputField.Text) != _sending)
            Start(Send(inputField.Text));
        inputField.SelectAll(); // what is typed before it has arrived is the next message
    }

    private Routine Send(string text)
    {
        var room = _room;
        var sent = _wanted == State.ROOM_CHAT ? Chat.SendRoomChatMessage(text) : Chat.SendGlobalChatMessage(text);
        _sending = (room, text);
        yield return Wait.For(sent);
        if (_sending == (room, text))
            _sending = null;
        if (sent.Result)
        {
            OnMessageSent(room, text);
            yield break;
        }

        if (Chat.GetDraft(room) is var draft && !draft.Contains(text))
            Write(room, $"{text} {draft}");
        // A line that is gone has its own message.
        if (SystemsProvider.ClientStateSystem.IsConnected)
            OnlineMessages.Show("", LanguageManager.GetLocalized("LKey_Chat Not Sent"));
    }
}
