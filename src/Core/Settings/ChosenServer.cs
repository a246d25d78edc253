using OnlineProtocol;

namespace Core;

/// <summary>The server that the game plays on and asks for its web services. Without one the game sends nothing anywhere.</summary>
public static class ChosenServer
{
    private static HttpMessageHandler? _handler;

    public static event Action? Changed;

    public static ServerAddress? Address { get; private set; }

    /// <summary>Takes the server of last time, else the one that ships with the game.</summary>
    public static void Load(ContentFolder content)
    {
        Web.MessageHandlerFor = url => url.GetLeftPart(UriPartial.Authority) == Address?.Root ? _handler ??= Address.CreateHandler() : null;
        if (ServerAddress.TryParse(GlobalPrefs_core.Instance.ServerLine, out var stored))
            Use(stored);
        else if (content.Exists(ScriptableConnectionData.Path))
            Use(content.ReadJson<ScriptableConnectionData>(ScriptableConnectionData.Path).GetAddress());
    }

    /// <summary>Keeps the address for later runs, and forgets the old server's password and downloads.</summary>
    public static void Choose(ServerAddress? address)
    {
        if (address == Address)
            return;
        Use(address);
        var prefs = GlobalPrefs_core.Instance;
        prefs.ServerLine = address?.Line ?? "";
        prefs.UsernameForAutologin = "";
        prefs.PasswordForAutologin = "";
        prefs.LastGlobalChatMessageTimestamp = 0;
        WebServices.ChangeServer(WebServices.Server);
        Changed?.Invoke();
    }

    public static void Reset()
    {
        Use(null);
        Changed = null;
    }

    private static void Use(ServerAddress? address)
    {
        _handler?.Dispose();
        _handler = null;
        Address = address;
        WebServices.Server = address?.Root ?? "";
    }
}
