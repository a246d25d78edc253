using Client;
using Orvane.ControllersAndViews.Online.SecondArchitecture.V1.Registration;
using static OnlineProtocol.NotificationPlatformState;
using static OnlineProtocol.NotificationPlatformType;

namespace Orvane.ControllersAndViews.Online.SecondArchitecture.V1.AccountSettings;

/// <summary>Shows the player's account, and changes his display name and the ways on which news reaches him.</summary>
public class OnlineAccountSettingsWindow_core : MultiplayerWindowTemplate_core
{
    private static readonly NotificationPlatformType[] Mail = [Email], Push = [IOSPush, AndroidPush];

    public TextWrapper_Core? usernameLabel, emailLabel;
    public SceneObject? usernameAndMailContainer, noMailNote, confirmMailNote;
    public InputField displayNameInput = null!;
    public Toggle? emailNotificationToggleNew, pushNotificationToggleNew;
    public Button? signOutButton, setupAccountButton, resetPasswordButton, confirmChangeDisplayNameButton;
    public MainMenuWindowTemplate_core? multiplayerSetupAccountPanel, changePasswordWindow;

    private IAccountManagementSystem_core AccountManagementSystem => SystemsProvider.AccountManagementSystem;
    private IAuthorizationSystem_core AuthorizationSystem => SystemsProvider.AuthorizationSystem;

    protected override void Created()
    {
        base.Created();
        confirmChangeDisplayNameButton?.Clicked += OnConfirmChangeDisplayNameButtonClicked;
        displayNameInput.Submitted += _ => OnConfirmChangeDisplayNameButtonClicked();
        setupAccountButton?.Clicked += OnSetupAccountButtonClicked;
        resetPasswordButton?.Clicked += OnResetPasswordButtonClicked;
        signOutButton?.Clicked += OnSignOutButtonClicked;
        Bind("Email", emailNotificationToggleNew, Mail, GameNotificationsOn);
        Bind("Push", pushNotificationToggleNew, Push, GameNotificationsOn);
    }

    protected override void BecameActive()
    {
        base.BecameActive();
        WatchConnection();
        AccountManagementSystem.OnDisplayNameChanged += OnChangeDisplayName;
        AccountManagementSystem.OnChangeDisplayNameFailure += OnRequestFailed;
        AccountManagementSystem.OnNotificationPrefsUpdated += ShowPreferences;
        AuthorizationSystem.OnSignOut += OnSignOut;
        AuthorizationSystem.OnSignOutFailed += OnSignOutFailed;
        var isWithoutLine = IsCurrentWindow && !SystemsProvider.ClientStateSystem.IsConnected;
        if (isWithoutLine && SystemsProvider.RenewSessionSystem.IsTryingToRenewSession)
            ShowLoadingPopUpWindow(OnlineMessages.ReconnectingKey);
        else if (isWithoutLine)
            OnUserDisconnected();
        Start(InitializeWindow());
        AccountManagementSystem.ForcePreferencesUpdate();
    }

    protected override void BecameInactive()
    {
        base.BecameInactive();
        AccountManagementSystem.OnDisplayNameChanged -= OnChangeDisplayName;
        AccountManagementSystem.OnChangeDisplayNameFailure -= OnRequestFailed;
        AccountManagementSystem.OnNotificationPrefsUpdated -= ShowPreferences;
        AuthorizationSystem.OnSignOut -= OnSignOut;
        AuthorizationSystem.OnSignOutFailed -= OnSignOutFailed;
    }

    /// <summary>Right after signing in the account may still be on its way.</summary>
    private Routine InitializeWindow()
    {
        displayNameInput.Text = "";
        ShowPreferences();
        while (!ShowAccount())
            yield return Wait.Seconds(0.5f);
    }

    /// <summary>False while it has no e-mail address.</summary>
    private bool ShowAccount()
    {
        var email = AccountManagementSystem.GetLocalEmail();
        usernameLabel?.SetText(AuthorizationSystem.GetLocalUsername());
        emailLabel?.SetText(email);
        if (displayNameInput.Text == "")
            UpdateDisplayNameInputValue();
        usernameAndMailContainer?.SetActive(email != "");
        resetPasswordButton?.Object.SetActive(email != "");
        setupAccountButton?.Object.SetActive(email == "");
        return email != "";
    }

