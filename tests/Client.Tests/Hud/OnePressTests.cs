/*
 * Presses the main button, or clicks, at chosen moments and counts the answers or callbacks that
 * follow. The large theory takes its cases from More and QuestionScene.OfHeroes, begins a press in
 * one scene and lets the question of another appear under it. The remaining tests vary the pause
 * between presses, to tell a hurried press from one that was meant. Counts are taken before the
 * presses and compared afterwards, so the order of snapshot, press and pause matters throughout.
 */
namespace Client.Tests.Hud;

/// <summary>A press of the gamepad's main button gives one answer at most, and the one that was shown when it began.</summary>
public sealed class OnePressTests : HudTest
{
    /// <summary>Beside those that have a scene of their own.</summary>
    private static readonly (string Game, string Kinds)[] More =
    [
        (HudScenes.Two, "SelectStartPosition ConfirmAllStartChoices StartManeuver SelectFighterToStartMove MoveFighter "
            + "FinishCurrentFighterMove ConfirmCardToBoostManeuver SelectCardToBoostManeuver SelectFighterAsAttacker "
            + "SelectFighterAsDefender ConfirmAttackerAndDefenderSelection SelectCardForDefence FinishFight SelectFighterForScheme "
            + "ProceedScheme FinishScheme TakeCardsFomDiscard SelectCardToDiscard ConfirmEndTurn"),
        ("KingArthur,Beowulf,Sarpedon,1", "KingArthurProphecy PlaceCardFromDrawPileOnRevealed GetSpecificCardsFromDeckAndDiscard "
            + "RestlessSpiritsSelectSpace ConfirmAttackCardBoost"),
        ("Medusa,KingArthur,Sarpedon,1", "ConfirmSidekickPlacement"),
        ("InvisibleMan,Sinbad,Alice,Medusa,Soho,1", "ConfirmNewPosition TeleportToFog ConfirmTeleportToFog VanishTrigger SelectFogToMove "
            + "FinishCurrentFogMovement"),
        ("Bigfoot,SherlockHolmes,Sarpedon,1", "DiscardCardAndTakeDamageEqualToItsBoost"),
        ("SherlockHolmes,Dracula,Sarpedon,1", "SelectOpponentToDiscardCardOfYourChoice FinishMasterOfDisguiseCard"),
    ];

    private static GameplayController Controller => GameplayHelper.Instance!.Controller!;

    /// <summary>
    /// Gives a case for each word in a row of More, with that row's game. The words are split at
    /// single spaces, so a string that is continued on the next line has to end in one. The games
    /// of OfHeroes get their closing ",1" here.
    /// </summary>
    public static IEnumerable<object[]> Questions() =>
        More.SelectMany(row => row.Kinds.Split(' ').Select(kind => (object[])[kind, row.Game]))
            .Concat(QuestionScene.OfHeroes.Select(row => (object[])[row.Kind, $"{row.Game},1"]));

    [Theory, MemberData(nameof(Questions))]
    public void It_answers_only_the_question_in_which_it_began(string kind, string game)
    {
        var moment = QuestionScene.Find(kind, game);
        // Registered once and opened anew for each length, so that all four begin from the same
        // step.
        Scenes.Register("moment", () => StillGame.PlayOnFrom(moment));
        Open("turn");
        ScriptedInput.Pad(PadButton.LeftStick);
        // The lengths lie on both sides of the limits tested below: two are under half a second,
        // two over a whole one.
        foreach (var seconds in (ReadOnlySpan<float>)[0.05f, 0.3f, 1.2f, 2.5f])
        {
            // The button goes down in the first scene and stays down while the second opens, so
            // the question meets a button that is already held.
            ScriptedInput.Press(PadButton.X);
            EngineHost.Step(2);
            Open("moment");
            Until(() => Controller.IsWaitingForPlayer);
            var (state, steps, before) = (Controller.currentState, Game.Timeline.DoneActions.Count, OwnAnswers.Count);
            Pass(seconds);
            ScriptedInput.Release(PadButton.X);
            Pass(1);
            // Neither holding on nor letting go may have answered: the state and the number of
            // steps are those from before.
            Assert.Equal((state, steps), (Controller.currentState, Game.Timeline.DoneActions.Count));

            // Read before the fresh press, because an answer can change the buttons.
            var canSkip = Buttons.SkipButton.Object.ActiveInHierarchy;
            var canConfirm = Buttons.ConfirmButton.CustomInteractable;
            var needsHold = state is ConfirmEndTurnState;
            // A new press, made wholly within the question. Seconds become frames at 60 a second,
            // so 0.3 gives 18 and 1.2 gives 72.
            ScriptedInput.Pad(PadButton.X, (int)(seconds * 60));
            Pass(1);
            var answers = OwnAnswers.Skip(before).ToList();
            // Where both buttons are offered, 0.05 and 0.3 confirm while 1.2 and 2.5 skip. Without
            // a skip button each length confirms, except at the end of a turn, which takes a hold
            // of more than a second. In the remaining cases no step may be added.
            if (canSkip && seconds > 1)
                Assert.IsType<SkipPAD_Core>(Assert.Single(answers));
            else if (canConfirm && (needsHold ? seconds > 1 : !canSkip || seconds < 0.5f))
                // A scheme may first warn that nothing has been moved.
                Assert.True(answers.Count < 2 && (Game.Timeline.DoneActions.Count > steps || Game.CurrentSchemeInfo is not null),
                    $"{seconds}: {string.Join(", ", answers)}");
            else
                Assert.Equal(steps, Game.Timeline.DoneActions.Count);
        }
    }

