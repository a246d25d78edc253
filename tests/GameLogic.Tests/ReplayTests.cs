/*
 * Tests going back in a game between two random players. One test undoes to a player's last turn,
 * performs the answers that were taken back again and compares the visible state as text. The
 * other uses the two full undos one after the other, so the second starts from where the first has
 * stopped.
 */
using static Orvane.Logic.Enums.PlayerCharacterType;

namespace GameLogic.Tests;

public sealed class ReplayTests
{
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_player_sees_again_what_happened_since_his_turn(int player)
    {
        var game = TestGames.Start(MedusaPlayer, KingArthurPlayer);
        var run = new GameRun(game, [new RandomPlayer(1), new RandomPlayer(2)]);
        while (game.CurrentRoundNumber < 6)
            run.Step();
        var now = Tell(game);
        var history = game.Timeline.DoneActions;

        var takenBack = game.UndoToPlayersLastTurn(player, out var isError);
        Assert.False(isError);
        // The start of the player's turn itself stays done; the undo stops right after it.
        Assert.Equal(player, Assert.IsType<StartYourTurnEAD>(game.Timeline.GetLastDoneTimelineElement()!.EAD).OwnerPlayerId);
        Assert.Contains(takenBack, answer => answer.OwnerPlayerId == 1 - player);
        Assert.DoesNotContain(history, step => takenBack.Contains(step.PAD!));

        // The answers come back with the newest first, so they are replayed from the end of the
        // list. A skip is performed even where it counts as an empty action.
        for (var i = takenBack.Count - 1; i >= 0; i--)
        {
            // Steps that follow by themselves have been taken back with the others, and follow again.
            if (!GameModel_core.isPadSpecialEmptyAction(takenBack[i]) || takenBack[i] is SkipPAD_Core)
                Assert.Equal(ActionStatus_core.Ok, game.PerformAction(takenBack[i], PerformType_Core.Automatically));
        }

        Assert.Equal(now, Tell(game));
    }

    [Fact]
    public void A_game_goes_back_to_the_last_start_of_a_turn_and_to_the_last_end_of_a_persons()
    {
        var game = TestGames.Start(MedusaPlayer, KingArthurPlayer);
        // The player types matter to the second undo, which looks for the end of a human's turn
        // and has to pass over the AI's.
        game.Players[0].SetPlayerType(PlayerType.Human);
        game.Players[1].SetPlayerType(PlayerType.AIEasy);
        var run = new GameRun(game, [new RandomPlayer(1), new RandomPlayer(2)]);
        // Stops within a turn of player 0, so that there is a start of his to go back to and a
        // finished turn of the AI before it.
        while (game.CurrentRoundNumber < 4 || game.TurnOwnerPlayerId != 0 || game.GetFirstExpected() is not StartActionEAD)
            run.Step();

        // Here the start of the turn is taken back too and is expected again.
        game.FullUndoToLastStartTurn();
        Assert.Equal(0, Assert.IsType<StartYourTurnEAD>(game.GetFirstExpected()).OwnerPlayerId);
        game.FullUndoToLastHumanEndTurn();
        Assert.Equal(0, Assert.IsType<EndYourTurnEAD>(game.GetFirstExpected()).OwnerPlayerId);
    }

    /// <summary>All that players see. Whether a step was done by hand is not part of it.</summary>
    private static string Tell(GameModel game) =>
        string.Join("\n", [
            StateText.Of(game.Board), StateText.Of(game.CardManager), .. game.Players.Select(StateText.Of),
            $"{game.CurrentRoundNumber} {game.GetFirstExpected()}"]);
}
