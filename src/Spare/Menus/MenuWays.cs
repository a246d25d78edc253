/*
 * Adds shortcuts that open a particular window of the main menu, so that callers need not know
 * which field of the navigator holds it. Each hands its target and the optional source window to
 * switchToWindow.
 */
namespace Spare;

/// <summary>Leads to the menu's windows by name.</summary>
public static class MenuWays
{
    extension(MainMenuNavigator_core navigator)
    {
        public void SwitchToSettings(MainMenuWindowTemplate_core? source = null) =>
            navigator.switchToWindow(navigator.settingsWindow, source);

        public void SwitchToAccountSettingsWindow(MainMenuWindowTemplate_core? source = null) =>
            navigator.switchToWindow(navigator.accountSettingsWindow, source);

        public void SwitchToFeedbackWindow(MainMenuWindowTemplate_core? source = null) =>
            navigator.switchToWindow(navigator.feedbackWindow, source);

        public void SwitchToTutorialWindow(MainMenuWindowTemplate_core? source = null) =>
            navigator.switchToWindow(navigator.tutorialWindow, source);

        public void SwitchToLobbyWindow(MainMenuWindowTemplate_core? source = null)
        {
            // The mode is set before the switch, so the lobby already finds it online. Without an
            // instance the assignment is skipped and the window opens all the same.
            NewGameData_core.Instance?.GameNetworkMode = GameNetworkMode.Online;
            navigator.switchToWindow(navigator.lobbyWindow, source);
        }
    }

    extension(MultiplayerWindowTemplate_core window)
    {
        // Names this window as the source. Without a navigator nothing happens.
        public void SwitchToAccountDetails() => window.mainMenuNavigator?.SwitchToAccountSettingsWindow(window);
    }
}
