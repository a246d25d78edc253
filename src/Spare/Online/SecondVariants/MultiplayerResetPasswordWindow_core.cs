namespace Orvane.ControllersAndViews.Online.SecondArchitecture.V2.ResetPassword;

/// <summary>The window for a forgotten password, with a field that can look out of use.</summary>
public sealed class MultiplayerResetPasswordWindow_core : V1.ResetPassword.MultiplayerResetPasswordWindow_core
{
    public static MultiplayerResetPasswordWindow_core Build(SceneObject parent) =>
        Client.ResetPasswordWindowSkirmora.Build<MultiplayerResetPasswordWindow_core, CustomInteractabilityInputField_core>(parent);
}
