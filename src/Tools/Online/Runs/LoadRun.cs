/*
 * Measures how a server process bears many games at once, and writes the figures to the given
 * writer. Run starts the server and the games, then starts one loop of moves for each game and,
 * with pauses, two loops of polls for each player. The loops all go through Repeat, keep to the
 * clock _running and fill the same queues and counter, which Run reads once they have ended. A
 * refused answer is noted and ends its own loop, while the others go on.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using CoreOnline;
using OnlineProtocol;

namespace Tools;

/// <summary>Many games at once against a server in another process, whose players poll as clients do.</summary>
/// <param name="hasPauses">A move every five seconds in each game; else as fast as the server answers, and no polling.</param>
public sealed class LoadRun(int connections, TimeSpan duration, bool hasPauses)
{
    private static readonly TimeSpan BetweenMoves = TimeSpan.FromSeconds(5);

    private readonly ConcurrentQueue<double> _milliseconds = [];
    private readonly ConcurrentQueue<Refusal> _errors = [];
    private readonly Stopwatch _running = new();
    /// <summary>
    /// Raised by many loops at once, hence with Interlocked.
    /// </summary>
    private int _polls;

    /// <returns>Whether there was no error.</returns>
    public async Task<bool> Run(TextWriter output)
    {
        await using var server = new ServerProcess();
        await server.Start();
        var games = await BareGame.StartMany(server.Address, connections / 2);
        var players = games.SelectMany(game => game.Players).ToList();
        output.WriteLine($"connections {players.Count}, games {games.Length}");

        // Starting the server and the games has used processor time already. It is taken off
        // below, so that the load alone counts.
        var processorBefore = server.ProcessorTime;
        _running.Start();
        await Task.WhenAll([.. games.Select(Play), .. hasPauses ? players.SelectMany(player => Poll(player.Client)) : []]);
        var seconds = _running.Elapsed.TotalSeconds;
        var processor = server.ProcessorTime - processorBefore;
        // A player whose connection is down at the end counts as an error, even if none of its
        // calls was refused.
        foreach (var _ in players.Where(player => !player.Client.IsConnected))
            _errors.Enqueue(Refusal.NotConnected);
        server.DemandNoError();

        // Without moves the list still holds one zero, so that the indexes below exist. With 200
        // moves the median is times[100] and p99 is times[198].
        var times = _milliseconds.Order().DefaultIfEmpty().ToList();
        var moves = _milliseconds.Count;
        output.WriteLine(
            $"{moves / seconds:0} moves and {_polls / seconds:0} polls a second; half of the moves in {times[moves / 2]:0} ms");
        output.WriteLine(
            $"server: {processor.TotalMilliseconds / Math.Max(moves, 1):0.00} ms of processor time a move, {server.MostBytes >> 20} MB");
        foreach (var (code, count) in _errors.CountBy(code => code))
            output.WriteLine($"{code}: {count}");
        output.WriteLine($"moves {moves}, errors {_errors.Count}, p99 {times[moves * 99 / 100]:0} ms");
        await server.Stop();
        Array.ForEach(games, game => game.Dispose());
        return _errors.IsEmpty;
    }

    private Task Play(BareGame game) => Repeat(hasPauses ? BetweenMoves : TimeSpan.Zero, async () =>
    {
        if (game.IsOver)
            return false;
        // Taken before the clock is read, so that getting the move doesn't count as the server's
        // time.
        var move = game.Next;
        var sent = Stopwatch.GetTimestamp();
        if (!IsOk(await game.Move(move)))
            return false;
        _milliseconds.Enqueue(Stopwatch.GetElapsedTime(sent).TotalMilliseconds);
        return true;
    });

    private Task[] Poll(GameServerClient client)
    {
        return
        [
            Repeat(TimeSpan.FromSeconds(12), async () =>
                IsOk(await Ask(Procedures.GetLobbyMatches)) && IsOk(await List(Collections.UserGames))),
            Repeat(TimeSpan.FromSeconds(20), async () =>
            {
                var lastOnline = await List(Collections.LastOnline);
                var users = lastOnline.Read<StorageList<LastOnlineList>>()?.Objects[0].Value.Users ?? [];
                return IsOk(lastOnline) && IsOk(await Ask(Procedures.GetUsers, new IdList([.. users.Select(user => user.UserId)])))
                    && IsOk(await Ask(Procedures.GetRelations)) && IsOk(await Ask(Procedures.GetNotifications));
            }),
        ];

        Task<Reply> List(string collection) => Ask(Procedures.ListStorage, new StorageRequest(collection));

        Task<Reply> Ask(string procedure, object? payload = null)
        {
            Interlocked.Increment(ref _polls);
            return client.Rpc(procedure, payload);
        }
    }

    /// <summary>By a timetable, so that a slow server gets no less to do.</summary>
    private async Task Repeat(TimeSpan interval, Func<Task<bool>> step)
    {
        // Hands the thread back at once, so that starting one loop doesn't hold up the next.
        await Task.Yield();
        // The first step falls at a random point of the first interval, which spreads the loops.
        // With five seconds and a start at 2 s, steps are due at 7 s and 12 s; if the first takes
        // 6 s, the second follows at 8 s without a pause. With no interval, due stays zero and the
        // clock alone ends the loop.
        for (var due = interval * Random.Shared.NextDouble(); due < duration && _running.Elapsed < duration; due += interval)
        {
            if (due - _running.Elapsed is { Ticks: > 0 } pause)
                await Task.Delay(pause);
            if (!await step())
                return;
        }
    }

    private bool IsOk(Reply reply)
    {
        if (!reply.IsOk)
            _errors.Enqueue(reply.Code);
        return reply.IsOk;
    }
}
