/*
 * Leaves matches at chosen moments, continues them and checks what the replay shows, how it can be
 * skipped and where it ends. A test gives Continue or StartAt a set-up string and a predicate on
 * the game model that picks the moment. What Continue returns is kept as the text of the game as
 * it was left, and State gives the text of the live model to compare with it. The last tests turn
 * to leaving the game and to saves that fail.
 */
namespace Client.Tests.Game;

public sealed class ResumeTests : GameTest
{
    private const string Game = "Sinbad,Medusa,Sarpedon,1";

    /// <summary>
    /// Computed anew at each read, so a comparison with a kept text tells whether the model has
    /// changed in between.
    /// </summary>
    private static string State => StateText.Of(Model);
    private static string Banner => LanguageManager.GetLocalized("LKey_Replay Banner");

    /// <summary>
    /// Zero skips at once, 2 skips after 120 frames, and null lets the replay run to its end by
    /// itself.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    [InlineData(null)]
    public void A_replay_ends_where_the_game_was_left_whenever_it_is_skipped(int? skippedAfterSeconds)
    {
        var left = Continue(Game, game => TurnsOf(game) > 6 && Asks<SelectCardForDefenceEAD>(game, defence => defence.Cards.Count > 0));
        Assert.IsType<ReplayState>(Controller.currentState);
        // The replay has to begin at an earlier state. Without this check the comparison at the
        // end would also hold if nothing had been replayed.
        Assert.NotEqual(left, State);
        Assert.Contains(Banner, SceneQuery.TextsOnScreen());

        if (skippedAfterSeconds is { } seconds)
        {
            EngineHost.Step(60 * seconds);
            // The replay must still run here, or Confirm would act on the defence question instead
            // of skipping.
            Assert.True(Controller.ProceedingReplay);
            Confirm();
        }

        Settle();
        Assert.Equal(left, State);
        Assert.DoesNotContain(Banner, SceneQuery.TextsOnScreen());
        Assert.IsType<SelectCardForDefenseFightState>(Controller.currentState);
        Assert.Equal(ViewState.OPENED, Views.FightPhaseWindowController.State);
        // Compared as sets, because only the cards matter here and not their order in the row.
        Assert.Equal(Model.Players[Person].cardInHand.ToHashSet(), Hand.CardsScroll!.GetAllCardIDs().ToHashSet());
    }

    [Fact]
    public void In_a_replay_nothing_is_said_of_the_players_own_draw_while_the_opponent_acts()
    {
        Continue(Game, game => game.GetFirstExpected() is StartActionEAD { OwnerPlayerId: Person } && HaveBothManeuvered(game));
        // The hint has to be seen first. Only then does its absence further down mean that it has
        // gone, and not that it never came.
        Until(() => Views.UpperTooltipsController.ShownText == "You draw 1 card.");

        // Waits for the opponent's maneuver to reach the model, then gives the hints 30 frames to
        // follow.
        Until(() => Model.Timeline.DoneActions.Any(step => step.PAD is StartManeuverPAD { OwnerPlayerId: not Person }));
        EngineHost.Step(30);

        // If the replay were over, the missing hint would prove nothing about replays.
        Assert.True(Controller.ProceedingReplay);
        Assert.DoesNotContain("You draw", SceneQuery.TextsOnScreen());

        // The person first, and so early that the replay shows both.
        static bool HaveBothManeuvered(GameModel game) => TurnsOf(game) < 5
            && game.Timeline.DoneActions.Select(step => step.PAD).OfType<StartManeuverPAD>().Select(pad => pad.OwnerPlayerId).Distinct()
                .ToList() is [Person, _];
    }

