namespace Client;

/// <summary>The windows of online play in the scene of the menus, and the ways between them.</summary>
public static class OnlineWindows
{
    /// <summary>The right end of the head belongs to the chat's button; a window's own round buttons end here.</summary>
    public const float HeadButtonsRight = 148;

    public static void Build(SceneObject area, MainMenuNavigator navigator)
    {
        // The account
        var signIn = SignInWindow.Build(area);
        var registration = RegistrationWindowSkirmora.Build(area);
        navigator.signInWindow = registration.signInWindow = signIn;
        signIn.registrationWindow = registration;
        signIn.passwordResetWindow = navigator.resetPasswordWindow = ResetPasswordWindowSkirmora.Build(area);
        var account = OnlineAccountSettingsWindow.Build(area);
        account.changePasswordWindow = ChangePasswordWindow.Build(area);
        navigator.accountSettingsWindow = account;

        // The lobby
        var lobby = LobbyWindowSkirmoraTest.Build(area);
        navigator.lobbyWindow = lobby;

        // Rooms
        lobby.roomSetupWindow = RoomWindows.Build(area, navigator);
        lobby.roomWindow = navigator.onlineRoomWindow;

        // The chat lies over all of them. Its cards cover the title of a window, not its tabs.
        var cards = PopUpNotificationsPanelSkirmora.Build();
        cards.LeaveTheMiddle();
        ChatAndNotificationsController.Build(cards, navigator);
    }
}
