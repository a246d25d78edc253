namespace Client.Tests.Game;

public sealed class InterruptionTests : GameTest
{
    private const string Duel = "Sinbad,Medusa,Sarpedon,1";

    [Fact]
    public void Leaving_while_the_computer_thinks()
    {
        StartAt(Duel, CanEndTurn);
        Controller.AiHelper.WaitsForSearch = false;
        ScriptedInput.Click(Buttons.ConfirmButton.Object);
        Until(() => Controller.AiHelper.AiThreadRunning);

        LeaveAndComeBack();
    }

    [Fact]
    public void Leaving_while_a_card_flies()
    {
        StartAt(Duel, game => Asks<StartManeuverEAD>(game));
        ScriptedInput.Click(Buttons.ManeuverButton.Object);
        Until(() => Hand.IsAnimating && !Controller.IsAtRest);

        LeaveAndComeBack();
    }

    [Fact]
    public void Leaving_while_the_banner_of_the_turn_closes()
    {
        Continue(Duel, game => Asks<StartYourTurnEAD>(game));
        Until(() => Controller.currentState is StartYourTurnState, 60);

        LeaveAndComeBack(meanwhile: Views.YourTurnWindow.Close);
    }

    [Fact]
    public void Leaving_while_a_fight_is_put_away()
    {
        StartAt(Duel, game => Asks<FinishFightEAD>(game));
        ScriptedInput.Click(Buttons.ConfirmButton.Object);
        Until(() => Views.FightPhaseWindowController.IsAnimating);
        EngineHost.Step(20);

        LeaveAndComeBack();
    }

    /// <summary>A fight that was left in its middle goes on by itself when the replay is over.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_has_come_back_into_a_fight_may_look_at_the_board_and_leave_again_while_it_runs_on(bool skipsReplay)
    {
        Continue(Duel, game => game.GetFirstExpected() is RevealCardsUsedToFightEAD);
        EngineHost.Step(60);
        if (skipsReplay)
            ScriptedInput.Click(Buttons.ConfirmButton.Object);
        Until(() => !Controller.ProceedingReplay, 120);
        EngineHost.Step(60);
        Assert.NotEqual(ConfirmButtonType.Replay, Buttons.ConfirmIcon);

        MenuWay.Click("View board");
        Assert.Equal((ViewState.CLOSED, ViewState.OPENED), (Views.FightPhaseWindowController.State, Views.MaximizeOtherWindow.State));
        Assert.False(Controller.IsWaitingForPlayer);

        LeaveAndComeBack();
    }

    [Theory]
    [InlineData(typeof(ReplayState))]
    [InlineData(typeof(AIOrNotLocalState))]
    public void Replay_and_computer_wait_behind_the_pause_menu_and_its_windows(Type watching)
    {
        Continue(Duel, game => game.Timeline.DoneActions.Count > 100 && CanEndTurn(game));
        if (watching == typeof(AIOrNotLocalState))
        {
            Confirm();
            ScriptedInput.Click(Buttons.ConfirmButton.Object);
        }

        Until(() => watching.IsInstanceOfType(Controller.currentState));
        PauseMenuControler.Show();
        var paused = Controller.ModelVersion;
        EngineHost.Step(600);
        ScriptedInput.Click(PauseMenuWindow.Instance!.settingsButton.Object);
        EngineHost.Step(600);
        Assert.Equal(paused, Controller.ModelVersion);

        ScriptedInput.Click(Views.MenuWindowsGameplayNavigator.settingsWindow!.backButton!.Object);
        EngineHost.Step(60);
        ScriptedInput.Click(PauseMenuWindow.Instance.CancelButton!.Object);
        Settle();
        Assert.NotEqual(paused, Controller.ModelVersion);
    }

    /// <summary>It may be the last one: who leaves from the menu would never see its end, and would have nothing to continue.</summary>
    [Fact]
    public void A_fight_that_runs_on_by_itself_waits_behind_the_pause_menu()
    {
        Continue(Duel, game => game.GetFirstExpected() is RevealCardsUsedToFightEAD);
        ScriptedInput.Click(Buttons.ConfirmButton.Object);
        Until(() => !Controller.ProceedingReplay && Model.Timeline.GetLastPerformedAction() is RevealCardsUsedToFightPAD, 60);

        ScriptedInput.Key(Key.Escape);
        var paused = Controller.ModelVersion;
        EngineHost.Step(600);
        Assert.Equal(paused, Controller.ModelVersion);

        MenuWay.Click("PauseResume");
        Settle();
        Assert.NotEqual(paused, Controller.ModelVersion);
    }

    [Fact]
    public void A_computer_that_fails_again_and_again_is_taken_back_and_plays_on()
    {
        ExpectFault("AI nie potrafi");
        StartAt(Duel, CanEndTurn);
        ScriptedInput.Click(Buttons.ConfirmButton.Object);
        Until(() => Controller.currentState is AIOrNotLocalState { AIMoveRequested: true });
        var wasTakenBack = false;
        Controller.AiHelper.OnUndoGameModelToLegalAIStateRequested += () => wasTakenBack = true;

        // Asked for a player who has nothing to answer, it finds no move.
        Until(() =>
        {
            if (wasTakenBack)
                return true;
            Controller.AiHelper.CancelCalculation();
            Controller.AiHelper.RequestMoveInfoForPlayer(Person);
            return false;
        });

        Settle();
        Assert.True(Controller.IsWaitingForPlayer);
    }

