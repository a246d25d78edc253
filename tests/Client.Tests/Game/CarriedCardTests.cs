namespace Client.Tests.Game;

public sealed class CarriedCardTests : GameTest
{
    private static readonly Vector2 OverBoard = new(960, 560), OverHand = new(960, 60);

    private static OverviewAndSelectCardsWindow Window => Views.OverviewAndSelectCardsWindow;

    [Fact]
    public void A_card_is_put_back_where_it_is_dropped_and_returns_to_the_hand_at_Escape()
    {
        StartAt("InvisibleMan,Alice,Soho,1", game => Asks<SelectCardFromHandToPutBackEAD>(game));
        var cards = Hand.CardsScroll!.GetAllCardIDs();

        Carry(Hand.CardsScroll.CardsViews[0], OverBoard);
        ScriptedInput.Release();
        Settle();
        Assert.Equal([cards[0]], Window.GetCardIDsFromChangeableOrderScroll());

        Carry(Hand.CardsScroll.CardsViews[1], OverBoard);
        ScriptedInput.Key(Key.Escape);
        ScriptedInput.Release();
        Settle();
        Assert.False(PopUpWindow.IsAnyPopupInstanceVisible());
        Assert.Equal([cards[0]], Window.GetCardIDsFromChangeableOrderScroll());
        Assert.Equal(cards[1..], Hand.CardsScroll.GetAllCardIDs());

        ScriptedInput.Drag(Window.CardsScroll.CardsViews[0].CardTransform.Position.AsVector2(), OverHand);
        Settle();
        Assert.Empty(Window.GetCardIDsFromChangeableOrderScroll());
        Assert.Equal(cards, Hand.CardsScroll.GetAllCardIDs());
    }

    [Fact]
    public void A_card_that_is_played_while_it_is_read_leaves_the_gamepads_focus_in_the_hand()
    {
        StartAt("Sinbad,Medusa,Sarpedon,1", game => Asks<StartManeuverEAD>(game) && game.Players[Person].cardInHand.Count > 2);
        ScriptedInput.Pad(PadButton.LeftStick, 3);
        ScriptedInput.Pad(PadButton.Y);
        Settle();
        ScriptedInput.Pad(PadButton.Down);
        EngineHost.Step(30);
        ScriptedInput.Pad(PadButton.A, 45);
        EngineHost.Step(30);
        Assert.IsType<CardDetailsView>(OrvaneInputManager.Instance.Cover);
        ScriptedInput.Pad(PadButton.A);
        Settle();
        Assert.NotNull(Hand.PlayedCard);
        ScriptedInput.Stick(Side.Left, Vector2.UnitX, 3);
        EngineHost.Step(30);
        Assert.True(OrvaneInputManager.Instance.CurrentSelectedComponent is SelectableCard { Slot.IsInRow: true });
    }

    [Fact]
    public void A_question_that_comes_while_a_card_is_read_has_the_focus_afterwards_also_with_keys()
    {
        StartAtEndOfTurn(GameMoment.Find("JekyllHyde,Alice,Soho,1", (game, _) =>
            Asks<StartYourTurnEAD>(game) && IsLeftAlone(game) && game.Players[Person].cardInHand.Count > 2));
        EndTurnAndReadCard();
        Settle();
        ScriptedInput.Key(Key.Escape);
        EngineHost.Step(60);
        var window = Assert.IsType<JekyllAndHydePersonalitySelectionWindow>(Views.CurrentActiveViewController);
        Assert.True(OrvaneInputManager.Instance.CurrentSelectedComponent?.Object.IsWithin(window.Object));
    }