    [Fact]
    public void A_second_one_that_was_meant_for_the_last_fight_does_not_leave_the_final_screen()
    {
        // A fight has its winner and the end of the game is expected next, so a press here still
        // belongs to the fight.
        PlayOnFrom(GameMoment.Find(HudScenes.Two,
            (game, _) => game is { CurrentFightInfo.WinnerID: >= 0 } && game.GetFirstExpected() is EndGameEAD));
        ScriptedInput.Pad(PadButton.LeftStick);
        var exits = 0;
        Views.FinalScreenWindow.OnExitToMenuClicked += () => exits++;
        ScriptedInput.Pad(PadButton.X, 5);
        Until(() => Views.FinalScreenWindow.IsOn);
        // After the hurried one, the next only brings the buttons, and nobody has seen those yet at the third.
        foreach (var (pause, expected) in (ReadOnlySpan<(float, int)>)[(0.1f, 0), (0.3f, 0), (0.1f, 0), (0.5f, 1)])
        {
            Pass(pause);
            ScriptedInput.Pad(PadButton.X, 5);
            // The count runs on over the loop, so the expected number is a total and not that of
            // one press.
            Assert.Equal(expected, exits);
        }
    }

    [Theory, InlineData(false), InlineData(true)]
    public void One_that_brings_a_window_back_is_not_followed_by_its_answer(bool byGamepad)
    {
        PlayOnFrom(QuestionScene.Find("SelectCardFromRevealToPutBack", "KingArthur,Medusa,Sarpedon,1"));
        Pass(1);
        ScriptedInput.Pad(PadButton.LeftStick);
        // The right stick puts the window away, so the first press below has to bring it back and
        // must not answer as well.
        ScriptedInput.Pad(PadButton.RightStick);
        Pass(1);
        var answers = OwnAnswers.Count;
        if (!byGamepad)
            ScriptedInput.MoveTo(Buttons.ConfirmButton.Object);
        // The first press comes after half a second and only restores the window, the second
        // follows too soon, and the third, after 0.4 seconds more, gives the one answer.
        foreach (var (pause, expected) in (ReadOnlySpan<(float, int)>)[(0.5f, 0), (0.1f, 0), (0.4f, 1)])
        {
            Pass(pause);
            if (byGamepad)
                ScriptedInput.Pad(PadButton.X);
            else
                ScriptedInput.Click();
            Assert.Equal(expected, OwnAnswers.Count - answers);
        }
    }

    [Fact]
    public void The_sign_on_confirm_hears_clicks_after_one_that_came_too_soon()
    {
        Open("hud busy");
        var confirmed = 0;
        Buttons.OnConfirmButtonClicked += () => confirmed++;
        ScriptedInput.MoveTo(Buttons.ConfirmButton.Object);
        EngineHost.Step();
        // Renew makes the button ignore a click that follows at once. Two seconds later a click on
        // its Warning child is counted, so the sign must pass clicks on to the button.
        Buttons.ConfirmButton.Renew();
        ScriptedInput.Click();
        Assert.Equal(0, confirmed);
        Pass(2);
        ScriptedInput.Click(Buttons.ConfirmButton.Object.Child("Warning")!);
        Assert.Equal(1, confirmed);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void One_that_is_too_short_is_told_so(bool isInMenu)
    {
        if (isInMenu)
            Open("menu-summary");
        else
            PlayOnFrom(GameMoment.Find(HudScenes.Two, (game, _) => game.GetFirstExpected() is ConfirmEndTurnEAD { OwnerPlayerId: 0 }));
        Pass(1);
        ScriptedInput.Pad(PadButton.LeftStick);
        // 20 frames are a third of a second, less than the hold that is asked for. The notice has
        // to be up half a second later and gone after four more.
        ScriptedInput.Pad(PadButton.X, 20);
        Pass(0.5f);
        Assert.Contains(LanguageManager.GetLocalized("LKey_Controls Hold"), SceneQuery.TextsOnScreen());
        Pass(4);
        Assert.DoesNotContain(LanguageManager.GetLocalized("LKey_Controls Hold"), SceneQuery.TextsOnScreen());
    }
}