    [Theory]
    [InlineData(1024, 768)]
    [InlineData(2560, 1080)]
    public void A_fight_fits_the_window_again_when_that_is_resized(int width, int height)
    {
        // With an empty deck he might be asked whether he means it.
        StartAt(Duel, game => Asks<SelectCardForDefenceEAD>(game, defence => defence.Cards.Count > 0) && IsShotFromAfar(game)
            && game.Players[Person].Deck.CardsOnDrawPile.Count > 3);
        var card = Model.GenerateExpectedActionsList(Person).OfType<SelectCardForDefenceEAD>().Single().Cards[0];
        var window = Views.FightPhaseWindowController;
        var fight = Model.CurrentFightInfo!;
        ClickCard(card);

        Screen.Set(width, height, ScreenMode.Windowed);
        Settle();

        var place = Corners(window.LeftFightLabel.CardContainer);
        var laid = Corners(Hand.PlayedCard!.CardView.Rect!);
        Assert.All(place.Zip(laid), corner => Assert.InRange(Vector3.Distance(corner.First, corner.Second), 0, 2));
        foreach (var side in new[] { fight.Attacker!, fight.Defender! })
        {
            var figure = Views.CameraController.MainCamera.ToScreen(Views.BoardController.GetFighter(side.FighterID)!.Place.Position);
            Assert.True(window.Stage.Room.Contains(new(figure.X, figure.Y)), $"{figure} is outside {window.Stage.Room}");
        }

        Confirm();
        Assert.Equal(card, fight.Defender!.SelectedCardID);
    }

    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(1280, 720)]
    public void Whatever_closes_during_a_fight_gives_its_stage_back(int width, int height)
    {
        Restart(width, height);
        StartAt(Duel, game => Asks<SelectCardForDefenceEAD>(game, defence => defence.Cards.Count > 0));
        var (camera, fight) = (Views.CameraController, Views.FightPhaseWindowController);
        var stage = (camera.Place.Position, camera.MainCamera.FieldOfView);
        Click(Views.UpperMenuPanel.Object.GetInChildren<HeroInfoIconElement>()!.Object);
        Assert.Equal(ViewState.OPENED, Views.InfoAboutHeroWindow.State);
        ScriptedInput.Key(Key.Escape);
        AssertStage("a deck");

        Click(Views.UpperMenuPanel.Object.GetInChildren<HeroInfoIconElement>()!.Object);
        Click(Views.InfoAboutHeroWindow.view!.closeButton!.Object);
        AssertStage("a deck with a cross");

        ScriptedInput.Key(Key.Escape);
        EngineHost.Step(60);
        ScriptedInput.Click(PauseMenuWindow.Instance!.CancelButton!.Object);
        AssertStage("the menu");

        Click(fight.Object.Child("Content")!.GetInChildren<Button>()!.Object);
        Assert.NotEqual(stage.Position, camera.Place.Position);
        Click(Views.MaximizeOtherWindow.Object.GetInChildren<Button>()!.Object);
        AssertStage("the board");

        Screen.Set(1800, 760, ScreenMode.Windowed);
        Settle();
        Screen.Set(width, height, ScreenMode.Windowed);
        AssertStage("another size");

        void AssertStage(string seen)
        {
            Settle();
            Assert.Equal(ViewState.OPENED, fight.State);
            Assert.True(stage == (camera.Place.Position, camera.MainCamera.FieldOfView),
                $"After {seen}: {camera.Place.Position}, not {stage.Position}");
        }
    }

    [Theory]
    [InlineData("MoveFog", "InvisibleMan,Alice,Soho,1")]
    [InlineData("DiscardCardsToIncreaseFightValue", "Dracula,Alice,Soho,1")]
    public void A_question_that_comes_beneath_a_wait_has_the_gamepads_focus_when_that_has_gone(string question, string game)
    {
        Watch(QuestionScene.Find(question, game));
        ScriptedInput.Pad(PadButton.LeftStick);
        Until(() => Model.GenerateExpectedActionsList(Person).Exists(action => action.GetType().Name == question + "EAD"), 60);
        LoadingPopUpWindow_core.Instance.Show();
        Settle();
        LoadingPopUpWindow_core.Instance.Close();
        Settle();
        Assert.True(Views.GamepadSelectableController.IsFocusedOnMap()
            || OrvaneInputManager.Instance.CurrentSelectedComponent is SelectableCard);
    }

    private static bool IsShotFromAfar(GameModel game) =>
        !game.GetNeighboursOf(game.GetFighterOfId(game.CurrentFightInfo!.Attacker!.FighterID)!.PlacesOnBoard[0])
            .Exists(space => space.fighterId == game.CurrentFightInfo.Defender!.FighterID);

    private static Vector3[] Corners(Rectangle rectangle)
    {
        var corners = new Vector3[4];
        rectangle.Corners(corners);
        return corners;
    }

    /// <summary>The game stands still from the moment it is left, is saved like that, and can be played on.</summary>
    private static void LeaveAndComeBack(Action? meanwhile = null)
    {
        var game = Model;
        PressInPauseMenu("Exit to main menu");
        var left = StateText.Of(game);
        meanwhile?.Invoke();
        Until(() => GameplayHelper.Instance is null && !SceneLoader_core.Instance.IsSceneLoading);
        EngineHost.Step(120);

        Assert.Equal(left, StateText.Of(game));
        Assert.Equal(left, StateText.Of(SavedGamesManager_core.Instance.GetLastLocalSavedGameModel()!));
        MenuWay.Continue();
        Until(() => GameplayHelper.Instance?.Controller is { currentState: not null });
        Settle();
        Assert.Null(new ScreenCheck(Model, Views, Person).FindDifference());
    }
}
