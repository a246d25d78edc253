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
        Click("PauseSettings");
        Assert.DoesNotContain("Beta content", SceneQuery.TextsOnScreen());
        PutDraculaInBeta();
        Click("PauseSettings");
        var wanted = switches.Select(row => !row.Read()).ToList();
        foreach (var (text, _) in switches)
            ScriptedInput.Click(ToggleOf(text).Object);
        OpenMenu();
        Click("PauseSettings");

        Assert.Equal(wanted, switches.Select(row => row.Read()));
        Assert.Equal(wanted, switches.Select(row => ToggleOf(row.Text).IsOn));
        Assert.Equal(2, App.Sync);
    }

    [Fact]
    public void The_picture_quality_is_chosen_and_left_to_the_machine_again()
    {
        Click("PauseSettings");
        var row = Find("Picture Quality").GetInChildren<Dropdown>()!;
        Assert.Equal(0, row.Value);
        row.Value = (int)QualitySetting_core.LOW;
        OpenMenu();
        Click("PauseSettings");
        Assert.Equal((Quality.Low, "Low"), (App.Quality, Find("Picture Quality").GetInChildren<Dropdown>()!.Caption!.Text));
        Find("Picture Quality").GetInChildren<Dropdown>()!.Value = 0;
        Assert.False(App.IsQualityChosen);
    }

    [Fact]
    public void The_list_of_screen_modes_and_the_box_agree_and_only_a_change_can_be_applied()
    {
        Click("PauseSettings");
        ScriptedInput.Click(SceneQuery.WithText($"{Screen.Width}x{Screen.Height}")!.Parent!);
        Rest();
        var (modes, box) = (Find("Modes").Get<Dropdown>()!, Window!.Object.GetInChildren<Toggle>()!);
        var before = modes.Value;
        Assert.False(Window.confirmButton!.CustomInteractable);

        ScriptedInput.Click(box.Object);
        Assert.NotEqual(before, modes.Value);
        Assert.True(Window.confirmButton.CustomInteractable);
        modes.Value = before;
        Assert.False(Window.confirmButton.CustomInteractable);

        ScriptedInput.Click(box.Object);
        Click("Apply");
        Assert.Equal(box.IsOn ? ScreenMode.Windowed : ScreenMode.Borderless, Screen.Mode);
    }

    [Fact]
    public void Skipped_animations_hurry_the_computer_and_never_the_player()
    {
        Settings.SkipOppnentsAnimations = true;
        OpenGameThatTheComputerBegins();
        EngineHost.Step();
        Assert.True(Time.Speed > 1);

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
        Objects.First<AnimationsController>()!.MoveCameraToSpaces([0], () => hasNoWayToGo = true);
        Assert.Equal(follows, !hasNoWayToGo);
    }

    private static void OpenGameThatTheComputerBegins()
    {
        for (var seed = 1; seed < 10; seed++)
        {
            Open($"game:Sinbad,Medusa,Sarpedon,{seed}");
            Until(() => GameplayHelper.Instance?.Controller?.currentState is not null, 60);
            if (GameplayHelper.Instance!.Controller!.IsWatchingOthers)
                return;
        }

        Assert.Fail("The player began every game.");
    }

    private static Toggle ToggleOf(string text) =>
        SceneQuery.WithText(LanguageManager.GetLocalized(text))!.Parent!.GetInChildren<Toggle>()!;
}
