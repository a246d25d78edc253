namespace Server;

/// <summary>All that the server logs. No line holds a password, a token, a key or a link to reset a password.</summary>
internal static partial class Log
{
    [LoggerMessage(LogLevel.Error, "A call has failed.")]
    public static partial void CallFailed(this ILogger log, Exception fault);

    [LoggerMessage(LogLevel.Warning, "The store can't be written or read: {Reason}")]
    public static partial void StoreFailed(this ILogger log, string reason);

    [LoggerMessage(LogLevel.Warning, "{News}")]
    public static partial void StoringHasChanged(this ILogger log, string news);

    [LoggerMessage(LogLevel.Warning, "The game of room {RoomId} can't be replayed, and is kept as it is.")]
    public static partial void RoomDamaged(this ILogger log, string roomId);

    [LoggerMessage(LogLevel.Warning, "A mail was not sent: {Reason}")]
    public static partial void MailFailed(this ILogger log, string reason);

    [LoggerMessage(LogLevel.Information, "A sign-in from {Network} was refused: {Reason}")]
    public static partial void SignInRefused(this ILogger log, string network, Refusal reason);

    [LoggerMessage(LogLevel.Information, "A connection of user {UserId} does not read, and is closed.")]
    public static partial void SlowReader(this ILogger log, string userId);
}
