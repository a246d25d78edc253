namespace Client;

// The chat over a game.
public sealed partial class ViewControllersManager
{
    public ChatAndNotificationsController ChatController { get; private set; } = null!;

    private void BuildChat()
    {
        ChatController = ChatAndNotificationsController.Build(NotificationsPanel, buttonPlace: UpperMenuPanel.ChatPlace);
        // Higher than in the menus, so that the game's own buttons stay free.
        ChatController.Window.windowCanvasGroup.Box(1540, 172, 360, 600);
        ChatController.Window.OnChatAndNotificationsWindowStateChanged += () =>
        {
            if (!ChatController.Window.IsVisible)
                GamepadSelectableController.ComeBack();
        };
    }
}