    [Fact]
    public void A_card_that_was_read_until_the_mouse_was_used_does_not_lift_over_a_fight_of_others()
    {
        StartAtEndOfTurn(GameMoment.Find("SherlockHolmes,InvisibleMan,JekyllHyde,Beowulf,Marmoreal,1", (game, _) =>
            game.GetFirstExpected() is SelectCardForDefenceEAD && game.GetFightSideOf(Person) is null
            && game.Players[Person].cardInHand.Count > 2
            && LastActions(game) is
            [
                StartFightWithCardPAD, ConfirmEndTurnPAD, StartManeuverPAD, StartManeuverPAD, ConfirmEndTurnPAD { OwnerPlayerId: Person },
            ]));
        EndTurnAndReadCard();
        ScriptedInput.MoveTo(OverHand);
        EngineHost.Step(10);
        ScriptedInput.Pad(PadButton.LeftStick, 3);
        Until(() => Views.FightPhaseWindowController.State == ViewState.OPENED, 60);
        Assert.Null(Model.GetFightSideOf(Person));
        ScriptedInput.Pad(PadButton.B);
        EngineHost.Step(60);
        Assert.Null(OrvaneInputManager.Instance.CurrentSelectedComponent);

        // A turn without a fight gives him time to read.
        static List<PerformedActionData_core> LastActions(GameModel game) => [.. game.Timeline.DoneActions.Reverse()
            .Select(step => step.PAD).OfType<PerformedActionData_core>()
            .Where(pad => pad is StartFightWithCardPAD or StartManeuverPAD or ConfirmEndTurnPAD).Take(5)];
    }

    [Fact]
    public void A_boost_stays_in_the_middle_until_it_is_dragged_back_to_the_hand()
    {
        StartAt("Sinbad,Medusa,Sarpedon,1", game =>
            Asks<SelectCardToBoostManeuverEAD>(game) && Asks<SelectFighterToStartMoveEAD>(game, choice => choice.Fighters.Count == 2));
        ClickSpace(Model.Players[Person].Heroes[0].PlacesOnBoard[0]);
        var before = StateText.Of(Model);
        ClickCard(Model.Players[Person].cardInHand[0]);
        var boost = Hand.PlayedCard!;
        var place = boost.CardTransform.Position;

        foreach (var point in (ReadOnlySpan<Vector2>)[place.AsVector2() + new Vector2(200, 0), new(960, 1200)])
        {
            ScriptedInput.Drag(place.AsVector2(), point);
            Settle();
            Assert.Same(boost, Hand.PlayedCard);
            Assert.Equal(place, boost.CardTransform.Position);
        }

        ScriptedInput.Drag(place.AsVector2(), OverHand);
        Settle();
        Assert.Null(Hand.PlayedCard);
        Assert.Equal(before, StateText.Of(Model));
        Assert.Same(boost.RoatetedContent.Object, boost.CardView.Object.Parent);
    }

    [Fact]
    public void A_defense_card_can_be_dragged_back_to_the_hand()
    {
        StartAt("Sinbad,Medusa,Sarpedon,1", game => Asks<SelectCardForDefenceEAD>(game, defense => defense.Cards.Count > 0));
        ClickCard(Model.GenerateExpectedActionsList(Person).OfType<SelectCardForDefenceEAD>().Single().Cards[0]);
        var defense = Hand.PlayedCard!;
        ScriptedInput.Drag(defense.CardTransform.Position.AsVector2(), OverBoard);
        Settle();
        Assert.Same(defense, Hand.PlayedCard);
        Assert.True(Buttons.ConfirmButton.CustomInteractable);

        ScriptedInput.Drag(defense.CardTransform.Position.AsVector2(), OverHand);
        Settle();
        Assert.Null(Hand.PlayedCard);
        Assert.False(Buttons.ConfirmButton.CustomInteractable);
    }

    /// <summary>With a gamepad.</summary>
    private static void EndTurnAndReadCard()
    {
        ScriptedInput.Click(Buttons.ConfirmButton.Object);
        ScriptedInput.Pad(PadButton.LeftStick, 3);
        ScriptedInput.Pad(PadButton.Down);
        EngineHost.Step(30);
        ScriptedInput.Pad(PadButton.A, 45);
        Assert.IsType<CardDetailsView>(OrvaneInputManager.Instance.Cover);
    }

    private static void Carry(CardContainer slot, Vector2 to)
    {
        ScriptedInput.MoveTo(slot.RoatetedContent.ToWorld(new Vector3(-150, 190, 0)).AsVector2());
        EngineHost.Step(2);
        ScriptedInput.Press();
        EngineHost.Step();
        ScriptedInput.MoveTo(to);
        EngineHost.Step(20);
        Assert.Same(slot, Hand.CardsScroll!.DraggedCard);
    }
}
