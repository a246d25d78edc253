using System.Text.Json.Serialization;

namespace OnlineProtocol;

/// <summary>Asks for a new account.</summary>
public sealed record RegisterRequest(string Email, string Password, string UserName, string DisplayName = "");

/// <summary>Asks for a session.</summary>
/// <param name="Name">An e-mail address or a user name.</param>
/// <param name="Create">Registers an unknown address, with a made-up user name.</param>
public sealed record SignInRequest(string Name, string Password, bool Create = false);

/// <summary>A signed-in user and the token that proves it.</summary>
public sealed record Session(string Token, string UserId, string UserName)
{
    public override string ToString() => UserId;
}

/// <summary>What a user may know of his own account.</summary>
public sealed record AccountInfo(string Id, string UserName, string DisplayName, string Email, string Language);

/// <summary>Asks for another password.</summary>
public sealed record PasswordChange(string OldPassword, string NewPassword);

/// <summary>What a server tells before anybody has signed in.</summary>
/// <param name="SendsMail">So a forgotten password can be replaced by mail.</param>
public sealed record ServerInfo(bool SendsMail = false);

/// <summary>The name that others are to see.</summary>
public sealed record DisplayNameRequest(string DisplayName);

/// <summary>The language of a user's news, by its English name.</summary>
public sealed record LanguageRequest(string Language);

/// <summary>Asks for a mail with a link to choose a new password.</summary>
public sealed record PasswordResetRequest(string Email);

/// <summary>The ways on which news can reach a player.</summary>
public enum NotificationPlatformType { Invalid, InGameNotifications, Email, IOSPush, AndroidPush, Steam }

/// <summary>Whether a way for news is there, and what a player wants to get on it.</summary>
[Flags]
public enum NotificationPlatformState
{
    Invalid = 0,
    Configured = 1,
    GameNotificationsOn = 2,
    GameMarketingNotificationsOn = 4,
    OrvaneMarketingNotificationsOn = 8,

    /// <summary>Nothing is sent until the player has opened a link that was mailed to him.</summary>
    AwaitsConfirmation = 16,
}

/// <summary>The state of each way for news, by its number.</summary>
public sealed record NotificationPlatforms(Dictionary<int, NotificationPlatformState> Platforms);

/// <summary>Switches flags of <see cref="NotificationPlatformState"/>.</summary>
/// <param name="Change">JSON of the form {platform: {flag: on}}.</param>
public sealed record NotificationPlatformsChange([property: JsonPropertyName("stringified_notif_platforms_change")] string Change);
