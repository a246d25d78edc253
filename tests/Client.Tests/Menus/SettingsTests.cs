/*
 * Changes settings through the window or directly and checks what reaches the preferences, the
 * screen and the speed of a game. The tests of the window reopen the menu to see that a choice was
 * kept and is shown again. Those of ScreenChoice imitate a new start by setting a plain window and
 * calling RestoreAndFollow once more, with enough steps before it for the last size to be stored.
 * Those of the opponent's turn need a game in which the computer moves first, which
 * OpenGameThatTheComputerBegins looks for.
 */
namespace Client.Tests.Menus;

/// <summary>The switches of the settings: they are kept, and they do what they say.</summary>
public sealed class SettingsTests : MenuTest
{
    private static GlobalPrefs_core Settings => GlobalPrefs_core.Instance;

    [Fact]
    public void Every_switch_sets_its_own_preference_and_shows_it_in_a_new_menu()
    {
        (string Text, Func<bool> Read)[] switches =
        [
            ("60 FPS", () => Settings.Force60FPS), ("Colorblind Mode", () => Settings.ColorblindModeOn),
            ("Skip Animations", () => Settings.SkipOppnentsAnimations), ("Follow Camera", () => Settings.FollowOpponentsCameraMovement),
            ("Border Scrolling", () => Settings.MapBorderScrolling), ("Beta Content", () => Settings.BetaModeEnabled),
        ];
        // The switch for beta content is missing as long as no pack is in beta, so one is put
        // there before the switches are tried. That opens the menu anew, and the settings have to
        // be opened again.
        Click("PauseSettings");
        Assert.DoesNotContain("Beta content", SceneQuery.TextsOnScreen());
        PutDraculaInBeta();
        Click("PauseSettings");
        // The list must be filled before the clicks. Left lazy, it would read the changed
        // preferences and expect the opposite of what was set.
        var wanted = switches.Select(row => !row.Read()).ToList();
        foreach (var (text, _) in switches)
            ScriptedInput.Click(ToggleOf(text).Object);
        OpenMenu();
        Click("PauseSettings");

        // First the preferences, then the toggles of the new menu, row by row, so that a switch
        // wired to another's preference is noticed.
        Assert.Equal(wanted, switches.Select(row => row.Read()));
        Assert.Equal(wanted, switches.Select(row => ToggleOf(row.Text).IsOn));
        Assert.Equal(2, App.Sync);
    }

    [Fact]
    public void The_picture_quality_is_chosen_and_left_to_the_machine_again()
    {
        Click("PauseSettings");
        var row = Find("Picture Quality").GetInChildren<Dropdown>()!;
        // Entry 0 leaves the quality to the machine. Choosing it again at the end takes back the
        // choice and doesn't set a level.
        Assert.Equal(0, row.Value);
        row.Value = (int)QualitySetting_core.LOW;
        OpenMenu();
        Click("PauseSettings");
        Assert.Equal((Quality.Low, "Low"), (App.Quality, Find("Picture Quality").GetInChildren<Dropdown>()!.Caption!.Text));
        Find("Picture Quality").GetInChildren<Dropdown>()!.Value = 0;
        Assert.False(App.IsQualityChosen);
    }

    [Fact]
    public void Only_a_window_has_a_size_to_choose_and_it_comes_back_from_the_full_screen()
    {
        Screen.Set(1500, 900, ScreenMode.Windowed); // as by hand
        Click("PauseSettings");
        // A size that came from dragging the window's edge is shown as it is.
        Assert.NotNull(SceneQuery.WithText("1500x900"));
        Screen.Set(1400, 800, ScreenMode.Windowed);
        Rest();
        ScriptedInput.Click(SceneQuery.WithText("1400x800")!.Parent!);
        Rest();
        var (sizes, box) = (Find("Sizes").Get<SelectableDropdown>()!, Window!.Object.GetInChildren<Toggle>()!);
        Screen.Set(1300, 750, ScreenMode.Windowed);
        Rest();
        // The caption follows the window, and there is nothing to apply while nothing differs from
        // it.
        Assert.Equal(("1300x750", true, false), (sizes.Caption!.Text, sizes.CustomInteractable, Window.confirmButton!.CustomInteractable));

        ScriptedInput.Click(box.Object);
        // Ticking the box only prepares the change: the caption shows the size of the whole
        // screen, the sizes are locked, and the button to apply wakes up.
        Assert.Equal(("1920x1080", false, true), (sizes.Caption.Text, sizes.CustomInteractable, Window.confirmButton.CustomInteractable));
        // Neither the pointer nor a submit may open the locked list.
        ScriptedInput.Click(sizes.Object);
        Assert.False(sizes.IsOpen);
        sizes.Submit();
        Assert.False(sizes.IsOpen);
        Click("Apply");
        Assert.Equal((ScreenMode.Borderless, 1920, false), (Screen.Mode, Screen.Width, Window.confirmButton.CustomInteractable));

        ScriptedInput.Click(box.Object);
        // Unticking brings back the last size of the window, not one from the list.
        Assert.Equal("1300x750", sizes.Caption.Text);
        Click("Apply");
        Assert.Equal((ScreenMode.Windowed, 1300, 750), (Screen.Mode, Screen.Width, Screen.Height));
    }

