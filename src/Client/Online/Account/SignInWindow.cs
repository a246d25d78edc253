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
        });

    public override void OnLoginClicked()
    {
        if (PopUpWindow.GetFirstActivePopupInstance() is { } popUp and not LoadingPopUpWindow_core)
            popUp.Close();
        else
            base.OnLoginClicked();
    }

    protected override void BecameActive()
    {
        SetLastSelectableComponent(null);
        base.BecameActive();
    }
}
