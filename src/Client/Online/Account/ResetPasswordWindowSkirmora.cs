using Orvane.ControllersAndViews.Online.SecondArchitecture.V1.ResetPassword;

namespace Client;

/// <summary>The game's form for a forgotten password.</summary>
public sealed class ResetPasswordWindowSkirmora : MultiplayerResetPasswordWindow_core
{
    public static ResetPasswordWindowSkirmora Build(SceneObject parent) => Build<ResetPasswordWindowSkirmora, CustomInputField>(parent);

    public static T Build<T, TField>(SceneObject parent)
        where T : MultiplayerResetPasswordWindow_core, new() where TField : InputField, new() =>
        Ui.MenuWindow<T>(parent, "LKey_Account Recovery", (window, page) =>
        {
            AccountForms.Sheet(page, form =>
            {
                window.emailInput = AccountForms.Field<TField>(form, "LKey_Core_Email", "", PlainText.LongestEmail, ContentType.Email);
                Ui.Space(form, 4);
                Ui.Text(form, "LKey_Account Recovery Information", TextStyle.Fact with { Color = Theme.Quiet });
            });
            Ui.MainButton(page, window, "LKey_Send", "envelope");
        });
}
