using Orvane.ControllersAndViews.Online.SecondArchitecture.V1.AccountSettings;

namespace Client;

/// <summary>The game's window of the account: who the player is at the left, news and the account's buttons at the right.</summary>
public sealed class OnlineAccountSettingsWindow : OnlineAccountSettingsWindow_core
{
    public static OnlineAccountSettingsWindow Build(SceneObject parent) => Build<OnlineAccountSettingsWindow, CustomInputField>(parent);

    public static T Build<T, TField>(SceneObject parent) where T : OnlineAccountSettingsWindow_core, new()
        where TField : InputField, new() =>
        Ui.MenuWindow<T>(parent, "LKey_Account", (window, page) =>
        {
            Forms.Host(page, PlayerCharacterType.KingArthurPlayer);
            Forms.Wide(page, left => BuildNames<TField>(left, window), right => BuildChoices(right, window), height: 620);
        });

    private static void BuildNames<TField>(SceneObject column, OnlineAccountSettingsWindow_core window) where TField : InputField, new()
    {
        Ui.SectionHead(column, "LKey_Account Profile");
        window.usernameAndMailContainer = Ui.Column(column, "Account", rows =>
        {
            window.usernameLabel = Fact(rows, "person", "LKey_User Name");
            window.emailLabel = Fact(rows, "envelope", "LKey_Core_Email");
        });
        Forms.Labelled(column, "LKey_Display Name", o => Ui.Row(o, "Display Name", row =>
        {
            window.displayNameInput = Ui.Field<TField>(row, "").Named("Field").Flexible();
            window.displayNameInput.Limit = PlainText.LongestName;
            window.confirmChangeDisplayNameButton = Ui.RoundButton(row, "check-mark", "LKey_Change Display Name", size: 56);
        }));
        Note(column, "LKey_Display Name Information");
    }

    private static void BuildChoices(SceneObject column, OnlineAccountSettingsWindow_core window)
    {
        Ui.SectionHead(column, "LKey_Account Notifications");
        window.emailNotificationToggleNew = Ui.FormToggle(column, "envelope", "LKey_Email Notifications");
        window.pushNotificationToggleNew = Ui.FormToggle(column, "ic_bell", "LKey_Push Notifications");
        window.noMailNote = Note(column, Reply.KeyOf(Refusal.NoMail)).Object;
        window.confirmMailNote = Note(column, "LKey_Confirm Mail Note").Object;
        Ui.Space(column, 16);
        Ui.SectionHead(column, "LKey_Account Access");
        window.resetPasswordButton = Ui.Button(column, "LKey_Change Password", icon: "padlock");
        Ui.Space(column, 0);
        window.signOutButton = Ui.Button(column, "LKey_Sign Out", ButtonKind.Danger, "exit-door");
    }

    private static Label Note(SceneObject column, string text) => Ui.Text(column, text, TextStyle.Fact with { Color = Theme.Quiet });

    /// <summary>A row of the form that only tells: a caption above a value.</summary>
    private static TextWrapper_Core Fact(SceneObject column, string icon, string caption) =>
        Ui.Row(column, caption[LanguageManager.BetaPrefix.Length..], row =>
        {
            row.Size(height: 88).Get<LinearGroup>()!.Padding = new Padding(24, 24, 0, 0);
            Ui.Picture(row, "Ground", "plate", Theme.RowGround);
            Ui.Icon(row, icon, 36, Theme.Gold);
            Ui.Column(row, texts =>
            {
                Ui.Text(texts, caption, TextStyle.Caption);
                TextWrapper_Core.Build(texts, TextStyle.Body).Named("Value").Size(height: 34);
            }, gap: 0).Size(width: 500);
        }, gap: 20).GetInChildren<TextWrapper_Core>(inactive: true)!;
}
