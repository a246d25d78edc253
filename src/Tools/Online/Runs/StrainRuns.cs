/*
 * Puts a server inside this process under one kind of strain in each method, and demands that it
 * refuses, closes or reconnects while games stay whole. The methods share no state: each starts
 * its own server, throws through Demand if something is wrong, and otherwise returns a line that
 * tells the result. Where one client misbehaves, another game is played to its end at the same
 * time, to show that the others are not held up.
 */
using System.Diagnostics;
using CoreOnline;
using Dapper;
using OnlineProtocol;

namespace Tools;

/// <summary>A full disk, a reader that never reads, a flood of sign-ins, and a line that swallows all. No game may come to harm.</summary>
public static class StrainRuns
{
    /// <summary>SQLite is held to the size that its file has, and fails as it does on a full disk.</summary>
    public static async Task<string> FillDisk()
    {
        await using var server = await ServerInside.StartNew(TimeProvider.System);
        var games = await BareGame.StartMany(server.Address, 8);
        // SQLite doesn't go below the present number of pages, so a limit of 1 means that no page
        // can be added. The limit belongs to the connection and isn't stored in the file.
        await server.Running.Store.Write(db => db.Execute("PRAGMA max_page_count = 1"));
        var refusals = await Task.WhenAll(games.Select(async game =>
        {
            // A successful reply to begin with, so that the loop is entered. A game that ends
            // before the disk is full returns a good reply and is left out of the refused ones.
            var reply = Reply.Done;
            while (reply.IsOk && !game.IsOver)
                reply = await game.Move();
            return reply;
        }));
        var refused = Array.FindAll(refusals, reply => !reply.IsOk);
        // At least one refusal is needed, or the limit was never felt and the run would prove
        // nothing.
        Demand.That(refused.Length > 0 && refused.All(reply => reply is { Code: Refusal.StorageFailed, Text.Length: > 0 }),
            $"a full disk gave: {string.Join(", ", refusals.Select(reply => reply.Code))}");
        // Entering the room gives the server's own count of moves, which must match the moves that
        // were answered.
        foreach (var game in games)
            Demand.That((await game.Players[0].Enter(game.RoomId)).Moves == game.Moves, "a refused move has changed a game");

        await server.Running.Store.Write(db => db.Execute("PRAGMA max_page_count = 1000000"));
        await Task.WhenAll(games.Select(game => game.PlayToEnd(server)));
        server.DemandNoError();
        Array.ForEach(games, game => game.Dispose());
        return $"games {games.Length}, stopped by a refusal with a text {refused.Length}, all played to their ends afterwards";
    }

    public static async Task<string> NeverRead()
    {
        // Ends the run with a failure if the server never closes the reader.
        const int MostTexts = 5000;
        await using var server = await ServerInside.StartNew(TimeProvider.System, "--Limits:WaitingPushes=64");
        using var game = await BareGame.Start(server.Address, "other");
        using var talker = await BarePlayer.Register(server.Address, "talker");
        using var deaf = await BarePlayer.Register(server.Address, "deaf");
        var roomId = await talker.OpenRoom();
        using var line = new DeafLine(server.Address);
        await line.Enter(deaf.Session, roomId);

        // Started but not awaited yet, so that the game runs beside the flood of texts.
        var playing = game.PlayToEnd(server);
        // The die takes two chars in a string, so half as many repeats fill the allowed length:
        // 100 dice have a Length of 200.
        var longest = new ChatText(string.Concat(Enumerable.Repeat("🎲", PlainText.LongestChatText / 2)));
        var texts = 0;
        // The server's log tells of the closing by naming the reader's id. The line is kept alive
        // in each round, so that it is closed for not reading and not for being silent.
        for (; !server.Log.Any(entry => entry.Contains(deaf.Id)); texts++)
        {
            Demand.That(texts < MostTexts, "the reader was not closed");
            await line.KeepAlive();
            await talker.Client.Send(roomId, RoomOpCode.CHAT, longest).Ok();
        }

        await playing;
        server.DemandNoError();
        return $"closed after {texts} unread texts; the talker and another game went on";
    }

    public static async Task<string> FloodSignIns(int count, int passwordRounds)
    {
        // This setting comes after the 100 rounds that LocalServer gives, and holds over them.
        await using var server = await ServerInside.StartNew(TimeProvider.System, $"--PasswordRounds={passwordRounds}");
        using var game = await BareGame.Start(server.Address, "other");
        using var flood = new GameServerClient(server.Address, PatientClock.Instance);
        // The sign-ins are sent all together and awaited only after the game, so that the two
        // compete for the server.
        var asked =
            Task.WhenAll(Enumerable.Range(0, count).Select(i => flood.Post(Protocol.SignInPath, new SignInRequest($"n{i}", "guessed"))));
        await game.PlayToEnd(server);
        var replies = await asked;
        var codes = string.Join(", ", replies.CountBy(reply => reply.Code).Select(code => $"{code.Key} {code.Value}"));
        // Either answer will do, but each needs a text. The counted codes serve as the message if
        // another one turns up.
        Demand.That(replies.All(reply => reply is { Code: Refusal.WrongSignIn or Refusal.Busy, Text.Length: > 0 }), codes);
        server.DemandNoError();
        return $"sign-ins {count}: {codes}; a game of {game.Moves} moves was played meanwhile";
    }

    public static async Task<string> Swallow()
    {
        await using var server = await ServerInside.StartNew(TimeProvider.System);
        var waited = new Stopwatch();
        await MainLoop.Run(async () =>
        {
            using var device = await Device.Register(server.Address, "player");
            waited.Start();
            await device.Do(() => device.Line.SwallowsCalls = device.Line.SwallowsAnswers = true, "Disconnected");
            // Only the time until the loss is noticed counts, not the way back.
            waited.Stop();
            await device.Do(() => device.Line.SwallowsCalls = device.Line.SwallowsAnswers = false, "Reestablished");
        });
        Demand.That(waited.Elapsed.TotalSeconds <= 20, $"it was noticed only after {waited.Elapsed.TotalSeconds:0} s");
        return $"noticed after {waited.Elapsed.TotalSeconds:0} s, and connected again";
    }
}
