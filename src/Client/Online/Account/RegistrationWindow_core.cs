using Client;
using Orvane.ControllersAndViews.Online.SecondArchitecture.V1.SignIn;

namespace Orvane.ControllersAndViews.Online.SecondArchitecture.V1.Registration;

/// <summary>What kind of registration the window is opened for.</summary>
public sealed record RegistrationParameters(RegistrationWindow_core.RegisterType Type) : WindowParameters;

/// <summary>Makes an account and signs the player in with it. The server judges what he has typed.</summary>
public class RegistrationWindow_core : SignInWindow_core
{
    public InputField usernameInput = null!, displayNameInput = null!;
    public SceneObject? displayNameContainer;
    public Button? signInButton;
    public MainMenuWindowTemplate_core? signInWindow;

    /// <summary>Setting up is for an account without an e-mail address. Our server has none such, so it sends nothing.</summary>
    public enum RegisterType { Invalid, FullRegister, SetupOrvaneAccount }

    public RegisterType CurrentRegisterType { get; private set; }

    protected InputField EmailInput => mailOrUsernameInputField;
    protected override InputField FieldToCorrect => EmailInput;

    public override void OnConfirmButtonClicked()
    {
        if (!MayBeSent())
            return;
        // The server would refuse it, too, but the caret would then be where the next one stands in clear.
        if (passwordInputField.Text.Length < PlainText.ShortestPassword)
        {
            OnlineMessages.Show(PopUpWindowWithMessage_core.OperationFailedLocalizationKey,
                LanguageManager.GetLocalized("LKey_Password must be between 6 and 100 characters."), closed: passwordInputField.Edit);
        }
        else if (CurrentRegisterType == RegisterType.FullRegister)
        {
            ShowLoadingPopUpWindow();
            Authorization.CreateAccount(EmailInput.Text, passwordInputField.Text, usernameInput.Text, displayNameInput.Text);
        }
    }

    protected override void Created()
    {
        base.Created();
        signInButton?.Clicked += () => LeadToOtherForm(signInWindow);
    }

    protected override void BindFields()
    {
        EmailInput.LeadsTo(usernameInput);
        usernameInput.LeadsTo(displayNameInput, mayBeEmpty: true);
        displayNameInput.LeadsTo(passwordInputField, mayBeEmpty: true);
        SendOnReturnInPassword();
    }

    protected override void BecameActive()
    {
        base.BecameActive();
        Authorization.OnCreateAccount += OnCreateNewAccountSuccess;
        Authorization.OnCreateAccountFailed += OnSignInFailed;
        ReadRegisterType();
        var isFull = CurrentRegisterType == RegisterType.FullRegister;
        displayNameContainer?.SetActive(isFull);
        confirmButton?.Caption().Say(isFull ? "LKey_Register" : "LKey_Confirm");
    }

    protected override void BecameInactive()
    {
        base.BecameInactive();
        Authorization.OnCreateAccount -= OnCreateNewAccountSuccess;
        Authorization.OnCreateAccountFailed -= OnSignInFailed;
        CurrentRegisterType = RegisterType.Invalid;
    }

    private void ReadRegisterType()
    {
        CurrentRegisterType = GetParameters<RegistrationParameters>()?.Type ?? RegisterType.Invalid;
        if (CurrentRegisterType != RegisterType.Invalid)
            return;
        EngineLog.Write(LogKind.Error, "Invalid RegisterType parameter for RegistrationWindow!");
        CurrentRegisterType = RegisterType.FullRegister;
    }

    private void OnCreateNewAccountSuccess()
    {
        CloseLoadingPopUpWindow();
        GoOnSignedIn();
    }
}
