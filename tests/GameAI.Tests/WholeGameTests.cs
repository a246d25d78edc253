/*
 * Plays whole games to their end with one decider in all seats and then examines what it has
 * recorded or how the game came out. Play builds the run and returns the finished game, so that
 * its final position can be hashed. The tests cover the regular search, searches that throw, and
 * the last resort, which is tried on copies while a random player carries on the real game.
 */
namespace GameAI.Tests;

/// <summary>Computer players finish their games, by the search and without it.</summary>
public sealed class WholeGameTests
{
    [Theory]
    [InlineData(MapType.Zovevu, RobinHoodPlayer, InvisibleManPlayer)]
    [InlineData(MapType.Sarpedon, JekyllHydePlayer, BeowulfPlayer)]
    [InlineData(MapType.Soho, SinbadPlayer, AlicePlayer, MedusaPlayer, KingArthurPlayer)]
    [InlineData(MapType.Sarpedon, LittleRedPlayer, BigfootPlayer, SherlockHolmesPlayer, DraculaPlayer)]
    public void The_search_answers_every_question(MapType map, params PlayerCharacterType[] heroes)
    {
        var computer = new ComputerPlayer();

        Play(Games.Start(heroes, map, seed: 1), computer);

        Assert.Empty(computer.Fallbacks);
        // Without this check, a computer that never searched would pass as one that never needed a
        // fallback.
        Assert.NotEqual(0, computer.Searches);
    }

    [Fact]
    public void The_same_seed_gives_the_same_game_alone_and_beside_others()
    {
        var alone = HashOfGame(seed: 1);
        // The seeds alternate between 1 and 2, and AsOrdered keeps each hash at its index. Even
        // places have to equal the lone game; odd ones have to differ, which shows that the hash
        // can tell games apart.
        var together = Enumerable.Range(0, 8).AsParallel().AsOrdered().Select(game => HashOfGame(seed: 1 + game % 2)).ToList();

        Assert.All(together.Index(), game => Assert.Equal(game.Index % 2 == 0, game.Item == alone));

        static string HashOfGame(int seed) =>
            StateText.HashOf(Play(Games.Start([MedusaPlayer, KingArthurPlayer], MapType.Marmoreal, seed), new ComputerPlayer()));
    }

    [Fact]
    public void When_every_search_fails_the_game_goes_on_and_each_fallback_is_counted()
    {
        // The exception is thrown from the callback for a finished search, so each search counts
        // as failed.
        var computer = new ComputerPlayer { Searched = _ => throw new InvalidOperationException("broken") };

        Play(Games.Start([JekyllHydePlayer, MedusaPlayer], MapType.Yukon, seed: 1), computer);

        Assert.All(computer.Fallbacks, move => Assert.Equal("broken", move.Fault?.Message));
        // Both kinds of fallback have to occur, and no other; how often does not matter.
        Assert.Equal([Fallback.FixedLine, Fallback.LastResort], computer.Fallbacks.Select(move => move.Fallback).Distinct().Order());
    }

    [Fact]
    public void The_last_resort_has_a_legal_answer_to_every_question_of_every_hero()
    {
        // The heroes are gone through twice, so each plays with two seeds. Seeds 0 and 1 meet the
        // first hero, 2 and 3 the second, and halving keeps the index within the list.
        foreach (var (seed, hero) in Games.Heroes.Concat(Games.Heroes).Index())
            Play(Games.Start([hero, Games.Heroes[seed / 2]], MapType.Zovevu, seed), new WithLastResortAtHand(seed));
    }

    private static GameModel Play(GameModel game, IDecider decider)
    {
        new GameRun(game, [.. game.Players.Select(_ => decider)]).PlayToEnd();
        return game;
    }

    /// <summary>Plays at random, which leads to every question, and tries the last resort on a copy each time.</summary>
    private sealed class WithLastResortAtHand(int seed) : IDecider
    {
        private readonly RandomPlayer _random = new(seed);

        public PerformedActionData_core? Decide(GameModel game, IReadOnlyList<ExpectedActionData_core> expected)
        {
            // The answer is worked out and performed on the copy, so the real game is still at the
            // same question when the random player answers it.
            var copy = game.GetCopy();
            var answer = LastResort.AnswerFor(copy, expected[0].OwnerPlayerId);
            Assert.True(answer is not null, $"Nothing answers {expected[0].GetType().Name}.");
            Assert.Equal(ActionStatus_core.Ok, copy.PerformAction(answer, PerformType_Core.Manually));
            return _random.Decide(game, expected);
        }
    }
}
