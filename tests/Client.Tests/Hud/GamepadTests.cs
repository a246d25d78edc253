using Area = Client.GamepadSelectableController.SelectableArea;

namespace Client.Tests.Hud;

public sealed class GamepadTests : HudTest
{
    private static Area Focus => Views.GamepadSelectableController.CurrentSelectableArea;

    [Fact]
    public void Beside_skip_half_a_second_confirms_what_is_chosen_and_a_full_one_skips()
    {
        Open("hud busy");
        TakePad();
        Pass(0.4f); // nobody has seen the buttons before
        var (confirmed, skipped) = (0, 0);
        Buttons.OnConfirmButtonClicked += () => confirmed++;
        Buttons.OnSkipButtonClicked += () => skipped++;
        foreach (var (frames, expected) in (ReadOnlySpan<(int, (int, int))>)
            [(5, (1, 0)), (27, (2, 0)), (55, (2, 0)), (55, (2, 0)), (70, (2, 1))])
        {
            ScriptedInput.Pad(PadButton.X, frames);
            Pass(0.2f);
            Assert.Equal(expected, (confirmed, skipped));
            Assert.DoesNotContain(LanguageManager.GetLocalized("LKey_Controls Hold"), SceneQuery.TextsOnScreen());
        }
    }

    [Fact]
    public void Only_a_hold_ends_the_turn()
    {
        PlayOnFrom(GameMoment.Find(HudScenes.Two, (game, _) => CanEndTurn(game)));
        TakePad();
        ScriptedInput.Pad(PadButton.X, 5);
        Pass(1);
        Assert.Equal(0, Game.TurnOwnerPlayerId);
        ScriptedInput.Pad(PadButton.X, 65);
        Until(() => Game.TurnOwnerPlayerId == 1, 2);
    }

    [Fact]
    public void A_pad_taken_in_the_middle_of_a_move_goes_to_the_board_and_comes_back_to_it_from_everywhere()
    {
        Open("turn");
        UntilAsked();
        Click(Buttons.ManeuverButton);
        UntilAsked();
        TakePad();
        Assert.Equal(Area.Map, Focus);
        foreach (var (there, back) in (ReadOnlySpan<(PadButton, PadButton)>)
            [(PadButton.Down, PadButton.Down), (PadButton.Up, PadButton.B), (PadButton.Left, PadButton.B),
                (PadButton.Start, PadButton.Start)])
        {
            ScriptedInput.Pad(there);
            Pass(1);
            Assert.False(Views.GamepadSelectableController.IsFocusedOnMap(), $"{there}");
            ScriptedInput.Pad(back);
            Pass(1);
            Assert.True(Views.GamepadSelectableController.IsFocusedOnMap(), $"{there}");
            Assert.NotNull(Game.CurrentMovementData);
        }
    }

    [Fact]
    public void The_game_behind_the_pause_menu_leaves_it_the_focus_and_gets_it_back()
    {
        PlayOnFrom(GameMoment.Find(HudScenes.Two, (game, _) => CanEndTurn(game)));
        TakePad();
        ScriptedInput.Pad(PadButton.X, 65);
        var controller = GameplayHelper.Instance!.Controller!;
        // The computer would wait for the menu; the banner of the turn and the intro of a fight don't.
        Until(() => controller.currentState is StartYourTurnState or SelectCardForDefenseFightState, 60);
        ScriptedInput.Pad(PadButton.Start);
        Assert.False(controller.IsWaitingForPlayer);
        Until(() => controller is { IsWaitingForPlayer: true, currentState: not StartYourTurnState });
        Pass(2);
        Assert.Same(PauseMenuWindow.Instance!.CancelButton!.Focus(), OrvaneInputManager.Instance.CurrentSelectedComponent);
        ScriptedInput.Pad(PadButton.A);
        Pass(2);
        Assert.IsType<SelectableCard>(OrvaneInputManager.Instance.CurrentSelectedComponent);
    }

