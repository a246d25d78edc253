using Orvane.ControllersAndViews.Online.SecondArchitecture.V1.SignIn;

namespace Client;

/// <summary>The game's form for signing in.</summary>
public sealed class SignInWindow : SignInWindow_core
{
    public static SignInWindow Build(SceneObject parent) => Build<SignInWindow, CustomInputField>(parent);

    public static T Build<T, TField>(SceneObject parent) where T : SignInWindow_core, new() where TField : InputField, new() =>
        Ui.MenuWindow<T>(parent, "LKey_Sign In", (window, page) =>
        {
            AccountForms.Sheet(page, form =>
            {
                window.mailOrUsernameInputField = AccountForms.Field<TField>(form, "LKey_Email Or User Name", "", PlainText.LongestEmail);
                window.passwordInputField =
                    AccountForms.Field<TField>(form, "LKey_Account Password", "", PlainText.LongestPassword, ContentType.Password);
                Ui.Space(form, 4);
                AccountForms.Boxes(form, window);
                Ui.Row(form, "Ways", row =>
                {
                    window.registrationButton = AccountForms.Way(row, "LKey_New Account");
                    window.resetPasswordButton = AccountForms.Way(row, "LKey_Forgot Password");
                });
            });
            Ui.MainButton(page, window, "LKey_Sign In");
            Ui.Button(page, "LKey_Server", icon: "compass", clicked: () => AskForServer(window)).Pin(right: 64, top: 36, width: 280);
        });

    public override void OnLoginClicked()
    {
        if (PopUpWindow.GetFirstActivePopupInstance() is not (null or LoadingPopUpWindow_core))
            PopUpWindow.TakeEscape();
        else
            base.OnLoginClicked();
    }

    /// <summary>This is where a player learns that his friend's address has changed. One server's password is not for another.</summary>
    private static void AskForServer(SignInWindow_core window) =>
        ServerQuestion.Ask(chosen: () => window.passwordInputField.Text = "", mayBeNone: false);
}
