/*
 * Runs against a server that is started with mail settings, and checks what an account can do with
 * its address. One test goes through the registration by keyboard alone; the other flips the
 * switch for mails and compares the toggle with what the server reports.
 */
using OnlineProtocol;

namespace Client.Tests.Online;

public sealed class AccountMailTests() : OnlineTest("--Smtp:Host=127.0.0.1", "--Smtp:From=server@example.org",
    "--PublicAddress=https://play.example.org")
{
    private static NotificationPlatformState Mail => Systems.AccountManagementSystem.GetNotificationsState(NotificationPlatformType.Email);

    [Fact]
    public void Return_leads_through_the_registration()
    {
        ChooseServer();
        ClickCalmly("Online Game", "Account", "New Account", "Accept Privacy Policy", "Core_Email/Field");
        // The texts are in the order of the form's fields: each Return moves on to the next field,
        // and the one after the password registers.
        foreach (var text in (string[])["ann@example.org", "ann", "Ann", Password])
        {
            ScriptedInput.Type(text);
            ScriptedInput.Key(Key.Return);
            Calm();
        }

        Assert.IsType<OnlineAccountSettingsWindow>(Window);
    }

    [Fact]
    public void Mouse_and_gamepad_switch_the_mails_on_the_server()
    {
        SignUp();
        ClickCalmly("Online Game", "Account", "Email Notifications");
        // Mails are on for a new account, so the press below has to turn them off.
        Assert.True(Mail.HasFlag(NotificationPlatformState.GameNotificationsOn));

        ScriptedInput.ConnectPad();
        Push(0, -1);
        Find("Email Notifications").Get<Toggle>()!.Focus().Enter(NavigationDirection.DOWN);
        ScriptedInput.Pad(PadButton.A);
        Calm();
        Assert.False(Mail.HasFlag(NotificationPlatformState.GameNotificationsOn));
        Assert.False(Find("Email Notifications").Get<Toggle>()!.IsOn);
    }
}
