using System.Diagnostics;
using System.Text.Json;

namespace Tools;

/// <summary>A server in this process and whole clients, each in one of its own, from the first click to the final screen.</summary>
/// <param name="command">Makes this program one of the clients, once it is given a seat and a server.</param>
/// <param name="persons">The number of clients: two, or up to four in two teams.</param>
/// <param name="seed">Of the server's chance.</param>
/// <param name="hasFaults">Each client's line is cut once, and the server is restarted once.</param>
/// <param name="isLeft">Each client goes to the lobby once and comes back, so that answers may cross on their way.</param>
public sealed class PlayRun(IReadOnlyList<string> command, int persons, int seed, bool hasFaults, bool isLeft = false)
{
    /// <summary>The shortest games take more steps than all faults together.</summary>
    private const int StepsBetweenFaults = 40;

    private readonly Queue<Func<Task>> _faults = [];
    private int _nextFaultAt = StepsBetweenFaults;

    /// <returns>The line that tells the result.</returns>
    public async Task<string> Run()
    {
        await using var server = new ServerInside(TimeProvider.System) { Chance = new Random(seed) };
        await server.Start();
        List<FaultyLine> lines = [.. Enumerable.Range(0, persons).Select(_ => new FaultyLine(server.Address))];
        List<Process> clients =
            [.. lines.Select((line, seat) => ThisProgram.Start([.. command, "--seat", $"{seat}", "--server", line.Address.Line]))];
        try
        {
            if (hasFaults)
                PlanFaults(server, lines);
            var ends = new List<ClientReport>();
            await foreach (var end in Task.WhenEach(clients.Select(Follow)))
                ends.Add(await end);
            return await Judge(server, ends);
        }
        finally
        {
            await Task.WhenAll(clients.Select(Dismiss));
            lines.ForEach(line => line.Dispose());
        }
    }

    private static async Task Dismiss(Process client)
    {
        using (client)
        {
            client.StandardInput.Close();
            await Task.WhenAny(client.WaitForExitAsync(), Task.Delay(TimeSpan.FromSeconds(3)));
            client.Kill();
        }
    }

    private void PlanFaults(LocalServer server, List<FaultyLine> lines)
    {
        foreach (var line in lines)
            _faults.Enqueue(() => Task.Run(line.Cut));
        _faults.Enqueue(async () =>
        {
            await server.Stop();
            await server.Start();
        });
    }

    private async Task<ClientReport> Follow(Process client, int seat)
    {
        while (await client.StandardOutput.ReadLineAsync() is { } line)
        {
            if (!line.StartsWith('{') || JsonSerializer.Deserialize<ClientReport>(line) is not { } report)
                continue;
            Demand.That(report.Result?.Fault is null, $"seat {seat}: {report.Result?.Fault}");
            if (report.Result is not null)
                return report;
            if (seat == 0 && report.Steps >= _nextFaultAt && _faults.TryDequeue(out var fault))
            {
                _nextFaultAt = report.Steps + StepsBetweenFaults;
                await fault();
            }
        }

        throw new RunFailedException($"the client of seat {seat} has ended without a result");
    }

    private async Task<string> Judge(LocalServer server, List<ClientReport> ends)
    {
        var (first, reloads) = (ends[0], ends.Sum(end => end.Result!.Reloads));
        var stored = await server.GetHashOf(first.RoomId);
        Demand.That(ends.TrueForAll(end => end.Hash == stored && end.Steps == first.Steps),
            $"the server ends at {stored}, the clients at {string.Join(" and ", ends.Select(end => $"{end.Hash}, step {end.Steps}"))}");
        Demand.That(hasFaults ? reloads > 0 : isLeft || reloads == 0, $"{reloads} reloads");
        var wrongSigns = ends.SelectMany(end => end.Result!.Signs).Where(click => !click.IsTrue).ToList();
        Demand.That(wrongSigns.Count == 0, $"wrong signs: {string.Join(", ", wrongSigns)}");
        var winners = ends.Count(end => end.HasOnlineWin);
        Demand.That(ends.TrueForAll(end => end.CountedGames == 1) && (winners == persons / 2 || winners == (persons + 1) / 2),
            "the statistics or the winner's achievement are wrong");
        server.DemandNoError();

        // The room's id is new in every run.
        var game = (await server.Export(first.RoomId)).Game!.Replay()!;
        game.RoomId = null;
        return $"clients {ends.Count}, steps {first.Steps}, reloads {reloads}, state {StateText.HashOf(game)}";
    }
}
