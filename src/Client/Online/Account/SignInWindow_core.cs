using Client;
using Orvane.ControllersAndViews.Online.SecondArchitecture.V1.Registration;

namespace Orvane.ControllersAndViews.Online.SecondArchitecture.V1.SignIn;

/// <summary>Signs the player in, by hand or with what is remembered, and leads on to the window that he asked for.</summary>
public class SignInWindow_core : MultiplayerWindowTemplate_core, ISignInWindow
{
    private const string AcceptPrivacyPolicyFirstKey = "LKey_AcceptPrivacyPolicyFirst";

    public InputField mailOrUsernameInputField = null!, passwordInputField = null!;
    public Toggle autoLogInToggle = null!, agreeToPrivacyPolicyToggle = null!;
    public Button? registrationButton, resetPasswordButton, privacyPolicyButton;
    public MainMenuWindowTemplate_core? registrationWindow, passwordResetWindow;

    /// <summary>The running sign-in uses what is remembered, so there is nothing new to remember.</summary>
    protected bool _autoLoginProceed;

    /// <summary>On the ways between the forms: the remembered sign-in has had its try, and would only fail again.</summary>
    private bool _skipsAutoLogin;

    /// <summary>None means the lobby.</summary>
    public MainMenuWindowTemplate_core? TargetWindowAfterLogin { get; set; }

    protected static GlobalPrefs_core Prefs => GlobalPrefs_core.Instance;

    protected IAuthorizationSystem_core Authorization => SystemsProvider.AuthorizationSystem;
    protected MainMenuWindowTemplate_core? LobbyWindow => mainMenuNavigator?.lobbyWindow;

    protected virtual InputField FirstField => mailOrUsernameInputField;

    /// <summary>Has the caret after a refusal. A password that is typed again must not stand in the name, in clear.</summary>
    protected virtual InputField FieldToCorrect => passwordInputField;
    protected virtual string NameToRemember => mailOrUsernameInputField.Text;

    private static PlatformHelperBase_core Platform => PlatformHelper_core.Instance.CurrentPlatform;

    private static bool IsPermitted =>
        Platform.GetPermissionStateForOnlineFeature(OnlineFeatureType.Multiplayer) == OnlineFeaturePermissionState.Allowed;

    public override void BackToPreviousWindow() => BackToMainMenu();

    public override void OnConfirmButtonClicked() => OnLoginClicked();

    public virtual void OnLoginClicked()
    {
        if (MayBeSent())
            BeginSignInProcess(mailOrUsernameInputField.Text, passwordInputField.Text);
    }

    public virtual void OnSignUpClicked() =>
        LeadToOtherForm(registrationWindow, new RegistrationParameters(RegistrationWindow_core.RegisterType.FullRegister));

    public virtual void OnResetPasswordButtonClicked() => Start(LeadToPasswordReset());

    protected override void Created()
    {
        base.Created();
        BindFields();
        registrationButton?.Clicked += OnSignUpClicked;
        resetPasswordButton?.Clicked += OnResetPasswordButtonClicked;
        privacyPolicyButton?.Clicked += ShowPrivacyPolicy;
        agreeToPrivacyPolicyToggle.Changed += OnAgreeToPrivacyPolicyValueChanged;
    }

    protected override void BecameActive()
    {
        base.BecameActive();
        Authorization.OnSignIn += OnSuccessfulSignIn;
        Authorization.OnSignInFailed += OnSignInFailed;
        UpdateToggles();
        if (IsCurrentWindow)
            Start(OnEnableCoroutine());
    }

    protected override void BecameInactive()
    {
        base.BecameInactive();
        Authorization.OnSignIn -= OnSuccessfulSignIn;
        Authorization.OnSignInFailed -= OnSignInFailed;

        // Neither the next person at this computer nor another server may get it from here.
        passwordInputField.Text = "";
    }

    protected virtual void BindFields()
    {
        mailOrUsernameInputField.LeadsTo(passwordInputField);
        SendOnReturnInPassword();
    }

    protected void SendOnReturnInPassword() => passwordInputField.Submitted += text =>
    {
        if (text != "")
            OnConfirmButtonClicked();
    };

    /// <summary>From signing in to registering, or back. The player's goal goes with him.</summary>
    protected void LeadToOtherForm(MainMenuWindowTemplate_core? window, WindowParameters? parameters = null)
    {
        if (window is SignInWindow_core form)
        {
            form.TargetWindowAfterLogin = TargetWindowAfterLogin;
            form._skipsAutoLogin = true;
        }

        SwitchToWindow(window, parameters);
    }

    /// <summary>Before what was typed goes to the server: nothing goes without the consent, or twice.</summary>
    protected bool MayBeSent()
    {
        if (LoadingPopUpWindow_core.IsShown)
            return false;
        _autoLoginProceed = false;
        if (!Prefs.PrivacyPolicy)
            OnlineMessages.Show("", LanguageManager.GetLocalized(AcceptPrivacyPolicyFirstKey));
        return Prefs.PrivacyPolicy;
    }

    protected virtual void OnSuccessfulSignIn()
    {
        CloseLoadingPopUpWindow();
        GoOnSignedIn();
    }

    /// <summary>Towards the lobby the loading pop-up stays until this window is gone.</summary>
    protected void GoOnWaitingForLobby()
    {
        if (LobbyWindow is null || (TargetWindowAfterLogin ?? LobbyWindow) != LobbyWindow)
            CloseLoadingPopUpWindow();
        GoOnSignedIn();
    }

    protected void GoOnSignedIn()
    {
        Prefs.SetUserAsLogedAtLeastOnce();
        if (!_autoLoginProceed)
            SaveAutoLoginData();
        if (IsCurrentWindow)
            SwitchToTargetWindow();
    }

