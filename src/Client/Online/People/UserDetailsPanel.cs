namespace Client;

/// <summary>Shows one player beside his row of the users list, or centred, and makes him a friend, blocks or reports him.</summary>
public sealed class UserDetailsPanel : MultiplayerUserInfoPanelTemplate_core
{
    private const float MarginFromTargetTransform = 30;

    /// <summary>The card keeps to the body of the page, whose middle lies this far above the page's.</summary>
    private const float BodyCentre = 8, BodyHeight = 808;

    private UserCard _card = null!;
    private SceneObject _arrow = null!, _list = null!;
    private ReportWindow_core? _reportWindow;
    private UserListElement? _row;
    private IOnlineUser_core? _user;

    /// <summary>The player who was last made a friend, or is no longer to be one. Another may be shown when the answer comes.</summary>
    private string? _changedUserId;

    /// <summary>It has closed, and there is no row to which the focus could return.</summary>
    public event Action? RequestSelectDefaultSelectable;

    private static IUsersSystem_core Users => OnlineManager_core.Instance!.UsersSystem;
    private static bool HasFocus => OrvaneInputManager.Instance.CurrentControllType != ControllType.MOUSE_OR_TOUCH;

    /// <param name="list">Stays bright and in use while the rest of the page is dimmed.</param>
    public static UserDetailsPanel Build(SceneObject page, SceneObject list) => SceneObject.New<UserDetailsPanel>("Details", page, view =>
    {
        view._list = list;
        Ui.Area(view.Stretch().Object, "Body", body =>
        {
            view._canvasGroup = body.Hidden().Add<OpacityGroup>(group => group.Alpha = 0);
            body.Add<FocusArea>();
            BeyondPage.Build(body, room =>
                Ui.Shade(room, Theme.Dimming.WithAlpha(0.55f)).Object.Add<UIOnClickEventDetector>().OnClick += _ => view.Close());
            view._arrow = Ui.Picture(body, "Arrow", "arrow", Theme.Gold).Pin(width: 34, height: 34).Object;
            view._arrow.Place.LocalAngles = new Vector3(0, 0, -90);
            view._card = UserCard.Build(body);
        });
        view._card.addFriendButton.Clicked += () => view.Change(view._card.addFriendButton, Users.AddFriend);
        view._card.deleteFriendButton.Clicked += () => view.Change(view._card.deleteFriendButton, Users.DeleteFriend);
        view._card.blockButton.Clicked += view.OnBlockButtonClicked;
        view._card.reportButton.Clicked += view.OnReportButtonClicked;
        view._card.closeButton.Clicked += view.Close;
    });

    public static SelectedUserStatus GetUserStatus(IOnlineUser_core user) =>
        user.GetUserID() == OnlineManager_core.Instance!.AuthorizationSystem.UserID ? SelectedUserStatus.ItsYou
        : Users.IsUserBlocked(user.GetUserID()) ? SelectedUserStatus.Blocked
        : user.GetIsFriendOfLocal() ? SelectedUserStatus.Friend
        : SelectedUserStatus.Normal;

    /// <summary>For the row that it shows already, it closes.</summary>
    public void Show(IOnlineUser_core user, UserListElement row)
    {
        if (IsVisible && row == _row)
        {
            Close();
            return;
        }

        ScrollIntoView.Show(row.Rect);
        Open(user, row);
        FxSingleton_core.Instance.PlayFx(SoundType_core.PopupShow);
    }

    public void ShowCentered(IOnlineUser_core user) => Open(user, null);

    public override void Close()
    {
        if (!IsVisible)
            return;
        var row = _row;
        _row = null;
        base.Close();
        FxSingleton_core.Instance.PlayFx(SoundType_core.PopupHide);
        if (row is null)
            RequestSelectDefaultSelectable?.Invoke();
        else if (HasFocus)
            row.Button.Focus().Enter(NavigationDirection.DOWN);
    }

    /// <summary>Finds the player's row again after the rows were filled anew. Without one it goes to the centre.</summary>
    public void UpdatePositionInNeeded(IEnumerable<UserListElement> rows)
    {
        if (!IsVisible || _row is not { ListType: var listType })
            return;
        var his = rows.Where(row => row.UserId == _user?.GetUserID()).ToList();
        _row = his.Find(row => row.ListType == listType) ?? his.FirstOrDefault();
        ScrollIntoView.Show(_row?.Rect);
        SetPosition();
    }

    protected override void BecameActive()
    {
        Users.OnFriendAdded += OnFriendAdded;
        Users.OnFriendDeleted += OnFriendDeleted;
        Users.OnFriendsListReceived += ShowRelation;
    }

