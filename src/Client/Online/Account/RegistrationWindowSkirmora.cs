using Orvane.ControllersAndViews.Online.SecondArchitecture.V1.Registration;

namespace Client;

/// <summary>The game's form for a new account.</summary>
public sealed class RegistrationWindowSkirmora : RegistrationWindow_core
{
    public static RegistrationWindowSkirmora Build(SceneObject parent) => Build<RegistrationWindowSkirmora, CustomInputField>(parent);

    public static T Build<T, TField>(SceneObject parent) where T : RegistrationWindow_core, new() where TField : InputField, new() =>
        Ui.MenuWindow<T>(parent, "LKey_New Account", (window, page) =>
        {
            AccountForms.Sheet(page, form =>
            {
                window.mailOrUsernameInputField =
                    AccountForms.Field<TField>(form, "LKey_Core_Email", "", PlainText.LongestEmail, ContentType.Email);
                window.usernameInput = AccountForms.Field<TField>(form, "LKey_User Name", "LKey_User Name Hint", PlainText.LongestName);
                window.displayNameInput =
                    AccountForms.Field<TField>(form, "LKey_Display Name", "LKey_Display Name Hint", PlainText.LongestName);
                window.displayNameContainer = window.displayNameInput.Object.Parent;
                window.passwordInputField = AccountForms.Field<TField>(form, "LKey_Account Password", "LKey_Account Password Hint",
                    PlainText.LongestPassword, ContentType.Password);
                Ui.Space(form, 4);
                AccountForms.Boxes(form, window);
                window.signInButton = AccountForms.Way(form, "LKey_Have An Account");
            });
            Ui.MainButton(page, window, "LKey_Register");
        });
}
