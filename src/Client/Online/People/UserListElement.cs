namespace Client;

/// <summary>A row of the users list: whether the player is online, the name, and in a room the button that invites.</summary>
public sealed class UserListElement : Component
{
    private const float Height = 52;

    private TextWrapper_Core _name = null!;
    private SceneObject _online = null!, _offline = null!, _invited = null!, _pending = null!, _itsYou = null!;
    private Button _addPlayer = null!;

    public event Action<UserListElement>? OnUserButtonClicked, AddPlayer;

    public Button Button { get; private set; } = null!;
    public string UserId { get; private set; } = "";
    public UserListPanel.ListType ListType { get; private set; } = UserListPanel.ListType.LAST_SEEN;
    public bool IsInviteEnabled => _addPlayer.Object.ActiveInHierarchy;

    public static UserListElement Build(SceneObject parent, bool isInRoom) => SceneObject.New<UserListElement>("User", parent, view =>
    {
        var row = view.Size(height: Height).Object;
        Ui.Picture(row, "Ground", "plate", Theme.RowGround);
        var light = Ui.Picture(row, "Light", "plate", Color.White);

        // It ends before the invite button, so that the focus finds that one at its right.
        view.Button = Ui.Pressable(row, "Details", () => view.OnUserButtonClicked?.Invoke(view), button =>
        {
            var o = button.Pin(left: 0, right: isInRoom ? Height : 0, top: 0, bottom: 0).Object;
            button.TargetGraphic = light;
            view._online = Ui.Picture(o, "Online", "disc", Theme.Reachable).Pin(left: 16, width: 20, height: 20).Object;
            view._offline = Ui.Picture(o, "Offline", "ring", Theme.Quiet).Pin(left: 16, width: 20, height: 20).Object;
            view._name = TextWrapper_Core.Build(o, TextStyle.Body with { MinSize = 0 }).Pin(left: 48, right: 8, top: 0, bottom: 0);
        });
        Ui.Area(row, "Invitation", end =>
        {
            end.Pin(right: 2, width: Height, height: Height);
            view._addPlayer = Ui.RoundButton(end, "ic_invitation", "LKey_Invite", 44, () => view.AddPlayer?.Invoke(view)).Pin();
            view._invited = Ui.Icon(end, "check-mark", 30, Theme.Quiet).Named("Invited").Object;
            view._pending = Ui.Spinner(end, 30).Object;
            view._itsYou = Ui.Icon(end, "person", 30, Theme.Gold).Named("Yourself").Object;
        });
    });

    public void Setup(IOnlineUser_core user, UserListPanel.ListType listType)
    {
        UserId = user.GetUserID();
        ListType = listType;
        _name.SetText(user.GetDisplayName());
        _itsYou.SetActive(UserDetailsPanel.GetUserStatus(user) == SelectedUserStatus.ItsYou);
        SetupOnlineStatusControls(user.GetIsOnline());
    }

    public void SetupOnlineStatusControls(bool isOnline)
    {
        _online.SetActive(isOnline);
        _offline.SetActive(!isOnline);
        _name.wrappedText.Color = isOnline ? Theme.Cream : Theme.Quiet;
    }

    public void Show(InviteState state)
    {
        if (state != InviteState.Possible && _addPlayer.Focus().Selected)
            Button.Focus().Enter(NavigationDirection.LEFT);
        _addPlayer.Object.SetActive(state == InviteState.Possible);
        _pending.SetActive(state == InviteState.Pending);
        _invited.SetActive(state == InviteState.Asked);
    }
}

/// <summary>What the end of a user's row shows.</summary>
public enum InviteState { None, Possible, Pending, Asked }
