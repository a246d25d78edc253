namespace Client.Tests.Game;

/// <summary>Ways through a game on which something once stayed behind on the screen, or was missing there.</summary>
public sealed class NothingLeftOverTests : GameTest
{
    private static FightPhaseWindowController Fight => Views.FightPhaseWindowController;

    private static (ViewState, ViewState, bool) Windows =>
        (Fight.State, Views.MaximizeOtherWindow.State, Views.HeroesPanelController.IsVisible);

    /// <summary>Robin Hood moves when his fight is as good as over, so it doesn't wait behind a bar.</summary>
    [Fact]
    public void Back_from_a_fights_result_shows_the_board_as_it_was()
    {
        StartAt("RobinHood,Medusa,Sherwood,1", game => game.CurrentFightInfo is { WinnerID: Person } && Asks<MoveFighterEAD>(game)
            && ActionHelper.IsActionFromSpecialAbility(game.GetFirstExpected(), PlayerCharacterType.RobinHoodPlayer));
        var before = Windows;

        Confirm();
        Assert.Equal(ViewState.OPENED, Fight.State);
        Back();

        Assert.IsType<MovementState>(Controller.currentState);
        Assert.Equal(before, Windows);
    }

    [Fact]
    public void Back_from_a_fights_result_to_a_question_lights_the_phase_of_that_question()
    {
        StartAt("RobinHood,Medusa,Sherwood,1", game => game.CurrentFightInfo is { WinnerID: Person } && Asks<MoveFighterEAD>(game)
            && ActionHelper.IsActionFromSpecialAbility(game.GetFirstExpected(), PlayerCharacterType.RobinHoodPlayer));
        var before = Lit();
        Confirm();
        Assert.NotEqual(before, Lit());
        Back();
        Assert.Equal(before, Lit());

        static List<bool> Lit() => [.. Views.UpperTooltipsController.FightTooltipController.FightTooltipElementControllersList
            .Select(phase => phase.IsHighlighted)];
    }

    [Fact]
    public void The_fight_that_ends_the_game_shows_its_result_before_the_final_screen()
    {
        Continue("Sinbad,Medusa,Sarpedon,1", game => game is { CurrentFightInfo.WinnerID: >= 0 } && game.GetFirstExpected() is EndGameEAD);
        Settle();
        Assert.Contains(GameplayHelper.Instance!.HintHelper.GetLocalizedMessageForShowFightSummaryWinner(), SceneQuery.TextsOnScreen());
        Assert.NotEqual(ViewState.OPENED, Views.FinalScreenWindow.State);

        Click(SceneQuery.WithText(LanguageManager.GetLocalized("LKey_Continue"))!.Parent!);

        Assert.Equal((ViewState.CLOSED, ViewState.OPENED), (Fight.State, Views.FinalScreenWindow.State));
    }

    [Fact]
    public void Escape_leaves_a_question_open_and_who_skips_it_is_told_who_he_stays()
    {
        StartAt("JekyllHyde,Alice,Soho,1", game => Asks<SelectJekyllAndHydePersonalityEAD>(game));
        var window = Views.GetControllerOfType<JekyllAndHydePersonalitySelectionWindow>()!;

        ScriptedInput.Key(Key.Escape);
        EngineHost.Step(60);
        Assert.True(PauseMenuWindow.Instance!.IsVisbile);
        ScriptedInput.Key(Key.Escape);
        EngineHost.Step(60);
        Assert.Equal((false, ViewState.OPENED), (PauseMenuWindow.Instance.IsVisbile, window.State));

        Click(Buttons.SkipButton.Object);
        EngineHost.Step(300);
        var personality = GameplayHelper.Instance!.GetJekyllAndHydePersonality(Model.Players[Person]);
        Assert.Contains($"You stay {LanguageManager.GetLocalized($"LKey_HeroName_{personality}")}.", SceneQuery.TextsOnScreen());
    }

    [Theory]
    [InlineData("RobinHood,Medusa,Sherwood,1", typeof(RespawnSidekickEAD))]
    [InlineData("InvisibleMan,Alice,Soho,1", typeof(TeleportToFogEAD))]
    public void A_screen_that_is_built_during_a_question_in_anothers_turn_holds_the_hand(string game, Type question)
    {
        StartAt(game, model => model.TurnOwnerPlayerId != Person && model.Players[Person].cardInHand.Count > 0
            && model.GenerateExpectedActionsList(Person).Exists(action => action.GetType() == question));

        ChangeLanguage(Language.Russian);
        Settle();

        Assert.Null(new ScreenCheck(Model, Views, Person).FindDifference());
        Assert.Equal(Model.Players[Person].cardInHand.ToHashSet(), Hand.CardsScroll!.GetAllCardIDs().ToHashSet());
    }

    [Fact]
    public void Start_again_leads_to_the_chapter_of_the_tutorial_in_which_the_player_is()
    {
        GameplayScene.NewGame(TutorialController.GetTutorialNewGameData(0, 1)!);
        Open(GameplayScene.Name);
        Until(() => GameplayHelper.Instance?.Controller?.TutorialController is not null);
        var before = Model;
        before.UpdateTutorialData(0, 3);

        PressInPauseMenu("PauseStartAgain");
        MenuWay.Press("Buttons/Confirm");
        Until(() => GameModel.Instance is { } next && next != before && GameplayHelper.Instance is not null);

        Assert.Equal(3, GameModel.Instance!.TutorialData!.Chapter);
    }
}
