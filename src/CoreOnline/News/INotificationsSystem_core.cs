namespace CoreOnline;

/// <summary>A piece of news for the player.</summary>
/// <param name="CreationTime">Milliseconds since 1970, UTC.</param>
/// <param name="AdditionalInfo">"matchId" holds the room that it is about.</param>
public sealed record OnlineNotification_core(
    string Subject, string Message, long CreationTime, PushNotificationType PushNotificationType,
    Dictionary<string, string> AdditionalInfo);

/// <summary>Fetches the player's news every twenty seconds.</summary>
public interface INotificationsSystem_core
{
    /// <summary>After signing in and after a change of language, with all news.</summary>
    event Action<List<OnlineNotification_core>>? OnNotificationsReceived;
    event Action<List<OnlineNotification_core>>? OnNewNotificationsArrived;

    /// <summary>Oldest first.</summary>
    List<OnlineNotification_core> GetAllPlayerNotifications();
    bool HasAnyUnseenNotifications();
    void MarkAllNotificationsAsSeen();

    /// <summary>Has the server write news and mail in the language that the player has just chosen.</summary>
    void FollowLanguage();
}
