namespace Client.Tests.Game;

public sealed class ChoiceTests : GameTest
{
    private static Fighter Mover => Model.GetFighterOfId(Model.CurrentMovementData!.CurrentFighterData!.fighterID)!;

    [Fact]
    public void A_scheme_that_does_nothing_stays_until_its_warning_can_be_read()
    {
        static bool IsGlance(CardID card) => card.IndexAtDeck == 0;
        StartAt("Medusa,Sinbad,Sarpedon,1", game => Asks<StartManeuverEAD>(game) && game.Players[Person].cardInHand.Any(IsGlance)
            && !game.HasAnyOpponentAtHeroArea(game.Players[Person]));
        var glance = Model.Players[Person].cardInHand.First(IsGlance);

        PressCard(glance);
        EngineHost.Step(120);
        Assert.Contains(LanguageManager.GetLocalized("LKey_2_00_Warning"), SceneQuery.TextsOnScreen());

        Settle();
        Assert.Null(Model.CurrentSchemeInfo);
        Assert.Null(Hand.PlayedCard);
    }

    [Fact]
    public void A_card_gives_way_to_another_and_back_returns_to_the_choice_of_an_action()
    {
        StartAt("Sinbad,Medusa,Sarpedon,1", game => Asks<StartFightWithCardEAD>(game, attack => attack.Cards.Count > 1));
        var before = StateText.Of(Model);
        var cards = Model.GenerateExpectedActionsList(Person).OfType<StartFightWithCardEAD>().Single().Cards;

        ClickCard(cards[0]);
        ClickCard(cards[1]);
        Assert.Equal(cards[1], Hand.PlayedCard!.CardView.CardID);
        Assert.Equal(cards[1],
            ((StartFightWithCardPAD)Model.Timeline.GetAllDoneActionsUntilTIncludingT<StartFightWithCardPAD>(Person)[^1]).CardID);

        Back();
        Assert.Equal(before, StateText.Of(Model));
        Assert.Null(Hand.PlayedCard);
        Assert.IsType<StartActionState>(Controller.currentState);
    }

    [Fact]
    public void A_boost_outlasts_the_change_to_another_fighter_and_the_end_of_a_maneuver_can_be_taken_back()
    {
        StartAt("Sinbad,Medusa,Sarpedon,1", game =>
            Asks<SelectCardToBoostManeuverEAD>(game) && Asks<SelectFighterToStartMoveEAD>(game, choice => choice.Fighters.Count == 2));
        var player = Model.Players[Person];
        var card = player.cardInHand[0];
        ClickSpace(player.Heroes[0].PlacesOnBoard[0]);
        ClickCard(card);
        Confirm();
        var boosted = Model.CurrentMovementData!.CurrentFighterData!.MovesLeft;

        ClickSpace(player.SideKicks[0].PlacesOnBoard[0]);
        Assert.Same(player.SideKicks[0], Mover);
        Assert.Equal(boosted, Model.CurrentMovementData.CurrentFighterData.MovesLeft);
        Assert.DoesNotContain(card, Hand.CardsScroll!.GetAllCardIDs());

        var moving = StateText.Of(Model);
        Confirm();
        Assert.Null(Model.CurrentMovementData);
        Back();
        Assert.Equal(moving, StateText.Of(Model));
    }

    [Theory]
    [InlineData("Open", DoorState.Open)]
    [InlineData("Close", DoorState.Closed)]
    public void A_move_through_a_closed_door_opens_it_asks_and_is_taken_back_as_one(string answer, DoorState after)
    {
        StartAt("Sinbad,Medusa,Zovevu,1", game => Asks<MoveFighterEAD>(game) && FindWayThroughClosedDoor(game) is not null);
        var (target, door) = FindWayThroughClosedDoor(Model)!.Value;
        var before = StateText.Of(Model);

        ClickSpace(target);
        var window = Views.GetControllerOfType<CloseOrOpenDoorWindow>()!;
        Assert.Equal(ViewState.OPENED, window.State);
        Assert.Contains("1/1", Views.UpperTooltipsController.GetText());
        List<Button> buttons = [];
        window.Object.GetAllInChildren(buttons);
        Click(buttons.Single(button => button.Object.Name.Contains(answer)).Object);

        Assert.Equal([target], Mover.PlacesOnBoard);
        Assert.Equal(after, Model.Board.Lines[door].DoorState);
        Back();
        Assert.Equal(before, StateText.Of(Model));
    }

    [Fact]
    public void A_choice_without_anything_to_choose_is_not_put_to_the_player()
    {
        StartAt("Dracula,Sinbad,Sarpedon,1", game => Asks<SelectFighterToDealDamageEAD>(game, damage => damage.Fighters.Count == 0));

        Assert.IsNotType<SelectFighterToDealDamageState>(Controller.currentState);
    }

    private static (int Target, int Door)? FindWayThroughClosedDoor(GameModel game)
    {
        if (game.CurrentMovementData is not { CanUseDoors: true, CurrentFighterData: { } move } movement)
            return null;
        var fighter = game.GetFighterOfId(move.fighterID)!;
        var plain = Search(BreadthFirstSearch.DoorMode.BlockMove);
        var reach = Search(BreadthFirstSearch.DoorMode.IncreaseCost);
        foreach (var (space, doors) in reach.Fields.Zip(reach.Doors))
        {
            if (!plain.Fields.Contains(space) && doors is [{ LineState: DoorState.Closed } door]
                && !game.Board.Fields[game.Board.Lines[door.LineIdWithDoor].OtherEnd(door.FieldIdToStop)].IsOccupied)
                return (space, door.LineIdWithDoor);
        }

        return null;

        MoveFighterData Search(BreadthFirstSearch.DoorMode mode) =>
            game.GenerateMoveFighterData(fighter, false, movement.HowManyMovePoints.type, move.MovesLeft, mode);
    }
}
