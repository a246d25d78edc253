using Orvane.ControllersAndViews.Online.SecondArchitecture.V1.SignIn;

namespace Client;

/// <summary>The parts that the forms of the account share.</summary>
internal static class AccountForms
{
    public static void Sheet(SceneObject page, Action<SceneObject> rows)
    {
        Forms.Host(page, PlayerCharacterType.KingArthurPlayer);
        Forms.Narrow(page, rows).Get<LinearGroup>()!.Padding = new Padding(36) with { Top = 20 };
    }

    /// <summary>A field with its label, in an object of its own that is named after the label.</summary>
    public static InputField Field<TField>(SceneObject column, string label, string hint, int limit,
        ContentType type = ContentType.Standard)
        where TField : InputField, new()
    {
        var field = Ui.Column(column, label[LanguageManager.BetaPrefix.Length..],
            group => Forms.Labelled(group, label, o => Ui.Field<TField>(o, hint, type).Named("Field")), gap: 4)
            .GetInChildren<TField>(inactive: true)!;
        field.Limit = limit;
        return field;
    }

    public static void Boxes(SceneObject column, SignInWindow_core window)
    {
        window.autoLogInToggle = Ui.Toggle(column, "LKey_Sign In Automatically");
        Ui.Row(column, "Consent", row =>
        {
            window.agreeToPrivacyPolicyToggle = Ui.Toggle(row, "LKey_Accept Privacy Policy").Flexible();
            window.privacyPolicyButton = Ui.RoundButton(row, "info", "LKey_Privacy Policy", size: 44);
        });
        Ui.Space(column, 4);
    }

    public static Button Way(SceneObject row, string text) =>
        Ui.Button(row, text, ButtonKind.Quiet, style: TextStyle.SmallButton).Flexible();
}
