namespace Client.Tests.Game;

public sealed class NothingLostTests : GameTest
{
    private const string Duel = "Sinbad,Medusa,Sarpedon,1";

    private static string State => StateText.Of(Model);
    private static string Saved => StateText.Of(SavedGamesManager_core.Instance.GetLastLocalSavedGameModel()!);
    private static MenuWindowsGameplayNavigator Pages => Views.MenuWindowsGameplayNavigator;

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_closes_the_program_keeps_the_steps_that_he_could_take_back(bool byMenu)
    {
        StartAt(Duel, game => Asks<SelectCardToBoostManeuverEAD>(game));
        ClickCard(Model.Players[Person].cardInHand[0]);
        Confirm();
        Assert.NotEqual(State, Saved);

        EndProgram(byMenu);

        Assert.Equal(State, Saved);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_closes_the_program_during_a_replay_keeps_the_whole_game(bool byMenu)
    {
        var left = Continue(Duel, game => game.Timeline.DoneActions.Count > 100 && Asks<StartManeuverEAD>(game));
        Assert.True(Controller.ProceedingReplay);

        EndProgram(byMenu);

        Assert.Equal(left, Saved);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_closes_the_window_while_nothing_can_be_saved_is_asked_once_and_may_stay(bool duringReplay)
    {
        ExpectFault("can't be saved");
        var left = Continue(Duel, game => game.Timeline.DoneActions.Count > 100 && Asks<StartManeuverEAD>(game));
        EngineHost.Step(60);
        if (!duringReplay)
        {
            Confirm();
            Click(Buttons.ManeuverButton.Object);
        }

        var hasEnded = false;
        App.Quitting += () => hasEnded = true;
        var folder = SpoilDataFolder();
        Assert.Equal(duringReplay, Controller.ProceedingReplay);
        PopUpWindowWithMessage_core.Tell("LKey_Autosave Failed");
        EngineHost.Step(60);

        CloseWindow();
        CloseWindow();
        Assert.Contains("can’t be saved now", SceneQuery.TextsOnScreen());
        ScriptedInput.Click(SceneQuery.Find("Buttons/Cancel")!);
        EngineHost.Step(60);
        Assert.Contains("could not be saved", SceneQuery.TextsOnScreen());
        ScriptedInput.Click(SceneQuery.Find("Buttons/Confirm")!);
        Settle();
        Assert.Equal((false, false), (hasEnded, PopUpWindow.IsAnyPopupInstanceVisible()));
        if (duringReplay)
            Assert.Equal(left, State);

        CloseWindow();
        App.DataFolder = folder; // there is room again
        CloseWindow();
        Assert.Equal((true, State), (hasEnded, Saved));

        static void CloseWindow()
        {
            MainThread.Post(App.Close);
            EngineHost.Step(60);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_leaves_for_the_menu_while_nothing_can_be_saved_is_asked_before(bool leaves)
    {
        ExpectFault("can't be saved");
        StartAt(Duel, game => Asks<StartManeuverEAD>(game));
        Click(Buttons.ManeuverButton.Object);
        SpoilDataFolder();

        PressEscape();
        ScriptedInput.Click(PauseMenuWindow.Instance!.mainMenuButton.Object);
        EngineHost.Step(60);
        Assert.Contains("can’t be saved now", SceneQuery.TextsOnScreen());
        ScriptedInput.Click(SceneQuery.Find(leaves ? "Buttons/Confirm" : "Buttons/Cancel")!);
        EngineHost.Step(300);

        Assert.Equal(leaves ? MenuScene.Name : GameplayScene.Name, Scenes.Current);
        Assert.Equal(!leaves, PauseMenuWindow.Instance is { IsVisbile: true });
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Escape_answers_a_message_wherever_it_lies(bool liesOverSettings)
    {
        StartAt(Duel, game => Asks<StartManeuverEAD>(game));
        if (liesOverSettings)
            Pages.Show(WindowToLoad.Settings);
        var heard = new List<string>();
        PopUpWindowWithMessage.Instance.Show("The line is gone.", closeHandler: () => heard.Add("closed"));
        PopUpWindowWithMessage.Instance.Show("Leave?", yes => heard.Add($"{yes}"));

        PressEscape();
        PressEscape();

        Assert.Equal(["closed", "False"], heard);
        Assert.Equal((false, liesOverSettings), (PopUpWindow.IsAnyPopupInstanceVisible(), Pages.currentlyOpenedWindow is not null));
    }

    [Fact]
    public void A_page_over_the_game_keeps_all_clicks_from_it()
    {
        StartAt(Duel, game => Asks<StartManeuverEAD>(game));
        Pages.Show(WindowToLoad.Settings);
        EngineHost.Step(60);

        List<Control> reached = [];
        Objects.FindAll(reached);
        reached.RemoveAll(control => !SceneQuery.CanClick(control.Object));

        Assert.NotEmpty(reached);
        Assert.All(reached, control => Assert.True(control.Object.IsWithin(Pages.Object), SceneQuery.PathOf(control.Object)));
    }

    [Fact]
    public void The_way_back_from_a_page_of_the_pause_menu_leads_through_that_menu()
    {
        StartAt(Duel, game => Asks<StartManeuverEAD>(game));
        PressEscape();
        ScriptedInput.Click(PauseMenuWindow.Instance!.settingsButton.Object);
        foreach (var (isMenuOpen, isPageOpen) in new[] { (false, true), (true, false), (false, false) })
        {
            EngineHost.Step(60);
            Assert.Equal((isMenuOpen, isPageOpen), (PauseMenuWindow.Instance.IsVisbile, Pages.currentlyOpenedWindow is not null));
            PressEscape();
        }
    }

    [Theory]
    [InlineData(Key.Escape, Key.Escape)]
    [InlineData(Key.Backspace, Key.M)]
    public void A_hurried_second_key_does_nothing_to_the_game_while_one_page_gives_way_to_another(Key back, Key next)
    {
        StartAt(Duel, game => Asks<StartManeuverEAD>(game));
        Pages.Show(WindowToLoad.Settings);
        EngineHost.Step(60);
        foreach (var page in new[] { Pages.selectLanguageWindow, Pages.resolutionSettingsWindow })
        {
            Pages.switchToWindow(page, Pages.settingsWindow);
            EngineHost.Step(60);
            ScriptedInput.Key(back);
            EngineHost.Step(3);
            ScriptedInput.Key(next);
            EngineHost.Step(60);
            Assert.Same(Pages.settingsWindow, Pages.currentlyOpenedWindow);
            Assert.Equal((false, true), (PopUpWindow.IsAnyPopupInstanceVisible(), Asks<StartManeuverEAD>(Model)));
        }
    }

    [Fact]
    public void The_duel_after_the_tutorial_which_is_never_saved_is_left_only_when_the_player_agrees()
    {
        var setUp = TutorialController.GetTutorialNewGameData(0, 4)!;
        setUp.TutorialData!.TutorialMode = TutorialMode.Disabled;
        GameplayScene.NewGame(setUp);
        Open(GameplayScene.Name);
        Until(() => GameplayHelper.Instance?.Controller is { IsWaitingForPlayer: true }, 60);

        PressEscape();
        Leave("Cancel");
        EngineHost.Step(60);
        Assert.False(Controller.IsLeaving);
        Leave("Confirm");
        Until(() => Scenes.Current == MenuScene.Name);

        static void Leave(string answer)
        {
            ScriptedInput.Click(PauseMenuWindow.Instance!.mainMenuButton.Object);
            Until(() => SceneQuery.TextsOnScreen().Contains("Your progress in this game will be lost."));
            EngineHost.Step(60);
            ScriptedInput.Click(SceneQuery.Find($"Buttons/{answer}")!);
        }
    }

    /// <summary>The player does it in the menu; a system that shuts down doesn't ask him.</summary>
    private static void EndProgram(bool byMenu)
    {
        var hasEnded = false;
        App.Quitting += () => hasEnded = true;
        if (byMenu)
        {
            PressInPauseMenu("Exit");
            MenuWay.Press("Buttons/Confirm");
        }
        else
        {
            App.Quit();
            EngineHost.Step();
        }

        Assert.True(hasEnded);
    }

    private static void PressEscape()
    {
        EngineHost.Step(60);
        ScriptedInput.Key(Key.Escape);
        EngineHost.Step(60);
    }
}
