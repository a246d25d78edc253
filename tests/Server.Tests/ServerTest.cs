/*
 * Gives a derived test class a server that starts when Serve is called and is then reached through
 * Host. xUnit makes a new instance for each test, so server, clock and clients are not shared
 * between tests. Time stands still until Pass or Restart moves it, and both then await a Tick so
 * that the server acts on the new time. Clients given to Keep live until DisposeAsync.
 */
using Microsoft.Extensions.Time.Testing;

namespace Server.Tests;

/// <summary>A test with a real server of its own: TLS on this machine, a file, and a clock that only the test moves.</summary>
public abstract class ServerTest : IAsyncLifetime
{
    private readonly List<IDisposable> _clients = [];
    private ServerInside? _server;

    protected FakeTimeProvider Time { get; } = new(new DateTimeOffset(2030, 1, 1, 0, 0, 0, TimeSpan.Zero));
    protected ServerInside Host => _server ?? throw new InvalidOperationException("The test has started no server.");

    public Task InitializeAsync() => Task.CompletedTask;

    /// <summary>
    /// Clients go first, while the server still runs. The server is stopped before DemandNoError,
    /// so errors from stopping count too, and the await using disposes it even when that check
    /// throws. A test that started no server ends early.
    /// </summary>
    public async Task DisposeAsync()
    {
        _clients.ForEach(client => client.Dispose());
        if (_server is null)
            return;
        await _server.Stop();
        await using (_server)
            _server.DemandNoError();
    }

    protected static async Task Refused(Refusal expected, Task<Reply> call) => Assert.Equal(expected, (await call).Code);

    protected static Task Soon(Func<bool> condition,
        [System.Runtime.CompilerServices.CallerArgumentExpression("condition")] string what = "") =>
        Demand.Soon(condition, what);

    /// <summary>
    /// Call it before anything that uses Host, and once in a test, as DisposeAsync cleans up only
    /// the server held last.
    /// </summary>
    protected async Task Serve(params string[] settings) => _server = await ServerInside.StartNew(new MuteClock(Time), settings);

    /// <summary>Starts the server and runs the test on a main loop, as devices need one.</summary>
    protected Task WithDevices(Func<Task> test, params string[] settings) => MainLoop.Run(async () =>
    {
        await Serve(settings);
        await test();
    });

    protected T Keep<T>(T client) where T : IDisposable
    {
        _clients.Add(client);
        return client;
    }

    protected GameServerClient NewClient(ServerAddress? address = null) =>
        Keep(new GameServerClient(address ?? Host.Address, PatientClock.Instance));

    protected async Task<BarePlayer> Player(string name) => Keep(await BarePlayer.Register(Host.Address, name));

    protected async Task<Device> NewDevice(string name, TimeProvider? clock = null) =>
        Keep(await Device.Register(Host.Address, name, clock ?? PatientClock.Instance));

    protected async Task Pass(TimeSpan time)
    {
        Time.Advance(time);
        await Host.Running.Tick();
    }

    /// <summary>
    /// The clock moves between Stop and Start, so the server meets the whole gap at its start and
    /// does not tick through it.
    /// </summary>
    protected async Task Restart(TimeSpan down)
    {
        await Host.Stop();
        Time.Advance(down);
        await Host.Start();
        await Host.Running.Tick();
    }

    protected static async Task<List<PushNotificationType>> NewsOf(BarePlayer player)
    {
        // After a restart the client may not have noticed yet that its line is gone.
        if ((await player.Client.Rpc(Procedures.GetAccount)).IsUnanswered)
            await player.Client.Connect(player.Session.Token).Ok();
        return [.. (await player.Client.Rpc(Procedures.GetNotifications).Read<NewsList>()).Notifications.Select(news => news.Type)];
    }

    protected static async Task<List<MatchDataInUserGames>> GamesOf(BarePlayer player)
    {
        var list = player.Client.Rpc(Procedures.ListStorage, new StorageRequest(Collections.UserGames));
        return [.. (await list.Read<StorageList<MatchDataInUserGames>>()).Objects.Select(game => game.Value)];
    }
}
