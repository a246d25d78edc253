namespace Client;

/// <summary>The round button that opens the chat, with its badge for what is unread. It fades in and out.</summary>
public sealed class ShowChatAndNotificationsButtonManager : Component
{
    private const float FadeSeconds = 0.4f;

    private OpacityGroup _mainContentCanvasGroup = null!;
    private SceneObject _badge = null!;

    public enum ButtonContentState { NONE, HIDDEN, VISIBLE }

    public event Action? OnShowChatAndNotificationsButtonClicked;

    public ButtonContentState CurrentState { get; private set; }

    public static ShowChatAndNotificationsButtonManager Build(SceneObject parent, float size) =>
        SceneObject.New<ShowChatAndNotificationsButtonManager>("Chat Button", parent, manager =>
        {
            var content = Ui.Area(manager.Size(size, size).Object, "Content", o =>
            {
                var button =
                    Ui.RoundButton(o, "chat-bubble", "LKey_Chat", size, () => manager.OnShowChatAndNotificationsButtonClicked?.Invoke())
                    .Named("Open Chat").Glyph(ActionType.NavigationRight);
                button.Focus().ignoreOnAutomaticTransitions = true;
                manager._badge = Ui.Alert(button.Object);
            }).Hidden();
            manager._mainContentCanvasGroup = content.Add<OpacityGroup>(group => group.Alpha = 0);
        });

    public void SetBadgeVisibility(bool visible) => _badge.SetActive(visible);

    public void SwitchToState(ButtonContentState target)
    {
        if (target == CurrentState)
            return;
        CurrentState = target;
        Fade(_mainContentCanvasGroup, target == ButtonContentState.VISIBLE);
    }

    private static void Fade(OpacityGroup content, bool isShown)
    {
        content.Interactable = content.BlocksPointer = isShown;
        if (isShown)
            content.Object.SetActive(true);
        Tweens.KillAll(content);
        if (content.Object.ActiveSelf)
            Tweens.Fade(content, isShown ? 1 : 0, FadeSeconds).Ease(Ease.Linear).OnComplete(() => content.Object.SetActive(isShown));
    }
}
