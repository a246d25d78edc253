using Client;

namespace Orvane.ControllersAndViews.Online.SecondArchitecture.V2.Registration;

/// <summary>A registration window that goes by the user name: it starts there, and remembers it in place of the address.</summary>
public sealed class RegistrationWindow_core : V1.Registration.RegistrationWindow_core
{
    protected override InputField FirstField => usernameInput;
    protected override string NameToRemember => usernameInput.Text;

    public static RegistrationWindow_core Build(SceneObject parent) =>
        RegistrationWindowSkirmora.Build<RegistrationWindow_core, CustomInteractabilityInputField_core>(parent);

    protected override void BindFields()
    {
        usernameInput.LeadsTo(usernameInput, mayBeEmpty: true);
        EmailInput.LeadsTo(usernameInput);
        displayNameInput.LeadsTo(usernameInput);
        passwordInputField.LeadsTo(displayNameInput);
    }

    protected override void OnSuccessfulSignIn() => GoOnWaitingForLobby();

    /// <summary>This form knows no providers: one that is remembered leaves it waiting for the player.</summary>
    protected override void BeginSignInProcessWitchThirdPartyAuthorizationProvider(AuthorizationProvider provider) =>
        Start(AutofocusOnInputField(FirstField));
}