    [Fact]
    public void A_fight_that_comes_back_at_the_same_time_leaves_the_pause_menu_the_focus()
    {
        PlayOnFrom(GameMoment.Find(HudScenes.Two, (game, _) => game.GetFirstExpected() is FinishFightEAD));
        for (var frames = 1; frames < 12; frames++)
        {
            ScriptedInput.Key(Key.Space);
            UntilAsked();
            ScriptedInput.Key(Key.Backspace);
            EngineHost.Step(frames);
            ScriptedInput.Key(Key.Escape);
            Pass(0.5f);
            Assert.Same(PauseMenuWindow.Instance!.CancelButton!.Focus(), OrvaneInputManager.Instance.CurrentSelectedComponent);
            ScriptedInput.Key(Key.Escape);
            Pass(1);
        }
    }

    [Fact]
    public void The_pause_menu_is_as_it_was_left_after_a_page_or_a_question_and_begins_anew_otherwise()
    {
        Open("turn");
        UntilAsked();
        TakePad();
        ScriptedInput.Pad(PadButton.Start);
        Pass(1);
        var menu = PauseMenuWindow.Instance!;
        // The last question is answered before the menu has gone.
        foreach (var (button, stay) in new[]
            { (menu.rulebookButton, 1), (menu.settingsButton, 1), (menu.startAgainButton, 1), (menu.exitButton, 0.1f) })
        {
            button.Focus().Enter(NavigationDirection.DOWN);
            ScriptedInput.Pad(PadButton.A);
            Pass(stay);
            ScriptedInput.Pad(PadButton.B);
            Pass(1);
            Assert.True(menu.IsVisbile);
            Assert.Equal(button.Object.Name, OrvaneInputManager.Instance.CurrentSelectedComponent?.Object.Name);
        }

        ScriptedInput.Pad(PadButton.Start);
        Pass(1);
        ScriptedInput.Pad(PadButton.Start);
        Pass(1);
        Assert.Same(menu.CancelButton!.Focus(), OrvaneInputManager.Instance.CurrentSelectedComponent);
    }

    [Fact]
    public void The_sign_of_the_hand_stands_before_its_cards_and_goes_with_them()
    {
        Open("turn");
        UntilAsked();
        TakePad();
        ScriptedInput.Pad(PadButton.Up);
        Pass(1);
        var sign = Views.GamepadSelectableController.Object.Child("Glyph")!;
        var (box, card) = (sign.Rect!.WorldBox(), Views.PlayerCardsPanel.CardsScroll!.CardsViews[0].Rect!.WorldBox());
        Assert.True(sign.ActiveSelf);
        Assert.InRange(card.Corner.X - box.Corner.X, box.Size.X, 2 * box.Size.X);
        Views.PlayerCardsPanel.HideCards();
        Pass(0.1f);
        Assert.False(sign.ActiveSelf);
    }

    [Theory, InlineData("DiscardCardsToIncreaseFightValue"), InlineData("SelectCardFromHandToPutBack"), InlineData("SelectCardForDefence")]
    public void Who_is_to_choose_from_his_hand_finds_the_focus_there(string question)
    {
        var moment = QuestionScene.Find(question, question[..4] == "Disc" ? "Dracula,Alice,Soho,1" : "InvisibleMan,Alice,Soho,1");
        Scenes.Register("moment", () => StillGame.PlayOnFrom(moment));
        Open("turn");
        TakePad();
        Open("moment");
        for (var chosen = 0; chosen < 2; chosen++)
        {
            UntilAsked();
            Pass(1);
            var focus = Assert.IsType<SelectableCard>(OrvaneInputManager.Instance.CurrentSelectedComponent);
            Assert.Contains(focus.Slot, Views.PlayerCardsPanel.CardsScroll!.CardsViews);
            ScriptedInput.Pad(PadButton.A);
        }
    }