    protected override void BecameInactive()
    {
        base.BecameInactive();
        _row = null;
        if (OnlineManager_core.Instance is null)
            return;
        Users.OnFriendAdded -= OnFriendAdded;
        Users.OnFriendDeleted -= OnFriendDeleted;
        Users.OnFriendsListReceived -= ShowRelation;
    }

    protected override void AfterUpdates()
    {
        if (IsVisible && _row is not null)
            SetPosition();
    }

    private void Open(IOnlineUser_core user, UserListElement? row)
    {
        _user = user;
        _row = row;
        Object.ToLast();
        _list.ToLast();
        ProceedShow();
        Setup(GetUserStatus(user));
        FocusFirstButton();
        Layout.Now();
        SetPosition();
    }

    private void Setup(SelectedUserStatus status)
    {
        if (!IsVisible || _user is null)
            return;
        _card.Show(_user, status);
        if (OrvaneInputManager.Instance.CurrentSelectedComponent is { Object.ActiveInHierarchy: false })
            FocusFirstButton();
    }

    private void FocusFirstButton()
    {
        if (!HasFocus)
            return;
        _card.FirstButton.Renew(); // also where the last card is still fading
        _card.FirstButton.Focus().Enter(NavigationDirection.DOWN);
    }

    /// <summary>The focus comes to these buttons by itself, and a second quick press was not meant for them.</summary>
    private void Change(Button pressed, Func<string?, bool> relate)
    {
        if (PressJudge.IsMeantFor(pressed))
            relate(_changedUserId = _user?.GetUserID());
    }

    private void OnFriendAdded() => ShowChange(SelectedUserStatus.Friend);

    private void OnFriendDeleted() => ShowChange(SelectedUserStatus.Normal);

    private void ShowChange(SelectedUserStatus status)
    {
        if (_user?.GetUserID() == _changedUserId)
            Setup(status);
    }

    /// <summary>The lists are read after every change, also after one that was refused: they have the last word.</summary>
    private void ShowRelation(List<IOnlineUser_core> friends)
    {
        if (_user is null)
            return;
        var isFriend = friends.Exists(friend => friend.GetUserID() == _user.GetUserID());
        Setup(GetUserStatus(_user) switch
        {
            SelectedUserStatus.Friend or SelectedUserStatus.Normal => isFriend ? SelectedUserStatus.Friend : SelectedUserStatus.Normal,
            var other => other,
        });
    }

    private void OnBlockButtonClicked()
    {
        if (_user is not { } user || !PressJudge.IsMeantFor(_card.blockButton))
            return;
        if (Users.IsUserBlocked(user.GetUserID()))
        {
            if (Users.UnblockUser(user.GetUserID()))
                Setup(SelectedUserStatus.Normal);
            return;
        }

        Close();
        PopUpWindowWithMessage_core.Instance.Show(
            LocalizationHelper_core.GetLocalizedStringWithFormatParams("LKey_Are You Sure You Want To Block Player",
                Named.Player(user.GetDisplayName())),
            confirmed => _ = confirmed && Users.BlockUser(user.GetUserID()),
            new() { ConfirmKey = "LKey_Core_Block" });
    }

    private void OnReportButtonClicked()
    {
        if (_user is not { } user || Objects.First<LogsSender_core>() is not { } sender)
            return;
        Close();
        if (!Objects.Exists(_reportWindow))
            _reportWindow = ReportWindow_core.Build();
        _reportWindow.OpenWindow(sender, user.GetDisplayName(), user.GetUserID());
    }

    /// <summary>The card stays on the page and the arrow follows the row; it closes when the row has scrolled out of sight.</summary>
    private void SetPosition()
    {
        var card = _card.Rect!;
        _arrow.SetActive(_row is not null);
        if (_row?.Rect is not { } row)
        {
            card.AnchoredPosition = default;
            return;
        }

        if (_list.GetInChildren<ScrollView>()?.Viewport?.ContainsWorld(row.WorldCentre.AsVector2()) != true)
        {
            Close();
            return;
        }

        var edge = Place.ToLocal(new Vector3(_list.Rect!.WorldBox().Right, row.WorldCentre.Y, 0));
        var reach = (BodyHeight - card.Size.Y) / 2;
        card.AnchoredPosition =
            new(edge.X + MarginFromTargetTransform + card.Size.X / 2, Math.Clamp(edge.Y, BodyCentre - reach, BodyCentre + reach));
        _arrow.Rect!.AnchoredPosition = new(edge.X + MarginFromTargetTransform - 10, edge.Y);
    }
}
