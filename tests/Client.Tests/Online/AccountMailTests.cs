using OnlineProtocol;

namespace Client.Tests.Online;

public sealed class AccountMailTests() : OnlineTest("--Smtp:Host=127.0.0.1", "--Smtp:From=server@example.org",
    "--PublicAddress=https://play.example.org")
{
    private static NotificationPlatformState Mail => Systems.AccountManagementSystem.GetNotificationsState(NotificationPlatformType.Email);

    [Fact]
    public void Return_leads_through_the_registration_and_its_box_asks_for_news()
    {
        ChooseServer();
        ClickCalmly("Online Game", "Account", "New Account", "Inform About News", "Accept Privacy Policy", "Core_Email/Field");
        foreach (var text in (string[])["ann@example.org", "ann", "Ann", Password])
        {
            ScriptedInput.Type(text);
            ScriptedInput.Key(Key.Return);
            Calm();
        }

        Assert.IsType<OnlineAccountSettingsWindow>(Window);
        WaitFor(() => Find("Inform About News").Get<Toggle>()!.IsOn);
        Assert.False(Mail.HasFlag(NotificationPlatformState.GameNotificationsOn));
    }

    [Fact]
    public void Mouse_and_gamepad_switch_the_mails_on_the_server()
    {
        SignUp();
        ClickCalmly("Online Game", "Account", "Inform About News");
        Assert.True(Mail.HasFlag(NotificationPlatformState.GameMarketingNotificationsOn));
        Assert.False(Mail.HasFlag(NotificationPlatformState.GameNotificationsOn));

        ScriptedInput.ConnectPad();
        Push(0, -1);
        Find("Email Notifications").Get<Toggle>()!.Focus().Enter(NavigationDirection.DOWN);
        ScriptedInput.Pad(PadButton.A);
        Calm();
        Assert.True(Mail.HasFlag(NotificationPlatformState.GameNotificationsOn));
        Assert.True(Find("Email Notifications").Get<Toggle>()!.IsOn);
    }
}
