namespace Client.Tests.Menus;

/// <summary>A text field in focus takes what is typed, whichever device has brought the focus there.</summary>
public sealed class FieldFocusTests : MenuTest
{
    private readonly List<InputField> _fields = [];

    public FieldFocusTests()
    {
        var navigator = Objects.First<MainMenuNavigator>()!;
        navigator.SwitchFromDefaultScreenToWindow(navigator.Object.GetInChildren<FeedbackWindow>(inactive: true)!);
        Rest();
        Window!.Object.GetAllInChildren(_fields);
    }

    private static OrvaneInputManager Hub => OrvaneInputManager.Instance;

    private static bool IsFrameShown => SceneQuery.Find("Focus/Corners") is { ActiveInHierarchy: true };

    private InputField Letter => _fields[0];

    private InputField Email => _fields[1];

    [Fact]
    public void A_field_reached_with_the_stick_takes_the_first_key_and_its_keys_never_act_on_the_window()
    {
        Pad(PadButton.A); // takes the gamepad in hand
        Push(1, 0);
        Push(0, 1);
        foreach (var text in (string[])["a", "b"])
        {
            ScriptedInput.Type(text);
            ScriptedInput.Key(Key.Backspace);
            ScriptedInput.Key(Key.Space);
            ScriptedInput.Type(text);
            ScriptedInput.Key(Key.Return);
        }

        Rest();
        Assert.Equal(("ab", true), (Email.Text, Window is FeedbackWindow));
        Assert.False(PopUpWindow.IsAnyPopupInstanceVisible());
    }

