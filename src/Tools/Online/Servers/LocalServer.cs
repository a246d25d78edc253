using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using CoreOnline;
using OnlineProtocol;
using Server;

namespace Tools;

/// <summary>A real server on this machine alone, with a folder of its own, wide limits and quick passwords.</summary>
public abstract class LocalServer(IEnumerable<string> settings) : IAsyncDisposable
{
    public const string OperatorKey = "the-key-of-the-operator";

    private static readonly string[] Widened =
    [
        nameof(Limits.CallsASecond), nameof(Limits.CallsAtOnce), nameof(Limits.ChatTextsAtOnce), nameof(Limits.SavesAtOnce),
        nameof(Limits.ConnectionsOfNetwork), nameof(Limits.SignInsAMinute), nameof(Limits.RegistrationsAnHour),
        nameof(Limits.RoomsAMinute),
    ];

    /// <summary>For a run that tests the limits themselves.</summary>
    public static readonly string[] UsualLimits =
        Array.ConvertAll(Widened, limit => $"--Limits:{limit}={typeof(Limits).GetProperty(limit)!.GetValue(new Limits())}");

    /// <summary>
    /// Keeps others off the server's port while it is down for a restart. Only Linux lets the server listen beside it.
    /// </summary>
    private readonly Socket? _portHolder = OperatingSystem.IsLinux() ? HoldAPort() : null;
    private ServerAddress? _address;

    public string Folder { get; } = Directory.CreateTempSubdirectory("skirmora-server-").FullName;

    /// <summary>It stays the same over restarts.</summary>
    public ServerAddress Address
    {
        get => _address ?? new($"https://127.0.0.1:{(_portHolder?.LocalEndPoint as IPEndPoint)?.Port ?? 0}");
        protected set => _address = value;
    }

    public ConcurrentQueue<string> Log { get; } = [];

    /// <summary>The given settings hold over ours.</summary>
    protected string[] Arguments =>
    [
        $"--Data={Folder}", $"--Urls={Address.Root}", "--PasswordRounds=100", $"--OperatorKey={OperatorKey}",
        .. Widened.Select(limit => $"--Limits:{limit}=1000000"), .. settings,
    ];

    public abstract Task Start();

    public abstract Task Stop();

    public async Task<Reply> AskAsOperator(string procedure, OperatorRequest request)
    {
        using var client = new GameServerClient(Address, PatientClock.Instance);
        return await client.Post(Protocol.RpcPath + procedure, request, operatorKey: OperatorKey);
    }

    /// <summary>The room as it stands on the disk.</summary>
    public Task<RoomExport> Export(string roomId) => AskAsOperator(Procedures.GetRoomState, new(roomId)).Read<RoomExport>();

    public async Task<string> GetHashOf(string roomId) =>
        (await Export(roomId)).Game?.Replay() is { } game ? StateText.HashOf(game) : throw new RunFailedException("a game is damaged");

    public void DemandNoError() =>
        Demand.That(!Log.Any(IsError),
            $"the server has logged an error:\n{string.Join('\n', Log.SkipWhile(line => !IsError(line)).Take(8))}");

    /// <summary>Neither in the log nor in a file.</summary>
    public void DemandSecret(params IEnumerable<string> secrets)
    {
        var places = Directory.GetFiles(Folder).Where(file => !file.EndsWith(".lock")).ToDictionary(file => file, ReadShared);
        places["the log"] = string.Join('\n', Log);
        foreach (var (place, text) in places)
            Demand.That(!secrets.Any(text.Contains), $"a secret stands in {place}");
    }

    public async ValueTask DisposeAsync()
    {
        GC.SuppressFinalize(this);
        await Stop();
        _portHolder?.Dispose();
        Directory.Delete(Folder, recursive: true);
    }

    private static Socket HoldAPort()
    {
        var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        socket.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        return socket;
    }

    private static bool IsError(string line) => line.Contains("fail: ") || line.Contains("crit: ") || line.Contains("Unhandled");

    private static string ReadShared(string file)
    {
        using var reader =
            new StreamReader(File.Open(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite), System.Text.Encoding.Latin1);
        return reader.ReadToEnd();
    }
}