    [Fact]
    public void An_option_on_a_card_shows_that_it_has_the_focus()
    {
        PlayOnFrom(GameMoment.Find("LittleRed,Medusa,Sherwood,1", (game, _) => game.CurrentSchemeInfo is not null
            && game.GetFirstExpected() is SelectOptionsFromListEAD { OwnerPlayerId: 0 } list
            && AutomaticAnswers.For(game, [list], 0) is null));
        TakePad();
        var focus = OrvaneInputManager.Instance.CurrentSelectedComponent!;
        Assert.NotNull(focus.Object.Get<CheckboxOptionView>());
        Assert.IsType<FocusCorners>(focus.selectableComponentGraphics);
    }

    [Fact]
    public void A_look_at_the_combat_leaves_the_move_after_it_on_the_board()
    {
        PlayOnFrom(GameMoment.Find("Dracula,Alice,Soho,1", (game, _) => game.CurrentFightInfo is not null
            && game.GenerateExpectedActionsList(0).Exists(action => action is MoveFighterEAD)));
        TakePad();
        var gamepad = Views.GamepadSelectableController;
        foreach (var back in (PadButton[])[PadButton.X, PadButton.B, PadButton.RightStick])
        {
            Pass(1);
            Assert.True(gamepad.IsFocusedOnMap(), $"before {back}");
            ScriptedInput.Pad(PadButton.RightStick);
            Pass(1);
            Assert.Equal((ViewState.OPENED, false), (Views.FightPhaseWindowController.State, gamepad.IsFocusedOnMap()));
            ScriptedInput.Pad(back);
            Pass(1);
        }

        Assert.True(gamepad.IsFocusedOnMap());
    }

    [Theory]
    [InlineData("SetAliceSize", "Alice,Medusa,Marmoreal")]
    [InlineData("SelectCardFromRevealToPutBack", "KingArthur,Medusa,Sarpedon")]
    [InlineData("MakeChoiceForStealFromTheRichCard", "Bigfoot,RobinHood,Sherwood")]
    [InlineData("MakeChoiceMoveFogOrInvisibleMan", "InvisibleMan,Alice,Soho")]
    public void The_ring_is_on_the_board_while_a_window_is_aside_and_the_focus_in_the_window_otherwise(string kind, string game)
    {
        PlayOnFrom(QuestionScene.Find(kind, $"{game},1"));
        TakePad();
        Pass(1);
        var window = Views.CurrentActiveViewController!;
        ScriptedInput.Pad(PadButton.Down);
        // Down to the hand, aside, back, aside, a look at the menu, back.
        foreach (var press in (PadButton[])[PadButton.RightStick, PadButton.B, PadButton.RightStick, PadButton.Start, PadButton.Start,
            PadButton.RightStick])
        {
            ScriptedInput.Pad(press);
            Pass(1.5f);
            if (PauseMenuWindow.Instance!.IsVisbile)
                continue;
            var isOpen = window.State == ViewState.OPENED;
            var focus = OrvaneInputManager.Instance.CurrentSelectedComponent;
            Assert.Equal((!isOpen, isOpen),
                (Views.GamepadSelectableController.IsFocusedOnMap(), focus is { Object.ActiveInHierarchy: true }));
        }

        Assert.Equal(ViewState.OPENED, window.State);
    }

    [Theory]
    [InlineData("SetAliceSize", "Alice,Medusa,Marmoreal")]
    [InlineData("SelectCardFromRevealToPutBack", "KingArthur,Medusa,Sarpedon")]
    [InlineData("MakeChoiceMoveFogOrInvisibleMan", "InvisibleMan,Alice,Soho")]
    [InlineData("StartManeuver", "Sinbad,Medusa,Sarpedon")]
    public void The_right_stick_pressed_twice_loses_neither_ring_nor_focus(string kind, string game)
    {
        PlayOnFrom(QuestionScene.Find(kind, $"{game},1"));
        TakePad();
        foreach (var pause in (ReadOnlySpan<int>)[2, 9, 60])
        {
            ScriptedInput.Pad(PadButton.RightStick);
            EngineHost.Step(pause);
            ScriptedInput.Pad(PadButton.RightStick);
            Pass(1);
            var focus = OrvaneInputManager.Instance.CurrentSelectedComponent;
            Assert.NotEqual(Views.GamepadSelectableController.IsFocusedOnMap(), focus is { Object.ActiveInHierarchy: true });
        }
    }

