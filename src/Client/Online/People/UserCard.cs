using System.Globalization;

namespace Client;

/// <summary>What another player is to the one who is signed in.</summary>
public enum SelectedUserStatus { Invalid, ItsYou, Friend, Blocked, Normal }

/// <summary>The sheet of the details panel: a player's name and state, and the buttons that fit what he is to us.</summary>
public sealed class UserCard : Component
{
    private const float Width = 400;

    private static readonly Color OnlineColor = Color.Bytes(113, 169, 45), OfflineColor = Color.Bytes(215, 42, 46);

    private TextWrapper_Core _name = null!, _userName = null!;
    private Label _state = null!, _lastSeen = null!, _thatsYou = null!;
    private SceneObject _blocked = null!;

    public Button addFriendButton { get; private set; } = null!;
    public Button deleteFriendButton { get; private set; } = null!;
    public Button blockButton { get; private set; } = null!;
    public Button reportButton { get; private set; } = null!;
    public Button closeButton { get; private set; } = null!;

    /// <summary>The first button that does something for this player.</summary>
    public Button FirstButton =>
        new[] { addFriendButton, deleteFriendButton, blockButton }.FirstOrDefault(button => button.Object.ActiveSelf) ?? closeButton;

    public static UserCard Build(SceneObject parent) => Ui.Sheet(parent, sheet =>
    {
        var view = sheet.Pin(width: Width).Add<UserCard>();
        var quiet = TextStyle.Fact with { Color = Theme.Quiet };
        Ui.Column(sheet, facts =>
        {
            Ui.Row(facts, row =>
            {
                view._name = TextWrapper_Core.Build(row, TextStyle.Name with { MinSize = 24 }).Size(height: 44).Flexible();
                Ui.Space(row, 44);
            }, gap: 8);
            // Two players may have the same name to be shown.
            Ui.Row(facts, "User Name", row =>
            {
                Ui.Text(row, "LKey_User Name", quiet);
                view._userName = TextWrapper_Core.Build(row, TextStyle.Fact with { MinSize = 0 }).Size(height: 30).Flexible();
            }, gap: 10);
            view._state = Ui.Text(facts, "", TextStyle.Body with { Font = "Label" }).Named("State");
            view._lastSeen = Ui.Text(facts, "", quiet).Named("Last Seen");
            view._thatsYou = Ui.Text(facts, "LKey_Thats You", quiet);
            view._blocked = Ui.Row(facts, "Blocked", row =>
            {
                Ui.Icon(row, "semi-closed-eye", 32, OfflineColor);
                Ui.Text(row, "LKey_Player Is Blocked", quiet).Flexible();
            });
            Ui.Space(facts, 4);
        }, gap: 4);
        view.addFriendButton = Ui.Button(sheet, "LKey_Add Friend", icon: "three-friends");
        view.deleteFriendButton = Ui.Button(sheet, "LKey_Remove Friend", icon: "cross-mark");
        view.blockButton = Ui.Button(sheet, "LKey_Core_Block", ButtonKind.Quiet, "semi-closed-eye");
        view.reportButton = Ui.Button(sheet, "LKey_Report", ButtonKind.Quiet, "trumpet-flag");
        view.closeButton = Ui.RoundButton(sheet, "close", size: 44).Pin(right: 22, top: 26).Glyph(ActionType.Back);
    }, padding: 28).Get<UserCard>()!;

    public void Show(IOnlineUser_core user, SelectedUserStatus status)
    {
        var isOnline = user.GetIsOnline();
        _name.SetText(user.GetDisplayName());
        _userName.SetText(user.GetUserName());
        _state.Say(isOnline ? "LKey_Online" : "LKey_Offline");
        _state.Color = isOnline ? OnlineColor : OfflineColor;
        _state.Object.SetActive(status != SelectedUserStatus.Blocked);
        ShowLastSeen(!isOnline && status is SelectedUserStatus.Friend or SelectedUserStatus.Normal ? user.GetLastLogin() : null);
        _thatsYou.Object.SetActive(status == SelectedUserStatus.ItsYou);
        _blocked.SetActive(status == SelectedUserStatus.Blocked);
        addFriendButton.Object.SetActive(status == SelectedUserStatus.Normal);
        deleteFriendButton.Object.SetActive(status == SelectedUserStatus.Friend);
        blockButton.Caption().Say(status == SelectedUserStatus.Blocked ? "LKey_Core_Unblock" : "LKey_Core_Block");
        blockButton.Object.SetActive(status != SelectedUserStatus.ItsYou);
        reportButton.Object.SetActive(status != SelectedUserStatus.ItsYou);
    }

    private void ShowLastSeen(DateTime? login)
    {
        _lastSeen.Object.SetActive(login is not null);
        if (login?.ToLocalTime() is not { } time)
            return;
        var when = time.ToString(time.Date == DateTime.Today ? "HH:mm" : "yyyy-MM-dd", CultureInfo.InvariantCulture);
        _lastSeen.SayAsItIs(LocalizationHelper_core.GetLocalizedStringWithFormatParams("LKey_LastSeen", PlainText.Of(when)));
    }
}
