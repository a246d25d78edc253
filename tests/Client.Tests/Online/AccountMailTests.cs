using OnlineProtocol;

namespace Client.Tests.Online;

public sealed class AccountMailTests() : OnlineTest("--Smtp:Host=127.0.0.1", "--Smtp:From=server@example.org")
{
    private static NotificationPlatformState Mail => Systems.AccountManagementSystem.GetNotificationsState(NotificationPlatformType.Email);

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
