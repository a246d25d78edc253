using System.Collections.Concurrent;
using OnlineProtocol;

namespace Tools;

/// <summary>
/// Every call by those who have no right to it, and then changed messages by them and by one who has. Nothing may crash, no room of
/// the honest may change, and no secret may show.
/// </summary>
public sealed class ForgeryRun(int messages)
{
    private const string RoomPassword = "the password of the room";
    private const string Phrase = "the phrase of developers";

    private readonly ConcurrentQueue<string> _secrets = new([BarePlayer.Password, RoomPassword, Phrase, LocalServer.OperatorKey]);
    private int _sent;
    private int _taken;

    /// <summary>Sends a payload in the name of a player.</summary>
    private sealed record Call(string Name, string Json, Func<BarePlayer, string, Task<Reply>> Send);

    public async Task<string> Run()
    {
        await using var server = await ServerInside.StartNew(
            TimeProvider.System, $"--DeveloperPhrase={Phrase}", "--AllowRoomImport=true", "--Limits:GamesOfUser=40",
            "--Limits:WrongPasswordsAMinute=1000000");
        using var game = await BareGame.Start(server.Address, "honest", TimeLimit.NoLimit);
        await game.PlayToDecision();
        using var host = await BarePlayer.Register(server.Address, "host");
        using var guest = await BarePlayer.Register(server.Address, "guest");
        using var stranger = await BarePlayer.Register(server.Address, "stranger");
        var open = await host.OpenRoom(new CreateMatchRequest("open", true, RoomPassword, MaxPlayers: 4));
        await host.Client.Send(open, RoomOpCode.ADD_AI_ACTOR, Computer(1)).Ok();
        await guest.Client.Join(open, RoomPassword).Ok();
        var opponent = game.Players[1 - game.Seat];
        BarePlayer[] everybody = [.. game.Players, host, guest, stranger];
        foreach (var player in everybody)
        {
            _secrets.Enqueue(player.Session.Token);
            player.Client.Received += (_, _, json) => server.Log.Enqueue(json); // the log is searched for secrets
        }

        using var http = new HttpClient(server.Address.CreateHandler()) { BaseAddress = new Uri(server.Address.Root) };
        http.DefaultRequestHeaders.Add(Protocol.VersionHeader, $"{Protocol.Version}");

        var before = await Snapshot();
        (BarePlayer Player, List<Call> Calls)[] rightless =
        [
            (stranger,
                [.. OfOwners(open, stranger), .. OfOwners(game.RoomId, stranger), .. OfThePresent(open), .. OfThePresent(game.RoomId),
                MoveOf(game), .. OfOthers(http, host.Id, open)]),
            (guest, [.. OfOwners(open, stranger), .. OfThePresent(game.RoomId), MoveOf(game)]),
            (opponent, [.. OfOwners(game.RoomId, stranger), .. OfThePresent(open), MoveOf(game), .. TakeOvers(game), Seat(game.RoomId, 0)]),
        ];
        foreach (var (player, calls) in rightless)
        {
            foreach (var call in calls)
                Demand.That(!Check(await call.Send(player, call.Json), call.Json).IsOk,
                    $"{player.Session.UserName} could call {call.Name}");
        }

        var share = messages / 5;
        await Task.WhenAll([
            .. rightless.Select((caller, seed) => Pester(caller.Player, caller.Calls, share, new Forger(seed))),
            PesterOwnRooms(server, share, await server.Export(game.RoomId)), ForgeOwnMoves(server, share)]);

        Demand.That(await Snapshot() == before, "a room was changed by somebody who has no right to");
        await game.PlayToEnd(server);
        server.DemandNoError();
        server.DemandSecret(_secrets);
        return $"calls without a right {rightless.Sum(caller => caller.Calls.Count)}, all refused; changed messages {_sent}, "
            + $"still sound and taken {_taken}; no crash, no room of others changed, no secret shown";

        async Task<string> Snapshot() => Wire.Write(new[] { await server.Export(open), await server.Export(game.RoomId) });
    }

