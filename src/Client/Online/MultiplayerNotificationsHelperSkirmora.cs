/*
 * Turns chat messages, comings and goings of players, news and achievements into the values that
 * cards and rows are drawn from. The methods only build and return these values; showing them is
 * up to the caller. Nothing is kept between calls: online state and the current room are asked
 * from the systems at the moment of the call. News takes its target room from GetRoomToEnter both
 * as a card and as a row, and Colored gives rows their backgrounds.
 */
namespace Client;

/// <summary>Whether a player has come into a room, has gone, or has lost his seat in the game, and how.</summary>
public enum ActorRoomTransitionStatus { Invalid, Joined, Left, Surrendered, OutOfTime }

/// <summary>Says what pop-up cards and the rows of chat and news show.</summary>
public sealed class MultiplayerNotificationsHelperSkirmora(ISystemsProvider_core systems)
{
    private static readonly Color OwnColor = Colors.GetColor("A38D76");
    private static readonly Color OthersTitleColor = Colors.GetColor("747090");
    private static readonly Color OthersMessageColor = Colors.GetColor("656674");

    /// <summary>
    /// The room to answer is the one the player is in at the time of the call; it is not read from
    /// the message.
    /// </summary>
    public PopUpNotification GetPopupNotificationSetupParametersForRoomChatMessage(ChatMessageInfo_core message) => new()
    {
        Title = message.SenderName,
        Message = message.Message,
        MainImage = Icon("ic_chat"),
        MainIcon = Icon("ic_chat"),
        IsOnline = systems.UsersSystem.IsUserOnline(message.UserID),
        RoomToAnswer = systems.LobbySystem.CurrentRoomID,
    };

    public PopUpNotification GetPopupNotificationSetupParametersForPlayerLeftOrJoinedRoomInfo(
        IActorData_core? actor, ActorRoomTransitionStatus status)
    {
        // Without an actor the status is ignored and the card tells that the room was abandoned,
        // with no picture.
        if (actor is null)
            return new() { Message = LanguageManager.GetLocalized("LKey_PushNotificationRoomWasAbandoned") };
        // Left has no case of its own: it shares the last text with Invalid.
        var key = status switch
        {
            ActorRoomTransitionStatus.Joined => "LKey_NotificationPlayerEntered",
            ActorRoomTransitionStatus.Surrendered => "LKey_SurrenderedKey",
            ActorRoomTransitionStatus.OutOfTime => "LKey_Out Of Time",
            _ => "LKey_NotificationPlayerLeft",
        };
        return new()
        {
            Message = LocalizationHelper_core.GetLocalizedStringWithFormatParams(key, Named.Player(actor.ActorName)),
            MainImage = Icon("ic_bell"),
        };
    }

    /// <summary>Serves for all kinds of news.</summary>
    public PopUpNotification GetPopupNotificationSetupParametersForInviteOrRoomPropmt(OnlineNotification_core news) => new()
    {
        Title = news.Subject,
        Message = news.Message,
        MainIcon = SpritesManager.GetSpriteForNotificationMainIcon(news.PushNotificationType),
        RoomToEnter = GetRoomToEnter(news),
    };

    public PopUpNotification GetPopupNotificationSetupParametersForAchievementUnlocked(Achievement_core achievement) => new()
    {
        Title = achievement.GetLocalizedTitle(),
        Message = achievement.GetLocalizedDescription(),
        MainImage = achievement.GetUnlockedSprite(),
        // Without the trophy, "Boost an attack." reads as an order in the middle of a game.
        MainIcon = Theme.Sprite("icon-trophy"),
        MainIconColor = Theme.Gold,
    };

    public ChatRow GetNotificationSetupParametersForChatMessage(ChatMessageInfo_core message, bool isOnline, bool showHeroIcons)
    {
        var row = new ChatRow
        {
            Title = message.SenderName,
            Message = message.Message,
            SendTime = message.Time,
            Sent = message,
            IsOnline = isOnline,
        };
        // Past this check hero is a valid type, which the lines below rely on. Without one, the
        // player's own messages have one colour for title and text, and those of others have two.
        if (!showHeroIcons || message is not SkirmoraChatMessageInfo { PlayerCharacterType: not PlayerCharacterType.Invalid and var hero })
            return message.IsSenderLocal ? Colored(row, OwnColor, OwnColor) : Colored(row, OthersTitleColor, OthersMessageColor);
        row = row with { HeroAvatar = SpritesManager.GetHeroChatAvatar(hero), HeroChatPattern = SpritesManager.GetHeroChatPattern(hero) };
        // With a hero, the colours come from the hero alone, whoever sent the message.
        return Colored(row, Colors.GetHeroColor(hero) with { A = 0.85f }, Colors.GetHeroAbilityColor(hero));
    }

    public ChatRow GetChatNewsNotificationsParameters(OnlineNotification_core news)
    {
        // A negative creation time is raised to 0.
        var row = new ChatRow
        {
            Title = news.Subject,
            Message = news.Message,
            SendTime = Math.Max(0, news.CreationTime),
            RoomToEnter = GetRoomToEnter(news),
        };
        // News that leads to no room keeps the row's default colours.
        return row.RoomToEnter == "" ? row : Colored(row, OthersTitleColor, OthersMessageColor);
    }

    /// <summary>None for whoever is there already, or has no seat there any more. Only an invitation asks for none.</summary>
    private string GetRoomToEnter(OnlineNotification_core news)
    {
        // News without a matchId ends as no room by either branch of the return.
        var room = news.AdditionalInfo.GetValueOrDefault("matchId", "");
        var lobby = systems.LobbySystem;
        // TimeOver means the seat is lost and an invitation never does. Other news loses its room
        // only once the first broadcast of the user's rooms is complete, since before that a room
        // missing from the lobby proves nothing. News of a game thus keeps its room during
        // loading, and afterwards only if the lobby lists it as the user's.
        var hasLostSeat = news.PushNotificationType == PushNotificationType.TimeOver
            || (news.PushNotificationType != PushNotificationType.InviteToRoom && lobby.IsUserRoomsInitialBroadcastCompleted
                && !lobby.IsRoomWithIdUserRoom(room, out _));
        return room == lobby.CurrentRoomID || hasLostSeat ? "" : room;
    }

    private static Sprite? Icon(string name) => SpritesManager_core.GetSpriteFromUIAtlas(name);

    /// <summary>
    /// Returns a changed copy, so the result must be used. The message's alpha is always set to
    /// 0.5, while the title keeps its own, such as the 0.85 of a hero's colour.
    /// </summary>
    private static ChatRow Colored(ChatRow row, Color title, Color message) =>
        row with { TitleBackgroundColor = title, MessageBackgroundColor = message with { A = 0.5f } };
}
