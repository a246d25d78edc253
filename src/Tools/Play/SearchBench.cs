/*
 * Measures the computer player in whole games: simulated moves per second, then the time and
 * memory of its searches for each kind, and last the flood that finds a fighter's reach. PlayGame
 * serves the first two; it returns the moves and leaves times and bytes behind as side effects.
 */
using Orvane.AI;

namespace Tools;

/// <summary>The rates of the computer opponent, in the searches of real games.</summary>
internal sealed class SearchBench(GameMaker maker)
{
    /// <summary>
    /// Heroes are taken two by two, each pair with the next map, until heroes or maps run out.
    /// </summary>
    private readonly List<GameSetting> _settings = [.. EnumsLogic.GetAllPlayerCharacterTypes().Chunk(2).Zip(TypedNames.Maps)
        .Select((game, i) => new GameSetting(game.First, game.Second, Seed: i + 1, ["hard"]))];

    private int _next;
    private long _allocated;

    public void Run()
    {
        Rates.Tell("simulated moves in the search", () => PlayGame(_settings[_next++ % _settings.Count], []));
        // Drops what the rate measurement above added, so that the printed sum covers just the two
        // kinds below.
        _allocated = 0;
        foreach (var kind in (string[])["easy", "hard"])
        {
            var times = new List<TimeSpan>();
            // Both kinds play the same heroes, maps and seeds, so their times can be compared.
            _settings.ForEach(setting => PlayGame(setting with { Players = [kind] }, times));
            Console.WriteLine(TimedDecider.Describe(kind, times));
        }

        Console.WriteLine($"bytes allocated in the iterations of these searches: {_allocated}");

        var game = maker.Start(_settings[0] with { Map = MapType.Zovevu });
        RunToFirstTurn(game);
        var state = new AIGameStateFactory(game).GenerateAIGameState(game);
        Rates.Tell("floods for the reach of a fighter", () => Flood(state));
    }

    private static void RunToFirstTurn(GameModel game)
    {
        var run = new GameRun(game, [new RandomPlayer(1), new RandomPlayer(2)]);
        // The state for the floods is taken where a player is to choose an action, not during the
        // setup.
        while (game.GetFirstExpected() is not StartActionEAD)
            run.Step();
    }

    private static long Flood(AIGameState state)
    {
        const int floods = 100_000;
        var reached = 0L;
        // The reach asked for cycles through 2, 3, 4 and 5. Sign turns each count into 0 or 1, so
        // the sum is the number of floods that found a space.
        for (var i = 0; i < floods; i++)
            reached += Math.Sign(Bits.Count(new Walk(state, fighter: 0, passesEnemies: false, opensDoors: true).Reach(2 + i % 4)));
        return reached;
    }

    /// <returns>How many moves were simulated.</returns>
    private long PlayGame(GameSetting setting, List<TimeSpan> times)
    {
        long moves = 0;
        var computer = new ComputerPlayer
        {
            Searched = search =>
            {
                moves += search.MovesPlayed;
                _allocated += search.BytesAllocated;
            },
        };
        // One decider sits in both seats, so its times hold the answers of both players.
        var timed = new TimedDecider(computer, Rates.Now);
        new GameRun(maker.Start(setting), [timed, timed]).PlayToEnd();
        times.AddRange(timed.Times);
        return moves;
    }
}
