using Client;

namespace Orvane.ControllersAndViews.Online.SecondArchitecture;

/// <summary>
/// A menu window of online play: it leaves while that is unavailable, waits behind the loading pop-up, and tells what has failed.
/// </summary>
public abstract class MultiplayerWindowTemplate_core : MainMenuWindowTemplate_core, IOnlineWindow
{
    private readonly List<LoadingCount> _waits = [];
    private Action? _stopWatching;
    private bool _hasToldOfLoss;

    /// <summary>Such a window needs no sign-in, and neither the version nor a lost connection closes it.</summary>
    public bool isAvailableWhenDisconected { get; set; }

    protected ISystemsProvider_core SystemsProvider => field ??= OnlineManager_core.Instance!;

    /// <summary>False once it is being left, which the version gate may bring about while it opens.</summary>
    protected bool IsCurrentWindow => mainMenuNavigator?.currentlyOpenedWindow == this;

    private LoadingCount Loading => field ??= NewWait();

    /// <summary>A count of the loading pop-up for one kind of request. What is open when the window closes is given back.</summary>
    protected LoadingCount NewWait()
    {
        _waits.Add(new LoadingCount());
        return _waits[^1];
    }

    protected virtual void ShowLoadingPopUpWindow(string note = "") => Loading.Show(note);

    /// <summary>Does nothing when this window is not waiting.</summary>
    protected void CloseLoadingPopUpWindow() => Loading.Close();

    protected void CloseAllWaits() => _waits.ForEach(wait => wait.CloseAll());

    protected void ShowLoadingOrInternetConnectionProblemPopUp(bool wasSent)
    {
        if (wasSent)
            ShowLoadingPopUpWindow();
        else
            ShowInternetConnectionProblemPopUp();
    }

    protected static void ShowInternetConnectionProblemPopUp() => PopUpWindowWithMessage_core.ShowCloudNotConnectToServerPopUp();

    protected static void ShowUserDisconnectedPopup(Action? closed) => PopUpWindowWithMessage_core.ShowUserDisconnectedPopup(closed);

    protected virtual void ShowOperationFailedPopUpWithServerErrorMessage(string error, Action<bool>? answered = null,
        Action? closed = null) => OnlineMessages.ShowFailure(error, answered, closed);

    /// <summary>Binds the three handlers of the connection until the window closes.</summary>
    protected void WatchConnection()
    {
        var session = SystemsProvider.RenewSessionSystem;
        session.OnDisconnected += OnUserDisconnected;
        session.OnConnectionReestablished += OnConnectionReestablished;
        session.OnConnectionReestablishFailed += OnConnectionReestablishFailed;
        _stopWatching += () =>
        {
            session.OnDisconnected -= OnUserDisconnected;
            session.OnConnectionReestablished -= OnConnectionReestablished;
            session.OnConnectionReestablishFailed -= OnConnectionReestablishFailed;
        };
    }

    /// <summary>Binds <see cref="OnErrorOccurred"/> until the window closes.</summary>
    protected void WatchRoomErrors()
    {
        SystemsProvider.RoomSystem.OnErrorOccured += OnErrorOccurred;
        _stopWatching += () => SystemsProvider.RoomSystem.OnErrorOccured -= OnErrorOccurred;
    }

    /// <summary>Until the window closes, it tells what has become of a request for a new password.</summary>
    protected void WatchRecoveryMails()
    {
        var account = SystemsProvider.AccountManagementSystem;
        account.OnSendAccountRecoveryEmailSuccess += OnSendAccountRecoveryEmailResult;
        account.OnSendAccountRecoveryEmailFailure += OnRequestFailed;
        _stopWatching += () =>
        {
            account.OnSendAccountRecoveryEmailSuccess -= OnSendAccountRecoveryEmailResult;
            account.OnSendAccountRecoveryEmailFailure -= OnRequestFailed;
        };
    }

    /// <summary>A request that has gone down with the line needs no message beside that of the line.</summary>
    protected void OnRequestFailed(string error) => OnRequestFailed(error, closed: null);

    protected void OnRequestFailed(string error, Action? closed)
    {
        CloseLoadingPopUpWindow();
        if (!_hasToldOfLoss)
            ShowOperationFailedPopUpWithServerErrorMessage(error, closed: closed);
    }

    protected override void BecameActive()
    {
        _hasToldOfLoss = false;
        MultiplayerWindowTemplateOnEnable();
        GameVersionManager.Instance.CheckVersionWithServer();
        ExitIfOnlinePlayIsNotAvailableDueToVersionData();
    }

    protected override void BecameInactive()
    {
        base.BecameInactive();
        OnDisableStopListeningEvents();
        CloseAllWaits();
    }

    protected virtual void MultiplayerWindowTemplateOnEnable()
    {
        base.BecameActive();
        GameVersionManager.Instance.OnVersionDataCheckedWithServer += ExitIfOnlinePlayIsNotAvailableDueToVersionData;
    }

    protected virtual void OnDisableStopListeningEvents()
    {
        if (GameVersionManager.IsInstanceActive())
            GameVersionManager.Instance.OnVersionDataCheckedWithServer -= ExitIfOnlinePlayIsNotAvailableDueToVersionData;
        _stopWatching?.Invoke();
        _stopWatching = null;
    }

    protected virtual void ExitIfOnlinePlayIsNotAvailableDueToVersionData()
    {
        var versions = GameVersionManager.Instance;
        if (isAvailableWhenDisconected || versions.IsOnlinePlayAvailable || !IsCurrentWindow)
            return;
        // The server's own refusal may have come first. One message is enough: the main menu has a badge for the rest.
        if (!OnlineMessages.IsShown)
            OnlineMessages.ShowWhyUnavailable(versions.OnlineMultiplayerState);
        BackToMainMenu();
    }

    protected virtual void OnUserDisconnected()
    {
        if (!IsOn || isAvailableWhenDisconected)
            return;
        CloseAllWaits();
        if (!_hasToldOfLoss && !TellOfAccount(BackToMainMenu))
            ShowUserDisconnectedPopup(BackToMainMenu);
        _hasToldOfLoss = true;
    }

    protected virtual void OnConnectionReestablished()
    {
        if (IsOn)
            CloseLoadingPopUpWindow();
    }

    protected virtual void OnConnectionReestablishFailed(string error)
    {
        if (!IsOn)
            return;
        CloseAllWaits();
        if (!TellOfAccount() && !_hasToldOfLoss)
        {
            if (SystemsProvider.RenewSessionSystem.IsVersionRefused)
                OnlineMessages.ShowLossOfConnection(error);
            else
                ShowInternetConnectionProblemPopUp();
        }

        BackToMainMenu();
    }

    protected virtual void OnErrorOccurred(string localizationKey)
    {
        CloseLoadingPopUpWindow();
        if (!string.IsNullOrEmpty(localizationKey))
            ShowOperationFailedPopUpWithServerErrorMessage(LanguageManager.GetLocalized(localizationKey));
    }

    private static bool TellOfAccount(Action? closed = null)
    {
        if (OnlineMessages.FindWordOnAccount() is not { } word)
            return false;
        OnlineMessages.Show("", word, closed: closed);
        return true;
    }

    private void OnSendAccountRecoveryEmailResult()
    {
        CloseLoadingPopUpWindow();
        OnlineMessages.Show("LKey_Account Recovery", LanguageManager.GetLocalized("LKey_RecoveryEmailSentMessageKey"));
    }
}
