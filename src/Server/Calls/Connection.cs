using System.Threading.Channels;
using Microsoft.AspNetCore.SignalR;

namespace Server;

/// <summary>One line to a signed-in user. Its pushes wait in a queue of its own, so a slow reader holds up nobody else.</summary>
internal sealed class Connection(string userId, string tokenHash, string network, int waitingPushes, Action cut, ILogger log)
{
    private readonly Channel<object[]> _pushes = Channel.CreateBounded<object[]>(waitingPushes);
    private readonly Lock _closing = new();

    public string UserId => userId;
    public string TokenHash => tokenHash;

    /// <summary>See <see cref="Requests.GetNetwork"/>.</summary>
    public string Network => network;

    /// <summary>The room that it has entered last. Only the room knows whether it is still there.</summary>
    public string? RoomId { get; set; }
    public bool IsClosed { get; private set; }

    public void Push(string roomId, RoomOpCode code, string json = "")
    {
        if (_pushes.Writer.TryWrite([roomId, (int)code, json]) || IsClosed)
            return;
        log.SlowReader(userId);
        Cut();
    }

    /// <summary>Sends the pushes in their order, until the connection is closed.</summary>
    public async Task Deliver(IClientProxy client)
    {
        await foreach (var push in _pushes.Reader.ReadAllAsync())
            await client.SendCoreAsync(Protocol.Receive, push);
    }

    public void Cut()
    {
        // Once the request is over, the web server uses its context for somebody else.
        lock (_closing)
        {
            if (IsClosed)
                return;
            MarkClosed();
            cut();
        }
    }

    public void MarkClosed()
    {
        lock (_closing)
            IsClosed = true;
        _pushes.Writer.TryComplete();
    }
}
