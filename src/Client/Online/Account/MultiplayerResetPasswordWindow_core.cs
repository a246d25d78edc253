using Client;

namespace Orvane.ControllersAndViews.Online.SecondArchitecture.V1.ResetPassword;

/// <summary>Asks the server for a mail with which a new password can be chosen. It needs no sign-in.</summary>
public class MultiplayerResetPasswordWindow_core : MultiplayerWindowTemplate_core
{
    public InputField emailInput = null!;

    public MultiplayerResetPasswordWindow_core() => isAvailableWhenDisconected = true;

    protected override InputField BeginsIn => emailInput;

    private IAccountManagementSystem_core AccountManagementSystem => SystemsProvider.AccountManagementSystem;

    public override void OnConfirmButtonClicked()
    {
        ShowLoadingOrInternetConnectionProblemPopUp(AccountManagementSystem.SendPasswordResetRequest(emailInput.Text));
    }

    protected override void Created()
    {
        base.Created();
        emailInput.Submitted += _ => OnConfirmButtonClicked();
    }

    protected override void BecameActive()
    {
        base.BecameActive();
        WatchRecoveryMails();
    }
}
