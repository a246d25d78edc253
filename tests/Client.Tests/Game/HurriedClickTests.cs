namespace Client.Tests.Game;

public sealed class HurriedClickTests : GameTest
{
    [Theory, InlineData(0), InlineData(1)]
    public void A_double_click_on_Skip_does_not_start_a_maneuver(int tremble)
    {
        StartAt("Medusa,Sinbad,Sarpedon,1", game =>
            Asks<SelectFighterToDealDamageEAD>(game) && game.CurrentFightInfo is null && game.CurrentSchemeInfo is null);
        var before = OwnAnswers.Count;

        ScriptedInput.Click(Buttons.SkipButton.Object);
        Until(() => SceneQuery.At(Input.Mouse)?.IsWithin(Buttons.ManeuverButton.Object) == true);
        ScriptedInput.MoveTo(Input.Mouse + new Vector2(tremble, 0));
        EngineHost.Step(4);
        ScriptedInput.Click();
        Settle();
        Assert.Equal(typeof(SkipPAD_Core), Assert.Single(OwnAnswers.Skip(before)).GetType());

        ScriptedInput.Click();
        Settle();
        Assert.IsType<StartManeuverPAD>(OwnAnswers[^1]);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_second_press_that_was_meant_for_the_end_of_a_fight_does_not_end_the_turn(bool byKey)
    {
        StartAt("Sinbad,Medusa,Sarpedon,1", game => Asks<FinishFightEAD>(game)
            && game.Timeline.GetExpectedTimelineElementOfExpectedType<StartActionEAD>(Person).Count == 0
            && game.Timeline.GetExpectedTimelineElementOfExpectedType<ConfirmEndTurnEAD>(Person).Count > 0);
        ScriptedInput.MoveTo(Buttons.ConfirmButton.Object);
        Press();
        Until(() => Asks<ConfirmEndTurnEAD>(Model) && Controller.IsWaitingForPlayer && Buttons.ConfirmButton.CustomInteractable);
        var steps = Model.Timeline.DoneActions.Count;
        Press();
        EngineHost.Step(30);
        Assert.Equal(steps, Model.Timeline.DoneActions.Count);
        Press();
        EngineHost.Step(30);
        Assert.NotEqual(steps, Model.Timeline.DoneActions.Count);

        void Press()
        {
            if (byKey)
                ScriptedInput.Key(Key.Space);
            else
                ScriptedInput.Click();
        }
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_press_on_a_space_or_a_card_that_is_held_while_the_question_comes_chooses_nothing(bool isCard)
    {
        StartAt("Sinbad,Medusa,Sarpedon,1", game => Asks<StartManeuverEAD>(game));
        var hero = Views.BoardController.GetSpaceControllerWithId(Model.Players[Person].Heroes[0].PlacesOnBoard[0])!;
        ScriptedInput.Click(Buttons.ManeuverButton.Object);
        ScriptedInput.MoveTo(isCard
            ? Hand.CardsScroll!.CardsViews[0].RoatetedContent.ToWorld(new Vector3(-150, 190, 0)).AsVector2()
            : Views.CameraController.MainCamera.ToScreen(hero.Place.Position).AsVector2());
        ScriptedInput.Press();
        Until(() => Asks<SelectFighterToStartMoveEAD>(Model) && Controller.IsWaitingForPlayer);
        ScriptedInput.Release();
        Settle();
        Assert.IsType<StartManeuverPAD>(OwnAnswers[^1]);
        ScriptedInput.Click();
        Settle();
        Assert.IsNotType<StartManeuverPAD>(OwnAnswers[^1]);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Who_presses_twice_on_a_card_has_chosen_it_to_be_discarded_and_a_later_press_takes_it_back(bool byGamepad)
    {
        StartAt("Sinbad,Medusa,Sarpedon,1", game =>
            Asks<SelectCardToDiscardEAD>(game, discard => discard.HowManyCardToDiscard == 1 && discard.CardList.Count > 2));
        var window = Views.OverviewAndSelectCardsWindow;
        if (byGamepad)
            TouchGamepad();
        else
            ScriptedInput.MoveTo(window.CardsScroll.CardsViews[2].RoatetedContent.ToWorld(new Vector3(-150, 190, 0)).AsVector2());
        EngineHost.Step(30);
        PressTwice(byGamepad);
        Settle();
        Assert.Equal((1, true), (window.GetSelectedCardIDs().Count, Buttons.ConfirmButton.CustomInteractable));

        Press(byGamepad);
        Settle();
        Assert.Equal((0, false), (window.GetSelectedCardIDs().Count, Buttons.ConfirmButton.CustomInteractable));
    }

    /// <param name="usesStick">Up leads nowhere.</param>
    /// <param name="goesOn">To the side lies another card.</param>
    [Theory, InlineData(false, false), InlineData(true, false), InlineData(true, true)]
    public void A_quick_second_press_on_a_gamepad_lays_another_card_only_if_the_stick_has_gone_there(bool usesStick, bool goesOn)
    {
        StartAt("Sinbad,Medusa,Sarpedon,1", game => game.Players[Person].cardInHand.Count > 2
            && Asks<SelectCardForDefenceEAD>(game, defense => defense.Cards.Count == game.Players[Person].cardInHand.Count));
        TouchGamepad();
        var first = FocusedCard();
        Press(byGamepad: true);
        EngineHost.Step(7);
        if (usesStick)
            ScriptedInput.Stick(Side.Left, goesOn ? Vector2.UnitX : Vector2.UnitY, 3);
        var second = FocusedCard();
        Press(byGamepad: true);
        Settle();
        Assert.NotEqual(first, second);
        Assert.Equal(goesOn ? second : first, Hand.PlayedCard?.CardView.CardID);

        static CardID FocusedCard() =>
            Assert.IsType<SelectableCard>(OrvaneInputManager.Instance.CurrentSelectedComponent).Slot.CardView.CardID;
    }

    [Fact]
    public void Who_presses_on_steadily_is_heard_again()
    {
        StartAt("Sinbad,Medusa,Sarpedon,1", game => Asks<SelectCardToDiscardEAD>(game));
        var window = Views.OverviewAndSelectCardsWindow;
        TouchGamepad();
        var chosen = new List<int>();
        for (var press = 0; press < 4; press++)
        {
            Press(byGamepad: true);
            EngineHost.Step(16);
            chosen.Add(window.GetSelectedCardIDs().Count);
        }

        Assert.Equal([1, 1, 0, 0], chosen);
    }

    [Fact]
    public void Two_quick_spaces_confirm_an_option_and_tick_no_other()
    {
        StartAt("Beowulf,Alice,Sarpedon,1", game =>
            Asks<SelectOptionsFromListEAD>(game, list => list.GetActionsToChooseFrom(game)?.Count > 1));
        ScriptedInput.Key(Key.Down); // shows the focus
        EngineHost.Step(30);
        ScriptedInput.Key(Key.Return); // ticks the first one
        EngineHost.Step(30);
        Assert.Equal(1, Ticked());
        for (var press = 0; press < 2; press++)
        {
            ScriptedInput.Key(Key.Space);
            EngineHost.Step(7);
        }

        Settle();
        Assert.IsType<SelectOptionsFromListPAD>(OwnAnswers[^1]);

        static int Ticked() => Objects.First<CheckboxContent>()!.GetSelectedIndices().Count;
    }

    [Fact]
    public void Two_quick_presses_on_a_gamepad_exchange_cards_once_and_a_later_one_brings_them_back()
    {
        StartAt("KingArthur,Medusa,Sarpedon,1", game => Asks<SelectCardFromRevealToPutBackEAD>(game));
        var window = Views.OverviewAndSelectCardsWindow;
        TouchGamepad();
        var order = window.GetCardIDsFromChangeableOrderScroll();
        PressTwice(byGamepad: true);
        Settle();
        Assert.Equal([order[1], order[0]], window.GetCardIDsFromChangeableOrderScroll());

        Press(byGamepad: true);
        Settle();
        Assert.Equal(order, window.GetCardIDsFromChangeableOrderScroll());
    }

    [Fact]
    public void A_card_that_is_clicked_while_the_deck_is_exhausted_boosts_the_maneuver()
    {
        StartAt("Sinbad,Medusa,Sarpedon,1", game => Asks<StartManeuverEAD>(game) && game.Players[Person] is
        {
            Deck.CardsOnDrawPile.Count: 0, cardInHand.Count: > 1
        } player && player.Heroes[0].HitPointsLeft > 4);
        var card = Model.Players[Person].cardInHand[0];
        ScriptedInput.Click(Buttons.ManeuverButton.Object);
        Until(() => SceneQuery.TextsOnScreen().Contains("Exhausted"));
        EngineHost.Step(30);

        PressCard(card);
        EngineHost.Step(30);
        Assert.DoesNotContain("can’t be played now", SceneQuery.TextsOnScreen());
        Settle();
        Assert.Equal(card, Hand.PlayedCard?.CardView.CardID);
        Assert.IsType<ConfirmCardToBoostManeuverState>(Controller.currentState);
    }

    private static void TouchGamepad()
    {
        ScriptedInput.Pad(PadButton.LeftStick, 3);
        EngineHost.Step(60);
    }

    private static void PressTwice(bool byGamepad)
    {
        Press(byGamepad);
        EngineHost.Step(7);
        Press(byGamepad);
    }

    private static void Press(bool byGamepad)
    {
        if (byGamepad)
            ScriptedInput.Pad(PadButton.A);
        else
            ScriptedInput.Click();
    }
}
