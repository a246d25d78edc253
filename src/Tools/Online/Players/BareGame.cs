using OnlineProtocol;

namespace Tools;

/// <summary>A game of two bare players, who share one model and move by chance.</summary>
public sealed class BareGame : IDisposable
{
    private readonly RandomMoves _chance = new(Random.Shared.Next());
    private MoveMessage? _next;

    /// <summary>Of both players, as if both were there. The master client comes first.</summary>
    private Duties _duties = new([0, 1]);

    private BareGame(BarePlayer[] players, string roomId, GameModel game)
    {
        Players = players;
        RoomId = roomId;
        Game = game;
        foreach (var player in players)
        {
            player.Client.Received += (_, code, json) =>
            {
                if (code == RoomOpCode.ROOM_STATE && Wire.Read<RoomState>(json) is { } state)
                    _duties = new Duties(state.MasterId == players[1].Id ? [1, 0] : [0, 1]);
            };
        }
    }

    /// <summary>By their seats.</summary>
    public IReadOnlyList<BarePlayer> Players { get; }
    public string RoomId { get; }

    /// <summary>With all moves that the server has answered.</summary>
    public GameModel Game { get; private set; }
    public int Moves { get; private set; }
    public bool IsOver => Duties.IsOver(Game);

    /// <summary>It stays the same until the server has taken it.</summary>
    public MoveMessage Next => _next ??= ToMessage(MoveData.Write(_chance.Next(Game, _duties, Seat)));

    /// <summary>Who sends the next move.</summary>
    public int Seat => _next?.PlayerId ?? _duties.AnsweredBy(Game) ?? 0;

    public static async Task<BareGame> Start(ServerAddress server, string name, TimeLimit timeLimit = TimeLimit.OneDay)
    {
        BarePlayer[] players = [await BarePlayer.Register(server, $"{name}a"), await BarePlayer.Register(server, $"{name}b")];
        var roomId = await players[0].OpenRoom(new CreateMatchRequest(name, TimeLimit: (int)timeLimit));
        await players[1].SitDown(roomId, 1);
        return new BareGame(players, roomId,
            Read(await players[0].GetSaveAfter(() => players[0].Client.Send(roomId, RoomOpCode.START_GAME))));
    }

    /// <summary>So many at a time that no call waits too long.</summary>
    public static async Task<BareGame[]> StartMany(ServerAddress server, int count)
    {
        var games = new BareGame[count];
        await Parallel.ForAsync(0, count, new ParallelOptions { MaxDegreeOfParallelism = 16 },
            async (index, _) => games[index] = await Start(server, $"game{index}"));
        return games;
    }

    public static GameModel Read(SaveMessage save) =>
        GameModel.TryLoad(Convert.FromBase64String(StringZipper_core.Unzip(Convert.FromBase64String(save.Save))), out var game,
            out var fault)
            ? game
            : throw new RunFailedException(fault);

    public MoveMessage ToMessage(byte[] data) =>
        new(Moves, MoveData.Read(data)?.PlayerID ?? 0, data, Referee.Replay(Game, data).Game.Timeline.DoneActions.Count);

    public async Task<Reply> Move(MoveMessage? move = null)
    {
        move ??= Next;
        var reply = await Players[Seat].Client.Send(RoomId, RoomOpCode.MOVE, move);
        if (reply.IsOk)
        {
            Game = Referee.Replay(Game, move.Data).Game;
            Moves++;
            _next = null;
        }

        return reply;
    }

    /// <summary>Plays on until a person has to decide; a certain one, if a seat is given.</summary>
    public async Task PlayToDecision(int? seat = null)
    {
        while (Duties.GetAutomaticAnswer(Game) is not null || Seat != (seat ?? Seat))
            await Move().Ok();
    }

    /// <summary>Then the server must have the same game on its disk, with no move missing and none twice.</summary>
    public async Task PlayToEnd(LocalServer server)
    {
        while (!IsOver)
            await Move().Ok();
        var stored = (await server.Export(RoomId)).Game ?? throw new RunFailedException("a game is lost");
        Demand.That(stored.Moves.Count == Moves, $"{Moves} moves were answered, and {stored.Moves.Count} are stored");
        Demand.That(stored.Replay() is { } end && StateText.HashOf(end) == StateText.HashOf(Game), "a game has ended differently");
    }

    public void Dispose()
    {
        foreach (var player in Players)
            player.Dispose();
    }
}
