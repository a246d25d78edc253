namespace Client;

/// <summary>The side sheet with the player's friends and those who were online last. In a room its rows invite.</summary>
public sealed class UserListPanel : Component
{
    private Section _friends = null!, _lastSeen = null!;
    private SceneObject _nobody = null!;
    private UserListType _type;
    private UserListElement? _lastClicked;
    private string _askedUserId = "";

    public enum ListType { FRIENDS, LAST_SEEN }

    public enum UserListType { Normal, InRoom }

    public Button findFriendButton { get; private set; } = null!;
    public UserDetailsPanel userDetailsPanel { get; private set; } = null!;
    public bool InvitationMode { get; private set; }

    private static ISystemsProvider_core Systems => OnlineManager_core.Instance!;
    private static IUsersSystem_core Users => Systems.UsersSystem;

    private IEnumerable<UserListElement> Rows => _friends.Rows.Concat(_lastSeen.Rows);

    /// <summary>It takes its place at the left of a page, and brings its details panel.</summary>
    public static UserListPanel Build(SceneObject page, UserListType type) => SceneObject.New<UserListPanel>("Users", page, view =>
    {
        view._type = type;
        var sheet = view.Box(64, 128, 360, 808).Object;
        Ui.Picture(sheet, "Ground", "sheet", Color.White).Stretch(-Theme.ShadowMargin).CatchesPointer = true;
        view.findFriendButton = Ui.Button(sheet, "LKey_Find Player", icon: "magnifying-glass", clicked: view.OnFindFriendButtonClicked)
            .Box(24, 24, 312, 56);
        Ui.Scroll(sheet, list =>
        {
            list.Get<LinearGroup>()!.Padding = new Padding(Left: 0, Right: 4, Top: 0, Bottom: 4);
            view._friends = Section.Build(list, "LKey_Friends");
            view._lastSeen = Section.Build(list, "");
        }, gap: 6).Pin(left: 22, right: 10, top: 90, bottom: 14);
        view._nobody = Ui.EmptyNote(sheet, "three-friends", "LKey_No Players");
        view.userDetailsPanel = UserDetailsPanel.Build(page, view.Object);
        view.userDetailsPanel.RequestSelectDefaultSelectable += view.FocusFindButton;
    });

    public void AllowInviations() => SetInvitationMode(true);

    public void HideInvitations() => SetInvitationMode(false);

    public void OnFindFriendButtonClicked()
    {
        _askedUserId = ""; // his card would open behind the search
        userDetailsPanel.Close();
        SearchPlayerPopupWindow_core.Instance.Show(userDetailsPanel.ShowCentered);
    }

    protected override void BecameActive()
    {
        _lastSeen.Title.SayAsItIs(LanguageManager.GetLocalized("LKey_LastSeen").Split(':', '：')[0].Trim());
        Users.OnFriendsListReceived += RefreshFriends;
        Users.OnLastOnlineUsersListReceived += OnLastOnlineUsersListReceived;
        Users.OnOnlineUserInfoReceived += OnUserInfoReceived;
        Users.OnRequestFailed += OnRequestFailed;
        Systems.InvitationsSystem.OnPlayerInvited += OnPlayerInvited;
        Systems.RoomSystem.OnErrorOccured += EndPendingInvitations;

        // Also without a reading: the rows may be those of the account that was signed in before.
        OnLastOnlineUsersListReceived(Users.GetCachedLastOnlineUsers());
        RefreshFriends(Users.GetCachedFriendList());
        if (!Users.IsInitialBroadcastCompleted)
            Users.RequestRefreshLastOnlineUsers();
        Users.RequestRefreshFriendList();
    }

    protected override void BecameInactive()
    {
        InvitationMode = false;
        _askedUserId = "";
        if (SearchPlayerPopupWindow_core.IsAnyInstanceLive)
            SearchPlayerPopupWindow_core.Instance.Close();
        if (OnlineManager_core.Instance is null)
            return;
        Users.OnFriendsListReceived -= RefreshFriends;
        Users.OnLastOnlineUsersListReceived -= OnLastOnlineUsersListReceived;
        Users.OnOnlineUserInfoReceived -= OnUserInfoReceived;
        Users.OnRequestFailed -= OnRequestFailed;
        Systems.InvitationsSystem.OnPlayerInvited -= OnPlayerInvited;
        Systems.RoomSystem.OnErrorOccured -= EndPendingInvitations;
    }

    private static void OnRequestFailed(string error) => OnlineMessages.ShowFailure(error);

    private void FocusFindButton()
    {
        if (OrvaneInputManager.Instance.CurrentControllType != ControllType.MOUSE_OR_TOUCH)
            findFriendButton.Focus().Enter(NavigationDirection.DOWN);
    }