    [Theory]
    [InlineData("SetAliceSize", "Alice,Medusa,Marmoreal", PadButton.Down)]
    [InlineData("SelectOponentToDiscardCardVigorAndCourage", "Beowulf,Medusa,Alice,SherlockHolmes,Soho", PadButton.Down)]
    [InlineData("SetAliceSize", "Alice,Medusa,Marmoreal", PadButton.Up)]
    public void The_button_that_leads_away_from_a_window_leads_back_to_it(string kind, string game, PadButton button)
    {
        PlayOnFrom(QuestionScene.Find(kind, $"{game},1"));
        TakePad();
        foreach (var isInWindow in (bool[])[false, true])
        {
            ScriptedInput.Pad(button);
            Pass(1);
            var focus = OrvaneInputManager.Instance.CurrentSelectedComponent;
            Assert.Equal(isInWindow, focus?.Object.IsWithin(Views.CurrentActiveViewController!.Object));
        }
    }

    [Theory]
    [InlineData("FinishCurrentFighterMove", HudScenes.Two)]
    [InlineData("MoveFog", "InvisibleMan,Alice,Soho,1")]
    public void Back_leads_from_the_hand_to_the_ring_before_it_takes_a_move_back(string kind, string game)
    {
        PlayOnFrom(GameMoment.Find(game, (model, last) => last is MoveFighterPAD or MoveFogPAD
            && model.GenerateExpectedActionsList(0).Exists(question => question.GetType().Name == kind + "EAD")));
        TakePad();
        var steps = Game.Timeline.DoneActions.Count;
        ScriptedInput.Pad(PadButton.Down);
        Pass(1);
        Assert.Equal(Area.Cards, Focus);
        ScriptedInput.Pad(PadButton.B);
        Pass(1);
        Assert.Equal((true, steps), (Views.GamepadSelectableController.IsFocusedOnMap(), Game.Timeline.DoneActions.Count));
        ScriptedInput.Pad(PadButton.B);
        Pass(1);
        Assert.True(Game.Timeline.DoneActions.Count < steps);
    }

    [Fact]
    public void A_move_that_is_asked_under_a_heros_window_has_the_ring_when_that_has_gone()
    {
        Open("turn");
        UntilAsked();
        TakePad();
        ScriptedInput.Pad(PadButton.Y);
        ScriptedInput.Pad(PadButton.Left);
        UntilAsked();
        Assert.False(Views.GamepadSelectableController.IsFocusedOnMap());
        ScriptedInput.Pad(PadButton.B);
        Pass(1);
        Assert.True(Views.GamepadSelectableController.IsFocusedOnMap());
    }

    [Fact]
    public void A_pad_that_is_taken_over_a_heros_window_moves_on_there()
    {
        Open("hero deck");
        Pass(1);
        ScriptedInput.Key(Key.Up);
        Pass(0.5f);
        var focus = OrvaneInputManager.Instance.CurrentSelectedComponent;
        ScriptedInput.Stick(Side.Left, Vector2.UnitX, 3);
        Pass(0.5f);
        Assert.NotSame(focus, OrvaneInputManager.Instance.CurrentSelectedComponent);
    }

    private static void TakePad()
    {
        ScriptedInput.Pad(PadButton.LeftStick);
        Pass(0.2f);
    }

    /// <summary>With more cards in hand he would have to discard some first.</summary>
    private static bool CanEndTurn(GameModel game) =>
        game.GetFirstExpected() is ConfirmEndTurnEAD { OwnerPlayerId: 0 } && game.Players[0].cardInHand.Count <= LogicConst.MaxCards;
}
