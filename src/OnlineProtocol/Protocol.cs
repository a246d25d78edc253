namespace OnlineProtocol;

/// <summary>The version, places and times of the talk between game and server.</summary>
public static class Protocol
{
    /// <summary>
    /// Raise it when a payload changes, when the same answers lead to another game than before, or when another device gives a step.
    /// The program's version has it as its second number, and follows by itself.
    /// </summary>
    public const int Version = 8;

    public const string HubPath = "/hub";
    public const string HelloPath = "/hello";
    public const string RegisterPath = "/account/register";
    public const string SignInPath = "/account/sign-in";
    public const string SignOutPath = "/account/sign-out";
    public const string RpcPath = "/rpc/";

    /// <summary>Games name their version in it, and servers theirs, which the first ones did not.</summary>
    public const string VersionHeader = "X-Protocol";
    public const string ServerKeyHeader = "X-Server-Key";
    public const string OperatorKeyHeader = "X-Operator-Key";

    /// <summary>Tells why the hub takes no connection: a handshake that fails has no body to read.</summary>
    public const string RefusalHeader = "X-Refusal";

    /// <summary>The one method that the server calls on a client.</summary>
    public const string Receive = "Receive";

    /// <summary>Stands in place of a room's id for the chat of all players.</summary>
    public const string GlobalChat = "GlobalChat";

    public static readonly TimeSpan KeepAlive = TimeSpan.FromSeconds(5);
    public static readonly TimeSpan DeadLine = TimeSpan.FromSeconds(15);
    public static readonly TimeSpan CallTime = TimeSpan.FromSeconds(10);
}
