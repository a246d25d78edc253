using Orvane.ControllersAndViews.Online.SecondArchitecture;

namespace Client;

/// <summary>Takes the player's old password and a new one.</summary>
public sealed class ChangePasswordWindow : MultiplayerWindowTemplate_core
{
    private InputField _old = null!, _new = null!;

    protected override InputField BeginsIn => _old;

    public static ChangePasswordWindow Build(SceneObject parent) =>
        Ui.MenuWindow<ChangePasswordWindow>(parent, "LKey_Change Password", (window, page) =>
        {
            AccountForms.Sheet(page, form =>
            {
                window._old = Field(form, "LKey_Old Password", "");
                window._new = Field(form, "LKey_New Password", "LKey_Account Password Hint");
            });
            Ui.MainButton(page, window, "LKey_Change Password", "padlock");
        });

    public override void OnConfirmButtonClicked()
    {
        if (LoadingPopUpWindow_core.IsShown)
            return;
        Start(Change(_new.Text));
    }

    protected override void Created()
    {
        base.Created();
        _old.LeadsTo(_new);
        _new.Submitted += _ => OnConfirmButtonClicked();
    }

    protected override void BecameActive()
    {
        base.BecameActive();
        WatchConnection();
    }

    protected override void BecameInactive()
    {
        base.BecameInactive();
        _old.Text = _new.Text = "";
    }

    private static InputField Field(SceneObject form, string label, string hint) =>
        AccountForms.Field<CustomInputField>(form, label, hint, PlainText.LongestPassword, ContentType.Password);

    private Routine Change(string password)
    {
        ShowLoadingPopUpWindow();
        var asked = SystemsProvider.AuthorizationSystem.ChangePassword(_old.Text, password);
        yield return Wait.For(asked);
        CloseLoadingPopUpWindow();
        if (!asked.Result.IsOk)
        {
            OnRequestFailed(asked.Result.Text, closed: asked.Result.Code == Refusal.BadPassword ? _new.Edit : _old.Edit);
            yield break;
        }

        var prefs = GlobalPrefs_core.Instance;
        if (prefs.PasswordForAutologin != "")
            prefs.PasswordForAutologin = password;
        BackToPreviousWindow();
        OnlineMessages.Show("LKey_Change Password", LanguageManager.GetLocalized("LKey_Password Changed"));
    }
}
