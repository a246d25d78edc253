/*
 * Receives a client's calls through SignalR and runs each inside Replies.To, where Counted is
 * called too, so that its refusals reach the client as replies.
 */
using Microsoft.AspNetCore.SignalR;

namespace Server;

/// <summary>The four calls of a connected client. Those of one connection run one after the other.</summary>
internal sealed class GameHub(Calls calls, Rooms rooms, Replies replies, Allowances allowances) : Hub
{
    private Connection Caller => (Connection)Context.Items[typeof(Connection)]!;

    public override Task OnConnectedAsync()
    {
        // A hub object lives for one call, so the connection moves from the request to the
        // context, where Caller finds it later.
        Context.Items[typeof(Connection)] = Context.GetHttpContext()!.Items[typeof(Connection)];
        // Not awaited, since it lasts as long as the connection, and SignalR runs no call of this
        // client before this method returns.
        _ = Caller.Deliver(Clients.Caller);
        return Task.CompletedTask;
    }

    public Task<Reply> Rpc(string? name, string? json) => replies.To(() => calls.Run(Counted(), name, json));

    public Task<Reply> Join(string? roomId, string? password) => replies.To(() => rooms.Enter(Counted(), roomId, password));

    public Task<Reply> Leave(string? roomId) => replies.To(() => rooms.Leave(Counted(), roomId));

    public Task<Reply> Send(string? roomId, int opCode, string? json) =>
        replies.To(() => calls.Send(Counted(), roomId, (RoomOpCode)opCode, json));

    /// <summary>
    /// A closed connection is refused first and uses up no allowance.
    /// </summary>
    private Connection Counted()
    {
        Refuse.If(Caller.IsClosed, Refusal.NotSignedIn);
        allowances.Take(Rate.Calls, Caller.UserId);
        return Caller;
    }
}