    [Theory]
    [InlineData(1.25f, "1600x900", true)]
    [InlineData(2, "2560x1440", false)]
    public void A_window_can_have_the_size_of_the_first_start_where_there_is_room_for_it(float scale, string size, bool hasRoom)
    {
        // Both sizes are 1280x720 times the scale: 1.25 gives 1600x900, which fits a screen of
        // 1920x1080, and 2 gives 2560x1440, which doesn't.
        Screen.Scale = scale;
        Click("PauseSettings");
        ScriptedInput.Click(SceneQuery.WithText("1920x1080")!.Parent!);
        Rest();
        Click("Sizes");
        Assert.Equal(hasRoom, SceneQuery.WithText(size) is not null);
    }

    [Theory]
    [InlineData(ScreenMode.Windowed)]
    [InlineData(ScreenMode.Maximised)]
    [InlineData(ScreenMode.Borderless)]
    public void The_next_start_has_the_window_as_it_was_left(ScreenMode mode)
    {
        ScreenChoice.RestoreAndFollow();
        Screen.Set(1400, 800, ScreenMode.Windowed);
        EngineHost.Step(150);
        // The other modes get a size unlike the window's, so that storing it as the window's size
        // would show.
        var (width, height) = mode == ScreenMode.Windowed ? (1400, 800) : (1900, 1000);
        Screen.Set(width, height, mode);
        EngineHost.Step(150);
        Screen.Set(1280, 720, ScreenMode.Windowed); // a new start
        // One step is enough to apply the size of the new start; the 150 used elsewhere would give
        // it time to be stored as a choice.
        EngineHost.Step();

        ScreenChoice.RestoreAndFollow();
        EngineHost.Step();

        // A maximised window still reports the 1400 it had before, while a borderless one is as
        // wide as the screen.
        Assert.Equal((mode, mode == ScreenMode.Borderless ? 1920 : 1400), (Screen.Mode, Screen.Width));
        // In borderless mode the screen no longer tells the window's size, so it is read from
        // ScreenChoice.
        Assert.Equal((1400, 800), mode == ScreenMode.Borderless ? (ScreenChoice.Window.Width, ScreenChoice.Window.Height) : (1400, 800));
    }

    [Fact]
    public void A_start_on_a_smaller_screen_keeps_what_was_chosen_on_a_larger_one()
    {
        ScreenChoice.RestoreAndFollow();
        Screen.Set(2200, 1200, ScreenMode.Windowed);
        EngineHost.Step(150);
        Screen.Set(1280, 720, ScreenMode.Windowed); // a new start, where there is no room for it
        EngineHost.Step();

        ScreenChoice.RestoreAndFollow();
        EngineHost.Step(150);

        Assert.Equal(ScreenMode.Maximised, Screen.Mode);
        // The window was maximised only for want of room, so the stored size stays and the stored
        // flag remains 0. The change by hand below does replace the size.
        Assert.Equal((2200, 1200, 0), (Prefs.GetInt("screenWidth"), Prefs.GetInt("screenHeight"), Prefs.GetInt("screenMaximised")));
        Screen.Set(1000, 700, ScreenMode.Windowed); // by hand
        EngineHost.Step(150);
        Assert.Equal((1000, 700), (Prefs.GetInt("screenWidth"), Prefs.GetInt("screenHeight")));
    }

    [Fact]
    public void No_size_is_offered_or_comes_back_for_which_the_screens_have_no_room()
    {
        // Of three sizes only the last is large enough to be offered.
        Assert.Equal([(1024, 768)], ScreenChoice.GetLegalResolutions([new(800, 600, 60), new(960, 720, 60), new(1024, 768, 60)], 96));

        ScreenChoice.RestoreAndFollow();
        Screen.Set(700, 900, ScreenMode.Windowed); // as older versions let a player do
        EngineHost.Step(150);
        ScreenChoice.RestoreAndFollow();
        EngineHost.Step();
        // Width and height are judged apart: 700 is raised to 1024, and 900 is kept.
        Assert.Equal((1024, 900), (Screen.Width, Screen.Height));
    }

    [Fact]
    public void Skipped_animations_hurry_the_computer_and_never_the_player()
    {
        Settings.SkipOppnentsAnimations = true;
        OpenGameThatTheComputerBegins();
        EngineHost.Step();
        Assert.True(Time.Speed > 1);

        // The speed has to be back to normal as soon as the player is asked.
        Until(() => GameplayHelper.Instance!.Controller!.IsWaitingForPlayer, 6000);
        EngineHost.Step();
        Assert.Equal(1, Time.Speed);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_camera_follows_the_computer_only_when_it_should(bool follows)
    {
        Settings.FollowOpponentsCameraMovement = follows;
        OpenGameThatTheComputerBegins();
        var hasNoWayToGo = false;
        // The callback runs at once if the camera stays where it is. If it follows, it has a way
        // to go, and the flag is still false when it is compared.
        Objects.First<AnimationsController>()!.MoveCameraToSpaces([0], () => hasNoWayToGo = true);
        Assert.Equal(follows, !hasNoWayToGo);
    }

    private static void OpenGameThatTheComputerBegins()
    {
        // Who begins depends on the seed, so seeds are tried until the computer does. Nine misses
        // in a row fail the test.
        for (var seed = 1; seed < 10; seed++)
        {
            Open($"game:Sinbad,Medusa,Sarpedon,{seed}");
            Until(() => GameplayHelper.Instance?.Controller?.currentState is not null, 60);
            if (GameplayHelper.Instance!.Controller!.IsWatchingOthers)
                return;
        }

        Assert.Fail("The player began every game.");
    }

    /// <summary>
    /// The toggle isn't on the label itself, so it is sought among the children of the label's
    /// parent.
    /// </summary>
    private static Toggle ToggleOf(string text) =>
        SceneQuery.WithText(LanguageManager.GetLocalized(text))!.Parent!.GetInChildren<Toggle>()!;
}
