using OnlineProtocol;

namespace Core;

/// <summary>The server that a published build plays on until the player names another. Ours ships without one.</summary>
public sealed record ScriptableConnectionData(
    string ServerConnectionScheme, string ServerIPAdress, int Port, string ServerKey = "", string Pin = "")
{
    public const string Path = "Configuration Data/ConnectionData.json";

    /// <summary>None while it names no host.</summary>
    public ServerAddress? GetAddress()
    {
        var line = new ServerAddress($"{ServerConnectionScheme}://{ServerIPAdress}:{Port}", ServerKey, Pin).Line;
        return ServerAddress.TryParse(line, out var address) ? address : null;
    }
}
