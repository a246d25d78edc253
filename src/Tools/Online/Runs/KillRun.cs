using System.Diagnostics;

namespace Tools;

/// <summary>Kills a server again and again while games are played. No move that it has answered may be lost, and none doubled.</summary>
public static class KillRun
{
    /// <summary>The kills are spread over so many moves of each game; few games are shorter.</summary>
    private const int MovesUnderFire = 80;

    public static async Task<string> Run(int gameCount, int kills)
    {
        await using var server = new ServerProcess();
        await server.Start();
        var games = await BareGame.StartMany(server.Address, gameCount);
        var unanswered = 0;
        var starts = new List<double>();
        for (var kill = 0; kill < kills; kill++)
        {
            await PlayAndKill(server, games, Random.Shared.Next(1, (gameCount * MovesUnderFire / kills) + 2));
            var starting = Stopwatch.StartNew();
            await server.Start();
            starts.Add(starting.Elapsed.TotalSeconds);
            unanswered += (await Task.WhenAll(games.Select(Return))).Sum();
        }

        await Task.WhenAll(games.Select(game => game.PlayToEnd(server)));
        server.DemandNoError();
        Array.ForEach(games, game => game.Dispose());
        return $"kills {kills}, games {gameCount}, moves {games.Sum(game => game.Moves)}, stored without an answer and sent again "
            + $"{unanswered}, all ends equal; up again in {starts.DefaultIfEmpty().Average():0.0} s, "
            + $"at most {starts.DefaultIfEmpty().Max():0.0} s";
    }

    private static async Task PlayAndKill(ServerProcess server, BareGame[] games, int movesBeforeKill)
    {
        await Task.WhenAll(games.Select(async game =>
        {
            while (!game.IsOver && await game.Move() is var reply && !reply.IsUnanswered)
            {
                Demand.That(reply.IsOk, $"a move was refused: {reply.Code}");
                if (Interlocked.Decrement(ref movesBeforeKill) == 0)
                    await server.Stop();
            }
        }));
        await server.Stop();
    }

    /// <returns>How many moves the server has stored without getting to answer them.</returns>
    private static async Task<int> Return(BareGame game)
    {
        var stored = 0;
        foreach (var player in game.Players)
        {
            player.Client.Disconnect();
            stored = (await player.Enter(game.RoomId)).Moves;
        }

        var unanswered = stored - game.Moves;
        Demand.That(unanswered is 0 or 1, $"{game.Moves} moves were answered, and the server knows {stored}");
        if (unanswered == 1)
            await game.Move().Ok();
        return unanswered;
    }
}