    /// <summary>Who vanishes ends his turn early: the actions that he gives up are in the past, and nobody has answered them.</summary>
    [Fact]
    public void After_a_replay_the_same_steps_are_the_players_choices_as_before()
    {
        // A step whose PAD is null was expected but never performed. One must be among the last
        // 100 steps, so that the replay has to get past it.
        var left = Continue("InvisibleMan,Alice,Soho,1", game => Asks<ConfirmEndTurnEAD>(game)
            && game.Timeline.DoneActions.TakeLast(100).Any(step => step.PAD is null));

        // This press may only end the replay. If it also answered the question about the end of
        // the turn, the state would differ from the one that was left.
        Confirm();

        Assert.Equal(left, State);
    }

    [Fact]
    public void A_click_on_Skip_that_comes_when_the_replay_is_over_confirms_nothing()
    {
        var left = Continue(Game, game => Asks<ConfirmEndTurnEAD>(game));
        // The pointer rests on the button beforehand, so that the click can come shortly after the
        // button has changed its meaning.
        ScriptedInput.MoveTo(Buttons.ConfirmButton.Object);
        Until(() => Buttons.ConfirmIcon != ConfirmButtonType.Replay && Buttons.ConfirmButton.CustomInteractable);
        // Six frames after the button has stopped offering the skip, a click is still taken as
        // meant for the replay and must change nothing.
        EngineHost.Step(6);
        ScriptedInput.Click();
        EngineHost.Step(60);
        Assert.Equal(left, State);
        // The same click 60 frames later has to count. This shows that the first one was ignored
        // for its timing and not because the button is dead.
        ScriptedInput.Click();
        EngineHost.Step(60);
        Assert.NotEqual(left, State);
    }

    [Fact]
    public void A_tap_of_the_gamepad_skips_a_replay_also_while_that_shows_the_end_of_a_turn()
    {
        // HasDiscardedAtEnd walks back from the newest step to the person's last ConfirmEndTurnPAD
        // and looks at the one before it. A discard, the confirmation and then the opponent's
        // steps give true.
        var left = Continue("Alice,Medusa,KingArthur,Beowulf,Marmoreal,1", game => Asks<StartManeuverEAD>(game) && HasDiscardedAtEnd(game));
        ScriptedInput.Pad(PadButton.LeftStick);
        Until(() => GameplayHelper.Instance!.Expects<ConfirmEndTurnEAD>(), 120); // a turn may have two fights
        // The model now expects the end of a turn, but only as part of the replay. The tap has to
        // skip and must not be taken as an answer.
        Assert.True(Controller.ProceedingReplay);

        ScriptedInput.Pad(PadButton.X);
        EngineHost.Step(60);
        Assert.False(Controller.ProceedingReplay);
        Assert.Equal(left, State);

        // Otherwise the turn is over before anybody sees its end.
        static bool HasDiscardedAtEnd(GameModel game) => game.Timeline.DoneActions.Select(step => step.PAD).Reverse()
            .SkipWhile(pad => pad is not ConfirmEndTurnPAD { OwnerPlayerId: Person }).Skip(1).FirstOrDefault() is SelectCardToDiscardPAD;
    }

    [Fact]
    public void A_replay_that_cannot_be_started_loads_the_game_again()
    {
        StartAt(Game, game => TurnsOf(game) > 6 && Asks<SelectCardForDefenceEAD>(game));
        ExpectFault("Błąd przy odtwarzaniu powtórki");
        // The game waits for a defence, so a model without its current fight can't start the
        // replay. The expected fault is announced before that happens.
        Model.CurrentFightInfo = null;

        Controller.PlayReplay();

        Assert.True(GameplayController.ReloadedWithError);
    }