    [Fact]
    public void After_typing_the_first_press_of_the_gamepad_counts()
    {
        ScriptedInput.Click(Email.Object);
        ScriptedInput.Type("a"); // through an input method, which keeps the key
        Assert.False(IsFrameShown);
        Push(0, -1);
        Assert.Equal((false, true, ControllType.CONTROLLER), (Email.IsEditing, IsFrameShown, Hub.CurrentControllType));
        Push(0, 1);
        ScriptedInput.Type("b");
        ScriptedInput.Key(Key.B);
        Assert.Equal("ab", Email.Text);
        Pad(PadButton.B);
        Assert.IsNotType<FeedbackWindow>(Window);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Escape_first_puts_only_the_caret_away_and_loses_nothing(bool isFrameShown)
    {
        ScriptedInput.Click(Email.Object);
        if (isFrameShown)
            Pad(PadButton.A); // takes the gamepad in hand
        ScriptedInput.Type("a@b");
        ScriptedInput.Key(Key.Escape);
        Rest();
        Assert.Equal((false, false, "a@b", true), (Email.IsEditing, IsFrameShown, Email.Text, Window is FeedbackWindow));
        ScriptedInput.Key(Key.Escape);
        Rest();
        Assert.IsNotType<FeedbackWindow>(Window);
    }

    [Theory, InlineData(Key.Escape), InlineData(Key.Tab), InlineData(Key.Up)]
    public void Who_has_left_a_field_by_a_key_commands_the_page_at_once_but_a_click_on_nothing_leaves_none(Key key)
    {
        ScriptedInput.Click(Email.Object);
        ScriptedInput.Type("a");
        ScriptedInput.MoveTo(new Vector2(960, 1060));
        ScriptedInput.Click();
        ScriptedInput.Key(Key.Backspace);
        Rest();
        Assert.Equal((true, true), (Email.IsEditing, Window is FeedbackWindow));
        ScriptedInput.Key(key);
        ScriptedInput.Key(Key.Backspace);
        Rest();
        Assert.IsNotType<FeedbackWindow>(Window);
    }

    [Fact]
    public void A_only_shows_a_focus_that_was_not_visible()
    {
        var toggle = Window!.Object.GetInChildren<Toggle>()!;
        ScriptedInput.Click(toggle.Object);
        var isOn = toggle.IsOn;
        ScriptedInput.Key(Key.M); // the keyboard leads now, and still shows no focus
        ScriptedInput.Pad(PadButton.A);
        Assert.Equal((isOn, true), (toggle.IsOn, IsFrameShown));
        ScriptedInput.Key(Key.M);
        ScriptedInput.Pad(PadButton.A);
        Assert.Equal(!isOn, toggle.IsOn);
    }

    [Fact]
    public void Space_works_the_box_or_list_that_has_the_frame_and_X_the_pages_button()
    {
        var (toggle, kind) = (Window!.Object.GetInChildren<Toggle>()!, Window.Object.GetInChildren<Dropdown>()!);
        ScriptedInput.Click(Letter.Object);
        ScriptedInput.Type("one");
        ScriptedInput.Key(Key.Tab);
        ScriptedInput.Key(Key.Space);
        Rest();
        ScriptedInput.Key(Key.Down);
        ScriptedInput.Key(Key.Space);
        Rest();
        Assert.Equal((false, 1), (kind.IsOpen, kind.Value));

        ScriptedInput.Key(Key.Tab);
        ScriptedInput.Key(Key.Tab);
        ScriptedInput.Key(Key.Space);
        Rest();
        Assert.Equal((false, false), (toggle.IsOn, PopUpWindow.IsAnyPopupInstanceVisible()));
        Pad(PadButton.LeftStick, PadButton.X);
        Assert.Equal((false, true), (toggle.IsOn, PopUpWindow.IsAnyPopupInstanceVisible()));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void What_is_typed_over_a_message_does_not_reach_the_field_behind_it_which_goes_on_afterwards(bool byKeys)
    {
        ScriptedInput.Click(Letter.Object);
        ScriptedInput.Type("one");
        if (byKeys)
            ScriptedInput.Key(Key.Left);
        PopUpWindowWithMessage.ShowNotFeatureImpelementedPopUp();
        ScriptedInput.Type("two");
        Letter.Edit();
        Email.Edit();
        Letter.Edit();
        ScriptedInput.Type("three");
        Rest();
        ScriptedInput.Type("four");
        if (byKeys)
            ScriptedInput.Key(Key.Escape);
        else
            ScriptedInput.Click(PopUpWindowWithMessage.Instance.ConfirmButton!.Object);
        Rest();
        ScriptedInput.Type("!");
        Assert.Equal((byKeys ? "on!e" : "one!", ""), (Letter.Text, Email.Text));
    }

    [Fact]
    public void Who_closes_a_message_with_one_Return_too_many_writes_on_at_once_without_it()
    {
        ScriptedInput.Click(Letter.Object);
        ScriptedInput.Type("one");
        CloseMessageWithOneReturnTooMany();
        ScriptedInput.Type("two");
        Assert.Equal((true, "onetwo"), (PopUpWindow.IsAnyPopupInstanceVisible(), Letter.Text));
    }

    /// <param name="framesAfterPage">The message comes while the page opens, or later.</param>
    [Theory, InlineData(3), InlineData(11), InlineData(14), InlineData(40)]
    public void One_press_too_many_for_a_message_presses_nothing_behind_it(int framesAfterPage)
    {
        Click("Back");
        Pad(PadButton.LeftStick);
        Find("Collection").Get<SelectableComponent>()!.Enter(NavigationDirection.INVALID);
        ScriptedInput.Pad(PadButton.A);
        EngineHost.Step(framesAfterPage);
        PopUpWindowWithMessage.ShowNotFeatureImpelementedPopUp();
        Rest();
        for (var press = 0; press < 2; press++)
        {
            ScriptedInput.Pad(PadButton.A);
            EngineHost.Step(5);
        }

        Rest();
        Assert.Equal((false, true), (PopUpWindow.IsAnyPopupInstanceVisible(), Window is ExpansionsWindow));
    }

    [Fact]
    public void A_window_that_opens_behind_a_message_takes_neither_its_keys_nor_what_is_typed()
    {
        PopUpWindowWithMessage.ShowNotFeatureImpelementedPopUp();
        Rest();
        Window!.BackToPreviousWindow();
        Rest();
        ScriptedInput.Key(Key.Return);
        Rest();
        Assert.Equal((false, true), (PopUpWindow.IsAnyPopupInstanceVisible(), Window is MainMenu));
    }

    /// <summary>Whatever led there: the frame never stands around a field that doesn't take what is typed.</summary>
    [Theory, InlineData(1), InlineData(2), InlineData(3)]
    public void Frame_and_caret_are_never_apart(int seed)
    {
        var chance = new Random(seed);
        var toggle = Window!.Object.GetInChildren<Toggle>()!;
        Key[] keys = [Key.Up, Key.Down, Key.Left, Key.Right, Key.Tab];
        for (var deed = 0; deed < 150; deed++)
        {
            var (done, before) = (chance.Next(8), EventSystem.Field);
            var text = before?.Text;
            if (done < 3)
                Push(chance.Next(-1, 2), chance.Next(-1, 2));
            else if (done < 5)
                ScriptedInput.Key(keys[chance.Next(keys.Length)]);
            else if (done == 5)
                ScriptedInput.Click(chance.Next(3) == 0 ? toggle.Object : _fields[chance.Next(2)].Object);
            else if (before is not null)
                Strike(chance.Next(2) == 0 ? Key.Backspace : Key.Space);

            EngineHost.Step(2);
            Assert.IsType<FeedbackWindow>(Window);
            Assert.False(PopUpWindow.IsAnyPopupInstanceVisible());
            var focus = Hub.CurrentSelectedComponent?.Object;
            if (IsFrameShown && focus?.Get<InputField>() is { } shown)
                Assert.True(shown.IsEditing, $"deed {deed}, {done}");
            if (EventSystem.Field is { } edited)
                Assert.Same(edited.Object, focus);

            void Strike(Key key)
            {
                ScriptedInput.Key(key);
                ScriptedInput.Type("x");
                Assert.Equal((true, true), (before.IsEditing, before.Text.Contains('x')));
            }
        }
    }
}
