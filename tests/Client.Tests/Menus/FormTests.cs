using Client.Tests.Services;

namespace Client.Tests.Menus;

/// <summary>The windows in which the player fills something in.</summary>
public sealed class FormTests : MenuTest
{
    [Fact]
    public void A_setting_is_stored_at_once_and_shown_again()
    {
        Open<SettingsWindow>();
        var mode = SceneQuery.WithText(LanguageManager.GetLocalized("LKey_Colorblind Mode"))!;
        ScriptedInput.Click(mode.Parent!.GetInChildren<Toggle>()!.Object);
        var music = Window!.Object.GetInChildren<Slider>()!;
        ScriptedInput.Drag(SceneQuery.PointOf(music.Object), Vector2.Zero);
        Assert.Equal((true, 0), (GlobalPrefs_core.Instance.ColorblindModeOn, GlobalPrefs_core.Instance.MusicVolume));

        OpenMenu();
        Open<SettingsWindow>();
        Assert.Equal(0, Window!.Object.GetInChildren<Slider>()!.Value);
    }

    [Fact]
    public void Feedback_keeps_its_text_until_it_has_arrived()
    {
        using var server = new StubServer();
        Web.MessageHandlerFor = _ => new SocketsHttpHandler { UseProxy = false };
        WebServices.Server = server.Address;
        WebServices.Account = () => new("user 1", "a@b.c", "");
        ExpectFault("Send Feedback error", "status 404");
        Open<FeedbackWindow>();
        Click("Send");
        Assert.False(PopUpWindow.IsAnyPopupInstanceVisible());
        var message = Window!.Object.GetInChildren<InputField>()!;
        ScriptedInput.Click(message.Object);
        ScriptedInput.Type("Hello");

        Send();
        Assert.Equal("Hello", message.Text);
        server.Answers["report/send"] = StubServer.Answer("4711");
        Send();
        Assert.Equal("", message.Text);
    }

    [Fact]
    public void No_key_sends_or_loses_a_message_that_is_being_written()
    {
        Open<FeedbackWindow>();
        var message = Window!.Object.GetInChildren<InputField>()!;
        ScriptedInput.Click(message.Object);
        ScriptedInput.Key(Key.Space);
        ScriptedInput.Type("One");
        ScriptedInput.Key(Key.Return);
        ScriptedInput.Type("two");
        Assert.Equal((false, "One\ntwo"), (PopUpWindow.IsAnyPopupInstanceVisible(), message.Text.Trim()));

        for (var line = 0; line < 40; line++)
            ScriptedInput.Key(Key.Return);
        ScriptedInput.Key(Key.Escape);
        Assert.Equal((false, "One\ntwo"), (message.IsEditing, message.Text.Trim()));
        Assert.InRange(message.Label!.Laid.Size.Y, 600, message.Label.Rect!.Size.Y);
    }

    [Fact]
    public void Deleting_an_account_is_not_asked_for_without_an_address()
    {
        WebServices.Server = "http://localhost:1";
        var navigator = Objects.First<MainMenuNavigator>()!;
        navigator.SwitchFromDefaultScreenToWindow(FeedbackWindow.Build(navigator.Object, [FeedbackType.AccountDelete]));
        Rest();

        Window!.OnConfirmButtonClicked();
        Rest();

        Assert.Contains(LanguageManager.GetLocalized("LKey_Core_Feedback_DeleteAccountEmailRequired"), SceneQuery.TextsOnScreen());
    }

    private static void Send()
    {
        Click("Send");
        Assert.True(SpinWait.SpinUntil(() =>
        {
            EngineHost.Step();
            return !LoadingPopUpWindow_core.IsShown;
        }, TimeSpan.FromMinutes(1)));
        Rest();
        PopUpWindowWithMessage.Instance.Close();
        Rest();
    }

    private static void Open<T>() where T : MainMenuWindowTemplate_core
    {
        var navigator = Objects.First<MainMenuNavigator>()!;
        navigator.SwitchFromDefaultScreenToWindow(navigator.Object.GetInChildren<T>(inactive: true)!);
        Rest();
    }
}