    private static AIActorOpData Computer(int seat) => new(ActorId: 2, PlayerType.AIHard, "Computer", BarePlayer.SeatData(seat));

    private static Call Rpc(string name, object payload) =>
        new(name, Wire.Write(payload), (player, json) => player.Client.Call("Rpc", name, json));

    private static Call Message(string roomId, RoomOpCode code, object? payload = null) =>
        new($"{code}", Wire.Write(payload), (player, json) => player.Client.Call("Send", roomId, (int)code, json));

    private static Call Post(HttpClient http, string path, object payload) => new(path, Wire.Write(payload), async (_, json) =>
    {
        using var answer = await http.PostAsync(path, new StringContent(json));
        return Wire.Read<Reply>(await answer.Content.ReadAsStringAsync()) ?? new Reply(Refusal.NoAnswer);
    });

    private static Call Seat(string roomId, int seat) =>
        Message(roomId, RoomOpCode.JOIN_GAME, new JoinGameOpData("", BarePlayer.SeatData(seat)));

    private static Call MoveOf(BareGame game) => Message(game.RoomId, RoomOpCode.MOVE, game.Next);

    private static IEnumerable<Call> TakeOvers(BareGame game) =>
        game.Players.Select((_, seat) => Message(game.RoomId, RoomOpCode.MOVE, game.ToMessage(Duties.HandOver(game.Game, seat))));

    private static Call[] OfOwners(string roomId, BarePlayer invited) =>
    [
        Message(roomId, RoomOpCode.START_GAME), Message(roomId, RoomOpCode.ADD_AI_ACTOR, Computer(3)),
        Message(roomId, RoomOpCode.UPDATE_AI_ACTOR, Computer(2)), Message(roomId, RoomOpCode.REMOVE_AI_ACTOR, Computer(1)),
        Message(roomId, RoomOpCode.INVITE, new UserRequest(invited.Id)), Rpc(Procedures.DeleteMatch, new MatchRequest(roomId)),
        Rpc(Procedures.RejectInvitation, new MatchRequest(roomId)), Message(roomId, RoomOpCode.SAVE, new SaveMessage(0, "")),
        Message(roomId, RoomOpCode.KICKED, new TimeNotice([1], 0)),
    ];

    private static Call[] OfThePresent(string roomId) =>
    [
        Seat(roomId, 2), Message(roomId, RoomOpCode.GET_ROOM_STATE), Message(roomId, RoomOpCode.CHAT, new ChatText("hello")),
        Message(roomId, RoomOpCode.ABANDON_GAME), Rpc(Procedures.GetChat, new ChatRequest(roomId)),
    ];

    private static Call[] OfOthers(HttpClient http, string userId, string roomId) =>
    [
        new("Join", "\"guessed\"", (player, password) => player.Client.Join(roomId, password)),
        Rpc(Procedures.ListStorage, new StorageRequest(Collections.UserGames, userId)),
        Rpc(Procedures.ListStorage, new StorageRequest(Collections.Invitations, userId)),
        Rpc(Procedures.GetRoomState, new OperatorRequest(roomId)),
        Rpc(Procedures.ChangePassword, new PasswordChange("guessed", "guessed again")),
        Post(http, Protocol.SignInPath, new SignInRequest("host", "guessed")),
        Post(http, Protocol.RegisterPath, new RegisterRequest("HOST@example.org", "guessed", "Host")),
        Post(http, Protocol.RpcPath + Procedures.SendPasswordReset, new PasswordResetRequest("host@example.org")),
        .. new[] { Procedures.GetRoomState, Procedures.GetRoomOfUser, Procedures.GetMatchesOfOtherUser, Procedures.AddRoomToUserList }
            .Select(name => Post(http, Protocol.RpcPath + name, new OperatorRequest(roomId, userId, Phrase))),
    ];