    [Fact]
    public void Leaving_in_the_middle_of_a_replay_saves_the_whole_game()
    {
        var left = Continue(Game, game => TurnsOf(game) > 4 && Asks<StartManeuverEAD>(game));
        Assert.True(Controller.ProceedingReplay);

        PressInPauseMenu("Exit to main menu");
        // The save is read only when the game scene has gone, since leaving is what writes it.
        Until(() => GameplayHelper.Instance is null);

        // In mid-replay the model stands at an earlier step. The save must hold the game up to
        // where it was left, not up to what was shown.
        Assert.Equal(left, StateText.Of(SavedGamesManager_core.Instance.GetLastLocalSavedGameModel()!));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_menu_tells_when_the_save_on_leaving_has_failed(bool fails)
    {
        StartAt(Game, game => Asks<StartManeuverEAD>(game));
        if (fails)
        {
            ExpectFault("can't be saved");
            SpoilDataFolder();
        }

        Controller.ExitToMenuOrLobby();
        // The order matters: first the scene change, then the end of the file work, then 40 frames
        // in which the message can appear. Looking earlier could miss a failure.
        Until(() => GameplayHelper.Instance is null && !SceneLoader_core.Instance.IsSceneLoading);
        DataFiles.Wait();
        EngineHost.Step(40);

        Assert.Equal(fails, SceneQuery.TextsOnScreen().Contains(LanguageManager.GetLocalized("LKey_Last Save Failed")));
    }

    [Fact]
    public void A_save_that_fails_is_told_once_a_turn_and_only_its_own_button_closes_the_message()
    {
        ExpectFault("can't be saved");
        // In Bigfoot's turn nobody has to do more than to defend himself.
        StartAt("Sinbad,Bigfoot,Sarpedon,1", game => Asks<StartManeuverEAD>(game));
        // Spoiled only after the start, so that the first maneuver is what meets the failure.
        SpoilDataFolder();

        Maneuver();
        Assert.True(IsTold());
        // A click elsewhere and three keys are tried one after the other, and the message has to
        // outlast them all.
        ScriptedInput.MoveTo(new Vector2(30, 700));
        ScriptedInput.Click();
        ScriptedInput.Key(Key.Escape);
        ScriptedInput.Key(Key.Space);
        ScriptedInput.Key(Key.Backspace);
        EngineHost.Step(60);
        Assert.True(IsTold());
        Read();

        // The second maneuver falls in the same turn, so its failed save must stay unmentioned.
        Confirm();
        Maneuver();
        Assert.False(IsTold());

        // The loop plays on for at most 12 answers. It ends when the message comes or when the
        // person may maneuver again at least two turn starts later, one being the opponent's. In
        // the latter case one more maneuver gives the save its chance to fail.
        var turn = TurnsOf(Model);
        // A save that takes long fails in the next turn.
        for (var i = 0; i < 12 && !IsTold() && (TurnsOf(Model) < turn + 2 || !Asks<StartManeuverEAD>(Model)); i++)
            GoOn(Asks<SelectCardForDefenceEAD>(Model) ? Buttons.SkipButton : Buttons.ConfirmButton);
        if (!IsTold())
            Maneuver();
        Assert.True(IsTold());

        static void Maneuver() => GoOn(Buttons.ManeuverButton);

        // Behind the message the game stands still.
        static void GoOn(Button button)
        {
            ScriptedInput.Click(button.Object);
            // Two frames let the click take effect. Otherwise the wait below could be satisfied by
            // the state before it.
            EngineHost.Step(2);
            Until(() => IsTold() || (Controller.IsWaitingForPlayer && !Hand.IsAnimating), 120);
            // The result of the save is known only when the file work is done. The 60 frames after
            // it let the message appear.
            DataFiles.Wait();
            EngineHost.Step(60);
        }

        static bool IsTold() => SceneQuery.TextsOnScreen().Contains(LanguageManager.GetLocalized("LKey_Autosave Failed"));

        static void Read()
        {
            ScriptedInput.Click(SceneQuery.Find("Buttons/Confirm")!);
            Settle();
        }
    }

    /// <summary>
    /// Counts the turn starts that are already done, so a turn whose start is still expected isn't
    /// included.
    /// </summary>
    private static int TurnsOf(GameModel game) => game.Timeline.GetDoneTimelineElementOfExpectedType<StartYourTurnEAD>(-1).Count;
}
