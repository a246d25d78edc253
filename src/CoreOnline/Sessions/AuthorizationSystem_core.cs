/*
 * Turns sign-in, registration and sign-out into requests over a shared ServerLine and reports each
 * outcome through events. Begin serves both sign-in and registration: it ends what stood before,
 * posts through Open, which also connects, and only then keeps the credentials and raises the
 * events. The kept credentials live until the line raises Ended, and Reconnect falls back on them
 * when the token is refused.
 */
namespace CoreOnline;

/// <summary>Opens and ends the session. Success is told only when the connection stands too, so nothing can fail after it.</summary>
internal sealed class AuthorizationSystem_core : IAuthorizationSystem_core
{
    private const string SignOutFailed = "Sign Out Failed";

    private readonly ServerLine _line;

    /// <summary>In memory only, for the day on which the token is refused.</summary>
    private SignInRequest? _credentials;

    public AuthorizationSystem_core(ServerLine line)
    {
        _line = line;
        line.Ended += () => _credentials = null;
    }

    public event SimpleOnlineEvent_core? OnSignIn;
    public event SimpleOnlineFailureEvent_core? OnSignInFailed;
    public event SimpleOnlineEvent_core? OnCreateAccount;
    public event SimpleOnlineFailureEvent_core? OnCreateAccountFailed;
    public event SimpleOnlineEvent_core? OnSignOut;
    public event SimpleOnlineFailureEvent_core? OnSignOutFailed;
    public event SimpleOnlineEvent_core? OnEstablishConnection;

    public bool IsConnectedAndSignedIn => _line.IsConnected;
    public string UserID => _line.UserId;

    public string GetLocalUsername() => PlainText.Of(_line.Session?.UserName);

    public void SignIn(string email, string password, string userName = "")
    {
        // Only an exactly empty email gives way to the user name: "" with "anna" signs in as
        // "anna", while a single blank is sent as it stands.
        var credentials = new SignInRequest(email == "" ? userName : email, password);
        Begin(Protocol.SignInPath, credentials, credentials, () => OnSignIn?.Invoke(), error => OnSignInFailed?.Invoke(error));
    }

    public void SignIn(AuthorizationProvider provider) => _line.Start(async () =>
    {
        await _line.Wait(TimeSpan.Zero);
        OnSignInFailed?.Invoke(_line.Refuse(Refusal.NoProvider).Text);
    });

    /// <summary>
    /// The credentials are kept in the form of a sign-in, so that a later Reconnect signs in
    /// instead of registering the account again.
    /// </summary>
    public void CreateAccount(string email, string password, string userName, string displayName) => Begin(
        Protocol.RegisterPath, new RegisterRequest(email, password, userName, displayName), new SignInRequest(email, password),
        () => OnCreateAccount?.Invoke(), error => OnCreateAccountFailed?.Invoke(error));

    public async Task<Reply> ChangePassword(string oldPassword, string newPassword)
    {
        var reply = await _line.Rpc(Procedures.ChangePassword, new PasswordChange(oldPassword, newPassword));
        // The kept password must follow the change, or Reconnect would offer the old one. Ended
        // may have cleared the credentials during the call; then they stay empty.
        if (reply.IsOk && _credentials is not null)
            _credentials = _credentials with { Password = newPassword };
        return reply;
    }

    public void SignOut() => _line.Start(async () =>
    {
        if (_line.Session is not { } session)
            return;
        // Set before the request goes out, so that a Reconnect running meanwhile does not sign in
        // again with the password.
        _line.IsSigningOut = true;
        var reply = await _line.Ask(client => client.Post(Protocol.SignOutPath, null, session.Token));
        // A server that no longer knows the session counts as success, since nothing is left to
        // sign out of.
        if (reply.IsOk || reply.Code == Refusal.NotSignedIn)
        {
            _line.SignOut();
            OnSignOut?.Invoke();
            return;
        }

        _line.StaySignedIn();
        OnSignOutFailed?.Invoke(SignOutFailed);
    });

    /// <summary>With the same token; the password is used again only when that is refused.</summary>
    public async Task<Reply> Reconnect()
    {
        // Without a session no connection is tried; the refusal has the same code as a refused
        // token, so kept credentials serve here too.
        var reply = _line.Session is { } session ? await _line.Connect(session) : _line.Refuse(Refusal.NotSignedIn);
        return reply.Code == Refusal.NotSignedIn && _credentials is not null && !_line.IsSigningOut
            ? await Open(Protocol.SignInPath, _credentials)
            : reply;
    }

    private void Begin(string path, object request, SignInRequest credentials, Action done, Action<string> failed) =>
        _line.Start(async () =>
    {
        _line.End();
        var reply = await Open(path, request);
        if (!reply.IsOk)
        {
            failed(reply.Text);
            return;
        }

        // Stored only after Open has succeeded, so Reconnect never tries credentials that were
        // just refused.
        _credentials = credentials;
        // Not awaited: a slow or refused language call neither delays nor fails the sign-in.
        _ = _line.Rpc(Procedures.SetUserLanguage, new LanguageRequest(_line.Prefs.Language));
        done();
        OnEstablishConnection?.Invoke();
    });

    /// <summary>
    /// Success needs two steps: the post must bring a readable session, and the line must connect
    /// with it. A refused post is handed back unchanged, an unreadable session becomes BadAnswer,
    /// and otherwise the reply of Connect decides.
    /// </summary>
    private async Task<Reply> Open(string path, object request)
    {
        var reply = await _line.Ask(client => client.Post(path, request));
        if (!reply.IsOk)
            return reply;
        return reply.Read<Session>() is { } session ? await _line.Connect(session) : _line.Refuse(Refusal.BadAnswer);
    }
}
