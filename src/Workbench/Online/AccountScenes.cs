/*
 * Registers the scenes for reaching a server, signing in, registering, resetting a password and
 * managing the account. Each entry pairs a scene name with a window type, an action that prepares
 * the sample server before the client connects, and often a step that runs once the window is on.
 * Entries that pass SignedOut open without a session, while the rest sign in with the sample's
 * account first. Windows of the second architecture are built through the added argument instead
 * of being looked up in the menus.
 */
using OnlineProtocol;
using Orvane.ControllersAndViews.Online.SecondArchitecture.V1.Registration;
using V2 = Orvane.ControllersAndViews.Online.SecondArchitecture.V2;

namespace Workbench;

/// <summary>The way to a server, and the windows of the account.</summary>
public static class AccountScenes
{
    /// <summary>
    /// 120 letters and the 12 characters of the domain make 132 characters without a space to wrap
    /// at.
    /// </summary>
    private static readonly string LongestEmail = $"{new string('w', 120)}@example.org";

    /// <summary>
    /// Each read makes a new parameters object, so no two scenes share one.
    /// </summary>
    private static RegistrationParameters FullRegister => new(RegistrationWindow_core.RegisterType.FullRegister);

    public static void Register()
    {
        OnlineScenes.At<MainMenu>("online-server", SignedOut, then: _ => ServerQuestion.Ask(() => { }));
        OnlineScenes.At<MainMenu>("online-maintenance", SignedOut,
            then: _ => GameVersionManager.Instance.processVersionData(new(OnlineMultiplayerState: OnlineMultiplayerState.Breakdown)));
        OnlineScenes.At<SignInWindow>("online-sign-in", SignedOut);
        OnlineScenes.At<SignInWindow>("online-privacy", SignedOut, then: window => window.privacyPolicyButton!.Click());
        OnlineScenes.At<RegistrationWindowSkirmora>("online-register", SignedOut, FullRegister);
        OnlineScenes.At<RegistrationWindowSkirmora>("online-register-longest", SignedOut, FullRegister, window =>
        {
            window.mailOrUsernameInputField.Text = LongestEmail;
            window.usernameInput.Text = window.displayNameInput.Text = SampleServer.LongestName;
            window.passwordInputField.Text = new string('w', PlainText.LongestPassword);
            window.agreeToPrivacyPolicyToggle.IsOn = true;
        });
        OnlineScenes.At<ResetPasswordWindowSkirmora>("online-reset-password", SignedOut);
        OnlineScenes.At<OnlineAccountSettingsWindow>("online-account");
        // The flag only counts while SendsMail is on, as it is by default; the server then adds
        // the awaiting state to the mail platform.
        OnlineScenes.At<OnlineAccountSettingsWindow>("online-account-unconfirmed", server => server.AwaitsConfirmation = true);
        OnlineScenes.At<ChangePasswordWindow>("online-change-password");
        OnlineScenes.At<OnlineAccountSettingsWindow>("online-account-longest", server =>
        {
            // With mail off the server reports the mail platform as Invalid, whatever
            // AwaitsConfirmation says.
            server.SendsMail = false;
            // The id stays OwnId because the session that the server hands out carries that id.
            server.Account = new(SampleServer.OwnId, SampleServer.LongestName, SampleServer.LongestName, LongestEmail, "English");
        });

        OnlineScenes.At("online-second-sign-in", SignedOut, added: SecondSignIn);
        OnlineScenes.At("online-second-register", SignedOut, FullRegister, added: SecondRegistration);
        OnlineScenes.At("online-second-reset-password", SignedOut, added: V2.ResetPassword.MultiplayerResetPasswordWindow_core.Build);
        OnlineScenes.At("online-second-account", added: V2.AccountSettings.OnlineAccountSettingsWindow_core.Build);
    }

    /// <summary>
    /// Builds three windows and links them by hand: sign-in leads to registration and password
    /// reset, and registration leads back to sign-in. A window added here needs its links set
    /// before it is returned.
    /// </summary>
    private static V2.SignIn.SignInWindow_core SecondSignIn(SceneObject menus)
    {
        var window = V2.SignIn.SignInWindow_core.Build(menus);
        var registration = V2.Registration.RegistrationWindow_core.Build(menus);
        registration.signInWindow = window;
        window.registrationWindow = registration;
        window.passwordResetWindow = V2.ResetPassword.MultiplayerResetPasswordWindow_core.Build(menus);
        return window;
    }

    /// <summary>
    /// Builds the same linked windows but opens on registration. The cast holds because
    /// SecondSignIn puts exactly this type into the field.
    /// </summary>
    private static V2.Registration.RegistrationWindow_core SecondRegistration(SceneObject menus) =>
        (V2.Registration.RegistrationWindow_core)SecondSignIn(menus).registrationWindow!;

    /// <summary>
    /// OnlineScenes.Enter stops at once when this is off, so no room is joined either.
    /// </summary>
    private static void SignedOut(SampleServer server) => server.SignsIn = false;
}
