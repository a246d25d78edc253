namespace OnlineProtocol;

/// <summary>What a piece of news is about.</summary>
public enum PushNotificationType
{
    NoType = -1,
    Turn,
    StartGame,
    EndGame,
    GameCanBeStarted,
    TimeForMoveAllmostOver,
    TimeRunning,
    TimeOver,
    InviteToRoom,
    News,
    NewExpansion,
    Sale,
    OrvaneNews,
    NewGameReleased,
}

/// <summary>A piece of news in the language of its reader.</summary>
public sealed record NewsRecord(string Id, PushNotificationType Type, string Subject, string Message, string MatchId, long Time, bool Seen);

/// <summary>A user's last news, oldest first.</summary>
public sealed record NewsList(IReadOnlyList<NewsRecord> Notifications);
