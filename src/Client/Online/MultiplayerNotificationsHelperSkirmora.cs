using Parameters = System.Collections.Generic.Dictionary<string, object?>;

namespace Client;

/// <summary>Whether a player has come into a room or has gone.</summary>
public enum ActorRoomTransitionStatus { Invalid, Joined, Left }

/// <summary>What the button of a piece of news does.</summary>
public enum NewsButtonActionTypes { Invalid, EnterRoom, CheckTheOffer }

/// <summary>
/// Makes the tables from which pop-up cards and the rows of chat and news are set up. Without its argument a table is empty.
/// </summary>
public sealed class MultiplayerNotificationsHelperSkirmora(IUsersSystem_core? users)
{
    private static readonly Color OwnColor = Colors.GetColor("A38D76");
    private static readonly Color OthersTitleColor = Colors.GetColor("747090");
    private static readonly Color OthersMessageColor = Colors.GetColor("656674");

    public static Sprite? GetSpriteForNotificationMainIcon(PushNotificationType type) => type switch
    {
        PushNotificationType.Turn or PushNotificationType.TimeForMoveAllmostOver or PushNotificationType.TimeRunning => Icon("ic_clock"),
        PushNotificationType.StartGame or PushNotificationType.EndGame or PushNotificationType.GameCanBeStarted
            or PushNotificationType.TimeOver => Icon("ic_bell"),
        PushNotificationType.InviteToRoom => Icon("ic_invitation"),
        _ => null,
    };

    public Parameters GetPopupNotificationSetupParametersForRoomChatMessage(ChatMessageInfo_core? message) => message is null ? [] : new()
    {
        ["Title"] = message.SenderName,
        ["Message"] = message.Message,
        ["MainImage"] = Icon("ic_chat"),
        ["MainIcon"] = Icon("ic_chat"),
        ["IsOnline"] = users?.IsUserOnline(message.UserID) == true,
        ["CustomData"] = message,
    };

    public Parameters GetPopupNotificationSetupParametersForPlayerLeftOrJoinedRoomInfo(
        IActorData_core? actor, ActorRoomTransitionStatus status)
    {
        if (actor is null)
            return new() { ["Message"] = LanguageManager.GetLocalized("LKey_PushNotificationRoomWasAbandoned") };
        var key = status == ActorRoomTransitionStatus.Joined ? "NotificationPlayerEntered" : "NotificationPlayerLeft";
        return new()
        {
            ["Message"] = string.Format(LanguageManager.GetLocalized(key), $"<b>{actor.ActorName}</b>"),
            ["MainImage"] = Icon("ic_bell"),
        };
    }

    /// <summary>Serves for all kinds of news.</summary>
    public Parameters GetPopupNotificationSetupParametersForInviteOrRoomPropmt(OnlineNotification_core? news) => news is null ? [] : new()
    {
        ["Title"] = news.Subject,
        ["Message"] = news.Message,
        ["MainIcon"] = GetSpriteForNotificationMainIcon(news.PushNotificationType),
    };

    public Parameters GetPopupNotificationSetupParametersForAchievementUnlocked(Achievement_core? achievement) => achievement is null
        ? []
        : new()
        {
            ["Title"] = achievement.GetLocalizedTitle(),
            ["Message"] = achievement.GetLocalizedDescription(),
            ["MainImage"] = achievement.GetUnlockedSprite(),
            // Without the trophy, "Boost an attack." reads as an order in the middle of a game.
            ["MainIcon"] = Theme.Sprite("icon-trophy"),
            ["MainIconColor"] = Theme.Gold,
        };

    public Parameters GetNotificationSetupParametersForChatMessage(ChatMessageInfo_core? message, bool isOnline, bool showHeroIcons)
    {
        if (message is null)
            return [];
        var table = new Parameters
        {
            ["Title"] = message.SenderName,
            ["Message"] = message.Message,
            ["SendTime"] = message.Time,
            ["IsLocal"] = message.IsSenderLocal,
            ["IsOnline"] = isOnline,
            ["CustomData"] = message,
        };
        if (!showHeroIcons || message is not SkirmoraChatMessageInfo { PlayerCharacterType: not PlayerCharacterType.Invalid and var hero })
            return message.IsSenderLocal ? Colored(table, OwnColor, OwnColor) : Colored(table, OthersTitleColor, OthersMessageColor);
        table["ShowHeroDecorators"] = true;
        table["HeroAvatar"] = SpritesManager.GetHeroChatAvatar(hero);
        table["HeroChatPattern"] = SpritesManager.GetHeroChatPattern(hero);
        return Colored(table, Colors.GetHeroColor(hero) with { A = 0.85f }, Colors.GetHeroAbilityColor(hero));
    }

    public Parameters GetChatNewsNotificationsParameters(OnlineNotification_core? news)
    {
        if (news is null)
            return [];
        var table = new Parameters
        {
            ["Title"] = news.Subject,
            ["Message"] = news.Message,
            ["NotificationTypeID"] = news.PushNotificationType,
            ["CustomData"] = news.AdditionalInfo,
        };
        if (news.CreationTime >= 0)
            table["SendTime"] = news.CreationTime;
        if (news.PushNotificationType is not (PushNotificationType.Turn or PushNotificationType.StartGame
            or PushNotificationType.TimeRunning
            or PushNotificationType.TimeForMoveAllmostOver or PushNotificationType.InviteToRoom))
            return table;
        table["ButtonActionType"] = NewsButtonActionTypes.EnterRoom;
        return Colored(table, OthersTitleColor, OthersMessageColor);
    }

    public Parameters GetNotificationSetupParametersForChatMessageOnlineStatusIconOnly(bool isOnline) => new() { ["IsOnline"] = isOnline };

    private static Sprite? Icon(string name) => SpritesManager_core.GetSpriteFromUIAtlas(name);

    private static Parameters Colored(Parameters table, Color title, Color message)
    {
        table["TitleBackgroundColor"] = title;
        table["MessageBackgroundColor"] = message with { A = 0.5f };
        return table;
    }
}
