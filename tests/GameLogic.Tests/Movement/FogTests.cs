/*
 * Checks how the Invisible Man's fog tokens move and how he jumps to them. WithFogOn places the
 * tokens, the trigger builders queue a fog movement or a jump, and the tests then compare the
 * tokens or fields that the game offers. A movement is answered in a fixed order: choose a token,
 * move it, finish it. What moved last is remembered between queued actions, so their order decides
 * what is offered.
 */
using static Orvane.Logic.Enums.PlayerCharacterType;
using MovePointType = Orvane.Logic.HowManyFogMovePoints.MovePointType;

namespace GameLogic.Tests.Movement;

public sealed class FogTests
{
    [Theory]
    [InlineData(MovePointType.Concrete, 2, new[] { 0, 2, 3, 7 })]
    [InlineData(MovePointType.AnySpace, 0, new[] { 0, 2, 3, 4, 5, 7, 9, 10, 11 })]
    [InlineData(MovePointType.AnyUnoccupiedSpace, 0, new[] { 2, 3, 4, 7, 9, 10, 11 })]
    public void Fog_moves_over_fighters_but_not_onto_other_fog(MovePointType type, int points, int[] expected)
    {
        // The token on 1 moves, the others stay on 6 and 8, and fighters stand on 0 and 5. Two
        // steps reach 0, 2, 3 and 7, but not the tokens' own fields. AnySpace allows 0 and 5 as
        // well, AnyUnoccupiedSpace leaves both out.
        var position = WithFogOn(1, 6, 8).Expect(MoveFog(FogTypeToMove.AnyFog, type, points));
        position.Answer(new SelectFogToMovePAD(position.Asked<SelectFogToMoveEAD>().Fogs[0], 0));
        Assert.Equal(expected, position.Asked<MoveFogEAD>().Fields);
    }

    [Fact]
    public void A_jump_of_no_known_kind_is_a_fault_and_asks_nothing()
    {
        var game = WithFogOn(1, 6, 8).Game;
        // Added without Expect, so the trigger is alone in the timeline. The null below shows that
        // it was taken off even though it failed.
        game.Timeline.AddEAD(new TeleportToFogTriggerEAD((ToWhatFieldsMoveFighter)2, 0));

        Assert.Equal(ActionStatus_core.UnknownError, game.PerformAction(new TeleportToFogTriggerPAD(0)));
        Assert.Null(game.GetFirstExpected());
    }

    [Fact]
    public void The_hero_jumps_to_the_fog_that_moved_last_and_nowhere_before_any_has_moved()
    {
        // No token has moved yet, so the jump is passed over and the end of the turn comes next.
        var position = WithFogOn(1, 6, 8).Expect(new TeleportToFogTriggerEAD(ToWhatFieldsMoveFighter.LastMoved, 0));
        Assert.IsType<ConfirmEndTurnEAD>(position.Game.GetFirstExpected());

        position.Expect(MoveFog(FogTypeToMove.NotLastMoved, MovePointType.Concrete, 3),
            new TeleportToFogTriggerEAD(ToWhatFieldsMoveFighter.LastMoved, 0));
        // NotLastMoved excludes nothing as long as no token has moved.
        Assert.Equal(3, position.Asked<SelectFogToMoveEAD>().Fogs.Count);
        position.Answer(new SelectFogToMovePAD(position.Asked<SelectFogToMoveEAD>().Fogs[0], 0));
        position.Answer(new MoveFogPAD(3, 0));
        Assert.Equal(3, position.Game.CurrentFogMovementData!.CurrentFogData!.Fog.FieldId);
        position.Answer(new FinishCurrentFogMovementPAD(0));
        // Tokens also lie on 6 and 8, but only the field of the one just moved counts.
        Assert.Equal([3], position.Asked<TeleportToFogEAD>().FieldsID);

        position.Answer(new TeleportToFogPAD(3, 0)).Answer(new ConfirmTeleportToFogPAD(0));
        Assert.Equal([3], position.Hero.PlacesOnBoard);
    }

    [Fact]
    public void A_fog_space_with_another_fighter_is_no_place_to_jump_to_and_without_any_the_game_goes_on()
    {
        var jump = new TeleportToFogTriggerEAD(ToWhatFieldsMoveFighter.Any, 0);
        // The enemy stands on 5, so the token there is left out.
        Assert.Equal([1, 8], WithFogOn(1, 5, 8).Expect(jump).Asked<TeleportToFogEAD>().FieldsID);
        Assert.IsType<ConfirmEndTurnEAD>(WithFogOn(5, 5, 5).Expect(jump).Game.GetFirstExpected());
    }

    /// <summary>The Invisible Man stands on 0, his enemy on 5.</summary>
    private static Position WithFogOn(params int[] fields)
    {
        var position = new Position(InvisibleManPlayer, heroAt: 0, enemyAt: 5);
        var tokens = position.Game.Players[0].GetFirstComponentOfType<InvisibleManFogComponent>()!;
        // The index in the array is the token's number, so no more fields may be given than there
        // are tokens.
        for (var token = 0; token < fields.Length; token++)
        {
            // The current and the starting place are set together, so that they agree before a
            // test begins.
            tokens.MoveFog(token, fields[token]);
            tokens.MoveStartingFog(token, fields[token]);
        }

        return position;
    }

    private static StartFogMovementTriggerEAD MoveFog(FogTypeToMove which, MovePointType type, int points) => new(
        new HowManyFighters(1), new HowManyFogMovePoints(type, points), which, availableFogs: [],
        new Target(Target.TargetType.Player, -1), ownerId: 0);

    [Theory]
    [InlineData(true, new[] { 0, 2 })]
    [InlineData(false, new[] { 0, 1, 2 })]
    public void Another_token_than_the_one_that_just_moved_answers_it(bool movesSecondToken, int[] offered)
    {
        var position = new Position(PlayerCharacterType.InvisibleManPlayer, heroAt: 0, enemyAt: 3);
        var fog = position.Game.Players[0].GetFirstComponentOfType<InvisibleManFogComponent>()!;
        // The tokens begin on 0, 2 and 4.
        for (var token = 0; token < 3; token++)
            fog.MoveFog(token, 2 * token);
        // Three movements in a row: the first two set up the memory, the third asks who may still
        // move.
        position.Expect(Movement(FogTypeToMove.AnyFog), Movement(FogTypeToMove.AnyFog), Movement(FogTypeToMove.NotLastMoved));

        Move(token: 0);
        if (movesSecondToken)
            Move(token: 1);
        else
            position.Answer(new FinishCurrentMovementPAD(0));
        // If token 1 moved second, only it is left out. If the second movement ended without a
        // move, token 0 is offered again, so only the movement just before counts.
        Assert.Equal(offered, position.Asked<SelectFogToMoveEAD>().Fogs.Select(token => token.FogId));

        // The token is looked up anew, as its value carries its current field. Targets 6 and 7 are
        // free and differ, so two moves don't collide.
        void Move(int token) => position.Answer(new SelectFogToMovePAD(fog.GetCurrentFogById(token)!.Value, 0))
            .Answer(new MoveFogPAD(6 + token, 0)).Answer(new FinishCurrentFogMovementPAD(0));

        static StartFogMovementTriggerEAD Movement(FogTypeToMove tokens) => new(new HowManyFighters(1),
            new(MovePointType.AnySpace, 999), tokens, availableFogs: [], new Target(Target.TargetType.Player, 0), ownerId: 0);
    }
}