    private void RefreshFriends(List<IOnlineUser_core> friends)
    {
        UpdateUserList(friends, ListType.FRIENDS);
        Systems.ProfanitySystem.ReplaceProfanity(ProfanityCheckMode_core.PlatformFilterOnly, [.. friends], (_, anythingReplaced) =>
        {
            if (anythingReplaced && IsOn)
                UpdateUserList(friends, ListType.FRIENDS);
        });
    }

    private void OnLastOnlineUsersListReceived(List<IOnlineUser_core> users)
    {
        UpdateUserList(users, ListType.LAST_SEEN);
        foreach (var row in _friends.Rows)
            row.SetupOnlineStatusControls(Users.IsUserOnline(row.UserId));
    }

    private void UpdateUserList(List<IOnlineUser_core> users, ListType listType)
    {
        var section = listType == ListType.FRIENDS ? _friends : _lastSeen;
        var focused = this.FocusedRow<UserListElement>();
        section.Column.SetActive(users.Count > 0);
        section.Rows.Follow(users, (row, user) => row.UserId == user.GetUserID(), () => CreateNewUserListElement(section.Column));
        foreach (var (row, user) in section.Rows.Zip(users))
        {
            row.Setup(user, listType);
            RefreshInvitedState(row);
        }

        this.PassFocus(focused, RowsOf(focused?.UserId).FirstOrDefault()?.Button.Focus());
        _nobody.SetActive(!Rows.Any());
        userDetailsPanel.UpdatePositionInNeeded(Rows);
    }

    private UserListElement CreateNewUserListElement(SceneObject parent)
    {
        var row = UserListElement.Build(parent, _type == UserListType.InRoom);
        row.OnUserButtonClicked += OnUserButtonClicked;
        row.AddPlayer += OnSendInvitationClicked;
        return row;
    }

    private void OnUserButtonClicked(UserListElement row)
    {
        _lastClicked = row;
        _askedUserId = row.UserId;
        if (!Users.RequestInfoAboutUserOfId(row.UserId))
            PopUpWindowWithMessage_core.ShowCloudNotConnectToServerPopUp();
    }

    private void OnUserInfoReceived(IOnlineUser_core user)
    {
        if (user.GetUserID() != _askedUserId)
            return;
        _askedUserId = "";

        // While the answer was on its way, the row may have gone.
        var rows = RowsOf(user.GetUserID());
        if ((rows.Find(row => row == _lastClicked) ?? rows.FirstOrDefault()) is { } beside)
            userDetailsPanel.Show(user, beside);
        else
            userDetailsPanel.ShowCentered(user);
    }

    private void OnSendInvitationClicked(UserListElement clicked)
    {
        if (Systems.InvitationsSystem.RequestInvitePlayerToCurrentRoom(clicked.UserId))
            RowsOf(clicked.UserId).ForEach(row => row.Show(InviteState.Pending));
    }

    private void OnPlayerInvited(string userId)
    {
        DebugLogger_core.LogInfo("OnPlayerInvited");
        RowsOf(userId).ForEach(RefreshInvitedState);
    }

    // The room's window tells the reason.
    private void EndPendingInvitations(string errorKey) => SetInvitationMode(InvitationMode);

    private List<UserListElement> RowsOf(string? userId) => [.. Rows.Where(row => row.UserId == userId)];

    private void SetInvitationMode(bool on)
    {
        InvitationMode = on;
        foreach (var row in Rows)
            RefreshInvitedState(row);
    }

    private void RefreshInvitedState(UserListElement row)
    {
        var actors = Systems.RoomSystem.ActorsSystem;
        var invitations = Systems.InvitationsSystem;
        if (!InvitationMode || !actors.IsLocalPlayerRoomOwner() || row.UserId == Systems.AuthorizationSystem.UserID
            || actors.GetActorIdForUserID(row.UserId) != -1)
            row.Show(InviteState.None);
        else if (invitations.WasPlayerInvitedToRoom(row.UserId) || invitations.WasPlayerDeclinedTheInvitation(row.UserId))
            row.Show(InviteState.Asked);
        else
            row.Show(InviteState.Possible);
    }

    private sealed record Section(SceneObject Column, Label Title)
    {
        public List<UserListElement> Rows { get; } = [];

        public static Section Build(SceneObject list, string title)
        {
            var column = Ui.Column(list, _ => { }, gap: 6);
            var head = Ui.SectionHead(column, title);
            (TextStyle.SectionHead with { Size = 28 }).ApplyTo(head);
            return new(column, head);
        }
    }
}
