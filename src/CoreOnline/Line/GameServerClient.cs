/*
 * Carries requests to one game server, over plain HTTP posts and over a SignalR hub on a
 * WebSocket, and turns each failure into a Reply. Post, Connect and Call run their work through
 * InTime, which sets the time limit, checks the answer and maps exceptions by ReasonOf. The field
 * _hub holds the current connection and is swapped atomically. An event or failure of a hub counts
 * only while that hub is still in the field, so a replaced one can't disturb its successor.
 * Connect has to succeed before Rpc, Join, Leave, Send or Call can reach the hub; Post needs no
 * hub.
 */
using System.Net.WebSockets;
using System.Text;
using Microsoft.AspNetCore.Http.Connections;
using Microsoft.AspNetCore.Http.Connections.Client;
using Microsoft.AspNetCore.SignalR.Client;

namespace CoreOnline;

/// <summary>
/// Talks to one server. Every call ends in a reply within ten seconds and never throws; a refusal that the client finds itself has
/// no text. It may be used from any thread, and raises its events on others.
/// </summary>
public sealed class GameServerClient(ServerAddress address, TimeProvider clock) : IServerClient
{
    /// <summary>
    /// Also used for the WebSocket handshake in OpenSocket, so both ways in share the handler that
    /// the address makes. A longer body than MaxBytes makes the request fail instead of filling
    /// memory.
    /// </summary>
    private readonly HttpClient _http = new(address.CreateHandler())
    {
        MaxResponseContentBufferSize = StateReader.MaxBytes,
        DefaultRequestHeaders = { { Protocol.VersionHeader, $"{Protocol.Version}" } },
    };

    private HubConnection? _hub;

    public event Action<string, RoomOpCode, string>? Received;
    public event Action? Closed;

    public bool IsConnected => _hub?.State == HubConnectionState.Connected;

    /// <summary>Tells whether the address leads to a server that takes this game.</summary>
    public Task<Reply> SayHello() => Post(Protocol.HelloPath, null);

