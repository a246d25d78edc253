namespace CoreOnline;

/// <summary>Others who can vouch for a player. Our server knows none of them.</summary>
public enum AuthorizationProvider { NoType, Facebook, Apple }

/// <summary>Signs the player in and out.</summary>
public interface IAuthorizationSystem_core
{
    event SimpleOnlineEvent_core? OnSignIn;
    event SimpleOnlineFailureEvent_core? OnSignInFailed;
    event SimpleOnlineEvent_core? OnCreateAccount;
    event SimpleOnlineFailureEvent_core? OnCreateAccountFailed;
    event SimpleOnlineEvent_core? OnSignOut;
    event SimpleOnlineFailureEvent_core? OnSignOutFailed;

    /// <summary>Follows <see cref="OnSignIn"/> and <see cref="OnCreateAccount"/>.</summary>
    event SimpleOnlineEvent_core? OnEstablishConnection;

    bool IsConnectedAndSignedIn { get; }

    /// <summary>Empty without a session.</summary>
    string UserID { get; }

    string GetLocalUsername();

    /// <param name="email">An address or a user name.</param>
    /// <param name="userName">Serves when <paramref name="email"/> is empty.</param>
    void SignIn(string email, string password, string userName = "");

    void SignIn(AuthorizationProvider provider);

    void CreateAccount(string email, string password, string userName, string displayName);

    /// <summary>Signs the player out on his other devices.</summary>
    Task<Reply> ChangePassword(string oldPassword, string newPassword);

    /// <summary>Does nothing without a session.</summary>
    void SignOut();
}
