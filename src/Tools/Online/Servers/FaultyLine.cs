using System.Net;
using System.Net.Sockets;
using OnlineProtocol;

namespace Tools;

/// <summary>A line to a server on this machine that can be cut, slowed down, or made to swallow what it is given.</summary>
public sealed class FaultyLine : IDisposable
{
    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    private readonly int _serverPort;
    private CancellationTokenSource _cut = new();

    public FaultyLine(ServerAddress server)
    {
        _serverPort = new Uri(server.Root).Port;
        _listener.Start();
        Address = server with { Root = $"https://{_listener.LocalEndpoint}" };
        _ = Task.Run(Accept);
    }

    public ServerAddress Address { get; }
    public TimeSpan Delay { get; set; }

    /// <summary>Nothing reaches the server, and the line stays open.</summary>
    public bool SwallowsCalls { get; set; }

    /// <summary>Nothing reaches the client, and the line stays open.</summary>
    public bool SwallowsAnswers { get; set; }

    /// <summary>Ends the connections that stand; new ones work.</summary>
    public void Cut() => Interlocked.Exchange(ref _cut, new()).Cancel();

    public void Dispose()
    {
        _listener.Dispose();
        _cut.Cancel();
    }

    private async Task Accept()
    {
        while (true)
            _ = Carry(await _listener.AcceptSocketAsync());
    }

    private async Task Carry(Socket accepted)
    {
        var cut = _cut.Token;
        using var client = accepted;
        using var server = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
        client.NoDelay = true;
        await server.ConnectAsync(IPAddress.Loopback, _serverPort, cut);
        await Task.WhenAny(Copy(client, server, isAnswer: false, cut), Copy(server, client, isAnswer: true, cut));
    }

    private async Task Copy(Socket from, Socket to, bool isAnswer, CancellationToken cut)
    {
        var buffer = new byte[16 << 10];
        while (await from.ReceiveAsync(buffer, cut) is > 0 and var count)
        {
            await Task.Delay(Delay, cut);
            if (!(isAnswer ? SwallowsAnswers : SwallowsCalls))
                await to.SendAsync(buffer.AsMemory(0, count), cut);
        }
    }
}
