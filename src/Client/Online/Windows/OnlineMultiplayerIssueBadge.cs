/*
 * Shows a short title and, as a tooltip, the longer explanation for the current state of online
 * play. Build leaves the title empty, and the badge subscribes to nothing, so its owner has to
 * call the refresh whenever the state may have changed.
 */
namespace Client;

/// <summary>Tells in the main menu why online play is not available. While it is, the badge is hidden.</summary>
public sealed class OnlineMultiplayerIssueBadge : Component
{
    private Label _textLabel = null!;

    public static OnlineMultiplayerIssueBadge Build(SceneObject parent) =>
        SceneObject.New<OnlineMultiplayerIssueBadge>("Issue", parent, badge =>
        {
            var o = Ui.Arrange(badge.Size(height: 44).Object, Axis.X, gap: 10, new Padding(16, 18, 0, 0));
            Ui.Plate(o, Theme.Attack).CatchesPointer = true;
            Ui.Icon(o, "ic_warning", 26);
            badge._textLabel = Ui.Text(o, "", TextStyle.SmallButton);
        });

    public void RefreshBadgeForCurrentOnlimeMultiplayerState()
    {
        var versions = GameVersionManager.Instance;
        Object.SetActive(!versions.IsOnlinePlayAvailable);
        // The old texts may stay, as the badge is hidden now and both are set anew before it is
        // next shown by a refresh.
        if (versions.IsOnlinePlayAvailable)
            return;
        var state = versions.OnlineMultiplayerState;
        _textLabel.Say(VersionData.GetOnlineMultiplayerMessageTitleLocalizationKeyForState(state));
        this.Tooltip(VersionData.GetOnlineMultiplayerMessageMainBodyLocalizationKeyForState(state));
    }
}
