/*
 * Checks how fighters move in maneuvers and through cards, and what doors, vanishing and an early
 * end of the turn do to that. Maneuver opens a usual maneuver, while Move builds the movement a
 * card would cause; both run on a Position with numbered fields. A fighter is chosen, moved in one
 * or more answers and then finished. Once no fighter may move any more, CurrentMovementData
 * becomes null, and several tests rely on that.
 */
using static Orvane.Logic.Enums.PlayerCharacterType;

namespace GameLogic.Tests.Movement;

public sealed class MovementTests
{
    [Fact]
    public void Steps_add_up_and_each_fighter_moves_once()
    {
        var position = Maneuver(out var sidekick);
        // One of the two points is spent on the step to 1. With the other, 0, 2 and 7 are in
        // reach, and staying on 1 is offered too.
        position.Answer(new SelectFighterToStartMovePAD(position.Hero.fighterID, 0)).Answer(new MoveFighterPAD(1, 0));
        Assert.Equal([0, 1, 2, 7], position.Asked<MoveFighterEAD>().Fields.Order());

        position.Answer(new MoveFighterPAD(2, 0)).Answer(new FinishCurrentFighterMovePAD(0));
        // The hero is finished and no longer offered, although he could be chosen before.
        Assert.Equal([sidekick.fighterID], position.Asked<SelectFighterToStartMoveEAD>().Fighters);
    }

    [Fact]
    public void A_boost_counts_for_the_fighter_that_moves_and_for_later_ones()
    {
        var position = Maneuver(out var sidekick);
        position.Answer(new SelectFighterToStartMovePAD(position.Hero.fighterID, 0));
        // The hand was empty at first; the card comes from the draw at the start of the maneuver.
        position.Answer(new SelectCardToBoostManeuverPAD(position.Game.Players[0].cardInHand[0], 0))
            .Answer(new ConfirmCardToBoostManeuverPAD(0));
        // The 2 points of the maneuver and the card's boost of 5 make 7, even though the hero was
        // chosen before the boost.
        Assert.Equal(7, position.Game.CurrentMovementData!.CurrentFighterData!.MovesLeft);

        position.Answer(new FinishCurrentFighterMovePAD(0)).Answer(new SelectFighterToStartMovePAD(sidekick.fighterID, 0));
        Assert.Equal(7, position.Game.CurrentMovementData!.CurrentFighterData!.MovesLeft);
        // The last fighter is done, so the movement ends by itself and the card is put away.
        position.Answer(new FinishCurrentFighterMovePAD(0));
        Assert.Single(position.Game.Players[0].Deck.CardsOnDiscard);
        Assert.Null(position.Game.CurrentMovementData);
    }

