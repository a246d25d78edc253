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

        var takenBack = game.UndoToPlayersLastTurn(player, out var isError);
        Assert.False(isError);
        Assert.Equal(player, Assert.IsType<StartYourTurnEAD>(game.Timeline.GetLastDoneTimelineElement()!.EAD).OwnerPlayerId);
        Assert.Contains(takenBack, answer => answer.OwnerPlayerId == 1 - player);

        for (var i = takenBack.Count - 1; i >= 0; i--)
        {
            // Steps that follow by themselves have been taken back with the others, and follow again.
            if (!GameModel_core.isPadSpecialEmptyAction(takenBack[i]) || takenBack[i] is SkipPAD_Core)
                Assert.Equal(ActionStatus_core.Ok, game.PerformAction(takenBack[i], PerformType_Core.Automatically));
        }

        Assert.Equal(now, Tell(game));
    }

    /// <summary>All that players see. Whether a step was done by hand is not part of it.</summary>
    private static string Tell(GameModel game) =>
        string.Join("\n", [
            StateText.Of(game.Board), StateText.Of(game.CardManager), .. game.Players.Select(StateText.Of),
            $"{game.CurrentRoundNumber} {game.GetFirstExpected()}"]);
}
