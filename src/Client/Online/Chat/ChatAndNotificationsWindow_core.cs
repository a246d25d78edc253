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
    private SelectableComponent? _focusBefore;

    /// <summary>The mouse has clicked into a form beside it, and the keys go on there.</summary>
    private bool _isLeft;

    private string? _sending;

    public event Action<string>? JoinToRoomFromChat;
    public event Action? OnChatWindowFullyOpened, OnChatAndNotificationsWindowStateChanged;

    /// <summary>From the start of fading in to the end of fading out.</summary>
    public bool IsSheetShown => windowCanvasGroup.Object.ActiveSelf;

    public State CurrentState { get; private set; } = State.HIDDEN;
    public bool IsVisible => IsVisibleState(CurrentState);

    protected override bool IsCover => IsSheetShown;
    protected override bool KeepsFocus => IsSheetShown && windowCanvasGroup.Interactable && !_isLeft;
    protected ISystemsProvider_core SystemsProvider => field ??= OnlineManager_core.Instance!;

    private bool IsInRoom => SystemsProvider.ClientStateSystem.IsConnectedAndInRoom;

    public static bool IsVisibleState(State state) => state is State.ROOM_CHAT or State.GLOBAL_CHAT or State.NOTIFICATIONS;

    public static bool IsStateRequiredInputFiled(State state) => state is State.ROOM_CHAT or State.GLOBAL_CHAT;

    public void SwitchToState(State target)
    {
        var isForbidden = IsStateRequiredInputFiled(target) && PlatformHelper_core.Instance.CurrentPlatform.IsParentalControlEnabled();
        if (!isForbidden && target != _wanted)
        {
            DebugLogger_core.LogInfo($"{target} NEW CHAT STATE ");
            _wanted = target;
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

    /// <summary>Without a connection the window hides, and outside a room there is no room chat.</summary>
    public void reconsiderStatesAvailability()
    {
        roomHeaderTab.Interactable = IsInRoom;
        if (!SystemsProvider.ClientStateSystem.IsConnected)
            SwitchToState(State.HIDDEN);
        else if (!IsInRoom && _wanted == State.ROOM_CHAT)
            SwitchToState(State.GLOBAL_CHAT);
    }

    public virtual void RefreshBadges() =>
        newsBadge.SetActive(_wanted != State.NOTIFICATIONS && SystemsProvider.NotificationsSystem.HasAnyUnseenNotifications());

    protected override void Created()
    {
        closeButton.Clicked += () => SwitchToState(State.HIDDEN);
        inputField.Submitted += _ => OnInputFieldSubmitted();
        roomHeaderTab.Changed += _ => SwitchToState(State.ROOM_CHAT);
        globalHeaderTab.Changed += _ => SwitchToState(State.GLOBAL_CHAT);
        newsHeaderTab.Changed += _ => SwitchToState(State.NOTIFICATIONS);
        notificationsMessagesView.JoinToRoomFromChatNewsRequest += roomId => JoinToRoomFromChat?.Invoke(roomId);
    }

    protected override void BecameActive()
    {
        base.BecameActive();
        inputField.Text = SystemsProvider.ChatSystem.Draft;
    }

    protected override void BecameInactive()
    {
        base.BecameInactive();
        if (SystemsProvider.AuthorizationSystem.UserID != "")
            SystemsProvider.ChatSystem.Draft = inputField.Text;
    }

    protected override void EveryFrame()
    {
        if (!IsVisibleState(_wanted))
            return;
        reconsiderStatesAvailability();
        RefreshBadges();
        if (Input.Down(Key.Escape) && !Hub.IsCovered(Object))
            SwitchToState(State.HIDDEN);
    }

    protected override void OnControlTypeChanged(ControllType type) => _isLeft &= type != ControllType.CONTROLLER;

    protected override void OnControllerButtonDown(ActionType buttonType)
    {
        // The press that has opened the window must not close it.
        if (!IsVisibleState(_wanted) || _askedInFrame == Time.Frame)
            return;
        if (buttonType is ActionType.Back or ActionType.NavigationRight or ActionType.RightStickPressed)
            SwitchToState(State.HIDDEN);
        else if (buttonType is ActionType.NextTab or ActionType.PrevTab)
            SwitchTab(buttonType == ActionType.NextTab ? 1 : -1);
    }

    /// <summary>
    /// The mouse takes the focus along, and so does a page that opens beneath the sheet. Keys and gamepad find theirs here again.
    /// </summary>
    protected override void AfterUpdates()
    {
        var (focus, usesMouse) = (Hub.CurrentSelectedComponent, Hub.CurrentControllType == ControllType.MOUSE_OR_TOUCH);
        if (Hub.Cover != this || focus?.Object.IsWithin(Object) == true)
        {
            _isLeft = false;
            return;
        }

        _isLeft = (_isLeft || usesMouse && EventSystem.Field is not null) && focus is { Object.ActiveInHierarchy: true };
        if (usesMouse || !KeepsFocus)
            return;
        _focusBefore = focus ?? _focusBefore;
        TakeFocus();
    }

    /// <summary>What was typed meanwhile stays.</summary>
    protected virtual void OnMessageSent(string text)
    {
        if (inputField.Text == text)
            inputField.Text = "";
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
        else
            GiveBackFocus();
        sheet.Interactable = isShown;
        for (var alpha = isShown ? 1f : 0f; sheet.Alpha != alpha;)
        {
            yield return Wait.NextFrame;
            sheet.Alpha = Math.Clamp(sheet.Alpha + (isShown ? 1 : -1) * Time.Delta / FadeSeconds, 0, 1);
        }

        if (isShown && !IsVisible)
            OnChatWindowFullyOpened?.Invoke();
        sheet.Object.SetActive(isShown);
        if (!isShown)
            GiveBackFocus(); // in a game, what covers it keeps the focus until it is gone
        CurrentState = target;
        OnChatAndNotificationsWindowStateChanged?.Invoke();
    }

    private void ShowTab(State tab)
    {
        if (Hub.CurrentSelectedComponent?.Object.IsWithin(Object) != true)
            _focusBefore = Hub.CurrentSelectedComponent;
        roomChatMassegaesView.Object.SetActive(tab == State.ROOM_CHAT);
        globalChatMessagesView.Object.SetActive(tab == State.GLOBAL_CHAT);
        notificationsMessagesView.Object.SetActive(tab == State.NOTIFICATIONS);
        inputField.Object.SetActive(IsStateRequiredInputFiled(tab));
        tabTitle.Say(tab switch { State.ROOM_CHAT => "LKey_Chat Room", State.GLOBAL_CHAT => "LKey_Chat Global", _ => "LKey_Chat News" });
        windowCanvasGroup.Interactable = true;
        windowCanvasGroup.Object.SetActive(true);
        RefreshBadges();
        TakeFocus();
    }

    private void GiveBackFocus()
    {
        if (Hub.CurrentSelectedComponent?.Object.IsWithin(Object) != true)
            return;
        if (!Objects.Exists(_focusBefore) || !_focusBefore.Enter(NavigationDirection.INVALID))
            Hub.SetCurrentSelected(null);
    }

    private void OnInputFieldSubmitted()
    {
        if (!IsStateRequiredInputFiled(_wanted))
            return;
        if (!string.IsNullOrWhiteSpace(inputField.Text) && inputField.Text != _sending)
            Start(Send(inputField.Text));
        inputField.SelectAll(); // what is typed before it has arrived is the next message
    }

    private Routine Send(string text)
    {
        var chat = SystemsProvider.ChatSystem;
        var sent = _wanted == State.ROOM_CHAT ? chat.SendRoomChatMessage(text) : chat.SendGlobalChatMessage(text);
        _sending = text;
        yield return Wait.For(sent);
        _sending = null;
        if (sent.Result)
        {
            OnMessageSent(text);
            yield break;
        }

        if (!inputField.Text.Contains(text))
            inputField.Text = $"{text} {inputField.Text}";
        // A line that is gone has its own message.
        if (SystemsProvider.ClientStateSystem.IsConnected)
            OnlineMessages.Show("", LanguageManager.GetLocalized("LKey_Chat Not Sent"));
    }
}