    private void UpdateDisplayNameInputValue()
    {
        if (AccountManagementSystem.GetLocalDisplayName() is not "" and var name)
            displayNameInput.Text = name;
    }

    private NotificationPlatformType[] ConfiguredOf(NotificationPlatformType[] platforms) =>
        Array.FindAll(platforms, AccountManagementSystem.IsNotificationPlatformConfigured);

    private void ShowPreferences()
    {
        Show(emailNotificationToggleNew, Mail, GameNotificationsOn);
        Show(pushNotificationToggleNew, Push, GameNotificationsOn);
        pushNotificationToggleNew?.Object.SetActive(ConfiguredOf(Push).Length > 0);
        noMailNote?.SetActive(ConfiguredOf(Mail).Length == 0);
        var mail = AccountManagementSystem.GetNotificationsState(Email);
        confirmMailNote?.SetActive(mail.HasFlag(AwaitsConfirmation | GameNotificationsOn));
    }

    private void Show(Toggle? toggle, NotificationPlatformType[] platforms, NotificationPlatformState flag)
    {
        var configured = ConfiguredOf(platforms);
        toggle?.SetQuietly(configured.Any(platform => AccountManagementSystem.GetNotificationsState(platform).HasFlag(flag)));
        (toggle as ICustomInteractable)?.CustomInteractable = configured.Length > 0;
    }

    /// <summary>The server's answer sets the toggle once more.</summary>
    private void Bind(string name, Toggle? toggle, NotificationPlatformType[] platforms, NotificationPlatformState flags) =>
        toggle?.Changed += on =>
        {
            if (toggle is not ICustomInteractable { CustomInteractable: true })
                return;
            var wasSent = false;
            foreach (var platform in ConfiguredOf(platforms))
                wasSent |= AccountManagementSystem.SetNotificationsPlatformState(platform, flags, on);
            if (wasSent)
            {
                DebugLogger_core.LogInfo($"{name} notifications request sent");
                return;
            }

            ShowInternetConnectionProblemPopUp();
            ShowPreferences();
        };

    private void OnConfirmChangeDisplayNameButtonClicked()
    {
        // As at registration.
        var name = displayNameInput.Text.Trim() == "" ? AuthorizationSystem.GetLocalUsername() : displayNameInput.Text;
        if (AccountManagementSystem.SendChangeDisplayNameRequest(name))
            ShowLoadingPopUpWindow();
        else
            ShowOperationFailedPopUpWithServerErrorMessage(LanguageManager.GetLocalized(Reply.KeyOf(Refusal.BadName)));
    }

    private void OnChangeDisplayName()
    {
        CloseLoadingPopUpWindow();
        UpdateDisplayNameInputValue();
    }

    private void OnResetPasswordButtonClicked() => SwitchToWindow(changePasswordWindow);

    private void OnSetupAccountButtonClicked() =>
        SwitchToWindow(multiplayerSetupAccountPanel, new RegistrationParameters(RegistrationWindow_core.RegisterType.SetupOrvaneAccount));

    private void OnSignOutButtonClicked()
    {
        var prefs = GlobalPrefs_core.Instance;
        prefs.AutoLogin = false;
        prefs.PasswordForAutologin = "";
        if (AuthorizationSystem.UserID == "")
        {
            BackToMainMenu();
            return;
        }

        ShowLoadingPopUpWindow();
        AuthorizationSystem.SignOut();
    }

    private void OnSignOut()
    {
        CloseLoadingPopUpWindow();
        BackToMainMenu();
    }

    /// <summary>Where the line is gone too, the handlers of the connection tell that.</summary>
    private void OnSignOutFailed(string error)
    {
        CloseLoadingPopUpWindow();
        if (!SystemsProvider.ClientStateSystem.IsConnected)
            return;
        ShowInternetConnectionProblemPopUp();
        BackToMainMenu();
    }
}
