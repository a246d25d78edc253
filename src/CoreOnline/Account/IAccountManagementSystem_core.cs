namespace CoreOnline;

/// <summary>The player's own account: name, address, password and the ways on which he gets news.</summary>
public interface IAccountManagementSystem_core
{
    event SimpleOnlineEvent_core? OnDisplayNameChanged;
    event SimpleOnlineFailureEvent_core? OnChangeDisplayNameFailure;
    event SimpleOnlineEvent_core? OnSendAccountRecoveryEmailSuccess;
    event SimpleOnlineFailureEvent_core? OnSendAccountRecoveryEmailFailure;
    event SimpleOnlineEvent_core? OnNotificationPrefsUpdated;

    /// <summary>Empty until the account is loaded; asking starts that.</summary>
    string GetLocalDisplayName();

    /// <inheritdoc cref="GetLocalDisplayName"/>
    string GetLocalEmail();

    /// <summary>
    /// What the player has written to the server's operator and not sent. It outlasts a new scene and a lost line; signing out ends it.
    /// </summary>
    FeedbackLetter UnsentFeedback { get; set; }

    bool SendChangeDisplayNameRequest(string? displayName);

    /// <summary>Whether this server can mail a link for a new password; refused with the reason when it can't.</summary>
    Task<Reply> CanSendPasswordReset();

    /// <summary>Needs no session. An empty address means the player's own.</summary>
    bool SendPasswordResetRequest(string? email);

    NotificationPlatformState GetNotificationsState(NotificationPlatformType platform);

    bool IsNotificationPlatformConfigured(NotificationPlatformType platform);

    bool SetNotificationsPlatformState(NotificationPlatformType platform, NotificationPlatformState state, bool on);

    void ForcePreferencesUpdate();
}
