using System.Collections.Concurrent;
using OnlineProtocol;

namespace Tools;

/// <summary>Plays many a <see cref="CutGame"/> on one server. A game that fails is told and counted, and the others go on.</summary>
public sealed class CutRun(int gameCount, TextWriter progress)
{
    private const int GamesAtOnce = 24;
    private const int TellEvery = 50;

    private static readonly (int Persons, int Places)[] Tables = [(2, 2), (4, 4), (2, 4), (2, 2), (3, 4)];
    private static readonly string NotYourMove = TextTable.Load(ContentFolder.Find()).Find(Reply.KeyOf(Refusal.NotYourMove)) ?? "";

    private readonly ConcurrentDictionary<string, int> _events = [];
    private readonly ConcurrentQueue<string> _failures = [];
    private int _moves;
    private int _returns;
    private int _setUpAgain;
    private int _ended;

    public async Task<string> Run()
    {
        await using var server = await ServerInside.StartNew(TimeProvider.System);
        await Parallel.ForAsync(0, gameCount, new ParallelOptions { MaxDegreeOfParallelism = GamesAtOnce },
            async (index, _) => await Play(server, index));
        server.DemandNoError();
        var figures = $"games {gameCount}, failed {_failures.Count}, set up again {_setUpAgain}, moves {_moves}, "
            + $"cuts {Count("Rejoined")}, returns {_returns}, abandons {Count("RoomAbandoned")}, "
            + $"reloads {Count("Reload")}";
        Demand.That(_failures.IsEmpty, $"{figures}; the first: {_failures.FirstOrDefault()}");
        return $"{figures}, all ends equal";

        int Count(string name) => _events.GetValueOrDefault(name);
    }

    private async Task Play(LocalServer server, int index)
    {
        var (persons, places) = Tables[index % Tables.Length];
        using var game = new CutGame(server, $"game{index}", persons, places, TimeSpan.FromMilliseconds(index % 3));
        try
        {
            await MainLoop.Run(game.Play);
            Demand.That(!game.Events.Contains($"Reload:{NotYourMove}"), "an honest move was refused for want of the right to it");
        }
        catch (RunFailedException failure)
        {
            _failures.Enqueue(failure.Message);
            progress.WriteLine($"game {index} FAILED: {failure.Message}");
        }

        Interlocked.Add(ref _moves, game.Moves);
        Interlocked.Add(ref _returns, game.Returns);
        Interlocked.Add(ref _setUpAgain, game.VainSetUps);
        foreach (var name in game.Events)
            _events.AddOrUpdate(name.Split(':')[0], 1, (_, count) => count + 1);
        if (Interlocked.Increment(ref _ended) is var ended && ended % TellEvery == 0)
            progress.WriteLine($"{ended} of {gameCount} games, failed {_failures.Count}");
    }
}