    /// <summary>The hero stands on 0, an enemy on 5, an enemy sidekick on 8. Zone 1 is the left half up to 2 and 8.</summary>
    [Theory]
    [InlineData(HowManyMovePoints.MovePointType.Concrete, 1, new[] { 0, 1, 6 })]
    [InlineData(HowManyMovePoints.MovePointType.AnySpace, 0, new[] { 0, 1, 2, 3, 4, 6, 7, 9, 10, 11 })]
    [InlineData(HowManyMovePoints.MovePointType.AnySpaceInFightersZone, 0, new[] { 0, 1, 2, 6, 7 })]
    [InlineData(HowManyMovePoints.MovePointType.AnyAdjacentToHero, 0, new[] { 1, 6 })]
    public void Cards_move_fighters_in_their_own_ways(HowManyMovePoints.MovePointType type, int points, int[] expected)
    {
        var position = new Position(SinbadPlayer, heroAt: 0, enemyAt: 5);
        position.Place(position.Game.Players[1].SideKicks[0], 8).Expect(Move(type, points, howMany: new HowManyFighters(1)));
        position.Answer(new SelectFighterToStartMovePAD(position.Hero.fighterID, 0));
        // The occupied fields 5 and 8 are missing in all four cases. One point also allows staying
        // on 0, whereas AnyAdjacentToHero gives only the neighbours 1 and 6. The lists are
        // compared unsorted, so their order counts.
        Assert.Equal(expected, position.Asked<MoveFighterEAD>().Fields);
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 2)]
    public void Only_so_many_fighters_move_as_the_card_says(int allowed, int expected)
    {
        var position = new Position(SinbadPlayer, heroAt: 0, enemyAt: 5);
        // Three of the player's fighters are on the board, more than either case allows, so the
        // limit and not a lack of fighters ends the movement.
        position.Place(position.Game.Players[0].SideKicks[0], 6).Place(position.Game.Players[0].SideKicks[1], 7);
        position.Expect(Move(HowManyMovePoints.MovePointType.Concrete, 1, new HowManyFighters(allowed)));

        var moved = 0;
        // Runs until the game itself closes the movement. Finishing without a step also uses up
        // one of the allowed fighters.
        for (; position.Game.CurrentMovementData is { } movement; moved++)
            position.Answer(new SelectFighterToStartMovePAD(movement.StillAvailableFighters[0], 0))
                .Answer(new FinishCurrentFighterMovePAD(0));
        Assert.Equal(expected, moved);
    }

    [Fact]
    public void A_vanished_fighter_comes_back_on_any_free_space()
    {
        var position = new Position(InvisibleManPlayer, heroAt: 0, enemyAt: 5).Expect(new RemoveFighterFromBoardEAD(new FighterID(0, 0)));
        Assert.Empty(position.Hero.PlacesOnBoard);

        position.Expect(new StartYourTurnEAD(0, UndoStateType_core.CanNotBeUndo)).Answer(new StartYourTurnPAD(0));
        // Of the 12 fields only the enemy's is taken, which leaves 11.
        Assert.Equal(11, position.Asked<SelectNewPositionEAD>().FieldsID.Count);
        position.Answer(new SelectNewPositionPAD(9, 0));
        // He stands there as soon as the field is chosen, before any confirmation.
        Assert.Equal(position.Hero.fighterID, position.Game.Board.Fields[9].fighterId);
    }

    [Fact]
    public void Doors_that_belong_together_move_together_and_cost_a_point_to_open()
    {
        // The hero on 3 stands next to a door; 4 lies behind it.
        var position = new Position(SinbadPlayer, heroAt: 3, enemyAt: 5).Expect(new StartActionEAD(0), new EndActionEAD(0))
            .Answer(new StartManeuverPAD(0));
        position.Answer(new SelectFighterToStartMovePAD(position.Hero.fighterID, 0));
        var door = position.Asked<ChangeDoorStateEAD>().LineIdsWithDoors[0];

        position.Answer(new ChangeDoorStatePAD(0, door));
        // Only one line was answered, but every line with a door has to follow.
        Assert.All(position.Game.Board.Lines.Where(line => line.DoorExists), line => Assert.Equal(DoorState.Closed, line.DoorState));
        Assert.DoesNotContain(4, position.Asked<MoveFighterEAD>().Fields);

        // Two steps use all points up: the door can't be opened any more.
        position.Answer(new MoveFighterPAD(1, 0));
        position.Answer(new FinishCurrentFighterMovePAD(0));
        Assert.False(position.Game.generateExpectedActionsListForFirstAction().ListHasAnyEADOfType<ChangeDoorStateEAD>());
    }

    [Fact]
    public void A_turn_that_ends_early_loses_its_actions_and_gets_them_back_when_undone()
    {
        var position = new Position(InvisibleManPlayer, heroAt: 0, enemyAt: 5);
        // Put into the timeline directly, so that nothing has run when the text is taken.
        position.Game.Timeline.AddListOfEAD(
            [new EndYourTurnEarlyEAD(0), new EndActionEAD(0), new StartActionEAD(0), new EndActionEAD(0), new EndYourTurnEAD(0),
                new ConfirmEndTurnEAD(0)]);
        var before = StateText.Of(position.Game);

        position.Answer(new EndYourTurnEarlyPAD(0));
        // The actions left and the normal end of the turn are gone from the front; only the
        // confirmation waits.
        Assert.IsType<ConfirmEndTurnEAD>(position.Game.GetFirstExpected());
        // Takes back everything done, including what followed without an answer. The set-up must
        // therefore leave no done actions behind, or this would go back beyond the saved text.
        position.Game.UndoWhileFuncTrue(() => position.Game.Timeline.DoneActions.Count > 0);
        Assert.Equal(before, StateText.Of(position.Game));
    }

    /// <summary>
    /// The sidekick on 6 is the only other fighter of player 0 on the board, so after the hero and
    /// the sidekick the maneuver is over.
    /// </summary>
    private static Position Maneuver(out Fighter sidekick)
    {
        var position = new Position(SinbadPlayer, heroAt: 0, enemyAt: 5);
        sidekick = position.Game.Players[0].SideKicks[0];
        return position.Place(sidekick, 6).Expect(new StartActionEAD(0), new EndActionEAD(0)).Answer(new StartManeuverPAD(0));
    }

    /// <summary>
    /// Boosts, doors and passing through occupied fields are switched off, so the offer depends
    /// only on the kind of move, its points and who stands where.
    /// </summary>
    private static StartMovementTriggerEAD Move(HowManyMovePoints.MovePointType type, int points, HowManyFighters howMany) => new(
        howManyCardsCanBeUsedToBoost: 0, FighterTypeToMove.YourFighter, new HowManyMovePoints(type, points), availableFightersIds: [],
        passThroughOccupation: false, howMany, canUseDoors: false, ownerId: 0);
}
