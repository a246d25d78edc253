using CoreOnline;
using OnlineProtocol;

namespace Workbench.Testers;

/// <summary>A step of a tester can't go on; the message says why.</summary>
public sealed class TesterException(string message) : Exception(message);

/// <summary>The rooms tester's own line to one server. A call gives back the answer's payload, or throws its refusal.</summary>
public sealed class ServerConnectionData_core(string name, TesterServer server)
{
    private GameServerClient? _client;
    private Session? _session;

    private GameServerClient Client => _client ?? throw new TesterException($"{name}: {Refusal.NotConnected}");

    public string GetUserID() => _session?.UserId ?? "";

    /// <summary>What is missing in the settings.</summary>
    public IEnumerable<string> Precheck()
    {
        if (server.Address is null)
            yield return $"Ustaw komponent scriptableConnectionData dla {name}";
        if (server.Email == "")
            yield return $"Ustaw adres email usera na serwerze {name}";
        if (server.Password == "")
            yield return $"Ustaw hasło usera na serwerze {name}";
    }

    public async Task Initialize()
    {
        if (_client is { IsConnected: true })
            return;
        SignOut();
        var client = new GameServerClient(server.Address ?? throw new TesterException($"{name}: {Refusal.NoAddress}"), TimeProvider.System);
        _client = client;
        var signIn = new SignInRequest(server.Email, server.Password, Create: true);
        _session = Read<Session>(await Take(client.Post(Protocol.SignInPath, signIn)));
        await Take(Client.Connect(_session.Token));
    }

    /// <summary>Nobody waits for the answer.</summary>
    public void SignOut()
    {
        if (_client is { } client && _session is { } session)
            client.Post(Protocol.SignOutPath, null, session.Token).ContinueWith(_ => client.Dispose(), TaskScheduler.Default);
        else
            _client?.Dispose();
        _client = null;
        _session = null;
    }

    public Task<string> Rpc(string procedure, object payload) => Take(Client.Rpc(procedure, payload));

    public Task<string> AskAsOperator(string procedure, OperatorRequest request) =>
        Take(Client.Post(Protocol.RpcPath + procedure, request, operatorKey: server.OperatorKey));

    public Task Send(string roomId, RoomOpCode code) => Take(Client.Send(roomId, code));

    public T Read<T>(string json) where T : class => Wire.Read<T>(json) ?? throw new TesterException($"{name}: {Refusal.BadAnswer}");

    private async Task<string> Take(Task<Reply> call) =>
        await call is var reply && reply.IsOk ? reply.Json : throw new TesterException($"{name}: {reply.Code} {reply.Text}".TrimEnd());
}
