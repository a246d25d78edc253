using System.Collections;

namespace Client;

/// <summary>One card of the pop-up notifications: it slides in, stays a while and fades.</summary>
public sealed class PopUpNotificationView_core : Component
{
    public const string NotificationClickPushTypeParamKey = "NotificationClickPushType";
    public const string NotificationClickRoomIDParamKey = "NotificationClickRoomID";
    public const float Width = 440, Height = 104;

    private const float FullVisibleTime = 3.75f, FadeSeconds = 0.9f;

    private MessageBarView_core notificationMessageView = null!;
    private object? customData;

    public event Action<Hashtable>? OnPopupNotificationClick;

    public static PopUpNotificationView_core Build(SceneObject parent) => Ui.Pressable(parent, "Notification", null, button =>
    {
        var o = button.Pin(top: 0, width: Width, height: Height).Object;
        var card = o.Add<PopUpNotificationView_core>();
        Ui.Picture(o, "Ground", "sheet", Color.White).Stretch(-Theme.ShadowMargin);
        card.notificationMessageView = UpperNotificationMessageViewSkirmora.Build(o);
        button.Clicked += () => card.OnPopupNotificationClick?.Invoke(card.createNotificationClickParams());
    }).Object.Get<PopUpNotificationView_core>()!;

    public void SetupNotificationMessage(Hashtable parameters, Vector2 startPosition)
    {
        customData = parameters[MessageBarView_core.CustomDataParamKey];
        notificationMessageView.Setup(parameters);
        Rect!.AnchoredPosition = startPosition;
    }

    public Routine PresentPopupNotification(Vector2 targetPosition)
    {
        const float Slide = AnimationsConsts_core.PopUpNotificationShowMoveAnimationDuration;
        Tweens.Anchored(Rect!, targetPosition, Slide).Ease(Ease.InOutCubic);
        yield return Wait.Seconds(Slide + FullVisibleTime);
        Tweens.Fade(Object.Get<OpacityGroup>()!, 0, FadeSeconds).Ease(Ease.Linear);
        yield return Wait.Seconds(FadeSeconds);
    }

    private Hashtable createNotificationClickParams()
    {
        var parameters = new Hashtable();
        if (customData is not MultiplayerNotification_core notification)
            return parameters;
        parameters[NotificationClickPushTypeParamKey] = notification.PushType;
        if (!string.IsNullOrEmpty(notification.RoomID))
            parameters[NotificationClickRoomIDParamKey] = notification.RoomID;
        return parameters;
    }
}
