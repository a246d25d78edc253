using System.Diagnostics;
using Dapper;
using OnlineProtocol;

namespace Tools;

/// <summary>
/// A machine that sleeps, a clock that is set, and a disk that is full for longer than a player has for his move. Each time the player
/// whose turn it is must keep his seat and his time, and must still lose them when he does nothing.
/// </summary>
public static class ClockRuns
{
    /// <summary>So a player's five minutes take five seconds.</summary>
    private const int Speed = 60;

    private static readonly TimeSpan Longer = TimeSpan.FromSeconds(320);

    public static Task<string> Sleep() => Run(async (clock, _, game) =>
    {
        for (var sleep = 0; sleep < 3; sleep++)
        {
            clock.Sleep(Longer);
            await clock.Pass(TimeSpan.FromSeconds(30));
            await game.Move().Ok();
            await game.PlayToDecision();
        }

        return "slept three times for 320 s";
    });

    public static Task<string> SetClock() => Run(async (clock, server, game) =>
    {
        TimeSpan[] settings = [TimeSpan.FromDays(-1), TimeSpan.FromDays(2), TimeSpan.FromDays(-400), TimeSpan.FromHours(1)];
        foreach (var ahead in settings)
        {
            clock.Set(ahead);
            using var newcomer = await BarePlayer.Register(server.Address, $"at{ahead.Days}");
            await newcomer.Client.Post(Protocol.SignInPath, new SignInRequest("gamea", BarePlayer.Password)).Ok();
            await newcomer.Client.Send(Protocol.GlobalChat, RoomOpCode.CHAT, new ChatText("hello")).Ok();
            await clock.Pass(TimeSpan.FromSeconds(30));
            await game.Move().Ok();
            await game.PlayToDecision();
        }

        return "set four times, by up to 400 days";
    });

    public static Task<string> FillDisk() => Run(async (clock, server, game) =>
    {
        // SQLite is held to the size that its file has, and fails as it does on a full disk.
        await server.Running.Store.Write(db => db.Execute("PRAGMA max_page_count = 1"));
        while ((await game.Move()).IsOk)
        {
        }

        await clock.Pass(Longer);
        Demand.That((await game.Move()).Code == Refusal.StorageFailed, "the disk has not stayed full");
        await server.Running.Store.Write(db => db.Execute("PRAGMA max_page_count = 1000000"));
        await game.Move().Ok();
        await game.PlayToDecision();
        return "could store nothing for 320 s";
    });

    private static async Task<string> Run(Func<RestlessClock, ServerInside, BareGame, Task<string>> trouble)
    {
        var clock = new RestlessClock(Speed);
        await using var server = await ServerInside.StartNew(clock);
        using var game = await BareGame.Start(server.Address, "game", TimeLimit.FiveMinutes);
        await game.PlayToDecision();
        var told = await trouble(clock, server, game);

        await clock.Pass(TimeSpan.FromMinutes(4));
        Demand.That(!await HasLostSeat(), "a player has lost time");
        for (var waited = Stopwatch.StartNew(); !await HasLostSeat(); await Task.Delay(20))
            Demand.That(waited.Elapsed < Demand.Patience, "a player's time does not end");
        server.DemandNoError();
        return $"{told}; nobody lost his seat until he let his own time pass";

        async Task<bool> HasLostSeat() => (await server.Export(game.RoomId)).Actors[game.Seat].Abandoned;
    }
}
