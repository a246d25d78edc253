/*
 * Signs up an account, connects it and works the server's rooms, and ends the run when a call is
 * refused. Replies and saved games come by separate ways: a call returns its reply, while a save
 * arrives as a message that the Received handler hands to the waiting GetSaveAfter. Register gives
 * a connected player, who then uses OpenRoom, or SitDown with the id of a room.
 */
using System.Text.Json;
using CoreOnline;
using OnlineProtocol;

namespace Tools;

/// <summary>A registered user who calls the server directly, without the systems of a client.</summary>
public sealed class BarePlayer : IDisposable
{
    public const string Password = "a password of players";

    /// <summary>
    /// GetSaveAfter replaces it for each call, so a player can wait for one save at a time.
    /// </summary>
    private TaskCompletionSource<SaveMessage> _nextSave = new();

    private BarePlayer(GameServerClient client, Session session)
    {
        Client = client;
        Session = session;
        client.Received += (_, code, json) =>
        {
            // The first save settles the wait; TrySetResult lets later ones pass without an
            // exception.
            if (code == RoomOpCode.SAVE && Wire.Read<SaveMessage>(json) is { } save)
                _nextSave.TrySetResult(save);
        };
    }

    public GameServerClient Client { get; }
    public Session Session { get; }
    public string Id => Session.UserId;

    public static async Task<BarePlayer> Register(ServerAddress server, string name)
    {
        var client = new GameServerClient(server, PatientClock.Instance);
        var session = await client.Post(Protocol.RegisterPath, new RegisterRequest($"{name}@example.org", Password, name)).Read<Session>();
        await client.Connect(session.Token).Ok();
        return new BarePlayer(client, session);
    }

    public static JsonElement SeatData(int seat, PlayerCharacterType hero = PlayerCharacterType.Invalid) =>
        JsonSerializer.SerializeToElement(
        SkirmoraActorCustomData.ForSeat(seat, hero, ContentCatalogue.Heroes.Select(one => one.HeroType)), Wire.Options);

    public async Task<string> OpenRoom(CreateMatchRequest? room = null)
    {
        var id = (await Client.Rpc(Procedures.CreateMatch, room ?? new()).Ok()).Json;
        await SitDown(id, 0);
        return id;
    }

    public async Task SitDown(string roomId, int seat)
    {
        await Enter(roomId);
        await Client.Send(roomId, RoomOpCode.JOIN_GAME, new JoinGameOpData("", SeatData(seat))).Ok();
    }

    /// <summary>Connects again first, if need be.</summary>
    public async Task<SaveMessage> Enter(string roomId)
    {
        if (!Client.IsConnected)
            await Client.Connect(Session.Token).Ok();
        return await GetSaveAfter(() => Client.Join(roomId));
    }

    public async Task<SaveMessage> GetSaveAfter(Func<Task<Reply>> call)
    {
        // The new source must stand before the call, since the save may come ahead of the reply.
        // Its continuations don't run inside the client's Received handler.
        _nextSave = new(TaskCreationOptions.RunContinuationsAsynchronously);
        await call().Ok();
        return await _nextSave.Task.WaitAsync(Demand.Patience);
    }

    public void Dispose() => Client.Dispose();
}
