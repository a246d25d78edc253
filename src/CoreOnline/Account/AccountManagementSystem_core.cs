/*
 * Caches the account and the notification states per platform, and passes the user's changes on to
 * the server through one shared line. A new connection starts both loads, and the end of a
 * connection empties both caches. The getters answer at once from the cache, so they can return
 * nothing useful until a load has finished. Requests run in the background on the line and report
 * through the events; a returned bool tells only whether a request was started.
 */
namespace CoreOnline;

/// <summary>Keeps the account's data and preferences, which it loads with every connection.</summary>
internal sealed class AccountManagementSystem_core : IAccountManagementSystem_core
{
    private readonly ServerLine _line;
    private AccountInfo? _account;
    private Dictionary<int, NotificationPlatformState> _platforms = [];
    private bool _isLoading;

    public AccountManagementSystem_core(ServerLine line)
    {
        _line = line;
        line.Connected += () =>
        {
            GetAccount();
            ForcePreferencesUpdate();
        };
        // GetAccount loads only while the field is null, so without this reset the next connection
        // would keep showing the old account.
        line.Ended += () =>
        {
            _account = null;
            _platforms = [];
        };
        // An unsent letter outlives a lost connection and is replaced only when the user leaves.
        line.UserLeft += () => UnsentFeedback = new();
    }

    public event SimpleOnlineEvent_core? OnDisplayNameChanged;
    public event SimpleOnlineFailureEvent_core? OnChangeDisplayNameFailure;
    public event SimpleOnlineEvent_core? OnSendAccountRecoveryEmailSuccess;
    public event SimpleOnlineFailureEvent_core? OnSendAccountRecoveryEmailFailure;
    public event SimpleOnlineEvent_core? OnNotificationPrefsUpdated;

    public FeedbackLetter UnsentFeedback { get; set; } = new();

    public string GetLocalDisplayName() => PlainText.Of(GetAccount()?.DisplayName);

    public string GetLocalEmail() => PlainText.Of(GetAccount()?.Email);

    public bool SendChangeDisplayNameRequest(string? displayName)
    {
        if (string.IsNullOrEmpty(displayName))
            return false;
        _line.Start(async () =>
        {
            var reply = await _line.Rpc(Procedures.SetDisplayName, new DisplayNameRequest(displayName));
            if (!reply.IsOk)
            {
                OnChangeDisplayNameFailure?.Invoke(reply.Text);
                return;
            }

            // The cache is read again before the event, so that handlers asking for the name get
            // the reloaded one.
            await Load();
            OnDisplayNameChanged?.Invoke();
        });
        return true;
    }

    public async Task<Reply> CanSendPasswordReset()
    {
        var hello = await _line.Ask(client => client.Post(Protocol.HelloPath, null));
        // A failed hello is handed back as it is; a good one turns into a refusal unless it states
        // that the server sends mail.
        return hello.IsOk && hello.Read<ServerInfo>() is not { SendsMail: true } ? _line.Refuse(Refusal.NoMail) : hello;
    }

    public bool SendPasswordResetRequest(string? email)
    {
        var request = new PasswordResetRequest(string.IsNullOrEmpty(email) ? GetLocalEmail() : email);
        _line.Start(async () =>
        {
            var reply = await _line.Ask(client => client.Post(Protocol.RpcPath + Procedures.SendPasswordReset, request));
            if (reply.IsOk)
                OnSendAccountRecoveryEmailSuccess?.Invoke();
            else
                OnSendAccountRecoveryEmailFailure?.Invoke(reply.Text);
        });
        return true;
    }

    /// <summary>
    /// A platform that is not in the cache gives the enum's zero value.
    /// </summary>
    public NotificationPlatformState GetNotificationsState(NotificationPlatformType platform) =>
        _platforms.GetValueOrDefault((int)platform);

    public bool IsNotificationPlatformConfigured(NotificationPlatformType platform) =>
        GetNotificationsState(platform).HasFlag(NotificationPlatformState.Configured);

    public bool SetNotificationsPlatformState(NotificationPlatformType platform, NotificationPlatformState state, bool on)
    {
        if (!_line.IsConnected || !_platforms.ContainsKey((int)platform))
            return false;
        // Platform number, then state number, then the switch: platform 2 with state 1 turned on
        // becomes {2: {1: true}}.
        var change = new Dictionary<int, Dictionary<int, bool>> { [(int)platform] = new() { [(int)state] = on } };
        _line.Start(async () =>
        {
            await _line.Rpc(Procedures.ChangeNotificationPlatforms, new NotificationPlatformsChange(Wire.Write(change)));
            // The cache is not edited here; the new state shows once the server's list has been
            // read again.
            ForcePreferencesUpdate();
        });
        return true;
    }

    public void ForcePreferencesUpdate() => _line.Start(async () =>
    {
        // An unreadable or empty list keeps the cached states and raises no event.
        if ((await _line.Rpc(Procedures.GetNotificationPlatforms)).Read<NotificationPlatforms>() is not { Platforms.Count: > 0 } read)
            return;
        _platforms = read.Platforms;
        OnNotificationPrefsUpdated?.Invoke();
    });

    private AccountInfo? GetAccount()
    {
        if (_account is null && !_isLoading && _line.IsConnected)
            _line.Start(Load);
        return _account;
    }

    private async Task Load()
    {
        _isLoading = true;
        // A reply without a readable account keeps the one already known.
        _account = (await _line.Rpc(Procedures.GetAccount)).Read<AccountInfo>() ?? _account;
        _isLoading = false;
    }
}
