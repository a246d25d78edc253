/*
 * Plays many whole games in parallel and gathers their faults, so that one run reports them all.
 * PlayAll picks a board with enough starting places for each game and passes the game's number on
 * as its seed. Play checks the invariants along the way and the result at the end, then takes the
 * game back, replays it and goes on from copies or saves. PlayerWhoStillPlays decides at random,
 * but first checks that the question itself is allowed.
 */
using System.Collections.Concurrent;

namespace GameLogic.Tests;

/// <summary>
/// Games between random players with the real decks and boards. Each also goes back to its start and plays on from copies.
/// </summary>
public sealed class WholeGameTests
{
    private static readonly ContentFolder Content = ContentFolder.Find();
    private static readonly StandardDeckLoader Decks = new(Content);
    private static readonly List<PlayerCharacterType> Heroes = EnumsLogic.GetAllPlayerCharacterTypes();
    /// <summary>
    /// Loaded once and shared by parallel games, so a game must be given a copy and never one of
    /// these.
    /// </summary>
    private static readonly List<BoardSkirmora> Boards = [.. Enum.GetValues<MapType>()
        .Where(map => map != MapType.Invalid)
        .Select(map => new BoardReader(Content).Load(map).GetBoardModel())];

    /// <summary>
    /// Takes each pair once and includes a hero against himself: three heroes would give six games.
    /// </summary>
    [Fact]
    public void Every_pair_of_heroes_plays_to_the_end() => PlayAll(
        from first in Heroes from second in Heroes where first <= second select new[] { first, second });

    /// <summary>
    /// The places in the list are 0, 1, 5, 8 for shift 1 and 0, 3, 7, 8 for shift 3, counted from
    /// the hero. With more than eight heroes the four are always different.
    /// </summary>
    [Fact]
    public void Two_play_against_two() => PlayAll(
        from hero in Heroes
        from shift in Enumerable.Range(1, 3)
        select new[] { hero, Next(hero, shift), Next(hero, 4 + shift),
            Next(hero, 8) });

    private static PlayerCharacterType Next(PlayerCharacterType hero, int shift) => Heroes[(Heroes.IndexOf(hero) + shift) % Heroes.Count];

    private static void PlayAll(IEnumerable<PlayerCharacterType[]> games)
    {
        var faults = new ConcurrentBag<string>();
        Parallel.ForEach(games.Select((heroes, number) => (heroes, number)), game =>
        {
            // Four players need four starting places, so smaller boards drop out before the number
            // picks one in turn.
            var boards = Boards.FindAll(board => board.GetStartingFields().Count >= game.heroes.Length);
            var board = boards[game.number % boards.Count];
            try
            {
                Play(game.heroes, board.GetCopy(), game.number);
            }
            catch (Exception fault)
            {
                // Names the heroes, board and seed, which is what it takes to play the failed game
                // again alone.
                faults.Add($"{string.Join(',', game.heroes)} on {board.MapName}, seed {game.number}: {fault}");
            }
        });
        Assert.True(faults.IsEmpty, string.Join("\n", faults));
    }

    private static void Play(PlayerCharacterType[] heroes, BoardSkirmora board, int seed)
    {
        var game = TestGames.Start(seed, heroes, Decks, board);
        // Has to be taken before the run, which changes the game itself.
        var start = game.GetCopy();
        var run = new GameRun(game, [.. heroes.Select((_, player) => new PlayerWhoStillPlays(seed + player))],
            () => GameInvariants.Check(game));
        var result = run.PlayToEnd();
        Assert.All(result.loosersIDs, player => Assert.True(game.Players[player].AreHeroesDefeated()));
        Assert.Contains(result.winnersIDs, player => !game.Players[player].AreHeroesDefeated());
        GameChecks.TakeBackAndReplay(run, start);
        // Even seeds go on from copies and odd ones from saves, so both ways are tried without
        // doing both for each game.
        if (seed % 2 == 0)
            GameChecks.PlayOnFromCopies(run, start);
        else
            GameChecks.PlayOnFromSaves(run, start);
    }

    /// <summary>A random player. Nobody may ask him once he has no fighter left, but to put away the fight in which he fell.</summary>
    private sealed class PlayerWhoStillPlays(int seed) : IDecider
    {
        private readonly RandomPlayer _player = new(seed);

        public PerformedActionData_core? Decide(GameModel game, IReadOnlyList<ExpectedActionData_core> expected)
        {
            var question = expected.First(RandomPlayer.IsOpen);
            // He sees the result of his last fight before he is asked whether to watch.
            Assert.False(question is ConfirmSurrenderOrSpectateEAD && game.CurrentFightInfo is not null);
            // These two may still reach a beaten player: one puts away his last fight, the other
            // asks whether he wants to watch.
            var isAskedAnyway = question is FinishFightEAD or ConfirmSurrenderOrSpectateEAD;
            Assert.False(!isAskedAnyway && game.isPlayerDefeated(game.GetPlayerWithId(question.OwnerPlayerId)),
                $"{question.GetType().Name} asks a beaten player.");
            Assert.DoesNotContain(OpponentsIn(question), opponent => game.isPlayerDefeated(game.Players[opponent]));
            return _player.Decide(game, expected);
        }

        /// <summary>
        /// A question that isn't listed yields no opponents and passes the check unseen, so a new
        /// one that offers opponents has to be added here.
        /// </summary>
        private static IReadOnlyList<int> OpponentsIn(ExpectedActionData_core question) => question switch
        {
            SelectOpponentToDiscardCardOfYourChoiceEAD choice => choice.OpponentsIDs,
            SelectOponentToDiscardCardVigorAndCourageEAD choice => choice.Opponents,
            SelectOpponentForStealFromTheRichCardEAD choice => choice.Opponents,
            SelectOpponentForConfirmSuspicionsEAD choice => choice.OpponentsIDs,
            SelectPlayerForMasterOfDisguiseCardEAD choice => choice.AvailableOpponentsIDs,
            _ => [],
        };
    }
}
