using Orvane.AI;

namespace Server.Tests;

public sealed class ComputerOnlineTests
{
    private const int MovesAfterTakingOver = 3;

    private static readonly RoomGames Games = new(ContentFolder.Find());

    public static TheoryData<int> Seeds => [.. Enumerable.Range(0, ContentCatalogue.Heroes.Count / 2)];

    /// <summary>A local game is taken back to the start of an action for the computer. Online it must go on from anywhere.</summary>
    [Theory]
    [MemberData(nameof(Seeds))]
    public void The_computer_takes_a_seat_over_at_any_question_and_the_referee_takes_its_moves(int seed)
    {
        var heroes = ContentCatalogue.Heroes;
        var seats = Enumerable.Range(0, seed % 3 == 2 ? 4 : 2).Select(seat => new RoomSeat("name", PlayerType.Human,
            SkirmoraActorCustomData.ForSeat(seat, heroes[(2 * seed + seat) % heroes.Count].HeroType, [])));
        var game = Games.Start("room", "name", new(), [.. seats], new Random(seed).Next);
        var everybody = new Duties([.. game.Players.Select(player => player.Id)]);
        var moves = new RandomMoves(seed);
        var tried = new HashSet<string>();
        while (everybody.AnsweredBy(game) is { } seat)
        {
            var question = string.Join(' ', game.generateExpectedActionsListForFirstAction().Select(action => action.GetType().Name));
            if (game.GetFirstExpectedOwnerId() == seat && tried.Add($"{seat} {question}"))
                TakeOver(game, seat, question);
            game = Referee.Replay(game, MoveData.Write(moves.Next(game, everybody, seat))).Game;
        }
    }

    private static void TakeOver(GameModel game, int seat, string question)
    {
        game = Referee.Replay(game, Duties.HandOver(game, seat)).Game;
        Assert.True(game.GetPlayerType(seat).IsAI());
        for (var i = 0; i < MovesAfterTakingOver && IsAsked(); i++)
        {
            var computed = new AIAlghoritmerFasada(game.GetCopy()).ComputeMove(seat);
            var ruling = Referee.Judge(game, MoveData.Write(computed.Move), new MoveSender(seat ^ 1, IsMaster: true));
            Assert.True(ruling.Verdict == Verdict.Taken && computed.Fault is null, $"{ruling.Verdict} after {question} {computed.Fault}");
            game = ruling.Game;
        }

        bool IsAsked() => game.GetFirstExpectedOwnerId() == seat && game.GetFirstExpected() is not FinishFightEAD;
    }
}
