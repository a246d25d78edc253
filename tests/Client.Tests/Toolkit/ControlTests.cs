namespace Client.Tests;

public sealed class ControlTests : ToolkitTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Every_kind_of_control_is_worked_by_one_device_alone(bool gamepad)
    {
        Open("words", gamepad);
        var clicks = 0;
        The<Button>("Remove").Clicked += () => clicks++;
        The<Button>("Settings").Clicked += () => clicks++;
        foreach (var control in new[] { "Remove", "Settings", "Teams", "60 frames a second", "Saved game 5", "Long Option", "Choice" })
            Press(control);
        Press(SceneQuery.PathOf(SceneQuery.Find("Dropdown List/Viewport/Content")!.Children[2]));
        Press("Your name");
        ScriptedInput.Type("Ann");

        Assert.Equal(2, clicks);
        Assert.Equal(2, The<TabsListView>("Tabs").CurrentTabId);
        Assert.Equal([false, false, true, false, true],
            new[] { "60 frames a second", "Saved game 2", "Saved game 5", "Discard 1 card",
                "Long Option" }.Select(name => The<Toggle>(name).IsOn));
        Assert.Equal("Deutsch", The<Dropdown>("Choice").Caption!.Text);
        Assert.Equal("Ann", The<InputField>("Your name").Text);
    }

    [Fact]
    public void A_line_of_an_open_list_takes_clicks_up_to_its_end()
    {
        Open("words", gamepad: false);
        Press("Choice");
        var (list, line) = (SceneQuery.Find("Dropdown List")!, SceneQuery.Find("Dropdown List/Viewport/Content")!.Children[2]);
        ScriptedInput.MoveTo(new Vector2(list.Rect!.WorldBox().Right - 12, line.Rect!.WorldCentre.Y));
        Settle();
        ScriptedInput.Click();
        Assert.Equal("Deutsch", The<Dropdown>("Choice").Caption!.Text);
    }

    [Fact]
    public void The_gamepad_moves_a_slider_only_in_focus_scrolls_lists_and_leafs_through_tabs()
    {
        Open("words", gamepad: true);
        var slider = The<Slider>("Slider");
        WalkTo("Saved game 20");
        Assert.True(SceneQuery.CanClick(SceneQuery.Find("Saved game 20")!));
        WalkTo("Slider");
        Assert.Equal(0.5f, slider.Value);
        Push(Vector2.UnitX);
        Assert.Equal((0.52f, slider.Focus()), (slider.Value, Focus));

        Pad(PadButton.LeftShoulder);
        Assert.Equal(2, The<TabsListView>("Tabs").CurrentTabId);
        Press("Choice");
        Pad(PadButton.B);
        Assert.Equal((false, "Choice"), (The<Dropdown>("Choice").IsOpen, Focus!.Object.Name));
    }

    [Fact]
    public void What_is_out_of_use_sounds_so_and_changes_nothing()
    {
        Open("words", gamepad: false);
        var (sounds, clicks) = (new List<string>(), 0);
        var button = Ui.Button(SceneQuery.Find("Page")!, "Once", clicked: () => clicks++).At(1540, 900);
        var toggle = The<CustomInteractabilityToggle_core>("Hints");
        button.Clicked += () => button.CustomInteractable = false;
        toggle.CustomInteractable = false;
        Sounds.Played += sounds.Add;
        Settle();
        Press("Once");
        Press("Once");
        Press("Hints");
        toggle.Submit();
        Assert.Equal((1, false), (clicks, toggle.IsOn));
        Assert.Equal([SoundType_core.Click, SoundType_core.InactiveClick], sounds.Take(2));
    }

    [Fact]
    public void A_tooltip_comes_late_stays_in_the_window_and_goes_with_its_control()
    {
        Open("words", gamepad: false);
        var help = SceneQuery.Find("Help")!;
        ScriptedInput.MoveTo(help);
        Assert.InRange(Until(() => TextTooltip.Existing?.state == TooltipBase.TooltipState.FullVisible), 1.25f, 1.4f);
        var box = TextTooltip.Instance.Rect!.WorldBox();
        Assert.True(box.Right <= Screen.Width && box.Top < help.Rect!.WorldBox().Y);
        help.SetActive(false);
        Until(() => TextTooltip.Instance.state == TooltipBase.TooltipState.None, 1);
    }

    [Fact]
    public void A_password_that_input_methods_write_says_when_its_last_letter_is_not_a_Latin_one()
    {
        Open("words", gamepad: false);
        The<CustomInputField>("Password").TellsOfOtherScripts = true;
        Press("Your name");
        ScriptedInput.Press(Key.Tab);
        ScriptedInput.Type("김수민"); // for the field that is left in this frame
        ScriptedInput.Release(Key.Tab);
        Assert.True(The<CustomInputField>("Password").IsEditing);
        foreach (var (typed, isOther) in new[] { ("", false), ("Größe1", false), ("пароль1", true), ("2", true) })
        {
            ScriptedInput.Type(typed);
            Settle();
            Assert.Equal(isOther, SceneQuery.TextsOnScreen().Contains("The last letter was not a Latin one."));
        }
    }

    [Fact]
    public void Tab_goes_on_to_the_next_control_and_back_and_Return_submits_once()
    {
        Open("words", gamepad: false);
        var (name, password, submits) = (The<CustomInputField>("Your name"), The<CustomInputField>("Password"), 0);
        password.OnInputFieldSubmit += _ => submits++;
        Press("Your name");
        ScriptedInput.Key(Key.Tab);
        Assert.True(password.IsEditing);
        ScriptedInput.Key(Key.Return);
        Settle();
        Assert.Equal((1, true), (submits, password.IsEditing));

        ScriptedInput.Key(Key.Tab);
        Assert.Null(EventSystem.Field);
        ScriptedInput.Press(Key.LeftShift);
        ScriptedInput.Key(Key.Tab);
        Assert.True(password.IsEditing);
        ScriptedInput.Key(Key.Tab);
        Assert.True(name.IsEditing);
    }

    [Fact]
    public void The_audit_passes_the_words_and_finds_what_is_planted_among_them()
    {
        Open("words", gamepad: false);
        Assert.Empty(ScreenAudit.FindFaults());
        var page = SceneQuery.Find("Page")!;
        Ui.Text(page, "Far too long for the room that it has", TextStyle.Body).At(1540, 900, 120, 30).Named("Cramped");
        Ui.Text(page, "Tiny", TextStyle.Body with { Size = 9 }).At(1240, 940).Named("Tiny");
        Ui.Picture(page, "Lid", "plate", Color.White).At(960, 1020, 100, 60).CatchesPointer = true;
        Objects.Destroy(The<Button>("Remove").Focus());
        Ui.Button(page, "Astray").At(1900, 700);
        Ui.Button(page, "Idle").At(1540, 940);
        Assert.Collection(ScreenAudit.FindFaults(),
            fault => Assert.Matches("Cramped: .* is cut", fault),
            fault => Assert.Matches("Tiny: .* too small", fault),
            fault => Assert.Matches("Astray/Text: .* is cut", fault),
            fault => Assert.Contains("Remove: is out of a gamepad's reach", fault),
            fault => Assert.Matches("Random heroes: is covered by .*Lid", fault),
            fault => Assert.Contains("Astray: reaches out of the window", fault),
            fault => Assert.Contains("Idle: does nothing when it is pressed", fault),
            fault => Assert.Matches("Random heroes/Text: .* is hidden by .*Lid", fault),
            fault => Assert.Matches("Cramped: .* is hidden by .*Idle", fault));
    }
}
