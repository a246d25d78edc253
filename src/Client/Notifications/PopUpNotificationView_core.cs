namespace Client;

/// <summary>One card of the pop-up notifications: it slides in, stays a while and fades.</summary>
public sealed class PopUpNotificationView_core : Component
{
    public const float Width = 440, Height = 104;

    private const float FullVisibleTime = 3.75f, FadeSeconds = 0.9f, LookPause = 0.25f;

    private UpperNotificationMessageViewSkirmora _notificationMessageView = null!;
    private PopUpNotification _notification = new();

    public event Action<PopUpNotification>? OnPopupNotificationClick;

    /// <param name="parent">Takes the card.</param>
    /// <param name="isButton">Else a click goes to what lies below it.</param>
    public static PopUpNotificationView_core Build(SceneObject parent, bool isButton)
    {
        var o = isButton
            ? Ui.Pressable(parent, "Notification", null, button => Fill(button.Object, button)).Object
            : SceneObject.New("Notification", parent, card => Fill(card, button: null));
        return o.Get<PopUpNotificationView_core>()!;
    }

    /// <summary>It keeps to the left edge (0), the middle or the right edge (1), also when the window changes.</summary>
    public void HangAt(float side)
    {
        Rect!.AnchorMin = Rect.AnchorMin with { X = side };
        Rect.AnchorMax = Rect.AnchorMax with { X = side };
        Rect.Pivot = Rect.Pivot with { X = side };
    }

    /// <summary>It slides to another place, which may hang at another side.</summary>
    /// <param name="side">As for <see cref="HangAt"/>.</param>
    /// <param name="place">From there.</param>
    public void MoveTo(float side, Vector2 place)
    {
        var room = Object.Parent!.Rect!.Size.X - Width;
        var shift = (Rect!.Pivot.X - side) * room;
        HangAt(side);
        Rect.AnchoredPosition += new Vector2(shift, 0);
        Tweens.KillAll(Rect);
        Tweens.Anchored(Rect, place, AnimationsConsts_core.PopUpNotificationShowMoveAnimationDuration).Ease(Ease.InOutCubic);
    }

    public void SetupNotificationMessage(PopUpNotification notification, Vector2 startPosition)
    {
        _notification = notification;
        _notificationMessageView.Setup(notification);
        Rect!.AnchoredPosition = startPosition;
    }

    /// <param name="targetPosition">Where it stays.</param>
    /// <param name="mayStay">Asked now and then once it has been seen, as long as it isn't done.</param>
    public Routine PresentPopupNotification(Vector2 targetPosition, Func<bool> mayStay)
    {
        const float Slide = AnimationsConsts_core.PopUpNotificationShowMoveAnimationDuration;
        Tweens.Anchored(Rect!, targetPosition, Slide).Ease(Ease.InOutCubic);
        yield return Wait.Seconds(Slide + FullVisibleTime);
        for (var end = Time.Now + _notification.LongestTime; _notification.IsDone?.Invoke() == false && Time.Now < end && mayStay();)
            yield return Wait.Seconds(LookPause);
        Tweens.Fade(Object.Get<OpacityGroup>()!, 0, FadeSeconds).Ease(Ease.Linear);
        yield return Wait.Seconds(FadeSeconds);
    }

    private static void Fill(SceneObject o, Button? button)
    {
        var card = o.Pin(top: 0, width: Width, height: Height).Add<PopUpNotificationView_core>();
        _ = o.Get<OpacityGroup>() ?? o.Add<OpacityGroup>();
        Ui.Picture(o, "Ground", "sheet", Color.White).Stretch(-Theme.ShadowMargin);
        button?.TargetGraphic = Ui.Picture(o, "Light", "plate", Color.White).Stretch(4);
        card._notificationMessageView = UpperNotificationMessageViewSkirmora.Build(o);
        button?.Clicked += () => card.OnPopupNotificationClick?.Invoke(card._notification);
    }
}
