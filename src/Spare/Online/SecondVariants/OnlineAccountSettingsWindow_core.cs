namespace Orvane.ControllersAndViews.Online.SecondArchitecture.V2.AccountSettings;

/// <summary>The window of the account, with the engine's plain text field.</summary>
public sealed class OnlineAccountSettingsWindow_core : V1.AccountSettings.OnlineAccountSettingsWindow_core
{
    public static OnlineAccountSettingsWindow_core Build(SceneObject parent) =>
        Client.OnlineAccountSettingsWindow.Build<OnlineAccountSettingsWindow_core, InputField>(parent);
}