    private Reply Check(Reply reply, string sent)
    {
        Demand.That(reply.Code is not (Refusal.ServerFault or Refusal.StorageFailed) && !reply.IsUnanswered, $"{reply.Code} for {sent}");
        Demand.That(reply.IsOk || reply.Text.Contains(' '), $"{reply.Code} has no text");
        Demand.That(!_secrets.Any(reply.Json.Contains) && !reply.Json.Contains("host@"), $"a secret stands in the answer to {sent}");
        return reply;
    }

    private void Count(Reply reply, string sent)
    {
        Interlocked.Increment(ref _sent);
        if (Check(reply, sent).IsOk)
            Interlocked.Increment(ref _taken);
    }

    private async Task Pester(BarePlayer player, IReadOnlyList<Call> calls, int count, Forger forger)
    {
        for (var i = 0; i < count; i++)
        {
            var call = forger.Pick(calls);
            var json = forger.Change(call.Json);
            Count(await call.Send(player, json), $"{call.Name} {json}");
        }
    }

    /// <summary>Here the sender has every right, so the changes get past the first checks.</summary>
    private async Task PesterOwnRooms(LocalServer server, int count, Server.RoomExport export)
    {
        const int OfOneOwner = 500;
        using var other = await BarePlayer.Register(server.Address, "other");
        var room = new CreateMatchRequest("room", true, "word", (int)TimeLimit.OneDay, Wire.Write(new SkirmoraRoomPublicCustomData()), 4);
        for (; count > 0; count -= OfOneOwner)
        {
            using var owner = await BarePlayer.Register(server.Address, $"owner{count}");
            var roomId = await owner.OpenRoom(room);
            Call[] calls =
            [
                .. OfOwners(roomId, other).Where(call => call.Name != Procedures.DeleteMatch), Seat(roomId, 0), Seat(roomId, 2),
                Message(roomId, RoomOpCode.CHAT, new ChatText("hello")), Rpc(Procedures.CreateMatch, room),
                new("import", Wire.Write(export),
                    (player, json) => player.Client.Rpc(Procedures.CreateMatch, new CreateMatchRequest(State: json))),
                Rpc(Procedures.ListStorage, new StorageRequest(Collections.UserGames)),
                Rpc(Procedures.GetUsers, new IdList([other.Id, ""])),
                Rpc(Procedures.SetDisplayName, new DisplayNameRequest("name")),
                Rpc(Procedures.SetUserLanguage, new LanguageRequest("Polish")),
                Rpc(Procedures.GetUserByNameOrEmail, new UserSearch("", "host")),
                Rpc(Procedures.MarkNotificationsAsSeen, new IdList(["1"])),
                Rpc(Procedures.SetRelation, new RelationRequest(other.Id, RelationKind.Friend)),
                Rpc(Procedures.ChangeNotificationPlatforms, new NotificationPlatformsChange("""{"2":{"2":true}}""")),
            ];
            await Pester(owner, calls, Math.Min(count, OfOneOwner), new Forger(count));
            await other.Client.Rpc(Procedures.GetNotifications).Ok();
            await other.Client.Rpc(Procedures.GetLobbyMatches).Ok();
        }
    }

    /// <summary>A changed move may be another legal one. Then the game goes on from it, and must still come to its end.</summary>
    private async Task ForgeOwnMoves(LocalServer server, int count)
    {
        const int ForEachMove = 5;
        var forger = new Forger(count);
        while (count > 0)
        {
            using var game = await BareGame.Start(server.Address, $"forger{count}");
            for (; count > 0 && !game.IsOver; count--)
            {
                var data = forger.Change(game.Next.Data);
                Count(await game.Move(game.ToMessage(data)), $"the move {Convert.ToHexString(data)}");
                if (count % ForEachMove == 0 && !game.IsOver)
                    await game.Move().Ok();
            }

            await game.PlayToEnd(server);
        }
    }
}
