namespace CoreOnline;

/// <summary>The calls that the online systems make of a server. Every call ends in a reply and never throws.</summary>
public interface IServerClient : IDisposable
{
    /// <summary>A push, with its room and payload. They come one after the other, but an answer can overtake them.</summary>
    event Action<string, RoomOpCode, string>? Received;

    /// <summary>The line has broken, or a call on it got no answer. Not raised for <see cref="Disconnect"/>.</summary>
    event Action? Closed;

    bool IsConnected { get; }

    Task<Reply> Post(string path, object? payload, string? token = null, string? operatorKey = null);

    Task<Reply> Connect(string token);

    Task<Reply> Rpc(string name, object? payload = null);

    Task<Reply> Join(string roomId, string? password = null);

    Task<Reply> Leave(string roomId);

    Task<Reply> Send(string roomId, RoomOpCode code, object? payload = null);

    /// <summary>Treats the line as broken.</summary>
    void Break();

    void Disconnect();
}
