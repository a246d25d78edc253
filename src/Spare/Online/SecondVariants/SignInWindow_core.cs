namespace Orvane.ControllersAndViews.Online.SecondArchitecture.V2.SignIn;

/// <summary>A sign-in window whose loading pop-up stays until the lobby opens, so that the two waits look like one.</summary>
public sealed class SignInWindow_core : V1.SignIn.SignInWindow_core
{
    public static SignInWindow_core Build(SceneObject parent) =>
        Client.SignInWindow.Build<SignInWindow_core, CustomInteractabilityInputField_core>(parent);

    protected override void OnSuccessfulSignIn() => GoOnWaitingForLobby();
}
