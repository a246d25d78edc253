/*
 * Listens on a free local port, records each request it has read and answers with the bytes stored
 * for the end of its path. Accept runs in the background from construction and starts a Serve for
 * every connection, so a held answer doesn't block the others. Tests fill Answers, read Requests
 * and dispose the server to end the loop and the held answers.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Client.Tests.Services;

/// <summary>A web server on this machine that answers with any bytes, also with such that no decent server would send.</summary>
internal sealed class StubServer : IDisposable
{
    /// <summary>
    /// Port 0 lets the system pick a free one, so Address is of use only after Start.
    /// </summary>
    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    private readonly CancellationTokenSource _closing = new();

    public StubServer()
    {
        _listener.Start();
        _ = Task.Run(Accept);
    }

    public string Address => $"http://{_listener.LocalEndpoint}";

    /// <summary>Whole answers by the end of their path. An empty one never comes.</summary>
    public ConcurrentDictionary<string, byte[]> Answers { get; } = [];

    public ConcurrentQueue<(string Path, (string Name, string Value)[] Fields)> Requests { get; } = [];

    /// <summary>
    /// An announcedLength above the real one makes an answer that breaks off early.
    /// </summary>
    public static byte[] Answer(string body, int status = 200, int? announcedLength = null) =>
        Answer(Encoding.UTF8.GetBytes(body), status, announcedLength);

    public static byte[] Answer(byte[] body, int status = 200, int? announcedLength = null) =>
    [
        .. Encoding.ASCII.GetBytes($"HTTP/1.1 {status} X\r\nConnection: close\r\nContent-Length: {announcedLength ?? body.Length}\r\n\r\n"),
        .. body,
    ];

    /// <summary>
    /// Takes the latest match and throws if no such request has come.
    /// </summary>
    public (string Name, string Value)[] FieldsOf(string pathEnd) =>
        Requests.Last(request => request.Path.EndsWith(pathEnd, StringComparison.Ordinal)).Fields;

    public void Dispose()
    {
        _closing.Cancel();
        _listener.Dispose();
    }

    private async Task Accept()
    {
        // Left by the exception that canceling or disposing brings.
        while (true)
            _ = Serve(await _listener.AcceptTcpClientAsync(_closing.Token));
    }

    private async Task Serve(TcpClient client)
    {
        using var stream = new NetworkStream(client.Client, ownsSocket: true);
        using var reader = new StreamReader(stream);
        var path = (await reader.ReadLineAsync())!.Split(' ')[1];
        var length = 0;
        while (await reader.ReadLineAsync() is { Length: > 0 } header)
        {
            if (header.Split(": ") is ["Content-Length", var number])
                length = int.Parse(number, null);
        }

        var form = new char[length];
        if (length > 0)
            await reader.ReadBlockAsync(form);
        // Recorded before the answer goes out, so whoever has the answer also finds the request,
        // and held requests can be counted.
        Requests.Enqueue((path, [.. new string(form).Split('&', StringSplitOptions.RemoveEmptyEntries)
            .Select(field => field.Split('=')).Select(field => (field[0], WebUtility.UrlDecode(field[1])))]));
        // Without a match the default pair has a null value, which becomes a 404.
        var answer = Answers.FirstOrDefault(known => path.EndsWith(known.Key, StringComparison.Ordinal)).Value ?? Answer("", 404);
        await (answer.Length == 0 ? Task.Delay(Timeout.Infinite, _closing.Token) : stream.WriteAsync(answer).AsTask());
    }
}
