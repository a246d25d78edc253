using System.Net.WebSockets;
using System.Text;
using OnlineProtocol;

namespace Tools;

/// <summary>
/// A connection that enters a room and then reads nothing. It speaks SignalR by hand: a real client would give up by itself.
/// </summary>
internal sealed class DeafLine(ServerAddress server) : IDisposable
{
    private const char EndOfMessage = '\u001e';

    private readonly HttpClient _http = new(server.CreateHandler());
    private readonly ClientWebSocket _socket = new();

    public async Task Enter(Session session, string roomId)
    {
        using var patience = new CancellationTokenSource(Demand.Patience);
        _socket.Options.SetRequestHeader("Authorization", $"Bearer {session.Token}");
        _socket.Options.SetRequestHeader(Protocol.VersionHeader, $"{Protocol.Version}");
        await _socket.ConnectAsync(new Uri(server.Root.Replace("https:", "wss:") + Protocol.HubPath), _http, patience.Token);
        await Send("""{"protocol":"json","version":1}""");
        await Send($$"""{"type":1,"target":"Join","arguments":["{{roomId}}",null]}""");

        var buffer = new byte[16 << 10];
        for (var heard = ""; !heard.Contains(roomId);)
            heard += Encoding.UTF8.GetString(buffer, 0, (await _socket.ReceiveAsync(buffer, patience.Token)).Count);
    }

    /// <summary>So that the server doesn't take the line for dead. Does nothing once the server has closed it.</summary>
    public Task KeepAlive() => Task.WhenAny(Send("""{"type":6}"""));

    public void Dispose()
    {
        _socket.Dispose();
        _http.Dispose();
    }

    private async Task Send(string json) =>
        await _socket.SendAsync(Encoding.UTF8.GetBytes(json + EndOfMessage), WebSocketMessageType.Text, true, CancellationToken.None);
}