    /// <summary>Where the version gate has sent the player away meanwhile, he knows why.</summary>
    protected virtual void OnSignInFailed(string error)
    {
        DebugLogger_core.LogInfo("Sign in failed");
        CloseLoadingPopUpWindow();
        if (IsCurrentWindow)
            ShowOperationFailedPopUpWithServerErrorMessage(error, closed: FieldToCorrect.Edit);
    }

    protected virtual void BeginSignInProcessWitchThirdPartyAuthorizationProvider(AuthorizationProvider provider)
    {
        ShowLoadingPopUpWindow();
        Authorization.SignIn(provider);
    }

    /// <summary>There is no page to open: every server is somebody else's, and this is what each of them keeps.</summary>
    private static void ShowPrivacyPolicy() =>
        OnlineMessages.Show("LKey_Privacy Policy", LanguageManager.GetLocalized("LKey_Privacy Policy Text"));

    /// <summary>Only where the server can mail a link. Elsewhere whoever runs it has to help.</summary>
    private Routine LeadToPasswordReset()
    {
        ShowLoadingPopUpWindow();
        var asked = SystemsProvider.AccountManagementSystem.CanSendPasswordReset();
        yield return Wait.For(asked);
        CloseLoadingPopUpWindow();
        if (asked.Result.IsOk)
        {
            _skipsAutoLogin = true;
            SwitchToWindow(passwordResetWindow);
        }
        else if (asked.Result.Code == Refusal.NoMail)
        {
            OnlineMessages.Show("LKey_Account Recovery", LanguageManager.GetLocalized("LKey_Ask For Reset Link"));
        }
        else
        {
            OnRequestFailed(asked.Result.Text);
        }
    }

    private Routine OnEnableCoroutine()
    {
        DebugLogger_core.LogInfo("OnEnableCoroutine");
        var skipsAutoLogin = _skipsAutoLogin;
        _skipsAutoLogin = false;
        if (!IsPermitted)
        {
            DebugLogger_core.LogInfo("Permission not granted");
            ShowLoadingPopUpWindow();
            yield return Wait.Inner(Platform.VerifyOnlineFeaturePermissionIfNeeded(OnlineFeatureType.Multiplayer, backgroundCall: false));
            DebugLogger_core.LogInfo("VerifyOnlineFeaturePermissionIfNeeded Finished");
            CloseLoadingPopUpWindow();
            yield return Wait.While(() => LoadingPopUpWindow_core.IsShown);
        }

        if (!IsPermitted)
            BackToPreviousWindow();
        else if (Authorization.IsConnectedAndSignedIn || SystemsProvider.RenewSessionSystem.IsTryingToRenewSession)
            SwitchToTargetWindow(); // while the line comes back the player is still signed in, and the target waits for it
        else if (skipsAutoLogin || !AutoLogin())
            Start(AutofocusOnInputField(FirstField));
    }

    private bool AutoLogin()
    {
        var provider = (AuthorizationProvider)Prefs.DefaultAuthorizationProviderId;
        if (!Prefs.AutoLogin
            || (provider == AuthorizationProvider.NoType && (Prefs.UsernameForAutologin == "" || Prefs.PasswordForAutologin == "")))
            return false;
        _autoLoginProceed = true;
        if (provider != AuthorizationProvider.NoType)
        {
            BeginSignInProcessWitchThirdPartyAuthorizationProvider(provider);
            return true;
        }

        // Where the server does not answer, one click tries again.
        mailOrUsernameInputField.Text = Prefs.UsernameForAutologin;
        passwordInputField.Text = Prefs.PasswordForAutologin;
        BeginSignInProcess(Prefs.UsernameForAutologin, Prefs.PasswordForAutologin);
        return true;
    }

    private void BeginSignInProcess(string name, string password)
    {
        ShowLoadingPopUpWindow();
        Authorization.SignIn(name, password);
    }

    /// <summary>The way back from the target skips the forms, which would only lead on to it again.</summary>
    private void SwitchToTargetWindow()
    {
        var target = TargetWindowAfterLogin ?? LobbyWindow;
        var wayBack = _previousWindow is ISignInWindow || _previousWindow == target ? null : _previousWindow;
        TargetWindowAfterLogin = null;
        if (target is null)
        {
            BackToMainMenu();
            return;
        }

        SwitchToWindow(target);
        target.SetPreviousWindow(wayBack);
    }

    /// <summary>Return goes on with the form. Only Space, a click and a gamepad take the consent back.</summary>
    private void OnAgreeToPrivacyPolicyValueChanged(bool agrees)
    {
        if (!agrees && Hub.CurrentControllType == ControllType.KEYBOARD && Input.Down("Submit"))
        {
            agreeToPrivacyPolicyToggle.SetQuietly(true);
            OnConfirmButtonClicked();
            return;
        }

        Prefs.PrivacyPolicy = agrees;
        // Dimmed, it still takes a click, and tells what is missing.
        confirmButton?.CustomInteractable = agrees;
    }

    private void UpdateToggles()
    {
        autoLogInToggle.SetQuietly(Prefs.AutoLogin);
        agreeToPrivacyPolicyToggle.SetQuietly(Prefs.PrivacyPolicy);
        confirmButton?.CustomInteractable = Prefs.PrivacyPolicy;
    }

    private void SaveAutoLoginData()
    {
        var remembers = Prefs.AutoLogin = autoLogInToggle.IsOn;
        Prefs.DefaultAuthorizationProviderId = (int)AuthorizationProvider.NoType;
        Prefs.UsernameForAutologin = remembers ? NameToRemember : "";
        Prefs.PasswordForAutologin = remembers ? passwordInputField.Text : "";
    }
}