    public Task<Reply> Post(string path, object? payload, string? token = null, string? operatorKey = null) => InTime(async stop =>
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, address.Root + path);
        request.Content = new StringContent(payload is null ? "" : Wire.Write(payload), Encoding.UTF8, "application/json");
        if (token is not null)
            request.Headers.Add("Authorization", $"Bearer {token}");
        if (operatorKey is not null)
            request.Headers.Add(Protocol.OperatorKeyHeader, operatorKey);
        using var response = await _http.SendAsync(request, stop).ConfigureAwait(false);
        // Checked before the body is read, since such a page needn't hold a Reply. Lower codes,
        // 4xx among them, go on to be parsed, so a refusal can come in the body.
        if ((int)response.StatusCode >= 500)
            return new Reply(Refusal.NoAnswer); // a proxy whose server is down
        var reply = Wire.Read<Reply>(await response.Content.ReadAsStringAsync(stop).ConfigureAwait(false));
        response.Headers.TryGetValues(Protocol.VersionHeader, out var version);
        // A null goes to InTime, which makes it BadAnswer.
        return reply is null ? null : reply with { Code = TellOlder(reply.Code, version) };
    });

    public async Task<Reply> Connect(string token)
    {
        var hub = new HubConnectionBuilder()
            .WithUrl(address.Root + Protocol.HubPath, options =>
            {
                // SignalR can skip negotiation only when WebSockets are the sole transport, so
                // these two options belong together.
                options.Transports = HttpTransportType.WebSockets;
                options.SkipNegotiation = true;
                options.WebSocketFactory = (place, stop) => OpenSocket(place, token, stop);
            })
            .WithKeepAliveInterval(Protocol.KeepAlive).WithServerTimeout(Protocol.DeadLine).Build();
        hub.On<string?, int, string?>(Protocol.Receive, (roomId, code, json) =>
        {
            // Drops a push that a replaced or disconnected hub still delivers.
            if (_hub == hub)
                Received?.Invoke(roomId ?? "", (RoomOpCode)code, json ?? "");
        });
        hub.Closed += _ =>
        {
            Break(hub);
            return Task.CompletedTask;
        };
        // The new hub takes the field before it starts, so that its first pushes pass the check
        // above. The old one is out of the field by then, and its closing raises no Closed.
        Close(Interlocked.Exchange(ref _hub, hub));

        var reply = await InTime(async stop =>
        {
            await hub.StartAsync(stop).ConfigureAwait(false);
            return Reply.Done;
        }).ConfigureAwait(false);
        // Uses TryClose and not Break: the caller learns of the failure from the reply, so Closed
        // stays silent.
        if (!reply.IsOk)
            TryClose(hub);
        return reply;
    }

    /// <summary>
    /// The hub method is named by nameof here and in the calls below, so renaming one of these
    /// methods also changes what is called on the server.
    /// </summary>
    public Task<Reply> Rpc(string name, object? payload = null) => Call(nameof(Rpc), name, Write(payload));

    public Task<Reply> Join(string roomId, string? password = null) => Call(nameof(Join), roomId, password);

    public Task<Reply> Leave(string roomId) => Call(nameof(Leave), roomId);

    public Task<Reply> Send(string roomId, RoomOpCode code, object? payload = null) =>
        Call(nameof(Send), roomId, (int)code, Write(payload));

    /// <summary>Calls a method of the hub with the arguments as they are.</summary>
    public async Task<Reply> Call(string method, params object?[] arguments)
    {
        // Keeps this hub in a local, so that an unanswered call breaks the line it was made on and
        // not one opened meanwhile.
        if (_hub is not { State: HubConnectionState.Connected } hub)
            return new Reply(Refusal.NotConnected);
        var reply = await InTime(stop => hub.InvokeCoreAsync<Reply?>(method, arguments, stop)).ConfigureAwait(false);
        if (reply.IsUnanswered)
            Break(hub);
        return reply;
    }

    public void Break() => Break(_hub);

    /// <summary>
    /// Empties the field first, so the hub's own Closed event finds no match in TryClose and isn't
    /// passed on.
    /// </summary>
    public void Disconnect() => Close(Interlocked.Exchange(ref _hub, null));

    public void Dispose()
    {
        Disconnect();
        _http.Dispose();
    }

    private static string Write(object? payload) => payload is null ? "" : Wire.Write(payload);

    /// <summary>
    /// Disposes in the background, so no caller waits for the closing handshake.
    /// </summary>
    private static void Close(HubConnection? hub)
    {
        if (hub is not null)
            _ = Task.Run(() => hub.DisposeAsync().AsTask());
    }

    /// <summary>A server that doesn't tell its version was built before they did.</summary>
    private static Refusal TellOlder(Refusal code, IEnumerable<string>? serverVersion) =>
        code == Refusal.UpdateRequired && !(int.TryParse(serverVersion?.FirstOrDefault(), out var version) && version > Protocol.Version)
            ? Refusal.OldServer
            : code;

    /// <summary>
    /// Looks through the inner exceptions from the outside in. The order of cases matters: the TLS
    /// case must come before the general unwrapping, which would lose the HttpRequestException
    /// around it. An HttpRequestException around a SocketException unwraps to the latter, which has
    /// no case of its own, and gives NoAnswer.
    /// </summary>
    private static Refusal ReasonOf(Exception fault) => fault switch
    {
        HandshakeException refused => refused.Code,
        HttpRequestException { InnerException: System.Security.Authentication.AuthenticationException } => Refusal.WrongKey,
        { InnerException: { } inner } => ReasonOf(inner),
        _ => Refusal.NoAnswer,
    };

    /// <summary>
    /// Only the caller that finds the hub still in the field closes it and gets true. So Closed is
    /// raised at most once for a hub, even if a failed call and the hub's own event report the loss
    /// together.
    /// </summary>
    private bool TryClose(HubConnection? hub)
    {
        if (hub is null || Interlocked.CompareExchange(ref _hub, null, hub) != hub)
            return false;
        Close(hub);
        return true;
    }

    private void Break(HubConnection? hub)
    {
        if (TryClose(hub))
            Closed?.Invoke();
    }

    private async ValueTask<WebSocket> OpenSocket(WebSocketConnectionContext place, string token, CancellationToken stop)
    {
        // Without CollectHttpResponseDetails the response headers stay null, and the refusal below
        // couldn't be read.
        var socket = new ClientWebSocket { Options = { CollectHttpResponseDetails = true } };
        socket.Options.SetRequestHeader("Authorization", $"Bearer {token}");
        try
        {
            await socket.ConnectAsync(place.Uri, _http, stop).ConfigureAwait(false);
            return socket;
        }
        catch (WebSocketException) when (socket.HttpResponseHeaders?.GetValueOrDefault(Protocol.RefusalHeader) is { } reason
            && Enum.TryParse<Refusal>(reason.FirstOrDefault(), out var code) && code != Refusal.None)
        {
            // Thrown through SignalR's start, which may wrap it; ReasonOf finds it again and takes
            // its code.
            throw new HandshakeException(TellOlder(code, socket.HttpResponseHeaders.GetValueOrDefault(Protocol.VersionHeader)));
        }
    }

    private async Task<Reply> InTime(Func<CancellationToken, Task<Reply?>> call)
    {
        using var patience = new CancellationTokenSource(Protocol.CallTime, clock);
        try
        {
            // The token asks the call to stop, and WaitAsync ends the waiting even if the call
            // doesn't heed it.
            var reply = await call(patience.Token).WaitAsync(patience.Token).ConfigureAwait(false);
            return reply is { Text: not null, Json: not null } && Enum.IsDefined(reply.Code) ? reply : new Reply(Refusal.BadAnswer);
        }
        catch (Exception fault) when (fault is not OutOfMemoryException)
        {
            // Sockets, TLS, HTTP and SignalR each have their own exceptions for a line that doesn't work.
            return new Reply(ReasonOf(fault));
        }
    }

    private sealed class HandshakeException(Refusal code) : Exception
    {
        public Refusal Code => code;
    }
}
