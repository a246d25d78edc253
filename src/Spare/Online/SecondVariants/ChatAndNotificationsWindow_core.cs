namespace Orvane.ControllersAndViews.Online.SecondArchitecture.V2.ChatAndNotifications;

/// <summary>A plainer chat window: it has no badge for news, and a message stays in its field after it was sent.</summary>
public sealed class ChatAndNotificationsWindow_core : V1.ChatAndNotifications.ChatAndNotificationsWindow_core
{
    public static ChatAndNotificationsWindow_core Build(SceneObject page) =>
        Client.ChatAndNotificationsWindow.Build<ChatAndNotificationsWindow_core, InputField>(page);

    public override void RefreshBadges() { }

    protected override void OnMessageSent(string room, string text) { }
}
